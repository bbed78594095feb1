"""The pictures of the trading screen, and the road that a delivery takes."""
from artkit import *
from artkit.scenery import *
from contraband import *

NOTE = "#6fb878"
TILE = (-150, -130, 300, 260)


def arrow(x, y, color, turn):
    return at(
        x, y, poly([(0, -44), (38, 0), (15, 0), (15, 40), (-15, 40), (-15, 0), (-38, 0)], color, ink=5), rotate=turn
    )


def buying():
    return [
        [inked_crate(*spot) for spot in ((-58, 110, 116), (60, 110, 104), (-36, -8, 96))],
        arrow(84, -66, MONEY, 180),
    ]


def lorry(color=ORANGE):
    wheels = [[circle(x, 88, 25, SURFACE_DARK, ink=5), circle(x, 88, 11, STEEL)] for x in (-74, 84)]
    return [
        rect(-132, -40, 176, 122, linear(tint(color, 0.15), shade(color, 0.2)), r=6, ink=5),
        rect(-129, 40, 170, 14, shade(color, 0.5)),
        path("M44-6H98l34 42V82H44z", linear(RED, shade(RED)), ink=5),
        path("M60 8H92l22 28H60z", tint(GLASS, 0.3), ink=3),
        rect(120, 50, 12, 14, LAMP),
        wheels,
    ]


def selling():
    notes = [
        at(
            x,
            y,
            rect(-44, -22, 88, 44, NOTE, r=4, ink=4),
            circle(0, 0, 14, tint(NOTE, 0.5)),
            text(0, 8, "$", 23, shade(NOTE, 0.5)),
            rotate=turn,
        )
        for x, y, turn in ((-62, -76, -18), (26, -88, 10))
    ]
    return [notes, lorry()]


def chart():
    heights = (50, 84, 62, 108, 140)
    return [
        rect(-126, -108, 252, 216, linear(CREAM, shade(CREAM, 0.14)), r=12, ink=5),
        [
            rect(-102 + 43 * i, 86 - height, 32, height, (TEAL, TEAL, RED, TEAL, "#2fae4c")[i], r=4)
            for i, height in enumerate(heights)
        ],
        line("M-90 6l44-36 42 20 46-48 40-26", INK, 7),
        poly([(98, -94), (66, -94), (84, -66)], INK),
    ]


def notebook():
    return at(
        0,
        4,
        rect(-88, -110, 176, 224, WOOD, r=12, ink=5),
        rect(-72, -88, 144, 186, CREAM, r=4),
        rect(-36, -122, 72, 36, STEEL, r=8, ink=5),
        circle(0, -30, 34, BLUE),
        text(0, -11, "?", 54, WHITE),
        line("M-48 30H48M-48 52H48M-48 74H10", shade(CREAM, 0.4), 7),
        rotate=-6,
    )


def price_tags():
    def tag(x, y, color, amount, turn):
        return at(
            x,
            y,
            path("M0-62L40-26V62H-40V-26z", linear(tint(color, 0.2), shade(color, 0.1)), ink=5),
            circle(0, -32, 9, SURFACE_DARK, ink=3),
            text(0, 38, "$" * amount, 44 if amount == 1 else 30, INK),
            rotate=turn,
        )

    return [
        [tag(-100, 30, MONEY, 1, -7), tag(44, 30, REWARD, 3, 6)],
        [at(-40, 66, arrow(0, 0, MONEY, 180), scale=0.8), at(106, -16, arrow(0, 0, REWARD, 0), scale=0.8)],
    ]


def convoy():
    return [at(x, y, lorry(color), scale=0.62) for x, y, color in ((54, -82, TEAL), (-6, -16, BLUE), (-58, 50, ORANGE))]


def shared_safe():
    return [
        [rect(-76 + 84 * i, 96, 36, 18, SURFACE_DARK, ink=5) for i in (0, 1.4)],
        rect(-104, -86, 208, 188, linear(tint(TEAL, 0.1), shade(TEAL, 0.35)), r=14, ink=5),
        rect(-80, -62, 160, 140, shade(TEAL, 0.2), r=8, ink=4),
        [line("M0-38V38M-38 0H38", YELLOW, 8), circle(0, 0, 30, "none", stroke=YELLOW, stroke_width=9)],
        circle(0, 0, 11, YELLOW, ink=3),
        [rect(x, -110, 74, 24, NOTE, r=3, ink=4) for x in (-80, 6)],
        [rect(x, -110, 16, 24, CREAM) for x in (-51, 35)],
    ]


