"""The museum: its portico from the street, and the two halls in which the valuables stand."""
from artkit import *
from artkit.scenery import *
from jewels import GOLD

GROUND = 730
MARBLE = "#b9aec6"
# Where the templates put the exhibits.
PLINTHS = [329 + i * 220 for i in range(7)]
PLINTH_TOP = 580
HALL_FLOOR = 690


def banner(x, color, emblem):
    return at(
        x,
        330,
        path("M-42 0 H42 V230 L0 200 L-42 230Z", linear(color, shade(color, 0.35))),
        rect(-50, -6, 100, 8, GOLD),
        at(0, 96, emblem),
        rect(-26, 160, 52, 5, GOLD),
    )


def wing(x):
    arches = [
        [
            path(f"M{left} 610 V430 a45 45 0 0 1 90 0 V610Z", warm_room(), stroke=shade(MARBLE, 0.2), stroke_width=10),
            rect(left + 42, 388, 6, 222, shade(MARBLE, 0.5)),
            rect(left, 470, 90, 6, shade(MARBLE, 0.5)),
        ]
        for left in (x + 60, x + 220)
    ]
    return [
        building(x, 300, 370, GROUND - 300, shade(MARBLE, 0.35), concrete_wall),
        arches,
        railings(x, 290, 370, 40, shade(MARBLE, 0.3)),
    ]


def portico():
    stairs = [
        rect(360 - i * 22, 670 + i * 18, 1058 + i * 44, 18, linear(tint(MARBLE, 0.1), shade(MARBLE, 0.35)))
        for i in range(4)
    ]
    return [
        rect(400, 300, 978, 372, linear(shade(MARBLE, 0.65), shade(MARBLE, 0.4))),
        halo(889, 560, 520, LAMP, 0.4, 0.6),
        door(889, 670, 190, 290, GOLD, glazed=True),
        banner(622, "#9c1f35", star(0, 0, 30, 13, GOLD, tips=8)),
        banner(
            1156, shade(TEAL), poly([(-28, 18), (-32, -18), (-14, 0), (0, -26), (14, 0), (32, -18), (28, 18)], GOLD)
        ),
        [[column(x, 672, 366, 62), halo(x, 660, 110, LAMP, 0.4)] for x in (420, 520, 724, 1054, 1258, 1358)],
        stairs,
        poly([(800, 670), (978, 670), (1010, 860), (768, 860)], linear("#9c1f35", shade("#9c1f35", 0.2))),
        rect(364, 246, 1050, 62, linear(tint(MARBLE, 0.1), shade(MARBLE, 0.2))),
        text(889, 292, "BRACKENFOLD MUSEUM", 42, shade(MARBLE, 0.7), spacing=12),
        poly([(330, 240), (889, 84), (1448, 240)], MARBLE),
        poly([(450, 226), (889, 106), (1328, 226)], shade(MARBLE, 0.35)),
        rect(322, 236, 1134, 14, tint(MARBLE, 0.2)),
        star(889, 176, 44, 26, GOLD, tips=12),
        circle(889, 176, 20, tint(GOLD)),
    ]


place(
    "museum-0",
    dusk(GROUND, seed=95, sun=0.5),
    moon(200, 180),
    skyline(GROUND, seed=95, height=560),
    road(850),
    pavement(GROUND, 860, "#6f6890"),
    wing(30),
    wing(1378),
    portico(),
    streak(889, 880, 420, 110, LAMP, 0.2),
    puddle(1300, 950, 260),
    street_lamp(20, 830, 520),
    street_lamp(1760, 830, 520, flip=True),
    vignette(0.45),
)


def plinth(x, stone):
    return [
        cone(x, 190, PLINTH_TOP, 24, 230, strength=0.34),
        rect(x - 20, 168, 40, 24, INK, r=6),
        streak(x, 790, 170, 110, stone, 0.2),
        shadow(x, 786, 240),
        rect(x - 84, PLINTH_TOP, 168, 196, linear(tint(stone, 0.15), shade(stone, 0.35), to=(1, 0))),
        rect(x - 98, PLINTH_TOP, 196, 20, tint(stone, 0.3), r=3),
        rect(x - 98, 766, 196, 22, shade(stone, 0.15), r=3),
    ]


def hall(wall, stone, floor):
    niches = [
        path(
            f"M{x - 92} {HALL_FLOOR} V330 a92 92 0 0 1 184 0 V{HALL_FLOOR}Z",
            linear(shade(wall, 0.55), shade(wall, 0.3)),
            stroke=shade(GOLD, 0.3),
            stroke_width=5,
        )
        for x in PLINTHS
    ]
    doorway = path(
        f"M-20 {HALL_FLOOR} V330 a105 105 0 0 1 200 0 V{HALL_FLOOR}Z",
        linear(PANEL, shade(LAMP, 0.65)),
        stroke=stone,
        stroke_width=20,
    )
    return [
        papered_wall(0, 0, WIDTH, HALL_FLOOR, wall),
        wainscot(0, HALL_FLOOR, WIDTH, 110, shade(stone, 0.45)),
        niches,
        doorway,
        floor,
        ceiling(130),
        rect(0, 130, WIDTH, 22, linear(stone, shade(stone, 0.4))),
        rect(230, 162, 1520, 8, INK),
        security_camera(200, 190),
        [plinth(x, stone) for x in PLINTHS],
        vignette(0.5),
    ]


place("museum-1", hall("#2f6468", MARBLE, tile_floor(HALL_FLOOR, "#9a90ac", "#4a4462")))
place("museum-2", hall("#7a2440", "#4a4466", tile_floor(HALL_FLOOR, "#3a3048", "#a08a62")))

BEAMS = [[(x, top), (x + 440, bottom)] for x in range(219, 1400, 220) for top, bottom in ((812, 872), (872, 812))]
layer(
    "museum-lasers",
    (200, 790, 1578, 104),
    glow(4, [line(beam, "#ff2838", 2.5) for beam in BEAMS]),
    [circle(x, y, 5, "#ff9098") for beam in BEAMS for x, y in beam],
)
