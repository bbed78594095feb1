#include <algorithm>
#include <array>

#include "engine/text/TextComponent.h"
#include "engine/ui/controls/Button.h"
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/avatar/pieces/CharacterCustomization.h"
#include "game/frame/sound/SoundManager.h"
#include "game/map/Place.h"
#include "game/shops/armory/ArmoryTab.h"
#include "game/shops/common/ColorPicker.h"
#include "game/stage/GameManager.h"
#include "rules/shops/ShopCodes.h"
#include "strings/API.h"
#include "strings/Formats.h"
#include "strings/Popup.h"
#include "strings/Sounds.h"

namespace game {
namespace {

using namespace PopupKeys;

const ReplyLadder SAVE_LOOKS_LADDER{.Function = API::UpdateCustomizations,
                                    .Errors = {ArmoryCustomizationError, ArmoryCustomizationExeError,
                                               ArmoryCustomizationExeErrorReturnInt, ArmoryCustomizationExeErrorReturn},
                                    .Codes = {{0, ArmoryCustomizationExeErrorParams, EReport::Bug},
                                              {1, ArmoryCustomizationExeErrorWrongParams, EReport::Bug},
                                              {2, ArmoryCustomizationExeErrorValueCheck, EReport::Bug},
                                              {3, ArmoryCustomizationExeErrorGender, EReport::Bug}}};

// A row that steps through all the faces, or all the hairstyles, of the player's gender.
class StyleSelector : public Component {
public:
    void Start(const std::string& style) {
        Styles = CharacterCustomization::AllOf(Account().Gender, Type);
        const auto found = std::ranges::find(Styles, style);
        Position = found == Styles.end() ? 0 : static_cast<int>(found - Styles.begin());
        Redraw();
    }

    // False at either end.
    bool Step(int increment) {
        if (Position + increment < 0 || Position + increment >= std::ssize(Styles)) return false;
        Position += increment;
        AllItems().NewItems.MarkSeen(Style());
        Redraw();
        return true;
    }

    const std::string& Style() const { return Styles.at(Position); }
    void SetFocus(bool bHasFocus) {
        for (const auto& background : Backgrounds)
            background->SetColor(bHasFocus ? ColorLibrary::UIRed : ColorLibrary::UIBlack);
    }

    void Describe(Fields& fields) override { FIELDS(Type, Backgrounds, SelectionText, Left, Right, HintIcon); }

private:
    void Redraw() {
        SelectionText->SetText(Format(Formats::Ratio, Position + 1, std::ssize(Styles)));
        Left->SetInteractable(Position > 0);
        Right->SetInteractable(Position + 1 < std::ssize(Styles));
        HintIcon->SetActive(std::ranges::any_of(Styles, std::bind_front(&WhatsNew::IsUnseen, &AllItems().NewItems)));
    }

    ECustomizationType Type = ECustomizationType::EyesLips;
    std::vector<Ref<Image>> Backgrounds;
    Ref<TextComponent> SelectionText;
    Ref<Button> Left, Right;
    Ref<Object> HintIcon;

    std::vector<std::string> Styles;
    int Position = 0;
};
REGISTER_COMPONENT(StyleSelector);

// The armory's mirror: face, hair and hair colour, all of which are free.
class ArmoryCustomization : public ArmoryTab<ShopPanel> {
public:
    void Describe(Fields& fields) override {
        ArmoryTab::Describe(fields);
        FIELDS(EyesLips, Hair, ColorSelection);
        HANDLERS(OnClick_FocusEyesLips, OnClick_FocusHair, OnClick_ChangeEyesLips, OnClick_ChangeHair, OnChange_Color);
    }

private:
    void ResetUI() override {
        ArmoryTab::ResetUI();
        EyesLips->Start(Working.Looks.EyesLips);
        Hair->Start(Working.Looks.Hair);
        ColorSelection->SetColor(ColorLibrary::ConvertColorToColorCodeNoAlpha(Working.Looks.HairColor));
        Focus(*EyesLips);
    }

    void Uncover(Character& figure, bool bIsUncovered) override {
        figure.ChangeVisibilityofGear(!bIsUncovered);
        figure.ChangeVisibilityofEyewear(!bIsUncovered);
        figure.ChangeVisibilityofWeapon(!bIsUncovered);
    }

    void Focus(const StyleSelector& row) {
        EyesLips->SetFocus(EyesLips == &row);
        Hair->SetFocus(Hair == &row);
        ColorSelection->Owner().SetActive(Hair == &row);
    }

    void OnClick_FocusEyesLips() { Change(*EyesLips, 0); }
    void OnClick_FocusHair() { Change(*Hair, 0); }
    void OnClick_ChangeEyesLips(int increment) { Change(*EyesLips, increment); }
    void OnClick_ChangeHair(int increment) { Change(*Hair, increment); }
    void OnChange_Color() { TryOn(); }

    void Change(StyleSelector& row, int increment) {
        Focus(row);
        if (increment == 0 || !row.Step(increment)) return SoundManager::PlaySFX(Sounds::Select);
        GameManager::Instance->CurrentPlace->RefreshHints();
        TryOn();
        SoundManager::PlayBrowseSFX(increment);
    }

    void TryOn() {
        bIsChanged = true;
        Working.Looks = {EyesLips->Style(), Hair->Style(),
                         ColorLibrary::ConvertColorCodeToColorNoAlpha(ColorSelection->GetColor())};
        Armory().Figure->Wear(Working);
    }

    void SaveChanges() override {
        const auto& looks = Working.Looks;
        const Arguments arguments{
            {"EyesLips", looks.EyesLips}, {"Hair", looks.Hair}, {"HairColor", ColorSelection->GetColor()}};
        Save(SAVE_LOOKS_LADDER, arguments, LOOKS_SAVED, [looks] {
            Account().Customizations = looks;
            Outfit::DressPlayer();
        });
    }

    Ref<StyleSelector> EyesLips, Hair;
    Ref<ColorPicker> ColorSelection;
};
REGISTER_COMPONENT(ArmoryCustomization);

}  // namespace
}  // namespace game
