// Smuggling, and a gang of one that runs arms. Both buy what is cheap today, and deliver on a day when it is not.

#include <numeric>

#include "game/account/calls/GangBooking.h"
#include "game/account/items/Items.h"
#include "playtest/driver/career/Pursuits.h"
#include "rules/gang/Gangs.h"
#include "rules/trading/Trade.h"
#include "rules/trading/Transports.h"
#include "strings/Places.h"

namespace playtest {
namespace {

using namespace game;

// A good is cheap at this share of its mean price of the week, and dear from the mean on.
constexpr double BARGAIN = 0.92;
// The player stocks up for so many runs, with no more than this share of their money.
constexpr int RUNS_A_DAY = 2;
constexpr double MONEY_IN_STOCK = 0.75;
constexpr int64_t WORTH_A_RUN = 10'000;
// The gang's safe is doubled once in so many of the player's levels.
constexpr int LEVELS_PER_SAFE = 3;

// So many of one good.
struct Lot {
    int Good = 0;
    int64_t Amount = 0;
    int64_t Worth = 0;
};

double MeanOf(const PriceHistory& prices) {
    return std::accumulate(prices.begin(), prices.end(), 0.0) / static_cast<double>(prices.size());
}

// Weighs each good by how far it is below the bargain price, times the amount that fits both room
// and budget. With a mean of 100, a price of 80 and 500 units, that is (92 - 80) * 500 = 6000.
// Nothing is bought while any stock is left, as the loop then ends before its first pass.
std::optional<Lot> BestBuy(const Market& market, const Cargo& stock, int64_t room, int64_t mostMoney) {
    const auto budget = std::min(mostMoney, static_cast<int64_t>(MONEY_IN_STOCK * Account().GetTotalMoney()));
    std::optional<Lot> best;
    double bestGain = 0;
    for (int good = 0; good < std::ssize(market) && CountOf(stock) == 0; ++good) {
        const int64_t price = TodaysPrice(market[good]);
        const int64_t amount = std::min(room, budget / price);
        const double gain = (BARGAIN * MeanOf(market[good]) - price) * amount;
        // As bestGain starts at 0, a good at or above 92% of its mean is not chosen, and a tie
        // leaves the earlier good in place.
        if (gain <= bestGain || amount * price < WORTH_A_RUN) continue;
        best = {good, amount, amount * price};
        bestGain = gain;
    }
    return best;
}

// Takes the first good in market order that has reached its mean, not the most profitable one. The
// proceeds stay within mostMoney: 1000 at a price of 300 allows three units.
std::optional<Lot> BestSale(const Market& market, const Cargo& stock, int64_t room, int64_t mostMoney) {
    for (int good = 0; good < std::ssize(market); ++good) {
        const int64_t price = TodaysPrice(market[good]);
        const int64_t amount = std::min({room, int64_t{stock[good]}, mostMoney / price});
        if (amount > 0 && price >= MeanOf(market[good])) return Lot{good, amount, amount * price};
    }
    return std::nullopt;
}

void FillIn(Session& session, std::string_view form, const Lot& lot) {
    Do(session, "tap {0}/Good{1}/Amount\n type {2}\n tap {0}/Confirm\n until OK\n tap OK", form, lot.Good, lot.Amount);
}

// The row of a vehicle that money can get out of the pound.
template <class Garage>
std::optional<int> RowToRelease(const Garage& garage) {
    // The result is a position in the list by date, which is what Pick is given, and not a key of
    // Garage.
    for (int row = 0; row < std::ssize(garage.Garage_SortedByDate); ++row) {
        const auto& vehicle = garage.Garage.at(garage.Garage_SortedByDate[row]);
        // An impound time still ahead rules the vehicle out, and so does a price above ten times
        // the player's money: one of 50,000 needs at least 5,000.
        if (vehicle.bIsImpounded && vehicle.ImpoundTime <= Time::Now() &&
            AllItems().AllVehicles.At(vehicle.ItemID).Price <= 10 * Account().GetTotalMoney()) {
            return row;
        }
    }
    return std::nullopt;
}

// The warehouse.

int64_t Haul() {
    return HaulCapacity(Account(), Account().MyWarehouse.Garage | std::views::values);
}

std::optional<Lot> ContrabandToBuy() {
    // Two runs' worth, unless the warehouse holds less: a haul of 60 with a limit of 100 gives
    // 100.
    const int64_t room = std::min<int64_t>(RUNS_A_DAY * Haul(), Account().WarehouseData.InventoryLimit);
    return BestBuy(MarketOf(Account().SmugglingPrices), CargoOf(Account().MyWarehouse), room, MAX_MONEY);
}

std::optional<Lot> ContrabandToSell() {
    // Only a sale waits for the timer; ContrabandToBuy does not look at it.
    if (!IsDue<&NextTime::Smuggling>()) return std::nullopt;
    return BestSale(MarketOf(Account().SmugglingPrices), CargoOf(Account().MyWarehouse), Haul(), MAX_MONEY);
}

void Smuggle(Session& session) {
    const auto sale = ContrabandToSell();
    Do(session, "tap Move\n tap Smuggle\n tap {}", sale ? "ToSell" : "ToBuy");
    // Trades offers this only when there is a sale or a purchase, so without a sale the purchase
    // must have a value.
    FillIn(session, sale ? "Sell" : "Buy", sale ? *sale : *ContrabandToBuy());
    Do(session, "clear\n tap CloseButton\n tap GoOutside");
}

void UseWarehouseGarage(Session& session, std::string_view list, int row, std::string_view button) {
    Do(session, "tap Garage\n tap To{}", list);
    Pick(session, list, row);
    Do(session, "tap {0}/{1}\n tap PayMoney\n tap OK\n tap {0}/Back\n tap Close", list, button);
}

void ReleaseFromWarehouse(Session& session) {
    UseWarehouseGarage(session, "Owned", *RowToRelease(Account().MyWarehouse), "Unimpound");
}

void BuyWarehouse(Session& session) {
    Do(session, "tap BuyWarehouse\n tap Confirm\n tap PayMoney\n tap OK");
}

// The row comes first so that std::bind_front can fix it and leave a function of the session
// alone, as Wish::Buy wants.
void BuyForWarehouse(int row, Session& session) {
    UseWarehouseGarage(session, "Shop", row, "Buy");
}

// The gang. Its safe is kept empty, and filled for each purchase.

void Donate(Session& session, int64_t needed) {
    // Only the shortfall is typed: with 20,000 in the safe and 50,000 needed, 30,000. A safe that
    // holds enough is left alone.
    const int64_t missing = needed - MyGang().Safe.Money;
    if (missing > 0) Do(session, "tap Donate\n tap AmountInput\n type {}\n tap Give\n tap OK", missing);
}

void PayOutSafe(Session& session) {
    Do(session, "tap MoveInside\n tap GangManage\n tap ShareTile\n tap Amount0\n type {}\n tap Pay\n tap OK",
       MyGang().Safe.Money);
    Do(session, "tap Share/Back\n tap CloseButton\n tap Take\n tap OK\n tap MoveOutside");
}

// The gang is tested before its garage is read. GangVehicle relies on this check, as it takes the
// last entry of a list that must not be empty.
bool HasGangGarage() {
    return Account().MyGang && !MyGang().Garage.empty();
}

// The newest is the largest.
const GangGarageInstance& GangVehicle() {
    return MyGang().Garage.at(MyGang().Garage_SortedByDate.back());
}

int64_t Boxes() {
    return PayloadOf(Account(), GangVehicle().ItemID).CapacityBox;
}

std::optional<Lot> ArmsToBuy() {
    if (!HasGangGarage()) return std::nullopt;
    const int64_t room = std::min<int64_t>(RUNS_A_DAY * Boxes(), ArmsLimit(Account(), MyGang().Level));
    // The ceiling is the safe's capacity and not its contents, because StockUpOnArms first donates
    // whatever is missing.
    return BestBuy(MarketOf(Account().ArmsTraffickingPrices), CargoOf(MyGang().Inventory), room,
                   MyGang().Safe.Capacity);
}

std::optional<Lot> ArmsToSell() {
    if (!HasGangGarage() || !IsDue<&NextTime::ArmsTrafficking>() || GangVehicle().bIsImpounded) return std::nullopt;
    // The proceeds must fit into what is free in the safe: 40,000 in a safe of 100,000 leaves
    // 60,000 to earn.
    return BestSale(MarketOf(Account().ArmsTraffickingPrices), CargoOf(MyGang().Inventory), Boxes(),
                    MyGang().Safe.Capacity - MyGang().Safe.Money);
}

void StockUpOnArms(Session& session) {
    // Settled once, before the donation: BestBuy's budget depends on the player's money, and the
    // amount typed later must match what was donated for it.
    const Lot lot = *ArmsToBuy();
    Do(session, "tap MoveInside");
    Donate(session, lot.Worth);
    Do(session, "tap Traffic\n tap ToBuy");
    FillIn(session, "Buy", lot);
    Do(session, "tap CloseButton\n tap MoveOutside");
}

void RunArms(Session& session) {
    Do(session, "tap MoveInside\n tap Traffic\n tap ToSell");
    // Next is tapped once less than there are vehicles, so twice for three, to get from the first
    // to the newest, whose boxes ArmsToSell has counted.
    for (size_t turns = MyGang().Garage.size(); turns > 1; --turns) Do(session, "tap VehicleSelection/Next");
    Do(session, "tap Select");
    FillIn(session, "Sell", *ArmsToSell());
    Do(session, "until CardSelectionUI\n clear");
    if (!Account().bIsInJail) Do(session, "tap CloseButton\n tap MoveOutside");
}

void UseGangGarage(Session& session, int64_t price, std::string_view list, int row, std::string_view button) {
    Do(session, "tap MoveInside");
    Donate(session, price);
    Do(session, "tap MoveOutside\n tap GangGarage\n tap To{}", list);
    Pick(session, list, row);
    Do(session, "tap {0}/{1}\n tap Yes\n tap OK\n tap {0}/Back\n tap Close", list, button);
}

void ReleaseFromGang(Session& session) {
    const int row = *RowToRelease(MyGang());
    UseGangGarage(session, MyGang().Garage.at(MyGang().Garage_SortedByDate[row]).UnimpoundFee, "Owned", row,
                  "Unimpound");
}

void BuyForGang(int row, int64_t price, Session& session) {
    UseGangGarage(session, price, "Shop", row, "Buy");
}

void FoundGang(Session& session) {
    Do(session, "tap CreateGang\n tap GangNameInput\n type NightOwls\n tap Create\n tap PayMoney\n tap OK");
}

void EnlargeGangSafe(Session& session) {
    Do(session, "tap MoveInside");
    // WishForGang prices the larger safe at the present capacity, so the safe is filled to the
    // brim to pay for it.
    Donate(session, MyGang().Safe.Capacity);
    Do(session, "tap GangSafe\n tap GangSafeUI/Upgrade\n tap OK\n tap MoveOutside");
}

void UpgradeHeadquarters(int64_t price, Session& session) {
    Do(session, "tap MoveInside");
    Donate(session, price);
    Do(session, "tap GangManage\n tap UpgradeTile\n tap UpgradeHQ\n tap OK\n tap Upgrade/Back\n tap CloseButton");
    Do(session, "tap MoveOutside");
}

// A fleet grows by one of each model, from the smallest. Null once it has them all.
const Vehicle* NextModel(size_t owned) {
    const auto& models = Account().Transport.Vehicles;
    // The count owned doubles as the index of the next model: with two owned it is models[2], the
    // third. This holds only while the models are bought in this order.
    return owned < models.size() ? &AllItems().AllVehicles.At(models[owned].ID) : nullptr;
}

std::optional<Wish> WishForWarehouse() {
    const AccountManager& account = Account();
    const int level = account.LevelLimits.Warehouse;
    if (!account.MyWarehouse.bHasBought)
        return Wish{"warehouse", level, account.WarehouseData.Price.Money, Places::Warehouse, BuyWarehouse};
    const int row = static_cast<int>(account.MyWarehouse.Garage.size());
    const Vehicle* model = NextModel(row);
    if (!model) return std::nullopt;
    return Wish{GetVehicleName(*model), std::max(model->Unlock, level), model->Price, Places::Warehouse,
                std::bind_front(BuyForWarehouse, row)};
}

// Works towards one thing at a time: the gang, then headquarters up to the level that can trade,
// then the vehicles. Once no model is left the wishes end, for the safe and headquarters too.
std::optional<Wish> WishForGang() {
    const int level = Account().LevelLimits.Gang;
    if (!Account().MyGang) return Wish{"gang", level, FoundingCost(Account()).Money, Places::Gang, FoundGang};
    const GangRecord& gang = MyGang();
    const int row = static_cast<int>(gang.Garage.size());
    const Vehicle* model = NextModel(row);
    if (!model) return std::nullopt;

    const bool bCanTrade = gang.Level >= GANG_TRADING_LEVEL;
    const int64_t price = bCanTrade ? model->Price : *HQUpgradeCost(Account(), gang.Level);
    // The price is paid out of the safe, so one that would not fit puts a larger safe first. With
    // a level limit of 5 and a safe of level 2, that waits for level 5 + 3 * 2 = 11.
    if (price > gang.Safe.Capacity) {
        return Wish{"gang's safe", level + LEVELS_PER_SAFE * gang.Safe.Level, gang.Safe.Capacity, Places::Gang,
                    EnlargeGangSafe};
    }
    if (!bCanTrade)
        return Wish{"headquarters", level, price, Places::Gang, std::bind_front(UpgradeHeadquarters, price)};
    return Wish{"gang's " + GetVehicleName(*model), std::max(model->Unlock, level), price, Places::Gang,
                std::bind_front(BuyForGang, row, price)};
}

}  // namespace

// Takings are paid out before arms are sold, which makes room in the safe for the proceeds, and
// impounded vehicles are released before the runs that need them.
std::vector<Pursuit> Trades() {
    const auto hasTakings = [] { return Account().MyGang && MyGang().Safe.Money >= MIN_SHARE; };
    return {{SMUGGLING, Places::Warehouse, [] { return !!RowToRelease(Account().MyWarehouse); }, ReleaseFromWarehouse},
            {SMUGGLING, Places::Warehouse, [] { return ContrabandToSell() || ContrabandToBuy(); }, Smuggle},
            {ARMS_TRAFFICKING, Places::Gang, hasTakings, PayOutSafe},
            {ARMS_TRAFFICKING, Places::Gang, [] { return HasGangGarage() && RowToRelease(MyGang()); }, ReleaseFromGang},
            {ARMS_TRAFFICKING, Places::Gang, [] { return !!ArmsToSell(); }, RunArms},
            {ARMS_TRAFFICKING, Places::Gang, [] { return !!ArmsToBuy(); }, StockUpOnArms}};
}

void WishForFleets(std::vector<Wish>& wishes) {
    // A trade opens with its first vehicle.
    const auto add = [&](std::optional<Wish> wish, bool bIsTrading) {
        if (!wish) return;
        // Whatever comes before the first vehicle counts as new, so headquarters and a larger safe
        // do too while the gang's garage is empty.
        wish->bIsNew = !bIsTrading;
        wishes.push_back(std::move(*wish));
    };
    add(WishForGang(), HasGangGarage());
    add(WishForWarehouse(), !Account().MyWarehouse.Garage.empty());
}

int64_t WorthOfContraband() {
    return WorthOf(CargoOf(Account().MyWarehouse), MarketOf(Account().SmugglingPrices));
}

int64_t WorthOfArms() {
    if (!Account().MyGang) return 0;
    return MyGang().Safe.Money + WorthOf(CargoOf(MyGang().Inventory), MarketOf(Account().ArmsTraffickingPrices));
}

}  // namespace playtest
