"""The shooting range: from the street, and down its lanes. The targets' places are repeated in range.xml."""
from artkit import *
from artkit.scenery import *

GROUND = 730
TIMBER, SAND, BURLAP = "#7a4a38", "#a8745c", "#b89868"
FLOOD = "#fff0c8"


def bullseye(x, y, radius, color=RED):
    return [circle(x, y, radius * (1 - i / 5), CREAM if i % 2 else color) for i in range(5)]


def crook():
    """The cut-out, with its hinge on the origin. Its three zones have the colours of their points."""
    body = path("M-82-6V-86L-96-150Q-98-190-56-198L-26-206H26L56-198Q98-190 96-150L82-86V-6z", "#f2d06b")
    return [
        outlined(body, circle(0, -250, 54, CREAM), rect(-88, -12, 176, 14, STEEL, r=4), width=4),
        clip(
            body,
            rect(-100, -86, 200, 76, "#58a0d0"),
            [rect(-100, y, 200, 12, INK, opacity=0.16) for y in range(-196, -96, 24)],
            rect(46, -210, 60, 200, PANEL, opacity=0.14),
            rect(-100, -92, 200, 12, SURFACE),
        ),
        rect(-13, -95, 26, 18, CREAM, r=3, ink=2),
        [circle(0, -146, radius, "none", stroke=INK, stroke_width=3, opacity=0.6) for radius in (42, 25, 8)],
        circle(0, -250, 54, "#58c070"),
        circle(0, -250, 44, "#f4d8b4"),
        path("M-44-262a45 45 0 0 1 88 0z", SURFACE),
        path("M-43-258h86v16q-22 12-43 0-21 12-43 0z", INK),
        mirrored(0, path("M9-249l22-5q0 12-12 11z", WHITE)),
        line("M-14-219q14-9 30-2", INK, 4),
    ]


def sandbags(x, y, width, rows, size=1):
    """A low wall with the middle of its top at (x, y)."""
    long, high = 74 * size, 30 * size
    rng = dice("bags", x, y)
    yield shadow(x, y + rows * high * 0.86, width * 1.5)
    for row in reversed(range(rows)):
        count = round(width / long) + row
        for i in range(count):
            tone, left = shade(BURLAP, rng.uniform(0, 0.14) + 0.1 * row), x + (i - count / 2) * long
            top = y + row * high * 0.82
            yield rect(left - 2, top, long + 4, high, linear(tint(tone, 0.25), tone, shade(tone, 0.4)), r=high * 0.45)
            yield line(f"M{left + long * 0.14} {top + high * 0.3}v{high * 0.4}", shade(tone, 0.35), 2 * size)


def emplacement(x, y, size, multiplier, color):
    plate = [rect(-36, 0, 72, 46, color, r=7), text(0, 35, f"×{multiplier}", 38, INK)]
    return [
        pool(x, y + 30 * size, 300 * size, FLOOD, 0.3),
        rect(x - 98 * size, y - 8 * size, 196 * size, 20 * size, SURFACE, r=4),
        list(sandbags(x, y + 2, 225 * size, 3, size)),
        at(x, y + 18 * size, plate, scale=max(size, 0.72)),
    ]


def floodlight(x, y, floor, lean):
    return [
        poly(
            [(x - 30, y), (x + 30, y), (x + lean + 330, floor), (x + lean - 330, floor)],
            linear((FLOOD, 0.3), (FLOOD, 0)),
        ),
        rect(x - 5, y, 10, floor - y - 130, FRAME),
        rect(x - 52, y - 22, 104, 40, FRAME, r=6),
        halo(x, y, 130, FLOOD, 0.6),
        [circle(x + dx, y - 2, 13, WHITE) for dx in (-32, 0, 32)],
    ]


def pines(y, low, high, color, seed, left=0):
    rng = dice("pines", seed)
    for x in steps(left, WIDTH + 40, 42):
        tall, x = rng.uniform(low, high), x + rng.uniform(-14, 14)
        for share in (1, 0.76, 0.52):
            half = tall * (0.36 - 0.2 * share)
            yield poly(
                [(x - half, y - tall * (share - 0.52)), (x, y - tall * share), (x + half, y - tall * (share - 0.52))],
                color,
            )


def berm(top, foot, left=0):
    rng = dice("berm", top)
    crest = "".join(f"L{x} {top + rng.uniform(-8, 8)}" for x in steps(left, WIDTH + 90, 90))
    return [
        path(f"M{left} {foot}{crest}V{foot}z", linear("#8a5450", (0.15, "#6e4450"), "#4e3448")),
        [
            ellipse(rng.uniform(left, WIDTH), rng.uniform(top + 20, foot - 8), r, r * 0.6, PANEL, opacity=0.2)
            for r in (rng.uniform(2, 7) for _ in range(130))
        ],
    ]


