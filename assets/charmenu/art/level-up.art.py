"""The level-up screen: the city throws a party. The emblem takes the middle, so the fireworks keep to the sides."""
import math

from artkit import *
from artkit.scenery import *
from emblems import *

SHORE = 860


def firework(x, y, radius, color):
    rng = dice("firework", x, y)

    def spark(angle, reach):
        # Sparks droop as they slow down.
        point = lambda part: (
            x + math.cos(angle) * reach * part,
            y + math.sin(angle) * reach * part + radius * 0.14 * part**3,
        )
        return [
            line([point(part) for part in (0.3, 0.5, 0.7, 0.9)], color, radius / 50, opacity=0.7),
            circle(*point(1), radius / 36, tint(color, 0.6)),
        ]

    sparks = [
        spark(math.tau * (i + rng.uniform(-0.2, 0.2)) / count, radius * ring * rng.uniform(0.88, 1.05))
        for ring, count in ((1, 22), (0.6, 13))
        for i in range(count)
    ]
    return [halo(x, y, radius * 1.5, color, 0.3), halo(x, y, radius * 0.6, tint(color, 0.7), 0.8), glow(3, sparks)]


def searchlight(x, lean):
    return at(
        x, SHORE, poly([(-8, 0), (-90, -1000), (90, -1000), (8, 0)], linear((LAMP, 0), (LAMP, 0.26))), rotate=lean
    )


place(
    "LevelUpBackdrop",
    dusk(SHORE, seed=4, sun=0.5),
    rect(0, 0, WIDTH, SHORE, INK, opacity=0.35),
    [searchlight(x, lean) for x, lean in ((420, -24), (560, -9), (1220, 9), (1360, 24))],
    firework(250, 490, 140, PINK),
    firework(500, 420, 72, NEON),
    firework(170, 130, 78, REWARD),
    firework(1520, 480, 150, NEON),
    firework(1280, 430, 66, REWARD),
    firework(1620, 120, 72, PINK),
    skyline(SHORE, seed=12, height=270),
    water(0, SHORE, WIDTH, HEIGHT - SHORE, seed=2),
    streak(250, SHORE, 240, 130, PINK),
    streak(1520, SHORE, 260, 130, NEON),
    vignette(0.6),
)

sprite("LevelRays", (-300, -300, 600, 600), halo(0, 0, 240, REWARD, 0.5), rays(298, LAMP))

with sheet():
    sprite("LevelStar", (-40, -42, 80, 80), star(0, 0, 37, 18, linear(WHITE, "#d8c8a8"), ink=3.5), resolution=2)
    sprite(
        "LevelWreath",
        (-200, -200, 400, 400),
        laurel(152),
        circle(0, -6, 124, polished(GOLD), ink=5),
        circle(0, -6, 106, radial("#a8202c", "#4a0c1c"), ink=4),
        star(0, 152, 36, 17, polished(GOLD), ink=4),
        sparkle(-78, -88, 22),
        resolution=1.5,
    )
