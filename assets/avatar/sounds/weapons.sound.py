"""The sounds of each weapon in the catalog."""
from soundkit.weapons import (
    BLADE,
    CLUB,
    MACHINE_GUN,
    PISTOL,
    REVOLVER,
    RIFLE,
    SHOTGUN,
    SILENCED,
    SMG,
    SNIPER,
    gun_sounds,
    melee_sounds,
)

melee_sounds("03_001", CLUB)
melee_sounds("03_002", BLADE, pitch=1.15)
melee_sounds("03_003", CLUB, pitch=1.2)
melee_sounds("03_004", BLADE, pitch=0.85)

gun_sounds("03_005", PISTOL, boom=150, crack=3100, seconds=0.17, echo=0.5)
gun_sounds("03_009", PISTOL, boom=105, crack=1900, seconds=0.28, echo=0.7)
gun_sounds("03_011", REVOLVER)
gun_sounds("03_013", SILENCED)
gun_sounds("03_015", PISTOL, boom=66, crack=1350, seconds=0.5, echo=1.2)

gun_sounds("03_022", SMG, boom=195, crack=4300, seconds=0.1, echo=0.6)
gun_sounds("03_024", SMG)
gun_sounds("03_035", SMG, boom=112, crack=1900, seconds=0.2, echo=0.9)

gun_sounds("03_029", SHOTGUN, boom=98, crack=2100, seconds=0.38, echo=0.7)
gun_sounds("03_030", SHOTGUN)
gun_sounds("03_032", SHOTGUN, boom=80, crack=1700, seconds=0.42, echo=0.6)

gun_sounds("03_040", RIFLE, boom=80, crack=1900, seconds=0.36, echo=0.9)
gun_sounds("03_041", RIFLE, boom=96, crack=2900, seconds=0.3, echo=1.2)
gun_sounds("03_043", RIFLE, boom=140, crack=4100, seconds=0.19, echo=0.6)
gun_sounds("03_054", RIFLE, boom=168, crack=2400, seconds=0.22, echo=0.5)
gun_sounds("03_056", SNIPER)
gun_sounds("03_058", MACHINE_GUN, boom=70, crack=1500, seconds=0.26, echo=0.8)
