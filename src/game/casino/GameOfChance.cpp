#include "game/casino/GameOfChance.h"

#include <functional>

#include "game/account/BankHold.h"
#include "game/stage/GameManager.h"

namespace game {

void GameOfChance::StartSpin(const ReplyLadder& ladder, const backend::FunctionRequest& request, int minSeconds) {
    bHasOutcome = false;
    CallServer(request, Bound(this, &GameOfChance::OnReply, &ladder));
    StopTimer = StartRoutine(StopSpin(minSeconds));
    Spinning = StartRoutine(Play());
}

Routine GameOfChance::Play() {
    const BankHold untilBooked;
    co_await Spin();
}

Routine GameOfChance::StopSpin(int minSeconds) {
    for (int seconds = 0; !bHasOutcome || seconds < minSeconds; ++seconds) co_await Seconds(1);
}

void GameOfChance::OnReply(const ReplyLadder* ladder, const Reply& reply) {
    if (GameManager::Instance->CheckHospitalJailTimeFromJson(reply.Result)) return Abandon();
    ladder->Settle(reply, std::bind_front(&GameOfChance::OnRequestSuccess, this), Bound(this, &GameOfChance::Abandon));
}

void GameOfChance::Abandon() {
    Spinning.Stop();
    StopTimer.Stop();
    OnAbandoned();
}

}  // namespace game
