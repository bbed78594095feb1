"""Sports cars, supercars and racers."""
from coachwork import rims
from coachwork.car import BRIGHTWORK, Cabin, Car
from coachwork.details import Seam, Side, Top
from coachwork.extras import *
from coachwork.solids import SLAB

CARBON = "#2c293c"


def racer(color, profile, width, axles, cabin=None, **style):
    return Car(
        color, profile, width, axles, cabin, **(dict(wheel=0.35, clearance=0.11, face="low", bumper=None) | style)
    )


def wedge(color, trim):
    return racer(
        color,
        [(0, 0.36), (1.1, 0.78), (3.0, 0.9), (4.3, 0.94)],
        1.98,
        (0.98, 3.42),
        Cabin((0.95, 1.95, 2.7, 3.9), 1.14, (2.5,), quarter=0.45, lean=0.6, softness=0.08, rear_window=False),
        softness=0.08,
        taper=0.88,
        rim=rims.dish(trim, 0.7, 5),
        extras=[intake(2.2, 2.98, 0.34, 0.7), wing(0.24), band(1.4, 3.0, 0.14, 0.22, trim)],
    )


EXOTIC = {
    "00_016": racer(
        "#c9cfdc",
        [(0, 0.46), (0.35, 0.68), (1.35, 0.82), (3.5, 0.88), (4.25, 0.68)],
        1.8,
        (0.92, 3.25),
        Cabin((1.25, 1.9, 2.6, 3.95), 1.32, (2.6,), quarter=0.3, softness=0.6, width=0.8),
        softness=0.5,
        clearance=0.15,
        wheel=0.33,
        face="blank",
        rim=rims.spokes(5, rims.BLACK, width=0.22),
        extras=[haunches(0.1), ducktail(CARBON), band(1.35, 2.8, 0.27, 0.35, "#c8382f")],
    ),
    "00_018": Car(
        "#a31f2b",
        [(0, 0.95), (0.1, 1.0), (1.7, 1.04), (3.1, 1.04), (3.6, 0.92), (3.85, 0.6)],
        1.2,
        (0.35, 3.1),
        Cabin((1.75, 1.92, 2.8, 3.05), 1.42, lean=0.12, width=0.92, softness=0.14),
        wheel=0.39,
        clearance=0.27,
        taper=0.6,
        face="temple",
        bumper=None,
        track=0.92,
        rim=rims.dish(size=0.52, holes=0, whitewall=True),
        extras=[flames(0.75, 0.72), blower(0.65, 1.25), bug_eyes(-0.12, 0.48, 0.86), side_pipes(0.9, 2.55, 0.34)],
    ),
    "00_019": racer(
        "#1f6f7a",
        [(0, 0.56), (0.35, 0.76), (2.0, 0.9), (4.1, 0.95), (4.75, 0.88)],
        1.92,
        (0.95, 3.75),
        Cabin((1.95, 2.65, 3.25, 4.5), 1.29, (3.35,), quarter=0.3, softness=0.5),
        softness=0.45,
        clearance=0.14,
        wheel=0.36,
        face="sharp",
        taper=0.78,
        rim=rims.spokes(10, size=0.78, width=0.06),
        extras=[
            louvres(0.9, 1.5, 4, (0.3, 0.6)),
            louvres(0.9, 1.5, 4, (-0.6, -0.3)),
            painted([Seam([(1.48, z), (1.85, z)], BRIGHTWORK, edge=0.025) for z in (0.55, 0.62)]),
        ],
    ),
    "00_020": wedge("#f0c800", rims.BLACK),
    "00_021": racer(
        "#d92b2b",
        [(0, 0.42), (0.45, 0.68), (1.3, 0.8), (3.4, 0.94), (4.45, 0.88)],
        1.95,
        (1.02, 3.55),
        softness=0.45,
        rim=rims.spokes(5, size=0.78, width=0.1, brake="#f0c800"),
        extras=[cockpit(1.45, 2.7, "#d9b380", humps=1.2), intake(2.4, 3.1, 0.42, 0.76)],
    ),
    "00_022": racer(
        "#7fd13b",
        [(0, 0.38), (0.55, 0.68), (1.1, 0.8), (3.5, 0.96), (4.55, 0.9)],
        2.0,
        (1.05, 3.65),
        Cabin((0.95, 1.95, 2.7, 4.2), 1.16, (2.65,), quarter=0.5, lean=0.6, softness=0.35, color=CARBON),
        softness=0.2,
        taper=0.72,
        rim=rims.spokes(7, rims.BLACK, 0.8, 0.08),
        extras=[
            intake(2.2, 3.2, 0.26, 0.76),
            ducktail(CARBON),
            livery(Top(0.05, 0.9, (-0.1, 0.1), CARBON, to=(-0.5, 0.5))),
        ],
    ),
    "00_023": racer(
        "#7fb8e0",
        [(0, 0.42), (0.4, 0.66), (1.3, 0.76), (3.3, 0.88), (4.5, 0.86)],
        1.98,
        (0.98, 3.5),
        Cabin((1.2, 1.95, 2.6, 3.7), 1.14, quarter=0.5, softness=0.5, width=0.72),
        softness=0.4,
        face="blank",
        rim=rims.spokes(6, "#f08a2e", 0.74, 0.15),
        extras=[
            haunches(0.11),
            stripes("#f08a2e", (0, 0.24)),
            roundel("23", 2.1, 0.46),
            ducktail("#f08a2e"),
            intake(2.5, 3.05, 0.4, 0.7),
        ],
    ),
    "00_024": racer(
        "#2b3a8c",
        [(0, 0.52), (0.4, 0.74), (1.3, 0.86), (3.5, 0.98), (4.5, 0.84)],
        2.02,
        (1.0, 3.6),
        Cabin((1.15, 2.0, 2.7, 4.0), 1.22, quarter=0.6, softness=0.6, lean=0.5, color="#181a33"),
        softness=0.55,
        wheel=0.37,
        face="sharp",
        rim=rims.spokes(12, size=0.8, width=0.06, brake="#7ff0dd"),
        extras=[
            livery(
                Side(
                    [
                        (1.45, 0.14),
                        (2.8, 0.14),
                        (3.1, 0.5),
                        (2.8, 0.9),
                        (2.3, 0.88),
                        (2.6, 0.55),
                        (2.4, 0.3),
                        (1.45, 0.26),
                    ],
                    "#7fd8f0",
                )
            ),
            wing(0.16, "#181a33"),
        ],
    ),
    "00_025": racer(
        "#f1eef5",
        [(0, 0.3), (0.5, 0.56), (1.4, 0.7), (3.6, 0.78), (4.8, 0.7)],
        2.0,
        (1.0, 3.75),
        Cabin((1.25, 1.95, 2.45, 3.5), 1.1, quarter=0.4, softness=0.55, width=0.56, color="#d92b2b"),
        clearance=0.08,
        section=SLAB,
        face="blank",
        taper=0.92,
        rim=rims.spokes(12, rims.GOLD, 0.78, 0.05),
        extras=[
            haunches(0.2),
            band(1.45, 3.3, 0.12, 0.62, "#d92b2b", 0.6),
            roundel("1", 2.35, 0.38),
            stripes("#d92b2b", (0, 0.3)),
            dorsal_fin(3.5, 4.4, 1.06, "#d92b2b"),
            wing(0.36, CARBON, 0.4),
        ],
    ),
    "00_027": racer(
        "#23202f",
        [(0, 0.3), (0.6, 0.6), (1.4, 0.74), (3.6, 0.86), (5.1, 0.66)],
        2.04,
        (1.1, 3.85),
        Cabin((1.05, 2.0, 2.6, 4.1), 1.1, quarter=0.5, softness=0.7, width=0.62, color="#3a3550"),
        softness=0.5,
        clearance=0.08,
        face="blank",
        taper=0.7,
        rim=rims.dish("#7ff0dd", 0.78, 0),
        extras=[
            haunches(0.15),
            fins(4.1, 0.36),
            stripes("#7ff0dd", (0, 0.05)),
            intake(2.5, 3.35, 0.25, 0.66),
            painted(Seam([(1.6, 0.16), (2.6, 0.18), (3.3, 0.16)], "#7ff0dd", edge=0.035)),
        ],
    ),
    "00_029": wedge("#3b2a6b", "#ff6fa5"),
}