def pennants(x1, x2, y, sag):
    def height(share):
        return y + 4 * sag * share * (1 - share)

    count = int((x2 - x1) / 52)
    yield line(f"M{x1} {y}Q{(x1 + x2) / 2} {y + 2 * sag} {x2} {y}", FRAME, 2.5)
    for i in range(count):
        a, b = (i + 0.15) / count, (i + 0.85) / count
        corners = [(a, height(a)), (b, height(b)), ((a + b) / 2, height((a + b) / 2) + 36)]
        yield poly([(x1 + (x2 - x1) * share, down) for share, down in corners], (RED, CREAM, TEAL)[i % 3])


def ammo_box(x, y, color="#5e7048"):
    return [
        shadow(x, y, 150),
        rect(x - 56, y - 56, 112, 56, linear(color, shade(color, 0.3)), r=4),
        rect(x - 60, y - 66, 120, 16, tint(color, 0.2), r=4),
        text(x, y - 16, "9×19", 26, YELLOW),
    ]


def ear_muffs(x, y):
    return [
        shadow(x, y, 160),
        line(f"M{x - 44} {y - 34}a44 48 0 0 1 88 0", SURFACE_DARK, 11),
        mirrored(x, rect(x + 28, y - 52, 34, 52, RED, r=15), rect(x + 20, y - 48, 14, 44, SURFACE_DARK, r=6)),
    ]


def spent_cases(left, right, top, bottom, count):
    rng = dice("cases", left)
    brass = rect(-9, -3.5, 18, 7, linear(tint(YELLOW), "#a8782c"), r=2)
    return [
        at(rng.uniform(left, right), rng.uniform(top, bottom), brass, rotate=rng.uniform(-50, 50)) for _ in range(count)
    ]


def side_fence():
    def board(near):
        x, next_x = 230 - near * 240, 230 - (near + 0.1) * 240
        top, foot = 290 - near * 50, 420 + near * 230
        tone = shade(TIMBER, dice(near).random() * 0.25)
        corners = [(x, top), (next_x, top - 5), (next_x, foot + 23), (x, foot)]
        return poly(corners, linear(tint(tone, 0.15), shade(tone, 0.35)), stroke=shade(TIMBER, 0.6), stroke_width=2)

    rails = [line([(230, y), (-10, near_y)], shade(TIMBER, 0.45), 9) for y, near_y in ((312, 310), (396, 570))]
    return mirrored(WIDTH / 2, [board(i / 10) for i in range(10)], rails)


place(
    "shooting-range-gameplay-0",
    dusk(330, seed=12, sun=0.5),
    skyline(330, seed=6, height=170),
    list(pines(320, 60, 120, "#2c2a4c", 1)),
    berm(272, 430),
    rect(0, 420, WIDTH, 580, linear("#6e4a52", (0.35, SAND), "#5a3c48")),
    grit(0, 440, WIDTH, 460),
    [
        poly(
            [(889 + x * 190 - 2, 430), (889 + x * 190 + 2, 430), (889 + x * 620 + 7, 930), (889 + x * 620 - 7, 930)],
            CREAM,
            opacity=0.25,
        )
        for x in (-2.9, -1.7, -0.55, 0.55, 1.7, 2.9)
    ],
    side_fence(),
    painted_sign(645, 330, "DEADEYE", 30, CREAM, "#8a2a2a"),
    painted_sign(1133, 330, "GUN CLUB", 30, CREAM, "#2f6a64"),
    at(1250, 440, tyres(0, 0, 3), scale=0.55),
    at(520, 436, barrel(0, 0, RED), scale=0.45),
    list(pennants(320, 889, 160, 22)),
    list(pennants(889, 1458, 160, 22)),
    rect(886, 150, 6, 126, FRAME),
    floodlight(270, 170, 560, 300),
    floodlight(1508, 170, 560, -300),
    [emplacement(x, 440, 0.52, 3, "#ff8a70") for x in (400, 889, 1378)],
    [emplacement(x, 590, 0.72, 2, YELLOW) for x in (599, 1179)],
    [emplacement(x, 770, 0.98, 1, CREAM) for x in (229, 889, 1549)],
    spent_cases(380, 1400, 850, 905, 26),
    # The shooter's own bench.
    overhang(0, 900, WIDTH, 14, 0.2),
    rect(0, 912, WIDTH, 88, linear("#b8784c", "#6a3e30")),
    rect(0, 912, WIDTH, 6, "#f0b880"),
    [rect(0, y, WIDTH, 2, shade(TIMBER, 0.4)) for y in (942, 976)],
    ammo_box(150, 972),
    ear_muffs(350, 978),
    spent_cases(440, 640, 935, 985, 6),
    ammo_box(1660, 976, "#8a4a3c"),
    vignette(0.4),
)

sprite("Target", (-104, -312, 208, 320), crook(), pivot=(0, 0), resolution=1.3)


def racked_rifle(x, y):
    stock = path("M-7 0h18l-5-52v-40h-9v40z", "#4a2a24")
    return at(x, y, rect(0, -150, 4, 70, SURFACE_DARK), stock, rect(-4, -82, 11, 26, SURFACE))


