"""The pieces of the sniper's skyline. A bay is drawn round its window, in which a figure is 336 tall, with its floor at
y = 290. The measures are repeated in Skyline.cpp."""
from collections import namedtuple

from artkit import *
from artkit.scenery import *

PPU = 400
LEFT, TOP, WIDE, TALL = -180, -150, 360, 400
OPENING = (-140, -95, 280, 240)
EDGE, FLANK, CORNICE = 48, 152, 120
# Neighbouring pieces overlap by this much, so that no crack opens between them.
LAP = 6

Style = namedtuple("Style", "wall trim texture dressing")


def bricks(color, left, right):
    rng = dice("bricks", color)
    for row, y in enumerate(range(TOP - 20, TOP + TALL + 20, 20)):
        for x in range(-240 + 30 * (row % 2), 240, 60):
            if left - 60 < x < right and rng.random() < 0.4:
                yield rect(x, y, 60, 20, rng.choice((shade(color, 0.13), tint(color, 0.07))))
            yield rect(x, y, 2, 20, shade(color, 0.22))
        yield rect(left, y, right - left, 2, shade(color, 0.22))


def ashlar(color, left, right):
    for y in range(TOP, TOP + TALL + 1, 80):
        yield [rect(left, y, right - left, 3, shade(color, 0.2)), rect(left, y + 3, right - left, 2, tint(color, 0.14))]


def ribs(color, left, right):
    for x in range(-240, 240, 30):
        yield rect(x, TOP - LAP, 4, TALL + 2 * LAP, shade(color, 0.13))


def lintel(style):
    return [
        poly([(-162, -136), (162, -136), (150, -100), (-150, -100)], style.trim),
        poly([(-20, -144), (20, -144), (14, -96), (-14, -96)], tint(style.trim, 0.25)),
    ]


def chevrons(style):
    return [
        [rect(x, TOP - LAP, 20, TALL + 2 * LAP, tint(style.wall, 0.16)) for x in (-186, 166)],
        [line([(x - 36, 226), (x, 194), (x + 36, 226)], style.trim, 8) for x in (-84, 0, 84)],
    ]


def spandrel(style):
    return [
        rect(LEFT - LAP, 172, WIDE + 2 * LAP, 62, shade(style.wall, 0.3)),
        rect(LEFT - LAP, 168, WIDE + 2 * LAP, 6, style.trim),
    ]


def shutters(style):
    return [
        [rect(x, -100, 26, 246, "#3c6a68"), [rect(x + 4, y, 18, 4, "#27454c") for y in range(-90, 140, 14)]]
        for x in (-174, 148)
    ] + [rect(-166, -122, 332, 16, style.trim)]


def brow(style):
    return [overhang(-160, -108, 320, 16), path("M-166-106v-12Q0-166 166-118v12z", style.trim)]


STYLES = (
    Style("#a8564e", "#e0c4a8", bricks, lintel),
    Style("#5a7c9c", "#b4cadc", ribs, spandrel),
    Style("#c8926a", "#f2d6a4", ashlar, chevrons),
    Style("#76588e", "#c8b4d8", bricks, brow),
    Style("#b86e84", "#f0d8d0", ashlar, shutters),
)


def wall(style, left, right):
    area = rect(left, TOP - LAP, right - left, TALL + 2 * LAP, style.wall)
    return [area, clip(area, list(style.texture(style.wall, left, right)))]


def cooler():
    return [
        rect(34, 168, 104, 72, PANEL, opacity=0.3),
        rect(24, 160, 104, 68, "#c4c0d4", r=5),
        circle(60, 194, 25, SURFACE),
        [at(60, 194, ellipse(0, -11, 6, 12, STEEL), rotate=turn) for turn in (0, 120, 240)],
        [rect(94, y, 26, 4, STEEL) for y in range(174, 218, 10)],
    ]


def flowers():
    rng = dice("flowers")
    return [
        rect(-112, 178, 236, 42, PANEL, opacity=0.3),
        rect(-120, 170, 236, 40, "#7a4434", r=4),
        [
            circle(x, rng.uniform(164, 180), rng.uniform(13, 19), rng.choice((LEAF, GREEN)))
            for x in range(-112, 116, 16)
        ],
        [circle(x, rng.uniform(154, 182), 6, rng.choice((PINK, YELLOW, CREAM))) for x in range(-108, 112, 19)],
    ]


