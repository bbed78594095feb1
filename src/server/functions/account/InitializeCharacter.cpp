/*
 * Gives an account its gender, its looks and its starting goods. The request must name the default
 * looks of the gender that it sends, or it is refused before anything changes. Each of the three
 * is then filled in on its own condition, so a repeated request leaves what is already there. The
 * starting goods come from StartTuning, whose Check bounds the capacity of the first safe.
 */
#include "rules/AccountCodes.h"
#include "rules/items/ItemInstances.h"
#include "server/runner/Function.h"
#include "strings/CharacterCreation.h"

namespace server {
namespace {

// Each level doubles the safe, and the last one must still be an amount of money.
constexpr std::int64_t MAX_FIRST_SAFE_CAPACITY = MAX_MONEY >> (MAX_SAFE_LEVEL - 1);

// What a new character owns.
struct StartTuning {
    static constexpr std::string_view PATH = "account/start.json";

    void Check(const Content&) const {
        Expect(SafeCapacity > 0 && SafeCapacity <= MAX_FIRST_SAFE_CAPACITY, "SafeCapacity must be 1 to 65,535");
    }

    std::int64_t Money = 0;
    int Coins = 0;
    std::int64_t SafeCapacity = 0;
    std::int64_t DepositLimit = 0;
};
BOOST_DESCRIBE_STRUCT(StartTuning, (), (Money, Coins, SafeCapacity, DepositLimit))

Customizations_Json DefaultLooks(EGender gender) {
    using namespace StringLibrary::CharacterCreation;
    const bool bIsMale = gender == EGender::Male;
    return {std::string{bIsMale ? DefaultMaleEyesLips : DefaultFemaleEyesLips},
            std::string{bIsMale ? DefaultMaleHair : DefaultFemaleHair}, WHITE_COLOR_CODE};
}

void GiveStart(Call& call) {
    const auto& start = call.Content.Get<StartTuning>();
    Player& player = call.Player;
    // This flag is what keeps a repeated request from paying the money and coins again.
    player.bIsCreated = true;
    player.SafeCapacity = {.Level = 1, .Capacity = start.SafeCapacity};
    player.Deposit.Limit = start.DepositLimit;
    player.HealthPoints = call.Tuning.GetMaxHealthPoints(call.Level());
    player.AddMoney(start.Money);
    player.AddCoins(start.Coins);
}

// The game sends this again whenever an account looks incomplete, so it only ever fills in what is missing.
Reply InitializeCharacter(Call& call) {
    const EGender gender = call.Arguments.Enum("Gender", EGender::Male, EGender::Female);
    const std::string eyesLips = call.Arguments.Text("EyesLips");
    const std::string hair = call.Arguments.Text("Hair");
    const Customizations_Json looks = DefaultLooks(gender);
    RefuseIf(eyesLips != looks.EyesLips || hair != looks.Hair, WRONG_ARGUMENT);

    Player& player = call.Player;
    if (player.Gender == EGender::NonDefined) player.Gender = gender;
    // Uses the stored gender, which may differ from the one sent. A player stored as Female who
    // sends Male with the male looks passes the check above, stays Female and gets the female
    // looks.
    if (!player.Customizations) player.Customizations = DefaultLooks(player.Gender);
    if (!player.bIsCreated) GiveStart(call);
    return CHARACTER_INITIALIZED;
}

const Function FUNCTION{API::InitializeCharacter, InitializeCharacter, {.bNeedsCharacter = false}};

}  // namespace
}  // namespace server
