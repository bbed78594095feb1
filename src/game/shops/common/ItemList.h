#pragma once

#include <optional>
#include <span>
#include <string>
#include <vector>

#include "engine/assets/Held.h"
#include "engine/ui/controls/InputField.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/PagedList.h"
#include "game/shops/common/ItemRow.h"
#include "game/shops/common/ShopPanel.h"

namespace game {

// A panel that pages through items in tabs, perhaps with a search, and has at most one of them selected. Every shop,
// the garage and the armory's tabs are one. It knows its items only by their ids.
class ItemList : public ShopPanel {
public:
    void Describe(Fields& fields) override;

protected:
    // An item and the tab that it belongs in. One whose tab does not exist is left out.
    struct Entry {
        std::string ID;
        int Category = 0;
    };

    // Starts on the first page of the first tab, with nothing selected.
    void Fill(const std::vector<Entry>& entries);
    // Makes the item's tab open at the page that holds it.
    void TurnTo(const std::string& id);
    // From whichever tab has it. It is selected no longer.
    void Remove(std::string id);
    void Select(std::optional<std::string> id);
    // The list and the details.
    void Redraw();

    Sprite IconAt(int index, int sheet = 0) const { return (*Icons.at(sheet))[index]; }

    virtual ItemLook LookOf(const std::string& id) const = 0;
    virtual void UpdateDetails() = 0;
    // Before the redraw that follows.
    virtual void OnSelectionChanged() = 0;
    virtual void OnCategoryChanged() {}
    virtual bool CanSelect() const { return true; }

    std::optional<std::string> Selection;
    int CurrentCategory = 0;
    // By tab: the key of what it says when it is empty.
    std::span<const std::string_view> EmptyTexts;

private:
    struct Category {
        std::vector<std::string> IDs;
        int Page = 0;
    };

    void OnClick_Category(int newCategory);
    void OnClick_Item(int row);
    void OnEndEdit_Search();
    void EndSearch();
    void FillSelections();
    void DrawTabs();
    void DrawPrompts();
    Category& Listed();

    std::vector<Held<SpriteSet>> Icons;
    Ref<PagedList> Pages;
    std::vector<Ref<ItemRow>> Selections;
    Ref<LocalizedText> NoItemsText;
    // What to do next while nothing is selected. The second is for an empty tab, which not every list can have.
    Ref<Object> Prompt, EmptyPrompt;
    std::vector<Ref<Image>> CategoryBackgrounds;
    std::vector<Ref<Object>> CategoryHintIcons;
    Ref<InputField> SearchInput;

    std::vector<Category> AllCategories;
    // While it is there, it is shown in place of the open tab's list.
    std::optional<Category> SearchResult;
};

}  // namespace game
