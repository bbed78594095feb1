"""The hospital room: a bed, a monitor, and a pane through which the corridor's traffic shows."""
from artkit import *
from artkit.scenery import *
from shopfitting import *

FLOOR = 720
PANE = (690, 220, 490, 270)
WALL = "#6f9aa6"
LINEN = "#e6e8f4"
BLANKET = "#4f86c0"
TRACE = "#5cff9a"
MONITOR_FRAMES = 12
NEEDLE = (1262, 668)


def corridor():
    return [
        rect(*PANE, linear("#fff4d8", "#d8c8a0")),
        rect(690, 440, 490, 10, TEAL),
        door(820, 580, 130, 300, TEAL),
        painted_sign(1050, 300, "3 C", 30, board=TEAL),
    ]


def drip(x, y):
    return at(
        x,
        y,
        shadow(0, 0, 120),
        line([(0, -6), (0, -500)], STEEL, 7),
        line("M-44 -490 Q-44 -504 -30 -504 H30 Q44 -504 44 -490", STEEL, 5),
        line([(-44, -4), (44, -4)], STEEL, 8),
        rect(-68, -488, 48, 76, "#e4e2f0", r=10),
        rect(-63, -466, 38, 49, "#d8303c", r=7),
    )


def monitor_cart(x, y):
    return [
        shadow(x, y, 170),
        rect(x - 6, 480, 12, y - 486, STEEL),
        line([(x - 56, y - 4), (x + 56, y - 4)], STEEL, 9),
        halo(x, 415, 190, TRACE, 0.2),
        rect(x - 94, 345, 188, 156, linear(LINEN, shade(LINEN, 0.3)), r=14),
        rect(x - 82, 357, 164, 116, "#07201c", r=6),
        [circle(x - 60 + i * 24, 487, 6, color) for i, color in enumerate((RED, YELLOW, TEAL))],
    ]


def bedside(x, y):
    blooms = [
        [line([(0, -170), (dx, dy)], LEAF, 4), star(dx, dy, 19, 11, color, tips=7), circle(dx, dy, 6, LAMP)]
        for dx, dy, color in ((-28, -236, PINK), (4, -258, YELLOW), (32, -230, RED))
    ]
    return at(
        x,
        y,
        shadow(0, 0, 190),
        rect(-70, -130, 140, 130, linear(LINEN, shade(LINEN, 0.35))),
        rect(-78, -140, 156, 14, WOOD, r=4),
        [[rect(-58, top, 116, 46, shade(LINEN, 0.12)), rect(-16, top + 18, 32, 6, STEEL, r=3)] for top in (-114, -60)],
        blooms,
        path("M-12 -190 H12 Q30 -150 14 -140 H-14 Q-30 -150 -12 -190Z", GLASS),
    )


ROOM = cut(
    rect(*PANE, BLACK),
    rect(0, 0, WIDTH, FLOOR, linear(shade(WALL, 0.35), WALL)),
    tile_wall(0, 540, WIDTH, FLOOR - 540, shade("#a9c7c4", 0.2)),
    rect(0, 528, WIDTH, 16, shade(TEAL)),
    tile_floor(FLOOR, "#8a9ab0", "#6a7896"),
    ceiling(),
    city_window(130, 200, 380, 290, seed=9),
    curtains(100, 180, 440, 350, TEAL),
    chair(330, 800, TEAL),
    potted_plant(110, 810),
    clock(1630, 220),
    tube_light(1400, 250, 860, 200, LAMP),
    bedside(740, 800),
    vignette(0.5),
)

place("hospital-room-0", corridor(), ROOM, monitor_cart(1650, 830), drip(1530, 800))
layer("hospital-room-glass", (500, 200, 870, 440), ROOM, glazing(*PANE, 2, shade(LINEN, 0.3)))


def bed():
    return [
        shadow(1220, 892, 620),
        [[rect(x - 7, 790, 14, 96, STEEL), circle(x, 890, 15, INK), circle(x, 890, 6, STEEL)] for x in (950, 1480)],
        rect(1528, 590, 24, 220, linear(LINEN, shade(LINEN, 0.4)), r=12),
        rect(900, 776, 640, 24, shade(STEEL, 0.2), r=6),
        path("M910 780 V716 H1200 L1500 646 Q1526 646 1530 672 V780Z", linear(LINEN, shade(LINEN, 0.3))),
        at(1450, 652, rect(-82, -30, 164, 56, linear(WHITE, shade(LINEN, 0.2)), r=26), rotate=-16),
    ]


def drip_line():
    """From the bag, down behind the pillow, and back up to a plaster on the patient's arm."""
    x, y = NEEDLE
    tube = f"M1486 388 C1486 450 1580 520 1572 680 S{x + 90} {y + 90} {x} {y}"
    return [
        line(tube, INK, 7),
        line(tube, "#e8404c", 4),
        at(x, y, rect(-10, -15, 20, 30, CREAM, r=4, ink=2), line("M-5 0h10M0 -5v10", RED, 3), rotate=12),
    ]


def near_edge():
    """Of the mattress. It hides the lower side of the patient, who sinks in."""
    return [
        path("M1180 778 V726 L1490 672 Q1526 668 1530 696 V778Z", linear(tint(LINEN, 0.5), shade(LINEN, 0.24))),
        line("M1180 726 L1490 672 Q1526 668 1530 696", shade(LINEN, 0.3), 3),
    ]


def blanket():
    cover = "M912 790 V690 Q920 640 970 642 Q1000 646 1020 664 Q1100 656 1160 644 L1196 640 L1226 790Z"
    return [
        near_edge(),
        outlined(
            path(cover, linear(tint(BLANKET, 0.15), shade(BLANKET, 0.3))),
            poly([(1164, 640), (1204, 636), (1236, 790), (1194, 790)], LINEN),
            width=2,
        ),
        [
            line(fold, shade(BLANKET, 0.3), 4, opacity=0.6)
            for fold in ("M1000 690 Q1010 740 996 780", "M1100 674 Q1126 720 1116 780")
        ],
        drip_line(),
        rect(884, 650, 26, 170, linear(LINEN, shade(LINEN, 0.4)), r=12),
    ]


def heartbeat(frame_number):
    """One beat scrolls by in each cycle."""
    beat = [(0, 0), (22, 0), (27, -7), (33, 0), (40, 0), (45, -40), (52, 22), (57, 0), (68, 0), (74, -10), (82, 0)]
    shift = -80 - 100 * frame_number / MONITOR_FRAMES
    route = [(x + shift + 100 * repeat, y + 8) for repeat in range(3) for x, y in beat] + [(shift + 300, 8)]
    return clip(rect(-78, -54, 156, 108, WHITE), glow(3, line(route, TRACE, 3.5)), text(56, -34, "72", 20, TRACE))


sprite_set(
    "hospital-room-bed", (800, 380, 840, 560), [bed(), blanket()], pivot=(WIDTH / 2, HEIGHT / 2), resolution=FULL_HD
)
sprite_set(
    "hospital-room-monitor", (-80, -56, 160, 112), [heartbeat(i) for i in range(MONITOR_FRAMES)], resolution=FULL_HD
)
