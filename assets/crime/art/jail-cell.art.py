"""The cell, seen from inside. The guards' corridor lies behind the bars on the right."""
from artkit import *
from artkit.scenery import *

FLOOR = 730
BARS = 1130
WALL = "#5d6482"
IRON = "#2b2a40"
MOONLIGHT = "#b9c8ff"


def bar(x, top, height, width=13):
    return rect(x - width / 2, top, width, height, linear(tint(STEEL, 0.1), IRON, IRON, to=(1, 0)))


def barred_window(x, y):
    view = clip(
        rect(x, y, 220, 150, WHITE),
        at(
            x,
            y,
            dusk(170, seed=5, width=220),
            moon(160, 48, 20),
            towers(150, 20, 60, SURFACE_DARK, scale=0.4, width=220),
        ),
    )
    shafts = [
        poly(
            [(x + 6 + i * 55, y + 150), (x + 48 + i * 55, y + 150), (x - 60 + i * 110, 960), (x - 146 + i * 110, 960)],
            linear((0.6, MOONLIGHT, 0.16), (1, MOONLIGHT, 0)),
        )
        for i in range(4)
    ]
    return [
        rect(x - 18, y - 18, 256, 186, shade(WALL, 0.45)),
        view,
        [bar(x + i * 55, y, 150, 10) for i in (1, 2, 3)],
        rect(x - 28, y + 150, 276, 18, tint(WALL, 0.15)),
        shafts,
    ]


def tally(x, y, days):
    def mark(day):
        left, top = x + day // 5 % 3 * 52, y + day // 15 * 46
        route = (
            [(left - 5, top + 24), (left + 32, top + 6)]
            if day % 5 == 4
            else [(left + day % 5 * 9, top), (left + day % 5 * 9 + 1, top + 30)]
        )
        return line(route, CREAM, 2.5, opacity=0.55)

    return [mark(day) for day in range(days)]


def cot(x, y, width):
    return [
        shadow(x + width / 2, y + 100, width * 1.15),
        [rect(leg, y + 20, 14, 82, IRON) for leg in (x + 14, x + width - 28)],
        rect(x, y + 26, width, 16, tint(IRON, 0.15), r=4),
        rect(x + 4, y - 8, width - 8, 38, linear("#b7b2c4", "#85809c"), r=14),
        [rect(stripe, y - 8, 5, 38, BLUE, opacity=0.3) for stripe in range(x + 24, x + width - 16, 24)],
        rect(x + 10, y - 36, 110, 34, linear(CREAM, shade(CREAM)), r=16),
        rect(x + 120, y - 14, 96, 74, linear("#a8603e", shade("#a8603e")), r=8),
        rect(x + 120, y + 38, 96, 6, CREAM, opacity=0.5),
    ]


def toilet(x, y):
    steel = linear(tint(STEEL, 0.5), shade(STEEL, 0.2), to=(1, 0))
    return at(
        x,
        y,
        shadow(20, 0, 190),
        rect(-60, -210, 70, 210, steel, r=6),
        rect(-70, -222, 104, 24, tint(STEEL, 0.4), r=8),
        line("M-40 -222 V-246 H-14 V-238", STEEL, 7),
        path("M0 -92 H104 Q100 -40 58 -30 L66 0 H0Z", steel),
        rect(-2, -104, 112, 14, tint(STEEL, 0.5), r=7),
    )


def corridor():
    return [
        tile_wall(BARS, 0, 660, FLOOR, "#a99a72", 56),
        rect(BARS, 470, 660, 200, "#4f6a5c"),
        rect(BARS, 462, 660, 10, shade("#4f6a5c")),
        rect(BARS, 660, 660, FLOOR - 660, linear("#5a5060", "#7a6c70")),
        painted_sign(1515, 250, "B", 44, board=IRON, width=56),
        clock(1680, 262),
        security_camera(1190, 190),
        tube_light(1460, 170, 690, color=LAMP),
    ]


def bars():
    uprights = [bar(x, 120, FLOOR - 116) for x in range(BARS + 44, 1790, 62)]
    rails = [rect(BARS, y, 660, 18, linear(tint(IRON, 0.25), IRON)) for y in (120, 540, FLOOR - 14)]
    lock = [
        rect(1330, 500, 74, 98, linear(tint(IRON, 0.3), IRON), r=6),
        circle(1367, 540, 9, INK),
        rect(1363, 542, 8, 24, INK),
    ]
    return [
        uprights,
        rails,
        bar(1360, 120, FLOOR - 116, 26),
        lock,
        rect(BARS - 22, 60, 40, FLOOR - 54, linear(tint(WALL, 0.2), shade(WALL), to=(1, 0))),
    ]


place(
    "jail-cell-0",
    corridor(),
    brick_wall(0, 0, BARS, FLOOR, WALL),
    rect(0, 500, BARS, FLOOR - 500, "#2f4a5c", opacity=0.6),
    rect(0, 494, BARS, 8, shade(WALL, 0.5)),
    concrete_wall(BARS, 0, 660, 124, shade(WALL, 0.2)),
    concrete_floor(FLOOR, "#4f4a68"),
    ceiling(),
    pipe([(0, 150), (120, 150), (120, 640)]),
    toilet(170, 800),
    poster(380, 330, 96, 134, PINK),
    tally(620, 400, 23),
    spill(BARS, FLOOR, 650, 260, strength=0.26),
    [
        poly([(x - 6, FLOOR), (x + 6, FLOOR), (x * 1.3 - 520, 1000), (x * 1.3 - 544, 1000)], INK, opacity=0.22)
        for x in range(BARS + 44, 1790, 62)
    ],
    cot(610, 762, 430),
    barred_window(760, 180),
    manhole(1280, 910),
    vignette(0.6),
)

layer("jail-cell-props", (BARS - 24, 56, 676, FLOOR - 46), bars())
