"""The business street, with the broker's office behind its window, and a picture of each business."""
from artkit import *
from artkit.scenery import *
from premises import *

GROUND = 730
OFFICE = (1130, 372, 610, 336)
STONE, BRASS = "#4f6f8c", "#d9ac52"


def listing(x, y, color):
    return [
        rect(x, y, 58, 72, WHITE, r=2),
        rect(x + 5, y + 5, 48, 36, color),
        line(f"M{x + 8} {y + 51}h42M{x + 8} {y + 61}h24", STEEL, 4),
    ]


def office():
    x, y, width, height = OFFICE
    return clip(
        rect(*OFFICE, WHITE),
        rect(*OFFICE, linear("#fff0cc", "#e6bc88")),
        wainscot(x, 650, width, 80, STONE),
        rect(x, 650, width, 60, linear(shade(WOOD, 0.1), tint(WOOD, 0.25))),
        rect(1164, 420, 216, 104, "#b98a5c", r=4, stroke=WOOD, stroke_width=6),
        [listing(1176 + 67 * i, 436, color) for i, color in enumerate((TEAL, PINK, BLUE))],
        rect(1430, 414, 150, 96, WHITE, stroke=SURFACE, stroke_width=6),
        line("M1446 492l28-22 22 12 30-34 36-18", "#2fae4c", 5),
        at(1690, 660, filing_cabinet(0, 0), scale=0.8),
        at(1176, 668, potted_plant(0, 0), scale=0.62),
        at(1290, 692, chair(0, 0, STONE), scale=0.74),
        halo(1440, 380, 240, WHITE, 0.5),
    )


def tower():
    rng = dice("floors")
    panes = [
        rect(x, y, 70, 74, warm_room() if rng.random() < 0.45 else dark_glass())
        for y in (-20, 66, 152)
        for x in range(934, 1780, 78)
    ]
    return [
        rect(910, 0, 880, GROUND, linear(shade(STONE, 0.2), shade(STONE, 0.5), to=(1, 0))),
        panes,
        rect(900, 246, 890, 96, linear("#1c2c44", "#14203a")),
        [rect(900, y, 890, 6, BRASS) for y in (242, 340)],
        overhang(910, 346, 880, 26),
        halo(1370, 294, 420, BRASS, 0.25, 0.2),
        text(1390, 314, "KEYSTONE & CO.", 62, "#ffd869", spacing=6),
        line("M1002 294h58m-12 0v16m-16-16v12", BRASS, 8),
        circle(984, 294, 17, "none", stroke=BRASS, stroke_width=8),
        office(),
        door(1016, GROUND, 140, 320, shade(STONE, 0.2), glazed=True),
        rect(1110, 708, 680, 24, shade(STONE, 0.6)),
    ]


place(
    "business-0",
    dusk(GROUND - 260, seed=72, sun=0.3),
    moon(700, 130, 30),
    skyline(GROUND - 260, seed=72, height=330),
    rect(0, 460, 920, 280, shade(SURFACE, 0.4)),
    road(850),
    pavement(GROUND, 860),
    air_conditioner(90, 348),
    at(220, GROUND, laundromat()),
    at(676, GROUND, diner()),
    tower(),
    spill(34, GROUND, 240, 110, NEON, 0.22),
    spill(492, GROUND, 238, 110),
    spill(1130, GROUND, 610, 124),
    streak(676, 880, 300, 110, PINK, 0.24),
    streak(1430, 880, 500, 110, LAMP, 0.18),
    trash_can(448, 752),
    hydrant(1100, 800),
    litter(100, 810, 900, 4),
    puddle(1200, 955, 240),
    vignette(0.4),
)

layer(
    "business-1",
    (1100, 350, 678, 380),
    [glint(x, OFFICE[1], 305, OFFICE[3], 0.1) for x in (1130, 1435)],
    rect(*OFFICE, "none", stroke=SURFACE_DARK, stroke_width=14),
)

with sheet():
    sprite_set(
        "business-props",
        (-150, -170, 300, 190),
        [
            at(0, 0, desk(0, 0, 280), scale=0.74),
            [
                line("M0-50V-12M-30 0 0-12 30 0", SURFACE_DARK, 7),
                rect(-34, -60, 66, 13, STONE, r=6),
                rect(26, -140, 14, 84, STONE, r=7),
            ],
            [
                poly([(-30, -58), (-24, -60), (2, -4), (-4, -2)], SURFACE_DARK),
                halo(4, -34, 40, NEON, 0.6),
                rect(-6, -5, 52, 5, STEEL, r=2),
            ],
            [rect(-24 + 3 * i, -10 * (i + 1), 48, 10, color, r=2) for i, color in enumerate((RED, TEAL, YELLOW))],
        ],
        pivot=(0, 0),
        resolution=1.1,
    )

CARD_WIDTH, CARD_HEIGHT, CARD_GROUND = 696, 340, 306


def card(index, front):
    return clip(
        rect(0, 0, CARD_WIDTH, CARD_HEIGHT, WHITE, r=20),
        dusk(CARD_GROUND, seed=index, width=CARD_WIDTH),
        skyline(CARD_GROUND, seed=index, height=190, width=CARD_WIDTH),
        rect(0, CARD_GROUND, CARD_WIDTH, 40, linear(CONCRETE, SURFACE)),
        pool(CARD_WIDTH / 2, CARD_GROUND + 12, 240),
        [at(x, CARD_GROUND + 4, tree(0, 0), scale=0.36) for x in (96, 606)],
        at(CARD_WIDTH / 2, CARD_GROUND, front(), scale=0.63 if front is hotel else 0.72),
    )


sprite_set("business-icons", (CARD_WIDTH, CARD_HEIGHT), [card(*entry) for entry in enumerate(PREMISES)], resolution=1.1)
