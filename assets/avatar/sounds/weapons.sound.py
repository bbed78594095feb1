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

gun_sounds("03_005", PISTOL, pitch=1.08)
gun_sounds("03_009", PISTOL, pitch=0.92)
gun_sounds("03_011", REVOLVER)
gun_sounds("03_013", SILENCED)
gun_sounds("03_015", PISTOL, pitch=0.74)
gun_sounds("03_022", SMG, pitch=1.15)
gun_sounds("03_024", SMG)
gun_sounds("03_029", SHOTGUN, pitch=1.2)
gun_sounds("03_030", SHOTGUN)
gun_sounds("03_032", SHOTGUN, pitch=1.1)
gun_sounds("03_035", SMG, pitch=0.9)
gun_sounds("03_040", RIFLE, pitch=0.88)
gun_sounds("03_041", RIFLE, pitch=0.96)
gun_sounds("03_043", RIFLE, pitch=1.04)
gun_sounds("03_054", RIFLE, pitch=1.12)
gun_sounds("03_056", SNIPER)
gun_sounds("03_058", MACHINE_GUN)
