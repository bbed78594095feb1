"""The cellar under the laundry: the crew's room, the cage where the leader arms, and the driver's bay."""
from artkit import *
from artkit.scenery import *
from kit import *

WALL = "#5a3c50"
CORK = "#9a6a44"


def cellar(floor):
    return [
        brick_wall(0, 0, 1778, floor, WALL),
        rect(0, floor - 110, 1778, 110, "#2c3c4c"),
        rect(0, floor - 116, 1778, 7, TEAL),
        concrete_floor(floor, "#4e4868"),
        overhang(0, floor, 1778, 50, 0.35),
        ceiling(64),
        pipe([(0, 84), (1778, 84)], "#7a5a58", 20),
        pipe([(0, 114), (1778, 114)], width=10),
    ]


@drawing
def planning_board(x, y):
    yield rect(x + 6, y + 8, 560, 350, INK, opacity=0.4), rect(x, y, 560, 350, shade(WOOD), r=6)
    yield rect(x + 12, y + 12, 536, 326, CORK), grit(x + 12, y + 12, 536, 326)
    yield blueprint(x + 130, y + 70, 300, 200)
    pins = {
        (68, 36): (-6, vault_door(0, 0, 24)),
        (66, 200): (5, portrait(BLUE, "#27386c")),
        (490, 34): (7, armored_van(0, 16, 0.16)),
        (492, 210): (-5, portrait(SURFACE_DARK)),
    }
    yield [snapshot(x + u, y + v, turn, subject) for (u, v), (turn, subject) in pins.items()]
    for (u, v), (a, b) in zip(pins, ((358, 136), (182, 122), (240, 262), (380, 222))):
        yield line(f"M{x + u},{y + v} Q{x + (u + a) / 2},{y + (v + b) / 2 + 14} {x + a},{y + b}", STRING, 2.2)
        yield circle(x + a, y + b, 4.5, STRING)
    for u, v, color, turn in ((190, 300, YELLOW, -5), (300, 42, PINK, 4), (350, 302, NEON, 7)):
        yield at(
            x + u,
            y + v,
            rect(-24, -20, 48, 42, color),
            line("M-15,-7 h30 M-15,2 h22 M-15,11 h26", SURFACE, 2),
            rotate=turn,
        )


@drawing
def drying_line(left, right, y):
    yield line(f"M{left},{y} Q{(left + right) / 2},{y + 60} {right},{y}", QUIET, 2)
    rng = dice("notes", left)
    for along in steps(0.1, 0.95, 58 / (right - left)):
        x, top = left + along * (right - left), y + 120 * along * (1 - along)
        yield banknote(x, top + 24, 90 + rng.uniform(-7, 7), 0.9), rect(x - 2.5, top - 6, 5, 14, ORANGE, r=1)


def mask_rail(x, y, colors):
    return [
        rect(x - 50, y - 14, 84 * len(colors) + 16, 16, shade(WOOD), r=4),
        [
            [balaclava(x + 84 * hook, y, color, 0.9, 4 - 5 * hook), circle(x + 84 * hook, y - 4, 4, STEEL)]
            for hook, color in enumerate(colors)
        ],
    ]


def way_out(x, y, width, height):
    """The roller door to the ramp, a little open."""
    return [
        rect(
            x - 22,
            y - 22,
            width + 44,
            height + 22,
            pattern(40, 40, rect(0, 0, 40, 40, INK), rect(0, 0, 20, 40, "#c9a22a"), transform="rotate(45)"),
        ),
        shutter(x, y, width, height, "#5c6080", 0.1),
        spill(x, y + height, width, 130, strength=0.26),
    ]


FLOOR = 650
place(
    "heist-1",
    cellar(FLOOR),
    planning_board(60, 170),
    halo(340, 330, 380, LAMP, 0.22),
    washer(730, FLOOR + 14, [banknote(-6, 8, 20, 0.7), banknote(10, -6, 100, 0.7)]),
    washer(856, FLOOR + 14, ellipse(0, 18, 34, 20, RED)),
    washer(982, FLOOR + 14),
    bundle(830, FLOOR - 136, 0, 0.8),
    bundle(884, FLOOR - 136, 0, 0.8),
    bundle(856, FLOOR - 153, 0, 0.8),
    carton(982, FLOOR - 136, 80, 62, TEAL),
    way_out(1190, 250, 500, FLOOR - 250),
    drying_line(1180, 1700, 296),
    mask_rail(790, 372, (ACTION, GUNMETAL)),
    halo(1440, 196, 130, SIREN, 0.5),
    rect(1422, 184, 36, 28, "#ff9a8a", r=13),
    extinguisher(1120, FLOOR + 16),
    tyres(1750, FLOOR + 50, 4),
    line([(1170, FLOOR + 30), (1120, 880)], REWARD, 8, opacity=0.4),
    line([(1710, FLOOR + 30), (1900, 880)], REWARD, 8, opacity=0.4),
    ellipse(1400, 724, 110, 17, INK, opacity=0.3),
    manhole(930, 730),
    pool(670, 830, 300),
    pool(1000, 830, 300),
    pool(1440, 780, 340, "#e6f4ff", 0.26),
    pendant(340, 64, 70, 760, ACTION),
    vignette(0.5),
)

