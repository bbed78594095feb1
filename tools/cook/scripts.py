"""Running the Python scripts under assets/ that draw sprites or make sounds."""
import runpy
import sys
import traceback
from pathlib import Path

from .model import ASSETS, CookError


def run(script):
    """Runs a script, which may import the modules beside it."""
    folder = Path(script).resolve().parent
    sys.path.insert(0, str(folder))
    try:
        runpy.run_path(str(script))
    finally:
        sys.path.remove(str(folder))
        # Another feature may have a module of the same name.
        for name, module in list(sys.modules.items()):
            if Path(getattr(module, "__file__", None) or "").is_relative_to(folder):
                del sys.modules[name]


def modules_beside(script):
    return [path for path in sorted(script.parent.rglob("*.py")) if len(path.suffixes) == 1]


def blame(script, error):
    """The error, placed at the last line under assets/ that led to it."""
    places = [(call.filename, call.lineno) for call in traceback.extract_tb(error.__traceback__)]
    if isinstance(error, SyntaxError):
        places.append((error.filename, error.lineno))
    ours = [place for place in places if Path(place[0]).is_relative_to(ASSETS)]
    return CookError(*(ours[-1] if ours else (script, 1)), f"{type(error).__name__}: {error}")
