#include "game/stage/ui/ResultScreens.h"

#include "game/account/AccountManager.h"
#include "game/account/Notifications.h"
#include "game/account/items/Portraits.h"
#include "game/frame/assets/SpawnHelper.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/Phrases.h"
#include "game/frame/ui/Prize.h"
#include "game/stage/ui/CardSelection.h"
#include "game/stage/ui/LevelUp.h"
#include "game/stage/ui/UIManager.h"
#include "rules/Json.h"
#include "strings/JsonKeys.h"
#include "strings/Localization.h"
#include "strings/Sounds.h"
#include "strings/UI.h"

namespace game {
namespace {

constexpr int TOP_LEVEL = 20;

ERewardType RewardTypeOf(const Json& cardDrop) {
    switch (Member<int>(cardDrop, JsonKeys::Type).value_or(0)) {
        case 0: return ERewardType::XP;
        case 1: return ERewardType::Cash;
        default: return ERewardType::Coins;
    }
}

std::string RewardText(ERewardType type, int64_t amount) {
    if (type == ERewardType::XP) {
        return Format(Formats::Added, Localization::Text(TextKeys::ExperienceShort, Format(Formats::Number, amount)));
    }
    return type == ERewardType::Cash ? Format(Formats::AddedMoney, amount) : Format(Formats::Added, InCoins(amount));
}

void LoadLevelJingle() {
    const int band = Utility::GetSectorOfNumber(Account().Level, 1, TOP_LEVEL, Sounds::LevelUp.size());
    if (band >= 0) SoundManager::LoadOneShotMusic(Sounds::LevelUp[band]);
}

void TellWhatsNew(const std::string& text) {
    UIManager::ShowLoading();
    const auto onClickOK = [] {
        UIManager::UpdateStatistic(EStatisticType::Health);
        UIManager::HideLoading();
    };
    UIManager::SpawnPrizePopup({Headlines::Unlocked, PortraitOfNewStock(Account().Level)}, TextKeys::FreeText,
                               onClickOK, {text});
}

}  // namespace

void ResultScreens::SpawnResultUI(const ActivityResult& result) {
    const Action finish = [onShowEnd = result.OnShowEnd, untilThen = result.Suspense] {
        UIManager::DelayInput();
        Invoke(onShowEnd);
    };
    SpawnCards(result,
               Bound(this, [this, finish, bLevelUp = result.bLevelUp] { bLevelUp ? SpawnLevelUp(finish) : finish(); }));
    if (Account().IsHurt()) Notifications::SetupNotification(Notifications::BLOOD);
}

void ResultScreens::SpawnLevelUpUI(Action onShowEnd) {
    SpawnLevelUp([onShowEnd] {
        UIManager::DelayInput();
        Invoke(onShowEnd);
    });
}

void ResultScreens::SpawnCards(const ActivityResult& result, Action next) {
    const ERewardType reward = RewardTypeOf(result.CardDrop);
    const std::string text = RewardText(reward, Member<int64_t>(result.CardDrop, JsonKeys::Reward).value_or(0));
    const auto onSpawned = [=, onArrival = Cards.Expect()](CardSelection* cards) {
        onArrival();
        UIManager::HideLoading();
        if (!cards) return next();
        cards->Initialize(result, reward, text, [cards = Ref(cards), next] {
            cards->Owner().Destroy();
            next();
        });
        cards->Show();
    };
    SpawnHelper::Spawn<CardSelection>(UIKeys::CardSelection, &Owner(), onSpawned);
}

void ResultScreens::SpawnLevelUp(Action onShowEnd) {
    UIManager::ShowLoading();
    SpawnHelper::Spawn<LevelUp>(UIKeys::LevelUp, &Owner(), [=](LevelUp* screen) {
        UIManager::HideLoading();
        if (!screen) return onShowEnd();
        screen->Initialize([screen = Ref(screen), onShowEnd](const std::optional<std::string>& whatsNew) {
            screen->Owner().Destroy();
            onShowEnd();
            if (whatsNew) TellWhatsNew(*whatsNew);
        });
        LoadLevelJingle();
        screen->Show();
    });
}

REGISTER_COMPONENT(ResultScreens, .Needs = "RectTransform");

}  // namespace game
