#include "game/homes/marriage/ProposePanel.h"

#include <algorithm>

#include "engine/core/Parse.h"
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/PlayerLookup.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/sound/SoundManager.h"
#include "rules/AccountRules.h"
#include "rules/homes/Marriage.h"
#include "strings/Sounds.h"

namespace game {
namespace {

using MaritalStatus = AccountManager::MaritalStatus;

constexpr PlayerLookup LOOKUP{PopupKeys::ProposeAccountNotFound, PopupKeys::ProposeAccountError};

const ReplyLadder PROPOSE_LADDER{
    .Function = API::Propose,
    .Errors = {PopupKeys::ProposeError, PopupKeys::ProposeExeError, PopupKeys::ProposeExeErrorReturnInt,
               PopupKeys::ProposeExeErrorReturnJson},
    .Codes = {{0, PopupKeys::ProposeExeErrorParams, EReport::Bug},
              {1, PopupKeys::ProposeExeErrorWrongParams, EReport::Bug},
              {ProposeCode::ToSelf, PopupKeys::ProposeSelf},
              {ProposeCode::OtherLevelTooLow, PopupKeys::ProposeExeErrorPartnerLevel},
              {ProposeCode::NoGender, PopupKeys::ProposeExeErrorNoGender, EReport::Bug},
              {ProposeCode::OtherHasNoGender, PopupKeys::ProposeExeErrorOtherNoGender, EReport::Bug}}};

// The popup of a reply after which the name is of no more use.
std::optional<News> VerdictOnName(int code) {
    switch (code) {
        case ProposeCode::NoSuchPlayer: return PopupKeys::ProposeAccountNotFound;
        case ProposeCode::OtherIsMarried: return PopupKeys::ProposeExeErrorAlreadyMarried;
        case ProposeCode::SameGender: return PopupKeys::ProposeExeErrorSameGender;
        case ProposeCode::OtherIsFull: return PopupKeys::ProposeExeErrorFull;
        case ProposeCode::AlreadyProposed: return PopupKeys::ProposeExeErrorAlreadyProposed;
        case ProposeCode::Sent: return GoodNews(PopupKeys::ProposeSuccess);
        default: return std::nullopt;
    }
}

bool OnProposeSuccess(const std::string& name, const MarriageUI::Ways& leave, const Action& emptyName,
                      const Reply& reply) {
    if (reply.Code() == ProposeCode::LevelTooLow) {
        ShowOutcome(PopupKeys::MarriageNotEnoughLevel, leave.ToNotEnoughLevel);
    } else if (const auto verdict = reply.Code() ? VerdictOnName(*reply.Code()) : std::nullopt) {
        ShowOutcome(*verdict, emptyName, {name});
        if (reply.Code() == ProposeCode::Sent) SoundManager::PlayOneShotSFX(Sounds::SendReport);
    } else if (const auto partnerName = reply.Text(JsonKeys::Name)) {
        BookMaritalStatus(MaritalStatus::Married(*partnerName, {}));
        ShowOutcome(PopupKeys::ProposeExeErrorOwnMarried, leave.Close, {*partnerName});
    } else if (const auto proposals = reply.Get<Proposals_Json>(JsonKeys::Proposals)) {
        BookMaritalStatus(MaritalStatus::Single(proposals));
        ShowOutcome(PopupKeys::ProposeExeErrorGotProposal, emptyName);
    } else {
        return false;
    }
    return true;
}

// Why there is no use in looking that name up.
std::optional<std::string_view> ObjectionTo(std::string_view name) {
    const auto isNamed = [&](const Identifier_Json& proposer) { return EqualsIgnoringCase(proposer.Name, name); };
    if (!HasNameLength(name)) return PopupKeys::InvalidCharNameLength;
    if (!IsCharacterName(name)) return PopupKeys::InvalidCharName;
    if (EqualsIgnoringCase(name, Account().CharacterName)) return PopupKeys::ProposeSelf;
    if (std::ranges::any_of(Account().Marriage.Proposals, isNamed)) return PopupKeys::ProposeExeErrorGotProposal;
    return std::nullopt;
}

}  // namespace

void ProposePanel::Open(MarriageUI::Ways ways) {
    Leave = std::move(ways);
    EmptyName();
}

void ProposePanel::OnClick_ProposePlayer() {
    const std::string name = TypedName(*ProposeNameInput);
    if (const auto objection = ObjectionTo(name)) return ShowOutcome(*objection);
    LOOKUP.Find(name, Bound(this, &ProposePanel::OnGetAccountSuccess, name), Bound(this, &ProposePanel::EmptyName));
}

void ProposePanel::OnGetAccountSuccess(const std::string& name, const std::string& playerID) {
    if (playerID == Account().ID) return ShowOutcome(PopupKeys::ProposeSelf);
    if (std::ranges::count(Account().Marriage.Proposals, playerID, &Identifier_Json::ID) > 0) {
        return ShowOutcome(PopupKeys::ProposeExeErrorGotProposal);
    }
    PROPOSE_LADDER.Send({{"ID", playerID}},
                        std::bind_front(OnProposeSuccess, name, Leave, Action(Bound(this, &ProposePanel::EmptyName))));
}

void ProposePanel::Describe(Fields& fields) {
    FIELDS(ProposeNameInput);
    HANDLERS(OnClick_ProposePlayer);
}
REGISTER_COMPONENT(ProposePanel);

}  // namespace game
