"""The port: a freighter at the quay, and the pile that nobody counts."""
from artkit import *
from artkit.scenery import *
from freight import *

SHORE, QUAY = 520, 690
HULL = "#232a4c"


def freighter():
    bridge = [
        rect(40, 330, 150, 190, linear("#d9cfd8", "#8d86a8")),
        rect(24, 312, 182, 34, "#e9e2ea", r=4),
        rect(34, 320, 162, 14, LAMP),
        rect(66, 250, 56, 62, ACTION),
        rect(66, 250, 56, 16, INK),
        line("M164 312V236M146 262h36", SURFACE_DARK, 4),
        [
            rect(56 + 32 * column, 366 + 36 * row, 16, 14, LAMP if (row + column) % 3 else SURFACE)
            for row in range(4)
            for column in range(4)
        ],
    ]
    return [
        streak(420, 640, 800, 60, INK, 0.6),
        bridge,
        stack(215, 520, 112, 44, (3, 2, 3, 1, 2), 0.15, seed=4),
        path("M-20 518H790l24-26H950L868 642H-20z", linear(tint(HULL, 0.1), HULL)),
        path("M-20 616H882l-14 26H-20z", "#8c2c38"),
        line("M-20 520H790l24-26H948", "#c9c3d8", 5),
        text(690, 548, "MARY ANNE", 22, CREAM, spacing=3),
        circle(880, 526, 8, INK),
        line("M880 526Q930 660 985 684", "#b9a58a", 3),
        [circle(x, 562, 6, LAMP, opacity=0.8) for x in range(50, 440, 64)],
    ]


def hoist():
    return [
        line("M560 176V262M610 176V262", INK, 3),
        rect(545, 168, 80, 16, SURFACE_DARK),
        rect(520, 258, 130, 10, YELLOW),
        container_side(520, 320, 130, 52, DULL[0]),
    ]


def mooring_post(x, y):
    return at(x, y, shadow(0, 0, 60), rect(-15, -34, 30, 34, SURFACE_DARK), rect(-26, -44, 52, 16, SURFACE, r=8))


def pile():
    (blue, blue_line), (green, green_line), (yellow, yellow_line) = LIVERIES
    return [
        shadow(1380, 764, 860),
        container_side(1040, 760, 440, 200, blue, blue_line, ink=5),
        at(1600, 760, closed_end(LIVERIES[1]), scale=0.25),
        container_side(1190, 557, 440, 200, yellow, yellow_line, ink=5),
        overhang(1190, 560, 290, 26),
    ]


place(
    "port-0",
    dusk(SHORE, seed=23, sun=0.56),
    moon(330, 160, 28),
    skyline(SHORE, seed=23, height=210),
    water(0, SHORE, WIDTH, QUAY - SHORE),
    gantry_crane(1560, SHORE + 60, "#4a3868", 0.72),
    freighter(),
    concrete_floor(QUAY),
    hazard_stripe(0, QUAY - 4, WIDTH, 14),
    gantry_crane(1000, QUAY - 4, "#c4503c", 1.1),
    hoist(),
    stack(1130, QUAY + 16, 300, 130, (2, 3, 3), 0.45, seed=2),
    chain_fence(-10, QUAY + 26, 330, 170),
    painted_sign(232, 566, "PIER 9", 30, INK, YELLOW),
    mooring_post(985, QUAY + 26),
    mooring_post(400, QUAY + 26),
    [line([(x, 800), (x + lean, 990)], YELLOW, 6, opacity=0.25) for x, lean in ((1010, 30), (1730, 150))],
    puddle(900, 940, 280),
    litter(700, 830, 900, 4),
    pile(),
    crate(70, 770),
    crate(185, 776, 96),
    at(92, 662, crate(0, 0, 84)),
    barrel(280, 770, RED),
    crate(648, 758, 100),
    traffic_cone(1540, 830),
    street_lamp(345, 742, 470),
    street_lamp(1750, 800, 540, flip=True),
    vignette(0.42),
)
