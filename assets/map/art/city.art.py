"""The city map: one drawing, cut into two sprites so that each fits a texture."""
import math

from artkit import *
from artkit.scenery import dice, halo, steps
from districts import cottage, lot
from geography import *
from landmarks import LANDMARKS
from solids import *
from waterfront import afloat, bridges, water

# Pixels to a drawing unit at the closest zoom, on a screen 1080 high.
RESOLUTION = 1.35
STREET, AVENUE_GLOW = "#2a2542", "#ffa860"
PAVING = {"suburb": "#4c5068", "old_town": "#5c4c68", "strip": "#5c4478", "works": "#4c485e", "docks": "#4c485e"}
LOTS = ((-0.19, -0.19), (0.19, -0.19), (-0.19, 0.19), (0.19, 0.19))
HILL_ROAD = smooth(
    (
        (560, 762),
        (420, 745),
        (270, 680),
        (190, 580),
        (270, 490),
        (500, 455),
        (560, 370),
        (420, 315),
        (230, 290),
        (230, 200),
        (420, 130),
        (640, 130),
        (790, -20),
    )
)[:-8]
VILLAS = ((130, 470), (620, 300), (380, 240), (120, 200), (500, 70), (150, 700), (860, 80))
LETTERING = (("BRACKEN HEIGHTS", 330, 395), ("FOLD BAY", 1330, 1960), ("LANTERN PARK", 2150, 445))


@drawing
def streets():
    yield rect(0, 0, WIDTH, HEIGHT, STREET)
    rng = dice("traffic")
    for index in range(-13, 26):
        for route in (
            [point(index + 0.5, -14), point(index + 0.5, 14)],
            [point(-2, index + 0.5), point(26, index + 0.5)],
        ):
            if index % 3 == 0 if route[0][0] > route[1][0] else index % 3 == 1:
                yield line(route, AVENUE_GLOW, 26, opacity=0.3), line(route, AVENUE_GLOW, 10, opacity=0.22)
            yield line(route, LAMP, 1, stroke_dasharray="7 9", opacity=0.35)
            for lane, color in ((-5, "#fff6dc"), (5, "#ff5a5a")):
                gaps = " ".join(f"6 {rng.uniform(14, 190):.0f}" for _ in range(9))
                yield at(0, lane, line(route, color, 2.6, stroke_dasharray=gaps))
    for x, y in blocks().values():
        yield at(
            x, y, flat(0, 0, 0.82, 0.82, PAVING.get(district_at(x, y), "#544e78"), stroke="#7a709c", stroke_width=1.2)
        )
    for x, y in blocks().values():
        yield halo(x, y + DOWN, 62, "#ffc880", 0.42, 0.6)


def ring_road(area, verge):
    """The road that the streets run into, and the strip between it and the area."""

    def band(color, width, **style):
        return poly(area.outline, "none", stroke=color, stroke_width=width, stroke_linejoin="round", **style)

    return [
        band("#7a709c", verge + 46),
        band(STREET, verge + 42),
        band(AVENUE_GLOW, verge + 42, opacity=0.14),
        band(LAMP, verge + 24, stroke_dasharray="7 9", opacity=0.5),
        band("#4c3a46", verge + 21.5),
        band("#7a709c", verge + 3),
        band("#2d5a50", verge),
    ]


@drawing
def greens():
    for area in GREENS:
        yield ring_road(area, 8), poly(area.outline, linear("#24484a", "#2f6050"))
    for level in range(1, 5):
        yield at(-45 * level, -75 * level, poly(HILLS.outline, "#7cb87c", opacity=0.06))
    yield line(HILL_ROAD, "#7a709c", 19), line(HILL_ROAD, "#54404c", 15), line(
        HILL_ROAD, LAMP, 1.2, stroke_dasharray="7 9"
    )
    yield line("M1930 590Q2000 640 2100 630T2290 560 2330 470M1990 480Q2010 560 1960 610", "#b9a0a8", 5, opacity=0.7)
    yield poly(LAKE.outline, linear("#3f6cb0", "#8a68b0"), stroke="#8b80a8", stroke_width=4)


def ceiling_at(x, y):
    """How tall a building may be here without hiding a landmark behind it."""
    gaps = [y - row * DOWN for column, row in LANDMARKS if abs(x - column * ACROSS) < 135 and y > row * DOWN]
    return max(26, min(gaps, default=math.inf) - 70)


def buildings():
    for block, (x, y) in blocks().items():
        if block in LANDMARKS:
            yield y, at(x, y, LANDMARKS[block])
            continue
        for dx, dy in (point(*offset) for offset in LOTS):
            room = min(clearance(x + dx, y + dy), WATER.distance(x + dx, y + dy) - 16)
            if room > 58:
                yield y + dy, at(x + dx, y + dy, lot(district_at(x, y), dice(x, y, dx, dy), ceiling_at(x + dx, y + dy)))
            elif room > 36:
                yield y + dy, tree_at(x + dx, y + dy)
    for x, y in VILLAS:
        yield y, [halo(x, y, 90, LAMP, 0.3, 0.6), at(x, y, cottage(dice(x, y)), scale=1.25)]


def woods():
    rng = dice("woods")
    clearings = (
        [(x, y, 62) for x, y in VILLAS] + [(450, 620, 165), (3150, 265, 250)] + [(x, y + 8, 30) for x, y in HILL_ROAD]
    )
    for row in steps(0, 900, 24):
        for column in steps(0, WIDTH, 34):
            x, y = column + rng.uniform(-15, 15), row + rng.uniform(-10, 10)
            thick = math.sin(x / 67) + math.sin(y / 41 + x / 150) + rng.uniform(-0.7, 0.7) > -0.3
            clear = any(math.hypot(x - a, (y - b) * 1.6) < radius for a, b, radius in clearings) or any(
                abs(x - a) < 190 and -22 < y - b < 30 for _, a, b in LETTERING
            )
            if thick and not clear and min(area.distance(x, y) for area in GREENS) < -10 and LAKE.distance(x, y) > 14:
                yield y, tree_at(x, y, 12)


def promenade():
    for index, (x, y) in enumerate(WATER.outline):
        yield [halo(x, y - 6, 20, LAMP, 0.6), circle(x, y - 6, 1.8, TEXT)] if index % 2 else None


standing = sorted([*buildings(), *woods(), *afloat()], key=lambda thing: thing[0])
CITY = group(
    streets(),
    greens(),
    ring_road(WATER, 40),
    water(),
    promenade(),
    bridges(),
    (shapes for _, shapes in standing),
    (text(x, y, words, 25, "#d8e4ff", spacing=7, opacity=0.5) for words, x, y in LETTERING),
    rect(0, 0, WIDTH, HEIGHT, linear(("#4a1c50", 0.14), ("#2c1c58", 0.12), ("#1c1b62", 0.12), to=(1, 0))),
    rect(0, 0, WIDTH, HEIGHT, radial((0.62, PANEL, 0), (1, PANEL, 0.55), radius=0.74)),
)

# The halves overlap a little, so that no seam opens between them.
OVERLAP = 20
for key, left in (("USAMap1", 0), ("USAMap2", WIDTH / 2 - OVERLAP)):
    sprite(key, (left, 0, WIDTH / 2 + OVERLAP, HEIGHT), CITY, pivot=(0, 0), resolution=RESOLUTION)
