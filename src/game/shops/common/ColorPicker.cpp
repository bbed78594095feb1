#include "game/shops/common/ColorPicker.h"

#include <algorithm>

#include "engine/templates/Fields.h"

namespace game {

void ColorPicker::SetColor(int colorCode) {
    const auto dyed = [this](int code) { return NaturalColor * ColorLibrary::ConvertColorCodeToColorNoAlpha(code); };
    for (int channel = 0; channel < std::ssize(Channels); ++channel) {
        const int shift = 16 - 8 * channel;
        Channels[channel]->SetValueWithoutNotify(static_cast<float>(colorCode >> shift & 0xFF));
        LowEnds[channel]->SetColor(dyed(colorCode & ~(0xFF << shift)));
        HighEnds[channel]->SetColor(dyed(colorCode | 0xFF << shift));
    }
    Swatch->SetColor(dyed(colorCode));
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
    FIELDS(OnPick, Channels, LowEnds, HighEnds, Swatch, NaturalColor, Floor);
    HANDLERS(OnChange_Channel);
}
REGISTER_COMPONENT(ColorPicker);

}  // namespace game
