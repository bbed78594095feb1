"""Fronts of buildings, and their windows and doors."""
from .. import *
from .light import halo, overhang
from .sky import dusk, skyline
from .stage import dice, steps
from .surfaces import brick_wall

FRAME = "#29243f"


def warm_room():
    return linear("#fff0c4", "#eab06a")


def dark_glass():
    return linear("#2a2850", "#5a3f6e")


def glint(x, y, width, height, strength=0.16):
    """The sheen on a pane."""
    bands = (
        poly(
            [
                (x + left, y),
                (x + left + band, y),
                (x + left + band - height * 0.45, y + height),
                (x + left - height * 0.45, y + height),
            ],
            WHITE,
            opacity=strength,
        )
        for left, band in ((width * 0.45, width * 0.16), (width * 0.68, width * 0.05))
    )
    return clip(rect(x, y, width, height, WHITE), bands)


def _dressing(rng, x, y, width, height):
    cloth = rng.choice(("#c9675a", "#b9824f", "#7f6aa0"))
    curtain = path(
        f"M{x} {y}h{width * 0.36}q-2 {height * 0.5} {-width * 0.26} {height * 0.66}V{y + height}H{x}z", cloth
    )
    blind = [
        rect(x, slat, width, 5, "#b98352", opacity=0.75) for slat in steps(y, y + height * rng.uniform(0.3, 0.7), 8)
    ]
    leaves = [
        ellipse(x + width * 0.7 + dx, y + height - 24 + dy, 7, 13, "#6d6a45") for dx, dy in ((-8, 0), (0, -7), (8, 0))
    ]
    return rng.choice(
        (mirrored(x + width / 2, curtain), blind, [leaves, rect(x + width * 0.7 - 9, y + height - 14, 18, 14, WOOD)])
    )


def window(x, y, width=84, height=116, lit=True, trim=CONCRETE):
    return [
        halo(x + width / 2, y + height / 2, height * 1.15, LAMP, 0.3) if lit else None,
        rect(x - 9, y - 17, width + 18, 13, shade(trim, 0.15)),
        rect(x - 5, y - 5, width + 10, height + 10, FRAME),
        rect(x, y, width, height, warm_room() if lit else dark_glass()),
        _dressing(dice(x, y), x, y, width, height) if lit else glint(x, y, width, height, 0.07),
        overhang(x, y, width, 12, 0.3),
        rect(x + width / 2 - 2, y, 4, height, FRAME),
        rect(x, y + height * 0.4, width, 4, FRAME),
        rect(x - 12, y + height + 4, width + 24, 9, tint(trim, 0.12)),
        overhang(x - 10, y + height + 13, width + 20, 14),
    ]


def windows(x, y, width, rows=1, lit=0.55, spacing=160, storey=185):
    """Rows of windows spread over a width, some of them lit."""
    rng = dice(x, y, width)
    count = max(1, int(width / spacing))
    return [
        window(x + (column + 0.5) * width / count - 42, y + row * storey, lit=rng.random() < lit)
        for row in range(rows)
        for column in range(count)
    ]


def city_window(x, y, width, height, panes=2, seed=0, frame_color=FRAME):
    """A window seen from indoors, with the dusk outside."""
    scale = height / 620
    view = at(x, y, dusk(620, seed, width=width / scale), skyline(622, seed, 330, width / scale), scale=scale)
    return [
        halo(x + width / 2, y + height * 0.7, width * 0.95, SKY[2], 0.2),
        rect(x - 12, y - 12, width + 24, height + 24, frame_color, r=3),
        clip(rect(x, y, width, height, WHITE), view),
        glint(x, y, width, height, 0.05),
        (rect(x + width * i / panes - 4, y, 8, height, frame_color) for i in range(1, panes)),
        rect(x - 22, y + height + 8, width + 44, 12, tint(frame_color, 0.22), r=2),
        overhang(x - 18, y + height + 20, width + 36, 18),
    ]


def shopfront(x, y, width, height, *inside, panes=2, fill=None):
    """A lit display window, with the shapes `inside` behind its glass."""
    glass = rect(x, y, width, height, fill or warm_room())
    return [
        halo(x + width / 2, y + height / 2, width * 0.85, LAMP, 0.3, 0.7),
        rect(x - 10, y - 10, width + 20, height + 20, FRAME, r=3),
        glass,
        clip(glass, inside, overhang(x, y, width, 30, 0.22)),
        glint(x, y, width, height),
        (rect(x + width * i / panes - 4, y, 8, height, FRAME) for i in range(1, panes)),
        rect(x - 16, y + height + 8, width + 32, 10, SURFACE_LIGHT, r=2),
        overhang(x - 12, y + height + 18, width + 24, 16),
    ]


@drawing
def door(x, y, width=150, height=350, color=WOOD, glazed=False):
    left, top = x - width / 2, y - height
    yield [
        rect(left - 11, top - 11, width + 22, height + 11, FRAME, r=3),
        rect(left, top, width, height, linear(color, shade(color))),
    ]
    if glazed:
        pane = (left + 13, top + 14, width - 26, height - 66)
        yield [
            rect(*pane, warm_room()),
            glint(*pane),
            rect(left + 8, top + height * 0.55, width - 16, 8, FRAME, r=4),
            rect(left + 8, y - 38, width - 16, 28, STEEL, r=2, opacity=0.6),
        ]
    else:
        for start, share in ((0.08, 0.4), (0.56, 0.35)):
            yield [
                rect(left + 20, top + height * start, width - 40, height * share, shade(color, 0.35), r=3),
                rect(left + 24, top + height * start + 4, width - 44, height * share - 4, shade(color, 0.08), r=2),
            ]
        yield circle(left + width - 13, top + height * 0.52, 6, YELLOW)
    yield [overhang(left, top, width, 18, 0.35), rect(left - 18, y - 4, width + 36, 9, tint(CONCRETE, 0.1), r=2)]


