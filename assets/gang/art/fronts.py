"""One corner of the city as a gang rises on it: a lock-up, a pool hall, a club and a tower.

All of them keep the garage, the door and the name's board in the same spots, so that the same tap points fit each."""

from artkit import *
from artkit.scenery import *
from colours import *

GROUND = 740
GARAGE, DOOR, SIGN = 350, 1010, 332


def street(*buildings, front=(), wet=JADE):
    return [
        dusk(GROUND, seed=31, sun=0.12),
        moon(330, 190),
        skyline(GROUND, seed=31, height=470),
        road(850),
        pavement(GROUND, 860),
        buildings,
        manhole(1330, 935),
        streak(DOOR, 872, 330, 120, wet, 0.26) if wet else None,
        front,
        vignette(),
    ]


def alley(color="#46395c"):
    """The neighbour on the right, and the way out past it."""
    return [
        chain_fence(1330, GROUND, 250),
        building(1560, 210, 260, GROUND - 210, color),
        window(1650, 270, lit=False),
        poster(1590, 470, 70, 98, PINK),
        poster(1684, 486, 66, 92, ORANGE),
    ]


def steel_door(color, lit=True):
    return at(
        DOOR,
        GROUND,
        rect(-86, -326, 172, 326, SURFACE_DARK, r=3),
        rect(-73, -313, 146, 313, linear(color, shade(color, 0.4))),
        [circle(side * 60, top, 3.5, tint(color, 0.3)) for side in (-1, 1) for top in steps(-296, -10, 46)],
        rect(-36, -282, 72, 20, INK, r=4),
        rect(-32, -278, 64, 12, LAMP if lit else shade(color, 0.3), r=3),
        rect(46, -164, 9, 48, STEEL, r=4),
        rect(-73, -44, 146, 44, shade(color, 0.5)),
        overhang(-73, -313, 146, 22),
        rect(-96, -4, 192, 10, tint(CONCRETE, 0.1), r=2),
    )


def plank(x, y, length, turn, color="#96694c"):
    return at(
        x,
        y,
        rect(-length / 2 + 3, -9, length, 26, PANEL, opacity=0.3),
        rect(-length / 2, -13, length, 26, linear(color, shade(color, 0.25))),
        mirrored(0, circle(length / 2 - 12, 0, 2.5, INK)),
        rotate=turn,
    )


def barred_window(x, lit):
    return [
        window(x - 62, 470, 124, 120, lit),
        [rect(x + bar - 2, 462, 5, 136, SURFACE_DARK) for bar in range(-48, 49, 24)],
        None if lit else [plank(x, 500, 170, -9), plank(x, 556, 176, 6)],
    ]


def wreck(x, y):
    """A car on bricks."""
    paint = "#5f8494"
    body = "M-190-34v-46q2-16 22-19l74-9 46-54h118l52 54 56 6q14 4 14 20v48h-48a42 42 0 0 0-84 0h-128a42 42 0 0 0-84 0z"
    return at(
        x,
        y,
        shadow(0, 0, 380),
        [rect(wheel - 24, -18 * (i + 1), 48, 16, tint(BRICK, 0.12), r=2) for wheel in (-110, 102) for i in range(3)],
        path(body, linear(tint(paint, 0.12), shade(paint, 0.4))),
        path("M-76-108l36-43h46v43zM16-108v-43h48l40 43z", "#231f3a"),
        path("M-76-108l36-43h46v43l-20-22-18 16-12-14z", "#6a6c9c", opacity=0.5),
        rect(-60, -102, 72, 62, "#9a5a48", r=4),
        line("M-94-108l-80-52", shade(paint, 0.2), 9),
        [ellipse(a, b, 20, 8, ORANGE, opacity=0.22) for a, b in ((-150, -78), (60, -70), (140, -86))],
        rect(-198, -52, 26, 12, STEEL, r=4),
    )


