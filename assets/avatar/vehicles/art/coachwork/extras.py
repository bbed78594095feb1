"""What sets one car apart from another of its kind. Each function returns an extra for `Car.extras`."""
from artkit import INK, WOOD, shade

from .car import BEAM, BRIGHTWORK, TRIM, disc, headlamp
from .curves import oblong, ring, rounded, steps
from .details import HEADLAMP, MESH, WINDSCREEN, End, Lettering, Seam, Side, Top, shut_line, top_pair
from .solids import PEBBLE, SLAB, Loft, Tube, both_sides, box


def painted(*details):
    def add(car):
        car.body.wearing(*details)

    return add


def livery(*details):
    """Paintwork that lies under the arches, doors and lamps."""

    def add(car):
        fitted, car.body.details = car.body.details, []
        car.body.wearing(*details, fitted)

    return add


def stripes(color, across=(0.06, 0.3)):
    def add(car):
        livery(top_pair(0, car.length, across, color))(car)
        if car.roof:
            car.roof.wearing(top_pair(*car.cabin.stations[1:3], tuple(1.25 * edge for edge in across), color))

    return add


def band(x0, x1, z0, z1, color, slant=0):
    return livery(Side([(x0, z0), (x1 - slant, z0), (x1, z1), (x0 + slant, z1)], color))


def roundel(number, x, z):
    return painted(Side(ring(x, z, 0.19), "#f4efe6", edge=0.01), Lettering(number, x, z - 0.09, 0.28, INK))


def intake(x0, x1, z0, z1):
    return painted(
        Side(rounded([(x0, z1 - 0.04), (x1, z1), (x1 - 0.1, z0), (x0 + 0.6 * (x1 - x0), z0 + 0.03)], 0.05, True), MESH)
    )


def louvres(x0, x1, count, across=(-0.6, 0.6)):
    return painted([Top(x, x + 0.5 * (x1 - x0) / count, across, MESH) for x in steps(x0, x1, count)[:-1]])


def wing(height, color=None, chord=0.34):
    def add(car):
        x1, half = car.length - 0.02, car.width / 2 - 0.06
        x0, z = x1 - chord, car.body.top(x1 - chord) + height
        paint = color or car.color
        return [
            both_sides(lambda side: box(x0 + 0.08, x0 + 0.22, z - height, z, 0.02, TRIM, side * half * 0.55)),
            Loft([(x0, z + 0.03), (x1, z + 0.09)], [(x0, z), (x1, z + 0.05)], half, paint),
            both_sides(
                lambda side: Loft(
                    [(x0 - 0.02, z + 0.06), (x1 + 0.03, z + 0.16)], z - 0.05, 0.012, paint, y=side * (half + 0.012)
                )
            ),
        ]

    return add


def ducktail(color=None):
    def add(car):
        end, z = car.length, car.body.top(car.length - 0.3)
        return Loft(
            [(end - 0.36, z + 0.02), (end - 0.02, z + 0.12)], car.body.top.points, car.width * 0.38, color or car.color
        )

    return add


def scoop(x0, x1, color=None, half=0.24, on_roof=False):
    def add(car):
        base = car.roof if on_roof else car.body
        top = [(x0, base.top(x0) + 0.14), (x1, base.top(x1) + 0.05)]
        mouth = End(oblong(0.04 - half, 0.3, half - 0.04, 0.85), MESH)
        return Loft(top, [(x, base.top(x) + 0.02) for x in (x0, x1)], half, color or car.color, SLAB).wearing(mouth)

    return add


def fins(x0, height):
    def add(car):
        end, body = car.length, car.body
        top = [(x0, body.top(x0) + 0.01), (end - 0.05, body.top(x0) + height), (end, body.top(x0) + height - 0.06)]
        lamp = End(oblong(-0.04, 0.3, 0.04, 0.9), "#e0382f", tail=True)
        return both_sides(
            lambda side: Loft(top, body.top.points, 0.05, car.color, SLAB, side * car.width * 0.39).wearing(lamp)
        )

    return add


def dorsal_fin(x0, x1, z, color):
    return lambda car: Loft([(x0, z), (x1, z)], car.body.top.points, 0.015, color)


def haunches(height, reach=0.72, lamps=True):
    """Wings that swell above the bonnet and the tail, over each wheel."""

    def add(car):
        def swell(x, side):
            x0, x1 = max(0.05, x - reach), min(car.length - 0.05, x + reach)
            top = rounded(
                [
                    (x0, car.body.top(x0)),
                    (x - 0.2, car.body.top(x) + height),
                    (x + 0.15, car.body.top(x) + height),
                    (x1, car.body.top(x1)),
                ],
                0.3,
            )
            lamp = lamps and x < 1.5 and Top(x0 + 0.04, x0 + 0.36, (-1.7, 1.7), HEADLAMP, edge=0.014, lamp=BEAM)
            return Loft(top, car.body.top.points, 0.2, car.color, PEBBLE[2:], side * (car.width / 2 - 0.27)).wearing(
                lamp
            )

        return [swell(x, side) for x in car.axles for side in (-1, 1)]

    return add


