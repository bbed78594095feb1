"""The faces of wheels. Each style is a function that paints on the unit circle of a tyre."""
import math

from artkit import INK, line, linear, poly, shade, tint

from .curves import ring

SILVER, GOLD, BLACK = "#d5d8e8", "#e8b84a", "#4a4660"


def _spoke(angle, inner, outer, root, tip):
    return [
        (r * math.cos(angle + turn), r * math.sin(angle + turn))
        for r, turn in ((inner, -root), (outer, -tip), (outer, tip), (inner, root))
    ]


def _metal(color):
    return linear(tint(color, 0.5), color, shade(color, 0.4))


def spokes(count, color=SILVER, size=0.72, width=0.13, brake="#c8382f"):
    def paint(draw):
        yield poly(draw(ring(0, 0, size)), _metal(color), ink=1)
        yield poly(draw(ring(0, 0, size - 0.08)), INK)
        yield poly(draw(ring(0, 0, size - 0.26), 0.02), "#4c4960")
        yield poly(draw(_spoke(0.3, size - 0.36, size - 0.13, 0.5, 0.42), 0.015), brake)
        for i in range(count):
            yield poly(draw(_spoke(1.3 + math.tau * i / count, 0.1, size - 0.04, 6 * width, width)), _metal(color))
        yield poly(draw(ring(0, 0, 0.17)), color)
        yield poly(draw(ring(0, 0, 0.08)), shade(color, 0.6))

    return paint


def dish(color=SILVER, size=0.6, holes=6, whitewall=False):
    def paint(draw):
        yield whitewall and poly(draw(ring(0, 0, size + 0.2)), "#efe6d8")
        yield poly(draw(ring(0, 0, size)), _metal(color), ink=1)
        yield poly(draw(ring(0, 0, size - 0.1)), shade(color, 0.28))
        for u, v in ring(0, 0, size - 0.21, holes) if holes else ():
            yield poly(draw(ring(u, v, 0.07, 8)), INK)
        yield poly(draw(ring(0, 0, 0.24 if holes else 0.38), -0.015), _metal(SILVER), ink=0.8)

    return paint


def wires(color=SILVER, size=0.74):
    def paint(draw):
        yield poly(draw(ring(0, 0, size)), _metal(color), ink=1)
        yield poly(draw(ring(0, 0, size - 0.08)), INK)
        hub, rim = ring(0, 0, 0.14, 18), ring(0, 0, size - 0.06, 18)
        yield (line(draw([hub[i - 3 * way - 4], rim[i - 4]]), color, 0.9) for i in range(-8, 10) for way in (-1, 1))
        yield poly(draw(ring(0, 0, 0.2)), _metal(color), ink=0.8)

    return paint
