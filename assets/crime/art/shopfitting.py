"""What the stores that can be robbed have in common: a lit room that is seen through its glass front."""
from artkit import *
from artkit.scenery import *

FRAME = "#211e33"


def lit_room(x, y, width, height, wall, floor, *furniture):
    """The inside of a shop, whose floor is the bottom fifth of the opening."""
    opening = rect(x, y, width, height, WHITE)
    floor_top = y + height * 0.8
    tubes = [
        [halo(left + 60, y + 22, 130, WHITE, 0.5), rect(left, y + 12, 120, 9, WHITE, r=4)]
        for left in steps(x + 50, x + width - 100, 230)
    ]
    return clip(
        opening,
        rect(x, y, width, height, linear(tint(wall, 0.7), wall)),
        rect(x, floor_top, width, height, linear(shade(floor, 0.15), tint(floor))),
        rect(x, floor_top - 8, width, 8, shade(wall, 0.35)),
        furniture,
        tubes,
    )


def glazing(x, y, width, height, panes, frame=FRAME):
    """The glass and its frame, which go in front of whoever is inside."""
    pane = width / panes
    return [
        [glint(x + i * pane, y, pane, height, 0.13) for i in range(panes)],
        [rect(x + i * pane - 4, y, 8, height, frame) for i in range(1, panes)],
        rect(x, y, width, height, "none", stroke=frame, stroke_width=14),
        rect(x - 16, y + height, width + 32, 14, tint(frame, 0.25)),
    ]


def gondola(x, y, width, color=STEEL):
    """A low, free-standing run of shelves."""
    return [
        shadow(x, y, width * 1.1, 0.3),
        rect(x - width / 2, y - 118, width, 118, shade(color, 0.3)),
        [shelf(x - width / 2, y - rise, width, 34, color=tint(color, 0.4)) for rise in (10, 62, 116)],
    ]


def notice(x, y, words, color, size=22, turn=0):
    width = len(words) * size * 0.66 + 26
    return at(
        x,
        y,
        rect(-width / 2, -size, width, size * 1.6, color, r=5),
        text(0, size * 0.14, words, size, TEXT),
        rotate=turn,
    )


def bunting(x1, y1, x2, y2, sag=40, colors=(RED, CREAM, BLUE, YELLOW)):
    count = int((x2 - x1) / 38)
    hooks = [
        (x1 + (x2 - x1) * i / count, y1 + (y2 - y1) * i / count + sag * 4 * (i / count) * (1 - i / count))
        for i in range(count + 1)
    ]
    flags = [
        poly([(ax + 3, ay), (bx - 3, by), ((ax + bx) / 2, (ay + by) / 2 + 38)], colors[i % len(colors)])
        for i, ((ax, ay), (bx, by)) in enumerate(zip(hooks, hooks[1:]))
    ]
    return [line(hooks, INK, 2), flags]
