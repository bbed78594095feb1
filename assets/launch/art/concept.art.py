"""The five pictures that are shown while the game loads. Cars, people and weather are added by their templates."""
import math

from landmarks import *

# Larger than the screen, since the camera drifts across them.
WIDE, HIGH = 2000, 1125
RED_LIGHT, BLUE_LIGHT, GOLD = "#ff2a3a", "#2a6aff", "#f0c040"


def concept(key, *shapes):
    """Its point (x, y) is ((x - 1000) / 100, (562 - y) / 100) from the template's origin."""
    corners = rect(0, 0, WIDE, HIGH, radial((0.5, PANEL, 0), (1, PANEL, 0.7), radius=0.74))
    sprite(key, (WIDE, HIGH), rect(0, 0, WIDE, HIGH, INK), shapes, corners, resolution=FULL_HD)


def toward(vanish, x, y, share):
    """The point that lies so much of the way from the vanishing point to (x, y)."""
    return vanish[0] + (x - vanish[0]) * share, vanish[1] + (y - vanish[1]) * share


@drawing
def speed_lines(vanish, count=70):
    rng = dice("speed")
    for _ in range(count):
        angle, near = rng.uniform(0, math.tau), rng.uniform(0.35, 0.8)
        x, y = vanish[0] + 1700 * math.cos(angle), vanish[1] + 1100 * math.sin(angle)
        yield poly([toward(vanish, x, y, near), (x, y - 5), (x + 5, y + 5)], "#ffe9f4", opacity=rng.uniform(0.05, 0.2))


@drawing
def avenue_side(vanish, edge, colors):
    """A row of blocks that runs from the vanishing point to one edge of the picture."""
    rng = dice("avenue", edge)
    shares = [0.05 * 1.3**i for i in range(13)]
    for far, near in zip(shares, shares[1:]):
        roof, haze = rng.uniform(-1500, -500), max(0, 0.75 - far * 1.5)

        def face(first, last, top, bottom, fill, **style):
            corners = (first, top), (last, top), (last, bottom), (first, bottom)
            return poly([toward(vanish, edge, y, share) for share, y in corners], fill, **style)

        (x, top), (_, foot) = toward(vanish, edge, roof, near), toward(vanish, edge, 800, near)
        yield face(far, near, roof, 800, mix(rng.choice(("#2c1d4d", "#3a2358", "#231a44")), "#c8507a", haze))
        yield poly([(x, top), (edge, top), (edge, foot), (x, foot)], mix(NIGHT, "#a8487a", haze))
        step = (near - far) / 4
        for y in steps(roof + 60, 480, 105):
            yield (
                face(
                    far + step * (i + 0.25),
                    far + step * (i + 0.8),
                    y,
                    y + 56,
                    rng.choice(WINDOW_LIGHTS),
                    opacity=rng.uniform(0.3, 0.9),
                )
                for i in range(4)
                if rng.random() < 0.42
            )
        color = rng.choice(colors)
        yield glow(14 * near, face(far + step * 0.4, near - step * 0.4, 540, 590, color))
        yield face(far + step * 0.4, near - step * 0.4, 630, 780, LAMP, opacity=0.55)
        x, y = toward(vanish, edge, 800, (far + near) / 2)
        yield streak(x, y + 8, 260 * near, 420 * near, color, 0.4)


def chase():
    vanish = (1330, 600)
    dashes = [
        poly(
            [
                toward(vanish, x + side, HIGH, share * stretch)
                for side, stretch in ((-16, 1), (16, 1), (16, 1.22), (-16, 1.22))
            ],
            CREAM,
            opacity=0.55,
        )
        for x in (-500, 1500)
        for share in (0.08, 0.13, 0.21, 0.34, 0.55, 0.88)
    ]
    return [
        dusk(610, seed=21, sun=0.66, width=WIDE, colors=SUNSET),
        sun(1330, 500, 170),
        towers(604, 20, 110, "#b04c7c", 9, 0.05, 0.4, WIDE),
        rect(0, 600, WIDE, HIGH - 600, linear((0, "#c8607a"), (0.14, "#4a2c5c"), (1, "#17122c"))),
        streak(1330, 606, 300, 380, "#ffc65c", 0.5),
        dashes,
        avenue_side(vanish, -200, (PINK, NEON, ORANGE)),
        avenue_side(vanish, 2500, (NEON, PINK, VIOLET)),
        halo(1480, 760, 420, RED_LIGHT, 0.4, 0.3),
        halo(1150, 720, 340, BLUE_LIGHT, 0.5, 0.3),
        speed_lines(vanish),
        beam((1165, 235), (380, 960), (1080, 1000)),
        pool(730, 960, 620, "#e6f4ff", 0.35),
        helicopter(1215, 200, 1.1, -12),
    ]


