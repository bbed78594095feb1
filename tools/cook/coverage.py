"""Finding out which part of each picture on a sheet has anything in it, and whether that can be seen through."""
import math
from dataclasses import dataclass

import numpy as np
from PIL import Image

# Drawing takes time, so this looks at a copy that is so many times smaller each way.
SHRINK = 4
# In pixels. Filtering spreads an edge into the clear ones beside it.
MARGIN = 4
# The rasterizer's rounding leaves the rim of an opaque picture a little short of 255.
OPAQUE_ALPHA = 250


@dataclass(frozen=True)
class Coverage:
    """`part` is (x, y, width, height) in the picture's pixels, from its top left corner. Outside it all is clear."""

    part: tuple
    is_opaque: bool


def shrunk(size):
    return tuple(math.ceil(side / SHRINK) for side in size)


def survey(alpha, place, size):
    """The coverage of a picture of that size, whose shrunk copy lies at `place` in the rows of `alpha`."""
    x, y, columns, rows = place
    pixels = alpha[y : y + rows, x : x + columns]
    if not pixels.any():
        return Coverage((0, 0, 1, 1), False)
    across, down = np.flatnonzero(pixels.any(axis=0)), np.flatnonzero(pixels.any(axis=1))
    left, width = enlarged(across[0] / columns, (across[-1] + 1) / columns, size[0])
    top, height = enlarged(down[0] / rows, (down[-1] + 1) / rows, size[1])
    return Coverage((left, top, width, height), bool(pixels.min() >= OPAQUE_ALPHA))


def enlarged(start, end, side):
    """From fractions of a side to a first pixel and a count, with the margin."""
    first = max(math.floor(start * side) - MARGIN, 0)
    return first, min(math.ceil(end * side) + MARGIN, side) - first


def read_alpha(file):
    with Image.open(file) as picture:
        return np.asarray(picture.convert("RGBA").getchannel("A"))
