"""The measurements of the figures, and the way every part of one is inked and shaded.

Parts are drawn upright, facing left, with their joint at the origin. The lengths match the bones in limbs.xml.
"""
from dataclasses import dataclass

from artkit import *

RESOLUTION = 1.5  # The robberies show a figure half as large again as it is drawn.
LINE = 5
SKIN = "#ffffff"  # The figure's template tints it.
FRONT, SIDE = VIEWS = ("front", "side")
EVERYWHERE = (-500, -500, 1000, 1000)

TORSO_BOX = (-112, -300, 224, 360)
HEAD_BOX = (-112, -222, 224, 246)
FACE_PIVOT = (-38, -83.9)  # Where the EyesLips socket sits on the head.


@dataclass(frozen=True)
class Build:
    """One gender's body. A limb is rows of (distance from its joint, half width); a trunk of (y, left, right)."""

    name: str
    arm: tuple
    forearm: tuple
    thigh: tuple
    shin: tuple
    trunk: dict
    hips: dict
    neck: float
    hand: float


MALE = Build(
    "Male",
    arm=((0, 27), (50, 27), (130, 21)),
    forearm=((0, 21), (36, 22), (122, 14)),
    thigh=((0, 40), (70, 38), (180, 29)),
    shin=((0, 29), (52, 29), (170, 17)),
    trunk={
        FRONT: ((-232, -72, 72), (-206, -86, 86), (-160, -76, 76), (-70, -62, 62), (-10, -66, 66), (50, -72, 72)),
        SIDE: ((-228, -36, 40), (-200, -52, 50), (-160, -58, 51), (-70, -47, 39), (-10, -47, 45), (50, -48, 54)),
    },
    hips={
        FRONT: ((-34, -61, 61), (0, -72.5, 72.5), (44, -77, 77)),
        SIDE: ((-34, -44, 39), (0, -42, 45), (44, -41, 44)),
    },
    neck=24,
    hand=1,
)

FEMALE = Build(
    "Female",
    arm=((0, 20), (50, 20), (130, 15)),
    forearm=((0, 15), (36, 16.5), (122, 10.5)),
    thigh=((0, 36), (60, 37), (180, 23)),
    shin=((0, 23), (52, 25), (170, 12)),
    trunk={
        FRONT: ((-228, -54, 54), (-206, -66, 66), (-156, -63, 61), (-78, -42, 42), (-10, -64, 64), (50, -76, 76)),
        SIDE: (
            (-226, -26, 30),
            (-198, -38, 37),
            (-154, -62, 36),
            (-120, -42, 30),
            (-70, -34, 24),
            (-10, -40, 45),
            (50, -44, 56),
        ),
    },
    hips={FRONT: ((-52, -45, 45), (-6, -66, 66), (44, -74, 74)), SIDE: ((-52, -34, 27), (-2, -39, 46), (44, -39, 45))},
    neck=17,
    hand=0.84,
)

BUILDS = (MALE, FEMALE)


def curve(points, closed=True):
    """Path data for a smooth line through the points. A point with a third element is a corner."""
    count = len(points)

    def handle(i, sign):
        x, y, *corner = points[i % count]
        (ax, ay, *_), (bx, by, *_) = points[(i - 1) % count], points[(i + 1) % count]
        nx, ny = (bx, by) if sign > 0 else (ax, ay)
        if corner or (not closed and i in (0, count - 1)):
            return x + (nx - x) / 5, y + (ny - y) / 5
        # A handle a third as long as its own segment keeps unevenly spaced points from looping.
        reach = ((nx - x) ** 2 + (ny - y) ** 2) ** 0.5 / 3 / (((bx - ax) ** 2 + (by - ay) ** 2) ** 0.5 or 1)
        return x + sign * (bx - ax) * reach, y + sign * (by - ay) * reach

    data = "M{:.1f},{:.1f}".format(*points[0][:2])
    for i in range(count if closed else count - 1):
        data += "C{:.1f},{:.1f} {:.1f},{:.1f} {:.1f},{:.1f}".format(
            *handle(i, 1), *handle(i + 1, -1), *points[(i + 1) % count][:2]
        )
    return data + ("Z" if closed else "")


def shadow_of(color):
    return mix(color, "#5a2440", 0.2) if color in (SKIN, far(SKIN)) else shade(color, 0.2)


def inked(outline, color, *details, depth=(14, 0), inked_within=EVERYWHERE, width=LINE):
    """A shape with its outline, shaded on the side away from the light. Details are kept inside it.

    The outline is drawn only within the given rectangle: where two parts join there is none, so they read as one.
    """
    region = path(outline, BLACK)
    return [
        clip(rect(*inked_within, BLACK), path(outline, INK, ink=2 * width)),
        path(outline, shadow_of(color)),
        clip(region, at(-depth[0], -depth[1], path(outline, color)), details),
    ]


