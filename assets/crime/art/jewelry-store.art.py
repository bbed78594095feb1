"""The jewelry store: a stone front on the good side of town."""
from artkit import *
from artkit.scenery import *
from jewels import *
from shopfitting import *

GROUND = 730
WINDOW = (800, 410, 560, 290)
STONE = "#8a7f9e"
LACQUER = "#16233a"


def chandelier(x, y):
    drops = [
        [line([(x, y + 16), (x + reach, y + 34)], GOLD, 2), gem(x + reach, y + 42, 11, WHITE)]
        for reach in range(-36, 37, 18)
    ]
    return [halo(x, y + 40, 110, WHITE, 0.6), line([(x, y), (x, y + 18)], GOLD, 3), drops]


def topiary(x, y):
    return at(
        x,
        y,
        shadow(0, 0, 90),
        rect(-4, -150, 8, 100, WOOD),
        circle(0, -172, 44, radial("#4c9a78", shade(LEAF), center=(0.35, 0.3))),
        poly([(-32, -62), (32, -62), (24, 0), (-24, 0)], LACQUER),
        rect(-34, -66, 68, 8, GOLD),
    )


def fascia():
    return [
        rect(760, 270, 870, 116, LACQUER),
        rect(772, 282, 846, 92, "none", stroke=GOLD, stroke_width=3),
        halo(1195, 328, 420, GOLD, 0.22, 0.3),
        glow(5, text(1195, 349, "AURELIAN & SONS", 56, tint(GOLD), spacing=6)),
        [glow(4, gem(x, 327, 50)) for x in (830, 1560)],
    ]


place(
    "jewelry-store-0",
    dusk(GROUND, seed=31, sun=0.2),
    moon(470, 130),
    skyline(GROUND, seed=31, height=500),
    road(850),
    pavement(GROUND, 860, "#6f6890"),
    hedge(0, GROUND + 2, 700),
    railings(0, GROUND, 700, 150),
    tree(210, GROUND + 8, 430),
    building(690, 20, 1010, GROUND - 20, STONE, concrete_wall),
    windows(715, 84, 960, lit=0.45),
    building(1700, 150, 200, GROUND - 150),
    [column(x, GROUND, 470, 54) for x in (728, 1662)],
    rect(760, 380, 870, GROUND - 380, linear(LACQUER, shade(LACQUER))),
    fascia(),
    lit_room(
        *WINDOW,
        "#e9b9a6",
        "#8f4a62",
        [
            [rect(x, 490, 130, 84, VELVET, r=6), halo(x + 65, 530, 70, WHITE, 0.4), display(x, 570, 130, 0.7)]
            for x in (820, 1210)
        ],
        chandelier(1080, 410)
    ),
    door(1500, GROUND, 160, 320, GOLD, glazed=True),
    security_camera(1640, 400, flip=True),
    spill(800, GROUND, 560, 130),
    poly([(1425, GROUND), (1575, GROUND), (1610, 846), (1400, 846)], "#9c1f35"),
    spill(1420, GROUND, 160, 120),
    topiary(1390, GROUND + 26),
    topiary(1612, GROUND + 26),
    streak(1190, 880, 520, 110, GOLD, 0.2),
    puddle(560, 950, 260),
    street_lamp(600, 830, 580, flip=True),
    vignette(0.42),
)

layer("jewelry-store-1", (770, 390, 620, 340), glazing(*WINDOW, 2, shade(GOLD, 0.35)))
layer(
    "jewelry-store-desk",
    (800, 540, 560, 162),
    rect(812, 650, 290, 52, LACQUER),
    rect(812, 600, 290, 50, "#cfeeff", opacity=0.45),
    display(816, 650, 282, 0.56),
    rect(812, 600, 290, 50, "none", stroke=GOLD, stroke_width=4),
)
