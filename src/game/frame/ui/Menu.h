#pragma once

#include <optional>
#include <vector>

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "game/frame/Utility.h"

namespace game {

// An element that slides to and from an edge of the screen with the nearest `Menu` around it: `slide="Left"`.
class MovingElement : public Component {
public:
    Utility::EDirection Direction = Utility::EDirection::Left;
    // For one that stays partly in view. Otherwise it goes until it has left the screen.
    std::optional<float> Distance;

    RectTransform& ElementTransform() const;
    // Its anchored position when hidden. Shown, it is at (0, 0).
    Vec2 HideLocation(bool bNoOffset) const;

    void Describe(Fields& fields) override;

private:
    float GetUIHideLocation() const;
};

// The base of every sliding panel. It is put in its starting state as it is created, so whoever spawns one can show it
// at once. A panel that overrides a hook calls this one's first.
class Menu : public Component {
public:
    // Each restarts the slide from the far end.
    void Show();
    void Hide();
    // At once, without sliding or callbacks.
    void ChangeVisibility(bool bIsVisible);
    virtual void RefreshHints() {}

    Action OnShowBegin;
    Action OnShowEnd;
    Action OnHideBegin;
    Action OnHideEnd;

    // Shown, or sliding in.
    bool bIsShown = false;
    bool bIsMoving = false;
    // The panel arranges its own starting state.
    bool bIsManual = false;
    bool bIsInstant = false;
    bool bStartAsHidden = true;
    bool bVisibleInitially = false;
    bool bNoOffset = false;
    // Layout units a second.
    float Speed = 5000;

    void Describe(Fields& fields) override;

protected:
    void OnCreated() override;
    void OnSetUp() override;
    void OnFrame() override;

    Ref<CanvasGroup> CanvasComponent;

private:
    Vec2 LocationOf(const MovingElement& element, bool bShown) const;
    void PlaceElements(bool bShown);
    void BeginSlide();
    void EndSlide();

    std::vector<Ref<MovingElement>> UIElements;
};

}  // namespace game
