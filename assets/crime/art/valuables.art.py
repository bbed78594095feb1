"""The museum's fourteen valuables, from the cheapest to the dearest, and the glass that each stands under."""
from artkit import *
from artkit.scenery import *
from jewels import GOLD

BRONZE = "#b07a3c"
JADE = "#46b088"
RUBY = "#e0304c"
LAPIS = "#2c4cb0"
IVORY = "#eee8e4"


def lit(color):
    return linear(tint(color, 0.35), color, shade(color, 0.35), to=(1, 0.3))


def stand(height=30):
    return [rect(-4, -height, 8, height, STEEL), rect(-32, -10, 64, 10, SURFACE_DARK, r=3)]


def cushion():
    return [rect(-66, -30, 132, 30, lit("#7a2c9c"), r=14), [circle(x, -6, 6, GOLD) for x in (-66, 66)]]


def jewel(x, y, radius, color=RUBY):
    return [
        circle(x, y, radius, color, stroke=INK, stroke_width=1.5),
        circle(x - radius / 3, y - radius / 3, radius / 3, WHITE, opacity=0.8),
    ]


def coin():
    owl = [
        ellipse(0, -78, 19, 26, shade(STEEL, 0.2)),
        [[circle(x, -94, 10, IVORY), circle(x, -94, 4, INK)] for x in (-10, 10)],
    ]
    return [
        stand(40),
        circle(0, -84, 50, lit("#c9c8d8")),
        circle(0, -84, 41, "none", stroke=STEEL, stroke_width=3, stroke_dasharray="2 5"),
        owl,
    ]


def amphora():
    body = (
        "M-22 -164 H22 L14 -150 V-132 Q58 -116 46 -70 Q36 -30 12 -14 L26 0 H-26 "
        "L-12 -14 Q-36 -30 -46 -70 Q-58 -116 -14 -132 V-150Z"
    )
    meander = [line(f"M{x} -72 v-22 h14 v14 h-7", ORANGE, 3) for x in range(-48, 48, 20)]
    return [
        mirrored(0, line("M14 -148 Q54 -156 42 -112", shade("#c8683c"), 7)),
        path(body, lit("#c8683c")),
        clip(path(body, WHITE), rect(-60, -102, 120, 38, INK), meander, rect(-60, -44, 120, 6, INK)),
    ]


def ammonite():
    ribs = [
        at(0, -82, line([(0, -30), (5, -52)], shade("#c8a878", 0.4), 2.5), rotate=turn) for turn in range(0, 360, 20)
    ]
    return [
        stand(),
        circle(0, -82, 56, lit("#c8a878")),
        ribs,
        line(
            "M0 -82 a6 6 0 0 1 10 4 a14 14 0 0 1 -26 4 a24 24 0 0 1 42 -18 a36 36 0 0 1 -4 56", shade("#c8a878", 0.6), 4
        ),
    ]


def helmet():
    return [
        stand(40),
        path("M-44 -128 Q-10 -190 52 -150 Q78 -120 66 -60 L44 -90 Q30 -140 -30 -116Z", lit(RUBY)),
        path(
            "M-44 -84 Q-44 -136 4 -134 Q48 -130 44 -76 L52 -44 H14 L6 -58 L-8 -32 "
            "H-46 L-36 -72 L-12 -82 L-16 -92 L-38 -88 L-44 -68Z",
            lit(BRONZE),
        ),
        line("M-38 -104 Q4 -116 42 -96", shade(BRONZE, 0.4), 3),
    ]


