/*
 * Reads the command line into session options and plays a script by them. Play runs the steps from
 * a file, or through Converse from standard input, or gives the whole session over to partner
 * play. After the steps it prints the texts that do not fit, finishes the session and may list the
 * functions served. Main turns the result, or an exception's message, into the exit code.
 */
#include <fmt/ranges.h>

#include <CLI/CLI.hpp>
#include <cstdio>
#include <cstdlib>
#include <iostream>
#include <sstream>

#include "engine/window/desktop/GlWindow.h"
#include "local/LocalServer.h"
#include "playtest/driver/Failure.h"
#include "playtest/driver/Script.h"
#include "playtest/driver/Session.h"

namespace {

constexpr std::string_view STANDARD_INPUT = "-";

// Answers each line as it comes and goes on after a failure, so that a person or a program can feel their way.
bool Converse(playtest::Session& session) {
    bool bAllWent = true;
    std::string line;
    // Every line runs as a script of its own, so its number is passed along to keep the count
    // going from one to the next.
    for (int number = 1; std::getline(std::cin, line); ++number) {
        try {
            std::istringstream step(line);
            playtest::RunScript(session, step, "stdin", number);
            fmt::print("ok {}\n", line);
        } catch (const playtest::Failure& failure) {
            fmt::print("failed {}\n", failure.what());
            bAllWent = false;
        }
        // Output into a pipe is held in a buffer, and a program that waits for this answer before
        // it sends the next step would wait forever.
        std::fflush(stdout);
    }
    return bAllWent;
}

bool Play(const playtest::SessionOptions& options, const std::string& script, bool bListsCalls) {
    playtest::Session session(options);
    // A partner returns before the script is looked at, and skips the checks and Finish below.
    if (options.bIsPartner) {
        session.PlayAsPartner();
        return true;
    }
    bool bAllWent = true;
    if (script == STANDARD_INPUT) {
        bAllWent = Converse(session);
    } else {
        // A failure in a file leaves Play at once, whereas Converse reports it and goes on to the
        // next line.
        playtest::RunScript(session, script);
    }
    for (const std::string& text : session.UnfitTexts()) fmt::print("does not fit: {}\n", text);
    try {
        session.Finish();
    } catch (const playtest::Failure& failure) {
        // No step is to blame here, so the message is given the script's name and the place by
        // hand.
        throw playtest::Failure("{}: at the end\n  {}", script, failure.what());
    }
    if (bListsCalls) fmt::print("served: {}\n", fmt::join(session.Server().FunctionsServed(), " "));
    return bAllWent && session.UnfitTexts().empty();
}

}  // namespace

int main(int argc, char** argv) {
    playtest::SessionOptions options;
    std::string script;
    bool bListsCalls = false;
    const auto readSize = [&](const std::string& text) {
        const auto size = engine::ParseWindowSize(text);
        // Thrown while CLI11 parses, so a bad size is reported like any other mistake on the
        // command line.
        if (!size) throw CLI::ValidationError("--size", "expected a size such as 1280x720");
        options.ScreenSize = *size;
    };

    CLI::App app("Plays Brackenfold by a script, with no window. See docs/playtest.md.");
    app.add_option("--seed", options.Seed, "For the random numbers of the game and the server")->type_name("N");
    app.add_option_function<std::string>("--size", readSize, "The size of the screen")->type_name("WxH");
    app.add_option("--language", options.Language, "The device's language")->type_name("CODE");
    app.add_option("--data-dir", options.DataFolder, "Keep the city there, for a server to open it to others")
        ->type_name("DIR")
        ->check(CLI::ExistingDirectory);
    app.add_option("--server", options.ServerUrl, "Play on that server, in real time")->type_name("URL");
    app.add_flag("--calls", bListsCalls, "Ends with the names of the functions that the server ran to success");
    app.add_flag("--partner", options.bIsPartner, "Plays the second game of another run, which starts it so")
        ->group("");
    app.add_option("script", script, "A file of steps, or - to answer them one by one from a pipe")->required();
    // This macro returns from main by itself after a parse error or --help, so nothing below runs
    // then.
    CLI11_PARSE(app, argc, argv);

    try {
        return Play(options, script, bListsCalls) ? EXIT_SUCCESS : EXIT_FAILURE;
    } catch (const std::exception& error) {
        fmt::print(stderr, "{}\n", error.what());
        return EXIT_FAILURE;
    }
}
