#pragma once

#include "engine/templates/FieldValues.h"
#include "engine/text/TextComponent.h"
#include "game/frame/Game.h"

namespace game {

// The kind of key that names a text. A field of type `AssetKey<LocalizedMessage>` is checked against the texts.
struct LocalizedMessage {
    static constexpr std::string_view KIND = "message";
};

// Shows the text of a key on its object's label or world text, and follows changes of language. A text that has
// placeholders stays blank until it is given its parameters.
class LocalizedText : public Component {
public:
    static void RedrawAll();

    // With `bHardSet` the key itself is shown, exactly as it is: for names and other data.
    void UpdateText(std::string_view key, bool bHardSet = false);
    void UpdateParameters(FormatArguments parameters);
    // Both at once.
    void Show(std::string_view key, FormatArguments parameters = {});
    void UpdateColor(Color color) { Display().SetColor(color); }

    // Shows nothing, but keeps the key.
    void Empty();
    void ClearKey() { Show({}); }
    const std::string& GetKey() const { return TextKey.Key; }

    TextComponent& Display() const;

    void Describe(Fields& fields) override;

private:
    void OnCreated() override;
    void OnDestroyed() override;
    void Redraw();

    AssetKey<LocalizedMessage> TextKey;
    FormatArguments TextParameters;
    bool bShowsKeyText = true;
};

}  // namespace game
