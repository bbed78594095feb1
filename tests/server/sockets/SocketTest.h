#pragma once

#include <gtest/gtest.h>

#include <functional>
#include <string>

#include "local/ScratchFolder.h"
#include "local/SignUp.h"
#include "server/Server.h"
#include "server/runner/Call.h"

namespace server {

// A server on a real port with a real file, and a second connection to that file for looking behind its back.
class SocketTest : public testing::Test {
protected:
    static constexpr std::chrono::milliseconds STALL_TIMEOUT{1500};

    void Edit(const Session& player, const std::function<void(Call&)>& work) {
        const boost::json::object none;
        Perform(Data, Title, Luck, SystemNow(), Data.Accounts.Find(player.PlayerID).value(), Fields{none}, work);
    }

    Player Read(const Session& player) { return Workspace{Data}.PlayerOf(Data.Accounts.Find(player.PlayerID).value()); }

    ScratchFolder Folder;
    Server Running{{.DataFolder = Folder.Path(), .Listen = {.StallTimeout = STALL_TIMEOUT, .Trusted = {"127.0.0.1"}}}};
    Poster Post = ConnectTo(Running.Url());

private:
    Store Data{Folder.Path() / ServerOptions::DATABASE_FILE};
    Content Title{DefaultContentFolder()};
    SeededRandom Luck{1};
};

}  // namespace server
