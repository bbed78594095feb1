"""Writing SVG elements, and gathering the definitions (gradients, filters, clips) that a drawing refers to."""
import hashlib
import math
import re
from xml.sax.saxutils import quoteattr

_PAINT = re.compile(r"none|white|black|#([0-9a-fA-F]{3}|[0-9a-fA-F]{6}|[0-9a-fA-F]{8})|url\(#[\w-]+\)|rgba?\(.+\)")
_REFERENCE = re.compile(r"url\(#(d[0-9a-f]{10})\)")
_definitions = {}


def number(value):
    if not math.isfinite(value):
        raise ValueError(f"{value} is not a usable number")
    return f"{value:.3f}".rstrip("0").rstrip(".")


def join(shapes):
    """The markup of shapes nested in any lists or generators. None and False are skipped, for optional parts."""
    if isinstance(shapes, str):
        return shapes
    return "".join(map(join, shapes)) if shapes else ""


def _attribute(name, value):
    if name in ("fill", "stroke", "stop_color") and not _PAINT.fullmatch(str(value)):
        raise ValueError(f"{value!r} is not a colour, a gradient or a pattern")
    text = number(value) if isinstance(value, (int, float)) else value
    return f" {name.replace('_', '-')}={quoteattr(text)}"


def element(tag, *children, **attributes):
    """An element. `stroke_width` is written as `stroke-width`, and attributes that are None are left out."""
    head = tag + "".join(_attribute(name, value) for name, value in attributes.items() if value is not None)
    body = join(children)
    return f"<{head}>{body}</{tag}>" if body else f"<{head}/>"


def define(tag, *children, **attributes):
    """The reference to a definition. It is named after its content, so equal drawings give equal documents."""
    body = join(children)
    name = "d" + hashlib.sha256(element(tag, body, **attributes).encode()).hexdigest()[:10]
    _definitions[name] = element(tag, body, id=name, **attributes)
    return f"url(#{name})"


def document(width, height, body):
    used = {}
    pending = _REFERENCE.findall(body)
    while pending:
        name = pending.pop()
        if name not in used:
            used[name] = _definitions[name]
            pending += _REFERENCE.findall(used[name])
    return element(
        "svg", element("defs", used.values()), body, xmlns="http://www.w3.org/2000/svg", width=width, height=height
    )
