#include "game/heist/result/HeistResultText.h"

#include "engine/core/Parse.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/Phrases.h"
#include "strings/Formats.h"
#include "strings/Heist.h"
#include "strings/Localization.h"

namespace game {
namespace {

constexpr std::string_view PART_SEPARATOR = "|";
// By outcome, and by loss.
constexpr std::array OUTCOME_WORDS{"win", "lose", "neutral"};
constexpr std::array EVENT_FORMATS{HeistKeys::ResultEventFormat, HeistKeys::ResultEventAmmoFormat,
                                   HeistKeys::ResultEventHealthFormat, HeistKeys::ResultEventArmorFormat};

// The lines of one of the two. An amount of nothing makes no line.
class Column {
public:
    Column& Money(int64_t money) { return money > 0 ? Gain(Format(Formats::AddedMoney, money)) : *this; }
    Column& Bullets(int bullets) { return Cost(bullets, Format(Formats::Reduced, bullets), TextKeys::Bullets); }
    Column& Damage(int damage) { return Cost(damage, std::to_string(damage), TextKeys::Damage); }
    Column& Armor(int armor) { return Cost(armor, Format(Formats::Reduced, armor), TextKeys::VehicleArmor); }
    Column& Skill(std::string_view label, float gain) {
        if (gain <= 0) return *this;
        return Gain(Format(Formats::Added, Localization::Text(label, AsPercent(gain))));
    }

    std::string Text() const { return Lines.empty() ? '\n' + Localization::Text(TextKeys::Nothing) : Lines; }

private:
    Column& Gain(const std::string& line) {
        Lines += '\n' + ColorLibrary::Colored(line, ColorLibrary::GreenTextColor);
        return *this;
    }
    Column& Cost(int amount, const std::string& figure, std::string_view unit) {
        if (amount > 0) Lines += '\n' + figure + ' ' + Localization::Text(unit);
        return *this;
    }

    std::string Lines;
};

}  // namespace

std::vector<std::string> DescribeHeist(const HeistResult& result) {
    if (!result.HasStory()) return {Localization::Text(HeistKeys::ResultIndexOutofRange)};

    Column leader, driver;
    switch (*result.Loss()) {
        case EHeistLoss::None:
            leader.Money(result.Money).Bullets(result.Bullets).Damage(result.HP);
            leader.Skill(TextKeys::ShootingSkillShort, result.SS).Skill(TextKeys::JailbreakSkillShort, result.JS);
            driver.Money(result.Money).Armor(result.Armor);
            driver.Skill(TextKeys::DrivingSkillShort, result.DS).Skill(TextKeys::JailbreakSkillShort, result.JS);
            break;
        case EHeistLoss::Ammo: leader.Bullets(result.Bullets); break;
        case EHeistLoss::Health: leader.Damage(result.HP); break;
        case EHeistLoss::Armor: driver.Armor(result.Armor); break;
    }
    const std::string story = Format(EVENT_FORMATS.at(static_cast<size_t>(*result.Loss())),
                                     OUTCOME_WORDS.at(static_cast<size_t>(result.Outcome())), result.Index);
    const std::string all = Localization::Text(HeistKeys::ResultFormat, Markup(leader.Text()), Markup(driver.Text()),
                                               Markup(Localization::Text(story)));
    const auto parts = Split(all, PART_SEPARATOR);
    return {parts.begin(), parts.end()};
}

}  // namespace game
