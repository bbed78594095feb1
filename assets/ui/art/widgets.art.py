"""The plates, frames and lights that widgets are made of. They are white, and take their colour from the image."""
from artkit import *
from artkit.scenery import dice

FINE = 2  # Texture pixels to a layout unit, so that corners stay sharp on large screens.


def plate(key, radius, *details, fill=WHITE):
    """A rounded rectangle that stretches to any size."""
    side = 2 * radius + 24
    sprite(key, (side, side), rect(0, 0, side, side, fill, r=radius), details, border=radius + 8, resolution=FINE)


def outline(key, radius, width):
    plate(
        key,
        radius,
        rect(
            width / 2,
            width / 2,
            2 * radius + 24 - width,
            2 * radius + 24 - width,
            "none",
            r=radius - width / 2,
            stroke=WHITE,
            stroke_width=width,
        ),
        fill="none",
    )


def city():
    """Rooftops that come out of nothing towards the right, for the head of a panel."""
    rng = dice("panel")
    for left in range(0, 640, 40):
        top = 120 - rng.uniform(30, 70) - left * 0.06
        windows = [
            rect(left + x, y, 6, 9, BLACK)
            for x in (8, 18, 28)
            for y in range(round(top) + 12, 118, 18)
            if rng.random() < 0.5
        ]
        yield cut(windows, rect(left, top, 41, 120 - top, WHITE, opacity=left / 600 * (1 if left % 80 else 0.6)))


with sheet():
    # Lit from above. Only its middle stretches, so the shade runs down the whole of a panel.
    sprite(
        "UiPanel",
        (64, 64),
        rect(0, 0, 64, 64, linear((0.44, WHITE), (0.56, "#a9a5bd")), r=20),
        border=28,
        resolution=FINE,
    )
    plate("UiPlate", 12)
    outline("UiPanelOutline", 20, 2)
    outline("UiOutline", 12, 3)

    # What colours the head of a panel.
    sprite(
        "PanelWash",
        (64, 200),
        rect(0, 0, 64, 240, linear((WHITE, 1), (0.8, WHITE, 0), (1, WHITE, 0)), r=20),
        border=(24, 0, 24, 0),
    )
    sprite("PanelCity", (640, 120), city())

    # For words that stand askew. The clear rim keeps its slanting edges smooth.
    sprite(
        "UiStamp",
        (72, 72),
        rect(4, 4, 64, 64, WHITE, r=10),
        rect(11, 11, 50, 50, "none", r=5, stroke="#c4c4c4", stroke_width=3),
        border=24,
        resolution=FINE,
    )

    # A face that darkens a little towards its foot, standing on a lip in shadow.
    sprite(
        "UiButton",
        (64, 96),
        rect(0, 8, 64, 88, "#8c8c8c", r=16),
        rect(0, 0, 64, 88, linear(WHITE, "#e2e2e2"), r=16),
        border=(20, 20, 20, 28),
        resolution=FINE,
    )

    # Its borders shrink with the image, so its ends are round at any height.
    sprite("UiPill", (100, 96), rect(0, 0, 100, 96, WHITE, r=48), border=48, resolution=FINE)
    # An upright one that comes out of nothing. Only its middle stretches.
    sprite("UiPillFade", (28, 180), rect(0, 0, 28, 180, linear((WHITE, 1), (WHITE, 0)), r=14), border=(14, 14, 14, 14))

    sprite("UiCircle", (128, 128), circle(64, 64, 63.5, WHITE), resolution=FINE)
    sprite("UiRing", (128, 128), circle(64, 64, 57.5, "none", stroke=WHITE, stroke_width=12), resolution=FINE)
    sprite("UiRim", (128, 128), circle(64, 64, 61.5, "none", stroke=WHITE, stroke_width=3), resolution=FINE)
    sprite(
        "UiSpinner",
        (128, 128),
        circle(64, 64, 56, "none", stroke=WHITE, stroke_width=12, opacity=0.2),
        line("M64 8A56 56 0 0 1 120 64", WHITE, 12),
        resolution=FINE,
    )

    sprite("UiGlow", (128, 128), circle(64, 64, 64, radial((0, WHITE, 1), (0.45, WHITE, 0.35), (1, WHITE, 0))))
    sprite("UiShadow", (160, 160), blur(12, rect(32, 32, 96, 96, WHITE, r=20)), border=72)
    sprite("UiFadeUp", (16, 128), rect(0, 0, 16, 128, linear((WHITE, 0), (WHITE, 1))), border=(4, 0, 4, 0))
    sprite(
        "UiFadeRight", (128, 16), rect(0, 0, 128, 16, linear((WHITE, 1), (WHITE, 0), to=(1, 0))), border=(0, 4, 0, 4)
    )