def washing():
    return [
        line("M-150 170Q0 190 150 170", CREAM, 2),
        path("M-110 174l52 4-2 62-50-4z", "#e8e0d0"),
        path("M-34 180h64l16 20-14 10-6-8v42h-56v-42l-6 8-14-10z", "#58a8c8"),
        path("M70 178l44-3 4 62h-17l-8-38-4 40h-17z", "#d0584c"),
    ]


def bay(style, extra):
    x, y, width, height = OPENING
    return [
        cut(
            rect(*OPENING, BLACK),
            wall(style, LEFT - LAP, LEFT + WIDE + LAP),
            style.dressing(style),
            rect(x - 8, y - 8, width + 16, height + 16, FRAME),
        ),
        rect(x, y, width, 26, linear((PANEL, 0.4), (PANEL, 0))),
        poly([(x + 16, y), (x + 58, y), (x, y + 84), (x, y + 24)], WHITE, opacity=0.1),
        overhang(-156, 164, 312, 26),
        rect(-160, 145, 320, 20, style.trim),
        rect(-160, 145, 320, 6, tint(style.trim, 0.45)),
        extra,
    ]


def left_edge(style):
    return [wall(style, 180 - EDGE, 180 + LAP), rect(180 - EDGE, TOP - LAP, 14, TALL + 2 * LAP, SKY[3], opacity=0.5)]


def right_edge(style):
    corner = LEFT + EDGE
    return [
        wall(style, LEFT - LAP, corner),
        rect(
            corner, TOP - LAP, FLANK, TALL + 2 * LAP, linear(shade(style.wall, 0.5), shade(style.wall, 0.62), to=(1, 0))
        ),
        [rect(corner + x, -85, 30, 220, shade(style.wall, 0.78)) for x in (28, 92)],
        rect(corner, 146, FLANK, 12, shade(style.trim, 0.55)),
    ]


def cornice_piece(style, left, right, dim=0):
    """Its foot is at y = 250, as a bay's is."""
    width, trim = right - left, shade(style.trim, dim)
    return [
        rect(left, 250 - CORNICE, width, CORNICE + LAP, shade(style.wall, 0.12 + dim)),
        rect(left, 166, width, 40, shade(style.wall, 0.4 + dim / 2)),
        [rect(x, 166, 22, 30, shade(trim, 0.15)) for x in range(-169, 180, 45) if left <= x <= right - 22],
        rect(left, 250 - CORNICE, width, 38, trim),
        rect(left, 250 - CORNICE, width, 9, mix(trim, SKY[3], 0.7 - dim)),
        rect(left, 228, width, 12, shade(trim, 0.1)),
    ]


def piece(*shapes):
    """It is placed by the lower left corner of its bay."""
    return frame((LEFT - LAP, TOP - LAP, WIDE + 2 * LAP, TALL + 2 * LAP), shapes, pivot=(LEFT, TOP + TALL))


def roof(style):
    corner = LEFT + EDGE
    return [
        piece(cornice_piece(style, 180 - EDGE, 180 + LAP)),
        piece(cornice_piece(style, LEFT - LAP, corner), cornice_piece(style, corner, corner + FLANK, 0.48)),
        piece(cornice_piece(style, LEFT - LAP, 180 + LAP)),
    ]


def storey(style):
    extras = (None, cooler(), washing() if style.texture is bricks else flowers())
    return [piece(left_edge(style)), piece(right_edge(style)), *(piece(bay(style, extra)) for extra in extras)]


def stilts(half, height):
    xs = (-half, -half / 3, half / 3, half)
    return [
        [line([(x, 4), (x, -height)], FRAME, 10) for x in xs],
        [line(f"M{a} 0L{b} {-height}M{b} 0L{a} {-height}", FRAME, 5) for a, b in zip(xs, xs[1:])],
    ]


