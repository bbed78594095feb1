"""Gold things that several of the menu's pictures share. Each is drawn about its own middle."""
import math

from artkit import *

GOLD = "#f0b91e"
METALS = (GOLD, "#c4c8dc", "#c9793f")


def polished(color):
    return linear(tint(color, 0.55), color, shade(color, 0.3))


def sparkle(x, y, size):
    return star(x, y, size, size / 4, LAMP, tips=4)


def rays(radius, color, count=16):
    half = radius * math.pi / count / 2
    beam = poly([(0, 0), (-half, -radius), (half, -radius)], linear((color, 0), (color, 0.5)))
    return [at(0, 0, beam, rotate=360 * i / count) for i in range(count)]


def laurel(radius):
    leaf = path("M0 0Q-17 -22 0 -50Q17 -22 0 0Z", polished(GOLD), ink=3)
    pairs = [
        at(
            0,
            0,
            at(0, radius, at(0, 0, leaf, rotate=-122), at(0, 0, leaf, rotate=-62), scale=1.1 - turn / 420),
            rotate=turn,
        )
        for turn in range(142, 0, -17)
    ]
    return mirrored(0, pairs)


def medal(color):
    return [
        star(0, 0, 47, 41, shade(color, 0.15), tips=14, ink=2.5),
        circle(0, 0, 36, polished(color)),
        circle(0, 0, 30, shade(color, 0.62)),
    ]


def trophy():
    handle = "M-50 -62H-84Q-86 -6 -36 4"
    return [
        mirrored(0, line(handle, INK, 17), line(handle, GOLD, 9)),
        rect(-10, 10, 20, 44, shade(GOLD, 0.2), ink=4),
        path(
            "M-58 -80H58Q60 20 0 26Q-60 20 -58 -80Z", linear(tint(GOLD, 0.6), GOLD, shade(GOLD, 0.3), to=(1, 0)), ink=4
        ),
        rect(-42, 48, 84, 26, polished(WOOD), r=5, ink=4),
        star(0, -34, 26, 11, tint(GOLD, 0.85)),
    ]


def banknotes(x, y, turn):
    note = "#8fdc8a"
    return at(
        x,
        y,
        rect(-56, -22, 112, 56, shade(note, 0.4), r=4, ink=3),
        rect(-56, -32, 112, 54, note, r=4, ink=3),
        rect(-15, -32, 30, 66, CREAM, ink=3),
        text(0, 7, "$", 30, LEAF),
        rotate=turn,
    )
