"""The roulette table from above: its felt, its wheel and its chips."""
from artkit import *
from artkit.scenery import *
from decor import *

# Clockwise from the top.
POCKETS = (
    "0 28 9 26 30 11 7 20 32 17 5 22 34 15 3 24 36 13 1 00 27 10 25 29 12 8 19 31 18 6 21 33 16 4 23 35 14 2".split()
)
POCKET_COLORS = {
    number: ROULETTE_GREEN if int(number) == 0 else (ROULETTE_RED, INK)[i % 2] for i, number in enumerate(POCKETS)
}

CHIPS = (
    ("100", "#ece6dc"),
    ("500", "#e8bc20"),
    ("1K", "#d03030"),
    ("2K", "#3468d0"),
    ("5K", "#858598"),
    ("10K", "#ee7f22"),
    ("15K", "#2a2738"),
    ("20K", "#f272ac"),
    ("25K", "#8645c8"),
    ("50K", "#86502e"),
)

WHEEL, WHEEL_SCALE = (168, 496), 0.6
# The lower left corner of the number 1, and the size of its square: no smaller than a fingertip on a phone.
LEFT, BOTTOM, CELL, ROW, BAND = 440, 549, 102, 103, 102


def spot(x, y, width, height, label="", size=34):
    return [
        rect(x, y, width, height, "none", stroke=CREAM, stroke_width=2.5),
        text(x + width / 2, y + height / 2 + size * 0.34, label, size),
    ]


def number_spot(x, y, height, number):
    return [
        rect(x + 8, y + height / 2 - 36, CELL - 16, 72, POCKET_COLORS[number], r=32),
        spot(x, y, CELL, height, number, 38),
    ]


