"""The computer at home: as it stands on the desk, and as the player sees it when they sit down."""
import math

from artkit import *
from artkit.scenery import *

# In the units of a screen. templates/computer.xml lays the messenger over the same rectangle.
GLASS_AREA = (120, 132, 1680, 832)
CASE = "#2b2742"
SIDE = 128


def on_the_desk():
    bubbles = ((-62, -116, 62, SURFACE_LIGHT), (-4, -98, 66, TEAL), (-62, -80, 84, SURFACE_LIGHT), (18, -62, 44, TEAL))
    return [
        halo(0, -84, 170, NEON, 0.3),
        outlined(rect(-9, -40, 18, 36, SURFACE), rect(-38, -7, 76, 7, SURFACE_LIGHT, r=3)),
        rect(-82, -138, 164, 106, CASE, r=8, ink=3),
        rect(-74, -130, 148, 88, linear("#16303c", "#151428"), r=3),
        (rect(x, y, width, 13, color, r=6) for x, y, width, color in bubbles),
        glint(-74, -130, 148, 88, 0.07),
        circle(66, -37, 2.5, NEON),
        rect(-92, -128, 20, 20, YELLOW, ink=2, transform="rotate(-8 -82 -118)"),
        rect(92, -92, 46, 92, linear(SURFACE, SURFACE_DARK, to=(1, 0)), r=4, ink=3),
        (rect(100, top, 30, 4, INK, r=2) for top in (-80, -70, -60)),
        circle(115, -26, 10, "none", stroke=PINK, stroke_width=3),
        path("M-96 0l7-11h70l7 11z", STEEL, ink=3),
    ]


def sticky_note(x, y, color, turn, *scribbles):
    paper = path("M-46-46h92v80l-14 12h-78z", linear(color, shade(color, 0.18)))
    return at(x, y, blur(5, rect(-42, -38, 92, 92, BLACK, opacity=0.4)), paper, scribbles, rotate=turn)


def room():
    """What little shows round the monitor, out of focus."""
    bulbs = (
        halo(x, 60 + 34 * math.sin(x / 150), 60, color, 0.5)
        for x, color in zip(range(40, 1920, 130), [LAMP, PINK, NEON] * 5)
    )
    return [
        blur(7, brick_wall(-40, -40, 2000, 1100, "#43304a")),
        rect(0, 0, 1920, 1080, PANEL, opacity=0.35),
        bulbs,
        halo(960, 560, 1150, NEON, 0.2, 0.6),
        rect(0, 1010, 1920, 70, linear("#4a2c30", "#6e4a40")),
        rect(0, 1010, 1920, 3, "#8a5e4c"),
        pool(960, 1062, 900, NEON, 0.16),
    ]


def mug(x, y):
    return at(
        x,
        y,
        blur(5, line("M-12-130q-18-26 0-50t0-50M16-126q-14-22 0-44", WHITE, 7, opacity=0.22)),
        shadow(0, 0, 150),
        line("M44-88q40-2 38 30t-38 30", shade(RED, 0.35), 14),
        path("M-50-112H50v92q0 20-20 20h-60q-20 0-20-20z", linear(shade(RED, 0.4), RED, tint(RED, 0.1), to=(1, 0))),
        ellipse(0, -112, 50, 9, "#2a1618", stroke=tint(RED, 0.3), stroke_width=4),
    )


def monitor_case():
    x, y, width, height = GLASS_AREA
    return [
        shadow(960, 1066, 620),
        rect(850, 1020, 220, 44, linear(INK, SURFACE_DARK)),
        path("M700 1080l30-24h460l30 24z", linear(SURFACE, SURFACE_DARK)),
        blur(16, rect(x - 34, y - 14, width + 68, height + 100, BLACK, r=30, opacity=0.55)),
        rect(x - 26, y - 22, width + 52, height + 108, linear(tint(CASE, 0.06), shade(CASE, 0.25)), r=26, ink=4),
        rect(x - 22, y - 18, width + 44, height + 100, "none", r=22, stroke=WHITE, stroke_width=2, opacity=0.1),
        rect(x - 4, y - 4, width + 8, height + 8, PANEL, r=6),
        text(960, y + height + 54, "HALLORAN", 26, SURFACE_LIGHT, spacing=12),
        (circle(left, y + height + 44 + dy, 2.6, PANEL) for left in steps(330, 560, 13) for dy in (-12, 0, 12)),
        (circle(left, y + height + 44 + dy, 2.6, PANEL) for left in steps(1360, 1590, 13) for dy in (-12, 0, 12)),
    ]


