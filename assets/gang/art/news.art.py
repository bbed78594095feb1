"""The gangs' card on the what's-new screen."""
from artkit import *
from artkit.scenery import *
from colours import *

W, H = 390, 300

sprite(
    "NewsGang",
    (W, H),
    clip(
        rect(0, 0, W, H, WHITE, r=8),
        rect(0, 0, W, H, radial("#2f7a68", "#142a38", radius=0.75)),
        halo(W / 2, 130, 170, JADE, 0.4),
        shadow(W / 2, 284, 380),
        arms_crate(W / 2, 284, ink=3),
        bundle(54, 284, 5),
        bundle(336, 284, 7),
        wolf(W / 2, 122, 150, crowned=True, ink=3),
    ),
    resolution=1.25,
)
