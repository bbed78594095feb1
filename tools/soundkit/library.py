"""The sounds that a script has given a key."""
from dataclasses import dataclass

from . import levels
from .waveform import Sound


@dataclass(frozen=True)
class Effect:
    key: str
    sound: Sound
    loop: bool
    level: float


declared = []


def sound(key, recipe, loop=False):
    """Declares an effect, whose loudness the table of levels gives. A loop is cooked as it stands, so end its recipe
    with `looped`."""
    declared.append(Effect(key, recipe, loop, levels.level(key)))
