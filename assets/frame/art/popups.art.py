"""What crowns a popup. It is white, and takes the colour of the news."""
import math

from artkit import *


def rays(radius, count):
    """In one shape, so that all fade out at the same distance."""
    rim = [math.pi * (i + 0.5) / count for i in range(2 * count)]
    corners = [f"L{radius * math.sin(turn):.1f} {radius * math.cos(turn):.1f}" for turn in rim]
    beams = [f"M0 0{left}{right}Z" for left, right in zip(corners[::2], corners[1::2])]
    return path("".join(beams), radial((WHITE, 0.9), (WHITE, 0)))


sprite("PopupRays", (-200, -200, 400, 400), rays(198, 14))
