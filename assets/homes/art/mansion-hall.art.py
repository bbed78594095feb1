"""The mansion's great hall: marble and gold, and a wall of glass over the pool and the city."""
import math

from artkit import *
from artkit.scenery import *
from fittings import *

MARBLE, ONYX, WINE = "#e4d8d6", "#1d1a2c", "#7a1c34"
VIEW = (590, 104, 450, FLOOR - 104)
DESK = 1185


def gilt(to=(0, 1)):
    return linear(tint(GOLD, 0.5), GOLD, shade(GOLD, 0.35), to=to)


def veins(x, y, width, height, color, count):
    rng = dice("veins", x, y)

    def vein():
        start = (rng.uniform(x, x + width), rng.uniform(y - 60, y + height))
        route = [(start[0] + 34 * i + rng.uniform(-16, 16), start[1] + 30 * i + rng.uniform(-14, 14)) for i in range(6)]
        return line(route, color, rng.uniform(1, 2.6), opacity=0.3)

    return clip(rect(x, y, width, height, BLACK), [vein() for _ in range(count)])


def walls():
    panels = [
        [rect(x, 124, width, 430, linear(shade(WINE, 0.35), WINE), stroke=GOLD, stroke_width=5)]
        for x, width in ((372, 150), (1090, 200), (1430, 216))
    ]
    return [
        rect(0, 0, WIDTH, FLOOR, linear(shade(MARBLE, 0.5), shade(MARBLE, 0.14))),
        veins(0, 70, WIDTH, FLOOR - 70, "#6a5470", 60),
        panels,
        rect(0, 590, WIDTH, FLOOR - 590, linear(tint(ONYX, 0.1), ONYX)),
        veins(0, 590, WIDTH, FLOOR - 590, GOLD, 22),
        rect(0, 582, WIDTH, 10, gilt()),
        ceiling(70, "#4a3a54"),
        rect(0, 70, WIDTH, 22, gilt()),
        [rect(x, 92, 14, 12, shade(GOLD, 0.2)) for x in range(0, WIDTH, 30)],
    ]


def terrace():
    """Seen through a tall arch: the pool, and the city far below."""
    x, y, width, height = VIEW
    arch = (
        f"M{x},{y + height}V{y + 190}Q{x},{y} {x + width / 2},{y}Q{x + width},{y} {x + width},{y + 190}V{y + height}Z"
    )
    balusters = [rect(left, 566, 10, 48, MARBLE, r=5) for left in range(x, x + width, 22)]
    ripples = "".join(
        f"M{x + dx},{top}h{long}" for dx, top, long in ((40, 660, 90), (220, 650, 70), (150, 684, 120), (330, 676, 80))
    )
    outside = [
        dusk(600, seed=5, sun=0.46),
        moon(940, 250, 26),
        towers(600, 30, 170, "#6a3a74", seed=5, lit=0.5, scale=0.4),
        towers(610, 20, 90, "#3c2a5c", seed=6, lit=0.7, scale=0.4),
        palm(640, 640, 380, 40),
        balusters,
        rect(x, 558, width, 10, MARBLE),
        rect(x, 612, width, 120, shade(MARBLE, 0.25)),
        rect(x, 632, width, 76, linear("#7ff0dd", "#1fa8c8")),
        halo(x + width / 2, 650, 280, NEON, 0.4, 0.4),
        line(ripples, WHITE, 3, opacity=0.6),
    ]
    bars = f"M{x + width / 3},{y + 12}V{y + height}M{x + 2 * width / 3},{y + 12}V{y + height}M{x},{y + 210}h{width}"
    return [
        clip(path(arch, BLACK), outside, glint(*VIEW, 0.08)),
        line(bars, shade(GOLD, 0.2), 5),
        path(arch, stroke=GOLD, stroke_width=14),
    ]


def double_door(x):
    leaf = [
        rect(x - 92, 360, 92, FLOOR - 360, linear("#3a2430", ONYX)),
        [rect(x - 78, top, 64, tall, "none", stroke=GOLD, stroke_width=3) for top, tall in ((378, 190), (590, 120))],
        rect(x - 10, 540, 5, 70, gilt(), r=2),
    ]
    return [
        rect(x - 108, 344, 216, FLOOR - 344, gilt((1, 0))),
        mirrored(x, leaf),
        poly([(x - 126, 346), (x, 268), (x + 126, 346)], MARBLE, stroke=GOLD, stroke_width=8, stroke_linejoin="round"),
        circle(x, 318, 13, gilt()),
    ]


def pillar(x):
    return [
        column(x, FLOOR + 14, FLOOR - 86, 58, MARBLE),
        [rect(x - 40, y, 80, 16, gilt(), r=4) for y in (104, FLOOR - 6)],
    ]


def tiger_portrait(x, y):
    stripes = mirrored(
        0,
        [poly([(-62, top), (-26, top + 8), (-60, top + 13)], INK) for top in (-18, 4, 24)],
        poly([(-5, -52), (-20, -44), (-3, -34)], INK),
    )
    face = [
        mirrored(0, circle(-44, -48, 18, ORANGE), circle(-44, -46, 9, INK)),
        ellipse(0, 0, 64, 58, ORANGE),
        stripes,
        mirrored(0, ellipse(-15, 28, 21, 17, CREAM), path("M-36,-18 L-12,-9 Q-28,0 -36,-18Z", "#d8f070", ink=2)),
        poly([(-11, 12), (11, 12), (0, 25)], WINE),
        path("M-26,-54 l-6,-30 l18,14 l14,-22 l14,22 l18,-14 l-6,30Z", gilt()),
    ]
    return at(
        x,
        y,
        rect(-104, -108, 208, 204, gilt((1, 1)), r=5),
        rect(-88, -92, 176, 172, radial("#2f6b5a", "#142c30")),
        at(0, 8, face),
    )


