"""The river and the bay, and all that stands in them."""
import math

from artkit import *
from artkit.scenery import dice, halo, steps
from districts import containers
from geography import HEIGHT, ISLAND, WATER, WIDTH
from solids import *

SEA = linear("#2c3a7c", "#27468a", "#1d3570")
QUAY = "#5c5478"
DECK_HEIGHT = 9


@drawing
def water():
    shape = poly(WATER.outline, WHITE)
    rng = dice("ripples")
    spots = [(rng.uniform(0, WIDTH), rng.uniform(0, HEIGHT)) for _ in range(5200)]
    ripples = "".join(f"M{x:.0f} {y:.0f}h{rng.uniform(8, 34):.0f}" for x, y in spots)
    shore = [(x, y) for x, y in WATER.outline[1::2] if WATER.distance(x, y + 30) < -12]
    reflections = (
        line([(x - 13 + depth / 6, y + depth), (x + 13 - depth / 6, y + depth)], LAMP, 2.2, opacity=0.6 - depth / 110)
        for x, y in shore
        for depth in range(18, 60, 7)
    )
    yield poly(WATER.outline, SEA, stroke="#8b80a8", stroke_width=7)
    yield clip(
        shape,
        (poly(WATER.outline, "none", stroke="#4f9cc4", stroke_width=width, opacity=0.1) for width in (40, 90, 170)),
        halo(300, 1980, 1100, "#ff8f70", 0.6, 0.3),
        halo(3450, 1000, 380, PINK, 0.4),
        halo(1580, 900, 500, "#b0609c", 0.3),
        line(ripples, "#b4c8ff", 1.6, opacity=0.2),
        reflections,
        at(0, 6, poly(WATER.outline, "none", stroke="#241f42", stroke_width=9)),
    )


@drawing
def bridge(u1, v1, u2, v2, color=None):
    """Along a street. With a colour it hangs from two towers."""
    along_u = v1 == v2

    def spot(share, side=0, z=0):
        u, v = u1 + (u2 - u1) * share, v1 + (v2 - v1) * share
        return point(
            u + (0 if along_u else side),
            v + (side if along_u else 0),
            z + DECK_HEIGHT * math.sin(math.pi * share) ** 0.5,
        )

    def edge(side, z=0):
        return [spot(i / 20, side, z) for i in range(21)]

    def rigging(side):
        def cable(share):
            return (
                84 * (min(share, 1 - share) / 0.28) ** 1.6
                if abs(share - 0.5) > 0.22
                else 22 + 62 * ((share - 0.5) / 0.22) ** 2
            )

        shares = [i / 50 for i in range(51)]
        return [
            (line([spot(s, side), spot(s, side, cable(s))], color, 0.9) for s in shares[::2]),
            line([spot(s, side, cable(s)) for s in shares], tint(color, 0.4), 2),
            (
                [line([spot(s, side, -26), spot(s, side, 88)], color, 6), halo(*spot(s, side, 90), 14, RED, 0.9)]
                for s in (0.28, 0.72)
            ),
        ]

    yield line([spot(share, 0.1, -30) for share in (0.2, 0.8)], INK, 22, opacity=0.25)
    yield (line([spot(share, 0.06), spot(share, 0.06, -24)], QUAY, 10) for share in (0.3, 0.5, 0.7) if not color)
    yield rigging(-0.085) if color else None
    yield poly(edge(-0.085) + edge(0.085, -6)[::-1], "#8b80a8")
    yield poly(edge(-0.07) + edge(0.07)[::-1], "#4a3a50")
    yield line(edge(0), "#ffb469", 12, opacity=0.25), line(edge(0), LAMP, 1.2, stroke_dasharray="7 9")
    yield (
        [halo(*lamp, 11, LAMP, 0.7), circle(*lamp, 1.5, TEXT)]
        for side in (-0.085, 0.085)
        for lamp in edge(side, 5)[1::2]
    )
    if color:
        yield (line([spot(s, -0.085, z), spot(s, 0.085, z)], color, 5) for s in (0.28, 0.72) for z in (52, 82))
        yield rigging(0.085)


def crane(u, v):
    """It stands on a pier that runs along u, and reaches over the water in front."""
    legs = (
        line([point(u + a, v + b), point(u + a * 0.6, v + b, 62)], ORANGE, 3.4)
        for a in (-0.08, 0.08)
        for b in (-0.08, 0.08)
    )
    peak, tip, tail = point(u, v, 100), point(u, v + 0.55, 64), point(u, v - 0.24, 64)
    return [
        halo(*point(u, v), 70, LAMP, 0.4, 0.6),
        legs,
        line([tail, tip], ORANGE, 6),
        line([tail, peak, tip], YELLOW, 1.3),
        line([point(u, v, 62), peak], ORANGE, 3.4),
        line([point(u, v + 0.42, 62), point(u, v + 0.42, 36)], QUIET, 1),
        beacon(u, v, 100),
    ]


