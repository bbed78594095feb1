#pragma once

#include "engine/render/Sprite.h"
#include "game/frame/assets/PendingLoads.h"

namespace game {

class Character;

// The man who smokes by the main menu's car, and the woman on its hood.
class MainMenuCouple : public Component {
public:
    bool IsDressed() const { return Loads.IsDone(); }

    void Describe(Fields& fields) override;

private:
    void OnSetUp() override;
    void OnLateFrame() override;
    void ArrangeMan();
    void ArrangeWoman();

    Ref<Character> MaleCharacter;
    Ref<Character> FemaleCharacter;
    Ref<Object> CigaretteSmoke;
    Sprite MaleSunglassesSprite;
    Sprite FemaleSunglassesSprite;
    Sprite CigaretteSprite;

    Ref<Object> CigaretteSmokeSocket;
    PendingLoads Loads;
};

}  // namespace game
