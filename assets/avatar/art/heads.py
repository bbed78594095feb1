"""The bare heads, with the neck's joint at the origin, and where the eyes lie on them."""
from anatomy import *

SKULLS = {
    ("Male", FRONT): [
        (0, -180),
        (52, -164),
        (69, -118),
        (66, -66),
        (50, -24),
        (12, -2),
        (-34, -2),
        (-62, -28),
        (-73, -74),
        (-73, -122),
        (-54, -164),
    ],
    ("Male", SIDE): [
        (4, -180),
        (56, -162),
        (74, -112),
        (60, -62),
        (30, -38),
        (-8, -12),
        (-46, -2),
        (-64, -12),
        (-66, -36),
        (-69, -56, 0),
        (-86, -64),
        (-80, -80),
        (-68, -100, 0),
        (-69, -124),
        (-50, -164),
    ],
    ("Female", FRONT): [
        (0, -178),
        (52, -162),
        (68, -116),
        (63, -66),
        (40, -24),
        (4, -3),
        (-26, -4),
        (-55, -30),
        (-71, -74),
        (-72, -120),
        (-54, -162),
    ],
    ("Female", SIDE): [
        (4, -178),
        (56, -160),
        (72, -112),
        (58, -62),
        (26, -40),
        (-10, -16),
        (-42, -5),
        (-58, -14),
        (-63, -38),
        (-66, -57, 0),
        (-79, -65),
        (-74, -77),
        (-65, -94, 0),
        (-67, -124),
        (-48, -163),
    ],
}
EYE_LEVEL = -94
EYES = {FRONT: ((-42, 0.92), (16, 1)), SIDE: ((-41, 0.86),)}  # (x, how wide it looks)
EYE_WIDTH, EYE_HEIGHT = 17, 13


def skull_outline(build, view):
    return curve(SKULLS[build.name, view])


def _ear(x, flip=False):
    return at(x, -80, ellipse(0, 0, 12, 18, SKIN, ink=4), crease("M4,-9 Q-6,-6 -2,3 Q1,6 -1,9", 3, 0.35), flip=flip)


def head(build, view):
    cheeks = [
        ellipse(x - 2, -60, 19, 12, radial(("#ff5a5a", 0.3 if build is FEMALE else 0.14), ("#ff5a5a", 0)))
        for x, _ in EYES[view]
    ]
    skull = inked(skull_outline(build, view), SKIN, cheeks, depth=(13, 5))
    if view == FRONT:
        return [_ear(-73, flip=True), skull, _ear(69)]
    return [skull, _ear(20)]


def scalp(build, view):
    """Cropped hair, which shows under hats and at the edge of a hairstyle."""
    hairline = (
        "M-80,-104 L-64,-108 Q-62,-140 -40,-146 L30,-146 Q52,-140 52,-104 L54,-78 L60,-98 L80,-98 V-200 H-80Z"
        if view == FRONT
        else "M-62,-150 L-26,-144 Q-14,-128 -4,-116 L-4,-80 L6,-80 Q10,-104 26,-100 Q38,-90 34,-62 L46,-46 H90 "
        "V-200 H-62Z"
    )
    return clip(path(skull_outline(build, view), BLACK), path(hairline, "#24161c", opacity=0.62))