def notes():
    ink = "#3a2a48"
    tally = line("M-28-24v30M-14-25v31M0-24v30M14-25v31M-36 2L24-20M-30 24q12-8 22 0t24-2", ink, 3.5)
    route = [
        line("M-30 26L-12 4 6 14 20-16", ink, 3, stroke_dasharray="6 6"),
        line("M14-32l18 18M32-32L14-14", ACTION, 4),
    ]
    return [sticky_note(66, 300, YELLOW, -7, tally), sticky_note(1858, 470, "#ff9fc0", 6, route)]


def wallpaper():
    """Faint doodles behind a conversation."""
    doodles = [
        line("M-16-4v-10a16 16 0 0 1 32 0v10M-22-4h44v32h-44z", WHITE, 3),
        line("M-24-6l12-16h24l12 16L0 24zM-24-6h48", WHITE, 3),
        line("M0-26v12M0 14v12M-26 0h12M14 0h12M18 0A18 18 0 0 1-18 0 18 18 0 0 1 18 0", WHITE, 3),
        line("M13-14C8-24-14-24-14-10-14 3 15-3 15 11 15 25-10 25-15 13M0-30V30", WHITE, 3),
        line("M-8 0A11 11 0 0 1-30 0 11 11 0 0 1-8 0h36v12M16 0v9", WHITE, 3),
    ]
    rng = dice("wallpaper")
    spots = ((x + 65 * (row % 2), y) for row, y in enumerate(steps(40, 740, 105)) for x in steps(30, 1320, 130))
    return group((at(x, y, rng.choice(doodles), rotate=rng.uniform(-35, 35)) for x, y in spots), opacity=0.035)


def radar():
    rings = (circle(0, 0, radius, "none", stroke=NEON, stroke_width=2, opacity=0.3) for radius in (40, 80))
    return [
        circle(0, 0, 120, radial("#124a48", "#0a1f26"), stroke=NEON, stroke_width=4),
        line(
            "M-104-52L-30-30 20-70 76-88M-112 30L-30-30-8 44-40 110M-8 44L110 20M52 32L44-20 20-70",
            NEON,
            5,
            opacity=0.13,
        ),
        rings,
        line("M-120 0H120M0-120V120", NEON, 2, opacity=0.3),
    ]


def sweep():
    slices = (
        at(0, 0, path("M0 0V-118a118 118 0 0 0-8.2 0.3z", NEON, opacity=0.5 * 0.86**i), rotate=-4 * i)
        for i in range(22)
    )
    return [slices, line("M0 0V-117", WHITE, 3)]


def dead_drop():
    """The messenger's mark: a speech bubble in a burglar's mask."""
    return [
        path("M28 10h72q22 0 22 22v42q0 22-22 22H58L26 122V96Q6 94 6 74V32q0-22 22-22z", linear(NEON, TEAL)),
        mirrored(
            64, path("M64 44q-22-14-48-8-2 34 26 34 14 0 22-10z", INK), path("M30 48q14-2 24 8-16 8-24-8z", WHITE)
        ),
    ]


sprite("Computer", (-180, -260, 360, 350), on_the_desk(), pivot=(0, 0), resolution=1.2)
sprite("ComputerMonitor", (1920, 1080), room(), monitor_case(), notes(), mug(58, 1068))


def tracker():
    """An eye whose pupil is the crossing of two sights."""
    return [
        circle(64, 64, 64, radial("#124a48", "#0a1f26")),
        circle(64, 64, 61, "none", stroke=NEON, stroke_width=2.5, opacity=0.6),
        glow(
            3,
            line("M18 64Q64 16 110 64 64 112 18 64z", NEON, 5),
            circle(64, 64, 17, "none", stroke=NEON, stroke_width=4),
        ),
        line("M64 18v14M64 96v14", NEON, 4),
        circle(64, 64, 7, PINK),
    ]


with sheet():
    sprite("ChatWallpaper", (1300, 740), wallpaper(), resolution=0.75)
    sprite("TrackerEmblem", (SIDE, SIDE), tracker(), resolution=2)
    sprite("MessengerMark", (SIDE, SIDE), dead_drop(), resolution=1.5)
    sprite("Radar", (-124, -124, 248, 248), radar(), resolution=1.5)
    sprite("RadarSweep", (-124, -124, 248, 248), sweep())
    sprite("IconPower", (96, 96), line("M48 12V46M28 24A32 32 0 1 0 68 24", WHITE, 10))
    sprite(
        "IconSend",
        (96, 96),
        path("M14 14L88 48 14 82l9-28 34-6-34-6z", WHITE, stroke=WHITE, stroke_width=4, stroke_linejoin="round"),
    )
