"""Sprites: `*.art.py` drawing scripts over artkit, and plain `*.svg` files, which are named after the file.

An entry's `frames` are, for each frame: its rectangle on the sheet in pixels (x, y from the top, width, height), its
size in drawing units, and its pivot as fractions from the bottom left.
"""
import struct
import subprocess
from xml.parsers import expat

from artkit import sprites, svg

from .. import cache, scripts
from ..model import ROOT, CookError, Entry, Job, sources

DEFAULT_PPU = 100
PNG_SIZE = struct.Struct(">16xII")


def rasterize(source, document):
    def make(target):
        result = subprocess.run(["rsvg-convert", "--output", target], input=document.encode(), capture_output=True)
        if result.returncode != 0:
            raise CookError(source, 1, result.stderr.decode().strip())

    return cache.file(document, ".png", make)


def numbers(values):
    return ",".join(f"{value:.6g}" for value in values)


def entry(key, file, sheet_size, frames, ppu=DEFAULT_PPU, border=(0, 0, 0, 0)):
    return Entry("sprite", key, file, {"sheet": numbers(sheet_size), "ppu": svg.number(ppu), "border": numbers(border),
                                       "frames": ";".join(map(numbers, frames))})


def sheet_entries(source, sheet):
    file = rasterize(source, sheet.document())
    for sprite in sheet.sprites:
        frames = []
        for i, picture in enumerate(sprite.frames):
            x, y, width, height = picture.box
            pivot = (picture.pivot[0] - x) / width, 1 - (picture.pivot[1] - y) / height
            frames.append((*sheet.places[sprite.key, i], width, height, *pivot))
        yield entry(sprite.key, file, (sheet.width, sheet.height), frames, sprite.ppu, sprite.border)


def cook_script(source):
    try:
        sheets = sprites.run_script(source)
    except Exception as error:
        raise scripts.blame(source, error) from None
    return [made for sheet in sheets for made in sheet_entries(source, sheet)]


def cook_svg(source):
    document = source.read_text(encoding="utf-8")
    try:
        expat.ParserCreate().Parse(document, True)
    except expat.ExpatError as error:
        raise CookError(source, error.lineno, expat.ErrorString(error.code)) from None
    file = rasterize(source, document)
    size = PNG_SIZE.unpack_from(cache.path(file).read_bytes())
    return [entry(source.stem, file, size, [(0, 0, *size, *size, 0.5, 0.5)])]


def jobs():
    kit = sorted((ROOT / "tools" / "artkit").rglob("*.py"))
    for source in sources("*.art.py"):
        yield Job(source, cook_script, kit + scripts.modules_beside(source))
    yield from (Job(source, cook_svg) for source in sources("*.svg"))
