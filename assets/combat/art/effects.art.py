"""What shots leave behind. The splashes are white, and the game colours them."""
import math

from artkit import *
from artkit.scenery import dice

FRAMES = 8


def splash(age, directions, reach):
    """A blot that bursts into streaks, which tear off as drops. `age` runs from 0 to 1."""
    rng = dice("splash", reach)
    flown = 0.35 + 0.65 * age**0.6
    shapes = [circle(0, 0, 44 * (1 - age) ** 1.5, WHITE)]
    for direction in directions:
        head = reach * rng.uniform(0.55, 1) * flown
        tail = head * min(0.92, age * 1.5)
        width = rng.uniform(11, 19) * (1 - 0.75 * age)
        streak = path(f"M{tail} 0L{head} {-width}a{width} {width} 0 0 1 0 {2 * width}z", WHITE)
        shapes.append(at(0, 0, streak, rotate=direction + rng.uniform(-12, 12)))
    return group(shapes, opacity=min(1, 2.6 - 2.3 * age))


def bullet_hole(seed):
    rng = dice("hole", seed)

    def ragged(radius, corners):
        turns = (2 * math.pi * i / corners for i in range(corners))
        return [(math.cos(turn) * r, math.sin(turn) * r) for turn in turns for r in [radius * rng.uniform(0.6, 1)]]

    return [
        circle(0, 0, 30, radial((PANEL, 0.5), (PANEL, 0))),
        [line([(0, 0), tip], INK, 1.6, opacity=0.7) for tip in ragged(30, 5)],
        poly(ragged(18, 11), CREAM, opacity=0.6),
        poly(ragged(12, 9), shade(STEEL, 0.6)),
        circle(0, 0, 7, BLACK),
    ]


ages = [i / (FRAMES - 1) for i in range(FRAMES)]
with sheet():
    sprite_set("BloodSplashFront", (-150, -150, 300, 300), [splash(age, range(0, 360, 36), 130) for age in ages])
    sprite_set(
        "BloodSplash", (-60, -170, 300, 300), [splash(age, range(-42, 30, 11), 215) for age in ages], pivot=(0, 0)
    )
    sprite_set("BulletHole", (-32, -32, 64, 64), map(bullet_hole, range(3)))
