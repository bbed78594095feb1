"""The traded goods, each about 110 across and standing on its origin."""
from artkit import *
from artkit.scenery import crate

TAPE = "#c9a45c"
OLIVE = "#5c7048"


def brick(x, y, color, band=TAPE):
    return at(
        x,
        y,
        poly([(-44, -36), (-32, -48), (52, -48), (40, -36)], tint(color, 0.4), ink=3),
        poly([(40, -36), (52, -48), (52, -12), (40, 0)], shade(color, 0.35), ink=3),
        rect(-44, -36, 84, 36, linear(color, shade(color, 0.14)), r=3, ink=3),
        poly([(-11, -2), (-11, -36), (1, -47), (17, -47), (5, -36), (5, -2)], band),
    )


def inked_crate(x, y, size):
    box = (x - size / 2, y - size, size, size)
    return [clip(rect(*box, WHITE), crate(x, y, size)), rect(*box, "none", ink=4)]


def heroin():
    return [brick(-6, 0, "#a8703c", "#5a3a24"), brick(0, -38, "#b98450", "#5a3a24")]


def coke():
    return [brick(-2, 0, "#e6e2f0", RED), brick(-8, -38, WHITE, RED)]


def marijuana():
    blades = ((0, 1), (36, 0.86), (-36, 0.86), (74, 0.62), (-74, 0.62))
    leaf = [
        at(0, -26, path("M0 0Q-13-22 0-50Q13-22 0 0z", "#2f8a44"), rotate=turn, scale=size) for turn, size in blades
    ]
    return [
        path("M-40-92H40L46-8Q46 0 38 0H-38Q-46 0-46-8z", linear("#dff0d8", "#a8cca4"), ink=3),
        line("M-38-82H38", RED, 4),
        leaf,
        line("M0-28v16", "#2f8a44", 4),
    ]


def meth():
    def shard(x, height, turn):
        outline = [(-14, 0), (-17, -height * 0.72), (0, -height), (17, -height * 0.72), (14, 0)]
        facet = [(0, 0), (0, -height + 3), (15, -height * 0.72), (12, 0)]
        return at(
            x, -4, poly(outline, linear("#e4fbff", "#5fc4f0"), ink=3), poly(facet, "#3f8fd0", opacity=0.5), rotate=turn
        )

    return [shard(-18, 66, -26), shard(20, 72, 22), shard(0, 94, -2), star(30, -84, 13, 3, WHITE, tips=4)]


def weapon_box():
    rifle = "M-54-2h24l6-6H18v3H56v5H14v4H2l5 16H-3l-6-15h-7l-4 11h-8l2-11-28 7z"
    return [
        at(0, -70, path(rifle, "#565070", ink=3), rotate=-12),
        rect(-54, -48, 108, 48, linear("#b07a48", "#84552f"), r=3, ink=3),
        line("M-52-32H52M-52-16H52", "#6a4226", 2),
        [rect(x, -47, 11, 46, "#c8925a") for x in (-44, 33)],
    ]


def ammo_box():
    rounds = [
        [path(f"M{x - 7} -76q0-14 7-22q7 8 7 22z", "#c8703c", ink=3), rect(x - 8, -76, 16, 30, REWARD, ink=3)]
        for x in (-22, 0, 22)
    ]
    return [
        rounds,
        rect(-46, -54, 92, 54, linear(tint(OLIVE, 0.12), shade(OLIVE)), r=5, ink=3),
        rect(-49, -58, 98, 13, tint(OLIVE, 0.22), r=4, ink=3),
        line("M-28-30H28M-28-17H6", YELLOW, 5),
    ]


def explosive_box():
    sticks = [rect(x, -76, 26, 76, linear("#f0604c", "#a8242c", to=(1, 0)), r=6, ink=3) for x in (-39, 13, -13)]
    return [
        line("M0-74q2-20 26-16", CREAM, 4),
        sticks,
        [rect(-40, y, 80, 10, SURFACE_DARK) for y in (-60, -24)],
        star(31, -91, 14, 6, "#ffd869", tips=7),
    ]


SMUGGLED = (heroin, coke, marijuana, meth)
ARMS = (weapon_box, ammo_box, explosive_box)
