#pragma once

#include <optional>
#include <vector>

#include "game/frame/ui/PagedList.h"

namespace game {

// One panel of the character menu. Its object is active only while it is on show.
class CharacterMenuTab : public Component {
public:
    // Starts it over, and counts as a visit.
    void Open();
    // Whether its button has a mark: until the first visit on this device, unless the tab has a reason of its own.
    virtual bool HasHint() const;

    void Describe(Fields& fields) override;

protected:
    virtual void Show() {}

    // For a tab of several pages.
    Ref<PagedList> Browser;

private:
    void ShowFirstPage();

    // Its place in `PlayerPreferences::CharMenuHints`.
    std::optional<int> HintIndex;
    // Pages that the template has laid out, and that `Browser` shows one at a time.
    std::vector<Ref<Object>> Pages;
};

}  // namespace game
