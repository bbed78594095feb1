"""Fences, street furniture and rubbish."""
from .. import *
from .light import shadow
from .stage import dice, steps


def _rounded(color):
    """The fill of something round, lit from the left."""
    return linear((0, color), (0.25, tint(color, 0.16)), (0.6, color), (1, shade(color, 0.42)), to=(1, 0))


def railings(x, y, width, height=120, color=SURFACE_DARK):
    return [
        (rect(x, y - height * share, width, 5, color) for share in (0.78, 0.16)),
        (path(f"M{bar} {y}v{12 - height}l-3-2 5.500-13 5.500 13-3 2V{y}z", color) for bar in steps(x, x + width, 24)),
    ]


def chain_fence(x, y, width, height=210):
    mesh = pattern(20, 20, path("M0 0l20 20M20 0L0 20", stroke=STEEL, stroke_width=1.4))
    return [
        rect(x, y - height, width, height, mesh, opacity=0.55),
        rect(x, y - height - 3, width, 6, SURFACE_LIGHT),
        (
            ellipse(coil, y - height - 17, 15, 15, "none", stroke=SURFACE_LIGHT, stroke_width=1.5)
            for coil in steps(x + 14, x + width, 19)
        ),
        (
            rect(post - 5, y - height - 12, 10, height + 12, _rounded(SURFACE_LIGHT), r=3)
            for post in steps(x, x + width + 1, width / max(1, round(width / 200)))
        ),
    ]


@drawing
def plank_fence(x, y, width, height=170, color="#6b4a4c"):
    rng = dice(x, y)
    yield (rect(x, y - height * share, width, 14, shade(color, 0.5)) for share in (0.8, 0.3))
    for left in steps(x, x + width - 20, 32):
        yield path(
            f"M{left} {y}v{rng.uniform(4, 14) - height}l14-10 15 10V{y}z",
            linear(shade(color, rng.uniform(0, 0.2)), shade(color, 0.4)),
        )


def trash_can(x, y, color=LEAF):
    return at(
        x,
        y,
        shadow(0, 0, 70),
        path("M-32-88h64l-5 88h-54z", _rounded(color)),
        (rect(rib, -72, 4, 58, shade(color, 0.35), r=2) for rib in (-17, -2, 13)),
        rect(-36, -98, 72, 13, tint(color, 0.1), r=5),
        line("M-10-98v-7h20v7", shade(color), 4),
    )


def trash_bags(x, y):
    bag = [
        path("M-34 0q-12-44 24-60l-7-14 15 6 12-8-3 16q36 16 25 60z", "#262238"),
        line("M-22-22q0-20 14-29", SURFACE_LIGHT, 3),
    ]
    return [shadow(x, y, 120), at(x + 26, y - 3, bag, scale=0.8, rotate=8), at(x - 16, y, bag)]


def dumpster(x, y, color="#2f6470"):
    return at(
        x,
        y,
        shadow(0, 0, 240),
        (circle(wheel, -11, 12, INK) for wheel in (-80, 80)),
        path("M-115-130h230l-8 114h-214z", linear(color, shade(color, 0.4))),
        (rect(rib, -116, 9, 92, shade(color, 0.35), r=3) for rib in (-84, -44, 36, 76)),
        rect(-24, -96, 50, 32, CREAM, r=2, opacity=0.55),
        path("M-116-136l14-26h204l14 26z", SURFACE_DARK),
        rect(-122, -140, 244, 15, tint(color, 0.16), r=4),
    )


def hydrant(x, y, color="#c23b3b"):
    return at(
        x,
        y,
        shadow(0, 0, 54),
        rect(-26, -54, 52, 15, shade(color), r=4),
        rect(-4, -92, 8, 10, shade(color)),
        path("M-16 0v-68a16 17 0 0 1 32 0v68z", _rounded(color)),
        circle(0, -46, 9, shade(color, 0.35)),
        (rect(-21, top, 42, 7, tint(color, 0.12), r=3) for top in (-70, -7)),
    )


def bollard(x, y, color=SURFACE_LIGHT):
    return at(
        x,
        y,
        shadow(0, 0, 36),
        path("M-11 0v-76a11 11 0 0 1 22 0v76z", _rounded(color)),
        rect(-11, -66, 22, 9, _rounded(YELLOW)),
    )