def mudguards(color=None, boards=True):
    """Separate wings over wheels that stand clear of the body, with running boards between them."""

    def add(car):
        def guard(x, side):
            r, paint = car.wheel, color or car.color
            arc = [(u, z) for u, z in ring(x, r, r + 0.15, 24) if z > r * 0.85]
            under = [(u, z) for u, z in ring(x, r, r + 0.04, 24) if z > r * 0.85]
            return Loft(arc, under, 0.16, paint, PEBBLE[1:], side * (car.track - 0.13))

        x0, x1 = car.axles[0] + car.wheel + 0.15, car.axles[1] - car.wheel - 0.15
        return [
            [guard(x, side) for x in car.axles for side in (-1, 1)],
            boards and both_sides(lambda side: box(x0, x1, 0.26, 0.31, 0.12, TRIM, side * (car.track - 0.13))),
        ]

    return add


def bug_eyes(x, y, z):
    def lamp(side):
        shell = Loft(
            [(x, z + 0.11), (x + 0.1, z + 0.1), (x + 0.22, z + 0.02)],
            [(x, z - 0.11), (x + 0.1, z - 0.1), (x + 0.22, z - 0.02)],
            [(x, 0.11), (x + 0.22, 0.03)],
            BRIGHTWORK,
            ((0, 0.4), (0.15, 0.78), (0.5, 1), (0.85, 0.78), (1, 0.4)),
            side * y,
        )
        return shell.wearing(headlamp(disc(shell, 0, 0.5, 0.085, x)))

    return lambda car: both_sides(lamp)


def cockpit(x0, x1, seats, humps=0):
    """An open top: a windscreen, two seats, and fairings of length `humps` behind them."""

    def add(car):
        body, half = car.body, car.width * 0.39
        z = body.top(x0)
        body.wearing(
            Top(x0 + 0.1, x1, (-0.94, 0.94), "#1d1a2a", edge=0.02),
            shut_line(rounded([(x0, z), (x0, 0.3), (x1 - 0.15, 0.3), (x1 - 0.15, body.top(x1))], 0.1)),
        )
        screen = Loft(
            [(x0 - 0.12, z + 0.02), (x0 + 0.36, z + 0.36)],
            [(x0 - 0.12, z), (x0 + 0.36, z + 0.32)],
            [(x0 - 0.12, half), (x0 + 0.36, half - 0.1)],
            TRIM,
        )
        screen.wearing(Top(x0 - 0.08, x0 + 0.33, (-0.95, 0.95), WINDSCREEN))
        deck = body.top(x1)
        back = rounded(
            [(x1 - 0.36, deck + 0.02), (x1 - 0.22, deck + 0.27), (x1 - 0.1, deck + 0.27), (x1 - 0.06, deck)], 0.06
        )
        hump = rounded([(x1, deck + 0.22), (x1 + 0.25, deck + 0.24), (x1 + humps, body.top(x1 + humps))], 0.2)
        return [
            screen,
            both_sides(lambda side: Loft(back, deck, 0.22, seats, PEBBLE, side * 0.34)),
            humps and both_sides(lambda side: Loft(hump, body.top.points, 0.24, car.color, PEBBLE[2:], side * 0.34)),
        ]

    return add


def load_bed(x0):
    def add(car):
        x1, z = car.length - 0.1, car.body.top(x0)
        car.body.wearing(
            Top(x0, x1, (-0.95, 0.95), shade(car.color, 0.7), edge=0.015),
            [Top(x0, x1, (y, y + 0.05), shade(car.color, 0.5)) for y in steps(-0.7, 0.65, 5)],
        )
        return crate(x0 + 0.25, z, 0.6, 0.22, 0.3, 0.15)

    return add


def crate(x, z, length, height, half, y=0, color=WOOD):
    straps = [
        [
            Top(at, at + 0.05, (-1, 1), shade(color, 0.5)),
            Side(oblong(at, z, at + 0.05, z + height, 0), shade(color, 0.5)),
        ]
        for at in (x + 0.1, x + length - 0.15)
    ]
    return box(x, x + length, z, z + height, half, color, y).wearing(straps)


def roof_rack(luggage=None):
    def add(car):
        _, x0, x1, _ = car.cabin.stations
        z, y = car.cabin.height, car.roof.flank(x0 + 0.4)[-1][1]
        rails = both_sides(
            lambda side: Tube(
                [
                    (x0 + 0.3, side * y, z + 0.02),
                    (x0 + 0.38, side * y, z + 0.1),
                    (x1 - 0.2, side * y, z + 0.09),
                    (x1 - 0.12, side * y, z),
                ],
                0.02,
                TRIM,
            )
        )
        return [rails, luggage and crate(x0 + 0.7, z + 0.04, 0.9, 0.22, y - 0.14, color=luggage)]

    return add


def bull_bar(car):
    low, high, y = car.body.bottom(0) + 0.02, car.body.top(0) + 0.06, 0.3
    hoop = [(-0.13, -y, low), (-0.13, -y, high), (-0.13, y, high), (-0.13, y, low)]
    return Tube(hoop, 0.03, "#4a4660")


