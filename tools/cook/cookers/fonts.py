"""Typefaces: `*.fonts` files, in which each line names a key and the file of an installed font."""
import os
import shutil
from pathlib import Path

from .. import cache
from ..model import CookError, Entry, Job, sources


def installed(name):
    folders = (os.environ.get("XDG_DATA_DIRS") or "/usr/local/share").split(":") + ["/usr/share"]
    return next((path for folder in folders for path in Path(folder, "fonts").rglob(name)), None)


def cook_fonts(source):
    entries = []
    for number, line in enumerate(source.read_text(encoding="utf-8").splitlines(), 1):
        match line.partition("#")[0].split():
            case []:
                pass
            case [key, name] if font := installed(name):
                file = cache.file(font.read_bytes(), font.suffix, lambda target: shutil.copyfile(font, target))
                entries.append(Entry("font", key, file))
            case [_, name]:
                raise CookError(source, number, f"the font {name} is not installed")
            case _:
                raise CookError(source, number, "expected a key and a file name")
    return entries


def jobs():
    return (Job(source, cook_fonts) for source in sources("*.fonts"))
