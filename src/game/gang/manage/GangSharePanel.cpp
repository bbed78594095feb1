/*
 * Pays amounts from the gang's safe to its members in one call. StartAfresh makes a list of payees
 * from the members, and the paged rows show and edit that list, so an amount typed on one page
 * survives a turn to another. OnChange_Share keeps the total current while the player types,
 * OnEndEdit_Share applies the minimum, and OnClick_ShareMoney checks the total against the safe
 * and sends the amounts above zero. OnShareSuccess books the gang from the reply and starts over
 * with a new list.
 */
#include "engine/templates/Fields.h"
#include "engine/ui/controls/InputField.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/ui/Forms.h"
#include "game/frame/ui/PagedList.h"
#include "game/gang/GangLadder.h"
#include "game/gang/GangScreen.h"
#include "game/gang/manage/ManagePanel.h"
#include "game/stage/ui/UIManager.h"
#include "rules/Limits.h"
#include "rules/gang/GangCodes.h"
#include "rules/gang/Gangs.h"
#include "strings/Formats.h"
#include "strings/JsonParameterKeys.h"
#include "strings/Sounds.h"

namespace game {
namespace {

const GangLadder SHARE_LADDER{
    .Ladder = {.Function = API::GangShareMoney,
               .Errors = {PopupKeys::GangShareMoneyError, PopupKeys::GangShareMoneyExeError,
                          PopupKeys::GangShareMoneyExeErrorReturnInt, PopupKeys::GangShareMoneyExeErrorReturnJson,
                          PopupKeys::GangShareMoneyExeErrorReturnJsonIntParse,
                          PopupKeys::GangShareMoneyExeErrorReturnJsonInt},
               .Codes = {{0, PopupKeys::GangShareMoneyExeErrorParams, EReport::Bug},
                         {1, PopupKeys::GangShareMoneyExeErrorWrongParams, EReport::Bug},
                         {ShareMoneyReply::SHARE_FULL, PopupKeys::GangShareMoneyExeErrorAlmostFull, EReport::Bug}},
               .Results = {{ShareMoneyReply::SAFE_SHORT, PopupKeys::GangShareMoneyNotEnoughMoney, EReport::None,
                            BookGang}}},
    .NoGang = PopupKeys::GangShareMoneyExeErrorNoGang,
    .Needs = {EGangPermissions::Share, ShareMoneyReply::FORBIDDEN, PopupKeys::GangShareMoneyExeErrorPermission}};

// Looks up what already waits in the member's bag; no entry means no overfill. If 900 were waiting
// and the limit were 1000, a share of 100 would fit and 101 would not.
bool WouldOverfill(const GangShare_Json& share) {
    const auto& waiting = MyGang().Shares;
    const auto bag = std::ranges::find(waiting, share.ID, &GangShare_Json::ID);
    return bag != waiting.end() && SaturatingAdd(bag->Money, share.Money) > MAX_MONEY;
}

// Takes an amount for each member, and pays them all at once from the safe into their bags.
class GangSharePanel : public ManagePanel {
public:
    // Redraws the safe alone and leaves the rows and the typed amounts as they are.
    void UpdateDetails() override { CapitalMoneyText->SetText(Format(Formats::Money, MyGang().Safe.Money)); }

    void Describe(Fields& fields) override {
        ManagePanel::Describe(fields);
        FIELDS(Pages, PageControls, CapitalMoneyText, NameTexts, AmountInputs, TotalShareText);
        HANDLERS(OnChange_Share, OnEndEdit_Share, OnClick_ShareMoney);
    }

private:
    struct Payee {
        std::string Name;
        GangShare_Json Share;
    };

    void OnOpened() override {
        StartAfresh(0);
        UIManager::ShowTutorial(ETutorialType::GangShare);
    }

    // Payees has to be complete before Pages->Show, which is given its size and whose callback
    // indexes into it.
    void StartAfresh(int page) {
        Payees.clear();
        for (const GangMember_Json& member : MyGang().Members) Payees.push_back({member.Name, {member.ID}});
        Pages->Show(static_cast<int>(Payees.size()), [this](int row, int member) { DrawRow(row, Payees[member]); });
        Pages->ShowPage(page);
        PageControls->SetActive(Pages->PageCount() > 1);
        ShowTotal();
    }

