"""What stands on the road and shines over it, and the pictures of the drive screen."""
from artkit import *
from artkit.scenery import halo, steps

CONE = "#f07f34"

with sheet():
    sprite(
        "ConeSprite",
        (-32, -32, 64, 64),
        rect(-22, -22, 44, 44, shade(CONE, 0.3), r=8, ink=4),
        circle(0, 0, 18, CONE),
        circle(0, 0, 12, CREAM),
        circle(0, 0, 7, tint(CONE, 0.2)),
        circle(0, 0, 2.5, INK),
    )

    sprite(
        "SpikeStripSprite",
        (-45, -100, 90, 200),
        rect(-24, -88, 48, 176, REWARD, r=6, ink=4),
        (path(f"M-22 {y}l44 22v14l-44-22z", INK) for y in steps(-86, 60, 34)),
        mirrored(0, [poly([(24, y - 7), (42, y), (24, y + 7)], "#e9ecf8", ink=2) for y in steps(-76, 80, 19)]),
    )

    sprite("DriveArrow", (-50, -48, 100, 96), poly([(0, -38), (40, 36), (0, 16), (-40, 36)], WHITE, ink=7))
    sprite(
        "PoliceLight", (-150, -150, 300, 300), halo(0, 0, 150, WHITE, 0.75), halo(0, 0, 34, WHITE, 1), resolution=0.6
    )

    beam = linear((LAMP, 0), (0.55, LAMP, 0.14), (LAMP, 0.42), to=(1, 0))
    sprite(
        "HeadlightBeams",
        (-470, -130, 490, 260),
        blur(
            8, [poly([(0, y - 12), (0, y + 12), (-440, y * 1.4 + 62), (-440, y * 1.4 - 62)], beam) for y in (-32, 32)]
        ),
        pivot=(0, 0),
        resolution=0.6,
    )
    sprite("TailLights", (-60, -90, 120, 180), (halo(0, y, 55, "#ff2a1f", 0.9) for y in (-32, 32)), resolution=0.6)


def phone(*screen):
    return [rect(-170, -88, 340, 176, WHITE, r=26), rect(-156, -76, 312, 152, SURFACE_DARK, r=16), screen]


def arrowhead(x, y, turn):
    return at(x, y, poly([(-12, 0), (9, -14), (9, 14)], SURFACE_DARK), rotate=turn)


pedals = [rect(108, 0, 34, 62, WHITE, r=8), rect(60, 22, 38, 40, WHITE, r=8)]
sprite_set(
    "controls-icon",
    (-220, -150, 440, 300),
    [
        phone(
            pedals,
            circle(-116, 36, 26, WHITE),
            arrowhead(-116, 36, 0),
            circle(-54, 36, 26, WHITE),
            arrowhead(-54, 36, 180),
        ),
        [
            at(0, 0, phone(pedals), rotate=-12, scale=0.9),
            mirrored(0, line("M-186-62q-30 62 0 124", WHITE, 9), poly([(-168, 84), (-202, 70), (-174, 48)], WHITE)),
        ],
    ],
)

with sheet():
    sprite(
        "PedalThrottle",
        (120, 190),
        path("M30 4h60q16 0 18 18l8 146q0 18-18 18H22q-18 0-18-18l8-146q2-18 18-18z", WHITE),
        (rect(x, 28, 10, 134, "#6a6384", r=5) for x in (31, 55, 79)),
        resolution=1.5,
    )
    sprite(
        "PedalBrake",
        (150, 110),
        rect(4, 4, 142, 102, WHITE, r=20),
        (rect(26, y, 98, 10, "#6a6384", r=5) for y in (26, 50, 74)),
        resolution=1.5,
    )
