"""The blocks that line the road. Each is drawn for the far side, and turned round for the near one."""
from artkit import SKY, at, linear, sheet
from roadside import beach, docks, downtown, park, river
from roadside.parts import DEPTH
from roadside.smear import OVERLAP, TILE, band, smeared_set

BEYOND = 110  # Bare ground behind the blocks, for the widest view when a crash shakes it.
# Dusk closes in away from the lamps, which keeps the eye on the road.
HAZE = band(-BEYOND, DEPTH + BEYOND, linear((SKY[0], 0.5), (SKY[0], 0.3), (SKY[0], 0.05)))


def declare(**districts):
    """Together they are large enough to be sent to the graphics card at once, and not as the player gets there."""
    box = (-OVERLAP, -BEYOND, TILE + 2 * OVERLAP, DEPTH + BEYOND)
    with sheet():
        for name, district in districts.items():
            ground = [at(0, -BEYOND, district.GROUND), district.GROUND]
            smeared_set(f"Roadside{name}", box, (TILE / 2, DEPTH), district.BLOCKS, ground, HAZE, 0.46)


declare(Downtown=downtown, River=river)
declare(Docks=docks, Park=park, Beach=beach)
