"""Shipping containers and the cranes that move them."""
from artkit import *
from artkit.scenery import *

# The blue, the green and the yellow one, and the shipping line of each.
LIVERIES = (("#3f7ad0", "NORTHWAKE"), ("#3fa258", "EVERTIDE"), ("#e6b414", "SOLARA"))
RUST = "#8a4a2c"
DULL = ("#a8484c", "#3f7f86", "#b0733c", "#4a5a9c", "#7a7298", "#6f4a86")

# A container seen from its end, with the origin in the middle of its foot.
END_WIDTH, END_HEIGHT, POST = 920, 800, 40
DOOR_WIDTH, DOOR_HEIGHT = END_WIDTH / 2 - POST, END_HEIGHT - 2 * POST


def container_side(x, y, width, height, color, name=None, ink=None):
    """From the side, with (x, y) its lower left corner."""
    rib, rail = height / 9, height / 15
    top = y - height
    return [
        rect(x, top, width, height, linear(tint(color, 0.08), shade(color, 0.22)), ink=ink),
        [
            [
                rect(left, top, rib * 0.36, height, shade(color, 0.5), opacity=0.5),
                rect(left + rib * 0.36, top, rib * 0.12, height, tint(color, 0.4), opacity=0.4),
            ]
            for left in steps(x + rib, x + width - rib, rib)
        ],
        rect(x, top, width, rail, tint(color, 0.2)),
        rect(x, y - rail, width, rail, shade(color, 0.45)),
        [rect(left, top, rail, height, shade(color, 0.2)) for left in (x, x + width - rail)],
        name and text(x + width / 2, y - height * 0.4, name, height * 0.24, CREAM, spacing=height * 0.02, opacity=0.92),
    ]


def stack(x, y, width, height, columns, haze=0, seed=0):
    """Containers piled so many high in each column."""
    rng = dice("stack", seed)
    return [
        container_side(
            x + column * (width + 3), y - row * (height + 1), width, height, mix(rng.choice(DULL), "#3a2c5c", haze)
        )
        for column, rows in enumerate(columns)
        for row in range(rows)
    ]


def locking_bar(x, color):
    metal = mix(color, "#d8d6e6", 0.75)
    return [
        rect(x - 2, -DOOR_HEIGHT + 8, 18, DOOR_HEIGHT - 16, shade(color, 0.6), opacity=0.45),
        rect(
            x - 7, -DOOR_HEIGHT + 6, 14, DOOR_HEIGHT - 12, linear(tint(metal, 0.4), shade(metal, 0.35), to=(1, 0)), r=5
        ),
        [rect(x - 18, y, 36, 22, shade(metal, 0.3), r=5) for y in (-700, -540, -170, -42)],
        line(f"M{x} -270h-70", INK, 18),
        line(f"M{x} -270h-70", metal, 11),
    ]


def door_leaf(color, right):
    """A closed door, with the origin at the foot of its hinges."""
    panels = [
        [
            rect(34, y, DOOR_WIDTH - 62, 96, shade(color, 0.2), r=12),
            rect(34, y, DOOR_WIDTH - 62, 14, shade(color, 0.42), r=7),
            rect(40, y + 92, DOOR_WIDTH - 74, 6, tint(color, 0.3), r=3),
        ]
        for y in range(-680, -100, 134)
    ]
    rust = [
        rect(x, y, width, length, linear((0, RUST, 0.55), (1, RUST, 0)), r=4)
        for x, y, width, length in ((22, -600, 16, 130), (236, -716, 22, 170 if right else 90), (24, -130, 20, 110))
    ]
    return at(
        0,
        0,
        rect(0, -DOOR_HEIGHT, DOOR_WIDTH, DOOR_HEIGHT, linear(tint(color, 0.14), shade(color, 0.2)), ink=4),
        panels,
        rust,
        locking_bar(170, color),
        locking_bar(340, color),
        [rect(0, y, 56, 30, shade(color, 0.5), r=5) for y in (-640, -380, -140)],
        flip=right,
    )


def door_markings(name, right):
    if right:
        return [
            rect(-150, -668, 112, 74, CREAM, r=4),
            [rect(-140, -654 + 17 * i, 92 - 22 * (i % 2), 7, INK) for i in range(3)],
        ]
    return [at(255, -500, rect(-34, -34, 68, 68, ORANGE, r=5, ink=4), rotate=45), text(255, -482, name[0], 50, INK)]


