"""The buildings that the map's icons stand at. Each fills a block and is drawn round the origin."""
from artkit import *
from artkit.scenery import dice, halo
from districts import CARGO, containers
from solids import *

MARBLE = "#cdbcb8"
COPPER = "#4fa898"
LAWN = "#37705a"


def forecourt(color="#5c5478", light=LAMP):
    return [flat(0, 0, 0.8, 0.8, color), halo(0, 0, 150, light, 0.45, 0.6)]


def store(words, color, neon, height=36):
    return [
        forecourt(),
        box(0, -0.1, 0.66, 0.46, height, color, lit=0.3),
        on_wall(0, 0.13, 2, rect(-44, -15, 88, 15, linear("#fff0c4", "#eab06a"))),
        trim(0, -0.1, 0.66, 0.46, height, neon),
        sign(0, 0, height + 16, words, neon),
        car(-0.24, 0.3, neon),
    ]


def dealership(words, neon):
    stock = ((u, v) for v in (0.14, 0.3) for u in (-0.32, -0.22, -0.12, -0.02, 0.08, 0.18, 0.28))
    return [
        forecourt(light="#d9f6ff"),
        box(0, -0.2, 0.72, 0.34, 28, "#5f88b4", lit=1, lights=COOL, pitch=12),
        trim(0, -0.2, 0.72, 0.34, 28, neon),
        sign(0, -0.16, 44, words, neon),
        (car(u, v, dice(u, v, words).choice(CARGO), False) for u, v in stock),
    ]


def temple(roof, *crown):
    return [
        forecourt(),
        box(0, -0.04, 0.76, 0.66, 6, MARBLE, lit=0),
        box(0, -0.12, 0.7, 0.44, 44, "#b0968e", 6, lit=0.8, pitch=13),
        crown,
        columns(0, 0.24, 0.4, 36, 6, 6),
        box(0, 0.17, 0.46, 0.16, 5, MARBLE, 42, lit=0),
        gable(0, 0.14, 0.46, 0.22, 47, 18, roof, MARBLE, False),
    ]


def safehouse():
    return [
        forecourt(),
        box(0.02, -0.12, 0.6, 0.44, 59, "#a0525a", lit=0.55),
        drum(0.14, -0.18, 10, 17, WOOD, 62),
        spire(0.14, -0.18, 0.075, 79, 11, WOOD),
        box(-0.2, 0.2, 0.3, 0.22, 22, "#5c6480", lit=0),
        on_wall(-0.2, 0.31, 0, rect(-16, -17, 32, 17, TEAL)),
        tree(0.33, -0.33),
    ]


def mansion():
    wing = (0.24, 0.3, 27, MARBLE, "#4f5c86")
    return [
        halo(0, 0, 190, LAMP, 0.4, 0.6),
        flat(0, 0, 1, 0.86, LAWN, stroke=FOLIAGE[2], stroke_width=7),
        flat(0, 0.26, 0.12, 0.36, "#b9a0a8"),
        house(-0.3, -0.16, *wing, lit=1),
        house(0, -0.14, 0.38, 0.4, 39, MARBLE, "#4f5c86", False, 1),
        house(0.31, -0.16, *wing, lit=1),
        columns(0, 0.09, 0.3, 37, 4),
        pool(-0.3, 0.22, 0.24, 0.15),
        tree(0.4, 0.1, 9),
    ]


def gas_station():
    return [
        forecourt(),
        box(0.05, -0.26, 0.56, 0.22, 24, "#96604e", lit=1),
        car(-0.1, 0.28, YELLOW),
        columns(-0.04, 0.26, 0.42, 24, 3),
        box(-0.04, 0.12, 0.56, 0.32, 6, RED, 24, CREAM, 0),
        sign(0.05, -0.22, 48, "FUEL", RED),
    ]


def hospital():
    cross = path("M-4-12h8v8h8v8h-8v8h-8v-8h-8v-8h8z", "#ff5a5a")
    return [
        forecourt(light="#d9f6ff"),
        box(0, -0.16, 0.72, 0.36, 92, "#b4b4d0", lit=0.7, lights=COOL),
        drum(0.12, -0.16, 24, 2, SURFACE_DARK, 92),
        text(*point(0.12, -0.16, 88), "H", 18, REWARD),
        on_wall(-0.2, -0.02, 104, halo(0, 0, 40, RED, 0.7), circle(0, 0, 16, CREAM), cross),
        box(0, 0.16, 0.5, 0.26, 26, "#b4b4d0", lit=0.9, lights=COOL),
    ]


def police_station():
    return [
        forecourt(light="#6f9cff"),
        box(0, -0.12, 0.68, 0.44, 59, "#4f64a4", lit=0.6),
        trim(0, -0.12, 0.68, 0.44, 59, "#6f9cff"),
        beacon(0.2, -0.24, 59, 50),
        sign(0, 0.04, 74, "B.P.D.", "#6f9cff"),
        (car(u, 0.28, CREAM, False) for u in (-0.3, -0.2, -0.1)),
    ]


def wedding_hall():
    return [
        forecourt(LAWN, PINK),
        tree(-0.3, -0.3),
        tree(0.3, -0.3),
        house(0, -0.1, 0.32, 0.52, 32, CREAM, "#b0608a", False, 1),
        box(0, 0.2, 0.15, 0.15, 66, CREAM, lit=0.9),
        spire(0, 0.2, 0.17, 66, 46, "#b0608a"),
        tree(-0.3, 0.25, 9),
    ]


