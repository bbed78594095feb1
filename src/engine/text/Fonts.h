#pragma once

#include <array>
#include <memory>

#include "engine/core/Service.h"
#include "engine/text/Font.h"
#include "engine/text/GlyphAtlas.h"
#include "engine/text/Unicode.h"

namespace engine {

// Title is for titles, buttons and figures, and is always bold. Body is for sentences.
enum class EFont { Title, Body };

// The typefaces, each opened when it is first needed, and what all texts share.
class Fonts : public Service<Fonts> {
public:
    // There is no italic title face: that one is slanted as it is drawn.
    Font& Face(EFont family, bool bIsBold, bool bIsItalic);

    GlyphAtlas Atlas;
    // How texts shown in capitals get them. The game sets it with the language.
    ECasing Casing = ECasing::Common;

private:
    std::array<std::unique_ptr<Font>, 5> Faces;
};

}  // namespace engine
