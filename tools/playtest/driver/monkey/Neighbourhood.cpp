/*
 * Gives the monkey's player some company, by ordinary calls from the neighbours and by direct
 * edits of the server's records. MoveIn sets the street up once. After that Meddle draws one deed
 * at random and compares the player's books before and after it, while TendHeist keeps an
 * accomplice coming and going over the relay. The deeds ignore what Ask returns, so a refusal is a
 * normal outcome and a deed need not check first whether it is possible. Every draw comes from
 * Dice, which is seeded by the caller.
 */
#include "playtest/driver/monkey/Neighbourhood.h"

#include "game/account/AccountManager.h"
#include "game/frame/network/Network.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "local/LocalServer.h"
#include "playtest/driver/Step.h"
#include "playtest/driver/Wire.h"
#include "rules/Requests.h"
#include "rules/combat/Attacks.h"
#include "rules/gang/Gangs.h"
#include "server/functions/gang/Roster.h"
#include "server/steps/Marriage.h"
#include "strings/API.h"
#include "strings/Popup.h"

namespace playtest {
namespace {

using namespace game;

// Bounds every sum that is drawn below, and is also what Pay puts into the payer's bank.
constexpr int LARGEST_SUM = 40'000;
constexpr size_t MOST_OFFERS = 3;
constexpr std::string_view OFFERS[] = {"easy", "medium", "hard", "insane", "Ida"};
constexpr int GANG_FUNDS = 1'000'000;

// The chances of each, whenever the crew is tended.
constexpr float JOINS = 0.3f;
// These count per call of TendHeist: 0.02 is about once in 50 calls with the accomplice in a room,
// and 0.002 about once in 500.
constexpr float CHATS = 0.02f;
constexpr float KICKS = 0.002f;
constexpr float HANGS_UP = 0.002f;

// {key: [entry]}, as the functions take their lists.
template <class Entry>
Json ListOfOne(std::string_view key, Entry entry) {
    // The functions want the list wrapped once more under the argument's own name, so Share sends
    // {"Shares": {"Shares": [share]}} and PostBounty sends {"BountyList": {"List": [bounty]}}.
    return JsonObject({{key, std::vector{entry}}});
}

std::string BooksOf(const server::Player& player) {
    return ToText(JsonObject({{"Cash", player.Money.Cash},
                              {"Safe", player.Money.Safe},
                              {"Bank", player.Bank},
                              {"Items", player.Inventory}}));
}

}  // namespace

bool Neighbourhood::HasMovedIn(Session& session) {
    // MoveIn creates all four together, so the first stands for the rest.
    return session.Server().Stored().Accounts.FindByDisplayName(NAMES.front()).has_value();
}

void Neighbourhood::MoveIn(Session& session) {
    for (const std::string_view name : NAMES) {
        // The ending decides: Vera and Ida are female, Boris and Otto male. Wed needs a partner of
        // the other gender, and this way there are two for either.
        Neighbour::MoveIn(session, std::string(name), name.ends_with('a') ? EGender::Female : EGender::Male);
    }
    session.Run(fmt::format("for {} gang {} level {} safe {} with {}", NAMES.front(), GANG, MAX_GANG_LEVEL, GANG_FUNDS,
                            NAMES.back()));
    // Built only now, because each Neighbour looks up its ID by name and needs the account to be
    // there.
    Neighbourhood street(session, session.Options.Seed);
    street.Wed();
    street.Recruit();
    // Each call adds one offer at most, so an empty inbox takes three calls to fill.
    for (size_t i = 0; i < MOST_OFFERS; ++i) street.Offer();
}

Neighbourhood::Neighbourhood(Session& session, uint64_t seed) : Game(session), Dice(seed) {
    for (const std::string_view name : NAMES) People.emplace_back(session, std::string(name));
}

std::string_view Neighbourhood::Meddle() {
    using Self = Neighbourhood;
    // What opens doors is listed more often than what shuts them.
    static constexpr std::pair<std::string_view, void (Self::*)()> DEEDS[] = {
        {"attack", &Self::Attack},   {"pay", &Self::Pay},         {"propose", &Self::Propose},  {"wed", &Self::Wed},
        {"divorce", &Self::Divorce}, {"track", &Self::Track},     {"offer", &Self::Offer},      {"offer", &Self::Offer},
        {"offer", &Self::Offer},     {"recruit", &Self::Recruit}, {"recruit", &Self::Recruit},  {"apply", &Self::Apply},
        {"kick", &Self::Kick},       {"leave", &Self::Leave},     {"promote", &Self::Promote},  {"share", &Self::Share},
        {"donate", &Self::Donate},   {"build", &Self::Build},     {"bounty", &Self::PostBounty}};

    // The table has 19 entries, three of them "offer" and two "recruit", so repeating a line is
    // how to make a deed likelier.
    const auto& [name, deed] = Dice.Pick(DEEDS);
    // Taken right around the deed, so that what the player earns or spends between two deeds does
    // not count as meddling.
    const std::string books = BooksOf(Player());
    (this->*deed)();
    // Once set it stays set: a later deed that changes nothing must not hide an earlier one that
    // did.
    bHaveTouchedBooks |= BooksOf(Player()) != books;
    return name;
}

void Neighbourhood::TendHeist() {
    // Comes before React, so that an accomplice is dropped rather than asked to act when the
    // player has no relay connection.
    if (!Network::Instance || !Relay().IsConnected()) return Crew.reset();
    if (Crew) Crew->React();
    if (Crew && Crew->IsInRoom()) {
        if (Dice.Chance(CHATS)) Crew->Chat("<b>Ready</b> when {0} are");
        if (Dice.Chance(KICKS)) Crew->KickDriver();
        // It also gives up its own room when the player has opened one.
        const bool bIsWanted = Relay().IsMasterClient() && Relay().Players().size() == 1;
        // The player is alone in a room of their own here, so the accomplice must be in a
        // different one. Dropping it lets a later call send it to the player's room.
        if (Dice.Chance(HANGS_UP) || bIsWanted) Crew.reset();
    } else if (Dice.Chance(JOINS)) {
        // Also reached when there is an accomplice that is in no room, whether still on its way or
        // stuck. It is then replaced by a new one, which starts afresh.
        Crew.emplace(Game, Anyone());
        Relay().IsInRoom() ? Crew->JoinRoomOf(Player().Name) : Crew->OpenRoom();
    }
}

void Neighbourhood::Attack() {
    const Neighbour& attacker = Anyone();
    attacker.Recover();
    // Has to follow Recover, which clears VIVUV. The deal it writes names the player and runs for
    // a minute from the server's present time, so the attack must be asked for at once.
    Game.Server().Edit(attacker.ID(), [this](server::Call& call) {
        call.Player.VIVUV = {.State = EVIVUVState::Deal, .ID = Game.PlayerID(), .EndTime = call.Now + 1min};
    });
    attacker.Ask(API::AttackPlayer, {{"Type", ECircleType::Target}});
}

void Neighbourhood::Pay() {
    const Neighbour& payer = Anyone();
    // Recover leaves the bank at whatever a veteran has, so the balance is set here to the most
    // that can be drawn. The amount itself can then never exceed it.
    Game.Server().Edit(payer.ID(), [](server::Call& call) { call.Player.Bank = LARGEST_SUM; });
    payer.Ask(API::TransferMoney,
              {{"ID", Game.PlayerID()}, {"Amount", Dice.Range(0, LARGEST_SUM)}, {"Password", Neighbour::PIN}});
}

void Neighbourhood::Propose() {
    const Neighbour& suitor = Anyone();
    const ConcludedRequest answer{Game.PlayerID(), {}, ERequestStatus::Accept};
    // Accepts a proposal that the player may have made, and then makes one of its own. Whichever
    // does not apply is refused, and that does no harm.
    suitor.Ask(API::UpdateProposals, {{"Proposals", ListOfOne("Proposals", answer)}});
    suitor.Ask(API::Propose, {{"ID", Game.PlayerID()}});
}

// As if the player had proposed long ago.
void Neighbourhood::Wed() {
    Game.Server().Edit(Game.PlayerID(), [this](server::Call& call) {
        // A direct edit skips the checks of the real call, so the level limit has to be tested
        // here.
        if (call.Level() < call.Tuning.LevelLimits.Marriage) return;
        for (const Neighbour& each : People) {
            server::Player& other = *call.World.FindPlayer(each.ID());
            // Tested anew for each neighbour, so that the player is married once at most. A male
            // player gets Vera if she is free and otherwise Ida; a female one gets Boris before
            // Otto.
            if (!call.Player.Married && !other.Married && other.Gender != call.Player.Gender)
                server::Marry(call, call.Player, other);
        }
    });
}

void Neighbourhood::Divorce() {
    // Whoever is the player's partner is among those asked, so there is no need to find out which
    // one it is.
    for (const Neighbour& each : People) each.Ask(API::Divorce);
}

void Neighbourhood::Track() {
    const Neighbour& client = Anyone();
    client.Recover();
    // Asks first and deals afterwards, since the deal concerns the target just asked for. The
    // player is named outright a third of the time; otherwise the draw may even fall on the client
    // itself.
    client.Ask(API::VIVUVAskTarget, {{"ID", Dice.Chance(1.f / 3) ? Game.PlayerID() : Anyone().ID()}});
    const auto share = Dice.Chance(1.f / 2) ? EShareInfoType::Gang : EShareInfoType::Partner;
    client.Ask(API::VIVUVTargetDeal, {{"PaymentMethod", EPaymentMethod::Money}, {"Share", share}});
}

// This one changes the game's own inbox too, which must not happen under an open screen.
void Neighbourhood::Offer() {
    const GameManager& director = *GameManager::Instance;
    // Without a place, during a gameplay or while input is blocked, the deed is skipped
    // altogether.
    if (!director.CurrentPlace || director.CurrentGameplay || UIManager::IsBlockingInput()) return;
    auto& inGame = Account().ComputerInbox.Messages;
    if (inGame.size() >= MOST_OFFERS) {
        const auto isUnanswered = [](const Message_Json& offer) { return !offer.bIsAccepted; };
        // Removed from the game's inbox and from the server's by the same test, so that the two
        // still agree. With three offers of which one is accepted, two go, and the new one makes
        // two.
        std::erase_if(inGame, isUnanswered);
        Game.Server().Edit(Game.PlayerID(),
                           [&](server::Call& call) { std::erase_if(call.Player.Inbox.Messages, isUnanswered); });
    }
    // Still full when all of them have been accepted. Those are kept, and nothing is added.
    if (inGame.size() >= MOST_OFFERS) return;
    Game.Run(fmt::format("offer {} {}", Dice.Pick(OFFERS), Dice.Chance(2.f / 3) ? "accepted" : ""));
}

// As if the player had applied long ago.
void Neighbourhood::Recruit() {
    const Neighbour& founder = People.front();
    founder.Recover();
    // Asked for every time: it founds the gang anew if it has gone, and is refused while the
    // founder still has one.
    founder.Ask(API::CreateGang, {{"Name", GANG}, {"PaymentMethod", EPaymentMethod::Money}});
    Game.Server().Edit(Game.PlayerID(), [](server::Call& call) {
        if (call.Level() < call.Tuning.LevelLimits.Gang) return;
        server::Gang* gang = call.World.FindGang(GANG);
        // Enlist is called directly, so what an application would have to meet is tested here: no
        // gang yet, a gang to join, and a free place in it.
        if (call.Player.Gang || !gang || server::FreePlaces(call, *gang) == 0) return;
        server::Enlist(call.World, call.Player, *gang);
        // The member's entry exists only after Enlist. Full permissions open every gang function
        // to the player.
        gang->FindMember(call.Player.ID)->Permissions = static_cast<int>(EGangPermissions::All);
    });
}

void Neighbourhood::Apply() {
    // Applies to the player's own gang if there is one, so that the player may find a request to
    // answer, and otherwise to the Wolves.
    Anyone().Ask(API::GangSendRequest, {{"Name", Player().Gang.value_or(std::string(GANG))}});
}

void Neighbourhood::Kick() {
    Boss().Ask(API::GangKickMember, {{"ID", Dice.Chance(1.f / 2) ? Game.PlayerID() : Anyone().ID()}});
}

void Neighbourhood::Leave() {
    Anyone().Ask(API::LeaveGang);
}

void Neighbourhood::Promote() {
    const int all = static_cast<int>(EGangPermissions::All);
    // Half the time the player gets every permission, and otherwise a number between none and all,
    // which may be any mixture of them. The role is an index into GANG_ROLES.
    const UpdateMember update{Game.PlayerID(), Dice.Chance(1.f / 2) ? all : Dice.Range(0, all), Dice.Index(GANG_ROLES)};
    Boss().Ask(API::GangUpdateMembers, {{"Members", ListOfOne("Members", update)}});
}

void Neighbourhood::Share() {
    const GangShare_Json share{Game.PlayerID(), Dice.Range(0, LARGEST_SUM)};
    Boss().Ask(API::GangShareMoney, {{"Shares", ListOfOne("Shares", share)}});
}

void Neighbourhood::Donate() {
    Anyone().Ask(API::Donate, {{"Amount", Dice.Range(0, LARGEST_SUM)}});
}

void Neighbourhood::Build() {
    Boss().Ask(Dice.Chance(1.f / 2) ? API::GangUpgradeHQ : API::GangUpgradeSafe);
}

void Neighbourhood::PostBounty() {
    const BountyItem_Json bounty{.ID = Anyone().ID(), .Bounty = Dice.Range(0, LARGEST_SUM)};
    Boss().Ask(API::GangBountyList, {{"BountyList", ListOfOne("List", bounty)}});
}

const Neighbour& Neighbourhood::Boss() {
    std::string leaderID;
    Game.Server().Edit(Game.PlayerID(), [&](server::Call& call) {
        // The first member in the list is the leader. It is looked up on each call, because kicks
        // and departures can change who that is.
        if (const server::Gang* gang = call.World.FindGangOf(call.Player)) leaderID = gang->Members.Members.front().ID;
    });
    const auto boss = std::ranges::find(People, leaderID, &Neighbour::ID);
    return boss == People.end() ? Anyone() : *boss;
}

server::Player Neighbourhood::Player() {
    return Game.Server().Read(Game.PlayerID());
}

PLAYTEST_STEP(Neighbours, "neighbours",
              "Moves in four players who meddle with every later monkey; gives the player a partner, a gang and "
              "offers; and restarts.") {
    // Writes to the server behind the running game's back, so the restart has to come last: the
    // game takes in its new partner and gang when it logs in again.
    Neighbourhood::MoveIn(session);
    // A proposal can lapse, and a leader leave the gang to the very member whose role is being changed.
    for (const auto popup : {PopupKeys::MarriageExeErrorNoProposal, PopupKeys::GangUpdateMembersExeErrorLeader})
        session.Calls().ExcuseReportsOf(popup);
    session.RestartGame();
}

}  // namespace playtest
