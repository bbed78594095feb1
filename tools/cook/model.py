"""What a cooker works with: jobs, the entries they make, and the errors they report."""
from dataclasses import dataclass, field
from pathlib import Path
from typing import Callable, Sequence

ROOT = Path(__file__).resolve().parents[2]
ASSETS = ROOT / "assets"


class CookError(Exception):
    """A fault in a source file. It stops the build, naming the file and the line."""

    def __init__(self, source, line, message):
        super().__init__(source, line, message)

    def __str__(self):
        source, line, message = self.args
        return f"{relative(source)}:{line}: error: {message}"


@dataclass
class Entry:
    """One line of the index: an asset, its cooked file, and what the game knows of it without opening that file."""

    kind: str
    key: str
    file: str  # As `cache.file` returned it.
    properties: dict = field(default_factory=dict)


@dataclass
class Job:
    """`run(source)` returns a list of entries. It runs again only when the source or one of the inputs changes."""

    source: Path
    run: Callable[[Path], list]
    inputs: Sequence[Path] = ()


def sources(pattern):
    """The files under assets/ whose names match, in a fixed order."""
    return sorted(ASSETS.rglob(pattern))


def relative(path):
    return Path(path).resolve().relative_to(ROOT).as_posix()
