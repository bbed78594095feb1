#include "rules/charmenu/MenuCodes.h"
#include "server/runner/Function.h"
#include "strings/JsonParameterKeys.h"

namespace server {
namespace {

using namespace StringLibrary::JsonParameterKeys;

constexpr int WRONG_ATTACK = 2;
constexpr int WRONG_DEFENSE = 3;
constexpr int NO_UPDATE = 4;

// A side is sent whole or not at all.
std::optional<Attack_Json> ReadAttack(const Fields& sent) try {
    if (!sent.Has(AttackWeapon) && !sent.Has(AttackMelee) && !sent.Has(AttackHealth)) return std::nullopt;
    return Attack_Json{sent.Flag(AttackWeapon), sent.Flag(AttackMelee), sent.Int(AttackHealth, 0, MAX_RETREAT_HEALTH)};
} catch (const BadField&) {
    Refuse(WRONG_ATTACK);
}

std::optional<Defense_Json> ReadDefense(const Fields& sent) try {
    if (!sent.Has(DefenseWeapon) && !sent.Has(DefenseMelee) && !sent.Has(DefenseHealth) && !sent.Has(DefenseVehicle)) {
        return std::nullopt;
    }
    return Defense_Json{sent.Flag(DefenseWeapon), sent.Flag(DefenseMelee),
                        sent.Int(DefenseHealth, 0, MAX_RETREAT_HEALTH), sent.Flag(DefenseVehicle)};
} catch (const BadField&) {
    Refuse(WRONG_DEFENSE);
}

Reply UpdatePreferences(Call& call) {
    const Fields sent = call.Arguments.Object("Preferences");
    const auto attack = ReadAttack(sent);
    const auto defense = ReadDefense(sent);

    RefuseIf(!attack && !defense, NO_UPDATE);

    if (attack) call.Player.Attack = *attack;
    if (defense) call.Player.Defense = *defense;
    return PREFERENCES_SAVED;
}

const Function FUNCTION{API::UpdatePreferences, UpdatePreferences};

}  // namespace
}  // namespace server
