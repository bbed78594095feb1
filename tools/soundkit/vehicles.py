"""Engines. One line gives a vehicle its three sounds:

    vehicle_sounds("Marauder", V8, pitch=0.9)    # MarauderEngineSFX, MarauderRevSFX and MarauderPassBySFX

The loop runs at middling revs: play it from about 0.6 to 1.8 times its pitch.
"""
import math
import random
from dataclasses import dataclass, replace

from .library import sound
from .pieces import whoosh
from .sources import firing, noise, tone

LOOP_SECONDS = 3.0
LOOP_BLEND = 0.25
# How the revs waver over a loop: (times, share).
WAVERING = (1, 0.012), (3, 0.009), (7, 0.005)
REV_SECONDS = 1.4
PASS_BY_SECONDS = 1.5


def even(*strengths):
    return tuple((i / len(strengths), strength) for i, strength in enumerate(strengths))


def banked(lag, *strengths):
    """Every other cylinder has the longer way to the exhaust, which makes it burble."""
    return tuple(((i + lag * (i % 2)) / len(strengths), strength) for i, strength in enumerate(strengths))


@dataclass(frozen=True)
class Motor:
    strokes: tuple  # (moment in the cycle, strength) of each cylinder.
    cycles: float  # A second, at middling revs.
    pipe: float  # The pitch at which the exhaust booms.
    brightness: float
    rasp: float
    whine: float = 0  # The level of a turbine or of gears.
    seed: str = ""

    def running(self, revs, seconds):
        """The motor, at these multiples of its middling revs."""

        def following(value):
            return tuple(value * each for each in revs)

        pulses = firing(following(self.cycles), seconds, self.strokes, self.rasp, self.seed)
        # The roar lies in the presence, where every speaker has it. The boom alone would be a hum.
        exhaust = (
            pulses * 0.4
            + pulses.band(self.pipe, 0.9) * 0.25
            + pulses.band(self.pipe * 2.9, 1.4) * 0.5
            + pulses.band(1000 + self.pipe * 3, 0.7) * 0.7
        )
        voice = exhaust.driven(1.8).lowpass(self.brightness * sum(revs) / len(revs))
        return voice + tone(following(self.cycles * 56), seconds) * self.whine if self.whine else voice

    def loop(self):
        seconds = LOOP_SECONDS + LOOP_BLEND
        turns = [math.tau * i / 40 * seconds / LOOP_SECONDS for i in range(41)]
        revs = tuple(1 + sum(share * math.sin(times * turn + times) for times, share in WAVERING) for turn in turns)
        return self.running(revs, seconds).looped(LOOP_SECONDS)

    def rev(self):
        revs = (0.55, 1.35, 0.95, 1.7, 2.0, 1.5, 1.0, 0.7, 0.55)
        return self.running(revs, REV_SECONDS).shaped((0, 0.8, 0.5, 1, 1, 0.7, 0.45, 0.3, 0))

    def pass_by(self):
        motor = self.running((1.55, 1.65, 1.75, 1.8, 1.45, 1.3, 1.3, 1.32, 1.34), PASS_BY_SECONDS)
        road = noise(PASS_BY_SECONDS, self.seed).lowpass((500, 1400, 400)) * 0.3
        near = (motor + road).shaped((0, 0.15, 0.4, 1, 0.85, 0.45, 0.22, 0.1, 0))
        return near + whoosh((900, 1800, 600), 0.7).at(0.33) * 0.25


FOUR = Motor(even(1, 0.75, 0.95, 0.7), 22, 190, 3600, 0.5)
SIX = Motor(even(1, 0.75, 0.95, 0.7, 0.92, 0.8), 21, 220, 4200, 0.45, 0.01)
V8 = Motor(banked(0.3, 1, 0.5, 0.9, 1, 0.45, 0.85, 0.5, 0.6), 16, 130, 3600, 0.6)
V12 = Motor(banked(0.2, *(1, 0.65, 0.9, 0.6) * 3), 19, 340, 5500, 0.45, 0.02)
DIESEL = Motor(even(1, 0.7, 0.9, 0.6, 0.95, 0.7), 11, 125, 3200, 1.0, 0.015)
SCOOTER = Motor(even(1, 0.9), 37, 420, 4500, 0.6)
V_TWIN = Motor(((0, 1), (0.4375, 0.9)), 19, 140, 3600, 0.6)
SUPERBIKE = Motor(even(1, 0.75, 0.95, 0.7), 48, 480, 6000, 0.45, 0.01)


def vehicle_sounds(name, motor, pitch=1.0):
    """Declares `name`EngineSFX, `name`RevSFX and `name`PassBySFX. The name also detunes the motor a little."""
    vary = random.Random(name).uniform
    # A whole number of cycles must fit the loop.
    cycles = round(motor.cycles * pitch * vary(0.94, 1.06) * LOOP_SECONDS) / LOOP_SECONDS
    motor = replace(
        motor,
        cycles=cycles,
        pipe=motor.pipe * pitch * vary(0.85, 1.15),
        brightness=motor.brightness * vary(0.85, 1.15),
        seed=name,
    )
    sound(f"{name}EngineSFX", motor.loop(), loop=True)
    sound(f"{name}RevSFX", motor.rev())
    sound(f"{name}PassBySFX", motor.pass_by())
