"""The jeweller's case, close up. The props are drawn around the mini-game's own origin, a hundred to a unit."""
from artkit import *
from artkit.scenery import *
from jewels import *

LEFT, RIGHT = -130, 430
# The near edges of the lid and of the floor of the case; the far edges lie so much higher.
LID, BED, DEPTH = 104, 250, 34
LACQUER = "#16233a"
PANE = "#bfeaff"
SHARD_COUNT = 43


def niche(x, color):
    arch = f"M{x - 110} 560V290A110 110 0 0 1 {x + 110} 290V560Z"
    return [
        path(arch, linear("#8a4a8e", "#4a2658"), stroke=GOLD, stroke_width=8),
        halo(x, 370, 170, LAMP, 0.6),
        bust(x, 556, 2.6, color),
        glint(x - 106, 290, 212, 266, 0.1),
        sparkle(x + 52, 400, 16),
        rect(x - 130, 556, 260, 20, linear(tint(GOLD), shade(GOLD)), r=5),
        overhang(x - 124, 576, 248, 26),
    ]


def sconce(x):
    return [
        halo(x, 300, 120, LAMP, 0.55),
        rect(x - 4, 320, 8, 70, GOLD, r=4),
        circle(x, 392, 10, shade(GOLD, 0.2)),
        poly([(x - 14, 270), (x + 14, 270), (x + 26, 324), (x - 26, 324)], linear("#fff6dc", LAMP)),
    ]


def panelling():
    panels = [
        [
            rect(x, 690, 250, 330, linear("#2a4068", LACQUER), r=6, stroke=shade(GOLD, 0.35), stroke_width=4),
            rect(x + 22, 712, 206, 300, "none", r=4, stroke=INK, stroke_width=3, opacity=0.4),
        ]
        for x in range(-70, WIDTH, 300)
    ]
    return [
        rect(0, 636, WIDTH, 364, linear("#24375a", LACQUER)),
        panels,
        overhang(0, 646, WIDTH, 36),
        rect(0, 626, WIDTH, 20, linear(tint(GOLD), shade(GOLD))),
    ]


place(
    "jewelry-case-backdrop",
    papered_wall(0, 0, WIDTH, HEIGHT, "#6a2a4a"),
    panelling(),
    ceiling(56),
    [niche(x, color) for x, color in zip((220, 900, 1240, 1580), STONES)],
    [sconce(x) for x in (1070, 1410)],
    glow(5, text(1240, 140, "AURELIAN & SONS", 52, GOLD, spacing=8)),
    at(1740, 110, security_camera(0, 0, flip=True), scale=1.6),
    at(190, 1090, potted_plant(0, 0, pot=GOLD), scale=2.3),
    rect(0, 0, WIDTH, HEIGHT, "#1c1b42", opacity=0.25),
    [cone(x, 56, 1000, 60, 620, strength=0.24) for x in (620, 1060)],
    vignette(0.6),
)


def around(x, y, width, height, *shapes):
    return frame((x, y, width, height), shapes, pivot=(0, 0))


def clamp(x):
    """What holds a corner of the glass."""
    return around(x - 20, BED - 44, 40, 50, rect(x - 9, BED - 34, 18, 36, linear(tint(GOLD), shade(GOLD)), r=5, ink=4))


def shard(index):
    rng = dice("shard", index)
    corners = [
        (rng.uniform(-26, -8), rng.uniform(4, 14)),
        (rng.uniform(8, 26), rng.uniform(0, 14)),
        (rng.uniform(-14, 14), rng.uniform(-26, -10)),
    ]
    return frame((-30, -30, 60, 60), poly(corners, PANE, fill_opacity=0.7, stroke=WHITE, stroke_width=2))


def slab(y, fill, **style):
    return poly([(LEFT, y), (LEFT + 20, y - DEPTH), (RIGHT + 20, y - DEPTH), (RIGHT, y)], fill, **style)


CASE_BOX = (LEFT - 20, LID - DEPTH - 12, RIGHT - LEFT + 60, BED - LID + DEPTH + 24)
WIDTH_OF_CASE = RIGHT - LEFT

# Where each piece lies, in the order in which they go: those under the robber's hand last longest.
STANDS = [(x, BED - 22) for x in (150, 370, 260, 40, -70)]
LOOSE = [(x, BED - 4) for x in (95, 205, 400, 315, -105, -15, 60)]


def stand(x, y):
    neck = "M-12 -78H12V-60Q36 -54 38 -40Q22 -20 16 0H-16Q-22 -20 -38 -40Q-36 -54 -12 -60Z"
    return at(x, y, path(neck, linear(CREAM, shade(CREAM, 0.45), to=(1, 0)), ink=2), scale=1.3)


