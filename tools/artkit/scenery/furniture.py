"""What stands in rooms."""
from .. import *
from .light import halo, overhang, shadow
from .stage import steps
from .surfaces import wainscot


def counter(x, y, width=460, height=165, color=WOOD, top=CREAM):
    left = x - width / 2
    return [
        shadow(x, y, width),
        wainscot(left, y, width, height - 10, color),
        overhang(left, y - height + 14, width, 24),
        rect(left - 14, y - height, width + 28, 17, shade(top, 0.22), r=4),
        rect(left - 14, y - height, width + 28, 7, top, r=3),
    ]


def till(x, y):
    return at(
        x,
        y,
        rect(-42, -18, 84, 18, SURFACE_DARK, r=3),
        path("M-38-18l9-30h58l9 30z", SURFACE_LIGHT),
        (rect(key, row, 9, 5, QUIET, r=1) for key in range(-24, 20, 13) for row in (-41, -31)),
        rect(-4, -58, 8, 11, SURFACE_DARK),
        halo(0, -68, 54, NEON, 0.35),
        rect(-25, -82, 50, 26, SURFACE_DARK, r=3),
        rect(-20, -77, 40, 16, NEON, r=2),
    )


def monitor(x, y, width=110, color="#6fc8f0"):
    return at(
        x,
        y,
        halo(0, -56, 130, color, 0.35),
        rect(-24, -5, 48, 5, SURFACE_DARK, r=2),
        rect(-5, -22, 10, 18, SURFACE_DARK),
        rect(-55, -90, 110, 70, INK, r=5),
        rect(-50, -85, 100, 59, linear(color, shade(color, 0.5)), r=2),
        (
            rect(-42, top, length, 4, WHITE, r=2, opacity=0.6)
            for top, length in ((-76, 46), (-65, 72), (-54, 58), (-43, 30))
        ),
        scale=width / 110,
    )


def table(x, y, width=260, height=120, color=WOOD):
    return at(
        x,
        y,
        shadow(0, 0, width, 0.35),
        mirrored(0, path(f"M{14 - width / 2} {-height}h17l-5 {height}h-9z", shade(color, 0.3))),
        rect(14 - width / 2, 12 - height, width - 28, 17, shade(color, 0.42)),
        rect(-width / 2, -height, width, 14, color, r=4),
        rect(-width / 2, -height, width, 5, tint(color), r=2),
    )


def desk(x, y, width=300, color=WOOD):
    drawers = (
        [rect(width / 2 - 98, top, 80, 27, color, r=2), rect(width / 2 - 70, top + 11, 24, 4, YELLOW, r=2)]
        for top in (-101, -70, -39)
    )
    return [table(x, y, width, 120, color), at(x, y, rect(width / 2 - 104, -106, 92, 106, shade(color, 0.3)), drawers)]


def chair(x, y, color=RED, flip=False):
    return at(
        x,
        y,
        shadow(0, 0, 80, 0.35),
        line("M-30 0l4-70-8-84M32 0l-4-70", SURFACE_DARK, 7),
        rect(-36, -82, 74, 16, color, r=7),
        at(-32, -130, rect(-8, -32, 17, 64, shade(color, 0.15), r=7), rotate=-6),
        flip=flip,
    )


def stool(x, y, color=RED):
    return at(
        x,
        y,
        shadow(0, 0, 64),
        rect(-4, -96, 8, 94, STEEL),
        ellipse(0, -3, 27, 6, STEEL),
        rect(-20, -42, 40, 4, STEEL, r=2),
        rect(-33, -112, 66, 20, linear(tint(color, 0.15), shade(color)), r=9),
    )


def sofa(x, y, width=360, color="#8a3f56"):
    seats = max(1, round(width / 150))
    seat = (width - 72) / seats
    cushions = (
        [
            rect(left + 2, -156, seat - 4, 90, linear(color, shade(color, 0.3)), r=18),
            rect(left + 1, -78, seat - 2, 34, linear(tint(color, 0.2), color), r=12),
        ]
        for left in (36 - width / 2 + i * seat for i in range(seats))
    )
    return at(
        x,
        y,
        shadow(0, 0, width),
        rect(10 - width / 2, -130, width - 20, 116, shade(color, 0.35), r=12),
        cushions,
        mirrored(
            0,
            rect(20 - width / 2, -16, 14, 16, SURFACE_DARK),
            rect(-width / 2, -108, 40, 94, linear(tint(color, 0.12), shade(color, 0.3)), r=16),
        ),
    )


