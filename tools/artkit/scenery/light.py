"""Light, shadow, and the lamps that cast them. Draw lamps after what they shine on."""
from .. import *
from .stage import HEIGHT, WIDTH, dice, steps


def halo(x, y, radius, color=LAMP, strength=0.5, squash=1):
    falloff = radial((0, color, strength), (0.3, color, strength * 0.5), (0.65, color, strength * 0.14), (1, color, 0))
    return ellipse(x, y, radius, radius * squash, falloff)


def pool(x, y, radius, color=LAMP, strength=0.42):
    """Light on the ground."""
    return ellipse(
        x, y, radius, radius * 0.24, radial((0, color, strength), (0.5, color, strength * 0.5), (1, color, 0))
    )


def cone(x, y, floor, top=40, spread=340, color=LAMP, strength=0.42):
    """A beam from (x, y) down to the floor, with its pool."""

    def beam(share):
        corners = [(x - top / 2, y), (x + top / 2, y), (x + spread * share / 2, floor), (x - spread * share / 2, floor)]
        return poly(corners, linear((0, color, strength * 0.62), (0.55, color, strength * 0.2), (1, color, 0)))

    return [beam(1), beam(0.62), pool(x, floor, spread * 0.72, color, strength)]


def spill(x, y, width, depth=150, color=LAMP, strength=0.34):
    """The light of a door or a window on the ground in front of it, whose left end is at (x, y)."""
    corners = [(x, y), (x + width, y), (x + width + depth * 0.55, y + depth), (x - depth * 0.55, y + depth)]
    return poly(corners, linear((color, strength), (color, 0)))


@drawing
def streak(x, y, width, length, color=LAMP, strength=0.3):
    """A light mirrored in wet or polished ground."""
    rng = dice(x, y)
    for down in steps(0, length, 11):
        reach = width * rng.uniform(0.45, 1) * (1 - 0.5 * down / length)
        yield rect(
            x - reach / 2 + rng.uniform(-0.1, 0.1) * width,
            y + down,
            reach,
            4,
            color,
            r=2,
            opacity=strength * (1 - down / length),
        )


def shadow(x, y, width, strength=0.5):
    """The contact shadow under whatever stands at (x, y)."""
    return ellipse(x, y, width * 0.66, 5 + width * 0.06, radial((0.55, PANEL, strength), (1, PANEL, 0)))


def overhang(x, y, width, depth=40, strength=0.45):
    """The shadow under a ledge."""
    return rect(x, y, width, depth, linear((PANEL, strength), (PANEL, 0)))


def vignette(strength=0.5, width=WIDTH):
    """Darkens the corners, which draws the eye to the middle. Draw it last."""
    return rect(0, 0, width, HEIGHT, radial((0.55, PANEL, 0), (1, PANEL, strength), radius=0.75))


def street_lamp(x, y, height=520, flip=False, color=LAMP):
    arm = f"M0 {-height + 70}Q0 {-height} 70 {-height}H96"
    return at(
        x,
        y,
        shadow(0, 0, 60),
        cone(104, -height + 18, 24, 52, 400, color),
        rect(-6, -height + 66, 12, height - 66, SURFACE_DARK),
        line(arm, SURFACE_DARK, 10),
        rect(2, -height + 70, 4, height - 160, mix(SURFACE_LIGHT, color, 0.3)),
        path("M-17 0v-16l6-8v-62l5-8h12l5 8v62l6 8v16z", SURFACE_DARK),
        rect(5, -84, 5, 60, SURFACE_LIGHT),
        halo(104, -height + 18, 130, color, 0.6),
        ellipse(104, -height + 14, 27, 10, tint(color, 0.7)),
        path(f"M68 {-height + 13}q4-24 36-24t36 24z", SURFACE_DARK),
        flip=flip,
    )


def wall_lamp(x, y, floor, color=LAMP):
    return [
        cone(x, y + 22, floor, 44, (floor - y) * 0.75, color, 0.36),
        halo(x, y + 22, 95, color, 0.6),
        rect(x - 5, y - 22, 10, 26, SURFACE_DARK, r=3),
        ellipse(x, y + 21, 15, 8, tint(color, 0.7)),
        path(f"M{x - 28} {y + 21}q4-24 28-24t28 24z", SURFACE_DARK),
    ]


def pendant(x, y, drop, floor, color=TEAL, light=LAMP):
    """A shaded lamp on a flex."""
    return at(
        x,
        y + drop,
        cone(0, 40, floor - y - drop, 84, (floor - y - drop) * 0.8, light, 0.34),
        halo(0, 44, 150, light),
        rect(-2, -drop, 4, drop, INK),
        ellipse(0, 42, 18, 13, tint(light, 0.7)),
        path("M-50 42q4-36 40-42v-10h20v10q36 6 40 42z", color),
        path("M10 0q36 6 40 42h-22q-2-28-18-42z", shade(color)),
        rect(-52, 39, 104, 5, tint(color, 0.5), r=2),
    )


def tube_light(x, y, floor, width=220, color="#e6f4ff"):
    return [
        cone(x, y + 18, floor, width - 20, width * 2.3, color, 0.2),
        halo(x, y + 16, width, color, 0.4, 0.4),
        rect(x - width / 2 + 8, y + 8, width - 16, 12, tint(color, 0.6), r=6),
        rect(x - width / 2, y, width, 11, SURFACE_LIGHT, r=3),
    ]


@drawing
def string_lights(x1, y1, x2, y2, sag=50, colors=(LAMP,)):
    yield line(f"M{x1} {y1}Q{(x1 + x2) / 2} {(y1 + y2) / 2 + 2 * sag} {x2} {y2}", INK, 2)
    count = max(2, int(abs(x2 - x1) / 48))
    for i in range(1, count):
        t, color = i / count, colors[i % len(colors)]
        x, y = x1 + (x2 - x1) * t, y1 + (y2 - y1) * t + 4 * sag * t * (1 - t) + 7
        yield [halo(x, y, 30, color, 0.7), ellipse(x, y, 4.5, 6, tint(color, 0.5))]
