"""Trying things on, and what is done to a vehicle or to a patient."""
from soundkit import instrument, noise, sound, tone
from soundkit.foley import hammering, keys, steel_door, zipper
from soundkit.pieces import beep, clank, knock, latch, ratchet, rustle, scrape, thump, whoosh

sound("WearSFX", rustle(900, 0.3) * 0.8 + zipper((70, 190), 0.22).at(0.24))
sound("TakeoffSFX", zipper((170, 60), 0.2) + rustle(750, 0.32, 1).at(0.16) * 0.8)
sound("EquipSFX", latch(1000) * 0.9 + rustle(1100, 0.14) * 0.4 + (latch(1400) + thump(140, 0.08) * 0.6).at(0.12))
sound("UnequipSFX", latch(1300) * 0.8 + scrape((1800, 800), 0.16).at(0.07) * 0.4 + knock(190).at(0.24))
sound("RepairGearSFX", hammering(1150, (0, 0.2)) + zipper((120, 220), 0.25).at(0.45) * 0.6 + latch(1200).at(0.7))

impact_wrench = (tone((500, 1100, 1150, 700), 0.4, "saw").band(2200) + noise(0.4).band(3500)).fluttering(42, 0.8)
sound(
    "RepairSFX",
    ratchet(2300, 7, 0.035).repeated((0, 0.34)) * 0.7
    + impact_wrench.shaped((0, 1, 1, 0)).at(0.7) * 0.6
    + clank(760).at(1.1),
)

rolling_gate = scrape((350, 520), 0.7, 160) + ratchet(900, 12, 0.055) * 0.4
sound("UnimpoundSFX", latch(600) + rolling_gate.at(0.1) * 0.6 + keys().at(0.8) * 0.7)
sound("AbandonSFX", keys(1) * 0.5 + whoosh((1400, 400), 0.3).at(0.15) * 0.3 + steel_door(110).at(0.45))

spray = noise(0.38).highpass(4200).shaped((0, 1, 0.9, 0.9, 0))
sound("LowerLevelSFX", knock(1900, 0.04).repeated((0, 0.09, 0.18)) + spray.repeated((0.32, 0.76)) * 0.5)

sound(
    "HealingSFX",
    beep(988, 0.07, "sine").repeated((0, 0.3)) * 0.4
    + instrument("harp", "C5 E5 G5 C6 E6+G6", 0.07, 0.8).at(0.42).room(0.6),
)