def casino():
    beams = (
        poly([(0, -120), (lean - 36, -400), (lean + 36, -400)], linear((PINK, 0), (TEXT, 0.4))) for lean in (-130, 110)
    )
    tiers = ((0.78, 0, 36, PINK), (0.56, 36, 48, REWARD), (0.34, 84, 48, PINK))
    return [
        beams,
        halo(0, -30, 260, PINK, 0.45),
        forecourt(light=REWARD),
        (
            [box(0, 0, side, side, height, "#8a3f7c", base, lit=0.9), trim(0, 0, side, side, base + height, neon, 3)]
            for side, base, height, neon in tiers
        ),
        dome(0, 0, 26, 132, REWARD),
        sign(0, 0.3, 60, "CASINO", REWARD, 17),
    ]


def business():
    tiers = ((0.56, 0, 147), (0.42, 147, 81), (0.26, 228, 48))
    return [
        forecourt(),
        (
            [
                box(0, -0.04, side, side, height, "#3f86a4", base, lit=0.6, lights=COOL, pitch=7.5),
                trim(0, -0.04, side, side, base + height, NEON),
            ]
            for side, base, height in tiers
        ),
        spire(0, -0.04, 0.16, 276, 50, NEON),
        beacon(0, -0.04, 326, 20),
    ]


def shooting_range():
    rings = [circle(0, 0, radius, color) for radius, color in ((9, CREAM), (6, RED), (3, CREAM))]
    return [
        forecourt("#7a6454"),
        box(0, -0.34, 0.76, 0.05, 24, "#5a4a4c", lit=0),
        (
            [flat(u, -0.05, 0.012, 0.5, CREAM, opacity=0.5), on_wall(u, -0.3, 14, rings)]
            for u in (-0.27, -0.09, 0.09, 0.27)
        ),
        house(0, 0.27, 0.72, 0.18, 16, WOOD, TEAL),
    ]


def street_race():
    track = "M-170 10C-200-60-90-110-10-80S60-20 130-50 230 30 140 70-130 90-170 10z"
    return [
        halo(0, 0, 260, "#b888ff", 0.3, 0.55),
        line(track, CREAM, 32),
        line(track, RED, 32, stroke_dasharray="12 12", stroke_linecap="butt"),
        line(track, "#38324e", 26),
        line(track, PINK, 2.5, stroke_dasharray="90 260"),
        line(track, NEON, 2.5, stroke_dasharray="0 150 70 130"),
        house(-0.14, 0.12, 0.36, 0.14, 16, STEEL, RED, lit=1),
        (beacon(u, v, 0, 56, TEXT) for u, v in ((-0.7, -0.3), (0.2, -0.9), (-0.4, 0.95))),
    ]


def warehouse():
    return [
        forecourt(),
        (house(u, -0.08, 0.36, 0.6, 28, "#7a7494", "#b8744a", False, 0) for u in (-0.19, 0.19)),
        (on_wall(u, 0.22, 0, rect(-15, -21, 30, 21, "#ffd98a")) for u in (-0.19, 0.19)),
    ]


def port():
    return [
        forecourt(),
        at(*point(-0.18, -0.2), containers(dice(1))),
        at(*point(-0.18, 0.2), containers(dice(2))),
        box(0.22, -0.16, 0.16, 0.16, 64, MARBLE, lit=0),
        box(0.22, -0.16, 0.26, 0.26, 15, BLUE, 64, lit=1, lights=COOL),
        beacon(0.22, -0.16, 79, 22),
    ]


def gang():
    return [
        forecourt(light=MONEY),
        box(0, -0.08, 0.62, 0.52, 48, "#5a4458", lit=0.35, lights=("#9cf0a0", "#ffd98a")),
        box(-0.1, -0.14, 0.26, 0.24, 18, "#5a4458", 48),
        trim(0, -0.08, 0.62, 0.52, 48, MONEY, 1.6),
        (car(u, 0.31, SURFACE_DARK) for u in (-0.26, -0.1)),
    ]


def heist():
    return [
        forecourt(light=RED),
        box(0, -0.04, 0.66, 0.6, 70, "#46425e", lit=0.12),
        box(0, -0.04, 0.44, 0.4, 16, "#46425e", 70, lit=0),
        trim(0, -0.04, 0.66, 0.6, 70, RED),
        on_wall(0, 0.26, 26, circle(0, 0, 19, STEEL), star(0, 0, 14, 3, SURFACE_DARK, 6)),
    ]


# By column and row, as in the map's template.
LANDMARKS = {
    (4, 10): safehouse(),
    (3, 7): mansion(),
    (6, 4): wedding_hall(),
    (7, 9): gas_station(),
    (2, 14): store("AMMO", "#5c6a54", ORANGE),
    (5, 13): store("MART", "#8a4a52", NEON),
    (8, 12): dealership("MOTORS", "#6fc8f0"),
    (3, 17): shooting_range(),
    (7, 17): dealership("MOTO", ORANGE),
    (12, 4): temple(COPPER, drum(0, -0.14, 30, 10, MARBLE, 50), dome(0, -0.14, 28, 60, COPPER)),
    (17, 3): hospital(),
    (21, 3): street_race(),
    (13, 9): police_station(),
    (16, 8): temple(
        "#c79a4a", box(0, -0.16, 0.5, 0.32, 59, "#b0968e", 50, lit=0.6), spire(0, -0.16, 0.32, 109, 30, "#c79a4a")
    ),
    (19, 7): business(),
    (21, 9): casino(),
    (13, 13): store("MODA", "#7a5a94", PINK, 47),
    (16, 12): store("GEMS", "#3f5a84", "#a8ecff", 47),
    (19, 11): heist(),
    (14, 16): gang(),
    (17, 15): warehouse(),
    (20, 16): port(),
}
