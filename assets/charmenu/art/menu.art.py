"""The character menu's backdrop and pictures."""
import math

from artkit import *
from artkit.scenery import *
from emblems import *

ROOF = 850


def rooftop():
    """The city from the roof of the player's hideout. The tab buttons cover the left quarter."""
    parapet = [
        brick_wall(0, ROOF - 90, 1778, 90, "#4a3049"),
        rect(0, ROOF - 108, 1778, 22, "#6a6384"),
        rect(0, ROOF - 108, 1778, 5, tint(CONCRETE, 0.4)),
        overhang(0, ROOF - 86, 1778, 24),
    ]
    stairwell = [
        brick_wall(1500, 470, 290, 400, "#54364e"),
        cornice(1490, 460, 310),
        door(1640, 870, height=300, color=TEAL),
        wall_lamp(1640, 520, 930),
    ]
    return [
        dusk(ROOF - 60, seed=9, sun=0.55),
        moon(1320, 170, 48),
        skyline(ROOF - 60, seed=12, height=520),
        concrete_floor(ROOF),
        parapet,
        at(640, 880, water_tower(0, 0), scale=1.9),
        stairwell,
        string_lights(730, 560, 1500, 520, sag=90, colors=(LAMP, PINK, NEON)),
        pool(1110, 950, 420),
        at(1110, 960, sofa(0, 0, 380), scale=1.55),
        crate(1500, 975),
        carton(1600, 985),
        barrel(740, 965),
        litter(500, 965, 1000),
        vignette(),
    ]


sprite("MenuBackdrop", (1778, 1000), rooftop())

# A police line-up: it fills the view of the portrait's camera, whose figure stands on y = 940.
sprite(
    "PortraitWall",
    (640, 1080),
    rect(0, 0, 640, 900, linear("#3b3660", "#55507e")),
    [
        rect(0, y, 640, 4 if y % 100 == 0 else 2, QUIET, opacity=0.3 if y % 100 == 0 else 0.12)
        for y in range(100, 900, 50)
    ],
    rect(0, 880, 640, 200, linear("#2e2945", "#1a1729")),
    rect(0, 868, 640, 16, SURFACE_DARK),
    cone(320, -40, 950, top=160, spread=620, strength=0.3),
    pool(320, 950, 290),
    shadow(320, 942, 280),
    resolution=0.75,
)


def gift():
    box, ribbon = "#c42a3c", polished(GOLD)
    loop = path("M0 -52C-30 -126 -112 -116 -86 -70Q-70 -48 0 -52Z", ribbon, ink=4)
    return [
        rays(190, LAMP),
        shadow(0, 152, 330),
        banknotes(-128, 112, -16),
        banknotes(132, 116, 12),
        rect(-100, -4, 200, 152, linear(box, shade(box, 0.4)), r=6, ink=5),
        rect(-97, 0, 194, 20, INK, opacity=0.3),
        rect(-20, -4, 40, 152, ribbon, ink=4),
        mirrored(0, loop),
        rect(-116, -52, 232, 54, polished(box), r=8, ink=5),
        rect(-22, -52, 44, 54, ribbon, ink=4),
        circle(0, -60, 18, ribbon, ink=4),
        sparkle(-150, -70, 20),
        sparkle(150, -104, 14),
        sparkle(166, 10, 10),
    ]


def wanted(level):
    """A police shield under an arc of seven stars. Its lights grow with the level."""
    outline = "M0 -92Q44 -66 92 -74Q100 -20 88 34Q72 104 0 142Q-72 104 -88 34Q-100 -20 -92 -74Q-44 -66 0 -92Z"
    strength = 0.3 + level * 0.08
    angles = [math.radians(-66 + 22 * i) for i in range(7)]
    stars = [
        star(172 * math.sin(angle), 20 - 182 * math.cos(angle), 28, 13, polished(GOLD) if i < level else SURFACE, ink=3)
        for i, angle in enumerate(angles)
    ]
    return [
        halo(-76, 50, 124, "#ff3040", strength),
        halo(76, 50, 124, "#3070ff", strength),
        stars,
        at(
            0,
            24,
            path(outline, polished(METALS[level < 5]), ink=5),
            at(0, 4, path(outline, linear("#2c4a9a", "#161f4a"), ink=3), scale=0.82),
            text(0, 62, str(level), 124, TEXT),
        ),
    ]


sprite_set("condition-icons", (-200, -200, 400, 400), [wanted(level) for level in range(1, 8)])

with sheet():
    # The game tints an open tab light grey and the others black.
    sprite("MenuTile", (64, 128), rect(0, 0, 64, 128, linear("#ff3b30", "#e01818"), r=14), border=20, resolution=2)
    sprite("MenuGift", (-220, -195, 440, 390), gift(), resolution=1.25)
    sprite(
        "BanScale",
        (1000, 64),
        [
            rect(
                50 * i + 3,
                0,
                44,
                64,
                mix(MONEY, REWARD, i / 9) if i < 10 else mix(REWARD, "#ff3b30", (i - 9) / 10),
                r=8,
            )
            for i in range(20)
        ],
    )
    sprite_set("RankMedals", (-50, -50, 100, 100), [medal(color) for color in METALS], resolution=1.5)
    sprite(
        "LegendBadge",
        (-50, -50, 100, 100),
        medal(GOLD),
        poly([(-19, 13), (-22, -12), (-9, -1), (0, -18), (9, -1), (22, -12), (19, 13)], polished(GOLD)),
        resolution=1.5,
    )
