/*
 * Lets the player change the roles and permissions of gang members and throw members out.
 * StartAfresh copies the members into Settings, one page each, and the handlers edit the copy on
 * the page shown and mark it as updated. These edits stay local until OnClick_Back, from where
 * UpdateMembers sends just the marked copies. A kick is sent on its own once it is confirmed; its
 * reply books the gang and rebuilds the copies from it.
 */
#include "engine/templates/Fields.h"
#include "engine/ui/controls/Toggle.h"
#include "game/account/AccountManager.h"
#include "game/frame/Utility.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/PagedList.h"
#include "game/gang/GangLadder.h"
#include "game/gang/GangScreen.h"
#include "game/gang/manage/ManagePanel.h"
#include "game/stage/ui/UIManager.h"
#include "rules/gang/GangCodes.h"
#include "rules/gang/Gangs.h"
#include "strings/GangTexts.h"
#include "strings/JsonParameterKeys.h"

namespace game {
namespace {

const GangLadder KICK_LADDER{
    .Ladder = {.Function = API::GangKickMember,
               .Errors = {PopupKeys::GangKickMemberError, PopupKeys::GangKickMemberExeError,
                          PopupKeys::GangKickMemberExeErrorReturnInt, PopupKeys::GangKickMemberExeErrorReturnJson,
                          PopupKeys::GangKickMemberExeErrorReturnJsonIntParse,
                          PopupKeys::GangKickMemberExeErrorReturnJsonInt},
               .Codes = {{0, PopupKeys::GangKickMemberExeErrorParams, EReport::Bug},
                         {1, PopupKeys::GangKickMemberExeErrorWrongParams, EReport::Bug},
                         {KickMemberReply::IS_LEADER, PopupKeys::GangKickMemberExeErrorLeader}}},
    .NoGang = PopupKeys::GangKickMemberExeErrorNoGang,
    .Needs = {EGangPermissions::Members, KickMemberReply::FORBIDDEN, PopupKeys::GangKickMemberExeErrorPermission}};

// An IS_LEADER reply is reported as a bug, as Fill locks the leader's toggles and role buttons.
const GangLadder UPDATE_LADDER{
    .Ladder = {.Function = API::GangUpdateMembers,
               .Errors = {PopupKeys::GangUpdateMembersError, PopupKeys::GangUpdateMembersExeError,
                          PopupKeys::GangUpdateMembersExeErrorReturnInt,
                          PopupKeys::GangUpdateMembersExeErrorReturnJson},
               .Codes = {{0, PopupKeys::GangUpdateMembersExeErrorParams, EReport::Bug},
                         {1, PopupKeys::GangUpdateMembersExeErrorWrongParams, EReport::Bug},
                         {UpdateMembersReply::IS_LEADER, PopupKeys::GangUpdateMembersExeErrorLeader, EReport::Bug},
                         {UpdateMembersReply::WRONG_ROLE, PopupKeys::GangUpdateMembersExeErrorRole, EReport::Bug},
                         {UpdateMembersReply::WRONG_PERMISSIONS, PopupKeys::GangUpdateMembersExeErrorWrongPermission,
                          EReport::Bug}}},
    .NoGang = PopupKeys::GangUpdateMembersExeErrorNoGang,
    .Needs = {EGangPermissions::Members, UpdateMembersReply::FORBIDDEN,
              PopupKeys::GangUpdateMembersExeErrorPermission}};

// The panel's working copy of one member.
struct MemberSetting : UpdateMember {
    std::string Name;
    // Once set, it stays set until StartAfresh, even if the player puts the old value back.
    bool bIsUpdated = false;
};

// A page for each member, with their role, their permissions and the door. Changes are saved together, on leaving.
class GangMembersPanel : public ManagePanel {
public:
    void Describe(Fields& fields) override {
        ManagePanel::Describe(fields);
        FIELDS(Pages, NameText, PermissionToggles, RoleButtons, ChosenRoles, KickButton, KickInfoText);
        HANDLERS(OnClick_Permission, OnClick_Role, OnClick_Kick);
    }

private:
    void OnOpened() override {
        StartAfresh(0);
        UIManager::ShowTutorial(ETutorialType::GangMembers);
    }

    // Settings must be filled before Pages->Show, which is given its size and whose callback
    // indexes into it. The page comes in as a number, so a caller can read the current one before
    // the list is rebuilt.
    void StartAfresh(int page) {
        Settings.clear();
        for (const GangMember_Json& member : MyGang().Members) {
            Settings.push_back({{member.ID, member.Permissions, RoleIndex(member.Role)}, member.Name});
        }
        Pages->Show(static_cast<int>(Settings.size()), [this](int, int member) { Fill(Settings[member]); });
        Pages->ShowPage(page);
    }

    // Page and index are the same, as there is one page per member. at() throws std::out_of_range
    // if there is no such member.
    MemberSetting& Shown() { return Settings.at(Pages->CurrentPage()); }

