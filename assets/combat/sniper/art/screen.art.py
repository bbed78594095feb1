"""What the sniper sees of their own roof and scope, and what the bullet does to a pane."""
import math

from artkit import *
from artkit.scenery import dice

LENS = 490
DARK = "#07060d"


def ring(radius, width, color, **style):
    return circle(0, 0, radius, "none", stroke=color, stroke_width=width, **style)


def around(count, *shapes):
    return [at(0, 0, shapes, rotate=360 * i / count) for i in range(count)]


sprite(
    "hitman-job-sniper-scope-background",
    (-540, -540, 1080, 1080),
    circle(0, 0, LENS + 2, radial((0.72, "#10243a", 0), (0.92, "#10243a", 0.35), (1, DARK, 0.9))),
    cut(circle(0, 0, LENS, BLACK), rect(-540, -540, 1080, 1080, DARK)),
    ring(LENS + 22, 40, linear("#4a4468", (0.4, "#211e33"), "#15131f", to=(1, 1))),
    around(90, rect(-2.5, -LENS - 41, 5, 15, DARK, opacity=0.7)),
    ring(LENS + 3, 5, linear(SKY[3], (0.35, "#5a5274"), "#211e33", to=(1, 1))),
    line("M-400-190A443 443 0 0 1-190-400", WHITE, 12, opacity=0.1),
)

hair = [
    poly([(-7, -LENS), (7, -LENS), (7, -290), (0, -262), (-7, -290)], INK),
    rect(-2.5, -270, 5, 250, WHITE, opacity=0.25),
    rect(-1.2, -270, 2.4, 250, INK),
    [rect(-half, -y - 1.2, 2 * half, 2.4, INK) for y, half in ((70, 7), (120, 13), (170, 7), (220, 13))],
]
# One of the two crosshairs.
sprite(
    "hitman-job-sniper-scope",
    (-16, -500, 32, 1000),
    around(2, hair),
    circle(0, 0, 14, radial(("#ff3030", 0.35), ("#ff3030", 0))),
    circle(0, 0, 4.5, "#ff3030", stroke=WHITE, stroke_width=1.2),
)

crosshairs = [ring(33, 7, WHITE), around(4, line("M0-46v26", WHITE, 7)), circle(0, 0, 5, WHITE)]
cartridge = at(
    0,
    0,
    path("M-6-22q0-18 6-28 6 10 6 28z", WHITE),
    path("M-7-18h14v8l5 8v38h-24v-38l5-8z", WHITE),
    rect(-13, 40, 26, 7, WHITE, r=2),
    rotate=35,
)
sprite_set("hitman-job-sniper-icons", (-52, -52, 104, 104), [crosshairs, cartridge], resolution=1.5)

corner = "M-56-26v-30h30"
sprite("SniperBrackets", (-64, -64, 128, 128), around(4, line(corner, INK, 10, opacity=0.6), line(corner, TEXT, 5)))


def parapet():
    yield rect(0, 46, 1920, 86, linear("#2c2442", "#15131f"))
    yield [
        rect(x + 40 * (row % 2), 84 + 24 * row, 76, 20, "#3a2c4c", opacity=0.5)
        for row in range(2)
        for x in range(-40, 1920, 80)
    ]
    for x in range(-60, 1920, 240):
        yield [rect(x, 40, 237, 40, "#463a5e", r=4), rect(x, 40, 237, 7, "#c8807c", r=3)]


sprite("SniperParapet", (1920, 130), list(parapet()))


def cracks():
    rng = dice("cracks")
    turns = [math.tau * (i + rng.uniform(-0.3, 0.3)) / 9 for i in range(9)]

    def point(turn, radius):
        return radius * math.cos(turn), radius * math.sin(turn)

    for turn in turns:
        crack = [point(turn, 8), point(turn + 0.1, 34), point(turn - 0.05, rng.uniform(50, 92))]
        yield [line(crack, "#3a5a80", 4.4, opacity=0.55), line(crack, WHITE, 2)]
    yield poly([point(turn, rng.uniform(24, 38)) for turn in turns], "#bcdcf4", opacity=0.4)
    yield poly([point(turn, rng.uniform(12, 17)) for turn in turns], WHITE, opacity=0.8)
    yield circle(0, 0, 8, INK)


def stain():
    rng = dice("stain")
    for _ in range(16):
        yield circle(rng.gauss(0, 20), rng.gauss(0, 15), rng.uniform(12, 26), WHITE)
    for _ in range(34):
        yield circle(rng.gauss(22, 42), rng.gauss(-8, 30), rng.uniform(2, 7), WHITE)
    for x, length in ((-30, 84), (-6, 150), (22, 108)):
        yield [line([(x, 0), (x, length)], WHITE, 6), circle(x, length, 5.5, WHITE)]


with sheet():
    sprite("CrackedGlass", (-96, -96, 192, 192), list(cracks()), ppu=800)
    sprite("BloodStain", (-120, -120, 280, 290), list(stain()), pivot=(0, 0))
