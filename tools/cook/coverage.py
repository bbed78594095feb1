"""Finding out which part of each picture on a sheet has anything in it, and whether that can be seen through."""
import math
import struct
import zlib
from dataclasses import dataclass

# Python is slow at pixels, so it looks at a copy that is so many times smaller each way.
SHRINK = 4
# In pixels. Filtering spreads an edge into the clear ones beside it.
MARGIN = 4
# The rasterizer's rounding leaves the rim of an opaque picture a little short of 255.
OPAQUE_ALPHA = 250

PNG_HEADER = struct.Struct(">16xIIxB")
PNG_CHUNK = struct.Struct(">I4s")
PNG_SIGNATURE_SIZE, PNG_CHECKSUM_SIZE, PNG_WITH_ALPHA = 8, 4, 6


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
    lines = [line[x : x + columns] for line in alpha[y : y + rows]]
    used = [i for i, line in enumerate(lines) if any(line)]
    if not used:
        return Coverage((0, 0, 1, 1), False)
    first = min(columns - len(line.lstrip(b"\0")) for line in lines)
    last = max(len(line.rstrip(b"\0")) for line in lines)
    left, width = enlarged(first / columns, last / columns, size[0])
    top, height = enlarged(used[0] / rows, (used[-1] + 1) / rows, size[1])
    return Coverage((left, top, width, height), min(map(min, lines)) >= OPAQUE_ALPHA)


def enlarged(start, end, side):
    """From fractions of a side to a first pixel and a count, with the margin."""
    first = max(math.floor(start * side) - MARGIN, 0)
    return first, min(math.ceil(end * side) + MARGIN, side) - first


def read_alpha(png):
    """The alpha channel of a PNG file as rsvg-convert writes them, row by row."""
    width, height, color_type = PNG_HEADER.unpack_from(png)
    if color_type != PNG_WITH_ALPHA:
        return [b"\xff" * width] * height
    data = zlib.decompress(b"".join(chunks(png, b"IDAT")))
    stride = 1 + 4 * width
    rows = [bytes(width)]
    for start in range(0, len(data), stride):
        rows.append(unfiltered(data[start], data[start + 4 : start + stride : 4], rows[-1]))
    return rows[1:]


def chunks(png, wanted):
    position = PNG_SIGNATURE_SIZE
    while position < len(png):
        length, kind = PNG_CHUNK.unpack_from(png, position)
        position += PNG_CHUNK.size
        if kind == wanted:
            yield png[position : position + length]
        position += length + PNG_CHECKSUM_SIZE


def paeth(left, above, corner):
    to_left, to_above, to_corner = abs(above - corner), abs(left - corner), abs(left + above - 2 * corner)
    return left if to_left <= min(to_above, to_corner) else above if to_above <= to_corner else corner


# A row is stored as its differences from a guess, and begins with the number of the way of guessing.
GUESSES = (
    lambda left, above, corner: 0,
    lambda left, above, corner: left,
    lambda left, above, corner: above,
    lambda left, above, corner: (left + above) // 2,
    paeth,
)


def unfiltered(method, differences, row_above):
    guess, row = GUESSES[method], bytearray()
    left = corner = 0
    for difference, above in zip(differences, row_above):
        left, corner = (difference + guess(left, above, corner)) & 255, above
        row.append(left)
    return bytes(row)
