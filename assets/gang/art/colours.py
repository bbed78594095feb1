"""What marks a place or a thing as the gang's: its colours and its wolf."""

from artkit import *
from artkit.scenery import *

JADE, GOLD, ONYX = "#4fe0a0", "#d9ac52", "#1d1b2e"
NOTE = "#6fb878"

_HALF_WOLF = [
    (0, -30),
    (-17, -32),
    (-42, -62),
    (-47, -20),
    (-58, 8),
    (-44, 10),
    (-48, 26),
    (-20, 40),
    (-12, 60),
    (0, 64),
]
WOLF_OUTLINE = _HALF_WOLF + [(-x, y) for x, y in reversed(_HALF_WOLF)]


def wolf(x, y, height, color=JADE, dark=INK, crowned=False, **style):
    """A wolf's head from the front, lit from the left."""
    features = [
        poly([(-25, -29), (-37, -46), (-39, -21)], dark),
        poly([(-35, -5), (-11, 5), (-13, 13), (-28, 8)], dark),
        line("M-11 14L-15 40", dark, 2.5, opacity=0.45),
    ]
    crown = path("M-19-36l-5-30 14 13 10-22 10 22 14-13-5 30z", tint(GOLD, 0.2), stroke=dark, stroke_width=2)
    return at(
        x,
        y,
        poly(WOLF_OUTLINE, color),
        poly([(-a, b) for a, b in _HALF_WOLF], shade(color, 0.22)),
        mirrored(0, features),
        path("M-10 43h20l-10 12z", dark),
        crown if crowned else None,
        scale=height / 126,
        **style,
    )


def neon_wolf(x, y, height, color=JADE):
    def scaled(points):
        return [(x + a * height / 126, y + b * height / 126) for a, b in points]

    strokes = [WOLF_OUTLINE, [(-34, -4), (-13, 8)], [(34, -4), (13, 8)], [(-8, 42), (8, 42), (0, 51), (-8, 42)]]
    return [halo(x, y, height * 1.3, color, 0.35), [neon_line(scaled(stroke), color, 3.6) for stroke in strokes]]


def sprayed_wolf(x, y, height, color=JADE, wall=INK):
    runs = [
        line([(x + dx * height, y + 0.2 * height), (x + dx * height, y + dy * height)], color, 3)
        for dx, dy in ((-0.3, 0.52), (0.04, 0.72), (0.26, 0.46))
    ]
    return group(halo(x, y, height * 0.75, color, 0.3), runs, wolf(x, y, height, color, wall, rotate=-5), opacity=0.72)


def banner(x, y, width, height, cloth="#17574a", trim=GOLD):
    """It hangs from the middle of its pole."""

    def outline(inset):
        half = width / 2 - inset
        return [
            (-half, inset),
            (half, inset),
            (half, height - 34 - inset / 2),
            (0, height - inset * 1.2),
            (-half, height - 34 - inset / 2),
        ]

    return at(
        x,
        y,
        at(6, 7, poly(outline(0), PANEL, opacity=0.35)),
        poly(outline(0), linear(shade(cloth, 0.3), cloth, tint(cloth, 0.08), shade(cloth, 0.3), to=(1, 0))),
        poly(outline(9), "none", stroke=trim, stroke_width=2.5),
        wolf(0, height * 0.48, min(width * 0.68, height * 0.55), trim, shade(cloth, 0.5), crowned=True),
        rect(-width / 2 - 14, -5, width + 28, 9, trim, r=4),
    )


def bundle(x, y, count=3, ink=2):
    """Banknotes, stacked on (x, y)."""
    return [
        [
            rect(x - 26 + 5 * (i % 2), y - 13 * (i + 1), 52, 13, tint(NOTE, 0.06 * (i % 3)), r=2, ink=ink),
            rect(x - 6 + 5 * (i % 2), y - 13 * (i + 1) + 1, 12, 11, CREAM),
        ]
        for i in range(count)
    ]


def arms_crate(x, y, width=190, height=74, color="#5c7448", **style):
    left = x - width / 2
    return [
        rect(left, y - height, width, height, linear(color, shade(color, 0.35)), r=5, **style),
        rect(left + 2, y - height + 17, width - 4, 3, shade(color, 0.55)),
        [rect(x + side * (width / 2 - 26) - 7, y - height + 9, 14, 22, STEEL, r=2) for side in (-1, 1)],
        star(x - 30, y - height / 2 + 10, 12, 5, YELLOW, opacity=0.8),
        [rect(x - 10, y - height / 2 + top, length, 5, YELLOW, opacity=0.7) for top, length in ((2, 52), (13, 34))],
    ]


def mugshot(x, y, size, backdrop, coat=SURFACE_DARK, hat=False):
    """A head and shoulders in a square that is centred on (x, y)."""
    return at(
        x,
        y,
        rect(-20, -20, 40, 40, backdrop),
        path("M-16 20a16 14 0 0 1 32 0z", coat),
        circle(0, -3, 9, coat),
        path("M-15-6h30l-7-3-2-8h-12l-2 8z", coat) if hat else None,
        scale=size / 40,
    )
