"""A container being forced, in time with its clip, and the keys that may be inside."""
from soundkit import sound
from soundkit.foley import keys, steel_door
from soundkit.pieces import bouncing, clank, creak, ding, thump

blows = (clank(420) + thump(90, 0.2)).at(0.45) * 0.7 + (clank(560, 0.45) + thump(70, 0.3)).at(0.8)
lock = bouncing(clank(900, 0.15), 0.09, 3).at(1.15) * 0.35
doors = creak((180, 320, 240), 0.45).at(1.15) * 0.45 + steel_door(110).at(1.62) * 0.6
shine = ding(784).at(1.45) + ding(988).at(1.53) + ding(1175).at(1.61) + ding(1568, 1.1).at(1.69)

sound("ContainerOpenSFX", (blows + lock + doors + shine * 0.3).room(0.8, 0.25))
sound("CarKeySFX", keys(3))
