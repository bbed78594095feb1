"""The symbols of the slot machine and the scratchcards. Each is about 200 across, around the origin."""
from artkit import *

LEAF_GREEN = "#4cb05c"


def _ball(color):
    return radial(tint(color, 0.4), color, shade(color, 0.35), center=(0.35, 0.3), radius=0.8)


def _shine(x, y, size=1):
    return at(x, y, ellipse(0, 0, 16, 8, WHITE, opacity=0.65), rotate=-38, scale=size)


def _leaf(x, y, turn=0):
    return at(
        x,
        y,
        path("M0 0q20-34 62-20Q44 14 0 0z", LEAF_GREEN, ink=6),
        line("M8-3q22-6 38-13", shade(LEAF_GREEN), 3),
        rotate=turn,
    )


def seven():
    figure = "M-68-84H72v36Q18 12 12 88h-60Q-38 16 12-38h-46v18h-34z"
    return [
        path(figure, INK, ink=24),
        path(figure, linear("#ff5a4a", "#c41616"), stroke=REWARD, stroke_width=11, stroke_linejoin="round"),
        line("M-52-68H40", WHITE, 6, opacity=0.55),
    ]


def bar():
    return [
        rect(-98, -48, 196, 96, linear(SURFACE, INK), r=16, ink=6),
        rect(-87, -37, 174, 74, "none", r=9, stroke=REWARD, stroke_width=5),
        text(1, 23, "BAR", 68, TEXT, spacing=4),
    ]


def bell():
    return [
        circle(0, 70, 20, ORANGE, ink=6),
        circle(0, -78, 13, ORANGE, ink=6),
        path("M-80 44C-50 20-66-72 0-72S50 20 80 44z", _ball(REWARD), ink=6),
        rect(-86, 40, 172, 26, REWARD, r=13, ink=6),
        line("M-36 14q2-50 20-62", WHITE, 9, opacity=0.6),
    ]


def melon():
    seeds = (
        at(0, -30, ellipse(0, reach, 4.5, 9, INK), rotate=turn)
        for turn, reach in ((-58, 52), (-28, 58), (0, 44), (28, 58), (58, 52))
    )
    return at(
        4,
        0,
        path("M-98-34a98 104 0 0 0 196 0z", "#2f8a4c"),
        path("M-84-34a84 89 0 0 0 168 0z", "#e6f4c8"),
        path("M-75-34a75 80 0 0 0 150 0z", linear("#ff6a6a", "#e0303c")),
        seeds,
        path("M-98-34a98 104 0 0 0 196 0z", ink=6),
        rotate=-20,
    )


def plum():
    return [
        line("M2-54q-4-20-16-32", INK, 9),
        at(0, 16, ellipse(0, 0, 68, 74, _ball("#8a45c8"), ink=6), line("M6-66q34 50 8 120", shade(VIOLET, 0.5), 5)),
        _leaf(0, -62),
        _shine(-30, -14, 1.2),
    ]


def lemon():
    rind = "M-96 0q4-14 16-18C-56-80 56-80 80-18q12 4 16 18-4 14-16 18C56 80-56 80-80 18q-12-4-16-18z"
    pores = (circle(x, y, 3, shade(REWARD, 0.25)) for x, y in ((30, 26), (48, 10), (14, 40), (44, 32)))
    return [at(0, 6, path(rind, _ball("#ffe030"), ink=6), pores, rotate=-22), _shine(-30, -20, 1.3)]


def cherry():
    stalks = "M-42 14Q-24-50 20-78M46 24Q40-34 20-78"
    return [
        line(stalks, INK, 14),
        line(stalks, LEAF_GREEN, 5),
        _leaf(20, -76, 24),
        ([circle(x, y, 42, _ball("#d81e34"), ink=6), _shine(x - 15, y - 17, 0.8)] for x, y in ((-44, 38), (44, 48))),
    ]


def diamond():
    outline = [(-92, -26), (-52, -72), (52, -72), (92, -26), (0, 84)]
    return [
        poly(outline, "#4fb8e8"),
        poly([(-92, -26), (-52, -72), (-36, -26)], "#b8ecff"),
        poly([(-36, -26), (0, -72), (36, -26)], WHITE),
        poly([(-52, -72), (0, -72), (-36, -26)], "#86d8f8"),
        poly([(52, -72), (92, -26), (36, -26)], "#86d8f8"),
        poly([(-36, -26), (36, -26), (0, 84)], "#9ee2ff"),
        poly([(36, -26), (92, -26), (0, 84)], "#2f86c8"),
        poly(outline, "none", ink=6),
    ]


# In the order of the strip.
REEL = (seven, bar, bell, melon, plum, lemon, cherry)
# From the smallest prize to the greatest.
CARD = (cherry, lemon, plum, melon, bell, bar, seven, diamond)
