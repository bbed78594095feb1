"""What furnishes the raided hotel. Flat pieces stand on their origin; the others place themselves in the room."""
from perspective import *

BRASS, MAHOGANY, ENAMEL = "#d9a94a", "#6e3a34", "#d5d8e4"


def rounded(color):
    return linear((0, color), (0.25, tint(color, 0.25)), (0.6, color), (1, shade(color, 0.45)), to=(1, 0))


def chandelier(x, z):
    arms = [
        [
            line(f"M0 96Q{reach / 2} 134 {reach} 84", BRASS, 5),
            rect(reach - 4, 62, 8, 22, CREAM),
            circle(reach, 55, 7, WHITE),
        ]
        for reach in (-104, -56, 56, 104)
    ]
    drops = [
        poly([(i, 116), (i + 5, 128), (i, 142), (i - 5, 128)], "#ffeecb", opacity=0.85) for i in range(-72, 73, 24)
    ]
    body = [line("M0 0v100", BRASS, 5), ellipse(0, 98, 16, 20, BRASS), arms, drops]
    return stand(x, z, pool(0, 0, 520), at(0, -TALL, halo(0, 70, 300, LAMP, 0.6), body))


def pigeonholes(x, y, columns, rows):
    holes = [(x + 10 + 44 * column, y + 10 + 46 * row) for column in range(columns) for row in range(rows)]
    return [
        rect(x, y, 44 * columns + 14, 46 * rows + 14, MAHOGANY, r=4),
        [rect(left, top, 38, 40, shade(MAHOGANY, 0.55)) for left, top in holes],
        [
            [line(f"M{left + 19} {top + 8}v12", BRASS, 2), ellipse(left + 19, top + 26, 5, 8, BRASS)]
            for left, top in holes
            if dice(left, top).random() < 0.6
        ],
    ]


def lift(x):
    return at(
        x,
        0,
        rect(-118, -410, 236, 410, linear(BRASS, shade(BRASS, 0.4))),
        mirrored(0, rect(-100, -392, 98, 392, rounded("#9a7a4a")), line("M-80-40V-300L-20-360", shade(BRASS, 0.5), 3)),
        path("M-44-420a44 44 0 0 1 88 0z", CREAM, stroke=BRASS, stroke_width=6),
        line("M0-422l22-26", ACTION, 4),
    )


def suitcase(x, y, width, height, color):
    return at(
        x,
        y,
        line(f"M-14 {-height}v-10h28v10", INK, 4),
        rect(-width / 2, -height, width, height, linear(color, shade(color)), r=7),
        mirrored(0, rect(width * 0.26, -height, 8, height, shade(color, 0.5))),
    )


def luggage_trolley():
    return [
        shadow(0, 0, 200),
        line("M-80-30V-250a80 60 0 0 1 160 0V-30", BRASS, 8),
        suitcase(0, -36, 140, 74, "#8a4a3c"),
        suitcase(-6, -110, 104, 58, TEAL),
        rect(-92, -38, 184, 14, ACTION, r=5),
        mirrored(0, circle(64, -12, 12, INK)),
    ]


def cooker(x):
    return at(
        x,
        0,
        path("M-130-470h260l50 110h-360z", linear(tint(STEEL, 0.4), STEEL)),
        rect(-60, -TALL, 120, 130, rounded(STEEL)),
        rect(-180, -362, 360, 16, shade(STEEL)),
        cone(0, -346, -160, 240, 340, LAMP, 0.4),
        rect(-170, -160, 340, 160, linear(tint(STEEL, 0.3), shade(STEEL))),
        [
            [rect(left, -112, 140, 88, INK, r=6), rect(left + 10, -94, 120, 60, linear("#7a2a24", ORANGE), r=4)]
            for left in (-152, 12)
        ],
        [circle(knob, -136, 7, INK) for knob in range(-140, 141, 40)],
        [
            [
                halo(left, -164, 50, "#58a8ff", 0.7, 0.4),
                rect(left - 44, -170 - tall, 88, tall, rounded(color), r=8),
                rect(left - 52, -174 - tall, 104, 9, tint(color), r=4),
            ]
            for left, tall, color in ((-90, 78, ENAMEL), (80, 46, "#c8743c"))
        ],
        line("M-100-262q-16-20 0-36t0-34M-76-262q14-20 0-40", WHITE, 7, opacity=0.25),
    )


