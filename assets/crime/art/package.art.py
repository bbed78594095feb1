"""The hidden package: a taped brick, dull enough to be overlooked."""
from artkit import *
from artkit.scenery import *

PAPER = "#b39468"
TAPE = "#d8cfb8"

with sheet():
    sprite(
        "hidden-package",
        (-42, -40, 84, 50),
        shadow(0, 0, 60),
        outlined(
            rect(-24, -24, 40, 24, PAPER, r=3),
            poly([(-23, -23), (-15, -32), (24, -32), (16, -23)], tint(PAPER, 0.4)),
            poly([(16, -23), (24, -32), (24, -9), (16, 0)], shade(PAPER, 0.35)),
            poly([(-8, 0), (-8, -23), (0, -32), (8, -32), (0, -23), (0, 0)], TAPE),
            rect(-24, -15, 40, 6, shade(TAPE, 0.12)),
            width=2,
        ),
        pivot=(0, 0),
        resolution=2,
    )
    sprite("PackageGlint", (-20, -20, 40, 40), star(0, 0, 19, 3, LAMP, tips=4), resolution=2)