def around(count, *shapes):
    return [at(0, 0, shapes, rotate=360 * i / count) for i in range(count)]


@drawing
def bullion(x, y, rows, size=1):
    for row in range(rows):
        for i in range(rows - row):
            yield at(
                x + (i - (rows - row - 1) / 2) * 74 * size,
                y - row * 30 * size,
                poly([(-36, 0), (36, 0), (28, -29), (-28, -29)], linear("#ffe98a", "#d08a20")),
                rect(-27, -29, 54, 5, "#fffbe0"),
                poly([(36, 0), (28, -29), (21, -29), (26, 0)], "#a8641c"),
                scale=size,
            )


def money_bag(x, y, scale=1):
    return at(
        x,
        y,
        shadow(0, 0, 190),
        [rect(-50 + i * 26, -108 - i % 2 * 10, 34, 40, "#7cc47a", ink=3) for i in range(4)],
        rect(-104, -86, 208, 88, linear("#8a84ad", "#4a4568"), r=40, ink=4),
        line("M-44-84V0M44-84V0", ACTION, 9),
        scale=scale,
    )


def vault():
    x, y, radius, floor = 1000, 470, 350, 830
    shelves = [
        [rect(640, top, 720, 10, "#a8641c"), [bullion(across, top, 3, 0.55) for across in range(720, 1320, 140)]]
        for top in (300, 420, 540)
    ]
    door = at(
        1560,
        y + 10,
        ellipse(-64, 0, 190, 372, "#2b2c4c"),
        [rect(-290, dy, 110, 34, linear("#fff0c0", "#8b7a70"), r=12) for dy in (-150, -60, 30, 120)],
        at(
            0,
            0,
            circle(0, 0, 372, linear("#a9a6c4", "#44436a", to=(1, 0.6))),
            circle(0, 0, 300, "#55557c"),
            circle(0, 0, 280, linear("#8b87a6", "#4c4b72", to=(1, 1))),
            around(20, circle(0, -336, 13, "#2b2c4c")),
            circle(0, 0, 150, "none", stroke=GOLD, stroke_width=20),
            around(6, rect(-11, -205, 22, 205, GOLD, r=11)),
            circle(0, 0, 52, "#fff0c0"),
            circle(0, 0, 24, "#a8641c"),
            scale=(0.52, 1),
        ),
    )
    lasers = [glow(7, line(route, RED_LIGHT, 3)) for route in ("M0 250L620 830", "M0 640L560 60", "M2000 180L1760 830")]
    return [
        metal_wall(0, 0, WIDE, floor, "#2c3058"),
        overhang(0, 0, WIDE, 380, 0.6),
        rect(0, floor, WIDE, HIGH - floor, linear("#38345c", "#16132a")),
        [line([(x + i * 130, floor), (x + i * 330, HIGH)], INK, 2, opacity=0.5) for i in range(-8, 9)],
        lasers,
        halo(x, y, 900, "#ffb040", 0.5),
        clip(
            rect(0, 0, WIDE, floor, WHITE),
            at(
                x,
                y,
                circle(0, 0, radius + 76, linear("#8b87a6", "#3a3958")),
                circle(0, 0, radius + 22, "#c8923c"),
                around(28, circle(0, -radius - 50, 9, "#2b2c4c")),
            ),
        ),
        clip(
            circle(x, y, radius, WHITE),
            rect(600, 100, 800, 740, radial("#fffbe0", "#f0a030")),
            shelves,
            rect(600, 720, 800, 110, "#e0a040"),
            bullion(x, 770, 6),
            halo(x, 430, 330, WHITE, 0.55),
        ),
        poly(
            [(x - 190, floor), (x + 190, floor), (x + 760, HIGH), (x - 760, HIGH)],
            linear(("#ffd070", 0.7), ("#ffb040", 0.1)),
        ),
        shadow(1540, floor + 26, 380),
        door,
        security_camera(150, 130),
        halo(430, 120, 220, RED_LIGHT, 0.7),
        rect(382, 82, 96, 84, linear("#55557c", "#3a3958"), r=12),
        rect(404, 96, 52, 48, "#ff6a6a", r=22),
        rect(396, 136, 68, 14, INK, r=4),
        money_bag(330, 930, 1.2),
        money_bag(1640, 950, 1.3),
        bullion(1420, 925, 2),
    ]


