"""The basic shapes. Each takes any SVG attribute as a keyword (`opacity=.5`), and `ink=3` for an outline."""
import functools
import math
from xml.sax.saxutils import escape

from . import svg
from .palette import INK, TEXT

__all__ = [
    "rect",
    "circle",
    "ellipse",
    "poly",
    "path",
    "line",
    "star",
    "text",
    "group",
    "at",
    "mirrored",
    "TITLE",
    "drawing",
    "BODY",
]

TITLE, BODY = "League Spartan", "Lato"


def _shape(tag, *children, ink=None, opacity=None, **attributes):
    outline = dict(stroke=INK, stroke_width=ink, stroke_linejoin="round", stroke_linecap="round") if ink else {}
    style = outline | attributes
    # What has both a fill and a stroke fades as a whole, for which the renderer takes a layer as large as the sheet.
    if tag == "g" or ("stroke" in style and style["fill"] != "none"):
        fading = dict(opacity=opacity)
    else:
        fading = dict(fill_opacity=opacity, stroke_opacity=opacity)
    return svg.element(tag, children, **(fading | style))


def _points(points):
    return " ".join(f"{svg.number(x)},{svg.number(y)}" for x, y in points)


def rect(x, y, width, height, fill, r=None, **style):
    return _shape("rect", x=x, y=y, width=width, height=height, rx=r, fill=fill, **style)


def circle(x, y, radius, fill, **style):
    return _shape("circle", cx=x, cy=y, r=radius, fill=fill, **style)


def ellipse(x, y, radius_x, radius_y, fill, **style):
    return _shape("ellipse", cx=x, cy=y, rx=radius_x, ry=radius_y, fill=fill, **style)


def poly(points, fill, **style):
    return _shape("polygon", points=_points(points), fill=fill, **style)


def path(data, fill="none", **style):
    return _shape("path", d=data, fill=fill, **style)


def line(route, color, width=2, **style):
    """A stroke with round ends, through a list of points or along path data."""
    ends = dict(stroke_linecap="round", stroke_linejoin="round")
    return path(
        route if isinstance(route, str) else "M" + _points(route), stroke=color, stroke_width=width, **(ends | style)
    )


def star(x, y, outer, inner, fill, tips=5, **style):
    corners = ((math.pi * i / tips, inner if i % 2 else outer) for i in range(2 * tips))
    return poly([(x + r * math.sin(angle), y - r * math.cos(angle)) for angle, r in corners], fill, **style)


def text(x, y, words, size, fill=TEXT, anchor="middle", font=TITLE, weight="bold", spacing=None, **style):
    """Painted lettering with its baseline at y. Only for proper names: what the player must read is localized."""
    return _shape(
        "text",
        escape(str(words)),
        x=x,
        y=y,
        fill=fill,
        font_family=font,
        font_size=size,
        font_weight=weight,
        text_anchor=anchor,
        letter_spacing=spacing,
        paint_order="stroke",
        **style,
    )


def group(*shapes, **style):
    return _shape("g", shapes, **style)


def at(x, y, *shapes, scale=1, rotate=0, flip=False, **style):
    """The shapes with their origin moved to (x, y). `scale` is a number or a pair; `rotate` is clockwise degrees."""
    scale_x, scale_y = scale if isinstance(scale, tuple) else (scale, scale)
    values = map(svg.number, (x, y, rotate, -scale_x if flip else scale_x, scale_y))
    return group(shapes, transform="translate({} {}) rotate({}) scale({} {})".format(*values), **style)


def mirrored(axis, *shapes):
    """The shapes, and their reflection in the vertical line x = axis."""
    body = svg.join(shapes)
    return body + at(2 * axis, 0, body, flip=True)


def drawing(generator):
    """Lets a function yield its shapes one by one, and still return a drawing that can be used more than once."""
    return functools.wraps(generator)(lambda *arguments, **options: svg.join(generator(*arguments, **options)))
