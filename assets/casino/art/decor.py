"""The house style of the Gilded Fern: wine-red walls, brass and rows of bulbs."""
import math

from artkit import *
from artkit.scenery import *
from symbols import REEL

WINE = "#571c3c"
VELVET = "#9c1f3f"
BRASS = "#d9a441"
FELT = "#176648"
MAHOGANY = "#5e2a22"
NIGHT = "#1b1230"
ROULETTE_RED, ROULETTE_GREEN = "#b41919", "#117f40"


def gilt(to=(0, 1)):
    return linear(tint(BRASS, 0.6), BRASS, shade(BRASS, 0.4), to=to)


def bulb(x, y, size=5):
    return [halo(x, y, size * 4, LAMP, 0.8), circle(x, y, size, "#fff6dc")]


def bulbs_round(radius, count, size=5):
    return [at(0, 0, bulb(0, -radius, size), rotate=360 * i / count) for i in range(count)]


def wedge(inner, outer, degrees, fill, **style):
    """A piece of a ring around the origin, lying evenly about the way straight up."""
    sin, cos = math.sin(math.radians(degrees / 2)), math.cos(math.radians(degrees / 2))
    return path(
        f"M{-outer * sin:.2f} {-outer * cos:.2f}A{outer} {outer} 0 0 1 {outer * sin:.2f} {-outer * cos:.2f}"
        f"L{inner * sin:.2f} {-inner * cos:.2f}A{inner} {inner} 0 0 0 {-inner * sin:.2f} {-inner * cos:.2f}z",
        fill,
        **style,
    )


def sunburst(x, y, radius, color=BRASS, opacity=0.16, rays=28):
    return at(
        x,
        y,
        (at(0, 0, wedge(1, radius, 180 / rays, color), rotate=360 * i / rays) for i in range(rays)),
        opacity=opacity,
    )


def fern(x, y, height, color=BRASS, turn=0):
    """The house's emblem."""
    leaves = (
        at(0, -12 - i * 10, mirrored(0, path("M0 0q16-16 38-13Q22 4 0 0z", color)), scale=1 - i * 0.1) for i in range(9)
    )
    return at(x, y, line("M0 4V-100", color, 2.5), leaves, scale=height / 100, rotate=turn)


def deco_wall(floor, color=WINE):
    def fan(x, y):
        return [
            circle(x, y, 40, color),
            [circle(x, y, r, "none", stroke=BRASS, stroke_width=1.4, opacity=0.17) for r in (40, 29, 18)],
        ]

    paper = pattern(
        80, 80, rect(0, 0, 80, 80, color), fan(40, 0), fan(0, 40), fan(80, 40), fan(40, 80), fan(0, 120), fan(80, 120)
    )
    return [
        rect(0, 0, WIDTH, floor, paper),
        rect(0, 0, WIDTH, floor, linear((NIGHT, 0.75), (NIGHT, 0.1), (NIGHT, 0.25))),
    ]


def pilaster(x, floor, top=80):
    return [
        rect(x - 26, top, 52, floor - top, linear(SURFACE_DARK, SURFACE, NIGHT, to=(1, 0))),
        [rect(x + offset - 1, top + 40, 2, floor - top - 70, BRASS, opacity=0.6) for offset in (-13, 0, 13)],
        [
            rect(x - half, y, 2 * half, 12, gilt())
            for half, y in ((38, top), (32, top + 13), (32, floor - 25), (38, floor - 12))
        ],
    ]


def chandelier(x, y):
    def tier(drop, half):
        drops = steps(-half, half + 1, 11)
        return [
            [rect(across - 3, drop, 6, 30 - abs(across) * 0.08, linear(WHITE, LAMP), r=3) for across in drops],
            rect(-half - 8, drop - 5, 2 * half + 16, 8, gilt(), r=3),
        ]

    return at(
        x,
        y,
        halo(0, 30, 330, LAMP, 0.5),
        line(f"M0 {-y}V0M-70 0L0-56 70 0", BRASS, 3),
        tier(48, 22),
        tier(24, 44),
        tier(0, 77),
    )


def drapes(x, y, width, height, color=VELVET):
    folds = pattern(
        44, 8, rect(0, 0, 44, 8, linear(shade(color, 0.55), shade(color, 0.1), shade(color, 0.55), to=(1, 0)))
    )
    return [rect(x, y, width, height, folds), rect(x, y, width, height, linear((NIGHT, 0.7), (NIGHT, 0), (NIGHT, 0.3)))]


