"""The back room at each level of the headquarters, and its garage.

The rooms share one plan: from the left the door, the crew's board, the wanted board, the boss's desk, the figures and
the safe, with a table for money in front."""

from artkit import *
from artkit.scenery import *
from colours import *

FLOOR = 730
EXIT, CREW, WANTED, BOSS, FIGURES, SAFE, TABLE = 225, 470, 745, 1020, 1295, 1545, 850
BOARD_TOP, BOARD_WIDTH, BOARD_HEIGHT = 172, 228, 190


def board(x, frame_color, face, *pinned):
    left = x - BOARD_WIDTH / 2
    return [
        rect(left + 7, BOARD_TOP + 8, BOARD_WIDTH, BOARD_HEIGHT, PANEL, opacity=0.35),
        rect(left, BOARD_TOP, BOARD_WIDTH, BOARD_HEIGHT, frame_color, r=5, ink=3),
        rect(left + 10, BOARD_TOP + 10, BOARD_WIDTH - 20, BOARD_HEIGHT - 20, face, r=2),
        at(x, BOARD_TOP + BOARD_HEIGHT / 2, pinned),
    ]


def crew_board(frame_color, face, ranks):
    """A family tree of snapshots, with so many in each rank."""
    rows = [
        [((i - (count - 1) / 2) * 190 / max(count, 3), -54 + row * 150 / len(ranks)) for i in range(count)]
        for row, count in enumerate(ranks)
    ]
    threads = [
        line([spot, min(above, key=lambda boss: abs(boss[0] - spot[0]))], GOLD, 2)
        for above, below in zip(rows, rows[1:])
        for spot in below
    ]
    tones = (JADE, ORANGE, BLUE, PINK, YELLOW)
    photos = [
        [rect(a - 17, b - 18, 34, 39, CREAM), mugshot(a, b - 1, 28, tones[(i + 2 * row) % 5], hat=row == 0)]
        for row, spots in enumerate(rows)
        for i, (a, b) in enumerate(spots)
    ]
    return board(CREW, frame_color, face, threads, photos)


def wanted_board(frame_color, face):
    def bill(x, y, turn, crossed):
        return at(
            x,
            y,
            rect(-30, -46, 60, 92, "#ead9b4"),
            rect(-22, -39, 44, 7, ACTION),
            mugshot(0, -4, 44, "#bfa980", "#4a3838", hat=turn > 0),
            rect(-18, 25, 36, 8, "#4a3838"),
            line("M-22-26L22 20M22-26L-22 20", ACTION, 6) if crossed else None,
            circle(0, -44, 4, RED),
            rotate=turn,
        )

    knife = at(78, -34, path("M0 0l26-32 7 6z", QUIET), line("M30-30l18-22", INK, 9))
    return board(
        WANTED, frame_color, face, bill(-68, -14, -6, True), bill(0, -26, 2, False), bill(68, -8, 7, False), knife
    )


def figures_board(frame_color, face, chalk, lit=False):
    heights = (26, 44, 38, 72, 104)
    return [
        halo(FIGURES, 266, 230, chalk, 0.3) if lit else None,
        board(
            FIGURES,
            frame_color,
            face,
            [rect(-76 + 33 * i, 56 - height, 22, height, chalk, r=2, opacity=0.75) for i, height in enumerate(heights)],
            line("M-88-66V58H92", CREAM, 3, opacity=0.8),
            line("M-70 10l34-20 30 6 34-36 34-26m-20 0h20v20", YELLOW, 4),
        ),
    ]


def boss_chair(color, height, trim=None):
    edge = dict(stroke=trim, stroke_width=6) if trim else {}
    return at(
        BOSS,
        FLOOR + 20,
        line("M0-50v52m-44 14l44-14 44 14", SURFACE_DARK, 10),
        rect(-62, -height, 124, height - 50, linear(tint(color, 0.12), shade(color, 0.3), to=(1, 0)), r=34, **edge),
        [circle(a, b, 3.5, shade(color, 0.5)) for a in (-28, 0, 28) for b in steps(36 - height, -100, 32)],
    )


def bankers_lamp(x, y):
    return at(
        x,
        y,
        halo(0, -36, 120, LAMP, 0.5),
        line("M0-2v-44", GOLD, 5),
        ellipse(0, -3, 20, 5, GOLD),
        path("M-34-40q0-22 20-22h28q20 0 20 22z", "#2f9e6c"),
    )


