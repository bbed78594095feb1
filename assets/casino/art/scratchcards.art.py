"""The scratchcards: the ticket, its foil covers and the pictures under them."""
from artkit import *
from decor import *
from symbols import CARD

COVER = (280, 220)
TICKET = (1040, 760)


def foil(width, height):
    """Opaque to its corners, since whatever is clear counts as scratched."""
    sheen = linear("#d8d6e4", "#9d9ab4", "#e6e4ee", "#8b87a6", to=(1, 1))
    stars = pattern(44, 44, star(11, 11, 6, 2.5, WHITE, 4), star(33, 33, 6, 2.5, SURFACE_LIGHT, 4))
    return [
        rect(0, 0, width, height, sheen),
        rect(0, 0, width, height, stars, opacity=0.35),
        at(
            width / 2,
            height / 2,
            circle(0, 0, 66, "#b9b6cc", stroke="#77738f", stroke_width=6),
            fern(0, 46, 96, "#77738f"),
            scale=height / 220,
        ),
    ]


def ticket():
    width, height = TICKET
    paper = rect(4, 4, width - 8, height - 8, linear("#1f9a8c", "#174a68"), r=30)
    return [
        paper,
        clip(paper, sunburst(width / 2, 60, 1100, WHITE, 0.07)),
        rect(4, 4, width - 8, height - 8, "none", r=30, ink=6),
        rect(20, 20, width - 40, height - 40, "none", r=18, stroke=BRASS, stroke_width=5),
        text(
            width / 2, 112, "PENNY DREAMS", 80, gilt(), spacing=5, stroke=INK, stroke_width=12, stroke_linejoin="round"
        ),
        [at(width / 2 + side * 420, 86, CARD[-1](), scale=0.42, rotate=side * 14) for side in (-1, 1)],
    ]


def unscratched():
    covers = (
        [
            at(
                70 + column * 310,
                170 + row * 280,
                foil(*COVER),
                rect(0, 0, *COVER, "none", stroke=BRASS, stroke_width=10),
            )
        ]
        for row in range(2)
        for column in range(3)
    )
    return at(-TICKET[0] / 2, -TICKET[1] / 2, ticket(), covers)


sprite("ScratchcardTicket", TICKET, ticket(), resolution=1.25)
sprite("ScratchcardCover", COVER, foil(*COVER))
sprite(
    "ScratchcardFan",
    (-330, -170, 660, 340),
    [at(x, y, unscratched(), scale=0.33, rotate=turn) for x, y, turn in ((-125, 8, -12), (125, 8, 12), (0, 0, 0))],
    resolution=1.5,
)
sprite_set("scratchcards-prize-icons", (-110, -110, 220, 220), [symbol() for symbol in CARD], resolution=1.25)
