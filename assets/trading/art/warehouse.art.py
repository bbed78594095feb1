"""The warehouse: its yard while it is for sale and once it is at work, its floor, and its garage."""
from artkit import *
from artkit.scenery import *
from contraband import *
from freight import DULL, RUST, container_side, forklift, gantry_crane, hazard_stripe

GROUND, EAVES, RIDGE = 720, 300, 170
SHEDS = (640, 1200)
SPAN = 560
CLADDING, ROOF = "#6f7498", "#b8744a"
AMBER = "#ffc060"


def gable_window(x, lit):
    outline = f"M{x - 62} 296a62 62 0 0 1 124 0z"
    return [
        halo(x, 270, 150, AMBER, 0.4) if lit else None,
        path(outline, warm_room() if lit else dark_glass(), stroke=SURFACE_DARK, stroke_width=8),
        line(f"M{x} 296v-62M{x} 296l-44-44M{x} 296l44-44", SURFACE_DARK, 4),
    ]


def shed(left, lit):
    middle, right = left + SPAN / 2, left + SPAN
    front = poly([(left, GROUND), (left, EAVES), (middle, RIDGE), (right, EAVES), (right, GROUND)], WHITE)
    eaves = [(left - 14, EAVES + 4), (middle, RIDGE - 2), (right + 14, EAVES + 4)]
    rust = [
        rect(left + x, EAVES - 30, 12, length, linear((ROOF, 0.4), (ROOF, 0)))
        for x, length in ((50, 170), (84, 110), (470, 200))
    ]
    return [
        clip(
            front,
            metal_wall(left, RIDGE, SPAN, GROUND - RIDGE, CLADDING if lit else shade(CLADDING, 0.2)),
            brick_wall(left, 600, SPAN, 120, BRICK),
            rect(left, 594, SPAN, 10, CONCRETE),
            rust,
            line([(x, y + 22) for x, y in eaves], PANEL, 26, opacity=0.3),
        ),
        gable_window(middle, lit),
        line(eaves, shade(ROOF, 0.3), 24),
        line([(x, y - 7) for x, y in eaves], ROOF, 10),
    ]


def trailer(x, y, color):
    wheels = [[circle(cx, -24, 24, INK), circle(cx, -24, 11, SURFACE_LIGHT)] for cx in (90, 144)]
    return at(
        x,
        y,
        shadow(0, 0, 440),
        line("M-130-50V0M-144 0h28", SURFACE_DARK, 8),
        container_side(-200, -52, 400, 160, color),
        rect(-200, -54, 400, 12, SURFACE_DARK),
        wheels,
    )


def pallet(x, y, width=150):
    left = x - width / 2
    return [
        shadow(x, y, width * 1.2),
        [rect(left + (width - 20) * i / 2, y - 14, 20, 14, shade(WOOD, 0.3)) for i in range(3)],
        rect(left, y - 21, width, 8, tint(WOOD, 0.15)),
    ]


def loaded_pallet(x, y, goods, rows=2):
    heap = [
        at(x + offset, y - 21 - 54 * row, goods(), scale=0.66)
        for row in range(rows)
        for offset in ((-38, 34), (-2,))[row]
    ]
    return [pallet(x, y), heap]


def weeds(*spots):
    return [line(f"M{x} {y}l-12-26M{x} {y}l2-36M{x} {y}l16-22", tint(LEAF, 0.1), 4) for x, y in spots]


def boards(x, y, width):
    return [
        at(x, y + dy, rect(-width / 2, -11, width, 22, tint(WOOD, 0.1), r=2), rotate=turn)
        for dy, turn in ((-26, -8), (8, 6), (38, -3))
    ]


def yard(lit):
    return [
        dusk(GROUND - 110, seed=47, sun=0.2),
        moon(520, 170, 30),
        skyline(GROUND - 110, seed=47, height=260),
        gantry_crane(400, GROUND - 100, "#4a3868", 0.7),
        concrete_floor(GROUND - 110),
        chain_fence(-10, GROUND - 80, 670, 170),
        trailer(200, GROUND - 40, DULL[1]) if lit else None,
        [shed(left, lit) for left in SHEDS],
        pipe([(1200, EAVES + 10), (1200, GROUND - 6)]),
        overhang(640, GROUND, 1120, 26),
        shutter(730, 440, 380, GROUND - 440, "#c48a3c" if lit else "#7a6458", raised=0.25 if lit else 0),
        [hazard_stripe(x, 600, 18, 120) for x in (700, 1122)],
        shopfront(1480, 470, 220, 110, panes=3, fill=None if lit else dark_glass()),
        door(1350, GROUND, 130, 260, TEAL if lit else shade(TEAL, 0.4), glazed=lit),
        [line([(x, 750), (x + lean, 990)], YELLOW, 6, opacity=0.25) for x, lean in ((720, -110), (1120, 30))],
        puddle(1240, 930, 280),
    ]


