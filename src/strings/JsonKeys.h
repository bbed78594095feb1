/*
 * Collects the field names used to read server replies, so that code parsing a reply need not
 * spell them out. They are grouped by subject, not by function, and a reply may draw on several
 * groups. JSON names are case-sensitive, so each text must equal what the server writes. Some
 * texts also occur in ItemKeys or InternalData, but those are separate constants for other data,
 * and a change to one does not carry over.
 */
#pragma once

#include <string_view>

// Keys of the JSON objects that server functions reply with.
namespace StringLibrary::JsonKeys {

// Found in many replies.
inline constexpr std::string_view CurrentPrices = "CurrentPrices";
inline constexpr std::string_view Result = "Result";
inline constexpr std::string_view ShownPrice = "ShownPrice";
inline constexpr std::string_view Type = "Type";
inline constexpr std::string_view Section = "Section";
inline constexpr std::string_view Info = "Info";
inline constexpr std::string_view Name = "Name";
inline constexpr std::string_view Reason = "Reason";
inline constexpr std::string_view Index = "Index";
inline constexpr std::string_view Time = "Time";
inline constexpr std::string_view ItemID = "ItemID";
// ItemID and InstanceID are separate fields and not interchangeable. Both come back with a prefix
// among the prizes at the end.
inline constexpr std::string_view InstanceID = "InstanceID";

// Jail, hospital and health.
inline constexpr std::string_view Penalty = "Penalty";
inline constexpr std::string_view JailTime = "JailTime";
// Bail has one field for money and one for coins, so a reader must choose the one that fits the
// currency.
inline constexpr std::string_view BailMoney = "BailMoney";
inline constexpr std::string_view BailCoins = "BailCoins";
inline constexpr std::string_view Escape = "Escape";
inline constexpr std::string_view HP = "HP";
inline constexpr std::string_view AP = "AP";

// Money.
inline constexpr std::string_view Money = "Money";
inline constexpr std::string_view Cash = "Cash";
inline constexpr std::string_view Safe = "Safe";
inline constexpr std::string_view Bank = "Bank";
inline constexpr std::string_view Coins = "Coins";
inline constexpr std::string_view Capacity = "Capacity";
inline constexpr std::string_view Share = "Share";
inline constexpr std::string_view Earning = "Earning";
inline constexpr std::string_view Fee = "Fee";
// Only the coins field names its currency. The plain Fee is its partner, unlike bail, where both
// names carry one.
inline constexpr std::string_view FeeCoins = "FeeCoins";
inline constexpr std::string_view Bounty = "Bounty";
inline constexpr std::string_view Limit = "Limit";
inline constexpr std::string_view Amount = "Amount";
inline constexpr std::string_view Remaining = "Remaining";
inline constexpr std::string_view Total = "Total";
inline constexpr std::string_view Progress = "Progress";

// Progress and skills.
inline constexpr std::string_view SP = "SP";
inline constexpr std::string_view Experience = "Experience";
inline constexpr std::string_view Rep = "Rep";
inline constexpr std::string_view ShootingSkill = "ShootingSkill";
inline constexpr std::string_view DrivingSkill = "DrivingSkill";
inline constexpr std::string_view JailbreakSkill = "JailbreakSkill";
// This key and the two below are separate from the long names above. Looking up "SS" does not find
// a field called "ShootingSkill".
inline constexpr std::string_view SS = "SS";
inline constexpr std::string_view DS = "DS";
inline constexpr std::string_view JS = "JS";
inline constexpr std::string_view VehicleSP = "VehicleSP";
inline constexpr std::string_view ImpoundTime = "ImpoundTime";

// What a result brings: a card, an inbox offer, a take.
inline constexpr std::string_view CardDrop = "CardDrop";
inline constexpr std::string_view Reward = "Reward";
// The Message prefix keeps an offer's fields apart from the reply's own. MessageName and
// MessageBounty can stand beside Name and Bounty in one object without clashing.
inline constexpr std::string_view MessageID = "MessageID";
inline constexpr std::string_view MessageSender = "MessageSender";
inline constexpr std::string_view MessageDifficulty = "MessageDifficulty";
inline constexpr std::string_view MessageBounty = "MessageBounty";
inline constexpr std::string_view MessageName = "MessageName";
// The same text as the heist's ResultWin, but here it names a field, whereas there it is an
// outcome.
inline constexpr std::string_view Win = "Win";
inline constexpr std::string_view PotentialTake = "PotentialTake";
inline constexpr std::string_view Price = "Price";
// Shares its text with the owned item's field in ItemKeys, so a rename on the server may touch
// both places.
inline constexpr std::string_view CurrentAmmo = "CurrentAmmo";
inline constexpr std::string_view HiddenPackage = "HiddenPackage";
inline constexpr std::string_view Level = "Level";

// Gangs.
inline constexpr std::string_view Members = "Members";
inline constexpr std::string_view Applied = "Applied";
inline constexpr std::string_view NumofApp = "NumofApp";
// A different field from NumofApp above.
inline constexpr std::string_view Applications = "Applications";
inline constexpr std::string_view Role = "Role";
inline constexpr std::string_view Garage = "Garage";
inline constexpr std::string_view Inventory = "Inventory";
inline constexpr std::string_view HQLevel = "HQLevel";
inline constexpr std::string_view BountyList = "BountyList";
inline constexpr std::string_view Shares = "Shares";
inline constexpr std::string_view Targets = "Targets";
// Each kind of box has its own field, so a new kind needs a new key here.
inline constexpr std::string_view WeaponBox = "WeaponBox";
inline constexpr std::string_view AmmoBox = "AmmoBox";
inline constexpr std::string_view ExplosiveBox = "ExplosiveBox";

// Ban meter and marriage.
inline constexpr std::string_view Meter = "Meter";
inline constexpr std::string_view PartnerName = "PartnerName";
inline constexpr std::string_view PartnerTarget = "PartnerTarget";
inline constexpr std::string_view GangName = "GangName";
inline constexpr std::string_view Proposals = "Proposals";

// Smuggled goods.
inline constexpr std::string_view Heroin = "Heroin";
// Each of the goods is a field of its own, so the name of the goods is itself the key.
inline constexpr std::string_view Coke = "Coke";
inline constexpr std::string_view Marijuana = "Marijuana";
inline constexpr std::string_view Meth = "Meth";

// Fights and heists.
inline constexpr std::string_view VehicleArmor = "VehicleArmor";
inline constexpr std::string_view PrimaryAmmo = "PrimaryAmmo";
inline constexpr std::string_view SecondaryAmmo = "SecondaryAmmo";
// The Other prefix sets these four fields apart from names without it, such as Vehicle.
inline constexpr std::string_view OtherVehicle = "OtherVehicle";
inline constexpr std::string_view OtherPrimary = "OtherPrimary";
inline constexpr std::string_view OtherSecondary = "OtherSecondary";
inline constexpr std::string_view OtherMelee = "OtherMelee";
inline constexpr std::string_view IsPartner = "IsPartner";
inline constexpr std::string_view Brawl = "Brawl";
inline constexpr std::string_view Loss = "Loss";
// The last kill is described by two fields, one for its ID and one for its time.
inline constexpr std::string_view LastKillID = "LastKillID";
inline constexpr std::string_view LastKillTime = "LastKillTime";

// What others have transferred.
inline constexpr std::string_view Gifts = "Gifts";

// What leaving a gang sells off.
inline constexpr std::string_view Cars = "Cars";
// The plural is part of the key: "Weapon" is an item class in ItemTypes and would not find this
// field.
inline constexpr std::string_view Weapons = "Weapons";
inline constexpr std::string_view MoneySold = "MoneySold";

// The daily update.
inline constexpr std::string_view Blood = "Blood";
inline constexpr std::string_view ArmsTrafficking = "ArmsTrafficking";
inline constexpr std::string_view Smuggling = "Smuggling";
// InternalData has the same text as a title data key. This one names a field in a reply, so the
// two are looked up in different places.
inline constexpr std::string_view DailyJobs = "DailyJobs";

// Account information.
inline constexpr std::string_view Email = "Email";
// A separate field from Email: having an address does not by itself mean that it is verified.
inline constexpr std::string_view IsEmailVerified = "IsEmailVerified";
inline constexpr std::string_view HasUsername = "HasUsername";

// Prizes and rewards.
inline constexpr std::string_view Vehicle = "Vehicle";
inline constexpr std::string_view Dress = "Dress";
inline constexpr std::string_view Jobs = "Jobs";
// Jobs, MyJobs and DailyJobs are three different keys, so they must be matched whole and not by
// their ending.
inline constexpr std::string_view MyJobs = "MyJobs";
inline constexpr std::string_view Ad = "Ad";
// Putting the kind of prize first lets one object hold several prizes. A car and a weapon use
// "CarItemID" and "WeaponItemID", where two plain "ItemID" fields would clash.
inline constexpr std::string_view CarItemID = "CarItemID";
inline constexpr std::string_view CarInstanceID = "CarInstanceID";
inline constexpr std::string_view MotorcycleItemID = "MotorcycleItemID";
inline constexpr std::string_view MotorcycleInstanceID = "MotorcycleInstanceID";
inline constexpr std::string_view WeaponItemID = "WeaponItemID";
// As with the car and the motorcycle, the weapon's item and instance IDs come as a pair with the
// same prefix.
inline constexpr std::string_view WeaponInstanceID = "WeaponInstanceID";
inline constexpr std::string_view Bullets = "Bullets";
// Differs from VehicleArmor above, so the two can appear in one reply.
inline constexpr std::string_view Armor = "Armor";

}  // namespace StringLibrary::JsonKeys

namespace JsonKeys = StringLibrary::JsonKeys;
