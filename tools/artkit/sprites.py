"""Declaring sprites, and the sheets that become their textures."""
import contextlib
from dataclasses import dataclass
from xml.parsers import expat

from cook import scripts

from . import packing, svg

GAP = 12  # Pixels between frames, so that neighbours do not bleed into each other when drawn small.


@dataclass
class Frame:
    """One picture: the part of the drawing that it shows, and the point that sits on its object's position."""

    box: tuple
    pivot: tuple
    body: str

    def cropped(self, left, top, width, height):
        """The same drawing through a smaller box, which is given in fractions of this one."""
        x, y, w, h = self.box
        return Frame((x + left * w, y + top * h, width * w, height * h), self.pivot, self.body)


@dataclass
class Sprite:
    """A key with its frames. A plain sprite has one."""

    key: str
    frames: list
    ppu: float
    resolution: float
    border: tuple

    def pixels(self, picture):
        return tuple(max(1, round(side * self.resolution)) for side in picture.box[2:])


class Sheet:
    """Sprites that share a texture. Its `pictures` and their `sizes` in pixels go by (key, frame index)."""

    def __init__(self, sprites):
        self.sprites = sprites
        self.pictures = {(s.key, i): picture for s in sprites for i, picture in enumerate(s.frames)}
        self.sizes = {(s.key, i): s.pixels(picture) for s in sprites for i, picture in enumerate(s.frames)}
        places = packing.pack(self.sizes, GAP)
        if not packing.fits(places):
            width, height = packing.extent(places)
            raise ValueError(
                f"the sheet of '{sprites[0].key}' is {width} x {height} pixels, and the limit "
                f"is {packing.MAX_SHEET_SIZE}: split it or lower its resolution"
            )


def document(pictures, places):
    """The SVG of a sheet that has each picture at the place of the same name."""
    return svg.document(*packing.extent(places), svg.join(viewport(pictures[name], *places[name]) for name in pictures))


def viewport(picture, x, y, width, height):
    return svg.element(
        "svg",
        picture.body,
        x=x,
        y=y,
        width=width,
        height=height,
        preserveAspectRatio="none",
        viewBox=" ".join(map(svg.number, picture.box)),
    )


_sheets = []
_open_sheets = []


def frame(box, *shapes, pivot=None):
    """One frame of a set. `box` is (width, height) or (x, y, width, height); `pivot` is a point of the drawing, and
    the middle of the box unless given."""
    x, y, width, height = box if len(box) == 4 else (0, 0, *box)
    if width <= 0 or height <= 0:
        raise ValueError(f"the box {box} is empty")
    body = svg.join(shapes)
    try:
        expat.ParserCreate().Parse(f"<g>{body}</g>", True)
    except expat.ExpatError as error:
        raise ValueError(f"the drawing is not well-formed SVG: {expat.ErrorString(error.code)}") from None
    return Frame((x, y, width, height), pivot or (x + width / 2, y + height / 2), body)


def sprite(key, box, *shapes, pivot=None, ppu=100, resolution=1, border=0):
    """Declares a sprite. `box` and `pivot` are as for `frame`.

    `ppu` is drawing units to a world unit. `resolution` is texture pixels to a drawing unit: raise it for what is seen
    enlarged. `border` is the nine-slice border: one width, or (left, top, right, bottom).
    """
    sprite_set(key, box, [shapes], pivot=pivot, ppu=ppu, resolution=resolution, border=border)


def sprite_set(key, box, drawings, pivot=None, ppu=100, resolution=1, border=0):
    """Declares `key#0`, `key#1` and so on. Each drawing is shapes in the common box, or a `frame` with its own."""
    frames = [drawing if isinstance(drawing, Frame) else frame(box, drawing, pivot=pivot) for drawing in drawings]
    if not frames or not key or any(character in key for character in "#\t\n"):
        raise ValueError(f"{key!r} needs at least one frame, and a key without '#'")
    declared = Sprite(key, frames, ppu, resolution, border if isinstance(border, tuple) else (border,) * 4)
    if _open_sheets:
        _open_sheets[-1].append(declared)
    else:
        _sheets.append(Sheet([declared]))


@contextlib.contextmanager
def sheet():
    """Sprites declared inside `with sheet():` share one texture, so they are drawn together in one call."""
    _open_sheets.append([])
    try:
        yield
    finally:
        sprites = _open_sheets.pop()
    if sprites:
        _sheets.append(Sheet(sprites))


def run_script(script):
    """The sheets that a drawing script declares. It may import the modules beside it."""
    _sheets.clear()
    scripts.run(script)
    return list(_sheets)
