"""The wedding hall: an all-night chapel among cherry trees, with the divorce lawyer conveniently next door."""
import math

from artkit import *
from artkit.scenery import *
from fittings import GOLD

GROUND = 730
NAVE = 1090
BOARDS = "#e6d6dc"
ROOF = "#a8527f"
BLOSSOM = "#e88bb0"
CARPET = "#b8305c"
HEART = "M0 42C-70-4-46-58 0-24C46-58 70-4 0 42Z"
STAINS = (PINK, "#ffd27a", "#b888ff", NEON)


def clapboard(outline):
    boards = pattern(40, 20, rect(0, 17, 40, 3, shade(BOARDS, 0.5), opacity=0.35))
    return [path(outline, linear(shade(BOARDS, 0.34), shade(BOARDS, 0.06))), path(outline, boards)]


def lancet(x, y, width, height):
    half = width / 2
    return (
        f"M{x - half} {y}V{y - height + width}Q{x - half} {y - height + half * 0.6} {x} {y - height}"
        f"Q{x + half} {y - height + half * 0.6} {x + half} {y - height + width}V{y}Z"
    )


def stained_window(x, y, width=72, height=200):
    rng = dice("glass", x)
    outline = lancet(x, y, width, height)
    panes = [
        poly(
            [(px, py - 26), (px + 18, py), (px, py + 26), (px - 18, py)],
            tint(rng.choice(STAINS), 0.3),
            stroke=ROOF,
            stroke_width=2,
        )
        for row, py in enumerate(steps(y - height, y + 26, 26))
        for px in steps(x - 54 + 18 * (row % 2), x + 55, 36)
    ]
    return [
        halo(x, y - height / 2, 150, PINK, 0.3),
        clip(path(outline, WHITE), panes, halo(x, y - 70, 80, WHITE, 0.6)),
        path(outline, stroke=CREAM, stroke_width=9),
        rect(x - width / 2 - 12, y, width + 24, 12, CREAM, r=3),
    ]


def rose_window(x, y, radius):
    petals = [
        at(0, 0, ellipse(0, -radius * 0.58, radius * 0.2, radius * 0.36, tint(STAINS[i % 4], 0.3)), rotate=45 * i)
        for i in range(8)
    ]
    return at(
        x,
        y,
        halo(0, 0, radius * 2.6, PINK, 0.4),
        circle(0, 0, radius, shade(ROOF, 0.3), stroke=CREAM, stroke_width=9),
        petals,
        circle(0, 0, radius * 0.18, LAMP),
    )


def flowers(points, seed):
    rng = dice("flowers", seed)

    def near(x, y):
        return x + rng.uniform(-13, 13), y + rng.uniform(-13, 13)

    def bloom(x, y):
        color, radius = rng.choice((WHITE, BLOSSOM, PINK, CREAM)), rng.uniform(7, 11)
        return [circle(x, y, radius, shade(color, 0.14)), circle(x - 1.5, y - 2, radius * 0.62, color)]

    return [
        [circle(*near(*point), 14, rng.choice((LEAF, tint(LEAF, 0.15)))) for point in points * 2],
        [bloom(*near(*point)) for point in points],
    ]


def doorway():
    outline = f"M{NAVE - 88} 700V500a88 88 0 0 1 176 0V700Z"
    arch = [(NAVE + 108 * math.cos(a), 500 - 108 * math.sin(a)) for a in steps(0, math.pi, 0.11)]
    posts = [(NAVE + side * 108, y) for side in (-1, 1) for y in steps(506, 690, 13)]
    pews = [
        rect(NAVE + side * (34 + 9 * i) - 40 * (side < 0), 612 + 22 * i, 40, 30, shade(WOOD, 0.08 * i), r=5)
        for side in (-1, 1)
        for i in range(3)
    ]
    return [
        clip(
            path(outline, WHITE),
            rect(NAVE - 90, 400, 180, 300, linear("#fff1cc", "#ffc98a")),
            rect(NAVE - 90, 622, 180, 80, "#d9a06c"),
            at(NAVE, 500, path(HEART, PINK), scale=0.6, opacity=0.75),
            rect(NAVE - 30, 584, 60, 38, WHITE),
            [[rect(NAVE + dx - 2, 562, 4, 22, CREAM), halo(NAVE + dx, 556, 22, WHITE, 1)] for dx in (-20, 20)],
            poly([(NAVE - 20, 622), (NAVE + 20, 622), (NAVE + 56, 700), (NAVE - 56, 700)], CARPET),
            pews,
        ),
        path(outline, stroke=CREAM, stroke_width=12),
        flowers(arch + posts, "arch"),
    ]


