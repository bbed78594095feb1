"""The icons of the blue, the green and the yellow container."""
from artkit import *


def container(color):
    side, end, roof = "M58,58 L150,42 V104 L58,134Z", "M10,46 L58,58 V134 L10,112Z", "M10,46 L104,32 L150,42 L58,58Z"
    corrugation = "".join(f"M{58 + 92 * t},{64 - 16 * t} V{128 - 29 * t}" for t in (i / 9 for i in range(1, 9)))
    return [
        outlined(path(side, color), path(end, shade(color, 0.3)), path(roof, tint(color, 0.35))),
        line(corrugation, shade(color, 0.3), 3.5),
        line("M33,53 V122", INK, 2.5),
        line("M22,54 V112 M45,60 V122 M22,88 l7,2 M45,95 l-7,-2", CREAM, 2.5),
    ]


sprite_set("container-icons", (160, 160), map(container, ("#4a86d8", "#4cb05c", REWARD)), resolution=1.5)
