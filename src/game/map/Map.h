#pragma once

#include <string>
#include <vector>

#include "engine/render/SpriteRenderer.h"
#include "game/frame/Game.h"
#include "game/stage/hud/HudHold.h"
#include "rules/records/PlayerRecords.h"

namespace game {

class MapCircles;
class MapIcon;

// The city, from which the player travels. It lies in the world away from the places, and opening it takes the camera
// there.
class Map : public Component {
public:
    static constexpr Vec3 SAFEHOUSE_CAM_LOCATION{-12.39f, 20.8f, -10};
    static constexpr Vec3 MANSION_CAM_LOCATION{-13.465f, 23.575f, -10};
    static constexpr float CAM_START_SIZE = 5;

    void Initialize(Action onInitializeCompleted);
    void Open();
    // While it cannot be opened, its picture need not be at hand.
    void SetResting(bool bRests);

    // Closes the map behind the travel effect and changes place. `onArrival` runs when the effect has ended.
    void TravelTo(std::string_view place, Action onArrival);
    // Closes the map and returns to the place that it was opened from.
    void OnSamePlaceSelected();
    // Records a trip: to an icon, which gets the you-are-here marker, or to somewhere that has none.
    void OnPlaceSelected(MapIcon& icon);
    void OnPlaceSelected();

    // Moves the you-are-here marker, for a player who has been taken somewhere without travelling.
    void DefaultYouAreHere(MapIcon& icon);
    void DefaultYouAreHere() { DefaultYouAreHere(HomeIcon()); }
    // The next opening shows the player's home.
    void MoveCamToDefaultLocation();

    MapIcon& HomeIcon() const;
    // Null for a place that is not on the map.
    MapIcon* FindIcon(std::string_view place) const;

    // What other features tell it, after they have changed the account.
    void OnBuyMansion() { RefreshBadges(); }
    void OnBuyWarehouse() { RefreshBadges(); }
    void OnAutoStealMuseum() { RefreshBadges(); }
    void OnRefreshGangData();
    void OnRefreshMarriage();
    void NewHitmanJob(const Message_Json&) { RefreshCircles(); }
    void NewPlayerLocation(const Message_Json&) { RefreshCircles(); }
    void RemoveGangTargetIcon(const std::string& playerID);

    // The icon that has the you-are-here marker.
    Ref<MapIcon> CurrentPlace;
    bool bIsOpen = false;

    void Describe(Fields& fields) override;

private:
    void OnFrame() override;
    void Close();
    void SaveLastTransform();
    void PlaceCamera();
    void RefreshLabels();
    void RefreshBadges();
    void RefreshCircles();

    // All that is seen, which is hidden while the map is closed.
    Ref<Object> City;
    std::vector<Ref<SpriteRenderer>> Halves;
    std::vector<Ref<MapIcon>> Icons;
    Ref<MapCircles> Circles;
    HudHold Hud;

    Vec3 LastCamLocation;
    float LastCamSize = CAM_START_SIZE;
    bool bIsFirst = true;
};

}  // namespace game