def boss_desk(color, top, width=320, crest=False):
    y = FLOOR + 60
    return [
        counter(BOSS, y, width, 140, color, top),
        [circle(BOSS, y - 62, 46, ONYX, stroke=GOLD, stroke_width=3), wolf(BOSS, y - 62, 60, GOLD, ONYX)]
        if crest
        else None,
        bankers_lamp(BOSS - width / 2 + 44, y - 140),
        bundle(BOSS + width / 2 - 50, y - 140, 2, ink=1),
    ]


def couch(color):
    """Long enough for somebody to put their feet up."""
    return standing(622, FLOOR + 44, sofa(0, 0, 330, color), size=1.4)


def playing_cards(x, y):
    return [at(x + 14 * i, y, poly([(-12, 0), (-6, -7), (14, -7), (9, 0)], CREAM if i % 2 else RED)) for i in range(3)]


def cable_drum(x, y):
    wood = "#96694c"
    return at(
        x,
        y,
        shadow(0, 0, 260),
        rect(-112, -18, 224, 18, shade(wood, 0.3), r=6),
        rect(-60, -104, 120, 88, linear(shade(wood, 0.2), shade(wood, 0.55), to=(1, 0))),
        [rect(-62, top, 124, 9, SURFACE_DARK, r=4) for top in steps(-84, -24, 11)],
        rect(-140, -120, 280, 20, linear(tint(wood, 0.2), shade(wood, 0.2)), r=6),
    )


def low_table(color, cloth):
    return [table(TABLE, 950, 290, 120, color), rect(TABLE - 138, 826, 276, 7, cloth, r=3)]


def punching_bag(x):
    return [
        line(f"M{x} 60v330", STEEL, 4, stroke_dasharray="9 6"),
        line(f"M{x - 30} 430L{x} 390l30 40", STEEL, 3),
        rect(x - 44, 424, 88, 250, linear("#b04a44", "#5c2834", to=(1, 0)), r=26),
        [rect(x - 44, top, 88, 16, QUIET, opacity=0.6) for top in (520, 546)],
        shadow(x, 860, 110, 0.35),
    ]


def cue_rack(x, y):
    return [
        [line([(x + dx, y - 190), (x + dx, y)], "#d8b078", 5) for dx in (-27, -9, 9, 27)],
        [rect(x - 42, top, 84, 12, INK, r=3) for top in (y - 150, y - 14)],
    ]


def downlights(color):
    return [
        [cone(x, 96, 470, 30, 280, color, 0.3)[:2], rect(x - 20, 82, 40, 14, INK, r=4)] for x in (CREW, WANTED, FIGURES)
    ]


def ingots(x, y, rows=3):
    return [
        path(
            f"M{x + (i - (rows - row - 1) / 2) * 54 - 26} {y - 18 * row}l7-18h38l7 18z",
            linear(tint(REWARD, 0.4), shade(GOLD, 0.1)),
            stroke=shade(GOLD, 0.5),
            stroke_width=1.5,
        )
        for row in range(rows)
        for i in range(rows - row)
    ]


place(
    "gang-room-1",
    brick_wall(0, 0, WIDTH, FLOOR, "#5a4250"),
    metal_wall(0, 0, WIDTH, 140, "#3c4860"),
    overhang(0, 140, WIDTH, 30),
    concrete_floor(FLOOR, "#524c68"),
    ceiling(),
    side_walls(FLOOR, "#40344a"),
    pipe([(130, 146), (1660, 146), (1660, FLOOR)], SURFACE_LIGHT, 16),
    door(EXIT, FLOOR, 140, 330, "#4a6a66"),
    sprayed_wolf(BOSS, 250, 170),
    graffiti(1300, 680, "BRK", 60, PINK),
    crew_board("#7a5a44", "#b98a5c", (1, 2)),
    wanted_board("#7a5a44", "#5c4638"),
    figures_board("#7a5a44", "#27403c", CREAM),
    couch("#6a6a48"),
    rect(560, 640, 44, 34, "#8a5a48", r=4),
    boss_chair("#7a4a3c", 190),
    barrel(BOSS - 110, FLOOR + 60, "#4f6484"),
    barrel(BOSS + 110, FLOOR + 60, "#8a4a48"),
    rect(BOSS - 176, FLOOR - 78, 352, 18, linear("#a8744a", "#6a4638"), r=3),
    bundle(BOSS + 100, FLOOR - 78, 1, ink=1),
    goods(BOSS - 150, FLOOR - 78, 70, 48, (bottle,)),
    carton(1290, FLOOR + 36, 120, 84),
    crate(1270, 950, 120),
    carton(1390, 960, 100, 70),
    puddle(560, 900, 200, BLUE),
    litter(300, 880, 1200, 7),
    cable_drum(TABLE, 950),
    playing_cards(TABLE - 116, 830),
    punching_bag(1730),
    pendant(607, 82, 30, 800, SURFACE_LIGHT),
    pendant(1160, 82, 30, 800, SURFACE_LIGHT),
    pool(SAFE, 790, 240),
    vignette(0.6),
)

