"""The city's solids, seen from above and from the south. `u` runs down to the right and `v` down to the left, in
blocks; heights are drawing units. The afterglow lights the left faces."""
from artkit import *
from artkit.scenery import dice, halo, steps

ACROSS, DOWN = 150, 88
ROOF = "#6f6496"
WARM = ("#ffd98a", "#ffc46e", "#fff0c4")
COOL = ("#a8ecff", "#d9f6ff", "#ffe3a3")
FOLIAGE = ("#2c6a58", "#357a5e", "#27594f", "#41855f")


def point(u, v, z=0):
    return (u - v) * ACROSS, (u + v) * DOWN - z


def flat(u, v, long, wide, fill, z=0, **style):
    """A level rectangle, centred on (u, v)."""
    corners = ((-1, -1), (1, -1), (1, 1), (-1, 1))
    return poly([point(u + a * long / 2, v + b * wide / 2, z) for a, b in corners], fill, **style)


def lit_side(color):
    return mix(color, "#f0907c", 0.14)


def dark_side(color):
    return shade(color, 0.5)


def _walls(u, v, long, wide):
    front = (u + long / 2, v + wide / 2)
    return ((u - long / 2, v + wide / 2), front), (front, (u + long / 2, v - wide / 2))


def _windows(start, end, base, height, lit, colors, pitch):
    rng = dice(start, end, base, height)
    (x1, y1), (x2, y2) = point(*start), point(*end)
    count = max(1, int((x2 - x1 - 3) / pitch))
    dx, dy = (x2 - x1) / (count + 0.4), (y2 - y1) / (count + 0.4)
    panes = {}
    for z in steps(base + 5, base + height - 8, 11):
        busy = lit * rng.choice((0.4, 1, 1, 1.5))
        for i in range(count):
            color = rng.choice(colors) if rng.random() < busy else None
            panes.setdefault(color, []).append(
                f"M{x1 + dx * (i + 0.42):.1f} {y1 + dy * (i + 0.42) - z:.1f}"
                f"l{dx * 0.56:.1f} {dy * 0.56:.1f}v-5.6l{-dx * 0.56:.1f} {-dy * 0.56:.1f}z"
            )
    return [path("".join(data), color or INK, opacity=0.92 if color else 0.3) for color, data in panes.items()]


@drawing
def box(u, v, long, wide, height, color, base=0, roof=None, lit=0.45, lights=WARM, pitch=9):
    """A building with a flat roof. With `lit` at 0 it has no windows."""
    if not base:
        yield flat(u + min(0.09, height / 600), v - 0.01, long + min(0.2, height / 300), wide + 0.03, INK, opacity=0.3)
    for (start, end), tone in zip(_walls(u, v, long, wide), (lit_side(color), dark_side(color))):
        corners = [point(*start, base), point(*end, base), point(*end, base + height), point(*start, base + height)]
        yield poly(corners, linear(tone, shade(tone, 0.3)) if height > 40 else tone)
        if lit:
            yield _windows(start, end, base, height, lit, lights, pitch)
    top = roof or mix(color, ROOF, 0.6)
    yield flat(u, v, long, wide, tint(top, 0.16), base + height)
    if min(long, wide) > 0.14:
        yield flat(u, v, long - 0.035, wide - 0.035, shade(top, 0.12), base + height)


@drawing
def gable(u, v, long, wide, base, rise, color, wall, along_u=True):
    """A pitched roof, whose ridge runs along u or along v."""

    def corner(along, across, z):
        a, b = (along, across) if along_u else (across, along)
        return point(u + a * (long / 2 + 0.01), v + b * (wide / 2 + 0.01), base + z)

    slope, end = (lit_side(color), dark_side(wall)) if along_u else (shade(color, 0.35), lit_side(wall))
    yield poly(
        [corner(-1, -1, 0), corner(1, -1, 0), corner(1, 0, rise), corner(-1, 0, rise)],
        shade(color, 0.35) if along_u else lit_side(color),
    )
    yield poly([corner(1, -1, 0), corner(1, 1, 0), corner(1, 0, rise)], end)
    yield poly([corner(-1, 1, 0), corner(1, 1, 0), corner(1, 0, rise), corner(-1, 0, rise)], slope)
    yield line([corner(-1, 0, rise), corner(1, 0, rise)], tint(color, 0.3), 1.2)


def house(u, v, long, wide, height, wall, roof, along_u=True, lit=0.6):
    return [
        box(u, v, long, wide, height, wall, lit=lit),
        gable(u, v, long, wide, height, 70 * (wide if along_u else long), roof, wall, along_u),
    ]


