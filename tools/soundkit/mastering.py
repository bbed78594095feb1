"""Brings an effect to the common loudness and encodes it; measures what was encoded."""
import math
import re
import subprocess
from array import array
from itertools import accumulate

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
    energy = list(accumulate((sample * sample for sample in heard + [0.0] * window), initial=0.0))
    return math.sqrt(max(energy[i + window] - energy[i] for i in range(0, len(heard), 16)) / window)


def trimmed(samples):
    """Without its inaudible tail. Exact silence stays: the recipe asked for that length."""
    if samples[-1] == 0:
        return samples
    floor = AUDIBLE * dsp.peak(samples)
    count = next(i for i in range(len(samples), 0, -1) if abs(samples[i - 1]) > floor)
    end = count / dsp.RATE
    return [sample * fade for sample, fade in zip(samples, dsp.curve({end - END_FADE: 1, end: 0}, count))]


def write_effect(effect, target):
    samples = effect.sound.render()
    if not any(samples):
        raise ValueError(f"'{effect.key}' is silent")
    if not effect.loop:
        samples = trimmed(samples)
    ceiling, level = gain(CEILING), gain(effect.level)
    boost = min(gain(EFFECT_LOUDNESS) / loudest_moment(samples), ceiling * gain(MOST_LIMITING) / dsp.peak(samples))
    limited = array("f", (level * ceiling * math.tanh(sample * boost / ceiling) for sample in samples))
    sox("-tf32", "-r", dsp.RATE, "-c1", "-", "-C", 7 if effect.loop else 4, target, samples=limited.tobytes())


def measured(path):
    """What the index says of a clip: its length in seconds, and its peak and mean level in decibels."""
    report = sox(path, "-n", "stats")
    return {
        "length": statistic(report, "Length s"),
        "peak": statistic(report, "Pk lev dB"),
        "level": statistic(report, "RMS lev dB"),
    }