place(
    "warehouse-0",
    yard(lit=False),
    boards(1590, 522, 240),
    graffiti(920, 590, "RATS", 84, NEON),
    weeds((660, 724), (1180, 726), (1440, 724), (1730, 730), (330, 700), (90, 676)),
    tyres(560, 720),
    barrel(1690, 764, RUST),
    trash_bags(1580, 760),
    litter(300, 800, 1300, 9),
    street_lamp(420, 740, 500),
    vignette(0.5),
)

place(
    "warehouse-1",
    yard(lit=True),
    halo(1200, 372, 420, AMBER, 0.3, 0.3),
    painted_sign(1200, 368, "OAKLEY FURNITURE IMPORTS", 44, "#ffe3a3", "#3a2430", width=860),
    spill(730, GROUND, 380, 170, AMBER, 0.44),
    spill(1285, GROUND, 130),
    wall_lamp(1350, 426, 760, AMBER),
    security_camera(1160, 450, flip=True),
    standing(470, 756, forklift(0, 0), size=1.75),
    [pallet(1640, 764, 190), carton(1596, 743), carton(1690, 743, 84, 84), carton(1620, 673, 100, 64)],
    traffic_cone(1190, 780),
    litter(300, 820, 1300, 3),
    street_lamp(60, 760, 520),
    vignette(0.42),
)

FLOOR = 690


def truss(y):
    web = f"M0 {y + 8}" + "".join(f"l45 {44 if i % 2 == 0 else -44}" for i in range(40))
    return [line(web, SURFACE_DARK, 6), [rect(0, top, WIDTH, 10, SURFACE_DARK) for top in (y, y + 50)]]


def hall(floor):
    return [
        metal_wall(0, 0, WIDTH, floor, "#4c5278"),
        brick_wall(0, floor - 170, WIDTH, 170, "#5e3c4c"),
        rect(0, floor - 178, WIDTH, 10, shade(AMBER, 0.3)),
        concrete_floor(floor, "#5c5674"),
        overhang(0, floor, WIDTH, 30),
        ceiling(40),
        truss(60),
    ]


def rack(left, width, *levels):
    """Each level is drawn standing on y = 0, from the rack's left."""
    foot = FLOOR + 24
    decks = [foot - 10 - 150 * i for i in range(len(levels))]
    return [
        shadow(left + width / 2, foot, width * 1.15),
        rect(left, decks[-1] - 130, width, foot - decks[-1] + 130, PANEL, opacity=0.3),
        [
            [at(left, deck - 12, level), rect(left, deck - 12, width, 14, "#d8782c")]
            for deck, level in zip(decks, levels)
        ],
        [rect(x - 7, decks[-1] - 130, 14, foot - decks[-1] + 130, "#3f62a8") for x in (left, left + width)],
    ]


def gutted_sofa(x, y):
    return standing(
        x,
        y,
        sofa(0, 0, 310, "#3f7f86"),
        at(-66, -84, brick(0, 0, WHITE, RED), scale=0.45, rotate=-10),
        at(60, -84, brick(0, 0, "#b98450"), scale=0.45, rotate=8),
        size=1.4,
    )


def price_board(x, y):
    return [
        rect(x - 130, y, 260, 150, "#22342e", r=6, stroke=WOOD, stroke_width=10),
        line(f"M{x - 104} {y + 22}v106h210", CREAM, 3, opacity=0.6),
        line(f"M{x - 94} {y + 104}l36-34 30 20 40-48 34 26 48-42", NEON, 4),
        line(f"M{x - 94} {y + 60}l36 40 30-10 40 22 34-18 48 14", PINK, 4),
    ]


