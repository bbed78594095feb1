"""Weapons. One line gives a weapon its sounds:

    gun_sounds("Viper", PISTOL, boom=140, crack=2900)    # ViperShootSFX, ViperReloadSFX and ViperCockSFX
    melee_sounds("Bat", CLUB)                            # BatShootSFX (the swing) and BatCockSFX (taking it in hand)
"""
import random
from dataclasses import dataclass, replace
from typing import Callable

from .library import sound
from .pieces import STEEL, burst, clank, click, knock, latch, ratchet, rustle, scrape, thump, whoosh
from .sources import noise, struck


def slide(pitch):
    return (
        latch(1300 * pitch) * 0.7
        + scrape((1700 * pitch, 2600 * pitch), 0.09).at(0.02) * 0.4
        + (clank(950 * pitch, 0.12) + knock(260 * pitch) * 0.6).at(0.23)
    )


def hammer(pitch):
    return ratchet(2800 * pitch, 3, 0.045) * 0.6 + latch(1500 * pitch).at(0.16)


def pump(pitch):
    pull = latch(900 * pitch) * 0.7 + scrape((800 * pitch, 1400 * pitch), 0.12) * 0.5
    back = pull + (clank(620 * pitch, 0.1) + knock(210 * pitch)).at(0.1)
    return back + back.speed(1.25).at(0.25)


def bolt(pitch):
    return latch(1000 * pitch) * 0.6 + slide(pitch * 0.7).at(0.13) + latch(800 * pitch).at(0.5) * 0.7


def magazine(pitch):
    out = latch(1600 * pitch) * 0.6 + scrape((2000 * pitch, 1200 * pitch), 0.16).at(0.06) * 0.35
    home = scrape((1100 * pitch, 1900 * pitch), 0.1) * 0.35 + (latch(850 * pitch) + thump(150, 0.08) * 0.6).at(0.08)
    return out + rustle(1100, 0.2).at(0.25) * 0.12 + home.at(0.5)


def rounds(pitch):
    one = scrape(1800 * pitch, 0.06) * 0.3 + (knock(520 * pitch, 0.05) + click(2600 * pitch)).at(0.05) * 0.7
    return latch(1200 * pitch) * 0.6 + one.repeated((0.18, 0.39, 0.58))


@dataclass(frozen=True)
class Gun:
    boom: float  # The pitch of the blast.
    crack: float  # The pitch of the report.
    seconds: float
    load: Callable
    action: Callable
    echo: float = 0.6  # The seconds that the street rings for.
    pitch: float = 1.0  # Of its mechanism.
    seed: str = ""

    def shot(self):
        blast = (
            noise(self.seconds, self.seed)
            .lowpass({0: self.crack * 3, self.seconds * 0.3: self.crack * 0.6, self.seconds: 250})
            .decaying(0.0003)
        )
        report = blast + thump(self.boom, self.seconds * 0.7) * 0.7 + burst(self.crack, 0.05) * 0.9
        return (report.driven(4) + clank(1400 * self.pitch, 0.06).at(0.05) * 0.12).room(self.echo, 0.22, 2200)

    def cock(self):
        return self.action(self.pitch)

    def reload(self):
        return self.load(self.pitch) + self.cock().at(0.8)


PISTOL = Gun(125, 2400, 0.24, magazine, slide)
SILENCED = Gun(210, 900, 0.11, magazine, slide, echo=0.15)
REVOLVER = Gun(90, 1900, 0.4, rounds, hammer, echo=0.9)
SMG = Gun(150, 2900, 0.16, magazine, slide, echo=0.7)
RIFLE = Gun(100, 3300, 0.28, magazine, bolt, echo=0.7)
MACHINE_GUN = Gun(78, 2500, 0.3, magazine, bolt, echo=0.7)
SHOTGUN = Gun(66, 1400, 0.55, rounds, pump, echo=0.9)
SNIPER = Gun(72, 3600, 0.6, magazine, bolt, echo=1.5)
LAUNCHER = Gun(48, 700, 1.0, rounds, pump, echo=1.2)


@dataclass(frozen=True)
class Melee:
    air: float  # The pitch of the air that it cuts.
    seconds: float
    ring: float  # The level at which its steel sings.


FIST = Melee(600, 0.2, 0.05)
CLUB = Melee(420, 0.34, 0)
BLADE = Melee(1700, 0.24, 0.5)


def detuned(name, pitch):
    return pitch * random.Random(name).uniform(0.92, 1.08)


def gun_sounds(name, gun, **blast):
    """Declares `name`ShootSFX, `name`ReloadSFX and `name`CockSFX. `blast` sets it apart from others of its kind, by more
    than two shots of one gun differ. The name detunes its mechanism."""
    gun = replace(gun, pitch=detuned(name, 1), seed=name, **blast)
    sound(f"{name}ShootSFX", gun.shot())
    sound(f"{name}ReloadSFX", gun.reload())
    sound(f"{name}CockSFX", gun.cock())


def melee_sounds(name, melee, pitch=1.0):
    """Declares `name`ShootSFX, the swing, and `name`CockSFX, the weapon being taken in hand."""
    pitch = detuned(name, pitch)
    air = melee.air * pitch
    steel = struck(2300 * pitch, 0.5, STEEL) * melee.ring
    sound(f"{name}ShootSFX", whoosh((air * 0.5, air * 1.6, air * 0.6), melee.seconds, 2.5) + steel.at(0.08) * 0.15)
    sound(f"{name}CockSFX", scrape((air, air * 2.5), 0.18) * 0.5 + (knock(240 * pitch) * 0.7 + steel).at(0.15))
