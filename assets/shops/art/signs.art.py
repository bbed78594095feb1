"""The small pictures on the shops' tabs and buttons."""
from artkit import *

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


with sheet():
    # Where on the body each category of gear goes.
    sprite_set(
        "gear-places",
        (96, 96),
        [*map(upper_body, ("head", "body", "arm", "forearm")), *map(lower_body, ("thigh", "leg"))],
        resolution=1.5,
    )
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
