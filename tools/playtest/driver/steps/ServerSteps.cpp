#include "playtest/driver/Step.h"
#include "playtest/driver/Wire.h"

namespace playtest {

PLAYTEST_STEP(Fail, "fail CALL") {
    session.Calls().FailNext(args.Word());
}

PLAYTEST_STEP(Reply, "reply FUNCTION JSON") {
    std::string function = args.Word();
    session.Calls().AnswerNext(std::move(function), args.Rest());
}

}  // namespace playtest
