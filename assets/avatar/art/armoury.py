"""Every weapon, pointing right with its grip at the origin. The catalog's icons are numbered in this order."""
from artkit import *

METAL, DARK, CHROME = "#8a8da8", "#54536e", "#d8dbea"
STOCK, SAND, OLIVE, BRASS = "#b06c3c", "#c2a574", "#6c7a50", "#e8bc4c"


def block(x, y, width, height, color, r=3):
    """A bar that is lit along its top and shaded along its bottom."""
    return rect(x, y, width, height, tones(color), r=r)


def tones(color):
    return linear((0.22, tint(color, 0.22)), (0.22, color), (0.7, color), (0.7, shade(color, 0.25)))


def piece(outline, color):
    return path(outline, tones(color))


def ribs(x, y, count, height, step=7):
    return line("".join(f"M{x + i * step},{y} v{height}" for i in range(count)), INK, 2.2, opacity=0.55)


def grip(color=DARK, length=30):
    return path(f"M-8,-26 H20 L10,{length} Q-6,{length + 4} -22,{length - 2} Q-14,-4 -8,-26Z", color)


def trigger():
    return line("M14,2 H34 Q44,0 44,-22 M28,-20 q-3,8 1,14", INK, 5)


def barrel(start, end, y=-44, width=11, color=DARK):
    return block(start, y - width / 2, end - start, width, color, 2)


def magazine(x, length, bend=0, width=26, color=DARK):
    return path(
        f"M{x},-28 h{width} q0,{length / 2} {bend},{length} l{-width + bend / 4},{bend / 2} "
        f"q{-bend},{-length / 2} {-bend * 1.25},{-length - bend / 2}Z",
        color,
    )


def butt(color, length=104, drop=12):
    return piece(f"M-14,-54 L{-length},{-56 + drop} V{-6 + drop} L{-length + 14},{-4 + drop} Q-50,-24 -14,-26Z", color)


def scope(x, length, y=-76):
    return [
        block(x + 14, y, 9, 24, DARK),
        block(x + length - 30, y, 9, 24, DARK),
        block(x, y - 7, length, 15, DARK),
        block(x + length - 18, y - 11, 24, 23, DARK),
        block(x - 6, y - 9, 14, 19, DARK),
    ]


def sight(x, y=-50, height=16):
    return poly([(x, y), (x + 3, y - height), (x + 9, y - height), (x + 11, y)], DARK)


def gun(parts, *marks):
    return [trigger(), outlined(parts, width=4), marks]


def pistol(length, slide, handle, height=24, extras=()):
    top = -28 - height
    return gun(
        [
            extras,
            grip(handle),
            block(-14, -32, length * 0.8, 14, handle),
            sight(length - 34, top, 6),
            sight(-16, top, 6),
            block(-20, top, length, height, slide, 4),
        ],
        ribs(-10, top + 6, 4, height - 11, 5),
        rect(length * 0.22, top + 3, 22, 8, INK, r=2, opacity=0.6),
    )


def long_gun(body, furniture, length, *parts, marks=()):
    return gun(
        [barrel(60, length), parts, grip(furniture), block(-20, -58, 112, 34, body, 5)],
        rect(26, -51, 34, 9, INK, r=2, opacity=0.55),
        marks,
    )


def blade(outline, edge, handle, length):
    return [
        outlined(
            path(outline, CHROME),
            block(-30, -10, length + 30, 20, handle, 7),
            block(length, -19, 9, 38, METAL),
            width=4,
        ),
        line(edge, WHITE, 4),
        circle(-14, 0, 3, CHROME),
        circle(length - 14, 0, 3, CHROME),
    ]


