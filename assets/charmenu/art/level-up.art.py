"""The level-up screen: the city throws a party on the quay. A marquee with the title is pulled up, the emblem takes
the middle, and the guests stand to either side."""
from artkit import *
from artkit.scenery import *
from emblems import *

SHORE, QUAY = 790, 850


def searchlight(x, lean):
    return at(
        x, SHORE, poly([(-8, 0), (-90, -1000), (90, -1000), (8, 0)], linear((LAMP, 0), (LAMP, 0.26))), rotate=lean
    )


def marquee_sign():
    """Where it hangs in the end. It begins lower, on more of its rods."""
    board = rect(186, 52, 1406, 184, linear("#5c1428", "#2a0a1c"), r=30)
    bulbs = [
        [halo(x, y, 26, LAMP, 0.8), circle(x, y, 7, tint(LAMP, 0.7))]
        for x, y in [(x, y) for x in range(226, 1560, 39) for y in (66, 222)]
        + [(x, y) for x in (200, 1578) for y in range(92, 212, 35)]
    ]
    return [
        mirrored(889, line([(420, -260), (420, 60)], INK, 12), line([(417, -260), (417, 60)], SURFACE_LIGHT, 3)),
        rect(170, 36, 1438, 216, polished(GOLD), r=44),
        rect(180, 46, 1418, 196, "#1c0a18", r=36),
        board,
        rect(214, 80, 1350, 128, "none", r=20, stroke="#ff8a6a", stroke_width=3, opacity=0.5),
        bulbs,
    ]


def quay():
    planks = [
        line([(889 + slant * 0.72, QUAY), (889 + slant, HEIGHT)], INK, 3, opacity=0.35)
        for slant in range(-1400, 1401, 140)
    ]
    return [
        rect(0, QUAY, WIDTH, HEIGHT - QUAY, linear("#7a4c52", "#3c2840")),
        planks,
        rect(0, QUAY, WIDTH, 7, tint("#a0685c", 0.3)),
        string_lights(-20, 700, 600, 640, sag=60, colors=(LAMP, PINK, NEON)),
        string_lights(1178, 640, 1800, 700, sag=60, colors=(LAMP, PINK, NEON)),
        pool(430, 910, 420, LAMP, 0.5),
        pool(1348, 910, 420, LAMP, 0.5),
        litter(120, 925, 1500),
    ]


place(
    "LevelUpBackdrop",
    dusk(SHORE, seed=4, sun=0.5),
    rect(0, 0, WIDTH, SHORE, "#2a1040", opacity=0.25),
    [searchlight(x, lean) for x, lean in ((420, -24), (560, -9), (1220, 9), (1360, 24))],
    skyline(SHORE, seed=12, height=270),
    water(0, SHORE, WIDTH, HEIGHT - SHORE, seed=2),
    streak(250, SHORE, 240, 50, PINK),
    streak(1520, SHORE, 260, 50, NEON),
    quay(),
    vignette(0.45),
)

sprite("LevelMarquee", (150, -260, 1478, 540), marquee_sign())

sprite("LevelRays", (-300, -300, 600, 600), halo(0, 0, 240, REWARD, 0.5), rays(298, LAMP))

with sheet():
    sprite("LevelStar", (-40, -42, 80, 80), star(0, 0, 37, 18, linear("#fff0d0", "#ffb070"), ink=3.5), resolution=2)
    sprite(
        "LevelWreath",
        (-200, -200, 400, 400),
        laurel(152),
        circle(0, -6, 124, polished(GOLD), ink=5),
        circle(0, -6, 106, radial("#a8202c", "#4a0c1c"), ink=4),
        star(0, 152, 36, 17, polished(GOLD), ink=4),
        sparkle(-78, -88, 22),
        resolution=1.5,
    )

# Under the new rank's name.
sprite("LevelRibbon", (-520, -80, 1040, 160), ribbon(0, -8, 820, 116, "#c8203a"))
