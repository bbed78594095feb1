"""A room of the raid, in one-point perspective.

Its measures are those of the scenery kit, in which a figure is 340 tall: x from the middle, h up from the floor, and z
from the back wall towards the camera. The guards stand at z = 560, between x = -270 and 270. Doorways
are laid over the side walls, so near furniture keeps out of their way: by a wall and beyond z = 850, or low.
"""
from artkit import *
from artkit.scenery import *

HALF, TALL, NEAR = 720, 600, 1500
EYE, DISTANCE = 390, 2000
VANISHING = (WIDTH / 2, 280)
LEFT, RIGHT = -1, 1
# What the camera can see of the room from out of cover.
CLOSE_UP = (429, 196, 920, 408)


def zoom(z):
    return 0.5 * DISTANCE / (DISTANCE - z)


def point(x, h, z):
    return VANISHING[0] + x * zoom(z), VANISHING[1] + (EYE - h) * zoom(z)


def face(corners, fill, **style):
    return poly([point(*corner) for corner in corners], fill, **style)


def rod(route, color, width, **style):
    return line([point(*corner) for corner in route], color, width, **style)


def stand(x, z, *shapes, h=0, flip=False):
    """A flat drawing whose origin is at that spot. `stand(0, 0, ...)` draws on the back wall."""
    return at(*point(x, h, z), shapes, scale=zoom(z), flip=flip)


def level(xs, zs, h, fill, **style):
    return face([(xs[0], h, zs[0]), (xs[1], h, zs[0]), (xs[1], h, zs[1]), (xs[0], h, zs[1])], fill, **style)


def upright(x, zs, hs, fill, **style):
    """A rectangle that runs towards the camera, as the side walls do."""
    return face([(x, hs[0], zs[0]), (x, hs[0], zs[1]), (x, hs[1], zs[1]), (x, hs[1], zs[0])], fill, **style)


def front(xs, z, hs, fill, **style):
    return face([(xs[0], hs[0], z), (xs[1], hs[0], z), (xs[1], hs[1], z), (xs[0], hs[1], z)], fill, **style)


def block(xs, zs, hs, color, top=None):
    """A box, lit from above. One that stands on the floor has a shadow."""
    inner = min(xs, key=abs)
    return [
        ground_shadow(xs, zs) if hs[0] == 0 else None,
        upright(inner, zs, hs, linear(color, shade(color, 0.22))) if xs[0] * xs[1] > 0 else None,
        level(xs, zs, hs[1], top or tint(color, 0.2)) if hs[1] < EYE else None,
        front(xs, zs[1], hs, linear(shade(color, 0.2), shade(color, 0.42))),
    ]


def ground_shadow(xs, zs):
    return [
        level((min(xs) - r, max(xs) + r), (zs[0] - r, zs[1] + 1.5 * r), 0, PANEL, opacity=0.13) for r in (8, 18, 30)
    ]


def spans(start, end, step):
    return [(at_, min(at_ + step, end)) for at_ in steps(start, end, step)]


def inset(span, by):
    return min(span) + by, max(span) - by


# Floors.


def _tiles(width, depth, tone, joint, stagger=0):
    return [
        level(xs, zs, 0, tone(column, row), stroke=joint, stroke_width=0.9)
        for column, xs in enumerate(spans(-HALF, HALF, width))
        for row, (far, near) in enumerate(spans(-depth * (column * stagger % 1), NEAR, depth))
        for zs in [(max(far, 0), near)]
    ]


def chequers(first, second, size=120):
    return _tiles(size, size, lambda column, row: second if (column + row) % 2 else first, shade(second))


def slabs(color, size=240):
    return _tiles(size, size, lambda *tile: shade(color, dice(*tile).random() * 0.14), shade(color, 0.35))


def planks(color):
    return _tiles(48, 330, lambda *tile: shade(color, dice(*tile).random() * 0.22), shade(color, 0.45), 0.37)


