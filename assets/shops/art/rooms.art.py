"""The rooms behind the dealers' screen, the garage's and the armory's. A list covers the left third of each."""
from artkit import *
from artkit.scenery import *
from stock import *

BAY = 1196  # The middle of where a vehicle stands.
BAY_FLOOR = 500


def spotlight(x, target):
    return [
        poly(
            [(x - 16, 108), (x + 16, 108), (target + 250, 660), (target - 250, 660)], linear((LAMP, 0.3), (LAMP, 0.02))
        ),
        halo(x, 110, 70, LAMP, 0.8),
        rect(x - 22, 70, 44, 40, INK, r=8),
        ellipse(x, 110, 20, 6, "#fff6dc"),
    ]


place(
    "showroom",
    rect(0, 0, 1778, BAY_FLOOR, linear("#1f1b38", "#352c58")),
    city_window(-20, 130, 1820, 340, panes=7, seed=12),
    rect(0, 130, 1778, 340, "#1f1b38", opacity=0.42),
    tile_floor(BAY_FLOOR, "#4a4370", "#3a3459", 130),
    neon_line([(0, BAY_FLOOR - 8), (1778, BAY_FLOOR - 8)], NEON, 4),
    ceiling(76),
    potted_plant(680, BAY_FLOOR + 36, 240, pot=CREAM),
    potted_plant(1716, BAY_FLOOR + 36, 240, pot=CREAM),
    turntable(BAY, 610, 480, "#5a5274", NEON),
    spotlight(BAY - 130, BAY - 170),
    spotlight(BAY + 130, BAY + 170),
    pool(BAY, 610, 440, strength=0.3),
    vignette(0.5),
)


def spanner(x, y, length):
    return [
        rect(x - 4, y, 8, length, "#c9c3d8", r=4),
        circle(x, y, 11, "#c9c3d8"),
        rect(x - 4, y - 13, 8, 13, "#7a5a44"),
        circle(x, y + length, 8, "#c9c3d8"),
    ]


def tool_chest(x, y):
    drawers = [
        [rect(-66, top, 132, 26, tint(ACTION, 0.08), r=3), rect(-40, top + 8, 80, 5, QUIET, r=2)]
        for top in range(-160, -30, 32)
    ]
    return at(
        x,
        y,
        shadow(0, 0, 190),
        [circle(side * 52, -10, 11, INK) for side in (-1, 1)],
        rect(-75, -172, 150, 154, shade(ACTION, 0.3), r=6),
        drawers,
        rect(-79, -180, 158, 12, SURFACE_DARK, r=4),
    )


def number_plate(x, y, words, color, turn):
    return at(x, y, rect(-52, -22, 104, 44, color, r=5), text(0, 9, words, 24, SURFACE_DARK), rotate=turn)


place(
    "garage-room",
    brick_wall(0, 0, 1778, BAY_FLOOR + 30, "#54405a"),
    rect(0, 400, 1778, 130, "#2f4a56"),
    rect(0, 394, 1778, 9, ORANGE),
    concrete_floor(BAY_FLOOR + 30, "#565070"),
    ceiling(),
    pipe([(0, 96), (1778, 96)]),
    shutter(930, 170, 530, 360, "#6a6c8c"),
    shelving(300, BAY_FLOOR + 44, 380, 330, 3, (tin,), STEEL),
    pegboard(640, 236, 240, 150, "#7a5a44"),
    [spanner(670 + 30 * i, 266, 50 + 7 * i) for i in range(7)],
    tool_chest(720, BAY_FLOOR + 60),
    extinguisher(890, BAY_FLOOR + 40),
    number_plate(1560, 262, "BRK 404", CREAM, -4),
    number_plate(1676, 300, "NOT HOT", YELLOW, 5),
    number_plate(1570, 330, "GTW 911", QUIET, 2),
    barrel(1600, BAY_FLOOR + 50, RED),
    tyres(1712, BAY_FLOOR + 76, 4),
    line([(800, 570), (660, 720)], REWARD, 9, opacity=0.6),
    line([(1590, 570), (1730, 720)], REWARD, 9, opacity=0.6),
    ellipse(1090, 650, 90, 16, INK, opacity=0.3),
    ellipse(1210, 668, 34, 7, INK, opacity=0.3),
    tube_light(BAY - 200, 128, 660),
    tube_light(BAY + 200, 128, 660),
    pool(BAY, 640, 480),
    vignette(0.5),
)

FLOOR = 770
STAND = 945  # Where the figure stands.
place(
    "armory-room",
    metal_wall(0, 0, 1778, FLOOR, "#3a4460"),
    concrete_floor(FLOOR, "#4a4662"),
    ceiling(),
    pipe([(0, 100), (1778, 100)]),
    lockers(330, FLOOR + 10, 5),
    rect(690, 150, 510, 590, SURFACE_DARK, r=10),
    pegboard(704, 164, 482, 562, "#6a7694"),
    neon_line([(704, 726), (704, 164), (1186, 164), (1186, 726)], NEON, 4),
    halo(STAND, 420, 330, "#cfeeff", 0.4),
    rect(1290, 250, 420, 250, SURFACE_DARK, r=8),
    pegboard(1300, 260, 400, 230, "#7a5a44"),
    rifle(1500, 316, 1, "#a8946e"),
    handgun(1400, 430),
    handgun(1590, 430, slide="#c79a4a"),
    table(1500, FLOOR + 30, 420, 190, SURFACE_LIGHT),
    ammo_box(1400, FLOOR - 160, 100),
    ammo_box(1590, FLOOR + 34, 140),
    ammo_box(1240, FLOOR + 60, 130),
    ammo_box(1236, FLOOR - 20, 100, "#7a2a2a"),
    crate(650, FLOOR + 60, 130),
    turntable(STAND, 900, 250, "#5a5274", NEON),
    cone(STAND, 70, 900, 90, 560, strength=0.22),
    vignette(0.5),
)


