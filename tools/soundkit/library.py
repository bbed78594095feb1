"""The sounds that a script has given a key."""
from dataclasses import dataclass

from .waveform import Sound


@dataclass(frozen=True)
class Effect:
    key: str
    sound: Sound
    loop: bool
    level: float


declared = []


def sound(key, recipe, loop=False, level=0):
    """Declares an effect. A loop is cooked as it stands, so end its recipe with `looped`.

    All effects are cooked to one loudness. `level` takes decibels off it, for what must stay in the background.
    """
    if level > 0:
        raise ValueError("an effect cannot be louder than the common loudness")
    declared.append(Effect(key, recipe, loop, level))
