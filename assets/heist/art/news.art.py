"""The heist's card on the what's-new screen."""
from artkit import *
from artkit.scenery import *
from kit import *

W, H = 390, 300

sprite(
    "NewsHeist",
    (W, H),
    clip(
        rect(0, 0, W, H, WHITE, r=8),
        rect(0, 0, W, H, radial("#8a3048", "#26142e", radius=0.75)),
        at(52, 34, blueprint(0, 0, 270, 180), rotate=-5),
        crowbar(300, 280, 14),
        duffel(160, 284, 1.05, CANVAS, bundle(-36, -72, -16), bundle(30, -74, 12), banknote(0, -104, -30)),
        ingot(326, 286),
    ),
    resolution=1.25,
)
