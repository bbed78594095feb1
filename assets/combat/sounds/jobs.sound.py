"""The shooting range, a hitman's jobs, and attacks on other players."""
from soundkit import instrument, noise, sound, tone
from soundkit.foley import MAN, WALKERS, body_fall, car_door, crate, punch, zipper
from soundkit.pieces import (
    beep,
    clank,
    click,
    knock,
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
from soundkit.weapons import PISTOL, REVOLVER, SMG, SNIPER, Gun, bolt, magazine, slide

RANGE_PISTOLS = {
    "TPistol": (140, 2900, 0.2),
    "RegarR9": (165, 2000, 0.17),
    "B92ffs": (118, 2400, 0.26),
    "CrossPistol": (88, 1650, 0.36),
    "LagerPistol": (104, 3500, 0.22),
}
for name, (boom, crack, seconds) in RANGE_PISTOLS.items():
    sound(f"{name}SFX", Gun(boom, crack, seconds, magazine, slide, echo=0.8, seed=name).shot())

sound("TargetUpSFX", whoosh((400, 1200), 0.12) * 0.5 + (clank(390, 0.16) + knock(180) * 0.7).at(0.09))
sound("ShootingRangeStartSFX", (beep(880, 0.12) + beep(1760, 0.4).at(0.18)).room(0.6))
buzzer = (tone(185, 0.7, "saw") + tone(220, 0.7, "square")).lowpass(2400).shaped({0: 0, 0.01: 1, 0.62: 1, 0.7: 0})
sound("ShootingRangeEndSFX", buzzer.room(0.6))

sound("DryFireSFX", click(3100) + clank(1900, 0.04) * 0.6)
sound("DualWieldReloadSFX", magazine(1.1) + magazine(0.9).at(0.13) + slide(1.1).at(0.85) + slide(0.92).at(1.0))
sound("CoverInSFX", thump(95, 0.14) + knock(210) * 0.5 + rustle(800, 0.2) * 0.6)
sound("CoverOutSFX", latch(1500) * 0.6 + scrape((600, 1300), 0.16) * 0.5 + rustle(1100, 0.2, 2) * 0.6)

sound("ScopeSFX", latch(1800) * 0.8 + whoosh((500, 1600), 0.2) * 0.5)
sound("ScopeZoomSFX", ratchet(3600, 2, 0.028))
sound("HitmanJobFireSFX", SNIPER.shot() + SNIPER.shot().lowpass(700).at(0.38) * 0.18 + bolt(1).at(0.75) * 0.3)

wind = noise(2.3).band((350, 700, 450, 600), 4).shaped((0, 1, 0.8, 0))
sound(
    "HitmanJobSniperSFX",
    (
        wind * 0.15
        + zipper((70, 150), 0.3) * 0.4
        + latch(900).repeated((0.45, 0.62)) * 0.7
        + ratchet(2400, 6, 0.05).at(0.85) * 0.4
        + bolt(0.95).at(1.35)
    ).lasting(2.2),
)

splinters = scattered(lambda pitch: knock(pitch, 0.06), 7, 0.3, (400, 1300))
door_kicked_in = (crate(105) + thump(60, 0.3) + splinters * 0.5).driven(2).room(0.5)
for gender, walker in WALKERS.items():
    sound(
        f"HitmanJobRaid{gender}SFX",
        (
            walker.steps((0.4, 0.55, 0.7), 1.5, "raid")
            + slide(1).at(0.7) * 0.7
            + walker.grunt().at(1.15) * 0.4
            + door_kicked_in.at(1.3)
        ).lasting(2.0),
    )

volley = SMG.shot().repeated([i * 0.085 for i in range(5)])
sound(
    "AttackSFX",
    (
        slide(1) * 0.6
        + PISTOL.shot().repeated((0.45, 0.7))
        + volley.at(1.0) * 0.8
        + REVOLVER.shot().at(1.6)
        + body_fall().at(1.9) * 0.6
    ).lasting(2.5),
)
blow = whoosh((500, 1500), 0.12) * 0.5 + (punch() + knock(290) * 0.5).at(0.08)
sound(
    "BrawlSFX",
    (
        rustle(900, 0.4) * 0.4
        + blow.repeated((0.42, 0.92, 1.55))
        + shards(10, 0.4, 3).at(1.05) * 0.25
        + body_fall().at(1.9) * 0.8
    ).lasting(2.5),
)
doom = instrument("timpani", "D2", ring=0.9)
sound(
    "BeingAttackedSFX",
    (
        squeal(1100, 0.5) * 0.4
        + car_door().at(0.45) * 0.6
        + volley.repeated((0.7, 1.25)) * 0.8
        + shards(14, 0.5, 9).at(0.85) * 0.4
        + punch().at(1.7) * 0.7
        + MAN.breath(0.3).at(1.75) * 0.2
        + (body_fall() * 0.7 + doom * 0.4).at(1.95)
    ).lasting(2.8),
)
