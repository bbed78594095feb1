"""The car dealership: a glass showroom, and beside it the lot where the keys are left in."""
from artkit import *
from artkit.scenery import *
from shopfitting import *

GROUND = 730
SHOWROOM = (70, 372, 880, 338)
PANELLING = "#cfd3e6"
LIVERY = "#27509c"
ICE = "#bfe6ff"


def wings(x, y, color):
    """The dealer's emblem."""
    feathers = [
        poly(
            [(-26, -16 + i * 13), (-96 + i * 18, -16 + i * 13), (-86 + i * 18, -7 + i * 13), (-26, -7 + i * 13)], color
        )
        for i in range(3)
    ]
    return at(
        x, y, mirrored(0, feathers), circle(0, 0, 27, "none", stroke=color, stroke_width=6), text(0, 11, "M", 30, color)
    )


def turntable(x, y):
    return [
        cone(x, 380, y, 30, 380, WHITE, 0.4),
        ellipse(x, y + 8, 205, 22, shade(STEEL, 0.4)),
        ellipse(x, y, 205, 22, tint(STEEL, 0.6)),
    ]


def showroom():
    return [
        rect(30, 250, 1110, GROUND - 250, linear(shade(PANELLING, 0.35), shade(PANELLING, 0.6))),
        lit_room(
            *SHOWROOM,
            "#a9bfe0",
            "#8f9bc4",
            rect(70, 500, 880, 16, LIVERY),
            rect(70, 522, 880, 5, RED),
            wings(510, 448, LIVERY),
            turntable(290, 672),
            turntable(730, 672)
        ),
        door(1048, GROUND, 140, 310, LIVERY, glazed=True),
        poly([(0, 214), (1210, 176), (1172, 338), (0, 338)], linear(LIVERY, shade(LIVERY, 0.5))),
        poly([(0, 200), (1216, 160), (1210, 178), (0, 216)], PANELLING),
        overhang(30, 338, 1110, 34),
        neon_line([(0, 330), (1166, 330)], ICE),
        halo(640, 270, 460, ICE, 0.25, 0.25),
        glow(5, wings(190, 268, ICE)),
        glow(6, text(700, 294, "MERIDIAN MOTORS", 70, WHITE, spacing=7)),
    ]


def floodlight(x, height):
    top = GROUND - height
    return [
        cone(x, top + 20, GROUND + 10, 120, 620, "#e6f4ff", 0.3),
        rect(x - 7, top, 14, height - 30, SURFACE_DARK),
        rect(x - 76, top - 8, 152, 30, SURFACE_DARK, r=5),
        [[halo(x + dx, top + 12, 60, WHITE, 0.6), rect(x + dx - 18, top, 36, 18, WHITE, r=4)] for dx in (-48, 0, 48)],
    ]


def balloons(x, y):
    bunch = [(-34, -250, RED), (26, -272, YELLOW), (-2, -312, BLUE)]
    return at(
        x,
        y,
        [
            [
                line([(0, 0), (dx, dy + 30)], QUIET, 1.5),
                ellipse(dx, dy, 27, 33, radial(tint(color, 0.5), color, center=(0.35, 0.3))),
            ]
            for dx, dy, color in bunch
        ],
    )


place(
    "car-dealership-0",
    dusk(GROUND, seed=41, sun=0.8),
    moon(1300, 170),
    skyline(690, seed=41, height=380),
    asphalt(680),
    road(850),
    chain_fence(1140, 690, 640, 190),
    pavement(GROUND + 34, 860),
    showroom(),
    [line([(x, 694), (x + 70, 760)], QUIET, 4, opacity=0.5) for x in (1160, 1690)],
    floodlight(1480, 490),
    bunting(1170, 345, 1480, 275),
    bunting(1480, 275, 1800, 350),
    balloons(1730, 700),
    tyres(1180, 716, 2),
    spill(70, GROUND, 880, 130, ICE),
    spill(980, GROUND, 140, 120),
    potted_plant(30, GROUND + 14),
    streak(640, 880, 620, 110, ICE, 0.2),
    puddle(1280, 950, 280),
    manhole(1020, 910),
    vignette(0.42),
)

layer("car-dealership-1", (40, 350, 940, 390), glazing(*SHOWROOM, 4, shade(LIVERY, 0.55)))
