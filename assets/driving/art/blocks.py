"""What lies beside the road, seen from above. Each piece fills a lot: x and width vary, and the road is below it."""
from artkit import *
from artkit.scenery import dice, halo, steps

LOT_DEPTH = 560
ROOFS = ("#3b3356", "#4a3550", "#33385a", "#463c5e", "#523a4a")
SIGNS = (NEON, PINK, LAMP, ORANGE, "#8fb4ff")
PAINTS = (RED, BLUE, CREAM, TEAL, YELLOW, VIOLET)


def cast_shadow(x, y, width, height, lift=14):
    return rect(x + lift, y + lift, width, height, PANEL, r=4, opacity=0.4)


def tree(x, y, radius):
    rng = dice(x, y)
    clumps = [(x + rng.uniform(-0.5, 0.5) * radius, y + rng.uniform(-0.5, 0.5) * radius) for _ in range(7)]
    return [
        (circle(u + 14, v + 14, radius * 0.6, PANEL, opacity=0.14) for u, v in clumps),
        (circle(u, v, radius * 0.62, shade(LEAF, 0.35)) for u, v in clumps),
        (circle(u - 6, v - 6, radius * 0.44, LEAF) for u, v in clumps),
        (circle(u - 12, v - 12, radius * 0.2, tint(LEAF, 0.14)) for u, v in clumps[:4]),
    ]


def air_conditioner(x, y):
    return [
        cast_shadow(x, y, 96, 56, 8),
        rect(x, y, 96, 56, CONCRETE, r=5),
        ([circle(x + u, y + 28, 19, SURFACE_DARK), star(x + u, y + 28, 16, 5, SURFACE_LIGHT, 4)] for u in (26, 70)),
    ]


def water_tank(x, y):
    return [
        circle(x + 62, y + 62, 50, PANEL, opacity=0.4),
        circle(x + 46, y + 46, 50, shade(WOOD, 0.3)),
        star(x + 46, y + 46, 48, 6, shade(WOOD, 0.1), 10),
        circle(x + 46, y + 46, 8, SURFACE_DARK),
    ]


def skylight(x, y):
    return [
        halo(x + 50, y + 35, 120, LAMP, 0.2),
        rect(x - 5, y - 5, 112, 78, SURFACE_DARK, r=4),
        (rect(x + u, y + v, 30, 31, mix(LAMP, ORANGE, 0.4), opacity=0.8) for u in (0, 36, 72) for v in (0, 37)),
    ]


def stairhead(x, y):
    return [cast_shadow(x, y, 90, 100, 12), rect(x, y, 90, 100, SURFACE_LIGHT), rect(x + 45, y, 45, 100, SURFACE)]


def building(x, width):
    rng = dice(x, width)
    roof, sign, depth = rng.choice(ROOFS), rng.choice(SIGNS), LOT_DEPTH - rng.choice((0, 10, 30))
    middle, awning = x + width / 2, width * 0.55
    yield halo(middle, LOT_DEPTH + 20, width * 0.6, sign, 0.34, 0.5)
    yield (
        rect(u, depth, 24, 46, shade(sign, 0.35) if i % 2 else shade(CREAM, 0.3))
        for i, u in enumerate(steps(middle - awning / 2, middle + awning / 2, 24))
    )
    yield cast_shadow(x, -20, width - 8, depth + 20, 16)
    yield rect(x, -20, width - 8, depth + 20, tint(roof, 0.13))
    yield rect(x + 16, -20, width - 40, depth + 4, linear(shade(roof, 0.3), roof))
    yield rect(x + 16, -20, 12, depth + 4, PANEL, opacity=0.3)
    yield (rect(x + 16, v, width - 40, 2, PANEL, opacity=0.18) for v in steps(50, depth - 30, 70))
    yield glow(8, rect(x + 40, depth - 9, width - 88, 6, sign, r=3))
    for u in steps(x + 50, x + width - 160, 150):
        for v in steps(30, depth - 150, 170):
            if rng.random() < 0.62:
                yield rng.choice((air_conditioner, water_tank, skylight, skylight, stairhead))(
                    u, v + rng.uniform(0, 50)
                )


def parked_car(x, y, paint):
    paint = shade(paint, 0.45)
    return [
        cast_shadow(x, y, 92, 210, 8),
        rect(x, y, 92, 210, paint, r=26),
        rect(x + 9, y + 52, 74, 118, "#232c52", r=16),
        rect(x + 13, y + 82, 66, 62, tint(paint, 0.1), r=8),
    ]


def car_park(x, width):
    rng = dice(x, width)
    yield rect(x, -20, width - 8, LOT_DEPTH + 10, shade(ASPHALT, 0.15))
    for u in steps(x + 24, x + width - 140, 124):
        for v in (-30, 310):
            yield path(f"M{u} {v}v230M{u + 124} {v}v230", stroke=QUIET, stroke_width=5, opacity=0.3)
            yield rng.random() < 0.6 and parked_car(u + 16, v + 10, rng.choice(PAINTS))
    yield halo(x + width / 2, 260, 330, LAMP, 0.26)


def garden(x, width):
    rng = dice(x, width)
    middle = x + width / 2
    yield rect(x, -20, width - 8, LOT_DEPTH + 10, shade(LEAF, 0.55), r=14)
    yield line(f"M{middle} {LOT_DEPTH - 30}V300M{x + 30} 300H{x + width - 38}", shade(CONCRETE, 0.25), 44)
    yield [
        circle(middle, 300, 108, CONCRETE),
        circle(middle, 300, 90, radial("#8fe6e0", "#2f6f96")),
        circle(middle, 300, 52, "none", stroke=WHITE, stroke_width=4, opacity=0.4),
        circle(middle, 300, 16, CREAM),
        halo(middle, 300, 240, NEON, 0.2),
    ]
    yield (
        tree(u + rng.uniform(-20, 20), v + rng.uniform(-20, 20), rng.uniform(62, 84))
        for u in (x + 110, x + width - 120)
        for v in (60, 170, 450)
    )


def ball_court(x, width):
    left, right, middle = x + 40, x + width - 48, x + width / 2 - 4
    marks = dict(stroke=CREAM, stroke_width=5, opacity=0.5)
    return [
        rect(x, -20, width - 8, LOT_DEPTH + 10, shade(TEAL, 0.6)),
        rect(left, 150, right - left, 350, shade(RED, 0.5)),
        path(
            f"M{left} 150H{right}V500H{left}ZM{middle} 150V500M{left} 200a150 125 0 0 1 0 250M{right} 200"
            "a150 125 0 0 0 0 250",
            **marks,
        ),
        circle(middle, 325, 50, "none", **marks),
        halo(left, 150, 300, "#e6f4ff", 0.24),
        halo(right, 500, 300, "#e6f4ff", 0.2),
    ]


def container_yard(x, width):
    rng = dice(x, width)
    yield rect(x, -20, width - 8, LOT_DEPTH + 10, shade(CONCRETE, 0.55))
    for u in steps(x + 24, x + width - 130, 122):
        paint, top = shade(rng.choice(PAINTS), 0.5), rng.choice((20, 90, 190))
        yield [
            cast_shadow(u, top, 104, 320),
            rect(u, top, 104, 320, paint),
            (rect(u + 8, v, 88, 7, shade(paint, 0.3)) for v in steps(top + 14, top + 310, 20)),
        ]
    yield halo(x + width / 2, LOT_DEPTH - 30, 300, ORANGE, 0.25)
