#pragma once

#include "engine/scene/Component.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/world/Interactable.h"

namespace game {

// The base of the games that spin. A spin begins as its request goes out, and stands in for the loading indicator: it
// runs on until the server has decided, and for a shortest time, and then comes to rest on the server's outcome.
class GameOfChance : public Component, public IInteractable {
public:
    bool IsSpinning() const { return Spinning.IsRunning(); }

protected:
    // The ladder must be a constant. Any of its popups, once confirmed, abandons the spin.
    void StartSpin(const ReplyLadder& ladder, const backend::FunctionRequest& request, int minSeconds);

    // For a reply that the ladder leaves open. False when it is not understood.
    virtual bool OnRequestSuccess(const Reply& reply) = 0;
    // The whole animation: it runs freely until `IsStopping`, comes to rest, and books the outcome.
    virtual Routine Spin() = 0;
    // The spin has been stopped where it was, with no outcome.
    virtual void OnAbandoned() = 0;

    // Lets the spin end: the game knows where it is to stop.
    void Decide() { bHasOutcome = true; }
    void Abandon();
    bool IsStopping() const { return !StopTimer.IsRunning(); }

private:
    Routine Play();
    Routine StopSpin(int minSeconds);
    void OnReply(const ReplyLadder* ladder, const Reply& reply);

    RoutineHandle Spinning;
    RoutineHandle StopTimer;
    bool bHasOutcome = false;
};

}  // namespace game
