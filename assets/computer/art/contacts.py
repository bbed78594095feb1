"""The faces that offers are signed with, in the order of the senders' names, and the tracker's emblem."""
from artkit import *

SIDE = 128
PALE, TAN, BROWN, DARK = "#f2cfb4", "#d9a47c", "#a86e4a", "#704630"
COAL, GREY, GOLD = "#2a2438", "#c9c3d8", "#d9ac52"


def inked(outline, color):
    return path(outline, color, ink=2.5)


# Each part is drawn round a head whose centre is at (64, 60).
def bowler(color):
    return [
        inked("M41 42q0-28 23-28t23 28z", color),
        rect(42, 35, 44, 6, ACTION),
        inked("M31 42h66q0 7-9 7H40q-9 0-9-7z", color),
    ]


def fedora(color):
    crown = inked("M42 42l4-24q9-4 18 1 9-5 18-1l4 24z", color)
    return [crown, path("M43 34h42l1 7H42z", INK), inked("M22 43q42-8 84 0-10 9-42 8-32 1-42-8z", color)]


def beanie(color):
    return [inked("M39 44q0-28 25-28t25 28z", color), rect(37, 37, 54, 12, tint(color), r=4, ink=2.5)]


def cap(color):
    return [inked("M40 44q0-25 24-25t24 25z", color), inked("M38 44q26-8 52 0l4 7q-30-7-60 0z", shade(color))]


def headscarf(color):
    knot = inked("M64 24L48 10l-2 16zM64 24l16-14 2 16z", tint(color))
    return [inked("M38 56q-3-34 26-34t26 34Q80 40 64 40T38 56z", color), knot]


def slick(color):
    return inked("M39 56q-5-34 25-34t25 34q-2-14-8-17-17 5-34-1-6 4-8 18z", color)


def fringe(color):
    return inked("M38 62q-4-39 26-39t26 39q-4-10-5-17-24 2-32-8-10 8-15 25z", color)


def mohawk(color):
    return inked("M56 40l-5-22 8 5 5-17 5 17 8-5-5 22z", color)


def halo_ring():
    return ellipse(64, 20, 22, 6, "none", stroke=REWARD, stroke_width=4)


def bob(color):
    return inked("M31 88q-6-68 33-68t33 68q-33 8-66 0z", color)


def mane(color):
    return inked("M26 116q-2-96 38-96t38 96z", color)


def afro(color):
    return circle(64, 48, 39, color, ink=2.5)


def hood(color):
    return inked("M26 100q-4-70 38-88 42 18 38 88z", color)


def eyes():
    return mirrored(64, ellipse(54, 61, 2.6, 3.2, INK), line("M48 53l11 3", INK, 2.6))


def shades(color=INK):
    return [
        mirrored(64, inked("M43 55h18v6q-1 8-9 8t-9-8z", color), line("M47 59h5", QUIET, 1.5)),
        line("M60 57h8", INK, 2.5),
    ]


def spectacles():
    return [eyes(), mirrored(64, circle(53, 61, 8, "none", ink=2.2)), line("M61 60h6", INK, 2)]


def eyepatch():
    return [eyes(), line("M42 48l44 18", INK, 2.2), ellipse(74, 62, 7.5, 7, INK)]


def domino(color):
    return mirrored(64, inked("M64 56q-14-8-27-6 0 20 16 20 7 0 11-6z", color), ellipse(53, 61, 4.6, 2.8, WHITE))


def mouth():
    return line("M57 79q8 3 14-2", INK, 2.2)


def lips():
    return path("M56 78q5-5 8-2 3-3 8 2-8 8-16 0z", "#c4263b")


def moustache(color):
    return mirrored(64, inked("M64 73q-8-4-17 6 11 3 17-2z", color))


def beard(color):
    return [inked("M41 64q0 36 23 36t23-36q-6 12-23 8-17 4-23-8z", color), line("M58 81h12", INK, 2.2)]


def cigar():
    return [mouth(), line("M68 79l18 5", INK, 7), line("M68 79l18 5", WOOD, 4), circle(87, 84, 2.4, ORANGE)]


def bandana(color):
    return inked("M40 68q24-4 48 0-4 22-24 34-20-12-24-34z", color)


def surgical():
    return [line("M41 64l8 6M87 64l-8 6", WHITE, 1.5), inked("M48 69h32v12q-16 12-32 0z", "#bfe6e0")]


def headset():
    return [
        line("M38 60q-2-40 26-40t26 40", INK, 4),
        line("M38 66q2 16 18 16", INK, 2.5),
        rect(32, 52, 10, 18, STEEL, r=4, ink=2.5),
    ]


