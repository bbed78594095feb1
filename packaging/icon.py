#!/usr/bin/python3
"""Draws the program's icon, a frond of bracken before the setting sun: packaging/icon.py PIXELS FILE.png [whole]

Phones cut icons into a shape of their own, and want a whole square.
"""
import subprocess
import sys
from pathlib import Path

ROOT = Path(__file__).parent.parent
sys.path += [str(ROOT / "tools"), str(ROOT / "assets/launch/art")]

from artkit import *
from artkit import svg
from landmarks import NIGHT, SUNSET, sun

SIZE, MIDDLE = 512, 256


def frond():
    """It grows upwards from the origin."""
    leaflets = [
        at(0, -y, mirrored(0, path("M0 0C48 2 104-22 146-78C84-62 28-42 0-26Z", NIGHT)), scale=1.04 - y / 400)
        for y in range(84, 380, 42)
    ]
    return [path("M-9 0L-4-400Q0-430 4-400L9 0Z", NIGHT), leaflets]


def towers():
    heights = [(0, 70), (46, 118), (92, 84), (138, 40), (328, 52), (374, 92), (420, 134), (466, 80)]
    return [rect(x, SIZE - height - 40, 47, height + 40, NIGHT) for x, height in heights]


pixels, target, *shape = sys.argv[1:]
plate = rect(0, 0, SIZE, SIZE, WHITE) if shape else rect(16, 16, 480, 480, WHITE, r=104)
picture = clip(
    plate,
    rect(0, 0, SIZE, SIZE, linear((0, SUNSET[0]), (0.4, SUNSET[1]), (0.75, SUNSET[2]), (1, SUNSET[3]))),
    sun(MIDDLE, 250, 172),
    towers(),
    at(MIDDLE, 500, frond()),
)

document = svg.document(SIZE, SIZE, svg.join(picture))
subprocess.run(["rsvg-convert", "--width", pixels, "--output", target], input=document.encode(), check=True)