layer(
    "heist-2",
    (0, 500, 600, 380),
    table(290, 836, 470, 170, "#7a4a38"),
    poly([(110, 668), (140, 640), (400, 640), (420, 668)], BLUEPRINT),
    line("M160,660 l10,-13 h90 v13 M290,647 h80 l6,13 h-70", CHALK, 2),
    rect(70, 644, 130, 22, tint(BLUEPRINT, 0.15), r=11),
    ellipse(194, 655, 7, 11, CHALK),
    rect(440, 586, 36, 80, GUNMETAL, r=6),
    rect(444, 548, 6, 42, GUNMETAL, r=3),
    rect(446, 598, 24, 14, NEON, r=2),
    [rect(446, slot, 24, 3, STEEL) for slot in (624, 632, 640)],
    rect(330, 626, 30, 32, CREAM, r=4),
    line("M360,634 q14,8 0,16", CREAM, 4),
    bundle(256, 660, 0, 0.7),
    duffel(300, 850, 0.95),
    crowbar(556, 846, -14),
)


def vacancy():
    """The outline of whoever is missing."""
    dashes = dict(fill_opacity=0.55, stroke=NEON, stroke_width=4, stroke_dasharray="12 11", stroke_linecap="round")
    body = (
        "M-18-258q-44 4-50 40l-8 100q0 12 10 12t11-12l8-70 4 60-8 122h36l15-110 15 110h36l-8-122 4-60 8 70"
        "q1 12 11 12t10-12l-8-100q-6-36-50-40"
    )
    return [path(body, PANEL, **dashes), ellipse(0, -300, 40, 48, PANEL, **dashes), text(0, -279, "?", 62, NEON)]


sprite("heist-vacancy", (-100, -370, 200, 390), shadow(0, -6, 110, 0.35), vacancy(), pivot=(0, 0))

# A list covers the left third of the next two, and the details the right or the foot.
STAND = 945
place(
    "heist-3",
    cellar(770),
    rect(700, 150, 490, 620, PANEL, opacity=0.55),
    halo(STAND, 430, 360, SIREN, 0.34),
    [long_gun(x, 440, stock, -90, 1.1) for x, stock in ((756, WOOD), (1112, "#a8946e"))],
    chain_fence(700, 770, 490, 620),
    rect(700, 150, 490, 620, "none", stroke=SURFACE_LIGHT, stroke_width=14),
    neon_line([(716, 168), (1174, 168)], SIREN, 4),
    blueprint(250, 230, 330, 220),
    lockers(230, 784, 4, "#5c4a68"),
    mask_rail(1330, 270, (GUNMETAL, ACTION, TEAL, "#56633f", GUNMETAL)),
    table(1500, 810, 440, 190, "#7a4a38"),
    long_gun(1470, 586, turn=-4),
    bundle(1670, 620),
    crate(640, 850, 130),
    crowbar(722, 856, -10),
    duffel(1270, 900, 1.05),
    cone(STAND, 70, 905, 90, 560, strength=0.26),
    vignette(0.5),
)

BAY = 1196
place(
    "heist-4",
    cellar(530),
    way_out(930, 190, 530, 340),
    shelving(280, 574, 380, 330, 3, (tin,), STEEL),
    drying_line(660, 900, 250),
    washer(770, 556),
    jerrycan(770, 406),
    [
        at(x, y, rect(-52, -22, 104, 44, color, r=5), text(0, 9, words, 24, SURFACE_DARK), rotate=turn)
        for x, y, words, color, turn in (
            (1580, 270, "NOT US", CREAM, -5),
            (1690, 312, "ALI 81", YELLOW, 4),
            (1584, 342, "BYE 911", QUIET, 3),
        )
    ],
    jerrycan(1570, 580, "#56633f"),
    tyres(1700, 600, 4),
    line([(800, 570), (660, 720)], REWARD, 9, opacity=0.5),
    line([(1590, 590), (1730, 720)], REWARD, 9, opacity=0.5),
    ellipse(1120, 654, 100, 16, INK, opacity=0.3),
    tube_light(BAY - 200, 132, 660),
    tube_light(BAY + 200, 132, 660),
    pool(BAY, 640, 480),
    vignette(0.5),
)