def necklace(x, y, color):
    chain = "M-17 -58Q-16 -30 0 -29Q16 -30 17 -58"
    return at(
        x,
        y,
        line(chain, INK, 7),
        line(chain, GOLD, 4),
        outlined(gem(0, -24, 24, color), width=1.2),
        sparkle(12, -34, 9),
        scale=1.3,
    )


def whole_glass():
    edge = dict(stroke=WHITE, stroke_width=4, stroke_linejoin="round")
    return [
        poly(
            [(RIGHT, LID), (RIGHT + 20, LID - DEPTH), (RIGHT + 20, BED - DEPTH), (RIGHT, BED)],
            PANE,
            fill_opacity=0.3,
            **edge,
        ),
        slab(LID, linear((WHITE, 0.7), (PANE, 0.4), (WHITE, 0.65), to=(1, 0)), **edge),
        [line([(x, LID - 6), (x + 40, LID - DEPTH + 6)], WHITE, 6) for x in (-40, -14, 270)],
        rect(LEFT, LID, WIDTH_OF_CASE, BED - LID, PANE, fill_opacity=0.16, **edge),
        glint(LEFT, LID, WIDTH_OF_CASE, BED - LID, 0.28),
    ]


def wreck():
    """Teeth of glass, low where the arm goes in and taller away from the blow."""
    rng = dice("wreck")
    count = 19
    heights = [
        (14 + 130 * (i / count) ** 3) * rng.uniform(0.8, 1.3) + 16 if i % 2 else 5 + i * i / 8 for i in range(count)
    ]
    teeth = [
        (LEFT + WIDTH_OF_CASE * (i + rng.uniform(-0.3, 0.3) * (i > 0)) / count, BED - up)
        for i, up in enumerate(heights)
    ]
    outline = [(LEFT, BED), *teeth, (RIGHT, LID), (RIGHT, BED)]
    crumbs = [
        at(
            rng.uniform(LEFT, RIGHT),
            BED + rng.uniform(-24, 6),
            poly([(-9, 4), (10, 2), (0, -9)], WHITE, opacity=0.8),
            rotate=rng.uniform(0, 360),
        )
        for _ in range(26)
    ]
    cracks = f"M{RIGHT - 70},{BED} l18,-34 l-10,-22 m10,22 l34,-20 l8,-40 M{RIGHT - 170},{BED} l12,-26"
    return [poly(outline, PANE, fill_opacity=0.42, stroke=WHITE, stroke_width=3.5), line(cracks, WHITE, 2), crumbs]


sprite_set(
    "jewelry-store-gameplay-props",
    None,
    [
        around(*CASE_BOX, line([(LEFT, BED - 3), (RIGHT, BED - 3)], GOLD, 6)),
        around(
            *CASE_BOX,
            slab(BED, "#8a2f5a", ink=4),
            halo(150, 200, 290, LAMP, 0.4, 0.3),
            [stand(x, y) for x, y in STANDS],
        ),
        around(*CASE_BOX, whole_glass()),
        *map(shard, range(SHARD_COUNT)),
        around(
            LEFT - 40,
            BED - 10,
            WIDTH_OF_CASE + 100,
            400,
            rect(LEFT, BED, WIDTH_OF_CASE + 20, 400, linear(tint(LACQUER, 0.1), INK), ink=5),
            rect(LEFT + 40, BED + 66, WIDTH_OF_CASE - 60, 230, "none", stroke=GOLD, stroke_width=5),
            glow(6, gem(160, BED + 170, 110)),
            rect(LEFT - 24, BED - 2, WIDTH_OF_CASE + 66, 30, linear(tint(GOLD), shade(GOLD)), r=8, ink=5),
        ),
        clamp(LEFT),
        clamp(RIGHT),
    ],
    resolution=1.2,
)

with sheet():
    sprite("jewelry-case-wreck", CASE_BOX, wreck(), pivot=(0, 0), resolution=1.2)
    necklaces = [necklace(x, y, STONES[i % len(STONES)]) for i, (x, y) in enumerate(STANDS)]
    stones = [outlined(gem(x, y - 14, 38, STONES[-i % len(STONES)]), width=1) for i, (x, y) in enumerate(LOOSE)]
    pieces = [piece for pair in zip(necklaces, stones) for piece in pair] + stones[len(necklaces) :]
    sprite_set("jewelry-exhibits", CASE_BOX, pieces, pivot=(0, 0), resolution=1.3)
