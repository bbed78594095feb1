"""The general icons: white shapes on a square of 96 units, so that a screen can give them any colour."""
from artkit import *

SIDE = 96
MIDDLE = SIDE / 2


def softened(width):
    return dict(stroke=WHITE, stroke_width=width, stroke_linejoin="round")


def solid(outline, soften=6):
    return path(outline, WHITE, **softened(soften))


def soft_star(x, y, outer, inner, soften):
    return star(x, y, outer, inner, WHITE, **softened(soften))


def stroke(route, width=10):
    return line(route, WHITE, width)


def disc(x, y, radius):
    return circle(x, y, radius, WHITE)


def ring(x, y, radius, width=9):
    return circle(x, y, radius, "none", stroke=WHITE, stroke_width=width)


def box(x, y, width, height, radius=6):
    return rect(x, y, width, height, WHITE, r=radius)


def turned(degrees, shape):
    return group(shape, transform=f"rotate({degrees} {MIDDLE} {MIDDLE})")


def punched(shape, holes):
    return cut(holes.replace(WHITE, BLACK), shape)


CHEVRON = stroke("M37 20 65 48 37 76", 13)
ARROW = stroke("M16 48H78M54 22 80 48 54 74", 12)
DOLLAR = "M65 30C60 19 32 18 32 35 32 52 66 43 66 61 66 78 35 78 30 65M48 11V85"
QUESTION = stroke("M36 37C36 22 60 22 60 37 60 47 48 46 48 56", 9) + disc(48, 71, 5.5)
EXCLAMATION = stroke("M48 20V54", 15) + disc(48, 77, 9)
SPEAKER = solid("M12 38H26L46 20V76L26 58H12Z")
LOCK_HOLE = disc(48, 60, 7) + stroke("M48 62V73", 7)
PERSON = disc(48, 29, 18) + solid("M17 84C17 47 79 47 79 84Z")
SHIELD = "M48 10C58 17 69 20 80 20V46C80 66 66 79 48 87 30 79 16 66 16 46V20C27 20 38 17 48 10Z"

