"""Shelves and their stock. A kind of goods is a function (rng, height) -> (width, shapes standing at 0, 0)."""
from .. import *
from .light import halo, overhang, shadow
from .stage import dice

PACKAGING = (RED, ORANGE, TEAL, BLUE, CREAM, YELLOW, GREEN, VIOLET)


def packet(rng, height):
    width, height, color = rng.uniform(0.4, 0.7) * height, height * rng.uniform(0.65, 1), rng.choice(PACKAGING)
    label = rng.choice(
        (
            circle(width * 0.42, -height * 0.5, width * 0.24, tint(color, 0.7)),
            rect(0, -height * 0.7, width, height * 0.26, tint(color, 0.7)),
        )
    )
    return width, [
        rect(0, -height, width, height, color, r=2),
        label,
        rect(width * 0.8, -height, width * 0.2, height, PANEL, opacity=0.2),
    ]


def bottle(rng, height):
    color = rng.choice(("#3f8a5c", "#a8602c", "#7fb6c9", "#8a2f45", ORANGE))
    shapes = [
        path("M0 0v-56q0-10 10-18v-22h10v22q10 8 10 18v56z", color),
        rect(0, -44, 30, 26, CREAM),
        rect(9, -100, 12, 8, YELLOW),
        rect(4, -58, 4, 52, WHITE, opacity=0.3),
    ]
    return height * 0.3, at(0, 0, shapes, scale=(height / 100, height * rng.uniform(0.8, 1) / 100))


def tin(rng, height):
    width, color = height * 0.4, rng.choice(PACKAGING)
    return width, [
        [rect(0, -top, width, height * 0.42, QUIET, r=2), rect(0, 3 - top, width, height * 0.42 - 6, color)]
        for top in (height * 0.42, height * 0.86)[: rng.randint(1, 2)]
    ]


def book(rng, height):
    width, height, color = (
        height * rng.uniform(0.16, 0.3),
        height * rng.uniform(0.7, 1),
        shade(rng.choice(PACKAGING), 0.25),
    )
    return width, [rect(0, -height, width, height, color, r=1), rect(0, -height * 0.8, width, 4, tint(color, 0.5))]


GROCERIES = (packet, packet, bottle, tin)


@drawing
def goods(x, y, width, height=50, kinds=GROCERIES):
    """A row standing on y, in runs of the same article as a shop stacks them."""
    rng = dice(x, y)
    left = x
    while True:
        step, shapes = rng.choice(kinds)(rng, height)
        for _ in range(rng.randint(1, 3)):
            if left + step > x + width:
                return
            yield at(left, y, shapes)
            left += step + 3
        left += rng.uniform(0, 7)


def shelf(x, y, width, height=50, kinds=GROCERIES, color=WOOD):
    """One stocked board, with its top at y."""
    return [
        overhang(x, y + 9, width, 16, 0.3),
        goods(x + 7, y, width - 14, height, kinds),
        rect(x, y, width, 9, color, r=2),
        rect(x, y, width, 3, tint(color), r=1),
    ]


def shelving(x, y, width=300, height=340, rows=4, kinds=GROCERIES, color=WOOD):
    left, top, pitch = x - width / 2, y - height, (height - 40) / rows
    return [
        shadow(x, y, width),
        rect(left, top, width, height, color, r=3),
        rect(left + 10, top + 10, width - 20, height - 36, shade(color, 0.55)),
        overhang(left + 10, top + 10, width - 20, 26),
        rect(left, y - 22, width, 22, shade(color, 0.3)),
        (shelf(left + 8, top + 10 + pitch * (row + 1), width - 16, pitch * 0.7, kinds, color) for row in range(rows)),
    ]


def cooler(x, y, width=170, height=340, color=RED):
    """A lit cabinet of drinks."""
    left, top = x - width / 2, y - height
    return [
        shadow(x, y, width),
        halo(x, y - height / 2, height * 0.7, "#bfefff", 0.3),
        rect(left, top, width, height, linear(color, shade(color, 0.4)), r=8),
        line(f"M{left + 24} {top + 28}q{width / 4 - 12} -20 {width / 2 - 24} -4t{width / 2 - 24} -4", CREAM, 5),
        rect(left + 12, top + 48, width - 24, height - 92, linear("#eafcff", "#9fd0e6"), r=3),
        (
            shelf(left + 12, top + 42 + (height - 96) * row / 4, width - 24, height * 0.14, (bottle,), STEEL)
            for row in range(1, 5)
        ),
        (rect(left + 18, y - vent, width - 36, 3, shade(color, 0.65)) for vent in (30, 22, 14)),
    ]