def crane(x, foot, scale, flip=False):
    lattice = "".join(f"M{left}-470l24-34 24 34" for left in range(-420, 200, 48))
    return at(
        x,
        foot,
        line("M-80 0V-470M80 0V-470M-80-150H80M-80-150L80-320H-80L80-470", NIGHT, 16),
        line("M-440-470H220M-420-504H200", NIGHT, 9),
        line(lattice, NIGHT, 4),
        line("M-80-470L0-660 80-470", NIGHT, 11),
        line("M-420-504L0-660 200-504M-320-470V-330M-270-470V-330", NIGHT, 3),
        rect(90, -560, 110, 60, NIGHT),
        rect(-370, -330, 150, 58, NIGHT),
        rect(-170, -464, 54, 42, NIGHT),
        rect(-164, -454, 24, 18, LAMP),
        halo(0, -664, 22, "#ff5a5a", 1),
        scale=scale,
        flip=flip,
    )


def container(x, y, color, width=430, height=180):
    return [
        rect(x, y - height, width, height, linear(color, shade(color, 0.45))),
        [
            rect(across, y - height + 14, 9, height - 28, INK, opacity=0.22)
            for across in steps(x + 22, x + width - 20, 26)
        ],
        rect(x, y - height, width, 5, "#ffb469", opacity=0.6),
        rect(x, y - 5, width, 5, INK, opacity=0.6),
    ]


def freighter(x, y):
    rng = dice("freighter")
    cargo = [
        rect(across, -66 - row * 24, 56, 22, mix(NIGHT, rng.choice((RED, TEAL, ORANGE)), 0.22))
        for across in range(-330, 170, 59)
        for row in range(rng.randint(1, 4))
    ]
    return at(
        x,
        y,
        cargo,
        path("M-420-62H-350L-340-44H350L334 0H-372Z", NIGHT),
        rect(216, -160, 84, 120, NIGHT),
        rect(200, -172, 116, 20, NIGHT),
        rect(262, -214, 24, 44, NIGHT),
        [rect(212 + i * 17, -166, 10, 7, LAMP) for i in range(6)],
    )


def docks():
    horizon, quay = 640, 770
    return [
        dusk(horizon, seed=31, sun=0.5, width=WIDE, colors=("#0f1d3c", "#1f5a70", "#e8825a", "#ffd07a")),
        sun(1000, 520, 340),
        birds(760, 220, 7),
        birds(1280, 160),
        water(0, horizon, WIDE, quay - horizon, 8),
        streak(1000, horizon + 2, 700, 130, "#ffd07a", 0.95),
        freighter(1060, horizon + 16),
        crane(330, quay, 0.98, True),
        crane(1730, quay, 0.86),
        rect(0, quay, WIDE, HIGH - quay, linear("#53385a", "#17122c")),
        rect(0, quay, WIDE, 6, "#ffb469"),
        halo(1000, 880, 760, "#ffb469", 0.42, 0.22),
        streak(1000, quay + 14, 420, 300, "#ffd07a", 0.34),
        container(-120, quay + 30, "#7a2f3f"),
        container(-200, quay - 150, "#25566a"),
        container(1740, quay + 30, "#25566a"),
        container(1810, quay - 150, "#8a5a2c"),
        container(1850, quay - 330, "#7a2f3f"),
        bollard(700, quay + 20, NIGHT),
        bollard(1330, quay + 20, NIGHT),
        crate(1000, 950, 130, "#b07c4c"),
    ]


def playing_card(x, y, tilt, suit):
    return at(
        x,
        y,
        rect(-70, -210, 140, 200, "#1d1230", r=16),
        neon_line("M-56-210H56q14 0 14 14V-24q0 14-14 14H-56q-14 0-14-14" "V-196q0-14 14-14", NEON, 5),
        at(0, -120, neon_line(suit, PINK, 6)),
        rotate=tilt,
    )


