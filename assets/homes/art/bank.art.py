"""The bank: a stone portico, the counting hall behind its great window, and the yard where the van loads."""
import math

from artkit import *
from artkit.scenery import *
from fittings import GOLD, banknotes

GROUND = 730
STONE = "#b7a3a6"
BRONZE = "#8a6234"
BAIZE = "#2c6b58"
PORTICO = 800
HALL_LEFT, HALL_RIGHT, HALL_SILL, HALL_FLOOR = 1086, 1744, 704, 640
OPENING = f"M{HALL_LEFT} {HALL_SILL}V392Q{HALL_LEFT} 296 1415 296T{HALL_RIGHT} 392V{HALL_SILL}Z"


def ashlar(x, y, width, height, color):
    joint = shade(color, 0.3)
    courses = pattern(132, 92, path("M0 1H132M0 47H132M1 0V46M67 46V92", stroke=joint, stroke_width=2.5))
    return [
        rect(x, y, width, height, linear(shade(color, 0.34), shade(color, 0.16))),
        rect(x, y, width, height, courses, opacity=0.7),
    ]


def entablature(x, y, width, depth=84):
    return [
        overhang(x, y + depth, width, 34),
        rect(x, y, width, depth, linear(tint(STONE, 0.12), shade(STONE, 0.14))),
        [rect(left, y + 3, 12, 11, shade(STONE, 0.42)) for left in steps(x + 8, x + width - 12, 24)],
        rect(x - 14, y - 16, width + 28, 18, tint(STONE, 0.3), r=3),
        rect(x - 4, y + depth - 8, width + 8, 8, shade(STONE, 0.32)),
    ]


def gilt(x, y, words, size):
    return [
        text(x + 2, y + 3, words, size, shade(STONE, 0.72), spacing=5),
        text(x, y, words, size, "#ffd869", spacing=5),
    ]


def seal(x, y, radius):
    leaves = [
        ellipse(side * (radius + 16 + 21 * i), radius * 0.35 + 3 * i, 14, 6, GOLD) for side in (-1, 1) for i in range(4)
    ]
    return at(
        x,
        y,
        halo(0, 0, radius * 3, LAMP, 0.35),
        leaves,
        circle(0, 0, radius, linear(tint(GOLD, 0.5), shade(GOLD, 0.2))),
        circle(0, 0, radius * 0.8, "none", stroke=shade(GOLD, 0.4), stroke_width=3),
        text(0, radius * 0.42, "$", radius * 1.25, shade(GOLD, 0.55)),
    )


def bronze_doors():
    def leaf(left):
        return [
            rect(left, 430, 80, 262, linear(tint(BRONZE, 0.15), shade(BRONZE, 0.3))),
            rect(left + 11, 444, 58, 150, warm_room()),
            line(f"M{left + 40} 444v150M{left + 11} 494h58M{left + 11} 544h58", BRONZE, 4),
            rect(left + 11, 622, 58, 54, shade(BRONZE, 0.35), r=3),
        ]

    fan = [
        line([(PORTICO, 422), (PORTICO + 78 * math.cos(a), 422 - 78 * math.sin(a))], BRONZE, 4)
        for a in (0.6, 1.25, 1.89, 2.54)
    ]
    return [
        path(f"M{PORTICO - 98} 692V424a98 98 0 0 1 196 0V692z", tint(STONE, 0.1)),
        path(f"M{PORTICO - 84} 692V424a84 84 0 0 1 168 0V692z", shade(BRONZE, 0.55)),
        path(f"M{PORTICO - 78} 422a78 78 0 0 1 156 0z", warm_room()),
        fan,
        leaf(PORTICO - 81),
        leaf(PORTICO + 1),
        [rect(PORTICO + side * 9 - 3, 570, 6, 48, tint(GOLD, 0.4), r=3) for side in (-1, 1)],
        halo(PORTICO, 470, 240, LAMP, 0.25),
    ]


