"""Getting about the city. The game waits for most of these, so their lengths are set."""
from soundkit import noise, sound
from soundkit.foley import WALKERS, car_door
from soundkit.pieces import bouncing, burst, clank, creak, ding, latch, rustle, scrape, whoosh

street = noise(1.5).lowpass((300, 600, 300)).shaped((0, 1, 1, 0)) * 0.05

for gender, walker in WALKERS.items():
    for number in range(1, 7):
        step = walker.step(number).room(0.25, 0.12)
        sound(f"{gender}Footstep{number}", step.lasting(walker.stride - 0.06 + number * 0.006))
    sound(f"{gender}NoVehicleSFX", (walker.steps((0.8, 1, 0.9, 0.6, 0.4), 1.15) + street).lasting(1.5))
    running = walker.steps((1, 1, 0.9, 0.8, 0.65, 0.5, 0.35, 0.2), 2, "run")
    panting = walker.breath(0.25).repeated((0.1, 0.5, 0.9)).shaped((0.3, 0.1))
    sound(f"{gender}RunAwaySFX", (scrape((900, 1800), 0.12) * 0.5 + running.at(0.08) + panting).lasting(1.6))

sound("OpenMapSFX", burst(2600, 0.05) + rustle(2200, 0.3) * 0.7 + whoosh((500, 1500), 0.25).at(0.1) * 0.6)
sound("CarDoorSFX", latch(1100) * 0.45 + creak((90, 70), 0.18).at(0.08) * 0.08 + car_door().at(0.38))
sound("KickstandSFX", scrape((1500, 2600), 0.1) * 0.4 + bouncing(clank(640, 0.25), 0.05, 3, 0.4).at(0.1))
sound("MapCircleSFX", ding(1047, 0.5).lowpass(2000).room(0.7, 0.4))