# Each is (left, right, drawing).
WEAPONS = {
    "03_001": (
        -46,
        270,
        [
            outlined(
                piece("M-30,-8 H50 Q130,-20 246,-21 Q264,0 246,21 Q130,20 50,8 H-30Z", "#d9a866"),
                block(-30, -9, 76, 18, DARK),
                block(-39, -13, 12, 26, "#d9a866", 5),
                width=4,
            ),
            ribs(-18, -7, 7, 14, 9),
            ellipse(160, 0, 22, 8, ACTION),
        ],
    ),
    "03_002": (-38, 150, blade("M38,-13 H104 Q116,-6 140,-10 Q120,16 84,15 H38Z", "M46,9 H86 Q110,9 126,-2", DARK, 30)),
    "03_003": (
        -70,
        250,
        [
            line("M-54,10 L-36,0 H196 Q236,0 234,-28 Q230,-48 204,-48", INK, 23),
            line("M-54,10 L-36,0 H196 Q236,0 234,-28 Q230,-48 204,-48", METAL, 15),
            line("M-20,0 H170", "#c8323e", 15),
            line("M-18,-4 H168", tint("#c8323e", 0.35), 4),
        ],
    ),
    "03_004": (
        -38,
        256,
        blade(
            "M40,-12 H200 Q226,-14 246,-26 Q240,26 186,26 Q110,16 40,13Z",
            "M50,8 Q120,11 186,19 Q220,18 234,-4",
            STOCK,
            32,
        ),
    ),
    "03_005": (-30, 96, pistol(106, METAL, DARK)),
    "03_009": (-30, 110, pistol(120, CHROME, STOCK, 26)),
    "03_011": (
        -40,
        148,
        gun(
            [
                barrel(50, 140, -46, 17, CHROME),
                sight(124, -52, 9),
                poly([(-6, -50), (-22, -64), (-14, -40)], METAL),
                path("M-4,-34 L16,-22 Q2,-2 6,30 Q-14,38 -30,28 Q-26,-14 -4,-34Z", STOCK),
                block(-8, -57, 70, 37, CHROME, 9),
            ],
            rect(14, -54, 36, 30, METAL, r=5, ink=2.5),
            line("M22,-45 h20 M22,-34 h20", INK, 3),
        ),
    ),
    "03_013": (-30, 176, pistol(104, DARK, SAND, extras=block(80, -52, 88, 23, METAL, 6))),
    "03_015": (-30, 132, pistol(142, BRASS, DARK, 32)),
    "03_022": (
        -44,
        124,
        gun(
            [
                barrel(60, 116, -42, 13),
                block(-10, 10, 19, 66, METAL),
                grip(),
                sight(70, -56, 9),
                sight(-26, -56, 9),
                block(-34, -58, 120, 36, METAL, 4),
            ],
            ribs(50, -50, 4, 18),
            rect(4, -52, 30, 9, INK, r=2, opacity=0.55),
        ),
    ),
    "03_024": (
        -62,
        170,
        long_gun(
            DARK,
            METAL,
            162,
            magazine(50, 84, 4, 17, METAL),
            block(84, -55, 52, 28, METAL, 8),
            sight(132, -46, 20),
            block(-54, -50, 40, 10, METAL),
            block(-54, -50, 10, 36, METAL),
            marks=ribs(98, -48, 4, 14),
        ),
    ),
    "03_030": (
        -124,
        276,
        gun(
            [
                barrel(60, 268, -50, 14, METAL),
                barrel(60, 236, -34, 12),
                block(112, -42, 84, 26, STOCK, 9),
                piece("M10,-56 L-20,-46 L-116,-30 V22 L-100,22 L-26,-12 L-8,10 L16,-22Z", STOCK),
                block(4, -59, 84, 37, METAL, 6),
            ],
            ribs(126, -36, 8, 15, 8),
            rect(36, -51, 34, 10, INK, r=2, opacity=0.55),
        ),
    ),
    "03_032": (
        -112,
        240,
        long_gun(
            DARK,
            DARK,
            232,
            butt(DARK, drop=2),
            block(84, -60, 112, 36, METAL, 6),
            barrel(196, 232, -44, 19),
            circle(74, 4, 33, METAL),
            sight(176, -58),
            marks=[ribs(104, -52, 8, 14, 11), circle(74, 6, 10, DARK, ink=2.5)],
        ),
    ),
    "03_035": (
        -96,
        196,
        long_gun(
            METAL,
            DARK,
            188,
            butt(DARK, 88, 0),
            magazine(52, 72, 20, 17),
            block(86, -56, 62, 30, DARK, 10),
            block(146, -54, 42, 21, METAL, 5),
            sight(130, -54),
            sight(-8, -56, 10),
        ),
    ),
    "03_040": (
        -122,
        268,
        long_gun(
            METAL,
            STOCK,
            260,
            butt(STOCK, 114),
            magazine(54, 72, 34, 28, "#8a4a30"),
            barrel(90, 206, -57, 9),
            block(90, -60, 76, 34, STOCK, 9),
            sight(236, -46, 24),
            marks=line("M94,-46 h68", INK, 2.2, opacity=0.55),
        ),
    ),
    "03_041": (
        -116,
        268,
        long_gun(
            DARK,
            SAND,
            260,
            butt(SAND, 108, 0),
            magazine(54, 68, 12, 28, METAL),
            block(88, -59, 112, 31, SAND, 5),
            barrel(238, 260, -44, 16),
            scope(6, 64),
            sight(186, -56),
            marks=ribs(104, -50, 8, 13, 12),
        ),
    ),
    "03_043": (
        -132,
        214,
        gun(
            [
                barrel(100, 206),
                magazine(-78, 62, 10, 28, METAL),
                grip(OLIVE),
                scope(-20, 92, -82),
                block(104, -34, 17, 46, OLIVE, 7),
                piece("M-124,-60 H96 Q140,-58 140,-40 Q136,-24 100,-24 H-84 L-104,6 H-124Z", OLIVE),
            ],
            rect(-84, -52, 38, 10, INK, r=2, opacity=0.55),
            ribs(80, -50, 5, 14, 9),
        ),
    ),
    "03_054": (
        -94,
        206,
        long_gun(
            METAL,
            DARK,
            198,
            block(-70, -52, 56, 14, METAL),
            butt(DARK, 86, 0),
            magazine(52, 60, 10, 26),
            block(88, -58, 72, 30, DARK, 6),
            sight(160, -46, 26),
            block(14, -76, 40, 20, DARK, 5),
            marks=[ribs(100, -50, 6, 14, 10), rect(48, -72, 4, 10, RED)],
        ),
    ),
    "03_056": (
        -136,
        330,
        gun(
            [
                barrel(60, 322, -48, 10),
                barrel(296, 322, -48, 17),
                scope(-6, 122, -80),
                magazine(50, 22, 0, 34),
                piece(
                    "M176,-48 V-32 L60,-20 H20 L6,26 L-18,22 L-26,-8 L-110,18 H-128 V-44 H-50 " "L-20,-36 L-6,-48Z",
                    OLIVE,
                ),
                block(-6, -58, 92, 18, METAL, 6),
            ],
            line("M8,-50 l-6,16", INK, 5),
            circle(1, -31, 6, CHROME, ink=2.5),
        ),
    ),
    "03_058": (
        -122,
        292,
        long_gun(
            DARK,
            DARK,
            284,
            butt(METAL, 114, 2),
            block(88, -58, 104, 34, METAL, 5),
            barrel(190, 250, -30, 7),
            block(48, -24, 62, 58, OLIVE, 6),
            block(6, -68, 80, 14, METAL),
            sight(250, -46, 22),
            marks=[ribs(124, -52, 6, 12, 11), [rect(58, -54 + 8 * i, 32, 6, BRASS, r=3, ink=1.5) for i in range(5)]],
        ),
    ),
    "03_029": (
        -76,
        206,
        gun(
            [
                barrel(60, 198, -52, 15, METAL),
                barrel(60, 198, -37, 15, METAL),
                block(84, -36, 82, 20, STOCK, 9),
                poly([(8, -54), (-6, -72), (-2, -50)], METAL),
                piece("M12,-56 L-20,-46 Q-56,-30 -68,10 L-36,24 Q-26,0 -8,10 L18,-22Z", STOCK),
                block(4, -59, 66, 37, CHROME, 8),
            ],
            rect(112, -60, 24, 45, CREAM, r=2, ink=2),
            circle(54, -34, 5, METAL, ink=2),
        ),
    ),
}
