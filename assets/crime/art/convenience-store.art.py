"""The convenience store: the ground floor of a corner tenement."""
from artkit import *
from artkit.scenery import *
from shopfitting import *

GROUND = 730
WINDOW = (690, 430, 680, 270)
WALL = "#47677a"


def fruit_stand(x, y):
    def tray(left, color):
        fruit = [
            circle(left + 14 + 17 * (i % 4) + 6 * (i // 4), -74 - 11 * (i // 4), 10, tint(color, 0.08 * (i % 3)))
            for i in reversed(range(7))
        ]
        return [fruit, rect(left, -70, 84, 30, "#a8744a"), rect(left, -58, 84, 3, shade("#a8744a"))]

    return at(
        x,
        y,
        shadow(0, 0, 290),
        [rect(leg, -44, 10, 44, shade(WOOD)) for leg in (-124, 114)],
        tray(-132, RED),
        tray(-42, ORANGE),
        tray(48, GREEN),
    )


place(
    "convenience-store-0",
    dusk(GROUND, seed=21, sun=0.14),
    skyline(GROUND, seed=21, height=430),
    road(850),
    pavement(GROUND, 860),
    wires(0, 150, 620, 110, 3),
    tree(330, GROUND + 6, 470),
    plank_fence(0, GROUND, 630, 190),
    graffiti(170, 660, "BRKN", 64, NEON),
    poster(440, 575),
    dumpster(520, GROUND + 22),
    trash_bags(385, GROUND + 24),
    building(620, 40, 1040, GROUND - 40, WALL),
    windows(640, 96, 1000, lit=0.7),
    fire_escape(1330, 232, 260, storeys=1),
    building(1660, 190, 200, GROUND - 190, "#54466e"),
    window(1710, 270),
    pipe([(1646, 60), (1646, 722)]),
    lit_room(
        *WINDOW,
        "#f6d99a",
        "#b9b59a",
        shelf(980, 510, 260, 40),
        shelf(980, 570, 260, 40),
        shelf(706, 520, 240, 36, (packet,)),
        at(1305, 650, cooler(0, 0, color=TEAL), scale=0.54)
    ),
    door(1510, GROUND, 150, 300, SURFACE, glazed=True),
    notice(1510, 520, "OPEN", ACTION),
    neon_sign(990, 312, "PENNY & DIME", 60, YELLOW, border=PINK),
    blade_sign(588, 250, "FOOD", 46),
    spill(690, GROUND, 680, 130),
    spill(1435, GROUND, 150, 130),
    streak(1000, 880, 420, 110, YELLOW, 0.18),
    puddle(1300, 950, 280),
    manhole(760, 930),
    litter(100, 810, 1500),
    street_lamp(70, 830, 580),
    vignette(0.42),
)

layer(
    "convenience-store-1",
    (640, 360, 780, 410),
    glazing(*WINDOW, 3),
    awning(670, 380, 720, "#c4452b", drop=52),
    notice(1296, 480, "LOTTO", TEAL, turn=4),
    fruit_stand(1230, GROUND + 26),
)
layer(
    "convenience-store-desk",
    (690, 520, 680, 182),
    at(820, 712, counter(0, 0, 330, 150, TEAL), till(100, -150), scale=0.72),
)
layer("convenience-store-aisle", (690, 520, 680, 182), gondola(1250, 730, 200))
sprite("FireHydrant", (-60, -120, 120, 140), hydrant(0, 0), pivot=(0, 0), resolution=1.2)