def spare_wheel(car):
    x, z = car.length, car.body.top(car.length) - 0.05
    return Loft(
        [(x, z + 0.34), (x + 0.2, z + 0.34)],
        z - 0.34,
        0.34,
        TRIM,
        ((0, 0.25), (0.1, 0.65), (0.3, 0.94), (0.5, 1), (0.7, 0.94), (0.9, 0.65), (1, 0.25)),
    )


def spot_lamps(z, x=-0.1):
    def add(car):
        bar = box(x, x + 0.09, z, z + 0.18, 0.44, TRIM, section=SLAB)
        return bar.wearing([headlamp(disc(bar, y, 0.5, 0.075, x)) for y in (0.11, 0.32)])

    return add


def blower(x0, x1):
    """An engine that has outgrown its bonnet."""

    def add(car):
        z = car.body.top(x0)
        mouths = [End(ring(y, 0.5, 0.06, 10), "#c8382f") for y in (-0.12, 0, 0.12)]
        return [
            box(x0, x1, z, z + 0.16, 0.19, "#8b87a6", section=SLAB),
            Loft(
                [(x0 - 0.06, z + 0.31), (x1 - 0.1, z + 0.27), (x1, z + 0.18)], z + 0.16, 0.21, BRIGHTWORK, SLAB
            ).wearing(mouths),
        ]

    return add


def side_pipes(x0, x1, z):
    return lambda car: both_sides(
        lambda side: Tube(
            [
                (x0, side * (car.width / 2 + 0.05), z + 0.14),
                (x0 + 0.2, side * (car.width / 2 + 0.05), z),
                (x1, side * (car.width / 2 + 0.05), z),
            ],
            0.04,
            BRIGHTWORK,
        )
    )


def flames(x0, z, colors=("#f2a13c", "#ffe07a")):
    tongues = [
        (0, -0.18),
        (0.7, -0.16),
        (1.3, -0.2),
        (0.75, -0.07),
        (1.1, -0.03),
        (1.6, 0.02),
        (0.8, 0.06),
        (1.25, 0.17),
        (0.6, 0.14),
        (0, 0.18),
    ]
    return livery(
        [Side([(x0 + u * size, z + v * size) for u, v in tongues], color) for color, size in zip(colors, (1, 0.6))]
    )


def chequers(x0, x1, z, size=0.07):
    return livery(
        [
            Side(oblong(x, z + i % 2 * size, x + size, z + (1 + i % 2) * size, 0), INK)
            for i, x in enumerate(steps(x0, x1, round((x1 - x0) / size)))
        ]
    )


def roof_sign(color):
    def add(car):
        x, z = sum(car.cabin.stations[1:3]) / 2, car.cabin.height + 0.01
        return Loft(
            [(x - 0.3, z + 0.03), (x - 0.22, z + 0.17), (x + 0.22, z + 0.17), (x + 0.3, z + 0.03)], z, 0.12, color
        )

    return add


def police(doors, badge_x, badge_z):
    """Contrasting doors with a star, and a light bar."""

    def add(car):
        star = [
            (badge_x + v * (0.16 if i % 2 == 0 else 0.075), badge_z + u * (0.16 if i % 2 == 0 else 0.075))
            for i, (u, v) in enumerate(ring(0, 0, 1, 10))
        ]
        x0, x1 = car.axles[0] + car.wheel + 0.14, car.axles[1] - car.wheel - 0.12
        low = car.clearance + 0.1
        livery(
            Side([(x0, low), (x1, low), (x1, car.body.top(x1) - 0.02), (x0, car.body.top(x0) - 0.02)], doors),
            Side(star, "#e8b84a", edge=0.008),
        )(car)
        x, z = car.length / 2 + 0.15, car.cabin.height + 0.01
        return [
            box(x - 0.13, x + 0.13, z, z + 0.11, half, color, y, SLAB)
            for y, half, color in ((-0.3, 0.2, "#ff3b3b"), (0, 0.1, "#f4efe6"), (0.3, 0.2, "#2f6bff"))
        ]

    return add


def cargo_box(x0, x1, z0, z1, color, stripe, name, ribs=0):
    def add(car):
        middle, half = (x0 + x1) / 2, car.width / 2 + 0.04
        return box(x0, x1, z0, z1, half, color).wearing(
            [
                Seam([(x, z0 + 0.08), (x, z1 - 0.08)], shade(color, 0.35), edge=0.035)
                for x in steps(x0, x1, ribs + 1)[1:-1]
            ],
            [Top(x, x + 0.04, (-0.94, 0.94), shade(color, 0.15)) for x in steps(x0, x1, 8)[1:-1]],
            Side(oblong(x0, z0 + 0.18, x1, z0 + 0.4, 0), stripe),
            Lettering(name, middle, (z0 + z1) / 2, min(0.62, 1.35 * (x1 - x0) / len(name)), stripe),
            End(oblong(0.02, 0.05, half - 0.08, 0.95), shade(color, 0.3), tail=True, mirrored=True, edge=0.015),
        )

    return add
