#include "game/map/circles/MapCircles.h"

#include "engine/templates/Fields.h"
#include "game/frame/Utility.h"
#include "game/frame/sound/SoundManager.h"
#include "strings/Sounds.h"

namespace game {

void MapCircles::OnMapOpened() {
    if (std::exchange(bUpdateCircleLocations, false)) {
        for (const auto& circle : CircleIcons) circle->Hide();
        ForgetExpiredOffers();
    }
    Refresh();
}

void MapCircles::Refresh() {
    if (bUpdateCircleLocations) return;
    ForgetExpiredTargets();
    CircleTargets targets = CircleTargets::Collect();
    bIsCheckingTargets = targets.bAreMoreComing;

    for (const auto& circle : CircleIcons) {
        if (circle->Target && std::erase(targets.Ready, *circle->Target) == 0) circle->Hide();
    }
    for (const CircleTarget& target : targets.Ready) Add(target);
}

void MapCircles::Remove(ECircleType type, std::string_view extras) {
    for (const auto& circle : CircleIcons) {
        if (circle->Type == type && circle->Target && circle->Target->Extras == extras) circle->Hide();
    }
}

const MapCircle* MapCircles::TakeNews() {
    const MapCircle* news = nullptr;
    std::vector<CircleTarget> present;
    for (const auto& circle : CircleIcons) {
        if (!circle->Target) continue;
        const bool bIsNew = circle->Type != ECircleType::Partner && std::ranges::count(Shown, *circle->Target) == 0;
        if (bIsNew && !news) news = circle.Get();
        present.push_back(*circle->Target);
    }
    Shown = std::move(present);
    return news;
}

// When all circles of its kind are taken, a target goes without.
void MapCircles::Add(const CircleTarget& target) {
    const auto free = std::ranges::find_if(
        CircleIcons, [&](const auto& circle) { return circle->Type == target.Type && !circle->Target; });
    if (free == CircleIcons.end()) return;
    (*free)->Owner().SetLocalPosition(DrawFreeSpot());
    (*free)->Show(target);
}

Vec2 MapCircles::DrawFreeSpot() const {
    std::vector<Vec2> spots = PredefinedLocations;
    for (const auto& circle : CircleIcons) {
        const Vec3 taken = circle->Owner().LocalPosition();
        if (circle->Target) std::erase(spots, Vec2(taken.x, taken.y));
    }
    return Random::Play().Pick(spots.empty() ? PredefinedLocations : spots);
}

void MapCircles::OnFrame() {
    if (bIsCheckingTargets) Refresh();
    if (std::ranges::any_of(CircleIcons, [](const auto& circle) { return circle->Target.has_value(); }))
        IconAnimations();
}

void MapCircles::IconAnimations() {
    CurrentCircleScale = MoveToward(CurrentCircleScale, Circle_MaxScale, Circle_AnimSpeed * Time::Delta());
    const float alpha = Utility::LinearGraph(Circle_MaxScale / 2, 1, Circle_MaxScale, 0, CurrentCircleScale, true);
    if (CurrentCircleScale == Circle_MaxScale) {
        CurrentCircleScale = 0;
        SoundManager::PlayOneShotSFX(Sounds::MapCircle);
    }
    for (const auto& circle : CircleIcons) {
        circle->PlaceIcon->Owner().SetLocalScale(CurrentCircleScale);
        circle->PlaceIcon->SetOpacity(alpha);
    }
}

void MapCircles::Describe(Fields& fields) {
    FIELDS(CircleIcons, PredefinedLocations, Circle_MaxScale, Circle_AnimSpeed);
}
REGISTER_COMPONENT(MapCircles);

}  // namespace game
