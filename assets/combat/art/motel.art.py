"""Where the map's circles lead: a motel on the edge of town, and the window of the one room that is awake."""
import math

from artkit import *
from artkit.scenery import *
from artkit.scenery.buildings import FRAME, warm_room

GROUND, BALCONY, ROOF = 730, 420, 150
STUCCO, TRIM, ACCENT = "#7a5468", "#2f7a80", "#ff5a4a"
LEFT = 560
SHADOW = "#2a1626"


def blind(x, y, width, height, slat=11):
    return [rect(x, top, width, slat * 0.3, "#8a4a30", opacity=0.4) for top in steps(y + slat * 0.5, y + height, slat)]


def bust(x, y, scale=1):
    """Somebody on the telephone, behind a blind."""
    return at(
        x,
        y,
        ellipse(0, -84, 17, 20, SHADOW),
        path("M-32 0q-4-52 24-58v-10h16v10q28 6 24 58z", SHADOW),
        line("M24-48L42-30 20-78", SHADOW, 13),
        scale=scale,
        opacity=0.85,
    )


def room_window(x, y, lit=None, inside=None, width=150, height=120):
    glass = rect(x, y, width, height, lit or linear("#2a2850", "#4a3560"))
    drapes = mirrored(x + width / 2, path(f"M{x} {y}h{width * 0.42}q-6 {height * 0.7} -22 {height}H{x}z", "#3d2f52"))
    return [
        halo(x + width / 2, y + height / 2, 210, LAMP, 0.42) if inside else None,
        rect(x - 8, y - 8, width + 16, height + 16, FRAME, r=3),
        glass,
        clip(glass, [inside, blind(x, y, width, height)] if inside else drapes),
        glint(x, y, width, height, 0.07),
        rect(x - 14, y + height + 6, width + 28, 9, tint(STUCCO, 0.3), r=2),
        overhang(x - 10, y + height + 15, width + 20, 14),
    ]


def cooling_unit(x, y):
    return [
        rect(x, y, 96, 44, SURFACE_LIGHT, r=3),
        (rect(x + 8, top, 62, 3, SURFACE_DARK) for top in steps(y + 9, y + 38, 8)),
        circle(x + 83, y + 14, 4, SURFACE_DARK),
        overhang(x, y + 44, 96, 16),
    ]


def room(x, floor, number, height, **window):
    return [
        door(x, floor, 112, height, TRIM),
        rect(x - 19, floor - height + 34, 38, 28, "#d9ac52", r=3),
        text(x, floor - height + 56, str(number), 22, INK),
        room_window(x + 104, floor - height + 26, **window),
        cooling_unit(x + 130, floor - 74),
    ]


def gallery():
    """The upper floor's walkway, on its posts."""
    width = WIDTH - LEFT + 40
    return [
        overhang(LEFT, BALCONY + 22, width, 70, 0.55),
        (rect(x, BALCONY - 84, 5, 84, shade(CREAM, 0.45)) for x in steps(LEFT - 14, WIDTH, 26)),
        rect(LEFT - 20, BALCONY - 92, width, 10, shade(CREAM, 0.25), r=3),
        rect(LEFT - 24, BALCONY, width, 26, shade(TRIM, 0.25)),
        rect(LEFT - 24, BALCONY, width, 5, tint(TRIM, 0.2)),
        (
            rect(x, ROOF, 16, GROUND + 34 - ROOF, linear(shade(CREAM, 0.2), shade(CREAM, 0.6), to=(1, 0)))
            for x in (LEFT - 22, 975, 1365, 1755)
        ),
        path("M1180 330h74v66l-37 8-37-8z", "#c9675a"),
        rect(1180, 378, 74, 6, CREAM, opacity=0.7),
    ]


def roof():
    return [
        air_conditioner(1500, ROOF - 34),
        line("M820 120V48M790 62h60M800 80h40", SURFACE_DARK, 4),
        overhang(LEFT, ROOF, WIDTH - LEFT, 60, 0.6),
        poly([(LEFT - 74, ROOF - 44), (WIDTH, ROOF - 36), (WIDTH, ROOF + 4), (LEFT - 44, ROOF + 4)], FRAME),
        neon_line([(LEFT - 54, ROOF - 14), (WIDTH, ROOF - 14)], ACCENT, 5),
    ]


