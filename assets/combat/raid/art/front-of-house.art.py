"""The rooms that the hotel's guests once saw. The middle of each back wall is kept flat, for a doorway may cover it."""
from fittings import *

WINE, JADE = "#8a2f45", "#3f7a6c"

raid_room(
    "lobby",
    shell((papered_wall, JADE), JADE, chequers("#b9aeb8", "#4a4260"), stripes(WHITE), panelling(MAHOGANY)),
    runner(170, (0, NEAR), WINE, BRASS),
    stand(
        0,
        0,
        wainscot(-HALF, 0, 2 * HALF, 150, MAHOGANY),
        neon_sign(-440, -404, "GRAND CORVID", 44, LAMP, border=BRASS),
        pigeonholes(-600, -346, 7, 3),
        clock(0, -500, 44),
        lift(480),
        potted_plant(250, 0, 250),
        column(-690, 0, TALL, 50),
        column(690, 0, TALL, 50),
    ),
    stand(
        -440,
        170,
        counter(0, 0, 420, 160, MAHOGANY),
        path("M90-160a18 18 0 0 1 36 0z", BRASS),
        at(-120, -160, floor_lamp(0, 0), scale=0.36),
    ),
    [
        [sconce(side, 500), side_picture(side, (620, 830), color), sconce(side, 950)]
        for side, color in ((LEFT, ORANGE), (RIGHT, BLUE))
    ],
    stand(620, 880, luggage_trolley()),
    stand(-620, 880, armchair(WINE)),
    [stand(side * 640, 1100, potted_plant(0, 0, 260)) for side in (LEFT, RIGHT)],
    strewn((PAPER, CASING), 9, "lobby"),
    chandelier(-330, 420),
    chandelier(330, 420),
)

raid_room(
    "bar",
    shell((brick_wall, "#7a4658"), "#7a4658", planks("#7a4a3c"), courses(PANEL, 30, 90), panelling("#3a2a48")),
    stand(
        0,
        0,
        [
            [
                halo(left + 250, -330, 340, ORANGE, 0.4),
                rect(left, -470, 500, 290, linear("#f0a850", "#a8482c"), r=8),
                [shelf(left, top, 500, 70, (bottle,), MAHOGANY) for top in (-376, -282, -188)],
            ]
            for left in (-670, 170)
        ],
        neon_line("M-56-370h112L0-300zM0-300v66m-30 0h60", PINK, 7),
        neon_line("M10-336l34-62", NEON, 5),
        halo(0, -320, 220, PINK, 0.35),
    ),
    [
        stand(
            side * 430,
            150,
            counter(0, 0, 500, 165, "#4a3560", BRASS),
            goods(-200, -165, 110, 56, (bottle,)),
            neon_line("M-240-138h480", NEON, 3),
            flip=side > 0,
        )
        for side in (LEFT, RIGHT)
    ],
    [stand(x, 240, stool(0, 0)) for x in (-600, -460, -320, 330, 480, 610)],
    side_window(LEFT, (560, 860)),
    side_picture(RIGHT, (600, 800), PINK),
    sconce(RIGHT, 920, PINK),
    [
        stand(x, z, chair(-130, 0), table(0, 0, 190), goods(-40, -120, 80, 52, (bottle,)), chair(130, 0, flip=True))
        for x, z in ((560, 1020), (-570, 1060))
    ],
    runner(230, (700, 1400), "#4a2a58", PINK),
    strewn((CASING, PAPER), 6, "bar"),
    stand(
        0,
        330,
        string_lights(-HALF, -560, 0, -570, 40, (LAMP, PINK, NEON)),
        string_lights(0, -570, HALF, -560, 40, (LAMP, PINK, NEON)),
    ),
    beam(-300, 520, 70, WINE),
    beam(300, 520, 70, WINE),
)

raid_room(
    "billiards",
    shell((wood_wall, "#8a5a40"), "#7a4e3a", carpeting("#2f4a6c", BRASS), stripes(PANEL, 24), panelling(MAHOGANY)),
    stand(
        0,
        0,
        wainscot(-HALF, 0, 2 * HALF, 150, MAHOGANY),
        dartboard(0, -300),
        cue_rack(-260),
        picture(-630, -430, 230, 160),
        city_window(230, -470, 400, 270, 3, seed=4),
        curtains(230, -490, 400, 350, "#2f6b5a"),
    ),
    stand(430, 90, sofa(0, 0, 420, "#7a3a2c")),
    stand(-640, 90, floor_lamp(0, 0)),
    pool_table(-440, 110),
    [[side_picture(side, (560, 760), GREEN), sconce(side, 880)] for side in (LEFT, RIGHT)],
    pool_table(540, 1010),
    stand(-610, 900, armchair("#7a3a2c")),
    runner(210, (720, 1420), "#6b2240", BRASS),
    beam(-440, 270, 130, GREEN),
    beam(540, 1100, 70, GREEN),
    beam(60, 520, 40, GREEN),
)

raid_room(
    "library",
    shell((papered_wall, "#7a3a48"), "#7a3a48", planks("#8a5a3c"), stripes(BRASS), panelling(MAHOGANY)),
    runner(400, (300, 1400), "#2f4a5c", ORANGE),
    stand(
        0,
        0,
        wainscot(-HALF, 0, 2 * HALF, 150, MAHOGANY),
        [shelving(x, 0, 280, 520, 6, (book,), MAHOGANY) for x in (-570, -290)],
        line(
            "M-420 0l40-470M-350 0l40-470" + "".join(f"M{-416 + 5 * i} {-50 - 58 * i}h70" for i in range(7)),
            "#c08a54",
            8,
        ),
        picture(-66, -380, 132, 170),
        fireplace(420),
        picture(310, -460, 220, 150),
    ),
    stand(190, 130, floor_lamp(0, 0)),
    stand(560, 330, armchair(JADE)),
    stand(420, 150, pool(0, 0, 420, "#ff8a30")),
    racks(LEFT, (680, 1080), MAHOGANY, (book,), 5),
    side_window(RIGHT, (560, 860)),
    stand(
        570,
        1040,
        desk(0, 0, 300, MAHOGANY),
        goods(-120, -120, 110, 50, (book,)),
        at(80, -120, floor_lamp(0, 0, "#b8f0b0"), scale=0.34),
    ),
    strewn((PAPER,), 9, "library"),
    chandelier(0, 640),
)

raid_room(
    "suite",
    shell((papered_wall, "#9a86a8"), "#8a76a0", slabs("#c4b4c0", 180), stripes(BRASS, 20), panelling("#d8cdd0")),
    runner(330, (380, 1380), "#5a2a6c", BRASS),
    stand(
        0,
        0,
        [
            [city_window(left, -510, 480, 430, 3, seed=left), curtains(left, -530, 480, 520, "#a8783c")]
            for left in (-660, 180)
        ],
        picture(-64, -390, 128, 180),
    ),
    stand(-430, 220, piano()),
    stand(440, 160, sofa(0, 0, 400, CREAM)),
    stand(440, 290, table(0, 0, 220, 66, BRASS), goods(-50, -66, 90, 54, (bottle,))),
    [[side_picture(side, (830, 1000), VIOLET), sconce(side, 500)] for side in (LEFT, RIGHT)],
    [
        [stand(side * 650, 740, statue()), stand(side * 630, 1080, potted_plant(0, 0, 260, pot=CREAM))]
        for side in (LEFT, RIGHT)
    ],
    strewn((BANKNOTE,), 12, "suite"),
    chandelier(0, 600),
)
