"""The raid's screen: the icons on its buttons, and the flush over it when the player is hit. The game tints them."""
from math import cos, sin, tau

from artkit import *
from artkit.scenery import dice


def reload():
    cartridge = [path("M-7-2v-10q0-12 7-18 7 6 7 18v10z", WHITE), rect(-8, 2, 16, 24, WHITE, r=2)]
    return [cartridge, line("M30-28A41 41 0 1 0 41 2", WHITE, 8), poly([(42, -44), (44, -12), (14, -20)], WHITE)]


def switch():
    pistol = path("M-28-16h58v13H4l-2 8h-9l-4 17h-15l5-25h-7z", WHITE)
    arrow = [line("M-34-32Q0-50 26-36", WHITE, 7), poly([(42, -27), (18, -26), (29, -48)], WHITE)]
    return [at(0, -1, pistol), arrow, at(0, 0, arrow, rotate=180)]


def aim():
    ticks = [at(0, 0, line("M0-46v24", WHITE, 7), rotate=turn) for turn in range(0, 360, 90)]
    return [circle(0, 0, 33, "none", stroke=WHITE, stroke_width=7), ticks, circle(0, 0, 6, WHITE)]


def duck():
    return [
        rect(16, -38, 28, 80, WHITE, r=4),
        circle(-12, -16, 12, WHITE),
        line("M-4 4L2 32M-3 6l-20 8M0 33l-28-8-4 13", WHITE, 12),
    ]


def impact():
    """Spikes from the edges, towards the middle. They stand for blood and for a dented vest alike."""
    rng = dice("impact")
    for step in range(44):
        angle = (step + rng.uniform(-0.35, 0.35)) * tau / 44
        across, up = cos(angle), sin(angle)
        tip = rng.choice((0.66, 0.76, 0.86, 0.94))
        side = rng.uniform(0.03, 0.065)
        base = [(240 + 350 * cos(angle + turn), 135 + 200 * sin(angle + turn)) for turn in (-side, side)]
        yield poly([*base, (240 + 250 * across * tip, 135 + 145 * up * tip)], WHITE)


sprite_set("hitman-job-raid-icons", (-52, -52, 104, 104), [reload(), switch(), aim(), duck()], resolution=1.5)
sprite(
    "HitOverlay",
    (480, 270),
    rect(0, 0, 480, 270, radial((0.35, WHITE, 0), (0.7, WHITE, 0.35), (1, WHITE, 0.9), radius=0.68)),
    list(impact()),
    resolution=2,
)

with sheet():
    streak = poly(
        [(0, -3), (100, -0.7), (100, 0.7), (0, 3)], linear((LAMP, 0), (0.3, LAMP, 0.7), (WHITE, 1), to=(1, 0))
    )
    sprite("Tracer", (0, -4, 100, 8), streak, pivot=(0, 0), resolution=3)
    sprite(
        "SpentCase", (-16, -16, 32, 32), rect(-13, -5, 26, 10, linear(tint(YELLOW), ORANGE), r=2, ink=2), resolution=2
    )
