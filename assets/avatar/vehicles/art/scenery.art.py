"""Vehicles that nobody drives: each stands in one place, and has only the view that is seen there."""
import math

from artkit import sprite_set
from coachwork import rims
from coachwork.car import BRIGHTWORK, Cabin, Car
from coachwork.curves import ring
from coachwork.details import Lettering, Seam, Side
from coachwork.extras import *
from coachwork.solids import SLAB, Tube, both_sides, box, pod
from coachwork.views import street_view
from fleet.service import van

GOLD, RIBBON, RED = "#e8b84a", "#ff6fa5", "#d8303c"


def heart(x, z, size):
    turns = [math.tau * i / 40 for i in range(40)]
    return [
        (x + size * math.sin(a) ** 3, z + size / 16 * (13 * math.cos(a) - 5 * math.cos(2 * a) - 2 * math.cos(3 * a)))
        for a in turns
    ]


def bank_livery(car):
    ports = [Side(ring(x, 1.98, 0.07), "#15131f", edge=0.012) for x in (3.0, 3.7, 4.4)]
    car.roof.wearing(Lettering("FIRST BRACKEN", 3.7, 1.52, 0.29, GOLD), ports)


def wedding_trim(car):
    ribbons = both_sides(lambda side: Tube([(0.02, 0, 1.04), (1.8, side * 0.8, 1.1)], 0.018, RIBBON))
    posy = [
        pod(x, x + 0.24, 1.0, 1.18, 0.12, color, y)
        for x, y, color in ((0, 0, RIBBON), (0.2, -0.16, "#ffffff"), (0.2, 0.16, "#ffc4dc"))
    ]
    tins = [
        [
            Tube([(5.5, y, 0.36), (x, y, 0.08)], 0.008, "#cfc8d8"),
            Tube([(x, y, 0.07), (x + 0.12, y, 0.08)], 0.06, BRIGHTWORK),
        ]
        for x, y in ((5.85, -0.8), (6.1, -0.5), (6.2, 0.6))
    ]
    return [ribbons, posy, tins]


def ambulance_trim(car):
    pulse = [(2.98, 1.55), (3.2, 1.55), (3.3, 1.7), (3.44, 1.3), (3.56, 1.65), (3.62, 1.55), (3.82, 1.55)]
    car.roof.wearing(Side(heart(3.4, 1.5, 0.52), RED), Seam(pulse, "#ffffff", edge=0.05))
    return [box(x - 0.12, x + 0.12, 2.28, 2.4, 0.62, color) for x, color in ((1.75, "#3f7fe0"), (2.5, RED), (4.7, RED))]


PARKED = {
    "hospital-parked-car": van(
        "#f1eef5",
        length=5.1,
        width=2.0,
        height=2.3,
        rear_axle=4.0,
        wheel=0.38,
        extras=[band(0.3, 5.05, 0.8, 1.02, RED), band(0.3, 5.05, 0.68, 0.74, "#ee7434"), ambulance_trim],
    ),
    "bank-armored-vehicle": Car(
        "#2c6b58",
        [(0, 1.05), (0.2, 1.26), (1.3, 1.36), (5.1, 1.36)],
        2.1,
        (0.95, 4.0),
        Cabin(
            (1.25, 1.6, 5.0, 5.09),
            2.25,
            (2.35,),
            quarter=2.7,
            softness=0.05,
            lean=0.14,
            width=0.95,
            drop=0,
            rear_window=False,
        ),
        wheel=0.46,
        clearance=0.36,
        softness=0.05,
        section=SLAB,
        taper=0.88,
        rim=rims.dish(rims.BLACK, 0.55, 8),
        extras=[band(0.3, 5.05, 1.05, 1.17, GOLD), bank_livery, bull_bar, louvres(0.4, 1.0, 4)],
    ),
    "wedding-hall-vehicle": Car(
        "#f4efe6",
        [(0, 0.88), (0.15, 0.96), (1.8, 1.0), (4.4, 0.98), (5.4, 0.86), (5.5, 0.74)],
        1.96,
        (0.9, 4.3),
        Cabin((1.75, 2.35, 4.0, 4.65), 1.54, (3.1,), quarter=0.5, color="#f0b4cc"),
        wheel=0.38,
        taper=0.92,
        face="temple",
        bumper=BRIGHTWORK,
        rim=rims.dish(size=0.52, holes=0, whitewall=True),
        extras=[painted(Lettering("J + M", 2.6, 0.48, 0.3, RIBBON)), wedding_trim],
    ),
}

for key, vehicle in PARKED.items():
    sprite_set(key, None, [street_view(vehicle, 20).frame(3.4)])