def sign(words, color, size):
    return [
        stilts(270, 130),
        rect(-345, -350, 690, 230, "#1a1530", r=24),
        neon_line("M-318-324H318V-146H-318z", mix(color, WHITE, 0.15), 7),
        neon_text(0, -235, words, size, color),
    ]


def tank():
    return [
        stilts(110, 140),
        rect(-130, -360, 260, 226, linear("#c8845c", (0.25, "#8a5444"), (1, "#4a2e40"), to=(1, 0)), r=8),
        [rect(x, -360, 3, 226, PANEL, opacity=0.25) for x in range(-104, 130, 26)],
        [rect(-133, y, 266, 8, FRAME) for y in (-310, -240, -176)],
        poly([(-152, -356), (0, -446), (152, -356)], linear("#a87a80", "#3a2c4c", to=(1, 0))),
    ]


def aerials():
    return [
        rect(-320, -190, 250, 196, linear("#8a6a84", (0.1, "#5e4e74"), "#443a5e", to=(1, 0))),
        rect(-334, -208, 278, 22, "#a8889c"),
        rect(-240, -140, 84, 146, FRAME),
        halo(-198, -160, 90, LAMP, 0.7),
        circle(-198, -160, 9, LAMP),
        line("M60 4V-400M10-340h100M24-290h72M60-220L-10 4M60-220L130 4", FRAME, 8),
        halo(60, -408, 48, "#ff4a4a", 0.9),
        circle(60, -408, 9, "#ff9a8a"),
        line("M250 4V-90", FRAME, 14),
        at(250, -120, path("M-84 0a84 46 0 0 0 168 0z", "#b4a8c8"), line("M0 0v-54", FRAME, 6), rotate=-32),
    ]


def room(paper, *things):
    """Its middle stays plain, so that whoever stands there can be made out."""
    return [
        rect(-150, -105, 300, 260, linear(tint(paper, 0.45), paper)),
        [rect(x, -105, 14, 260, WHITE, opacity=0.1) for x in range(-150, 150, 36)],
        rect(-150, 112, 300, 44, shade(paper, 0.2)),
        rect(-150, 108, 300, 6, tint(paper, 0.5)),
        things,
    ]


def drapes(color, width=44):
    folds = [
        line(f"M{-150 + width * share}-105q-2 130 {-width * share * 0.45} 260", shade(color, 0.25), 3)
        for share in (0.4, 0.75)
    ]
    return mirrored(0, path(f"M-150-105h{width + 10}q-2 120 {-width * 0.45} 170l4 90H-150z", color), folds)


def slats(down, color):
    return [rect(-150, y, 300, 11, color if y % 28 else shade(color, 0.08)) for y in range(-98, down, 14)]


def lamp(x):
    return [
        halo(x, 40, 110, WHITE, 0.6),
        rect(x - 3, 50, 6, 110, SURFACE),
        poly([(x - 18, 8), (x + 18, 8), (x + 30, 56), (x - 30, 56)], "#fff6dc"),
    ]


def books(x):
    return [shelf(x, y, 76, 38, (book,)) for y in (-20, 40, 100)]


def plant(x):
    return potted_plant(x, 190, 170)


def bulbs():
    return string_lights(-150, -88, 150, -88, 14, (PINK, NEON, YELLOW))


LIT_ROOMS = (
    room("#f2c47c", picture(62, -44, 60, 48), drapes("#b8484c", 30)),
    room("#f6d8a0", books(-146), lamp(104)),
    room("#a8dcc8", plant(108), clock(-98, -40, 22)),
    room("#f4b8a0", lamp(-106), poster(76, -50, 52, 74, TEAL)),
    room("#f0d090", slats(-66, CREAM), plant(-110)),
    room("#e8b4d0", bulbs(), poster(-130, -36, 52, 74, VIOLET)),
    room("#bcd4f0", books(72), slats(-76, CREAM)),
    room("#f8c888", drapes("#3f8e84"), halo(0, -95, 120, WHITE, 0.6)),
    room("#d8dc9c", picture(-130, -34, 56, 44), lamp(108)),
    room("#f6b070", bulbs(), plant(112), drapes("#7a4a8c", 24)),
)


