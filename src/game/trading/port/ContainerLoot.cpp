/*
 * Lays out a booked drop as props behind closed doors and lets the player pocket them one by one
 * or all at once. LayOut fills the props and starts the show; OnLockBroken reveals them, and
 * OnDoorsOpen makes this the current gameplay, from which point OnFrame pulses the highlights and
 * reads touches. Collectables holds the props still to be pocketed: Add puts them in, OnCollect
 * and CollectAll take them out. PutAway ends the gameplay and hides it all.
 */
#include "game/trading/port/ContainerLoot.h"

#include "engine/templates/Fields.h"
#include "game/account/items/Items.h"
#include "game/frame/Utility.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Phrases.h"
#include "game/stage/GameManager.h"
#include "game/stage/world/InputHandler.h"
#include "rules/Limits.h"
#include "strings/Formats.h"

namespace game {
namespace {

// A case and a bag hold any number of whole units; the rest lies beside them.
constexpr int64_t MONEY_CASE_UNIT = 5000;
constexpr int64_t MONEY_IN_A_STACK = 1000;
constexpr int COIN_BAG_UNIT = 50;

constexpr Vec2 FLOATING_TEXT_OFFSET{0.2f, 0.2f};
constexpr int FLOATING_TEXT_ORDER = 700;
constexpr int POOL_NUM_OF_OBJECTS = 14;
constexpr int POOL_INCREMENT = 5;
constexpr float MAX_HIGHLIGHT_ALPHA = 0.7f;
constexpr int TWINKLES_A_PROP = 10;

// An item that was sold still gets its prop, but labelled with the money it brought.
std::string PriceOrName(const Drops_Json::Item_Json& item, const std::string& name) {
    return item.Sold != 0 ? Format(Formats::Money, item.Sold) : name;
}

}  // namespace

std::string ListDrops(const Drops_Json& drops) {
    std::vector<std::string> list;
    const int64_t money = SaturatingAdd(drops.Money, drops.MoneySold);
    if (money > 0) list.push_back(Format(Formats::Money, money));
    if (drops.Coins > 0) list.push_back(InCoins(drops.Coins));
    const auto& car = drops.Car;
    const auto& gun = drops.Weapon;
    // A sold car or weapon is left out by name, as its price is already in the money above.
    if (car.ID && car.Sold == 0) list.push_back(GetVehicleName(AllItems().AllVehicles.At(*car.ID)));
    if (gun.ID && gun.Sold == 0) list.push_back(AllItems().AllWeapons.At(*gun.ID).ItemName);
    return Utility::ConjunctionString(list);
}

void ContainerLoot::OnCreated() {
    PoolFloatingText.Initialize(POOL_NUM_OF_OBJECTS, POOL_INCREMENT, PoolTransform.Get(), FLOATING_TEXT_ORDER);
}

void ContainerLoot::LayOut(EContainer kind, const Drops_Json& drops, Action onCollectedAll) {
    OnCollectedAll = std::move(onCollectedAll);
    LayOutMoney(drops.Money);
    LayOutCoins(drops.Coins);
    LayOutItems(drops);
    HighlightAlpha = 0;
    Glow.bIsRising = true;

    // Hidden before the owner is switched on, so that the props, each already active, do not show
    // ahead of the doors.
    Props->SetActive(false);
    Owner().SetActive(true);
    for (const auto& livery : Liveries) livery->Show(static_cast<int>(kind));
    SoundManager::PlaySFX(OpenSound.Key);
}

// With 12,300, the case shows 10,000 and the stacks 1,000, 1,000 and 300. The rest can reach
// 4,999, which takes five stacks to show in full. Once it is used up, `rest` falls to zero or
// below and the remaining stacks are not added.
void ContainerLoot::LayOutMoney(int64_t money) {
    int64_t rest = money % MONEY_CASE_UNIT;
    if (money > rest) Add(*MoneyCase, Format(Formats::Money, money - rest));
    for (const auto& stack : MoneyStacks) {
        if (rest > 0) Add(*stack, Format(Formats::Money, std::min(rest, MONEY_IN_A_STACK)));
        rest -= MONEY_IN_A_STACK;
    }
}

// 130 coins make a bag of 100 and a stack of 30; 100 coins make a bag alone.
void ContainerLoot::LayOutCoins(int coins) {
    const int rest = coins % COIN_BAG_UNIT;
    if (coins > rest) Add(*CoinBag, InCoins(coins - rest));
    if (rest > 0) Add(*CoinStack, InCoins(rest));
}

void ContainerLoot::LayOutItems(const Drops_Json& drops) {
    if (drops.Car.ID) {
        const Vehicle& car = AllItems().AllVehicles.At(*drops.Car.ID);
        // A car that has no key of its own kind gets the last one.
        ContainerItem& key = *Keys.at(CarKeyOf(car).value_or(NUM_OF_CAR_KEYS - 1));
        key.Prize->SetSprite((*CarIcons)[car.IconIndex]);
        Add(key, PriceOrName(drops.Car, GetVehicleName(car)));
    }
    if (drops.Weapon.ID) {
        const Weapon& weapon = AllItems().AllWeapons.At(*drops.Weapon.ID);
        ContainerItem& box = *Boxes.at(WeaponBoxOf(weapon));
        box.Prize->SetSprite((*WeaponIcons)[weapon.IconIndex]);
        Add(box, PriceOrName(drops.Weapon, weapon.ItemName));
    }
}

void ContainerLoot::Add(ContainerItem& item, std::string text) {
    item.Initialize(std::move(text));
    Collectables.emplace_back(&item);
}

void ContainerLoot::OnLockBroken() {
    Props->SetActive(true);
    Sparks->Play();
}

void ContainerLoot::OnDoorsOpen() {
    Props->SetActive(true);
    // This is what IsCollecting tests, so taps on the props count from here on.
    GameManager::Instance->CurrentGameplay = this;
    Glitter->Play();
}

bool ContainerLoot::IsCollecting() const {
    return GameManager::Instance->CurrentGameplay.Get() == this;
}

void ContainerLoot::OnFrame() {
    if (!IsCollecting()) return;
    HighlightAlpha = Glow.Step(HighlightAlpha, 0, MAX_HIGHLIGHT_ALPHA, HighlightSpeed);
    for (const auto& item : Collectables) item->Highlight->SetColor(Color{}.WithAlpha(HighlightAlpha));

    // Comes after the loop, because a tap can lead to OnCollect, which removes from Collectables.
    InputHandler::ClickOnTouchBegan();
}

void ContainerLoot::OnCollect(ContainerItem& item, Vec2 point) {
    Pocket(item, point);
    std::erase_if(Collectables, [&](const auto& collectable) { return collectable.Get() == &item; });
    // Only the tap on the last prop reports back. CollectAll does not, so its caller has to follow
    // up itself.
    if (Collectables.empty()) Invoke(OnCollectedAll);
}

// Whoever opens a whole stack need not sit through the doors each time.
void ContainerLoot::CollectAll() {
    if (!IsCollecting()) {
        Doors->SetBool("Skipped", true);
        SoundManager::StopSFX(true);
    }
    // The list is emptied as the loop takes it over, so nothing is left to glow or to be collected
    // twice.
    for (const auto& item : std::exchange(Collectables, {})) Pocket(*item, item->Owner().Position().XY());
}

void ContainerLoot::Pocket(ContainerItem& item, Vec2 point) {
    item.Owner().SetActive(false);
    item.PlaySFX();
    PoolFloatingText.Show(item.CollectText, item.TextColor, point + FLOATING_TEXT_OFFSET);
    Twinkle->Owner().SetPosition(item.Owner().Position());
    Twinkle->Emit(TWINKLES_A_PROP);
}

void ContainerLoot::PutAway() {
    GameManager::Instance->CurrentGameplay = nullptr;
    Owner().SetActive(false);
}

void ContainerLoot::Describe(Fields& fields) {
    FIELDS(Doors, Props, Liveries, Sparks, Glitter, Twinkle, OpenSound, PoolTransform, HighlightSpeed);
    FIELDS(MoneyCase, MoneyStacks, CoinBag, CoinStack, Keys, Boxes, CarIcons, WeaponIcons);
    HANDLERS(OnLockBroken, OnDoorsOpen);
}
REGISTER_COMPONENT(ContainerLoot);

}  // namespace game
