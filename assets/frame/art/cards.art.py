"""The result cards. The game tints the backs; the faces have their own colours."""
import math

from artkit import *
from artkit.scenery import dice, ribbon

W, H = 280, 400
X, Y = W / 2, H / 2
# The lemon tint of a crime's cards takes out all blue. It leaves these two gold and a deep red.
BRASS, LACQUER = "#ffd2c0", "#f0283c"
DARK = shade(LACQUER, 0.62)


def card(fill, *shapes):
    face = rect(4, 4, W - 8, H - 8, fill, r=24)
    return face, clip(face, shapes), rect(4, 4, W - 8, H - 8, "none", r=24, ink=6)


def back(metal, emblem):
    """Thin metal on red lacquer, which the blue tint of a vehicle's cards turns to midnight."""
    foil = linear(tint(metal, 0.3), metal, shade(metal, 0.12), to=(1, 1))
    panel = rect(24, 24, W - 48, H - 48, radial(LACQUER, shade(LACQUER, 0.36), radius=0.7), r=10)
    fan = [at(X, Y, line([(0, 0), (0, -260)], metal, 2), rotate=turn, opacity=0.25) for turn in range(0, 360, 10)]
    corners = [
        [circle(x, y, radius, DARK, stroke=metal, stroke_width=3) for radius in (48, 34, 20)]
        for x in (24, W - 24)
        for y in (24, H - 24)
    ]
    lozenge = poly([(X, 40), (W - 30, Y), (X, H - 40), (30, Y)], DARK, stroke=foil, stroke_width=5)
    return card(
        shade(LACQUER, 0.72),
        panel,
        clip(panel, fan, corners),
        rect(17, 17, W - 34, H - 34, "none", r=15, stroke=foil, stroke_width=5),
        lozenge,
        [star(X, y, 15, 6, foil) for y in (84, H - 84)],
        circle(X, Y, 84, radial(LACQUER, shade(LACQUER, 0.4)), stroke=foil, stroke_width=8),
        at(X, Y, emblem(foil), scale=1.05),
    )


def mask(foil):
    hood = "M-44 -8C-44 -76 44 -76 44 -8C44 22 30 34 30 44L42 62Q0 76 -42 62L-30 44C-30 34 -44 22 -44 -8Z"
    return [
        path(hood, INK, stroke=foil, stroke_width=5),
        mirrored(0, path("M-33 -20L-7 -12Q-9 3 -21 2Q-35 0 -33 -20Z", foil)),
        rect(-14, 20, 28, 11, foil, r=5),
    ]


def steering_wheel(foil):
    return [
        circle(0, 0, 52, "none", stroke=foil, stroke_width=14),
        path("M-50 -14Q0 -28 50 -14V4Q14 6 10 50H-10Q-14 6 -50 4Z", foil),
        circle(0, 0, 9, INK),
    ]


def face(color, *prize):
    rays = [
        at(X, Y, poly([(0, 0), (-34, -300), (34, -300)], WHITE), rotate=turn, opacity=0.1) for turn in range(0, 360, 30)
    ]
    sparks = [star(x, y, size, size / 4, LAMP, tips=4) for x, y, size in ((58, 84, 18), (222, 108, 12), (216, 322, 16))]
    return card(
        radial(color, shade(color, 0.7), radius=0.7),
        rays,
        rect(18, 18, W - 36, H - 36, "none", r=14, stroke=tint(color, 0.5), stroke_width=4),
        sparks,
        poly([(0, 0), (190, 0), (0, 260)], WHITE, opacity=0.1),
        at(X, Y, prize),
    )


def bundle(x, y, turn):
    note = "#8fdc8a"
    return at(
        x,
        y,
        rect(-84, -34, 168, 86, shade(note, 0.4), r=6, ink=4),
        rect(-84, -48, 168, 84, note, r=6, ink=4),
        rect(-73, -37, 146, 62, "none", r=4, stroke=shade(note, 0.4), stroke_width=3),
        rect(-22, -48, 44, 100, CREAM, ink=4),
        text(0, 10, "$", 46, LEAF),
        rotate=turn,
    )


