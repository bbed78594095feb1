"""The big shapes that the intro, the main menu and the concept art share."""
from artkit import *
from artkit.scenery import *

NIGHT = "#1a1433"
SUNSET = ("#150f36", "#56246e", "#e0486c", "#ffb05c")


def sun(x, y, radius):
    """Low and huge, with bands of haze across its lower half."""
    bands = [
        rect(x - radius, y + radius * (i * 0.15 - 0.42), 2 * radius, radius * (0.014 + i * 0.011), "#000000")
        for i in range(9)
    ]
    disc = circle(x, y, radius, linear((0, "#fff6c8"), (0.45, "#ffc65c"), (0.8, "#ff6a6a"), (1, "#ff4f8a")))
    return [halo(x, y, radius * 2.6, "#ff9a5c", 0.6), cut(bands, disc)]


def cable_height(share, top, low):
    """Of a cable that hangs between two towers, so far along from one to the other."""
    return low - (low - top) * (2 * share - 1) ** 2


@drawing
def span(left, width, top, deck, color=NIGHT, weight=1, hangers=18):
    """One span of the suspension bridge, with a tower at its left end."""
    low = deck - 26 * weight
    points = [(left + width * i / hangers, cable_height(i / hangers, top, low)) for i in range(hangers + 1)]
    yield (rect(x - weight, y, 2 * weight, deck - y, color) for x, y in points)
    yield line(f"M{left} {top}Q{left + width / 2} {2 * low - top} {left + width} {top}", color, 5 * weight)
    yield ([halo(x, y, 13 * weight, LAMP, 0.8), circle(x, y, 2.2 * weight, "#fff6dc")] for x, y in points[1:-1])


def tower(x, top, foot, color=NIGHT, weight=1):
    leg, gap = 11 * weight, 13 * weight
    beams = [rect(x - gap, top + (foot - top) * share, 2 * gap, 12 * weight, color) for share in (0, 0.17, 0.36, 0.58)]
    return [
        mirrored(
            x,
            poly(
                [
                    (x - gap - leg, top - 14 * weight),
                    (x - gap, top - 14 * weight),
                    (x - gap, foot),
                    (x - gap - leg * 1.5, foot),
                ],
                color,
            ),
        ),
        beams,
        halo(x, top - 16 * weight, 20 * weight, "#ff5a5a", 0.9),
    ]


def bridge(left, width, top, deck, foot, color=NIGHT):
    """Two towers, with half a span beyond each."""
    reach = rect(left - width / 2, 0, 2 * width, foot, WHITE)
    return [
        clip(
            reach,
            [span(left + i * width, width, top, deck, color) for i in (-1, 0, 1)],
            rect(0, deck, 4 * width, 13, color),
        ),
        tower(left, top, foot, color),
        tower(left + width, top, foot, color),
    ]


def helicopter(x, y, scale=1, rotate=0, color=NIGHT):
    """It faces left."""
    return at(
        x,
        y,
        ellipse(0, -52, 170, 7, color, opacity=0.35),
        rect(-110, -54, 200, 4, color),
        rect(-5, -54, 10, 24, color),
        path("M-78 6Q-70-32-14-34H30L62-14 178-20 196-52H208L202 4 176-4 56 16Q36 34-30 32-78 30-78 6Z", color),
        path("M-68 2Q-60-22-26-25V2Z", "#9fe8e0", opacity=0.8),
        rect(-18, -24, 30, 24, "#9fe8e0", r=4, opacity=0.5),
        circle(200, -26, 26, color, opacity=0.3),
        line("M-62 44Q-58 50-46 50H46M-30 30V50M20 30V50", color, 5),
        halo(196, -54, 18, "#ff5a5a", 1),
        halo(-48, 32, 40, WHITE, 1),
        scale=scale,
        rotate=rotate,
    )


def beam(source, left, right, color="#e6f4ff", strength=0.4):
    """A searchlight from one point down to the line between two others."""
    return blur(4, poly([source, left, right], linear((color, strength), (color, strength * 0.15))))


def birds(x, y, count=5, color=NIGHT):
    rng = dice("birds", x, y)
    return [
        at(
            x + rng.uniform(-130, 130),
            y + rng.uniform(-50, 50),
            line("M-14-3Q-6-8 0 1Q6-8 14-3", color, 2.6),
            scale=rng.uniform(0.6, 1.2),
            rotate=rng.uniform(-15, 15),
        )
        for _ in range(count)
    ]
