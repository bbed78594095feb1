"""The pictures on the screens of the bank and the wedding hall."""
from artkit import *
from fittings import GOLD

WIDE = 696
HEART = "M0 42C-70-4-46-58 0-24C46-58 70-4 0 42Z"


def card(height, color, *art):
    return clip(
        rect(0, 0, WIDE, height, WHITE, r=22),
        rect(0, 0, WIDE, height, linear(color, shade(color, 0.55), to=(1, 1))),
        art,
        rect(1, 1, WIDE - 2, height - 2, "none", r=21, stroke=WHITE, stroke_width=2, opacity=0.16),
    )


# The coin leaves the top line free for the longest name.
def bank_card():
    loop = ellipse(0, 0, 150, 62, "none", stroke=GOLD, stroke_width=1.2)
    engraving = [at(0, 0, loop, rotate=15 * i) for i in range(12)]
    coin = [
        circle(0, 0, 52, linear(tint(GOLD, 0.5), shade(GOLD, 0.2))),
        circle(0, 0, 42, "none", stroke=shade(GOLD, 0.4), stroke_width=3),
        text(0, 22, "$", 66, shade(GOLD, 0.55)),
    ]
    return card(190, "#2c7a62", at(618, 124, group(engraving, opacity=0.3), at(0, 0, coin, scale=0.88)))


def ring(x, y, color):
    return [
        circle(x, y, 58, "none", stroke=INK, stroke_width=24),
        circle(x, y, 58, "none", stroke=linear(tint(color, 0.6), shade(color, 0.2), to=(1, 1)), stroke_width=17),
    ]


def rings():
    return [
        ring(308, 166, GOLD),
        ring(388, 166, GOLD),
        clip(rect(320, 90, 60, 76, WHITE), ring(308, 166, GOLD)),
        at(
            396,
            80,
            poly([(-30, -8), (-16, -26), (16, -26), (30, -8), (0, 26)], linear(WHITE, NEON), ink=4),
            line("M-30-8H30M-10-8 0 26 10-8 0-26z", TEAL, 1.5),
            star(30, -28, 18, 4, WHITE, tips=4),
            rotate=8,
        ),
    ]


def wedding_card():
    hearts = ((80, 92, 0.56, -14), (170, 252, 0.4, 12), (64, 286, 0.28, -8), (206, 76, 0.26, 16))
    return card(
        340,
        "#a8407a",
        circle(348, 170, 255, radial((LAMP, 0.5), (LAMP, 0))),
        mirrored(
            348, [at(x, y, path(HEART, PINK, opacity=0.55), scale=size, rotate=turn) for x, y, size, turn in hearts]
        ),
        # On whole pixels, or the cut in the ring shows.
        at(-70.4, -9.6, rings(), scale=1.2),
    )


sprite("BankCard", (WIDE, 190), bank_card(), resolution=1.25)
sprite("WeddingRings", (WIDE, 340), wedding_card(), resolution=1.25)
sprite("PrizeRings", (228, 30, 240, 216), rings(), resolution=2)
sprite("BlossomPetal", (20, 12), ellipse(10, 6, 9, 5, WHITE))
