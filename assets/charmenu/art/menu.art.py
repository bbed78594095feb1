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


def lit(color, *picture):
    """A picture for a page that has nothing else to show yet, in rays of the page's own colour."""
    return [halo(0, 10, 200, color, 0.4), rays(190, tint(color, 0.3)), shadow(0, 152, 330), picture]


def ring_box():
    velvet = "#8f2f5c"
    stone = [
        poly([(-34, -124), (-17, -142), (17, -142), (34, -124), (0, -86)], linear("#ffffff", "#8fd8f0"), ink=4),
        line("M-34 -124H34M-12 -124L0 -88L12 -124L0 -141Z", "#5fb4d8", 2.5),
    ]
    return [
        path(
            "M-118 16V-60Q-118 -92 -86 -92H86Q118 -92 118 -60V16Z",
            linear(tint(velvet, 0.12), shade(velvet, 0.3)),
            ink=5,
        ),
        path("M-98 16V-52Q-98 -74 -76 -74H76Q98 -74 98 -52V16Z", "#ffe6ee"),
        circle(0, -38, 46, "none", stroke=INK, stroke_width=23),
        circle(0, -38, 46, "none", stroke=GOLD, stroke_width=14),
        line("M-33 -71A46 46 0 0 1 33 -71", tint(GOLD, 0.6), 5),
        stone,
        path("M-128 10H128V120Q128 148 100 148H-100Q-128 148 -128 120Z", linear(velvet, shade(velvet, 0.45)), ink=5),
        rect(-128, 10, 256, 20, tint(velvet, 0.18), ink=4),
        rect(-22, 20, 44, 28, polished(GOLD), r=6, ink=4),
        at(-168, -40, heart(), scale=0.8, rotate=-16),
        at(170, -70, heart(), scale=1.05, rotate=14),
        at(150, 40, heart(), scale=0.5, rotate=-8),
        sparkle(56, -142, 20),
        sparkle(-64, -116, 12),
    ]


def heart():
    return path("M0 26C-58 -10 -30 -44 0 -16C30 -44 58 -10 0 26Z", linear("#ff8fb8", "#e8407c"), ink=4)


def bill(face, color):
    """A wanted bill, pinned up askew."""
    return [
        rect(-70, -96, 140, 196, shade(CREAM, 0.35), r=3),
        rect(-74, -100, 140, 196, linear(CREAM, "#d8c8a8"), r=3, ink=4),
        rect(-60, -86, 112, 24, color),
        rect(-60, -52, 112, 92, "#5b3470"),
        clip(rect(-60, -52, 112, 92, WHITE), at(-4, 4, face)),
        [rect(-60, y, width, 7, "#8a7a64") for y, width in ((52, 112), (66, 84), (80, 98))],
        circle(-4, -94, 8, "#ff4a4a", ink=3),
    ]


def mugshot(skin, hair, coat):
    return [
        ellipse(0, 58, 44, 28, coat, ink=4),
        rect(-9, 18, 18, 22, shade(skin, 0.2)),
        ellipse(0, 0, 25, 30, skin, ink=4),
        path("M-27 0Q-32 -38 0 -38Q32 -38 27 0Q20 -16 0 -16Q-20 -16 -27 0Z", hair, ink=4),
        [circle(x, 2, 3, INK) for x in (-10, 10)],
        line("M-8 16H8", INK, 3),
    ]


def manhunt():
    return [
        at(-104, 14, bill(mugshot("#e0a880", "#3a2830", TEAL), ACTION), rotate=-10),
        at(96, 18, bill(mugshot("#8a5a42", "#1d1828", ORANGE), "#2c4a9a"), rotate=9),
        at(
            8,
            50,
            line([(52, 52), (112, 112)], INK, 34),
            line([(54, 54), (110, 110)], WOOD, 23),
            circle(0, 0, 72, "#bfe8ff", opacity=0.4),
            circle(0, 0, 72, "none", stroke=INK, stroke_width=23),
            circle(0, 0, 72, "none", stroke=GOLD, stroke_width=14),
            line("M-46 -16A50 50 0 0 1 -10 -48", WHITE, 9, opacity=0.8),
        ),
    ]


def street_guide():
    """A shield and a star on an open book."""
    page = path("M0 24Q-70 -14 -176 6V128Q-70 108 0 146Z", linear(CREAM, "#cdbfa2", to=(-1, 0)), ink=5)
    words = [line([(-152, y), (-30, y + 16)], "#a8987c", 6) for y in (36, 58, 80, 102)]
    shield = "M0 -66Q32 -48 66 -54Q72 -14 63 24Q52 74 0 102Q-52 74 -63 24Q-72 -14 -66 -54Q-32 -48 0 -66Z"
    return [
        path("M0 40Q-84 6 -190 22V146Q-84 122 0 160Q84 122 190 146V22Q84 6 0 40Z", "#2c4a9a", ink=5),
        mirrored(0, page, words),
        at(
            -72,
            -62,
            path(shield, polished("#c4c8dc"), ink=5),
            at(0, 2, path(shield, "#2c4a9a", ink=3), scale=0.76),
            star(0, 12, 32, 14, GOLD, ink=3),
            rotate=-8,
        ),
        at(84, -54, star(0, 0, 76, 36, polished(GOLD), ink=5), star(0, 0, 40, 18, tint(GOLD, 0.7)), rotate=10),
        sparkle(-4, -118, 18),
        sparkle(158, -104, 13),
    ]


