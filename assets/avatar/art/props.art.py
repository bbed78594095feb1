"""What figures hold and put on their heads. Each is pivoted so that it fits where the places put its socket."""
from anatomy import *
from hairstyles import SWEPT_BACK, lock
from wardrobe import AVIATOR, CAT_EYE, GOLD, NAVY, Glasses, glasses

NOTE = "#7cc47a"
GEM = "#a8ecff"


def prop(key, box, *shapes, pivot=(0, 0)):
    sprite(key, box, shapes, pivot=pivot, resolution=2)


def gem(x, y, size, color=GEM):
    return at(
        x,
        y,
        poly([(-10, -3), (-5, -9), (5, -9), (10, -3), (0, 10)], color, ink=2.2),
        poly([(-5, -8), (0, -3), (-8, -3)], WHITE),
        poly([(0, -3), (8, -3), (0, 8)], shade(color, 0.2)),
        scale=size,
    )


def gold(route, width):
    return [line(route, INK, width + 5), line(route, GOLD, width)]


def in_hand():
    prop(
        "Phone",
        (-26, -46, 52, 92),
        rect(-19, -40, 38, 80, "#3d3c52", r=7, ink=5),
        rect(-14, -33, 28, 62, linear(NEON, BLUE), r=3),
        [rect(-10 + i % 2 * 5, -26 + i * 13, 15, 7, WHITE, r=3, opacity=0.8) for i in range(3)],
        pivot=(-12, 8),
    )
    prop(
        "Cigarette",
        (-26, -10, 58, 20),
        rect(-22, -4, 46, 8, WHITE, r=2, ink=2.5),
        rect(-21, -3, 12, 6, ORANGE),
        circle(23, 0, 8, radial(("#ff7030", 0.9), ("#ff7030", 0))),
        rect(19, -3, 5, 6, "#ff5a20"),
        pivot=(0, 11),
    )
    prop(
        "Bottle",
        (-18, -56, 36, 100),
        inked(
            "M-5,-51 H5 V-32 Q13,-24 13,-12 V34 Q13,39 8,39 H-8 Q-13,39 -13,34 V-12 Q-13,-24 -5,-32Z",
            "#4f9a54",
            rect(-14, -8, 28, 26, CREAM),
            circle(0, 5, 7, ACTION),
            rect(-6, -52, 12, 9, GOLD),
            depth=(6, 0),
            width=2.8,
        ),
    )
    prop(
        "GlassofWine",
        (-20, -38, 40, 74),
        line("M0,-2 V28 M-11,30 H11", INK, 7),
        line("M0,-2 V28 M-11,30 H11", "#dfeaf6", 3),
        inked(
            "M-11,-33 H11 Q20,-4 0,-1 Q-20,-4 -11,-33Z",
            "#dfeaf6",
            rect(-20, -21, 40, 30, "#a01c3c"),
            line("M-8,-27 Q-11,-14 -7,-9", WHITE, 2, opacity=0.7),
            depth=(4, 0),
            width=2.4,
        ),
    )
    bundle = [[rect(-52, y, 104, 14, shade(NOTE, 0.25), r=2, ink=3.5)] for y in (12, 4)]
    prop(
        "MoneyStack",
        (-58, -28, 116, 60),
        bundle,
        rect(-52, -22, 104, 34, NOTE, r=3, ink=4),
        rect(-45, -16, 90, 22, "none", r=4, stroke=shade(NOTE, 0.4), stroke_width=2),
        circle(-30, -5, 6, shade(NOTE, 0.4)),
        circle(30, -5, 6, shade(NOTE, 0.4)),
        rect(-12, -22, 24, 48, CREAM, ink=3),
    )


def jewels():
    # These hang below the fingers that hold them.
    prop(
        "Ring",
        (-26, -34, 52, 66),
        gold("M-14,10 a14,14 0 1 0 28,0 a14,14 0 1 0 -28,0", 5),
        gem(0, -15, 1.5),
        pivot=(0, -44),
    )
    prop("Diamonds", (-44, -32, 88, 64), gem(-21, 6, 1.7), gem(21, 8, 1.6, "#ffb0d0"), gem(0, -6, 2.1), pivot=(0, -36))
    prop(
        "Bracelet",
        (-72, -56, 144, 112),
        gold("M-56,0 a56,38 0 1 0 112,0 a56,38 0 1 0 -112,0", 14),
        [gem(x, y, 1.6, "#ff6a7a") for x, y in ((-36, 29), (0, 38), (36, 29))],
        pivot=(0, -66),
    )
    # It is drawn upside down, as the forearm that holds it out is.
    prop(
        "Necklace",
        (-36, -84, 72, 108),
        at(0, 0, gold("M0,-16 Q-46,30 0,52 Q46,30 0,-16", 4), gem(0, 64, 1.6, "#6ae0a0"), rotate=180),
    )


def on_head():
    """These are drawn in the head's own coordinates."""
    prop(
        "PoliceHat",
        (-112, -226, 212, 112),
        inked("M-70,-146 L-104,-128 Q-70,-116 -10,-136Z", "#262436", width=4),
        inked(
            "M-72,-140 L-72,-166 Q-102,-196 -76,-214 Q0,-222 80,-192 Q98,-176 72,-158 L72,-132Z",
            NAVY,
            path("M-80,-164 L80,-156 V-120 H-80Z", "#262436"),
            line("M-80,-147 L80,-140", GOLD, 3.5),
            depth=(14, 6),
        ),
        star(-48, -188, 17, 9, GOLD, tips=6, ink=2.5),
        pivot=(2.4, -172.7),
    )
    prop(
        "HardHat",
        (-112, -216, 212, 98),
        inked(
            "M-76,-138 Q-76,-202 0,-204 Q78,-202 78,-138Z",
            WHITE,
            crease("M-18,-204 Q-40,-180 -38,-146 M16,-204 Q34,-180 34,-146", 4, 0.3),
        ),
        inked("M-104,-130 Q-96,-146 -70,-146 H82 Q92,-138 88,-128Z", WHITE, depth=(0, 6), width=4),
        pivot=(-6, -150),
    )
    hair = "#6b4432"
    prop(
        "NurseHat",
        (-90, -230, 210, 196),
        lock("M50,-92 a30,30 0 1 1 60,0 a30,30 0 1 1 -60,0Z", color=hair),
        lock(*SWEPT_BACK[SIDE], color=hair),
        at(
            -10,
            -188,
            inked(
                "M-44,14 L-54,-28 Q0,-38 48,-28 L42,14 Q0,2 -44,14Z",
                "#f8f8fc",
                rect(-14, -24, 9, 25, ACTION),
                rect(-22, -16, 25, 9, ACTION),
                width=4,
            ),
            rotate=-8,
        ),
        pivot=(1.7, -153.2),
    )
    box = (-86, -126, 166, 62)
    prop("MaleSunglasses", box, glasses(Glasses(AVIATOR, "#221e30", GOLD, 3), SIDE), pivot=FACE_PIVOT)
    prop(
        "FemaleSunglasses",
        box,
        glasses(Glasses(CAT_EYE, "#221e30", CREAM, 5), SIDE),
        pivot=(FACE_PIVOT[0], FACE_PIVOT[1] - 19),
    )


with sheet():
    in_hand()
    jewels()
    on_head()
    sprite("SmokePuff", (64, 64), circle(32, 32, 31, radial((0.3, WHITE, 0.9), (1, WHITE, 0))))
