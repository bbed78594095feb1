"""The slot machine from the player's stool, and its symbols."""
from artkit import *
from artkit.scenery import *
from decor import *
from symbols import REEL

MIDDLE = WIDTH / 2
REEL_WIDTH, REEL_HEIGHT, REEL_PITCH, PAY_LINE = 210, 380, 226, 510


def pay_panel(x):
    return [
        rect(x, 236, 410, 500, linear(NIGHT, PANEL), r=22, stroke=BRASS, stroke_width=5),
        [rect(x + 20, 325 + 80 * i, 370, 2, BRASS, opacity=0.22) for i in range(5)],
    ]


def reel_frame():
    left, top = MIDDLE - 372, PAY_LINE - 226
    lights = [bulb(x, y, 6) for y in (top + 17, top + 435) for x in steps(left + 22, left + 730, 35)]
    lights += [bulb(x, y, 6) for x in (left + 17, left + 727) for y in steps(top + 52, top + 420, 34.8)]
    reels = (
        rect(
            MIDDLE + i * REEL_PITCH - REEL_WIDTH / 2,
            PAY_LINE - REEL_HEIGHT / 2,
            REEL_WIDTH,
            REEL_HEIGHT,
            "#fbf6ea",
            ink=6,
        )
        for i in (-1, 0, 1)
    )
    return [
        halo(MIDDLE, PAY_LINE, 620, LAMP, 0.4),
        rect(left, top, 744, 452, shade(VELVET, 0.4), r=26, stroke=BRASS, stroke_width=5),
        rect(left + 32, top + 31, 680, 390, gilt(), r=6),
        lights,
        reels,
    ]


def cabinet():
    body = "M50 800V250q0-50 50-50H480q40-100 150-100H1148q110 0 150 100H1678q50 0 50 50V800z"
    return [
        path(body, linear("#c42848", shade(VELVET, 0.5)), ink=14),
        clip(path(body, BLACK), sunburst(MIDDLE, PAY_LINE, 1000, opacity=0.12)),
        path(body, stroke=BRASS, stroke_width=7),
        pay_panel(82),
        pay_panel(1286),
        reel_frame(),
        neon_sign(MIDDLE, 196, "LUCKY 7", 68, REWARD, 470, PINK),
        [at(MIDDLE + side * 310, 200, REEL[0](), scale=0.56, rotate=side * 12) for side in (-1, 1)],
        poly([(44, 770), (1734, 770), (1790, 980), (-12, 980)], linear(SURFACE_LIGHT, SURFACE_DARK), ink=5),
        rect(40, 764, 1698, 12, gilt(), r=6),
        rect(0, 978, WIDTH, 22, gilt()),
        rect(140, 808, 900, 142, PANEL, r=28, opacity=0.6),
        rect(1210, 808, 430, 142, PANEL, r=28, opacity=0.6),
        rect(1094, 826, 62, 106, gilt(), r=12, ink=3),
        rect(1120, 844, 10, 70, INK, r=4),
    ]


place(
    "casino-slot-machine",
    deco_wall(HEIGHT),
    halo(200, 120, 420, TEAL),
    halo(1580, 120, 420, VIOLET),
    cabinet(),
    vignette(0.3),
)

with sheet():
    sprite_set("casino-slot-symbols", (-110, -110, 220, 220), [symbol() for symbol in REEL], resolution=1.25)
    half = REEL_HEIGHT / 2
    sprite(
        "casino-reel-shading",
        (-105, -half, REEL_WIDTH, REEL_HEIGHT),
        rect(
            -105,
            -half,
            REEL_WIDTH,
            REEL_HEIGHT,
            linear(
                (0, NIGHT, 0.8),
                (0.14, NIGHT, 0.3),
                (0.32, NIGHT, 0),
                (0.68, NIGHT, 0),
                (0.86, NIGHT, 0.3),
                (1, NIGHT, 0.8),
            ),
        ),
    )
    sprite(
        "casino-pay-line",
        (-370, -26, 740, 52),
        line("M-330 0H330", ACTION, 3, opacity=0.55),
        mirrored(0, path("M-362-20l40 20-40 20z", "#ff3a3a", ink=4)),
        resolution=1.5,
    )
    sprite(
        "casino-coin",
        (-24, -24, 48, 48),
        circle(0, 0, 21, linear(tint(REWARD, 0.5), ORANGE), ink=3),
        star(0, 0, 12, 5, shade(ORANGE)),
        resolution=1.5,
    )
