#include "game/homes/Safehouse.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/homes/HomeHints.h"
#include "game/launch/Options.h"

namespace game {

void Safehouse::Prepare() {
    if (Object* season = CurrentSeason()) season->SetActive(true);
}

Object* Safehouse::CurrentSeason() const {
    if (!Options::AreSpecialThemesActive()) return nullptr;
    const Themes_Json& themes = Account().SpecialThemes;
    if (themes.bAnniversary) return Anniversary.Get();
    if (themes.bHalloween) return Halloween.Get();
    if (themes.bChristmas) return Christmas.Get();
    return themes.bValentinesDay ? ValentinesDay.Get() : nullptr;
}

// A rocket flies high enough to cross the map.
void Safehouse::OnMapOpened() {
    Anniversary->SetActive(false);
}

void Safehouse::OnMapClosed() {
    Anniversary->SetActive(CurrentSeason() == Anniversary.Get());
}

void Safehouse::RefreshHints() {
    ShowHintMarks({{SafeHints, HomeHints::IsSafeFull() && Account().SafeCapacity.Level < MAX_SAFE_LEVEL},
                   {ArmorHints, Account().NeedsArmor()},
                   {ComputerHints, HomeHints::IsTracking() || HomeHints::HasUnansweredOffer()},
                   {MailboxHints, HomeHints::HasUnreadNews()},
                   {NewCustomizationHints, AllItems().NewItems.IsCustomizationHintActive()}});
}

void Safehouse::Describe(Fields& fields) {
    Place::Describe(fields);
    FIELDS(Anniversary, Halloween, Christmas, ValentinesDay);
    FIELDS(SafeHints, ArmorHints, ComputerHints, MailboxHints, NewCustomizationHints);
}
REGISTER_COMPONENT(Safehouse);

}  // namespace game
