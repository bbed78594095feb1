"""Guns as solids, so that they can be drawn from behind, as the player aims them, and from ahead, as the guards do.

The measures are those of a gun's side view: z along the barrel from the grip, y up from the grip, and x to the right.
"""
import math

from artkit import *

METAL, DARK, CHROME = "#8a8da8", "#54536e", "#d8dbea"
STOCK, SAND, OLIVE, BRASS = "#b06c3c", "#c2a574", "#6c7a50", "#e8bc4c"
SKIN = "#f4c39c"
CLOTH = "#f4f4f6"  # What takes a dye is drawn in this.
BORE = 44


class View:
    """Looks along z, or back along it, from `eye`. The muzzle of a gun of that `length` falls on the origin."""

    def __init__(self, eye, focal, length, ink, ahead=False):
        self.eye, self.focal, self.ink, self.sign = eye, focal, ink, -1 if ahead else 1
        self.origin = (0, 0)
        self.origin = self.point(0, BORE, length)

    def scale(self, z):
        return self.focal / abs(z - self.eye[2])

    def point(self, x, y, z):
        scale = self.scale(z)
        return self.sign * (x - self.eye[0]) * scale - self.origin[0], (self.eye[1] - y) * scale - self.origin[1]

    def ends(self, zs):
        """The far end, then the near one."""
        return sorted(zs, key=lambda z: -self.sign * z)

    def ring(self, x, y, z, radius):
        turns = (math.tau * i / 24 for i in range(24))
        return [self.point(x + radius * math.cos(turn), y + radius * math.sin(turn), z) for turn in turns]


def hull(points):
    def half(ordered):
        kept = []
        for x, y in ordered:
            while len(kept) > 1 and (kept[-1][0] - kept[-2][0]) * (y - kept[-2][1]) <= (kept[-1][1] - kept[-2][1]) * (
                x - kept[-2][0]
            ):
                kept.pop()
            kept.append((x, y))
        return kept[:-1]

    return half(sorted(points)) + half(sorted(points, reverse=True))


# A part is a function of the view.


def bar(zs, ys, width, color, x=0, rake=0, ribs=()):
    """A box with its top edges taken off. `rake` slides its foot along z, and `ribs` are grooves in its flank."""
    (low, high), half = ys, width / 2
    edge = min(half * 0.4, (high - low) * 0.3)
    section = [
        (-half, low),
        (-half, high - edge),
        (edge - half, high),
        (half - edge, high),
        (half, high - edge),
        (half, low),
    ]

    def draw(view):
        far, near = ([view.point(x + across, y, z + rake * (y == low)) for across, y in section] for z in view.ends(zs))
        flank = half if view.eye[0] > 0 else -half
        lit = [(2, tint(color, 0.22)), (3 if flank > 0 else 1, tint(color, 0.5))]
        return [
            poly(hull(far + near), color),
            [poly([far[i], far[i + 1], near[i + 1], near[i]], tone) for i, tone in lit],
            [
                line(
                    [view.point(x + flank, y, z) for y in (low + 4, high - edge - 2)],
                    shade(color, 0.55),
                    view.ink * 0.6,
                )
                for z in ribs
            ],
            poly(near, shade(color, 0.3), ink=view.ink * 0.5),
            poly(hull(far + near), "none", ink=view.ink),
        ]

    return draw


def tube(zs, y, radius, color, x=0, mouth=None):
    """`mouth` colours the hollow of its near end."""

    def draw(view):
        far, near = view.ends(zs)
        outline = hull(view.ring(x, y, far, radius) + view.ring(x, y, near, radius))
        shine = hull([corner for z in zs for corner in view.ring(x, y + radius * 0.6, z, radius * 0.3)])
        return [
            poly(outline, color, ink=view.ink),
            poly(shine, tint(color, 0.35)),
            poly(view.ring(x, y, near, radius), shade(color, 0.25), ink=view.ink * 0.5),
            poly(view.ring(x, y, near, radius * 0.66), mouth) if mouth else None,
        ]

    return draw


def flesh(*limbs, color=SKIN):
    """Rounded limbs with one outline. Each is a list of (x, y, z, radius)."""

    def draw(view):
        def solid(limb, lift=0, share=1):
            return hull([corner for x, y, z, r in limb for corner in view.ring(x, y + r * lift, z, r * share)])

        return outlined(
            [poly(solid(limb), mix(color, "#5a2440", 0.2)) for limb in limbs],
            [poly(solid(limb, 0.2, 0.8), color) for limb in limbs],
            width=view.ink * 0.8,
        )

    return draw


class Sleeve:
    """What a long-sleeved top shows of a forearm, which runs from one (x, y, z, radius) to another. It has a picture of
    its own, since the cloth takes a dye.
    """

    def __init__(self, wrist, elbow):
        self.wrist, self.elbow = wrist, elbow

    def __call__(self, view):
        return None

    def rim(self, view, along, ease):
        """The edge of a cut straight across the arm."""
        x, y, z, radius = (a + (b - a) * along for a, b in zip(self.wrist, self.elbow))
        dx, dy, dz = (b - a for a, b in zip(self.wrist[:3], self.elbow))
        flat, length = math.hypot(dx, dy), math.hypot(dx, dy, dz)
        side, up = (dy / flat, -dx / flat, 0), (dx * dz / flat / length, dy * dz / flat / length, -flat / length)
        turns = (math.tau * i / 24 for i in range(24))
        return [
            view.point(
                *(
                    center + (radius + ease) * (math.cos(turn) * s + math.sin(turn) * u)
                    for center, s, u in zip((x, y, z), side, up)
                )
            )
            for turn in turns
        ]

    def cloth(self, view):
        cuff, seam, end = self.rim(view, 0.04, 5), self.rim(view, 0.2, 6), self.rim(view, 1, 7)
        return [poly(hull(seam + end), CLOTH, ink=view.ink), poly(hull(cuff + seam), shade(CLOTH, 0.12), ink=view.ink)]


def in_order(parts):
    """The parts nested in any lists, from the back to the front."""
    if isinstance(parts, (list, tuple)):
        for part in parts:
            yield from in_order(part)
    elif parts:
        yield parts


def drawn(parts, view):
    return [part(view) for part in in_order(parts)]


def sleeves(parts, view):
    """Only the sleeves, to lie over the picture of the same parts: what is in front of them is cut out."""
    parts = list(in_order(parts))
    return [
        cut(silhouette(BLACK, drawn(parts[i + 1 :], view)), part.cloth(view))
        for i, part in enumerate(parts)
        if isinstance(part, Sleeve)
    ]
