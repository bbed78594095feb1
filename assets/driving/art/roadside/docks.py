"""Containers, tanks and goods trains under sodium lamps."""
from .parts import *

SODIUM = "#ffa040"
BOXES = ("#c4523f", "#3f74b8", "#d9992e", "#3f9e8f", "#b8b0a8", "#8a4fa8")
TRACK = KERB - 130

GROUND = [
    band(0, DEPTH, "#3c3142"),
    band(TRACK - 85, 170, "#2c2434"),
    band(TRACK - 52, 104, "#47343a"),
    [band(TRACK + y, 7, STEEL) for y in (-38, 31)],
    pavement("#574a56"),
    band(KERB + 20, 10, "#e8b84a", opacity=0.6),
]


def container(x, y, paint, length=400, storeys=1):
    wall = 22 * storeys
    return [
        cast_shadow(x, y - wall, length, 104, 10 * storeys),
        rect(x, y + 104 - wall, length, wall, shade(paint, 0.55)),
        rect(x, y - wall, length, 104, shade(paint, 0.18)),
        (rect(u, y - wall + 8, 8, 88, shade(paint, 0.38)) for u in steps(x + 16, x + length - 14, 26)),
    ]


def stacks(x, columns, top, bottom):
    rng = dice(x, top)
    for y in steps(top, bottom - 104, 134):
        for u in steps(x, x + columns * 430, 430):
            yield rng.random() < 0.85 and container(u, y, rng.choice(BOXES), storeys=rng.randint(1, 3))


def crane(x):
    girders = [rect(x + u, 60, 34, 900, YELLOW) for u in (0, 130)]
    bracing = line([(x + 17 + 130 * (i % 2), 80 + i * 86) for i in range(11)], shade(YELLOW, 0.3), 12)
    return [
        rect(x + 60, 10, 164, 900, PANEL, opacity=0.3),
        (rect(x - 70, y, 304, 50, shade(YELLOW, 0.35), r=8) for y in (50, 930)),
        bracing,
        girders,
        rect(x - 14, 520, 192, 130, RED, r=10),
        (halo(x + 82, y, 50, "#ff4040", 0.9) for y in (70, 950)),
    ]


def oil_tank(x, y, radius):
    return [
        circle(x + 30, y - 70, radius, PANEL, opacity=0.35),
        circle(x, y, radius, shade(STEEL, 0.45)),
        circle(x, y - 44, radius, radial(tint(STEEL, 0.45), STEEL, center=(0.35, 0.7), radius=0.8)),
        (circle(x, y - 44, radius * k, "none", stroke=shade(STEEL, 0.3), stroke_width=6) for k in (0.2, 0.66, 0.96)),
        line([(x, y - 44), (x, y + radius)], YELLOW, 12),
    ]


def shed(x, y, width, depth):
    yield [cast_shadow(x, y, width, depth, 26), rect(x, y + depth, width, 90, shade(BRICK, 0.2))]
    for u in steps(x, x + width - 10, width / 6):
        yield rect(u, y, width / 6, depth, linear("#5f6480", "#3a3c58", to=(1, 0)))
        yield rect(u + 8, y + 30, 22, depth - 60, WINDOW_LIGHT, opacity=0.55)
        yield rect(u + 30, y + depth + 24, width / 6 - 60, 66, SODIUM, opacity=0.85)
    yield halo(x + width / 2, y + depth + 130, width * 0.55, SODIUM, 0.4, 0.35)


def train(wagons):
    for i, paint in enumerate(wagons):
        x = LEFT + 20 + i * 450
        yield rect(x - 16, TRACK - 10, 462, 20, INK)
        if paint:
            yield container(x + 10, TRACK - 44, paint, 410)
        else:
            yield rect(x, TRACK - 62, 430, 112, linear("#2a2740", "#8b87a6", "#3a3550"), r=52)
            yield circle(x + 215, TRACK - 6, 24, SURFACE_DARK)


def block(wagons, *yard):
    yield (rect(x, TRACK - 56, 16, 112, "#2c2434", opacity=0.7) for x in steps(24, TILE, 64))
    yield [yard, train(wagons)]
    for x in (520, 1540):
        yield [halo(x, TRACK - 150, 420, SODIUM, 0.36), halo(x, TRACK - 150, 46, LAMP, 1)]
    yield (circle(x + u, KERB + 80, 22, paint) for x, paint in ((300, BLUE), (1240, RED)) for u in (0, 48, 96))


BLOCKS = [
    block((), stacks(LEFT + 60, 4, 40, 1040), crane(1180)),
    block(
        (None, None, BOXES[0], None),
        [rect(LEFT + 60, y, 1700, 18, shade(RED, 0.3)) for y in (500, 530)],
        [oil_tank(x, y, 205) for y in (290, 810) for x in (370, 860)],
        stacks(1180 + 160, 1, 60, 1040),
    ),
    block((BOXES[1], BOXES[2], BOXES[3]), shed(LEFT + 40, 60, 1140, 740), stacks(1440, 1, 40, 1040)),
]
