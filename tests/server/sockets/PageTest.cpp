/*
 * Runs a server whose page folder lies among files that must not be shown, and checks compression,
 * caching, refusals and stalled readers. Requests are written by hand over a RawSocket, so that
 * odd targets such as "/../secret.txt" reach the server as they stand. Get asks for the connection
 * to be closed, which is what lets it read the answer to its end.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>

#include <fstream>
#include <list>

#include "server/sockets/RawSocket.h"
#include "server/sockets/SocketTest.h"

namespace server {
namespace {

using testing::AllOf;
using testing::EndsWith;
using testing::HasSubstr;
using testing::Not;
using testing::StartsWith;

constexpr std::size_t LARGE_BYTES = 8 * 1024 * 1024;

// A server with a page, inside a folder of other things.
class Page : public testing::Test {
protected:
    // The server is a member and already runs when this body begins, so it has to find these files
    // when asked and not at its start.
    Page() {
        std::filesystem::create_directories(Folder.Path() / "page/files/.hidden");
        Write("secret.txt", "secret");
        Write("page/index.html", "<html>");
        Write("page/.secret.txt", "secret");
        Write("page/files/.hidden/secret.txt", "secret");
        // The three variants differ in their text, so the body of an answer tells which of them
        // was sent.
        Write("page/files/game-1a2b.wasm", "plain");
        Write("page/files/game-1a2b.wasm.br", "brotli");
        Write("page/files/game-1a2b.wasm.gz", "gzip");
        Write("page/files/large-3c4d.bin", std::string(LARGE_BYTES, 'x'));
    }

    // The stream is a temporary and closes at the end of the statement, so the file is complete
    // when this returns.
    void Write(const char* name, std::string_view text) { std::ofstream{Folder.Path() / name} << text; }

    // Each header passed in must end in its own line break, because the last one in the format is
    // the blank line that closes the request's head.
    std::string Get(std::string_view target, std::string_view headers = {}, std::string_view method = "GET") {
        return RawSocket{Running.Url(), fmt::format("{} {} HTTP/1.1\r\nHost: here\r\nConnection: close\r\n{}\r\n",
                                                    method, target, headers)}
            .ReadToEnd();
    }

    ScratchFolder Folder;
    Server Running{{.DataFolder = Folder.Path() / "data",
                    .Listen = {.PageFolder = Folder.Path() / "page", .Trusted = {"127.0.0.1"}}}};
};

TEST_F(Page, FilesComeAsTheBrowserTakesThem) {
    EXPECT_THAT(Get("/?from=home"),
                AllOf(StartsWith("HTTP/1.1 200 OK"), HasSubstr("Content-Type: text/html"), HasSubstr("no-cache"),
                      HasSubstr("script-src 'self' 'wasm-unsafe-eval';"), EndsWith("\r\n\r\n<html>")));
    const std::string file = "/files/game-1a2b.wasm";
    EXPECT_THAT(Get(file), AllOf(HasSubstr("Content-Type: application/wasm"), HasSubstr("immutable"),
                                 Not(HasSubstr("Content-Encoding")), EndsWith("\r\n\r\nplain")));
    // The length is that of the stored "brotli", 6 bytes, while the type stays that of the file
    // asked for.
    EXPECT_THAT(Get(file, "Accept-Encoding: gzip, deflate, br, zstd\r\n"),
                AllOf(HasSubstr("Content-Type: application/wasm"), HasSubstr("Content-Encoding: br\r\n"),
                      HasSubstr("Content-Length: 6\r\n"), EndsWith("\r\n\r\nbrotli")));
    // A quality of 0 rules an encoding out, so gzip is the one left.
    EXPECT_THAT(Get(file, "Accept-Encoding: gzip, br;q=0\r\n"), EndsWith("\r\n\r\ngzip"));
    // The length is that of "plain", 5 bytes, yet nothing may follow the blank line.
    EXPECT_THAT(Get(file, {}, "HEAD"), AllOf(HasSubstr("Content-Length: 5\r\n"), EndsWith("\r\n\r\n")));
    // The search starts 400 + 1000 = 1400 bytes into the answer to be past the headers, and finds
    // nothing but the file's own letter.
    EXPECT_EQ(Get("/files/large-3c4d.bin").substr(400).find_first_not_of('x', 1000), std::string::npos);
}

TEST_F(Page, WhatMayChangeIsAskedForAgainAndSentOnlyIfItHas) {
    const std::string first = Get("/");
    // Six is the length of "ETag: ", so this is where the value starts.
    const auto tag = first.find("ETag: ") + 6;
    // The tag goes back marked as weak. If-None-Match compares weakly, so it still has to match.
    const std::string condition =
        fmt::format("If-None-Match: W/{}\r\n", first.substr(tag, first.find('\r', tag) - tag));
    EXPECT_THAT(Get("/", condition), AllOf(StartsWith("HTTP/1.1 304 Not Modified"), EndsWith("\r\n\r\n")));
    // The new text is as long as the old, so its size alone does not give the change away.
    Write("page/index.html", "<HTML>");
    EXPECT_THAT(Get("/", condition), EndsWith("\r\n\r\n<HTML>"));
}

TEST_F(Page, NothingElseIsShown) {
    const std::string unknown = Get("/v1/nothing");
    EXPECT_THAT(unknown, StartsWith("HTTP/1.1 404"));
    for (const char* target : {"/../secret.txt", "/files/../../secret.txt", "/%2e%2e/secret.txt", "/..%2fsecret.txt",
                               "/files/", "/files", "/.secret.txt", "/files/.hidden/secret.txt", "//../secret.txt",
                               "/..\\secret.txt", "secret.txt", "../secret.txt", "http://here/../secret.txt",
                               "/index.html/", "/index.html%00.png", "*", "?", "/no-such-file"}) {
        // The whole answer is compared, not just the status, so a hidden file looks the same as
        // one that does not exist.
        EXPECT_EQ(Get(target), unknown) << target;
    }
    EXPECT_THAT(Get("/health"), StartsWith("HTTP/1.1 200"));
    EXPECT_THAT(Get("/", {}, "POST"), StartsWith("HTTP/1.1 404"));
}

// They hold up neither a call nor the end of the server.
TEST_F(Page, ReadersThatStopDelayNobody) {
    // A list never moves its elements. A vector would copy them as it grows, and the destructor of
    // each old copy would close a descriptor still in use.
    std::list<RawSocket> stuck;
    for (int i = 0; i < 20; ++i) {
        // Waiting for the first bytes makes sure that each answer has begun before the clock
        // starts. Nothing is read after that.
        stuck.emplace_back(Running.Url(), "GET /files/large-3c4d.bin HTTP/1.1\r\nHost: here\r\n\r\n").AwaitAnswer();
    }
    const auto start = std::chrono::steady_clock::now();
    SignUp(ConnectTo(Running.Url()), "Alice");
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds{5});
}

}  // namespace
}  // namespace server