@drawing
def layout():
    yield rect(LEFT - CELL, BOTTOM - 3 * ROW, 14 * CELL, 3 * ROW, PANEL, opacity=0.14)
    yield number_spot(LEFT - CELL, BOTTOM - 3 * ROW, 1.5 * ROW, "00"), number_spot(
        LEFT - CELL, BOTTOM - 1.5 * ROW, 1.5 * ROW, "0"
    )
    for i in range(36):
        yield number_spot(LEFT + i // 3 * CELL, BOTTOM - (i % 3 + 1) * ROW, ROW, str(i + 1))
    for i in range(3):
        yield spot(LEFT + 12 * CELL, BOTTOM - (i + 1) * ROW, CELL, ROW, "2:1")
        yield spot(LEFT + 4 * i * CELL, BOTTOM, 4 * CELL, BAND, f"{12 * i + 1} – {12 * i + 12}", 38)
    # The words for even and odd are texts.
    for i, label in enumerate(("1 – 18", "", "", "", "", "19 – 36")):
        yield spot(LEFT + 2 * i * CELL, BOTTOM + BAND, 2 * CELL, BAND, label)
    for i, color in ((5, ROULETTE_RED), (7, INK)):
        yield at(
            LEFT + i * CELL, BOTTOM + 1.5 * BAND, path("M-60 0L0-32 60 0 0 32z", color, stroke=CREAM, stroke_width=2)
        )


def bowl():
    studs = (at(0, 0, path("M0-224l5 9-5 9-5-9z", tint(BRASS)), rotate=45 * i + 22) for i in range(8))
    return [
        blur(12, circle(6, 14, 272, PANEL, opacity=0.6)),
        circle(0, 0, 270, linear(tint(MAHOGANY, 0.2), shade(MAHOGANY), to=(1, 1)), ink=4),
        circle(0, 0, 247, radial((0.8, "#b07848"), (0.93, "#8a5238"), (1, "#3a1a1c")), stroke=BRASS, stroke_width=4),
        studs,
        line("M-226-128A260 260 0 0 1-70-250", WHITE, 7, opacity=0.25),
    ]


def wheel():
    span = 360 / len(POCKETS)
    pockets = (
        at(
            0,
            0,
            wedge(162, 204, span, color, stroke=BRASS, stroke_width=1.2),
            wedge(122, 162, span, shade(color, 0.2), stroke=BRASS, stroke_width=2.2),
            text(0, -177, number, 22),
            rotate=span * i,
        )
        for i, (number, color) in enumerate(POCKET_COLORS.items())
    )
    arms = (
        at(
            0,
            0,
            line("M0 0V-76", INK, 13),
            line("M0 0V-76", tint(BRASS), 8),
            circle(0, -80, 11, gilt(), ink=2.5),
            rotate=90 * i,
        )
        for i in range(4)
    )
    return [
        circle(0, 0, 207, BRASS, ink=2),
        pockets,
        circle(0, 0, 121, radial("#c88c54", MAHOGANY)),
        sunburst(0, 0, 120, NIGHT, 0.18, 8),
        arms,
        circle(0, 0, 28, gilt(), ink=2.5),
        circle(0, 0, 12, tint(BRASS, 0.7)),
    ]


def chip(label, color):
    marks = BLUE if label == "100" else WHITE
    return [
        circle(1, 5, 48, PANEL, opacity=0.45),
        circle(0, 0, 47, color),
        (at(0, 0, wedge(36, 47, 22, marks), rotate=60 * i) for i in range(6)),
        circle(0, 0, 47, "none", ink=3),
        circle(0, 0, 32, TEXT, stroke=shade(color), stroke_width=3),
        text(0, 10, label, 28, INK),
    ]


place(
    "casino-roulette-table",
    rect(0, 0, WIDTH, HEIGHT, radial(tint(FELT, 0.13), FELT, shade(FELT, 0.45), center=(0.55, 0.42), radius=0.75)),
    rect(0, 0, WIDTH, HEIGHT, pattern(8, 8, rect(0, 0, 4, 4, PANEL), rect(4, 4, 4, 4, PANEL)), opacity=0.05),
    rect(0, 0, WIDTH, 104, linear(NIGHT, MAHOGANY)),
    rect(0, 104, WIDTH, 6, gilt()),
    overhang(0, 110, WIDTH),
    group(
        text(1052, 198, "THE GILDED FERN", 46, BRASS, spacing=10),
        [fern(1052 + side * 300, 184, 110, turn=side * 90) for side in (-1, 1)],
        opacity=0.6,
    ),
    rect(0, 796, WIDTH, 204, linear(tint(MAHOGANY, 0.08), shade(MAHOGANY, 0.55))),
    rect(0, 790, WIDTH, 8, gilt()),
    rect(28, 826, 1150, 144, PANEL, r=72, opacity=0.55),
    at(*WHEEL, bowl(), scale=WHEEL_SCALE),
    vignette(0.3),
)

with sheet():
    sprite_set(
        "casino-roulette-props",
        None,
        [
            frame((-210, -210, 420, 420), wheel()),
            frame(
                (-15, -15, 30, 30),
                circle(0, 0, 11.5, radial(WHITE, WHITE, QUIET, center=(0.4, 0.35), radius=0.7), ink=1.5),
            ),
            frame((330, 232, 1444, 529), layout(), pivot=(WIDTH / 2, HEIGHT / 2)),
        ],
        resolution=1.5,
    )
    sprite_set("casino-chips", (-54, -54, 108, 108), [chip(*kind) for kind in CHIPS], resolution=1.5)

# A crowned ring, which leaves the number in it readable.
sprite(
    "casino-roulette-winner",
    (-70, -110, 140, 180),
    [circle(0, 0, 50, "none", stroke=color, stroke_width=width) for color, width in ((INK, 19), (REWARD, 11))],
    path("M-30,-52 L-38,-92 L-16,-74 L0,-102 L16,-74 L38,-92 L30,-52Z", linear(LAMP, REWARD), ink=4),
    pivot=(0, 0),
    resolution=1.5,
)
sprite(
    "casino-roulette-rays",
    (-130, -130, 260, 260),
    [
        at(0, 0, poly([(-6, -56), (-14, -126), (14, -126), (6, -56)], linear((LAMP, 0), (LAMP, 0.8))), rotate=turn)
        for turn in range(0, 360, 30)
    ],
)
