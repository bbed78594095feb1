"""Cooked files, named after what they were made from and shared by all builds and checkouts on the machine."""
import hashlib
import os
from pathlib import Path

FOLDER = Path(os.environ.get("XDG_CACHE_HOME") or Path.home() / ".cache") / "brackenfold-cook"


def digest(*parts):
    result = hashlib.sha256()
    for part in parts:
        data = part if isinstance(part, bytes) else str(part).encode()
        result.update(len(data).to_bytes(8, "little") + data)
    return result.hexdigest()[:24]


def file(recipe, suffix, make):
    """The name of the file that `make(path)` writes. It is made only if this recipe has not been cooked before."""
    name = digest(recipe) + suffix
    if not path(name).exists():
        FOLDER.mkdir(parents=True, exist_ok=True)
        unfinished = path(f"{os.getpid()}-{name}")
        try:
            make(unfinished)
            unfinished.replace(path(name))
        finally:
            unfinished.unlink(missing_ok=True)
    return name


def text(content, suffix):
    """The name of a file that holds the text."""
    return file(content, suffix, lambda target: target.write_text(content, encoding="utf-8"))


def path(name):
    return FOLDER / name