def lantern(x, y):
    return at(
        x,
        y,
        halo(0, 0, 100, LAMP, 0.7),
        poly([(-13, -18), (13, -18), (9, 18), (-9, 18)], "#fff4dc", stroke=SURFACE_DARK, stroke_width=3),
        path("M-17-18 0-34 17-18zM-6 18h12l-6 14z", SURFACE_DARK),
    )


def belfry():
    bell = "M-19 15C-11 9-13-19 0-19S11 9 19 15Z"
    return [
        clapboard(f"M{NAVE - 50} 230V112H{NAVE + 50}V230Z"),
        path(f"M{NAVE - 30} 190V150a30 30 0 0 1 60 0V190z", warm_room()),
        at(
            NAVE,
            147,
            circle(0, 17, 5, shade(GOLD, 0.5)),
            path(bell, linear(GOLD, shade(GOLD, 0.4), to=(1, 0))),
            rotate=12,
        ),
        poly([(NAVE - 66, 114), (NAVE, -6), (NAVE + 66, 114)], linear(tint(ROOF, 0.15), shade(ROOF, 0.35), to=(1, 0))),
        rect(NAVE - 68, 108, 136, 10, CREAM, r=3),
    ]


def chapel():
    left, right = NAVE - 190, NAVE + 190
    shingles = pattern(36, 20, path("M0 0q9 20 18 0q9 20 18 0", stroke=shade(ROOF, 0.4), stroke_width=2))
    aisles = [(left - 150, 440), (left - 90, 340), (right + 90, 340), (right + 150, 440)]
    eaves = [(left - 26, 372), (NAVE, 186), (right + 26, 372)]
    return [
        shadow(NAVE, GROUND, 820),
        clapboard(f"M{left - 130} {GROUND}V440H{right + 130}V{GROUND}Z"),
        rect(left - 130, 440, 640, 290, PANEL, opacity=0.16),
        overhang(left - 130, 440, 640, 30),
        poly(aisles, linear(ROOF, shade(ROOF, 0.3))),
        poly(aisles, shingles),
        [stained_window(NAVE + side * 254, 660, 62, 180) for side in (-1, 1)],
        belfry(),
        clapboard(f"M{left} {GROUND}V356L{NAVE} 196L{right} 356V{GROUND}Z"),
        line(eaves, shade(ROOF, 0.2), 28),
        neon_line([(x, y + 6) for x, y in eaves], PINK, 4),
        rose_window(NAVE, 304, 48),
        rect(left - 134, 700, 648, 30, shade(CONCRETE, 0.1)),
        doorway(),
        [lantern(NAVE + side * 158, 520) for side in (-1, 1)],
    ]


def carpet_and_steps():
    return [
        [
            [rect(NAVE - half, y, 2 * half, 17, shade(BOARDS, 0.36)), rect(NAVE - half, y, 2 * half, 6, BOARDS)]
            for half, y in ((130, 700), (150, 717))
        ],
        poly(
            [
                (NAVE - 58, 700),
                (NAVE + 58, 700),
                (NAVE + 66, 734),
                (NAVE + 112, 850),
                (NAVE - 112, 850),
                (NAVE - 66, 734),
            ],
            linear(tint(CARPET, 0.15), CARPET),
        ),
        [rect(NAVE - 62, y, 124, 9, shade(CARPET, 0.3)) for y in (707, 724)],
    ]


