"""The prizes that have no large picture elsewhere."""
from artkit import *

GOLD = "#f0b91e"


def container(color):
    side, end = "M-70,-62 L230,-96 V70 L-70,134Z", "M-220,-84 L-70,-62 V134 L-220,88Z"
    ribs = "".join(f"M{-70 + 300 * t},{-46 - 36 * t} V{118 - 62 * t}" for t in (i / 14 for i in range(1, 14)))
    bars = "M-192,-70 V88 M-164,-66 V97 M-126,-60 V108 M-98,-56 V116"
    return [
        outlined(
            path(side, linear(tint(color, 0.12), shade(color, 0.15))),
            path(end, shade(color, 0.32)),
            path("M-220,-84 L90,-112 L230,-96 L-70,-62Z", tint(color, 0.42)),
            width=5,
        ),
        line(ribs, shade(color, 0.3), 7),
        at(6, 0, line(ribs, tint(color, 0.35), 3)),
        line("M-70,-62 V134 M-145,-73 V111", INK, 4),
        line(bars, CREAM, 5),
        line("M-164,34 l-18,-4 M-126,42 l18,4", CREAM, 6),
        at(-146, 28, line("M-9,0 v-10 a9,9 0 0 1 18,0 v10", INK, 5), rect(-15, -2, 30, 26, GOLD, r=5, ink=3.5)),
    ]


def key(color, turn, length):
    bit = f"M-13,90 H13 V{length - 70} h16 v16 h-10 v14 h14 v18 h-20 V{length} L0,{length + 14} L-13,{length}Z"
    metal = linear(tint(color, 0.55), color, shade(color, 0.3), to=(1, 0))
    shape = outlined(path(bit, metal), circle(0, 62, 46, metal), width=4)
    return at(
        0, -96, cut(circle(0, 46, 13, BLACK), shape), line(f"M-3,116 V{length - 6}", shade(color), 4), rotate=turn
    )


def keys():
    ring = [circle(0, -104, 52, "none", stroke=color, stroke_width=width) for color, width in ((INK, 17), (CREAM, 9))]
    return [ring, key("#c4c8dc", 48, 220), key("#c9793f", -46, 210), key(GOLD, 0, 240)]


def parcel():
    paper, tape = "#c9a672", "#efe6d8"
    return [
        outlined(
            rect(-150, -40, 240, 150, linear(paper, shade(paper, 0.15)), r=10),
            poly([(-146, -38), (-92, -98), (146, -98), (90, -38)], tint(paper, 0.4)),
            poly([(90, -38), (146, -98), (146, 52), (90, 110)], shade(paper, 0.35)),
            width=5,
        ),
        poly([(-52, 110), (-52, -38), (4, -98), (48, -98), (-8, -38), (-8, 110)], tape, ink=3),
        poly([(-150, 16), (90, 16), (146, -44), (146, -10), (90, 50), (-150, 50)], shade(tape, 0.1), ink=3),
        circle(-30, 33, 25, ACTION, ink=3),
        star(-30, 33, 14, 6, tint(ACTION, 0.5)),
    ]


for name, (box, shapes) in {
    "GreenContainer": ((-260, -150, 520, 320), container("#4cb05c")),
    "YellowContainer": ((-260, -150, 520, 320), container(REWARD)),
    "Keys": ((-200, -170, 400, 340), keys()),
    "Parcel": ((-190, -150, 380, 310), parcel()),
}.items():
    sprite(f"Prize{name}", box, shapes, resolution=1.2)
