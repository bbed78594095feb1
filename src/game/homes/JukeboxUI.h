#pragma once

#include <array>
#include <optional>
#include <vector>

#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/PagedList.h"
#include "game/stage/world/Opener.h"
#include "strings/PlayerPreferences.h"

namespace game {

// Lets the player choose the music of each part of the game, or switch it all off. It works on a copy of the choices,
// which is stored only when the player says so.
class JukeboxUI : public OpenedScreen {
public:
    void Describe(Fields& fields) override;

private:
    void Initialize() override;
    void FillSelection(int row, int context);
    void ShowMuteState();
    void SaveChanges();
    void Leave();

    // The parameter is the row and the step: "2_-1".
    void OnClick_ChangeMusic(std::string_view parameter);
    void OnClick_Default();
    void OnClick_Mute();
    void OnClick_Close() override;

    Ref<PagedList> Contexts;
    std::vector<Ref<LocalizedText>> SceneNameTexts;
    std::vector<Ref<LocalizedText>> MusicTexts;
    std::vector<Ref<Object>> PlayingIcons;
    std::vector<Ref<Button>> BrowseLeftButtons;
    std::vector<Ref<Button>> BrowseRightButtons;
    Ref<LocalizedText> MuteText;

    // By context: an index into `Sounds::AllMusicNames`, or none chosen.
    std::array<int, PlayerPreferences::CustomMusic.size()> CurrentMusics{};
    // The context whose track is being previewed.
    std::optional<int> CurrentElement;
    bool bMutedAll = false;
    bool bIsChanged = false;
};

}  // namespace game
