"""Stones and their settings, for the jeweller's window and its cases."""
from artkit import *

GOLD = "#e8bd55"
VELVET = "#3a1d4d"
STONES = ("#9be8ff", "#ff6f8f", "#6fe8a8", "#c9a0ff")


def gem(x, y, size, color=STONES[0]):
    return at(
        x,
        y,
        poly([(-10, -3), (-6, -8), (6, -8), (10, -3), (0, 9)], color),
        poly([(-10, -3), (10, -3), (0, 9)], shade(color, 0.2)),
        poly([(-4, -3), (4, -3), (0, 9)], tint(color, 0.4)),
        poly([(-4, -3), (0, -8), (4, -3)], WHITE),
        scale=size / 20,
    )


def sparkle(x, y, size):
    return star(x, y, size, size / 6, WHITE, tips=4)


def bust(x, y, scale=1, color=STONES[0]):
    """A velvet neck wearing a necklace, standing on (x, y)."""
    return at(
        x,
        y,
        path(
            "M-12 -78H12V-60Q36 -54 38 -40Q22 -20 16 0H-16Q-22 -20 -38 -40Q-36 -54 -12 -60Z",
            linear(tint(VELVET, 0.15), VELVET, to=(1, 0)),
        ),
        line("M-15 -59Q-14 -32 0 -30Q14 -32 15 -59", GOLD, 3),
        gem(0, -24, 15, color),
        sparkle(9, -30, 7),
        scale=scale,
    )


def ring(x, y, scale=1, color=STONES[0]):
    """A ring in its box."""
    return at(
        x,
        y,
        rect(-17, -44, 34, 32, shade(ACTION, 0.4), r=6),
        circle(0, -18, 9, "none", stroke=GOLD, stroke_width=4),
        rect(-18, -15, 36, 15, ACTION, r=4),
        gem(0, -31, 15, color),
        scale=scale,
    )


def display(x, y, width, scale=1):
    """A row of pieces standing on y."""
    count = int(width / (78 * scale))
    return [
        (ring if i % 2 else bust)(x + (i + 0.5) * width / count, y, scale, STONES[i % len(STONES)])
        for i in range(count)
    ]