    void Fill(const MemberSetting& member) {
        const bool bIsLeader = member.Role == LEADER_ROLE;
        const bool bIsMe = member.ID == Account().ID;
        NameText->SetText(bIsLeader
                              ? Format(Formats::TextAndParenthesis, member.Name, Localization::Text(TextKeys::Leader))
                              : member.Name);
        for (int bit = 0; bit < NUM_OF_GANG_PERMISSIONS; ++bit) {
            // The leader is shown with every permission, whatever the stored bits say. Setting
            // without notify keeps a redraw from passing for a tap and marking the member as
            // updated.
            PermissionToggles[bit]->SetOnWithoutNotify(bIsLeader || Utility::CheckNthBit(member.Permissions, bit));
            PermissionToggles[bit]->SetInteractable(!bIsLeader);
        }
        for (int role = 0; role < std::ssize(RoleButtons); ++role) {
            RoleButtons[role]->SetInteractable(!bIsLeader);
            ChosenRoles[role]->SetActive(role == member.Role);
        }
        KickButton->SetInteractable(!bIsLeader && !bIsMe);
        // Self is tested before leader, so leaders looking at their own page get the text about
        // themselves.
        KickInfoText->Show(bIsMe ? GangTexts::KICK_INFO_SELF : bIsLeader ? GangTexts::KICK_INFO_LEADER : "");
    }

    void OnClick_Permission(int bit) {
        // The toggle has already changed by now, so its new state decides whether the bit is set
        // or cleared.
        MemberSetting& member = Shown();
        (PermissionToggles.at(bit)->IsOn() ? Utility::AddNthBit : Utility::ClearNthBit)(member.Permissions, bit);
        member.bIsUpdated = true;
    }

    void OnClick_Role(int role) {
        MemberSetting& member = Shown();
        // exchange stores the new role and returns the old one. Tapping role 2 while it is 2
        // leaves the flag as it was; going from 1 to 2 sets it, and going back to 1 does not clear
        // it.
        member.bIsUpdated |= std::exchange(member.Role, role) != role;
        Fill(member);
    }

    void OnClick_Kick() {
        if (KICK_LADDER.WarnIfForbidden(Leaver())) return;
        AskFirst(PopupKeys::AreYouSureKickMember, Bound(this, [this] {
                     // The ID is read when the player confirms, from the page shown at that time.
                     KICK_LADDER.Send({{"ID", Shown().ID}},
                                      [panel = Ref(this)](const Reply& reply) { return OnKickSuccess(reply, panel); },
                                      {.AfterForbidden = Leaver()});
                 }));
    }

    static bool OnKickSuccess(const Reply& reply, const Ref<GangMembersPanel>& panel) {
        using namespace KickMemberReply;
        const auto result = reply.ResultCode();
        // MEMBER_GONE is accepted along with the two kinds of success, since its reply is booked
        // and redrawn in the same way; just the popup differs.
        if (result != MEMBER_GONE && result != KICKED && result != KICKED_WITH_SHARE) return false;
        // BookGang comes first because StartAfresh reads MyGang(). The panel may have gone by now,
        // and then just the popup is left to show.
        BookGang(reply);
        if (panel) panel->StartAfresh(panel->Pages->CurrentPage());
        ShowOutcome(result == MEMBER_GONE ? PopupKeys::GangKickMemberExeErrorNotFound
                                          : GoodNews(PopupKeys::GangKickMemberSuccess));
        return true;
    }

    void OnClick_Back() override {
        if (std::ranges::none_of(Settings, &MemberSetting::bIsUpdated)) return ManagePanel::OnClick_Back();
        if (UPDATE_LADDER.WarnIfForbidden(Leaver())) return;
        AskToSave(PopupKeys::SaveChanges, Bound(this, &GangMembersPanel::UpdateMembers), Leaver());
    }

    void UpdateMembers() {
        std::vector<UpdateMember> updates;
        // Copying into UpdateMember cuts off the name and the flag, so neither is sent.
        std::ranges::copy_if(Settings, std::back_inserter(updates), &MemberSetting::bIsUpdated);
        // Holds the leave action and no this, so the reply can be handled without reading the
        // panel.
        const auto onReply = [leave = Leaver()](const Reply& reply) {
            if (!reply.Has(JsonKeys::Members)) return false;
            BookGang(reply);
            ShowOutcome(GoodNews(PopupKeys::GangUpdateMembersSuccess), leave);
            return true;
        };
        UPDATE_LADDER.Send({{"Members", JsonObject({{JsonParameterKeys::Members, updates}})}}, onReply,
                           {Leaver(), Leaver()});
    }

    Ref<PagedList> Pages;
    Ref<TextComponent> NameText;
    std::array<Ref<Toggle>, NUM_OF_GANG_PERMISSIONS> PermissionToggles;
    std::array<Ref<Button>, GANG_ROLES.size()> RoleButtons;
    std::array<Ref<Object>, GANG_ROLES.size()> ChosenRoles;
    Ref<Button> KickButton;
    Ref<LocalizedText> KickInfoText;

    std::vector<MemberSetting> Settings;
};
REGISTER_COMPONENT(GangMembersPanel);

}  // namespace
}  // namespace game