@drawing
def petals(x, y, width, depth, count):
    rng = dice("petals", x)
    for _ in range(count):
        color = rng.choice((BLOSSOM, WHITE, PINK))
        yield at(
            x + rng.random() * width,
            y + rng.random() * depth,
            ellipse(0, 0, 5, 2.4, color, opacity=0.8),
            rotate=rng.uniform(-30, 30),
        )


def roadside_sign(x):
    return [
        [rect(x + dx - 6, 380, 12, 330, SURFACE_DARK) for dx in (-110, 110)],
        halo(x, 236, 170, PINK, 0.45),
        at(x, 232, path(HEART, "#3a1430"), scale=1.9),
        at(x, 232, neon_line(HEART, PINK, 3), scale=1.6),
        glow(5, [circle(x + dx, 232, 19, "none", stroke=LAMP, stroke_width=5) for dx in (-13, 13)]),
        marquee(x, 348, "EVER AFTER", 52, "#ffc4dc", "#3a1430"),
    ]


def lawyers_office():
    x, width = 1500, 290
    slats = [rect(x + 26, y, 116, 5, shade(ORANGE, 0.3), opacity=0.5) for y in steps(556, 660, 13)]
    return [
        building(x, 420, width, GROUND - 420, "#54466e"),
        shopfront(x + 26, 550, 116, 116, slats, panes=1),
        door(x + 214, GROUND, 92, 196, SURFACE, glazed=True),
        neon_sign(x + 142, 482, "DUNN & OVER", 28, NEON, width=250),
        air_conditioner(x + 190, 398),
        spill(x + 168, GROUND, 92, 90),
    ]


place(
    "wedding-hall-0",
    dusk(GROUND - 60, seed=14, sun=0.3),
    moon(1420, 190, 36),
    skyline(GROUND - 50, seed=14, height=330),
    lawn(GROUND - 56, GROUND + 4),
    tree(110, GROUND - 30, 470, BLOSSOM),
    tree(690, GROUND - 36, 400, shade(BLOSSOM, 0.15)),
    tree(1470, GROUND - 36, 440, shade(BLOSSOM, 0.15)),
    roadside_sign(410),
    hedge(-10, GROUND - 6, 790),
    railings(-6, GROUND, 780, 96, shade(BOARDS, 0.2)),
    road(850),
    pavement(GROUND, 860, "#77688e"),
    lawyers_office(),
    chapel(),
    string_lights(560, 396, 770, 440, 26, (LAMP, PINK)),
    string_lights(-10, 420, 260, 396, 30, (LAMP, PINK)),
    carpet_and_steps(),
    [flowers([(x + dx, 716) for dx in steps(-54, 55, 12)], x) for x in (NAVE - 254, NAVE + 254)],
    spill(NAVE - 88, 734, 176, 116),
    streak(NAVE, 880, 300, 110, PINK, 0.24),
    puddle(1400, 950, 240),
    petals(820, 738, 540, 108, 70),
    petals(20, 740, 760, 100, 30),
    vignette(0.38),
)

CRACK = "M50 18 40 38 56 50 44 66 48 90"
sprite(
    "IconBrokenHeart", (96, 96), cut(line(CRACK, BLACK, 8), at(48, 46, path(HEART, WHITE), scale=0.98)), resolution=1.5
)


def banner():
    """Hangs before the gable for a pair that has just come out."""
    bunting = [
        poly([(x - 24, 40), (x + 24, 40), (x, 86)], color, ink=3)
        for x, color in zip(range(-225, 226, 50), 4 * (CREAM, "#f0c040", PINK))
    ]
    return [bunting, ribbon(0, 0, 560, 88, "#d83a78")]


sprite("WeddingBanner", (-380, -70, 760, 170), banner(), pivot=(0, 0), resolution=1.5)
