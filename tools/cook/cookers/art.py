"""Sprites: `*.art.py` drawing scripts over artkit, and plain `*.svg` files, which are named after the file.

Only the part of a frame that has anything in it is kept. An entry's `frames` are, for each frame: that part's rectangle
on the sheet in pixels (x, y from the top, width, height); the frame's size in drawing units; its pivot, and the lower
left and upper right corners of the part, as fractions from the bottom left; and 1 if it is opaque.
"""
import os
import subprocess
from pathlib import Path
from xml.parsers import expat

from PIL import Image

from artkit import packing, sprites, svg

from .. import cache, coverage, scripts
from ..model import ROOT, CookError, Entry, Job, sources

DEFAULT_PPU = 100
# A filter or a group takes a surface as large as the whole sheet. Kept for the next one, and not given back to the system
# each time, it spares a third of the work.
KEEP_MEMORY = {"MALLOC_MMAP_MAX_": "0", "MALLOC_TRIM_THRESHOLD_": str(2**30)}


def rasterize(source, document):
    def make(target):
        command = ["rsvg-convert", "--output", target]
        result = subprocess.run(command, input=document.encode(), capture_output=True, env=os.environ | KEEP_MEMORY)
        if result.returncode != 0:
            raise CookError(source, 1, result.stderr.decode().strip())

    return cache.file(document, ".png", make)


def numbers(values):
    return ",".join(f"{value:.6g}" for value in values)


def entry(key, file, sheet_size, frames, ppu=DEFAULT_PPU, border=(0, 0, 0, 0)):
    return Entry(
        "sprite",
        key,
        file,
        {
            "sheet": numbers(sheet_size),
            "ppu": svg.number(ppu),
            "border": numbers(border),
            "frames": ";".join(map(numbers, frames)),
        },
    )


def coverages(source, sheet):
    places = packing.pack({name: coverage.shrunk(size) for name, size in sheet.sizes.items()}, gap=1)
    alpha = coverage.read_alpha(cache.path(rasterize(source, sprites.document(sheet.pictures, places))))
    found = {name: coverage.survey(alpha, places[name], size) for name, size in sheet.sizes.items()}
    # A nine-slice border is measured from the edge of the whole frame.
    sliced = {sprite.key for sprite in sheet.sprites if any(sprite.border)}
    return found | {
        name: coverage.Coverage((0, 0, *size), False) for name, size in sheet.sizes.items() if name[0] in sliced
    }


def in_fractions(part, size):
    return tuple(value / side for value, side in zip(part, size * 2))


def frame_numbers(picture, place, kept, is_opaque):
    x, y, width, height = picture.box
    pivot = (picture.pivot[0] - x) / width, 1 - (picture.pivot[1] - y) / height
    left, top, across, down = kept
    return *place, width, height, *pivot, left, round(1 - top - down, 9), left + across, 1 - top, is_opaque


def sheet_entries(source, sheet):
    covered = coverages(source, sheet)
    kept = {name: in_fractions(covered[name].part, size) for name, size in sheet.sizes.items()}
    places = packing.pack({name: found.part[2:] for name, found in covered.items()}, sprites.GAP)
    cropped = {name: picture.cropped(*kept[name]) for name, picture in sheet.pictures.items()}
    file = rasterize(source, sprites.document(cropped, places))
    for sprite in sheet.sprites:
        names = [(sprite.key, i) for i in range(len(sprite.frames))]
        frames = [
            frame_numbers(sheet.pictures[name], places[name], kept[name], covered[name].is_opaque) for name in names
        ]
        yield entry(sprite.key, file, packing.extent(places), frames, sprite.ppu, sprite.border)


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
    with Image.open(cache.path(file)) as picture:
        size = picture.size
    return [entry(source.stem, file, size, [(0, 0, *size, *size, 0.5, 0.5, 0, 0, 1, 1, False)])]


def jobs():
    kit = [*sorted((ROOT / "tools" / "artkit").rglob("*.py")), Path(coverage.__file__)]
    for source in sources("*.art.py"):
        yield Job(source, cook_script, kit + scripts.modules_beside(source))
    yield from (Job(source, cook_svg) for source in sources("*.svg"))