ICONS = {
    "Close": stroke("M24 24 72 72M72 24 24 72", 13),
    "Check": stroke("M18 51 39 72 79 27", 13),
    "Plus": stroke("M48 19V77M19 48H77", 13),
    "Minus": stroke("M19 48H77", 13),
    "Right": CHEVRON,
    "Down": turned(90, CHEVRON),
    "Left": turned(180, CHEVRON),
    "Up": turned(270, CHEVRON),
    "ArrowRight": ARROW,
    "ArrowDown": turned(90, ARROW),
    "ArrowLeft": turned(180, ARROW),
    "ArrowUp": turned(270, ARROW),
    "Back": stroke("M36 16 16 36 36 56M18 36H58C88 36 88 80 58 80H38", 11),
    "Refresh": stroke("M78 58A31 31 0 1 1 74 30", 11) + solid("M84 14V40H58Z", 4),
    "Swap": stroke("M16 31H78M62 15 79 31 62 47M80 65H18M34 49 17 65 34 81", 9),
    "Menu": stroke("M18 26H78M18 48H78M18 70H78", 11),
    "Play": solid("M28 17 80 48 28 79Z", 8),
    "Pause": box(22, 16, 19, 64) + box(55, 16, 19, 64),
    "Stop": box(20, 20, 56, 56, 9),
    "Exit": stroke("M46 14H18V82H46M40 48H82M66 31 83 48 66 65", 9),
    "Lock": punched(box(18, 41, 60, 47, 9) + stroke("M32 44V29C32 7 64 7 64 29V44"), LOCK_HOLE),
    "Unlock": punched(box(18, 41, 60, 47, 9) + stroke("M32 44V27C32 7 60 6 64 23"), LOCK_HOLE),
    "Key": ring(30, 64, 15, 11) + stroke("M42 53 78 17M72 24 83 35M59 37 67 45"),
    "Money": stroke(DOLLAR, 11),
    "Cash": punched(box(5, 23, 86, 50, 8), ring(48, 48, 13, 6) + disc(19, 48, 4.5) + disc(77, 48, 4.5)),
    "Coin": punched(disc(48, 48, 41), ring(48, 48, 31, 4) + soft_star(48, 49, 19, 8.5, 3)),
    "Bank": solid("M10 32 48 10 86 32Z", 5) + stroke("M22 46V68M48 46V68M74 46V68", 11) + box(8, 77, 80, 10, 4),
    "Safe": punched(
        box(11, 12, 74, 66, 10) + box(20, 74, 14, 12, 3) + box(62, 74, 14, 12, 3),
        ring(53, 45, 15, 6) + disc(53, 45, 4) + stroke("M23 28V36M23 54V62", 5),
    ),
    "Cart": stroke("M8 16H20L31 63H76", 8) + solid("M25 27H85L78 50H30Z") + disc(36, 80, 7.5) + disc(70, 80, 7.5),
    "Tag": punched(solid("M13 13H46L85 52 52 85 13 46Z", 8), disc(31, 31, 7.5)),
    "Gift": punched(
        box(11, 31, 74, 19, 5) + box(17, 55, 62, 32, 5) + stroke("M48 29C36 2 16 22 36 29M48 29C60 2 80 22 60 29", 7),
        box(44, 33, 8, 56, 0),
    ),
    "Crate": punched(solid("M48 10 83 28V68L48 87 13 68V28Z"), stroke("M12 28 48 46 84 28M48 46V90", 5)),
    "Heart": solid("M48 82C22 63 11 50 11 35 11 14 39 9 48 31 57 9 85 14 85 35 85 50 74 63 48 82Z"),
    "Health": solid("M37 13H59V37H83V59H59V83H37V59H13V37H37Z", 7),
    "Shield": solid(SHIELD),
    "Police": punched(solid(SHIELD), soft_star(48, 48, 20, 9, 3)),
    "Star": soft_star(48, 51, 40, 19, 7),
    "Bolt": solid("M56 9 20 54H44L39 87 76 40H52Z", 5),
    "Flame": punched(
        solid("M46 9C52 27 77 36 77 60 77 95 19 95 19 60 19 48 26 40 31 34 " "33 41 35 44 39 45 44 34 41 21 46 9Z", 4),
        solid("M49 57C52 64 60 67 60 74 60 86 37 86 37 74 37 68 46 65 49 57Z", 1),
    ),
    "Skull": punched(
        solid("M48 11C94 11 90 58 70 66V84H26V66C6 58 2 11 48 11Z"),
        disc(33, 47, 10) + disc(63, 47, 10) + solid("M48 58 52 66H44Z", 2) + stroke("M40 78V90M56 78V90", 4),
    ),
    "Target": ring(48, 48, 29, 8) + disc(48, 48, 8) + stroke("M48 8V26M48 70V88M8 48H26M70 48H88", 8),
    "Trophy": (
        solid("M29 13H67V38C67 64 29 64 29 38Z")
        + stroke("M48 58V80M32 83H64", 10)
        + stroke("M28 22H12C12 40 18 46 30 48M68 22H84C84 40 78 46 66 48", 7)
    ),
    "Crown": solid("M11 28 32 46 48 17 64 46 85 28 77 67H19Z") + box(16, 75, 64, 9, 4),
    "Flag": stroke("M20 12V86", 9) + solid("M22 17C42 6 56 28 80 17V53C56 64 42 42 22 53Z", 4),
    "Clock": ring(48, 48, 36) + stroke("M48 28V49L62 58", 8),
    "Calendar": punched(box(12, 18, 72, 68, 9) + stroke("M31 11V22M65 11V22", 9), box(20, 38, 56, 40, 3))
    + stroke("M35 58 45 67 62 48", 7),
    "Gear": punched(
        disc(48, 48, 31) + "".join(turned(45 * i, box(39, 6, 18, 84, 5)) for i in range(4)), disc(48, 48, 14)
    ),
    "Wrench": punched(disc(65, 31, 23) + stroke("M58 38 19 77", 19), stroke("M66 30 90 6", 17) + disc(20, 76, 4)),
    "Info": punched(disc(48, 48, 41), disc(48, 28, 6.5) + stroke("M48 46V70", 11)),
    "Question": punched(disc(48, 48, 41), QUESTION),
    "Warning": punched(solid("M48 13 87 81H9Z", 10), stroke("M48 36V57", 9) + disc(48, 72, 5.5)),
    "Hint": EXCLAMATION,
    "Ban": ring(48, 48, 35, 11) + stroke("M24 24 72 72", 11),
    "Search": ring(41, 41, 25, 10) + stroke("M61 61 82 82", 13),
    "Trash": punched(
        solid("M24 35H72L67 85H29Z") + stroke("M16 22H80M38 20V12H58V20", 8), stroke("M40 46 41 74M56 46 55 74", 6)
    ),
    "Edit": punched(solid("M13 83 18 61 66 13 83 30 35 78Z"), stroke("M53 19 77 43", 5)),
    "Copy": punched(box(32, 8, 52, 58, 9), box(6, 24, 64, 70, 14)) + box(12, 30, 52, 58, 9),
    "Eye": punched(solid("M7 48C28 13 68 13 89 48 68 83 28 83 7 48Z", 4), ring(48, 48, 14, 8)),
    "Person": PERSON,
    "People": (
        punched(disc(67, 33, 13) + solid("M46 76C46 46 89 46 89 76Z"), solid("M7 80C7 44 61 44 61 80Z", 16))
        + disc(34, 30, 15)
        + solid("M7 80C7 44 61 44 61 80Z")
    ),
    "Rings": ring(35, 58, 22, 8) + ring(61, 58, 22, 8) + solid("M54 14H68L73 21 61 32 49 21Z", 2),
    "Mail": punched(box(8, 20, 80, 58, 9), stroke("M12 27 48 54 84 27", 6)),
    "Chat": punched(
        box(9, 13, 78, 56, 14) + solid("M26 64V85L50 64Z", 4), disc(30, 41, 5.5) + disc(48, 41, 5.5) + disc(66, 41, 5.5)
    ),
    "Bell": (
        solid("M15 69C27 58 19 15 48 15 77 15 69 58 81 69Z") + solid("M39 80C41 90 55 90 57 80Z", 3) + disc(48, 11, 5)
    ),
    "Home": solid("M48 12 86 46H75V84H58V58H38V84H21V46H10Z"),
    "Pin": punched(solid("M48 87C34 68 21 54 21 37 21 2 75 2 75 37 75 54 62 68 48 87Z"), disc(48, 37, 12)),
    "Map": punched(solid("M11 22 36 13 60 22 85 13V74L60 83 36 74 11 83Z"), stroke("M36 6V82M60 14V90", 5)),
    "Globe": ring(48, 48, 37, 7) + stroke("M48 11C24 30 24 66 48 85 72 66 72 30 48 11M14 36H82M14 60H82", 6),
    "Car": punched(
        solid("M8 66V52L21 46 31 27H62L75 46 88 51V66Z") + disc(27, 68, 12) + disc(69, 68, 12),
        solid("M35 34H44V45H29ZM51 34H59L66 45H51Z", 1) + disc(27, 68, 4.5) + disc(69, 68, 4.5),
    ),
    "Gauge": stroke("M19 74A37 37 0 1 1 77 74", 9) + stroke("M48 54 64 33", 8) + disc(48, 54, 9),
    "Pistol": solid("M10 25H87V42H46L40 50 35 77H15L22 44 10 38Z", 5) + stroke("M57 43C57 58 46 57 39 56", 5),
    "Shirt": solid("M34 14C40 25 56 25 62 14L88 28 79 46 69 42V83H27V42L17 46 8 28Z", 5),
    "Dice": punched(
        box(12, 12, 72, 72, 15), "".join(disc(x, y, 6.5) for x, y in [(31, 31), (65, 31), (48, 48), (31, 65), (65, 65)])
    ),
    "Chart": box(12, 52, 19, 32, 4) + box(38.5, 12, 19, 72, 4) + box(65, 34, 19, 50, 4),
    "Video": punched(box(7, 18, 82, 60, 13), solid("M39 34 63 48 39 62Z", 4)),
    "Music": disc(25, 73, 13) + disc(69, 65, 13) + stroke("M34 72V22M78 64V14", 8) + solid("M34 21 78 12V26L34 35Z", 4),
    "Sound": SPEAKER + stroke("M61 36C67 43 67 53 61 60M73 24C86 38 86 58 73 72", 8),
    "Fuel": (
        punched(box(16, 11, 44, 72, 8), box(24, 20, 28, 22, 3))
        + box(10, 78, 56, 9, 3)
        + stroke("M60 50H68V70C68 80 83 80 83 70V36L72 23", 6)
    ),
    "Gem": punched(solid("M27 17H69L88 39 48 84 8 39Z", 5), stroke("M4 39H92M40 14 32 39 48 82 64 39 56 14", 3.5)),
    "Motorcycle": (
        ring(20, 64, 13, 7)
        + ring(76, 64, 13, 7)
        + stroke("M76 64 62 25H52M20 64H44", 7)
        + solid("M12 39H36L46 35H64L54 63H40L30 47Z", 4)
    ),
    "Anchor": ring(48, 18, 8, 6)
    + stroke("M48 28V84M33 38H63M14 56C18 92 78 92 82 56M9 64 14 53 25 59M87 64 82 53 71 59", 8),
    "Briefcase": (
        punched(box(9, 29, 78, 53, 9), stroke("M4 53H92", 4)) + box(40, 46, 16, 15, 3) + stroke("M35 28V17H61V28", 7)
    ),
    "Vase": solid("M34 12H62L56 26C80 38 72 62 56 76L62 85H34L40 76C24 62 16 38 40 26Z", 4)
    + stroke("M36 22C12 14 12 42 27 46M60 22C84 14 84 42 69 46", 5),
    "Mask": punched(
        solid("M7 36C24 22 40 33 48 33 56 33 72 22 89 36 90 70 62 74 48 58 34 74 6 70 7 36Z", 4),
        solid("M20 44Q33 38 39 50Q26 58 20 44ZM76 44Q63 38 57 50Q70 58 76 44Z", 2),
    ),
    "Mute": SPEAKER + stroke("M63 37 85 59M85 37 63 59", 8),
}

with sheet():
    for name, drawing in ICONS.items():
        sprite(f"Icon{name}", (SIDE, SIDE), drawing, resolution=1.5)
