"""The travel transition, the pointers that teach, the markers that can be tapped, and the wall clock."""
from artkit import *


def tread(x):
    block = mirrored(
        0, poly([(8, 34), (58, 4), (58, 34), (8, 64)], QUIET), poly([(68, 2), (98, 2), (98, 34), (68, 34)], QUIET)
    )
    return [at(x, y, block) for y in range(-48, 2400, 48)]


sprite("TyreTrack", (760, 2400), group(tread(110), tread(650), opacity=0.85), resolution=0.6)

# The stride must agree with the template's.
STRIDE = 240
SOLE = "M-42 -44C-54 -112 -24 -136 6 -136C42 -136 54 -92 46 -42C40 2 30 22 -2 22C-30 22 -36 -4 -42 -44Z"
footprint = [
    path(SOLE, QUIET),
    rect(-33, 46, 66, 84, QUIET, r=30),
    [rect(-60, y, 120, 8, BLACK) for y in (*range(-112, 20, 26), 74, 98)],
]
sprite(
    "Footprints",
    (420, 5 * STRIDE),
    [
        at(x, (number + 0.5) * STRIDE, footprint, scale=0.82, rotate=turn, flip=turn < 0, opacity=0.85)
        for number, (x, turn) in enumerate([(300, 8), (120, -8)] * 2 + [(300, 8)])
    ],
    resolution=0.6,
)

HAND = (
    "M52 74V22a12 12 0 0 1 24 0V58a11 11 0 0 1 22 4a11 11 0 0 1 21 6a10 10 0 0 1 20 6V108q0 16 -10 28V150H66V138"
    "L26 96a12 12 0 0 1 18 -15L52 90Z"
)

with sheet():
    sprite(
        "touch-icon",
        (0, -30, 160, 200),
        [
            circle(64, 18, radius, "none", stroke=LAMP, stroke_width=5, opacity=fade)
            for radius, fade in ((28, 1), (42, 0.5))
        ],
        path(HAND, TEXT, ink=5),
        line("M76 60V82M98 64V84M119 70V86", INK, 3),
        rect(60, 146, 75, 18, ACTION, r=4, ink=4),
        pivot=(64, 18),
        resolution=1.5,
    )

    sprite(
        "TutorialIndicator",
        (-110, -110, 220, 220),
        [
            at(
                0,
                0,
                line("M-34 -66A74 74 0 0 1 34 -66", INK, 15),
                line("M-34 -66A74 74 0 0 1 34 -66", REWARD, 8),
                poly([(-14, -104), (14, -104), (0, -84)], REWARD, ink=3),
                rotate=turn,
            )
            for turn in range(0, 360, 90)
        ],
        resolution=1.5,
    )

    # A marker is a tinted disc and halo under a rim that keeps its colour.
    sprite(
        "MarkerDisc",
        (-60, -60, 120, 120),
        circle(0, 0, 54, WHITE, opacity=0.28),
        circle(0, 0, 40, linear(WHITE, "#b5b5b5")),
        resolution=2,
    )
    sprite(
        "MarkerRim",
        (-60, -60, 120, 120),
        circle(0, 0, 40, "none", stroke=INK, stroke_width=9),
        circle(0, 0, 40, "none", stroke=TEXT, stroke_width=4),
        resolution=2,
    )

    sprite("BadgeBurst", (-50, -50, 100, 100), star(0, 0, 46, 36, WHITE, tips=12, ink=3), resolution=2)
    sprite(
        "BadgePercent",
        (-20, -20, 40, 40),
        [circle(x, y, 6, "none", stroke=TEXT, stroke_width=5) for x, y in ((-9, -9), (9, 9))],
        line([(12, -15), (-12, 15)], TEXT, 5),
        resolution=2,
    )
    sprite(
        "WorldHint",
        (-22, -22, 44, 44),
        circle(0, 0, 18, REWARD, ink=3),
        rect(-3, -11, 6, 14, INK, r=3),
        circle(0, 9, 3.4, INK),
        resolution=2,
    )

sprite_set(
    "Clock",
    (-56, -56, 112, 112),
    [
        [
            circle(3, 4, 51, BLACK, opacity=0.25),
            circle(0, 0, 50, SURFACE),
            circle(0, 0, 43, linear(TEXT, QUIET)),
            [at(0, 0, rect(-1.5, -40, 3, 5 if turn % 90 else 9, SURFACE), rotate=turn) for turn in range(0, 360, 30)],
        ],
        [line([(0, 6), (0, -35)], INK, 3), circle(0, 0, 4, ACTION)],
        line([(0, 4), (0, -23)], INK, 5),
    ],
    resolution=2,
)
