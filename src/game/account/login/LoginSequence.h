#pragma once

#include <string>

#include "game/account/calls/ReplyLadder.h"
#include "game/account/login/AccountLoader.h"
#include "game/frame/Game.h"
#include "rules/Protocol.h"

namespace game {

// The steps from an accepted login to a loaded account. Each may end the sequence with a popup.
class LoginSequence {
public:
    static Routine Run(PlayerInfo characterData, std::string playerID, Action onCompleted);

private:
    LoginSequence(PlayerInfo characterData, std::string playerID, Action onCompleted);

    Routine CheckVersion();
    Routine CheckName();
    Routine ReadTags();
    Routine OfferRecovery();
    Routine CheckGender();
    Routine ReadAccountInfo();
    Routine ReadBanMeter();
    Routine ReadGang();
    Routine InitializeRealtime();
    Routine InitializeAccount();

    // Calls the ladder's function. The sequence ends unless `accept` takes the reply.
    Routine Ask(const ReplyLadder& ladder, ReplyLadder::Handler accept);
    void Fail(News news, FormatArguments parameters = {});
    void Recreate(bool bIsFullInitialization);
    Routine Load(std::vector<LoadStep> steps);

    PlayerInfo CharacterData;
    std::string PlayerID;
    Action OnInitializeCompleted;
    bool bIsGenderSet = false;
    bool bIsTaggedForDeletion = false;
    bool bHasEnded = false;
};

}  // namespace game