def pans(x, y, count):
    return [
        line(f"M{x - 30} {y}h{count * 70 - 10}", SURFACE_DARK, 6),
        [
            [
                line(f"M{x + 70 * i} {y}v50", INK, 6),
                circle(x + 70 * i, y + 46 + size, size, rounded("#c8743c")),
                circle(x + 70 * i, y + 46 + size, size - 7, shade("#c8743c", 0.3)),
            ]
            for i in range(count)
            for size in [22 + i * 7 % 12]
        ],
    ]


def cupboards(side, zs, color, top, height=150, depth=170):
    """A run of them along a side wall."""
    edge = side * (HALF - depth)
    return [
        block((side * HALF, edge), zs, (0, height), color, top),
        [
            [
                upright(edge, inset(door, 8), (24, height - 24), tint(color, 0.08), stroke=shade(color, 0.4)),
                upright(edge, inset(door, 40), (height - 46, height - 40), INK),
            ]
            for door in spans(*zs, 110)
        ],
        upright(edge, zs, (height - 12, height), shade(top, 0.15)),
        front((side * HALF, edge), zs[1], (height - 12, height), shade(top, 0.3)),
    ]


def racks(side, zs, color, kinds, rows=4, depth=110, height=470):
    """Stocked shelves along a side wall."""
    edge, pitch = side * (HALF - depth), (height - 40) / rows

    def stock(h):
        rng = dice(side, h, zs)
        for z in steps(zs[0] + 20, zs[1] - 10, 26):
            width, shapes = rng.choice(kinds)(rng, pitch * 0.68)
            yield stand(edge + side * 6 - (side < 0) * width, z, shapes, h=h)

    boards = [30 + pitch * row for row in range(rows + 1)]
    return [
        ground_shadow((side * HALF, edge), zs),
        upright(edge, zs, (0, height), shade(color, 0.62)),
        [
            [upright(edge, zs, (h - 12, h), tint(color, 0.1)), list(stock(h)) if h < boards[-1] else None]
            for h in boards
        ],
        upright(edge, (zs[0], zs[0] + 12), (0, height), color),
        front((side * HALF, edge), zs[1], (0, height), linear(shade(color, 0.2), shade(color, 0.45))),
        front(inset((side * HALF, edge), 16), zs[1], (40, height - 24), PANEL, opacity=0.2),
    ]


def washer(x, y, color):
    return at(
        x,
        y,
        rect(-84, -190, 168, 190, linear(ENAMEL, shade(ENAMEL)), r=8),
        rect(-84, -160, 168, 3, shade(ENAMEL, 0.4)),
        circle(58, -175, 8, SURFACE),
        rect(-68, -180, 44, 10, NEON, r=2),
        circle(0, -82, 60, STEEL),
        circle(0, -82, 48, linear("#22305a", "#4a78b0")),
        path("M-44-66q20-26 42-8t44-4a48 48 0 0 1-86 12z", color),
        line("M-30-104a38 38 0 0 1 26-16", WHITE, 5, opacity=0.5),
    )


def hamper(color):
    return [
        shadow(0, 0, 190),
        [ellipse(x, y, 46, 26, cloth) for x, y, cloth in ((-40, -140, CREAM), (36, -144, color), (0, -156, ENAMEL))],
        path("M-88-136h176l-10 112h-156z", linear("#c9b896", shade("#c9b896", 0.4))),
        rect(-94, -142, 188, 10, STEEL, r=5),
        rect(-82, -90, 164, 12, color),
        mirrored(0, circle(62, -12, 12, INK)),
    ]


def washing(z, colors):
    sheets = [
        at(
            x,
            sag,
            path("M-60 0h120q6 60 0 112q-60 12-120 0q-6-56 0-112z", linear(color, shade(color, 0.2))),
            mirrored(0, rect(40, -8, 6, 18, WOOD)),
        )
        for (x, sag), color in zip(((-600, 12), (-450, 26), (450, 26), (600, 12)), colors)
    ]
    return stand(0, z, line(f"M{-HALF} 0Q0 84 {HALF} 0", INK, 3), sheets, h=560)


