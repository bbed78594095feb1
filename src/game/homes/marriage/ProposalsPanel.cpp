#include "game/homes/marriage/ProposalsPanel.h"

#include <algorithm>

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/sound/SoundManager.h"
#include "game/homes/marriage/WeddingHall.h"
#include "game/map/Map.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "rules/homes/Marriage.h"
#include "strings/JsonParameterKeys.h"
#include "strings/Sounds.h"

namespace game {
namespace {

using MaritalStatus = AccountManager::MaritalStatus;
using Answers = std::vector<ConcludedRequest>;

void ForgetProposals(const Reply&) {
    MaritalStatus status = Account().Marriage;
    status.Proposals.clear();
    BookMaritalStatus(std::move(status));
}

const ReplyLadder UPDATE_LADDER{
    .Function = API::UpdateProposals,
    .Errors = {PopupKeys::MarriageError, PopupKeys::MarriageExeError, PopupKeys::MarriageExeErrorReturnInt,
               PopupKeys::MarriageExeErrorReturnJson, PopupKeys::MarriageExeErrorReturnJsonInt,
               PopupKeys::MarriageExeErrorReturnJsonIntParse},
    .Codes = {{0, PopupKeys::MarriageExeErrorParams, EReport::Bug},
              {1, PopupKeys::MarriageExeErrorWrongParams, EReport::Bug},
              {AnswerCode::NoProposal, PopupKeys::MarriageExeErrorNoProposal, EReport::Bug, ForgetProposals},
              {AnswerCode::TooManyAccepted, PopupKeys::MarriageExeErrorAcceptCount},
              {AnswerCode::ProposerIsMarried, PopupKeys::MarriageExeErrorOtherAlreadyMarried}}};

// The hall shows the change only after the popup.
void BookWedding(const std::string& partnerName, const Action& closeScreen) {
    Account().Marriage = MaritalStatus::Married(partnerName, {});
    Account().NextTimes.HoneymoonMurder = Time::Now() + Account().CooldownTimes.HoneymoonMurder;
    GameManager::Instance->CurrentMap->OnRefreshMarriage();
    AnnounceWedding(closeScreen);
}

void BookDenials(const Answers& answers, const Action& afterOK) {
    MaritalStatus status = Account().Marriage;
    std::erase_if(status.Proposals, [&](const Identifier_Json& proposer) {
        return std::ranges::count(answers, proposer.ID, &ConcludedRequest::ID) > 0;
    });
    BookMaritalStatus(std::move(status));
    ShowOutcome(GoodNews(PopupKeys::MarriageSuccessUpdated), afterOK);
    SoundManager::PlayOneShotSFX(Sounds::SendReport);
}

// Somebody has accepted a proposal of the player's in the meantime.
void BookEarlierWedding(const Reply& reply, const Action& closeScreen) {
    const auto partnerName = reply.Require<std::string>(JsonKeys::Name);
    const bool bHasTarget = reply.ResultCode() == AlreadyMarried::WithTarget;
    const auto target = bHasTarget ? reply.Get<PartnerTarget_Json>(JsonKeys::PartnerTarget) : std::nullopt;
    BookMaritalStatus(MaritalStatus::Married(partnerName, target));
    ShowOutcome(PopupKeys::MarriageExeErrorAlreadyMarried, closeScreen, {partnerName});
}

bool OnUpdateSuccess(const Answers& answers, const MarriageUI::Ways& leave, const Action& closeAfterUpdate,
                     const Reply& reply) {
    const auto accepted = std::ranges::find(answers, ERequestStatus::Accept, &ConcludedRequest::Status);
    if (reply.Code() == AnswerCode::LevelTooLow) {
        ShowOutcome(PopupKeys::MarriageNotEnoughLevel, leave.ToNotEnoughLevel);
    } else if (reply.Code() == AnswerCode::Married && accepted != answers.end()) {
        BookWedding(accepted->Name, leave.Close);
    } else if (reply.Code() == AnswerCode::Stored) {
        BookDenials(answers, closeAfterUpdate);
    } else if (reply.ResultCode() == AlreadyMarried::WithTarget ||
               reply.ResultCode() == AlreadyMarried::WithoutTarget) {
        BookEarlierWedding(reply, leave.Close);
    } else {
        return false;
    }
    return true;
}

}  // namespace

void ProposalsPanel::Open(MarriageUI::Ways ways) {
    Leave = std::move(ways);
    ProposalsList->Show(Account().Marriage.Proposals);
    UpdateDetails();
}

void ProposalsPanel::UpdateDetails() {
    Instructions->SetActive(!Account().Marriage.Proposals.empty());
    ProposalsList->Update(Account().Marriage.Proposals);
}

void ProposalsPanel::OnClick_ProposalsBack() {
    if (HasAcceptedSeveral()) return ShowOutcome(PopupKeys::MarriageExeErrorAcceptCount);
    HasAnswers() ? OfferToSave(Leave.ToSelection) : Leave.ToSelection();
    SoundManager::PlaySFX(Sounds::Select);
}

void ProposalsPanel::SaveAndClose() {
    HasAcceptedSeveral() ? ShowOutcome(PopupKeys::MarriageExeErrorAcceptCount, Leave.Close) : OfferToSave(Leave.Close);
}

void ProposalsPanel::OfferToSave(const Action& closeAfterUpdate) {
    AskToSave(RequestRows::SEND_ANSWERS, Bound(this, &ProposalsPanel::SaveChanges, closeAfterUpdate), closeAfterUpdate);
}

// Whatever the reply will be, these answers are never sent twice.
void ProposalsPanel::SaveChanges(const Action& closeAfterUpdate) {
    const Answers answers = ProposalsList->Concluded();
    ProposalsList->ClearMarks();
    UPDATE_LADDER.Send({{JsonParameterKeys::Proposals, JsonObject({{JsonParameterKeys::Proposals, answers}})}},
                       std::bind_front(OnUpdateSuccess, answers, Leave, closeAfterUpdate), closeAfterUpdate);
}

void ProposalsPanel::Describe(Fields& fields) {
    FIELDS(Instructions, ProposalsList);
    HANDLERS(OnClick_ProposalsBack);
}
REGISTER_COMPONENT(ProposalsPanel);

}  // namespace game
