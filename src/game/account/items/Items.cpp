#include "game/account/items/Items.h"

#include "engine/templates/Fields.h"
#include "game/account/calls/ServerLink.h"
#include "game/frame/Configurations.h"
#include "game/frame/text/Localization.h"
#include "game/frame/ui/SceneUI.h"
#include "strings/Formats.h"
#include "strings/Popup.h"

namespace game {
namespace {

// A large catalog is read in slices, so that it never stalls a frame.
constexpr size_t ITEMS_PER_SLICE = 251;
constexpr float PAUSE_BETWEEN_SLICES = 0.5f;

}  // namespace

REGISTER_COMPONENT(Items);

void Items::Initialize(Action onSuccess, Action onFail) {
    if (bIsInitialized) return Invoke(onSuccess);
    Backend().GetCatalog(
        Configurations::CatalogVersion,
        Bound(this,
              [this, onSuccess](const std::vector<CatalogItem>& items) { StartRoutine(Setup(items, onSuccess)); }),
        [onFail](const backend::Error&) { SceneUI::SpawnPopup(BadNews(PopupKeys::ItemsInitFail), onFail); });
}

Routine Items::Setup(std::vector<CatalogItem> items, Action onSuccess) {
    // The frame in which it came has parsed it.
    co_await NextFrame();
    Catalog catalog;
    for (size_t count = 0; const CatalogItem& item : items) {
        // One bad item is no reason to keep everybody out of the game.
        Guarded("a catalog item", [&] { catalog.Add(item); });
        if (++count % ITEMS_PER_SLICE == 0) co_await UnscaledSeconds(PAUSE_BETWEEN_SLICES);
    }
    // Owned items point into the catalog, so one that is in use is never replaced.
    if (!std::exchange(bIsInitialized, true)) {
        catalog.Sort();
        static_cast<Catalog&>(*this) = std::move(catalog);
        NewItems.Initialize(WhatsNew::ThisRelease());
    }
    co_await NextFrame();
    Invoke(onSuccess);
}

std::string GetVehicleName(const Vehicle& vehicle) {
    if (!vehicle.Feature) return vehicle.ItemName;
    return Format(Formats::TextAndParenthesis, vehicle.ItemName, Localization::Text(*vehicle.Feature));
}

std::string GetGearName(const Gear& gear) {
    return Localization::Text(gear.ItemName);
}

std::string GetClothesName(const Clothes& clothes) {
    return Localization::Text(clothes.ClothesNameKey);
}

}  // namespace game
