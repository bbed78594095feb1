#pragma once

#include <optional>
#include <string>

#include "engine/render/Sprite.h"
#include "engine/text/TextComponent.h"
#include "engine/ui/Image.h"
#include "game/frame/Game.h"

namespace game {

// How an item appears in a list, or in a slot of the armory.
struct ItemLook {
    Sprite Icon;
    Color Tint;
    std::string Name;
    std::optional<std::string> Nickname;
    // The line under the name in a shop: a price, or the level that it takes.
    std::string Note;
    bool bCostsCoins = false;
    bool bIsPair = false;
    bool bIsLocked = false;
    bool bIsNew = false;
    bool bIsInUse = false;
    bool bIsImpounded = false;
};

// Draws an `ItemLook` with whichever parts its template has.
class ItemRow : public Component {
public:
    void Draw(const ItemLook& look, bool bIsSelected = false);

    void Describe(Fields& fields) override;

private:
    Ref<Image> Picture;
    Ref<Image> Outline;
    Ref<TextComponent> NameText;
    Ref<TextComponent> NicknameText;
    Ref<TextComponent> NoteText;
    Color NoteColor, CoinsNoteColor, LockedNoteColor;
    Ref<Object> Highlight, EmptyMark, DualWield, LockedMark, HintIcon, InUseMark, ImpoundedText;
};

}  // namespace game
