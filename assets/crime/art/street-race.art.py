"""The racers' corner: a dead end under the expressway, with a start line sprayed on it."""
from artkit import *
from artkit.scenery import *

GROUND = 620
DECK = 120
PIER = "#575074"


def expressway():
    girders = [rect(x, DECK + 30, 8, 66, shade(PIER, 0.6)) for x in range(20, 1800, 110)]
    return [
        rect(0, DECK - 40, 1778, 70, linear(tint(PIER, 0.12), PIER)),
        railings(0, DECK - 40, 1778, 46),
        rect(0, DECK + 30, 1778, 66, shade(PIER, 0.42)),
        girders,
        rect(0, DECK + 92, 1778, 12, shade(PIER, 0.65)),
    ]


def pier(x, foot, width):
    top = DECK + 104
    half = width / 2
    return [
        shadow(x, foot, width * 1.8),
        poly(
            [
                (x - half - 60, top),
                (x + half + 60, top),
                (x + half, top + 70),
                (x + half, foot),
                (x - half, foot),
                (x - half, top + 70),
            ],
            linear(tint(PIER, 0.15), shade(PIER, 0.4), to=(1, 0)),
        ),
        overhang(x - half - 40, top, width + 80, 26),
        clip(
            rect(x - half, foot - 64, width, 64, WHITE),
            rect(x - half, foot - 64, width, 64, shade(YELLOW, 0.3)),
            [
                poly([(left, foot), (left + 24, foot), (left + 88, foot - 64), (left + 64, foot - 64)], INK)
                for left in steps(x - half - 64, x + half, 48)
            ],
        ),
    ]


def chequers(corner_at, columns, rows):
    """Every other square of a grid, whose corners `corner_at(column, row)` places."""
    return [
        poly([corner_at(c, r), corner_at(c + 1, r), corner_at(c + 1, r + 1), corner_at(c, r + 1)], CREAM)
        for c in range(columns)
        for r in range(rows)
        if (c + r) % 2
    ]


def start_line():
    def corner_at(column, row):
        depth = (row / 10) ** 1.25
        return 905 + (column - 1.5) * (22 + 34 * depth) + 40 * depth, 670 + 340 * depth

    return group(chequers(corner_at, 3, 10), opacity=0.5)


def banner(x, y):
    flag = [rect(0, 0, 96, 96, INK), chequers(lambda column, row: (column * 24, row * 24), 4, 4)]
    return [
        [line([(x + dx, DECK + 100), (x + dx, y)], INK, 3) for dx in (-330, 330)],
        rect(x - 350, y, 700, 96, "#1a1428"),
        at(x - 350, y, flag),
        at(x + 254, y, flag),
        halo(x, y + 48, 380, PINK, 0.3, 0.35),
        neon_text(x, y + 48, "MIDNIGHT MILE", 56, PINK),
    ]


def burning_barrel(x, y):
    return [
        pool(x, y, 240, ORANGE),
        halo(x, y - 150, 170, ORANGE, 0.55),
        at(
            x,
            y - 112,
            glow(
                6, path("M-34 0 Q-44 -40 -18 -62 Q-16 -40 -4 -36 Q-8 -76 14 -100 Q16 -60 32 -44 Q42 -22 34 0Z", ORANGE)
            ),
            path("M-16 0 Q-18 -26 2 -48 Q22 -22 16 0Z", LAMP),
        ),
        barrel(x, y, BRICK),
    ]


def skid(route):
    return [line(route, INK, 13, opacity=0.3), at(30, 26, line(route, INK, 13, opacity=0.3))]


place(
    "street-race-0",
    dusk(GROUND, seed=63, sun=0.55),
    skyline(GROUND - 60, seed=63, height=300),
    chain_fence(0, GROUND - 90, 1778, 110),
    concrete_wall(0, GROUND - 96, 1778, 96, shade(PIER, 0.15)),
    graffiti(620, GROUND - 30, "NO BRAKES", 50, NEON),
    graffiti(1120, GROUND - 32, "BFC", 58, YELLOW),
    asphalt(GROUND),
    start_line(),
    skid("M960 900 Q1300 800 1800 850"),
    skid("M-20 800 Q380 740 800 790"),
    pier(330, GROUND + 24, 110),
    pier(1430, GROUND + 24, 110),
    expressway(),
    banner(880, 256),
    string_lights(0, 236, 500, 240, 60, (PINK, NEON, LAMP)),
    string_lights(1260, 240, 1778, 236, 60, (NEON, LAMP, PINK)),
    pool(190, 690, 300, NEON, 0.5),
    pool(620, 680, 270, VIOLET, 0.7),
    pool(1190, 680, 270, ORANGE, 0.45),
    pool(1600, 690, 280, PINK, 0.5),
    pool(1330, 850, 380, NEON, 0.4),
    streak(880, 700, 420, 150, PINK, 0.2),
    puddle(1120, 965, 260),
    litter(0, 780, 1778, 12),
    burning_barrel(880, GROUND + 40),
    vignette(0.5),
)

layer("street-race-props", (-10, 200, 150, 800), pier(10, 1010, 130))
