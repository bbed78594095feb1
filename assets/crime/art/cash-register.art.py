"""The till, close up. The props are drawn around the mini-game's own origin, a hundred to a unit."""
from artkit import *
from artkit.scenery import *

CASE = "#b9b3c9"
COUNTER = "#2f7d74"


def cigarette_rack(x, y):
    packs = [
        rect(
            x + 14 + 37 * column,
            y + 16 + 66 * row,
            30,
            46,
            (RED, CREAM, BLUE, YELLOW, TEAL)[(column // 2 + row * 2) % 5],
            r=3,
        )
        for row in range(4)
        for column in range(9)
    ]
    return [
        rect(x, y, 354, 276, SURFACE_DARK, r=6),
        packs,
        [rect(x, y + 60 + 66 * row, 354, 8, STEEL) for row in range(4)],
    ]


place(
    "cash-register-backdrop",
    tile_wall(0, 0, WIDTH, HEIGHT, "#8a6a6e", 84),
    rect(0, 640, WIDTH, 360, "#4a3550"),
    rect(0, 628, WIDTH, 18, ORANGE),
    ceiling(56),
    city_window(20, 170, 400, 440, seed=5),
    at(225, 574, neon_text(0, 0, "OPEN", 70, PINK), flip=True),
    at(30, 1060, shelving(0, 0, 220, 220, rows=3), scale=1.7),
    at(590, 1000, cooler(0, 0), scale=1.9),
    cigarette_rack(860, 200),
    [at(1260, y, shelf(0, 0, 280, 56), scale=1.8) for y in (270, 430, 590)],
    at(1040, 150, painted_sign(0, 0, "NO CREDIT", 40)),
    at(1730, 120, security_camera(0, 0, flip=True), scale=1.6),
    rect(0, 0, WIDTH, HEIGHT, "#1c1b42", opacity=0.36),
    [[cone(x, 74, 1000, 260, 800, strength=0.2), rect(x - 140, 56, 280, 18, "#fff6dc", r=9)] for x in (640, 1160)],
    vignette(0.6),
)


def sweets(x, y):
    bars = [
        at(x + 46 * i, y, rect(0, -74, 38, 74, color, r=4), rect(0, -52, 38, 22, CREAM), rotate=-6)
        for i, color in enumerate((RED, RED, YELLOW, YELLOW, BLUE, BLUE, PINK, PINK, GREEN))
    ]
    return [rect(x - 26, y - 96, 460, 116, shade(COUNTER, 0.55), r=8), bars, rect(x - 34, y - 16, 476, 38, STEEL, r=6)]


def desk():
    return [
        rect(-130, 150, 1230, 480, linear(COUNTER, shade(COUNTER, 0.6))),
        rect(-130, 150, 1230, 60, linear((BLACK, 0.4), (BLACK, 0))),
        sweets(-50, 350),
        sweets(-50, 500),
        [rect(x, 230, 250, 400, "none", r=8, stroke=shade(COUNTER, 0.5), stroke_width=7) for x in (490, 790)],
        rect(-160, 126, 1270, 44, linear(CREAM, "#b9ada8"), r=12),
        at(
            560,
            128,
            shadow(0, 0, 130),
            rect(-44, -104, 88, 104, "#cfeeff", r=14, opacity=0.45),
            rect(-36, -112, 72, 14, STEEL, r=5),
            [ellipse(x, y, 14, 6, REWARD) for x, y in ((-18, -10), (12, -10), (-4, -21), (20, -24), (-20, -31))],
            rect(-34, -80, 68, 32, CREAM, r=3),
            text(0, -56, "TIPS", 24, ACTION),
        ),
    ]


def register():
    keys = [
        rect(74 + 30 * column + 9 * row, -2 + 19 * row, 22, 12, ACTION if (row, column) == (2, 2) else CREAM, r=3)
        for row in range(3)
        for column in range(3)
    ]
    return [
        shadow(110, 130, 270),
        rect(24, -78, 16, 60, SURFACE, ink=4),
        rect(-30, -136, 124, 64, SURFACE, r=10, ink=5),
        rect(-18, -124, 100, 40, INK, r=4),
        glow(3, text(32, -92, "0.00", 34, NEON)),
        path("M-8 66V-6Q-8 -24 10 -24H156L222 66Z", linear(tint(CASE), CASE), ink=5),
        keys,
        path("M14 -24V-44Q14 -58 30 -54L50 -46V-24", CREAM, ink=3),
        rect(6, 4, 44, 44, shade(CASE, 0.2), r=6),
        rect(-22, 62, 262, 66, linear(SURFACE_LIGHT, SURFACE), r=8, ink=5),
        circle(110, 96, 9, STEEL, ink=3),
    ]


sprite_set(
    "cash-register-gameplay-props",
    None,
    [
        frame((-130, -44, 260, 76), rect(-120, -36, 240, 58, SURFACE_DARK, r=4, ink=4), pivot=(0, 0)),
        frame(
            (-130, -44, 270, 80),
            rect(-120, -10, 244, 36, linear(STEEL, shade(STEEL)), r=4, ink=4),
            rect(116, -32, 14, 62, SURFACE_LIGHT, r=4, ink=4),
            pivot=(0, 0),
        ),
        frame((-70, -150, 360, 310), register(), pivot=(0, 0)),
        frame((-170, 0, 1290, 630), desk(), pivot=(0, 0)),
    ],
    resolution=1.2,
)

sprite("BloodDrop", (24, 24), circle(12, 12, 10, WHITE))
sprite("LooseCoin", (32, 32), circle(16, 16, 13, REWARD, ink=3), circle(16, 16, 7, tint(REWARD, 0.5)))
sprite(
    "PunchBurst",
    (200, 200),
    star(100, 100, 94, 46, REWARD, tips=9, ink=5),
    star(100, 100, 62, 32, "#fff6dc", tips=9),
    resolution=1.5,
)
