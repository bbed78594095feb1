"""Every garment and pair of glasses. The catalog's icons are numbered in the order of this table."""
from dataclasses import dataclass

from tailoring import *

NAVY, CHARCOAL, SHIRT, GOLD = "#33447c", "#3d3a4e", "#f4efe6", "#f0c84a"


@dataclass
class Garment:
    """`color` is what its icon shows. It is also worn in that colour, unless it is `dyed` by its wearer."""

    build: Build
    color: str
    top: Top = None
    bottom: Bottom = None
    dyed: bool = True


@dataclass
class Glasses:
    """`lens` is the outline of the lens whose nose is on its left."""

    lens: str
    glass: str
    rim: str
    rim_width: float = 4


AVIATOR = "M-22,-12 Q2,-18 23,-12 Q28,12 8,19 Q-16,20 -22,-12Z"
SQUARE = "M-22,-14 H25 L21,11 Q19,16 12,16 H-12 Q-19,16 -20,10Z"
CAT_EYE = "M-21,-7 Q0,-16 30,-20 Q26,16 2,16 Q-18,15 -21,-7Z"
ROUND = "M-21,0 a21,20 0 1 1 42,0 a21,20 0 1 1 -42,0Z"

RED_CROSS = emblem(rect(-4, -12, 8, 24, ACTION), rect(-12, -4, 24, 8, ACTION), x=32, y=-176)
BADGE = emblem(star(0, 0, 14, 7, GOLD, tips=6, ink=2), x=37, y=-196)
JACKET = dict(sleeve=LONG_SLEEVE, ease=7, neckline=16)
TRACK_TOP = Top(**JACKET, details=(zipper, ribbing), over=(collar,), stripe="#8a86a0")

CATALOG = {
    "08_001": Garment(FEMALE, RED, Top(0, 52, -40, 2, straps=True), Bottom(140, skirt=22)),
    "08_002": Garment(FEMALE, "#e9d9ef", Top(ROLLED_SLEEVE, 34, -18, 3, details=(buttons,), over=(collar,))),
    "08_003": Garment(FEMALE, SURFACE_LIGHT, bottom=Bottom(135, skirt=2)),
    "08_004": Garment(FEMALE, PINK, Top(0, 46, -62, 2, straps=True)),
    "08_005": Garment(FEMALE, BLUE, bottom=Bottom(ease=2, flare=0, belt="#6a5560")),
    "08_006": Garment(
        FEMALE, "#eef6f6", Top(60, 34, -36, 3, (buttons,), (RED_CROSS,), (collar,)), Bottom(150, skirt=8), dyed=False
    ),
    "08_007": Garment(FEMALE, YELLOW, Top(LONG_SLEEVE, 20, -8, 4, details=(hoops, ribbing))),
    "08_008": Garment(FEMALE, TEAL, bottom=Bottom(78, ease=2, flare=1, belt="#6a5560")),
    "08_009": Garment(
        FEMALE, VIOLET, Top(0, 66, -40, 2, trim=(band(-66, 14, GOLD),), straps=True), Bottom(310, skirt=32)
    ),
    "08_010": Glasses(CAT_EYE, "#3a2440", "#c8323e", 5),
    "08_011": Glasses(ROUND, "#b8567e", GOLD, 3),
    "08_012": Garment(FEMALE, TEAL, TRACK_TOP, Bottom(ease=3, flare=0, stripe="#8a86a0")),
    "08_013": Garment(FEMALE, "#8c2f3c", Top(LONG_SLEEVE, 20, -34, 5, (lapels, ribbing), (open_over("#2a2636", 16),))),
    "08_020": Glasses(AVIATOR, "#33404e", GOLD, 3),
    "08_021": Glasses(SQUARE, "#221e30", "#2e2a3c", 6),
    "08_022": Garment(MALE, TEAL, Top(trim=(emblem(circle(0, 0, 25, ORANGE, ink=3), star(0, 1, 18, 8, SHIRT)),))),
    "08_023": Garment(MALE, "#9db8e6", Top(ROLLED_SLEEVE, 30, details=(buttons, chest_pockets), over=(collar,))),
    "08_024": Garment(MALE, BLUE, bottom=Bottom(belt="#6a5560")),
    "08_025": Garment(MALE, "#7d8a58", bottom=Bottom(ease=7, flare=6, belt="#6a5560", pockets=True)),
    "08_026": Garment(MALE, ORANGE, bottom=Bottom(158, ease=5, flare=4)),
    "08_027": Garment(MALE, VIOLET, Top(**JACKET, details=(pouch, ribbing), over=(hood,))),
    "08_028": Garment(MALE, "#a33a40", Top(**JACKET, details=(lapels, ribbing), trim=(open_over(SHIRT),))),
    "08_029": Garment(MALE, SHIRT, Top(0, 48, ease=2, straps=True)),
    "08_030": Garment(
        MALE,
        CHARCOAL,
        Top(**JACKET, hem=40, details=(lapels, zipper), trim=(open_over(SHIRT, 24, -96), necktie(ACTION))),
        Bottom(),
        dyed=False,
    ),
    "08_031": Garment(MALE, RED, TRACK_TOP, Bottom(ease=6, flare=0, stripe="#8a86a0")),
    "08_032": Garment(
        MALE,
        "#ee7d2a",
        Top(ROLLED_SLEEVE, 30, -10, 6, (buttons, chest_pockets), over=(collar,)),
        Bottom(ease=7),
        dyed=False,
    ),
}

