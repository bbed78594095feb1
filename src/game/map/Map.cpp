#include "game/map/Map.h"

#include "engine/render/Texture.h"
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/world/CameraController.h"
#include "game/map/MapIcon.h"
#include "game/map/Place.h"
#include "game/map/circles/MapCircles.h"
#include "game/stage/GameManager.h"
#include "game/stage/tutorial/TutorialManager.h"
#include "game/stage/ui/UIManager.h"
#include "game/stage/world/InputHandler.h"
#include "strings/Places.h"

namespace game {
namespace {

constexpr std::string_view GANG = "gang";

}  // namespace

void Map::Initialize(Action onInitializeCompleted) {
    // The last game may have been left in the middle of a mini-game.
    SetResting(false);
    DefaultYouAreHere();
    RefreshBadges();
    Invoke(onInitializeCompleted);
}

void Map::Open() {
    Input::SetMultiTouch(true);
    bIsOpen = true;
    City->SetActive(true);
    RefreshLabels();
    RefreshBadges();
    Circles->OnMapOpened();
    for (const auto& icon : Icons) icon->RefreshHint();
    Hud = {EHud::MenuBar};
    TutorialManager::Instance->ShowMapTutorial();
    PlaceCamera();
    // Somebody may have proposed, or shared a target, which does not stay for long.
    Account().Refresh.HurryData();
}

void Map::SetResting(bool bRests) {
    for (const auto& half : Halves) half->GetSprite().Sheet->SetResting(bRests);
}

void Map::PlaceCamera() {
    if (std::exchange(bIsFirst, false)) MoveCamToDefaultLocation();
    // Nobody is left to search for where the tutorial points, or for a job or a target that is new.
    const auto pointedAt = std::ranges::find_if(Icons, [](const auto& icon) { return icon->IsPointedAt(); });
    const MapCircle* news = Circles->TakeNews();
    const Vec3 centre = pointedAt != Icons.end() ? (*pointedAt)->Owner().Position()
                        : news                   ? news->Owner().Position()
                                                 : LastCamLocation;
    SceneCamera().CutTo({centre.x, centre.y, LastCamLocation.z}, LastCamSize);
    GameManager::Instance->Inputs->CheckMapCamLimits();
}

void Map::MoveCamToDefaultLocation() {
    LastCamLocation = Account().bHasBoughtMansion ? MANSION_CAM_LOCATION : SAFEHOUSE_CAM_LOCATION;
}

void Map::SaveLastTransform() {
    LastCamLocation = SceneCamera().GetCameraLocation();
    LastCamSize = SceneCamera().GetCameraSize();
}

void Map::OnFrame() {
    if (!bIsOpen) return;
    for (const auto& icon : Icons) icon->CheckHint();
}

void Map::TravelTo(std::string_view place, Action onArrival) {
    GameManager& director = *GameManager::Instance;
    UIManager::ShowTravelEffect(std::move(onArrival));
    director.CloseMap();
    SaveLastTransform();
    // The place may have no icon, and the one that is left must lead back to its own.
    if (CurrentPlace) std::exchange(CurrentPlace, nullptr)->YouAreHere->SetActive(false);
    director.ChangePlace(place);
    director.CurrentPlace->OnMapClosed();
    OnPlaceSelected();
}

void Map::OnSamePlaceSelected() {
    GameManager& director = *GameManager::Instance;
    UIManager::StartFadeOutScreen();
    director.CloseMap();
    SaveLastTransform();
    director.CurrentPlace->ResetCamera();
    director.CurrentPlace->OnMapClosed();
    Close();
}

void Map::OnPlaceSelected(MapIcon& icon) {
    DefaultYouAreHere(icon);
    OnPlaceSelected();
}

void Map::OnPlaceSelected() {
    Circles->bUpdateCircleLocations = true;
    Close();
}

void Map::Close() {
    Input::SetMultiTouch(false);
    bIsOpen = false;
    City->SetActive(false);
    UIManager::HideMapLegend();
    Hud = {};
}

void Map::DefaultYouAreHere(MapIcon& icon) {
    if (CurrentPlace) CurrentPlace->YouAreHere->SetActive(false);
    CurrentPlace = &icon;
    icon.YouAreHere->SetActive(true);
}

MapIcon& Map::HomeIcon() const {
    return *FindIcon(GameManager::HomePlace());
}

MapIcon* Map::FindIcon(std::string_view place) const {
    const auto found = std::ranges::find_if(Icons, [place](const auto& icon) { return icon->PlaceName == place; });
    return found == Icons.end() ? nullptr : found->Get();
}

void Map::RefreshLabels() {
    const AccountManager& account = Account();
    MapIcon& gang = *FindIcon(Places::Gang);
    gang.PlaceText->UpdateText(account.MyGang ? account.MyGang->Name : GANG, account.MyGang.has_value());
    gang.PlaceIcon->SetColor(account.MyGang ? ColorLibrary::GangMapIconColor : Color());

    MapIcon& weddingHall = *FindIcon(Places::WeddingHall);
    weddingHall.PlaceIcon->SetColor(account.Marriage.PartnerName ? ColorLibrary::MarriedMapIconColor : Color());
}

void Map::RefreshBadges() {
    for (const auto& icon : Icons) icon->RefreshBadges();
}

void Map::RefreshCircles() {
    Circles->Refresh();
}

void Map::OnRefreshMarriage() {
    RefreshLabels();
    FindIcon(Places::WeddingHall)->RefreshHint();
    RefreshCircles();
}

void Map::OnRefreshGangData() {
    RefreshLabels();
    RefreshBadges();
    RefreshCircles();
}

void Map::RemoveGangTargetIcon(const std::string& playerID) {
    Circles->Remove(ECircleType::TargetOverGang, playerID);
}

void Map::Describe(Fields& fields) {
    FIELDS(City, Halves, Icons, Circles);
}
REGISTER_COMPONENT(Map);

}  // namespace game
