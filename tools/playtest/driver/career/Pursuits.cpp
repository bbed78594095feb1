#include "playtest/driver/career/Pursuits.h"

#include <bit>

#include "game/account/AccountManager.h"
#include "game/avatar/IngameVehicle.h"
#include "game/frame/GameManager.h"
#include "playtest/driver/Session.h"
#include "playtest/driver/Survey.h"
#include "strings/Places.h"

namespace playtest {
namespace {

using namespace game;
using NextTime = PlayerTimers::NextTime;

// A brisk thumb, and how long it stays in a store before its nerve fails.
constexpr double TAP_PAUSE = 0.15;
constexpr TimeSpan NERVE = 12s;
// What the first room of the museum holds.
constexpr int NEAR_EXHIBITS = 7;
constexpr int64_t RACING_MONEY = 1500;

template <DateTime NextTime::*ACTIVITY>
bool IsDue() {
    return Account().NextTimes.*ACTIVITY <= Time::Now();
}

void AwaitResult(Session& session) {
    session.Run("until CardSelectionUI");
}

void Grab(Session& session, std::string_view loot) {
    const DateTime end = session.Now() + NERVE;
    while (IsShown("RunAway")) {
        const bool bStays = session.Now() < end;
        const std::vector<Target> targets = TargetsNamed(bStays ? loot : "RunAway");
        if (!targets.empty() && targets.front().Point) session.Run(fmt::format("tap {}", bStays ? loot : "RunAway"));
        session.Wait(TAP_PAUSE);
    }
    AwaitResult(session);
}

void RobTill(Session& session) {
    session.Run("tap Rob\n until RunAway\n clear\n tap Punch\n wait 1.2\n tap Register\n wait 1");
    Grab(session, "Register");
}

void RobJeweller(Session& session) {
    session.Run("tap Rob\n until RunAway\n clear\n tap Case\n wait 1.2");
    Grab(session, "Case");
}

int CheapestExhibit() {
    return std::countr_one(static_cast<unsigned>(Account().MuseumLoot));
}

void RobMuseum(Session& session) {
    session.Run(fmt::format("tap Enter\n clear\n tap Exhibit{}", CheapestExhibit()));
    AwaitResult(session);
}

// The steering is asked for only once.
void Drive(Session& session) {
    if (session.RunUntil(1, [] { return IsShown("Buttons"); })) session.Run("tap Buttons");
    session.Run("drive");
    AwaitResult(session);
}

// The game warns first when the garage is full.
void TapAnyway(Session& session, std::string_view target) {
    session.Run(fmt::format("tap {}\n wait 1", target));
    if (IsShown("Yes")) session.Run("tap Yes");
}

void StealVehicle(Session& session) {
    TapAnyway(session, "Theft");
    session.Run("tap Continue");
    Drive(session);
}

std::vector<const VehicleInstance*> CarsInGarage() {
    std::vector<const VehicleInstance*> cars;
    for (const std::string& id : Account().MyVehicles_SortedByDate) {
        const VehicleInstance& vehicle = Account().MyVehicles.at(id);
        if (vehicle.Definition->Type == EVehicleType::Car) cars.push_back(&vehicle);
    }
    return cars;
}

// Nothing for a car that had better not be raced.
int RacingForm(const VehicleInstance* car) {
    return !car->bIsImpounded && 2 * car->CurrentArmor > car->GetMaxArmor() ? car->Definition->RaceTier : 0;
}

int FormOfCarInUse() {
    const auto cars = CarsInGarage();
    const auto inUse = std::ranges::find_if(cars, [](const VehicleInstance* car) {
        const auto& parked = GameManager::Instance->CurrentVehicle;
        return parked && parked->InstanceID == car->InstanceID;
    });
    return inUse == cars.end() ? 0 : RacingForm(*inUse);
}

bool HasBetterCar() {
    return std::ranges::any_of(CarsInGarage(), [](const auto* car) { return RacingForm(car) > FormOfCarInUse(); });
}

void ChangeCar(Session& session) {
    const auto cars = CarsInGarage();
    const auto slot = std::ranges::max_element(cars, {}, RacingForm) - cars.begin();
    session.Run(fmt::format("tap GarageDoor\n tap Slot{}\n clear\n tap UseReturn", slot));
    session.Run("tap GarageUI/Close\n tap Yes\n until no GarageUI");
}

bool CanRace() {
    return IsDue<&NextTime::StreetRace>() && FormOfCarInUse() > 0 && Account().GetTotalMoney() >= RACING_MONEY;
}

// Against the first rival, for the second lowest bet.
void Race(Session& session) {
    session.Run("tap Race\n until RaceUI\n clear\n tap More\n tap RaceUI/Start\n until DriveUI");
    Drive(session);
}

void OpenContainer(Session& session) {
    session.Run("tap Pile");
    TapAnyway(session, "Blue/Open");
    session.Run("wait 2.5\n tap CollectAll\n wait 2\n clear\n tap CollectAll\n tap Back");
}

// The one after the last job is the bonus.
std::optional<int> JobToCollect() {
    const DailyJobProgress& mine = Account().DailyJobProgresses;
    const auto& jobs = Account().DailyJobsProperties.Jobs;
    const int count = static_cast<int>(jobs.size());
    for (int job = 0; job <= count; ++job) {
        const bool bIsDone = job < count ? mine.Progress[job] >= jobs[job].Limit : mine.CountDone() == count;
        if (bIsDone && !(mine.Collected & 1 << job)) return job;
    }
    return std::nullopt;
}

void CollectJob(Session& session) {
    session.Run(fmt::format("tap MenuButton\n tap DailyJobsButton\n tap Job{}/Collect", *JobToCollect()));
    session.Run("tap OK\n tap CloseMenu");
}

constexpr Pursuit PURSUITS[] = {
    {"daily jobs", {}, [] { return JobToCollect().has_value(); }, CollectJob},
    {"container", Places::Port, IsDue<&NextTime::BlueContainer>, OpenContainer},
    {"garage", Places::Safehouse, HasBetterCar, ChangeCar},
    {"car theft", Places::CarDealership, IsDue<&NextTime::CarDealership>, StealVehicle},
    {"motorcycle theft", Places::MotorcycleDealership, IsDue<&NextTime::MotorcycleDealership>, StealVehicle},
    {"museum", Places::Museum, [] { return IsDue<&NextTime::Museum>() && CheapestExhibit() < NEAR_EXHIBITS; },
     RobMuseum},
    {"jewelry store", Places::JewelryStore, IsDue<&NextTime::JewelryStore>, RobJeweller},
    {"street race", Places::StreetRace, CanRace, Race},
    {"convenience store", Places::ConvenienceStore, IsDue<&NextTime::ConvenienceStore>, RobTill},
    {"gas station", Places::GasStation, IsDue<&NextTime::GasStation>, RobTill},
};

}  // namespace

std::span<const Pursuit> AllPursuits() {
    return PURSUITS;
}

}  // namespace playtest