def fire_barrel(x, y):
    return [
        pool(x, y, 260, ORANGE, 0.5),
        halo(x, y - 150, 240, ORANGE, 0.5),
        at(
            x,
            y - 116,
            path("M-32 0q-12-34 10-56 0 20 12 22-6-36 18-58-2 30 16 46 6-6 6-16 18 30 2 62z", "#ee7434"),
            path("M-18 0q-6-20 8-34 4 14 12 12 0-14 8-22 2 18 10 24 4 10-2 20z", YELLOW),
        ),
        barrel(x, y, "#6a4448"),
        [circle(x + dx, y - 24, 4, YELLOW) for dx in (-22, 0, 22)],
    ]


def lock_up(lit):
    gable = [(660, 290), (DOOR, 170), (1360, 290)]
    wall = poly([(680, GROUND), (680, 285), (DOOR, 175), (1340, 285), (1340, GROUND)], WHITE)
    return [
        plank_fence(0, GROUND, 700, 230),
        alley(),
        pipe([(1230, 250), (1230, 150)], SURFACE_LIGHT, 22),
        rect(1210, 136, 40, 14, SURFACE, r=4),
        clip(
            wall,
            metal_wall(680, 170, 660, 250, "#4b5a72"),
            brick_wall(680, 410, 660, 330, "#6a4650"),
            rect(680, 404, 660, 12, SURFACE),
            overhang(680, 416, 660, 26),
            [rect(x, 200, width, 204, linear((ORANGE, 0), (ORANGE, 0.2))) for x, width in ((700, 34), (1270, 50))],
            rect(680, 170, 660, 570, linear((0, SKY[2], 0.14), (0.4, SKY[2], 0), (1, PANEL, 0.3), to=(1, 0))),
            at(0, 22, line(gable, PANEL, 40, opacity=0.3)),
        ),
        line(gable, SURFACE_DARK, 22),
        at(0, -8, line(gable[:2], mix(SURFACE, SKY[2], 0.4), 5)),
        circle(DOOR, 238, 24, SURFACE_DARK),
        star(DOOR, 238, 20, 6, SURFACE_LIGHT, 4),
        rect(676, GROUND - 36, 668, 36, SURFACE),
        barred_window(790, lit),
        barred_window(1230, lit),
        steel_door("#4a6a66", lit),
        wires(1340, 290, 1560, 250),
    ]


def name_board(color):
    """Three planks, nailed up."""
    return [
        overhang(DOOR - 250, SIGN + 48, 500, 16),
        [
            rect(DOOR - 256 + shift, SIGN - 48 + 32 * i, 512, 31, linear(color, shade(color, 0.2)), r=2)
            for i, shift in enumerate((-6, 7, -2))
        ],
        [circle(DOOR + side * 236, SIGN - 32 + 32 * i, 2.5, STEEL) for side in (-1, 1) for i in range(3)],
    ]


def billboard():
    """The agent's. What it says is the place's to write."""
    return [
        [rect(x, 440, 16, 300, SURFACE_DARK) for x in (190, 494)],
        line("M198 520L502 450M198 450L502 520", SURFACE_DARK, 6),
        rect(96, 226, 508, 234, SURFACE_DARK, r=6),
        rect(108, 238, 484, 210, linear(CREAM, "#c9b8ae")),
        rect(108, 392, 484, 56, "#27344f"),
        text(350, 430, "ASHGROVE ESTATES", 28, GOLD, spacing=3),
        path("M592 238v54l-20-30-34-24z", "#8d7f8c"),
        [
            [halo(x, 250, 170, LAMP, 0.4), line(f"M{x} 226v-22", INK, 5), rect(x - 22, 196, 44, 13, INK, r=5)]
            for x in (220, 480)
        ],
    ]


def junk():
    return [
        standing(370, GROUND + 22, wreck(0, 0), size=1.8),
        tyres(70, GROUND + 30, 4),
        trash_bags(600, GROUND + 26),
        litter(120, 810, 1400, 12),
    ]


def for_sale():
    return street(
        billboard(),
        lock_up(lit=False),
        name_board("#4a3c48"),
        text(DOOR, SIGN + 15, "MOSS & DAUGHTER", 42, CREAM, spacing=4, opacity=0.35),
        plank(DOOR, 500, 210, 12),
        plank(DOOR, 670, 210, -10),
        junk(),
        front=[puddle(1080, 945, 300), street_lamp(1470, 826, 560, flip=True)],
        wet=None,
    )