def freighter(color):
    plan = ((-0.7, -0.17), (0.55, -0.17), (0.85, 0), (0.55, 0.17), (-0.7, 0.17))
    return [
        (poly([point(u, v, z) for u, v in plan], shade(color, 0.45) if z < 6 else color) for z in range(0, 20, 2)),
        poly([point(u, v, 20) for u, v in plan], QUAY),
        box(-0.57, 0, 0.16, 0.28, 38, CREAM, 20, lit=0.8),
        drum(-0.6, 0, 5, 12, color, 58, INK),
        (at(*point(u, -0.015, 20), containers(dice(u, color)), scale=0.85) for u in (-0.28, 0.01, 0.3)),
    ]


def pier(ship=None):
    return [
        box(0, 0, 1.9, 0.56, 7, QUAY, roof=QUAY, lit=0),
        (at(*point(u, -0.11, 7), containers(dice("pier", u, ship)), scale=0.8) for u in (-0.45, -0.1, 0.25, 0.65)),
        at(*point(0.3, 0.52), freighter(ship)) if ship else None,
        crane(0.1, 0.16),
        crane(0.6, 0.16),
    ]


def boat(x, y, heading=1):
    return at(
        x,
        y,
        line("M-10 3l-44-4M-10 6l-38 12", "#b4c8ff", 1.6, opacity=0.4),
        halo(0, 0, 26, LAMP, 0.35, 0.5),
        path("M-15-3h33l-7 8h-24z", CREAM),
        path("M1-5v-30l14 30z", "#f6c8b4"),
        path("M-2-5v-23l-10 23z", QUIET),
        flip=heading < 0,
    )


@drawing
def funfair():
    yield box(0, -0.5, 0.14, 1.1, 6, WOOD, roof="#96705c", lit=0), box(
        0, 0.2, 0.8, 0.42, 6, WOOD, roof="#96705c", lit=0
    )
    x, y = point(-0.1, 0.2, 70)
    rim = [(x + 50 * math.cos(i * math.pi / 6), y + 56 * math.sin(i * math.pi / 6)) for i in range(12)]
    yield halo(x, y, 130, PINK, 0.45), line([(x - 24, y + 66), (x, y), (x + 24, y + 66)], QUIET, 3.5)
    yield (line([(x, y), end], LAMP, 1.1) for end in rim), ellipse(x, y, 50, 56, "none", stroke=PINK, stroke_width=3)
    yield (circle(*end, 5, (NEON, REWARD, TEXT)[i % 3]) for i, end in enumerate(rim))
    yield drum(0.25, 0.2, 18, 10, LAMP, 6), spire(0.25, 0.2, 0.16, 16, 22, RED)


def lighthouse():
    x, y = 1790, 1905
    return [
        at(0, 7, poly(ISLAND.outline, "#241f42")),
        poly(ISLAND.outline, "#2d5a50", stroke="#8b80a8", stroke_width=6),
        tree_at(1700, 1900),
        tree_at(1730, 1885),
        tree_at(1722, 1930, 9),
        poly([(x, y - 68), (x + 340, y - 110), (x + 340, y - 10)], linear((LAMP, 0.55), (LAMP, 0), to=(1, 0))),
        at(
            x,
            y,
            (drum(0, 0, 11 - band, 15, (CREAM, RED)[band % 2], 15 * band) for band in range(4)),
            drum(0, 0, 6, 10, LAMP, 60),
            dome(0, 0, 7, 70, RED),
            halo(0, -66, 50, LAMP, 0.9),
        ),
    ]


def afloat():
    """Each with the y by which it is sorted among the buildings."""
    placed = [
        (2420, 1715, pier(RED)),
        (2830, 1690, pier()),
        (3190, 1570, pier(BLUE)),
        (3330, 1900, freighter(TEAL)),
        (700, 1830, funfair()),
    ]
    boats = [
        (380, 1920, 1),
        (1130, 1900, -1),
        (1300, 1840, 1),
        (1620, 1560, -1),
        (2120, 1860, 1),
        (3510, 1250, -1),
        (1585, 960, 1),
    ]
    return (
        [(y, at(x, y, shapes)) for x, y, shapes in placed]
        + [(y, boat(x, y, way)) for x, y, way in boats]
        + [(1905, lighthouse())]
    )


def crossing(u, v, along_u):
    """The two ends, on the embankment roads, of a bridge through a point of the river."""
    for way in (-1, 1):
        spots = ((u + way * far, v) if along_u else (u, v + way * far) for far in steps(0, 3, 0.04))
        yield from next(spot for spot in spots if WATER.distance(*point(*spot)) > 24)


def bridges():
    return [
        bridge(*crossing(5.5, -3.8, False)),
        bridge(*crossing(9.5, -0.8, False)),
        bridge(*crossing(12.5, 2, False), "#e0604f"),
    ]
