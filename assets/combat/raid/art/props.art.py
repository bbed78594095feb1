"""What is put into a raid's rooms: doorways, cover, and the signs over the guards."""
from fittings import *

DOOR_HEIGHT, DOOR_HALF, SIDE_DOOR = 400, 104, (150, 390)
CASING_COLOR, GLOW = "#3a2c3c", "#ffc078"
TIMBER = "#b57e4e"
# A room's own origin, in its drawing.
ORIGIN = (WIDTH / 2, 300)


def corridor():
    far = [rect(-34, -330, 68, 150, linear(LAMP, GLOW)), halo(0, -250, 150, GLOW, 0.6)]
    return stand(
        0,
        0,
        spill(-DOOR_HALF, 0, 2 * DOOR_HALF, 80, GLOW),
        rect(-DOOR_HALF - 18, -DOOR_HEIGHT - 18, 2 * DOOR_HALF + 36, DOOR_HEIGHT + 18, CASING_COLOR),
        rect(-DOOR_HALF - 26, -DOOR_HEIGHT - 30, 2 * DOOR_HALF + 52, 16, tint(CASING_COLOR, 0.2), r=3),
        rect(-DOOR_HALF, -DOOR_HEIGHT, 2 * DOOR_HALF, DOOR_HEIGHT, "#1c1830"),
        mirrored(
            0,
            poly(
                [(-DOOR_HALF, -DOOR_HEIGHT), (-50, -370), (-50, -180), (-DOOR_HALF, 0)],
                linear("#241c34", "#5a3c48", to=(1, 0)),
            ),
        ),
        poly([(-DOOR_HALF, 0), (-50, -180), (50, -180), (DOOR_HALF, 0)], linear("#a86a4c", "#4a3040")),
        clip(rect(-DOOR_HALF, -DOOR_HEIGHT, 2 * DOOR_HALF, DOOR_HEIGHT, WHITE), far),
    )


def opening(side, casing=CASING_COLOR):
    x, (far, near) = side * HALF, SIDE_DOOR
    light = [(x, 0, far), (x, 0, near), (x - side * 200, 0, near + 50), (x - side * 200, 0, far + 10)]
    return [
        face(light, linear(*[(GLOW, 0.35), (GLOW, 0)][::-side], to=(1, 0))),
        upright(x, inset(SIDE_DOOR, -26), (0, DOOR_HEIGHT + 22), casing),
        upright(x, SIDE_DOOR, (0, DOOR_HEIGHT), linear("#14101f", "#3a2838", "#8a5640")),
        front((x, x + side * 26), far, (0, DOOR_HEIGHT), linear(tint(casing, 0.15), GLOW)),
    ]


def side_door(side, color, casing=CASING_COLOR):
    """It stands ajar, with light in the gap."""
    x, leaf = side * HALF, (SIDE_DOOR[0] + 66, SIDE_DOOR[1])
    return [
        opening(side, casing),
        upright(x, leaf, (0, DOOR_HEIGHT), linear(tint(color, 0.1), shade(color, 0.3))),
        upright(x, inset(leaf, 30), (230, 360), linear(GLOW, shade(GLOW, 0.4))),
        upright(x, inset(leaf, 30), (40, 180), shade(color, 0.35)),
        stand(x, leaf[0] + 16, circle(0, 0, 7, BRASS), h=200),
    ]


def doorway(shapes, left, width):
    return frame((left, 230, width, 330), shapes, pivot=ORIGIN)


def left_doorway(shapes):
    return doorway(shapes, 410, 170)


def right_doorway(shapes):
    return doorway(shapes, WIDTH - 580, 170)


def boards(x, y, width, height, color, count):
    rng = dice(x, y)
    return [
        [
            rect(
                x,
                top,
                width,
                height / count,
                shade(color, rng.uniform(0.16, 0.34)),
                stroke=shade(color, 0.6),
                stroke_width=1.5,
            ),
            line(
                f"M{x + rng.uniform(0.1, 0.5) * width} {top + height / count * rng.uniform(0.3, 0.7)}h{width * 0.3}",
                shade(color, 0.5),
                1.2,
            ),
        ]
        for top in steps(y, y + height - 1, height / count)
    ]


