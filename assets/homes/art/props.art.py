"""What can be tapped in a home."""
from artkit import *
from artkit.scenery import halo, shadow, steps
from fittings import GOLD, banknotes


def mailbox():
    body = "M-46-128v-40a28 28 0 0 1 28-28h40a28 28 0 0 1 28 28v40z"
    return [
        shadow(0, 0, 70),
        outlined(
            rect(-8, -130, 16, 130, linear(tint(WOOD), shade(WOOD), to=(1, 0))), path(body, linear(BLUE, shade(BLUE)))
        ),
        path("M-46-128v-40a21 28 0 0 1 42 0v40z", tint(BLUE, 0.2), ink=3),
        rect(-37, -168, 24, 7, INK, r=2),
        path("M-35-165l2-17 19 2-1 15z", CREAM, ink=2),
        path("M26-150v-66h28v20h-22v46z", RED, ink=3),
    ]


def jukebox():
    def arch(inset):
        half = 92 - inset
        return f"M{-half} -14V-208a{half} {half} 0 0 1 {2 * half} 0V-14"

    grille = pattern(14, 14, rect(0, 0, 14, 14, "#3a2030"), path("M0 0l14 14M14 0L0 14", stroke=GOLD, stroke_width=1.4))
    return [
        shadow(0, 0, 220),
        path(arch(0) + "z", linear("#9a5638", "#5a3030"), ink=4),
        (
            [
                line(arch(inset), color, 20, opacity=0.25),
                line(arch(inset), color, 10),
                line(arch(inset), tint(color, 0.7), 3),
            ]
            for inset, color in ((14, PINK), (29, ORANGE))
        ),
        path("M-50-178v-30a50 50 0 0 1 100 0v30z", linear("#fff0c4", "#eab06a"), ink=3),
        circle(0, -212, 28, INK),
        circle(0, -212, 19, "none", stroke=SURFACE_LIGHT),
        circle(0, -212, 9, RED),
        rect(-52, -168, 104, 36, CREAM, r=4, ink=3),
        (rect(x, -160, 11, 20, (RED, TEAL)[i % 2], r=2) for i, x in enumerate(steps(-44, 40, 15.5))),
        path("M-46-120h92v56a46 40 0 0 1-92 0z", grille, ink=3),
        star(0, -76, 20, 9, NEON, ink=2),
        mirrored(0, rect(-97, -186, 44, 18, QUIET, r=5, ink=3)),
        rect(-98, -20, 196, 20, SURFACE_DARK, r=4, ink=3),
    ]


def wheel(x, y, radius):
    spokes = (
        at(x, y, line([(0, 0), (0, -radius)], GOLD, radius / 6), circle(0, -radius, radius / 6, GOLD), rotate=turn)
        for turn in range(0, 360, 60)
    )
    return [
        at(3, 4, circle(x, y, radius, INK, opacity=0.25)),
        spokes,
        circle(x, y, radius * 0.66, "none", stroke=GOLD, stroke_width=radius / 7),
        circle(x, y, radius / 4, tint(GOLD), ink=2),
    ]


def safe():
    paint = "#3f6a68"
    return [
        shadow(0, 0, 250),
        mirrored(0, rect(-92, -18, 34, 18, SURFACE_DARK, r=4, ink=3)),
        rect(-106, -250, 212, 236, linear(tint(paint, 0.1), shade(paint, 0.4), to=(1, 0.6)), r=14, ink=4),
        rect(-86, -230, 172, 196, linear(tint(paint, 0.2), paint), r=8, ink=3),
        rect(-75, -219, 150, 174, "none", r=4, stroke=GOLD, stroke_width=2),
        (rect(-94, top, 16, 36, STEEL, r=4, ink=2) for top in (-204, -96)),
        wheel(4, -108, 42),
        circle(4, -186, 20, QUIET, ink=3),
        circle(4, -186, 14, "none", stroke=INK, stroke_width=4, stroke_dasharray="1.5 4"),
        circle(4, -186, 7, SURFACE_DARK),
        banknotes(-40, -250, 2),
        banknotes(30, -250, 3),
    ]


def cellar():
    """The door of the vault under the house."""
    bolts = (at(0, -172, rect(-7, -126, 14, 26, QUIET, r=3, ink=2), rotate=turn) for turn in range(15, 360, 30))
    return [
        shadow(0, 0, 320),
        rect(-142, -330, 284, 326, linear(SURFACE_LIGHT, SURFACE), r=12, ink=4),
        halo(0, -172, 170, REWARD, 0.7),
        circle(0, -172, 128, REWARD, ink=3),
        circle(0, -172, 121, linear(tint(STEEL, 0.3), shade(STEEL, 0.4), to=(1, 1)), ink=3),
        bolts,
        circle(0, -172, 88, linear(shade(STEEL, 0.3), tint(STEEL, 0.2), to=(1, 1)), ink=3),
        wheel(0, -172, 58),
        (rect(-146, top, 46, 40, STEEL, r=6, ink=3) for top in (-246, -138)),
        banknotes(-104, 6, 4),
        banknotes(104, 6, 3),
        (path(f"M{x - 26} {y}l7-17h38l7 17z", REWARD, ink=2) for x, y in ((-27, 8), (27, 8), (0, -9))),
    ]


with sheet():
    sprite("Mailbox", (-60, -225, 125, 240), mailbox(), pivot=(0, 0), resolution=1.2)
    sprite("Jukebox", (-155, -310, 310, 335), jukebox(), pivot=(0, 0), resolution=1.2)
    sprite("Safe", (-175, -300, 350, 335), safe(), pivot=(0, 0), resolution=1.2)
    sprite("Cellar", (-225, -345, 450, 395), cellar(), pivot=(0, 0), resolution=1.2)