def casino():
    ground, middle = 800, 1000
    heart, diamond = "M0 40C-66-6-28-58 0-20 28-58 66-6 0 40", "M0-46L34 0 0 46-34 0Z"
    rays = [
        poly(
            [(0, 0), (-75, -1300), (75, -1300)], linear((0, PINK, 0), (1, "#ff8ac0", 0.34)), transform=f"rotate({turn})"
        )
        for turn in range(-84, 85, 14)
    ]
    tiers = [
        [
            rect(middle - half, top, 2 * half, ground - top, linear(color, shade(color, 0.5))),
            [
                rect(x, top + 26, 12, ground - top, linear((GOLD, 0.75), (GOLD, 0.05)))
                for x in steps(middle - half + 28, middle + half - 20, 54)
            ],
            neon_line(f"M{middle - half} {ground}V{top}H{middle + half}V{ground}", PINK, 5),
        ]
        for half, top, color in ((800, 500, "#33195a"), (610, 390, "#451d66"), (410, 290, "#5a2170"))
    ]
    bulbs = [[halo(x, 572, 24, LAMP, 0.8), circle(x, 572, 6, WHITE)] for x in range(620, 1400, 38)]
    return [
        dusk(ground, seed=41, sun=0.5, width=WIDE, colors=("#0e0a2a", "#2c1458", "#7a2078", "#e0486c")),
        at(middle, 640, rays),
        towers(ground, 200, 430, "#2a1650", 3, 0.3, 0.8, WIDE),
        [playing_card(middle + dx, 300, dx / 5, suit) for dx, suit in ((-120, diamond), (120, diamond), (0, heart))],
        tiers,
        halo(middle, 680, 640, "#ffb040", 0.6, 0.5),
        rect(660, 580, 680, ground - 580, linear("#fff6dc", "#ffb040")),
        [rect(x, 580, 14, ground - 580, "#8a4a2c") for x in range(653, 1340, 113)],
        poly([(580, 520), (1420, 520), (1400, 590), (600, 590)], "#4a1230"),
        rect(580, 516, 840, 10, GOLD),
        bulbs,
        marquee(middle, 410, "THE GILDED FERN", 74, width=900),
        rect(0, ground, WIDE, HIGH - ground, linear("#45285a", "#130f28")),
        spill(660, ground, 680, 300, LAMP, 0.4),
        [streak(x, ground + 10, 150, 260, PINK, 0.4) for x in (200, 390, 1610, 1800)],
        poly([(880, ground), (1120, ground), (1330, HIGH), (670, HIGH)], linear("#e0303a", "#6a1028")),
        palm(130, 880, 760, 70, "#1a2444"),
        palm(330, 830, 520, -30, "#22305a"),
        palm(1880, 880, 780, -80, "#1a2444"),
        palm(1690, 830, 500, 30, "#22305a"),
    ]


def marksman(x, y):
    """Kneeling against the moon, an elbow on the raised knee, with the rifle's muzzle at (-430, -318)."""
    near, fold = "#241d45", "#5a6cb0"
    rifle = [
        path("M60-340L-40-332V-298L0-294 60-282Z", NIGHT),
        rect(-240, -334, 210, 26, NIGHT, r=5),
        path("M-62-314L-46-262H-72L-86-312Z", NIGHT),
        rect(-112, -312, 28, 38, NIGHT, r=4),
        rect(-430, -322, 200, 8, NIGHT),
        rect(-444, -327, 46, 18, NIGHT, r=3),
        rect(-170, -366, 120, 16, NIGHT, r=7),
        rect(-184, -372, 32, 28, NIGHT, r=5),
        rect(-70, -371, 26, 26, NIGHT, r=5),
        [rect(across, -352, 10, 20, NIGHT) for across in (-150, -92)],
    ]
    head = [
        path(
            "M40-316L30-344Q66-380 52-426 30-462-18-456-44-440-46-410L-58-384-48-378-50-366Q-46-348-22-348V-310Z", NIGHT
        ),
        path("M46-398Q68-410 50-446 24-480-22-468-52-452-54-414L-98-404Q-98-393-84-392-20-394 46-398Z", NIGHT),
    ]
    far_side = [
        path("M60-160L-28-84Q-62-56-62-24-60 0-34 0H130V-60Z", NIGHT),
        path("M-88-300Q-90-270-62-266L20-262V-306Z", NIGHT),
    ]
    leg = path(
        "M90-178C30-184-50-208-98-206-130-204-138-178-134-150-130-118-124-84-122-52-130-36-170-36-174 0H-72"
        "C-68-30-76-48-74-64-70-90-64-112-64-128-30-118 40-84 90-80Z",
        near,
    )
    coat = path(
        "M-10-314C4-344 40-352 68-338 112-316 130-270 132-212 133-170 130-140 138-110 148-70 176-40 208-4Q192 2 174 0"
        "H66C76-40 74-84 56-122 40-152 18-170 4-196-8-226-20-276-10-314Z",
        NIGHT,
    )
    arm = path(
        "M30-320C62-326 88-302 80-272 62-240 8-222-44-200-82-186-114-196-118-222-122-240-144-264-166-288L-142-310"
        "C-118-292-100-272-86-262-58-270-18-298 30-320Z",
        near,
    )
    hand = path("M-184-310H-134Q-128-292-142-280L-166-284Q-182-292-184-310Z", near)
    return at(
        x,
        y,
        outlined(far_side, leg, coat, head, rifle, arm, hand, width=3, color="#9fd8ff"),
        [
            line(route, fold, 2)
            for route in (
                "M4-196C18-170 40-152 56-122 74-84 76-40 66 0M110-128C120-80 138-40 166-6",
                "M30-320C-18-298-58-270-86-262-100-272-118-292-142-310",
                "M78-262C62-240 8-222-44-200-82-186-114-196-118-222M-152-274Q-136-276-126-290",
                "M-54-393Q0-390 46-400M-122-54Q-98-44-74-60M-170-12H-74",
            )
        ],
        halo(-186, -356, 26, "#9fe8e0", 0.9),
    )


