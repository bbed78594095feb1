"""The safehouse: a radio repair shop that closed years ago, and the room behind it."""
from artkit import *
from artkit.scenery import *
from fittings import *


def viaduct():
    color = "#33284f"
    carriages = (
        [rect(left, 372, 150, 50, "#4a3a68", r=8), (rect(left + 12 + 27 * i, 384, 19, 17, "#ffd98a") for i in range(5))]
        for left in (1440, 1596, 1752)
    )
    return [
        carriages,
        rect(1380, 422, 400, 26, color),
        (rect(x, 440, 26, 300, color) for x in (1500, 1700)),
        line("M1380 500l66-52 66 52 100-52 100 52 66-52", color, 8),
    ]


def garage():
    return [
        water_tower(250, 338),
        air_conditioner(470, 322),
        building(90, 336, 520, GROUND - 336, "#5c5476", concrete_wall),
        shutter(140, 440, 420, GROUND - 440, "#3f8a86"),
        graffiti(255, 690, "BRK", 74, PINK),
        wall_lamp(350, 384, 800),
    ]


def shop():
    return [
        building(600, 130, 810, GROUND - 130, "#7a424c"),
        windows(610, 176, 790, lit=0.7),
        rect(640, 332, 730, 58, "#27343f", r=4),
        rect(647, 339, 716, 44, "none", stroke=CREAM, stroke_width=2, opacity=0.4),
        text(925, 375, "HALLORAN & SON", 38, CREAM, spacing=5, opacity=0.75),
        neon_text(1262, 360, "RADIO", 38, NEON),
        door(750, GROUND, 140, 320, "#a8483f"),
        armory_door(1200, GROUND + 2),
        pipe([(622, 140), (622, GROUND - 8)]),
        security_camera(1000, 428),
        cone(750, 412, 800, 60, 300),
        halo(750, 410, 90, LAMP, 0.7),
        rect(716, 398, 68, 10, "#fff6dc", r=5),
    ]


place(
    "safehouse-0",
    dusk(GROUND, seed=11, sun=0.85),
    moon(1600, 200),
    skyline(GROUND, seed=11, height=480),
    viaduct(),
    road(850),
    pavement(GROUND, 860),
    chain_fence(1400, GROUND, 380),
    garage(),
    shop(),
    wires(0, 250, 600, 190),
    wires(1410, 170, 1778, 260),
    tyres(50, GROUND + 24),
    trash_bags(1450, GROUND + 20),
    litter(620, 800, 900),
    puddle(1130, 950, 260),
    manhole(1420, 930),
    streak(750, 870, 150, 110),
    street_lamp(1740, 830, 560, flip=True),
    traffic_cone(236, 812),
    traffic_cone(188, 828),
    [shadow(x, 750, 50) for x in (1090, 1310)],
    vignette(),
)

place(
    "safehouse-1",
    brick_wall(0, 0, WIDTH, FLOOR, "#6a4452"),
    wood_floor(FLOOR, "#6e4a40"),
    ceiling(),
    side_walls(FLOOR, "#4a3448"),
    pipe([(130, 122), (1360, 122), (1360, FLOOR)], SURFACE_LIGHT, 18),
    door(245, FLOOR, 140, 330, "#a8483f"),
    poster(395, 230, 84, 118, PINK),
    poster(495, 250, 76, 104, ORANGE),
    city_window(650, 200, 340, 280, 3, seed=5),
    string_lights(610, 160, 1030, 160, 22, (LAMP, PINK, NEON)),
    noticeboard(1185, 330),
    shelf(1410, 250, 210, 56, (book, tin, bottle)),
    rug(850, 880, 700, 120, "#2f6470"),
    standing(868, FLOOR + 40, sofa(0, 0, 300, "#5c7a54"), size=1.4),
    workstation(1185),
    table(960, 880, 220, 70),
    banknotes(925, 810),
    rect(970, 798, 84, 12, CREAM, r=2),
    rect(992, 801, 40, 5, RED),
    carton(1725, 960, 130, 100),
    carton(1720, 860, 90, 64),
    halo(480, 560, 300, PINK, 0.25),
    pool(1510, 790, 260),
    halo(1510, 600, 260, LAMP, 0.25),
    pendant(245, 82, 150, 800, ORANGE),
    vignette(),
)
