#include "game/homes/JukeboxUI.h"

#include <algorithm>
#include <string_view>
#include <utility>

#include "engine/os/Preferences.h"
#include "engine/templates/Fields.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/Configurations.h"
#include "game/frame/Utility.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Popup.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr int NOT_CHOSEN = -1;
constexpr int RANDOM_TRACK = 0;
constexpr int TRACK_COUNT = std::ssize(Sounds::AllMusicNames);

// Titles for the tracks whose names would look like mistakes.
constexpr std::pair<std::string_view, std::string_view> TITLES[]{{"Zorudiroz Ivuzuvo", "Night Strut"},
                                                                 {"Cominin' Hot", "Comin' In Hot"}};

std::string_view TitleOf(int track) {
    const std::string_view name = Sounds::AllMusicNames[track];
    const auto* titled = std::ranges::find(TITLES, name, [](const auto& entry) { return entry.first; });
    return titled == std::end(TITLES) ? name : titled->second;
}

}  // namespace

void JukeboxUI::Initialize() {
    SoundManager::StopMusic(false);
    bMutedAll = Configurations::bMuteMusics;
    ShowMuteState();
    std::ranges::transform(PlayerPreferences::CustomMusic, CurrentMusics.begin(), [](std::string_view key) {
        return Preferences::Get().GetIndex(key, TRACK_COUNT, NOT_CHOSEN);
    });
    Contexts->Show(std::ssize(CurrentMusics), [this](int row, int context) { FillSelection(row, context); });
}

void JukeboxUI::FillSelection(int row, int context) {
    int& track = CurrentMusics[context];
    if (track == NOT_CHOSEN) track = SoundManager::DefaultMusics[context];

    SceneNameTexts[row]->Show(PlayerPreferences::CustomMusic[context]);
    MusicTexts[row]->UpdateText(TitleOf(track), track != RANDOM_TRACK);
    PlayingIcons[row]->SetActive(context == CurrentElement && track != RANDOM_TRACK);
    BrowseLeftButtons[row]->SetInteractable(track > RANDOM_TRACK);
    BrowseRightButtons[row]->SetInteractable(track < TRACK_COUNT - 1);
}

void JukeboxUI::ShowMuteState() {
    MuteText->Show(bMutedAll ? Sounds::Unmute : Sounds::Mute);
}

void JukeboxUI::OnClick_ChangeMusic(std::string_view parameter) {
    const auto [row, step] = Utility::SeperateParameter(parameter);
    CurrentElement = Contexts->ItemAt(row);
    int& track = CurrentMusics[CurrentElement.value()];
    track = std::clamp(track + step, RANDOM_TRACK, TRACK_COUNT - 1);
    bIsChanged = true;
    Contexts->Redraw();

    SoundManager::StopMusic(true);
    if (track != RANDOM_TRACK) SoundManager::PlayMusic(Sounds::AllMusicNames[track]);
    SoundManager::PlayBrowseSFX(step);
}

void JukeboxUI::OnClick_Default() {
    bIsChanged = true;
    CurrentMusics = SoundManager::DefaultMusics;
    CurrentElement.reset();
    Contexts->Redraw();
    SoundManager::StopMusic(false);
    SoundManager::PlaySFX(Sounds::Select);
}

void JukeboxUI::OnClick_Mute() {
    bIsChanged = true;
    bMutedAll = !bMutedAll;
    ShowMuteState();
    SoundManager::PlaySFX(Sounds::Select);
}

void JukeboxUI::OnClick_Close() {
    if (!bIsChanged) return Leave();
    AskToSave(PopupKeys::SaveChanges, Bound(this, &JukeboxUI::SaveChanges), Bound(this, &JukeboxUI::Leave));
}

void JukeboxUI::SaveChanges() {
    Configurations::bMuteMusics = bMutedAll;
    Preferences::Get().SetInt(PlayerPreferences::MuteMusics, bMutedAll);
    for (size_t context = 0; context < CurrentMusics.size(); ++context)
        Preferences::Get().SetInt(PlayerPreferences::CustomMusic[context], CurrentMusics[context]);
    Leave();
}

void JukeboxUI::Leave() {
    UIManager::HideLoading();
    // Muting only keeps music from starting, so a preview would play on.
    if (Configurations::bMuteMusics) SoundManager::StopMusic(false);
    GameManager::Instance->DefaultMusic();
    Close();
}

void JukeboxUI::Describe(Fields& fields) {
    OpenedScreen::Describe(fields);
    FIELDS(Contexts, SceneNameTexts, MusicTexts, PlayingIcons, BrowseLeftButtons, BrowseRightButtons, MuteText);
    HANDLERS(OnClick_ChangeMusic, OnClick_Default, OnClick_Mute);
}
REGISTER_COMPONENT(JukeboxUI);

}  // namespace game
