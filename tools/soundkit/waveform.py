"""A sound as a recipe, and the ways to change one."""
import functools
import hashlib
import math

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
        return dsp.scaled(samples, gain)

    @recipe
    def at(samples, second):
        return [0.0] * dsp.frames(second) + samples

    @recipe
    def repeated(samples, seconds):
        """The sound struck at each of the seconds."""
        result = []
        for second in seconds:
            dsp.add_into(result, samples, dsp.frames(second))
        return result

    @recipe
    def lasting(samples, seconds, fade=0.08):
        """Cut or padded to an exact length, for the sounds that the game waits for."""
        count = dsp.frames(seconds) - 1
        gains = dsp.curve({seconds - fade: 1, seconds: 0}, count)
        return [sample * gain for sample, gain in zip(samples + [0.0] * count, gains)] + [0.0]

    @recipe
    def shaped(samples, curve):
        return [sample * gain for sample, gain in zip(samples, dsp.curve(curve, len(samples)))]

    @recipe
    def decaying(samples, attack=0.001):
        """Rises over `attack` seconds, then dies away by its end."""
        rise = max(dsp.frames(attack), 1)
        fall = -6 / (len(samples) - rise)
        return dsp.full_scale(
            [sample * (i / rise if i < rise else math.exp(fall * (i - rise))) for i, sample in enumerate(samples)]
        )

    @recipe
    def fluttering(samples, rate, depth=1.0):
        phases = dsp.phases(rate, len(samples))
        return [sample * (1 - depth * (0.5 + 0.5 * math.cos(math.tau * at))) for sample, at in zip(samples, phases)]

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
        return dsp.full_scale([math.tanh(sample * gain) for sample in samples])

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
        padded = dsp.filtered(samples + [0.0] * dsp.frames(seconds), brightness, 0.7, low=1)
        combs = [dsp.comb(padded, dsp.frames(delay), SILENCE ** (delay / seconds)) for delay in ROOM_ECHOES]
        tail = [sum(echoes) - len(combs) * direct for direct, *echoes in zip(padded, *combs)]
        for delay in ROOM_DIFFUSERS:
            tail = dsp.allpass(tail, dsp.frames(delay))
        result = dsp.scaled(tail, wet / math.sqrt(len(combs)))
        dsp.add_into(result, samples, 0)
        return result

    @recipe
    def looped(samples, seconds):
        """Its last `seconds`, with the end blended into what came before them, so that it joins itself."""
        count = dsp.frames(seconds)
        lead, body = samples[:-count], samples[-count:]
        blend = zip(body[-len(lead) :], lead, dsp.curve((0, 1), len(lead)))
        return body[: -len(lead)] + [end + (start - end) * share for end, start, share in blend]


@recipe
def _mixed(*parts):
    result = []
    for part in parts:
        dsp.add_into(result, part, 0)
    return result


def layers(sounds):
    """All the sounds at once."""
    return _mixed(*sounds)