def shutter(x, y, width, height, color=STEEL, raised=0):
    """A roller door. `raised` is how much of it is open, showing light."""
    closed = height * (1 - raised)
    slats = pattern(
        8,
        18,
        rect(0, 0, 8, 18, shade(color, 0.12)),
        rect(0, 0, 8, 3, tint(color, 0.1)),
        rect(0, 14, 8, 4, shade(color, 0.36)),
    )
    return [
        rect(x - 12, y, width + 24, height, FRAME),
        rect(x, y, width, height, warm_room()),
        rect(x, y, width, closed, slats),
        rect(x, y + closed - 12, width, 12, shade(color, 0.5)),
        rect(x + width / 2 - 22, y + closed - 32, 44, 7, FRAME, r=3),
        overhang(x, y, width, 60),
        rect(x - 18, y - 26, width + 36, 30, shade(color, 0.45), r=4),
    ]


@drawing
def awning(x, y, width, color=RED, second=CREAM, drop=62):
    count = max(3, round(width / 48)) | 1
    top, hem = width / count, (width + 44) / count
    yield overhang(x, y + drop, width, 70, 0.4)
    for i in range(count):
        stripe, left = second if i % 2 else color, x - 22 + i * hem
        yield [
            poly(
                [(x + i * top, y), (x + (i + 1) * top, y), (left + hem, y + drop), (left, y + drop)],
                linear(shade(stripe, 0.4), stripe),
            ),
            path(f"M{left} {y + drop}h{hem}v10a{hem / 2} 14 0 0 1 {-hem} 0z", shade(stripe, 0.16)),
        ]
    yield rect(x - 5, y - 5, width + 10, 8, FRAME, r=3)


def cornice(x, y, width, color=FRAME):
    """The ledge along the top of a wall."""
    return [
        overhang(x, y + 10, width, 50),
        (rect(left, y + 8, 14, 16, shade(color, 0.15)) for left in steps(x + 10, x + width - 14, 38)),
        rect(x - 8, y - 6, width + 16, 17, shade(color, 0.1)),
        rect(x - 17, y - 24, width + 34, 19, color, r=2),
        rect(x - 17, y - 24, width + 34, 4, mix(color, SKY[2], 0.4), r=2),
    ]


def building(x, y, width, height, color=BRICK, wall=brick_wall):
    """A bare front with its plinth and cornice, lit by the afterglow from the left."""
    return [
        wall(x, y, width, height, color),
        rect(x, y, width, height, linear((0, SKY[2], 0.14), (0.4, SKY[2], 0), (1, PANEL, 0.28), to=(1, 0))),
        rect(x - 4, y + height - 46, width + 8, 46, SURFACE),
        rect(x - 4, y + height - 46, width + 8, 5, SURFACE_LIGHT),
        cornice(x, y, width),
    ]


@drawing
def column(x, y, height, width=56, color="#b9b0c6"):
    left = x - width / 2
    yield rect(
        left, y - height, width, height, linear((0, color), (0.25, tint(color)), (1, shade(color, 0.45)), to=(1, 0))
    )
    yield (rect(left + width * i / 5 - 1, y - height, 2, height, PANEL, opacity=0.14) for i in range(1, 5))
    for top in (y - height, y - 24):
        yield [
            rect(left - 11, top, width + 22, 24, color, r=4),
            rect(left - 11, top + 16, width + 22, 8, shade(color, 0.3), r=3),
        ]


def pipe(route, color=SURFACE_LIGHT, width=14):
    return [line(route, shade(color, 0.3), width), at(-width * 0.16, -width * 0.16, line(route, color, width * 0.42))]


def air_conditioner(x, y):
    return at(
        x,
        y,
        rect(-55, -66, 110, 66, SURFACE_LIGHT, r=4),
        rect(39, -66, 16, 66, SURFACE, r=4),
        circle(-20, -33, 25, SURFACE_DARK),
        star(-20, -33, 22, 6, SURFACE_LIGHT, 4),
        (rect(12, top, 21, 3, SURFACE_DARK) for top in range(-54, -8, 9)),
    )


def water_tower(x, y):
    tank = "#55384f"
    return at(
        x,
        y,
        line("M-38 0l6-56M38 0l-6-56M-37-4L32-52M37-4L-32-52", SURFACE_DARK, 5),
        rect(-44, -140, 88, 86, linear(mix(tank, SKY[2], 0.3), shade(tank, 0.4), to=(1, 0)), r=3),
        (rect(-45, top, 90, 3, SURFACE_DARK) for top in (-122, -96, -70)),
        poly([(-53, -138), (0, -174), (53, -138)], FRAME),
    )


@drawing
def fire_escape(x, y, width=220, storeys=2, storey=185):
    """Landings from the one at (x, y) downwards, with the stairs between them."""
    for level in range(storeys):
        floor = y + level * storey
        yield [
            overhang(x, floor + 8, width, 26),
            rect(x, floor, width, 9, INK),
            rect(x, floor - 58, width, 4, INK),
            (rect(bar, floor - 56, 2.5, 56, INK) for bar in steps(x, x + width, (width - 2.6) / 12)),
        ]
        if level + 1 < storeys:
            yield [line([(x + 30 + dx, floor), (x + width - 60 + dx, floor + storey)], INK, 4) for dx in (0, 30)]
            yield (rect(x + 30 + (width - 90) * i / 9, floor + storey * i / 9, 30, 3, INK) for i in range(9))
