/*
 * Opens each typeface at its first use and keeps it, so texts share one Font and its cached
 * measures.
 */
#include "engine/text/Fonts.h"

#include <stdexcept>

#include "engine/assets/Assets.h"

namespace engine {

Font& Fonts::Face(EFont family, bool bIsBold, bool bIsItalic) {
    static constexpr std::array KEYS{"Title", "Body", "BodyBold", "BodyItalic", "BodyBoldItalic"};
    // Bold italic body text gives 1 + 1 + 2 = 4; titles ignore both flags.
    const int index = family == EFont::Title ? 0 : 1 + bIsBold + 2 * bIsItalic;
    if (!Faces[index]) {
        const AssetInfo* info = Assets::Index().Find("font", KEYS[index]);
        if (!info) throw std::runtime_error(fmt::format("there is no font '{}'", KEYS[index]));
        Faces[index] = std::make_unique<Font>(info->File);
    }
    return *Faces[index];
}

}  // namespace engine
