"""What hangs on the walls and the rails of the shops and of the player's own rooms."""
from artkit import *
from artkit.scenery import *

GUNMETAL = "#2a2838"
FABRICS = (PINK, TEAL, YELLOW, VIOLET, CREAM, RED, BLUE, ORANGE)


def pegboard(x, y, width, height, color, pitch=26):
    holes = pattern(pitch, pitch, circle(pitch / 2, pitch / 2, pitch / 10, shade(color, 0.5)))
    return [rect(x, y, width, height, color), rect(x, y, width, height, holes), overhang(x, y, width, 30, 0.3)]


def rifle(x, y, scale=1, stock=WOOD, scoped=False):
    """About 300 long, pointing right."""
    shape = [
        path("M-150,-8 L-70,-14 V12 L-100,14 L-150,36Z", stock),
        rect(-74, -18, 120, 30, GUNMETAL, r=4),
        rect(40, -15, 62, 22, stock, r=5),
        rect(100, -11, 56, 9, GUNMETAL),
        rect(138, -22, 6, 14, GUNMETAL),
        path("M-52,10 H-30 L-40,50 H-60Z", GUNMETAL),
        rect(-68, -16, 106, 5, STEEL, r=2),
        rect(-44, -38, 76, 15, GUNMETAL, r=7)
        if scoped
        else path("M2,10 H28 Q30,40 44,58 L22,68 Q4,44 2,10Z", GUNMETAL),
    ]
    return at(x, y, shape, scale=scale)


def handgun(x, y, scale=1, slide=STEEL):
    return at(
        x,
        y,
        path("M-44,-4 H-12 L-20,44 H-52Z", GUNMETAL),
        line("M-14,14 Q6,16 6,-2", GUNMETAL, 4),
        rect(-48, -22, 100, 22, slide, r=3),
        rect(-48, -6, 100, 6, shade(slide, 0.4)),
        scale=scale,
    )


def ammo_box(x, y, width=110, color="#56633f"):
    height = width * 0.62
    return at(
        x,
        y,
        shadow(0, 0, width * 1.1, 0.35),
        rect(-width / 2, -height, width, height, color, r=4),
        rect(width * 0.3, -height, width * 0.2, height, shade(color)),
        rect(-width / 2 - 3, -height, width + 6, height * 0.2, tint(color, 0.15), r=3),
        rect(-width * 0.36, -height * 0.55, width * 0.46, height * 0.1, YELLOW),
        rect(-width * 0.36, -height * 0.36, width * 0.3, height * 0.08, YELLOW),
    )


def bullseye(x, y, radius, colors=(CREAM, ACTION)):
    return [circle(x, y, radius * (1 - ring / 5), colors[ring % 2]) for ring in range(5)]


def garment(x, y, length, color):
    """On a hanger whose hook is at (x, y)."""
    body = (
        f"M-12,16 L-40,26 L-50,{length * 0.5} L-32,{length * 0.5} L-36,{length} H36 L32,{length * 0.5} "
        f"L50,{length * 0.5} L40,26 L12,16 Q0,30 -12,16Z"
    )
    return at(
        x,
        y,
        line("M0,16 V0", STEEL, 3),
        path(body, color),
        clip(path(body, WHITE), rect(14, 0, 40, length, shade(color, 0.22))),
    )


def clothes_rail(x, floor, width, height=330, scale=1, colors=FABRICS):
    rng = dice(x, floor)
    hung = [
        garment(left, -height + 4, rng.uniform(140, 240), shade(colors[i % len(colors)], 0.12))
        for i, left in enumerate(steps(-width / 2 + 58, width / 2 - 46, 40))
    ]
    frame_route = [(-width / 2, 0), (-width / 2, -height), (width / 2, -height), (width / 2, 0)]
    return at(
        x,
        floor,
        shadow(0, 0, width * 1.1, 0.35),
        line(frame_route, "#c79a4a", 9),
        hung,
        [rect(side * width / 2 - 26, -8, 52, 9, "#c79a4a", r=4) for side in (-1, 1)],
        scale=scale,
    )


def dress_form(x, floor, color, scale=1):
    dress = "M-24,-262 Q0,-246 24,-262 L32,-222 L18,-186 L58,-70 Q0,-54 -58,-70 L-18,-186 L-32,-222Z"
    return at(
        x,
        floor,
        shadow(0, 0, 110, 0.35),
        rect(-4, -80, 8, 78, GUNMETAL),
        ellipse(0, -3, 34, 7, GUNMETAL),
        rect(-8, -290, 16, 30, CREAM, r=5),
        rect(-36, -272, 72, 30, CREAM, r=14),
        path(dress, color),
        clip(path(dress, WHITE), poly([(12, -270), (70, -270), (70, -50), (26, -50)], shade(color, 0.2))),
        rect(-20, -192, 40, 10, GUNMETAL, r=3),
        scale=scale,
    )


def turntable(x, y, radius, color, rim):
    """A low round stand with a lit edge."""
    depth = radius * 0.2
    return [
        ellipse(x, y + 26, radius * 1.06, depth * 1.1, INK, opacity=0.45),
        ellipse(x, y + 18, radius, depth, shade(color, 0.55)),
        glow(6, ellipse(x, y + 6, radius, depth, rim)),
        ellipse(x, y, radius, depth, radial(tint(color, 0.3), color)),
        ellipse(x, y, radius * 0.88, depth * 0.86, "none", stroke=tint(color, 0.35), stroke_width=2),
    ]
