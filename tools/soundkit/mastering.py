"""Brings an effect to the common loudness and encodes it; measures what was encoded."""
import math
import re
import subprocess

import numpy as np

from . import dsp

# In decibels below full scale. Music is measured over the whole track, an effect over its loudest moment.
MUSIC_LOUDNESS = -23
EFFECT_LOUDNESS = -14
CEILING = -3
LOUDEST_MOMENT = 0.1
# How far the peaks of a sharp sound may be squashed to bring it up to the common loudness.
MOST_LIMITING = 6
AUDIBLE = 0.002
END_FADE = 0.005


def gain(decibels):
    return 10 ** (decibels / 20)


def sox(*arguments, samples=None):
    """Runs SoX, repeatably, and returns what it reported."""
    result = subprocess.run(["sox", "-R", *map(str, arguments)], input=samples, check=True, capture_output=True)
    return result.stderr.decode()


def statistic(report, name):
    """The first figure after `name` in a report of SoX's `stats`."""
    return float(re.search(rf"^{name} +(\S+)", report, re.MULTILINE)[1])


def loudest_moment(samples):
    # Deep bass counts for little, to the ear and on a small speaker.
    heard = dsp.filtered(samples, 120, 0.6, high=1)
    window = dsp.frames(LOUDEST_MOMENT)
    energy = np.cumsum(dsp.padded(heard, 1, window) ** 2)
    return math.sqrt((energy[window:] - energy[:-window]).max() / window)


def trimmed(samples):
    """Without its inaudible tail. Exact silence stays: the recipe asked for that length."""
    if samples[-1] == 0:
        return samples
    floor = AUDIBLE * dsp.peak(samples)
    count = np.flatnonzero(np.abs(samples) > floor)[-1] + 1
    end = count / dsp.RATE
    return samples[:count] * dsp.curve({end - END_FADE: 1, end: 0}, count)


def write_effect(effect, target):
    samples = effect.sound.render()
    if not samples.any():
        raise ValueError(f"'{effect.key}' is silent")
    if not effect.loop:
        samples = trimmed(samples)
    ceiling, level = gain(CEILING), gain(effect.level)
    boost = min(gain(EFFECT_LOUDNESS) / loudest_moment(samples), ceiling * gain(MOST_LIMITING) / dsp.peak(samples))
    limited = (level * ceiling * np.tanh(samples * boost / ceiling)).astype(np.float32)
    sox("-tf32", "-r", dsp.RATE, "-c1", "-", "-C", 7 if effect.loop else 4, target, samples=limited.tobytes())


def measured(path):
    """What the index says of a clip: its length in seconds, and its peak and mean level in decibels."""
    report = sox(path, "-n", "stats")
    return {
        "length": statistic(report, "Length s"),
        "peak": statistic(report, "Pk lev dB"),
        "level": statistic(report, "RMS lev dB"),
    }
