"""The rooms where the hotel's work was done, and those that its new owners added."""
from fittings import *

COLD = "#cfe6ff"

raid_room(
    "kitchen",
    shell(
        (tile_wall, "#8fb4b4"),
        "#7fa4a8",
        chequers("#b8a8a0", "#8a4444", 90),
        courses(PANEL, 50, 50),
        band(TEAL, 200, 232),
    ),
    stand(
        0,
        0,
        rect(-HALF, -232, 2 * HALF, 32, TEAL),
        cooker(-400),
        clock(0, -330, 46),
        pans(200, -440, 4),
        shelf(170, -262, 300, 60, (tin, packet, bottle), STEEL),
        counter(320, 0, 320, 160, STEEL, ENAMEL),
        cooler(600, 0, 190, 400, STEEL),
        trash_can(-650, 0, STEEL),
    ),
    side_window(LEFT, (580, 860), (250, 500)),
    cupboards(LEFT, (770, 1100), STEEL, ENAMEL),
    stand(-640, 850, goods(-60, 0, 120, 64, (tin, bottle)), h=150),
    stand(-640, 1010, [ellipse(0, -7 * i, 46, 10, CREAM, stroke=STEEL) for i in range(8)], h=150),
    racks(RIGHT, (680, 1040), STEEL, GROCERIES),
    stand(540, 1120, carton(0, 0, 130, 90), carton(-10, -90, 100, 70)),
    stand(-120, 980, puddle(0, 0, 260, COLD)),
    strewn((CASING, [circle(0, 0, 22, CREAM), circle(0, 0, 13, QUIET)]), 8, "kitchen"),
    strip_light(-280, 520),
    strip_light(300, 520),
)

raid_room(
    "store",
    shell((brick_wall, "#8a6a58"), "#7a5c54", slabs("#6a6384"), courses(PANEL, 30, 90)),
    [level((side * 400, side * 416), (0, NEAR), 0, REWARD, opacity=0.45) for side in (LEFT, RIGHT)],
    stand(
        0,
        0,
        pipe([(-HALF, -520), (HALF, -520)], STEEL, 20),
        shelving(-500, 0, 380, 440, 4, GROCERIES, "#4f6484"),
        extinguisher(-220, -170),
        poster(-44, -370, 88, 120),
        shutter(230, -430, 420, 430, "#5a8a84", 0.16),
        spill(230, 0, 420, 90),
    ),
    timber(600, 260, 150),
    timber(590, 250, 120, 150),
    stand(-330, 200, barrel(0, 0, RED), barrel(-86, 0)),
    racks(LEFT, (680, 1060), "#4f6484", (packet, tin)),
    [timber(x, z, size, h) for x, z, size, h in ((640, 940, 150, 0), (645, 935, 130, 150), (620, 1130, 170, 0))],
    stand(430, 1120, tyres(0, 0, 3)),
    strewn((PAPER, CASING, CASING), 10, "store"),
    beam(-260, 480, 70, "#4f6484"),
    beam(260, 480, 70, "#4f6484"),
    beam(0, 1000, 30, "#4f6484"),
)

raid_room(
    "laundry",
    shell(
        (tile_wall, "#8c9cd0"),
        "#7c8cc0",
        chequers("#a8b0cc", "#6874a4", 120),
        courses(PANEL, 50, 50),
        band(CREAM, 210, 226),
    ),
    stand(
        0,
        0,
        pipe([(-HALF, -470), (HALF, -470)], "#c8743c", 16),
        [pipe([(x, -470), (x, -180)], "#c8743c", 10) for x in (-600, -420, -240, 240)],
        [
            washer(x, 0, color)
            for x, color in ((-600, PINK), (-420, CREAM), (-240, YELLOW), (240, RED), (420, CREAM), (600, TEAL))
        ],
        [washer(x, -190, color) for x, color in ((420, BLUE), (600, CREAM))],
        shelf(-680, -300, 500, 70, (packet,), ENAMEL),
        poster(-44, -370, 88, 120, TEAL),
    ),
    washing(460, (CREAM, PINK, ENAMEL, YELLOW)),
    side_window(RIGHT, (600, 880), (260, 500)),
    cupboards(RIGHT, (770, 1100), "#5a78a8", CREAM),
    [
        stand(630, z, [rect(-52, -18 * (i + 1), 104, 17, color, r=8) for i, color in enumerate(towels)], h=150)
        for z, towels in ((860, (CREAM, PINK, CREAM)), (1020, (TEAL, CREAM, CREAM, TEAL)))
    ],
    stand(-620, 880, hamper(BLUE)),
    stand(-540, 1100, hamper(PINK)),
    [stand(x, z, puddle(0, 0, width, COLD)) for x, z, width in ((-60, 330, 300), (120, 1020, 340))],
    strip_light(-260, 560, COLD),
    strip_light(260, 560, COLD),
)

