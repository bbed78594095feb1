"""A new player's first sight of the city, from across the bay."""
from artkit import *
from artkit.scenery import *

SHORE = 760


def suspension_bridge(left, right):
    color, deck, top = "#3a2248", SHORE - 40, SHORE - 230
    towers_at = (left + (right - left) * 0.25, left + (right - left) * 0.75)

    def cable(x):
        return top + (deck - top - 14) * (
            1 - (1 - min(abs(x - tower) for tower in towers_at) / ((right - left) / 4)) ** 2
        )

    xs = list(steps(left, right + 1, (right - left) / 40))
    return [
        (line([(x, cable(x)), (x, deck)], color, 2) for x in xs),
        line([(x, cable(x)) for x in xs], color, 5),
        rect(left, deck, right - left, 14, color),
        ([rect(x - 9, top - 16, 18, SHORE + 50 - top, color), halo(x, top - 20, 26, RED, 0.9)] for x in towers_at),
        ([halo(x, cable(x), 14, LAMP, 0.7), circle(x, cable(x), 2.2, TEXT)] for x in xs),
    ]


def airliner():
    hull = "M-250-34l60 14H150q70 0 104 30-10 18-90 18H-110q-80-6-140-62z"
    return [
        path("M-10-14l-70-46h26l110 46z", "#5a4a7c"),
        path("M-170-18l-62-92h-34l22 80z", linear(RED, shade(RED))),
        path(hull, linear("#cfc0dc", "#f6c8b4", "#c8707c")),
        line("M-150 8H236", RED, 4, opacity=0.8),
        (rect(x, -9, 7, 9, "#ffe9a8", r=3, stroke="#6a5a8c") for x in steps(-130, 170, 15)),
        path("M196-11q22 3 34 12h-36z", SURFACE_DARK),
        path("M-196-16l-64 18h30l70-12z", "#8a78a8"),
        rect(6, 36, 66, 26, linear("#cfc0dc", "#a8607c"), r=11),
        ellipse(71, 49, 4, 11, SURFACE_DARK),
        path("M70 14L-90 78h-30l84-64z", linear("#b4a2c8", "#7a6498")),
        halo(-108, 78, 30, MONEY, 0.9),
        halo(-250, -110, 26, RED, 0.9),
        poly([(120, 24), (420, 40), (420, 110)], linear((LAMP, 0.5), (LAMP, 0), to=(1, 0))),
        halo(120, 24, 30, WHITE, 0.9),
    ]


place(
    "opening-background",
    dusk(SHORE, seed=7, sun=0.2),
    halo(330, SHORE - 60, 520, "#ffd08a", 0.7),
    circle(330, SHORE - 70, 84, "#ffe6b0"),
    moon(1560, 130, 26),
    towers(SHORE, 20, 90, "#a8527c", seed=2, lit=0, scale=0.5),
    rect(0, SHORE - 28, 700, 30, "#a8527c"),
    water(0, SHORE, WIDTH, HEIGHT - SHORE, seed=7),
    streak(330, SHORE + 8, 260, 230, "#ffd08a", 0.7),
    (
        streak(x, SHORE + 8, 90, 170, color, 0.4)
        for x, color in zip(steps(780, WIDTH, 135), (LAMP, PINK, LAMP, NEON) * 2)
    ),
    suspension_bridge(-40, 720),
    at(660, 0, skyline(SHORE, seed=7, height=370, width=WIDTH - 660)),
    rect(626, SHORE - 8, WIDTH, 16, SURFACE_DARK),
    vignette(),
)

sprite("opening-airplane", (-290, -145, 720, 270), airliner(), pivot=(0, 0))