place(
    "gang-room-2",
    papered_wall(0, 0, WIDTH, FLOOR, "#2c5450"),
    wainscot(0, FLOOR, WIDTH, 170, "#6a4038"),
    wood_floor(FLOOR, "#6e4a40"),
    ceiling(),
    side_walls(FLOOR, "#24403f"),
    door(EXIT, FLOOR, 140, 330, "#6a4038"),
    string_lights(330, 116, 890, 116, 16, (LAMP, JADE)),
    string_lights(1150, 116, 1650, 116, 16, (LAMP, JADE)),
    banner(BOSS, 122, 190, 236, "#5a2438", CREAM),
    crew_board(WOOD, "#b98a5c", (1, 2, 3)),
    wanted_board(WOOD, "#4a3438"),
    figures_board(WOOD, "#22343a", JADE),
    shelf(1450, 262, 190, 56, (bottle,)),
    rug(900, 900, 800, 130, "#6a2c40"),
    couch("#8a4a38"),
    boss_chair("#a04438", 220),
    boss_desk("#35222e", "#2f9e6c"),
    cue_rack(1290, FLOOR + 6),
    low_table("#b07c50", "#2f9e6c"),
    playing_cards(TABLE - 120, 826),
    pendant(607, 82, 30, 800, "#1f7a62"),
    pendant(FIGURES, 82, 30, 800, "#1f7a62"),
    pool(SAFE, 790, 240),
    vignette(),
)

place(
    "gang-room-3",
    rect(0, 0, WIDTH, FLOOR, linear("#2c2048", "#4a2f66")),
    rect(
        0,
        0,
        WIDTH,
        FLOOR,
        pattern(
            70,
            100,
            path("M0 50L35 0l35 50-35 50z", stroke=PANEL, stroke_width=2.5),
            circle(35, 0, 3.5, GOLD),
            circle(35, 100, 3.5, GOLD),
        ),
        opacity=0.4,
    ),
    wainscot(0, FLOOR, WIDTH, 150, "#2a2140"),
    tile_floor(FLOOR, "#5a4a78", "#2a2444", 120),
    ceiling(),
    side_walls(FLOOR, "#2c2048"),
    neon_line([(130, 134), (BOSS - 110, 134)], PINK),
    neon_line([(BOSS + 110, 134), (1648, 134)], PINK),
    neon_line([(130, 580), (1648, 580)], VIOLET, 3),
    door(EXIT, FLOOR, 140, 330, "#6a2450"),
    circle(BOSS, 226, 112, ONYX, stroke=GOLD, stroke_width=6),
    neon_wolf(BOSS, 226, 150),
    crew_board(STEEL, "#2a2444", (1, 3, 4)),
    wanted_board(STEEL, "#2a2444"),
    figures_board(STEEL, "#14283a", JADE, lit=True),
    rug(900, 900, 800, 130, "#1f5a54", GOLD),
    couch("#a03060"),
    boss_chair("#1f6a5a", 240, GOLD),
    boss_desk("#2a2444", GOLD, crest=True),
    potted_plant(1290, FLOOR + 30, 170, pot=GOLD),
    low_table(GOLD, "#7fd8e0"),
    goods(TABLE - 132, 826, 50, 52, (bottle,)),
    potted_plant(1735, 970, 330, pot=ONYX),
    downlights(PINK),
    streak(BOSS, 800, 240, 60, JADE, 0.2),
    halo(SAFE, 560, 280, PINK, 0.25),
    pool(SAFE, 790, 240, PINK, 0.3),
    vignette(),
)

