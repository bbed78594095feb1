"""Robberies, arrests and escapes."""
from soundkit import instrument, noise, sound, struck, tone
from soundkit.foley import MAN, WALKERS, banknotes, body_fall, car_door, keys, punch, siren, steel_door, zipper
from soundkit.pieces import (
    GLASS,
    beep,
    burst,
    clank,
    coins,
    creak,
    ding,
    latch,
    ratchet,
    rustle,
    scattered,
    scrape,
    shards,
    squeal,
    thump,
    whoosh,
)
from soundkit.vehicles import V8
from soundkit.weapons import slide

sound("PunchSFX", punch() + rustle(1100, 0.15).at(0.03) * 0.2)
sound("BodyFallSFX", body_fall())
sound(
    "CashRegisterHitSFX", clank(310, 0.25) + thump(110, 0.14) + ding(2093, 0.4) * 0.2 + coins(5, 0.18).at(0.03) * 0.35
)

for number, (notes, gap, change) in enumerate(((2, 0.07, 0), (4, 0.04, 2), (3, 0.06, 4), (5, 0.03, 1)), 1):
    grab = rustle(1500 + 350 * number, 0.12 + 0.03 * number, number) * 0.7 + banknotes(notes, gap)
    sound(f"TakeMoneySFX{number}", grab + coins(change, 0.12, number).at(0.08) * 0.35 if change else grab)

sound("BreakGlassSFX1", thump(170, 0.08) * 0.6 + shards(24, 0.6, 1))
sound("BreakGlassSFX2", clank(1500, 0.1) * 0.7 + shards(14, 0.35, 2).speed(0.8) + shards(12, 0.5, 3).at(0.22) * 0.5)

JEWELS = (9, (4000, 6500)), (3, (2600, 3400)), (14, (3200, 5200)), (5, (5000, 7000))
for number, (links, pitches) in enumerate(JEWELS, 1):
    chain = scattered(lambda pitch: struck(pitch, 0.16, GLASS), links, 0.1 + links * 0.015, pitches, number)
    sound(f"TakeJewelrySFX{number}", chain + rustle(900, 0.12, number) * 0.3)

sound("HiddenPackageSFX", rustle(1900, 0.2) * 0.6 + instrument("celesta", "D5 F#5 A5 C#6 E6+A6", 0.07, 0.8).at(0.12))

whoop = siren((650, 1450, 1500, 700), 0.55).shaped((0, 1, 1, 1, 0)).room(0.7)
handcuffs = ratchet(3100, 7, 0.018).repeated((0, 0.3)) + latch(1900).at(0.43)
dispatcher = tone((150, 190, 140, 175, 120), 0.8, "saw").band((700, 1500, 900, 1900, 800, 1300, 700), 4)
radio = (dispatcher.fluttering((7, 5)).driven(4) + noise(0.9) * 0.3).band(1700, 1.5) + beep(1400, 0.07).at(0.9) * 0.6


def backup_arriving(seconds):
    """What lies under a whole arrest: an idling car, and more sirens some streets away."""
    wail = siren((700, 1400) * round(seconds / 3) + (700,), seconds).lowpass(1100).room(1.2, 0.7)
    return (wail * 0.04 + V8.running((0.6, 0.6), seconds) * 0.08).shaped({0: 0, 0.5: 1})


# The two arrests last as long as their scenes: one on foot at gunpoint, one thrown to the ground after a chase.
sound(
    "BustedScene1SFX",
    (
        backup_arriving(7)
        + whoop.repeated((0, 0.6)) * 0.45
        + car_door().repeated((1.2, 1.45)) * 0.8
        + slide(1).at(1.9) * 0.7
        + MAN.steps((0.3, 0.35, 0.4, 0.45, 0.5, 0.6, 0.7), 0.7).at(2.3)
        + radio.at(3.2) * 0.3
        + handcuffs.at(5.8) * 0.8
    ).lasting(7, 0.5),
)

for gender, walker in WALKERS.items():
    arrival = squeal(1250, 0.8) * 0.5 + whoop.repeated((0.1, 0.7)) * 0.4 + car_door().at(1.0) * 0.8
    tackle = punch(80) * 0.8 + walker.grunt().at(0.04) * 0.6 + body_fall().at(0.25)
    struggle = rustle(800, 1.2) * 0.25 + walker.grunt().speed(0.9).at(0.7) * 0.35
    sound(
        f"BustedScene2{gender}SFX",
        (
            backup_arriving(10)
            + arrival
            + walker.steps((0.5, 0.6, 0.7, 0.8), 2).at(1.2)
            + tackle.at(2.0)
            + struggle.at(2.8)
            + handcuffs.at(4.6) * 0.8
            + walker.breath(0.4).repeated((4.0, 5.4, 6.2)) * 0.15
            + radio.at(6.8) * 0.3
            + whoop.at(8.4) * 0.3
        ).lasting(10, 0.5),
    )

    bagging = zipper((80, 180), 0.2) * 0.5 + rustle(1400, 0.4).at(0.2) * 0.5 + coins(6, 0.3, 4).at(0.3) * 0.3
    sound(
        f"{gender}LootSFX",
        (
            bagging + zipper((120, 260), 0.15).at(0.68) * 0.5 + walker.steps((0.9, 0.8, 0.6, 0.4), 1.9, "loot").at(0.9)
        ).lasting(1.8),
    )

    cell = keys(2) * 0.4 + latch(520).at(0.3) + creak((60, 110, 85), 0.5).at(0.42) * 0.3 + steel_door().at(0.9) * 0.5
    flight = walker.steps((1, 0.9, 0.7, 0.5, 0.35, 0.2), 2, "jail").room(0.6) + walker.breath(0.3).at(0.2) * 0.2
    sound(f"{gender}EscapeJailSFX", (cell + flight.at(1.1)).lasting(2.4))

sound("CoinBagSFX", thump(120, 0.12) * 0.5 + burst(700, 0.1) * 0.4 + coins(16, 0.3, 5).lowpass(4500))
sound("CoinStackSFX", coins(6, 0.28, 6) + scrape(4200, 0.1) * 0.2)
