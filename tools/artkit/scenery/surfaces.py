"""Walls, floors and ground. Floors recede to the middle of the picture."""
from .. import *
from .light import overhang
from .stage import HEIGHT, WIDTH, dice, steps


def _courses(color, joint, unit_width, unit_height, gap, stagger=0.5, variety=0.1):
    """A fill of units laid in rows, no two quite the same tone."""
    rng = dice(color, unit_width)
    columns, rows = 7, 8
    units = []
    for row in range(rows):
        tones = [rng.choice((shade, shade, tint))(color, rng.random() ** 2 * variety) for _ in range(columns)]
        for column in range(-1, columns):
            x, y, tone = (column + stagger * (row % 2)) * unit_width, row * unit_height, tones[column]
            units += [
                rect(x, y, unit_width - gap, unit_height - gap, tone),
                rect(x, y, unit_width - gap, 1.5, tint(tone, 0.08)),
            ]
    size = columns * unit_width, rows * unit_height
    return pattern(*size, rect(0, 0, *size, joint), units)


def _wall(x, y, width, height, fill, *details):
    grime = linear((0, PANEL, 0.26), (0.25, PANEL, 0), (0.7, PANEL, 0), (1, PANEL, 0.3))
    area = rect(x, y, width, height, fill)
    return [area, clip(area, details) if details else None, rect(x, y, width, height, grime)]


def _stains(x, y, width, height):
    rng = dice(x, y, width)
    return [
        rect(
            rng.uniform(x, x + width),
            y,
            rng.uniform(8, 40),
            height * rng.uniform(0.15, 0.6),
            linear((PANEL, 0.13), (PANEL, 0)),
        )
        for _ in range(int(width / 70))
    ]


def brick_wall(x, y, width, height, color=BRICK):
    return _wall(x, y, width, height, _courses(color, shade(color, 0.27), 44, 18, 2, variety=0.16))


def concrete_wall(x, y, width, height, color=CONCRETE):
    return _wall(x, y, width, height, _courses(color, shade(color), 190, 110, 3, 0, 0.08), _stains(x, y, width, height))


def tile_wall(x, y, width, height, color="#a9c7c4", size=40):
    return _wall(x, y, width, height, _courses(color, shade(color, 0.2), size, size, 2, 0))


def wood_wall(x, y, width, height, color=WOOD):
    return _wall(x, y, width, height, _courses(color, shade(color, 0.35), 46, 620, 3, 0, 0.18))


def metal_wall(x, y, width, height, color="#4f6484"):
    ribs = pattern(
        28, 8, rect(0, 0, 28, 8, color), rect(0, 0, 4, 8, tint(color, 0.13)), rect(15, 0, 7, 8, shade(color, 0.2))
    )
    return _wall(x, y, width, height, ribs, _stains(x, y, width, height))


def papered_wall(x, y, width, height, color="#5d4a78"):
    paper = pattern(
        64,
        72,
        rect(0, 0, 64, 72, color),
        rect(0, 0, 32, 72, tint(color, 0.04)),
        star(16, 18, 7, 3, tint(color, 0.12), 4),
        star(48, 54, 7, 3, tint(color, 0.09), 4),
    )
    return _wall(x, y, width, height, paper)


@drawing
def wainscot(x, floor, width, height=150, color=WOOD):
    """Panelling along the foot of a wall."""
    top = floor - height
    yield rect(x, top, width, height, linear(color, shade(color)))
    count = max(1, round(width / 130))
    for left in (x + i * width / count for i in range(count)):
        yield [
            rect(left + 14, top + 28, width / count - 28, height - 64, shade(color, 0.3), r=3),
            rect(left + 18, top + 32, width / count - 32, height - 68, shade(color, 0.1), r=2),
        ]
    yield [
        rect(x, top, width, 11, tint(color, 0.18)),
        overhang(x, top + 11, width, 10),
        rect(x, floor - 20, width, 20, shade(color, 0.42)),
    ]


def ceiling(depth=70, color=SURFACE_DARK, width=WIDTH):
    return [
        rect(0, 0, width, depth, linear(shade(color, 0.5), color)),
        rect(0, depth, width, 12, tint(color, 0.13)),
        overhang(0, depth + 12, width, 70),
    ]


def side_walls(floor, color=SURFACE, inset=130, top=82):
    """The left and right walls of a room, which give it depth. Draw them after the floor and the ceiling."""
    near = floor + 620 * inset / (WIDTH / 2 - inset)
    return mirrored(
        WIDTH / 2,
        rect(inset, top, 60, floor - top, linear((PANEL, 0.35), (PANEL, 0), to=(1, 0))),
        poly(
            [(0, top - inset * 0.5), (inset, top), (inset, floor), (0, near)],
            linear(shade(color, 0.5), shade(color, 0.22), to=(1, 0)),
        ),
        poly([(0, near - 24), (inset, floor - 20), (inset, floor), (0, near)], shade(color, 0.65)),
    )


