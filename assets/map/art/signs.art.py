"""What marks a spot on the map."""
from artkit import *

with sheet():
    sprite(
        "MapPin",
        (-36, -92, 72, 96),
        path("M0-4C-12-24-28-38-28-58a28 28 0 0 1 56 0C28-38 12-24 0-4z", linear(WHITE, NEON), ink=5),
        circle(0, -67, 8, INK),
        path("M-14-42a14 14 0 0 1 28 0z", INK),
        pivot=(0, 0),
        resolution=2,
    )
    sprite(
        "MapRing",
        (-100, -100, 200, 200),
        circle(0, 0, 95, radial((0.3, WHITE, 0.1), (1, WHITE, 0.5)), stroke=WHITE, stroke_width=6),
        resolution=1.5,
    )
    sprite("MapShade", (-100, -30, 200, 60), blur(8, rect(-82, -14, 164, 28, PANEL, r=14)))