def wrapped(cloth, folds, wheels, knot, width):
    """A vehicle under a cloth with a ribbon round it, about the middle of its footprint."""
    color, (x, y) = "#a82c48", knot
    loop = path("M0,0 Q-60,-76 -92,-40 Q-100,12 0,0Z", REWARD, ink=4)
    drape = [
        path(cloth, linear(tint(color, 0.25), color, shade(color, 0.4))),
        line(folds, shade(color, 0.4), 6, opacity=0.6),
        at(9, 0, line(folds, tint(color, 0.3), 3, opacity=0.5)),
        line(f"M{x},{y} Q{x - 40},{y / 2} {x - 34},30", REWARD, 26),
    ]
    return [
        shadow(0, 16, width),
        [[circle(a, b, r, INK), circle(a, b, r * 0.6, STEEL), circle(a, b, r * 0.2, SURFACE)] for a, b, r in wheels],
        clip(path(cloth, BLACK), drape),
        path(cloth, ink=4),
        at(x, y - 4, mirrored(0, loop), circle(0, 0, 17, tint(REWARD), ink=4)),
    ]


def wrapped_car():
    cloth = (
        "M-400,-4 Q-416,-90 -386,-146 Q-300,-192 -200,-208 Q-116,-324 10,-332 Q176,-336 258,-238 Q350,-226 392,-190 "
        "Q414,-100 402,-12 Q340,10 300,-34 Q240,-56 180,4 Q20,30 -164,8 Q-226,-58 -298,-26 Q-340,16 -400,-4Z"
    )
    folds = (
        "M-200,-208 Q-174,-100 -146,2 M-330,-172 Q-350,-90 -344,-4 M258,-238 Q230,-120 166,0 M60,-200 Q40,-90 50,14 "
        "M346,-212 Q366,-110 350,-6"
    )
    return wrapped(cloth, folds, ((-236, -44, 72), (244, -44, 72)), (10, -332), 860)


def wrapped_motorcycle():
    cloth = (
        "M-268,-112 Q-250,-176 -196,-196 L-164,-300 Q-150,-328 -124,-316 Q-84,-300 -66,-250 Q0,-256 60,-204 "
        "Q130,-196 214,-232 Q262,-232 270,-190 L282,-96 Q220,-130 150,-84 Q110,-20 0,-24 Q-90,-20 -120,-72 "
        "Q-190,-134 -268,-112Z"
    )
    folds = (
        "M-140,-300 Q-130,-180 -104,-60 M-150,-290 Q-190,-190 -200,-116 "
        "M220,-220 Q170,-150 120,-60 M70,-190 Q60,-100 50,-30"
    )
    return wrapped(cloth, folds, ((-196, -74, 92), (200, -74, 92)), (-4, -240), 640)


def engine_crane():
    """An engine hanging from its hoist, over a drip tray."""
    block = [
        rect(-110, -250, 200, 110, linear(STEEL, shade(STEEL, 0.45)), r=12),
        rect(-96, -288, 172, 44, linear(tint(ACTION, 0.2), ACTION), r=10),
        rect(-70, -146, 130, 36, SURFACE, r=8),
        circle(-116, -186, 34, SURFACE),
    ]
    headers = "".join(f"M{x},-232 q0,52 {70 - x * 0.6},58" for x in (-66, -28, 10, 48))
    frame_ = "M-190,0 H260 M230,0 V-330 L-14,-400 M230,-150 L110,-362"
    return [
        shadow(30, 12, 560),
        ellipse(-10, 14, 110, 15, INK, opacity=0.6),
        line(frame_, INK, 28),
        line(frame_, ORANGE, 20),
        [[circle(x, 14, 17, INK), circle(x, 14, 7, STEEL)] for x in (-180, 246)],
        line("M-10,-394 V-340 L-70,-286 M-10,-340 L50,-286", QUIET, 6, stroke_dasharray="9 7"),
        outlined(block, width=3),
        circle(-116, -186, 13, QUIET),
        line("M-78,-276 h136 M-78,-262 h136", shade(ACTION, 0.35), 4),
        line(headers, INK, 17),
        line(headers, "#d8dbea", 11),
    ]


# What stands in the bay until a vehicle is picked.
sprite_set(
    "showroom-stand-in",
    (-568, -420, 1136, 500),
    [wrapped_car(), wrapped_motorcycle()],
    pivot=(0, 0),
    resolution=FULL_HD,
)
sprite("garage-stand-in", (-342, -430, 744, 490), engine_crane(), pivot=(0, 0), resolution=FULL_HD)