def lozenge(x, z, across, deep, fill, **style):
    return face([(x - across, 0, z), (x, 0, z - deep), (x + across, 0, z), (x, 0, z + deep)], fill, **style)


def carpeting(color, motif):
    return [
        level((-HALF, HALF), (0, NEAR), 0, color),
        [
            [lozenge(x, z, 60, 50, "none", stroke=motif, opacity=0.22), lozenge(x, z, 13, 11, motif, opacity=0.3)]
            for x in steps(60 - HALF, HALF, 120)
            for z in steps(50, NEAR, 100)
        ],
    ]


def runner(half, zs, color, trim):
    return [
        level((-half, half), zs, 0, shade(color, 0.2)),
        level((18 - half, half - 18), inset(zs, 18), 0, color, stroke=trim, stroke_width=2.5),
        [
            [lozenge(0, z, half * 0.55, 70, trim, opacity=0.16), lozenge(0, z, half * 0.25, 32, trim, opacity=0.3)]
            for z in steps(zs[0] + 120, zs[1] - 80, 180)
        ],
    ]


def strewn(kinds, count, seed):
    """Small things that lie about in the near half of the room."""
    rng = dice("strewn", seed)
    return [
        stand(
            rng.uniform(-460, 460),
            rng.uniform(680, 1380),
            at(0, 0, at(0, 0, rng.choice(kinds), rotate=turn), scale=(1, 0.5)),
        )
        for turn in [rng.uniform(0, 360) for _ in range(count)]
    ]


PAPER = [rect(-15, -20, 30, 40, QUIET, opacity=0.8), line("M-9-11h18M-9-3h18M-9 5h11", SURFACE, 1.5)]
BANKNOTE = [rect(-17, -8, 34, 16, "#7cc47a"), circle(0, 0, 5, "#4a8a52")]
CASING = rect(-6, -2.5, 12, 5, "#e8bc4c", r=1)


# The side walls. Each of these is a function of the wall's x.


def courses(color, height, length):
    """The joints of bricks or tiles."""

    def joints(x):
        for row, hs in enumerate(spans(0, TALL, height)):
            for zs in spans(-length / 2 * (row % 2) * (length > height), NEAR - 250, length):
                tone = dice(row, zs).random() ** 2 * 0.16
                yield upright(x, (max(zs[0], 0), zs[1]), hs, color, fill_opacity=tone, stroke=color, stroke_opacity=0.3)

    return joints


def stripes(color, width=36):
    return lambda x: [upright(x, (z, z + width), (0, TALL), color, opacity=0.1) for z in steps(0, NEAR, 2 * width)]


def panelling(color, height=150):
    return lambda x: [
        upright(x, (0, NEAR), (0, height), shade(color, 0.15)),
        [upright(x, inset(zs, 14), (36, height - 28), shade(color, 0.32)) for zs in spans(0, NEAR, 130)],
        upright(x, (0, NEAR), (height - 11, height), tint(color, 0.1)),
    ]


def band(color, low, high):
    return lambda x: upright(x, (0, NEAR), (low, high), color)


def side_window(side, zs, hs=(200, 500)):
    x, rng = side * HALF, dice(side, zs)
    # The last one is cut off by the frame.
    roofs = [(span, hs[0] + rng.uniform(40, 170)) for span in spans(*zs, 34)]
    glow_on_floor = [(x, 0, zs[0]), (x, 0, zs[1]), (x - side * 420, 0, zs[1] + 130), (x - side * 420, 0, zs[0] + 90)]
    return [
        face(glow_on_floor, linear(*[(SKY[2], 0.26), (SKY[2], 0)][::-side], to=(1, 0))),
        upright(x, inset(zs, -14), inset(hs, -14), SURFACE_DARK),
        upright(x, zs, hs, linear(*SKY)),
        [upright(x, span, (hs[0], roof), rng.choice(("#33285a", "#45305f"))) for span, roof in roofs],
        [
            upright(x, (span[0] + 10, span[0] + 20), (h, h + 9), LAMP)
            for span, roof in roofs[:-1]
            for h in steps(hs[0] + 12, roof - 16, 22)
            if rng.random() < 0.45
        ],
        upright(x, (sum(zs) / 2 - 4, sum(zs) / 2 + 4), hs, SURFACE_DARK),
        upright(x, zs, (hs[1] - 94, hs[1] - 86), SURFACE_DARK),
    ]