def level_1():
    return street(
        lock_up(lit=True),
        graffiti(150, 590, "BRK", 56, PINK),
        name_board("#3a2c38"),
        junk(),
        wolf(340, 655, 76, JADE, INK, rotate=-5),
        string_lights(0, 400, 680, 330, 44, (LAMP, JADE)),
        spill(DOOR - 70, GROUND + 4, 140, 110),
        halo(DOOR, SIGN, 360, LAMP, 0.22, 0.45),
        wall_lamp(DOOR, 392, 800),
        front=[fire_barrel(700, 812), puddle(1080, 945, 300)],
        wet=LAMP,
    )


def garage_bay(color, wall, trim, top=340):
    return [
        wall(90, top, 530, GROUND - top),
        rect(90, top, 530, GROUND - top, linear((0, SKY[2], 0.12), (0.4, SKY[2], 0), (1, PANEL, 0.35), to=(1, 0))),
        cornice(90, top, 530, trim),
        shutter(GARAGE - 205, 440, 410, 300, color),
    ]


def pool_table(x, y):
    return [
        mirrored(x, rect(x - 66, y - 40, 14, 40, "#4a2c30")),
        rect(x - 84, y - 58, 168, 22, "#6a3c34", r=4),
        rect(x - 78, y - 65, 156, 9, "#2f9e6c", r=3),
        [circle(x + dx, y - 70, 5, color) for dx, color in ((-40, WHITE), (16, RED), (30, BLUE), (48, INK))],
        line(f"M{x} {y - 190}v46", INK, 3),
        path(f"M{x - 46} {y - 126}l14-20h64l14 20z", "#1f6a54"),
    ]


def eight_ball(x, y):
    ring = f"M{x - 52} {y}a52 52 0 1 0 104 0a52 52 0 1 0-104 0"
    return [
        line(f"M{x + 110} {y - 66}h-116v14", SURFACE_DARK, 7),
        halo(x, y, 170, PINK, 0.4),
        circle(x, y, 60, ONYX),
        neon_line(ring, PINK, 4),
        circle(x, y, 27, CREAM),
        text(x, y + 15, "8", 44, INK),
    ]


def sign_box(color, width=560):
    left = DOOR - width / 2
    return [
        halo(DOOR, SIGN, width * 0.85, color, 0.36, 0.5),
        rect(left, SIGN - 50, width, 100, "#171428", r=12),
        neon_line(f"M{left + 10} {SIGN - 40}h{width - 20}v80h{20 - width}z", color, 2.6),
    ]


def level_2():
    return street(
        plank_fence(0, GROUND, 120, 230),
        alley(),
        water_tower(200, 316),
        garage_bay("#4f6f78", lambda *area: concrete_wall(*area, "#5a5070"), SURFACE_DARK),
        sprayed_wolf(GARAGE + 158, 606, 100),
        building(620, 96, 780, GROUND - 96, "#7a4648"),
        windows(620, 150, 780, lit=0.75),
        shopfront(672, 480, 210, 190, pool_table(777, 670), panes=1),
        shopfront(
            1138, 480, 210, 190, shelf(1146, 560, 196, 46, (bottle,)), shelf(1146, 640, 196, 46, (bottle,)), panes=1
        ),
        awning(664, 428, 226, "#1f7a62", drop=40),
        awning(1130, 428, 226, "#1f7a62", drop=40),
        steel_door("#2f6a5c"),
        pipe([(636, 120), (636, GROUND - 8)]),
        sign_box(JADE),
        eight_ball(520, 216),
        security_camera(1108, 408),
        spill(672, GROUND, 210),
        spill(1138, GROUND, 210),
        wall_lamp(GARAGE, 378, 790),
        tyres(52, GROUND + 26),
        litter(500, 810, 1000, 5),
        front=[hydrant(640, 826), puddle(1120, 950, 260)],
    )


