"""The casino's hall, and the lounge behind its arch where the prize wheel and the vehicles of the week stand."""
from artkit import *
from artkit.scenery import *
from decor import *
from symbols import CARD

FLOOR = 640
ARCH = f"M590 {FLOOR}V380q0-92 92-92H1096q92 0 92 92V{FLOOR}z"


def lounge_from_afar():
    return clip(
        path(ARCH, BLACK),
        drapes(590, 280, 600, 290),
        rect(590, 562, 600, 80, linear("#2c2148", "#4a3870")),
        cone(740, 290, 590, 20, 260),
        podium(742, 586, 250),
        podium(915, 608, 130),
        at(1066, 462, wheel_stand(410), prize_wheel(), at(384, 0, wheel_pointer()), scale=0.27),
        path(ARCH, stroke=NIGHT, stroke_width=50, opacity=0.4),
    )


def arch():
    posts = [bulb(x, y) for x in (590, 1188) for y in range(400, FLOOR, 34)]
    corners = [
        at(x, 380, bulb(0, -92), rotate=side * turn) for x, side in ((682, -1), (1096, 1)) for turn in range(0, 91, 22)
    ]
    return [
        lounge_from_afar(),
        path(ARCH[:-1], stroke=BRASS, stroke_width=28),
        path(ARCH[:-1], stroke=NIGHT, stroke_width=19),
        posts,
        corners,
        [bulb(x, 288) for x in steps(716.5, 1090, 34.5)],
    ]


def house_sign():
    return [
        clip(rect(560, 82, 658, 200, BLACK), sunburst(889, 290, 420, opacity=0.2)),
        [fern(889 + side * 270, 246, 120, turn=side * 42) for side in (-1, 1)],
        marquee(889, 204, "THE GILDED FERN", 46, width=600),
    ]


def card_rack(x, y):
    colors = (RED, TEAL, ORANGE, VIOLET, BLUE, PINK)
    cards = (
        at(
            x + 32 + column * 44,
            y + 40 + row * 62,
            rect(-18, -27, 36, 54, colors[(column + 2 * row) % 6], r=3),
            rect(-13, 8, 26, 13, QUIET, r=2),
            at(0, -9, CARD[(column * 3 + row) % 8](), scale=0.13),
        )
        for row in range(2)
        for column in range(7)
    )
    return [
        halo(x + 164, y + 90, 300, NEON, 0.25),
        rect(x, y, 328, 142, NIGHT, r=8, stroke=BRASS, stroke_width=4),
        cards,
    ]


def cocktail_table(x, y):
    return at(
        x,
        y,
        shadow(0, 0, 90),
        ellipse(0, -3, 30, 7, shade(BRASS)),
        rect(-4, -130, 8, 128, gilt((1, 0))),
        ellipse(0, -128, 46, 11, NIGHT),
        ellipse(0, -133, 46, 11, CREAM),
        path("M-8-136v-30q0-8 5-12v-14h6v14q5 4 5 12v30z", LEAF),
        rect(-8, -160, 16, 14, YELLOW),
    )


place(
    "casino-0",
    deco_wall(FLOOR),
    wainscot(0, FLOOR, WIDTH, 110, MAHOGANY),
    carpet(FLOOR, "#5c1838"),
    ceiling(70, NIGHT),
    neon_line(f"M0 84H{WIDTH}", BRASS, 3),
    pilaster(528, FLOOR),
    pilaster(1250, FLOOR),
    house_sign(),
    arch(),
    poly([(690, FLOOR), (1088, FLOOR), (1250, HEIGHT), (528, HEIGHT)], BRASS, opacity=0.8),
    poly([(700, FLOOR), (1078, FLOOR), (1232, HEIGHT), (546, HEIGHT)], linear("#b02640", "#6a1530")),
    spill(620, FLOOR, 540, 220, strength=0.14),
    at(
        889,
        880,
        circle(0, 0, 150, "none", stroke=BRASS, stroke_width=6),
        fern(0, 110, 220),
        scale=(1.15, 0.36),
        opacity=0.5,
    ),
    neon_sign(185, 345, "LUCKY 7", 44, PINK, border=NEON),
    chandelier(255, 140),
    chandelier(1523, 140),
    neon_sign(1523, 305, "PENNY DREAMS", 32, NEON, border=PINK),
    card_rack(1359, 352),
    slot_cabinet(80, 700, VIOLET, (2, 2, 1)),
    slot_cabinet(270, 700, TEAL, (6, 4, 5)),
    slot_cabinet(460, 700, RED, (0, 0, 0)),
    potted_plant(1262, 676, 200, pot=BRASS),
    pool(1330, 930, 420),
    pool(330, 930, 330, strength=0.25),
    cocktail_table(335, 925),
    vignette(0.5),
)

LOUNGE_FLOOR = 610

