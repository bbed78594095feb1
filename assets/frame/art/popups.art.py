"""What crowns a popup. It is white, and takes the colour of the news."""
import math

from artkit import *


def rays(radius, count):
    half = radius * math.pi / count / 2
    beam = poly([(0, 0), (-half, -radius), (half, -radius)], linear((WHITE, 0), (WHITE, 0.9)))
    return [at(0, 0, beam, rotate=360 * i / count) for i in range(count)]


sprite("PopupRays", (-200, -200, 400, 400), rays(198, 14))