place(
    "warehouse-2",
    hall(FLOOR),
    [city_window(x, 150, 300, 100, 4, seed=x) for x in (60, 1360)],
    door(150, FLOOR, 150, 330, shade(TEAL, 0.45)),
    extinguisher(270, FLOOR + 10),
    rack(
        340,
        400,
        [crate(70, 0, 104), crate(186, 0, 96), carton(320, 0, 110, 84)],
        [[at(x, 0, marijuana(), scale=0.75) for x in (56, 134, 212)], carton(330, 0)],
        [carton(76, 0, 110, 84), carton(190, 0), crate(320, 0, 100)],
    ),
    rack(
        760,
        400,
        [barrel(60, 0, BLUE), [at(x, 0, heroin(), scale=0.85) for x in (200, 310)]],
        [carton(66, 0), [at(x, 0, coke(), scale=0.85) for x in (190, 300)]],
        [[stool(x, 0, ORANGE) for x in (60, 140, 220)], carton(330, 0, 100, 90)],
    ),
    price_board(1500, 320),
    line([(300, 760), (1220, 760)], YELLOW, 7, opacity=0.4),
    gutted_sofa(420, 880),
    loaded_pallet(1262, 726, meth),
    pendant(560, 0, 170, 800, ORANGE, AMBER),
    pendant(1480, 0, 250, 830, ORANGE, AMBER),
    vignette(0.45),
)

sprite(
    "warehouse-terminal",
    (-270, -250, 540, 285),
    shadow(0, 0, 400),
    halo(-10, -180, 70, NEON, 0.5),
    outlined(
        [rect(x, -120, 16, 120, SURFACE_LIGHT) for x in (-160, 144)],
        rect(-176, -134, 352, 20, linear(tint(WOOD, 0.2), WOOD), r=4),
        rect(40, -112, 104, 76, shade(WOOD, 0.15), r=3),
        rect(-76, -228, 128, 88, SURFACE_DARK, r=7),
        rect(-67, -219, 110, 70, "#123038", r=2),
        line("M-58-164l22-18 16 10 22-28 30-8", NEON, 4),
        path("M-78-142h132l12 10h-156z", STEEL),
        [rect(86, y, 62, 12, "#6fb878", r=2, ink=2) for y in (-146, -157, -168)],
        at(-130, -134, brick(0, 0, WHITE, RED), scale=0.62),
        width=3,
    ),
    pivot=(0, 0),
    resolution=1.1,
)

sprite(
    "warehouse-board",
    (-230, -330, 460, 360),
    shadow(0, 0, 340),
    outlined(
        [rect(x, -200, 16, 200, WOOD) for x in (-138, 122)],
        rect(-184, -312, 368, 170, linear(CREAM, shade(CREAM, 0.14)), r=8),
        rect(-172, -300, 344, 92, ACTION, r=4),
        text(0, -162, "KEYSTONE & CO.", 34, SURFACE),
        width=4,
    ),
    pivot=(0, 0),
    resolution=1.1,
)

BAY, BAY_FLOOR = 1196, 560
place(
    "warehouse-garage",
    hall(BAY_FLOOR),
    shutter(BAY - 330, 160, 660, BAY_FLOOR - 160, "#b07c38"),
    [hazard_stripe(x, 400, 22, 160) for x in (BAY - 372, BAY + 350)],
    shelving(220, BAY_FLOOR + 24, 380, 330, 3, (tin,), STEEL),
    lockers(560, BAY_FLOOR + 20, 3),
    [pallet(740, BAY_FLOOR + 56), crate(740, BAY_FLOOR + 35, 120)],
    barrel(1630, BAY_FLOOR + 40, ORANGE),
    tyres(1730, BAY_FLOOR + 76, 4),
    [line(route, REWARD, 9, opacity=0.6) for route in ([(850, 600), (660, 800)], [(1560, 620), (1750, 800)])],
    [pallet(240, 880, 320), carton(165, 859, 150, 112), carton(318, 859, 140, 100), carton(200, 747, 130, 90)],
    traffic_cone(580, 800),
    [tube_light(x, 84, 740) for x in (360, BAY - 230, BAY + 230)],
    pool(BAY, 690, 520),
    vignette(),
)

sprite(
    "waiting-load",
    (-340, -260, 680, 310),
    pallet(-130, 0, 210),
    pallet(120, 0, 210),
    [
        inked_crate(*spot)
        for spot in ((-182, -21, 100), (-78, -21, 100), (-126, -123, 104), (72, -21, 100), (174, -21, 90))
    ],
    at(72, -123, ammo_box(), scale=0.7),
    pivot=(0, 0),
    resolution=1.3,
)
