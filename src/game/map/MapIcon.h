#pragma once

#include <string>

#include "engine/render/SpriteRenderer.h"
#include "game/frame/Seesaw.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/world/Interactable.h"

namespace game {

class Map;
struct PlaceSigns;

// A place on the city map, with its hint mark and its badges.
class MapIcon : public Component, public IInteractable {
public:
    void OnClick(const TapHit& hit) override;

    void RefreshBadges();
    void RefreshHint();
    // While the map is open: looks again at the part of the hint that only waits for a time.
    void CheckHint();
    bool IsPointedAt() const { return Pointer->IsActive(); }

    std::string PlaceName;
    Ref<Object> YouAreHere;
    Ref<LocalizedText> PlaceText;
    Ref<SpriteRenderer> PlaceIcon;

    void Describe(Fields& fields) override;

private:
    void OnCreated() override;
    void OnFrame() override;
    // By a panel or a button of the map, be it only in part.
    bool IsNameCovered() const;

    Ref<Map> OwnMap;
    // The text, on its shade.
    Ref<Object> Name;
    Ref<Object> Hint;
    Ref<Object> Pointer;
    Ref<Object> Bonus;
    Ref<Object> Discount;
    float YouAreHere_AnimSpeed = 1;
    float YouAreHere_MinY = 1;
    float YouAreHere_MaxY = 2;

    const PlaceSigns* Signs = nullptr;
    Seesaw Bobbing;
};

}  // namespace game
