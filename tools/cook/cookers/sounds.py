"""Sounds: `*.sound.py` recipes over soundkit, and `*.abc` scores, whose titles are their keys.

An entry has its `length` in seconds, its `peak` and mean `level` in decibels, and whether it is made to `loop`.
"""
import functools
import json

from soundkit import levels, library, mastering
from soundkit.score import mixing, reader

from .. import cache, scripts
from ..model import ROOT, CookError, Entry, Job, sources

KIT = ROOT / "tools" / "soundkit"
SAMPLER = [KIT / f"{name}.py" for name in ("dsp", "instruments", "mastering", "sampler")]
SYNTHESIZER = [*SAMPLER, KIT / "meter.py", KIT / "sources.py", KIT / "waveform.py"]
BAND = [*SAMPLER, *sorted((KIT / "score").glob("*.py"))]


def entry(key, loop, recipe, tools, write):
    """Each sound is kept by its own recipe and the tools that render it, so editing one leaves the others be."""
    file = cache.file(cache.digest(recipe, *(path.read_bytes() for path in tools)), ".ogg", write)
    figures = cache.file(file, ".json", lambda path: path.write_text(json.dumps(mastering.measured(cache.path(file)))))
    return Entry("sound", key, file, json.loads(cache.path(figures).read_text()) | {"loop": int(loop)})


def cook_recipes(source):
    library.declared.clear()
    try:
        scripts.run(source)
        return [
            entry(
                effect.key,
                effect.loop,
                (effect.sound, effect.loop, effect.level),
                SYNTHESIZER,
                functools.partial(mastering.write_effect, effect),
            )
            for effect in library.declared
        ]
    except Exception as error:
        raise scripts.blame(source, error) from None


def cook_scores(source):
    try:
        scores = reader.read(source.read_text(encoding="utf-8"))
    except reader.ScoreError as error:
        raise CookError(source, *error.args) from None
    return [
        entry(score.title, score.loops, score, BAND, functools.partial(mixing.write_track, score)) for score in scores
    ]


def jobs():
    effects_kit = sorted(KIT.glob("*.py"))
    for source in sources("*.sound.py"):
        yield Job(source, cook_recipes, effects_kit + [levels.TABLE, *scripts.modules_beside(source)])
    yield from (Job(source, cook_scores, BAND) for source in sources("*.abc"))
