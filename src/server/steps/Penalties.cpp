/*
 * Keeps jail terms and hospital stays as start and end times in the player's record, and builds
 * the reply that tells the game of the one still running. Nothing here clears a penalty: it runs
 * out when the current time reaches its end. Jail is looked at first, so a player under both is
 * told only of jail.
 */
#include "server/steps/Penalties.h"

#include "server/steps/Cooldowns.h"
#include "strings/JsonKeys.h"

namespace server {

bool IsInJail(const Player& player, DateTime now) {
    return player.Penalties.JailEnd > now;
}

bool IsInHospital(const Player& player, DateTime now) {
    // SendToHospital zeroes HospitalChecked, so the player stays a patient past HospitalEnd until
    // that field is set to something else. FindPenalty goes by the time alone, so after the end it
    // finds nothing while this still says yes.
    return player.Penalties.HospitalEnd > now || player.Penalties.HospitalChecked == 0;
}

std::optional<Reply> FindPenalty(const Call& call) {
    const Player& player = call.Player;
    const Penalties_Json& penalties = player.Penalties;
    if (IsInJail(player, call.Now)) {
        return Reply{{JsonKeys::Penalty, EPenalty::Jail},
                     {JsonKeys::Time, TimeLeft(call, penalties.JailEnd)},
                     {JsonKeys::BailMoney, penalties.BailMoney},
                     {JsonKeys::BailCoins, penalties.BailCoins},
                     {JsonKeys::Escape, penalties.bEscape}};
    }
    // A stay that has ended is none, even if the server never heard that the room was left.
    if (penalties.HospitalEnd <= call.Now) return std::nullopt;
    return Reply{{JsonKeys::Penalty, EPenalty::Hospital},
                 {JsonKeys::Time, TimeLeft(call, penalties.HospitalEnd)},
                 {JsonKeys::Reason, penalties.HospitalReason},
                 {JsonKeys::HP, player.HealthPoints},
                 {JsonKeys::AP, player.ArmorPoints},
                 {JsonKeys::Cash, player.Money.Cash},
                 {JsonKeys::ShootingSkill, player.ShootingSkill},
                 {JsonKeys::DrivingSkill, player.DrivingSkill},
                 {JsonKeys::Loss, penalties.HospitalLoss}};
}

void RefuseWithPenalty(const Call& call) {
    // With no penalty running this does nothing, and the caller goes on.
    if (auto penalty = FindPenalty(call)) Refuse(*std::move(penalty));
}

Reply SendToJail(Player& player, DateTime now, const Sentence& sentence) {
    const TimeSpan term = std::chrono::seconds{sentence.Seconds};
    Penalties_Json& penalties = player.Penalties;
    penalties.JailStart = now;
    // A new sentence replaces the old one and does not add to it: 600 seconds given now end ten
    // minutes from now, whatever was left before.
    penalties.JailEnd = now + term;
    penalties.BailMoney = sentence.Bail.Money;
    penalties.BailCoins = sentence.Bail.Coins;
    // An earlier term's flag must not carry over into this one.
    penalties.bEscape = false;
    return {{JsonKeys::JailTime, term},
            {JsonKeys::BailMoney, penalties.BailMoney},
            {JsonKeys::BailCoins, penalties.BailCoins}};
}

void SendToHospital(Player& player, DateTime now, TimeSpan stay, EHospitalReason reason) {
    Penalties_Json& penalties = player.Penalties;
    penalties.HospitalStart = now;
    penalties.HospitalEnd = now + stay;
    penalties.HospitalReason = static_cast<int>(reason);
    penalties.HospitalChecked = 0;
    penalties.HospitalLoss = 0;
}

}  // namespace server
