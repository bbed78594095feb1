"""The slot machine, the roulette table, the prize wheel and the scratchcards."""
from soundkit import instrument, layers, noise, sound, struck
from soundkit.pieces import WOOD, beep, bouncing, clank, click, coins, knock, latch, ratchet, scrape, thump, whoosh

# Several of the slot machine's sounds overlap, hence their levels.
# In A flat, like the casino's music.
REEL_TUNE = (415, 523, 622, 523, 466, 554, 698, 554, 523, 622, 784, 622, 466, 622, 554, 466)
REEL_STEP = 0.1

sound("SlotMachineButtonSFX", latch(900) * 0.7 + beep(1047, 0.06).at(0.03) * 0.4)
sound("SlotMachineStartSFX", ratchet(1500, 8, 0.03) * 0.7 + (clank(330, 0.2) + thump(100, 0.14)).at(0.26))
reel_tune = layers(beep(pitch, 0.07, "triangle").at(i * REEL_STEP) for i, pitch in enumerate(REEL_TUNE))
reels = ratchet(1700, 2 * len(REEL_TUNE), REEL_STEP / 2) + reel_tune * 0.35
sound("SlotMachineSpinReelSFX", reels.lasting(len(REEL_TUNE) * REEL_STEP, 0.005), loop=True)
sound("SlotMachineStopSFX", thump(130, 0.12) + latch(560) * 0.8)
sound("SlotMachineLoseSFX", instrument("muted-trumpet", "Eb4 C4 A3", 0.17, 0.45))
sound(
    "SlotMachineWinSFX",
    instrument("glockenspiel", "Ab5 C6 Eb6 C6 Eb6 Ab6 Eb6 Ab6 Ab6+C7", 0.085, 0.8)
    + instrument("brass", "Ab3+C4+Eb4 . . Db4+F4+Ab4 . . Eb4+Ab4+C5", 0.11, 0.7) * 0.6
    + coins(30, 1.3, 7).at(0.4) * 0.5,
)


def rolling(seconds, laps):
    """The ball in its track, going round `laps` times a second."""
    track = noise(seconds)
    return (track.band(1500, 5) + track.band(2900, 6) * 0.6 + track.band(320, 2) * 0.5).fluttering(laps, 0.5)


def chip(pitch):
    return struck(pitch, 0.045, WOOD) + click(pitch * 1.7) * 0.6


ball = knock(1750, 0.05)
launch = ball + rolling(0.7, 3).shaped((0, 0.4, 0.4))
sound("RouletteStartSFX", (launch + whoosh((300, 700), 0.4) * 0.4).lasting(0.8, 0.01))
sound("RouletteSpinSFX", rolling(2.03, 2.5).looped(2.0), loop=True)
sound(
    "RouletteStopSFX",
    rolling(0.6, (2.5, 1.5)).shaped((0.35, 0.3, 0))
    + ball.repeated((0.3, 0.52, 0.66))
    + bouncing(knock(1400, 0.05), 0.17, 8, 0.7).at(0.85),
)
sound("RouletteChipSFX", chip(2900) + chip(3300).at(0.045) * 0.6)
sound("RouletteBetSFX", thump(190, 0.05) * 0.4 + bouncing(chip(2500), 0.05, 4, 0.6))
sound("RouletteRemoveBetSFX", chip(2200) + chip(3600).at(0.03) * 0.5 + scrape((1100, 2000), 0.13) * 0.4)
sound("ScratchSFX", scrape((2600, 4200), 0.13))
sound("WheelSpinSFX", knock(980, 0.045) + click(2700))