def rooftop():
    roof = 880
    return [
        dusk(900, seed=51, sun=0.15, width=WIDE, colors=("#080c26", "#14285a", "#3a4a90", "#b0609a")),
        halo(1300, 470, 900, "#9fd8ff", 0.5),
        circle(1300, 470, 370, radial("#ffffff", "#bcdcff", center=(0.38, 0.36), radius=0.7)),
        blur(
            3,
            [
                circle(1300 + dx, 470 + dy, r, "#9db8e6", opacity=0.4)
                for dx, dy, r in (
                    (-190, -130, 62),
                    (150, -200, 44),
                    (230, 30, 76),
                    (-60, -250, 26),
                    (-240, 110, 38),
                    (60, -90, 22),
                )
            ],
        ),
        cloud(760, 250, 460, "#3a4a90", 0.7),
        cloud(1500, 610, 480, "#3a4a90", 0.7),
        towers(1000, 220, 430, "#34407e", 1, 0.12, 0.6, WIDE),
        rect(0, 600, WIDE, 400, linear(("#c8609a", 0), ("#c8609a", 0.6))),
        towers(1060, 260, 720, "#1f2658", 7, 0.3, 0.9, 800),
        towers(HIGH, 150, 400, "#141840", 2, 0.4, 1.1, WIDE),
        beam((420, 225), (520, 900), (820, 900), strength=0.3),
        helicopter(445, 208, 0.55, -8, "#0a0e28"),
        rect(0, roof - 356, 930, 16, linear((RED_LIGHT, 0), (RED_LIGHT, 0.4), (RED_LIGHT, 0))),
        rect(0, roof - 349, 930, 2.5, "#ff5a5a"),
        rect(900, roof, WIDE - 900, HIGH - roof, linear(NIGHT, PANEL)),
        rect(870, roof, WIDE - 870, 34, NIGHT),
        rect(870, roof, WIDE - 870, 4, "#9fd8ff"),
        at(1850, roof, water_tower(0, 0), scale=1.3),
        line(f"M1690 {roof}V560M1650 600h80M1664 640h52", NIGHT, 6),
        at(1400, roof + 2, marksman(0, 0), scale=1.1),
    ]


for number, picture in enumerate((chase, vault, docks, casino, rooftop), 1):
    concept(f"ConceptArt{number}", picture())

with sheet():
    sprite(
        "Banknote",
        (-32, -32, 64, 64),
        rect(-30, -14, 60, 28, "#7cc47a", r=2),
        ellipse(0, 0, 10, 9, "#3f7a48"),
        rect(-26, -10, 52, 20, "none", stroke="#3f7a48", stroke_width=2),
    )
    sprite("RainStreak", (-32, -32, 64, 64), rect(-0.6, -32, 1.2, 64, linear((WHITE, 0), (WHITE, 1))), resolution=2)
