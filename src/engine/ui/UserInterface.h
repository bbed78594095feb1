#pragma once

#include <map>
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "engine/core/Service.h"
#include "engine/input/Input.h"
#include "engine/ui/Element.h"
#include "engine/ui/controls/Control.h"

namespace engine {

class Button;
class DrawList;
class InputField;

// Draws the canvases, and hands touches and keys to their controls. A touch meets what was on the screen when the last
// frame ended, which is what the player saw.
class UserInterface : public Service<UserInterface> {
public:
    UserInterface();

    // Whether a touch at that point, in pixels, would stop at a control or a blocking image.
    bool IsOverUI(Vec2 screenPoint) const;
    // Whether the finger came down on such a thing. It holds up to and including the frame in which the finger lifts.
    bool OwnsFinger(int finger) const { return Grips.contains(finger); }
    // Whether a finger that came down at `start` has since gone too far for a tap. No hand holds quite still.
    static bool HasStrayed(Vec2 start, Vec2 now);
    // While it is true, keys are text and mean nothing else.
    bool IsTyping() const { return bool(Focused); }
    const InputField* TypedInto() const { return Focused.Get(); }

    // What a touch at that point would stop at, and the control that it would go to, usable or not.
    Object* ObjectAt(Vec2 screenPoint) const;
    Control* ControlAt(Vec2 screenPoint) const;
    // The middle of the part of the control that shows, or failing that another point where a touch would reach it.
    std::optional<Vec2> ReachablePoint(const Control& control) const;
    // The controls of that type that a finger could work just now, from back to front.
    template <class T>
    std::vector<T*> Reachable() const {
        std::vector<T*> found;
        for (const Element& element : Shown) {
            T* control = element.Transform ? dynamic_cast<T*>(element.Transform->Parts().Target) : nullptr;
            if (control && control->IsUsable() && ReachablePoint(*control)) found.push_back(control);
        }
        return found;
    }
    // From back to front.
    std::span<const Element> Elements() const { return Shown; }

    // Ends the editing of the field that has the keyboard, and gives it to this one, which may be null.
    void Focus(InputField* field);
    bool HasFocus(const InputField& field) const { return Focused == &field; }

    void RouteInput();
    void Arrange() { Shown = ArrangeCanvases(); }

private:
    // A finger that came down on the interface, or slid on to it.
    struct Grip {
        Ref<Control> Held;
        Vec2 Start;
        bool bIsInside = true;
        bool bHasLifted = false;
    };

    // The control at that point, or the small one beside it that a finger which came down there must have meant.
    Control* ControlUnderFinger(Vec2 screenPoint) const;
    void Begin(const Touch& touch);
    void SlideOn(const Touch& touch);
    void Move(Grip& grip, const Touch& touch);
    static void End(Grip& grip);
    void YieldToScrolling(Grip& grip, const Touch& touch) const;
    void RouteWheel() const;
    void RouteKeys();
    Button* ButtonFor(std::string_view key) const;
    void Draw(DrawList& list) const;

    std::vector<Element> Shown;
    std::map<int, Grip> Grips;
    std::map<std::string, Ref<Button>, std::less<>> HeldByKey;
    Ref<InputField> Focused;
};

}  // namespace engine