def lodge():
    return [
        wood_wall(60, 300, 660, GROUND - 300, TIMBER),
        poly([(60, 304), (390, 150), (720, 304)], shade(TIMBER, 0.2)),
        [
            rect(x, 304 - 154 * (1 - abs(x - 390) / 330), 3, 154 * (1 - abs(x - 390) / 330), shade(TIMBER, 0.45))
            for x in range(90, 720, 40)
        ],
        line("M26 318L390 144 754 318", shade(TEAL, 0.45), 30),
        line("M26 306L390 132 754 306", TEAL, 12),
        halo(390, 232, 150, RED, 0.5),
        [
            neon_line(f"M{390 - r} 232a{r} {r} 0 1 0 {2 * r} 0a{r} {r} 0 1 0 {-2 * r} 0", color, 5)
            for r, color in ((50, "#ff5a4a"), (30, LAMP), (9, "#ff5a4a"))
        ],
        rect(116, 388, 548, 230, FRAME),
        rect(126, 398, 528, 220, linear("#ffdc9c", "#d89058")),
        [circle(x, y, 1.6, TIMBER, opacity=0.4) for x in range(140, 650, 20) for y in range(410, 600, 20)],
        [racked_rifle(x, 572) for x in (156, 196, 236, 276)],
        rect(138, 520, 160, 8, TIMBER),
        shelf(500, 470, 140, 34, (packet,)),
        shelf(500, 530, 140, 34, (packet, tin)),
        halo(390, 410, 200, WHITE, 0.4),
        neon_sign(390, 340, "DEADEYE", 54, LAMP, width=400, border="#ff5a4a"),
    ]


def booths():
    posts = (860, 1155, 1450, 1745)
    return [
        wood_wall(860, 625, 885, GROUND - 625, shade(TIMBER, 0.15)),
        rect(850, 612, 905, 16, "#c8905c"),
        [
            [
                rect(x - 12, 350, 24, GROUND - 350, linear(tint(TIMBER, 0.2), shade(TIMBER, 0.3), to=(1, 0))),
                line(f"M{x - 60} 356L{x} 416L{x + 60} 356", shade(TIMBER, 0.2), 11),
            ]
            for x in posts
        ],
        poly([(850, 290), (1778, 290), (1778, 356), (800, 356)], linear(TEAL, shade(TEAL, 0.4))),
        [line([(x + 20, 292), (x, 354)], shade(TEAL, 0.5), 3) for x in range(836, 1778, 34)],
        rect(796, 350, 982, 14, shade(TEAL, 0.55)),
        [
            [
                pendant(x + 148, 364, 22, 615, RED),
                circle(x + 148, 300, 27, CREAM),
                text(x + 148, 313, str(lane), 38, ACTION),
            ]
            for lane, x in enumerate(posts[:-1], 1)
        ],
        at(960, 614, ear_muffs(0, 0), scale=0.5),
        at(1660, 614, ammo_box(0, 0), scale=0.55),
        at(1070, 614, ammo_box(0, 0, "#8a4a3c"), scale=0.45),
    ]


place(
    "shooting-range-0",
    dusk(520, seed=21, sun=0.62),
    moon(1480, 170),
    skyline(520, seed=9, height=300),
    rect(0, 400, WIDTH, 100, "#2c2a4c"),
    list(pines(440, 90, 170, "#2c2a4c", 2)),
    berm(452, 580),
    rect(0, 570, WIDTH, 170, linear("#8a5c54", SAND)),
    [
        [halo(x, 540, 120, FLOOD, 0.4), at(x, 572, crook(), scale=0.3), list(sandbags(x, 572, 70, 2, 0.32))]
        for x in (945, 1075, 1240, 1370, 1535, 1665)
    ],
    road(860),
    pavement(GROUND, 870),
    plank_fence(700, GROUND, 160, 200),
    plank_fence(-20, GROUND, 100, 200),
    lodge(),
    booths(),
    crate(790, GROUND + 8, 104),
    at(786, 640, ammo_box(0, 0), scale=0.8),
    spill(126, GROUND, 528, 130),
    spent_cases(880, 1720, 742, 790, 18),
    puddle(1150, 945, 320),
    manhole(1480, 930),
    litter(200, 820, 1400, 4),
    vignette(),
)

layer(
    "shooting-range-desk",
    (96, 540, 590, 200),
    wood_wall(110, 596, 560, GROUND - 596, shade(TIMBER, 0.1)),
    overhang(110, 600, 560, 24),
    rect(98, 582, 584, 20, "#c8905c", r=4),
    rect(98, 582, 584, 5, "#f0c08c", r=2),
    [bullseye(x, 666, 38) for x in (190, 590)],
    at(600, 584, ammo_box(0, 0), scale=0.55),
    at(520, 584, ear_muffs(0, 0), scale=0.45),
)