    // Bare digits, since the field is read back.
    void DrawRow(int row, const Payee& payee) {
        NameTexts[row]->SetText(payee.Name);
        // Set without notify, so that drawing a row is not taken for typing. An amount of zero
        // leaves the field blank.
        AmountInputs[row]->SetTextWithoutNotify(payee.Share.Money > 0 ? std::to_string(payee.Share.Money) : "");
    }

    // Adds up the payees of all pages, not just the one shown. The saturating sum cannot wrap
    // round to a small or negative total.
    int64_t TotalShare() const {
        int64_t total = 0;
        for (const Payee& payee : Payees) total = SaturatingAdd(total, payee.Share.Money);
        return total;
    }

    void ShowTotal() { TotalShareText->SetText(Format(Formats::Money, TotalShare())); }

    void OnChange_Share(int row) {
        const auto member = Pages->ItemAt(row);
        // A row without a payee behind it has nowhere to keep an amount.
        if (!member) return;
        Payees[*member].Share.Money = TypedAmount(*AmountInputs[row]);
        ShowTotal();
    }

    void OnEndEdit_Share(int row) {
        const auto member = Pages->ItemAt(row);
        if (!member) return;
        GangShare_Json& share = Payees[*member].Share;
        // Kept apart from share.Money, which becomes 0 below the minimum, so that the checks below
        // still know what was typed. If MIN_SHARE were 100, an entry of 50 would count as 0 and
        // bring the warning, and 100 would be kept.
        const int64_t amount = TypedAmount(*AmountInputs[row]);
        share.Money = amount >= MIN_SHARE ? amount : 0;
        ShowTotal();

        if (amount <= 0) return AmountInputs[row]->SetTextWithoutNotify("");
        if (amount < MIN_SHARE) return UIManager::Warn(PopupKeys::GangShareMoneyExeErrorMinValue);
        if (WouldOverfill(share)) UIManager::Warn(PopupKeys::GangShareMoneyAlmostFull);
    }

    void OnClick_ShareMoney() {
        // The tap that ends an edit may have brought up a warning, and must not pay the others behind it.
        if (TotalShare() <= 0 || UIManager::IsLoading() || SHARE_LADDER.WarnIfForbidden(Leaver())) return;
        // A total equal to the safe is allowed: with 1000 in it, 1000 is sent and 1001 is refused.
        // If the safe has shrunk since, the server answers SAFE_SHORT, which brings the same
        // popup.
        if (MyGang().Safe.Money < TotalShare()) return UIManager::Warn(PopupKeys::GangShareMoneyNotEnoughMoney);

        std::vector<GangShare_Json> shares;
        for (const Payee& payee : Payees) {
            if (payee.Share.Money > 0) shares.push_back(payee.Share);
        }
        SHARE_LADDER.Send({{"Shares", JsonObject({{JsonParameterKeys::Shares, shares}})}},
                          [panel = Ref(this)](const Reply& reply) { return OnShareSuccess(reply, panel); },
                          {.AfterForbidden = Leaver()});
    }

    static bool OnShareSuccess(const Reply& reply, const Ref<GangSharePanel>& panel) {
        const bool bIsPaid = reply.ResultCode() == ShareMoneyReply::PAID;
        if (!bIsPaid && reply.ResultCode() != ShareMoneyReply::MEMBER_GONE) return false;
        // Booked first, as StartAfresh reads the members from MyGang(). After a payment the page
        // stays; when a member has gone the pages may have shifted, so the list goes back to the
        // first.
        BookGang(reply);
        if (panel) panel->StartAfresh(bIsPaid ? panel->Pages->CurrentPage() : 0);
        ShowOutcome(bIsPaid ? GoodNews(PopupKeys::GangShareMoneySuccess) : PopupKeys::GangShareMoneyExeErrorNoMember);
        if (bIsPaid) SoundManager::PlayOneShotSFX(Sounds::BankOperation);
        return true;
    }

    Ref<PagedList> Pages;
    Ref<Object> PageControls;
    Ref<TextComponent> CapitalMoneyText, TotalShareText;
    std::vector<Ref<TextComponent>> NameTexts;
    std::vector<Ref<InputField>> AmountInputs;

    // The members as they were when it opened, so that a refresh cannot move an amount to another.
    std::vector<Payee> Payees;
};
REGISTER_COMPONENT(GangSharePanel);

}  // namespace
}  // namespace game