def roadblock():
    stripes = [poly([(x, -14), (x + 30, -14), (x + 4, 42), (x - 26, 42)], RED) for x in range(-130, 150, 60)]
    beacons = [
        [halo(x, -46, 74, color, 0.7), path(f"M{x - 24}-16v-26a24 24 0 0 1 48 0v26z", color, ink=5)]
        for x, color in ((-88, "#ff4a4a"), (88, "#4a7cff"))
    ]
    return [
        beacons,
        [line(f"M{x - 26} 112L{x} 20L{x + 26} 112", INK, 21) for x in (-88, 88)],
        [line(f"M{x - 26} 112L{x} 20L{x + 26} 112", STEEL, 11) for x in (-88, 88)],
        clip(rect(-134, -14, 268, 56, WHITE, r=8), rect(-134, -14, 268, 56, CREAM), stripes),
        rect(-134, -14, 268, 56, "none", r=8, ink=5),
    ]


def lying_low():
    marks = [at(0, 0, line("M0-78v14", INK, 7), rotate=30 * i) for i in range(12)]
    return [
        circle(0, 0, 106, linear(tint(BLUE, 0.2), shade(BLUE, 0.3)), ink=5),
        circle(0, 0, 86, linear(CREAM, shade(CREAM, 0.16)), ink=4),
        path("M0 0V-84A84 84 0 0 1 73 42z", YELLOW, opacity=0.55),
        marks,
        line("M0 0V-58M0 0L40 23", INK, 10),
        circle(0, 0, 10, RED, ink=3),
    ]


with sheet():
    sprite_set("TradeLessons", TILE, [price_tags(), convoy(), shared_safe(), roadblock(), lying_low()], resolution=1.1)
    sprite_set("transport-icons", TILE, [buying(), selling(), chart(), notebook()], resolution=1.1)
    sprite_set("SmuggledGoods", (-62, -112, 124, 120), [draw() for draw in SMUGGLED])
    sprite_set("TraffickedArms", (-62, -112, 124, 120), [draw() for draw in ARMS])
    sprite(
        "PriceMoved",
        (48, 48),
        poly([(24, 9), (42, 38), (6, 38)], WHITE, stroke=WHITE, stroke_width=5, stroke_linejoin="round"),
    )
    sprite("PriceSteady", (48, 48), rect(6, 19, 36, 10, WHITE, r=5))

# It lies dimmed behind the panels, so it is kept small.
place(
    "trade-backroom",
    brick_wall(0, 0, WIDTH, 800, "#463a5c"),
    concrete_floor(800),
    shelving(240, 830, 420, 620, 4, (packet, tin), STEEL),
    [crate(x, y, 190) for x, y in ((1420, 850), (1630, 850), (1530, 660), (1560, 470))],
    barrel(600, 850),
    pool(889, 880, 560),
    rect(0, 0, WIDTH, HEIGHT, PANEL, opacity=0.42),
    vignette(0.6),
    resolution=0.6,
)

LENGTH, TALL, VERGE = 2000, 720, 540
sprite(
    "delivery-road",
    (LENGTH, TALL),
    rect(0, VERGE, LENGTH, TALL - VERGE, linear(tint(ASPHALT, 0.1), shade(ASPHALT))),
    [rect(x, VERGE - 64, 14, 64, SURFACE) for x in range(40, LENGTH, 200)],
    rect(0, VERGE - 72, LENGTH, 30, linear(STEEL, shade(STEEL, 0.4))),
    rect(0, VERGE + 10, LENGTH, 5, YELLOW, opacity=0.5),
    [rect(x, 684, 130, 9, CREAM, opacity=0.6) for x in range(40, LENGTH, 250)],
    [street_lamp(x, VERGE + 4, 470) for x in (300, 1300)],
    pivot=(LENGTH / 2, TALL / 2),
)
