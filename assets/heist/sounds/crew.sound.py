"""A crew gathering and setting off."""
from soundkit import instrument, sound
from soundkit.foley import car_door, starter
from soundkit.pieces import clank, squeal
from soundkit.vehicles import SUPERBIKE, V8
from soundkit.weapons import slide


def getaway(motor):
    revs = (0.4, 1.2, 0.8, 1.5, 2.0, 1.4, 1.7, 1.9)
    return starter(0.3) * 0.35 + motor.running(revs, 1.7).shaped((0, 0.9, 0.7, 1, 0.9, 0.5, 0.25, 0)).at(0.25)


sound("HeistJoinSFX", slide(1.1) * 0.7 + instrument("pizzicato", "D4 A4+D5", 0.11, 0.4).at(0.2))
sound(
    "HeistStartCarSFX",
    (car_door().repeated((0, 0.17, 0.4)) + getaway(V8).at(0.55) * 0.8 + squeal(1150, 0.7).at(1.35) * 0.35).lasting(2.5),
)
sound(
    "HeistStartMotorcycleSFX",
    (clank(640, 0.2) * 0.7 + getaway(SUPERBIKE).at(0.25) + squeal(1500, 0.4).at(1.05) * 0.25).lasting(2.2),
)
