#pragma once

#include <map>
#include <string_view>
#include <vector>

#include "playtest/driver/Arguments.h"
#include "playtest/driver/Failure.h"
#include "playtest/driver/Session.h"

namespace playtest {

// One verb of the scripts. Steps register themselves, so a feature adds one in a file of its own under steps/.
struct Step {
    std::string_view Usage;
    std::string_view Help;
    void (*Run)(Session& session, Arguments& args);

    // The first word of the usage is the verb.
    static bool Register(Step step);
    static const std::map<std::string_view, Step>& All();
};

// Something that must hold at the end of every play-through of the game. It throws a `Failure` if it does not.
struct FinalCheck {
    void (*Run)(Session& session);

    static bool Register(FinalCheck check);
    static const std::vector<FinalCheck>& All();
};

// Each is followed by a function's body:
// `PLAYTEST_STEP(Wait, "wait SECONDS", "Runs frames.") { session.Wait(args.Number()); }`
#define PLAYTEST_STEP(Name, usage, help)                                                                              \
    static void Name##Step(::playtest::Session&, ::playtest::Arguments&);                                             \
    [[maybe_unused]] static const bool b##Name##IsRegistered = ::playtest::Step::Register({usage, help, Name##Step}); \
    static void Name##Step([[maybe_unused]] ::playtest::Session& session, [[maybe_unused]] ::playtest::Arguments& args)

#define PLAYTEST_FINAL_CHECK(Name)                                                                              \
    static void Name##Check(::playtest::Session&);                                                              \
    [[maybe_unused]] static const bool b##Name##IsRegistered = ::playtest::FinalCheck::Register({Name##Check}); \
    static void Name##Check([[maybe_unused]] ::playtest::Session& session)

}  // namespace playtest