raid_room(
    "boiler",
    shell(
        (concrete_wall, "#7a6470"), "#6a5868", slabs("#5a5068", 180), courses(PANEL, 100, 190), band(REWARD, 150, 164)
    ),
    level((-110, 110), (620, NEAR), 0, INK),
    [level((-104, 104), (z, z + 14), 0, SURFACE_LIGHT) for z in steps(626, NEAR, 30)],
    stand(
        0,
        0,
        pipe([(-420, -500), (620, -500), (620, 0)], "#b8643c", 30),
        pipe([(-240, -440), (250, -440), (250, -120), (620, -120)], TEAL, 20),
        pipe([(430, -TALL), (430, 0)], STEEL, 26),
        [valve(x, y) for x, y in ((430, -300), (620, -250))],
        gauge(250, -330),
        rect(-60, -360, 120, 160, SURFACE_LIGHT, r=6),
        poly([(8, -330), (-22, -274), (0, -274), (-8, -230), (24, -290), (2, -290)], REWARD),
        boiler(-430),
    ),
    stand(-430, 220, pool(0, 0, 520, "#ff7a2c", 0.55)),
    [
        rod([(side * 710, h, 0), (side * 700, h, 1200)], color, 13)
        for side in (LEFT, RIGHT)
        for h, color in ((540, "#8a4a34"), (490, SURFACE_LIGHT))
    ],
    [
        stand(side * 690, z, pipe([(0, -540), (0, 0)], "#b8643c", 30), valve(0, -280))
        for side, z in ((LEFT, 620), (RIGHT, 760))
    ],
    stand(590, 860, barrel(0, 0, RED), barrel(84, 0, ORANGE)),
    stand(
        -540,
        900,
        shadow(0, 0, 260),
        [
            poly(
                [(x - 34, y), (x - 18, y - 36), (x + 20, y - 40), (x + 36, y)],
                shade(SURFACE, dice(x, y).random() * 0.5),
            )
            for y, reach in ((-64, 1), (-34, 50), (0, 100))
            for x in steps(-reach, reach + 1, 50)
        ],
    ),
    stand(640, 1080, lockers(0, 0, 2, "#8a5a44")),
    stand(0, 0, halo(430, -330, 200, WHITE, 0.25, 0.6)),
    beam(120, 520, 50, SURFACE_LIGHT, "#ffc078"),
    beam(0, 1000, 30, SURFACE_LIGHT, "#ffc078"),
)

raid_room(
    "security",
    shell((metal_wall, "#4f6484"), "#4a5c7c", slabs("#4a5470", 120), stripes(PANEL, 14), band(SURFACE_DARK, 0, 130)),
    stand(
        0,
        0,
        screens(-660, -480, 4, 3),
        rect(-76, -390, 152, 170, CREAM, r=3),
        line("M-56-366h112v120h-112zM-56-326h112M-56-286h112M-18-366v120M20-366v120", BLUE, 3),
        [server_rack(x) for x in (250, 400)],
        filing_cabinet(540, 0),
        filing_cabinet(640, 0),
        security_camera(620, -480, True),
    ),
    stand(
        -430,
        110,
        desk(0, 0, 460, "#66738f"),
        monitor(-110, -120),
        monitor(40, -120, color=MONEY),
        pool(0, 40, 420, "#6fc8f0"),
    ),
    stand(-520, 250, chair(0, 0, BLUE)),
    [rod([(x, 0, 10), (x - 60, 0, 400), (x + 90, 0, 800), (x - 40, 0, NEAR)], INK, 3, opacity=0.6) for x in (250, 300)],
    side_window(LEFT, (600, 880), (240, 480)),
    cupboards(LEFT, (770, 1100), "#66738f", STEEL, 130),
    stand(-630, 940, monitor(0, 0, 120), h=130),
    stand(640, 840, lockers(0, 0, 2)),
    stand(640, 1080, server_rack(0)),
    strewn((PAPER,), 12, "security"),
    strip_light(0, 520, "#a8dcff"),
    strip_light(0, 1000, "#a8dcff"),
)

raid_room(
    "vault",
    shell(
        (concrete_wall, "#6c7a78"),
        "#5c6c6c",
        chequers("#5a6468", "#3a4450", 180),
        courses(PANEL, 100, 190),
        band(BRASS, 140, 150),
    ),
    stand(
        0,
        0,
        vault_door(-420),
        deposit_boxes(170, -490, 8, 7),
        counter(434, 0, 520, 150, "#3a4450", STEEL),
        clock(0, -330, 44),
        security_camera(-640, -520),
    ),
    stand(430, 60, at(-130, 0, cash_pile(3, 4)), at(110, 0, cash_pile(4, 5)), h=150),
    [
        [
            upright(side * HALF, inset(zs, 3), inset(hs, 3), shade(BRASS, 0.3 + dice(zs, hs).random() * 0.2))
            for zs in spans(520, 1000, 80)
            for hs in spans(200, 500, 60)
        ]
        for side in (LEFT, RIGHT)
    ],
    [
        [
            block((x - 110, x + 110), (z - 160, z), (0, 22), WOOD),
            stand(x, z - 60, cash_pile(4, rows), h=22),
            stand(x, z, cash_pile(4, rows - 2), h=22),
        ]
        for x, z, rows in ((-600, 940, 7), (600, 940, 8), (-560, 1140, 6))
    ],
    stand(560, 1140, table(0, 0, 260, 120, STEEL), at(0, -120, cash_pile(3, 3))),
    strewn((BANKNOTE,), 30, "vault"),
    beam(-260, 500, 60, GREEN, "#f0f4b0"),
    beam(260, 500, 60, GREEN, "#f0f4b0"),
    beam(0, 1020, 30, GREEN, "#f0f4b0"),
)
