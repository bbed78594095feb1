/*
 * Runs the container screen, from choosing a kind to collecting what was in it. OnClick_Open may
 * first ask about missing room, then Request sends the order; a good reply is booked to the
 * account by BookDrops and after that presented by ShowDrops. The pile in the world lays out the
 * props and reports back through OnCollectedAll, after which the one button leads back to the
 * selection. Booking does not need the screen, so a reply that comes after it has closed still
 * counts.
 */
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/Storage.h"
#include "game/account/ads/AdManager.h"
#include "game/account/calls/Booking.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/ui/Menu.h"
#include "game/stage/tutorial/TutorialManager.h"
#include "game/stage/ui/UIManager.h"
#include "game/trading/port/Container.h"
#include "game/trading/port/ContainerCard.h"
#include "game/trading/port/ContainerOdds.h"
#include "game/trading/port/ContainerPurchase.h"
#include "rules/Limits.h"
#include "strings/API.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr std::string_view COLLECT_ALL = "collect_all";
constexpr std::string_view CONTINUE = "continue";

const ReplyLadder OPEN_LADDER{
    .Function = API::OpenContainer,
    .Errors = {PopupKeys::OpenContainerError, PopupKeys::OpenContainerExeError,
               PopupKeys::OpenContainerExeErrorReturnInt, PopupKeys::OpenContainerExeErrorReturnJson},
    .Codes = {{0, PopupKeys::OpenContainerExeErrorParams, EReport::Bug},
              {1, PopupKeys::OpenContainerExeErrorWrongParams, EReport::Bug},
              {2, PopupKeys::OpenContainerExeErrorWrongItemID, EReport::Bug},
              {3, PopupKeys::OpenContainerExeErrorKeys, EReport::BugWithResult},
              {4, PopupKeys::OpenContainerExeErrorWrongKeys, EReport::BugWithResult},
              {6, PopupKeys::OpenContainerExeErrorWrongItem, EReport::Bug},
              {7, PopupKeys::OpenContainerExeErrorNoItems, EReport::Bug}}};

// What to ask before opening, when a car or a weapon would have to be sold for want of room.
std::optional<std::string_view> RoomQuestion() {
    // Both are read up front, because the case in which both are full has a question of its own
    // and must be tested first.
    const bool bGarageIsFull = Storage::Garage().IsFull();
    const bool bArmoryIsFull = Storage::Armory().IsFull();
    if (bGarageIsFull && bArmoryIsFull) return PopupKeys::OpenContainerGarageFullArmoryFull;
    if (bGarageIsFull) return PopupKeys::OpenContainerGarageFull;
    if (bArmoryIsFull) return PopupKeys::OpenContainerArmoryFull;
    return std::nullopt;
}

// Used after an opening, with the account's usual length, and after a refusal, with the time the
// server says is left.
void StartBlueCooldown(TimeSpan time) {
    BookCooldown(Account().NextTimes.BlueContainer, time, Notifications::BLUE_CONTAINER);
}

// Does nothing when the player has no stack of this kind.
void RemoveOne(EContainer kind) {
    if (const std::string* stack = FindByID(Account().MyLootBoxes_SortedByItemID, IDOf(kind)))
        Account().RemoveLootBox(*stack);
}

// The free container costs its cooldown, the others one from the stack. Both are settled before
// the contents are added.
void BookDrops(EContainer kind, const Drops_Json& drops) {
    AccountManager& account = Account();
    if (kind == EContainer::Blue) {
        StartBlueCooldown(account.CooldownTimes.BlueContainer);
    } else {
        RemoveOne(kind);
    }
    // Without an instance ID there is no car to add; what a sold one brought comes in through
    // MoneySold.
    if (const auto& car = drops.Car; car.ID && car.InstanceID) account.NewVehicle(*car.ID, *car.InstanceID);
    if (const auto& gun = drops.Weapon; gun.ID && gun.InstanceID) account.NewWeapon(*gun.ID, *gun.InstanceID);
    account.UpdateMoney(SaturatingAdd(drops.Money, drops.MoneySold));
    account.UpdateCoins(drops.Coins);
    // The daily job counts the money found, not the proceeds of sold items. With 3,000 found and
    // 2,000 from a sale, the balance gains 5,000 and the job 3,000.
    account.DailyJobProgresses.Update(EDailyJobType::Money, drops.Money);
}

// The container screen: the three kinds side by side, and one button while a drop is laid out.
class ContainerUI : public OpenedScreen {
public:
    void Describe(Fields& fields) override;

private:
    void Initialize() override { ShowSelection(); }
    void OnClick_Open(EContainer kind);
    void OnClick_Buy(EContainer kind);
    void OnClick_Info(EContainer kind);
    void OnClick_CollectAll_Continue();

    void OpenAfterAd();
    void Request(EContainer kind, const Arguments& arguments);
    void ShowDrops(EContainer kind, const Drops_Json& drops);
    void OnCollectedAll();
    void ShowSelection();
    void ResetUI();
    // Relies on a Container sitting on the object that owns IngameUI, as the result is
    // dereferenced unchecked.
    Container& Pile() const { return *IngameUI->Owner().Find<Container>(); }

    Ref<Menu> Selection;
    std::vector<Ref<ContainerCard>> Cards;
    // Shows a new player the way on, once the free container is gone.
    Ref<Object> BackHint;
    Ref<ContainerPurchase> Buy;
    Ref<ContainerOdds> Info;
    Ref<Object> Open;
    Ref<LocalizedText> CollectAllContinueText;
    // What the container held, for as long as the player likes to read it.
    Ref<Object> Haul;
    Ref<TextComponent> HaulText;

