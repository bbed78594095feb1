"""A car from a short description: its side profile, its cabin, its axles and a choice of trim."""
from dataclasses import dataclass
from typing import Callable, Sequence

from artkit import INK, shade

from . import rims
from .curves import oblong, ring, rounded, steps
from .details import (
    CHROME,
    HEADLAMP,
    MESH,
    SIDE_GLASS,
    TAIL_LAMP,
    WINDSCREEN,
    End,
    Seam,
    Side,
    Top,
    shut_line,
    top_pair,
)
from .solids import CANOPY, PANELS, SLAB, Loft, Wheel, both_sides, box, pod

BEAM = "#ffe3a3"
TRIM = "#2c293c"
BRIGHTWORK = "#cfd3e4"


@dataclass
class Cabin:
    """`stations` is the x of the windscreen's foot, the roof's two ends and the rear window's foot."""

    stations: tuple
    height: float
    pillars: Sequence = ()  # Where the side windows are divided.
    quarter: float = 0.2  # How much bodywork is left behind the last side window.
    drop: float = 0.03  # How far the roof falls towards its rear.
    lean: float = 0.3
    softness: float = 0.25
    color: str = None
    width: float = 0.86
    rear_window: bool = True


@dataclass
class Car:
    color: str
    profile: list  # The top of the body without its cabin, from nose to tail.
    width: float
    axles: tuple
    cabin: Cabin = None
    wheel: float = 0.33
    clearance: float = 0.2
    softness: float = 0.25  # How round the corners of the profile are.
    taper: float = 0.8  # The width of the nose, as a share of the whole.
    section: tuple = PANELS
    rim: Callable = rims.spokes(5)
    face: str = "square"
    bumper: str = TRIM
    track: float = None  # Half the distance between the outer faces of wheels that stand clear of the body.
    extras: Sequence = ()  # Each takes the car and returns more solids, or adds details to `body` and `roof`.
    body = roof = None

    @property
    def length(self):
        return self.profile[-1][0]

    def solids(self):
        self.body = self._body()
        self.roof = self.cabin and self._roof()
        return [
            self._wheels(),
            self.body,
            self._bumpers(),
            self.roof,
            self.cabin and self._mirrors(),
            [extra(self) for extra in self.extras],
        ]

    def _body(self):
        half, end, low = self.width / 2, self.length, self.clearance
        plan = rounded([(0, half * self.taper), (0.32, half), (end - 0.28, half), (end, half * 0.86)], 0.3)
        floor = [(0, low + 0.05), (0.4, low), (end - 0.7, low), (end, low + 0.12)]
        body = Loft(rounded(self.profile, self.softness), floor, plan, self.color, self.section, crown=0.035)
        return body.wearing(self._sheen(body), FACES[self.face](body), tail(body), self.cabin and self._doors(body))

    def _sheen(self, body):
        xs = steps(0.3, self.length - 0.25, 14)
        shoulder = [(x, body.top(x) - 0.2 * (body.top(x) - body.bottom(x))) for x in xs]
        return Seam(shoulder, "#ffffff", edge=0.022, opacity=0.4)

    def _doors(self, body):
        front, _, back, _ = self.cabin.stations
        first = max(front + 0.12, self.axles[0] + self.wheel + 0.14)
        last = self.axles[1] - self.wheel - 0.12 if len(self.axles) > 1 else self.length - 0.15
        edges = [first] + [x for x in self.cabin.pillars if first + 0.4 < x < last][:2]
        edges += [min(last, back + 0.1)] if min(last, back + 0.1) - edges[-1] > 0.55 and len(edges) < 3 else []
        sill = self.clearance + 0.1
        details = [shut_line([(front - 0.06, body.top(front) - 0.1), (front - 0.06, body.top(front))])]
        for x0, x1 in zip(edges, edges[1:]):
            door = [(x0, body.top(x0)), (x0, sill), (x1, sill), (x1, body.top(x1))]
            grip = body.top(x1) - 0.21
            details += [
                shut_line(rounded(door, 0.1)),
                Side(oblong(x1 - 0.27, grip, x1 - 0.09, grip + 0.04, 0.02), CHROME, edge=0.007),
            ]
        return details + [Top(0.2, front - 0.08, (-0.82, 0.82), "none", edge=0.01, opacity=0.35)]

    def _wheels(self):
        if self.track:
            return [
                Wheel(x, self.wheel, side * self.track, side * (self.track - 0.28), self.rim)
                for x in self.axles
                for side in (-1, 1)
            ]
        outer = self.width / 2 + 0.015
        for x in self.axles:
            self.body.wearing(self._arch(x, 0.105, shade(self.color, 0.3)), self._arch(x, 0.06, INK))
        # Only a slice of each tyre stands out of its arch. The rest is painted first, and shows under the body.
        return [
            [
                Wheel(x, self.wheel, side * outer, side * (outer - 0.26), layer=-1),
                Wheel(x, self.wheel, side * outer, side * (outer - 0.06), self.rim),
            ]
            for x in self.axles
            for side in (-1, 1)
        ]

    def _arch(self, x, gap, color):
        opening = ring(x, self.wheel, self.wheel + gap, 28)
        return Side([(u, min(max(z, self.clearance), self.body.top(u) - 0.02)) for u, z in opening], color)

    def _bumpers(self):
        if not self.bumper:
            return []
        body, end = self.body, self.length
        return [
            box(
                x0,
                x0 + 0.09,
                body.bottom(x) - 0.01,
                body.bottom(x) + 0.11,
                body.half_width(x) + 0.02,
                self.bumper,
                section=SLAB,
            )
            for x, x0 in ((0, -0.08), (end, end - 0.01))[: len(self.axles)]
        ]

    def _roof(self):
        cabin, body = self.cabin, self.body
        foot, front, back, end = cabin.stations
        line = [(foot, body.top(foot)), (front, cabin.height), (back, cabin.height - cabin.drop), (end, body.top(end))]
        roof = Loft(
            rounded(line, cabin.softness),
            body.top.points,
            self.width / 2 * cabin.width,
            cabin.color or self.color,
            CANOPY,
            lean=cabin.lean,
            crown=0.03,
        )
        glass = dict(edge=0.018)
        return roof.wearing(
            Top(foot + 0.06 * (front - foot), front - 0.05 * (front - foot), (-1.04, 1.04), WINDSCREEN, **glass),
            cabin.rear_window
            and Top(back + 0.14 * (end - back), back + 0.78 * (end - back), (-0.92, 0.92), WINDSCREEN, **glass),
            self._side_windows(roof),
        )

    def _side_windows(self, roof):
        def upper(x):
            return min(roof.top(x - 0.07), roof.top(x), roof.top(x + self.cabin.quarter)) - 0.085

        def lower(x):
            return roof.bottom(x) + 0.035

        edges = [roof.start, *self.cabin.pillars, roof.end]
        panes = (
            [x for x in steps(x0 + 0.04, x1 - 0.04, 40) if upper(x) > lower(x)] for x0, x1 in zip(edges, edges[1:])
        )
        return [
            Side([(x, upper(x)) for x in xs] + [(x, lower(x)) for x in (xs[-1], xs[0])], SIDE_GLASS, edge=0.018)
            for xs in panes
            if len(xs) > 3
        ]

    def _mirrors(self):
        x = self.cabin.stations[0] + 0.3 * (self.cabin.stations[1] - self.cabin.stations[0])
        z = self.body.top(x) + 0.01
        return both_sides(lambda side: pod(x, x + 0.14, z, z + 0.12, 0.085, self.color, side * (self.width / 2 + 0.01)))


