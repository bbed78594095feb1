#include "engine/os/Preferences.h"
#include "engine/templates/Fields.h"
#include "engine/text/TextComponent.h"
#include "game/account/AccountManager.h"
#include "game/frame/text/Localization.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "game/stage/world/Opener.h"
#include "strings/Formats.h"
#include "strings/PlayerPreferences.h"

namespace game {
namespace {

// Shows the latest news, which counts as read once this is closed.
class MailboxUI : public OpenedScreen {
public:
    void Describe(Fields& fields) override {
        OpenedScreen::Describe(fields);
        FIELDS(TitleText, ContentText);
    }

private:
    static constexpr std::string_view NOT_INITIALIZED_TEXT = "mailbox_not_initialized";

    void Initialize() override {
        const bool bHasNews = Account().NewsTitle != Formats::NullStringValue;
        TitleText->SetLiteral(bHasNews ? Account().NewsTitle : "");
        ContentText->SetLiteral(bHasNews ? Account().NewsContent : Localization::Text(NOT_INITIALIZED_TEXT));
    }

    void OnClick_Close() override {
        Preferences::Get().SetString(PlayerPreferences::MailboxTitle, Account().NewsTitle);
        GameManager::Instance->CurrentPlace->RefreshHints();
        Close();
    }

    Ref<TextComponent> TitleText;
    Ref<TextComponent> ContentText;
};
REGISTER_COMPONENT(MailboxUI);

}  // namespace
}  // namespace game