REFLECTIVE = (band(-150, 18, "#f2f0c8"), band(-84, 18, "#f2f0c8"))

# What cannot be bought: the tops that everyone starts in, and the uniforms of extras.
UNLISTED = {
    "MalePlainTop": Garment(MALE, RED, Top(ROLLED_SLEEVE, 16, 14, 5, (chest_pockets,), (open_over(SHIRT, 19),))),
    "FemalePlainTop": Garment(FEMALE, RED, Top(58, 36, -20, 3)),
    "PoliceTop": Garment(
        MALE, NAVY, Top(LONG_SLEEVE, 24, -22, 5, (buttons, chest_pockets), (necktie(INK), BADGE), (collar,)), dyed=False
    ),
    "PoliceBottom": Garment(MALE, shade(NAVY), bottom=Bottom(belt=INK), dyed=False),
    "GuardTop": Garment(
        MALE,
        CHARCOAL,
        Top(**JACKET, hem=40, details=(lapels, zipper), trim=(open_over(SHIRT, 24, -96), necktie(INK))),
        dyed=False,
    ),
    "GuardBottom": Garment(MALE, CHARCOAL, bottom=Bottom(), dyed=False),
    "WorkerTop": Garment(MALE, "#ee8a2e", Top(ROLLED_SLEEVE, 26, 4, 6, (zipper,), REFLECTIVE), dyed=False),
    "WorkerBottom": Garment(MALE, "#46557e", bottom=Bottom(ease=7, pockets=True), dyed=False),
    "WaiterTop": Garment(
        MALE,
        "#8c2438",
        Top(LONG_SLEEVE, 20, 4, 5, (lapels, buttons), (open_over(SHIRT, 24, -96), necktie(INK))),
        dyed=False,
    ),
    "WaiterBottom": Garment(MALE, CHARCOAL, bottom=Bottom(), dyed=False),
}


def glasses(pair, view):
    """Drawn in the head's own coordinates."""

    def lens(x, **placing):
        shine = clip(path(pair.lens, BLACK), line("M-12,18 L4,-20 M0,18 L10,-6", WHITE, 4, opacity=0.3))
        return at(
            x,
            -94,
            path(pair.lens, INK, ink=pair.rim_width + 5),
            path(pair.lens, pair.glass, stroke=pair.rim, stroke_width=pair.rim_width),
            shine,
            **placing
        )

    wire = (
        "M-20,-102 Q-13,-107 -6,-102 M38,-102 L68,-100" if view == FRONT else "M-30,-102 L18,-100 l6,8 M-70,-100 H-58"
    )
    lenses = [lens(-44, flip=True, scale=(0.94, 1)), lens(18)] if view == FRONT else [lens(-46, scale=(0.82, 1))]
    return [line(wire, INK, pair.rim_width + 4), line(wire, pair.rim, pair.rim_width), lenses]
