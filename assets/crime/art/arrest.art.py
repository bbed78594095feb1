"""The street on which every run ends. It is wide enough for the camera's swing after a chase."""
from artkit import *
from artkit.scenery import *

WIDE = 3740
GROUND = 520
FRONTS = ("#54466e", BRICK, "#3f5468", "#6a4a5e", "#4a4f70")


def tenement(x, number):
    """Drawn at full size with its foot on y = 0, to be set back from the street."""
    width, height = 620, (760, 580, 900)[number % 3]
    color = FRONTS[number % len(FRONTS)]
    shop = (
        [shutter(60, -270, 300, 250), graffiti(210, -110, "BRKN", 60, (PINK, NEON)[number % 4 // 2])]
        if number % 2
        else [
            shopfront(50, -250, 320, 190, shelf(60, -160, 300), shelf(60, -80, 300)),
            awning(40, -290, 340, (TEAL, RED)[number % 4 // 2]),
        ]
    )
    return at(
        x,
        GROUND,
        building(0, -height, width, height, color),
        windows(10, -height + 70, width - 20, rows=(height - 330) // 185),
        shop,
        door(500, 0, 130, 270, shade(color, 0.5)),
        scale=0.56,
    )


place(
    "busted-street",
    dusk(GROUND, seed=77, sun=0.6, width=WIDE),
    skyline(GROUND, seed=77, height=420, width=WIDE),
    [tenement(x, number) for number, x in enumerate((-20, 340, 900, 1260, 1620, 2180, 2540, 3130, 3490))],
    asphalt(GROUND, width=WIDE),
    pavement(GROUND, GROUND + 40, width=WIDE),
    [at(x, GROUND + 30, street_lamp(0, 0), scale=0.62) for x in (760, 2050, 2990)],
    [rect(x, 742, 170, 13, QUIET, opacity=0.4) for x in range(40, WIDE, 340)],
    [puddle(x, y, 300) for x, y in ((500, 900), (1750, 840), (2350, 920), (3250, 690))],
    manhole(2050, 680),
    rect(0, 0, WIDE, HEIGHT, linear((PANEL, 0.45), (PANEL, 0.15), (PANEL, 0.5))),
    width=WIDE,
    resolution=1,
)

layer(
    "busted-searchlight",
    (540, 0, 760, 900),
    blur(8, poly([(1120, -20), (1230, -20), (1140, 780), (640, 780)], linear(("#e6f4ff", 0.5), ("#e6f4ff", 0.12)))),
    blur(8, ellipse(889, 782, 255, 52, "#e6f4ff", opacity=0.45)),
    resolution=0.4,
)

# Round a wrist that lies along +x.
sprite(
    "Handcuffs",
    (-30, -60, 70, 120),
    outlined(
        [rect(x, -27, 13, 54, linear(WHITE, STEEL, to=(1, 0)), r=6) for x in (-16, 4)],
        rect(-19, -40, 39, 17, "#d8dbea", r=5),
        width=3,
    ),
    circle(0, -32, 3, INK),
    pivot=(0, 0),
    resolution=2,
)
