"""What picks the player out of a crowd. The origin is the ground under a figure at scale 1."""
from artkit import *

with sheet():
    sprite(
        "PlayerHalo",
        (-300, -1040, 600, 1140),
        ellipse(0, -470, 300, 570, radial((LAMP, 0.34), (0.55, LAMP, 0.14), (1, LAMP, 0))),
        pivot=(0, 0),
        resolution=0.2,
    )
    sprite(
        "PlayerRing",
        (-260, -1010, 520, 1100),
        ellipse(-10, 0, 235, 62, radial((LAMP, 0.1), (REWARD, 0.4))),
        [
            ellipse(-10, 0, 235, 62, "none", stroke=color, stroke_width=width)
            for color, width in ((INK, 22), (REWARD, 12))
        ],
        path("M-52,-995 H52 L0,-920Z", linear(LAMP, REWARD), ink=9),
        pivot=(0, 0),
        resolution=0.6,
    )
