/*
 * Opening a tab records the visit on the device, activates its object, sets up its pages if it has
 * some, and last runs the derived tab's own `Show`.
 */
#include "game/charmenu/tabs/CharacterMenuTab.h"

#include "engine/os/Preferences.h"
#include "engine/templates/Fields.h"
#include "strings/PlayerPreferences.h"

namespace game {
namespace {

constexpr int VISITED = 1;

}  // namespace

void CharacterMenuTab::Open() {
    if (HintIndex && HasHint()) Preferences::Get().SetInt(PlayerPreferences::CharMenuHints.at(*HintIndex), VISITED);
    Owner().SetActive(true);
    if (!Pages.empty()) ShowFirstPage();
    Show();
}

bool CharacterMenuTab::HasHint() const {
    // With nothing stored the value is 0, which is not `VISITED`, so the hint shows until the
    // first visit.
    return HintIndex && Preferences::Get().GetInt(PlayerPreferences::CharMenuHints.at(*HintIndex), 0) != VISITED;
}

void CharacterMenuTab::ShowFirstPage() {
    Browser->Show(static_cast<int>(Pages.size()), [pages = Pages](int, int shown) {
        for (int page = 0; page < std::ssize(pages); ++page) pages[page]->SetActive(page == shown);
    });
}

void CharacterMenuTab::Describe(Fields& fields) {
    FIELDS(HintIndex, Browser, Pages);
}

}  // namespace game