def box(x, y, width, height, color=TIMBER, lid=0.12, ink=2.2):
    """A packing case, standing on (x, y), with a glimpse of its lid."""
    left, top, bar, rise = x - width / 2, y - height, width * 0.11, width * lid
    nails = [
        (left + bar / 2 + across * (width - bar), top + bar / 2 + down * (height - bar))
        for across in (0, 1)
        for down in (0, 1)
    ]
    return [
        poly(
            [
                (left, top),
                (left + rise * 0.5, top - rise),
                (left + width - rise * 0.5, top - rise),
                (left + width, top),
            ],
            tint(color, 0.35),
            ink=ink,
        ),
        boards(left, top, width, height, color, 5),
        line([(left + bar, y - bar), (left + width - bar, top + bar)], shade(color, 0.55), bar + 3),
        line([(left + bar, y - bar), (left + width - bar, top + bar)], shade(color, 0.08), bar),
        rect(
            left + bar / 2,
            top + bar / 2,
            width - bar,
            height - bar,
            "none",
            stroke=shade(color, 0.55),
            stroke_width=bar + 3,
        ),
        rect(left + bar / 2, top + bar / 2, width - bar, height - bar, "none", stroke=color, stroke_width=bar),
        [circle(*nail, bar * 0.13, shade(color, 0.65)) for nail in nails],
        rect(left, top, width, height, linear((PANEL, 0), (PANEL, 0.3)), ink=ink),
    ]


def sideboard(width=108, height=130, columns=1, ink=1.8):
    """A chest of drawers, in three rows."""
    wood, half = "#96583c", width / 2
    row, column = height * 0.285, (width - 8) / columns
    fronts = [(left, top) for left in steps(4 - half, half - column / 2, column) for top in (8, 8 + row, 8 + 2 * row)]
    return [
        outlined(
            mirrored(0, path(f"M{4 - half}-12h{height * 0.09}l-2 12h-8z", shade(wood, 0.4))),
            rect(-half, -height, width, height - 10, linear(wood, shade(wood, 0.35))),
            rect(-half - 4, -height - 8, width + 8, height * 0.08, tint(wood, 0.3), r=2),
            width=ink,
        ),
        [
            [
                rect(left + 3, top - height, column - 6, row * 0.9, tint(wood, 0.06), r=2, ink=ink * 0.7),
                [
                    circle(left + column * share, top - height + row * 0.45, row * 0.1, BRASS, ink=ink * 0.6)
                    for share in (0.25, 0.75)
                ],
            ]
            for left, top in fronts
        ],
    ]


def cask(x, y, width, height, ink=2):
    half, hoop = width / 2, height / 10
    outline = (
        f"M{x - half * 0.84} {y}Q{x - half * 1.16} {y - height / 2} {x - half * 0.84} {y - height}"
        f"H{x + half * 0.84}Q{x + half * 1.16} {y - height / 2} {x + half * 0.84} {y}z"
    )
    staves = [
        line(
            f"M{x + bow * 0.8} {y}Q{x + bow * 1.2} {y - height / 2} {x + bow * 0.8} {y - height}",
            shade(TIMBER, 0.5),
            ink * 0.6,
        )
        for bow in steps(-half * 0.6, half * 0.7, half * 0.4)
    ]
    hoops = [
        rect(x - width, y - height * share, 2 * width, hoop, rounded(SURFACE_LIGHT), ink=ink / 2)
        for share in (0.86, 0.24)
    ]
    return [
        path(outline, rounded("#a06a40")),
        clip(path(outline, WHITE), staves, hoops),
        path(outline, ink=ink),
        ellipse(x, y - height, half * 0.84, height / 18, tint(TIMBER), ink=ink * 0.8),
    ]


def casks():
    return [cask(-27, 0, 56, 72), cask(28, 0, 56, 72), box(0, -70, 100, 62, lid=0.05, ink=1.8)]


