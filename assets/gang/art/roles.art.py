"""A masked portrait for each role: leader, gunner, engineer, driver and plain member. It could be anybody's."""

from artkit import *
from colours import *

SKIN, MASK = "#c98f68", "#2f9e74"


def lit(color):
    return linear(tint(color, 0.12), shade(color, 0.3), to=(1, 0.3))


def shoulders(color, *details):
    return [path("M-92 120V88q0-40 56-48h72q56 8 56 48v32z", lit(color), ink=4), details]


def face():
    eye = [
        path("M-31-27l23 6q-3 10-13 8t-10-14z", CREAM, ink=2),
        circle(-18, -19, 4, INK),
        line("M-34-36l27 8", INK, 5),
    ]
    return [
        ellipse(0, -14, 43, 52, lit(SKIN), ink=4),
        mirrored(0, eye),
        path("M-45-8q45-10 90 0 0 42-45 76-45-34-45-76z", lit(MASK), ink=4),
        wolf(0, 22, 40, CREAM, MASK),
    ]


def leader():
    lapel = path("M-36 40L-4 120h-22l-28-44 12-8-12-22z", CREAM, ink=3)
    return [
        shoulders(
            "#d8cabc", path("M-36 40L0 120l36-80z", ONYX, ink=3), mirrored(0, lapel), star(62, 92, 11, 5, GOLD, ink=2)
        ),
        face(),
        path("M-42-52l6-52q36 12 72 0l6 52z", lit("#d8cabc"), ink=4),
        path("M-41-68q41 8 82 0l2 18h-86z", GOLD, ink=3),
        path("M-78-50q78-8 156 0-30 16-78 14t-78-14z", lit("#d8cabc"), ink=4),
    ]


def gunner():
    rounds = [rect(x, -15, 10, 30, lit(YELLOW), r=4, ink=2) for x in range(-56, 60, 16)]
    return [
        at(62, 10, rect(-6, -96, 12, 70, STEEL, ink=3), rect(-12, -40, 24, 100, SURFACE, r=4, ink=3), rotate=16),
        shoulders("#5c7448", at(-14, 88, rect(-62, -9, 128, 18, "#4a2c30", ink=3), rounds, rotate=24)),
        face(),
        path("M-46-44q-8-44 40-44 64-2 72 30-4 14-22 12-44-10-90 2z", lit("#a03040"), ink=4),
        star(-20, -62, 9, 4, GOLD),
    ]


def engineer():
    goggle = [circle(-20, -56, 16, STEEL, ink=3), circle(-20, -56, 10, NEON)]
    strap = [rect(-56, 44, 18, 76, "#3f5a8c", ink=3), circle(-47, 98, 5, GOLD)]
    return [
        shoulders(ORANGE, rect(-44, 92, 88, 28, "#3f5a8c", ink=3), mirrored(0, strap)),
        face(),
        path("M-50-44q0-54 50-54t50 54z", lit(YELLOW), ink=4),
        rect(-60, -48, 120, 11, shade(YELLOW, 0.15), r=5, ink=3),
        at(0, -12, mirrored(0, goggle)),
    ]


def driver():
    opening = "M-38-44h76q8 0 8 10v34q-10 50-46 68-36-18-46-68v-34q0-10 8-10z"
    return [
        shoulders("#3a3550", mirrored(0, rect(-70, 52, 12, 68, RED), rect(-54, 46, 6, 74, CREAM))),
        path("M-60 20v-50q0-64 60-64t60 64v50q-20 26-60 26t-60-26z", lit(RED), ink=4),
        rect(-9, -92, 18, 46, CREAM),
        path(opening, INK),
        clip(path(opening, WHITE), face()),
        path("M-56-62q56-16 112 0l-4 20q-52-10-104 0z", lit(GLASS), ink=3),
    ]


def member():
    return [
        shoulders(SURFACE_LIGHT),
        path("M0-92q62 8 64 82 0 50-64 72-64-22-64-72 2-74 64-82z", lit(SURFACE_LIGHT), ink=4),
        ellipse(0, -12, 50, 60, INK),
        face(),
        path("M-48-30q6-44 48-44t48 44q-48-34-96 0z", lit(SURFACE_LIGHT), ink=3),
        mirrored(0, line("M-26 60l-4 40", CREAM, 5)),
    ]


sprite_set("GangRoles", (-120, -120, 240, 240), [leader(), gunner(), engineer(), driver(), member()], resolution=1.6)
