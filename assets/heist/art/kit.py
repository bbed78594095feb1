"""What a crew leaves lying about, and what it is after."""
import math

from artkit import *
from artkit.scenery import *

BLUEPRINT, CHALK = "#27508c", "#d8ecff"
GUNMETAL, CANVAS, BILL, STRING = "#2c2a3c", "#34384c", "#6fbf7f", "#ff4a4a"
SIREN = "#ff3b4e"


@drawing
def vault_door(x, y, radius, color="#9a98b8"):
    """Round, bolted and shut. It is drawn at a radius of 100."""
    ring = [(math.cos(turn), math.sin(turn)) for turn in steps(0, math.tau - 0.01, math.tau / 16)]
    spokes = [at(0, 0, rect(-46, -3.5, 92, 7, tint(color, 0.55), r=3.5), rotate=turn) for turn in (15, 75, 135)]
    knobs = [
        circle(46 * math.cos(math.radians(turn)), 46 * math.sin(math.radians(turn)), 6.5, REWARD)
        for turn in range(15, 375, 60)
    ]
    yield at(
        x,
        y,
        circle(0, 0, 112, shade(color, 0.62)),
        circle(0, 0, 100, linear(tint(color, 0.3), shade(color, 0.35), to=(1, 1))),
        [
            [circle(88 * u + 1, 88 * v + 1, 4.6, shade(color, 0.55)), circle(88 * u, 88 * v, 4, tint(color))]
            for u, v in ring
        ],
        circle(0, 0, 76, shade(color, 0.5)),
        circle(0, 0, 72, linear(shade(color, 0.25), tint(color, 0.15), to=(1, 1))),
        circle(2, 4, 34, "none", stroke=shade(color, 0.55), stroke_width=7),
        circle(0, 0, 34, "none", stroke=tint(color, 0.45), stroke_width=6),
        spokes,
        knobs,
        circle(0, 0, 13, shade(color, 0.5)),
        circle(0, 0, 8, REWARD),
        [[rect(84, top, 44, 22, shade(color, 0.3), r=5), rect(84, top, 44, 6, tint(color), r=3)] for top in (-56, 34)],
        scale=radius / 100,
    )


def washer(x, y, wash=None, color="#c9c6dc"):
    """A front loader, 120 wide. `wash` is what goes round in it."""
    return at(
        x,
        y,
        shadow(0, 0, 140, 0.35),
        rect(-60, -150, 120, 150, color, r=7),
        rect(44, -150, 16, 150, shade(color, 0.18), r=7),
        rect(-60, -124, 120, 3, shade(color, 0.35)),
        rect(-50, -142, 34, 11, SURFACE_DARK, r=2),
        [circle(dial, -137, 5, shade(color, 0.5)) for dial in (14, 32)],
        circle(-2, -64, 44, shade(color, 0.35)),
        circle(-2, -64, 39, tint(color, 0.4)),
        circle(-2, -64, 31, radial("#3f5c8c", "#1c2140")),
        clip(circle(-2, -64, 31, WHITE), at(-2, -64, wash)) if wash else None,
        path("M-24,-74 A24,24 0 0 1 -8,-88", stroke=WHITE, stroke_width=4, stroke_linecap="round", opacity=0.55),
    )


def banknote(x, y, turn=0, scale=1):
    return at(
        x,
        y,
        rect(-26, -12, 52, 24, BILL, r=2),
        rect(-22, -8.5, 44, 17, "none", stroke=shade(BILL, 0.35), stroke_width=1.5),
        circle(0, 0, 6, shade(BILL, 0.35)),
        rotate=turn,
        scale=scale,
    )


def bundle(x, y, turn=0, scale=1):
    """A strapped brick of notes, lying on y."""
    return at(
        x,
        y,
        rect(-36, -20, 72, 20, shade(BILL, 0.22), r=2),
        [rect(-36, top, 72, 1.2, shade(BILL, 0.5)) for top in (-15, -10, -5)],
        poly([(-36, -20), (-28, -32), (42, -32), (36, -20)], tint(BILL, 0.15)),
        poly([(36, -20), (42, -32), (42, -13), (36, 0)], shade(BILL, 0.45)),
        poly([(-8, 0), (-8, -20), (-1, -32), (14, -32), (8, -20), (8, 0)], CREAM),
        rotate=turn,
        scale=scale,
    )


