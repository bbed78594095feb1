/*
 * Fixes the text of each server function's name in one place, so that code can refer to a constant
 * and a typing slip fails to compile instead of producing an unknown name. Each constant has the
 * same spelling as its text, but nothing enforces this: renaming a constant leaves the text as it
 * was, and changing the text alters the name that is used at run time. The constants are inline,
 * so the header can be included in many source files without duplicate definitions. Including it
 * also puts the short name API into the global namespace.
 */
#pragma once

#include <string_view>

// The names of the server functions.
namespace StringLibrary::API {

// The tutorial.
inline constexpr std::string_view UpdateTutorial = "UpdateTutorial";
// This text begins with the whole of the one before it. Names must therefore be compared in full;
// a test for the prefix "UpdateTutorial" would match both.
inline constexpr std::string_view UpdateTutorialStep = "UpdateTutorialStep";

// The account and its refreshes.
inline constexpr std::string_view RecoverAccount = "RecoverAccount";
inline constexpr std::string_view GetAccountInfo = "GetAccountInfo";
inline constexpr std::string_view GetBanMeter = "GetBanMeter";
inline constexpr std::string_view GetGang = "GetGang";
// RefreshData is a name of its own and does not stand for the Get names around it. Nothing here
// ties these constants together, so adding one has no effect on the others.
inline constexpr std::string_view RefreshData = "RefreshData";
inline constexpr std::string_view GetDailyUpdates = "GetDailyUpdates";
inline constexpr std::string_view GetCasinoWheel = "GetCasinoWheel";

// Launch and the map.
inline constexpr std::string_view InitializeCharacter = "InitializeCharacter";
inline constexpr std::string_view ShakeAndWin = "ShakeAndWin";

// Street crime, jail and hospital.
inline constexpr std::string_view Steal = "Steal";
// Several actions come as a pair, the second name being the first with "Result" added: Steal and
// StealResult, and further down VehicleTheft, StreetRace and ShootingRange. Keep both halves in
// step when one of them is renamed.
inline constexpr std::string_view StealResult = "StealResult";
inline constexpr std::string_view BuyBlood = "BuyBlood";
inline constexpr std::string_view AutoSteal = "AutoSteal";
// "Collect" is also the start of "CollectDailyJob" below, which is a separate function.
inline constexpr std::string_view Collect = "Collect";
inline constexpr std::string_view EscapeJail = "EscapeJail";
inline constexpr std::string_view PayBail = "PayBail";
// The "of" is in lower case in the text as well. String comparison minds case, so "GetOutOfJail"
// would not equal this name.
inline constexpr std::string_view GetOutofJail = "GetOutofJail";
inline constexpr std::string_view HospitalDischarge = "HospitalDischarge";
inline constexpr std::string_view UpdateHospitalCheck = "UpdateHospitalCheck";
inline constexpr std::string_view CallLawyer = "CallLawyer";

// Driving.
inline constexpr std::string_view VehicleTheft = "VehicleTheft";
// The text differs from "VehicleTheft" only by its ending, so swapping the two constants compiles
// without complaint. Both are plain string views, and the compiler cannot tell one function's name
// from another's.
inline constexpr std::string_view VehicleTheftResult = "VehicleTheftResult";
inline constexpr std::string_view StreetRace = "StreetRace";
inline constexpr std::string_view StreetRaceResult = "StreetRaceResult";

// The character menu.
inline constexpr std::string_view DeletionRequest = "DeletionRequest";
// Update names are spread over several groups, and each is a complete name. "Update" is no
// separate part that could be joined to a word at run time with any check that the result exists
// here.
inline constexpr std::string_view UpdatePreferences = "UpdatePreferences";
inline constexpr std::string_view GetPartnerInfo = "GetPartnerInfo";
inline constexpr std::string_view GetProfile = "GetProfile";
inline constexpr std::string_view CollectDailyJob = "CollectDailyJob";
inline constexpr std::string_view RedeemCode = "RedeemCode";

// Shops, armory and garage.
inline constexpr std::string_view BuyVehicle = "BuyVehicle";
// Buy, Update and Sell do not cover the same goods: BuyAmmo has no Sell counterpart here, and
// there is no SellClothes beside BuyClothes. Code that builds a name from a verb and a noun could
// therefore arrive at one that is not in this list.
inline constexpr std::string_view BuyWeapon = "BuyWeapon";
inline constexpr std::string_view BuyAmmo = "BuyAmmo";
inline constexpr std::string_view BuyGear = "BuyGear";
inline constexpr std::string_view BuyClothes = "BuyClothes";
inline constexpr std::string_view UpdateCustomizations = "UpdateCustomizations";
inline constexpr std::string_view UpdateClothes = "UpdateClothes";
inline constexpr std::string_view UpdateGear = "UpdateGear";
inline constexpr std::string_view UpdateWeapons = "UpdateWeapons";
inline constexpr std::string_view UpdateVehicle = "UpdateVehicle";
inline constexpr std::string_view SellGear = "SellGear";
inline constexpr std::string_view SellWeapon = "SellWeapon";
inline constexpr std::string_view SellVehicle = "SellVehicle";
inline constexpr std::string_view RepairVehicle = "RepairVehicle";
// Vehicle actions recur with a prefix for another owner. UnimpoundVehicle, GangUnimpoundVehicle
// and WarehouseUnimpoundVehicle are three different names, so a search for the shorter text inside
// a longer one would confuse them.
inline constexpr std::string_view UnimpoundVehicle = "UnimpoundVehicle";
inline constexpr std::string_view AbandonVehicle = "AbandonVehicle";
inline constexpr std::string_view LowerConditionVehicle = "LowerConditionVehicle";
inline constexpr std::string_view RepairGear = "RepairGear";

// The home computer.
inline constexpr std::string_view AnswerMail = "AnswerMail";
// The four names with this prefix form two pairs, an Ask followed by a Deal: one for Target and
// one for Info. The word order changes between the halves, AskTarget but TargetDeal, so neither
// can be derived from the other by adding an ending.
inline constexpr std::string_view VIVUVAskTarget = "VIVUVAskTarget";
inline constexpr std::string_view VIVUVTargetDeal = "VIVUVTargetDeal";
inline constexpr std::string_view VIVUVAskInfo = "VIVUVAskInfo";
inline constexpr std::string_view VIVUVInfoDeal = "VIVUVInfoDeal";

// Combat.
inline constexpr std::string_view ShootingRange = "ShootingRange";
// "ShootingRange", the first half of this pair, is also the text of a leaderboard statistic in
// CharacterMenu.h. They are separate constants, and changing one does not change the other.
inline constexpr std::string_view ShootingRangeResult = "ShootingRangeResult";
inline constexpr std::string_view HitmanJob = "HitmanJob";
inline constexpr std::string_view AttackPlayer = "AttackPlayer";

// Homes, bank and marriage.
inline constexpr std::string_view OpenBankAccount = "OpenBankAccount";
inline constexpr std::string_view DepositMoney = "DepositMoney";
inline constexpr std::string_view TransferMoney = "TransferMoney";
inline constexpr std::string_view BankChangePassword = "BankChangePassword";
inline constexpr std::string_view BuyMansion = "BuyMansion";
// GangUpgradeSafe below is the name with the gang prefix; this one has none.
inline constexpr std::string_view UpgradeSafe = "UpgradeSafe";
inline constexpr std::string_view UpdateProposals = "UpdateProposals";
inline constexpr std::string_view Propose = "Propose";
inline constexpr std::string_view Divorce = "Divorce";

// Gangs.
inline constexpr std::string_view RefreshGangMembers = "RefreshGangMembers";
// The prefix is not a reliable sign of a gang function: CreateGang, SearchGang, LeaveGang and
// Donate belong to this group without starting with "Gang".
inline constexpr std::string_view CreateGang = "CreateGang";
inline constexpr std::string_view SearchGang = "SearchGang";
inline constexpr std::string_view GangSendRequest = "GangSendRequest";
inline constexpr std::string_view GangCancelRequest = "GangCancelRequest";
inline constexpr std::string_view LeaveGang = "LeaveGang";
inline constexpr std::string_view GangSellVehicle = "GangSellVehicle";
inline constexpr std::string_view GangUnimpoundVehicle = "GangUnimpoundVehicle";
inline constexpr std::string_view GangAbandonVehicle = "GangAbandonVehicle";
inline constexpr std::string_view GangBuyVehicle = "GangBuyVehicle";
inline constexpr std::string_view GangUpgradeSafe = "GangUpgradeSafe";
inline constexpr std::string_view Donate = "Donate";
inline constexpr std::string_view GangTakeShare = "GangTakeShare";
inline constexpr std::string_view GangApplications = "GangApplications";
inline constexpr std::string_view GangBountyList = "GangBountyList";
inline constexpr std::string_view GangUpgradeHQ = "GangUpgradeHQ";
inline constexpr std::string_view GangShareMoney = "GangShareMoney";
inline constexpr std::string_view GangKickMember = "GangKickMember";
inline constexpr std::string_view GangUpdateMembers = "GangUpdateMembers";
inline constexpr std::string_view GangCollectBounty = "GangCollectBounty";

// Trading, warehouses and the port.
inline constexpr std::string_view BuyBusiness = "BuyBusiness";
inline constexpr std::string_view BuyWarehouse = "BuyWarehouse";
inline constexpr std::string_view BuyContainer = "BuyContainer";
inline constexpr std::string_view ArmsTraffickingBuy = "ArmsTraffickingBuy";
inline constexpr std::string_view ArmsTraffickingSell = "ArmsTraffickingSell";
// For vehicles the prefix comes first, as in WarehouseBuyVehicle, while the building itself is
// bought with BuyWarehouse.
inline constexpr std::string_view WarehouseBuyVehicle = "WarehouseBuyVehicle";
inline constexpr std::string_view WarehouseSellVehicle = "WarehouseSellVehicle";
inline constexpr std::string_view WarehouseUnimpoundVehicle = "WarehouseUnimpoundVehicle";
inline constexpr std::string_view WarehouseAbandonVehicle = "WarehouseAbandonVehicle";
inline constexpr std::string_view SmugglingBuy = "SmugglingBuy";
inline constexpr std::string_view SmugglingSell = "SmugglingSell";
inline constexpr std::string_view OpenContainer = "OpenContainer";

// The casino.
inline constexpr std::string_view SpinWheel = "SpinWheel";
inline constexpr std::string_view PlaySlots = "PlaySlots";
inline constexpr std::string_view PlayRoulette = "PlayRoulette";
inline constexpr std::string_view Scratchcards = "Scratchcards";

// The online heist.
inline constexpr std::string_view Heist = "Heist";
// "Heist", "HeistDriver" and "HeistDriverLeave" each begin with the one before, so a chain of
// prefix tests would give the wrong answer unless the longest came first.
inline constexpr std::string_view HeistDriver = "HeistDriver";
inline constexpr std::string_view HeistDriverLeave = "HeistDriverLeave";

}  // namespace StringLibrary::API

namespace API = StringLibrary::API;
