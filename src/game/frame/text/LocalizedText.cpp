/*
 * Shows the text behind a key on the owner's text component. Show stores the key and its
 * parameters before Redraw looks up the text, so RedrawAll can repeat the lookup later without the
 * caller. Components join a shared roster on creation and leave it on destruction, and that roster
 * is what RedrawAll walks.
 */
#include "game/frame/text/LocalizedText.h"

#include "engine/scene/Roster.h"
#include "game/frame/text/Localization.h"

namespace game {

void LocalizedText::RedrawAll() {
    for (LocalizedText* text : Roster<LocalizedText>::All()) text->Redraw();
}

void LocalizedText::OnCreated() {
    Roster<LocalizedText>::Join(*this);
    Redraw();
}

void LocalizedText::OnDestroyed() {
    Roster<LocalizedText>::Leave(*this);
}

void LocalizedText::UpdateText(std::string_view key, bool bHardSet) {
    if (!bHardSet) return Show(key);
    TextKey.Key = key;
    // With this off, Redraw returns early, so a change of language leaves the literal in place.
    bShowsKeyText = false;
    Display().SetLiteral(TextKey.Key);
}

void LocalizedText::UpdateParameters(FormatArguments parameters) {
    // The key is copied because Show assigns to TextKey.Key, the very string that GetKey() refers
    // to.
    Show(std::string(GetKey()), std::move(parameters));
}

void LocalizedText::Show(std::string_view key, FormatArguments parameters) {
    TextKey.Key = key;
    TextParameters = std::move(parameters);
    if (key.empty()) return Empty();
    bShowsKeyText = true;
    Redraw();
}

void LocalizedText::Empty() {
    bShowsKeyText = false;
    Display().SetText({});
}

TextComponent& LocalizedText::Display() const {
    return *Ref(Owner().Find<TextComponent>());
}

void LocalizedText::Redraw() {
    if (!bShowsKeyText || GetKey().empty()) return;
    const std::string* pattern = Localization::Find(GetKey());
    // Before the first language is in, every text waits for it.
    if (!pattern && !(Localization::Singleton && Localization::Singleton->bIsLanguageLoaded)) return;

    // "{0} coins" without parameters is drawn blank. A missing key still goes on to TextList,
    // which logs it.
    const bool bAwaitsParameters = pattern && TextParameters.empty() && pattern->find("{0") != std::string::npos;
    Display().SetText(bAwaitsParameters ? "" : Localization::TextList(GetKey(), TextParameters));
}

void LocalizedText::Describe(Fields& fields) {
    fields.Add("Text", TextKey);
}
REGISTER_COMPONENT(LocalizedText);

}  // namespace game
