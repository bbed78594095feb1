"""What can be tapped at the headquarters, and the pictures on its screens' tiles."""

from artkit import *
from artkit.scenery import halo, shadow
from colours import *


def letter_box():
    paint = "#2f7a62"
    return [
        shadow(0, 0, 100),
        mirrored(0, rect(-38, -34, 12, 34, SURFACE_DARK, ink=3)),
        path("M-46-30v-112a46 40 0 0 1 92 0v112z", linear(tint(paint, 0.15), shade(paint, 0.35), to=(1, 0)), ink=3),
        rect(-32, -146, 64, 12, INK, r=4),
        path("M-22-138l-4-26 40-6 5 32z", CREAM, ink=2),
        wolf(0, -82, 56, CREAM, paint),
    ]


def donation_box():
    """An ammunition tin with a slot cut in it."""
    return [
        shadow(0, 0, 130, 0.35),
        at(6, -74, rect(-15, -30, 30, 40, NOTE, r=2, ink=2), circle(0, -12, 7, tint(NOTE, 0.4)), rotate=12),
        rect(-56, -62, 112, 62, linear("#6f8654", "#44583c"), r=5, ink=3),
        rect(-61, -72, 122, 16, "#7d9460", r=4, ink=3),
        text(0, -12, "$", 44, YELLOW),
    ]


def share_bag():
    canvas = "#3f4a66"
    notes = [
        at(x, -66, rect(-13, -26, 26, 40, tint(NOTE, 0.1), r=2, ink=2), rect(-12, -12, 24, 8, CREAM), rotate=x * 0.6)
        for x in (-42, 40, -16, 13)
    ]
    return [
        halo(0, -50, 120, MONEY, 0.5),
        shadow(0, 0, 170, 0.35),
        notes,
        path(
            "M-70 0q-14 0-12-18l6-36q2-14 18-14h116q16 0 18 14l6 36q2 18-12 18z",
            linear(tint(canvas, 0.15), shade(canvas)),
            ink=3,
        ),
        mirrored(0, rect(-46, -67, 12, 66, ORANGE, ink=2)),
        line("M-40-50q40 44 80 0", INK, 9),
        line("M-40-50q40 44 80 0", ORANGE, 5),
    ]


def terminal():
    """Crates of arms, with the laptop on which they are traded."""
    return [
        shadow(0, 0, 270),
        arms_crate(0, 0, 240, 76, ink=3),
        arms_crate(-8, -76, 200, 66, "#4f6450", ink=3),
        halo(-8, -186, 110, JADE, 0.45),
        rect(-60, -224, 104, 74, SURFACE_DARK, r=6, ink=3),
        rect(-52, -216, 88, 58, "#123830", r=2),
        line("M-44-170l18-14 14 8 18-22 20-8", JADE, 4),
        path("M-62-152h108l10 10h-128z", STEEL, ink=3),
    ]


with sheet():
    sprite_set(
        "gang-props",
        (-180, -300, 360, 370),
        [letter_box(), donation_box(), share_bag(), terminal()],
        pivot=(0, 0),
        resolution=1.2,
    )


def tower():
    def block(left, top, width, color):
        panes = [
            rect(x, y, 12, 15, LAMP) for x in range(left + 11, left + width - 14, 22) for y in range(top + 14, 66, 27)
        ]
        return [rect(left, top, width, 90 - top, linear(color, shade(color, 0.35), to=(1, 0)), r=3, ink=4), panes]

    return [
        block(-98, 6, 56, BRICK),
        block(-46, -84, 78, "#2f7a72"),
        rect(-52, -92, 90, 12, GOLD, r=2, ink=3),
        path("M46 90V14H22l42-54 42 54H82v76z", linear(tint(MONEY, 0.3), shade(MONEY, 0.2)), ink=4),
    ]


def shares():
    return [
        at(0, 50, share_bag()[2:], scale=1.25),
        at(0, 92, bundle(-56, 0, 2), bundle(58, 0, 3), bundle(0, 0, 1), scale=1.15),
    ]


