"""Renders the sprites of drawing scripts to one contact sheet, without the game."""
import argparse
import fnmatch
import subprocess

from . import svg
from .palette import QUIET, SURFACE
from .shapes import BODY, circle, rect, text
from .sprites import run_script, viewport

WIDTH = 1800
MARGIN = 10
CAPTION = 22
MIN_CELL = 90


def named_frames(scripts, only):
    for sprite in (sprite for script in scripts for sheet in run_script(script) for sprite in sheet.sprites):
        if fnmatch.fnmatch(sprite.key, only):
            for i, picture in enumerate(sprite.frames):
                yield (f"#{i}" if i else sprite.key), picture


def contact_sheet(frames, zoom, background):
    cells = []
    x, y, row_height = MARGIN, MARGIN, 0
    for name, picture in frames:
        left, top, width, height = picture.box
        scale = min(zoom, (WIDTH - 2 * MARGIN) / width)
        width, height = width * scale, height * scale
        cell = max(width, min(MIN_CELL * 2, 7 * len(name)))
        if x > MARGIN and x + cell > WIDTH - MARGIN:
            x, y, row_height = MARGIN, y + row_height + CAPTION + MARGIN, 0
        cells += [
            rect(x, y, width, height, "#ffffff", opacity=0.05),
            viewport(picture, x, y, width, height),
            circle(x + (picture.pivot[0] - left) * scale, y + (picture.pivot[1] - top) * scale, 2, "#ff00ff"),
            text(x, y + height + 15, name, 13, QUIET, anchor="start", font=BODY),
        ]
        x, row_height = x + cell + MARGIN, max(row_height, height)
    height = round(y + row_height + CAPTION + MARGIN)
    return svg.document(WIDTH, height, svg.join([rect(0, 0, WIDTH, height, background), cells]))


def main():
    parser = argparse.ArgumentParser(prog="preview-art", description=__doc__)
    parser.add_argument("scripts", nargs="+", metavar="SCRIPT.art.py")
    parser.add_argument("-o", "--out", default="preview.png")
    parser.add_argument("--only", default="*", help="a pattern of the keys to show, such as 'Hair*'")
    parser.add_argument("--zoom", type=float, default=1)
    parser.add_argument("--background", default=SURFACE)
    options = parser.parse_args()
    document = contact_sheet(named_frames(options.scripts, options.only), options.zoom, options.background)
    subprocess.run(["rsvg-convert", "--output", options.out], input=document.encode(), check=True)
