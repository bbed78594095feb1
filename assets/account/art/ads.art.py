"""The street in front of which the house ads show their goods."""
from artkit import *
from artkit.scenery import *

HORIZON = 720

place(
    "ad-backdrop",
    dusk(HORIZON, seed=11),
    moon(300, 150),
    skyline(HORIZON, seed=11, height=400),
    road(HORIZON + 40),
    pavement(HORIZON, HORIZON + 50),
    street_lamp(120, HORIZON + 30, 560),
    rect(0, 0, WIDTH, 1080, "#0d0b16", opacity=0.35),
    vignette(),
)
