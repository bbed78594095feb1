#pragma once

#include <string>
#include <vector>

#include "engine/ui/Layout.h"
#include "engine/ui/RectTransform.h"
#include "game/account/calls/Reply.h"
#include "game/frame/text/LocalizedText.h"
#include "rules/records/GangRecords.h"

namespace game {

// What a search tells of a gang.
struct FoundGang {
    // Throws DataError for a reply that lacks any of it.
    static FoundGang Read(const Reply& reply);

    int MemberCount() const { return static_cast<int>(Members.size()); }

    std::string Name;
    int MemberLimit = 0;
    int64_t Reputation = 0;
    std::vector<GangSearchMember_Json> Members;
};

// A sheet with another gang's members and their roles, laid over the screen that found it.
class GangRoster : public Component {
public:
    void Show(const FoundGang& gang);

    void Describe(Fields& fields) override;

private:
    void OnClick_MemberInfo_Close() { Owner().SetActive(false); }

    Ref<RectTransform> Sheet;
    Ref<Grid> List;
    Ref<TextComponent> TitleText;
    std::vector<Ref<Object>> MemberRows;
    std::vector<Ref<TextComponent>> MemberNames;
    std::vector<Ref<LocalizedText>> MemberRoles;
};

}  // namespace game
