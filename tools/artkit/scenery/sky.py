"""The far distance: the dusk, the skyline and the water."""
from .. import *
from .light import halo, streak
from .stage import WIDTH, dice, steps

WINDOW_LIGHTS = ("#ffd58a", "#ffd58a", "#ffe9bd", "#ffb469", "#9fe8e0")


def cloud(x, y, width, color="#e58a8a", opacity=0.3):
    rng = dice(x, y)
    bars = [
        rect(x + width * rng.uniform(0, 1 - share), y + 11 * row, width * share, 14, color, r=7)
        for row, share in enumerate((0.4, 1, 0.65))
    ]
    return group(bars, rect(x + width * 0.1, y + 22, width * 0.8, 3, tint(color, 0.5), r=1.5), opacity=opacity)


def moon(x, y, radius=34):
    return [
        halo(x, y, radius * 5, "#e9d8ff", 0.3),
        circle(x, y, radius, "#fdf1dc"),
        (
            circle(x + dx * radius, y + dy * radius, r * radius, "#e6d3c6")
            for dx, dy, r in ((-0.3, -0.25, 0.22), (0.35, 0.1, 0.15), (-0.05, 0.5, 0.12))
        ),
    ]


@drawing
def dusk(horizon=700, seed=0, sun=0.3, width=WIDTH, colors=SKY):
    """The sky down to the horizon. `sun` is how far across the afterglow is."""
    rng = dice("dusk", seed)
    yield rect(0, 0, width, horizon + 2, linear(*zip((0, 0.4, 0.72, 0.96), colors)))
    yield clip(rect(0, 0, width, horizon, WHITE), halo(width * sun, horizon * 0.9, 800, colors[3], 0.6, 0.5))
    for _ in range(int(width / 16)):
        height = rng.random() ** 1.5
        yield circle(
            rng.uniform(0, width),
            height * horizon * 0.42,
            rng.choice((0.9, 1.1, 1.4, 2)),
            WHITE,
            opacity=0.8 - 0.65 * height,
        )
    for x in steps(-80, width, 300):
        height = rng.uniform(0.18, 0.55)
        yield cloud(x + rng.uniform(-60, 60), horizon * height, rng.uniform(200, 380), opacity=0.04 + height * 0.5)


def _crown(rng, x, top, width, color):
    middle = x + width / 2
    mast = [rect(middle - 1.5, top - 66, 3, 50, color), halo(middle, top - 66, 11, "#ff5a5a", 0.9)]
    return rng.choice(
        (
            [rect(x + width * 0.2, top - 20, width * 0.6, 21, color), mast],
            [
                rect(x + width * 0.12, top - 16, width * 0.76, 17, color),
                rect(x + width * 0.3, top - 34, width * 0.4, 19, color),
            ],
            poly([(x, top + 1), (x + width, top + 1), (x + width, top - 30)], color),
            path(f"M{x + 14} {top + 1}v-30l13-9 13 9v30h-4v-9h-18v9z", color),
            poly([(x + width * 0.15, top + 1), (middle, top - width * 0.5), (x + width * 0.85, top + 1)], color),
            rect(x + width * 0.55, top - 10, width * 0.3, 11, color),
            rect(x - 2, top - 4, width + 4, 5, color),
        )
    )


@drawing
def towers(horizon, low, high, color, seed=0, lit=0.2, scale=1, width=WIDTH):
    """One row of the skyline, with roofs between `low` and `high` above the horizon."""
    rng = dice("towers", seed, color)
    x = -30
    while x < width:
        side, top = rng.randint(70, 140) * scale, horizon - rng.uniform(low, high)
        yield [
            rect(x, top, side, horizon - top, color),
            _crown(rng, x, top, side, color),
            rect(x, top, side * 0.16, horizon - top, linear((SKY[3], 0.16), (SKY[3], 0))),
        ]
        pane = rng.choice((6, 7, 13)) * scale
        for row in steps(top + 14, horizon - 14, 20 * scale):
            busy = lit * rng.choice((0.2, 0.6, 2.2))
            for column in steps(x + 11 * scale, x + side - pane - 6, pane + 8 * scale):
                if rng.random() < busy:
                    yield rect(column, row, pane, 9 * scale, rng.choice(WINDOW_LIGHTS), opacity=rng.uniform(0.3, 0.85))
        x += side + rng.randint(-8, 22)


def skyline(horizon=700, seed=0, height=380, width=WIDTH):
    """Three rows of towers, each in front of the haze of the one behind."""

    def haze(color, strength):
        return rect(0, horizon - height * 0.7, width, height * 0.7, linear((color, 0), (color, strength)))

    return [
        towers(horizon, height * 0.45, height, "#8b4c7b", seed, 0.04, 0.7, width),
        haze("#f08a6c", 0.65),
        towers(horizon, height * 0.3, height * 0.78, "#573669", seed, 0.14, 0.85, width),
        haze("#b85a70", 0.45),
        towers(horizon, height * 0.15, height * 0.5, "#332752", seed, 0.22, 1.1, width),
    ]


@drawing
def water(x, y, width, height, seed=0):
    rng = dice("water", seed)
    yield rect(x, y, width, height, linear((0, "#9a5678"), (0.25, "#47356c"), (1, "#1a1a3e")))
    for across in steps(x + 40, x + width, 110):
        yield streak(
            across + rng.uniform(-40, 40),
            y + 4,
            rng.uniform(24, 60),
            height * rng.uniform(0.3, 0.8),
            rng.choice(WINDOW_LIGHTS),
            0.4,
        )
    for _ in range(int(width * height / 3500)):
        depth = rng.random()
        yield rect(
            rng.uniform(x, x + width - 90), y + depth * (height - 3), 25 + 65 * depth, 2.5, "#c79ad0", r=1, opacity=0.16
        )
