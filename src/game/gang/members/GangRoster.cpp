#include "game/gang/members/GangRoster.h"

#include <array>

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "rules/gang/Gangs.h"

namespace game {
namespace {

// Of the sheet, by its columns.
constexpr std::array<float, 2> WIDTHS{960, 1760};

}  // namespace

FoundGang FoundGang::Read(const Reply& reply) {
    return {.Name = reply.Require<std::string>(JsonKeys::Name),
            .MemberLimit = rules::MemberLimit(Account(), reply.Require<int>(JsonKeys::Level)),
            .Reputation = reply.Require<int64_t>(JsonKeys::Rep),
            .Members = reply.Require<GangSearchMembers_Json>(JsonKeys::Members).Members};
}

void GangRoster::Show(const FoundGang& gang) {
    Owner().SetActive(true);
    TitleText->SetText(gang.Name);
    List->Columns = gang.Members.size() * 2 > MemberRows.size() ? 2 : 1;
    Sheet->SetWidth(WIDTHS.at(List->Columns - 1));
    for (size_t row = 0; row < MemberRows.size(); ++row) {
        MemberRows[row]->SetActive(row < gang.Members.size());
        if (row >= gang.Members.size()) continue;
        MemberNames[row]->SetText(gang.Members[row].Name);
        MemberRoles[row]->UpdateText(RoleText(gang.Members[row].Role));
    }
}

void GangRoster::Describe(Fields& fields) {
    FIELDS(Sheet, List, TitleText, MemberRows, MemberNames, MemberRoles);
    HANDLERS(OnClick_MemberInfo_Close);
}
REGISTER_COMPONENT(GangRoster);

}  // namespace game
