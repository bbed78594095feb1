"""The headquarters from the street: for sale, and at each level. The small set is for the screens."""

from artkit import *
from artkit.scenery import *
from fronts import DOOR, LEVELS, SIGN, for_sale

place("gang-0", for_sale())
for level, front in enumerate(LEVELS, 1):
    place(f"gang-{level}", front())


def stars(count):
    """In place of the gang's name."""
    return [star(DOOR + 92 * (i - (count - 1) / 2), SIGN + 2, 34, 15, REWARD) for i in range(count)]


VIEW = (60, 50, 1560, 780)


def portrait(front, level):
    """Framed like a photo, as it also shows alone when the gang moves in."""
    x, y, width, height = VIEW
    frame = rect(x + 6, y + 6, width - 12, height - 12, "none", r=32, stroke=CREAM, stroke_width=12)
    return [clip(rect(x, y, width, height, WHITE, r=38), front(), stars(level)), frame]


sprite_set("gang-hqs", VIEW, [portrait(front, level) for level, front in enumerate(LEVELS, 1)], resolution=0.44)
