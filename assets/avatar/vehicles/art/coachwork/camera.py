"""Where a vehicle is seen from, and how the light falls on it there."""
import math

from artkit import mix, shade, tint


def dot(a, b):
    return a[0] * b[0] + a[1] * b[1] + a[2] * b[2]


def minus(a, b):
    return a[0] - b[0], a[1] - b[1], a[2] - b[2]


def normal(points):
    """The unit normal of an outline, on the side from which it runs anticlockwise."""
    x = y = z = 0
    for (ax, ay, az), (bx, by, bz) in zip(points, points[1:] + points[:1]):
        x, y, z = x + (ay - by) * (az + bz), y + (az - bz) * (ax + bx), z + (ax - bx) * (ay + by)
    length = math.hypot(x, y, z) or 1
    return x / length, y / length, z / length


class Camera:
    """Looks at the ground under the middle of a vehicle. At yaw 0 it sees the side, with the nose to the left."""

    def __init__(self, length, yaw, pitch, distance, scale):
        yaw, pitch = math.radians(yaw), math.radians(pitch)
        self.target, self.distance, self.scale = (length / 2, 0, 0), distance, scale
        self.back = (-math.sin(yaw) * math.cos(pitch), -math.cos(yaw) * math.cos(pitch), math.sin(pitch))
        self.right = (math.cos(yaw), -math.sin(yaw), 0)
        self.up = (math.sin(yaw) * math.sin(pitch), math.cos(yaw) * math.sin(pitch), math.cos(pitch))
        self.position = tuple(t + distance * b for t, b in zip(self.target, self.back))
        self.overhead = pitch > 1
        # The lamp goes round with the camera, so every view is lit alike.
        self.light = (
            (0, 0.3, 0.8)
            if self.overhead
            else tuple(0.42 * b + 0.2 * r + 0.66 * z for b, r, z in zip(self.back, self.right, (0, 0, 1)))
        )

    def project(self, point):
        offset = minus(point, self.target)
        zoom = self.scale * self.distance / (self.distance - dot(offset, self.back))
        return dot(offset, self.right) * zoom, -dot(offset, self.up) * zoom

    def flatten(self, points):
        return [self.project(point) for point in points]

    def sees(self, point, facing):
        return dot(minus(self.position, point), facing) > 0

    def lit(self, color, facing):
        """The tone of paint on a surface: warm where it faces the lamp, violet where it turns away."""
        light = dot(facing, self.light) - (0.72 if self.overhead else 0.44)
        if light < 0:
            return shade(color, min(0.7, -light * 0.85))
        return mix(tint(color, min(0.4, light * 0.75)), color, 0.15)
