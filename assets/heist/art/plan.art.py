"""The six areas as they lie on the city map, and the pictures on the lobby's and the crew room's screens."""
import math

from artkit import *
from artkit.scenery import *
from kit import *

# In the map's drawing units. The tap shapes in templates/place.xml have the same corners.
AREAS = (
    ((300, 400), (700, 350), (1220, 370), (1260, 590), (1060, 720), (620, 830), (300, 860)),
    ((300, 1340), (800, 1370), (1370, 1310), (1420, 1480), (1370, 1630), (1150, 1690), (300, 1690)),
    (
        (300, 900),
        (630, 870),
        (1080, 760),
        (1280, 630),
        (1410, 840),
        (1420, 1040),
        (1370, 1270),
        (800, 1330),
        (300, 1300),
    ),
    ((1760, 1260), (2800, 1210), (3310, 1160), (3220, 1370), (3000, 1510), (2400, 1570), (2060, 1590), (1840, 1510)),
    ((2830, 540), (3250, 570), (3380, 660), (3330, 1120), (2800, 1170), (2850, 860)),
    ((1600, 370), (2700, 370), (2790, 540), (2810, 860), (2760, 1170), (1750, 1220), (1760, 760), (1620, 520)),
)


def rounded(corners, radius=64):
    """Path data for a polygon with soft corners."""
    data = []
    for i, (x, y) in enumerate(corners):
        for toward, sign in ((corners[i - 1], "L"), (corners[(i + 1) % len(corners)], "Q")):
            reach = min(radius / math.dist((x, y), toward), 0.5)
            point = f"{x + (toward[0] - x) * reach:.1f},{y + (toward[1] - y) * reach:.1f}"
            data.append(f"L{point}" if sign == "L" else f"Q{x},{y} {point}")
    return "M" + "".join(data)[1:] + "Z"


for number, corners in enumerate(AREAS, 1):
    xs, ys = zip(*corners)
    sprite(
        f"heist-area-{number}",
        (min(xs) - 20, min(ys) - 20, max(xs) - min(xs) + 40, max(ys) - min(ys) + 40),
        path(rounded(corners), WHITE, opacity=0.1),
        clip(
            path(rounded(corners), WHITE), blur(16, path(rounded(corners), stroke=WHITE, stroke_width=40, opacity=0.45))
        ),
        path(rounded(corners), stroke=WHITE, stroke_width=13),
        pivot=(0, 0),
        resolution=0.62,
    )


def framed(width, height, *shapes):
    return clip(rect(0, 0, width, height, WHITE, r=18), *shapes)


def hour(sky, light, height, color, lit):
    """The same view under another sky. `light` is the sun or the moon."""
    view = [
        rect(0, 0, 720, 440, linear(*sky)),
        light,
        towers(440, 150, 290, mix(color, sky[-1], 0.45), seed=4, lit=lit / 2, scale=0.7, width=720),
        towers(440, 70, height, color, seed=9, lit=lit, scale=0.8, width=720),
    ]
    return framed(360, 220, at(0, 0, view, scale=0.5))


def sun(x, y, radius, color):
    return [halo(x, y, radius * 4, color, 0.7), circle(x, y, radius, tint(color, 0.6))]


STARS = [
    circle(rng.uniform(0, 720), rng.uniform(0, 220), rng.uniform(1, 2.6), TEXT)
    for rng in [dice("stars")]
    for _ in range(50)
]
sprite_set(
    "heist-hours",
    (360, 220),
    [
        hour(
            ("#6a6cb8", "#f09a9a", "#ffd89a"),
            [sun(200, 210, 62, "#ffc878"), cloud(520, 90, 260, "#ffe0d0", 0.5)],
            190,
            "#5a4478",
            0.08,
        ),
        hour(
            ("#3f8fe0", "#8fd0f4", "#d8f0f8"),
            [sun(380, 84, 48, "#fff0b0"), cloud(130, 110, 240, WHITE, 0.7), cloud(600, 150, 200, WHITE, 0.6)],
            190,
            "#5670a0",
            0,
        ),
        hour(("#0c0c28", "#1c1b52", "#3c2c6c"), [STARS, moon(540, 96, 46)], 190, "#15132c", 0.4),
    ],
)

WIDE, TALL, SHELF = 520, 700, 560


@drawing
def strongroom(glare, strength):
    yield metal_wall(0, 0, WIDE, SHELF, "#3a3c5c"), rect(0, SHELF, WIDE, TALL - SHELF, linear("#4a4468", "#28233e"))
    yield circle(260, 330, 226, "#24223a"), circle(260, 330, 208, linear("#b0aecc", "#5a5878", to=(1, 1)))
    yield circle(260, 330, 184, "#1a182c"), halo(260, 330, 240, glare, strength)


