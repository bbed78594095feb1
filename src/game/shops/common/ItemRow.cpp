#include "game/shops/common/ItemRow.h"

#include "engine/templates/Fields.h"
#include "game/frame/ColorLibrary.h"

namespace game {
namespace {

// Icons of one kind share a frame, which a vest or a pair of glasses fills in part, and off its middle.
Sprite WithoutMargins(Sprite icon) {
    icon.Size = icon.Size * icon.Kept.Size();
    icon.Kept = Sprite().Kept;
    return icon;
}

void ShowIf(const Ref<Object>& part, bool bIsShown) {
    if (part) part->SetActive(bIsShown);
}

// An empty line gives up its room to the others.
void Write(const Ref<TextComponent>& label, const std::string& words) {
    if (!label) return;
    label->SetLiteral(words);
    label->Owner().SetActive(!words.empty());
}

}  // namespace

void ItemRow::Draw(const ItemLook& look, bool bIsSelected) {
    Picture->SetSprite(WithoutMargins(look.Icon));
    Picture->SetColor(look.bIsLocked ? ColorLibrary::UILocked : look.Tint);
    if (Outline) Outline->SetColor(bIsSelected ? ColorLibrary::UIWhite : ColorLibrary::UIBlack);
    Write(NameText, look.Name);
    Write(NicknameText, look.Nickname.value_or(""));
    Write(NoteText, look.Note);
    if (NoteText) NoteText->SetColor(look.bIsLocked ? LockedNoteColor : look.bCostsCoins ? CoinsNoteColor : NoteColor);

    ShowIf(Highlight, bIsSelected);
    ShowIf(EmptyMark, !look.Icon);
    ShowIf(DualWield, look.bIsPair);
    ShowIf(LockedMark, look.bIsLocked);
    ShowIf(HintIcon, look.bIsNew);
    ShowIf(InUseMark, look.bIsInUse);
    ShowIf(ImpoundedText, look.bIsImpounded);
}

void ItemRow::Describe(Fields& fields) {
    FIELDS(Picture, Outline, NameText, NicknameText, NoteText, NoteColor, CoinsNoteColor, LockedNoteColor);
    FIELDS(Highlight, EmptyMark, DualWield, LockedMark, HintIcon, InUseMark, ImpoundedText);
}
REGISTER_COMPONENT(ItemRow);

}  // namespace game
