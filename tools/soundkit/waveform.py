"""A sound as a recipe, and the ways to change one."""
import functools
import hashlib
import math

import numpy as np

from . import dsp

ROOM_ECHOES = (0.0231, 0.0297, 0.0353, 0.0411, 0.0479)
ROOM_DIFFUSERS = (0.0071, 0.0023)
SILENCE = 0.001


def recipe(work):
    """Turns a function that returns samples into one that returns a `Sound`. Sounds reach it as their samples."""

    @functools.wraps(work)
    def describe(*arguments, **options):
        return Sound(work, arguments, options)

    return describe


class Sound:
    """Nothing is computed before `render`, and the repr names the recipe, so the cook can skip what it has."""

    def __init__(self, work, arguments, options):
        self._work, self._arguments, self._options = work, arguments, options
        self._name = hashlib.sha256(repr((work.__name__, arguments, options)).encode()).hexdigest()

    def __repr__(self):
        return self._name

    def render(self, rendered=None):
        """The samples. A piece that occurs several times is computed once."""
        rendered = {} if rendered is None else rendered
        if self._name not in rendered:
            arguments = [each.render(rendered) if isinstance(each, Sound) else each for each in self._arguments]
            rendered[self._name] = self._work(*arguments, **self._options)
        return rendered[self._name]

    def __add__(self, other):
        return layers([self, other])

    @recipe
    def __mul__(samples, gain):
        return samples * gain

    @recipe
    def at(samples, second):
        return dsp.padded(samples, before=dsp.frames(second))

    @recipe
    def repeated(samples, seconds):
        """The sound struck at each of the seconds."""
        return dsp.mixed([(samples, dsp.frames(second)) for second in seconds])

    @recipe
    def lasting(samples, seconds, fade=0.08):
        """Cut or padded to an exact length, for the sounds that the game waits for."""
        count = dsp.frames(seconds) - 1
        gains = dsp.curve({seconds - fade: 1, seconds: 0}, count)
        return dsp.padded(dsp.padded(samples, after=count)[:count] * gains, after=1)

    @recipe
    def shaped(samples, curve):
        return samples * dsp.curve(curve, len(samples))

    @recipe
    def decaying(samples, attack=0.001):
        """Rises over `attack` seconds, then dies away by its end."""
        rise = max(dsp.frames(attack), 1)
        fall = -6 / (len(samples) - rise)
        at = np.arange(len(samples))
        return dsp.full_scale(samples * np.where(at < rise, at / rise, np.exp(fall * np.maximum(at - rise, 0))))

    @recipe
    def fluttering(samples, rate, depth=1.0):
        phases = dsp.phases(rate, len(samples))
        return samples * (1 - depth * (0.5 + 0.5 * np.cos(math.tau * phases)))

    @recipe
    def lowpass(samples, curve, resonance=0.7):
        return dsp.full_scale(dsp.filtered(samples, curve, resonance, low=1))

    @recipe
    def highpass(samples, curve, resonance=0.7):
        return dsp.full_scale(dsp.filtered(samples, curve, resonance, high=1))

    @recipe
    def band(samples, curve, resonance=1.0):
        return dsp.full_scale(dsp.filtered(samples, curve, resonance, band=1))

    @recipe
    def driven(samples, amount):
        gain = amount / dsp.peak(samples)
        return dsp.full_scale(np.tanh(samples * gain))

    @recipe
    def speed(samples, curve):
        """Played faster and higher, or slower and lower."""
        return dsp.resampled(samples, curve)

    @recipe
    def reversed(samples):
        return samples[::-1]

    @recipe
    def room(samples, seconds, wet=0.25, brightness=3500):
        """With the reverberation of a room that rings for so long."""
        padded = dsp.filtered(dsp.padded(samples, after=dsp.frames(seconds)), brightness, 0.7, low=1)
        combs = [dsp.comb(padded, dsp.frames(delay), SILENCE ** (delay / seconds)) for delay in ROOM_ECHOES]
        tail = sum(combs) - len(combs) * padded
        for delay in ROOM_DIFFUSERS:
            tail = dsp.allpass(tail, dsp.frames(delay))
        return dsp.mixed([(tail * (wet / math.sqrt(len(combs))), 0), (samples, 0)])

    @recipe
    def looped(samples, seconds):
        """Its last `seconds`, with the end blended into what came before them, so that it joins itself."""
        count = dsp.frames(seconds)
        lead, body = samples[:-count], samples[-count:]
        kept, end = body[: -len(lead)], body[-len(lead) :]
        return np.concatenate([kept, end + (lead - end) * dsp.curve((0, 1), len(lead))])


@recipe
def _mixed(*parts):
    return dsp.mixed([(part, 0) for part in parts])


def layers(sounds):
    """All the sounds at once."""
    return _mixed(*sounds)
