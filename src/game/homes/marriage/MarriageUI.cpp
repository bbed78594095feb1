#include "game/homes/marriage/MarriageUI.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Phrases.h"
#include "game/homes/marriage/ProposalsPanel.h"
#include "game/homes/marriage/ProposePanel.h"
#include "game/homes/marriage/WeddingHall.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Sounds.h"

namespace game {

void MarriageUI::Initialize() {
    const int level = Account().LevelLimits.Marriage;
    NotEnoughLevelText->UpdateParameters(NameAndNumberOfLevel(level));
    ShowOnly(Account().Level < level ? NotEnoughLevel : Selection);
}

// A refresh can bring a proposal at any time, and even the wedding, when somebody has said yes. While the screen waits
// for a reply or an answer of its own, that tells of the wedding.
void MarriageUI::OnFrame() {
    Hint->SetActive(!Account().Marriage.Proposals.empty());
    if (!Account().Marriage.PartnerName) return Proposals->UpdateDetails();
    if (UIManager::IsLoading() || Owner().IsDoomed()) return;
    Close();
    AnnounceWedding();
}

MarriageUI::Ways MarriageUI::WaysOut() {
    return {.ToSelection = Bound(this, &MarriageUI::ShowOnly, Selection),
            .ToNotEnoughLevel = Bound(this, &MarriageUI::ShowOnly, NotEnoughLevel),
            .Close = Bound(this, &MarriageUI::Close)};
}

void MarriageUI::ShowOnly(const Ref<Object>& panel) {
    for (Object* each : {NotEnoughLevel.Get(), Selection.Get(), &Proposals->Owner(), &Propose->Owner()}) {
        each->SetActive(each == panel.Get());
    }
    Account().Refresh.HurryData();
}

void MarriageUI::OnClick_Proposals() {
    ShowOnly(&Proposals->Owner());
    Proposals->Open(WaysOut());
    SoundManager::PlaySFX(Sounds::Select);
}

void MarriageUI::OnClick_Propose() {
    ShowOnly(&Propose->Owner());
    Propose->Open(WaysOut());
    SoundManager::PlaySFX(Sounds::Select);
}

void MarriageUI::OnClick_ProposeBack() {
    ShowOnly(Selection);
    SoundManager::PlaySFX(Sounds::Select);
}

void MarriageUI::OnClick_Close() {
    Proposals->HasAnswers() ? Proposals->SaveAndClose() : Close();
}

void MarriageUI::Describe(Fields& fields) {
    OpenedScreen::Describe(fields);
    FIELDS(NotEnoughLevel, NotEnoughLevelText, Selection, Hint, Proposals, Propose);
    HANDLERS(OnClick_Proposals, OnClick_Propose, OnClick_ProposeBack);
}
REGISTER_COMPONENT(MarriageUI);

}  // namespace game
