#include "game/shops/common/ItemList.h"

#include <algorithm>

#include "engine/templates/Fields.h"
#include "engine/text/Unicode.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/sound/SoundManager.h"
#include "strings/Inventory.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// A closed tab is only a breath lighter than its plate, so that its white label stays readable.
constexpr float CLOSED_TAB_OPACITY = 0.06f;

bool ContainsIgnoringCase(std::string_view text, std::string_view part) {
    return ToUpper(text, ECasing::Common).find(ToUpper(part, ECasing::Common)) != std::string::npos;
}

}  // namespace

void ItemList::Fill(const std::vector<Entry>& entries) {
    AllCategories.assign(std::max<size_t>(CategoryBackgrounds.size(), 1), {});
    for (const auto& [id, category] : entries) {
        if (category >= 0 && category < std::ssize(AllCategories)) AllCategories[category].IDs.push_back(id);
    }
    CurrentCategory = 0;
    EndSearch();
    Pages->OnPageTurned = Bound(this, [this] { Listed().Page = Pages->CurrentPage(); });
    Select(std::nullopt);
}

void ItemList::TurnTo(const std::string& id) {
    for (auto& [ids, page] : AllCategories) {
        const auto found = std::ranges::find(ids, id);
        if (found != ids.end()) page = static_cast<int>(found - ids.begin()) / Pages->PageSize();
    }
    FillSelections();
}

void ItemList::Remove(std::string id) {
    for (Category& category : AllCategories) std::erase(category.IDs, id);
    if (SearchResult) std::erase(SearchResult->IDs, id);
    Select(std::nullopt);
}

void ItemList::Select(std::optional<std::string> id) {
    Selection = std::move(id);
    OnSelectionChanged();
    Redraw();
}

void ItemList::Redraw() {
    FillSelections();
    UpdateDetails();
}

void ItemList::OnClick_Category(int newCategory) {
    if (newCategory == CurrentCategory) return;
    CurrentCategory = newCategory;
    EndSearch();
    FillSelections();
    OnCategoryChanged();
    SoundManager::PlaySFX(Sounds::ChangeCategory);
}

void ItemList::OnClick_Item(int row) {
    const auto position = Pages->ItemAt(row);
    if (!position || !CanSelect()) return;
    const std::string& id = Listed().IDs[*position];
    Select(id == Selection ? std::nullopt : std::optional(id));
    SoundManager::PlaySFX(Sounds::Select);
}

// An item with a nickname is known only by that.
void ItemList::OnEndEdit_Search() {
    const std::string wanted = SearchInput->GetText();
    SearchResult.reset();
    if (!wanted.empty()) {
        SearchResult = {.IDs = Listed().IDs};
        std::erase_if(SearchResult->IDs, [&](const std::string& id) {
            const ItemLook look = LookOf(id);
            return !ContainsIgnoringCase(look.Nickname.value_or(look.Name), wanted);
        });
    }
    FillSelections();
}

void ItemList::EndSearch() {
    SearchResult.reset();
    if (SearchInput) SearchInput->SetTextWithoutNotify("");
}

void ItemList::FillSelections() {
    Category& list = Listed();
    Pages->Show(static_cast<int>(list.IDs.size()), Bound(this, [this](int row, int position) {
                    const std::string& id = Listed().IDs[position];
                    Selections[row]->Draw(LookOf(id), id == Selection);
                }));
    Pages->ShowPage(list.Page);
    list.Page = Pages->CurrentPage();

    const bool bHasText = !SearchResult && CurrentCategory < std::ssize(EmptyTexts);
    NoItemsText->Show(bHasText ? EmptyTexts[CurrentCategory] : InventoryKeys::NoResult);
    DrawTabs();
    DrawPrompts();
}

void ItemList::DrawTabs() {
    const auto isNew = [this](const std::string& id) { return LookOf(id).bIsNew; };
    for (int tab = 0; tab < std::ssize(CategoryBackgrounds); ++tab) {
        const bool bIsOpen = tab == CurrentCategory;
        CategoryBackgrounds[tab]->SetColor(bIsOpen ? ColorLibrary::UIRed : ColorLibrary::UIWhite);
        if (!bIsOpen) CategoryBackgrounds[tab]->SetOpacity(CLOSED_TAB_OPACITY);
        CategoryHintIcons[tab]->SetActive(std::ranges::any_of(AllCategories[tab].IDs, isNew));
    }
}

void ItemList::DrawPrompts() {
    const bool bIsEmpty = AllCategories[CurrentCategory].IDs.empty();
    Prompt->SetActive(!Selection && !bIsEmpty);
    if (EmptyPrompt) EmptyPrompt->SetActive(!Selection && bIsEmpty);
}

ItemList::Category& ItemList::Listed() {
    return SearchResult ? *SearchResult : AllCategories[CurrentCategory];
}

void ItemList::Describe(Fields& fields) {
    ShopPanel::Describe(fields);
    FIELDS(Icons, Pages, Selections, NoItemsText, Prompt, EmptyPrompt, CategoryBackgrounds, CategoryHintIcons,
           SearchInput);
    HANDLERS(OnClick_Category, OnClick_Item, OnEndEdit_Search);
}

}  // namespace game