def traffic_cone(x, y):
    return at(
        x,
        y,
        shadow(0, 0, 56),
        path("M-20-6l15-60h10l15 60z", _rounded("#ee7434")),
        path("M-14-29l4-16h20l4 16z", CREAM),
        rect(-28, -7, 56, 7, "#a84a2c", r=2),
    )


def bench(x, y, color=WOOD):
    return at(
        x,
        y,
        shadow(0, 0, 230),
        mirrored(0, rect(-92, -112, 9, 112, SURFACE_DARK, r=3)),
        (rect(-110, top, 220, 16, linear(tint(color, 0.1), shade(color)), r=3) for top in (-116, -95)),
        rect(-116, -62, 232, 9, tint(color, 0.2), r=3),
        rect(-116, -54, 232, 8, shade(color), r=2),
    )


def barrel(x, y, color=BLUE):
    return at(
        x,
        y,
        shadow(0, 0, 90),
        rect(-40, -118, 80, 118, _rounded(color), r=6),
        (rect(-42, top, 84, 6, _rounded(shade(color)), r=3) for top in (-120, -82, -43, -6)),
        poly([(0, -73), (12, -60), (0, -47), (-12, -60)], YELLOW, opacity=0.8),
    )


def crate(x, y, size=110, color="#a8744a"):
    return at(
        x,
        y,
        shadow(0, 0, 110),
        rect(-50, -100, 100, 100, shade(color, 0.3)),
        (rect(-50, top, 100, 2, shade(color, 0.55)) for top in (-75, -50, -25)),
        line("M-40-10L40-90", shade(color, 0.1), 13),
        rect(-44, -94, 88, 88, "none", stroke=color, stroke_width=12),
        rect(-50, -100, 100, 3, tint(color, 0.3)),
        rect(38, -100, 12, 100, PANEL, opacity=0.2),
        scale=size / 100,
    )


def carton(x, y, width=90, height=70, color="#b98a5c"):
    return at(
        x,
        y,
        shadow(0, 0, width),
        rect(-width / 2, -height, width, height, color, r=2),
        rect(width * 0.28, -height, width * 0.22, height, shade(color)),
        rect(-width * 0.18, -height, 14, height * 0.4, tint(color, 0.35)),
        rect(-width * 0.4, -height * 0.36, width * 0.28, height * 0.2, CREAM, opacity=0.8),
    )


@drawing
def tyres(x, y, count=3):
    yield shadow(x, y, 110)
    for i in range(count):
        yield at(
            x + dice(x, i).uniform(-6, 6),
            y - 30 * i,
            rect(-50, -30, 100, 30, _rounded("#27243a"), r=12),
            (line(f"M{tread} -24l5 9-5 9", INK, 2) for tread in range(-38, 40, 12)),
        )


def manhole(x, y):
    return [
        ellipse(x, y, 62, 13, SURFACE_DARK),
        ellipse(x, y - 1, 55, 10, SURFACE),
        (rect(x - reach, y + dy, 2 * reach, 1.6, SURFACE_DARK) for dy, reach in ((-6, 36), (-2, 48), (2, 42))),
    ]


def puddle(x, y, width=220, color=SKY[2]):
    shape = path(
        "M-50 0q2-6 24-6 14-4 36-1 38 0 40 7-4 6-34 5-16 5-38 1-28 0-28-6z", linear((color, 0.42), (SKY[1], 0.3))
    )
    return at(
        x,
        y,
        shape,
        rect(-24, -2, 30, 0.8, WHITE, opacity=0.25),
        rect(-2, 2, 24, 0.7, WHITE, opacity=0.18),
        scale=width / 100,
    )


def litter(x, y, width, count=6):
    rng = dice(x, y)
    scraps = (
        poly([(-11, 0), (-5, -7), (13, -5), (8, 2)], QUIET),
        rect(-8, -7, 16, 8, RED, r=2),
        path("M-13-7h16l4 2h7v4h-7l-4 2h-16z", TEAL),
    )
    return [
        at(
            x + rng.uniform(0, width),
            y + rng.uniform(-10, 10),
            rng.choice(scraps),
            rotate=rng.uniform(-15, 15),
            opacity=0.55,
        )
        for _ in range(count)
    ]


def wires(x1, y1, x2, y2, count=2):
    return [
        line(f"M{x1} {y1 + 9 * i}Q{(x1 + x2) / 2} {(y1 + y2) / 2 + 70 + 34 * i} {x2} {y2 + 9 * i}", INK, 2, opacity=0.8)
        for i in range(count)
    ]
