/*
 * Runs scripts line by line. The first word of a line picks a step from the registry, and the step
 * has to use up the remaining words. RunFile and RunLines call each other for includes, and every
 * level adds its file and line to a failure on the way out. The macros at the end register two
 * steps of their own.
 */
#include "playtest/driver/Script.h"

#include <fstream>

#include "engine/core/Parse.h"
#include "playtest/driver/Step.h"

namespace playtest {
namespace {

// The outermost script has depth 0, so 16 nested includes pass and the 17th throws.
constexpr int MAX_INCLUDE_DEPTH = 16;

void RunLines(Session& session, std::istream& script, const std::filesystem::path& file, int firstLine, int depth);

void RunFile(Session& session, const std::filesystem::path& file, int depth) {
    if (depth > MAX_INCLUDE_DEPTH) throw Failure("the script includes itself");
    std::ifstream script(file);
    if (!script) throw Failure("cannot read {}", file.string());
    RunLines(session, script, file, 1, depth);
}

void RunLines(Session& session, std::istream& script, const std::filesystem::path& file, int firstLine, int depth) {
    std::string line;
    for (int number = firstLine; std::getline(script, line); ++number) {
        try {
            if (Arguments args(line); args.Take("include")) {
                RunFile(session, file.parent_path() / args.Rest(), depth + 1);
            } else {
                // This passes the untouched line, not args, so that RunLine parses it from the
                // start.
                RunLine(session, line);
            }
        } catch (const std::exception& error) {
            // A failure in an included file is wrapped again here, so the message leads from the
            // outer script to the inner line.
            throw Failure("{}:{}: {}\n  {}", file.string(), number, engine::Trim(line), error.what());
        }
    }
}

void RunStep(Session& session, Arguments& args) {
    const std::string verb = args.Word();
    const auto step = Step::All().find(verb);
    if (step == Step::All().end()) throw Failure("there is no step '{}'; `help` lists them", verb);

    step->second.Run(session, args);
    // The step has already run by now, so its effects stand even though the line fails.
    if (!args.IsEmpty()) throw Failure("'{}' is left over; the step is: {}", args.Rest(), step->second.Usage);
}

}  // namespace

void RunLine(Session& session, std::string_view line) {
    Arguments args(line);
    if (args.IsEmpty()) return;
    RunStep(session, args);
    // Checking after every step pins a fault to the line that brought it about.
    session.Inspect();
}

void RunScript(Session& session, std::istream& script, const std::filesystem::path& file, int firstLine) {
    RunLines(session, script, file, firstLine, 0);
}

void RunScript(Session& session, const std::filesystem::path& file) {
    RunFile(session, file, 0);
}

PLAYTEST_STEP(For, "for NAME STEP",
              "Runs a step that changes the server's records, such as set or own, for another player.") {
    // The name is taken from args first, and what remains is the step. RunStep leaves the
    // inspection to the RunLine around it, once the subject is cleared.
    session.For(session.IDOf(args.Word()), [&] { RunStep(session, args); });
}

PLAYTEST_STEP(Help, "help", "Lists the steps.") {
    for (const auto& [verb, step] : Step::All()) fmt::print("{}\n    {}\n", step.Usage, step.Help);
    fmt::print("include FILE\n    Runs the steps of a file, which is looked for beside the script.\n");
}

}  // namespace playtest
