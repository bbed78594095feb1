#pragma once

#include <array>

#include "engine/ui/Image.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/Menu.h"
#include "game/stage/ui/ActivityResult.h"
#include "rules/Enums.h"

namespace game {

// Under the words for how it went, five cards lie face down; whichever the player picks turns over to show the reward.
class CardSelection : public Menu {
public:
    void Initialize(const ActivityResult& result, ERewardType reward, std::string rewardText, Action onClickedContinue);

    void Describe(Fields& fields) override;

private:
    void ShowVerdict(const ActivityResult& result);
    Routine Deal();
    Routine Turn(Ref<Image> card);
    void OnClick_Card(int index);
    void OnClick_Continue();

    Ref<Object> WinDressing, LoseDressing;
    Ref<LocalizedText> VerdictText;
    Ref<TextComponent> TakeText;
    Ref<LocalizedText> HeaderText;
    std::array<Ref<Image>, 5> CardImages;
    std::array<Ref<Object>, 5> Backings;
    Ref<Object> Continue;
    Sprite CrimeBack;
    Sprite VehicleBack;
    // By ERewardType.
    std::array<Sprite, 3> RewardSprites;

    ERewardType Reward = ERewardType::XP;
    std::string RewardText;
    Action OnClickedContinue;
    bool bCanSelectCard = false;
    bool bHasSelectedCard = false;
};

}  // namespace game
