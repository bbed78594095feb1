#pragma once

#include <array>
#include <optional>
#include <vector>

#include "game/charmenu/tabs/CharacterMenuTab.h"
#include "game/frame/text/LocalizedText.h"
#include "rules/Protocol.h"

namespace game {

// One line of a leaderboard.
class LeaderboardRow : public Component {
public:
    void Show(const LeaderboardEntry& entry, std::string score, Color color);

    void Describe(Fields& fields) override;

private:
    Ref<LocalizedText> RankText;
    Ref<TextComponent> CharacterNameText;
    Ref<TextComponent> ScoreText;
    // Gold, silver and bronze.
    std::vector<Ref<Object>> Medals;
};

// The best hundred players in a category and a period, and the player's own rank among all.
class CharacterMenuLeaderboard : public CharacterMenuTab {
public:
    void Describe(Fields& fields) override;

private:
    static constexpr int NUM_OF_RANK_TIME = 3;
    static constexpr int NUM_OF_RANK_CATEGORY = 4;
    static constexpr int NUM_OF_LEADERBOARDS = NUM_OF_RANK_TIME * NUM_OF_RANK_CATEGORY;

    // What has been fetched of one leaderboard.
    struct Board {
        std::optional<std::vector<LeaderboardEntry>> Top;
        // No entry for a player who is not on it.
        std::optional<std::vector<LeaderboardEntry>> MyRank;
    };

    void Show() override;
    void OnClick_ChangeRankTime(int increment) { Step(CurrentTime, increment, NUM_OF_RANK_TIME); }
    void OnClick_ChangeRankCategory(int increment) { Step(CurrentCategory, increment, NUM_OF_RANK_CATEGORY); }
    void Step(int& choice, int increment, int count);
    void ShowChoices();

    void OnClick_Sort();
    void FetchTop(int index);
    void FetchMyRank(int index);
    void Fill(int index);
    void ShowNotice(std::string_view key);

    Ref<LocalizedText> RankTimeText;
    Ref<LocalizedText> RankCategoryText;
    Ref<LocalizedText> NoResultText;
    Ref<Object> Notice;
    Ref<Object> Table;
    std::vector<Ref<LeaderboardRow>> RankRows;
    Ref<LeaderboardRow> MyRow;

    // By period + category * NUM_OF_RANK_TIME.
    std::array<Board, NUM_OF_LEADERBOARDS> Leaderboards;
    int CurrentTime = 0;
    int CurrentCategory = 0;
};

}  // namespace game
