"""What stands on a lot, which is a quarter of a block, in each district. Each is drawn round the origin."""
from artkit import *
from artkit.scenery import halo
from solids import *

LOT = 0.33
BRICKS = ("#8a4a52", "#7a4660", "#96604e", "#6a4a70", "#a06a5c", "#5c5680")
PLASTERS = ("#b9a0a8", "#a494b8", "#c0a48c", "#8fa0b4")
TILES = ("#a04c4c", "#7c4560", "#4f5c86", "#a8664a")
STONES = ("#6a6494", "#7c6a92", "#56628e", "#8a7490", "#4f6f88")
GLAZING = ("#46609c", "#3f7296", "#5a58a0", "#6c5c9c")
CARGO = (RED, ORANGE, TEAL, BLUE, "#b0508a", "#c9c3d8")


def roof_clutter(rng, height, side=LOT):
    if rng.random() < 0.2:
        return [drum(0.04, -0.04, 6, 10, WOOD, height + 2), spire(0.04, -0.04, 0.045, height + 12, 7, WOOD)]
    spots = sorted((rng.uniform(-side, side) / 4, rng.uniform(-side, side) / 4) for _ in range(2))
    return [box(u, v, rng.uniform(0.04, 0.08), 0.05, rng.uniform(4, 8), STEEL, height, lit=0) for u, v in spots]


def grove(rng, _ceiling=0):
    return [
        flat(0, 0, LOT, LOT, "#2a564e"),
        tree(-0.08, -0.07),
        tree(0.09, -0.04, 9),
        tree(-0.02, 0.09, rng.uniform(8, 12)),
    ]


def car_park(rng, _ceiling=0):
    bays = [(u, v) for u in (-0.08, 0.08) for v in (-0.11, -0.035, 0.04, 0.115) if rng.random() < 0.6]
    return [
        flat(0, 0, LOT, LOT, "#38324e"),
        halo(0, 0, 52, LAMP, 0.3, 0.6),
        (car(u, v, rng.choice(CARGO)) for u, v in bays),
    ]


def cottage(rng, _ceiling=0):
    along_u = rng.random() < 0.5
    long, wide = (0.22, 0.15) if along_u else (0.15, 0.22)
    return [
        flat(0, 0, LOT + 0.05, LOT + 0.05, rng.choice(("#2d5a50", "#32614f"))),
        tree(-0.14, -0.12),
        house(0, -0.02, long, wide, rng.choice((15, 15, 25)), rng.choice(PLASTERS), rng.choice(TILES), along_u),
        pool(0.02, 0.135, 0.1, 0.05) if along_u and rng.random() < 0.3 else tree(0.14, 0.12, 7),
    ]


def tenement(rng, ceiling):
    height, color = min(ceiling, rng.choice((26, 37, 37, 48, 59))), rng.choice(BRICKS)
    if rng.random() < 0.4:
        return house(0, 0, LOT, LOT - 0.05, min(height, 37), color, rng.choice(TILES), rng.random() < 0.5, 0.45)
    return [box(0, 0, LOT, LOT, height, color), roof_clutter(rng, height)]


def offices(rng, ceiling):
    height = min(ceiling, rng.choice((37, 48, 70, 81, 103)))
    return [
        box(0, 0, LOT, LOT, height, rng.choice(STONES), lights=rng.choice((WARM, WARM, COOL))),
        roof_clutter(rng, height),
    ]


@drawing
def tower(rng, ceiling):
    height, color, lights = (
        min(ceiling, rng.choice((92, 125, 158, 191, 235))),
        rng.choice(GLAZING),
        rng.choice((WARM, COOL)),
    )
    yield box(0, 0, LOT, LOT, height, color, lit=0.5, lights=lights, pitch=7.5)
    if height < 120:
        yield roof_clutter(rng, height)
        return
    yield box(0, 0, 0.22, 0.22, 26, color, height, lights=lights, pitch=7.5)
    if rng.random() < 0.5:
        yield trim(0, 0, 0.22, 0.22, height + 26, rng.choice((NEON, PINK, LAMP)), 1.6)
    yield spire(0, 0, 0.2, height + 26, 44, TEAL) if rng.random() < 0.25 else beacon(0, 0, height + 26, 26)


def hotel(rng, ceiling):
    height, neon = min(ceiling, rng.choice((26, 37, 59, 92))), rng.choice((PINK, NEON, REWARD, "#b888ff"))
    return [
        halo(0, 10, 95, neon, 0.3, 0.6),
        box(0, 0, LOT, LOT, height, rng.choice(("#7a4a8c", "#5a4a94", "#94507c")), lit=0.65),
        trim(0, 0, LOT, LOT, height, neon),
        roof_clutter(rng, height),
    ]


def shed(rng, _ceiling=0):
    color = rng.choice(("#5c6480", "#74586a", "#4f6c78"))
    return [
        box(0, 0, LOT, LOT, 18, color, lit=0.3, pitch=14),
        (gable(0, v, LOT, LOT / 3, 18, 9, mix(color, STEEL), color) for v in (-LOT / 3, 0, LOT / 3)),
    ]


def tanks(rng, _ceiling=0):
    return [drum(u, v, 17, rng.choice((16, 24)), "#9a94b4") for u, v in ((-0.07, -0.08), (0.09, -0.06), (-0.04, 0.1))]


def chimney(rng, ceiling):
    height = min(ceiling, 96)
    smoke = (halo(9 * puff, -height - 12 - 11 * puff, 13 + 6 * puff, QUIET, 0.36 - 0.05 * puff) for puff in range(6))
    return [
        box(0, 0, LOT, 0.26, 26, rng.choice(BRICKS), lit=0.3),
        drum(0, 0, 6, height - 26, "#a8605c", 26, INK),
        smoke,
    ]


def containers(rng, _ceiling=0):
    colors = (mix(rng.choice(CARGO), SURFACE, 0.25) for _ in range(12))
    return [
        box(0, v, 0.3, 0.075, 9, color, 9 * level, color, 0)
        for v in (-0.12, -0.03, 0.06, 0.15)
        for level, color in zip(range(rng.randint(1, 3)), colors)
    ]


# What a district is made of, and in what shares.
KINDS = {
    "suburb": {cottage: 8, grove: 2},
    "old_town": {tenement: 14, grove: 2, car_park: 1},
    "midtown": {offices: 9, tenement: 3, grove: 1, car_park: 1},
    "downtown": {tower: 7, offices: 3, grove: 1},
    "strip": {hotel: 7, car_park: 1, grove: 1},
    "works": {shed: 6, tanks: 2, chimney: 2, car_park: 1, containers: 1},
    "docks": {containers: 5, shed: 2, tanks: 1},
}


def lot(district, rng, ceiling):
    """`ceiling` keeps it from hiding a landmark."""
    kinds = KINDS[district]
    return rng.choices(list(kinds), kinds.values())[0](rng, ceiling)
