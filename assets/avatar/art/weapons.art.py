"""The weapons as they are held and as the lists show them, and their muzzle flash."""
import math

from armoury import *

TOP, BOTTOM = -100, 84
ICON = 160
RESOLUTION = 2  # The gun store shows a weapon on its own, large.

for key, (left, right, drawing) in WEAPONS.items():
    sprite(key, (left, TOP, right - left, BOTTOM - TOP), drawing, pivot=(0, 0), resolution=RESOLUTION)

# It leans against the car in the main menu.
sprite("MainMenu-WeaponSprite", (-130, TOP, 420, BOTTOM - TOP), WEAPONS["03_041"][2], pivot=(0, 0))


def icon(left, right, drawing):
    is_long = right - left > 200
    scale = min(1.05, ICON * (1.04 if is_long else 0.88) / (right - left))
    return at(ICON / 2, ICON / 2, at(-(left + right) / 2, 16, drawing), scale=scale, rotate=-35 if is_long else -10)


sprite_set("WeaponIcons", (ICON, ICON), (icon(*weapon) for weapon in WEAPONS.values()), resolution=1.5)


def flash(tips, twist):
    def burst(size, color):
        radii = [size * (0.36 if i % 2 else 0.8 + 0.2 * math.sin(i * twist)) for i in range(2 * tips)]
        return poly(
            [(r * math.cos(math.pi * i / tips), r * math.sin(math.pi * i / tips)) for i, r in enumerate(radii)], color
        )

    return [
        circle(0, 0, 100, radial(("#ffb040", 0.7), ("#ff7020", 0))),
        burst(98, "#ff9a30"),
        burst(70, LAMP),
        burst(40, WHITE),
    ]


# The raid draws these at a twentieth of their size.
sprite_set(
    "muzzle-flash", (-100, -100, 200, 200), (flash(*shape) for shape in ((5, 1.3), (6, 2.1), (7, 0.8), (8, 1.7))), ppu=5
)

# What the two officers aim in the arrest scene, which scales them down and puts their middles beyond the hand.
with sheet():
    sprite("busted-cop1-gun", (-30, -70, 130, 112), WEAPONS["03_005"][2], pivot=(34, -14), ppu=27, resolution=1.5)
    sprite(
        "busted-cop2-gun",
        (-100, -70, 130, 112),
        at(0, 0, WEAPONS["03_005"][2], flip=True),
        pivot=(-21, -14),
        ppu=30,
        resolution=2.5,
    )