def rug(x, y, width=560, depth=90, color="#8a3f56", trim=ORANGE):
    def outline(inset):
        half, lean = width / 2 - inset * 2.6, depth * 0.45
        return [
            (x - half + lean, y - depth / 2 + inset),
            (x + half - lean, y - depth / 2 + inset),
            (x + half, y + depth / 2 - inset),
            (x - half, y + depth / 2 - inset),
        ]

    return [
        poly(outline(0), shade(color, 0.2)),
        poly(outline(9), color, stroke=trim, stroke_width=2.5, stroke_opacity=0.6),
        poly([(x - width / 5, y), (x, y - depth / 4), (x + width / 5, y), (x, y + depth / 4)], trim, opacity=0.3),
    ]


def floor_lamp(x, y, color=LAMP):
    return at(
        x,
        y,
        shadow(0, 0, 64),
        halo(0, -280, 250, color),
        rect(-3, -260, 6, 258, SURFACE_DARK),
        ellipse(0, -3, 28, 6, SURFACE_DARK),
        path("M-28-322h56l18 72h-92z", linear(tint(color, 0.6), mix(color, ORANGE))),
    )


def filing_cabinet(x, y, color="#66738f"):
    return at(
        x,
        y,
        shadow(0, 0, 100),
        rect(-48, -210, 96, 210, shade(color, 0.3), r=4),
        (
            [
                rect(-42, top, 84, 61, linear(color, shade(color, 0.14)), r=2),
                rect(-14, top + 12, 28, 12, CREAM),
                rect(-18, top + 34, 36, 5, SURFACE_DARK, r=2),
            ]
            for top in (-204, -138, -72)
        ),
    )


@drawing
def lockers(x, y, count=4, color="#4f7a8a"):
    yield shadow(x, y, count * 76)
    for left in steps(x - count * 38, x + count * 38, 76):
        yield [
            rect(left, y - 310, 76, 310, shade(color, 0.45)),
            rect(left + 4, y - 305, 68, 290, linear(color, shade(color)), r=2),
            (rect(left + 18, y - vent, 40, 4, shade(color, 0.55), r=2) for vent in (284, 273, 262)),
            rect(left + 58, y - 176, 6, 30, QUIET, r=3),
        ]


def curtains(x, y, width, height, color="#8a2f45"):
    """A pair, drawn back to either side of the area."""
    folds = pattern(26, 8, rect(0, 0, 26, 8, linear(shade(color, 0.35), color, shade(color, 0.35), to=(1, 0))))
    drape = path(f"M{x - 36} {y}h104q0 {height * 0.45} -62 {height * 0.66}l14 {height * 0.34}h-56z", folds)
    return [
        mirrored(x + width / 2, drape, rect(x - 38, y + height * 0.64, 48, 9, YELLOW, r=4)),
        rect(x - 50, y - 6, width + 100, 9, SURFACE_DARK, r=4),
    ]


def rope_barrier(x, y, width=220, color=ACTION):
    post = [
        shadow(0, 0, 50),
        rect(-4, -112, 8, 110, "#d0a040"),
        ellipse(0, -3, 22, 6, "#a87c34"),
        circle(0, -118, 10, YELLOW),
    ]
    return [line(f"M{x} {y - 104}q{width / 2} 80 {width} 0", color, 8), at(x, y, post), at(x + width, y, post)]


def extinguisher(x, y):
    return at(
        x,
        y,
        path("M-14 0v-58a14 14 0 0 1 28 0v58z", "#c23b3b"),
        rect(6, -60, 8, 60, PANEL, opacity=0.25),
        rect(-14, -44, 22, 20, CREAM),
        line("M12-82H-4v10m0-6q-22 2-18 40", INK, 4),
    )
