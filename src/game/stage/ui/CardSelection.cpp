#include "game/stage/ui/CardSelection.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/ui/SceneUI.h"
#include "strings/Formats.h"
#include "strings/Headlines.h"
#include "strings/Localization.h"
#include "strings/Sounds.h"

namespace game {
namespace {

namespace Headlines = StringLibrary::Headlines;

constexpr float OPENING_ANIM_TIME = 1.2f;
constexpr float OPENING_CARD_ANIM_TIME = 0.4f;
constexpr float OPENING_DELAY_BETWEEN_CARDS = 0.2f;
constexpr float STARTING_SCALE = 1.2f;
constexpr float CARD_SELECTION_ANIM_TIME = 0.5f;
constexpr float SELECTION_MOVEMENT_TIME = 0.1f;
constexpr float SELECTION_TURN_TIME = 0.4f;
constexpr float SELECTED_CARD_LOCATION_Y = 50;
constexpr float UNSELECTED_CARD_ALPHA = 0.5f;
constexpr float EDGE_ON_TIME = SELECTION_MOVEMENT_TIME + SELECTION_TURN_TIME / 2;
constexpr float EDGE_ON_ANGLE = 90;

// By ECardType.
constexpr Color TINTS[] = {ColorLibrary::CrimeCardColor, ColorLibrary::LoseCardColor, ColorLibrary::VehicleCardColor,
                           ColorLibrary::LoseCardColor};

bool IsWin(ECardType type) {
    return type == ECardType::CrimeWin || type == ECardType::VehicleWin;
}

std::string_view VerdictOn(const ActivityResult& result) {
    if (!result.Verdict.empty()) return result.Verdict;
    if (IsWin(result.CardType)) return Headlines::GotAway;
    return Account().bIsInJail ? Headlines::Busted : Headlines::WentWrong;
}

void SetAlpha(Image& card, float alpha) {
    card.SetColor(card.GetColor().WithAlpha(alpha));
}

}  // namespace

using Utility::LinearGraph;

void CardSelection::Initialize(const ActivityResult& result, ERewardType reward, std::string rewardText,
                               Action onClickedContinue) {
    const ECardType type = result.CardType;
    ShowVerdict(result);
    Reward = reward;
    RewardText = std::move(rewardText);
    OnClickedContinue = std::move(onClickedContinue);
    OnShowBegin = Bound(this, [this] { StartRoutine(Deal()); });
    Continue->SetActive(false);
    HeaderText->Owner().SetActive(false);
    for (const auto& card : CardImages) {
        card->SetSprite(type == ECardType::CrimeWin || type == ECardType::CrimeLose ? CrimeBack : VehicleBack);
        card->SetColor(TINTS[static_cast<int>(type)].WithAlpha(0));
    }
}

void CardSelection::ShowVerdict(const ActivityResult& result) {
    const std::string_view verdict = VerdictOn(result);
    // A delivery that was caught still draws a winner's card.
    const bool bWentWell = IsWin(result.CardType) && verdict != Headlines::WentWrong;
    WinDressing->SetActive(bWentWell);
    LoseDressing->SetActive(!bWentWell);
    VerdictText->Show(verdict);
    TakeText->SetText(Format(Formats::AddedMoney, result.Take));
    TakeText->Owner().SetActive(result.Take > 0);
}

Routine CardSelection::Deal() {
    SoundManager::PlaySFX(Sounds::CardSelectionOpen);
    for (float time = 0;; time += Time::Delta()) {
        for (size_t i = 0; i < CardImages.size(); ++i) {
            const float start = OPENING_DELAY_BETWEEN_CARDS * i;
            const float dealt = LinearGraph(start, 0, start + OPENING_CARD_ANIM_TIME, 1, time, true);
            SetAlpha(*CardImages[i], dealt);
            CardImages[i]->Owner().SetLocalScale(Lerp(STARTING_SCALE, 1.f, dealt));
        }
        if (time >= OPENING_ANIM_TIME) break;
        co_await NextFrame();
    }
    // Whoever is still tapping at a till must not draw a card unseen.
    co_await SceneUI::AwaitCalm();
    HeaderText->Owner().SetActive(true);
    bCanSelectCard = true;
}

void CardSelection::OnClick_Card(int index) {
    if (!std::exchange(bCanSelectCard, false)) return;
    for (int i = 0; i < std::ssize(CardImages); ++i) {
        if (i == index) continue;
        SetAlpha(*CardImages[i], UNSELECTED_CARD_ALPHA);
        Backings[i]->SetActive(true);
    }
    SoundManager::PlaySFX(Sounds::CardSelectionSelect);
    StartRoutine(Turn(CardImages.at(index)));
}

Routine CardSelection::Turn(Ref<Image> card) {
    bool bIsIconChanged = false;
    for (float time = 0;; time += Time::Delta()) {
        const float lift = LinearGraph(0, 0, SELECTION_MOVEMENT_TIME, SELECTED_CARD_LOCATION_Y, time, true);
        card->Owner().Find<RectTransform>()->SetAnchoredPosition({0, lift});
        const float flatTime = time < EDGE_ON_TIME ? SELECTION_MOVEMENT_TIME : CARD_SELECTION_ANIM_TIME;
        card->Owner().SetLocalRotation({0, LinearGraph(flatTime, 0, EDGE_ON_TIME, EDGE_ON_ANGLE, time, true), 0});

        if (time >= EDGE_ON_TIME && !std::exchange(bIsIconChanged, true)) {
            card->SetSprite(RewardSprites[static_cast<int>(Reward)]);
            card->SetColor({});
            HeaderText->Show(TextKeys::FreeText, {RewardText});
        }
        if (time >= CARD_SELECTION_ANIM_TIME) break;
        co_await NextFrame();
    }
    Continue->SetActive(true);
    bHasSelectedCard = true;
}

void CardSelection::OnClick_Continue() {
    if (std::exchange(bHasSelectedCard, false)) Invoke(OnClickedContinue);
}

void CardSelection::Describe(Fields& fields) {
    Menu::Describe(fields);
    FIELDS(WinDressing, LoseDressing, VerdictText, TakeText);
    FIELDS(HeaderText, CardImages, Backings, Continue, CrimeBack, VehicleBack, RewardSprites);
    HANDLERS(OnClick_Card, OnClick_Continue);
}
REGISTER_COMPONENT(CardSelection);

}  // namespace game