@dataclass
class Lorry:
    """A cab, which is a short car on one axle, and a chassis behind it."""

    cab: Car
    length: float
    rear_axles: tuple

    @property
    def width(self):
        return self.cab.width

    def solids(self):
        cab, half = self.cab, self.width / 2
        tank = (cab.length + 0.2, self.rear_axles[0] - cab.wheel - 0.25)
        return [
            cab.solids(),
            box(cab.length, self.length - 0.1, 0.55, 1.0, half - 0.42, TRIM),
            both_sides(lambda side: box(*tank, 0.42, 0.88, 0.18, "#8b87a6", side * (half - 0.2), PANELS)),
            [
                Wheel(x, cab.wheel, side * half, side * (half - 0.4), cab.rim)
                for x in self.rear_axles
                for side in (-1, 1)
            ],
        ]


def disc(body, y, up, radius, x=0):
    """A circle on the nose or tail, whose heights are shares."""
    height = body.top(x) - body.bottom(x)
    return [(u, up + v / height) for u, v in ring(y, 0, radius, 16)]


def headlamp(points):
    return End(points, HEADLAMP, mirrored=True, edge=0.016, lamp=BEAM)


def grille(half, low, high, bars, frame=None):
    details = [
        frame and End(oblong(-half - 0.03, low - 0.06, half + 0.03, high + 0.06, 0.06), frame, edge=0.01),
        End(oblong(-half, low, half, high, 0.05), MESH),
    ]
    return details + [
        End(oblong(-half + 0.02, up - 0.012, half - 0.02, up + 0.012, 0), "#77738f")
        for up in steps(low, high, bars + 1)[1:-1]
    ]