def chandelier(x):
    def tier(radius, y, count):
        offsets = [radius * math.cos(math.pi * (i + 0.5) / count) for i in range(count)]
        drops = [
            poly([(dx, y), (dx + 6, y + 22), (dx, y + 44), (dx - 6, y + 22)], linear(WHITE, LAMP)) for dx in offsets
        ]
        return [drops, rect(-radius, y - 5, 2 * radius, 9, gilt(), r=4)]

    stays = line("M0,0 V30 M0,30 L-140,92 M0,30 L140,92", GOLD, 4)
    sparks = [star(dx, dy, 17, 3, WHITE, tips=4) for dx, dy in ((-112, 112), (64, 150), (-20, 190))]
    return [
        halo(x, 210, 560, LAMP, 0.34),
        at(x, 70, halo(0, 130, 190, LAMP, 0.8), stays, tier(50, 160, 6), tier(98, 126, 10), tier(146, 92, 15), sparks),
    ]


def grand_piano(x, y):
    lacquer = linear(tint(ONYX, 0.22), ONYX)
    legs = [
        [poly([(dx - 13, -90), (dx + 13, -90), (dx + 6, -8), (dx - 6, -8)], lacquer), circle(dx, -5, 7, GOLD)]
        for dx in (-120, 30, 130)
    ]
    return at(
        x,
        y,
        shadow(0, 0, 380),
        legs,
        path("M-110,-150 L150,-262 Q176,-236 150,-206 L-60,-146Z", lacquer),
        line("M-96,-153 L146,-257", WHITE, 3, opacity=0.6),
        line("M96,-150 L112,-204", GOLD, 5),
        path("M-120,-150 H130 Q164,-150 164,-118 V-88 H-160 V-116 H-120Z", lacquer),
        rect(-160, -122, 42, 8, pattern(7, 8, rect(0, 0, 7, 8, WHITE), rect(0, 0, 3, 8, INK))),
        rect(-112, -146, 240, 4, WHITE, r=2, opacity=0.45),
        rect(-160, -94, 324, 6, gilt()),
    )


def wing_chair(x, y):
    hide = linear(tint(WINE, 0.2), shade(WINE, 0.2), to=(1, 0))
    return at(
        x,
        y,
        shadow(0, 0, 150),
        [line([(dx, -40), (dx * 1.15, -3)], GOLD, 9) for dx in (-38, 38)],
        path(
            "M-48,-36 L-66,-176 Q-52,-206 -26,-182 L-12,-92 H42 Q60,-90 56,-64 V-36Z", hide, stroke=GOLD, stroke_width=4
        ),
        rect(-34, -108, 82, 20, tint(WINE, 0.25), r=10),
        [circle(-46 + 3 * i, -168 + 20 * i, 3, GOLD) for i in range(3)],
    )


def ingots(x, y):
    bar = poly([(-24, 0), (24, 0), (17, -17), (-17, -17)], gilt(), ink=2)
    return [at(x + 50 * i - 25 * (2 - row), y - 17 * row, bar) for row in range(3) for i in range(3 - row)]


def champagne(x, y):
    bottle_ = at(4, -30, rect(-9, -44, 18, 50, LEAF, r=7), rect(-4, -66, 8, 26, GOLD, r=2), rotate=14)
    return at(x, y, bottle_, poly([(-24, -40), (24, -40), (17, 0), (-17, 0)], linear(WHITE, STEEL, to=(1, 0)), ink=2))


def floor():
    return [
        tile_floor(FLOOR, shade(MARBLE, 0.12), shade(MARBLE, 0.26), 190),
        veins(0, FLOOR, WIDTH, HEIGHT - FLOOR, "#6a5470", 36),
        streak(VIEW[0] + 40, FLOOR, VIEW[2] - 80, 110, NEON, 0.4),
        poly(
            [(150, FLOOR), (340, FLOOR), (250, HEIGHT), (-60, HEIGHT)],
            linear(WINE, tint(WINE, 0.1)),
            stroke=GOLD,
            stroke_width=6,
        ),
        ellipse(900, 905, 420, 74, WINE, stroke=GOLD, stroke_width=7),
        ellipse(900, 905, 360, 54, "none", stroke=GOLD, stroke_width=3, stroke_dasharray="18 10"),
    ]


place(
    "mansion-1",
    walls(),
    terrace(),
    floor(),
    double_door(245),
    [pillar(x) for x in (60, 556, 1378, 1718)],
    noticeboard(DESK + 4, 350, GOLD),
    tiger_portrait(1538, 246),
    grand_piano(830, FLOOR + 66),
    desk(DESK, FLOOR + 40, 300, shade(MARBLE, 0.08)),
    wing_chair(DESK - 96, FLOOR + 78),
    table(930, 935, 280, 76, GOLD),
    ingots(890, 859),
    champagne(1010, 859),
    potted_plant(1725, 975, 340, pot=GOLD),
    chandelier(815),
    pool(1510, 800, 240),
    vignette(0.55),
)
