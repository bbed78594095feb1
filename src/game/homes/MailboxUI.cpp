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
        NewsText news{Account().NewsTitle, Account().NewsContent};
        if (news.Title == Formats::NullStringValue) news = {"", Localization::Text(NOT_INITIALIZED_TEXT)};
        const auto translation = Account().NewsTranslations.find(Localization::Singleton->GetTextsCode());
        if (translation != Account().NewsTranslations.end()) news = translation->second;
        TitleText->SetLiteral(news.Title);
        ContentText->SetLiteral(news.Body);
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