def ingot(x, y, scale=1):
    return at(
        x,
        y,
        poly([(-46, 0), (-36, -28), (36, -28), (46, 0)], linear(REWARD, "#c98a1c")),
        poly([(-36, -28), (-28, -38), (40, -38), (36, -28)], tint(REWARD, 0.55)),
        poly([(36, -28), (40, -38), (52, -12), (46, 0)], "#a86a18"),
        scale=scale,
    )


def duffel(x, y, scale=1, color=CANVAS, *contents):
    """About 200 long. What it holds sticks out of the top."""
    return at(
        x,
        y,
        shadow(0, 0, 240, 0.5),
        contents,
        path(
            "M-100,-14 Q-108,-78 -70,-84 Q0,-72 70,-84 Q108,-78 100,-14 Q98,0 80,0 H-80 Q-98,0 -100,-14Z",
            linear(tint(color, 0.16), shade(color, 0.3)),
        ),
        line("M-70,-82 Q0,-70 70,-82", QUIET, 3, stroke_dasharray="3 3"),
        [rect(left, -78, 13, 78, ACTION) for left in (-50, 37)],
        line("M-44,-62 Q0,-6 43,-62", tint(ACTION, 0.12), 9),
        line("M-84,-72 Q-92,-40 -84,-8", shade(color, 0.5), 3),
        line("M84,-72 Q92,-40 84,-8", shade(color, 0.5), 3),
        scale=scale,
    )


def balaclava(x, y, color=GUNMETAL, scale=1, turn=0):
    """Hanging from (x, y)."""
    return at(
        x,
        y,
        path(
            "M0,0 Q36,2 37,44 Q37,70 28,84 L32,104 Q0,114 -32,104 L-28,84 Q-37,70 -37,44 Q-36,2 0,0Z",
            linear(tint(color, 0.2), shade(color, 0.2), to=(1, 0.4)),
        ),
        [line([(rib, 90), (rib * 1.1, 104)], shade(color, 0.5), 2) for rib in range(-24, 25, 8)],
        [ellipse(side * 15, 42, 12, 9, PANEL, stroke=tint(color, 0.35), stroke_width=2.5) for side in (-1, 1)],
        ellipse(0, 70, 11, 6, PANEL, stroke=tint(color, 0.35), stroke_width=2.5),
        scale=scale,
        rotate=turn,
    )


def crowbar(x, y, turn=0):
    route = "M0,0 L4,-14 V-190 Q4,-218 -20,-216 Q-36,-214 -38,-196"
    return at(x, y, line(route, ACTION, 9), line("M2,-20 V-186", tint(RED, 0.3), 2), rotate=turn)


@drawing
def blueprint(x, y, width, height):
    """A bank's ground floor, and the way through it."""
    grid = pattern(16, 16, rect(0, 0, 16, 0.8, CHALK, opacity=0.2), rect(0, 0, 0.8, 16, CHALK, opacity=0.2))
    walls = (
        "M20,20 H280 V180 H130 M90,180 H20 V20 M20,90 H70 M100,90 H170 V20 M170,120 V180 M170,120 H200 M230,120 H280"
        " M90,20 V56"
    )
    yield rect(x + 4, y + 5, width, height, INK, opacity=0.35), rect(x, y, width, height, BLUEPRINT)
    yield rect(x, y, width, height, grid)
    yield at(
        x,
        y,
        line(walls, CHALK, 3),
        circle(228, 66, 26, "none", stroke=CHALK, stroke_width=3),
        star(228, 66, 18, 4, CHALK, 6),
        [rect(36 + 30 * desk, 116, 20, 10, CHALK, opacity=0.7) for desk in range(4)],
        line("M110,194 V150 Q110,104 150,106 H196 Q216,106 220,96", STRING, 4, stroke_dasharray="9 8"),
        circle(228, 66, 38, "none", stroke=STRING, stroke_width=4),
        [line(f"M{u - 7},{v - 7} l14,14 m0,-14 l-14,14", REWARD, 3.5) for u, v in ((52, 52), (250, 152), (136, 44))],
        scale=(width / 300, height / 200),
    )


