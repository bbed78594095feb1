"""Cargo on the move. A delivery is shown for as long as its sound lasts."""
from soundkit import noise, sound, tone
from soundkit.foley import car_door, crate, steel_door
from soundkit.pieces import knock, latch, scrape
from soundkit.vehicles import DIESEL
from soundkit.weapons import bolt

sound("BoxDragSFX1", scrape((420, 620, 480), 0.45, 260) + knock(140).at(0.4) * 0.6)
sound("BoxDragSFX2", scrape((760, 500), 0.22, 420) + scrape((560, 380), 0.3, 180).at(0.24) + crate(170).at(0.5) * 0.4)

lorry = DIESEL.running((0.7, 1.3, 1.7, 1.2, 1.5, 1.7), 1.6).shaped((0, 1, 0.9, 0.55, 0.3, 0))
air_brake = noise(0.35).highpass(3000).decaying(0.02)
sound(
    "ArmsTraffickingSFX",
    (
        bolt(0.9) * 0.6
        + crate(150).at(0.65)
        + latch(650).at(0.9) * 0.6
        + car_door(0.8).at(1.15)
        + air_brake.at(1.35) * 0.3
        + lorry.at(1.4) * 0.7
    ).lasting(3.0),
)

ship_horn = (tone(98, 1.2, "saw") + tone(147.5, 1.2, "saw") * 0.7).lowpass(900, 2).shaped((0, 1, 1, 1, 0.9, 0))
surf = noise(3.0).lowpass((400, 1300, 500, 1100, 400)).shaped((0, 1, 0.5, 0.9, 0))
sound(
    "SmugglingSFX",
    (
        crate(130)
        + crate(165).at(0.35) * 0.8
        + steel_door(120).at(0.75) * 0.7
        + surf * 0.15
        + ship_horn.room(1.0, 0.35).at(1.35) * 0.45
    ).lasting(3.0, 0.3),
)