def portico():
    left, width = PORTICO - 250, 500
    gable = [(left - 22, 168), (PORTICO, 34), (left + width + 22, 168)]
    uplights = [
        rect(x - 27, 430, 54, 240, linear((LAMP, 0), (LAMP, 0.55)))
        for x in (left + 42, left + 116, left + 384, left + 458)
    ]
    return [
        ashlar(left + 10, 260, width - 20, 440, shade(STONE, 0.3)),
        bronze_doors(),
        [column(left + offset, 692, 430, 54, tint(STONE, 0.15)) for offset in (42, 116, 384, 458)],
        uplights,
        poly(gable, tint(STONE, 0.25)),
        poly(
            [(left + 52, 160), (PORTICO, 58), (left + width - 52, 160)], linear(shade(STONE, 0.5), shade(STONE, 0.25))
        ),
        seal(PORTICO, 118, 34),
        entablature(left, 182, width),
        gilt(PORTICO, 244, "EST. 1887", 38),
        [
            [
                rect(left - 8 - 16 * i, 692 + 18 * i, width + 16 + 32 * i, 18, shade(STONE, 0.3)),
                rect(left - 8 - 16 * i, 692 + 18 * i, width + 16 + 32 * i, 6, tint(STONE, 0.25)),
            ]
            for i in range(3)
        ],
    ]


def vault(x, y, radius):
    def around(count, distance):
        return [
            (distance * math.cos(math.tau * i / count), distance * math.sin(math.tau * i / count)) for i in range(count)
        ]

    return at(
        x,
        y,
        circle(0, 0, radius + 14, shade(STEEL, 0.5)),
        circle(0, 0, radius, linear(tint(STEEL, 0.6), shade(STEEL, 0.1), to=(1, 1))),
        circle(
            0, 0, radius * 0.74, linear(STEEL, tint(STEEL, 0.5), to=(1, 1)), stroke=shade(STEEL, 0.3), stroke_width=3
        ),
        [circle(*point, 5.5, shade(STEEL, 0.4)) for point in around(16, radius * 0.87)],
        [[line([(0, 0), point], BRONZE, 7), circle(*point, 8, GOLD)] for point in around(6, radius * 0.52)],
        circle(0, 0, radius * 0.33, "none", stroke=GOLD, stroke_width=8),
        circle(0, 0, 13, tint(GOLD, 0.3)),
        [rect(radius - 16, top, 42, 26, shade(STEEL, 0.3), r=5) for top in (-56, 30)],
    )


def chandelier(x, y):
    return [
        line([(x, 290), (x, y)], BRONZE, 3),
        halo(x, y, 130, WHITE, 0.55),
        line(f"M{x - 36} {y}q36 26 72 0", BRONZE, 4),
        [circle(x + offset, y - 8 + abs(offset) * -0.05, 10, "#fffaf0") for offset in (-36, 0, 36)],
    ]


def hall():
    width = HALL_RIGHT - HALL_LEFT
    tiles = pattern(
        80,
        32,
        rect(0, 0, 80, 32, CREAM),
        rect(0, 0, 40, 16, BAIZE),
        rect(40, 16, 40, 16, BAIZE),
        transform="skewX(-24)",
    )
    return clip(
        path(OPENING, WHITE),
        rect(HALL_LEFT, 290, width, 420, linear("#ffe9b8", "#e2b478")),
        [rect(x, 290, 26, 350, "#d2a468", opacity=0.55) for x in (1100, 1330, 1704)],
        wainscot(HALL_LEFT, HALL_FLOOR, width, 96, BAIZE),
        rect(HALL_LEFT, HALL_FLOOR, width, 70, tiles),
        rect(HALL_LEFT, HALL_FLOOR, width, 70, linear((PANEL, 0.3), (LAMP, 0.1))),
        vault(1545, 478, 112),
        clock(1226, 408, 28),
        at(1120, 656, potted_plant(0, 0), scale=0.55),
        chandelier(1340, 366),
    )


def wing():
    return [
        ashlar(1040, 260, 750, GROUND - 260, STONE),
        path(OPENING, stroke=tint(STONE, 0.12), stroke_width=44),
        hall(),
        [rect(x, 124, 14, 46, shade(STONE, 0.2), r=6) for x in steps(1064, 1780, 30)],
        rect(1040, 114, 750, 14, STONE),
        entablature(1050, 182, 740),
        rect(1090, 200, 650, 54, shade(BAIZE, 0.35), r=4),
        gilt(1415, 243, "FIRST BRACKEN BANK", 44),
        rect(1040, HALL_SILL + 4, 750, GROUND - HALL_SILL, shade(STONE, 0.45)),
    ]


def cash_machine(x, y):
    return at(
        x,
        y,
        halo(0, -150, 130, NEON, 0.3),
        rect(-48, -236, 96, 176, shade(BAIZE, 0.2), r=8),
        text(0, -210, "24 H", 22, tint(GOLD, 0.4)),
        rect(-36, -200, 72, 54, linear(NEON, TEAL), r=4),
        [rect(-26, -188 + 13 * i, 52 - 14 * i, 5, shade(TEAL, 0.4), r=2) for i in range(3)],
        poly([(-36, -138), (36, -138), (44, -112), (-44, -112)], STEEL),
        [rect(-22 + 16 * column, -134 + 10 * row, 11, 6, SURFACE_DARK) for column in range(3) for row in range(2)],
        rect(-26, -94, 52, 8, INK, r=3),
    )


