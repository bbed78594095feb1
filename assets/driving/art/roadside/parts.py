"""What several districts have. The eye hangs over the road, so whatever is tall leans away and shows its front."""
from artkit import *
from artkit.scenery import dice, halo, steps

from .smear import MARGIN, TILE, band

DEPTH = 1460  # From the far edge of a block to the road.
KERB = DEPTH - 170  # Where the verge begins.
LEFT, RIGHT = MARGIN, TILE - MARGIN
PAINTS = (RED, BLUE, CREAM, TEAL, YELLOW, VIOLET)
WINDOW_LIGHT = "#ffcf87"


def cast_shadow(x, y, width, height, lift=14):
    return rect(x + lift, y - lift, width, height, PANEL, r=4, opacity=0.4)


def pavement(color):
    return [band(KERB, DEPTH - KERB, color), band(KERB, 8, tint(color, 0.12)), band(KERB + 86, 3, PANEL, opacity=0.2)]


def tree(x, y, radius, leaf=LEAF):
    rng = dice(x, y)
    clumps = [(x + rng.uniform(-0.5, 0.5) * radius, y + rng.uniform(-0.5, 0.5) * radius) for _ in range(7)]
    return [
        (circle(u + 16, v - 16, radius * 0.62, PANEL, opacity=0.14) for u, v in clumps),
        (circle(u, v, radius * 0.62, shade(leaf, 0.35)) for u, v in clumps),
        (circle(u - 5, v + 6, radius * 0.44, leaf) for u, v in clumps),
        (circle(u - 10, v + 12, radius * 0.2, tint(leaf, 0.16)) for u, v in clumps[:4]),
    ]


def palm(x, y, size=1):
    turns = [dice(x, y).uniform(0, 45) + turn for turn in range(0, 360, 45)]
    frond = "M0 0Q50-34 112 8Q52 12 0 0z"
    return [
        at(x + 26, y - 30, (at(0, 0, path(frond, PANEL), rotate=turn) for turn in turns), scale=size, opacity=0.25),
        (
            at(x, y, path(frond, tint(LEAF, 0.14) if i % 2 else shade(LEAF, 0.12)), rotate=turn, scale=size)
            for i, turn in enumerate(turns)
        ),
        circle(x, y, 11 * size, WOOD),
    ]


def parked_car(x, y, paint, turn=0):
    """Dull, so that it is not taken for traffic."""
    paint = shade(paint, 0.42)
    body = [
        rect(-40, -111, 92, 210, PANEL, r=26, opacity=0.4),
        rect(-46, -105, 92, 210, paint, r=26),
        rect(-37, -53, 74, 118, "#232c52", r=16),
        rect(-33, -23, 66, 62, tint(paint, 0.1), r=8),
    ]
    return at(x, y, body, rotate=turn)


def front(x, foot, width, height, wall, lit=0.55):
    """A wall with its rows of windows."""
    rng = dice(x, foot, width)
    yield rect(x, foot - height, width, height, linear(shade(wall, 0.1), shade(wall, 0.5)))
    for v in steps(foot - height + 14, foot - 24, 36):
        for u in steps(x + 20, x + width - 50, 54):
            light = rng.choice((WINDOW_LIGHT, WINDOW_LIGHT, LAMP, "#8fd8ff")) if rng.random() < lit else None
            yield rect(u, v, 36, 18, light or shade(wall, 0.6), opacity=rng.uniform(0.6, 1))


def flat_roof(x, y, width, depth, color):
    return [
        rect(x, y, width, depth, tint(color, 0.16)),
        rect(x + 14, y + 14, width - 28, depth - 28, linear(shade(color, 0.25), color)),
        rect(x + 14, y + depth - 26, width - 28, 12, PANEL, opacity=0.3),
    ]


def pitched_roof(x, y, width, depth, color):
    hip, ridge = depth * 0.4, y + depth / 2
    return [
        cast_shadow(x, y, width, depth, 20),
        rect(x, y, width, depth, shade(color, 0.4)),
        poly([(x, y + depth), (x + hip, ridge), (x + width - hip, ridge), (x + width, y + depth)], color),
        poly([(x, y), (x + hip, ridge), (x, y + depth)], tint(color, 0.12)),
        poly([(x + width, y), (x + width - hip, ridge), (x + width, y + depth)], shade(color, 0.25)),
    ]


def swimming_pool(x, y, width, height):
    return [
        halo(x + width / 2, y + height / 2, width, NEON, 0.25, 0.7),
        rect(x - 12, y - 12, width + 24, height + 24, shade(CREAM, 0.3), r=22),
        rect(x, y, width, height, radial("#a6f4ec", "#38a4c4", radius=0.7), r=14),
    ]


def ripples(top, bottom, count, seed, colors=("#ffb469", "#ff8fa0", "#8fb4ff")):
    rng = dice("ripples", seed)
    for _ in range(count):
        length = rng.uniform(50, 260)
        x, y = rng.uniform(40, TILE - 40 - length), rng.uniform(top, bottom)
        yield rect(x, y, length, rng.uniform(5, 10), rng.choice(colors), r=4, opacity=rng.uniform(0.12, 0.42))


def boat(x, y, turn, size=1, hull=CREAM):
    """Under way, with its wake. It heads down the drawing at no turn."""
    outline = "M0 130Q52 70 46-100H-46Q-52 70 0 130z"
    body = [
        path("M-30-90L-110-430H110L30-90z", linear((WHITE, 0), (WHITE, 0.4))),
        at(12, -12, path(outline, PANEL, opacity=0.35)),
        path(outline, hull),
        at(0, -4, path(outline, WOOD), scale=0.8),
        rect(-28, -40, 56, 84, shade(CREAM, 0.08), r=12),
        rect(-24, 28, 48, 16, GLASS, r=6),
        halo(0, 0, 90, LAMP, 0.4),
    ]
    return at(x, y, body, rotate=turn, scale=size)