def snapshot(x, y, turn, *subject, back="#5b3470"):
    """An instant photograph, pinned at (x, y). Its subject is drawn round the origin."""
    return at(
        x,
        y,
        rect(-33, -4, 72, 84, INK, opacity=0.35),
        rect(-36, -8, 72, 84, CREAM),
        clip(rect(-30, -2, 60, 58, WHITE), rect(-30, -2, 60, 58, back), at(0, 28, subject)),
        line("M-22,66 q6,-5 12,0 t12,0 t12,0", SURFACE, 1.6),
        circle(0, -2, 5, STRING),
        rotate=turn,
    )


def portrait(coat, cap=None):
    return [
        ellipse(0, 34, 26, 20, coat),
        circle(0, 0, 14, "#e0a880"),
        [rect(-16, -18, 32, 11, cap, r=4), rect(-19, -9, 38, 4, INK, r=2)]
        if cap
        else path("M-14,-2 A14,15 0 0 1 14,-2 Q0,-12 -14,-2Z", INK),
    ]


def long_gun(x, y, stock=WOOD, turn=0, scale=1):
    """About 300 long, pointing right."""
    return at(
        x,
        y,
        path("M-150,-8 L-70,-14 V12 L-100,14 L-150,36Z", stock),
        rect(-74, -18, 120, 30, GUNMETAL, r=4),
        rect(40, -15, 62, 22, stock, r=5),
        rect(100, -11, 56, 9, GUNMETAL),
        rect(138, -22, 6, 14, GUNMETAL),
        path("M-52,10 H-30 L-40,50 H-60Z", GUNMETAL),
        path("M2,10 H28 Q30,40 44,58 L22,68 Q4,44 2,10Z", GUNMETAL),
        rect(-68, -16, 106, 5, STEEL, r=2),
        rotate=turn,
        scale=scale,
    )


def jerrycan(x, y, color=ACTION):
    return at(
        x,
        y,
        shadow(0, 0, 90, 0.4),
        path("M-36,0 V-74 L-18,-96 H36 V0Z", color),
        rect(24, -96, 12, 96, shade(color)),
        rect(-8, -88, 30, 8, INK, r=4),
        line("M-24,-62 L14,-14 M14,-62 L-24,-14", shade(color, 0.35), 5),
        at(-28, -88, rect(-8, -10, 16, 14, STEEL, r=2), rotate=-48),
    )


def armored_van(x, y, scale=1):
    body = "#7d86a8"
    return at(
        x,
        y,
        shadow(0, 0, 380),
        path("M-170,-24 V-74 L-150,-82 L-122,-138 H-70 V-156 H170 V-24Z", linear(tint(body, 0.15), shade(body, 0.3))),
        poly([(-140, -86), (-117, -128), (-80, -128), (-80, -86)], "#1f2748"),
        rect(-70, -156, 3, 132, shade(body, 0.5)),
        rect(-170, -70, 340, 13, ACTION),
        [rect(slit, -136, 34, 9, "#1f2748", r=3) for slit in (-58, 110)],
        circle(0, -112, 20, shade(body, 0.4)),
        star(0, -112, 15, 4, tint(body, 0.4), 6),
        rect(-178, -40, 356, 16, GUNMETAL, r=4),
        [[circle(axle, -24, 30, INK), circle(axle, -24, 14, STEEL)] for axle in (-112, 104)],
        rect(-112, -148, 22, 10, ORANGE, r=4),
        halo(-101, -144, 50, ORANGE, 0.7),
        scale=scale,
    )