@drawing
def _slabs(top, bottom, size, rows, tone, joint, width, stagger=0):
    """A grid in perspective. `tone(column, row)` colours each slab."""
    vanishing = top - 620

    def corner(column, y):
        return WIDTH / 2 + column * size * (y - vanishing) / (top - vanishing), y

    edges = [top + (bottom - top) * (0.62 * t + 0.38 * t * t) for t in (row / rows for row in range(rows + 1))]
    for row, (far, near) in enumerate(zip(edges, edges[1:])):
        for column in range(-int(WIDTH / 2 / size) - 2, int((width - WIDTH / 2) / size) + 1):
            left = column + stagger * (row % 3)
            yield poly(
                [corner(left, far), corner(left + 1, far), corner(left + 1, near), corner(left, near)],
                tone(column, row),
                stroke=joint,
                stroke_width=1.6,
            )


def _floor(top, width, *slabs):
    return [slabs, rect(0, top, width, HEIGHT - top, linear((0, PANEL, 0.42), (0.16, PANEL, 0.04), (1, PANEL, 0.42)))]


def _mottled(color, variety):
    return lambda column, row: shade(color, dice(column, row).random() * variety)


def tile_floor(top, first="#8d86a8", second="#5a5274", size=96, width=WIDTH):
    return _floor(
        top,
        width,
        _slabs(
            top,
            HEIGHT,
            size,
            max(2, round((HEIGHT - top) / 48)),
            lambda column, row: second if (column + row) % 2 else first,
            shade(second),
            width,
        ),
    )


def wood_floor(top, color=WOOD, width=WIDTH):
    return _floor(
        top,
        width,
        _slabs(
            top, HEIGHT, 280, max(2, round((HEIGHT - top) / 22)), _mottled(color, 0.2), shade(color, 0.4), width, 0.37
        ),
    )


def concrete_floor(top, color=SURFACE_LIGHT, width=WIDTH):
    return _floor(
        top,
        width,
        _slabs(top, HEIGHT, 340, 3, _mottled(color, 0.1), shade(color), width),
        grit(0, top, width, HEIGHT - top),
    )


def carpet(top, color="#6b2240", motif=REWARD, width=WIDTH):
    weave = pattern(
        90,
        36,
        rect(0, 0, 90, 36, color),
        path("M0 18L45 0 90 18 45 36z", stroke=motif, opacity=0.2),
        ellipse(45, 18, 7, 3, motif, opacity=0.25),
    )
    return _floor(top, width, rect(0, top, width, HEIGHT - top, weave))


@drawing
def grit(x, y, width, height):
    """Specks, stains and cracks, to scatter over any ground."""
    rng = dice("grit", x, y)

    def spot():
        return rng.uniform(x, x + width), rng.uniform(y + 12, y + height)

    for _ in range(int(width * height / 2200)):
        yield ellipse(*spot(), rng.uniform(1.5, 4), 1.1, rng.choice((QUIET, PANEL)), opacity=0.13)
    for _ in range(int(width * height / 90000)):
        yield ellipse(*spot(), rng.uniform(50, 120), 11, radial((PANEL, 0.3), (PANEL, 0)))
        turns = "".join(f"l{rng.randint(12, 30)} {rng.randint(-6, 7)}" for _ in range(4))
        yield line("M{:.0f} {:.0f}".format(*spot()) + turns, PANEL, 1.6, opacity=0.4)


def asphalt(top, bottom=HEIGHT, width=WIDTH):
    return [rect(0, top, width, bottom - top, linear("#463e5e", SURFACE_DARK)), grit(0, top, width, bottom - top)]


def road(top, bottom=HEIGHT, width=WIDTH):
    middle = top + (bottom - top) * 0.68
    dashes = (
        poly([(x, middle), (x + 120, middle), (x + 120 + lean, middle + 9), (x + lean, middle + 9)], QUIET, opacity=0.4)
        for x in steps(30, width, 240)
        for lean in [(x - WIDTH / 2) / 90]
    )
    return [asphalt(top, bottom, width), rect(0, top + 20, width, 4, REWARD, opacity=0.3), dashes]


def pavement(top, bottom, color="#615a7e", width=WIDTH):
    """Slabs with a kerb along the near edge. Draw it after the road."""
    kerb = bottom - 22
    return [
        _slabs(top, kerb, 130, max(1, round((kerb - top) / 36)), _mottled(color, 0.14), shade(color, 0.3), width),
        overhang(0, top, width, 26, 0.4),
        rect(0, kerb, width, 8, tint(color, 0.17)),
        rect(0, kerb + 8, width, 14, shade(color, 0.35)),
        overhang(0, bottom, width, 16),
        (rect(x, kerb, 2, 22, shade(color, 0.5)) for x in steps(60, width, 170)),
    ]


@drawing
def lawn(top, bottom=HEIGHT, color=LEAF, width=WIDTH):
    rng = dice("lawn", top)
    yield rect(0, top, width, bottom - top, linear(shade(color, 0.15), shade(color, 0.55)))
    for _ in range(int(width * (bottom - top) / 2600)):
        yield line(
            f"M{rng.uniform(0, width):.0f} {rng.uniform(top + 6, bottom):.0f}l-4-8m8 8v-11m4 11l4-8",
            tint(color, 0.12),
            1.6,
            opacity=rng.uniform(0.2, 0.6),
        )
