#include <memory>

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/BankHold.h"
#include "game/account/calls/Booking.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/crime/CrimeSettlement.h"
#include "game/crime/Interludes.h"
#include "game/frame/Utility.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/text/TimeText.h"
#include "game/frame/world/Interactable.h"
#include "game/map/Map.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "rules/crime/Museum.h"
#include "strings/API.h"
#include "strings/Formats.h"
#include "strings/Popup.h"
#include "strings/Sounds.h"

namespace game {
namespace {

const ReplyLadder THEFT_LADDER{
    .Function = API::AutoSteal,
    .Errors = {PopupKeys::AutoStealError, PopupKeys::AutoStealExeError, PopupKeys::AutoStealExeErrorReturnInt,
               PopupKeys::AutoStealExeErrorReturnJson, PopupKeys::AutoStealExeErrorReturnJsonInt,
               PopupKeys::AutoStealExeErrorReturnJsonIntParse},
    .Codes = {{0, PopupKeys::AutoStealExeErrorParams, EReport::Bug},
              {1, PopupKeys::AutoStealExeErrorWrongParams, EReport::Bug},
              {2, PopupKeys::AutoStealExeErrorType, EReport::Bug},
              {3, PopupKeys::AutoStealExeErrorIndex, EReport::Bug},
              {4, PopupKeys::AutoStealExeErrorAlreadyStolen, EReport::Bug}},
    .bReadsPenalty = true};

const Valuable_Json& ValuableAt(int index) {
    return Account().AutoCrimes.Museum.Valuables.at(index);
}

void CloseMuseumFor(TimeSpan cooldown) {
    BookCooldown(Account().NextTimes.Museum, cooldown, Notifications::MUSEUM);
}

bool TakeOverCooldown(const Reply& reply) {
    const auto remaining = reply.Duration(JsonKeys::Time);
    if (!remaining) return false;
    CloseMuseumFor(*remaining);
    GameManager::Instance->CurrentPlace->RefreshHints();
    ShowOutcome(PopupKeys::AutoStealExeErrorTime, {}, {GetCountdownText(*remaining, ECountdownStyle::MinutesSeconds)});
    return true;
}

// The theft takes as long as its sound.
bool PlayTheft(const Reply& reply, int index) {
    const auto result = ReadCrimeResult(reply);
    if (!result) return false;
    if (IsWin(*result)) Utility::AddNthBit(Account().MuseumLoot, index);
    CloseMuseumFor(Account().CooldownTimes.Museum);

    UIManager::BlackScreen();
    PlayMuseumExit(index);
    SoundManager::StopMusic(false);
    const std::string_view sound = Account().ForGender(Sounds::MaleLoot, Sounds::FemaleLoot);
    const auto settle = [reply, worth = ValuableAt(index).Worth, untilThen = std::make_shared<BankHold>()] {
        GameManager::Instance->CurrentMap->OnAutoStealMuseum();
        SettleCrime(reply, worth);
    };
    GameManager::Instance->PlaySFXCallback(sound, false, settle);
    return true;
}

// A valuable on display, with what it is worth and the odds. One tap, and the server decides.
class AutoSteal : public Component, public IInteractable, public IPlacePart {
public:
    void Initialize(Action onReady) override {
        const AccountManager& account = Account();
        const Valuable_Json& valuable = ValuableAt(LootIndex);
        const float chance = TheftChance(account.AutoCrimes.Museum, valuable, account.Experience);
        MoneyText->SetText(Format(Formats::Money, valuable.Worth));
        ChanceText->UpdateParameters({Format(Formats::Percent, chance)});
        Owner().SetActive(!Utility::CheckNthBit(account.MuseumLoot, LootIndex));
        onReady();
    }

    void OnClick(const TapHit&) override {
        if (Account().NextTimes.Museum > Time::Now()) return;
        const auto onReply = [index = LootIndex](const Reply& reply) {
            return reply.Has(JsonKeys::Result) ? PlayTheft(reply, index) : TakeOverCooldown(reply);
        };
        THEFT_LADDER.Send({{"Type", EInstantCrimeType::Museum}, {"Index", LootIndex}}, onReply);
    }

    void Describe(Fields& fields) override { FIELDS(LootIndex, MoneyText, ChanceText); }

private:
    // The valuable's place in the title data, and its bit in the account's `MuseumLoot`.
    int LootIndex = 0;
    Ref<TextComponent> MoneyText;
    Ref<LocalizedText> ChanceText;
};
REGISTER_COMPONENT(AutoSteal);

}  // namespace
}  // namespace game
