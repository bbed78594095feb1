"""The clothing store: a boutique with two bright windows, and its fitting room."""
from artkit import *
from artkit.scenery import *
from stock import *

GROUND = 730
DISPLAY = (470, 420, 400, 280)
SHOP = (1090, 420, 470, 280)
WALL = "#8a5a7c"
FRONT = "#2e2445"
BRASS = "#c79a4a"


def lit(window, *inside):
    x, y, width, height = window
    return clip(
        rect(*window, WHITE),
        rect(*window, linear("#fff0e0", "#f6b8c4")),
        rect(x, y + 240, width, 40, "#c98f9c"),
        halo(x + width / 2, y, width * 0.6, WHITE, 0.6),
        inside,
    )


def glass(window):
    x, y, width, height = window
    return [
        glint(*window, 0.14),
        rect(*window, "none", stroke=BRASS, stroke_width=8),
        awning(x - 20, y - 44, width + 40, "#c8447c", drop=50),
    ]


def folded(x, y, colors):
    return [rect(x, y - 17 * (i + 1), 84, 15, shade(color, 0.1), r=6) for i, color in enumerate(colors)]


def tall_mirror(x, y, width, height):
    def arch(inset, fill):
        return rect(x + inset, y + inset, width - 2 * inset, height + 200, fill, r=width / 2 - inset)

    bulbs = [
        [halo(left, top, 44, LAMP, 0.7), circle(left, top, 9, "#fff6dc")]
        for left in (x + 11, x + width - 11)
        for top in steps(y + 210, y + height, 84)
    ]
    return [
        clip(
            rect(x, y, width, height, WHITE),
            arch(0, BRASS),
            arch(22, linear("#b9a6d4", "#7c6aa6")),
            glint(x + 30, y + 120, width - 60, height - 120, 0.14),
        ),
        bulbs,
    ]


place(
    "clothing-store-0",
    dusk(GROUND, seed=52, sun=0.08),
    skyline(GROUND, seed=52, height=420),
    road(850),
    pavement(GROUND, 860),
    hedge(0, GROUND + 4, 400),
    tree(210, GROUND + 8, 500),
    bench(300, GROUND + 40),
    building(420, 30, 1190, GROUND - 30, WALL),
    windows(440, 80, 1150, lit=0.65),
    building(1610, 170, 200, GROUND - 170, "#47677a"),
    window(1670, 250),
    window(1670, 450, lit=False),
    rect(436, 250, 1158, GROUND - 250, FRONT),
    cornice(436, 250, 1158, BRASS),
    halo(1015, 318, 460, PINK, 0.3, squash=0.3),
    neon_text(1015, 322, "DRESSED TO KILL", 68, PINK),
    lit(DISPLAY, [dress_form(left, 690, color, 0.8) for left, color in ((550, RED), (670, TEAL), (790, VIOLET))]),
    lit(
        SHOP,
        clothes_rail(1190, 680, 270, scale=0.62),
        rect(1430, 520, 120, 7, BRASS),
        at(1440, 520, folded(0, 0, FABRICS[:3]), folded(92, 0, FABRICS[3:6]), scale=0.56),
    ),
    door(980, GROUND, 150, 310, BRASS, glazed=True),
    string_lights(70, 300, 420, 270, 46, (LAMP, PINK)),
    spill(470, GROUND, 400, 130, "#ffd0d0"),
    spill(905, GROUND, 150, 130),
    spill(1090, GROUND, 470, 130, "#ffd0d0"),
    streak(1010, 880, 520, 110, PINK, 0.2),
    puddle(1250, 950, 260),
    manhole(840, 930),
    street_lamp(70, 830, 580),
    vignette(0.42),
)

layer(
    "clothing-store-desk",
    (1250, 520, 310, 180),
    at(1410, 712, counter(0, 0, 380, 150, "#c8447c"), till(120, -150), scale=0.7),
)
layer("clothing-store-1", (430, 360, 1170, 350), glass(DISPLAY), glass(SHOP))
layer(
    "clothing-store-2",
    (360, 560, 1320, 210),
    potted_plant(436, GROUND + 22, 170, pot=CREAM),
    potted_plant(1600, GROUND + 22, 170, pot=CREAM),
)

FLOOR = 770
place(
    "fitting-room",
    papered_wall(0, 0, 1778, FLOOR, "#5e3a64"),
    wainscot(0, FLOOR, 1778, 170, "#3c2a4c"),
    wood_floor(FLOOR, "#7a4a44"),
    ceiling(),
    clothes_rail(330, FLOOR + 30, 480, 380),
    halo(945, 430, 520, PINK, 0.22),
    tall_mirror(735, 130, 420, FLOOR - 130),
    curtains(610, 70, 670, FLOOR - 60, "#a8305c"),
    neon_text(1520, 290, "DRESSED TO KILL", 36, PINK),
    clothes_rail(1520, FLOOR + 30, 400, 400),
    dress_form(1250, FLOOR + 50, TEAL, 1.3),
    turntable(945, 900, 250, "#8a5a7c", PINK),
    cone(945, 70, 900, 90, 560, strength=0.2),
    vignette(0.5),
)