def vault_shelves(stock):
    return clip(circle(260, 330, 184, WHITE), [[stock(y), rect(60, y, 400, 9, STEEL)] for y in (260, 360, 460)])


@drawing
def haul():
    rng = dice("haul")
    yield strongroom("#ffd060", 0.9)
    yield vault_shelves(
        lambda y: [[ingot(x, y, 0.7) for x in range(90, 460, 72)], [ingot(x, y - 22, 0.7) for x in range(126, 430, 72)]]
    )
    yield poly([(100, 440), (420, 440), (560, TALL), (-40, TALL)], linear(("#ffd060", 0.3), ("#ffd060", 0.02)))
    cash = [bundle(x, -66 + drop, turn) for x, drop, turn in ((-52, 0, -24), (46, 0, 20), (-4, -16, -6))]
    yield duffel(230, 650, 1.65, CANVAS, outlined(cash, width=2))
    yield outlined(ingot(440, 664), ingot(428, 634)), outlined(bundle(84, 682, 0, 1.1))
    yield [banknote(rng.uniform(30, 490), y, rng.uniform(-50, 50), rng.uniform(0.9, 1.3)) for y in range(40, 470, 48)]
    yield [star(x, y, 18, 3, WHITE, 4) for x, y in ((150, 226), (352, 322), (452, 598))]


def fleeing_shadow():
    """What the police's lamp throws on the wall: somebody running, with nothing in their hands."""
    limbs = [
        ("M16,-52 L62,-26 L100,-58", 22),
        ("M-2,-56 L-52,-44 L-72,4", 22),
        ("M-14,28 L44,46 L30,112 L54,116", 27),
        ("M-18,30 L-36,88 L-96,104 L-104,82", 27),
    ]
    return [
        ellipse(32, -100, 27, 31, "#2a1730"),
        line("M12,-46 L-14,24", "#2a1730", 58, stroke_linecap="round"),
        [line(limb, "#2a1730", width, stroke_linejoin="round") for limb, width in limbs],
    ]


def burst_dye():
    """The bank's dye pack, gone off in the bag."""
    burst = path("M-76,4 Q-78,-22 -52,-24 Q-46,-54 -18,-42 Q2,-74 26,-42 Q56,-48 54,-20 Q80,-16 76,4Z", VIOLET)
    drops = [circle(*drop, VIOLET) for drop in ((-66, -46, 6), (-34, -70, 8), (44, -66, 9), (72, -42, 5))]
    return burst, drops, path("M-40,-22 Q-36,-38 -22,-34", "none", stroke=tint(VIOLET, 0.5), stroke_width=6)


@drawing
def ambush():
    yield brick_wall(0, 0, WIDE, SHELF, "#4a3450"), rect(0, SHELF, WIDE, TALL - SHELF, linear("#3a3452", "#211e33"))
    yield halo(40, 150, 400, SIREN, 0.8), halo(480, 150, 400, "#3f6cff", 0.85)
    lamp = [halo(260, 360, 260, "#ffe9b8", 0.5), circle(260, 360, 172, "#ffe9b8", opacity=0.5)]
    yield lamp, at(262, 360, fleeing_shadow())
    for x, y in ((120, 322), (158, 352), (148, 420), (196, 300), (392, 300), (404, 446), (462, 400), (72, 470)):
        yield star(x, y, 15, 6, "#c9a8a8", 7), circle(x, y, 6, INK)
    stripes = pattern(56, 56, rect(0, 0, 56, 56, REWARD), rect(0, 0, 24, 56, INK), transform="rotate(40)")
    yield at(260, 100, rect(-320, -20, 640, 40, stripes), rotate=-12), at(
        260, 150, rect(-320, -20, 640, 40, stripes), rotate=15
    )
    yield pool(130, 620, 220, SIREN), pool(410, 620, 220, "#3f6cff")
    yield path("M196,650 Q240,632 300,640 Q420,624 470,646 Q500,664 440,668 Q380,684 310,672 Q220,676 196,650Z", VIOLET)
    yield duffel(290, 640, 1.4, CANVAS, bundle(-56, -66, -20), bundle(56, -64, 24), at(0, -78, burst_dye(), scale=0.7))
    yield outlined(balaclava(150, 634, ACTION, 1.1, 78))