def crease(route, width=3, opacity=0.4):
    """A fold or seam that stays visible under any tint."""
    return line(route, INK, width, opacity=opacity)


def between(rows, position):
    """The row of a table of measurements at any position along it."""
    for first, second in zip(rows, rows[1:]):
        if position <= second[0] or second is rows[-1]:
            amount = (position - first[0]) / (second[0] - first[0])
            return tuple(a + (b - a) * amount for a, b in zip(first, second))


def limb(rows, color, *details, ease=0, until=None, flare=0, capped=False):
    """A limb, or a sleeve over it that is `ease` wider and ends in a hem at `until`.

    Its top is round and has no outline unless `capped`: it lies over the round, outlined end of the limb above, so a
    joint shows no seam however far it bends.
    """
    rows = [(y, half + ease) for y, half in rows]
    if until is not None:
        rows = [row for row in rows if row[0] < until - 20] + [(until, between(rows, until)[1] + flare)]
    (_, top), (length, bottom) = rows[0], rows[-1]
    right = curve([(half, y) for y, half in rows], closed=False)
    left = curve([(-half, y) for y, half in reversed(rows)], closed=False)
    end = f"A{bottom},{bottom} 0 0 1 " if until is None else f"Q0,{length + 7} "
    outline = f"{right}{end}{-bottom},{length}{left[left.index('C'):]}A{top},{top} 0 0 1 {top},0Z"
    depth = top * 0.45
    lit_joint = until is None and rect(-bottom, length - bottom, 2 * bottom - depth, 2 * bottom, color)
    return inked(
        outline,
        color,
        lit_joint,
        details,
        depth=(depth, 0),
        inked_within=EVERYWHERE if capped else (-500, 0, 1000, 500),
    )


def along_bone(rows, *shapes):
    """The frame of something drawn down a limb, turned to lie along +x as bones do."""
    margin = max(half for _, half in rows) + 22
    box = (-margin, -margin, rows[-1][0] + 2 * margin, 2 * margin)
    return frame(box, at(0, 0, shapes, rotate=-90), pivot=(0, 0))


def far(color):
    """The colour of the limbs on the far side of a figure in profile."""
    return mix(color, "#3a1838", 0.17)


def upright(box, *shapes, pivot=(0, 0)):
    return frame(box, shapes, pivot=pivot)


def nothing():
    return frame((4, 4))


def declare(key, frames):
    sprite_set(key, (1, 1), frames, resolution=RESOLUTION)


class Trunk:
    """The outline of a torso, or of what is worn over it, from the neck down to a hem."""

    def __init__(self, build, view, ease=0, hem=12):
        self.build, self.view, self.hem = build, view, hem
        self.rows = [
            (y - (ease if i == 0 else 0), left - ease, right + ease)
            for i, (y, left, right) in enumerate(build.trunk[view])
        ]
        self.neck = build.neck + ease / 2
        self.is_front = view == FRONT

    def edges(self, y):
        return between(self.rows, y)[1:]

    def middle(self, y=-100):
        """The line down the chest, where buttons go. In profile it runs just inside the front edge."""
        return -8 if self.is_front else self.edges(y)[0] + 9

    def outline(self, neckline=22):
        """`neckline` is how far the collar dips below the shoulders."""
        rows = [row for row in self.rows if row[0] < self.hem - 22]
        left, right = self.edges(self.hem)
        top = -250
        if self.is_front:
            collar = [(self.neck + 3, top, 0), (-4, top + neckline), (-self.neck - 3, top, 0)]
        else:
            dip = top + 6 + neckline * 0.7
            rows = [(y, None if y < dip + 8 else front, back) for y, front, back in rows]
            collar = [(self.neck + 5, top - 2, 0), (4, top + neckline * 0.45), (self.edges(dip)[0], dip, 0)]
        return curve(
            [
                *((x, y) for y, x, _ in rows if x is not None),
                (left, self.hem, 0),
                ((left + right) / 2, self.hem + 7),
                (right, self.hem, 0),
                *((x, y) for y, _, x in reversed(rows)),
                *collar,
            ]
        )


def hips(build, view, color, *details, ease=0):
    """The pelvis, which lies over the tops of the thighs and has no outline along its bottom."""
    top, middle, bottom = ((y, left - ease, right + ease) for y, left, right in build.hips[view])
    # In profile it is as round as the top of the thigh, which can then swing out from under it in any direction.
    underside = (
        [(bottom[1], bottom[0], 0), (-12, 62), (0, 66), (12, 62), (bottom[2], bottom[0], 0)]
        if view == FRONT
        else [(-28, 32), (2, 44), (33, 32)]
    )
    outline = curve(
        [(top[1], top[0], 0), (middle[1], middle[0]), *underside, (middle[2], middle[0]), (top[2], top[0], 0)]
    )
    inked_to = bottom[0] - 6 if view == FRONT else 14
    return inked(outline, color, details, depth=(19, 0), inked_within=(-500, -500, 1000, 500 + inked_to))
