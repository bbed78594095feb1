"""The main menu's street, in three stretches that stand side by side."""
from landmarks import *

STRETCH = 2000
HORIZON, QUAY = 610, 742


def stretch(key, *shapes):
    # A little wider than its share, so that no seam opens.
    sprite(key, (-2, 0, STRETCH + 4, HEIGHT), rect(-2, 0, STRETCH + 4, HEIGHT, INK), shapes, resolution=FULL_HD)


def ground():
    return at(-2, 0, asphalt(QUAY + 40, width=STRETCH + 4), pavement(QUAY, QUAY + 48, width=STRETCH + 4))


def dimmed_edges():
    # As dark at either end, so that a stretch runs on into the next.
    ends = linear((0, PANEL, 0.45), (0.2, PANEL, 0), (0.8, PANEL, 0), (1, PANEL, 0.45))
    return rect(-2, 0, STRETCH + 4, HEIGHT, ends)


def wanted(x, y, tilt):
    return at(
        x,
        y,
        rect(-52, -70, 104, 140, CREAM),
        rect(-40, -60, 80, 14, ACTION),
        rect(-34, -38, 68, 66, "#b9b0c6"),
        circle(0, -12, 16, SURFACE),
        path("M-28 28q4-24 28-24t28 24z", SURFACE),
        rect(-34, 38, 68, 6, SURFACE),
        rect(-22, 50, 44, 6, SURFACE_LIGHT),
        rotate=tilt,
        opacity=0.8,
    )


@drawing
def tool_board(x, y, width=300):
    yield rect(x, y, width, 150, "#6b4a4c", r=4)
    for i, across in enumerate(steps(x + 30, x + width - 10, 40)):
        length = 60 + i * 23 % 45
        yield [
            rect(across - 4, y + 26, 8, length, RED if i % 3 == 1 else STEEL, r=3),
            circle(across, y + 28, 11, STEEL),
            rect(across - 4, y + 15, 8, 13, "#6b4a4c"),
        ]


stretch(
    "MainMenu-CitySprite",
    dusk(HORIZON, seed=11, sun=0.64, width=STRETCH, colors=SUNSET),
    sun(1290, 500, 262),
    birds(1660, 330),
    towers(HORIZON, 40, 170, "#a8487a", 4, 0.05, 0.5, STRETCH),
    rect(0, 460, STRETCH, 150, linear(("#ff8a6c", 0), ("#ff8a6c", 0.55))),
    clip(rect(0, 0, 1010, HORIZON, WHITE), towers(HORIZON, 120, 330, "#5a2c6c", 8, 0.2, 0.62, 950)),
    at(1590, 0, towers(HORIZON, 130, 300, "#5a2c6c", 5, 0.2, 0.62, 440)),
    towers(HORIZON, 20, 90, "#34204f", 2, 0.3, 0.55, STRETCH),
    water(0, HORIZON, STRETCH, QUAY - HORIZON, seed=5),
    streak(1290, HORIZON + 2, 520, 135, "#ffc65c", 0.95),
    bridge(240, 580, 330, 590, 655, color="#22173f"),
    railings(0, QUAY + 2, STRETCH, 84, NIGHT),
    ground(),
    halo(1290, 800, 760, "#ff8a5c", 0.3, 0.22),
    streak(1290, 880, 640, 120, "#ff9a6c", 0.3),
    puddle(700, 950, 330),
    palm(1860, QUAY + 26, 560, -70, "#1f2a48"),
    palm(1945, QUAY + 20, 430, -20, "#1f2a48"),
    palm(84, QUAY + 26, 520, 60, "#1f2a48"),
    dimmed_edges(),
)

stretch(
    "MainMenu-AlleySprite",
    brick_wall(0, 0, STRETCH, QUAY, "#4c3054"),
    overhang(0, 0, STRETCH, 420, 0.6),
    rect(0, QUAY - 60, STRETCH, 60, SURFACE),
    rect(0, QUAY - 64, STRETCH, 8, SURFACE_LIGHT),
    pipe([(1850, 0), (1850, QUAY - 10)]),
    rect(STRETCH - 44, 0, 46, QUAY, SURFACE),
    rect(STRETCH - 20, 0, 22, QUAY, linear(("#c8626a", 0), "#c8626a", to=(1, 0))),
    door(300, QUAY, 220, 480, TEAL),
    wanted(850, 400, -5),
    wanted(905, 560, 4),
    wanted(1760, 470, 6),
    halo(1340, 430, 680, PINK, 0.42),
    circle(1340, 430, 335, "#1d1230", opacity=0.72),
    neon_line("M1005 430a335 335 0 1 0 670 0a335 335 0 1 0-670 0", PINK, 10),
    neon_line("M1040 430a300 300 0 0 1 300-300M1640 430a300 300 0 0 1-300 300", NEON, 5),
    ground(),
    streak(1340, QUAY + 56, 620, 210, PINK, 0.4),
    litter(700, QUAY + 30, 1100),
    manhole(820, 920),
    at(1790, QUAY + 40, trash_can(0, 0), trash_bags(-90, 6), scale=1.6),
    at(860, QUAY + 34, crate(0, 0), scale=1.2),
    cone(1340, -20, 920, 140, 640, LAMP, 0.36),
    dimmed_edges(),
)

stretch(
    "MainMenu-GarageSprite",
    brick_wall(0, 0, STRETCH, QUAY, "#43386a"),
    overhang(0, 0, STRETCH, 300, 0.55),
    rect(-2, 0, 46, QUAY, SURFACE),
    rect(-2, 0, 22, QUAY, linear("#c8626a", ("#c8626a", 0), to=(1, 0))),
    rect(846, 196, 1028, QUAY - 196, SURFACE_DARK),
    concrete_wall(870, 220, 980, QUAY - 220, "#5e4450"),
    rect(870, 560, 980, 26, ACTION, opacity=0.7),
    tool_board(1240, 340),
    clock(1740, 370),
    at(1760, QUAY, tyres(0, 0, 5), scale=1.2),
    at(950, QUAY, barrel(0, 0, RED), scale=1.15),
    rect(1230, 610, 330, 16, WOOD),
    rect(1246, 626, 130, QUAY - 626, "#a33a40"),
    rect(1530, 626, 14, QUAY - 626, SURFACE),
    [rect(1262, y, 98, 6, STEEL, r=3) for y in (646, 676, 706)],
    carton(1460, 610),
    halo(1360, 400, 600, "#ffb469", 0.26, 0.6),
    shutter(870, 220, 980, 56),
    overhang(870, 276, 980, 50),
    ground(),
    spill(870, QUAY, 980, 258, LAMP, 0.4),
    pendant(1180, 276, 14, QUAY + 30),
    pendant(1600, 276, 14, QUAY + 30),
    neon_text(1130, 160, "HALLAM'S", 84, NEON),
    door(330, QUAY, 200, 440, SURFACE),
    wall_lamp(430, 250, QUAY + 30),
    dimmed_edges(),
)

sprite(
    "SkyBeam",
    (-70, -700, 140, 700),
    blur(5, poly([(-3, 0), (3, 0), (52, -690), (-52, -690)], linear((0, "#ffe9f4", 0), (1, "#ffe9f4", 0.4)))),
    pivot=(0, 0),
    resolution=0.5,
)
