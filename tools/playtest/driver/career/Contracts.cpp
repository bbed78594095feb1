// Hitman jobs, attacks on other players, and the range.

#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "local/LocalServer.h"
#include "playtest/driver/career/Pursuits.h"
#include "rules/computer/Tracker.h"
#include "strings/Places.h"

namespace playtest {
namespace {

using namespace game;

// The stand-in knows at once whom to shoot. A person has to wait for the clues, and search the windows.
constexpr int SEARCH_SECONDS = 90;
// A loser loses all their cash, so the player starts no fight with more than this for each level.
constexpr int64_t CASH_AT_RISK = 1500;
// They look at so many names, for the strongest who is this far beneath them.
constexpr int NAMES_BROWSED = 12;
constexpr int LEVELS_BENEATH = 2;
// Enough for any fee of the tracker's.
constexpr int64_t TRACKING_MONEY = 2000;

template <EMessageType TYPE, EDifficulty GRADE = EDifficulty::Easy>
std::optional<int> RowOfOffer() {
    // The result is the position among all messages, accepted ones included, because AnswerOffer
    // puts it into the name of the button to tap.
    const auto& offers = Account().ComputerInbox.Messages;
    const auto found = std::ranges::find_if(offers, [](const Message_Json& offer) {
        return offer.Type == TYPE && offer.Difficulty == GRADE && !offer.bIsAccepted;
    });
    return found == offers.end() ? std::nullopt : std::optional<int>(found - offers.begin());
}

// Health must be above half, so 50 of 100 is too little and 51 will do. One loaded weapon is
// enough, and an empty slot counts as unloaded.
bool IsArmed() {
    const auto isLoaded = [](const EquipmentSlot& slot) {
        return slot && Account().MyWeapons.at(*slot).CurrentAmmo > 0;
    };
    return 2 * Account().HealthPoints > Account().GetMaxHealthPoints() &&
           (isLoaded(Account().CurrentWeapons.Primary) || isLoaded(Account().CurrentWeapons.Secondary));
}

bool DaresToFight() {
    // At level 10 the player fights with up to 15,000 in cash. Money in the bank does not count.
    return IsArmed() && Account().Money.Cash <= CASH_AT_RISK * Account().Level;
}

void UseComputer(Session& session, std::string_view steps) {
    Do(session, "tap GoInside\n tap Computer\n wait 1\n{}\n tap Shutdown\n tap GoOutside", steps);
}

// The answer must match the text on the screen to the letter, as it is found by that text.
void AnswerOffer(Session& session, int row, std::string_view answer) {
    UseComputer(session, fmt::format("tap Message{}\n tap text \"{}\"\n wait 2", row, answer));
}

// At home, or in the hospital.
void AwaitReturn(Session& session) {
    const auto place = [] { return GameManager::Instance->CurrentPlace; };
    // CurrentPlace can be null on the way, so it is tested before its name is read. The fight
    // itself takes place in PlaceCircle, and any other place means that it is over.
    session.Until("the way back", [&] { return place() && place()->PlaceName != Places::PlaceCircle; });
    session.Run(fmt::format("at {}", place()->PlaceName));
}

template <EDifficulty GRADE>
bool HasJob() {
    // An easy job is done through the sniper's scope and asks for neither health nor a loaded
    // weapon. The others end in a raid.
    return RowOfOffer<EMessageType::HitmanJob, GRADE>() && (GRADE == EDifficulty::Easy || IsArmed());
}

template <EDifficulty GRADE>
void DoJob(Session& session) {
    // Relies on HasJob having just found the offer, as an empty row is dereferenced here.
    AnswerOffer(session, *RowOfOffer<EMessageType::HitmanJob, GRADE>(), "Consider it done.");
    Do(session, "tap Exit\n tap HitmanJobIcon");
    if (GRADE == EDifficulty::Easy) {
        Do(session, "until HitmanJobSniperUI\n wait 1\n tap OpenScope\n skip {}\n sight target\n tap Fire",
           SEARCH_SECONDS);
    } else {
        // A raid needs every frame. The next visit sets the usual stride again.
        session.SetStride(1);
        Do(session, "tap Yes\n until HitmanJobRaidUI\n wait 1\n raid");
    }
    Do(session, "tap Continue");
    AwaitReturn(session);
}

void Attack(Session& session, std::string_view icon) {
    Do(session, "tap Exit\n tap {}\n tap Yes\n until OK\n tap OK", icon);
    AwaitReturn(session);
}

bool HasTipOff() {
    return RowOfOffer<EMessageType::PlayerLocation>().has_value();
}

void AnswerTipOff(Session& session) {
    // Decided once, before the answer, so that what is said and what is done agree.
    const bool bGoes = DaresToFight();
    AnswerOffer(session, *RowOfOffer<EMessageType::PlayerLocation>(), bGoes ? "Send it." : "Not my fight.");
    if (bGoes) Attack(session, "PlayerLocationIcon");
}

ETrackingPhase PhaseOfDeal() {
    // Without a deal the phase counts as over, which lets WantsTarget start a new one.
    const VIVUVInbox_Json& deal = Account().ComputerVIVUV;
    return deal.State == EVIVUVState::Deal ? GetTrackingPhase(deal.EndTime, Time::Now(), Account())
                                           : ETrackingPhase::Over;
}

bool WantsTarget() {
    // Whoever would not dare to attack does not pay for the tracking either. IsVictimFound asks
    // again, since the cash may have grown in the meantime.
    return Account().Level >= Account().LevelLimits.Murder && PhaseOfDeal() == ETrackingPhase::Over && DaresToFight() &&
           Account().GetTotalMoney() >= TRACKING_MONEY;
}

// Stands in for a look through the leaderboards. Empty if nobody will do.
std::string ChooseVictim(Session& session) {
    // At level 20 the strongest allowed is 18. Close to the level where murder is unlocked, that
    // level is the limit instead: at level 6, with murder from 5, it is 5 and not 4.
    const int strongest = std::max(Account().Level - LEVELS_BENEATH, Account().LevelLimits.Murder);
    std::pair<int, std::string> choice;
    session.Server().Edit(session.PlayerID(), [&](server::Call& call) {
        for (int browsed = 0; browsed < NAMES_BROWSED; ++browsed) {
            const auto id = call.Data.Records.PickOtherPlayer(call.Player.ID, call.Luck.Bits(), call.Now);
            const server::Player* other = id ? call.World.FindPlayer(*id) : nullptr;
            const int level = other ? call.Tuning.GetLevel(other->Experience) : 0;
            // The choice starts at level 0, so a pick that finds nobody never wins. Among equals
            // the first one seen stays.
            if (level > choice.first && level <= strongest) choice = {level, other->Name};
        }
    });
    return choice.second;
}

void HaveVictimTracked(Session& session) {
    const std::string name = ChooseVictim(session);
    // The visit still counts as a turn, and the round has already moved on, so a lack of victims
    // does not hold up the other activities.
    if (name.empty()) return;
    // Only a gang member is asked about sharing. The text ends with a line break of its own, so
    // that it can be left out without leaving an empty step.
    const auto sharing = Account().MyGang ? "tap text \"Deal.\"\n tap text \"Nobody. This is personal.\"\n" : "";
    UseComputer(session,
                fmt::format("tap Inbox/VIVUV\n tap text \"I need someone found.\"\n tap FreeTextInput\n type {}\n"
                            "key Return\n{}tap text \"I'll pay with money.\"\n until text \"Results in\"",
                            name, sharing));
}

// With time enough left to get there.
bool IsVictimFound() {
    return PhaseOfDeal() == ETrackingPhase::Found && Account().ComputerVIVUV.EndTime > Time::Now() + 2min &&
           DaresToFight();
}

void PractiseAtRange(Session& session) {
    session.SetStride(2);
    Do(session, "tap Practice\n tap Start\n practise\n tap Done\n until CardSelectionUI");
}

}  // namespace

std::vector<Pursuit> Contracts() {
    using enum EDifficulty;
    // The order is the priority, as the career takes the first errand that is ready. A victim who
    // was found comes first because the deal runs out, then the jobs from the hardest down.
    return {{"attack", {}, IsVictimFound, [](Session& session) { Attack(session, "TargetIcon"); }},
            {"insane job", Places::Safehouse, HasJob<Insane>, DoJob<Insane>},
            {"hard job", Places::Safehouse, HasJob<Hard>, DoJob<Hard>},
            {"medium job", Places::Safehouse, HasJob<Medium>, DoJob<Medium>},
            {"easy job", Places::Safehouse, HasJob<Easy>, DoJob<Easy>},
            {"tip-off", Places::Safehouse, HasTipOff, AnswerTipOff}};
}

std::vector<Pursuit> Gunplay() {
    // Finding a victim takes one turn and attacking them a later one, from Contracts. Both are
    // called "attack", so the fee and the loot end up in the same row of the ledger.
    return {{"attack", Places::Safehouse, WantsTarget, HaveVictimTracked},
            {"range", Places::ShootingRange, IsDue<&NextTime::ShootingRange>, PractiseAtRange}};
}

}  // namespace playtest
