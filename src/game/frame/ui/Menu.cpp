/*
 * Slides the elements of a panel between their resting places and the edges of the screen. Show
 * and Hide set bIsShown and begin a slide, OnFrame moves the elements, and EndSlide runs once all
 * have arrived. The canvas group stays visible until a hide has ended. The elements are gathered
 * at creation, so one added later does not slide.
 */
#include "game/frame/ui/Menu.h"

#include "engine/templates/Fields.h"
#include "engine/ui/Canvas.h"

namespace game {
namespace Utility {
ENUM_NAMES(EDirection, Left, Right, Up, Down);
}

namespace {

// A hidden element goes a little further than the edge, so that no line of it is left in view.
constexpr float HIDE_OFFSET = 10;
// By EDirection.
constexpr Vec2 DIRECTIONS[] = {{-1, 0}, {1, 0}, {0, 1}, {0, -1}};

}  // namespace

RectTransform& MovingElement::ElementTransform() const {
    return *Owner().Find<RectTransform>();
}

Vec2 MovingElement::HideLocation(bool bNoOffset) const {
    // A given Distance is used as it is, without the extra offset.
    const float distance = Distance ? *Distance : GetUIHideLocation() + (bNoOffset ? 0 : HIDE_OFFSET);
    return DIRECTIONS[static_cast<int>(Direction)] * distance;
}

float MovingElement::GetUIHideLocation() const {
    // Measured to the far side of the anchor box. With anchors from 0 to 0.25 across a canvas 1000
    // wide, Left gives 250 and Right gives 1000. The entries below must keep the order of
    // EDirection.
    const Vec2 toNearEdges = ElementTransform().AnchorMax() * Canvas::SIZE;
    const Vec2 toFarEdges = (Vec2{1, 1} - ElementTransform().AnchorMin()) * Canvas::SIZE;
    const float distances[] = {toNearEdges.x, toFarEdges.x, toFarEdges.y, toNearEdges.y};
    return std::ceil(distances[static_cast<int>(Direction)]);
}

void MovingElement::Describe(Fields& fields) {
    fields.Add("Slide", Direction);
    fields.Add("SlideBy", Distance);
}
REGISTER_COMPONENT(MovingElement, .Needs = "RectTransform", .ImpliedBy = "slide");

void Menu::OnCreated() {
    if (!CanvasComponent) CanvasComponent = Owner().Find<CanvasGroup>();
    if (!CanvasComponent) CanvasComponent = &Owner().Add<CanvasGroup>();
    for (MovingElement* element : Owner().FindAllInChildren<MovingElement>()) {
        // The search also reaches into nested menus, whose elements must move with their own menu.
        if (element->Owner().FindInParents<Menu>() == this) UIElements.push_back(element);
    }
    if (bIsManual) return;
    bIsShown = !bStartAsHidden;
    ChangeVisibility(bVisibleInitially);
}

// By now the elements have their sizes, and so their distances.
void Menu::OnSetUp() {
    // If Show or Hide was called since creation, a slide is under way, and placing the elements
    // now would cut it short.
    if (!bIsManual && !bIsMoving) PlaceElements(bIsShown);
}

void Menu::Show() {
    Invoke(OnShowBegin);
    ChangeVisibility(true);
    bIsShown = true;
    BeginSlide();
}

void Menu::Hide() {
    Invoke(OnHideBegin);
    bIsShown = false;
    BeginSlide();
}

void Menu::ChangeVisibility(bool bIsVisible) {
    CanvasComponent->SetVisible(bIsVisible);
}

void Menu::BeginSlide() {
    // A slide starts from the end opposite to its target, while an instant one is put on the
    // target directly.
    PlaceElements(bIsInstant ? bIsShown : !bIsShown);
    bIsMoving = true;
    if (bIsInstant) EndSlide();
}

void Menu::OnFrame() {
    if (!bIsMoving) return;
    // Stays true for a menu without elements, which therefore ends its slide on the next frame.
    bool bHaveAllArrived = true;
    for (const auto& element : UIElements) {
        RectTransform& rect = element->ElementTransform();
        const Vec2 target = LocationOf(*element, bIsShown);
        rect.SetAnchoredPosition(Utility::Approach(rect.AnchoredPosition(), target, Speed * Time::Delta()));
        bHaveAllArrived &= rect.AnchoredPosition() == target;
    }
    if (bHaveAllArrived) EndSlide();
}

void Menu::EndSlide() {
    if (!bIsShown) ChangeVisibility(false);
    // Cleared before the callback, so that a callback that calls Show or Hide can start a new
    // slide without having it cancelled here.
    bIsMoving = false;
    Invoke(bIsShown ? OnShowEnd : OnHideEnd);
}

Vec2 Menu::LocationOf(const MovingElement& element, bool bShown) const {
    return bShown ? Vec2() : element.HideLocation(bNoOffset);
}

void Menu::PlaceElements(bool bShown) {
    for (const auto& element : UIElements)
        element->ElementTransform().SetAnchoredPosition(LocationOf(*element, bShown));
}

void Menu::Describe(Fields& fields) {
    FIELDS(CanvasComponent, bIsManual, bIsInstant, bStartAsHidden, bVisibleInitially, bNoOffset, Speed);
    HANDLERS(Show, Hide);
}
REGISTER_COMPONENT(Menu, .Needs = "RectTransform");

}  // namespace game