def yard():
    return [
        ashlar(0, 420, 560, GROUND - 420, shade(STONE, 0.3)),
        railings(-6, 406, 570, 70),
        rect(0, 404, 560, 20, shade(STONE, 0.22)),
        overhang(0, 424, 560, 24),
        shutter(110, 490, 280, GROUND - 490, shade(STEEL, 0.15)),
        cash_machine(478, GROUND),
        security_camera(60, 452),
        wall_lamp(250, 446, 770),
    ]


def globe_lamp(x, y):
    return at(
        x,
        y,
        shadow(0, 0, 60),
        pool(0, 6, 170),
        path("M-18 0v-14l10-12v-60l3-8v-150h10v150l3 8v60l10 12v14z", SURFACE_DARK),
        line("M-32-252q0 26 32 26t32-26", SURFACE_DARK, 6),
        halo(0, -268, 130, LAMP, 0.6),
        [circle(dx, dy, 15, "#fff4dc") for dx, dy in ((-32, -264), (32, -264), (0, -280))],
        rect(-4, -266, 8, 30, SURFACE_DARK),
    )


place(
    "bank-0",
    dusk(GROUND - 230, seed=61, sun=0.14),
    moon(440, 150, 28),
    skyline(520, seed=61, height=280),
    road(850),
    pavement(GROUND, 860, "#6f6890"),
    yard(),
    wing(),
    portico(),
    spill(HALL_LEFT, GROUND + 4, HALL_RIGHT - HALL_LEFT, 124),
    spill(PORTICO - 80, 746, 160, 110),
    streak(1415, 880, 560, 110, LAMP, 0.18),
    puddle(1130, 955, 240),
    manhole(1580, 930),
    litter(200, 820, 1300, 4),
    globe_lamp(1052, 772),
    vignette(0.4),
)

layer(
    "bank-1",
    (1060, 270, 718, 460),
    clip(
        path(OPENING, WHITE),
        [glint(x, 296, 330, 408, 0.1) for x in (HALL_LEFT, 1415)],
        line(f"M{HALL_LEFT} 384H{HALL_RIGHT}", shade(BRONZE, 0.4), 7),
        [line([(1415 + 62 * i, 384), (1415 + 84 * i, 290)], shade(BRONZE, 0.4), 4) for i in range(-4, 5)],
    ),
    path(OPENING, stroke=shade(BRONZE, 0.45), stroke_width=12),
    rect(HALL_LEFT - 22, HALL_SILL, HALL_RIGHT - HALL_LEFT + 44, 14, tint(STONE, 0.2), r=3),
)


def bankers_lamp(x, y):
    return [
        halo(x, y - 22, 56, LAMP, 0.7),
        line(f"M{x - 10} {y}h20M{x} {y}v-32", GOLD, 4),
        path(f"M{x - 22} {y - 28}q0-15 22-15t22 15z", "#2f9a6c"),
    ]


layer(
    "bank-desk",
    (1310, 470, 440, 240),
    [at(x, 592, monitor(0, 0), scale=0.46) for x in (1378, 1598)],
    bankers_lamp(1530, 590),
    at(1716, 590, banknotes(0, 0, 3), scale=0.6),
    rect(1338, 596, 410, 106, linear(WOOD, shade(WOOD, 0.35))),
    [rect(x, 616, 80, 66, "none", r=4, stroke=GOLD, stroke_width=2.5, opacity=0.7) for x in steps(1354, 1700, 98)],
    rect(1328, 588, 420, 14, linear(tint(BAIZE, 0.35), BAIZE), r=4),
)

# The bank's card on the what's-new screen.
sprite(
    "NewsBank",
    (390, 300),
    clip(
        rect(0, 0, 390, 300, WHITE, r=8),
        rect(0, 0, 390, 300, radial("#4a5aa8", "#1c1b42", radius=0.75)),
        halo(195, 140, 190, LAMP, 0.4),
        vault(195, 140, 104),
        shadow(195, 286, 400),
        [at(x, 286, banknotes(0, 0, count), scale=1.3) for x, count in ((46, 6), (118, 3), (272, 2), (342, 5))],
    ),
    resolution=1.25,
)
