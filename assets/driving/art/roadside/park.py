"""Lawns, blossom, and the houses of those who can afford them."""
from .parts import *

LAWN = "#27524c"
GRAVEL = "#7a6a70"
LEAVES = (LEAF, LEAF, "#3f8560", "#2a6068", "#c8709a")
TILES = ("#b5533c", "#5f6a9a", "#9a5a58")

GROUND = [
    band(0, DEPTH, linear(shade(LAWN, 0.35), LAWN)),
    band(KERB - 50, 50, shade(LEAF, 0.3)),
    band(KERB - 22, 16, LEAF),
    pavement("#535068"),
]


def wood(x, y, width, height, count):
    rng = dice(x, y, count)
    spots = sorted((rng.uniform(y, y + height), rng.uniform(x, x + width)) for _ in range(count))
    return [tree(u, v, rng.uniform(75, 120), rng.choice(LEAVES)) for v, u in spots]


def lantern(x, y):
    return [halo(x, y, 190, LAMP, 0.42), circle(x, y, 11, LAMP)]


def pond():
    shore = "M560 560C600 330 1000 300 1250 400S1620 760 1360 900 520 900 560 560z"
    return [
        line("M300 1240C300 900 420 1020 800 1030S1740 1080 1740 1240", GRAVEL, 56),
        path(
            shore,
            radial("#d87a8a", "#5a5a9c", "#2f5a86", center=(0.4, 0.3), radius=0.8),
            stroke=GRAVEL,
            stroke_width=26,
        ),
        (ellipse(x, y, 34, 16, CREAM) for x, y in ((860, 620), (950, 680), (1240, 560))),
        wood(260, 60, 1520, 150, 13),
        wood(250, 350, 130, 450, 5),
        wood(1680, 350, 110, 550, 5),
        (lantern(x, 1080) for x in (520, 1040, 1520)),
    ]


def house(x, width):
    rng = dice(x, width)
    return [
        rect(x + width - 150, 900, 130, KERB - 900, GRAVEL),
        parked_car(x + width - 85, 1120, rng.choice(PAINTS)),
        halo(x + width / 2 - 60, 1010, 250, WINDOW_LIGHT, 0.4, 0.6),
        front(x, 980, width, 80, "#b8a8a0", lit=0.8),
        pitched_roof(x - 12, 600, width + 24, 300, rng.choice(TILES)),
        swimming_pool(x + 60, 360, width * 0.55, 140) if rng.random() < 0.7 else wood(x + 80, 380, 280, 80, 3),
        tree(x + 90, 1140, 70, rng.choice(LEAVES)),
    ]


def pitch():
    marks = dict(stroke=CREAM, stroke_width=8, opacity=0.75)
    return [
        rect(300, 300, 1448, 860, shade(RED, 0.35), r=200),
        (rect(424 + i * 120, 400, 120, 660, "#4a9a62" if i % 2 else "#408a58") for i in range(10)),
        path("M444 420h1160v620H444zM1024 420v620M444 570h170v320H444M1604 570h-170v320h170", **marks),
        circle(1024, 730, 100, "none", **marks),
        wood(260, 50, 1520, 90, 11),
        ([halo(x, y, 300, "#e6f4ff", 0.4), circle(x, y, 18, WHITE)] for x in (400, 1648) for y in (340, 1120)),
    ]


def block(*grounds):
    return [grounds, (tree(x, KERB + 70, 66, leaf) for x, leaf in ((240, LEAF), (1040, LEAVES[-1]), (1800, LEAF)))]


BLOCKS = [
    block(pond()),
    block(wood(260, 40, 1520, 140, 14), house(170, 500), house(780, 480), house(1370, 500)),
    block(pitch()),
]
