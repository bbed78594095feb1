/*
 * Gives UI tests a canvas built from XML, lookups by name and simulated input. Show must come
 * first, because the lookups search below Root, which is null until then. The input helpers step
 * the engine after handing over their event, so its effects can be checked on return.
 */
#pragma once

#include <gmock/gmock.h>

#include "engine/input/Input.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "support/engine/EngineTest.h"

namespace engine {

// A canvas on a screen that is wider than itself, so that units are never mistaken for pixels.
class UiTest : public EngineTest {
protected:
    UiTest() : EngineTest({.ScreenSize = {1200, 540}}) {}

    void Show(std::string_view elements) {
        Root = &SpawnXml(fmt::format("<Canvas>{}</Canvas>", elements));
        Step();
    }

    template <class T = RectTransform>
    T& Get(std::string_view name) const {
        const Ref<Object> object = Root->FindChild(name);
        return *Ref<T>(object->Find<T>());
    }
    // Left, bottom, width and height in whole canvas units.
    std::array<int, 4> Place(std::string_view name) const {
        const Rect pixels = Get(name).ScreenRect();
        // A corner is a position and goes through FromScreen, while a size needs only the scale.
        const Vec2 corner = Canvas::FromScreen(pixels.Min);
        const Vec2 size = pixels.Size() / Canvas::PixelsPerUnit();
        const auto whole = [](float units) { return static_cast<int>(std::lround(units)); };
        return {whole(corner.x), whole(corner.y), whole(size.x), whole(size.y)};
    }
    Vec2 Middle(std::string_view name) const { return Get(name).ScreenRect().Center(); }

    void Press(Vec2 point, int finger = 0) {
        Input::Get().PressFinger(finger, point);
        Step();
    }
    void Move(Vec2 point) {
        Input::Get().MoveFinger(0, point);
        Step();
    }
    void Release(Vec2 point, int finger = 0) {
        Input::Get().ReleaseFinger(finger, point);
        Step();
    }
    void Tap(std::string_view name) {
        Press(Middle(name));
        // The middle is read again after the press, so the release follows an element that the
        // press has moved.
        Release(Middle(name));
    }
    void Key(const std::string& key) {
        // Both events arrive before the first step, so the key goes down and up within one frame.
        Input::Get().PressKey(key);
        Input::Get().ReleaseKey(key);
        Step(2);
    }
    void Type(std::string text) {
        Input::Get().Type(std::move(text));
        Step();
    }

    Object* Root = nullptr;
};

}  // namespace engine