def podium(x, y, width):
    """A low round stage, with the middle of its top at (x, y)."""
    radius, depth, rise = width / 2, width * 0.085, width * 0.04
    lights = (bulb(radius * math.cos(a), depth * math.sin(a) + rise * 0.55, width / 190) for a in steps(0.2, 3, 0.171))
    return at(
        x,
        y,
        shadow(0, rise * 1.6, width * 1.1),
        ellipse(0, rise, radius, depth, NIGHT),
        rect(-radius, 0, width, rise, NIGHT),
        ellipse(0, 0, radius, depth, radial("#cdbfd6", "#6f5f92"), stroke=BRASS, stroke_width=width / 170),
        lights,
    )


def slot_cabinet(x, y, color, showing):
    """A one-armed bandit as it stands in the hall, with those three symbols in its windows."""
    windows = (
        [
            rect(-45 + i * 31, -178, 28, 50, linear(QUIET, WHITE, QUIET), r=3),
            at(-31 + i * 31, -153, REEL[symbol](), scale=0.125),
        ]
        for i, symbol in enumerate(showing)
    )
    return at(
        x,
        y,
        shadow(0, 0, 150),
        halo(0, -190, 190, color, 0.5),
        line("M56-132h16l6-58", INK, 9),
        line("M56-132h16l6-58", STEEL, 4),
        circle(78, -194, 10, RED, ink=3),
        rect(-52, -100, 104, 100, linear(SURFACE, NIGHT), r=4, ink=3),
        path("M-58-96V-222a58 58 0 0 1 116 0V-96z", linear(tint(color, 0.1), shade(color, 0.4)), ink=3),
        path("M-44-196v-26a44 44 0 0 1 88 0v26z", NIGHT),
        glow(4, text(0, -206, "777", 38, tint(REWARD))),
        (at(0, -222, bulb(0, -51, 3), rotate=turn) for turn in range(-90, 91, 22)),
        rect(-50, -184, 100, 62, gilt(), r=5),
        windows,
        poly([(-58, -116), (58, -116), (66, -92), (-66, -92)], STEEL, ink=3),
        (ellipse(across, -104, 9, 5, fill) for across, fill in ((-38, BLUE), (-16, BLUE), (6, BLUE), (36, RED))),
        rect(-34, -70, 68, 24, INK, r=5, stroke=BRASS, stroke_width=3),
    )


# The sections of the prize wheel: each vehicle's is gold, and the others take turns.
WHEEL_COLORS = (
    "#b8860f",
    "#b81f3c",
    "#2a2450",
    "#1f8a80",
    "#6f3fa8",
    "#2a2450",
    "#b81f3c",
    "#1f8a80",
    "#2a2450",
    "#6f3fa8",
) * 2


def prize_wheel():
    """Of radius 350. Section 0 begins at three o'clock, and the others follow clockwise."""
    span = 360 / len(WHEEL_COLORS)
    sections = (
        at(
            0,
            0,
            wedge(60, 340, span, color, stroke=tint(BRASS), stroke_width=2.5),
            wedge(268, 339, span, WHITE, opacity=0.13),
            rotate=90 + span * (i + 0.5),
        )
        for i, color in enumerate(WHEEL_COLORS)
    )
    pegs = (at(0, 0, circle(0, -341, 6, TEXT, ink=2), rotate=span * i) for i in range(len(WHEEL_COLORS)))
    return [
        sections,
        circle(0, 0, 340, radial((0.2, NIGHT, 0.6), (0.5, NIGHT, 0))),
        circle(0, 0, 343, "none", stroke=BRASS, stroke_width=10),
        pegs,
        circle(0, 0, 98, gilt(), ink=3),
        circle(0, 0, 88, NIGHT),
    ]


def winning_section():
    """The light in the section that the prize wheel's pointer has picked, at three o'clock."""
    span = 360 / len(WHEEL_COLORS)
    rim = wedge(106, 334, span - 1.2, WHITE, opacity=0.22, stroke="#ffe9a8", stroke_width=9, stroke_linejoin="round")
    return at(0, 0, blur(9, wedge(106, 334, span, REWARD, opacity=0.5)), rim, rotate=90)


def wheel_stand(floor):
    """What holds the prize wheel, whose axle is at the origin, over a floor that far below."""
    return [
        halo(0, 0, 640, REWARD, 0.42),
        shadow(0, floor, 560),
        poly([(-70, 200), (70, 200), (170, floor - 24), (-170, floor - 24)], linear(NIGHT, WINE), ink=3),
        rect(-220, floor - 30, 440, 30, gilt(), r=8, ink=3),
        circle(0, 0, 382, gilt(), ink=4),
        circle(0, 0, 374, shade(VELVET)),
        bulbs_round(362, 40, 6),
    ]


def wheel_pointer():
    """It hangs on the origin and points left."""
    return [path("M-62 0L-6-22A23 23 0 1 1-6 22z", linear("#ff5a4a", ACTION), ink=4), circle(0, 0, 9, gilt(), ink=2.5)]
