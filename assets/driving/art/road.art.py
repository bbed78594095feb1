"""The road from above: its surfaces, what is painted on them, its junctions, its lamps and the finish."""
from artkit import *
from artkit.scenery import dice, halo, steps
from roadside.parts import DEPTH, PAINTS, parked_car
from roadside.smear import MARGIN, OVERLAP, TILE, band, smeared_set

LANE, VERGE = 158, 62
HALF = 3 * LANE
EDGE = HALF + VERGE
# Three to a tile. Closer marks would seem to stand still or run backwards at top speed.
BEAT = TILE / 3
TARMAC = "#413b5f"
LINE_YELLOW = "#e8b84a"


def both_sides(*shapes):
    body = group(shapes)
    return [body, at(0, 0, body, scale=(1, -1))]


def surface(key, color, barrier, blocks, *details):
    rng = dice(key)
    ground = [
        band(-EDGE, 2 * EDGE, color),
        (band((lane + 0.5) * LANE + y, 26, PANEL, opacity=0.07) for lane in range(-3, 3) for y in (-49, 23)),
        (band(y, 6, LINE_YELLOW, opacity=0.9) for y in (-11, 5)),
        both_sides(
            band(HALF - 16, 7, CREAM, opacity=0.7),
            band(HALF + 12, 14, PANEL, opacity=0.4),
            band(HALF + 24, VERGE - 24, linear(tint(barrier, 0.2), shade(barrier, 0.2))),
        ),
    ]
    wear = (
        rect(rng.uniform(60, TILE - 480), rng.uniform(-HALF, HALF), rng.uniform(120, 420), 4, tone, opacity=0.1)
        for tone in (PANEL, QUIET) * 30
    )
    beats = [beat * BEAT + BEAT / 2 for beat in range(3)]
    dashes = (
        rect(x - 150, lane * LANE - 5, 300, 10, CREAM, r=4, opacity=0.8) for lane in (-2, -1, 1, 2) for x in beats
    )
    kerbs = both_sides(rect(x - BEAT / 4, HALF + 24, BEAT / 2, VERGE - 24, blocks) for x in beats)
    box = (-OVERLAP, -EDGE, TILE + 2 * OVERLAP, 2 * EDGE)
    smeared_set(key, box, (TILE / 2, 0), [[wear, details, dashes, kerbs]], ground, resolution=0.64)


def marks():
    """Faint, so that nothing on the road is taken for an obstacle."""
    arrow = poly([(-190, 0), (-70, -36), (-70, -12), (170, -12), (170, 12), (-70, 12), (-70, 36)], CREAM, opacity=0.4)
    manhole = [
        circle(0, 0, 32, SURFACE, stroke=SURFACE_LIGHT, stroke_width=5),
        [rect(-18, row - 2, 36, 4, SURFACE_LIGHT) for row in (-12, 0, 12)],
    ]
    return [
        [at(0, (lane + 0.5) * LANE, arrow, flip=lane >= 0) for lane in range(-3, 3)],
        [path(f"M-330 {y}q330 10 620 -94", stroke=PANEL, stroke_width=14, opacity=0.28) for y in (-150, -222)],
        [rect(-260, LANE + 22, 420, 110, PANEL, r=8, opacity=0.16), at(200, -1.5 * LANE, manhole, opacity=0.7)],
        [rect(-120, -3 * LANE + 34, 380, 100, PANEL, r=8, opacity=0.16), at(-220, LANE / 2, manhole, opacity=0.7)],
    ]


def side_street():
    """Half a junction, from the centre line outwards. It lies over the joint of two districts."""
    rng, far = dice("junction"), EDGE + DEPTH
    yield rect(-440, EDGE - 38, 880, DEPTH + 38, "#4b4468")
    yield [rect(-440, -2, 880, EDGE - 36, TARMAC), rect(-290, 0, 580, far, TARMAC)]
    yield (rect(x, EDGE + 260, 6, DEPTH, LINE_YELLOW, opacity=0.8) for x in (-11, 5))
    yield (rect(x, y, 130, 40, CREAM, opacity=0.6) for x in (-430, 300) for y in steps(20, HALF - 20, 79))
    yield (rect(x, EDGE + 50, 40, 150, CREAM, opacity=0.6) for x in steps(-260, 260, 80))
    yield rect(-290, HALF + 24, 580, 38, CREAM, r=8)
    yield (rect(x, HALF + 24, 58, 38, RED) for x in steps(-261, 260, 116))
    yield (parked_car(145, y, rng.choice(PAINTS)) for y in (EDGE + 380, EDGE + 660))
    yield [halo(145, EDGE + 200, 170, LAMP, 0.45), halo(350, EDGE + 40, 120, "#ff4040", 0.9)]


def lamp():
    return [
        line([(0, 0), (0, 150)], SURFACE_DARK, 10),
        circle(0, 0, 15, SURFACE_DARK),
        halo(0, 150, 80, WHITE, 0.8),
        rect(-16, 118, 32, 62, WHITE, r=14),
    ]


def finish():
    square = LANE / 2
    for i in range(4):
        yield (rect((i - 2) * square, j * square, square, square, CREAM if (i + j) % 2 else INK) for j in range(-6, 6))
    yield (rect(x, -HALF, 20, 2 * HALF, REWARD) for x in (-2 * square - 40, 2 * square + 20))
    yield both_sides(halo(0, EDGE + 40, 200, REWARD, 0.7))


with sheet():
    surface("road", TARMAC, tint(CONCRETE, 0.3), "#c8483c")
    surface(
        "RoadDeck",
        "#3a4a6c",
        "#d9534a",
        CREAM,
        [rect(TILE / 2 + x, -HALF, 8, 2 * HALF, PANEL, opacity=0.2) for x in (-14, 6)],
    )
    surface(
        "RoadSlabs",
        "#54485a",
        shade(LINE_YELLOW, 0.1),
        INK,
        (
            rect(x, lane * LANE + 10, 440, LANE - 20, dice(x, lane).choice((PANEL, CREAM)), opacity=0.045)
            for x in steps(MARGIN, TILE - 500, 460)
            for lane in range(-3, 3)
        ),
    )
    smeared_set("RoadMarks", (-480, -HALF, 960, 2 * HALF), (0, 0), marks())
    half = group(side_street())
    smeared_set(
        "Junction", (-600, -EDGE - DEPTH, 1200, 2 * (EDGE + DEPTH)), (0, 0), [[half, at(0, 0, half, rotate=180)]]
    )
    smeared_set("RoadLamp", (-200, -20, 400, 260), (0, 0), [lamp()], resolution=0.7)
    sprite("FinishLine", (-220, -EDGE - 240, 440, 2 * EDGE + 480), finish(), resolution=0.6)
    sprite("LampPool", (-64, -64, 128, 128), halo(0, 0, 64, WHITE, 1))
