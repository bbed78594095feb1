"""The pictures of the what's-new screen. The chase gets its cars from the template."""
from artkit import *
from artkit.scenery import *
from emblems import *

W, H = 480, 300


def chase():
    city = at(-120, 0, dusk(620, seed=4), skyline(620, seed=5, height=420), road(620), scale=0.36)
    return [city, halo(40, 160, 120, "#ff3040", 0.7), halo(110, 160, 120, "#3070ff", 0.7)]


def job_list():
    def entry(y, is_done):
        tick = line([(-58, y), (-49, y + 10), (-32, y - 14)], "#2f9e4a", 7) if is_done else []
        return [rect(-62, y - 13, 26, 26, "none", r=4, ink=3), tick, rect(-22, y - 5, 84, 10, SURFACE_LIGHT, r=5)]

    board = [
        rect(-92, -118, 184, 244, polished(WOOD), r=12, ink=4),
        rect(-78, -98, 156, 210, CREAM, ink=3),
        rect(-36, -128, 72, 38, polished(STEEL), r=8, ink=4),
        [entry(-54 + 44 * i, i < 3) for i in range(4)],
    ]
    return [
        rect(0, 0, W, H, radial("#2f7a68", "#142a38", radius=0.75)),
        at(W / 2, H / 2, rays(300, NEON)),
        banknotes(110, 226, -18),
        banknotes(366, 236, 8),
        banknotes(380, 196, 24),
        at(W / 2, 156, board, rotate=-5),
    ]


def podium():
    steps = [
        [
            rect(x, top, 130, H - top + 10, polished(SURFACE_LIGHT), r=6, ink=4),
            at(x + 65, top + 38, medal(metal), scale=0.56),
        ]
        for (x, top), metal in zip(((175, 200), (45, 228), (305, 244)), METALS)
    ]
    return [
        rect(0, 0, W, H, radial("#7a3a8a", "#1c1b42", radius=0.75)),
        at(W / 2, 110, rays(320, LAMP)),
        steps,
        at(W / 2, 118, trophy(), scale=1.1),
        sparkle(110, 80, 18),
        sparkle(376, 110, 14),
    ]


sprite_set(
    "NewsPictures",
    (W, H),
    [clip(rect(0, 0, W, H, WHITE, r=8), draw()) for draw in (chase, job_list, podium)],
    resolution=1.25,
)
