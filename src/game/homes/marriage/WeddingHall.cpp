#include "game/homes/marriage/WeddingHall.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/account/calls/ServerCall.h"
#include "game/avatar/Character.h"
#include "game/avatar/Extra.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/assets/PendingLoads.h"
#include "game/frame/assets/SpawnHelper.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/ui/Prize.h"
#include "game/map/PedestrianPath.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "rules/records/ProfileRecords.h"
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
    if (hall) hall->GatherCouple();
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
    if (!bIsMarried) EndCelebration();
}

// After a divorce on the day of the wedding.
void WeddingHall::EndCelebration() {
    Celebration->SetActive(false);
    if (!Couple) return;
    Couple->Destroy();
    if (GameManager::Instance->CurrentCharacter) GameManager::Instance->CurrentCharacter->ChangeVisibility(true);
}

// They take the place of the player's own figure and of anyone who was there to marry, and nobody walks by.
void WeddingHall::GatherCouple() {
    for (const Extra* other : Owner().FindAllInChildren<Extra>()) {
        if (other->Figure) other->Figure->ChangeVisibility(false);
    }
    if (const auto* lane = Owner().FindInChildren<PedestrianPath>()) lane->Owner().SetActive(false);
    if (GameManager::Instance->CurrentCharacter) GameManager::Instance->CurrentCharacter->ChangeVisibility(false);
    SpawnHelper::Spawn(Account().ForGender("MarriedMan", "MarriedWoman"), &Owner(), Bound(this, [this](Object* couple) {
                           Couple = couple;
                           if (!couple) return;
                           PendingLoads loads;
                           for (Extra* each : couple->FindAllInChildren<Extra>()) each->Initialize(loads.Expect());
                           loads.WhenAllDone(Bound(this, &WeddingHall::RecognizePartner));
                       }));
}

// Until the server has said what the partner looks like, a stranger stands in.
void WeddingHall::RecognizePartner() {
    CallServer(API::GetPartnerInfo, {}, [couple = Couple](const Reply& reply) {
        const auto partner = reply.As<PartnerInfo_Json>();
        if (!couple || !partner || partner->EyesLips.empty()) return;
        for (const Extra* each : couple->FindAllInChildren<Extra>()) {
            if (!each->Figure || each->Figure->Gender != Account().ForGender(EGender::Female, EGender::Male)) continue;
            each->Figure->UpdateCustomization(partner->EyesLips, Color());
            each->Figure->UpdateCustomization(partner->Hair,
                                              ColorLibrary::ConvertColorCodeToColorNoAlpha(partner->HairColor));
        }
    });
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