def square_face(body):
    half = body.half_width(0)
    return [
        grille(half - 0.4, 0.46, 0.84, 2),
        headlamp(oblong(half - 0.35, 0.5, half - 0.05, 0.84, 0.05)),
        Side(oblong(0.03, body.top(0) - 0.17, 0.17, body.top(0) - 0.08), "#f2a13c", edge=0.01),
    ]


def round_face(body):
    half = body.half_width(0)
    return [
        grille(half - 0.38, 0.36, 0.78, 3, CHROME),
        End(disc(body, half - 0.17, 0.62, 0.125), CHROME, mirrored=True),
        headlamp(disc(body, half - 0.17, 0.62, 0.095)),
    ]


def quad_face(body):
    half = body.half_width(0)
    return [
        grille(half - 0.07, 0.4, 0.86, 3, CHROME),
        [headlamp(disc(body, half - y, 0.63, 0.075)) for y in (0.17, 0.36)],
    ]


def temple_face(body):
    half = body.half_width(0)
    return [
        End(oblong(-0.33, 0.22, 0.33, 1.03, 0.04), CHROME, edge=0.014),
        [End(oblong(y - 0.018, 0.28, y + 0.018, 0.92, 0), MESH) for y in steps(-0.26, 0.26, 7)],
        headlamp(oblong(0.42, 0.56, half - 0.06, 0.82, 0.05)),
    ]


def sharp_face(body):
    half = body.half_width(0)
    return [
        End(rounded([(-0.4, 0.12), (0.4, 0.12), (0.3, 0.74), (-0.3, 0.74)], 0.08, True), MESH),
        End([(0.46, 0.12), (half - 0.08, 0.12), (half - 0.06, 0.42), (0.46, 0.3)], MESH, mirrored=True),
        headlamp([(0.38, 0.66), (half - 0.04, 0.6), (half - 0.05, 0.9), (0.34, 0.82)]),
    ]


def low_face(body):
    """For a nose too low to carry lamps, which lie on the bonnet instead."""
    half = body.half_width(0)
    return [
        End(oblong(-0.28, 0.16, 0.28, 0.72, 0.1), MESH),
        End([(0.35, 0.16), (half - 0.07, 0.16), (half - 0.05, 0.76), (0.42, 0.6)], MESH, mirrored=True),
        top_pair(0.08, 0.5, (0.5, 1.04), HEADLAMP, to=(0.84, 1.04), edge=0.016, lamp=BEAM),
    ]


def tail(body):
    end = body.end
    half, top = body.half_width(end), body.top(end)
    return [
        End(oblong(half - 0.42, 0.58, half - 0.05, 0.84, 0.05), TAIL_LAMP, tail=True, mirrored=True, edge=0.014),
        End(oblong(-0.2, 0.34, 0.2, 0.58, 0.02), "#efe6d8", tail=True, edge=0.012),
        Side(oblong(end - 0.2, top - 0.2, end - 0.02, top - 0.1), TAIL_LAMP, edge=0.01),
        top_pair(end - 0.07, end, (0.45, 1.05), "#e0382f"),
    ]


FACES = {
    "square": square_face,
    "round": round_face,
    "quad": quad_face,
    "temple": temple_face,
    "sharp": sharp_face,
    "low": low_face,
    "blank": lambda body: [],
}
