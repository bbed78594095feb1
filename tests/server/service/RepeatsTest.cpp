#include "server/service/Repeats.h"

#include <gmock/gmock.h>

namespace server {
namespace {

using testing::ElementsAre;

class RepeatsTest : public testing::Test {
protected:
    // Answers at once if the call has been answered before, and otherwise returns how to answer it, if it is to run.
    Repeats::Responder Ask(const std::string& ticket, const std::string& key) {
        return Calls.Take({.Authorization = ticket, .Key = key},
                          [this](const HttpResponse& answer) { Heard.push_back(answer.Body); });
    }

    Repeats Calls;
    std::vector<std::string> Heard;
};

TEST_F(RepeatsTest, ARepeatedCallRunsOnceAndEachAskingIsAnswered) {
    const auto answer = Ask("ann", "1");
    EXPECT_FALSE(Ask("ann", "1"));
    EXPECT_TRUE(Heard.empty());
    answer({.Body = "paid"});
    EXPECT_FALSE(Ask("ann", "1"));
    EXPECT_THAT(Heard, ElementsAre("paid", "paid", "paid"));

    EXPECT_TRUE(Ask("bob", "1")) << "another player's key";
    EXPECT_TRUE(Ask("ann", "2"));
    EXPECT_TRUE(Ask("ann", "")) << "a call without a key is always new";
    EXPECT_TRUE(Ask("ann", ""));
}

TEST_F(RepeatsTest, AFailureMayBeTriedAgainAndALateAnswerReachesItsOwnAskers) {
    Ask("ann", "1")({.Status = EHttpStatus::ServiceUnavailable, .Body = "full"});
    const auto late = Ask("ann", "1");
    ASSERT_TRUE(late);
    EXPECT_FALSE(Ask("ann", "1"));
    const auto next = Ask("ann", "2");
    late({.Body = "first"});
    EXPECT_FALSE(Ask("ann", "2"));
    next({.Body = "second"});
    EXPECT_THAT(Heard, ElementsAre("full", "first", "first", "second", "second"));
}

}  // namespace
}  // namespace server
