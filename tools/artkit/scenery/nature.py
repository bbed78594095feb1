"""Trees and plants."""
import math

from .. import *
from .light import shadow
from .stage import dice, steps

BARK = "#3d2b3c"


@drawing
def _foliage(x, y, radius_x, radius_y, color):
    """Clumps of leaves in three tones, the lightest towards the afterglow."""
    rng = dice(x, y, radius_x)
    clump = min(radius_x, radius_y) * 0.36
    for tone, reach, lift, count in (
        (shade(color, 0.48), 0.8, 0, 30),
        (shade(color, 0.22), 0.64, 0.14, 20),
        (color, 0.42, 0.32, 11),
    ):
        for i in range(count):
            angle, distance = i * 2.4, reach * math.sqrt((i + 0.5) / count)
            yield circle(
                x + (math.cos(angle) * distance - lift * 0.7) * radius_x,
                y + (math.sin(angle) * distance - lift) * radius_y,
                clump * rng.uniform(0.6, 1) * (1 - lift),
                tone,
            )
    for _ in range(16):
        yield ellipse(
            x + rng.uniform(-0.65, 0.3) * radius_x,
            y + rng.uniform(-0.7, 0.2) * radius_y,
            6,
            3.5,
            tint(color, 0.2),
            opacity=0.7,
        )


def tree(x, y, height=440, color=LEAF):
    trunk = path("M-20 0q10-20 9-130l-44-80 10-5 40 60 4-90h12l2 110 44-56 8 7-50 76q-2 90 8 108z", BARK)
    return [
        shadow(x, y, height * 0.36),
        at(x, y, trunk, rect(-9, -130, 5, 120, tint(BARK, 0.14), r=2), scale=height / 440),
        _foliage(x, y - height * 0.68, height * 0.38, height * 0.32, color),
    ]


def bush(x, y, width=150, color=LEAF):
    return [shadow(x, y, width), _foliage(x, y - width * 0.27, width * 0.55, width * 0.32, color)]


def hedge(x, y, width, color=LEAF):
    return [bush(middle, y, 160, color) for middle in steps(x + 70, x + width - 40, 100)]


def palm(x, y, height=480, lean=50, color=LEAF):
    frond = "M0 0q70-62 160 14l-26-10-4 10-20-18-8 12-16-18-12 12-12-16-16 12-10-12z"
    crown = (
        at(0, 0, at(0, 0, path(frond, shade(color, dark)), rotate=angle), flip=flip)
        for angle, dark in ((42, 0.45), (-52, 0.3), (12, 0.2), (-20, 0))
        for flip in (False, True)
    )
    trunk = f"M0 0Q{lean * 0.1} {-height * 0.6} {lean} {-height}"
    return at(
        x,
        y,
        shadow(0, 0, 80),
        path(trunk, stroke="#5d4250", stroke_width=22),
        path(trunk, stroke=BARK, stroke_width=22, stroke_dasharray="4 18"),
        at(lean, -height, crown, scale=height / 480),
    )


def potted_plant(x, y, height=190, color="#3d8a68", pot="#b8644a"):
    leaves = (
        at(
            0,
            -52,
            path("M0 0q-30-80 0-138 30 58 0 138z", shade(color, dark)),
            line("M0-8v-104", shade(color, dark + 0.2), 1.5),
            rotate=angle,
            scale=size,
        )
        for angle, size, dark in (
            (-52, 0.7, 0.4),
            (50, 0.72, 0.45),
            (-14, 1, 0.3),
            (16, 0.94, 0.2),
            (-33, 0.8, 0.05),
            (34, 0.76, 0.1),
            (2, 0.68, 0),
        )
    )
    return at(
        x,
        y,
        shadow(0, 0, 76),
        leaves,
        path("M-30-54h60l-8 54h-44z", pot),
        path("M14-54h16l-8 54h-12z", shade(pot)),
        rect(-34, -62, 68, 13, tint(pot, 0.14), r=3),
        scale=height / 190,
    )
