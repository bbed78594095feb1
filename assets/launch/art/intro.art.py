"""The layers of the intro's chase over the bridge, from far to near."""
from landmarks import *

HORIZON, DECK = 690, 720
SKYLINE_WIDTH, SPAN = 2300, 2000

place("IntroSky", dusk(HORIZON + 40, seed=7, sun=0.5, colors=SUNSET), sun(889, 480, 330))

layer(
    "IntroFarCity",
    (0, 380, SKYLINE_WIDTH, DECK - 370),
    towers(DECK + 10, 90, 240, "#a8487a", 3, 0.05, 0.6, SKYLINE_WIDTH),
    resolution=0.8,
)
layer(
    "IntroNearCity",
    (0, 400, 3000, DECK - 390),
    towers(DECK + 10, 50, 220, "#47245f", 6, 0.3, 0.8, 3000),
    resolution=0.8,
)

# One span, which repeats.
layer(
    "IntroSpan",
    (0, 60, SPAN, DECK - 50),
    span(0, SPAN, 90, DECK, weight=2.2, hangers=20),
    [tower(x, 90, DECK + 10, weight=3) for x in (0, SPAN)],
    resolution=0.8,
)
layer(
    "IntroRoad",
    (0, DECK - 50, SPAN, 260),
    [rect(x, DECK - 44, 9, 46, NIGHT) for x in range(0, SPAN, 100)],
    rect(0, DECK - 48, SPAN, 10, NIGHT),
    rect(0, DECK, SPAN, 210, linear("#59355f", "#1c1730")),
    rect(0, DECK, SPAN, 5, "#ff9a6c"),
    [rect(x, DECK + 132, 300, 7, linear((0, CREAM, 0.8), (1, CREAM, 0), to=(1, 0))) for x in range(0, SPAN, 500)],
    [rect(x * 190 % 1700, DECK + 20 + x * 37 % 150, 280, 2.5, "#ff9a6c", opacity=0.2) for x in range(14)],
    resolution=0.8,
)

sprite(
    "HeadlightBeam",
    (0, -70, 520, 140),
    blur(5, poly([(8, -8), (510, -44), (510, 56), (8, 8)], linear((0, "#fff4dc", 0.75), (1, LAMP, 0), to=(1, 0)))),
    pivot=(0, 0),
    resolution=0.5,
)
