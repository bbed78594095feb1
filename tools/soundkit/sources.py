"""What sounds are made from."""
import math
import zlib

import numpy as np

from . import dsp, sampler
from .waveform import recipe

WAVES = {
    "sine": lambda at: np.sin(math.tau * at),
    "triangle": lambda at: abs((at + 0.75) % 1 * 4 - 2) - 1,
    "square": lambda at: np.tanh(5 * np.sin(math.tau * at)),
    "saw": lambda at: (at + 0.5) % 1 * 2 - 1,
}


def dice(*seeds):
    return np.random.default_rng(zlib.crc32(repr(seeds).encode()))


@recipe
def tone(pitch, seconds, wave="sine"):
    return WAVES[wave](dsp.phases(pitch, dsp.frames(seconds)))


@recipe
def noise(seconds, seed=0):
    return dice(seconds, seed).uniform(-1, 1, dsp.frames(seconds))


@recipe
def sparks(rate, seconds, seed=0):
    """Impulses at random, about `rate` a second. Filtered, they are gravel, paper, debris or fire."""
    draw, count = dice(seconds, seed).uniform, dsp.frames(seconds)
    return draw(-1, 1, count) * (draw(0, dsp.RATE, count) < dsp.curve(rate, count))


@recipe
def struck(pitch, seconds, partials):
    """An object ringing at these multiples of its pitch. The higher ones are weaker and die sooner."""
    rings = []
    for rank, ratio in enumerate(partials):
        if pitch * ratio < dsp.RATE * 0.45:
            count = dsp.frames(seconds / (1 + rank * 0.35))
            turn, fall, gain = math.tau * pitch * ratio / dsp.RATE, -7 / count, 1 / (1 + rank * 0.5)
            at = np.arange(count)
            rings.append((gain * np.sin(turn * at) * np.exp(fall * at), 0))
    return dsp.full_scale(dsp.mixed(rings))


@recipe
def firing(cycles, seconds, strokes, rasp, seed=0):
    """The pressure in an exhaust. `strokes` holds (moment in the cycle, strength) for each cylinder.

    No two bangs are alike, and each lets out a rush of gas, `rasp` strong: a motor that ran evenly would only hum.
    """
    draw, phases = dice(seed).uniform, dsp.phases(cycles, dsp.frames(seconds))
    bangs = np.zeros(len(phases) + 1)
    for moment, strength in strokes:
        moments = np.arange(math.ceil(phases[-1])) + moment
        times = np.searchsorted(phases, moments + draw(-0.006, 0.006, len(moments)))
        bangs[times] += strength * draw(0.75, 1.25, len(times))

    def dying_away(seconds):
        return np.convolve(bangs, np.exp(-np.arange(dsp.frames(7 * seconds)) / dsp.frames(seconds)))[: len(phases)]

    gas = dying_away(0.004) * draw(-1, 1, len(phases))
    return dsp.full_scale(dsp.filtered(dying_away(0.0007), 45, 0.7, high=1) + 0.4 * rasp * gas)


@recipe
def instrument(name, notes, step=0.1, ring=0.6):
    """Sampled notes, `step` seconds apart, such as "C5 E5 . C5+G5": a dot rests and a plus makes a chord."""
    return dsp.full_scale(sampler.phrase(name, notes, step, ring))