def tie(color):
    return [inked("M52 96l12 30 12-30z", CREAM), inked("M61 102h6l2 18-5 8-5-8z", color)]


def dog_collar():
    return [rect(51, 93, 26, 10, INK, r=2), rect(60, 94, 8, 8, WHITE)]


def necklace(color):
    return path("M49 99q15 20 30 0", stroke=color, stroke_width=5, stroke_dasharray="0.1 6", stroke_linecap="round")


def portrait(ground, skin, coat, *front, behind=None):
    disc = circle(64, 64, 64, linear(tint(ground, 0.15), shade(ground, 0.3)))
    head = path(
        "M41 56q0-27 23-27t23 27q0 35-23 35T41 56z",
        linear((0, skin), (0.68, skin), (0.68, shade(skin, 0.14)), to=(1, 0)),
        ink=2.5,
    )
    body = [inked("M14 132q0-32 36-35h28q36 3 36 35z", coat), inked("M54 84v13q10 10 20 0V84z", shade(skin, 0.2))]
    ears = mirrored(64, ellipse(40, 62, 4, 6, skin, ink=2.5))
    return [disc, clip(disc, behind, body, ears, head, line("M65 64l2 7h-4", shade(skin, 0.45), 1.8), front)]


def nobody():
    disc = circle(64, 64, 64, linear(SURFACE_LIGHT, SURFACE_DARK))
    figure = [inked("M14 132q0-32 36-35h28q36 3 36 35z", COAL), hood(COAL), ellipse(64, 64, 21, 27, PANEL)]
    return [disc, clip(disc, figure, text(64, 76, "?", 36, NEON))]


def tracker():
    """An eye whose pupil is the crossing of two sights."""
    return [
        circle(64, 64, 64, radial("#124a48", "#0a1f26")),
        circle(64, 64, 61, "none", stroke=NEON, stroke_width=2.5, opacity=0.6),
        glow(
            3,
            line("M18 64Q64 16 110 64 64 112 18 64z", NEON, 5),
            circle(64, 64, 17, "none", stroke=NEON, stroke_width=4),
        ),
        line("M64 18v14M64 96v14", NEON, 4),
        circle(64, 64, 7, PINK),
    ]


SENDERS = [
    portrait(BLUE, PALE, COAL, eyes(), moustache(GREY), bowler(COAL), tie(ACTION)),
    portrait(VIOLET, TAN, "#7a2238", domino("#7a2238"), lips(), fringe(COAL), behind=mane(COAL)),
    portrait(STEEL, DARK, COAL, spectacles(), mouth(), dog_collar()),
    portrait(ORANGE, TAN, LEAF, eyes(), lips(), headscarf(RED), necklace(GOLD)),
    portrait(PINK, BROWN, CREAM, shades(), mouth(), necklace(GOLD), behind=afro(COAL)),
    portrait(TEAL, PALE, SURFACE, eyes(), fringe(COAL), bandana(COAL), behind=hood(SURFACE)),
    portrait(GREEN, PALE, WOOD, eyes(), beard(GREY), cap(CONCRETE)),
    portrait(RED, "#e6dcd8", COAL, eyepatch(), mouth()),
    portrait(ORANGE, PALE, BLUE, eyes(), lips(), fringe(YELLOW), behind=bob(YELLOW)),
    portrait(YELLOW, BROWN, TEAL, spectacles(), lips(), fringe("#5a3030"), headset(), behind=bob("#5a3030")),
    portrait(GLASS, "#f4e6dc", CREAM, shades("#7a2238"), mouth(), slick(WHITE), tie(COAL)),
    portrait(GREEN, TAN, VIOLET, eyes(), lips(), fringe("#c9573a"), behind=mane("#c9573a")),
    portrait(YELLOW, TAN, RED, eyes(), moustache(COAL), mohawk(RED)),
    portrait(PINK, PALE, COAL, shades(), lips(), fedora(VIOLET), necklace(WHITE), behind=bob(GREY)),
    portrait(RED, BROWN, CREAM, eyes(), cigar(), slick(COAL)),
    portrait(TEAL, TAN, YELLOW, eyes(), beard("#b06a40"), beanie(BLUE)),
    portrait(BLUE, DARK, WHITE, spectacles(), surgical(), slick(GREY)),
    portrait(VIOLET, PALE, CREAM, shades(), beard(WOOD), slick(WOOD), halo_ring()),
    portrait(STEEL, BROWN, COAL, domino(COAL), lips(), fringe(WHITE), necklace(NEON), behind=bob(COAL)),
    nobody(),
]