def door(livery, right):
    color, name = livery
    return [door_leaf(color, right), door_markings(name, right)]


def end_frame(livery):
    color, name = livery
    left, top = -END_WIDTH / 2, -END_HEIGHT
    return [
        path(
            f"M{left} {top}h{END_WIDTH}v{END_HEIGHT}h{-END_WIDTH}z M{left + POST} {top + POST}v{DOOR_HEIGHT}"
            f"h{2 * DOOR_WIDTH}v{-DOOR_HEIGHT}z",
            linear(color, shade(color, 0.45)),
            ink=5,
        ),
        text(0, top + 32, name, 30, CREAM, spacing=14),
        mirrored(
            0,
            [
                [rect(left - 4, y, 62, 54, shade(color, 0.5), r=6, ink=4), ellipse(left + 27, y + 27, 15, 10, INK)]
                for y in (top - 4, -50)
            ],
        ),
    ]


def padlock():
    chain = [
        ellipse(x, -16 - abs(x) * 0.22, 15, 9, "none", stroke=stroke, stroke_width=width)
        for stroke, width in ((INK, 11), ("#c9c6dc", 5))
        for x in range(-77, 78, 22)
    ]
    return [
        chain,
        outlined(line("M-20 22v-18a20 20 0 0 1 40 0v18", "#d8d6e6", 10), rect(-36, 18, 72, 62, REWARD, r=10), width=4),
        rect(14, 20, 20, 58, shade(REWARD), r=8),
        circle(0, 42, 8, INK),
        rect(-3, 44, 6, 20, INK),
    ]


def closed_end(livery):
    return [
        shadow(0, 0, END_WIDTH * 1.15),
        at(-DOOR_WIDTH, -POST, door(livery, False)),
        at(DOOR_WIDTH, -POST, door(livery, True)),
        end_frame(livery),
        at(0, -340, padlock()),
    ]


def gantry_crane(x, y, color, scale=1):
    """A quayside crane whose boom reaches to the left."""
    boom = [(-520 + 40 * i, -470 + 30 * (i % 2)) for i in range(21)]
    return at(
        x,
        y,
        line("M-90 0V-440M90 0V-440", shade(color, 0.15), 20),
        line("M-90-150H90L-90-300H90L-90-440", color, 9),
        line("M-70-470L0-600L90-470", color, 12),
        line("M-460-470L0-600L270-470", shade(color), 3),
        line("M-520-470H280M-500-440H280", color, 10),
        line(boom, color, 4),
        rect(130, -520, 130, 56, shade(color, 0.3), r=4),
        rect(-190, -436, 66, 52, shade(color, 0.3), r=5),
        rect(-184, -428, 36, 26, LAMP),
        halo(0, -606, 36, RED, 0.9),
        circle(0, -606, 5, "#ff8a7a"),
        scale=scale,
    )


def hazard_stripe(x, y, width, height):
    return rect(
        x,
        y,
        width,
        height,
        pattern(56, 56, rect(0, 0, 56, 56, "#d8b02c"), rect(0, 0, 28, 56, SURFACE_DARK), transform="skewX(-35)"),
    )


def floodlight(x, y, floor, spread):
    return [
        cone(x, y + 16, floor, 60, spread, strength=0.3),
        halo(x, y + 14, 110, LAMP, 0.6),
        path(f"M{x - 26} {y - 12}h52l14 26h-80z", SURFACE_DARK),
        rect(x - 34, y + 12, 68, 8, "#fff6dc", r=4),
    ]


def forklift(x, y):
    wheels = [[circle(cx, -r, r, INK), circle(cx, -r, r * 0.45, STEEL)] for cx, r in ((-62, 26), (48, 32))]
    return at(
        x,
        y,
        shadow(20, 0, 290),
        line("M-52-100V-196H36L66-84", SURFACE_DARK, 9),
        rect(-44, -140, 16, 50, INK, r=6),
        line("M40-96L24-128M12-126l26-8", INK, 5),
        path("M-104-28V-84Q-104-104-80-104H0L16-78H78V-28z", linear(ORANGE, shade(ORANGE))),
        hazard_stripe(-104, -52, 60, 16),
        wheels,
        rect(82, -222, 14, 210, SURFACE_DARK),
        line("M100-130V-62H196", STEEL, 7),
        at(152, -68, crate(0, 0, 84)),
        halo(-30, -208, 40, ORANGE, 0.8),
        rect(-38, -214, 16, 14, "#ffc060", r=5),
    )