def pylon(x):
    """The roadside sign: a sun going down, over the name."""
    rays = (at(x, 186, neon_line([(0, -92), (0, -120)], ORANGE, 6), rotate=turn) for turn in range(-72, 73, 24))
    sun = path(f"M{x - 76} 188a76 76 0 0 1 152 0z", linear("#ffd27a", ACCENT))
    board = f"M{x - 205} 186H{x + 215}L{x + 185} 400H{x - 175}Z"
    return [
        halo(x, 270, 420, ACCENT, 0.36),
        (rect(x + dx, 390, 20, 400, linear(SURFACE_LIGHT, SURFACE_DARK, to=(1, 0))) for dx in (-90, 70)),
        shadow(x, 792, 280),
        rect(x - 120, 756, 240, 36, SURFACE, r=4),
        rect(x - 120, 756, 240, 6, mix(SURFACE_LIGHT, ACCENT, 0.3), r=3),
        rays,
        sun,
        clip(sun, (rect(x - 80, top, 160, thick, "#5b2440") for top, thick in ((146, 3), (160, 4), (174, 6)))),
        path(board, linear("#3a1830", "#22142c"), stroke=FRAME, stroke_width=10, stroke_linejoin="round"),
        neon_line(f"M{x - 186} 202H{x + 196}L{x + 171} 384H{x - 161}Z", ACCENT, 4),
        neon_text(x + 5, 252, "SUNDOWN", 54, LAMP),
        neon_text(x + 5, 328, "MOTEL", 88, ACCENT),
        rect(x - 130, 426, 260, 54, SURFACE_DARK, r=8),
        neon_text(x, 453, "VACANCY", 36, NEON),
    ]


def ice_machine(x, y):
    return at(
        x,
        y,
        halo(0, -110, 170, "#8fd8ff", 0.3),
        shadow(0, 0, 130),
        rect(-48, -190, 96, 190, linear("#dfeaf5", "#8f9cc0"), r=6),
        rect(-48, -190, 96, 58, "#3f7fc4", r=6),
        text(0, -148, "ICE", 36, WHITE),
        rect(-32, -116, 64, 60, "#66738f", r=4),
        rect(-14, -106, 28, 6, CREAM, r=3),
    )


place(
    "motel-0",
    dusk(GROUND, seed=23, sun=0.12),
    moon(70, 90, 26),
    skyline(GROUND, seed=23, height=250),
    palm(500, GROUND, 640, 40),
    palm(40, GROUND, 420, 30),
    asphalt(GROUND),
    chain_fence(0, GROUND + 2, LEFT, 150),
    concrete_wall(LEFT, ROOF, WIDTH - LEFT, GROUND - ROOF, STUCCO),
    rect(
        LEFT,
        ROOF,
        WIDTH - LEFT,
        GROUND - ROOF,
        linear((0, ACCENT, 0.2), (0.35, ACCENT, 0), (1, PANEL, 0.35), to=(1, 0)),
    ),
    rect(LEFT, GROUND - 40, WIDTH - LEFT, 40, shade(STUCCO, 0.4)),
    room(670, BALCONY, 11, 228),
    room(1070, BALCONY, 12, 228, lit=linear("#5f88b4", "#3a4a80")),
    room(1460, BALCONY, 14, 228),
    room(670, GROUND, 5, 262),
    room(1070, GROUND, 6, 262, lit=warm_room(), inside=bust(1256, 616, 1.05)),
    room(1460, GROUND, 7, 262),
    rect(LEFT - 60, GROUND, WIDTH, 36, "#6f6690"),
    rect(LEFT - 60, GROUND + 36, WIDTH, 13, SURFACE),
    cone(1070, BALCONY + 30, GROUND + 24, 44, 300, strength=0.3),
    rect(1046, BALCONY + 26, 48, 10, "#fff6dc", r=5),
    ice_machine(1690, GROUND + 22),
    roof(),
    gallery(),
    at(790, GROUND + 26, chair(0, 0, ORANGE), scale=0.8),
    trash_bags(1345, GROUND + 30),
    grit(0, 790, WIDTH, 210),
    spill(1174, GROUND + 6, 150, 220, strength=0.26),
    [line([(x, 792), (x + (x - 889) * 0.16, 900)], CREAM, 5, opacity=0.2) for x in range(620, WIDTH, 270)],
    pylon(250),
    streak(250, 800, 320, 190, ACCENT, 0.26),
    puddle(240, 950, 330, ACCENT),
    litter(700, 830, 900, 5),
    vignette(0.55),
)

