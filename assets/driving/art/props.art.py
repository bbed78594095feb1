"""What stands on the road and shines over it, and the pictures of the drive screen."""
from artkit import *
from artkit.scenery import halo, steps

CONE = "#f07f34"
TAG = "M-72-36H72q20 0 20 20v32q0 20-20 20H22L0 62-22 36H-72q-20 0-20-20v-32q0-20 20-20z"

with sheet():
    sprite(
        "ConeSprite",
        (-32, -32, 64, 64),
        rect(-22, -22, 44, 44, shade(CONE, 0.3), r=8, ink=4),
        circle(0, 0, 18, CONE),
        circle(0, 0, 12, CREAM),
        circle(0, 0, 7, tint(CONE, 0.2)),
        circle(0, 0, 2.5, INK),
    )

    sprite(
        "SpikeStripSprite",
        (-45, -100, 90, 200),
        rect(-24, -88, 48, 176, REWARD, r=6, ink=4),
        (path(f"M-22 {y}l44 22v14l-44-22z", INK) for y in steps(-86, 60, 34)),
        mirrored(0, [poly([(24, y - 7), (42, y), (24, y + 7)], "#e9ecf8", ink=2) for y in steps(-76, 80, 19)]),
    )

    # Its pivot lies behind it, so that it keeps clear of the longest bonnet.
    sprite(
        "DriveArrow", (-50, -48, 100, 96), poly([(0, -38), (40, 36), (0, 16), (-40, 36)], WHITE, ink=7), pivot=(0, 40)
    )
    # Brightest on the road around the car, which it would otherwise wash out.
    pool = radial((0, WHITE, 0.2), (0.16, WHITE, 0.25), (0.3, WHITE, 0.5), (0.6, WHITE, 0.16), (1, WHITE, 0))
    sprite("PoliceLight", (-420, -420, 840, 840), circle(0, 0, 420, pool), halo(0, 0, 50, WHITE, 1), resolution=0.3)

    beam = linear((LAMP, 0), (0.55, LAMP, 0.14), (LAMP, 0.42), to=(1, 0))
    sprite(
        "HeadlightBeams",
        (-470, -130, 490, 260),
        blur(
            8, [poly([(0, y - 12), (0, y + 12), (-440, y * 1.4 + 62), (-440, y * 1.4 - 62)], beam) for y in (-32, 32)]
        ),
        pivot=(0, 0),
        resolution=0.6,
    )
    sprite("TailLights", (-60, -90, 120, 180), (halo(0, y, 55, "#ff2a1f", 0.9) for y in (-32, 32)), resolution=0.6)
    fading = linear((WHITE, 0.95), (0.35, WHITE, 0.45), (WHITE, 0), to=(1, 0))
    streaks = (poly([(0, y - 10), (620, y - 3), (620, y + 3), (0, y + 10)], fading) for y in (-32, 32))
    sprite("LightTrail", (0, -48, 620, 96), streaks, pivot=(0, 0), resolution=0.6)
    sprite("SkidMark", (-75, -50, 150, 100), (rect(-75, y - 8, 150, 16, WHITE, r=8) for y in (-38, 38)), resolution=0.6)
    sprite(
        "Underglow",
        (-220, -130, 440, 260),
        blur(20, rect(-165, -78, 330, 156, WHITE, r=60, opacity=0.85)),
        rect(-150, -68, 300, 136, WHITE, r=44),
        resolution=0.6,
    )
    sprite(
        "CrashFlash",
        (-100, -100, 200, 200),
        halo(0, 0, 100, ORANGE, 0.9),
        star(0, 0, 92, 34, "#ffb469", 9),
        at(0, 0, star(0, 0, 62, 26, "#fff6dc", 7), rotate=14),
    )
    sprite("NameTag", (-100, -70, 200, 140), path(TAG, WHITE, ink=5))
    sprite("WindStreak", (400, 4), rect(0, 0, 400, 4, linear((WHITE, 0), (0.7, WHITE, 1), (WHITE, 0), to=(1, 0))))
    sprite("EdgeGlow", (160, 90), rect(0, 0, 160, 90, radial((0.5, WHITE, 0), (1, WHITE, 0.6), radius=0.72)))


