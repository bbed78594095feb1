"""The mansion on the heights above the city."""
from artkit import *
from artkit.scenery import *
from fittings import *

STUCCO, SLATE, IVORY = "#b39cae", "#3c4270", "#e2d2cc"
MIDDLE = 950


def arched_window(x, y, width=84, height=170):
    def arch(grow):
        half = width / 2 + grow
        return f"M{x - half} {y + height + grow}V{y + width / 2}a{half} {half} 0 0 1 {2 * half} 0V{y + height + grow}z"

    bars = f"M{x} {y}v{height}" + "".join(
        f"M{x - width / 2} {top}h{width}" for top in steps(y + width / 2, y + height - 10, 46)
    )
    return [
        halo(x, y + height / 2, height, LAMP, 0.3),
        path(arch(9), IVORY),
        path(arch(0), warm_room()),
        line(bars, "#6a4a58", 4, stroke_linecap="butt"),
        rect(x - width / 2 - 16, y + height + 6, width + 32, 10, IVORY, r=2),
    ]


def wing(left, top, width, roof=70):
    quoins = (
        rect(edge - (long if edge > left else 0), y, long, 26, IVORY, opacity=0.55)
        for edge in (left, left + width)
        for y, long in zip(steps(top + 24, GROUND - 30, 32), (40, 26) * 12)
    )
    return [
        poly(
            [(left - 16, top), (left + 60, top - roof), (left + width - 60, top - roof), (left + width + 16, top)],
            linear(tint(SLATE, 0.1), shade(SLATE)),
        ),
        (
            line(
                [(left + 60 - 76 * s, top - roof * (1 - s)), (left + width - 60 + 76 * s, top - roof * (1 - s))],
                shade(SLATE, 0.4),
                2,
            )
            for s in (0.25, 0.5, 0.75)
        ),
        rect(left, top, width, GROUND - top, linear(shade(STUCCO, 0.2), STUCCO)),
        quoins,
        rect(left, GROUND - 44, width, 44, shade(STUCCO, 0.3)),
        overhang(left, top + 16, width, 44),
        rect(left - 20, top - 4, width + 40, 20, IVORY, r=3),
    ]


def garage_door(left, width=380, height=290):
    top = GROUND - height
    panels = (
        rect(
            left + 14 + i * (width - 16) / 4,
            top + 16 + row * 68,
            (width - 16) / 4 - 12,
            54,
            shade(WOOD, 0.3) if row else warm_room(),
            r=3,
        )
        for i in range(4)
        for row in range(4)
    )
    return [
        rect(left - 14, top - 14, width + 28, height + 14, IVORY, r=4),
        rect(left, top, width, height, WOOD),
        panels,
        overhang(left, top, width, 24),
    ]


def portico():
    leaf = [
        rect(MIDDLE - 84, 420, 84, 300, "#27344f"),
        rect(MIDDLE - 70, 438, 56, 150, warm_room(), r=3),
        rect(MIDDLE - 70, 606, 56, 92, "#1d2740", r=3),
        rect(MIDDLE - 11, 570, 5, 44, GOLD, r=2),
    ]
    gable = [(MIDDLE - 270, 222), (MIDDLE, 112), (MIDDLE + 270, 222)]
    return [
        rect(MIDDLE - 230, 250, 460, 470, linear((PANEL, 0.35), (LAMP, 0.25))),
        rect(MIDDLE - 98, 404, 196, 316, IVORY, r=4),
        mirrored(MIDDLE, leaf),
        arched_window(MIDDLE, 284, 120, 90),
        (column(MIDDLE + dx, 720, 470, 46, IVORY) for dx in (-222, -150, 150, 222)),
        poly(gable, STUCCO, stroke=IVORY, stroke_width=16, stroke_linejoin="round"),
        rect(MIDDLE - 262, 222, 524, 34, IVORY),
        circle(MIDDLE, 178, 24, warm_room(), stroke=GOLD, stroke_width=6),
        overhang(MIDDLE - 250, 256, 500, 26),
        (
            rect(MIDDLE - 266 - 18 * i, 718 + 15 * i, 532 + 36 * i, 15, linear(IVORY, shade(IVORY, 0.4)))
            for i in range(3)
        ),
    ]


def cypress(x, y, height=380):
    outline = f"M0 0C-62-30-46 {-height * 0.7} 0 {-height}C46 {-height * 0.7} 62-30 0 0z"
    return at(x, y, shadow(0, 0, 90), path(outline, linear("#3d7a62", "#1c3c44", to=(1, 0))))


def lantern(x, y):
    return at(
        x,
        y,
        halo(0, 0, 110, LAMP, 0.6),
        path("M-13-20h26l-4 38h-18z", "#fff0c4", stroke=SURFACE_DARK, stroke_width=3),
        path("M-17-20L0-36l17 16z", SURFACE_DARK),
    )


place(
    "mansion-0",
    dusk(690, seed=21, sun=0.9),
    moon(300, 190),
    towers(690, 40, 190, "#5a3a70", seed=21, lit=0.5, scale=0.45),
    lawn(680, 790),
    tree(30, 720, 520),
    palm(1690, 730, 560, -30),
    rect(700, 96, 44, 90, shade(STUCCO)),
    rect(1160, 96, 44, 90, shade(STUCCO)),
    tile_floor(GROUND, "#6c6488", "#625a7e", 150),
    wing(100, 372, 480),
    wing(1320, 330, 260),
    wing(560, 210, 780, 76),
    garage_door(145),
    (arched_window(x, y, 70, height) for x in (640, 1260) for y, height in ((262, 130), (470, 190))),
    portico(),
    armory_door(1450, GROUND, "#4a5478"),
    hedge(1590, GROUND + 8, 220),
    cypress(572, GROUND + 14, 330),
    cypress(1332, GROUND + 14, 330),
    bush(650, GROUND + 14, 120),
    bush(1255, GROUND + 14, 120),
    spill(MIDDLE - 110, 763, 220, 200),
    pool(335, 790, 300),
    lantern(335, 414),
    lantern(MIDDLE - 186, 380),
    lantern(MIDDLE + 186, 380),
    vignette(),
)


def for_sale_board():
    return [
        shadow(0, 0, 280),
        outlined(mirrored(0, rect(-132, -250, 14, 250, IVORY, r=3)), rect(-150, -262, 300, 150, "#27344f", r=10)),
        rect(-140, -252, 280, 130, "none", r=6, stroke=GOLD, stroke_width=3),
        text(0, -140, "ASHGROVE ESTATES", 22, GOLD),
    ]


sprite("ForSaleBoard", (-186, -270, 372, 294), for_sale_board(), pivot=(0, 0), resolution=1.2)
