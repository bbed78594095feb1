#pragma once

#include "game/account/Notifications.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/frame/world/Interactable.h"
#include "game/stage/ui/ActivityResult.h"

namespace game {

class Countdown;

// A spot in a place where runs begin: what the theft point and the race point share. It shows the cooldown, spawns the
// run, reports how it ended and books the parts of the answer that both kinds have.
class Drive : public Component, public IInteractable {
public:
    // Does nothing during the cooldown.
    void OnClick(const TapHit& hit) final;
    // Called by the run, once, as it ends.
    void SendResult(const RunReport& report);

    void Describe(Fields& fields) override;

protected:
    // What differs between the kinds of run.
    struct Kind {
        DateTime& NextTime;
        TimeSpan Cooldown;
        Notifications::EKind Notification;
        const ReplyLadder& ResultLadder;
    };
    virtual Kind GetKind() const = 0;
    virtual void OnTapped() = 0;
    // Books a result and leaves the run. False, or a DataError, for one that it does not understand.
    virtual bool Settle(const Reply& reply, const RunReport& report) = 0;
    // Leaves the run without a result, and explains why with that popup.
    virtual void OnResultFail(std::string_view popup) = 0;

    // The server has agreed: the cooldown begins, the place goes dark, and the run with that other vehicle is loaded,
    // after the templates of the film that is shown meanwhile.
    void Accept(std::string_view vehicleID, std::vector<std::string> film);
    // True when the reply says that the cooldown is still running, which is then shown.
    bool ResumeCooldown(const Reply& reply);
    void ShowCountdown();
    static float DrawDistance(const std::vector<VehicleDistanceRange_Json>& ranges, int unlockLevel);
    void SpawnGameplay(const std::string& vehicleID, float roadLength);

    static void BookSpeedRecord(const RunReport& report);
    static void BookDailyJobs(const RunReport& report);
    static void BookWear(VehicleInstance& vehicle, const Reply& reply, const RunReport& report);

    EDriveType DriveType = EDriveType::StreetRace;

private:
    void OnSetUp() override { ShowCountdown(); }

    bool IsOpen() const;
    void StartCooldown(TimeSpan length);

    Ref<Countdown> CountdownText;
    // Shown with the countdown.
    Ref<Object> CountdownPlate;
};

}  // namespace game
