"""The portraits that the computer shows beside its offers, in the order of the senders' names. They are people of this
city, with the heads, faces and hair of everybody else in it."""
from anatomy import *
from artkit import svg
from features import FACES, features, pupils
from hairstyles import STYLES
from heads import head

PALE, TAN, BROWN, DARK = "#ffd8bc", "#e2ab82", "#b0764e", "#74482f"
COAL, SILVER, BLOND, AUBURN, CHESTNUT = "#4a4048", "#e4dfe8", "#ffe08a", "#e0683c", "#8a5a44"
DIAMETER, ZOOM = 128, 0.42


def dyed(color, *shapes):
    """The shapes as the game shows them when it tints their sprite."""
    red, green, blue = (int(color[i : i + 2], 16) / 255 for i in (1, 3, 5))
    values = f"{red} 0 0 0 0 0 {green} 0 0 0 0 0 {blue} 0 0 0 0 0 1 0"
    tint_filter = svg.define(
        "filter", svg.element("feColorMatrix", type="matrix", values=values), color_interpolation_filters="sRGB"
    )
    return svg.element("g", shapes, filter=tint_filter)


def coat(color, *details):
    """Shoulders, with the neck's joint at the origin as heads have it."""
    outline = "M-150,170 Q-150,40 -78,14 Q-46,4 -30,-6 H28 Q44,4 76,14 Q148,40 148,170Z"
    return inked(outline, color, details, depth=(16, 0))


def shirt(color, tie=None):
    return [
        path("M-40,-6 L-4,92 L36,-6Z", color, ink=4),
        tie and path("M-14,18 L-2,6 L12,18 L6,34 L18,110 L-2,140 L-22,110 L-8,34Z", tie, ink=4),
    ]


def lapels(color):
    return mirrored(-2, path("M-40,-8 L-70,26 L-52,40 L-62,54 L-8,120Z", tint(color, 0.14), ink=4))


def necklace(color):
    return path(
        "M-38,10 Q-2,64 34,10", stroke=color, stroke_width=11, stroke_dasharray="0.1 13", stroke_linecap="round"
    )


def collar():
    return [rect(-36, -8, 70, 24, INK, r=4), rect(-16, -6, 28, 22, WHITE, r=2)]


# What goes over a head. The face looks a little to the left.
def bowler(color):
    crown = inked("M-74,-140 Q-74,-236 -2,-236 Q70,-236 70,-140Z", color)
    return [
        crown,
        rect(-73, -160, 142, 20, ACTION, ink=3),
        inked("M-104,-142 H100 Q98,-118 70,-120 H-74 Q-102,-118 -104,-142Z", color),
    ]


def fedora(color):
    crown = inked("M-70,-140 L-60,-228 Q-30,-244 -2,-224 Q26,-244 56,-228 L66,-140Z", color)
    return [
        crown,
        rect(-70, -162, 136, 22, INK),
        inked("M-124,-136 Q-2,-164 120,-136 Q94,-108 -2,-114 Q-98,-108 -124,-136Z", color),
    ]


def beanie(color):
    ribs = [crease([(x, -142), (x, -116)], 4) for x in range(-60, 70, 20)]
    return [
        inked("M-80,-124 Q-84,-222 -2,-222 Q80,-222 76,-124Z", color),
        inked("M-84,-146 H80 V-112 H-84Z", tint(color), ribs),
    ]


def cap(color):
    return [
        inked("M-78,-130 Q-80,-214 -2,-214 Q76,-214 74,-130Z", color),
        inked("M-86,-134 Q-20,-156 66,-134 L58,-114 Q-30,-128 -104,-104Z", shade(color)),
    ]


def headscarf(color):
    dots = [
        circle(x, y, 6, CREAM) for x, y in ((-50, -150), (-14, -172), (24, -152), (54, -176), (-30, -198), (14, -204))
    ]
    return inked("M-84,-96 Q-94,-208 -2,-210 Q92,-208 82,-90 Q62,-140 -2,-142 Q-62,-140 -84,-96Z", color, dots)


def hood(color):
    return inked("M-108,60 Q-122,-222 -2,-226 Q118,-222 104,60Z", color), path(
        "M-70,20 Q-86,-184 -2,-188 Q82,-184 66,20Z", shade(color, 0.7)
    )


def shades(color=INK):
    lens = "M-26,-13 H24 V2 Q20,20 0,20 Q-22,20 -26,2Z"
    return [
        line("M-70,-104 L72,-100", INK, 8),
        [at(x, -94, path(lens, color, ink=4), line("M-14,-5 H2", WHITE, 4, opacity=0.6)) for x in (-42, 18)],
    ]


def spectacles():
    rims = [circle(x, -93, 25, "#d8f0ff", opacity=0.22) + circle(x, -93, 25, "none", ink=5) for x in (-43, 18)]
    return [rims, line("M-18,-96 Q-12,-101 -7,-96 M43,-96 L70,-100", INK, 5)]


def eyepatch():
    return [line("M-72,-140 L68,-66", INK, 6), ellipse(18, -93, 26, 22, INK)]


def domino(color):
    mask = inked(
        "M-80,-116 Q-40,-124 -12,-106 Q20,-124 66,-116 Q66,-62 26,-66 Q0,-66 -12,-84 Q-24,-66 -48,-66 Q-78,-70 -80,-116Z",
        color,
    )
    return [cut([ellipse(x, -93, 19, 12, BLACK) for x in (-42, 17)], mask)]


