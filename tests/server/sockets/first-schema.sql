-- A save as the first release wrote it. Never bring it up to date: it stands for the files that players still have.
PRAGMA user_version = 1;

CREATE TABLE counters (name TEXT PRIMARY KEY, value INTEGER NOT NULL) STRICT, WITHOUT ROWID;
INSERT INTO counters VALUES ('accounts', 0);

CREATE TABLE accounts (
    id TEXT PRIMARY KEY,
    created_at INTEGER NOT NULL,
    device_hash TEXT UNIQUE,
    display_name TEXT UNIQUE COLLATE NOCASE,
    username TEXT UNIQUE COLLATE NOCASE,
    email TEXT UNIQUE COLLATE NOCASE,
    password_hash TEXT NOT NULL DEFAULT '',
    contact_email TEXT NOT NULL DEFAULT '',
    language TEXT NOT NULL DEFAULT '',
    ban_reason TEXT NOT NULL DEFAULT '',
    banned_until INTEGER NOT NULL DEFAULT 0,
    delete_at INTEGER
) STRICT;
CREATE INDEX accounts_to_delete ON accounts (delete_at) WHERE delete_at IS NOT NULL;

CREATE TABLE tokens (
    hash TEXT NOT NULL UNIQUE,
    kind INTEGER NOT NULL,
    player_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    expires_at INTEGER NOT NULL
) STRICT;
CREATE INDEX tokens_by_player ON tokens (player_id, kind);
CREATE INDEX tokens_by_expiry ON tokens (expires_at);

CREATE TABLE players (id TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE, record TEXT NOT NULL) STRICT;
CREATE TABLE gangs (name TEXT PRIMARY KEY COLLATE NOCASE, record TEXT NOT NULL) STRICT;

CREATE TABLE scores (
    player_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    board TEXT NOT NULL,
    period INTEGER NOT NULL,
    value INTEGER NOT NULL,
    reached_at INTEGER NOT NULL,
    PRIMARY KEY (player_id, board)
) STRICT, WITHOUT ROWID;
CREATE INDEX scores_by_rank ON scores (board, period, value DESC, reached_at, player_id);

CREATE TABLE events (
    id INTEGER PRIMARY KEY,
    received_at INTEGER NOT NULL,
    player_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    namespace TEXT NOT NULL,
    name TEXT NOT NULL,
    event_id TEXT NOT NULL,
    happened_at INTEGER NOT NULL,
    payload TEXT NOT NULL
) STRICT;
CREATE INDEX events_by_age ON events (received_at);

UPDATE counters SET value = 3;
-- The device is "old-device", the password "Secret123" and the ticket "old-ticket". A resident has this name too.
INSERT INTO accounts (id, created_at, display_name, username, email, device_hash, password_hash)
VALUES ('P0000001', 1749643200000, 'LeftyDoyle', 'LeftyDoyle', 'lefty@example.com',
    'd1ec7b115c733351b6b07f4ee37b80459cd544c09388647d0402157b757e8fae',
    '$argon2id$v=19$m=19456,t=2,p=1$ZmmhwECipS+z+86prkPe7Q$6AfRBmZb+xKvtfnv9ZivhNF5lBHTmKkD53erIu+T7uE');
INSERT INTO accounts (id, created_at, display_name, ban_reason, banned_until)
VALUES ('P0000002', 1749643200000, 'Rival', '', 0), ('P0000003', 1749643200000, 'Cheat', 'Cheating', 4102444800000);
INSERT INTO tokens
VALUES ('c1ff9c40b18e7de7f9a533e08caf1f9b59b138e77306bee9fe5aec782f42775f', 0, 'P0000001', 4102444800000);

INSERT INTO scores VALUES
    ('P0000001', 'SpeedRecord', 0, 90100, 1749643200000),
    ('P0000002', 'SpeedRecord', 0, 90200, 1749643200000),
    ('P0000003', 'SpeedRecord', 0, 90300, 1749643200000);

