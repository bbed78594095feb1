"""What lies in a container. Each prop has a glow of its own outline, which pulses behind it until it is pocketed."""
from artkit import *

NOTE = "#7cc47a"
SACK = "#b98a5c"
SHINE = 16, "#fff2b0"
# From the everyday cars to the rare ones.
FOBS = (STEEL, GREEN, BLUE, REWARD)


def prop(key, box, *drawings):
    sprite_set(key, box, [outlined(shapes, width=4) for shapes in drawings], pivot=(0, 0), resolution=2)
    sprite_set(key + "Highlight", box, [aura(*SHINE, shapes) for shapes in drawings], pivot=(0, 0))


def money_case():
    bundles = [
        [rect(x, y, 54, 24, tint(NOTE, 0.1 * row), r=2, ink=2.5), rect(x + 21, y, 12, 24, CREAM)]
        for row, y in enumerate((-26, -14, -2))
        for x in (-84, -27, 30)
    ]
    return [
        rect(-92, -92, 184, 84, "#a9a6c0", r=10),
        rect(-81, -82, 162, 66, linear("#5a1630", "#8c2440"), r=5),
        line("M-60-60H60", "#4a1230", 3),
        poly([(-92, -14), (92, -14), (102, 22), (-102, 22)], SURFACE_DARK),
        bundles,
        rect(-102, 18, 204, 42, linear("#e2e0ee", "#8b87a6"), r=8, ink=3),
        mirrored(0, rect(54, 20, 20, 20, REWARD, r=3, ink=2.5)),
        line("M-26 34v12h52v-12", INK, 7),
    ]


def coin(x, y):
    return [rect(x - 24, y - 1, 48, 11, shade(REWARD, 0.3), r=5, ink=2), ellipse(x, y, 24, 8, tint(REWARD, 0.2), ink=2)]


def coin_face(x, y, radius):
    return [
        circle(x, y, radius, REWARD, ink=3),
        circle(x, y, radius * 0.72, "none", stroke=shade(REWARD), stroke_width=2.5),
        star(x, y, radius * 0.5, radius * 0.22, shade(REWARD, 0.35)),
    ]


def coin_stack():
    return [
        [coin(x, foot - 10 * i) for x, foot, count in ((-6, 16, 7), (-38, 28, 4)) for i in range(count)],
        coin_face(32, 16, 26),
    ]


def coin_bag():
    return [
        [coin_face(x, y, 14) for x, y in ((-16, -70), (16, -72), (0, -78))],
        path(
            "M-22-40L-38-68Q0-56 38-68L22-40Q76 0 66 44Q62 62 0 62Q-62 62-66 44Q-76 0-22-40z",
            linear((0, tint(SACK, 0.2)), (0.7, SACK), (0.7, shade(SACK)), (1, shade(SACK)), to=(1, 0)),
        ),
        line("M-24-40H24M14-40l16 20", ACTION, 8),
        coin_face(-2, 16, 28),
    ]


def car_key(color):
    return at(
        0,
        0,
        path("M0-9H72l10 9-10 10h-8l-6-7-7 7h-8l-6-7-7 7H0z", linear("#f0eef8", STEEL)),
        circle(-66, 0, 17, "none", stroke="#d8d6e6", stroke_width=6),
        rect(-62, -27, 70, 54, color, r=18, ink=3),
        rect(-50, -17, 48, 34, SURFACE_DARK, r=11),
        circle(-37, 0, 7, CREAM),
        circle(-16, 0, 7, RED),
        rotate=-14,
    )


def weapon_box(half_width, color):
    return [
        line("M-22-30v-12h44v12", SURFACE_DARK, 8),
        rect(-half_width, -32, 2 * half_width, 68, linear(color, shade(color, 0.35)), r=8),
        rect(-half_width, -32, 2 * half_width, 20, tint(color, 0.18), r=8, ink=2.5),
        mirrored(0, rect(half_width - 34, -22, 16, 26, "#d8d6e6", r=3, ink=2.5)),
        circle(0, 12, 12, "none", stroke=YELLOW, stroke_width=3),
        line("M-18 12h36M0-5v34", YELLOW, 3),
    ]


with sheet():
    prop("MoneyCase", (-130, -120, 260, 208), money_case())
    prop("CoinBag", (-96, -120, 192, 210), coin_bag())
    prop("CoinStack", (-90, -80, 180, 150), coin_stack())
    prop("CarKey", (-112, -62, 224, 130), *map(car_key, FOBS))
    prop("Box", (-130, -74, 260, 138), weapon_box(66, "#5a6488"), weapon_box(102, "#5c7448"))
    sprite("MoneyStackHighlight", (-80, -50, 160, 104), aura(*SHINE, rect(-52, -22, 104, 48, NOTE)), pivot=(0, 0))