def coin(x, y, radius):
    return [
        circle(x + 5, y + 5, radius, shade(REWARD, 0.35), ink=4),
        circle(x, y, radius, REWARD, ink=4),
        circle(x, y, radius * 0.74, tint(REWARD, 0.3), stroke=shade(REWARD), stroke_width=4),
        star(x, y, radius * 0.5, radius * 0.22, shade(REWARD, 0.2)),
    ]


def medal():
    corner = lambda radius, step: (radius * math.sin(step * math.pi / 5), -radius * math.cos(step * math.pi / 5))
    # One half of each point. The pentagon between the points stays plain, for the letters.
    facets = [
        poly([corner(100, step), corner(48, step + 1), corner(39, step)], shade(REWARD, 0.18))
        for step in range(0, 10, 2)
    ]
    return [
        star(0, 0, 100, 48, tint(REWARD, 0.2)),
        facets,
        star(0, 0, 100, 48, "none", ink=5),
        text(0, 20, "XP", 54, INK),
    ]


for key, drawing in {
    "card-selection-crime": back(BRASS, mask),
    "card-selection-vehicle": back(WHITE, steering_wheel),
    "card-cash-reward": face(GREEN, bundle(0, 44, 8), bundle(0, -30, -12)),
    "card-gold-reward": face(ORANGE, coin(-42, 46, 48), coin(44, 38, 48), coin(0, -24, 66)),
    "card-xp-reward": face(VIOLET, medal()),
}.items():
    sprite(key, (W, H), drawing, resolution=1.5)


def card_table(felt, glare):
    """Where the cards lie."""
    shadows = [blur(9, rect(x - 141, 426, 282, 412, INK, r=24, opacity=0.35)) for x in range(300, 1621, 330)]
    return [
        ellipse(960, 1400, 2440, 1084, INK, opacity=0.4),
        ellipse(960, 1400, 2430, 1072, "#a0603c"),
        ellipse(960, 1400, 2406, 1050, "#4a2430"),
        ellipse(960, 1400, 2400, 1042, linear((0, felt), (0.4, shade(felt, 0.6)))),
        ellipse(960, 620, 1000, 330, radial((glare, 0.34), (glare, 0))),
        shadows,
    ]


def room(color):
    return [rect(0, 0, 1920, 1080, radial(color, shade(color, 0.75), center=(0.5, 0.3), radius=0.8))]


def winnings():
    rng = dice("winnings")
    beams = [
        at(
            960,
            420,
            poly([(0, 0), (-84, -1300), (84, -1300)], linear((LAMP, 0.03), (LAMP, 0.24), to=(0, -1))),
            rotate=turn,
        )
        for turn in range(-100, 101, 20)
    ]
    heaps = [
        at(x, y, bundle(0, 0, rng.uniform(-25, 25)) if i % 3 else coin(0, 0, 44))
        for side in (0, 1920)
        for i, (x, y) in enumerate(
            (abs(side - dx), y)
            for dx, y in ((150, 930), (50, 950), (190, 1000), (330, 1010), (70, 1040), (400, 1070), (230, 1075))
        )
    ]
    return [room("#5a3490"), beams, card_table("#1f8a58", LAMP), heaps, ribbon(960, 124, 1528, 150, "#1f9a4c")]


def lockup():
    lights = [
        ellipse(x, 300, 900, 640, radial((color, 0.75), (color, 0)))
        for x, color in ((40, "#e02038"), (1880, "#2050ff"))
    ]
    hazard = pattern(120, 56, rect(0, 0, 120, 56, REWARD), path("M0 56L40 0H100L60 56Z", INK))
    tape = [
        at(
            x,
            y,
            rect(-700, 0, 1400, 56, hazard),
            rect(-700, 0, 1400, 56, linear((WHITE, 0.15), (INK, 0.3))),
            rotate=turn,
        )
        for x, y, turn in ((100, 950, 20), (1820, 950, -17))
    ]
    return [
        room("#352c58"),
        lights,
        card_table("#3c4668", "#8fa4e8"),
        tape,
        ribbon(960, 124, 1528, 150, "#c41c2c", "#ffb0a0"),
    ]


# What lies behind the cards.
sprite("card-table-won", (1920, 1080), winnings(), resolution=0.75)
sprite("card-table-lost", (1920, 1080), lockup(), resolution=0.75)
