#include "game/homes/marriage/WeddingHall.h"

#include "engine/render/ParticleSystem.h"
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/ui/UIManager.h"

namespace game {
namespace {

bool HasProposals() {
    return !Account().Marriage.Proposals.empty();
}

}  // namespace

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
}

void WeddingHall::Celebrate() {
    RefreshHints();
    UIManager::StartFadeOutScreen();
    Celebration->Play();
}

void WeddingHall::Describe(Fields& fields) {
    Place::Describe(fields);
    FIELDS(ProposalsHint, Marriage, Divorce, Celebration);
}
REGISTER_COMPONENT(WeddingHall);

}  // namespace game
