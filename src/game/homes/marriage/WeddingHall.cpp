#include "game/homes/marriage/WeddingHall.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/ui/Prize.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr std::string_view JUST_MARRIED = "headline_married";
constexpr std::string_view RINGS = "PrizeRings";

bool HasProposals() {
    return !Account().Marriage.Proposals.empty();
}

}  // namespace

void AnnounceWedding(const Action& afterOK) {
    const Ref hall(dynamic_cast<WeddingHall*>(GameManager::Instance->CurrentPlace.Get()));
    const auto celebrate = [hall, afterOK] {
        Invoke(afterOK);
        if (hall) hall->Celebrate();
    };
    ShowPrize({JUST_MARRIED, Sprite::Named(RINGS)}, PopupKeys::MarriageSuccess, celebrate,
              {Account().Marriage.PartnerName.value()});
    SoundManager::PlayOneShotSFX(Sounds::Marriage);
}

void WeddingHall::OnTravelTransitionCompleted() {
    Place::OnTravelTransitionCompleted();
    Account().Refresh.HurryData();
}

void WeddingHall::RefreshHints() {
    ProposalsHint->SetActive(HasProposals());
    RefreshMaritalStatus();
}

void WeddingHall::RefreshMaritalStatus() {
    const bool bIsMarried = Account().Marriage.PartnerName.has_value();
    Marriage->SetActive(!bIsMarried);
    Divorce->SetActive(bIsMarried);
    if (!bIsMarried) Celebration->SetActive(false);
}

void WeddingHall::Celebrate() {
    RefreshHints();
    UIManager::StartFadeOutScreen();
    Celebration->SetActive(true);
}

void WeddingHall::Describe(Fields& fields) {
    Place::Describe(fields);
    FIELDS(ProposalsHint, Marriage, Divorce, Celebration);
}
REGISTER_COMPONENT(WeddingHall);

}  // namespace game
