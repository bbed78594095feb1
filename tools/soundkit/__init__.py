"""Sound effects from short recipes, and music from scores.

A `*.sound.py` script under assets/ layers pieces into a `Sound` and gives it a key:

    sound("CarDoorSFX", latch(900) + thump(70, 0.25).at(0.3) * 0.8)

`+` layers, `*` scales, `at` delays. Every source and filter comes out at full scale, so `* 0.3` always means the same.
Wherever a `curve` is asked for, give a number, a tuple of values spread evenly over the sound, or {second: value}.
The cook sets the final loudness. `vehicles` and `weapons` make all the sounds of an item from one line.
"""
from .library import sound
from .sources import firing, instrument, noise, sparks, struck, tone
from .waveform import layers

__all__ = ["firing", "instrument", "layers", "noise", "sound", "sparks", "struck", "tone"]
