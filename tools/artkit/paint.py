"""Fills (gradients and patterns) and effects (blur, glow, outline, clipping)."""
from . import svg
from .palette import INK

__all__ = ["linear", "radial", "pattern", "blur", "glow", "aura", "silhouette", "outlined", "clip", "cut"]


def _stops(stops):
    for i, stop in enumerate(stops):
        stop = (stop,) if isinstance(stop, str) else tuple(stop)
        offset, color, *opacity = (i / (len(stops) - 1), *stop) if isinstance(stop[0], str) else stop
        yield svg.element("stop", offset=offset, stop_color=color, stop_opacity=opacity[0] if opacity else None)


def linear(*stops, to=(0, 1)):
    """A gradient across the shape, downwards unless `to` says otherwise: (1, 0) is to the right.

    A stop is a colour, (colour, opacity), (offset, colour) or (offset, colour, opacity).
    """
    x1, y1 = max(0, -to[0]), max(0, -to[1])
    return svg.define("linearGradient", _stops(stops), x1=x1, y1=y1, x2=x1 + to[0], y2=y1 + to[1])


def radial(*stops, center=(0.5, 0.5), radius=0.5):
    """A gradient outwards from a point of the shape, given in fractions of its size."""
    return svg.define("radialGradient", _stops(stops), cx=center[0], cy=center[1], r=radius)


def pattern(width, height, *shapes, transform=None):
    """A fill that repeats a tile."""
    return svg.define(
        "pattern", shapes, width=width, height=height, patternUnits="userSpaceOnUse", patternTransform=transform
    )


def _filtered(shapes, margin, *steps):
    region = dict(x=-margin, y=-margin, width=1 + 2 * margin, height=1 + 2 * margin)
    return svg.element("g", shapes, filter=svg.define("filter", steps, color_interpolation_filters="sRGB", **region))


def _merge(*layers):
    return svg.element("feMerge", (svg.element("feMergeNode", **{"in": layer}) for layer in layers))


def blur(radius, *shapes):
    return _filtered(shapes, 1.5, svg.element("feGaussianBlur", stdDeviation=radius))


def glow(radius, *shapes):
    """The shapes in a halo of their own colour."""
    halo = svg.element("feGaussianBlur", stdDeviation=radius, result="halo")
    return _filtered(shapes, 1.5, halo, _merge("halo", "halo", "SourceGraphic"))


def aura(width, color, *shapes):
    """Not the shapes themselves, but the light of one colour that stands out around them."""
    grown = svg.element("feMorphology", **{"in": "SourceAlpha"}, operator="dilate", radius=width / 2, result="grown")
    soft = svg.element("feGaussianBlur", **{"in": "grown"}, stdDeviation=width / 3, result="soft")
    paint = svg.element("feFlood", flood_color=color, result="paint")
    tinted = svg.element("feComposite", **{"in": "paint"}, in2="soft", operator="in")
    return _filtered(shapes, 1.5, grown, soft, paint, tinted)


def silhouette(color, *shapes):
    """The shapes, all in one colour."""
    paint = svg.element("feFlood", flood_color=color, result="paint")
    return _filtered(
        shapes, 0.1, paint, svg.element("feComposite", **{"in": "paint"}, in2="SourceAlpha", operator="in")
    )


def outlined(*shapes, width=3, color=INK):
    """The shapes with one outline round them all, as figures, vehicles and items have."""
    body = svg.join(shapes)
    return svg.element("g", body, stroke=color, stroke_width=2 * width, stroke_linejoin="round") + body


def clip(region, *shapes):
    """What of the shapes lies inside the region, which is one or more plain shapes (not groups)."""
    return svg.element("g", shapes, clip_path=svg.define("clipPath", region))


def cut(holes, *shapes):
    """The shapes with the holes, which must be drawn black, cut out of them."""
    everything = dict(x=-8000, y=-8000, width=16000, height=16000)
    mask = svg.define(
        "mask", svg.element("rect", fill="white", **everything), holes, maskUnits="userSpaceOnUse", **everything
    )
    return svg.element("g", shapes, mask=mask)
