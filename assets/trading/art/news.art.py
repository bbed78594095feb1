"""The warehouse's card on the what's-new screen."""
from artkit import *
from artkit.scenery import *
from contraband import *
from freight import container_side

W, H = 390, 300

sprite(
    "NewsWarehouse",
    (W, H),
    clip(
        rect(0, 0, W, H, WHITE, r=8),
        rect(0, 0, W, H, linear("#2a2060", "#c8587a", "#f0a060")),
        container_side(-60, 240, 270, 96, BLUE),
        container_side(216, 240, 270, 96, ACTION),
        container_side(70, 144, 270, 96, ORANGE),
        rect(0, 240, W, 60, linear(SURFACE, SURFACE_DARK)),
        shadow(W / 2, 284, 400),
        inked_crate(W / 2, 282, 120),
        at(76, 286, coke()),
        at(316, 286, heroin()),
    ),
    resolution=1.25,
)