def trunk(x, y, width, height, color):
    """A suitcase that stands on its hinges."""
    strap = width * 0.09
    body = rect(-width / 2, -height, width, height, linear(tint(color, 0.1), shade(color, 0.35)), r=12)
    return at(
        x,
        y,
        line(f"M-26 {-height}v-14h52v14", INK, 9),
        body,
        clip(body, mirrored(0, circle(width / 2, -height, 34, BRASS, ink=2), circle(width / 2, 0, 34, BRASS, ink=2))),
        rect(-width / 2, -height, width, height, "none", r=12, ink=3.5),
        mirrored(
            0,
            rect(width * 0.22, -height, strap, height, shade(color, 0.5)),
            rect(width * 0.22 - 3, -height * 0.62, strap + 6, 20, BRASS, r=3, ink=2),
        ),
    )


def crates_to_hide_behind():
    return [
        box(-96, -226, 196, 204, "#a06a48", 0.07, 3.5),
        box(92, -226, 160, 128, "#6f7c58", 0.12, 3.5),
        box(-124, 0, 244, 224, TIMBER, 0.04, 3.5),
        box(116, 0, 232, 224, "#a87448", 0.05, 3.5),
        rect(-222, -186, 62, 42, CREAM, r=2, opacity=0.6),
        line("M-212-174h40M-212-164h28M-212-154h34", INK, 2.5, opacity=0.6),
    ]


def luggage_to_hide_behind():
    return [
        trunk(-96, -232, 196, 196, "#8a3a4c"),
        trunk(92, -232, 168, 118, "#2f7a80"),
        at(-5, 0, sideboard(476, 224, 3, 3.5)),
        circle(-96, -330, 27, "#f0c070", opacity=0.8),
        star(-96, -330, 17, 7, "#5a2438"),
    ]


def casks_to_hide_behind():
    return [
        cask(-96, -222, 186, 206, 3.5),
        box(92, -222, 168, 124, "#b0503c", 0.1, 3.5),
        cask(-124, 0, 236, 226, 3.5),
        cask(112, 0, 236, 226, 3.5),
        [circle(x, -112, 11, SURFACE_DARK, ink=2) for x in (-124, 112)],
    ]


sprite_set(
    "hitman-job-raid-props",
    None,
    [
        doorway(corridor(), WIDTH / 2 - 90, 180),
        left_doorway(side_door(LEFT, MAHOGANY, shade(BRASS))),
        right_doorway(side_door(RIGHT, MAHOGANY, shade(BRASS))),
        left_doorway(side_door(LEFT, "#4f6484")),
        right_doorway(side_door(RIGHT, "#4f6484")),
        left_doorway(opening(LEFT)),
    ],
    resolution=2,
)
# For the left of the room, with its foot on the origin. Each kind of room has one to go with its guards' cover.
for i, cover in enumerate((crates_to_hide_behind(), luggage_to_hide_behind(), casks_to_hide_behind())):
    sprite(f"RaidCover{i}", (-380, -456, 760, 506), shadow(0, 0, 560, 0.7), cover, pivot=(0, 0), resolution=1.1)

with sheet():
    sprite_set(
        "RaidGuardCover",
        (-84, -156, 168, 172),
        [
            [shadow(0, 0, 120), shapes]
            for shapes in ([box(0, 0, 110, 74, lid=0.05), box(3, -76, 98, 58, "#6f7c58", 0.05)], sideboard(), casks())
        ],
        pivot=(0, 0),
        resolution=2.7,
    )
    sprite(
        "RaidCaseStand",
        (-56, -52, 112, 64),
        shadow(0, 0, 76),
        box(0, 0, 70, 36, "#6f7c58", 0.1, 1.8),
        pivot=(0, 0),
        resolution=2.7,
    )
    sprite(
        "RaidTargetArrow",
        (-30, -44, 60, 52),
        halo(0, -18, 28, RED, 0.6),
        path("M-15-30H15L0-3z", linear("#ff5a4a", ACTION), ink=2.5),
        pivot=(0, 0),
        resolution=2.7,
    )
    sprite(
        "RaidHealthBar",
        (-36, -8, 72, 16),
        rect(-33, -5.5, 66, 11, PANEL, r=4, stroke=QUIET, stroke_width=1),
        resolution=2.7,
    )
    sprite(
        "RaidHealthFill",
        (0, -3, 60, 6),
        rect(0, -3, 60, 6, linear("#ff6a58", "#d42424"), r=2),
        pivot=(0, 0),
        resolution=2.7,
    )