place(
    "gang-room-4",
    tile_wall(0, 0, WIDTH, FLOOR, "#2c2a42", 150),
    city_window(340, 110, 1300, 520, 5, seed=14, frame_color=shade(GOLD, 0.3)),
    wainscot(0, FLOOR, WIDTH, 84, "#2c2a42"),
    tile_floor(FLOOR, "#b9aebc", "#8f86a2", 150),
    ceiling(70, "#3a3550"),
    side_walls(FLOOR, "#24223a"),
    rect(130, 82, WIDTH - 260, 8, GOLD),
    door(EXIT, FLOOR, 140, 330, shade(GOLD, 0.3)),
    rect(BOSS - 134, 90, 268, FLOOR - 90, linear("#3a3650", ONYX, to=(1, 0))),
    mirrored(BOSS, rect(BOSS - 138, 90, 8, FLOOR - 90, GOLD)),
    halo(BOSS, 270, 260, LAMP, 0.35),
    banner(BOSS, 106, 210, 256),
    [line([(x + dx, 90), (x + dx, BOARD_TOP)], GOLD, 2) for x in (CREW, WANTED, FIGURES) for dx in (-80, 80)],
    crew_board(GOLD, ONYX, (1, 3, 5)),
    wanted_board(GOLD, ONYX),
    figures_board(GOLD, "#14283a", JADE, lit=True),
    rug(900, 900, 860, 140, "#8a1c30", GOLD),
    couch("#d8cabc"),
    boss_chair("#a01c30", 250, GOLD),
    boss_desk(ONYX, GOLD, 350, crest=True),
    shadow(1300, FLOOR + 36, 170),
    ingots(1300, FLOOR + 36),
    low_table(GOLD, ONYX),
    bundle(TABLE - 108, 826, 3, ink=1),
    potted_plant(1735, 970, 340, pot=GOLD),
    downlights(LAMP),
    pool(SAFE, 790, 260),
    vignette(),
)

BAY, BAY_FLOOR = 1196, 560


def girder(y):
    web = "M0 {} ".format(y + 8) + "".join(f"l40 {36 if i % 2 == 0 else -36}" for i in range(45))
    return [line(web, SURFACE_DARK, 6), [rect(0, top, WIDTH, 10, SURFACE_DARK) for top in (y, y + 42)]]


place(
    "gang-5",
    metal_wall(0, 0, WIDTH, BAY_FLOOR, "#38505c"),
    brick_wall(0, 380, WIDTH, BAY_FLOOR - 380, "#54405a"),
    rect(0, 372, WIDTH, 12, shade(JADE, 0.35)),
    concrete_floor(BAY_FLOOR, "#524e6c"),
    ceiling(40),
    shutter(BAY - 330, 150, 660, BAY_FLOOR - 150, "#4f6f78"),
    sprayed_wolf(BAY, 290, 210),
    girder(52),
    lockers(190, BAY_FLOOR + 20, 4, "#3f6a68"),
    shelving(500, BAY_FLOOR + 20, 260, 320, 3, (tin,), STEEL),
    shadow(745, BAY_FLOOR + 50, 200),
    [arms_crate(745 + shift, BAY_FLOOR + 50 - 74 * i) for i, shift in enumerate((0, 8, -6))],
    banner(1660, 150, 130, 190),
    barrel(1610, BAY_FLOOR + 40, RED),
    tyres(1716, BAY_FLOOR + 70, 5),
    extinguisher(1556, BAY_FLOOR + 14),
    line([(850, 600), (660, 800)], REWARD, 9, opacity=0.6),
    line([(1560, 620), (1750, 800)], REWARD, 9, opacity=0.6),
    ellipse(1090, 690, 100, 16, INK, opacity=0.3),
    crate(150, 860, 150),
    shadow(380, 880, 270),
    arms_crate(380, 880, 230, 90),
    traffic_cone(560, 800),
    tube_light(BAY - 230, 84, 720),
    tube_light(BAY + 230, 84, 720),
    tube_light(360, 84, 720),
    pool(BAY, 690, 520),
    vignette(),
)
