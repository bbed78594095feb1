/*
 * Gives players their experience, skill and card rewards, with the gains in experience and skill
 * held within limits. Settle ties it together for the end of an activity: it earns the experience,
 * draws a weighted card from the tuning for a win or a loss, and reports both.
 */
#include "server/steps/Rewards.h"

#include "server/core/Range.h"
#include "server/steps/Gangs.h"
#include "strings/JsonKeys.h"

namespace server {
namespace {

// One kind of card. Its amount grows by a percentage with each level after the first.
struct Card {
    ERewardType Type{};
    float Weight = 0;
    Range<std::int64_t> Amount;
    float PercentPerLevel = 0;
};
BOOST_DESCRIBE_STRUCT(Card, (), (Type, Weight, Amount, PercentPerLevel))

// The cards of a win and of a loss.
struct CardTuning {
    static constexpr std::string_view PATH = "account/cards.json";

    // DrawCard picks from either list without looking whether it is empty, so both must hold a
    // card.
    void Check(const Content&) const { Expect(!Won.empty() && !Lost.empty(), "each outcome needs a card"); }

    std::vector<Card> Won, Lost;
};
BOOST_DESCRIBE_STRUCT(CardTuning, (), (Won, Lost))

}  // namespace

void AddExperience(Call& call, int amount) {
    AddClamped(call.Player.Experience, amount, 0, call.Tuning.GetMaxExperience());
}

void EarnExperience(Call& call, int amount) {
    AddReputation(call, amount);
    AddExperience(call, amount);
    // A negative bonus counts as zero, so a title never lowers what was earned. The reputation
    // above gets the amount without the bonus.
    AddExperience(call, static_cast<int>(PercentOf(std::max(call.Tuning.Bonuses.XPBonus, 0.f), amount)));
}

void AddSkill(float& skill, float amount) {
    AddClamped(skill, amount, 0, MAX_SKILL);
}

CardDrop DrawCard(Call& call, EOutcome outcome) {
    const auto& tuning = call.Content.Get<CardTuning>();
    const std::vector<Card>& cards = outcome == EOutcome::Won ? tuning.Won : tuning.Lost;
    const Card& card = cards[call.Luck.WeightedIndex(cards, &Card::Weight)];
    std::int64_t amount = card.Amount.Draw(call.Luck);
    // At level 1 nothing is added. At level 4 with 10 percent per level, a drawn 200 grows by 30
    // percent, to 260.
    amount += PercentOf(card.PercentPerLevel * static_cast<float>(call.Level() - 1), amount);
    switch (card.Type) {
        case ERewardType::XP: AddExperience(call, static_cast<int>(amount)); break;
        case ERewardType::Cash: call.Player.AddMoney(amount); break;
        case ERewardType::Coins: call.Player.AddCoins(static_cast<int>(amount)); break;
    }
    return {card.Type, amount};
}

Reply Settle(Call& call, EOutcome outcome, int experience) {
    EarnExperience(call, experience);
    const CardDrop card = DrawCard(call, outcome);
    // The total is read after the draw, so it includes what an experience card has just given.
    return {{JsonKeys::Experience, call.Player.Experience}, {JsonKeys::CardDrop, card}};
}

}  // namespace server
