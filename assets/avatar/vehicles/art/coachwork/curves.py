"""Outlines in a plane: profiles that give a height for each x, and the shapes of small details."""
import math


def lerp(first, second, amount):
    return first + (second - first) * amount


def between(first, second, amount):
    return tuple(lerp(a, b, amount) for a, b in zip(first, second))


def steps(first, last, count):
    return [lerp(first, last, i / count) for i in range(count + 1)]


def rounded(points, radius, closed=False):
    """The outline with each corner replaced by a curve that starts `radius` before it."""
    result = []
    for i, corner in enumerate(points):
        if not closed and i in (0, len(points) - 1):
            result.append(corner)
            continue
        start, end = (
            between(corner, other, min(0.48, radius / max(math.dist(corner, other), 1e-6)))
            for other in (points[i - 1], points[(i + 1) % len(points)])
        )
        result += [between(between(start, corner, t), between(corner, end, t), t) for t in steps(0, 1, 3)]
    return result


def oblong(left, bottom, right, top, radius=0.03):
    return rounded([(left, bottom), (right, bottom), (right, top), (left, top)], radius, closed=True)


def ring(x, y, radius, count=20):
    return [(x + radius * math.cos(a), y + radius * math.sin(a)) for a in steps(0, math.tau, count)[:-1]]


def hull(points):
    def half(ordered):
        chain = []
        for x, y in ordered:
            while len(chain) > 1 and (
                (chain[-1][0] - chain[-2][0]) * (y - chain[-2][1]) <= (chain[-1][1] - chain[-2][1]) * (x - chain[-2][0])
            ):
                chain.pop()
            chain.append((x, y))
        return chain[:-1]

    return half(sorted(points)) + half(sorted(points, reverse=True))


class Profile:
    """A value that changes along x, given as a number or as points joined by straight lines."""

    def __init__(self, points):
        self.points = sorted(points) if isinstance(points, (list, tuple)) else [(0, points)]
        self.bends = [x for x, _ in self.points] if len(self.points) > 1 else []

    def __call__(self, x):
        for (x0, v0), (x1, v1) in zip(self.points, self.points[1:]):
            if x <= x1 and x1 > x0:
                return lerp(v0, v1, max(0, (x - x0) / (x1 - x0)))
        return self.points[-1][1]