def carpet_runner(color):
    return [
        poly(
            [(DOOR - 90, GROUND), (DOOR + 90, GROUND), (DOOR + 132, 850), (DOOR - 132, 850)],
            linear(shade(color), color),
        ),
        rect(DOOR - 132, 850, 264, 12, shade(color, 0.4)),
        mirrored(DOOR, line([(DOOR - 82, GROUND + 2), (DOOR - 121, 849)], GOLD, 3)),
    ]


def double_door(frame_color, glass):
    leaf = [
        rect(DOOR - 92, 432, 90, 308, frame_color),
        rect(DOOR - 82, 444, 70, 250, glass),
        glint(DOOR - 82, 444, 70, 250),
        rect(DOOR - 22, 560, 6, 84, GOLD, r=3),
        rect(DOOR - 82, 704, 70, 26, GOLD, opacity=0.8),
    ]
    return [rect(DOOR - 106, 418, 212, 322, GOLD), rect(DOOR - 100, 424, 200, 316, INK), mirrored(DOOR, leaf)]


def porthole(x, y):
    dancers = [
        at(
            x + dx,
            y + 62,
            circle(0, -74, 12, "#3a1c50"),
            path("M-17 0v-42q0-18 17-18t17 18v42z", "#3a1c50"),
            line(f"M{lean} -52l{lean} -34", "#3a1c50", 8),
        )
        for dx, lean in ((-26, -12), (24, 13))
    ]
    pane = circle(x, y, 58, linear(PINK, VIOLET))
    return [halo(x, y, 170, PINK, 0.35), circle(x, y, 67, GOLD), pane, clip(pane, dancers)]


def level_3():
    plum = "#4a3568"

    def tier(half, top):
        return [
            rect(DOOR - half, top, 2 * half, GROUND - top, linear(tint(plum, 0.1), shade(plum, 0.3), to=(1, 0))),
            rect(DOOR - half - 8, top - 10, 2 * half + 16, 14, GOLD, r=2),
            overhang(DOOR - half, top + 4, 2 * half, 30),
        ]

    fins = [
        [rect(x, top, 34, 400 - top, shade(plum, 0.45)), neon_line([(x + 17, top + 16), (x + 17, 386)], PINK, 3.4)]
        for x, top in ((640, 214), (690, 214))
    ]
    rays = [
        at(DOOR, 282, poly([(-5, 0), (5, 0), (13, -230), (-13, -230)], GOLD), rotate=turn)
        for turn in range(-78, 79, 13)
    ]
    bulbs = [[halo(x, 402, 20, LAMP, 0.9), circle(x, 402, 5, "#fff6dc")] for x in steps(DOOR - 300, DOOR + 301, 30)]
    return street(
        alley("#3c3458"),
        palm(50, GROUND, 520, 30),
        garage_bay("#5a4a7c", lambda *area: tile_wall(*area, "#3c3058", 66), "#2a2140", 320),
        neon_line([(110, 372), (600, 372)], JADE, 3.4),
        wolf(GARAGE + 158, 616, 90, GOLD, "#3c3058", opacity=0.7),
        tier(400, 186),
        tier(270, 122),
        tier(150, 64),
        clip(rect(DOOR - 270, 126, 540, 160, WHITE), group(rays, opacity=0.22)),
        mirrored(DOOR, fins),
        tile_wall(610, 420, 800, 320, "#2a2444", 80),
        rect(606, GROUND - 30, 808, 30, ONYX),
        circle(DOOR, 186, 88, ONYX, stroke=GOLD, stroke_width=5),
        neon_wolf(DOOR, 186, 120),
        porthole(740, 540),
        porthole(1280, 540),
        double_door(ONYX, linear("#ffc4dc", "#b060b8")),
        overhang(610, 416, 800, 60),
        rect(DOOR - 330, 386, 660, 32, linear(GOLD, shade(GOLD, 0.4)), r=8),
        sign_box(PINK, 600),
        bulbs,
        carpet_runner("#8a2450"),
        spill(DOOR - 92, GROUND, 184, 130, PINK),
        pool(GARAGE, 780, 320, JADE, 0.22),
        front=[rope_barrier(640, 812, 200)],
        wet=PINK,
    )


def searchlight(x, turn):
    beam = poly([(-10, 0), (10, 0), (110, -820), (-110, -820)], linear(("#e6fff4", 0.03), ("#e6fff4", 0.34)))
    return at(x, GROUND - 60, beam, rotate=turn)