    // Decides what the one button does: collect the rest, or go back to the selection.
    bool bIsAllCollected = false;
};

void ContainerUI::ShowSelection() {
    Haul->SetActive(false);
    Open->SetActive(false);
    Selection->Owner().SetActive(true);
    Selection->Show();
    ResetUI();
}

// Brings the cards in line with the account and closes the purchase panel, so it has to run after
// the account has changed.
void ContainerUI::ResetUI() {
    Buy->Owner().SetActive(false);
    for (const auto& card : Cards) card->Refresh();
    // Needs both an unfinished tutorial and a free container that is not ready.
    BackHint->SetActive(!TutorialManager::IsCompleted() && !CanOpen(EContainer::Blue));
}

void ContainerUI::OnClick_Buy(EContainer kind) {
    Buy->Show(kind);
    SoundManager::PlayOneShotSFX(Sounds::Select);
}

void ContainerUI::OnClick_Info(EContainer kind) {
    Info->Show(kind);
    SoundManager::PlayOneShotSFX(Sounds::Select);
}

void ContainerUI::OnClick_Open(EContainer kind) {
    // Asked again at the click, as the button shows the state of the last refresh.
    if (!CanOpen(kind)) return;
    const Action openAtOnce = Bound(this, [this, kind] { Request(kind, {{"ID", IDOf(kind)}}); });
    const auto question = RoomQuestion();
    if (!question) return openAtOnce();
    // When there is a question, agreeing to it opens a bought kind at once but takes the free one
    // through an ad first.
    AskFirst(*question, kind == EContainer::Blue ? Action(Bound(this, &ContainerUI::OpenAfterAd)) : openAtOnce);
}

void ContainerUI::OpenAfterAd() {
    const auto onReward = [this](const AdReward& reward) {
        // The reward's amount and type go along with the request, which is otherwise the same as
        // without an ad.
        Request(EContainer::Blue, {{"ID", IDOf(EContainer::Blue)}, {"Key1", reward.Amount}, {"Key2", reward.Type}});
    };
    AdManager::Singleton->ShowAd(ERewardedAdType::BlueContainer, Bound(this, onReward), {}, UIManager::HideLoading);
}

void ContainerUI::Request(EContainer kind, const Arguments& arguments) {
    // Holds a Ref and tests it before each use, since the screen may be gone by the time the
    // server answers.
    OPEN_LADDER.Send(arguments, [screen = Ref(this), kind](const Reply& reply) {
        if (reply.Has(JsonKeys::Money)) {
            const auto drops = reply.As<Drops_Json>();
            // A reply that has money but cannot be read as a drop is not booked, and is handed
            // back to the ladder.
            if (!drops) return false;
            // Booked before it is shown: the pile restarts its wait for the free container and
            // needs the new cooldown in place.
            BookDrops(kind, *drops);
            UIManager::HideLoading();
            if (screen) screen->ShowDrops(kind, *drops);
            return true;
        }
        // The server says the free container is not ready yet. Its remaining time replaces the
        // local one, and the pile then waits anew. In the next case it knows of no such container,
        // so the local ones are removed until the count is zero.
        if (const auto remaining = reply.Duration(JsonKeys::Time)) {
            StartBlueCooldown(*remaining);
            if (screen) screen->Pile().StartTimer();
            ShowOutcome(PopupKeys::OpenContainerExeErrorTime);
        } else if (reply.Code() == NO_CONTAINER) {
            while (Account().CountLootBoxes(IDOf(kind)) > 0) RemoveOne(kind);
            ShowOutcome(PopupKeys::OpenContainerExeErrorNoContainer);
        } else {
            return false;
        }
        // Both refusals have changed the account, so the cards are drawn again.
        if (screen) screen->ResetUI();
        return true;
    });
}

void ContainerUI::ShowDrops(EContainer kind, const Drops_Json& drops) {
    Pile().OpenContainer(kind, drops, Bound(this, &ContainerUI::OnCollectedAll));
    Selection->Owner().SetActive(false);
    Open->SetActive(true);
    CollectAllContinueText->Show(COLLECT_ALL);
    HaulText->SetText(ListDrops(drops));
    // Cleared for each drop, or the button would still act as it did at the end of the last one.
    bIsAllCollected = false;
}

// Reached from the tap on the last prop or straight from the button, and in both cases the next
// press continues.
void ContainerUI::OnCollectedAll() {
    CollectAllContinueText->Show(CONTINUE);
    Haul->SetActive(true);
    bIsAllCollected = true;
}

void ContainerUI::OnClick_CollectAll_Continue() {
    if (!bIsAllCollected) {
        Pile().OnCollectAll();
        // Called directly, because collecting all at once does not run the callback given to the
        // pile.
        return OnCollectedAll();
    }
    // The pile puts the props away and moves the camera back before the selection reappears.
    Pile().OnCollected();
    ShowSelection();
    SoundManager::PlayOneShotSFX(Sounds::Select);
}

void ContainerUI::Describe(Fields& fields) {
    OpenedScreen::Describe(fields);
    FIELDS(Selection, Cards, BackHint, Buy, Info, Open, CollectAllContinueText, Haul, HaulText);
    HANDLERS(OnClick_Open, OnClick_Buy, OnClick_Info, OnClick_CollectAll_Continue, ResetUI);
}
REGISTER_COMPONENT(ContainerUI);

}  // namespace
}  // namespace game
