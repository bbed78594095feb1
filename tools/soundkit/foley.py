"""People and things that are heard in more than one feature."""
import random
from dataclasses import dataclass

from .pieces import STEEL, bouncing, burst, clank, click, coins, ding, knock, latch, ratchet, rustle, thump
from .sources import noise, sparks, struck, tone
from .waveform import layers


@dataclass(frozen=True)
class Walker:
    heel: float  # The pitch of the heel on the ground.
    weight: float
    stride: float  # Seconds from step to step, at a walk.
    voice: float

    def step(self, seed):
        vary = random.Random(f"{self}/{seed}").uniform
        heel = knock(self.heel * vary(0.8, 1.25), 0.09) + thump(110 * vary(0.85, 1.2), 0.09) * self.weight
        sole = burst(self.heel * vary(2.2, 3.6), vary(0.06, 0.1), attack=0.008)
        grit = sparks(vary(400, 1400), 0.12, seed).band(vary(2500, 4500)).decaying(0.02)
        return heel + (sole * vary(0.3, 0.45) + grit * 0.15).at(vary(0.04, 0.075))

    def steps(self, gains, hurry=1.0, seed=0):
        """A step at each of the gains."""
        return layers((self.step(f"{seed}/{i}") * gain).at(i * self.stride / hurry) for i, gain in enumerate(gains))

    def breath(self, seconds):
        air = noise(seconds, self.voice)
        return (air.band(self.voice * 5, 4) + air.band(self.voice * 11, 5) * 0.7).shaped((0, 1, 0.6, 0.2, 0))

    def grunt(self):
        throat = tone((self.voice * 1.25, self.voice, self.voice * 0.7), 0.22, "saw") + noise(0.22) * 0.4
        mouth = throat.band(480 + self.voice, 5) + throat.band(1000 + self.voice * 1.5, 6) * 0.5
        return mouth.shaped((0, 1, 0.8, 0.35, 0))


MAN = Walker(heel=380, weight=0.5, stride=0.37, voice=120)
WOMAN = Walker(heel=820, weight=0.3, stride=0.33, voice=225)
# As the keys of gendered sounds name them.
WALKERS = {"Male": MAN, "Female": WOMAN}


def punch(pitch=95):
    return (thump(pitch, 0.2) * 0.7 + burst(pitch * 14, 0.07) + burst(pitch * 6, 0.1) * 0.8).driven(2.5)


def body_fall():
    floor = thump(62, 0.3) * 0.8 + knock(230, 0.12) * 0.5 + burst(750, 0.12) * 0.8
    return floor + rustle(900, 0.35) * 0.4 + (thump(88, 0.16) * 0.4 + burst(900, 0.1) * 0.5).at(0.16)


def car_door(pitch=1.0):
    """A car door being shut."""
    return thump(74 * pitch, 0.22) * 0.7 + latch(720 * pitch) * 0.7 + burst(520 * pitch, 0.14, 1.2) * 0.9


def steel_door(pitch=140):
    return (clank(pitch, 0.9) + clank(pitch * 2.7, 0.5) * 0.8 + thump(60, 0.3) * 0.6).room(0.9, 0.3)


def crate(pitch):
    """A crate being put down."""
    return thump(pitch * 0.5, 0.2) * 0.6 + bouncing(knock(pitch * 1.6, 0.14), 0.06, 3, 0.45)


def zipper(sweep, seconds):
    return noise(seconds, sweep).band(3200, 1.5).fluttering(sweep).shaped((0, 1, 0.9, 1, 0))


def keys(seed=0):
    return coins(8, 0.25, seed).speed(0.8)


def banknotes(count, gap=0.055):
    return layers(burst(2600 + 170 * (i % 4), 0.06, 0.8, 0.012).at(i * gap) for i in range(count))


def till():
    bell = ding(2093, 0.8) + ding(2637, 0.7) * 0.7
    return latch(700) * 0.7 + ratchet(1900, 4, 0.022).at(0.04) * 0.4 + bell.at(0.15)


def starter(seconds):
    """A starter motor turning an engine over."""
    return (tone((150, 210), seconds, "saw").band(800, 2) + noise(seconds).band(400) * 0.7).fluttering((9, 13), 0.8)


def hammering(pitch, seconds):
    return (struck(pitch, 0.25, STEEL) * 0.6 + knock(pitch * 0.2) + click(3000)).repeated(seconds)


def siren(sweep, seconds):
    horn = tone(sweep, seconds, "square") + tone(sweep, seconds, "saw") * 0.3
    return horn.band(1300, 0.8).lowpass(3200)