def bust():
    curls = [
        circle(x, y, 11, shade(IVORY, 0.15)) for x, y in ((-26, -134), (-18, -152), (0, -158), (18, -152), (26, -134))
    ]
    face = [mirrored(0, line("M6 -130 h12", STEEL, 3)), line("M0 -128 l-4 16 h7 M-8 -103 h16", STEEL, 2.5)]
    return [
        poly([(-30, 0), (-14, -30), (14, -30), (30, 0)], lit(STEEL)),
        path("M-58 -66 Q-40 -82 -12 -84 V-100 H12 V-84 Q40 -82 58 -66 Q44 -26 0 -24 Q-44 -26 -58 -66Z", lit(IVORY)),
        line("M40 -76 Q10 -40 -40 -44 M50 -62 Q24 -34 -14 -30", STEEL, 2.5),
        ellipse(0, -122, 27, 33, lit(IVORY)),
        curls,
        face,
    ]


def jade_cat():
    return [
        rect(-46, -14, 92, 14, lit(GOLD)),
        line("M30 -20 Q64 -26 54 -66", shade(JADE), 10),
        path("M-28 -14 Q-20 -60 -26 -104 H12 Q50 -60 38 -14Z", lit(JADE)),
        path("M-34 -166 L-18 -148 H2 L18 -166 L20 -124 Q12 -102 -8 -100 Q-30 -104 -36 -124Z", lit(JADE)),
        rect(-28, -102, 42, 9, GOLD, r=4),
        [ellipse(x, -128, 6, 3.5, GOLD) for x in (-20, 4)],
        line("M-8 -70 V-16", shade(JADE, 0.45), 3),
    ]


def porcelain():
    body = (
        "M-24 -168 H24 Q10 -150 16 -134 Q62 -118 52 -72 Q44 -34 28 -10 L32 0 H-32 L-28 -10 "
        "Q-44 -34 -52 -72 Q-62 -118 -16 -134 Q-10 -150 -24 -168Z"
    )
    petals = [at(0, 0, ellipse(0, -9, 5.5, 8, LAPIS), rotate=turn) for turn in range(0, 360, 72)]
    flowers = [
        at(x, y, petals, circle(0, 0, 3, IVORY)) for x, y in ((-30, -96), (4, -70), (36, -98), (-28, -50), (32, -46))
    ]
    return [
        path(body, lit(IVORY)),
        clip(path(body, WHITE), flowers, [rect(-60, y, 120, 8, LAPIS) for y in (-164, -132, -20)]),
    ]


def violin():
    half = path("M0 -112 Q34 -114 30 -86 Q16 -76 24 -64 Q46 -50 36 -24 Q26 -8 0 -10Z", lit("#b4541e"))
    return [
        stand(14),
        mirrored(0, half, line("M15 -66 q-5 12 2 24", INK, 2.5)),
        rect(-5, -164, 10, 98, INK),
        circle(0, -168, 9, "#b4541e"),
        poly([(-7, -40), (7, -40), (3, -14), (-3, -14)], INK),
        line([(0, -158), (0, -36)], CREAM, 2),
        line([(52, -6), (62, -156)], WOOD, 4),
    ]


def painting():
    canvas = [
        rect(-50, -150, 100, 108, linear("#27406a", "#c88a58")),
        path("M-40 -42 Q-34 -84 0 -84 Q34 -84 40 -42Z", "#8a1f35"),
        ellipse(0, -104, 21, 28, "#4a2418"),
        ellipse(0, -102, 14, 19, "#f0c8a0"),
        ellipse(0, -126, 34, 9, INK),
        [circle(x, -105, 2, INK) for x in (-5, 5)],
        line("M-4 -93 q4 3 8 0", RUBY, 2),
    ]
    return [
        mirrored(0, line([(24, -40), (44, -3)], WOOD, 7)),
        rect(-64, -164, 128, 136, lit(GOLD), r=3),
        canvas,
        [circle(x, y, 8, tint(GOLD)) for x in (-60, 60) for y in (-160, -32)],
    ]


