"""What crowns a popup. It is white, and takes the colour of the news."""
import math

from artkit import *
from artkit.scenery import dice


def rays(radius, count):
    half = radius * math.pi / count / 2
    beam = poly([(0, 0), (-half, -radius), (half, -radius)], linear((WHITE, 0), (WHITE, 0.9)))
    return [at(0, 0, beam, rotate=360 * i / count) for i in range(count)]


def confetti():
    rng = dice("confetti")
    for i in range(46):
        angle, reach = math.tau * i / 46, rng.uniform(0.6, 0.97)
        color, size = rng.choice((REWARD, LAMP, NEON, PINK)), rng.uniform(7, 13)
        scrap = star(0, 0, size * 1.7, size * 0.5, color, tips=4) if i % 3 == 0 else rect(-size, -4, 2 * size, 9, color)
        yield at(
            math.cos(angle) * 520 * reach,
            math.sin(angle) * (240 if angle > math.pi else 130) * reach,
            scrap,
            rotate=rng.uniform(0, 180),
        )


with sheet():
    sprite("PopupRays", (-200, -200, 400, 400), rays(198, 14))
    sprite("PopupConfetti", (-540, -260, 1080, 520), list(confetti()))
