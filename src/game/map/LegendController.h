#pragma once

#include <vector>

#include "engine/ui/Image.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/Menu.h"
#include "game/frame/ui/PagedList.h"

namespace game {

// The panel that says what the map's signs mean. While the map is open its tab stays in view.
class LegendController : public Menu {
public:
    // Whether it or one of its buttons lies over a part of that area of the screen.
    bool Covers(const Rect& area) const;

    void Describe(Fields& fields) override;

private:
    struct LegendElement {
        AssetKey<LocalizedMessage> IconName;
        Sprite Icon;
        Color IconColor;
        // Drawn on the icon.
        Sprite Symbol;
        Color SymbolColor;

        void Describe(Fields& fields);
    };

    void OnCreated() override;
    void DrawEntry(int row, const LegendElement& entry);
    void OnClick_Arrow();
    // As a tap on the place where the player is would.
    void OnClick_CloseMap();
    void OnShowBeginLegend();
    void OnHideBeginLegend();
    void OnHideEndLegend();

    std::vector<Ref<RectTransform>> Covering;
    std::vector<LegendElement> LegendElements;
    Ref<PagedList> Pages;
    Ref<Image> Background;
    Ref<Image> ArrowBackground;
    // It points the way that the panel will go.
    Ref<Object> Arrow;
    std::vector<Ref<Image>> Icons;
    std::vector<Ref<Image>> Symbols;
    std::vector<Ref<LocalizedText>> IconNameTexts;
};

}  // namespace game
