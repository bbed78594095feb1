"""The gas station: a forecourt under a canopy, and its shop."""
from artkit import *
from artkit.scenery import *
from shopfitting import *

GROUND = 700
BRAND = "#c4262b"
WINDOW = (950, 410, 560, 270)


def canopy():
    pillars = [
        [rect(x, 270, 34, 500, linear("#e9e2ea", "#a59cb8", to=(1, 0))), rect(x, 690, 34, 80, BRAND)]
        for x in (128, 706)
    ]
    lights = [
        [cone(x, 284, 800, 84, 330, strength=0.3), rect(x - 48, 272, 96, 13, "#fff6dc", r=6)] for x in (230, 430, 630)
    ]
    return [
        pillars,
        rect(20, 256, 830, 18, shade(BRAND, 0.55)),
        rect(20, 150, 830, 84, linear(TEXT, "#d9cfd2"), r=10),
        rect(20, 224, 830, 34, BRAND),
        neon_line([(26, 256), (844, 256)], "#ff8a7a", 3),
        at(
            128,
            190,
            path("M0 -28C20 -4 24 4 24 10A24 22 0 0 1 -24 10C-24 4 -20 -4 0 -28Z", BRAND),
            line("M-12 10A12 12 0 0 0 0 22", TEXT, 4),
        ),
        text(470, 209, "BRACKEN FUEL", 60, BRAND, spacing=7),
        lights,
    ]


def pump(x, price):
    return at(
        x,
        762,
        line("M48 -150C96 -150 92 -30 70 -34C54 -38 62 -90 60 -108", INK, 7),
        rect(
            -48,
            -206,
            96,
            206,
            linear((0, "#d9383b"), (0.8, BRAND), (0.8, shade(BRAND)), (1, shade(BRAND)), to=(1, 0)),
            r=10,
        ),
        rect(-38, -190, 66, 92, CREAM, r=5),
        rect(-31, -183, 52, 28, INK, r=3),
        glow(2, text(-5, -162, price, 19, NEON)),
        [rect(-30 + 18 * i, -142, 13, 26, color, r=2) for i, color in enumerate((ORANGE, TEAL, BLUE))],
        rect(-48, -52, 96, 10, CREAM),
        rect(48, -128, 16, 34, SURFACE_DARK, r=4),
    )


place(
    "gas-station-0",
    dusk(GROUND, seed=11, sun=0.22),
    moon(1010, 96, 28),
    skyline(GROUND, seed=11, height=400),
    asphalt(GROUND),
    hedge(-20, GROUND + 4, 330),
    chain_fence(0, GROUND + 2, 920, 130),
    palm(880, GROUND, 560, -30),
    air_conditioner(1560, 256),
    building(910, 280, 850, GROUND + 14 - 280),
    lit_room(
        *WINDOW,
        "#f3c98a",
        "#c9a58a",
        shelf(966, 490, 250, 40),
        shelf(966, 550, 250, 40),
        at(1440, 630, cooler(0, 0), scale=0.54),
        at(1300, 470, clock(0, 0), scale=0.6)
    ),
    door(1630, GROUND + 12, 140, 300, SURFACE, glazed=True),
    notice(1630, 500, "OPEN", SURFACE_DARK),
    neon_sign(1300, 344, "CORNER MART", 56),
    pipe([(1742, 300), (1742, 706)]),
    rect(890, GROUND + 12, 888, 26, "#7a7298"),
    rect(890, GROUND + 38, 888, 12, SURFACE),
    spill(950, GROUND + 14, 560, 190),
    spill(1560, GROUND + 14, 140, 190),
    trash_can(1738, GROUND + 30),
    [line([(x, 790), (x + 40, 900)], CREAM, 5, opacity=0.22) for x in (1000, 1560)],
    grit(0, 760, WIDTH, 240),
    puddle(980, 960, 260),
    streak(1300, 850, 280, 110, NEON, 0.14),
    litter(900, 800, 800, 4),
    canopy(),
    vignette(0.42),
)

layer("gas-station-1", (920, 390, 620, 320), glazing(*WINDOW, 2), notice(1168, 440, "24 H", BRAND, turn=-5))
layer(
    "gas-station-pumps",
    (-40, 540, 960, 320),
    shadow(440, 786, 700),
    rect(110, 768, 660, 22, SURFACE, r=11),
    rect(110, 756, 660, 24, "#8d86a8", r=12),
    pump(290, "3.49"),
    pump(570, "3.89"),
    bollard(190, 764, YELLOW),
    bollard(680, 764, YELLOW),
)
layer("gas-station-desk", (950, 500, 560, 182), at(1070, 690, counter(0, 0, 330, 150), till(90, -150), scale=0.72))
layer("gas-station-aisles", (950, 500, 560, 182), gondola(1400, 704, 200))
