"""Brings an effect to its loudness and encodes it; measures what was encoded."""
import re
import subprocess

import numpy as np

from . import dsp, meter

# In decibels below full scale.
MUSIC_LOUDNESS = -23
CEILING = -3
# How far the peaks of a sharp sound may be squashed to bring it up to its loudness.
MOST_LIMITING = 9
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


def limited(samples, loudness):
    """At this loudness, as far as the ceiling allows. The limiter takes some of it, which the next turn makes up for."""
    ceiling = gain(CEILING)
    most = ceiling * gain(MOST_LIMITING) / dsp.peak(samples)
    boost, result = 1, samples
    for _ in range(4):
        boost = min(boost * gain(loudness - meter.loudest_moment(meter.heard(result))), most)
        result = ceiling * np.tanh(samples * boost / ceiling)
    return result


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
    output = limited(samples, effect.level).astype(np.float32)
    sox("-tf32", "-r", dsp.RATE, "-c1", "-", "-C", 7 if effect.loop else 4, target, samples=output.tobytes())


def measured(path):
    """What the index says of a clip: its length in seconds, and its peak and mean level in decibels."""
    report = sox(path, "-n", "stats")
    return {
        "length": statistic(report, "Length s"),
        "peak": statistic(report, "Pk lev dB"),
        "level": statistic(report, "RMS lev dB"),
    }
