"""The small pictures on the shops' tabs and buttons."""
from artkit import *
from artkit.scenery import shadow

DIM = "#9a92b4"


def limb(route, width, color):
    return mirrored(48, line(route, color, width))


def upper_body(lit):
    def tone(part):
        return REWARD if part == lit else DIM

    return [
        circle(48, 17, 13, tone("head")),
        path("M30,35 H66 L62,88 H34Z", tone("body"), stroke=tone("body"), stroke_width=4, stroke_linejoin="round"),
        limb([(20, 41), (15, 57)], 13, tone("arm")),
        limb([(13, 71), (12, 86)], 12, tone("forearm")),
    ]


def lower_body(lit):
    def tone(part):
        return REWARD if part == lit else DIM

    return [
        rect(26, 2, 44, 14, DIM, r=4),
        limb([(35, 27), (33, 43)], 18, tone("thigh")),
        limb([(33, 61), (33, 79)], 14, tone("leg")),
        limb([(21, 90), (35, 90)], 8, DIM),
    ]


def empty_box():
    """Nothing in it but a moth and a cobweb."""
    card = "#b98a5c"
    web = [line(f"M-70 -60L{x} {y}", QUIET, 2) for x, y in ((-52, -24), (-34, -30), (-22, -42), (-12, -57))]
    return [
        shadow(0, 90, 230),
        poly([(-72, -62), (72, -62), (90, -104), (-90, -104)], shade(card, 0.25), ink=4),
        poly([(-92, -16), (92, -16), (72, -62), (-72, -62)], "#2c2030", ink=4),
        at(0, 0, web, line("M-55 -31Q-48 -40 -40 -35Q-38 -45 -29 -47Q-30 -55 -23 -58", QUIET, 2), opacity=0.7),
        mirrored(0, poly([(-92, -16), (-72, -62), (-118, -84), (-146, -34)], linear(tint(card, 0.1), card), ink=4)),
        rect(-92, -16, 184, 104, linear(card, shade(card, 0.28)), r=3, ink=4),
        poly([(-92, -16), (92, -16), (80, 22), (-80, 22)], tint(card, 0.2), ink=4),
        rect(34, 44, 42, 26, "#efe6d8", r=2),
        line("M40 53H68M40 61H58", "#8a83a8", 3),
        line("M6 -44Q-26 -78 14 -98T34 -136", QUIET, 3, stroke_dasharray="2 9"),
        at(
            40,
            -156,
            mirrored(0, path("M-2 2Q-16 -26 -38 -18Q-40 2 -20 8Q-30 20 -16 24Q-4 20 -2 6Z", "#d8cfe6", ink=3)),
            ellipse(0, 6, 5, 15, "#8a7f9c", ink=3),
            line("M-2 -8Q-6 -20 -13 -22M2 -8Q6 -20 13 -22", INK, 3),
            rotate=16,
        ),
    ]


with sheet():
    # Where on the body each category of gear goes.
    sprite_set(
        "gear-places",
        (96, 96),
        [*map(upper_body, ("head", "body", "arm", "forearm")), *map(lower_body, ("thigh", "leg"))],
        resolution=1.5,
    )
    sprite("EmptyBox", (-160, -200, 320, 310), empty_box())
    sprite(
        "armory-mirror",
        (160, 160),
        at(
            80,
            80,
            outlined(rect(-9, 24, 18, 50, "#c79a4a", r=8), ellipse(0, -20, 42, 50, "#c79a4a")),
            ellipse(0, -20, 33, 41, linear("#d8f0ff", "#7fa8d8")),
            line("M-18,-18 L8,-46 M-12,2 L20,-32", WHITE, 6),
            rotate=24,
        ),
        resolution=1.5,
    )