def phone(*screen):
    return [rect(-170, -88, 340, 176, WHITE, r=26), rect(-156, -76, 312, 152, SURFACE_DARK, r=16), screen]


def arrowhead(x, y, turn):
    return at(x, y, poly([(-12, 0), (9, -14), (9, 14)], SURFACE_DARK), rotate=turn)


pedals = [rect(108, 0, 34, 62, WHITE, r=8), rect(60, 22, 38, 40, WHITE, r=8)]
sprite_set(
    "controls-icon",
    (-220, -150, 440, 300),
    [
        phone(
            pedals,
            circle(-116, 36, 26, WHITE),
            arrowhead(-116, 36, 0),
            circle(-54, 36, 26, WHITE),
            arrowhead(-54, 36, 180),
        ),
        [
            at(0, 0, phone(pedals), rotate=-12, scale=0.9),
            mirrored(0, line("M-186-62q-30 62 0 124", WHITE, 9), poly([(-168, 84), (-202, 70), (-174, 48)], WHITE)),
        ],
    ],
)


def pedal(outline, arm, studs):
    """Drilled metal on its lever, tilted as the foot meets it."""
    return at(
        0,
        0,
        [line(arm, INK, 24), line(arm, STEEL, 14)],
        at(7, 7, path(outline, shade(STEEL, 0.3), ink=5)),
        path(outline, linear(WHITE, "#b8b4cf"), ink=5),
        (circle(x, y, 6.5, SURFACE_DARK) for x, y in studs),
        rotate=8,
    )


def steering(way):
    """The road as the player sees it: along it to the left, and then down at 1 or up at -1."""
    return at(
        0, 0, line("M54-38H8Q-20-38-20-10V18", WHITE, 22), poly([(-60, 10), (20, 10), (-20, 58)], WHITE), scale=(1, way)
    )


def ribbon(color, ends):
    outline = poly([(40, 10), (1240, 10), (1200, 190), (0, 190)], WHITE)
    return [
        clip(
            outline,
            rect(0, 0, 1240, 200, linear(tint(color, 0.18), color, shade(color, 0.3))),
            [ends, at(1240, 200, ends, rotate=180)],
        ),
        poly([(40, 10), (1237, 10), (1200, 190), (3, 190)], "none", ink=6),
    ]


def slanted(x, y, width, height, fill):
    lean = 40 / 180
    left, low = x + (190 - y) * lean, height * lean
    return poly([(left, y), (left + width, y), (left + width - low, y + height), (left - low, y + height)], fill)


with sheet():
    sprite(
        "PedalThrottle",
        (-75, -75, 150, 150),
        pedal(
            "M-14-62h28q10 0 11 10l9 104q0 12-12 12h-44q-12 0-12-12l9-104q1-10 11-10z",
            "M10-30Q50-34 54-62",
            [(x, y) for x in (-11, 11) for y in (-38, -10, 18, 46)],
        ),
        resolution=1.5,
    )
    sprite(
        "PedalBrake",
        (-75, -75, 150, 150),
        pedal(
            "M-46-8h92q12 0 11 12l-5 44q-1 12-13 12h-78q-12 0-13-12l-5-44q-1-12 11-12z",
            "M0 0V-26Q0-52 26-58",
            [(x, y) for x in (-33, -11, 11, 33) for y in (14, 39)],
        ),
        resolution=1.5,
    )
    sprite_set("SteerArrow", (-70, -70, 140, 140), [steering(1), steering(-1)], resolution=1.5)
    sprite_set(
        "SteerWay",
        (-20, -20, 40, 40),
        [poly([(-16, -10 * way), (16, -10 * way), (0, 14 * way)], WHITE) for way in (1, -1)],
    )
    sprite("HintTail", (48, 24), poly([(0, 0), (48, 0), (24, 24)], WHITE), resolution=1.5)

    chequers = [slanted(i * 45, 10 + j * 45, 45, 45, CREAM if (i + j) % 2 else INK) for i in range(4) for j in range(4)]
    sprite("GoodRibbon", (1240, 200), ribbon("#e0a010", chequers))
    sprite("BadRibbon", (1240, 200), ribbon(ACTION, [slanted(x, 10, 34, 180, INK) for x in (30, 96, 162)]))
