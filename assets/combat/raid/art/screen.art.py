"""The raid's screen: the icons on its buttons, and the flush over it when the player is hit. The game tints them."""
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


def spatter():
    rng = dice("spatter")
    for x, y in ((10, 20), (470, 30), (20, 250), (460, 255), (120, -6), (380, 276), (-4, 130), (484, 150)):
        yield circle(x, y, rng.uniform(16, 30), WHITE)
        for _ in range(12):
            yield circle(x + rng.gauss(0, 30), y + rng.gauss(0, 24), rng.uniform(1, 6), WHITE)


sprite_set("hitman-job-raid-icons", (-52, -52, 104, 104), [reload(), switch(), aim(), duck()], resolution=1.5)
sprite(
    "HitOverlay",
    (480, 270),
    rect(0, 0, 480, 270, radial((0.35, WHITE, 0), (0.68, WHITE, 0.5), (1, WHITE, 1), radius=0.68)),
    list(spatter()),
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
