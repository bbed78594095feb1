"""The homes' seasonal decorations."""
from artkit import *
from artkit.scenery import halo, shadow, steps, string_lights

FESTIVE = (RED, REWARD, NEON, PINK, BLUE)
SPAN = 380


def rocket():
    return [
        line("M-9-50V0", "#d9b98a", 4),
        line("M2-46q10 12 2 24", CREAM, 2),
        rect(-11, -104, 24, 58, RED, r=3, ink=3),
        line("M-9-60l20-10M-9-80l20-10", CREAM, 5, stroke_linecap="butt"),
        poly([(-16, -104), (1, -134), (18, -104)], REWARD, ink=3),
    ]


def pumpkin():
    rind = "#ee7c2c"
    face = "M-28-42l11-16 9 16zM8-42l9-16 11 16zM-31-30l12 5 6-6 7 7h12l7-7 6 6 12-5q-8 22-31 22t-31-22z"
    return [
        halo(0, -34, 96, ORANGE, 0.55),
        shadow(0, 0, 100),
        line("M0-68q-2-14 10-18", LEAF, 9),
        outlined(mirrored(0, ellipse(-24, -35, 26, 33, shade(rind, 0.18))), ellipse(0, -36, 27, 36, rind)),
        path(face, "#fff0a0"),
    ]


def raven(lift):
    wing = f"M-16-2Q-22 {-lift * 0.7} 4 {-lift}l7 {lift * 0.25} 9 {-lift * 0.1} 2 {lift * 0.3} 9 0L20 2z"
    return [
        at(-9, -2, path(wing, SURFACE_DARK)),
        path("M-58-2l16-7q10-10 22-1 28-4 50 6l30-3-6 8 6 8-32-3q-32 14-56 0-10-2-14-6z", INK),
        path(wing, INK),
        circle(-35, -7, 2.2, ORANGE),
    ]


def christmas_tree():
    def tier(foot, half):
        return path(
            f"M0 {foot - 135}L{-half} {foot}q{half / 2} 18 {half} 6q{half / 2} 12 {half}-6z",
            linear("#3d8a68", "#1f4a48", to=(1, 0)),
        )

    tiers = ((-50, 115), (-125, 92), (-195, 66))
    baubles = (
        (x, foot - 12 - 14 * (i % 2), FESTIVE[(i + half) % 5])
        for foot, half in tiers
        for i, x in enumerate(steps(24 - half, half - 10, 34))
    )
    return [
        halo(0, -170, 170, LAMP, 0.35),
        shadow(0, 0, 220),
        outlined(rect(-14, -50, 28, 50, WOOD), (tier(*each) for each in tiers)),
        ([halo(x, y, 20, color, 0.8), circle(x, y, 7, tint(color, 0.2))] for x, y, color in baubles),
        halo(0, -334, 50, REWARD, 0.8),
        star(0, -334, 26, 11, REWARD, ink=3),
        (
            [rect(x, -side, side, side, color, r=3, ink=3), rect(x + side / 2 - 4, 1 - side, 8, side - 2, CREAM)]
            for x, side, color in ((-96, 48, RED), (40, 40, BLUE))
        ),
    ]


def heart():
    outline = "M0 52C-90-8-46-76 0-30 46-76 90-8 0 52z"
    return [
        halo(0, 0, 95, PINK, 0.5),
        (line([(x, 20), (x, end)], "#ff4f7a", 4) for x, end in ((-24, 62), (-12, 78), (20, 66))),
        path(outline, "#ff4f7a", stroke=CREAM, stroke_width=5),
        line("M-36-18q4-18 20-14", WHITE, 5, opacity=0.7),
        line("M-70 30L-44 16M40-22l30-18m-16-1 16 1-6 15", CREAM, 4),
    ]


def bunting():
    def sag(x):
        return 44 * (1 - (2 * abs(x) / SPAN - 1) ** 2)

    xs = list(steps(-SPAN, SPAN + 1, 38))
    return [
        line([(x, sag(x)) for x in xs], INK, 2),
        (
            poly([(a + 3, sag(a)), (b - 3, sag(b)), ((a + b) / 2, sag(a + 19) + 38)], FESTIVE[i % 5])
            for i, (a, b) in enumerate(zip(xs, xs[1:]))
        ),
    ]


with sheet():
    sprite("Fireworks", (-24, -140, 48, 146), rocket(), pivot=(0, 0), resolution=1.2)
    sprite("Pumpkin", (-100, -132, 200, 196), pumpkin(), pivot=(0, 0), resolution=1.2)
    sprite_set("Raven", (-64, -70, 128, 130), [raven(lift) for lift in (62, 20, -48, 20)], pivot=(0, 0), resolution=1.2)
    sprite("ChristmasTree", (-175, -390, 350, 415), christmas_tree(), pivot=(0, 0), resolution=1.2)
    sprite("HeartGraffiti", (-100, -100, 200, 200), heart(), resolution=1.2)
    sprite("Bunting", (-SPAN - 10, -10, 2 * SPAN + 20, 100), bunting(), pivot=(0, 0), resolution=1.1)
    sprite(
        "FairyLights",
        (-SPAN - 40, -40, 2 * SPAN + 80, 130),
        mirrored(0, string_lights(0, 0, SPAN, 0, 36, FESTIVE)),
        pivot=(0, 0),
        resolution=1.1,
    )