def unlit(*things):
    return [
        rect(-150, -105, 300, 260, linear("#252048", (0.6, "#3e3064"), (1, "#7a4672"))),
        things,
        poly([(10, -105), (80, -105), (-50, 155), (-120, 155)], WHITE, opacity=0.06),
        poly([(100, -105), (116, -105), (-14, 155), (-30, 155)], WHITE, opacity=0.06),
        rect(-4, -105, 8, 260, FRAME),
        rect(-150, -24, 300, 7, FRAME),
    ]


def cat():
    return [
        path("M40 150q-8-56 22-72l-4-40 16 12h16l16-12-2 40q22 26 12 72z", PANEL),
        line("M44 142q-40 0-32-40", PANEL, 9),
        [ellipse(x, 66, 4, 3, YELLOW) for x in (73, 92)],
    ]


EMPTY_ROOMS = (
    unlit(),
    unlit(drapes("#54406e", 60)),
    unlit(drapes("#6a3a54", 90)),
    unlit(slats(30, "#5e5684")),
    unlit(slats(150, "#524a78")),
    unlit(halo(-60, 110, 190, "#58a8f0", 0.6), drapes("#3a3060", 40)),
    unlit(potted_plant(-80, 190, 170, "#1e2a3c", "#2a2038")),
    unlit(halo(0, 60, 220, SKY[3], 0.5), drapes("#7a4458", 130)),
    unlit(cat(), slats(-50, "#5e5684")),
    unlit(slats(-20, "#6a5a88")),
    unlit(slats(80, "#6a5070")),
    unlit(drapes("#2e4a60", 70)),
    unlit(drapes("#4a3868", 34), slats(-60, "#5e5684")),
    unlit(halo(90, 120, 150, SKY[3], 0.4)),
    unlit(drapes("#403860", 136)),
    unlit(slats(0, "#48587c")),
)

sprite_set("hitman-job-sniper-building-top", None, [each for style in STYLES for each in roof(style)], ppu=PPU)
sprite_set("hitman-job-sniper-building-body", None, [each for style in STYLES for each in storey(style)], ppu=PPU)
with sheet():
    sprite_set("SniperLitRooms", (-146, -101, 292, 252), LIT_ROOMS, pivot=(0, 0), ppu=PPU, resolution=1.2)
    sprite_set("SniperEmptyRooms", (-146, -101, 292, 252), EMPTY_ROOMS, pivot=(0, 0), ppu=PPU, resolution=0.8)

ornaments = [
    tank(),
    sign("KIPPER'S", NEON, 116),
    aerials(),
    sign("FIZZLO", PINK, 140),
    at(0, 0, tank(), scale=0.8),
    sign("HOTEL ORO", ORANGE, 92),
    at(0, 0, aerials(), flip=True),
    sign("WBRK 88", "#9ab4ff", 116),
    [at(x, 0, tank(), scale=0.66) for x in (-120, 130)],
    sign("NOODLES", "#ff6a5a", 108),
    at(0, 0, aerials(), scale=0.8),
]
sprite_set("SniperRoofs", (-360, -460, 720, 466), ornaments, pivot=(0, 0), ppu=PPU, resolution=0.7)

# It lies far behind, so the scope may show it soft.
FAR_WIDTH, FAR_HEIGHT = 2000, 930
sprite(
    "hitman-job-sniper-background",
    (FAR_WIDTH, FAR_HEIGHT),
    rect(0, 0, FAR_WIDTH, FAR_HEIGHT, "#2a2148"),
    dusk(400, seed=8, sun=0.36, width=FAR_WIDTH),
    moon(1190, 150, 24),
    towers(FAR_HEIGHT, 560, 690, "#9a5480", 4, 0.04, 0.5, FAR_WIDTH),
    rect(0, 280, FAR_WIDTH, 650, linear(("#f08a6c", 0), (0.25, "#f08a6c", 0.6), ("#f08a6c", 0.6))),
    towers(FAR_HEIGHT, 440, 620, "#5e3a6e", 5, 0.16, 0.55, FAR_WIDTH),
    rect(0, 380, FAR_WIDTH, 550, linear(("#1c1838", 0), ("#1c1838", 0.9))),
    ppu=70,
)