@drawing
def nothing():
    yield strongroom("#8fb4e8", 0.4), vault_shelves(lambda y: None)
    web = [line([(128, 200), end], QUIET, 1.6) for end in ((250, 160), (236, 222), (196, 260), (130, 290))]
    yield web, [
        line(route, QUIET, 1.4)
        for route in (
            "M180,183 Q168,198 176,210 Q160,212 158,226 Q142,226 129,238",
            "M224,168 Q204,196 214,218 Q186,222 182,248 Q156,248 130,272",
        )
    ]
    yield line([(330, 160), (330, 316)], QUIET, 1.4)
    yield [
        line(f"M330,326 q{side * 16},{lift - 14} {side * 24},{lift}", PANEL, 2.6)
        for side in (-1, 1)
        for lift in (-8, 4, 16)
    ]
    yield circle(330, 326, 11, PANEL), [circle(330 + side * 4, 328, 2.2, CREAM) for side in (-1, 1)]
    yield outlined(
        at(250, 458, rect(-44, -9, 76, 9, BLUE, r=4), poly([(32, -9), (48, -4.5), (32, 0)], REWARD)), width=2
    )
    yield pool(260, 630, 240, "#8fb4e8", 0.3), at(260, 650, duffel(0, 0), scale=(1.6, 0.75))


sprite_set("heist-endings", (WIDE, TALL), [framed(WIDE, TALL, ending()) for ending in (haul, ambush, nothing)])

BANNER = (696, 260)


@drawing
def the_job():
    yield metal_wall(0, 0, 696, 216, "#3a3c5c"), rect(0, 216, 696, 44, linear("#4a4468", "#28233e"))
    yield halo(348, 120, 330, SIREN, 0.55), vault_door(348, 122, 104)
    yield [glow(4, line([(0, left), (696, right)], SIREN, 2)) for left, right in ((40, 150), (170, 60), (96, 204))]
    yield outlined(balaclava(104, 44, GUNMETAL, 1.55, -7)), outlined(balaclava(592, 44, ACTION, 1.55, 7))
    yield outlined(ingot(214, 246, 0.9), ingot(206, 220, 0.9), width=2), outlined(
        bundle(480, 246), bundle(488, 224), width=2
    )


@drawing
def the_leader():
    yield wood_wall(0, 0, 696, 260, shade(WOOD, 0.3)), at(348, 130, blueprint(-225, -150, 450, 300), rotate=-5)
    yield halo(348, 90, 380, LAMP, 0.3), outlined(long_gun(380, 140, turn=-10, scale=1.5))
    yield outlined(balaclava(80, 50, GUNMETAL, 1.4, -12))
    cartridge = [rect(-6, -14, 12, 36, "#d8a838", r=2), path("M-6,-14 Q0,-40 6,-14Z", "#c8704a")]
    yield [
        outlined(at(x, y, cartridge, rotate=turn), width=2)
        for x, y, turn in ((608, 206, 8), (634, 210, -4), (664, 196, 40))
    ]


def gloved_hand(x, y):
    """The right one, on the rim of a steering wheel, with the sleeve that it comes out of."""
    leather = "#8a5540"
    return [
        line([(x + 16, y + 14), (x + 74, y + 100)], INK, 50),
        line([(x + 16, y + 14), (x + 74, y + 100)], "#8f2f38", 43),
        at(
            x,
            y,
            rect(-22, -4, 48, 34, shade(leather, 0.25), r=10, ink=3),
            [rect(-27 + 14 * finger, -24, 15, 34, leather, r=7, ink=2.5) for finger in range(4)],
            ellipse(-24, 12, 10, 14, tint(leather, 0.08), ink=2.5),
            rotate=50,
        ),
    ]


@drawing
def the_driver():
    yield rect(0, 0, 696, 150, linear(*SKY)), at(
        0, 0, towers(300, 60, 220, "#2a2148", seed=6, lit=0.35, width=1392), scale=0.5
    )
    yield rect(0, 150, 696, 110, ASPHALT), [line([(380, 150), (x, 260)], QUIET, 3, opacity=0.6) for x in (-120, 880)]
    yield line([(380, 152), (392, 230)], REWARD, 5, stroke_dasharray="10 14")
    yield path("M0,206 Q348,168 696,206 V260 H0Z", linear("#1a1728", PANEL), stroke=SURFACE_LIGHT, stroke_width=3)
    for x, needle in ((176, 50), (264, 75)):
        yield circle(x, 222, 30, PANEL, stroke=NEON, stroke_width=2.5), at(
            x, 222, line([(0, 0), (0, -24)], SIREN, 3), rotate=needle
        )
    yield circle(220, 262, 122, "none", stroke=SURFACE, stroke_width=24), circle(
        220, 260, 124, "none", stroke=SURFACE_LIGHT, stroke_width=4
    )
    yield mirrored(220, gloved_hand(316, 186))
    yield rect(492, 0, 12, 26, INK), rect(410, 22, 176, 56, INK, r=18), rect(417, 29, 162, 42, "#1c1b42", r=13)
    yield clip(rect(417, 29, 162, 42, WHITE, r=13), halo(472, 50, 54, SIREN, 1), halo(524, 50, 54, "#3f6cff", 1))
    yield outlined(bundle(560, 226, 3), bundle(604, 236, -4), width=2)


sprite_set("heist-banners", BANNER, [framed(*BANNER, banner()) for banner in (the_job, the_leader, the_driver)])
