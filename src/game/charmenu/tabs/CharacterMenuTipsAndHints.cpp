/*
 * One section is on show at a time, or the invitation when none is chosen. The wanted levels and
 * the player's levels are paged lists whose callbacks fill a single set of texts from an index
 * counted from 0. The icons of the wanted levels are loaded when that section is opened, may
 * arrive after its text, and are released when the tab is disabled.
 */
#include "engine/templates/Fields.h"
#include "engine/ui/Image.h"
#include "game/account/AccountManager.h"
#include "game/charmenu/tabs/CharacterMenuTab.h"
#include "game/charmenu/tabs/ConditionText.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/assets/SpawnHelper.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/text/Phrases.h"
#include "strings/Formats.h"
#include "strings/Icons.h"
#include "strings/Localization.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// Explains the wanted levels and the player's levels, and points to the community.
class CharacterMenuTipsAndHints : public CharacterMenuTab {
public:
    void Describe(Fields& fields) override;

private:
    // `NONE` is -1 so that it equals no index, and selecting it switches every section off.
    enum ESection { NONE = -1, COPS, LEVELS, SOCIAL_MEDIA };

    void Show() override { Select(NONE); }
    void OnDisabled() override { FreeMemory(); }
    void FreeMemory();
    void Select(ESection section);

    void OnClick_Cops();
    void OnClick_Levels();
    void OnClick_SocialMedia() { Select(SOCIAL_MEDIA); }
    void OnIconsLoaded(Held<SpriteSet> icons);
    void FillConditionDescription(int index);
    void FillLevelDescription(int level);

    // By `ESection`.
    std::vector<Ref<Object>> Sections;
    // Needs an entry for each of `Sections`, since `Select` walks both with one index.
    std::vector<Ref<Image>> SectionBackgrounds;
    Ref<Object> Invitation;

    Ref<PagedList> Cops;
    Ref<LocalizedText> ConditionText;
    Ref<TextComponent> ConditionDescriptionText;
    Ref<Image> ConditionImage;
    // Empty until the load ends and again after `FreeMemory`, which is how `OnClick_Cops` knows
    // whether to load.
    Held<SpriteSet> ConditionIcons;

    Ref<PagedList> Levels;
    Ref<TextComponent> LevelNumberText;
    Ref<LocalizedText> LevelNameText;
    Ref<LocalizedText> LevelDescriptionText;
};

void CharacterMenuTipsAndHints::FreeMemory() {
    // The image lets go of its sprite before the set that the sprite belongs to is released.
    ConditionImage->SetSprite({});
    ConditionIcons = {};
}

void CharacterMenuTipsAndHints::Select(ESection section) {
    for (int i = 0; i < std::ssize(Sections); ++i) {
        Sections[i]->SetActive(i == section);
        SectionBackgrounds[i]->SetColor(i == section ? ColorLibrary::UIWhite : ColorLibrary::UIBlack);
    }
    Invitation->SetActive(section == NONE);
    // `Show` selects `NONE` on opening, which makes no sound here.
    if (section != NONE) SoundManager::PlaySFX(Sounds::CharacterMenuSelect);
}

void CharacterMenuTipsAndHints::OnClick_Cops() {
    Select(COPS);
    // The list is shown before the icons are asked for, so the text does not wait for them.
    Cops->Show(MAX_CONDITION_LEVEL, Bound(this, [this](int, int index) { FillConditionDescription(index); }));
    if (ConditionIcons) return;
    SpawnHelper::LoadAsset<SpriteSet>(Icons::ConditionIcons, Bound(this, &CharacterMenuTipsAndHints::OnIconsLoaded));
}

void CharacterMenuTipsAndHints::OnIconsLoaded(Held<SpriteSet> icons) {
    // A load can end after the tab has stopped. Keeping the icons then would hold memory that
    // `OnDisabled` has already had its turn to free.
    if (!IsRunning()) return;
    ConditionIcons = std::move(icons);
    // Fills the current page once more, this time with its icon.
    Cops->Redraw();
}

void CharacterMenuTipsAndHints::FillConditionDescription(int index) {
    // Players count from 1, so index 0 reads as level 1, while the description and the icon take
    // the index itself.
    ConditionText->UpdateParameters({index + 1});
    ConditionDescriptionText->SetText(GetConditionDescription(index));
    if (ConditionIcons) ConditionImage->SetSprite((*ConditionIcons)[index]);
}

void CharacterMenuTipsAndHints::OnClick_Levels() {
    Select(LEVELS);
    // There is one level fewer than there are limits: 51 limits give 50 pages, with indexes 0 to
    // 49 for levels 1 to 50.
    const int topLevel = static_cast<int>(Account().ExperienceLimits.size()) - 1;
    Levels->Show(topLevel, Bound(this, [this](int, int index) { FillLevelDescription(index + 1); }));
}

void CharacterMenuTipsAndHints::FillLevelDescription(int level) {
    LevelNumberText->SetText(std::to_string(level));
    LevelNameText->UpdateParameters(NameAndNumberOfLevel(level));
    LevelDescriptionText->Show(Format(Formats::LevelDescription, level));
}

void CharacterMenuTipsAndHints::Describe(Fields& fields) {
    CharacterMenuTab::Describe(fields);
    FIELDS(Sections, SectionBackgrounds, Invitation, Cops, ConditionText, ConditionDescriptionText, ConditionImage);
    FIELDS(Levels, LevelNumberText, LevelNameText, LevelDescriptionText);
    HANDLERS(OnClick_Cops, OnClick_Levels, OnClick_SocialMedia);
}
REGISTER_COMPONENT(CharacterMenuTipsAndHints);

}  // namespace
}  // namespace game
