"""The gun store: a barred bunker of a shop, and the display case on its counter."""
from artkit import *
from artkit.scenery import *
from stock import *

GROUND = 730
WINDOW = (640, 410, 740, 290)
WALL = "#59604f"
BOARD = "#d9b880"
BARS = "#211e33"


def sandbags(x, y):
    bags = [(-70, 0), (0, 0), (70, 0), (-35, -30), (35, -30), (0, -60)]
    return at(
        x,
        y,
        shadow(0, 0, 240),
        [
            [rect(left - 38, top - 34, 76, 34, "#8c7a5c", r=16), rect(left - 30, top - 31, 60, 10, "#a8946e", r=5)]
            for left, top in bags
        ],
    )


def wall_of_guns():
    stocks = (WOOD, "#56633f", "#a8946e")
    return [
        pegboard(*WINDOW, BOARD, 18),
        halo(1000, 440, 420, WHITE, 0.45),
        [
            rifle(740 + 180 * column, 462 + 66 * row, 0.52, stocks[(row + column) % 3], scoped=row == column)
            for row in range(3)
            for column in range(2)
        ],
        [handgun(1070, 456 + 48 * row, 0.5) for row in range(3)],
        bullseye(1334, 470, 30),
        rect(640, 650, 740, 50, linear("#8c7a5c", "#b09a70")),
        [ammo_box(left, 690, 66) for left in (700, 776, 900)],
    ]


place(
    "gun-store-0",
    dusk(GROUND, seed=34, sun=0.1),
    skyline(GROUND, seed=34, height=450),
    road(850),
    pavement(GROUND, 860),
    building(-30, 250, 300, GROUND - 250, "#54466e"),
    windows(-20, 310, 280, rows=2),
    water_tower(130, 250),
    wires(260, 290, 600, 250, 2),
    chain_fence(270, GROUND, 320, 250),
    crate(350, GROUND + 10),
    barrel(460, GROUND + 14, "#56633f"),
    air_conditioner(720, 190),
    building(580, 214, 1110, GROUND - 214, WALL),
    building(1690, 330, 120, GROUND - 330, "#47405e"),
    rect(580, 690, 1110, 40, shade(WALL, 0.4)),
    pipe([(602, 230), (602, 722)]),
    rect(*WINDOW, BOARD),
    clip(rect(*WINDOW, WHITE), wall_of_guns()),
    door(1510, GROUND, 150, 300, "#3c4636"),
    bullseye(1510, 520, 34),
    wall_lamp(1510, 392, 790),
    security_camera(1650, 300),
    rect(700, 250, 690, 130, PANEL, r=12),
    halo(1045, 315, 420, ORANGE, 0.22, squash=0.4),
    glow(6, bullseye(770, 315, 46, (ORANGE, PANEL))),
    neon_text(1100, 300, "LAST WORD", 72, ORANGE),
    text(1100, 362, "ARMS & AMMO CO.", 26, CREAM, spacing=6),
    spill(640, GROUND, 740, 130),
    streak(1040, 880, 460, 110, ORANGE, 0.2),
    sandbags(860, GROUND + 78),
    puddle(1300, 950, 260),
    manhole(860, 940),
    litter(100, 810, 1500),
    hydrant(530, 822),
    street_lamp(90, 830, 580),
    vignette(0.42),
)

layer(
    "gun-store-props",
    (1020, 560, 370, 142),
    rect(1040, 596, 340, 104, "#3c4636"),
    rect(1052, 606, 316, 56, "#bfe3e0"),
    [
        handgun(left, 630, 0.46, slide)
        for left, slide in ((1096, STEEL), (1170, "#c79a4a"), (1244, GUNMETAL), (1318, STEEL))
    ],
    glint(1052, 606, 316, 56, 0.4),
    rect(1032, 586, 348, 12, CREAM, r=3),
    ammo_box(1340, 586, 40, ACTION),
)

layer(
    "gun-store-1",
    (610, 390, 800, 336),
    glint(640, 410, 370, 290, 0.12),
    glint(1010, 410, 370, 290, 0.12),
    rect(640, 410, 740, 26, pattern(26, 26, line("M0,0 L26,26 M26,0 L0,26", BARS, 3))),
    rect(640, 434, 740, 5, BARS),
    rect(1006, 410, 8, 290, BARS),
    rect(*WINDOW, "none", stroke=BARS, stroke_width=14),
    rect(624, 700, 772, 14, tint(BARS)),
)

CASE = (1208, 648)
sprite(
    "gun-store-case",
    CASE,
    clip(
        rect(0, 0, *CASE, WHITE, r=22),
        pegboard(0, 0, *CASE, "#47503f", 36),
        cone(604, -20, 620, 260, 1050, strength=0.3),
        halo(604, 320, 520, LAMP, 0.5, squash=0.6),
        rect(0, 570, 1208, 78, linear("#8a5238", "#4c2c24")),
        rect(0, 570, 1208, 6, "#b87a52"),
        ammo_box(90, 580, 120),
        ammo_box(1120, 580, 96, "#7a2a2a"),
        rect(0, 0, *CASE, radial((INK, 0), (INK, 0.1), (INK, 0.7), radius=0.72)),
    ),
    rect(1, 1, CASE[0] - 2, CASE[1] - 2, "none", r=22, stroke="#5a5274", stroke_width=2),
)


def gun_wall():
    """The stock behind the gunsmith, who stands in the gap."""
    stocks = (WOOD, "#a8946e", "#56633f", GUNMETAL)
    racks = [
        [rifle(x, 190 + 96 * row, 1.05, stocks[(row + column) % 4], scoped=row == column + 1) for row in range(3)]
        for column, x in enumerate((215, 985))
    ]
    pistols = [handgun(x, 478, 0.9, slide) for x, slide in zip((130, 290, 900, 1060), (STEEL, "#c79a4a") * 2)]
    return [
        pegboard(0, 0, *CASE, "#47503f", 36),
        [[rect(x - 12, 118, 384, 420, BARS, r=8), pegboard(x, 130, 360, 396, BOARD)] for x in (38, 808)],
        racks,
        pistols,
        bullseye(604, 250, 150),
        rect(420, 90, 370, 330, "#47503f", opacity=0.5),
        cone(604, -20, 620, 200, 800, strength=0.3),
        neon_text(604, 52, "LAST WORD", 52, ORANGE),
        rect(0, 0, *CASE, radial((INK, 0), (INK, 0.05), (INK, 0.5), radius=0.75)),
    ]


sprite("gun-store-wall", CASE, gun_wall())
sprite(
    "gun-store-counter",
    (0, 480, CASE[0], 168),
    rect(0, 570, 1208, 78, linear("#8a5238", "#4c2c24")),
    rect(0, 570, 1208, 6, "#b87a52"),
    ammo_box(90, 596, 120),
    ammo_box(1120, 596, 96, "#7a2a2a"),
    [rect(x, 562, 11, 34, "#e8bc4c", r=5, ink=2) for x in range(800, 880, 17)],
    pivot=(CASE[0] / 2, CASE[1] / 2),
)
