"""The laundry where crews meet, and across the square the Reserve that they all have in mind."""
from artkit import *
from artkit.scenery import *
from kit import *

GROUND = 742
PLAZA = 668
STONE = "#6c6690"
AQUA = "#8fe8f0"


def searchlight(x, lean):
    beam = [(x - 9, 300), (x + 9, 300), (x + lean + 90, -10), (x + lean - 90, -10)]
    return poly(beam, linear(("#ffe9d0", 0.02), ("#ffe9d0", 0.34)))


@drawing
def reserve(middle):
    left, right = middle - 380, middle + 380
    yield searchlight(middle - 290, -150), searchlight(middle + 300, 130)
    yield concrete_wall(middle - 230, 150, 460, 110, shade(STONE, 0.4)), cornice(middle - 236, 146, 472, SURFACE)
    yield concrete_wall(left, 250, 760, PLAZA - 250, shade(STONE, 0.2)), cornice(left - 10, 240, 780, SURFACE_LIGHT)
    yield rect(left, 272, 760, 68, shade(STONE, 0.55))
    yield glow(6, text(middle, 322, "BRACKENFOLD RESERVE", 44, "#ffd98a", spacing=9))
    yield neon_line([(left, 346), (right, 346)], SIREN, 4), neon_line(
        [(middle - 230, 176), (middle + 230, 176)], SIREN, 3
    )
    yield rect(middle - 165, 368, 330, PLAZA - 368, shade(STONE, 0.7)), halo(middle, 510, 230, SIREN, 0.6)
    yield vault_door(middle - 4, 506, 108)
    for side in (-1, 1):
        slit = middle + side * 268
        yield rect(slit - 20, 392, 40, 200, linear("#ffd98a", "#e8805a"))
        yield [rect(slit - 20, bar, 40, 4, SURFACE_DARK) for bar in range(412, 590, 25)]
        for offset in (196, 340):
            yield column(middle + side * offset, PLAZA - 26, 290, 50, "#9a92b8")
            yield halo(middle + side * offset, PLAZA - 40, 90, LAMP, 0.42)
        yield security_camera(middle + side * 150, 384, flip=side > 0)
    for stair in range(3):
        top, reach = PLAZA - 28 + stair * 14, 390 + stair * 18
        yield rect(middle - reach, top, reach * 2, 14, shade(STONE, 0.1)), rect(
            middle - reach, top, reach * 2, 4, tint(STONE, 0.2)
        )
    yield pool(middle, PLAZA + 22, 300, SIREN, 0.4)


def spin_cycle(turn):
    return [banknote(-8, 10, turn, 0.7), banknote(12, 2, turn + 70, 0.7), banknote(-6, -12, turn - 40, 0.6)]


@drawing
def laundry():
    yield water_tower(1600, 150), building(960, 150, 840, GROUND - 150, "#4f5a78")
    yield windows(960, 196, 820, lit=0.4), pipe([(984, 160), (984, GROUND)])
    machines = [
        washer(1096, 704, ellipse(0, 16, 34, 20, PINK)),
        washer(1224, 704, spin_cycle(20)),
        washer(1352, 704, spin_cycle(-50)),
    ]
    line_of_notes = [line("M1030,506 Q1225,544 1420,506", SURFACE, 2)] + [
        banknote(x, y, 90 + turn, 0.62)
        for x, y, turn in ((1120, 536, 6), (1180, 540, -4), (1240, 541, 3), (1300, 538, -7))
    ]
    inside = [tile_wall(1020, 480, 410, 230, "#bfe6e2", 30), halo(1225, 490, 260, WHITE, 0.5), machines, line_of_notes]
    yield shopfront(1020, 480, 410, 226, inside, panes=1)
    yield awning(1008, 446, 434, TEAL, drop=42)
    yield neon_sign(1370, 374, "CLEAN GETAWAY", 58, AQUA, border=PINK)
    yield glow(
        5,
        [
            circle(x, y, r, "none", stroke=AQUA, stroke_width=3)
            for x, y, r in ((1700, 352, 20), (1728, 318, 12), (1706, 296, 7))
        ],
    )
    yield back_door(1580)


@drawing
def back_door(x):
    """Steel, with a slot to look through, under the only red lamp in the street."""
    top = GROUND - 276
    yield rect(x - 88, top - 14, 176, 290, SURFACE_DARK), rect(x - 74, top, 148, 276, linear("#6a4a5c", "#3c3050"))
    yield [circle(x + side * 62, y, 3.5, "#a88a98") for side in (-1, 1) for y in range(top + 16, GROUND, 35)]
    yield rect(x - 40, top + 50, 80, 30, PANEL, r=4)
    yield [
        [ellipse(x + side * 15, top + 65, 9, 6, CREAM), circle(x + side * 15 - 3, top + 65, 4, INK)] for side in (-1, 1)
    ]
    yield rect(x - 44, top + 44, 88, 8, STEEL, r=3), rect(x - 58, top + 150, 10, 44, STEEL, r=4)
    yield rect(x - 74, GROUND - 5, 148, 5, "#ffb469")
    yield halo(x, top - 26, 170, SIREN, 0.55), rect(x - 15, top - 40, 30, 26, "#ff9a8a", r=12)
    yield line(f"M{x - 15},{top - 28} h30 M{x},{top - 40} v26", SURFACE_DARK, 2.5)
    yield spill(x - 74, GROUND, 148, 150, SIREN, 0.4)


place(
    "heist-0",
    dusk(PLAZA, seed=15, sun=0.5),
    skyline(PLAZA, seed=15, height=470),
    rect(0, PLAZA, 1778, 90, linear("#4a4266", "#3a3452")),
    reserve(450),
    standing(870, 724, armored_van(0, 0), size=2),
    [bollard(x, 738) for x in range(40, 620, 110)],
    road(836),
    pavement(GROUND, 846),
    laundry(),
    spill(1020, GROUND, 410, color=AQUA, strength=0.26),
    streak(1230, 866, 320, 130, AQUA, 0.22),
    streak(1580, 866, 120, 130, SIREN),
    puddle(1010, 944, 260),
    litter(560, 800, 900),
    banknote(1440, 800, -12, 0.6),
    manhole(300, 900),
    trash_bags(1736, 776),
    hydrant(70, 824),
    street_lamp(918, 812, 560, flip=True),
    vignette(),
)
