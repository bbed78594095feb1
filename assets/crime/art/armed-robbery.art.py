"""The underground car park where hold-ups are planned."""
from artkit import *
from artkit.scenery import *

FLOOR = 690


def hazard(x, y, width, height):
    return rect(
        x,
        y,
        width,
        height,
        pattern(40, 40, rect(0, 0, 40, 40, YELLOW), rect(0, 0, 20, 40, INK), transform="rotate(40)"),
    )


place(
    "armed-robbery-0",
    concrete_wall(0, 0, WIDTH, FLOOR, "#4d5670"),
    rect(0, 470, WIDTH, 56, "#b8742e"),
    concrete_floor(FLOOR),
    ceiling(110),
    pipe([(0, 140), (WIDTH, 140)], "#a33a3a"),
    pipe([(0, 172), (1180, 172), (1180, FLOOR)]),
    city_window(150, 230, 420, 110, panes=4, seed=4),
    shutter(1260, 300, 420, FLOOR - 300, raised=0.22),
    hazard(1250, 274, 440, 26),
    spill(1260, FLOOR, 420, 220),
    painted_sign(880, 290, "MERIDIAN PARKING", 44, board=BLUE),
    graffiti(380, 630, "NO NAMES", 56),
    door(880, FLOOR, 150, 330, STEEL),
    extinguisher(1020, 560),
    security_camera(60, 210),
    [line([(x, FLOOR + 20), (x + (x - 889) * 0.5, 960)], CREAM, 7, opacity=0.3) for x in (120, 480, 840, 1200)],
    barrel(90, FLOOR + 50),
    tyres(650, FLOOR + 40),
    traffic_cone(1230, 800),
    puddle(900, 900, 320, NEON),
    litter(100, 800, 1500),
    [tube_light(x, 112, 820) for x in (380, 1120)],
    vignette(0.6),
)

layer(
    "armed-robbery-props",
    (1320, 0, 380, 1000),
    shadow(1510, 960, 260),
    rect(1440, 0, 140, 960, linear("#7a7496", "#3f3a58", to=(1, 0))),
    hazard(1440, 780, 140, 130),
    text(1510, 420, "B2", 76, CREAM),
)