# The same window from close by. Whoever is in the room shows only as a shadow on the blind.
PANE = (330, 130, 1120, 640)
X, Y, WIDE, HIGH = PANE
DARK_WALL = shade(STUCCO, 0.72)

place(
    "motel-window",
    concrete_wall(0, 0, WIDTH, HEIGHT, DARK_WALL),
    halo(-60, 240, 800, ACCENT, 0.3),
    at(40, 1060, door(0, 0, 112, 262, shade(TRIM, 0.6)), scale=3.8),
    rect(52, 200, 120, 96, "#6a5238", r=8),
    text(112, 276, "6", 78, INK),
    rect(X - 30, Y - 30, WIDE + 60, HIGH + 60, "#16122a", r=8),
    rect(*PANE, linear("#1d1934", "#271c38")),
    (rect(X, top, WIDE, 8, "#0f0c1e") for top in steps(Y + 16, Y + HIGH, 32)),
    rect(X - 56, Y + HIGH + 26, WIDE + 112, 34, shade(STUCCO, 0.5), r=5),
    rect(X - 56, Y + HIGH + 26, WIDE + 112, 6, mix(DARK_WALL, ACCENT, 0.35), r=3),
    overhang(X - 44, Y + HIGH + 60, WIDE + 88, 70, 0.6),
    vignette(0.7),
    resolution=0.8,
)


PISTOL = path("M-8-36h96v22H34l-4 16H16l-6 26h-28z", SHADOW)
FIST = circle(6, 0, 27, SHADOW)
BAT = path("M-30-11h64l118-16q26 3 26 27t-26 27l-118-16h-64z", SHADOW)


def person(hips, neck, head, arms, legs, weapon=None, angle=0):
    """A shadow that faces right, with its feet at the sill. An arm is (elbow, hand), a leg (knee, foot)."""
    shoulder = (neck[0] + (hips[0] - neck[0]) * 0.16, neck[1] + (hips[1] - neck[1]) * 0.16)
    lean = math.degrees(math.atan2(head[0] - neck[0], neck[1] - head[1]))
    skull = path(
        "M-46 34Q-62-8-46-34Q-30-66 10-62Q26-72 46-58Q58-48 50-34L48-22 62 2Q62 8 52 8L54 15 49 19 52 25"
        "Q54 44 34 44 20 44 10 40L4 58H-34z",
        SHADOW,
    )
    return at(
        0,
        Y + HIGH + 60,
        ([line([hips, knee], SHADOW, 74), line([knee, foot], SHADOW, 56)] for knee, foot in legs),
        line([hips, shoulder], SHADOW, 116),
        line([neck, head], SHADOW, 38),
        at(*head, skull, rotate=lean),
        ([line([shoulder, elbow], SHADOW, 48), line([elbow, hand], SHADOW, 38)] for elbow, hand in arms),
        at(*arms[0][1], weapon, rotate=angle),
    )


