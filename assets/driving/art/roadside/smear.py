"""The road's scenery comes sharp and in several degrees of motion blur, of which the game shows one by the speed."""
import re

from artkit import at, frame, rect, sprite_set, svg

TILE = 2048
OVERLAP = 40  # Each tile reaches a little over its neighbours, which hides the joints.
MARGIN = 110  # What stands on a tile keeps this far from its ends, so that no blur is cut off at a joint.
# The blur of each degree, and how far its picture is squeezed: a streak needs few pixels. The game stretches it back.
DEGREES = ((0, 1), (11, 3), (25, 6), (42, 8))


def band(y, height, fill, **style):
    """A strip along the whole tile, and past the edges of its picture."""
    return rect(-2 * OVERLAP, y, TILE + 4 * OVERLAP, height, fill, **style)


def unlayered(shapes):
    """A shape with an `opacity` is rasterized in a layer of its own, which on sheets this large takes minutes."""
    shape_with_opacity = r'(<(?:rect|circle|ellipse|polygon|path)\b[^>]*?) opacity="([^"]*)"'
    return re.sub(shape_with_opacity, r'\1 fill-opacity="\2" stroke-opacity="\2"', svg.join(shapes))


def streaked(amount, box, shapes):
    x, y, width, height = box
    region = dict(filterUnits="userSpaceOnUse", x=x, y=y, width=width, height=height)
    blur = svg.element("feGaussianBlur", stdDeviation=f"{amount} 0")
    return svg.element("g", shapes, filter=svg.define("filter", blur, color_interpolation_filters="sRGB", **region))


def smeared_set(key, box, pivot, drawings, ground=(), haze=(), resolution=0.5):
    """Each drawing in every degree, between a ground and a haze that are the same all along and so need no blur."""
    x, y, width, height = box
    ground, haze = unlayered(ground), unlayered(haze)
    frames = [
        frame(
            (x / squeeze, y, width / squeeze, height),
            at(0, 0, ground, streaked(amount, box, shapes) if amount else shapes, haze, scale=(1 / squeeze, 1)),
            pivot=(pivot[0] / squeeze, pivot[1]),
        )
        for shapes in map(unlayered, drawings)
        for amount, squeeze in DEGREES
    ]
    sprite_set(key, None, frames, resolution=resolution)
