"""The table of how loud each effect is: lines of a level and the keys that have it, where * stands for anything."""
import functools
from fnmatch import fnmatchcase
from pathlib import Path

TABLE = Path(__file__).resolve().parents[2] / "assets" / "sound-levels.txt"


@functools.cache
def table():
    """(pattern, level) pairs."""
    lines = (line.split() for line in TABLE.read_text(encoding="utf-8").splitlines() if not line.startswith("#"))
    return [(pattern, float(level)) for level, *patterns in filter(None, lines) for pattern in patterns]


def level(key):
    levels = [level for pattern, level in table() if fnmatchcase(key, pattern)]
    if len(levels) != 1:
        raise ValueError(f"{TABLE.name} has {len(levels)} levels for '{key}'")
    return levels[0]
