/*
 * Lists the kinds of notification and lets the player switch each on or off. Three numbers have to
 * be kept apart: a slot is a place on the screen, an item is a position in Kinds, and a kind is
 * the number that Notifications knows. OnCreated collects the kinds, and the browser then calls
 * Fill to draw an item into a slot.
 */
#include "engine/templates/Fields.h"
#include "engine/ui/Image.h"
#include "game/account/Notifications.h"
#include "game/charmenu/tabs/CharacterMenuTab.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/LocalizedText.h"
#include "strings/CharacterMenu.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// A switch for each kind of notification.
class CharacterMenuNotifications : public CharacterMenuTab {
public:
    void Describe(Fields& fields) override;

private:
    void OnCreated() override;
    void Show() override;
    void Fill(int slot, int item);
    void OnClick_ChangeStatus(int slot);

    std::vector<Ref<LocalizedText>> NotificationTexts;
    std::vector<Ref<LocalizedText>> NotificationStatusTexts;
    std::vector<Ref<Image>> NotificationBackgrounds;
    std::vector<Ref<Image>> NotificationIcons;
    // Not every number is a kind.
    std::vector<int> Kinds;
    // One for each, in their order.
    std::vector<Sprite> KindIcons;
};

void CharacterMenuNotifications::OnCreated() {
    for (int kind = 0; kind <= Notifications::LAST_NOTIF_INDEX; ++kind) {
        // A number without a key is left out. If 0 and 2 have keys but 1 has none, Kinds is {0,
        // 2}, and item 1 stands for kind 2.
        if (!Notifications::NotificationKey(kind).empty()) Kinds.push_back(kind);
    }
}

void CharacterMenuNotifications::Show() {
    Browser->Show(static_cast<int>(Kinds.size()), Bound(this, &CharacterMenuNotifications::Fill));
}

void CharacterMenuNotifications::Fill(int slot, int item) {
    const int kind = Kinds[item];
    const bool bIsOn = Notifications::GetStatus(kind);
    // Icons go by item and not by kind. With fewer icons than kinds, at() throws.
    NotificationIcons[slot]->SetSprite(KindIcons.at(item));
    NotificationTexts[slot]->Show(Notifications::NotificationKey(kind));
    NotificationStatusTexts[slot]->Show(bIsOn ? CharacterMenuKeys::ON : CharacterMenuKeys::OFF);
    NotificationBackgrounds[slot]->SetColor(bIsOn ? ColorLibrary::UIGreen : ColorLibrary::UIBlack);
}

void CharacterMenuNotifications::OnClick_ChangeStatus(int slot) {
    // value() throws if the slot shows no item.
    const int item = Browser->ItemAt(slot).value();
    const int kind = Kinds[item];
    const bool bIsOn = !Notifications::GetStatus(kind);
    Notifications::ChangeStatus(kind, bIsOn);
    // Fill reads the status back from Notifications, so the change has to be made first.
    Fill(slot, item);
    SoundManager::PlaySFX(bIsOn ? Sounds::On : Sounds::Off);
}

void CharacterMenuNotifications::Describe(Fields& fields) {
    CharacterMenuTab::Describe(fields);
    FIELDS(NotificationTexts, NotificationStatusTexts, NotificationBackgrounds, NotificationIcons, KindIcons);
    HANDLERS(OnClick_ChangeStatus);
}
REGISTER_COMPONENT(CharacterMenuNotifications);

}  // namespace
}  // namespace game
