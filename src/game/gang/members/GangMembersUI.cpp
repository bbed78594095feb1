#include "engine/templates/Fields.h"
#include "engine/ui/Image.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/GangBooking.h"
#include "game/frame/Utility.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/PagedList.h"
#include "game/gang/GangScreen.h"
#include "rules/gang/Gangs.h"
#include "strings/GangTexts.h"

namespace game {
namespace {

std::string ListPermissions(int permissions) {
    std::string lines;
    for (int bit = 0; bit < NUM_OF_GANG_PERMISSIONS; ++bit) {
        if (Utility::CheckNthBit(permissions, bit))
            lines.append(Localization::Text(GangTexts::PERMISSIONS[bit])).append(Formats::NewLine);
    }
    return lines.empty() ? std::string(Formats::EmptyField) : lines;
}

// A page for each place in the gang: who has it, as what, and what they may do.
class GangMembersUI : public GangScreen {
public:
    void UpdateDetails() override {
        const int page = Places->CurrentPage();
        Places->Show(MemberLimit(Account(), MyGang().Level), [this](int, int place) { ShowPlace(place); });
        Places->ShowPage(page);
    }

    void Describe(Fields& fields) override {
        GangScreen::Describe(fields);
        FIELDS(Places, Portraits, Portrait, Vacancy, NameText, RoleText, PermissionsText);
    }

private:
    void ShowPlace(int place) {
        const auto& members = MyGang().Members;
        const GangMember_Json* member = place < std::ssize(members) ? &members[place] : nullptr;
        Portrait->Owner().SetActive(member != nullptr);
        if (member) Portrait->SetSprite(Portraits[RoleIndex(member->Role) - LEADER_ROLE]);
        Vacancy->SetActive(!member);
        NameText->SetText(member ? member->Name : std::string(Formats::EmptyField));
        member ? RoleText->Show(rules::RoleText(member->Role))
               : RoleText->Show(TextKeys::FreeText, {Formats::EmptyField});
        PermissionsText->SetText(ListPermissions(member ? member->Permissions : 0));
    }

    Ref<PagedList> Places;
    // The leader's, and then one for each role.
    std::array<Sprite, 1 + GANG_ROLES.size()> Portraits;
    Ref<Image> Portrait;
    Ref<Object> Vacancy;
    Ref<TextComponent> NameText, PermissionsText;
    Ref<LocalizedText> RoleText;
};
REGISTER_COMPONENT(GangMembersUI);

}  // namespace
}  // namespace game