place(
    "casino-1",
    drapes(0, 0, WIDTH, LOUNGE_FLOOR),
    tile_floor(LOUNGE_FLOOR, "#5a4684", "#2c2148", 130),
    rect(0, LOUNGE_FLOOR - 14, WIDTH, 14, gilt()),
    ceiling(70, NIGHT),
    neon_line(f"M0 84H{WIDTH}", BRASS, 3),
    clip(rect(0, 90, WIDTH, LOUNGE_FLOOR - 104, BLACK), sunburst(1215, 500, 1500, opacity=0.1)),
    [fern(430 + side * 150, 290, 130, turn=side * 50) for side in (-1, 1)],
    marquee(430, 250, "FORTUNA", 50),
    cone(130, 86, 660, 30, 420, strength=0.26),
    cone(720, 86, 660, 30, 420, strength=0.26),
    podium(390, 644, 700),
    podium(600, 905, 370),
    streak(1215, 925, 520, 75, REWARD),
    at(1215, 500, wheel_stand(425)),
    potted_plant(1716, 660, 230, pot=BRASS),
    vignette(0.5),
)


def valet_table():
    return [
        shadow(0, 0, 360),
        rect(-165, -118, 330, 118, linear(TEAL, shade(TEAL, 0.55)), r=4, ink=3),
        [rect(x, -106, 3, 96, BRASS, opacity=0.6) for x in (-150, -140, 137, 147)],
        rect(-176, -130, 352, 16, gilt(), r=5, ink=3),
        till(-116, -131),
        [
            at(20 + i * 22, -148, rect(-14, -20, 28, 38, color, r=3, ink=2), rotate=i * 10 - 10)
            for i, color in enumerate((RED, ORANGE, VIOLET))
        ],
    ]


def chip_stack(x, y, count, color):
    return [ellipse(x, y - 4 * i, 10, 4.5, color, ink=1.2) for i in range(count)]


def roulette_table():
    squares = (
        poly(
            [(x - 2 * row, y), (x + 19 - 2 * row, y), (x + 17 - 2 * row, y + 11), (x - 2 - 2 * row, y + 11)],
            (ROULETTE_RED, INK)[(column + row) % 2],
            stroke=CREAM,
            stroke_width=1,
        )
        for row in range(3)
        for column in range(11)
        for x, y in [(-34 + column * 20, -158 + row * 12)]
    )
    pockets = (at(0, 0, wedge(34, 56, 18, (ROULETTE_RED, INK)[i % 2]), rotate=18 * i) for i in range(20))
    return [
        shadow(0, 0, 500),
        [path(f"M{x - 26} -100h52l-12 88 14 12h-56l14-12z", linear(NIGHT, MAHOGANY), ink=3) for x in (-150, 150)],
        rect(-240, -150, 480, 76, linear(MAHOGANY, shade(MAHOGANY, 0.4)), r=38, ink=3),
        line("M-206-86H206", BRASS, 3),
        rect(-244, -176, 488, 78, tint(MAHOGANY, 0.14), r=39, ink=3),
        rect(-230, -168, 460, 60, radial(tint(FELT, 0.2), FELT), r=30),
        squares,
        ellipse(-140, -136, 72, 25, shade(MAHOGANY), ink=2.5),
        at(-140, -144, circle(0, 0, 70, WOOD, ink=3), pockets, circle(0, 0, 34, gilt()), scale=(1, 0.34)),
        line("M-140-146v-20m-12 5h24", tint(BRASS), 4),
        chip_stack(204, -138, 5, BLUE),
        chip_stack(186, -120, 3, YELLOW),
        chip_stack(60, -116, 4, CREAM),
    ]


def tyre(x, y, radius):
    return [circle(x, y, radius, INK), circle(x, y, radius * 0.5, QUIET)]


def car_icon():
    return [
        path("M-48 16V0l20-6 14-16h30L32-6l16 4v18z", linear("#ff5a4a", ACTION), ink=4),
        path("M-20-6l9-11h24l11 11z", "#b8ecff"),
        tyre(-26, 17, 13),
        tyre(27, 17, 13),
    ]


def motorcycle_icon():
    return [
        tyre(-31, 16, 18),
        tyre(31, 16, 18),
        line("M-31 16l16-42h12", INK, 6),
        path("M-22-12l22-6 14 10 28-6-8 14-20 18H-8z", linear(NEON, TEAL), ink=4),
    ]


with sheet():
    sprite_set(
        "casino-props",
        None,
        [
            frame((-240, -240, 480, 270), valet_table(), pivot=(0, 0)),
            frame((-332, -190, 664, 232), roulette_table(), pivot=(0, 0)),
            frame((-352, -352, 704, 704), prize_wheel()),
            frame((-68, -30, 98, 60), wheel_pointer(), pivot=(0, 0)),
            frame((80, -64, 276, 128), winning_section(), pivot=(0, 0)),
        ],
        resolution=1.5,
    )
    note = [
        rect(-42, -24, 84, 48, linear("#7fe08a", "#3fa858"), r=5, ink=4),
        circle(0, 0, 17, "#d8f8d0"),
        text(0, 10, "$", 30, "#1f6a38"),
    ]
    sprite_set(
        "casino-wheel-icons",
        (-52, -52, 104, 104),
        [
            [at(2, 8, note, rotate=8), at(-2, -6, note, rotate=-12)],
            [
                circle(0, 0, 38, linear(tint(REWARD, 0.4), ORANGE), ink=4),
                circle(0, 0, 27, "none", stroke=shade(ORANGE), stroke_width=4),
                star(0, 1, 18, 8, shade(ORANGE)),
            ],
            star(0, 3, 47, 22, linear(WHITE, NEON), ink=4),
            car_icon(),
            motorcycle_icon(),
            fern(0, 46, 94),
        ],
        resolution=1.5,
    )
