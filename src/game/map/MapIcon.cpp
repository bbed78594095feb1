#include "game/map/MapIcon.h"

#include "engine/render/Camera.h"
#include "engine/templates/Fields.h"
#include "game/map/LegendController.h"
#include "game/map/Map.h"
#include "game/map/Place.h"
#include "game/map/PlaceSigns.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"

namespace game {

void MapIcon::OnCreated() {
    OwnMap = Owner().FindInParents<Map>();
    Signs = &SignsOf(PlaceName);
}

void MapIcon::OnClick(const TapHit&) {
    if (OwnMap->CurrentPlace.Get() == this) return OwnMap->OnSamePlaceSelected();
    OwnMap->TravelTo(PlaceName, [] { GameManager::Instance->CurrentPlace->OnTravelTransitionCompleted(); });
    OwnMap->DefaultYouAreHere(*this);
}

void MapIcon::RefreshBadges() {
    Bonus->SetActive(Signs->HasBonus());
    Discount->SetActive(Signs->HasDiscount());
}

void MapIcon::RefreshHint() {
    Hint->SetActive(Signs->HasNews() || Signs->HasComeDue());
}

void MapIcon::CheckHint() {
    if (!Hint->IsActiveSelf() && Signs->HasComeDue()) Hint->SetActive(true);
}

void MapIcon::OnFrame() {
    Name->SetActive(!IsNameCovered());
    if (!YouAreHere->IsActive()) return;
    Vec3 position = YouAreHere->LocalPosition();
    position.y = Bobbing.Step(position.y, YouAreHere_MinY, YouAreHere_MaxY, YouAreHere_AnimSpeed);
    YouAreHere->SetLocalPosition(position);
}

bool MapIcon::IsNameCovered() const {
    const TextComponent& text = PlaceText->Display();
    const Vec2 corner = text.TextBox().Min;
    const Rect letters = text.Layout().Bounds();
    const Rect inWorld = text.Owner().LocalToWorld().Bounds({corner + letters.Min, corner + letters.Max});
    const Affine toPixels = Camera::Main()->WorldToPixels();
    return UIManager::Instance->MapLegend->Covers(toPixels.Bounds(inWorld));
}

void MapIcon::Describe(Fields& fields) {
    FIELDS(PlaceName, YouAreHere, Name, PlaceText, PlaceIcon, Hint, Pointer, Bonus, Discount);
    FIELDS(YouAreHere_AnimSpeed, YouAreHere_MinY, YouAreHere_MaxY);
}
REGISTER_COMPONENT(MapIcon);

}  // namespace game
