"""Fitting rectangles into a small sheet."""
import math

MAX_SHEET_SIZE = 4096
WIDTHS_TRIED = 24


def pack(sizes, gap):
    """A place (x, y, width, height) for each named size, at least `gap` apart, on the smallest sheet that is found."""
    tallest_first = sorted(sizes.items(), key=lambda item: (-item[1][1], -item[1][0]))
    narrowest = max(width for width, _ in sizes.values())
    widest = max(narrowest, min(MAX_SHEET_SIZE, 2 * math.sqrt(sum((w + gap) * (h + gap) for w, h in sizes.values()))))
    widths = (narrowest + (widest - narrowest) * i / WIDTHS_TRIED for i in range(WIDTHS_TRIED + 1))
    return min(
        (stack(tallest_first, width, gap) for width in widths),
        key=lambda places: (not fits(places), math.prod(extent(places))),
    )


def extent(places):
    """The size of the sheet that holds them."""
    return max(x + w for x, _, w, _ in places.values()), max(y + h for _, y, _, h in places.values())


def fits(places):
    return max(extent(places)) <= MAX_SHEET_SIZE


def stack(sizes, sheet_width, gap):
    """Slides each rectangle up from below, in the column where it gets highest."""
    places = {}
    outline = [(0, math.inf, 0)]  # The lower edge of all that is placed, as (left, right, y) from left to right.
    for name, (width, height) in sizes:
        y, x = min(
            (max(y for left, right, y in outline if left < x + width + gap and right > x), x)
            for x, _, _ in outline
            if x + width <= sheet_width
        )
        places[name] = (x, y, width, height)
        end = x + width + gap
        outline = [
            *(edge for edge in outline if edge[0] < x),
            (x, end, y + height + gap),
            *((max(left, end), right, y) for left, right, y in outline if right > end),
        ]
    return places
