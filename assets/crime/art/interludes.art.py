"""The three ways out: an alley, a gallery and a prison yard. Each is a strip whose ends meet, to roll by."""
from artkit import *
from artkit.scenery import *

LENGTH, TALL = 2000, 720
GROUND = 600


def strip(key, *shapes):
    sprite(key, (LENGTH, TALL), shapes, pivot=(LENGTH / 2, TALL / 2), resolution=1.3)


def ground(color):
    return [
        rect(0, GROUND, LENGTH, TALL - GROUND, linear(color, shade(color, 0.65))),
        [line([(x, GROUND), (x - 70, TALL)], INK, 3, opacity=0.3) for x in range(120, LENGTH, 200)],
        overhang(0, GROUND, LENGTH, 22),
    ]


sprite(
    "interlude-sky", (1920, TALL), dusk(GROUND, seed=31, width=1920), moon(1420, 110), skyline(GROUND, 31, 430, 1920)
)

strip(
    "interlude-alley",
    chain_fence(0, GROUND, 420, 300),
    plank_fence(1080, GROUND, 440, 260),
    chain_fence(1960, GROUND, 40, 300),
    building(420, -40, 660, GROUND + 40, BRICK),
    windows(430, 30, 640),
    shutter(480, 290, 330, 310),
    graffiti(645, 470, "RUN", 100),
    door(950, GROUND, 140, 320, TEAL),
    building(1520, -40, 440, GROUND + 40, "#54466e"),
    window(1640, 50),
    fire_escape(1570, 190, storeys=1),
    poster(1600, 330),
    poster(1700, 350, color=TEAL),
    pipe([(1910, 0), (1910, GROUND - 10)]),
    ground("#565070"),
    dumpster(1290, GROUND + 24),
    trash_can(1850, GROUND + 20),
    trash_bags(330, GROUND + 24),
    puddle(620, 680, 300),
    litter(100, 660, 1800, 10),
    wall_lamp(950, 240, GROUND + 60),
    street_lamp(220, GROUND + 30, 520),
)


def portrait(x, y):
    """A founder of the city, who has seen everything."""
    return at(
        x,
        y,
        rect(-96, -124, 192, 248, linear("#e8c878", "#a87a34"), r=5),
        rect(-80, -108, 160, 216, radial("#6a3040", "#2a1424")),
        path("M-70,108 Q-66,36 0,30 Q66,36 70,108Z", INK),
        ellipse(0, 34, 44, 15, CREAM),
        ellipse(0, -14, 34, 44, "#e2ab7c"),
        rect(-30, -98, 60, 52, INK),
        rect(-50, -52, 100, 9, INK, r=4),
        mirrored(
            0, circle(-13, -20, 8, WHITE), circle(-13, -19, 3, INK), path("M0,2 Q-20,-4 -32,12 Q-12,16 0,8Z", CREAM)
        ),
    )


def emptied_plinth(x):
    return [
        cone(x, 0, 400, 40, 260, strength=0.3),
        shadow(x, GROUND + 20, 190),
        rect(x - 62, 410, 124, GROUND - 390, linear(CREAM, shade(CREAM, 0.5), to=(1, 0))),
        rect(x - 76, 394, 152, 22, CREAM, r=4),
    ]


strip(
    "interlude-gallery",
    rect(0, 0, LENGTH, GROUND, linear("#1c1b42", "#3a3468")),
    wainscot(0, GROUND, LENGTH, 150, "#4a4470"),
    [column(x, GROUND, GROUND + 20, 80, "#7d76a0") for x in (60, 1060)],
    [halo(x, 220, 260, LAMP, 0.25) for x in (360, 1710)],
    picture(230, 120, 260, 200),
    portrait(1710, 220),
    city_window(1200, 70, 240, 350, seed=4),
    security_camera(900, 90),
    ground("#5a5482"),
    emptied_plinth(740),
    bench(1710, GROUND + 26, "#7a2238"),
    spill(1200, GROUND, 240, 120, "#9fb8ff"),
    [
        glow(5, line([(x, 0), (x + lean, GROUND)], "#ff4040", 3))
        for x, lean in ((520, 90), (640, -110), (1480, 70), (1900, 60))
    ],
)


def watchtower(x):
    legs = (
        f"M{x - 60},330 L{x - 44},150 M{x + 60},330 L{x + 44},150 "
        f"M{x - 56},290 L{x + 46},170 M{x + 56},290 L{x - 46},170"
    )
    return [
        line(legs, SURFACE_DARK, 10),
        halo(x, 100, 190, LAMP, 0.5),
        rect(x - 74, 60, 148, 96, SURFACE_DARK),
        rect(x - 60, 72, 120, 44, warm_room()),
        poly([(x - 100, 62), (x, 14), (x + 100, 62)], INK),
    ]


strip(
    "interlude-yard",
    watchtower(1350),
    [ellipse(x, 236, 30, 36, "none", stroke=STEEL, stroke_width=3) for x in range(0, LENGTH + 1, 40)],
    brick_wall(0, 270, LENGTH, GROUND - 270, "#4f4c6c"),
    rect(0, 258, LENGTH, 24, CONCRETE),
    overhang(0, 282, LENGTH, 30),
    text(520, 480, "BLOCK C", 120, CREAM, opacity=0.35),
    door(1650, GROUND, 150, 280, "#3a4460"),
    halo(1650, 300, 90, RED, 0.7),
    circle(1650, 300, 12, "#ff7a6a"),
    pipe([(1020, 282), (1020, GROUND - 6)]),
    ground("#4a4662"),
    barrel(1140, GROUND + 20, SURFACE_LIGHT),
    litter(100, 660, 1800, 5),
)

with sheet():
    sprite(
        "interlude-searchlight",
        (-330, -40, 660, 1180),
        blur(8, poly([(-16, 0), (16, 0), (290, 1100), (-290, 1100)], linear(("#e6f4ff", 0.6), ("#e6f4ff", 0.06)))),
        pivot=(0, 0),
        resolution=0.4,
    )
    # It lies along the hand that holds its neck, and is mirrored with the runner.
    sprite(
        "LootSack",
        (-50, -130, 340, 260),
        outlined(
            path("M10,-14 L-34,-38 L-22,0 L-36,34 L10,14Z", "#b8945c"),
            path(
                "M10,-14 C70,-30 90,-112 180,-112 C300,-112 300,112 180,112 C90,112 70,30 10,14Z",
                linear("#dcc08a", "#a8824c"),
            ),
            width=5,
        ),
        line("M34,-20 V20", ACTION, 10),
        at(178, 0, text(0, 46, "$", 140, LEAF), rotate=-4, flip=True),
        pivot=(0, 0),
    )
    sprite("LooseNote", (56, 32), rect(3, 3, 50, 26, "#8fdc8a", r=3, ink=3), circle(28, 16, 7, LEAF))