def gauge(x, y):
    return [circle(x, y, 24, BRASS), circle(x, y, 19, CREAM), line(f"M{x} {y}l11-10", ACTION, 3)]


def valve(x, y):
    return [circle(x, y, 26, "none", stroke=RED, stroke_width=7), line(f"M{x - 24} {y}h48M{x} {y - 24}v48", RED, 4)]


def boiler(x):
    iron = "#5a5468"
    return at(
        x,
        0,
        rect(-40, -TALL, 80, 180, rounded(iron)),
        path("M-190 0v-340q0-110 190-110t190 110V0z", rounded(iron)),
        [
            [
                rect(-190, top, 380, 14, shade(iron, 0.3)),
                [circle(rivet, top + 7, 4, STEEL) for rivet in range(-170, 171, 34)],
            ]
            for top in (-340, -220, -24)
        ],
        halo(0, -110, 330, "#ff7a2c", 0.6),
        rect(-104, -184, 208, 136, INK, r=16),
        rect(-92, -172, 184, 112, linear("#d8381c", "#ff9a30", LAMP), r=10),
        [rect(bar, -172, 10, 112, INK) for bar in range(-68, 69, 32)],
        gauge(-70, -278),
        gauge(60, -278),
    )


def pool_table(x, z):
    xs, zs = (x - 130, x + 130), (z, z + 330)
    balls = ((-50, 80, RED), (30, 120, YELLOW), (-10, 210, CREAM), (64, 250, BLUE), (-70, 270, INK))
    return [
        ground_shadow(xs, zs),
        [
            stand(leg, depth, path("M-16-90h32l-7 90h-18z", shade(MAHOGANY)))
            for depth in inset(zs, 20)
            for leg in inset(xs, 24)
        ],
        block(xs, zs, (80, 126), "#8a4a34"),
        level(inset(xs, 16), inset(zs, 16), 126, linear("#2c7a54", "#46a86c")),
        [
            stand(side, depth, ellipse(0, 0, 12, 5, INK), h=126)
            for side in inset(xs, 18)
            for depth in (z + 18, z + 165, z + 312)
        ],
        [
            stand(x + across, z + deep, circle(0, -8, 8, color), circle(-2, -11, 2.5, WHITE), h=126)
            for across, deep, color in balls
        ],
    ]


def cue_rack(x):
    return [
        [line(f"M{x + cue} -170V-440", "#e0bc84", 5) for cue in range(-60, 61, 30)],
        [rect(x - 84, top, 168, 16, MAHOGANY, r=3) for top in (-400, -180)],
    ]


def dartboard(x, y):
    rings = ((54, INK), (44, CREAM), (38, GREEN), (32, INK), (22, RED), (16, CREAM), (6, RED))
    return [circle(x, y, radius, color) for radius, color in rings]


def screens(x, y, columns, rows):
    def view(left, top):
        rng = dice(left, top)
        color = rng.choice(("#6fc8f0", "#7ff0b0", "#9ab4e8"))
        return at(
            left,
            top,
            rect(0, 0, 108, 80, INK, r=5),
            rect(6, 6, 96, 68, linear(shade(color, 0.45), color)),
            path("M6 74l28-24h42l26 24M34 50V6M76 50V6", stroke=PANEL, stroke_width=2, opacity=0.4),
            at(
                rng.uniform(30, 80),
                62,
                circle(0, -28, 5, INK),
                rect(-6, -22, 12, 24, INK, r=4),
                opacity=rng.choice((0, 0.7)),
            ),
            circle(14, 14, 3, RED),
        )

    return [
        halo(x + columns * 57, y + rows * 43, 380, "#6fc8f0", 0.35),
        [view(x + 114 * column, y + 86 * row) for column in range(columns) for row in range(rows)],
    ]


