#include <malloc.h>

#include "engine/assets/Assets.h"
#include "engine/core/Random.h"
#include "engine/scene/Scene.h"
#include "game/frame/GameManager.h"
#include "game/map/MapIcon.h"
#include "strings/Places.h"
#include "support/game/GameTest.h"

#ifdef __SANITIZE_ADDRESS__
extern "C" size_t __sanitizer_get_current_allocated_bytes();
#endif

namespace game {
namespace {

constexpr int PLACE_CHANGES = 200;
// Lists that keep their room may still grow a little. A place that left a hundred bytes behind would exceed this.
constexpr double SLACK_BYTES = 16 * 1024;

size_t AllocatedBytes() {
#ifdef __SANITIZE_ADDRESS__
    return __sanitizer_get_current_allocated_bytes();
#else
    return mallinfo2().uordblks + mallinfo2().hblkhd;
#endif
}

class LeakTest : public GameTest {
protected:
    struct Census {
        size_t Objects = Scene::Get().Top().Tree().size();
        size_t HeldAssets = Assets::Get().HeldCount();
        size_t Bytes = AllocatedBytes();
    };

    void Visit(std::string_view place) {
        GameManager::Instance->ChangePlace(place);
        Session.Until(place, [] { return !GameManager::Instance->bIsLoadingPlace && !Assets::Get().IsLoading(); });
        Session.RunFrames(2);
    }

    // It always ends in the same place with the same bystanders, so that two counts can be compared.
    Census Tour(int changes) {
        std::vector<std::string> places;
        for (const MapIcon* icon : Scene::Get().Root().FindAllInChildren<MapIcon>()) {
            if (icon->Owner().IsActiveSelf()) places.push_back(icon->PlaceName);
        }
        for (int i = 0; i < changes; ++i) Visit(places.at(i % places.size()));
        Visit(Places::JailCell);
        Random::Looks() = Random();
        Visit(Places::GunStore);
        return {};
    }
};

TEST_F(LeakTest, ChangingPlaceLeavesNothingBehind) {
    Play("start veteran");
    // The first visits fill what is kept on purpose, such as glyphs.
    const Census before = Tour(PLACE_CHANGES / 5);
    const Census after = Tour(PLACE_CHANGES);

    EXPECT_EQ(after.Objects, before.Objects);
    EXPECT_EQ(after.HeldAssets, before.HeldAssets);
    EXPECT_NEAR(after.Bytes, before.Bytes, SLACK_BYTES);
}

}  // namespace
}  // namespace game
