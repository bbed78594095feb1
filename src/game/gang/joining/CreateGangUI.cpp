/*
 * Shows what founding a gang costs, takes a name for it and buys it through the payment flow.
 * Initialize works out the price once and keeps it in Cost, which both the labels and the purchase
 * use. A tap on Create checks the name and hands Buy a handler that sorts the server's replies.
 * When the gang is created, OnGangCreated fills in the local gang and shows the prize before the
 * purchase is paid. The jingle is loaded on opening and released when the screen is destroyed.
 */
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/ui/Prize.h"
#include "game/gang/Gang.h"
#include "game/gang/GangScreen.h"
#include "game/gang/joining/OutsiderScreen.h"
#include "game/stage/payment/Purchase.h"
#include "rules/gang/GangCodes.h"
#include "rules/gang/Gangs.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

const ReplyLadder CREATE_LADDER{
    .Function = API::CreateGang,
    .Errors = {PopupKeys::CreateGangError, PopupKeys::CreateGangExeError, PopupKeys::CreateGangExeErrorReturnInt,
               PopupKeys::CreateGangExeErrorReturnJson},
    .Codes = {{0, PopupKeys::CreateGangExeErrorParams, EReport::Bug},
              {1, PopupKeys::CreateGangExeErrorWrongParams, EReport::Bug}},
    .NotEnough = {PopupKeys::CreateGangExeErrorNotEnoughMoney, PopupKeys::CreateGangExeErrorNotEnoughCoins},
    .bReadsPenalty = true,
    .bKeepsPaymentOpen = true};

// The local gang is built from the name and the player's own identity. It is filled in first, so
// that the steps below already find the player in a gang.
void OnGangCreated(const std::string& name) {
    Account().MyGang.emplace(name, Identifier_Json{Account().ID, Account().CharacterName});
    // Before the screen closes, which would let go of a jingle that is not playing.
    SoundManager::PlayOneShotMusic();
    // Gang::Current() can be null, and then there is no place to redraw.
    if (Gang* place = Gang::Current()) place->Refresh();
    AnnounceGang();
    ShowPrize({Headlines::Bought, Sprite::Named("GangCrest")}, PopupKeys::CreateGangSuccess);
}

// Sells the building, and with it a new gang.
class CreateGangUI : public OutsiderScreen {
public:
    void Describe(Fields& fields) override {
        OutsiderScreen::Describe(fields);
        FIELDS(Create, Discount, DiscountText, PriceText, CoinsText);
        HANDLERS(OnClick_Create);
    }

private:
    void Initialize() override {
        OutsiderScreen::Initialize();
        const int discount = Account().Discounts.DiscountProperty;
        // A discount of 0 hides the badge; with 20 it is shown, and 20 is filled into its text.
        Discount->SetActive(discount > 0);
        DiscountText->UpdateParameters({discount});

        Cost = FoundingCost(Account());
        PriceText->SetText(Format(Formats::Money, Cost.Money));
        CoinsText->SetText(Format(Formats::Number, Cost.Coins));
        SoundManager::LoadOneShotMusic(Sounds::CreateGang);
    }

    void OnDestroyed() override {
        OutsiderScreen::OnDestroyed();
        // The sound manager may be gone before this screen, so its singleton is checked first.
        if (SoundManager::Singleton) SoundManager::ReleaseOneShotMusic();
    }

    void ShowNotEnoughLevel() override {
        NotEnoughLevel->SetActive(true);
        Create->SetActive(false);
    }

    void OnClick_Create() {
        const std::string name = GangNameInput->GetText();
        if (WarnIfNoGangName(name)) return;

        // Bound here so that the reply handler needs no this of its own. The name is copied into
        // it too, as the text field may have changed by the time the reply comes.
        const Action showLevel = Bound(this, &CreateGangUI::ShowNotEnoughLevel);
        Buy(CREATE_LADDER, {"gang_create", Cost}, {{"Name", name}},
            [name, showLevel](const Reply& reply, const Purchase& purchase) {
                // True means the reply is dealt with here; false leaves it to CREATE_LADDER. A
                // reply without a code becomes -1 and so takes the default.
                switch (reply.Code().value_or(-1)) {
                    case CreateGangReply::ALREADY_IN:
                        OnAlreadyIn({API::CreateGang, PopupKeys::CreateGangExeErrorAlreadyIn,
                                     PopupKeys::CreateGangExeErrorGetGang});
                        return true;
                    // For another name the payment dialog has to make way.
                    case CreateGangReply::NAME_LENGTH: ShowOutcome(PopupKeys::InvalidGangNameLength); return true;
                    case CreateGangReply::NAME_CHARACTER: ShowOutcome(PopupKeys::InvalidGangName); return true;
                    case CreateGangReply::NAME_TAKEN: ShowOutcome(PopupKeys::CreateGangExeErrorGangExist); return true;
                    case CreateGangReply::LEVEL_TOO_LOW:
                        ShowOutcome(PopupKeys::CreateGangExeErrorLevel, showLevel);
                        return true;
                    case CreateGangReply::CREATED:
                        OnGangCreated(name);
                        // Pay is called in this case alone, so a refused name or level takes no
                        // payment here.
                        purchase.Pay();
                        return true;
                    default: return false;
                }
            });
    }

    Ref<Object> Create;
    Ref<Object> Discount;
    Ref<LocalizedText> DiscountText;
    Ref<TextComponent> PriceText, CoinsText;

    Prices_Json Cost;
};
REGISTER_COMPONENT(CreateGangUI);

}  // namespace
}  // namespace game
