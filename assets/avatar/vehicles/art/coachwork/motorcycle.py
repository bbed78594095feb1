"""A motorcycle from a short description: two wheels, a fork, and the bodywork hung between them."""
from dataclasses import dataclass
from typing import Callable, Sequence

from . import rims
from .car import BEAM, BRIGHTWORK, TRIM
from .curves import oblong, ring, rounded, steps
from .details import HEADLAMP, WINDSCREEN, End, Seam, Side, Top
from .extras import bug_eyes
from .solids import PEBBLE, SLAB, Loft, Tube, Wheel, both_sides, box, pod

ENGINE = "#6d6a86"


@dataclass
class Motorcycle:
    color: str
    axles: tuple
    wheels: tuple  # The radius of each.
    head: tuple  # The (x, z) of the top of the fork.
    grips: tuple  # The (x, z) of the ends of the handlebar.
    seat: list  # Its top, from front to back.
    parts: Sequence = ()  # Each takes the motorcycle and returns solids.
    rim: Callable = rims.wires()
    leather: str = TRIM
    jacket: str = "#c9c3d8"
    width = 0.72

    @property
    def length(self):
        return self.axles[1] + self.wheels[1] + 0.05

    def solids(self):
        (front, rear), (x, z) = self.axles, self.head
        bar = [
            (self.grips[0], -0.34, self.grips[1]),
            (x + 0.03, -0.14, self.grips[1]),
            (x, 0, z),
            (x + 0.03, 0.14, self.grips[1]),
            (self.grips[0], 0.34, self.grips[1]),
        ]
        cushion = Loft(rounded(self.seat, 0.1), [(u, v - 0.09) for u, v in self.seat], 0.15, self.leather, PEBBLE)
        return [
            Wheel(front, self.wheels[0], -0.05, 0.05, self.rim),
            Wheel(rear, self.wheels[1], -0.08, 0.08, self.rim),
            both_sides(
                lambda side: Tube([(front, side * 0.09, self.wheels[0]), (x, side * 0.09, z)], 0.025, BRIGHTWORK)
            ),
            both_sides(
                lambda side: Tube([(rear, side * 0.12, self.wheels[1]), (rear - 0.55, side * 0.12, 0.36)], 0.03, ENGINE)
            ),
            Tube(bar, 0.02, "#8b87a6"),
            cushion,
            [part(self) for part in self.parts],
        ]

    def rider(self):
        """Seen only from above, on the road."""
        hips, shoulders = self.seat[0][0] + 0.3, self.grips[0] + 0.32
        arms = both_sides(
            lambda side: Tube(
                [
                    (shoulders, side * 0.22, 1.62),
                    (shoulders - 0.14, side * 0.34, 1.6),
                    (self.grips[0], side * 0.32, 1.58),
                ],
                0.055,
                self.jacket,
            )
        )
        legs = both_sides(
            lambda side: Tube([(hips, side * 0.13, 1.45), (hips - 0.42, side * 0.26, 1.45)], 0.075, "#34406b")
        )
        helmet = pod(shoulders - 0.24, shoulders + 0.1, 1.95, 2.15, 0.16, self.color)
        return [
            legs,
            arms,
            pod(shoulders - 0.1, hips + 0.12, 1.7, 1.9, 0.27, self.jacket),
            helmet.wearing(Top(shoulders - 0.24, shoulders - 0.16, (-2, 2), "#15131f")),
        ]


def shell(top, bottom, half_width, color=None, *details):
    """A rounded piece of bodywork: a tank, a tail, a fairing."""

    def add(bike):
        x0, x1 = top[0][0], top[-1][0]
        plan = rounded(
            [
                (x0, half_width * 0.5),
                (x0 + 0.3 * (x1 - x0), half_width),
                (x1 - 0.3 * (x1 - x0), half_width),
                (x1, half_width * 0.6),
            ],
            0.2,
        )
        floor = rounded(bottom, 0.15) if isinstance(bottom, list) else bottom
        return Loft(rounded(top, 0.15), floor, plan, color or bike.color, PEBBLE).wearing(*details)

    return add


def engine(x0, x1, z0, z1):
    def add(bike):
        middle = z0 + 0.45 * (z1 - z0)
        ribs = [Seam([(x0 + 0.06, z), (x1 - 0.14, z)], "#15131f", edge=0.014) for z in steps(middle, z1, 5)[1:-1]]
        cover = Side(ring(x1 - 0.18, (z0 + middle) / 2, 0.075), BRIGHTWORK, edge=0.01)
        x, z = bike.head
        cradle = [(x, 0, z - 0.1), (x0 - 0.04, 0, z0 + 0.06)]
        return [
            Tube(cradle, 0.028, TRIM),
            box(x0, x1, z0, middle, 0.17, ENGINE, section=SLAB).wearing(cover),
            box(x0 + 0.04, x1 - 0.12, middle, z1, 0.13, "#a9a6c0", section=SLAB).wearing(ribs),
            box(x1 - 0.12, x1 + 0.16, middle, z1 + 0.02, 0.1, TRIM, section=SLAB),
        ]

    return add


def exhaust(route, silencer=0.055):
    return lambda bike: both_sides(
        lambda side: [
            Tube([(x, side * 0.22, z) for x, z in rounded(route[:-1], 0.1)], 0.026, BRIGHTWORK),
            Tube([(x, side * 0.23, z) for x, z in route[-2:]], silencer, BRIGHTWORK),
        ]
    )


def mudguard(wheel, first, last, color=None):
    """A strip over a wheel (0 front, 1 rear), between two shares of its diameter."""

    def add(bike):
        x, r = bike.axles[wheel], bike.wheels[wheel]
        arc = [(u, z) for u, z in ring(x, r, r + 0.07, 36) if z > r and first <= (u - x + r) / (2 * r) <= last]
        return Loft(arc, [(u, z - 0.07) for u, z in arc], 0.07 + 0.03 * wheel, color or bike.color, PEBBLE)

    return add


def round_lamp(x, z):
    return lambda bike: bug_eyes(x, 0, z)(bike)[0]


def slit_lamp(x0, x1):
    return Top(x0, x1, (-1.9, 1.9), HEADLAMP, edge=0.012, lamp=BEAM)


def square_lamp():
    return End(oblong(-0.06, 0.2, 0.06, 0.8), HEADLAMP, edge=0.012, lamp=BEAM)


def screen(x0, z0, x1, z1):
    glass = Top(x0, x1, (-1, 1), WINDSCREEN)
    return lambda bike: Loft([(x0, z0 + 0.02), (x1, z1)], [(x0, z0), (x1, z1 - 0.08)], 0.15, "#3c4a7c").wearing(glass)


def panniers(x0, x1, z0, z1):
    top = rounded([(x0, z1 - 0.08), (x0 + 0.08, z1), (x1 - 0.1, z1), (x1, z1 - 0.14)], 0.06)
    trim = Seam([(x0 + 0.03, z1 - 0.13), (x1 - 0.03, z1 - 0.15)], BRIGHTWORK, edge=0.018)
    return lambda bike: both_sides(lambda side: Loft(top, z0, 0.1, bike.color, SLAB, side * 0.27).wearing(trim))