def side_picture(side, zs, color, hs=(270, 440)):
    x, middle = side * HALF, sum(zs) / 2
    hills = [(zs[0], 0), (zs[0], 50), (middle - 25, 110), (middle + 10, 55), (middle + 35, 85), (zs[1], 35), (zs[1], 0)]
    return [
        upright(x, inset(zs, -12), inset(hs, -12), "#b58a44"),
        upright(x, zs, hs, linear(shade(color, 0.4), tint(color, 0.4))),
        face([(x, hs[0] + h, z) for z, h in hills], shade(color, 0.65)),
    ]


def sconce(side, z, color=LAMP):
    bulb = path("M-18-44h36l-8 34h-20z", tint(color, 0.6))
    return stand(
        side * (HALF - 22),
        z,
        halo(0, -26, 150, color, 0.55),
        line("M0-10v16h-22", YELLOW, 5),
        bulb,
        h=400,
        flip=side > 0,
    )


def beam(x, z, drop, color=TEAL, light=LAMP):
    return stand(x, z, pendant(0, -TALL, drop, 0, color, light))


def strip_light(x, z, color="#e6f4ff"):
    return stand(x, z, line(f"M-80 {-TALL}v70M80 {-TALL}v70", INK, 3), tube_light(0, 70 - TALL, 0, 240, color))


def shell(back, side_color, floor, *side_finishes):
    """The bare room. `back` is a wall of the kit, given as (function, colour)."""
    wall, color = back
    return [
        level((-HALF, HALF), (0, NEAR), TALL, linear(shade(side_color, 0.82), shade(side_color, 0.55))),
        [_joist(z, side_color) for z in steps(180, 1200, 260)],
        floor,
        level((-HALF, HALF), (0, 150), 0, linear((PANEL, 0.4), (PANEL, 0))),
        stand(0, 0, wall(-HALF, -TALL, 2 * HALF, TALL, color), rect(-HALF, -20, 2 * HALF, 20, shade(color, 0.5))),
        [_side_wall(side, side_color, side_finishes) for side in (LEFT, RIGHT)],
    ]


def _joist(z, color):
    return [
        level((-HALF, HALF), (z - 40, z), TALL - 26, shade(color, 0.55)),
        front((-HALF, HALF), z, (TALL - 26, TALL), shade(color, 0.78)),
    ]


def _side_wall(side, color, finishes):
    x, zs = side * HALF, (0, NEAR - 280)
    return [
        upright(x, zs, (0, TALL), shade(color, 0.14)),
        [finish(x) for finish in finishes],
        upright(x, zs, (0, 20), shade(color, 0.6)),
        upright(x, zs, (TALL - 26, TALL), shade(color, 0.5)),
        upright(x, zs, (0, TALL), linear(*[(PANEL, 0.08), (PANEL, 0.5)][::side], to=(1, 0))),
        upright(x, (0, 60), (0, TALL), linear(*[(PANEL, 0.35), (PANEL, 0)][::side], to=(1, 0))),
    ]


def raid_room(name, *shapes):
    """Declares the whole room, and its middle again in the detail that the closer view needs."""
    gloom = rect(0, 600, WIDTH, HEIGHT - 600, linear((PANEL, 0), (PANEL, 0.55)))
    whole = group(rect(0, 0, WIDTH, HEIGHT, INK), shapes, gloom, vignette(0.55))
    place(f"hitman-job-raid-room-{name}", whole)
    layer(f"hitman-job-raid-room-{name}-close", CLOSE_UP, whole, resolution=2.5)
