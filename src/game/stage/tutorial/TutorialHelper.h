#pragma once

#include <optional>
#include <vector>

#include "game/frame/Game.h"
#include "game/stage/tutorial/TutorialType.h"

namespace game {

// What one place allows, says and points at in each step of the first tutorial.
class TutorialHelper : public Component {
public:
    void Show();
    void Hide();
    bool CanInteract(const Object& button) const;

    void Describe(Fields& fields) override;

protected:
    void OnCreated() override { Hide(); }
    void OnSetUp() override;

private:
    struct TutorialElements {
        int Step = 0;
        std::optional<ETutorialType> TutorialText;
        std::vector<Ref<Object>> Buttons;
        std::vector<Ref<Object>> Indicators;

        void Describe(Fields& fields);
    };

    const TutorialElements* CurrentElement() const;

    // At every step. Allowing an object allows all under it.
    std::vector<Ref<Object>> AllowedButtons;
    std::vector<TutorialElements> Elements;
};

// The same for the city map, which has one button and one pointer for a step and says nothing.
class TutorialMapHelper : public TutorialHelper {
private:
    void OnSetUp() override {}
    void OnCreated() override;
};

}  // namespace game
