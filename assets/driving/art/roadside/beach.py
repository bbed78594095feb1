"""A boardwalk, the sand and the surf."""
from .parts import *

SAND = "#96707a"
SHORE = 640

GROUND = [
    band(0, SHORE, linear("#8a4a78", "#3c5a96", "#38839c")),
    band(SHORE, DEPTH - SHORE, linear(shade(SAND, 0.35), (0.2, SAND), shade(SAND, 0.15))),
    band(SHORE - 26, 34, linear((CREAM, 0), (CREAM, 0.8))),
    pavement(shade(WOOD, 0.15)),
]


def surf(seed):
    rng = dice("surf", seed)
    for y, strength in ((SHORE - 8, 0.8), (SHORE - 110, 0.5), (SHORE - 240, 0.25)):
        for x in steps(60, TILE - 400, 390):
            rise = rng.uniform(26, 60)
            yield path(f"M{x} {y}q180 {rise} 370 0q-180 {rise - 44}-370 0z", CREAM, opacity=strength)


def parasol(x, y, color):
    return [
        rect(x + 40, y - 10, 52, 120, tint(color, 0.4), r=4),
        circle(x + 22, y - 24, 62, PANEL, opacity=0.25),
        circle(x, y, 62, CREAM),
        (at(x, y, path("M0 0L62 0A62 62 0 0 1 44 44z", color), rotate=turn) for turn in range(0, 360, 90)),
    ]


def pier(x):
    return [
        rect(x - 60, 90, 170, KERB - 90, PANEL, opacity=0.25),
        rect(x - 85, 110, 170, KERB - 100, WOOD),
        (rect(x - 85, y, 170, 4, shade(WOOD, 0.4)) for y in steps(130, KERB, 34)),
        rect(x - 270, 40, 540, 330, WOOD, r=30),
        halo(x, 200, 380, PINK, 0.5),
        circle(x, 200, 150, CREAM),
        (at(x, 200, path("M0 0L150 0A150 150 0 0 1 130 75z", PINK), rotate=turn) for turn in range(0, 360, 60)),
        (halo(x + u, y, 44, LAMP, 0.95) for u in (-85, 85) for y in steps(420, KERB, 130)),
    ]


def bonfire(x, y):
    return [halo(x, y, 280, ORANGE, 0.6), star(x, y, 46, 22, "#ff7a3c", 7), star(x, y, 26, 12, LAMP, 6)]


def block(seed, parasols, *sights):
    rng = dice("beach", seed)
    yield [ripples(20, SHORE - 260, 30, seed), surf(seed)]
    yield (parasol(x, rng.uniform(820, 1100), rng.choice((RED, TEAL, BLUE, PINK))) for x in parasols)
    yield [sights, (palm(x, KERB + 30, 1.15) for x in (260, 780, 1270, 1790))]


BLOCKS = [
    block(1, (260, 520, 760, 1700), pier(1240)),
    block(2, (300, 1060, 1300, 1520, 1760), bonfire(680, 940), boat(1200, 230, 80, 0.8)),
]