INSERT INTO players VALUES ('P0000001', '
    {"Money":{"Cash":1234,"Safe":9800},"SafeCapacity":{"Level":3,"Capacity":10000},"Bank":0,"HasBankAccount":0,
    "Deposit":{"Time":0,"Limit":25000,"Amount":0},"InventoryLevel":1,"Businesses":0,"Warehouse":0,
    "WarehouseInventory":{"Heroin":0,"Coke":0,"Marijuana":0,"Meth":0},"WarehouseGarage":{"Vehicles":[],"NextID":""},
    "CurrentVehicle":"P0000001-1","CurrentWeapons":{"Primary":"0","Secondary":"P0000001-3","Melee":"0"},
    "CurrentGear":{"FaceArmor":"0","Vest":"0","ArmProtector":"0","ForearmProtector":"0","ThighProtector":"0",
    "LegProtector":"0"},"CurrentClothes":{"Eyewear":"0","TopClothes":"P0000001-5","BottomClothes":"0","Dress":"0",
    "SpecialClothes":"0"},"HealthPoints":87,"ArmorPoints":0,"ShootingSkill":2.5,"DrivingSkill":11.25,
    "JailbreakSkill":0.5,"Penalties":{"HospitalStart":0,"HospitalEnd":0,"HospitalReason":0,"HospitalChecked":1,
    "JailStart":0,"JailEnd":0,"BailMoney":0,"BailCoins":0,"Escape":0},"Tutorial1":{"Step":8,"IsCompleted":1},
    "Tutorial2":3,"Tutorial3":0,"HiddenPackages":21,"DailyJobs":{"Collected":0,"Progress":[],"Code":0},
    "ShakeAndWin":0,"SpinWheel":1749729600000,"ArmsTrafficking":0,"Smuggling":0,"HoneymoonMurder":0,
    "BlueContainer":0,"Heist":0,"ConvenienceStore":{"Time":0,"PotentialTake":0},"GasStation":{"Time":1749643320000,
    "PotentialTake":340},"JewelryStore":{"Time":0,"PotentialTake":0},"CarDealership":{"Time":0,"Vehicle":""},
    "MotorcycleDealership":{"Time":0,"Vehicle":""},"Museum":{"Time":0,"Loot":0},"ShootingRange":{"Time":0,
    "Result":0},"StreetRace":{"Time":0,"MyVehicle":"","Bet":0},"Scratchcards":{"Time":0,"Ad":0},
    "Attack":{"Weapon":0,"Melee":1,"Health":25},"Defense":{"Weapon":0,"Melee":1,"Health":25,"Vehicle":1},
    "Inbox":{"Messages":[]},"VIVUV":{"State":0,"Name":"","ID":"","Money":0,"Coins":0,"PaymentMethod":0,"EndTime":0},
    "Married":"0","PartnerTarget":"0","Proposals":"0","LastKills":"0","Gang":"0","Coins":140,"IsCreated":1,
    "Gender":1,"Customizations":{"EyesLips":"MaleEyeslips01","Hair":"MaleHair01","HairColor":16777215},
    "Experience":5200,"BanMeter":{"Meter":0,"Total":0},"Inventory":[{"ItemID":"00_004","InstanceID":"P0000001-1",
    "Class":"Car","PurchaseDate":1749643200001,"RemainingUses":null,"CustomData":{"Condition":"12.5",
    "CurrentArmor":"190","Nickname":"Old Faithful","SpeedPoints":"4100"}},{"ItemID":"01_002",
    "InstanceID":"P0000001-2","Class":"Motorcycle","PurchaseDate":1749643200002,"RemainingUses":null,
    "CustomData":{"CurrentArmor":"40","Impound":"{\"IsImpounded\":1,\"Time\":1749643200000}",
    "UnimpoundFee":"{\"Money\":1200,\"Coins\":6}"}},{"ItemID":"03_005","InstanceID":"P0000001-3","Class":"Weapon",
    "PurchaseDate":1749643200003,"RemainingUses":2,"CustomData":{"CurrentAmmo":"37",
    "Nickname":"0"}},{"ItemID":"05_001","InstanceID":"P0000001-4","Class":"Gear","PurchaseDate":1749643200004,
    "RemainingUses":null,"CustomData":{}},{"ItemID":"08_027","InstanceID":"P0000001-5","Class":"Clothes",
    "PurchaseDate":1749643200005,"RemainingUses":null,"CustomData":{"Color":"5808240"}},{"ItemID":"09_002",
    "InstanceID":"P0000001-6","Class":"LootBox","PurchaseDate":1749643200006,"RemainingUses":3,"CustomData":{}}],
    "LastSerial":6,"Private":{"Tutorial":{"Passed":7},"GiftCodes":{"Used":["WELCOME"],"WrongGuesses":0,
    "GuessesExpire":0}}}');
