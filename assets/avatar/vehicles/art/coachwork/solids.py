"""The solids that vehicles are made of. Each knows its corners, its outline on the screen, and how to paint itself."""
import functools
import math

from artkit import INK, line, path, poly, shade, tint

from .camera import normal
from .curves import Profile, between, hull, lerp, ring, steps

# Half cross-sections, as (share of the height, share of the width) from the bottom up.
PANELS = ((0, 0.9), (0.17, 0.975), (0.56, 1), (0.8, 0.985), (0.93, 0.935), (1, 0.82))
SLAB = ((0, 0.96), (0.14, 1), (0.88, 1), (0.97, 0.97), (1, 0.9))
CANOPY = ((0, 1), (0.86, 1), (0.96, 0.95), (1, 0.84))
PEBBLE = ((0, 0.7), (0.2, 0.95), (0.5, 1), (0.75, 0.9), (0.92, 0.68), (1, 0.4))
SQUARE = ((0, 1), (1, 1))


def outline_data(points):
    return "M" + " ".join(f"{x:.1f},{y:.1f}" for x, y in points) + "Z"


class Solid:
    layer = 0  # Lower layers are painted first, wherever they are.
    corners = ()

    def lamps(self, camera):
        """The outline and colour of each lamp that shows."""
        return []


class Loft(Solid):
    """A side profile swept across a width: a body, a cabin, a tank, a wing."""

    def __init__(self, top, bottom, half_width, color, section=SQUARE, y=0, lean=0, crown=0):
        self.top, self.bottom, self.half_width = Profile(top), Profile(bottom), Profile(half_width)
        self.color, self.section, self.y, self.lean, self.crown = color, section, y, lean, crown
        self.start, self.end = self.top.bends[0], self.top.bends[-1]
        self.stations = self.stations_between(self.start, self.end)
        self.rings = [self.ring_at(x) for x in self.stations]
        self.corners = [point for points in self.rings for point in points]
        self.details = []

    def stations_between(self, first, last):
        bends = self.top.bends + self.bottom.bends + self.half_width.bends
        return [first, *sorted({round(x, 2) for x in bends if first + 0.01 < x < last - 0.01}), last]

    def flank(self, x):
        """The side at x as (height, half width) from the bottom up."""
        bottom = self.bottom(x)
        height = max(self.top(x) - bottom, 0.002)
        return [(bottom + up * height, self.half_width(x) * out - self.lean * up * height) for up, out in self.section]

    def on_side(self, x, z, side):
        return x, self.y + side * Profile(self.flank(x))(z), z

    def on_top(self, x, across):
        z, half = self.flank(x)[-1]
        return x, self.y + across * half, z + self.crown * (1 - across * across)

    def ring_at(self, x):
        flank = self.flank(x)
        roof = [self.on_top(x, across) for across in (-0.5, 0, 0.5)] if self.crown else []
        return [(x, self.y - half, z) for z, half in flank] + roof + [(x, self.y + half, z) for z, half in flank[::-1]]

    # Each solid is outlined twice and then painted.
    @functools.lru_cache
    def faces(self, camera):
        """The outline on the screen of each face that shows, and where it faces. The farthest come first."""
        bands = [
            [near[i], far[i], far[i + 1], near[i + 1]]
            for near, far in zip(self.rings, self.rings[1:])
            for i in range(len(near) - 1)
        ]
        faces = ((points, normal(points)) for points in [self.rings[0], *bands, self.rings[-1][::-1]])
        shown = [
            (points, facing) for points, facing in faces if camera.sees(between(points[0], points[2], 0.5), facing)
        ]
        shown.sort(key=lambda face: -abs(face[0][0][0] + face[0][1][0] - 2 * camera.position[0]))
        return [(outline_data(camera.flatten(points)), facing) for points, facing in shown]

    def silhouette(self, camera):
        return "".join(outline for outline, _ in self.faces(camera))

    def outline(self, camera, width):
        return path(self.silhouette(camera), INK, ink=2 * width)

    def paint(self, camera):
        yield path(self.silhouette(camera), shade(self.color, 0.1))
        for outline, facing in self.faces(camera):
            tone = camera.lit(self.color, facing)
            # The stroke closes the hairline gaps between neighbouring faces.
            yield path(outline, tone, stroke=tone, stroke_width=0.9, stroke_linejoin="round")
        yield (detail.paint(self, camera) for detail in self.details)

    def lamps(self, camera):
        return [
            (points, detail.lamp) for detail in self.details if detail.lamp for points in detail.outlines(self, camera)
        ]

    def wearing(self, *details):
        for detail in filter(None, details):
            if isinstance(detail, (list, tuple)):
                self.wearing(*detail)
            else:
                self.details.append(detail)
        return self


def box(x0, x1, z0, z1, half_width, color, y=0, section=SQUARE):
    return Loft([(x0, z1), (x1, z1)], z0, half_width, color, section, y)


def pod(x0, x1, z0, z1, half_width, color, y=0):
    """A dome: a wing over a wheel, a helmet, a mirror."""
    arcs = steps(0.25, math.pi - 0.25, 10)
    xs = [lerp(x0, x1, 0.5 - 0.5 * math.cos(a) / math.cos(0.25)) for a in arcs]
    return Loft(
        [(x, lerp(z0, z1, math.sin(a))) for x, a in zip(xs, arcs)],
        z0,
        [(x, half_width * (0.55 + 0.45 * math.sin(a))) for x, a in zip(xs, arcs)],
        color,
        PEBBLE,
        y,
    )


def both_sides(make):
    """What `make(side)` gives for the left (-1) and for the right (1)."""
    return [make(-1), make(1)]


class Tube(Solid):
    """A pipe through some points: a fork, an exhaust, a roll bar."""

    def __init__(self, points, radius, color):
        self.points, self.radius, self.color = points, radius, color
        self.corners = [tuple(v + sign * radius for v in point) for point in points for sign in (-1, 1)]

    def outline(self, camera, width):
        return line(camera.flatten(self.points), INK, 2 * (self.radius * camera.scale + width))

    def paint(self, camera):
        route, thickness = camera.flatten(self.points), 2 * self.radius * camera.scale
        yield line(route, shade(self.color, 0.3), thickness)
        yield line([(x, y - thickness * 0.16) for x, y in route], tint(self.color, 0.15), thickness * 0.5)


class Wheel(Solid):
    """A tyre from y0 to y1. `rim(wheel, draw)` paints its face, where `draw` maps the unit circle onto the screen."""

    TREAD, WALL = "#1a1826", "#2b2839"

    def __init__(self, x, radius, y0, y1, rim=None, layer=0, z=None):
        self.x, self.z, self.radius, self.sides = x, z or radius, radius, sorted((y0, y1))
        self.rim, self.layer = rim, layer
        self.corners = [self.point(u, v, y) for y in self.sides for u, v in ring(0, 0, 1, 28)]

    def point(self, u, v, y):
        return self.x + u * self.radius, y, self.z + v * self.radius

    def outline(self, camera, width):
        return poly(hull(camera.flatten(self.corners)), INK, ink=2 * width)

    def paint(self, camera):
        yield poly(hull(camera.flatten(self.corners)), self.TREAD)
        side = 1 if camera.position[1] > self.sides[1] else -1
        if camera.overhead:
            return

        def draw(points, sunk=0):
            return camera.flatten(self.point(u, v, self.sides[side > 0] - side * sunk) for u, v in points)

        yield poly(draw(ring(0, 0, 0.96, 28)), self.WALL)
        yield self.rim and self.rim(draw)
