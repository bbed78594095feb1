"""The motorcycle dealership: an old brick workshop with a shop window, and its stock out on the pavement."""
from artkit import *
from artkit.scenery import *
from shopfitting import *

GROUND = 730
WINDOW = (250, 410, 620, 290)
BAY = (1130, 410, 400, GROUND - 410)
EMBER = "#ff9a4a"
IRON = "#2a2536"


def helmet(x, y, color):
    return at(
        x,
        y,
        path("M-22 0 V-18 A22 23 0 0 1 22 -18 V-6 L14 0Z", color),
        rect(-23, -27, 27, 13, INK, r=5),
        line("M-4 -36 Q10 -36 15 -24", WHITE, 3, opacity=0.6),
    )


def flaming_wheel(x, y):
    flames = "M20 -44 Q-50 -66 -128 -40 Q-92 -36 -78 -22 Q-120 -20 -160 2 Q-108 0 -84 18 Q-104 26 -118 42 Q-50 62 20 44"
    spokes = [at(0, 0, line([(0, -40), (0, 40)], CREAM, 2), rotate=turn) for turn in range(0, 180, 30)]
    return at(
        x,
        y,
        glow(6, line(flames, EMBER, 5), circle(20, 0, 46, "none", stroke=CREAM, stroke_width=7), at(20, 0, spokes)),
    )


def pegboard(x, y):
    spanners = [
        [
            line([(x + 26 + i * 24, y + 26), (x + 26 + i * 24, y + 60 + i * 7)], STEEL, 6),
            circle(x + 26 + i * 24, y + 22, 7, "none", stroke=STEEL, stroke_width=4),
        ]
        for i in range(6)
    ]
    return [rect(x, y, 172, 116, shade(WOOD, 0.3), r=4), spanners]


def tool_chest(x, y):
    return at(
        x,
        y,
        shadow(0, 0, 140),
        rect(-58, -130, 116, 120, ACTION, r=4),
        rect(-62, -136, 124, 10, IRON),
        [
            [rect(-50, -120 + i * 27, 100, 22, tint(ACTION, 0.12)), rect(-32, -113 + i * 27, 64, 4, CREAM)]
            for i in range(4)
        ],
        circle(-40, -7, 8, INK),
        circle(40, -7, 8, INK),
    )


def workshop():
    x, y, width, height = BAY
    return [
        rect(x - 14, y - 14, width + 28, height + 14, IRON),
        lit_room(
            *BAY,
            "#a8785c",
            "#6f5a5c",
            pegboard(1160, 510),
            tool_chest(1455, 682),
            tyres(1210, 690, 2),
            poster(1410, 480, 56, 60, TEAL)
        ),
        shutter(x, y, width, 62),
    ]


place(
    "motorcycle-dealership-0",
    dusk(GROUND, seed=52, sun=0.05),
    moon(90, 190),
    skyline(GROUND, seed=52, height=460),
    road(850),
    pavement(GROUND, 860),
    plank_fence(0, GROUND, 200),
    plank_fence(1600, GROUND, 200),
    water_tower(1500, 232),
    building(180, 230, 1430, GROUND - 230, "#74413f"),
    poly([(520, 232), (640, 128), (1150, 128), (1270, 232)], shade("#74413f", 0.2)),
    cornice(636, 126, 518),
    rect(400, 218, 990, 150, IRON, r=14),
    rect(412, 230, 966, 126, "none", r=8, stroke=shade(EMBER, 0.4), stroke_width=3),
    halo(900, 292, 560, EMBER, 0.28, 0.3),
    flaming_wheel(610, 293),
    neon_text(1030, 293, "IRON HERON", 84, EMBER),
    lit_room(
        *WINDOW,
        "#e0a877",
        "#7a4a3a",
        rect(270, 500, 580, 8, WOOD),
        [
            helmet(305 + i * 64, 500, color)
            for i, color in enumerate((RED, CREAM, TEAL, IRON, YELLOW, BLUE, RED, VIOLET, CREAM))
        ]
    ),
    door(1000, GROUND, 150, 315, IRON, glazed=True),
    workshop(),
    pipe([(1580, 240), (1580, 720)]),
    barrel(1665, GROUND + 22, ORANGE),
    tyres(1750, GROUND + 30),
    trash_can(120, GROUND + 24),
    spill(250, GROUND, 620, 130),
    spill(1130, GROUND, 400, 130),
    spill(925, GROUND, 150, 120),
    litter(200, 800, 1400),
    streak(900, 880, 560, 110, EMBER, 0.22),
    puddle(1300, 945, 240),
    string_lights(190, 376, 1600, 376, 18),
    vignette(0.45),
)

layer("motorcycle-dealership-1", (220, 390, 680, 340), glazing(*WINDOW, 2, IRON))