def spire(u, v, side, base, rise, color):
    tip = point(u, v, base + rise)
    return [
        poly([point(*start, base), point(*end, base), tip], tone)
        for (start, end), tone in zip(_walls(u, v, side, side), (lit_side(color), dark_side(color)))
    ]


def _round(color):
    return linear(tint(lit_side(color), 0.12), color, dark_side(color), to=(1, 0))


def drum(u, v, radius, height, color, base=0, top=None):
    x, y = point(u, v, base)
    squash = radius * DOWN / ACROSS
    return [
        path(f"M{x - radius} {y - height}v{height}a{radius} {squash} 0 0 0 {2 * radius} 0v{-height}z", _round(color)),
        ellipse(x, y - height, radius, squash, top or tint(color, 0.15)),
    ]


def dome(u, v, radius, base, color):
    x, y = point(u, v, base)
    return path(
        f"M{x - radius} {y}a{radius} {radius * 0.58} 0 0 0 {2 * radius} 0a{radius} {radius * 1.1} 0 0 0 "
        f"{-2 * radius} 0z",
        _round(color),
    )


def trim(u, v, long, wide, z, color, width=2.2):
    """A strip of light round the two walls that are seen."""
    (start, front), (_, end) = _walls(u, v, long, wide)
    route = [point(*corner, z) for corner in (start, front, end)]
    return [line(route, color, width * 4, opacity=0.2), line(route, tint(color, 0.3), width)]


def on_wall(u, v, z, *shapes):
    """Flat shapes, painted on a left wall with their origin at that point."""
    x, y = point(u, v, z)
    return group(shapes, transform=f"matrix(1 {DOWN / ACROSS:.3f} 0 1 {x:.1f} {y:.1f})")


def sign(u, v, z, words, color, size=15):
    width = len(words) * size * 0.7 + 10
    return [
        halo(*point(u, v, z), width * 0.8, color, 0.5),
        on_wall(
            u,
            v,
            z,
            rect(-width / 2, -size * 0.72, width, size * 1.44, PANEL, r=3, stroke=color, stroke_width=1.2),
            text(6 - width / 2, size * 0.36, words, size, tint(color, 0.45), anchor="start"),
        ),
    ]


def columns(u, v, long, height, count, base=0):
    """A floodlit row along u."""
    feet = (u - long / 2 + long * i / (count - 1) for i in range(count))
    return [
        line([point(foot, v, base), point(foot, v, base + height)], "#fff0d0", 4, stroke_linecap="butt")
        for foot in feet
    ]


def beacon(u, v, z, mast=0, color="#ff5a5a"):
    x, y = point(u, v, z + mast)
    return [line([(x, y + mast), (x, y)], QUIET, 1.4), halo(x, y, 13, color, 0.8), circle(x, y, 1.8, tint(color, 0.5))]


def car(u, v, color, along_u=True):
    long, wide = (0.1, 0.048) if along_u else (0.048, 0.1)
    return [box(u, v, long, wide, 4, color, 1, color, 0), box(u, v, long * 0.6, wide * 0.7, 3, "#39406a", 5, color, 0)]


def tree_at(x, y, size=11):
    rng = dice(round(x), round(y))
    color, size = rng.choice(FOLIAGE), size * rng.uniform(0.8, 1.25)
    shadow = ellipse(x + size * 0.5, y, size * 1.1, size * 0.5, INK, opacity=0.28)
    if rng.random() < 0.25:
        tip, foot = (x, y - size * 2.7), (x, y + 1)
        return [
            shadow,
            poly([tip, (x - size * 0.8, y - 3), foot], color),
            poly([tip, (x + size * 0.8, y - 3), foot], shade(color, 0.4)),
        ]
    return [
        shadow,
        circle(x, y - size, size, shade(color, 0.35)),
        circle(x - size * 0.16, y - size * 1.16, size * 0.78, color),
        circle(x - size * 0.36, y - size * 1.4, size * 0.36, mix(color, "#e8c07a", 0.25)),
    ]


def tree(u, v, size=11):
    return tree_at(*point(u, v), size)


def pool(u, v, long, wide):
    return [
        halo(*point(u, v), 36, "#5fe0f0", 0.4, 0.6),
        flat(u, v, long + 0.03, wide + 0.03, QUIET),
        flat(u, v, long, wide, "#4fd0e6"),
    ]
