/*
 * Changes a player's score on each board that a statistic has at the time of the call, working
 * from that board's own value. A missing score counts as zero.
 */
#include "server/steps/Scores.h"

#include "server/title/Leaderboards.h"

namespace server {
namespace {

template <class Change>
int ChangeScore(Call& call, const Player& player, std::string_view statistic, Change change) {
    for (const Board& board : BoardsOf(statistic, call.Now)) {
        const int before = call.Data.Scores.Find(board, player.ID).value_or(0);
        // An unchanged score is not saved, so a result that does not beat the best leaves the
        // stored time alone.
        if (const int after = change(before); after != before) call.Data.Scores.Save(board, player.ID, after, call.Now);
    }
    return ScoreOf(call, player, statistic);
}

}  // namespace

int ScoreOf(const Call& call, const Player& player, std::string_view statistic) {
    // The front board must be the one for all time, since its value is what callers get.
    return call.Data.Scores.Find(BoardsOf(statistic, call.Now).front(), player.ID).value_or(0);
}

int AddScore(Call& call, const Player& player, std::string_view statistic, int amount) {
    return ChangeScore(call, player, statistic, [amount](int score) { return SaturatingAdd(score, amount); });
}

int RecordBest(Call& call, const Player& player, std::string_view statistic, int value) {
    return ChangeScore(call, player, statistic, [value](int score) { return std::max(score, value); });
}

}  // namespace server
