"""What particle effects are made of. All is white, and takes its colour from the effect."""
from artkit import *

BOX = (-32, -32, 64, 64)

with sheet():
    sprite("ParticleGlow", BOX, circle(0, 0, 32, radial((0, WHITE, 1), (0.3, WHITE, 0.55), (1, WHITE, 0))))
    sprite("ParticleDot", BOX, circle(0, 0, 28, WHITE))
    sprite(
        "ParticlePuff",
        BOX,
        blur(
            2.5,
            (circle(x, y, radius, WHITE) for x, y, radius in ((-10, 6, 15), (9, 8, 15), (-2, -9, 16), (13, -6, 11))),
        ),
    )
    sprite("ParticleSpark", BOX, star(0, 0, 31, 8, WHITE, tips=4))
    sprite("ParticleChip", BOX, poly([(-26, 6), (-6, -24), (27, -10), (12, 24)], WHITE))
    sprite("ParticleScrap", BOX, rect(-28, -14, 56, 28, WHITE, r=3), rect(-28, -14, 56, 9, BLACK, r=3, opacity=0.15))
    sprite("ParticleHeart", BOX, path("M0 27C-44-4-18-40 0-14 18-40 44-4 0 27z", WHITE))
