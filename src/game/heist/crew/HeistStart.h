#pragma once

#include "game/account/calls/Reply.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/Highlighter.h"
#include "game/heist/result/HeistResultPanel.h"

namespace game {

// The red button, and the crew room's dealings with the server: the driver signs on and off, and the leader starts.
class HeistStart : public Component {
public:
    void Reset();
    // The driver's choices. Each takes back their readiness, and must be registered anew.
    void OnVehicleUpdated();
    void OnAreaUpdated();

    // The leader says that the heist is over. It is only their word, so the driver's game asks the server.
    void OnReceivedResult(const HeistResult& claimed);
    // Ends the driver's part in the room: with the heist's result if there was a heist, and otherwise with a popup.
    void Conclude(std::optional<HeistResult> claimed = {});
    // Signs the driver off, if they are on. A heist that the leader has had settled meanwhile is booked and shown, and
    // `claimed` stands in for it when the server cannot be asked.
    void Withdraw(std::optional<HeistResult> claimed = {}, Action onNoHeist = {});

    void Describe(Fields& fields) override;

private:
    void OnDestroyed() override;
    void OnClick_Main_ReadyStartHeist();
    void StartHeist();
    void DeclareReady();
    void Register();
    void OnRegistered(DateTime askedAt);
    Routine LapseAt(DateTime expiry);
    void SetReady(bool bIsReady);
    // For a reply, which may come when the room or the whole screen is gone.
    std::function<void(const HeistResult&)> Settler(HeistStake stake);
    Action Closer() const;

    Ref<LocalizedText> Main_ReadyStartHeistButtonText;
    Ref<Highlighter> Main_ReadyStartHeistButtonHighlighter;
    Ref<HeistResultPanel> Result;

    // What the driver has asked the server to register, until they withdraw it. A request whose answer was lost counts.
    std::optional<HeistStake> Registration;
    RoutineHandle Lapse;
    bool bIsVehicleUpdated = false;
    bool bIsAreaUpdated = false;
    bool bDriverOverride = true;
    bool bHasConcluded = false;
};

}  // namespace game
