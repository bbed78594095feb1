"""The bridge, and the last of the sunset on the water far below it."""
from .parts import *

GIRDER = "#d9534a"

GROUND = [
    band(0, DEPTH, linear("#8a4a78", "#4c4a8c", "#28467c", "#1b2c58")),
    band(KERB - 130, 140, linear((PANEL, 0), (PANEL, 0.5))),
    pavement("#474c70"),
    band(KERB - 18, 26, shade(GIRDER, 0.3)),
]


def barge(x, y):
    rng = dice(x, y)
    body = [
        path("M-90-330L-190-700H190L90-330z", linear((WHITE, 0), (WHITE, 0.3))),
        rect(-86, -356, 200, 700, PANEL, r=60, opacity=0.35),
        rect(-100, -340, 200, 700, "#3a2f45", r=60, stroke=RED, stroke_width=10),
        (rect(u, v, 72, 140, shade(rng.choice(PAINTS), 0.15)) for u in (-76, 4) for v in steps(-170, 260, 150)),
        rect(-66, -310, 132, 110, CREAM, r=12),
        halo(0, -250, 150, LAMP, 0.5),
    ]
    return at(x, y, body, rotate=-14)


def buoy(x, y, color):
    return [halo(x, y, 110, color, 0.6), circle(x, y, 18, color), circle(x, y, 7, WHITE)]


def span(seed, *afloat):
    """A pylon leans out over the water, and its stays fan down to the deck."""
    middle, head = TILE / 2, 620
    yield [ripples(20, KERB - 120, 90, seed), afloat]
    yield poly([(middle - 40, KERB), (middle + 260, 420), (middle + 330, 420), (middle + 90, KERB)], PANEL, opacity=0.2)
    for x in steps(LEFT + 14, RIGHT, 150):
        yield line([(x, KERB), (middle, head + 330 - abs(x - middle) / 3)], CREAM, 6, opacity=0.6)
        yield [halo(x, KERB - 4, 46, "#dff2ff", 0.9), circle(x, KERB - 4, 9, WHITE)]
    pylon = [(middle - 62, KERB + 40), (middle - 36, head), (middle + 36, head), (middle + 62, KERB + 40)]
    yield poly(pylon, linear(tint(GIRDER, 0.25), GIRDER, shade(GIRDER, 0.4), to=(1, 0)))
    yield [halo(middle, head, 110, "#ff4040", 0.9), circle(middle, head, 14, WHITE)]


BLOCKS = [
    span(1, boat(440, 640, 24), buoy(1600, 380, MONEY), boat(1560, 860, 200, 0.7, RED)),
    span(2, barge(1560, 560), buoy(420, 760, "#ff5a4d"), boat(640, 330, -40, 0.7)),
]
