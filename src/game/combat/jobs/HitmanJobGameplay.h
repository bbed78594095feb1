#pragma once

#include <span>

#include "game/frame/sound/SoundManager.h"
#include "game/stage/tutorial/TutorialType.h"
#include "game/stage/world/GameplayBase.h"
#include "rules/records/PlayerRecords.h"

namespace game {

class Countdown;

// What the two kinds of hitman job share: how they begin, and their deadline. They end through a HitmanJobResult.
class HitmanJobGameplay : public GameplayBase {
public:
    // Starts the mini-game of an accepted job, behind a black screen and the loading indicator.
    static void Spawn(const Message_Json& job);

    Message_Json Message;
    // True while the job is in play.
    bool bIsStarted = false;

protected:
    // Builds the scene and its screen, and then calls `Begin`.
    virtual Routine InitializeGameplay() = 0;

    // Takes the screen over, reveals the scene and starts the clock.
    void Begin(Countdown& timer, Action onTimeUp, ETutorialType tutorial, SoundManager::EMusicContext music,
               std::span<const std::string_view> tracks);
    // Stops play and the clock. False when the job was not in play, so that it ends only once.
    bool End();

private:
    Ref<Countdown> Timer;
};

}  // namespace game
