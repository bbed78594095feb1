"""The hospital: its lobby behind glass, the ambulance bay beside it, and the blood that it sells."""
from artkit import *
from artkit.scenery import *
from shopfitting import *

GROUND = 730
LOBBY = (1010, 400, 740, 310)
RENDER = "#a9b1cc"
SCRUBS = "#3aa39a"
BLOOD = "#d8303c"


def emblem(x, y, size, color=BLOOD):
    """A heart with a pulse running through it."""
    return at(
        x,
        y,
        path("M0 42 C-70 -4 -46 -58 0 -24 C46 -58 70 -4 0 42Z", color),
        line("M-38 0 H-16 L-8 -14 L4 18 L13 0 H38", WHITE, 6),
        scale=size / 100,
    )


def wards():
    rng = dice("wards")
    panes = [
        rect(x, y, 84, 62, warm_room() if rng.random() < 0.55 else dark_glass())
        for y in (40, 148)
        for x in range(730, 1780, 94)
    ]
    return [
        rect(690, 0, 1100, GROUND, linear(shade(RENDER, 0.3), shade(RENDER, 0.5), to=(1, 0))),
        [rect(718, y - 8, 1070, 78, FRAME) for y in (40, 148)],
        panes,
        [rect(690, y, 1100, 10, shade(SCRUBS, 0.3)) for y in (116, 224)],
    ]


def lobby():
    seats = [
        [
            rect(x, 610, 46, 44, SCRUBS, r=8),
            rect(x - 2, 648, 50, 12, shade(SCRUBS), r=4),
            rect(x + 20, 660, 6, 26, STEEL),
        ]
        for x in (1040, 1094, 1148)
    ]
    return lit_room(
        *LOBBY,
        "#a9d8d0",
        "#8aa6b8",
        rect(1010, 560, 740, 12, SCRUBS),
        seats,
        picture(1070, 470, 96, 70, STEEL),
        at(1250, 684, potted_plant(0, 0), scale=0.6),
        emblem(1530, 478, 70)
    )


def bay():
    return [
        rect(0, 380, 690, 320, linear(shade(RENDER, 0.62), shade(RENDER, 0.5))),
        clip(poly([(0, 690), (690, 690), (690, GROUND), (648, 862), (0, 862)], WHITE), asphalt(690, HEIGHT, 690)),
        poly([(690, GROUND), (696, GROUND), (656, 862), (648, 862)], tint("#6f6890", 0.2)),
        [tube_light(x, 392, 730, 140) for x in (170, 480)],
        rect(0, 326, 690, 62, linear(RENDER, shade(RENDER, 0.3))),
        rect(0, 374, 690, 14, BLOOD),
        text(360, 365, "ST. ODILE EMERGENCY", 34, shade(BLOOD, 0.15), spacing=4),
    ]


place(
    "hospital-0",
    dusk(GROUND, seed=84, sun=0.15),
    moon(330, 150),
    skyline(500, seed=84, height=330),
    tree(600, 520, 330),
    road(850),
    pavement(GROUND, 860, "#6f6890"),
    wards(),
    bay(),
    lobby(),
    door(860, GROUND, 190, 320, SCRUBS, glazed=True),
    rect(700, 262, 1090, 116, linear(CREAM, shade(CREAM, 0.2))),
    rect(700, 366, 1090, 12, SCRUBS),
    overhang(700, 378, 1090, 24),
    halo(830, 314, 130, BLOOD, 0.4),
    emblem(830, 314, 96),
    text(1320, 338, "ST. ODILE HOSPITAL", 66, shade(SCRUBS, 0.45), spacing=5),
    spill(1010, GROUND, 740, 130, "#dffff6"),
    spill(765, GROUND, 190, 120),
    [bollard(x, 800) for x in (740, 980)],
    streak(1320, 880, 560, 110, "#dffff6", 0.18),
    puddle(1250, 950, 240),
    vignette(0.4),
)

layer("hospital-1", (980, 380, 798, 360), glazing(*LOBBY, 2, shade(SCRUBS, 0.6)))
layer(
    "hospital-reception",
    (1290, 500, 450, 204),
    [at(x, 592, monitor(0, 0), scale=0.5) for x in (1340, 1580)],
    rect(1304, 596, 420, 102, linear(CREAM, shade(CREAM, 0.2))),
    rect(1304, 630, 420, 16, SCRUBS),
    rect(1296, 588, 436, 12, WOOD, r=4),
)

sprite(
    "BloodBag",
    (-62, -90, 124, 180),
    outlined(
        line("M0 54 V68 Q0 82 20 82 H40", BLOOD, 7),
        rect(-16, -86, 32, 22, QUIET, r=8),
        rect(-52, -70, 104, 128, "#e4e2f0", r=20),
        path(
            "M-44 -38 Q-20 -46 0 -38 T44 -38 V34 Q44 50 28 50 H-28 Q-44 50 -44 34Z", linear(BLOOD, shade(BLOOD, 0.35))
        ),
        rect(-28, -18, 56, 48, CREAM, r=5),
        emblem(0, 5, 44),
        circle(0, -77, 4, INK),
    ),
    resolution=1.5,
)
