"""The headquarters from the street: for sale, and at each level. The small set is for the screens."""

from artkit import *
from artkit.scenery import *
from fronts import LEVELS, for_sale

place("gang-0", for_sale())
for level, front in enumerate(LEVELS, 1):
    place(f"gang-{level}", front())

sprite_set("gang-hqs", (60, 50, 1560, 780), [front() for front in LEVELS], resolution=0.44)
