#pragma once

#include <string>
#include <vector>

#include "engine/templates/Event.h"
#include "engine/ui/controls/Control.h"

namespace engine {

class Label;
class Toggle;

// Shows one of several options, and unfolds them all to choose from.
class Dropdown : public Control {
public:
    Event<int> OnChange;

    // In place of the template's. The first is then chosen, without a word to the listeners.
    void SetOptions(std::vector<std::string> options);
    int GetValue() const { return Value; }
    void SetValue(int index);
    void SetValueWithoutNotify(int index);

    void Describe(Fields& fields) override;

private:
    void OnCreated() override { SetValueWithoutNotify(Value); }
    void OnDisabled() override { Close(); }
    void OnFrame() override;
    void OnPointerClick() override;
    void AddRow(int index);
    void Choose(int index);
    void Close();

    std::vector<std::string> Options;
    int Value = 0;
    Ref<Label> Chosen;
    // Inactive until it is opened.
    Ref<RectTransform> Sheet;
    // An inactive row, which is copied for each option.
    Ref<Toggle> Pattern;
    std::vector<Ref<Object>> Rows;
};

}  // namespace engine
