#pragma once

#include <vector>

#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/PagedList.h"
#include "rules/records/GangRecords.h"

namespace game {

// The gang's members in the order of one of their four scores, a page at a time.
class MemberRanking : public Component {
public:
    // By reputation, at first.
    void Show() { SortBy(0); }

    void Describe(Fields& fields) override;

private:
    void OnClick_ChangeSortType(int increment);
    void SortBy(int sortType);
    void DrawRow(int row, int rank);

    Ref<PagedList> Pages;
    Ref<Object> PageControls;
    Ref<LocalizedText> SortType;
    std::vector<Ref<LocalizedText>> RankTexts;
    std::vector<Ref<TextComponent>> NameTexts, ScoreTexts;

    int CurrentSortType = 0;
    std::vector<GangMember_Json> Ranked;
};

}  // namespace game
