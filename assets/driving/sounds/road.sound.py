"""Stealing a vehicle, crashing it, and the police behind it."""
from soundkit import noise, sound, sparks, tone
from soundkit.foley import car_door, siren, starter
from soundkit.pieces import bouncing, burst, clank, latch, scattered, scrape, shards, thump, whoosh
from soundkit.vehicles import FOUR, SIX, V_TWIN


def crash(weight, seconds, seed):
    """Sheet metal giving way. `weight` is the pitch of the blow."""
    crumple = sparks((2500, 500, 60), seconds, seed).band((weight * 16, weight * 7), 2).decaying(0.004)
    panels = scattered(lambda pitch: clank(pitch, seconds * 0.5), 4, seconds * 0.4, (weight * 2.2, weight * 7), seed)
    return (thump(weight, seconds * 0.7) + crumple * 0.9 + panels * 0.7 + burst(weight * 12, 0.1)).driven(2.5)


sound("CrashSmall1SFX", crash(125, 0.25, 1))
sound("CrashSmall2SFX", crash(150, 0.18, 2) + scrape((2400, 1500), 0.25).at(0.05) * 0.3)
sound("CrashMedium1SFX", crash(88, 0.55, 3) + shards(7, 0.4, 3).at(0.05) * 0.3)
sound("CrashMedium2SFX", crash(100, 0.45, 4) + bouncing(clank(560, 0.2), 0.16, 4).at(0.25) * 0.3)
sound(
    "CrashBigSFX",
    (
        crash(58, 1.0, 5)
        + crash(80, 0.5, 6).at(0.22) * 0.6
        + shards(26, 1.0, 5).at(0.06) * 0.5
        + bouncing(clank(700, 0.25), 0.2, 6, 0.72).at(0.6) * 0.2
    ).room(0.6, 0.15),
)

pop = (thump(160, 0.1) + burst(1800, 0.08)).driven(3)
deflating = noise(0.9).band((6000, 3000)).fluttering((22, 9), 0.6).decaying(0.1)
sound("SpikeStripSFX", pop.repeated((0, 0.11)) + deflating * 0.5)

dive = tone((420, 110, 45), 0.9, "triangle").decaying(0.05)
sound("SpeedBreakerOnSFX", (whoosh((4000, 700, 150), 0.7, 2.5) + dive).room(0.8, 0.35))
sound("SpeedBreakerOffSFX", whoosh((200, 900, 5000), 0.45, 2.5) + dive.speed(2.4).reversed() * 0.7)

sound("RoadWindSFX", noise(3.4).band(700, 0.6).fluttering(5, 0.25).looped(3.0), loop=True)

WAIL = {0: 700, 0.2: 700, 1.0: 1250, 1.8: 1450, 2.2: 1450, 4.2: 700}
YELP = (700, 1500) * 11 + (700,)
sound("PoliceSiren1SFX", siren(WAIL, 4.2).looped(4.0), loop=True)
sound("PoliceSiren2SFX", siren(YELP, 3.3).looped(3.0), loop=True)

hot_wire = sparks(700, 0.09).highpass(2500).repeated((0, 0.16))


def ignition(motor):
    catching = motor.running((0.4, 1.4, 1.0, 0.75, 0.7), 0.8).shaped((0, 1, 0.7, 0.5, 0))
    return starter(0.4) * 0.35 + catching.at(0.34) * 0.7


sound(
    "CarTheft1SFX",
    (shards(14, 0.4, 7) + car_door().at(0.5) * 0.8 + hot_wire.at(0.8) * 0.6 + ignition(FOUR).at(1.05)).lasting(2.2),
)
sound(
    "CarTheft2SFX",
    (
        scrape((2800, 3600), 0.14).repeated((0, 0.18)) * 0.35
        + latch(1000).at(0.36) * 0.8
        + car_door(1.15).at(0.68) * 0.8
        + ignition(SIX).at(1.0)
    ).lasting(2.2),
)
sound(
    "MotorcycleTheftSFX",
    (
        clank(1700, 0.15)
        + bouncing(clank(2500, 0.08), 0.07, 5).at(0.15) * 0.4
        + hot_wire.at(0.5) * 0.6
        + ignition(V_TWIN).at(0.8)
    ).lasting(2.0),
)
