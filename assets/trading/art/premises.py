"""The fronts of the businesses that can be bought. Each is 420 wide and stands on the middle of its foot."""
from artkit import *
from artkit.scenery import *


def washer(x):
    return [
        rect(x - 32, -122, 64, 76, WHITE, r=5),
        circle(x, -78, 22, STEEL),
        circle(x, -78, 16, linear(tint(GLASS, 0.5), BLUE)),
        rect(x - 24, -115, 30, 6, STEEL, r=3),
    ]


def bubbles(*spots):
    return [
        [
            circle(x, y, r, "#dff6ff", opacity=0.55, stroke=WHITE, stroke_width=2),
            circle(x - r * 0.35, y - r * 0.35, r * 0.22, WHITE),
        ]
        for x, y, r in spots
    ]


def laundromat():
    return [
        building(-210, -360, 420, 360, "#4a6484"),
        shopfront(
            -186, -200, 240, 154, [washer(x) for x in (-142, -66, 10)], panes=1, fill=linear("#e4fbf4", "#9fd8d0")
        ),
        door(134, 0, 104, 206, TEAL, glazed=True),
        neon_sign(0, -276, "SPIN CYCLE", 44, NEON, width=370),
        bubbles((170, -326, 18), (192, -296, 10), (-182, -318, 12)),
    ]


def car_wash():
    def brush(x, color):
        return [
            rect(x - 26, -206, 52, 196, linear(tint(color), shade(color), to=(1, 0)), r=22),
            [line(f"M{x - 22} {y}q22 10 44 0", shade(color, 0.35), 3) for y in range(-186, -20, 20)],
        ]

    car = [
        [rect(x, -30, 26, 30, INK, r=6) for x in (-72, 46)],
        path("M-80-24V-70l16-12 14-44H50l14 44 16 12V-24z", linear(RED, shade(RED))),
        path("M-52-84l10-33H42l10 33z", tint(GLASS, 0.3)),
        [circle(x, -56, 11, LAMP) for x in (-56, 56)],
        rect(-30, -62, 60, 16, SURFACE_DARK, r=4),
    ]
    return [
        building(-210, -330, 420, 330, "#8d86a8", tile_wall),
        rect(-170, -220, 340, 220, linear("#2f6f9c", "#7fd0e8")),
        [line(f"M{x} -216v70", WHITE, 3, opacity=0.4) for x in range(-90, 91, 30)],
        car,
        brush(-122, YELLOW),
        brush(122, PINK),
        bubbles((-84, -20, 20), (-54, -8, 13), (80, -14, 18), (70, -124, 14), (-66, -134, 11)),
        painted_sign(0, -272, "SQUEAKY'S", 46, WHITE, BLUE, width=360),
    ]


def diner():
    chequers = pattern(28, 28, rect(0, 0, 28, 28, CREAM), rect(0, 0, 14, 14, INK), rect(14, 14, 14, 14, INK))
    counter_top = [
        rect(-190, -124, 250, 10, RED),
        [[rect(x - 12, -108, 24, 8, RED, r=4), circle(x + 20, -186, 9, WHITE)] for x in (-156, -96, -36, 24)],
    ]
    return [
        [rect(x, -290, 8, 60, SURFACE_DARK) for x in (-110, 102)],
        rect(-210, -244, 420, 244, linear("#c9c3d8", "#7d759c"), r=34),
        rect(-210, -40, 420, 40, SURFACE),
        rect(-210, -74, 420, 28, chequers),
        rect(-210, -88, 420, 10, RED),
        shopfront(-184, -204, 238, 104, counter_top, panes=3),
        door(132, 0, 100, 204, RED, glazed=True),
        neon_line("M-196-226H196", PINK, 5),
        neon_sign(0, -316, "DOLLY'S", 54, PINK, width=320, border=LAMP),
    ]


def nightclub():
    glass = "M0 34V0L-34-40H34L0 0M-18 34H18M8-24 30-58"
    return [
        [
            poly([(x, -370), (x + lean - 44, -520), (x + lean + 44, -520)], linear((VIOLET, 0), (NEON, 0.45)))
            for x, lean in ((-120, -70), (120, 70))
        ],
        building(-210, -370, 420, 370, "#33284e"),
        halo(0, -110, 190, VIOLET, 0.8),
        rect(-62, -200, 124, 200, linear(PINK, VIOLET), r=4),
        path("M-92-196q92-70 184 0z", INK),
        [at(x, -140, neon_line(glass, color, 4)) for x, color in ((-146, NEON), (146, PINK))],
        marquee(0, -296, "VELVET", 52, PINK, width=340),
        [at(x, 4, rope_barrier(0, 0, 150), scale=0.62) for x in (-130, 130)],
    ]


def hotel():
    rng = dice("hotel")
    rooms = [
        rect(x, y, 34, 36, warm_room() if rng.random() < 0.7 else dark_glass())
        for y in (-376, -322, -268)
        for x in range(-176, 170, 53)
    ]
    return [
        building(-210, -404, 420, 404, "#a08a94", concrete_wall),
        rooms,
        [shopfront(x, -150, 86, 104, panes=1) for x in (-188, 102)],
        door(0, 0, 120, 158, "#8a6234", glazed=True),
        painted_sign(0, -194, "THE MERIDIAN", 34, "#ffd869", "#5a1f38", width=380),
        [star(x, -432, 17, 7, "#ffd869") for x in range(-88, 89, 44)],
        poly([(-50, 0), (50, 0), (76, 26), (-76, 26)], ACTION),
    ]


# In the order of the businesses' indexes.
PREMISES = (laundromat, car_wash, diner, nightclub, hotel)
