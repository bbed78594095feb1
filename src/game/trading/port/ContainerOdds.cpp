/*
 * Fills the panel that tells what a kind of container can hold. Show takes the drop table for the
 * kind and the account, and writes its ranges and chances into the labels.
 */
#include "game/trading/port/ContainerOdds.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/frame/Utility.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Phrases.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// Money and coins have no chance in the table as used here; their labels get a fixed 100.
constexpr float ALWAYS = 100;

// Label and chance are matched by position. The table needs at least as many chances as there are
// labels, or `at` throws; further chances would go unshown.
void ShowChances(const std::vector<Ref<LocalizedText>>& labels, const std::vector<float>& chances) {
    for (size_t i = 0; i < labels.size(); ++i) labels[i]->UpdateParameters({Format(Formats::Percent3, chances.at(i))});
}

}  // namespace

void ContainerOdds::Show(EContainer kind) {
    const ContainerDrops_Json& table = DropTableOf(kind, Account());
    Owner().SetActive(true);
    NameText->Show(AllItems().AllLootBoxes.At(IDOf(kind)).ItemName);
    MoneyDescription->SetText(Utility::RangeString(Formats::Money, table.Money));
    CoinsDescription->SetText(InCoins(table.Coins.at(0)).append(Formats::Seperator) + InCoins(table.Coins.at(1)));
    ShowChances({MoneyChance, CoinsChance}, {ALWAYS, ALWAYS});
    ShowChances(CarKeyChances, table.CarKey);
    ShowChances(WeaponBoxChances, table.WeaponBox);
}

void ContainerOdds::OnClick_InfoOK() {
    Owner().SetActive(false);
    SoundManager::PlayOneShotSFX(Sounds::Select);
}

void ContainerOdds::Describe(Fields& fields) {
    FIELDS(NameText, MoneyChance, CoinsChance, MoneyDescription, CoinsDescription, CarKeyChances, WeaponBoxChances);
    HANDLERS(OnClick_InfoOK);
}
REGISTER_COMPONENT(ContainerOdds);

}  // namespace game
