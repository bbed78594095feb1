#include "game/shops/common/ColorPicker.h"

#include <algorithm>

#include "engine/templates/Fields.h"

namespace game {

void ColorPicker::SetColor(int colorCode) {
    int shift = 16;
    for (const auto& channel : Channels) {
        channel->SetValueWithoutNotify(static_cast<float>(colorCode >> shift & 0xFF));
        shift -= 8;
    }
    Swatch->SetColor(NaturalColor * ColorLibrary::ConvertColorCodeToColorNoAlpha(colorCode));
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
    FIELDS(OnPick, Channels, Swatch, NaturalColor, Floor);
    HANDLERS(OnChange_Channel);
}
REGISTER_COMPONENT(ColorPicker);

}  // namespace game