def dagger():
    return [
        stand(26),
        path("M-13 -112 H13 Q20 -56 -8 -20 Q-6 -64 -13 -112Z", lit("#dfe6f4")),
        rect(-8, -158, 16, 42, lit(LAPIS)),
        path("M-40 -128 Q0 -112 40 -128 Q34 -106 0 -106 Q-34 -106 -40 -128Z", lit(GOLD)),
        circle(0, -164, 14, lit(GOLD)),
        jewel(0, -164, 7),
        jewel(0, -114, 7, JADE),
    ]


def golden_mask():
    return [
        stand(40),
        star(0, -100, 72, 54, lit(GOLD), tips=14),
        ellipse(0, -98, 40, 48, lit(tint(GOLD, 0.2)), stroke=shade(GOLD, 0.5), stroke_width=3),
        mirrored(0, path("M8 -106 Q20 -118 31 -106 Q20 -98 8 -106Z", LAPIS), jewel(44, -84, 8, JADE)),
        poly([(0, -108), (-8, -84), (8, -84)], shade(GOLD, 0.3)),
        rect(-14, -74, 28, 7, shade(GOLD, 0.6), r=3),
        jewel(0, -132, 7),
    ]


def jewelled_egg():
    shell = "M0 -158 C34 -158 50 -104 46 -80 C42 -34 -42 -34 -46 -80 C-50 -104 -34 -158 0 -158Z"
    lattice = mirrored(0, [line([(x, -160), (x + 90, -40)], GOLD, 3) for x in range(-120, 40, 30)])
    return [
        mirrored(0, line("M14 -48 Q40 -30 24 -14 Q22 -2 40 -4", GOLD, 7)),
        path(shell, lit("#c02c78")),
        clip(path(shell, WHITE), lattice, rect(-50, -94, 100, 12, GOLD)),
        [jewel(x, -88, 5, WHITE) for x in (-30, -10, 10, 30)],
        jewel(0, -163, 8, WHITE),
    ]


def crown():
    tips = [(-58, -112), (-30, -124), (0, -138), (30, -124), (58, -112)]
    return [
        cushion(),
        ellipse(0, -84, 46, 34, lit("#9c1f35")),
        poly(
            [
                (-48, -30),
                tips[0],
                (-38, -76),
                tips[1],
                (-14, -78),
                tips[2],
                (14, -78),
                tips[3],
                (38, -76),
                tips[4],
                (48, -30),
            ],
            lit(GOLD),
        ),
        rect(-52, -42, 104, 16, IVORY, r=8),
        [jewel(x, y, 7, WHITE) for x, y in tips],
        jewel(0, -62, 11),
        mirrored(0, jewel(30, -58, 7, LAPIS)),
    ]


def diamond():
    ice = "#a8ecff"
    return [
        cushion(),
        poly([(-64, -104), (-38, -136), (38, -136), (64, -104), (0, -26)], ice),
        poly([(-64, -104), (64, -104), (0, -26)], shade(ice, 0.2)),
        poly([(-26, -104), (26, -104), (0, -26)], tint(ice, 0.3)),
        [poly([(x - 19, -104), (x, -136), (x + 19, -104)], WHITE, opacity=0.8) for x in (-38, 0, 38)],
    ]


VALUABLES = (
    coin,
    amphora,
    ammonite,
    helmet,
    bust,
    jade_cat,
    porcelain,
    violin,
    painting,
    dagger,
    golden_mask,
    jewelled_egg,
    crown,
    diamond,
)

with sheet():
    sprite_set(
        "museum-props",
        (-90, -200, 180, 206),
        [outlined(valuable(), width=2.5) for valuable in VALUABLES],
        pivot=(0, 0),
        resolution=1.5,
    )
    sprite(
        "museum-glass",
        (-94, -212, 188, 214),
        rect(-88, -206, 176, 206, "#cfeeff", opacity=0.07),
        glint(-88, -206, 176, 206, 0.1),
        rect(-88, -206, 176, 206, "none", stroke="#dff4ff", stroke_width=2.5, opacity=0.6),
        pivot=(0, 0),
        resolution=FULL_HD,
    )