STRIDE = (((60, -110), (70, 40)), ((-50, -110), (-110, 40)))
POSES = dict(
    ready=(
        (0, -250),
        (8, -470),
        (18, -530),
        (((74, -350), (120, -440)), ((40, -340), (112, -430))),
        STRIDE,
        PISTOL,
        -62,
    ),
    fire=(
        (0, -250),
        (14, -470),
        (30, -528),
        (((120, -432), (220, -444)), ((100, -400), (208, -432))),
        STRIDE,
        PISTOL,
        -3,
    ),
    duck=(
        (-20, -170),
        (50, -350),
        (86, -396),
        (((130, -290), (170, -370)), ((80, -260), (110, -420))),
        STRIDE,
        PISTOL,
        -50,
    ),
    struck=((0, -240), (-84, -436), (-128, -478), (((20, -470), (90, -550)), ((-170, -370), (-240, -420))), STRIDE),
    fall=((30, -90), (-130, -210), (-184, -226), (((-40, -280), (30, -340)), ((-110, -110), (-200, -70))), STRIDE),
    stand=(
        (0, -250),
        (4, -472),
        (16, -530),
        (((40, -330), (96, -250)), ((-50, -340), (-40, -240))),
        STRIDE,
        PISTOL,
        52,
    ),
    run=((0, -240), (84, -436), (116, -486), (((150, -350), (226, -410)), ((-40, -390), (-100, -310))), STRIDE),
    raise_bat=(
        (-6, -250),
        (-20, -468),
        (2, -528),
        (((-90, -420), (-70, -500)), ((60, -430), (-30, -478))),
        STRIDE,
        BAT,
        -112,
    ),
    swing_bat=(
        (10, -245),
        (50, -456),
        (86, -508),
        (((130, -400), (210, -400)), ((110, -370), (196, -392))),
        STRIDE,
        BAT,
        8,
    ),
    lower_bat=(
        (0, -250),
        (4, -472),
        (16, -530),
        (((40, -330), (70, -230)), ((-50, -340), (-40, -240))),
        STRIDE,
        BAT,
        74,
    ),
)
# The same for whoever has no bat. A fist has to come closer.
LUNGE = (((180, -120), (200, 40)), ((20, -90), (-80, 40)))
FISTS = POSES | dict(
    raise_bat=((0, -245), (18, -462), (40, -516), (((80, -348), (160, -438)), ((40, -330), (112, -400))), STRIDE, FIST),
    swing_bat=(
        (90, -232),
        (160, -432),
        (182, -492),
        (((250, -424), (344, -432)), ((140, -330), (204, -376))),
        LUNGE,
        FIST,
    ),
    lower_bat=((0, -250), (4, -472), (16, -530), (((40, -340), (64, -232)), ((-50, -340), (-40, -240))), STRIDE, FIST),
)


def shadow_of(pose, name):
    pane = (-300, Y, 720, HIGH)
    return clip(rect(*pane, WHITE), blur(2.5, at(0, 0, person(*pose), flip=name == "run")))


def flash():
    tongue = [(-14, 0), (26, -16), (34, -50), (56, -18), (140, 0), (56, 18), (34, 50), (26, 16)]
    return [halo(0, 0, 150, WHITE, 0.9), poly(tongue, WHITE)]


def bullet_hole():
    spokes = ((10, 44), (70, 30), (125, 52), (190, 34), (245, 46), (305, 28))
    cracks = (at(0, 0, line([(0, -8), (3, -22), (-1, -end)], "#fff0d0", 2), rotate=turn) for turn, end in spokes)
    return [halo(0, 0, 60, LAMP, 0.55), cracks, circle(0, 0, 9, WHITE)]


with sheet():
    layer(
        "motel-window-lit",
        (X - 260, 0, WIDE + 520, HEIGHT),
        halo(X + WIDE / 2, Y + HIGH / 2, 820, "#ff9a50", 0.4, 0.62),
        rect(*PANE, radial("#ffe9b8", "#e88a48", radius=0.75)),
        resolution=0.4,
    )
    layer(
        "motel-window-blind",
        (X - 32, Y - 32, WIDE + 64, HIGH + 64),
        (rect(X, top, WIDE, 7, SHADOW, opacity=0.42) for top in steps(Y + 16, Y + HIGH, 32)),
        (rect(X + WIDE * share, Y, 4, HIGH, SHADOW, opacity=0.35) for share in (0.12, 0.5, 0.88)),
        glint(*PANE, 0.05),
        rect(X - 15, Y - 15, WIDE + 30, HIGH + 30, "none", stroke="#16122a", stroke_width=32, r=4),
        resolution=0.8,
    )
    for key, poses in (("MotelShadows", POSES), ("MotelFists", FISTS)):
        shadows = [shadow_of(pose, name) for name, pose in poses.items()]
        sprite_set(key, (-300, Y, 720, HIGH), shadows, pivot=(0, 500), resolution=0.6)
    sprite_set("MotelFlash", (-150, -150, 300, 300), [flash()], pivot=(0, 0), resolution=0.6)
    sprite_set("MotelBulletHole", (-60, -60, 120, 120), [bullet_hole()], pivot=(0, 0))
