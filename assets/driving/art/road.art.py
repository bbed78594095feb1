"""The road from above: its tile, the city blocks that line it, and the finish."""
from artkit import *
from artkit.scenery import dice, halo, steps
from blocks import LOT_DEPTH, ball_court, building, car_park, container_yard, garden, tree

TILE, LANE, VERGE = 2048, 158, 62
HALF = 3 * LANE
OVERLAP = 8  # Each tile reaches a little over its neighbours, which hides the joints.
# Three to a tile. Closer marks would seem to stand still or run backwards at top speed.
BEAT = TILE / 3
TARMAC = "#363152"
PAVEMENT = 190
RESOLUTION = 0.72


def across(y, height, fill, **style):
    return rect(-OVERLAP, y, TILE + 2 * OVERLAP, height, fill, **style)


def wear():
    rng = dice("wear")
    yield (
        across(lane * LANE + LANE / 2 + side * 36 - 13, 26, PANEL, opacity=0.07)
        for lane in range(-3, 3)
        for side in (-1, 1)
    )
    for _ in range(46):
        yield rect(
            rng.uniform(0, TILE - 420),
            rng.uniform(-HALF, HALF),
            rng.uniform(120, 420),
            rng.uniform(2, 5),
            rng.choice((PANEL, QUIET)),
            r=2,
            opacity=0.07,
        )


def repairs():
    """Faint, so that nothing on the road is taken for an obstacle."""
    for x, lane, length in ((130, -2, 330), (1180, 1, 420), (820, 2, 190)):
        yield rect(x, lane * LANE + 22, length, LANE - 50, PANEL, r=8, opacity=0.13, stroke=PANEL, stroke_width=6)
    for x, y in ((760, -1.5 * LANE), (1840, 0.5 * LANE)):
        yield group(
            circle(x, y, 32, SURFACE, stroke=SURFACE_LIGHT, stroke_width=5),
            [rect(x - 18, y + row - 2, 36, 4, SURFACE_LIGHT) for row in (-12, 0, 12)],
            opacity=0.6,
        )
    yield (path(f"M1130 {y}q330 10 620 -74", stroke=PANEL, stroke_width=13, opacity=0.2) for y in (-50, -122))
    yield (rect(x, side * (HALF + 2) - 9, 70, 18, PANEL, r=3, opacity=0.5) for x in (300, 1320) for side in (-1, 1))


def lights():
    """The lamps' pools, and between them the neon of the shops on the wet tarmac."""
    for x, side, neon in ((TILE / 4, -1, NEON), (3 * TILE / 4, 1, PINK)):
        yield ellipse(x, side * (HALF - 150), 500, 430, radial(("#ffb469", 0.36), ("#e8806a", 0.17), ("#d8626a", 0)))
        yield halo(x, side * (HALF - 70), 300, LAMP, 0.4, 0.8)
        yield ellipse(x, -side * HALF, 500, 250, radial((neon, 0.22), (neon, 0)))


def barrier():
    return [
        across(HALF - 16, 7, CREAM, opacity=0.6),
        across(HALF + 14, 12, PANEL, opacity=0.35),
        across(HALF + 24, VERGE - 24, linear(tint(CONCRETE, 0.2), shade(CONCRETE, 0.2))),
        (rect(x + 60, HALF + 24, BEAT / 2, 20, "#b8483c") for x in steps(0, TILE - 1, BEAT)),
    ]


def road():
    yield across(-HALF - VERGE, 2 * (HALF + VERGE), TARMAC)
    yield [wear(), repairs()]
    yield (
        rect(x + 40, lane * LANE - 4, 300, 8, CREAM, r=4, opacity=0.62)
        for lane in (-2, -1, 1, 2)
        for x in steps(0, TILE - 1, BEAT)
    )
    yield (across(y, 6, "#e8b84a", opacity=0.85) for y in (-11, 5))
    yield [barrier(), at(0, 0, barrier(), scale=(1, -1))]
    yield lights()


def roadside(lots):
    yield across(-20, LOT_DEPTH + 20, SURFACE_DARK)
    yield across(LOT_DEPTH - 30, PAVEMENT + 30, "#4b4468")
    yield (rect(x, LOT_DEPTH - 30, 3, PAVEMENT + 30, PANEL, opacity=0.2) for x in steps(64, TILE, 128))
    yield across(LOT_DEPTH + 80, 3, PANEL, opacity=0.2)
    x = 12
    for piece, width in lots:
        yield piece(x, width)
        x += width
    yield (tree(x, LOT_DEPTH + 100, 60) for x in (170, 900, 1300, 1820))
    yield halo(TILE / 4, LOT_DEPTH + PAVEMENT, 380, LAMP, 0.34, 0.7)
    yield across(0, LOT_DEPTH, linear((SKY[0], 0.62), (SKY[0], 0)))


BLOCKS = [
    [(building, 620), (car_park, 800), (building, 610)],
    [(garden, 760), (building, 560), (building, 710)],
    [(building, 480), (building, 700), (ball_court, 850)],
    [(building, 820), (container_yard, 660), (building, 550)],
    [(building, 520), (building, 440), (building, 600), (building, 470)],
    [(car_park, 680), (building, 640), (garden, 710)],
]

with sheet():
    sprite("road", (-OVERLAP, -HALF - VERGE, TILE + 2 * OVERLAP, 2 * (HALF + VERGE)), road(), resolution=RESOLUTION)
    sprite_set(
        "Roadside",
        (-OVERLAP, 0, TILE + 2 * OVERLAP, LOT_DEPTH + PAVEMENT),
        [roadside(lots) for lots in BLOCKS],
        pivot=(TILE / 2, LOT_DEPTH + PAVEMENT),
        resolution=RESOLUTION,
    )
    sprite(
        "RoadLamp",
        (-60, -20, 120, 230),
        line([(0, 0), (0, 150)], SURFACE_DARK, 10),
        circle(0, 0, 15, SURFACE_DARK),
        halo(0, 150, 60, LAMP, 0.8),
        rect(-13, 120, 26, 60, SURFACE, r=12),
        pivot=(0, 0),
    )

    CHEQUER = LANE / 2
    sprite(
        "FinishLine",
        (0, -HALF, 3 * CHEQUER, 2 * HALF),
        (
            rect(i * CHEQUER, j * CHEQUER, CHEQUER, CHEQUER, CREAM if (i + j) % 2 else INK)
            for i in range(3)
            for j in range(-6, 6)
        ),
        resolution=RESOLUTION,
    )
