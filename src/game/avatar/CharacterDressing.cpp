// How pieces come onto a `Character`. A piece's sprites and sounds arrive with its spawn.
#include <algorithm>

#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/avatar/Character.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/assets/SpawnHelper.h"

namespace game {
namespace {

// Only gear and weapons can be put out of sight as a kind.
template <class Piece>
bool IsKindVisible(const Character& figure) {
    if (std::same_as<Piece, IngameGear>) return figure.bIsGearVisible;
    return !std::same_as<Piece, IngameWeapon> || figure.bIsWeaponVisible;
}

// One piece that is to be put on. `Bind` tells it what it shows.
template <class Piece>
struct Order {
    std::string Key;
    Color Tint;
    std::function<void(Piece&)> Bind;
};

template <class Piece>
void PutOn(Character& figure, Order<Piece> order, EAttachMode mode, Action onUpdated = {}) {
    const auto onSpawned = [&figure, order, mode, onUpdated](Piece* piece) {
        if (figure.Owner().IsDoomed()) return;
        if (piece) {
            order.Bind(*piece);
            if (piece->AttachTo(figure, mode)) {
                piece->UpdateColor(order.Tint);
                piece->ChangeVisibility(IsKindVisible<Piece>(figure));
            }
        }
        Invoke(onUpdated);
    };
    SpawnHelper::Spawn<Piece>(order.Key, &figure.Owner(), Bound(&figure, onSpawned));
}

// Recolours the worn piece that `isSame` picks out, or else puts the new one on.
template <class Piece>
void Update(Character& figure, const std::vector<Piece*>& worn, auto isSame, Order<Piece> order, Action onUpdated) {
    const auto same = std::ranges::find_if(worn, isSame);
    if (same == worn.end()) return PutOn(figure, std::move(order), EAttachMode::Replace, std::move(onUpdated));
    (*same)->UpdateColor(order.Tint);
    Invoke(onUpdated);
}

auto ShowsItem(std::string_view id) {
    return [id](const WornPiece* piece) { return piece->ItemID == id; };
}

Order<CharacterCustomization> CustomizationOrder(std::string_view id, Color tint) {
    return {std::string(id), tint, [id = std::string(id)](CharacterCustomization& piece) { piece.ItemID = id; }};
}

// The catalog need not list the item.
template <class Piece, class Item>
Order<Piece> CatalogOrder(std::string_view id, const ItemTable<Item>& table, Color tint) {
    return {std::string(id), tint, [id = std::string(id), item = table.Find(id)](Piece& piece) {
                piece.Initialize(item, nullptr);
                piece.ItemID = id;
            }};
}

template <class Piece, class Instance>
Order<Piece> OwnedOrder(const Instance& owned, int colorCode) {
    return {owned.ItemID, ColorLibrary::ConvertColorCodeToColorNoAlpha(colorCode),
            [owned](Piece& piece) { piece.Initialize(owned.Definition, &owned); }};
}

Order<IngameClothes> OwnedOrder(const ClothesInstance& owned) {
    return OwnedOrder<IngameClothes>(owned, owned.ClothesColor);
}

Order<IngameGear> OwnedOrder(const GearInstance& owned) {
    return OwnedOrder<IngameGear>(owned, owned.GearColor);
}

Order<IngameWeapon> OwnedOrder(const WeaponInstance& owned) {
    return OwnedOrder<IngameWeapon>(owned, WHITE_COLOR_CODE);
}

// The owned items that the slots of some equipment name, by category.
template <class Equipment>
auto Equipped(const Equipment& equipment, const auto& possessions) {
    std::vector<decltype(FindByID(possessions, ""))> owned;
    for (const auto slot : Equipment::SLOTS) {
        if (const auto* item = FindByID(possessions, (equipment.*slot).value_or(""))) owned.push_back(item);
    }
    return owned;
}

}  // namespace

void Character::InitializeMyCustomizations() {
    for (const std::string& id : {Account().Customizations.EyesLips, Account().Customizations.Hair}) {
        PutOn(*this, CustomizationOrder(id, Account().Customizations.HairColor), EAttachMode::Initialization);
    }
}

void Character::InitializeMyClothes() {
    for (const auto* owned : Equipped(Account().CurrentClothes, Account().MyClothes)) {
        PutOn(*this, OwnedOrder(*owned), EAttachMode::Initialization);
    }
}

void Character::InitializeMyGear() {
    if (View != ECharacterSide::Front) return;
    for (const auto* owned : Equipped(Account().CurrentGear, Account().MyGear)) {
        PutOn(*this, OwnedOrder(*owned), EAttachMode::Initialization);
    }
}

void Character::InitializeMyWeapon() {
    const auto weapons = Equipped(Account().CurrentWeapons, Account().MyWeapons);
    if (View != ECharacterSide::Front || weapons.empty()) return;
    PutOn(*this, OwnedOrder(*weapons.front()), EAttachMode::Initialization);
}

void Character::UpdateMyWeapon(std::string_view instanceID, Action onUpdated) {
    const WeaponInstance* owned = FindByID(Account().MyWeapons, instanceID);
    if (View != ECharacterSide::Front || !owned) return Invoke(onUpdated);
    const auto isSame = [&](const auto* held) { return held->Instance && held->Instance->InstanceID == instanceID; };
    Update(*this, Worn(WEAPON_SLOTS), isSame, OwnedOrder(*owned), std::move(onUpdated));
}

void Character::UpdateCustomization(std::string_view id, Color color, Action onUpdated) {
    Update(*this, Worn(CUSTOMIZATION_SLOTS), ShowsItem(id), CustomizationOrder(id, color), std::move(onUpdated));
}

void Character::UpdateClothes(std::string_view itemID, Color color, Action onUpdated) {
    Update(*this, Worn(CLOTHES_SLOTS), ShowsItem(itemID),
           CatalogOrder<IngameClothes>(itemID, AllItems().AllClothes, color), std::move(onUpdated));
}

void Character::UpdateGear(std::string_view itemID, Color color, Action onUpdated) {
    if (View != ECharacterSide::Front) return Invoke(onUpdated);
    Update(*this, Worn(GEAR_SLOTS), ShowsItem(itemID), CatalogOrder<IngameGear>(itemID, AllItems().AllGear, color),
           std::move(onUpdated));
}

void Character::UpdateWeapon(std::string_view itemID, bool bIsDualWield, Action onUpdated) {
    if (View != ECharacterSide::Front) return Invoke(onUpdated);
    auto order = CatalogOrder<IngameWeapon>(itemID, AllItems().AllWeapons, Color());
    order.Bind = [bind = order.Bind, bIsDualWield](IngameWeapon& weapon) {
        bind(weapon);
        weapon.Instance.emplace().bIsDualWield = bIsDualWield;
    };
    Update(*this, Worn(WEAPON_SLOTS), ShowsItem(itemID), std::move(order), std::move(onUpdated));
}

}  // namespace game
