"""The taps, slides and chimes that every screen shares. The pitched ones are all in C, so that they go together."""
from soundkit import instrument, sound
from soundkit.foley import banknotes, till
from soundkit.pieces import blip, click, coins, knock, rustle, thump, whoosh

BROWSING = {"Left": (1900, 900, 587), "Right": (900, 1900, 659), "Up": (1400, 3000, 880), "Down": (3000, 1400, 784)}
for direction, (start, end, pitch) in BROWSING.items():
    sound(f"Browse{direction}SFX", knock(pitch, 0.07) + whoosh((start, end), 0.11) * 0.4)

sound("SelectSFX", click(2600) * 0.5 + blip(784, 0.07) * 0.7 + blip(1175, 0.14).at(0.04))
sound("TapSFX", click(2000) * 0.6 + blip((760, 520), 0.07))
sound("ChangeCategorySFX", knock(523) * 0.8 + knock(784).at(0.07) + whoosh((700, 2400), 0.16) * 0.4)
sound(
    "StatsOpenSFX", knock(523, 0.08) + (whoosh((400, 1100, 2600), 0.26) + blip((523, 1047), 0.12).at(0.1) * 0.4) * 0.6
)
sound("StatsCloseSFX", knock(392, 0.08) + whoosh((2600, 1000, 400), 0.22) * 0.6)
sound("NotificationSFX", instrument("vibraphone", "G5 C6+E6", 0.11, 0.7))

sound("BuySFX", till() + coins(5, 0.25).at(0.25) * 0.3)
sound("SellSFX", banknotes(6) * 0.7 + (coins(4, 0.15, 1) * 0.5 + instrument("glockenspiel", "E6 G6", 0.07)).at(0.33))
sound(
    "BankOperationSFX",
    banknotes(13, 0.038) * 0.8
    + thump(140, 0.1).at(0.55) * 0.7
    + instrument("celesta", "C6 G6", 0.08, 0.5).at(0.58) * 0.7,
)
sound(
    "TakeShareSFX",
    rustle(2400, 0.25) * 0.5 + coins(9, 0.4, 2).at(0.1) * 0.7 + instrument("marimba", "G4 C5 E5+G5", 0.08, 0.4),
)
sound("SendReportSFX", click(2200) + whoosh((600, 1500, 5000), 0.35, 3) + blip(1568, 0.25).at(0.25) * 0.4)

sound(
    "CardSelectionOpenSFX",
    banknotes(3, 0.12) + whoosh((500, 2500), 0.45) * 0.5 + instrument("harp", "C5 E5 G5 B5 D6", 0.06).at(0.1) * 0.7,
)
sound(
    "CardSelectionSelectSFX",
    click(1800) + whoosh((1500, 4000), 0.12) * 0.5 + instrument("glockenspiel", "C6 G6 C7", 0.06, 0.7).at(0.03) * 0.8,
)
