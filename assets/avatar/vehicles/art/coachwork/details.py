"""Flat details laid on a loft: windows, lamps, stripes, shut lines, lettering."""
from artkit import INK, group, line, linear, poly, text

from .camera import normal
from .curves import between, lerp, steps

SIDE_GLASS = linear(
    (0, "#3c4a7c"),
    (0.3, "#2a3560"),
    (0.3, "#4d5f95"),
    (0.42, "#42538a"),
    (0.42, "#232c52"),
    (1, "#191d3a"),
    to=(1, 0.5),
)
WINDSCREEN = linear(
    (0, "#8fb4dc"),
    (0.34, "#5f88b4"),
    (0.34, "#a9c6e6"),
    (0.46, "#8fb0d6"),
    (0.46, "#4d6fa0"),
    (0.54, "#47659a"),
    (0.54, "#7c9cc8"),
    (0.58, "#7391c0"),
    (0.58, "#405a8e"),
    (1, "#2b3562"),
    to=(1, 0.8),
)
CHROME = linear("#ffffff", (0.45, "#c9cfe2"), (0.5, "#6d7190"), "#c2c6da")
HEADLAMP = linear("#fffdf0", "#ffd98a")
TAIL_LAMP = linear("#ff6a58", "#b3141f")
MESH = "#14121d"


class Detail:
    """`edge` is the width of its ink line in metres. `lamp` is the colour it shines in, if it is a lamp."""

    def __init__(self, fill, edge=0, opacity=None, lamp=None):
        self.fill, self.edge, self.opacity, self.lamp = fill, edge, opacity, lamp

    def outlines(self, loft, camera):
        raise NotImplementedError

    def paint(self, loft, camera):
        return [
            poly(points, self.fill, ink=self.edge * camera.scale, opacity=self.opacity)
            for points in self.outlines(loft, camera)
        ]


def shown_sides(loft, camera, x, z):
    for side in (-1, 1):
        patch = [loft.on_side(x + dx, z + dz, side) for dx, dz in ((0, 0), (0.02, 0), (0.02, 0.02), (0, 0.02))]
        if camera.sees(patch[0], normal(patch[::-side])):
            yield side


def along(points, spacing=0.15):
    """The route with enough points added to follow a curved panel."""
    return [
        between(a, b, t)
        for a, b in zip(points, points[1:])
        for t in steps(0, 1, 1 + int((abs(a[0] - b[0]) + 2 * abs(a[1] - b[1])) / spacing))[:-1]
    ] + points[-1:]


class Side(Detail):
    """An outline of (x, z) points on both sides."""

    def __init__(self, points, fill, **style):
        super().__init__(fill, **style)
        self.points = points

    def route(self):
        return along(self.points + self.points[:1])

    def outlines(self, loft, camera):
        x, z = (sum(values) / len(values) for values in zip(*self.points))
        return [
            camera.flatten(loft.on_side(*point, side) for point in self.route())
            for side in shown_sides(loft, camera, x, z)
        ]


class Seam(Side):
    """A line of (x, z) points on both sides."""

    def route(self):
        return along(self.points)

    def paint(self, loft, camera):
        return [
            line(points, self.fill, self.edge * camera.scale, opacity=self.opacity)
            for points in self.outlines(loft, camera)
        ]


class Lettering(Detail):
    """A name on both sides, centred on x with its baseline at z."""

    SQUEEZE_LIMIT = 0.45  # Seen more steeply than this, letters are only a smear.

    def __init__(self, words, x, z, size, fill):
        super().__init__(fill)
        self.words, self.x, self.z, self.size = words, x, z, size

    def paint(self, loft, camera):
        for side in shown_sides(loft, camera, self.x, self.z):
            origin, ahead, below = camera.flatten(
                loft.on_side(self.x - side * dx, self.z - dz, side) for dx, dz in ((0, 0), (0.01, 0), (0, 0.01))
            )
            matrix = [value - start for point in (ahead, below) for value, start in zip(point, origin)] + list(origin)
            if matrix[0] < self.SQUEEZE_LIMIT:
                continue
            yield group(
                text(0, 0, self.words, self.size * 100, self.fill),
                transform="matrix({})".format(" ".join(f"{value:.4f}" for value in matrix)),
            )


class Top(Detail):
    """A strip from x0 to x1 on the top. `across` is its two edges, from -1 to 1; `to` gives other edges at x1."""

    def __init__(self, x0, x1, across, fill, to=None, **style):
        super().__init__(fill, **style)
        self.x0, self.x1, self.across, self.to = x0, x1, across, to or across

    def row(self, loft, x):
        edges = between(self.across, self.to, (x - self.x0) / (self.x1 - self.x0))
        return [loft.on_top(x, across) for across in steps(*edges, 4)]

    def outlines(self, loft, camera):
        rows = [self.row(loft, x) for x in loft.stations_between(max(self.x0, loft.start), min(self.x1, loft.end))]
        runs = [[]]
        for near, far in zip(rows, rows[1:]):
            if camera.sees(near[2], normal([near[0], far[0], far[-1], near[-1]])):
                runs[-1] += [far] if runs[-1] else [near, far]
            else:
                runs.append([])
        return [
            camera.flatten(run[0] + [row[-1] for row in run] + run[-1][::-1] + [row[0] for row in run[::-1]])
            for run in runs
            if run
        ]


def top_pair(x0, x1, across, fill, to=None, **style):
    to = to or across
    return [
        Top(x0, x1, across, fill, to, **style),
        Top(x0, x1, (-across[1], -across[0]), fill, (-to[1], -to[0]), **style),
    ]


class End(Detail):
    """An outline on the nose or the tail. Its points are (metres from the middle, share of the height)."""

    def __init__(self, points, fill, tail=False, mirrored=False, **style):
        super().__init__(fill, **style)
        self.points, self.tail, self.sides = points, tail, (1, -1) if mirrored else (1,)

    def outlines(self, loft, camera):
        x = loft.end if self.tail else loft.start
        if not camera.sees((x, 0, 0), (1 if self.tail else -1, 0, 0)):
            return []
        return [
            camera.flatten((x, loft.y + side * y, lerp(loft.bottom(x), loft.top(x), up)) for y, up in self.points)
            for side in self.sides
        ]


def shut_line(points):
    return Seam(points, INK, edge=0.012, opacity=0.55)
