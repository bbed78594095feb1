#include "game/shops/common/ColorPicker.h"

#include <algorithm>

#include "engine/templates/Fields.h"

namespace game {

void ColorPicker::SetColor(int colorCode) {
    constexpr std::array CHANNELS{&Color::r, &Color::g, &Color::b};
    const Color shown = NaturalColor * ColorLibrary::ConvertColorCodeToColorNoAlpha(colorCode);
    Swatch->SetColor(shown);
    for (size_t i = 0; i < CHANNELS.size(); ++i) {
        Channels[i]->SetValueWithoutNotify(static_cast<float>(colorCode >> (16 - 8 * i) & 0xFF));
        Color end = shown;
        end.*CHANNELS[i] = 0;
        EmptyEnds[i]->SetColor(end);
        end.*CHANNELS[i] = NaturalColor.*CHANNELS[i];
        FullEnds[i]->SetColor(end);
    }
}

int ColorPicker::GetColor() const {
    const auto& [red, green, blue] = Channels;
    return ColorLibrary::ConvertColorToColorCodeNoAlpha(red->GetValue(), green->GetValue(), blue->GetValue());
}

void ColorPicker::OnChange_Channel(int channel) {
    const auto isDark = [this](const Ref<Slider>& slider) { return slider->GetValue() < Floor; };
    if (std::ranges::all_of(Channels, isDark)) Channels.at(channel)->SetValueWithoutNotify(Floor);
    SetColor(GetColor());
    OnPick.Raise();
}

void ColorPicker::Describe(Fields& fields) {
    FIELDS(OnPick, Channels, EmptyEnds, FullEnds, Swatch, NaturalColor, Floor);
    HANDLERS(OnChange_Channel);
}
REGISTER_COMPONENT(ColorPicker);

}  // namespace game
