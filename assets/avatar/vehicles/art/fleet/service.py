"""The police's vehicles, and the vans and lorries that carry goods."""
from coachwork import rims
from coachwork.car import BRIGHTWORK, Cabin, Car, Lorry
from coachwork.details import Lettering
from coachwork.extras import *
from coachwork.solids import SLAB, Tube, both_sides

from .everyday import saloon

NAVY, WHITE = "#263a80", "#f1eef5"


def lorry(color, profile, length, axles, cabin, load, **style):
    cab = Car(
        color,
        profile,
        2.2,
        axles[:1],
        cabin,
        wheel=0.46,
        clearance=0.42,
        softness=0.1,
        section=SLAB,
        taper=0.92,
        rim=rims.dish(size=0.58, holes=8),
        extras=load,
        **style
    )
    return Lorry(cab, length, axles[1:])


def van(color, length, width, height, rear_axle, wheel, extras):
    return Car(
        color,
        [(0, 0.82), (0.2, 1.0), (0.9, 1.15), (length, 1.15)],
        width,
        (0.85, rear_axle),
        Cabin(
            (0.8, 1.55, length - 0.1, length - 0.01),
            height,
            (2.2,),
            quarter=length - 2.3,
            lean=0.1,
            width=0.95,
            drop=0,
            softness=0.2,
            rear_window=False,
        ),
        wheel=wheel,
        clearance=0.27,
        section=SLAB,
        rim=rims.dish(),
        extras=extras,
    )


def stacks(car):
    return both_sides(
        lambda side: Tube(
            [(3.05, side * 1.02, 1.05), (3.05, side * 1.02, 2.9), (3.17, side * 1.02, 3.05)], 0.06, BRIGHTWORK
        )
    )


def signwritten(name, x, z, size, color):
    def add(car):
        car.roof.wearing(Lettering(name, x, z, size, color))

    return add


SERVICE = {
    "00_051": Car(
        WHITE,
        [(0, 0.68), (0.2, 0.8), (1.15, 0.92), (3.9, 0.96), (4.0, 0.88)],
        1.72,
        (0.75, 3.25),
        Cabin((1.05, 1.7, 3.35, 3.92), 1.47, (2.35,), color=NAVY),
        wheel=0.31,
        taper=0.88,
        rim=rims.dish(),
        extras=[police(NAVY, 1.8, 0.56)],
    ),
    "00_052": saloon(NAVY, WHITE, rim=rims.dish(rims.BLACK), extras=[police(WHITE, 1.95, 0.56), bull_bar]),
    "00_053": Car(
        WHITE,
        [(0, 0.92), (0.2, 1.06), (1.35, 1.14), (4.8, 1.16), (4.9, 1.05)],
        1.98,
        (0.92, 3.85),
        Cabin((1.25, 1.85, 4.5, 4.84), 1.8, (2.65, 3.6), lean=0.22, color=NAVY),
        wheel=0.41,
        clearance=0.3,
        taper=0.92,
        rim=rims.dish(rims.BLACK),
        extras=[police(NAVY, 2.0, 0.72), painted(Lettering("K9", 3.0, 0.58, 0.34, WHITE)), bull_bar],
    ),
    "00_054": Car(
        NAVY,
        [(0, 0.5), (0.35, 0.72), (1.5, 0.86), (3.9, 0.96), (4.6, 0.9)],
        1.94,
        (0.95, 3.62),
        Cabin((1.4, 2.15, 3.0, 4.1), 1.27, (2.9,), quarter=0.35, softness=0.35, color=WHITE),
        wheel=0.35,
        clearance=0.13,
        face="sharp",
        bumper=None,
        rim=rims.spokes(6, rims.BLACK, 0.78),
        extras=[police(WHITE, 2.1, 0.52), stripes(WHITE), wing(0.2)],
    ),
    "00_055": Car(
        "#2a2a36",
        [(0, 1.05), (0.25, 1.24), (1.4, 1.34), (5.1, 1.34), (5.2, 1.15)],
        2.14,
        (0.98, 4.1),
        Cabin(
            (1.35, 1.75, 4.8, 5.1),
            1.95,
            (2.65,),
            quarter=1.6,
            softness=0.06,
            lean=0.35,
            width=0.92,
            drop=0,
            rear_window=False,
        ),
        wheel=0.48,
        clearance=0.4,
        softness=0.06,
        section=SLAB,
        taper=0.86,
        rim=rims.dish(rims.BLACK, 0.55, 8),
        extras=[police("#3f4668", 2.1, 0.9), bull_bar, louvres(0.5, 1.1, 4), spare_wheel],
    ),
    "02_001": van(
        "#e6e2ea",
        length=4.9,
        width=1.95,
        height=2.15,
        rear_axle=3.85,
        wheel=0.36,
        extras=[band(1.3, 4.8, 0.82, 1.0, "#3f9e8f", 0.15), signwritten("SUDS & CO.", 3.72, 1.5, 0.35, "#2a7a6e")],
    ),
    "02_002": lorry(
        "#3f7fc4",
        [(0, 1.0), (0.2, 1.2), (0.9, 1.3), (2.2, 1.3)],
        5.9,
        (0.85, 4.5),
        Cabin((0.85, 1.35, 2.1, 2.19), 2.1, quarter=0.08, lean=0.14, width=0.92, softness=0.12, rear_window=False),
        [cargo_box(2.28, 5.9, 1.0, 2.7, "#efe6d8", "#3f7fc4", "FINN'S FISH")],
    ),
    "02_003": lorry(
        "#58a868",
        [(0, 1.45), (0.06, 1.55), (1.8, 1.55)],
        6.8,
        (1.0, 4.7, 5.7),
        Cabin((0.06, 0.28, 1.7, 1.79), 2.5, quarter=0.3, lean=0.08, width=0.95, softness=0.14, rear_window=False),
        [cargo_box(1.92, 6.8, 1.0, 3.0, "#e8a13c", "#3a2a24", "HALLAM HAULAGE")],
    ),
    "02_004": lorry(
        "#a31f2b",
        [(0, 1.5), (0.1, 1.6), (1.5, 1.68), (2.9, 1.68)],
        7.8,
        (0.8, 5.7, 6.7),
        Cabin((1.5, 1.72, 2.8, 2.89), 2.55, quarter=0.2, lean=0.1, width=0.92, softness=0.12, rear_window=False),
        [stacks, cargo_box(3.25, 7.8, 1.0, 3.1, "#3a6a8c", "#f4efe6", "BRACKEN LINE", ribs=18)],
        face="temple",
        bumper=BRIGHTWORK,
    ),
}
