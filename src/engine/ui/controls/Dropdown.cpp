/*
 * Lets the player choose from a sheet of rows that exist only while it is open. A click clones one
 * row from the pattern for each option and shows the sheet; another click, a choice, new options,
 * or the control becoming unusable or disabled destroys the rows again. A choice closes the sheet
 * before it sets the value, so listeners find it shut.
 */
#include "engine/ui/controls/Dropdown.h"

#include "engine/scene/Spawner.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/controls/Toggle.h"

namespace engine {
namespace {

// The least room between the open sheet and the foot of the screen.
constexpr float SCREEN_MARGIN = 24;

}  // namespace

void Dropdown::SetOptions(std::vector<std::string> options) {
    Close();
    Options = std::move(options);
    SetValueWithoutNotify(0);
}

void Dropdown::SetValue(int index) {
    const int before = Value;
    SetValueWithoutNotify(index);
    if (Value != before) OnChange.Raise(Value);
}

void Dropdown::SetValueWithoutNotify(int index) {
    // The lower bound is applied last, so an empty list gives 0 and not -1. With three options, 7
    // becomes 2.
    Value = std::max(0, std::min(index, static_cast<int>(Options.size()) - 1));
    Chosen->SetLiteral(Options.empty() ? "" : Options[Value]);
}

// So that a panel that is hidden with it open does not come back so.
void Dropdown::OnFrame() {
    if (!Rows.empty() && !IsUsable()) Close();
}

void Dropdown::OnPointerClick() {
    if (Sheet->Owner().IsActiveSelf()) return Close();
    for (int i = 0; i < std::ssize(Options); ++i) AddRow(i);
    Sheet->Owner().SetActive(true);
    // Back to its resting place first, because the lift below is measured from there: a foot at 10
    // units is raised by 14, one at 30 stays.
    Sheet->SetAnchoredPosition({});
    const float foot = Canvas::FromScreen(Sheet->ScreenRect().Min).y;
    Sheet->SetAnchoredPosition({0, std::max(0.f, SCREEN_MARGIN - foot)});
}

void Dropdown::AddRow(int index) {
    Object& row = Spawner::Clone(Pattern->Owner(), *Pattern->Owner().Parent());
    row.Name = fmt::format("Option{}", index);
    row.SetActive(true);
    row.FindInChildren<Label>()->SetLiteral(Options[index]);
    Toggle& toggle = *row.Find<Toggle>();
    toggle.SetOnWithoutNotify(index == Value);
    // The new state is ignored: a click on the row already chosen turns its toggle off, but still
    // closes the sheet, and SetValue then raises nothing.
    toggle.OnChange.Set(Bound(this, [this, index](bool) { Choose(index); }));
    Rows.push_back(&row);
}

void Dropdown::Choose(int index) {
    Close();
    SetValue(index);
}

void Dropdown::Close() {
    for (const Ref<Object>& row : std::exchange(Rows, {})) {
        if (row) row->Destroy();
    }
    Sheet->Owner().SetActive(false);
}

void Dropdown::Describe(Fields& fields) {
    Control::Describe(fields);
    FIELDS(OnChange, Options, Value, Chosen, Sheet, Pattern);
}
REGISTER_COMPONENT(Dropdown, .Needs = "RectTransform");

}  // namespace engine