def server_rack(x):
    return at(
        x,
        0,
        rect(-70, -400, 140, 400, SURFACE_DARK, r=5),
        [
            [
                rect(-60, top, 120, 34, SURFACE, r=2),
                [
                    circle(led, top + 17, 3.5, dice(x, top, led).choice((NEON, MONEY, ORANGE, SURFACE_LIGHT)))
                    for led in (-46, -32, -18)
                ],
                rect(6, top + 13, 44, 8, INK),
            ]
            for top in range(-388, -40, 42)
        ],
    )


def fireplace(x):
    return at(
        x,
        0,
        rect(-160, -230, 320, 230, linear("#b9aeb8", "#857a92")),
        rect(-180, -250, 360, 24, "#d8cdd0", r=4),
        path("M-104 0v-130q104-70 208 0V0z", INK),
        halo(0, -50, 320, "#ff8a30", 0.55),
        path(
            "M-66-14q-14-50 18-80 0 30 18 34-6-52 30-84 0 52 30 62 10-14 8-34 46 50 24 102z", linear("#ff6a24", YELLOW)
        ),
        path("M-26-14q-8-34 22-56 4 26 26 34 6 10 2 22z", LAMP),
        line("M-70-10h140", "#3a2420", 16),
    )


def armchair(color):
    return sofa(0, 0, 190, color)


def vault_door(x):
    return at(
        x,
        -240,
        circle(0, 0, 222, shade(STEEL, 0.5)),
        circle(0, 0, 196, linear(tint(STEEL, 0.5), shade(STEEL, 0.2), to=(1, 1))),
        [at(0, 0, rect(-11, -214, 22, 50, rounded(ENAMEL), r=4), rotate=turn) for turn in range(0, 360, 30)],
        circle(0, 0, 136, "none", stroke=shade(STEEL, 0.3), stroke_width=6),
        [
            at(0, 0, line("M0 0V-96", BRASS, 11), circle(0, -100, 13, tint(BRASS)), rotate=turn)
            for turn in range(15, 360, 60)
        ],
        circle(0, 0, 62, "none", stroke=BRASS, stroke_width=9),
        circle(0, 0, 26, shade(BRASS)),
    )


def deposit_boxes(x, y, columns, rows):
    return [
        [
            rect(left, top, 66, 48, linear(tint(BRASS, 0.1), shade(BRASS, 0.35)), stroke=INK, stroke_width=2),
            circle(left + 50, top + 24, 4, INK),
        ]
        for left in range(x, x + 66 * columns, 66)
        for top in range(y, y + 48 * rows, 48)
    ]


def cash_pile(columns, rows):
    return [
        [
            rect(left, -18 * (row + 1), 46, 17, tint("#5fae66", 0.04 * row), r=2),
            rect(left + 18, -18 * (row + 1), 10, 17, CREAM),
        ]
        for row in range(rows)
        for left in steps(-24 * (columns - row // 2), 24 * (columns - row // 2), 48)
    ]


def piano():
    return [
        shadow(0, 0, 340),
        [path(f"M{leg - 9}-100h18l-4 100h-10z", INK) for leg in (-130, 10, 130)],
        poly([(-140, -160), (150, -290), (158, -280), (-120, -152)], "#2c2840"),
        line("M100-160L116-268", BRASS, 4),
        rect(-160, -162, 320, 66, linear("#3c3854", INK), r=10),
        rect(-186, -128, 70, 12, CREAM),
        rect(-150, -154, 290, 4, WHITE, opacity=0.25),
    ]


def statue():
    gold = rounded(BRASS)
    return [
        shadow(0, 0, 110),
        rect(-42, -170, 84, 170, rounded("#d8cdd0")),
        rect(-52, -182, 104, 16, CREAM, r=3),
        path("M-20-182q12-16-4-30-50-50-6-96l-8-18h76l-8 18q44 46-6 96-16 14-4 30z", gold),
    ]


def timber(x, z, size, h=0, color="#a8744a"):
    """A crate, with its middle at x and its front at z."""
    return [
        block((x - size / 2, x + size / 2), (z - size, z), (h, h + size), color),
        stand(x, z, crate(0, 0, size, color), h=h),
    ]