def bandana(color):
    return inked(
        "M-76,-70 Q-10,-84 68,-70 Q66,-10 -8,28 Q-68,-6 -76,-70Z",
        color,
        crease("M-40,-50 Q-30,-20 -8,0 M30,-50 Q20,-20 0,0", 4),
    )


def surgical():
    return [
        line("M-72,-78 L-50,-62 M68,-78 L40,-62", WHITE, 4),
        inked("M-54,-66 H44 V-26 Q-6,14 -54,-26Z", "#bfe6e0", crease("M-44,-44 H36 M-40,-28 H32", 3)),
    ]


def headset():
    return [
        line("M-78,-90 Q-86,-206 -2,-206 Q82,-206 74,-90", INK, 13),
        line("M72,-70 Q60,-14 -4,-20", INK, 7),
        rect(58, -114, 28, 48, STEEL, r=10, ink=4),
        ellipse(-8, -20, 11, 8, INK),
    ]


def cigar():
    return [line("M-6,-32 L58,-16", INK, 20), line("M-6,-32 L58,-16", WOOD, 12), circle(60, -15, 7, ORANGE)]


def halo_ring():
    return glow(4, ellipse(-2, -232, 62, 15, "none", stroke=REWARD, stroke_width=10))


def portrait(ground, skin, face, hair, dye, body, *worn, behind=None):
    disc = circle(64, 64, 64, linear(tint(ground, 0.15), shade(ground, 0.35)))
    look = FACES[face]
    over, *hanging = STYLES[hair][FRONT] if hair else [None]
    neck = inked(f"M-{look.build.neck + 4},-30 V14 Q0,40 {look.build.neck + 4},14 V-30Z", SKIN)
    figure = [
        behind,
        hair and dyed(dye, hanging),
        dyed(skin, neck),
        body,
        dyed(skin, head(look.build, FRONT)),
        features(look, FRONT),
        pupils(look, FRONT),
        hair and dyed(dye, over),
        worn,
    ]
    return [disc, clip(disc, at(65, 103, figure, scale=ZOOM))]


def nobody():
    disc = circle(64, 64, 64, linear(SURFACE_LIGHT, SURFACE_DARK))
    figure = [hood(SURFACE_LIGHT), coat(SURFACE_LIGHT), text(-2, -50, "?", 116, NEON)]
    return [disc, clip(disc, at(65, 103, figure, scale=ZOOM))]


MAN = "MaleEyeslips0{}".format
WOMAN = "FemaleEyeslips0{}".format
QUIFF, SPIKES, SLICK, AFRO, MOHAWK = (f"MaleHair0{i}" for i in range(1, 6))
BOB, LONG, PONYTAIL, KNOT, CURLS = (f"FemaleHair0{i}" for i in range(1, 6))

with sheet():
    sprite_set(
        "SenderFaces",
        (DIAMETER, DIAMETER),
        [
            portrait(
                BLUE,
                PALE,
                MAN(4),
                SLICK,
                SILVER,
                [coat(INK), shirt(CREAM, ACTION), lapels("#3a3550")],
                bowler("#3a3550"),
            ),
            portrait(VIOLET, TAN, WOMAN(3), LONG, COAL, coat("#8a2840"), domino("#8a2840")),
            portrait(STEEL, DARK, MAN(2), None, None, [coat("#3a3550"), collar()], spectacles()),
            portrait(ORANGE, TAN, WOMAN(4), BOB, COAL, [coat(LEAF), necklace("#ffd869")], headscarf(RED)),
            portrait(PINK, BROWN, MAN(1), AFRO, COAL, [coat(CREAM), necklace("#ffd869")], shades()),
            portrait(TEAL, PALE, MAN(2), SPIKES, COAL, coat("#5a5274"), bandana("#3a3550"), behind=hood("#5a5274")),
            portrait(GREEN, PALE, MAN(4), SLICK, SILVER, coat(WOOD), cap(CONCRETE)),
            portrait(RED, "#f4e4dc", MAN(3), None, None, coat("#3a3550"), eyepatch()),
            portrait(ORANGE, PALE, WOMAN(1), BOB, BLOND, coat(BLUE)),
            portrait(YELLOW, BROWN, WOMAN(4), PONYTAIL, CHESTNUT, coat(TEAL), spectacles(), headset()),
            portrait(
                GLASS,
                "#ffe8dc",
                MAN(2),
                SLICK,
                "#ffffff",
                [coat(CREAM), shirt(WHITE, INK), lapels(CREAM)],
                shades("#7a2238"),
            ),
            portrait(GREEN, TAN, WOMAN(2), LONG, AUBURN, coat(VIOLET)),
            portrait(YELLOW, TAN, MAN(3), MOHAWK, "#ff5a4e", coat(RED)),
            portrait(PINK, PALE, WOMAN(3), BOB, SILVER, [coat("#3a3550"), necklace(WHITE)], shades(), fedora(VIOLET)),
            portrait(RED, BROWN, MAN(1), SLICK, COAL, [coat(CREAM), shirt("#3a3550"), lapels(CREAM)], cigar()),
            portrait(TEAL, TAN, MAN(4), SPIKES, AUBURN, coat(YELLOW), beanie(BLUE)),
            portrait(BLUE, DARK, MAN(2), SLICK, SILVER, coat(WHITE), surgical(), spectacles()),
            portrait(VIOLET, PALE, MAN(4), QUIFF, CHESTNUT, coat(CREAM), shades(), halo_ring()),
            portrait(STEEL, BROWN, WOMAN(1), CURLS, SILVER, [coat("#3a3550"), necklace(NEON)], domino("#3a3550")),
            nobody(),
        ],
        resolution=2,
    )
