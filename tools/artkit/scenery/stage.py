"""The picture that a camera of size 5 sees."""
import random

from .. import *

WIDTH, HEIGHT = 1778, 1000
FULL_HD = 1080 / HEIGHT
HORIZON = 165  # The streets' own, by which the game also sizes figures and vehicles.
FULL_SIZE_DEPTH = 750


def place(key, *shapes, width=WIDTH, resolution=FULL_HD):
    """Declares an opaque backdrop. Its point (x, y) is ((x - 889) / 100, (500 - y) / 100) in the world."""
    sprite(
        key,
        (width, HEIGHT),
        rect(0, 0, width, HEIGHT, INK),
        shapes,
        pivot=(WIDTH / 2, HEIGHT / 2),
        resolution=resolution,
    )


def layer(key, box, *shapes, resolution=FULL_HD):
    """Declares a part of a place that goes in front of figures. Drawn in the backdrop's coordinates and put at the
    backdrop's position, it lines up."""
    sprite(key, box, shapes, pivot=(WIDTH / 2, HEIGHT / 2), resolution=resolution)


def standing(x, y, *shapes, size=1):
    """Puts what is drawn round the origin on the ground at (x, y), as large as it looks beside whoever stands there."""
    return at(x, y, shapes, scale=size * (y - HORIZON) / FULL_SIZE_DEPTH)


def dice(*seed):
    """Random numbers that are the same in every build."""
    return random.Random(repr(seed))


def steps(start, end, step):
    """Like range, for any numbers."""
    while start < end:
        yield start
        start += step