def winners():
    return [
        at(0, -18, trophy(), scale=1.5),
        rect(-190, 84, 380, 68, linear(SURFACE_LIGHT, SURFACE), ink=5),
        rect(-66, 62, 132, 90, linear("#7a6fa0", SURFACE_LIGHT), ink=5),
        [text(x, y, place, 48, TEXT) for x, y, place in ((0, 126, "1"), (-128, 136, "2"), (128, 136, "3"))],
        at(-128, 40, medal(METALS[1]), scale=0.8),
        at(128, 40, medal(METALS[2]), scale=0.8),
        sparkle(-88, -116, 18),
        sparkle(96, -92, 13),
    ]


def day_off():
    """A calendar that is done with for today."""
    return [
        rect(-118, -104, 244, 250, shade(CREAM, 0.4), r=14),
        rect(-124, -112, 244, 250, linear(CREAM, "#d8ccb4"), r=14, ink=5),
        path("M-124 -52V-98Q-124 -112 -110 -112H106Q120 -112 120 -98V-52Z", linear("#d8343c", "#a01c2c"), ink=5),
        [rect(x, -136, 16, 48, polished("#c4c8dc"), r=8, ink=4) for x in (-76, 56)],
        [rect(-100 + 52 * i, -32 + 52 * row, 38, 36, "#bcae96", r=5) for i in range(4) for row in range(3)],
        line("M-62 48L-14 100L84 -24", INK, 40),
        line("M-62 48L-14 100L84 -24", "#3fc45c", 27),
    ]


def farewell():
    """A passport that is no longer valid."""
    return [
        at(
            0,
            0,
            rect(-112, -132, 232, 280, shade("#2c4a9a", 0.5), r=14),
            rect(-120, -140, 232, 280, linear("#3a5cb8", "#22387c"), r=14, ink=5),
            circle(-4, -30, 58, "none", stroke=GOLD, stroke_width=7),
            at(-4, -24, ellipse(0, 28, 32, 18, GOLD), circle(0, -8, 20, GOLD)),
            [rect(-4 - width / 2, y, width, 10, GOLD, r=3) for y, width in ((56, 130), (78, 84))],
            rotate=-7,
        ),
        at(
            14,
            46,
            rect(-158, -36, 316, 76, "none", r=10, stroke=INK, stroke_width=20),
            rect(-158, -36, 316, 76, "#4a1424", r=10, opacity=0.85),
            rect(-158, -36, 316, 76, "none", r=10, stroke="#ff5a4e", stroke_width=11),
            [at(x, 2, line("M-18 -18L18 18M18 -18L-18 18", "#ff5a4e", 12)) for x in (-96, -32, 32, 96)],
            rotate=-15,
        ),
    ]


def chatter():
    phone = rect(-72, -142, 144, 286, "#2a2644", r=22, ink=5), rect(
        -58, -118, 116, 230, linear("#5058c8", "#2c2f78"), r=6
    )
    bubble = lambda color: path("M-64 -34H64V30H-24L-52 56V30H-64Z", color, ink=5)
    return [
        at(0, 0, phone, rotate=-6),
        at(-62, -62, bubble("#7ff0dd"), [circle(x, -2, 8, INK) for x in (-28, 0, 28)], rotate=-6),
        at(
            74,
            26,
            bubble("#f4efe6"),
            [line([(-42, y), (x, y)], "#8a83a8", 8) for y, x in ((-12, 42), (8, 18))],
            flip=False,
            rotate=4,
        ),
        sparkle(124, -84, 15),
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

# Each is read only when its page is open.
for key, picture in {
    "MenuGift": gift(),
    "MenuRings": lit("#ff6fa5", ring_box()),
    "MenuManhunt": lit(NEON, manhunt()),
    "MenuGuide": lit("#6fb4f0", street_guide()),
    "MenuWinners": lit(REWARD, winners()),
    "MenuDayOff": lit(MONEY, day_off()),
    "MenuFarewell": lit("#ff5a5a", farewell()),
    "MenuChatter": lit("#8f96ff", chatter()),
}.items():
    sprite(key, (-220, -195, 440, 390), picture, resolution=1.25)

with sheet():
    # The game tints an open tab light grey and the others black.
    sprite("MenuTile", (64, 128), rect(0, 0, 64, 128, linear("#ff4a3c", "#e01818"), r=14), border=20, resolution=2)
    sprite("MenuTileBack", (64, 128), rect(0, 0, 64, 128, linear("#8478c4", "#5c4f98"), r=14), border=20, resolution=2)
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