@drawing
def curtain_wall(left, top, width, bottom):
    rng = dice(left, top)
    yield rect(left, top, width, bottom - top, linear("#1c3c48", "#14202f", to=(1, 0)))
    for y in range(bottom - 68, top - 40, -68):
        for x in steps(left, left + width - 1, 60):
            if rng.random() < 0.42:
                yield rect(
                    x + 4, max(y + 8, top), 52, 54 - max(0, top - y - 8), warm_room(), opacity=rng.uniform(0.35, 0.9)
                )
    yield glint(left, top, width, bottom - top, 0.07)
    yield [rect(x - 2, top, 4, bottom - top, shade(GOLD, 0.3)) for x in steps(left, left + width + 1, 60)]


def wolf_statue(x, y, flip=False):
    """It sits on its plinth and howls."""
    body = (
        "M-46 0q-22-4-26-30 14 14 26 12-6-44 26-76 4-14 2-30l-16-16 20 2 2-4 34-34 7 7-13 19 17-9 3 7-14 24"
        "q12 26 4 54l-2 62 10 4v8h-26l-4-48q-4 22-14 38l12 3v7z"
    )
    return at(
        x,
        y,
        shadow(0, 0, 150),
        rect(-56, -84, 112, 84, linear("#3a3650", ONYX, to=(1, 0))),
        [rect(-64, top, 128, 12, shade(GOLD, 0.15), r=2) for top in (-94, -12)],
        halo(0, -170, 150, LAMP, 0.3),
        at(4, -94, path(body, linear("#4a4668", ONYX, to=(1, 0.4))), line("M-13-76l42 10", GOLD, 7), scale=0.95),
        flip=flip,
    )


def level_4():
    def marble(*area):
        return tile_wall(*area, "#2c2a42", 106)

    lobby = [
        [rect(x, 440, 16, 290, "#c98f52", opacity=0.5) for x in steps(640, 1400, 76)],
        [banner(DOOR + dx, 462, 84, 130) for dx in (-196, 196)],
    ]
    return street(
        searchlight(200, -14),
        searchlight(1600, 12),
        hedge(1400, GROUND, 400),
        railings(1410, GROUND, 380, 200, shade(GOLD, 0.35)),
        palm(1730, GROUND, 560, -40),
        palm(40, GROUND, 560, 30),
        curtain_wall(410, 150, 240, 340),
        rect(402, 140, 250, 12, GOLD),
        curtain_wall(1370, 100, 120, 420),
        rect(1366, 90, 132, 12, GOLD),
        marble(1370, 400, 120, 340),
        garage_bay("#8a7448", marble, shade(GOLD, 0.25), 340),
        wolf(GARAGE + 158, 616, 92, ONYX, "#8a7448", crowned=True, opacity=0.8),
        curtain_wall(620, 0, 780, 400),
        marble(610, 390, 800, 350),
        shopfront(650, 450, 720, 272, lobby, panes=6),
        [column(DOOR + dx, GROUND, 330, 40, GOLD) for dx in (-380, -134, 134, 380)],
        double_door(ONYX, warm_room()),
        halo(DOOR, 170, 300, LAMP, 0.4),
        poly(
            [(DOOR - 116, 60), (DOOR + 116, 60), (DOOR + 116, 226), (DOOR, 290), (DOOR - 116, 226)],
            ONYX,
            stroke=GOLD,
            stroke_width=6,
        ),
        wolf(DOOR, 172, 160, tint(GOLD, 0.15), ONYX, crowned=True),
        overhang(600, 412, 820, 50),
        rect(590, 384, 840, 30, linear(tint(GOLD, 0.3), shade(GOLD, 0.35)), r=4),
        sign_box(REWARD, 640),
        carpet_runner("#a01c30"),
        spill(650, GROUND, 720, 130),
        wall_lamp(GARAGE, 380, 790),
        front=[wolf_statue(712, 816), wolf_statue(1308, 816, flip=True)],
        wet=LAMP,
    )


LEVELS = (level_1, level_2, level_3, level_4)