def mobster(x, y, scale, coat, skin, hat=None):
    return at(
        x,
        y,
        path("M-48 70v-22q0-34 34-38h28q34 4 34 38v22z", linear(coat, shade(coat, 0.3), to=(1, 0)), ink=4),
        path("M-15 11L0 52l15-41z", CREAM, ink=2),
        path("M-4 18h8l3 18-7 14-7-14z", ACTION),
        ellipse(0, -16, 25, 30, skin, ink=4),
        path("M-21-22h42v7q-3 9-16 7l-5-7-5 7q-13 2-16-7z", INK),
        line("M-7 3h14", INK, 3),
        path("M-42-28q42 8 84 0l-17-9-5-24q-20 7-40 0l-5 24z", hat, ink=4)
        if hat
        else path("M-26-22q-4-28 26-28t26 28q-26-22-52 0z", INK),
        scale=scale,
    )


def crew():
    return [
        mobster(-60, 14, 0.9, BLUE, "#8d5a3c"),
        mobster(60, 14, 0.9, VIOLET, "#f0c4a0"),
        mobster(0, 6, 1.2, "#2f8a6c", "#d89c74", SURFACE_LIGHT),
    ]


def rule_book():
    return at(
        0,
        0,
        rect(-62, -78, 132, 166, CREAM, r=8, ink=4),
        rect(-70, -88, 134, 164, linear("#a03048", "#6a2038", to=(1, 1)), r=8, ink=4),
        rect(-68, -86, 18, 160, PANEL, opacity=0.3),
        rect(-40, -74, 92, 136, "none", r=3, stroke=GOLD, stroke_width=2.5),
        wolf(6, -4, 76, GOLD, "#6a2038", crowned=True),
        path("M22 77v26l10-8 10 8v-26z", JADE, ink=3),
        rotate=-6,
    )


def wanted_bill(*marks):
    return at(
        0,
        0,
        path("M-70-92h140v164l-20 20h-120z", "#ead9b4", ink=4),
        rect(-52, -76, 104, 14, ACTION, r=2),
        mugshot(0, -4, 96, "#bfa980", "#4a3838", hat=True),
        text(0, 78, "$$$", 34, "#2f7a4c"),
        rotate=-5,
    ) + "".join(marks)


def crosshair():
    sight = "M-38-8a38 38 0 1 0 76 0a38 38 0 1 0-76 0M0-60v28M0 16v28M-52-8h28M24-8h28"
    return line(sight, "#e02828", 7)


def pencil():
    return at(
        44,
        26,
        rect(-13, -84, 26, 120, linear(YELLOW, ORANGE, to=(1, 0)), ink=4),
        rect(-13, -102, 26, 20, PINK, r=5, ink=4),
        path("M-13 36L0 68l13-32z", CREAM, ink=4),
        rotate=32,
    )


def podium():
    places = ((-66, 34, STEEL, "2"), (66, 50, "#b87850", "3"), (0, 12, GOLD, "1"))
    return [
        mobster(0, -44, 0.8, "#2f8a6c", "#d89c74", SURFACE_LIGHT),
        [
            [
                rect(x - 34, top, 68, 92 - top, linear(tint(color, 0.2), shade(color, 0.2)), r=4, ink=4),
                text(x, top + 35, rank, 36, INK),
            ]
            for x, top, color, rank in places
        ],
    ]


def rivals():
    return [
        outlined(wolf(-48, -8, 116, JADE, rotate=10), width=4),
        outlined(wolf(48, 12, 116, RED, rotate=-10), width=4),
        path("M14-96L-14-14H4L-12 96 22-30H2z", REWARD, ink=3),
    ]


TILE = (-115, -115, 230, 230)

with sheet():
    sprite_set("gang-manage-icons", TILE, [tower(), shares(), crew(), rule_book()], resolution=1.3)
    sprite_set("gang-hunt-icons", TILE, [wanted_bill(crosshair()), wanted_bill(pencil())], resolution=1.3)
    sprite_set("gang-stats-icons", TILE, [podium(), rivals()], resolution=1.3)
    sprite("GangCrest", TILE, outlined(wolf(0, 6, 190, JADE, crowned=True), width=5), resolution=1.3)
    sprite("GangMobster", TILE, mobster(0, -2, 1.6, "#2f8a6c", "#d89c74", SURFACE_LIGHT), resolution=1.3)
