"""Shops in neon, and the towers behind them."""
from .parts import *

WALLS = ("#4a4070", "#5e3f60", "#3d4672", "#55486f", "#684553")
SIGNS = (NEON, PINK, PINK, ORANGE, "#8fb4ff")
BACK_STREET = 690

GROUND = [band(0, DEPTH, "#26213c"), band(BACK_STREET - 3, 6, "#e8b84a", opacity=0.3), pavement("#4b4468")]


def air_conditioner(x, y):
    return [
        cast_shadow(x, y, 96, 56, 8),
        rect(x, y, 96, 56, CONCRETE, r=5),
        ([circle(x + u, y + 28, 19, SURFACE_DARK), star(x + u, y + 28, 16, 5, SURFACE_LIGHT, 4)] for u in (26, 70)),
    ]


def water_tank(x, y):
    return [
        circle(x + 60, y + 26, 46, PANEL, opacity=0.4),
        circle(x + 46, y + 42, 46, shade(WOOD, 0.3)),
        star(x + 46, y + 42, 44, 6, shade(WOOD, 0.1), 10),
    ]


def skylight(x, y):
    return [
        halo(x + 50, y + 35, 110, LAMP, 0.2),
        rect(x - 5, y - 5, 112, 78, SURFACE_DARK, r=4),
        (rect(x + u, y + v, 30, 31, WINDOW_LIGHT, opacity=0.75) for u in (0, 36, 72) for v in (0, 37)),
    ]


def clutter(x, y, width, depth):
    rng = dice(x, y)
    for u in steps(x + 40, x + width - 140, 150):
        if rng.random() < 0.75:
            yield rng.choice((air_conditioner, water_tank, skylight))(u, y + rng.uniform(30, depth - 120))


def helipad(x, y, width, depth):
    u, v = x + width / 2, y + depth / 2
    return [
        circle(u, v, 112, SURFACE_DARK, stroke=YELLOW, stroke_width=9),
        line(f"M{u - 34} {v - 48}v96m68 0v-96m0 48h-68", CREAM, 16),
        (halo(u + du, v + dv, 40, "#ff4040", 0.9) for du in (-130, 130) for dv in (-100, 100)),
    ]


def roof_pool(x, y, width, depth):
    return [
        rect(x + 30, y + 30, width - 60, depth - 66, shade(WOOD, 0.25)),
        swimming_pool(x + 70, y + 80, width * 0.5, depth - 170),
        (star(x + width - 100, y + v, 44, 34, PINK, 8) for v in (90, depth - 100)),
    ]


def neon_tube(x, y, width, color):
    return [
        rect(x, y - 34, width, 68, linear((color, 0), (color, 0.55), (color, 0))),
        rect(x, y - 6, width, 12, color, r=6),
    ]


def tower(x, width, roof=clutter):
    rng = dice("tower", x, width)
    wall, height, foot = rng.choice(WALLS), rng.choice((190, 260, 330)), BACK_STREET - 120
    top = foot - height - 330
    yield front(x, foot, width, height, wall)
    yield [flat_roof(x, top, width, 330, shade(wall, 0.3)), roof(x, top, width, 330)]
    yield rng.random() < 0.6 and neon_tube(x, foot - height, width, rng.choice(SIGNS))


def shop(x, width):
    rng = dice("shop", x, width)
    wall, sign, foot, middle = rng.choice(WALLS), rng.choice(SIGNS), KERB - 20, x + width / 2
    top = BACK_STREET + rng.choice((120, 150))
    yield halo(middle, foot + 40, width * 0.62, sign, 0.5, 0.5)
    yield front(x, foot, width, 130, wall, lit=0.7)
    yield [flat_roof(x, top, width, foot - 130 - top, shade(wall, 0.15)), clutter(x, top, width, 290)]
    yield (
        rect(u, foot - 34, 28, 58, shade(sign, 0.25) if i % 2 else shade(CREAM, 0.2))
        for i, u in enumerate(steps(middle - width * 0.3, middle + width * 0.3, 28))
    )
    yield neon_tube(x + 24, foot - 132, width - 48, sign)


def car_park(x, width):
    rng = dice(x, width)
    yield rect(x, BACK_STREET + 120, width, 470, shade(ASPHALT, 0.05))
    for u in steps(x + 24, x + width - 140, 124):
        for v in (BACK_STREET + 125, KERB - 240):
            yield path(f"M{u} {v}v225M{u + 124} {v}v225", stroke=QUIET, stroke_width=5, opacity=0.3)
            yield rng.random() < 0.6 and parked_car(u + 62, v + 112, rng.choice(PAINTS))
    yield halo(x + width / 2, KERB - 240, 330, LAMP, 0.3)


def ball_court(x, width):
    left, right, middle, top = x + 36, x + width - 36, x + width / 2, BACK_STREET + 180
    marks = dict(stroke=CREAM, stroke_width=6, opacity=0.6)
    keys = f"M{left} {top + 50}a150 125 0 0 1 0 250M{right} {top + 50}a150 125 0 0 0 0 250"
    return [
        rect(x, top - 60, width, 470, shade(TEAL, 0.5)),
        rect(left, top, right - left, 350, shade(RED, 0.35)),
        path(f"M{left} {top}H{right}v350H{left}ZM{middle} {top}v350{keys}", **marks),
        circle(middle, top + 175, 50, "none", **marks),
        halo(middle, top + 175, 380, "#e6f4ff", 0.22),
    ]


def row(lots):
    x = LEFT + 20
    for piece, width, *extras in lots:
        yield piece(x, width, *extras)
        x += width + 14


def block(towers, shops):
    rng = dice(len(towers), [width for _, width in shops])
    yield (
        rect(LEFT, y, RIGHT - LEFT, height, "#3d3758", r=30) for y, height in ((-160, 750), (BACK_STREET + 100, 520))
    )
    for u in steps(LEFT + 260, RIGHT - 300, 520):
        way = rng.choice((-1, 1))
        u, v = u + rng.uniform(0, 160), BACK_STREET + way * 48
        yield [halo(u + way * 170, v, 130, LAMP, 0.4, 0.4), parked_car(u, v, rng.choice(PAINTS), -90 * way)]
    yield [row(towers), row(shops)]
    yield (tree(x, KERB + 84, 54) for x in (240, 1040, 1800))


BLOCKS = [
    block([(tower, 620, helipad), (tower, 480), (tower, 660)], [(shop, 540), (car_park, 680), (shop, 540)]),
    block([(tower, 500), (tower, 760, roof_pool), (tower, 500)], [(shop, 440), (shop, 560), (ball_court, 760)]),
    block([(tower, 880), (tower, 894, helipad)], [(shop, 460), (shop, 380), (shop, 500), (shop, 406)]),
]
