"""What both homes have. Their rooms share one plan, so that the same tap points fit both."""
from artkit import *
from artkit.scenery import *

GROUND, FLOOR = 740, 730
GOLD = "#d9ac52"


def armory_door(x, y, color="#5d6684"):
    rivets = (circle(side * 56, top, 3.5, tint(color, 0.3)) for side in (-1, 1) for top in steps(-296, -10, 40))
    return at(
        x,
        y,
        rect(-84, -326, 168, 326, SURFACE_DARK, r=4),
        rect(-70, -312, 140, 312, linear(color, shade(color, 0.4))),
        rivets,
        rect(-34, -268, 68, 16, INK, r=4),
        rect(-30, -265, 34, 10, tint(color, 0.15), r=3),
        (rect(-76, top, 22, 34, shade(color, 0.5), r=4) for top in (-262, -90)),
        rect(
            -70, -52, 140, 26, pattern(36, 26, rect(0, 0, 36, 26, SURFACE_DARK), path("M0 26L18 0h18L18 26z", ORANGE))
        ),
        overhang(-70, -312, 140, 20),
        halo(0, -346, 90, RED, 0.6),
        rect(-15, -358, 30, 22, "#ff7a6a", r=9),
        line("M-8-358v22M8-358v22M-18-336h36", SURFACE_DARK, 3),
    )


def noticeboard(x, y, frame_color=WOOD):
    """A plan in the making: a street map, snapshots and string."""
    pins = ((-74, -44), (-12, -6), (70, -50), (84, 30), (-70, 34))
    snapshots = (
        at(
            a,
            b + 16,
            rect(-23, -20, 46, 52, CREAM),
            rect(-19, -16, 38, 34, color),
            circle(0, -3, 8, SURFACE_DARK),
            path("M-14 18a14 13 0 0 1 28 0z", SURFACE_DARK),
            rotate=a / 12,
        )
        for (a, b), color in zip(pins[:1] + pins[2:], (BLUE, ORANGE, TEAL, RED))
    )
    return at(
        x,
        y,
        rect(-126, -80, 264, 182, PANEL, opacity=0.3),
        rect(-132, -88, 264, 182, frame_color, r=4),
        rect(-122, -78, 244, 162, "#b98a5c"),
        rect(-46, -60, 92, 118, "#d9cfb4"),
        line("M-46-30h92M-46 22h92M-20-60v118M22-60v118", "#a89c84", 3),
        line("M4-60q-22 50 6 118", "#7fb6c9", 8),
        snapshots,
        line([*pins, pins[1]], ACTION, 2),
        (circle(a, b, 4, RED) for a, b in pins),
    )


def workstation(x, color=WOOD):
    return [desk(x, FLOOR + 40, 300, color), chair(x - 70, FLOOR + 66, SURFACE_LIGHT)]


def banknotes(x, y, count=3):
    return [
        [
            rect(x - 26 + 5 * (i % 2), y - 13 * (i + 1), 52, 13, "#6fb878", r=2, ink=2),
            rect(x - 6 + 5 * (i % 2), y - 13 * (i + 1) + 1, 12, 11, CREAM),
        ]
        for i in range(count)
    ]
