"""The game's name."""
from landmarks import *

NAME, SIZE, BASELINE, MIDDLE = "BRACKENFOLD", 150, 190, 640
FACE = linear((0.12, "#ffffff"), (0.46, "#ffe3a3"), (0.47, "#ff9a4a"), (0.85, "#ff4f6a"))


def name(fill, dx=0, dy=0, **style):
    return text(MIDDLE + dx, BASELINE + dy, NAME, SIZE, fill, spacing=1, stroke_linejoin="round", **style)


def frond():
    """A leaf of bracken, which underlines the name."""
    leaflets = [
        at(x, 0, mirrored(0, path("M0 0Q22-2 34 26 8 22 0 0Z", NEON)), rotate=-90, scale=0.85 - 0.72 * x / 470)
        for x in steps(0, 470, 19)
    ]
    return [rect(0, -2, 530, 4, NEON, r=2), leaflets]


depth = [name("#8c1030", step * 0.6, step) for step in range(14, 0, -1)]
underline = mirrored(MIDDLE, at(MIDDLE + 30, BASELINE + 58, frond())), star(MIDDLE, BASELINE + 58, 22, 8, WHITE, tips=4)
sprite(
    "GameTitle",
    (0, 30, 1280, 280),
    group(
        blur(16, name(PANEL, 4, 14, stroke=PANEL, stroke_width=30, opacity=0.55)),
        outlined(depth, name(INK), width=7),
        name(FACE, stroke=INK, stroke_width=5),
        outlined(underline, width=3),
        transform=f"translate({BASELINE * 0.14} 0) skewX(-8)",
    ),
    resolution=1.4,
)
