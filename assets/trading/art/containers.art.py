"""The close-ups of the container pile: the three kinds side by side, and the one that is being opened."""
from artkit import *
from artkit.scenery import *
from freight import *

# Where the selection's three cards are, and the foot of the opened container.
BAYS = (370, 889, 1408)
FOOT = (WIDTH / 2, 860)
# Its far wall, from the same origin as its end.
BACK_LEFT, BACK_TOP, BACK_FLOOR = -230, -620, -300

place(
    "container-yard",
    dusk(560, seed=5, sun=0.5),
    gantry_crane(620, 600, "#4a3868", 0.8),
    gantry_crane(1660, 600, "#4a3868", 0.7),
    stack(-120, 600, 330, 135, (3, 2, 1, 2, 2, 3), 0.6, seed=9),
    concrete_floor(600),
    line("M0 150H1778", SURFACE_DARK, 12),
    [at(x, 660, closed_end(livery), scale=0.47) for x, livery in zip(BAYS, LIVERIES)],
    [floodlight(x, 166, 690, 600) for x in BAYS],
    barrel(70, 680, RED),
    traffic_cone(630, 672),
    tyres(1710, 680),
    vignette(0.45),
)

place(
    "container-bay",
    dusk(700, seed=8, sun=0.5),
    rect(0, 230, WIDTH, 530, SURFACE_DARK),
    stack(-330, 760, 620, 270, (3, 2, 2, 2), 0.62, seed=6),
    concrete_floor(760),
    shadow(*FOOT, 1150),
    puddle(330, 930, 300),
    vignette(0.6),
)


def inside(livery):
    color = shade(livery[0], 0.45)
    near_left, near_top, near_floor = -DOOR_WIDTH, -END_HEIGHT + POST, -POST

    def edge(depth):
        left, top, floor = (
            near + (far - near) * depth
            for near, far in ((near_left, BACK_LEFT), (near_top, BACK_TOP), (near_floor, BACK_FLOOR))
        )
        return left, top, floor

    ribs = [
        line([(left, floor), (left, top), (0, top)], shade(color, 0.45), 12 - 7 * depth)
        for depth in (1 - 0.8**i for i in range(1, 12))
        for left, top, floor in [edge(depth / 0.92)]
    ]
    planks = [
        line([(share * -BACK_LEFT, BACK_FLOOR), (share * DOOR_WIDTH, near_floor)], shade(WOOD, 0.55), 3)
        for share in steps(-0.75, 1, 0.25)
    ]
    return [
        rect(near_left, near_top, 2 * DOOR_WIDTH, DOOR_HEIGHT, radial(shade(color, 0.45), color, radius=0.7)),
        mirrored(0, ribs),
        container_side(BACK_LEFT, BACK_FLOOR, -2 * BACK_LEFT, BACK_FLOOR - BACK_TOP, shade(color, 0.2)),
        poly(
            [(BACK_LEFT, BACK_FLOOR), (-BACK_LEFT, BACK_FLOOR), (DOOR_WIDTH, near_floor), (near_left, near_floor)],
            linear(shade(WOOD, 0.45), WOOD),
        ),
        planks,
        carton(-10, -290, 110, 84),
        carton(6, -374, 80, 60),
        crate(-175, -262, 130),
        crate(175, -262, 130),
        pendant(0, near_top, 70, -140, SURFACE),
        pool(0, -140, 380, strength=0.35),
        end_frame(livery),
    ]


def open_door(livery):
    """The inner face of the right door, swung towards the viewer, with the origin at the foot of its hinges."""
    color = shade(livery[0], 0.2)

    def band(low, high, fill, near=0, far=1, **style):
        corners = ((near, low), (far, low), (far, high), (near, high))
        return poly(
            [(290 * across, 60 * across - up * (DOOR_HEIGHT + 110 * across)) for across, up in corners], fill, **style
        )

    return [
        band(0, 1, linear(tint(color, 0.25), shade(color, 0.4), to=(1, 0)), ink=5),
        [band(low, low + 0.12, shade(color, 0.6), 0.1, 0.9, opacity=0.4) for low in steps(0.07, 0.9, 0.185)],
        rect(290, -DOOR_HEIGHT - 50, 20, DOOR_HEIGHT + 110, livery[0], r=3, ink=5),
    ]


sprite_set("ContainerInside", (-470, -810, 940, 820), map(inside, LIVERIES), pivot=(0, 0), resolution=FULL_HD)
with sheet():
    for key, right in (("ContainerLeftDoor", False), ("ContainerRightDoor", True)):
        sprite_set(
            key,
            (-DOOR_WIDTH * right - 4, -DOOR_HEIGHT - 4, DOOR_WIDTH + 8, DOOR_HEIGHT + 8),
            [door(livery, right) for livery in LIVERIES],
            pivot=(0, 0),
            resolution=FULL_HD,
        )
sprite_set("ContainerOpenDoor", (-6, -780, 324, 848), map(open_door, LIVERIES), pivot=(0, 0))
sprite("ContainerLock", (-100, -50, 200, 140), padlock(), pivot=(0, 0), resolution=1.5)
sprite(
    "ContainerRays",
    (-500, -500, 1000, 1000),
    clip(
        [poly([(0, 0), (520, -52), (520, 52)], WHITE, transform=f"rotate({turn})") for turn in range(0, 360, 24)],
        halo(0, 0, 500, LAMP, 0.9),
    ),
    halo(0, 0, 330, LAMP, 0.6),
    pivot=(0, 0),
    resolution=0.5,
)
sprite(
    "ContainerSpill",
    (-760, 0, 1520, 150),
    poly([(-420, 0), (420, 0), (760, 150), (-760, 150)], linear((0, LAMP, 0.45), (1, LAMP, 0))),
    pivot=(0, 0),
    resolution=0.5,
)
