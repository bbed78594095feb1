// Stealing, racing, buying and keeping vehicles.

#include "engine/scene/Scene.h"
#include "engine/ui/Label.h"
#include "game/account/items/Items.h"
#include "playtest/driver/Survey.h"
#include "playtest/driver/career/Pursuits.h"
#include "strings/Places.h"

namespace playtest {
namespace {

using namespace game;

constexpr int64_t BET_STEP = 500;
// The player bets no more than this part of their money, if the rival lets them.
constexpr int BETS_IN_HAND = 3;
// They look at so many rivals, for one whose car is no better than theirs.
constexpr int RIVALS_CONSIDERED = 4;
// Most cars are stolen. One is bought only when it is so many tiers above the best of those.
constexpr int TIERS_WORTH_BUYING = 4;

// The steering is asked for only once.
void Drive(Session& session) {
    if (session.RunUntil(1, [] { return IsShown("Buttons"); })) session.Run("tap Buttons");
    session.SetStride(2);
    session.Run("drive humanly\n until CardSelectionUI");
}

// The game warns first when the garage is full.
void StealVehicle(Session& session) {
    session.Run("tap Theft\n wait 1");
    if (IsShown("Yes")) session.Run("tap Yes");
    session.Run("tap Continue");
    Drive(session);
}

// Oldest first, as the garage lists them.
std::vector<const VehicleInstance*> Parked(EVehicleType type) {
    std::vector<const VehicleInstance*> vehicles;
    for (const std::string& id : Account().MyVehicles_SortedByDate) {
        const VehicleInstance& vehicle = Account().MyVehicles.at(id);
        if (vehicle.Definition->Type == type) vehicles.push_back(&vehicle);
    }
    return vehicles;
}

int TierOf(const VehicleInstance* car) {
    return car ? car->Definition->RaceTier : 0;
}

const VehicleInstance* BestCar() {
    const auto cars = Parked(EVehicleType::Car);
    return cars.empty() ? nullptr : *std::ranges::max_element(cars, {}, TierOf);
}

bool IsBattered(const VehicleInstance& car) {
    return 3 * car.CurrentArmor < 2 * car.GetMaxArmor();
}

bool IsHot(const VehicleInstance& car) {
    return car.GetConditionLevel(Account()).Level > 2;
}

bool IsFitToRace(const VehicleInstance& car) {
    return !car.bIsImpounded && !IsBattered(car) && !IsHot(car) && Account().CurrentVehicle == car.InstanceID;
}

// What it takes to make the car as good as new.
int64_t BillFor(const VehicleInstance& car) {
    return car.UnimpoundFee.Money + car.GetRepairCosts(Account()).Money + car.GetLowerLevelCosts(Account()).Money;
}

bool CanServiceCar() {
    const VehicleInstance* car = BestCar();
    if (!car || IsFitToRace(*car) || (car->bIsImpounded && car->ImpoundTime > Time::Now())) return false;
    return BillFor(*car) <= Account().GetTotalMoney();
}

void ServiceCar(Session& session) {
    const auto cars = Parked(EVehicleType::Car);
    const VehicleInstance& car = *BestCar();
    Do(session, "tap GarageDoor");
    Pick(session, "GarageUI", std::ranges::find(cars, &car) - cars.begin());
    if (car.bIsImpounded) Do(session, "tap Unimpound\n tap PayMoney\n tap OK");
    if (IsBattered(car)) Do(session, "tap Repair\n tap PayMoney\n tap OK");
    if (IsHot(car)) Do(session, "tap LowerLevel\n tap PayMoney\n tap OK");
    const bool bIsAnother = Account().CurrentVehicle != car.InstanceID;
    Do(session, "{}", bIsAnother ? "tap UseReturn\n tap GarageUI/Close\n tap Yes" : "tap GarageUI/Close");
    session.Run("until no GarageUI");
}

bool IsGarageFull() {
    return std::ssize(Account().MyVehicles) >= Account().InventoryLimits.GarageLimits.front();
}

bool IsGarageFullOfCars() {
    return IsGarageFull() && Parked(EVehicleType::Car).size() > Parked(EVehicleType::Motorcycle).size();
}

// From the last, so that no row moves before its turn.
void SellSpares(Session& session, EVehicleType type) {
    const auto vehicles = Parked(type);
    for (auto slot = std::ssize(vehicles) - 1; slot >= 0; --slot) {
        if (vehicles[slot] == BestCar()) continue;
        Pick(session, "GarageUI", slot);
        Do(session, "tap {}\n tap Yes\n tap OK", vehicles[slot]->bIsImpounded ? "Abandon" : "Sell");
    }
}

void ClearGarage(Session& session) {
    Do(session, "tap GarageDoor\n tap Cars");
    SellSpares(session, EVehicleType::Car);
    Do(session, "tap Motorcycles");
    SellSpares(session, EVehicleType::Motorcycle);
    Do(session, "tap GarageUI/Close\n until no GarageUI");
}

// The rival may be a tier above.
int64_t MostForEntry() {
    const auto& bets = Account().StreetRaceBets.Bets;
    return bets.at(std::min<size_t>(TierOf(BestCar()) + 1, bets.size() - 1)).MinBet;
}

bool CanRace() {
    return IsDue<&NextTime::StreetRace>() && TierOf(BestCar()) > 0 && IsFitToRace(*BestCar()) &&
           Account().GetTotalMoney() >= MostForEntry();
}

int TierOfRival() {
    const std::string& name = Scene::Get().Root().FindChild("RivalCarNameText")->Find<Label>()->GetText();
    return std::ranges::find(AllItems().AllVehicles, name, GetVehicleName)->RaceTier;
}

void Race(Session& session) {
    session.Run("tap Race\n until RaceUI\n clear");
    for (int seen = 1; seen < RIVALS_CONSIDERED && TierOfRival() > TierOf(BestCar()); ++seen)
        Do(session, "tap NewRival\n wait 0.5");
    const auto [least, most] = Account().StreetRaceBets.Bets.at(TierOfRival());
    const int64_t raises = (std::min(Account().GetTotalMoney() / BETS_IN_HAND, most) - least) / BET_STEP;
    if (raises > 0) Do(session, "tap More times {}", raises);
    session.Run("tap RaceUI/Start\n until DriveUI");
    Drive(session);
}

void BuyCar(const Vehicle& car, Session& session) {
    Do(session, "tap Buy\n until BuyVehicleUI");
    Pick(session, "BuyVehicleUI", GetVehicleName(car));
    Do(session,
       "wait 1\n tap BuyVehicleUI/Buy\n tap PayMoney\n tap OK\n tap BuyVehicleUI/Close\n until no BuyVehicleUI");
}

}  // namespace

// Kept under the names of what makes them necessary.
std::vector<Pursuit> CarCare() {
    return {{"car theft", Places::Safehouse, IsGarageFullOfCars, ClearGarage},
            {"motorcycle theft", Places::Safehouse, IsGarageFull, ClearGarage},
            {"street race", Places::Safehouse, CanServiceCar, ServiceCar}};
}

std::vector<Pursuit> Drives() {
    return {{"car theft", Places::CarDealership, IsDue<&NextTime::CarDealership>, StealVehicle},
            {"motorcycle theft", Places::MotorcycleDealership, IsDue<&NextTime::MotorcycleDealership>, StealVehicle},
            {"street race", Places::StreetRace, CanRace, Race}};
}

// The one that the player keeps counts as good as new, less the bill for that.
int64_t WorthOfVehicles() {
    const VehicleInstance* kept = BestCar();
    int64_t worth = kept ? -BillFor(*kept) : 0;
    for (const auto& [id, vehicle] : Account().MyVehicles) {
        VehicleInstance valued = vehicle;
        if (&vehicle == kept) valued.Repair();
        worth += valued.GetSalePrice(Account());
    }
    return worth;
}

void WishForCar(std::vector<Wish>& wishes) {
    if (IsGarageFull()) return;
    for (const std::string& id : AllItems().AllCars_SortedByPrice) {
        const Vehicle& car = AllItems().AllVehicles.At(id);
        if (!car.bIsBuyable || car.RaceTier < TierOf(BestCar()) + TIERS_WORTH_BUYING) continue;
        wishes.push_back({GetVehicleName(car), car.Unlock, car.Price, Places::CarDealership,
                          std::bind_front(BuyCar, std::cref(car))});
        return;
    }
}

}  // namespace playtest
