"""Arithmetic on lists of samples."""
import math
from itertools import accumulate, pairwise

RATE = 32000


def frames(seconds):
    return round(seconds * RATE)


def peak(samples):
    return max(max(samples), -min(samples))


def scaled(samples, gain):
    return [sample * gain for sample in samples]


def full_scale(samples):
    return scaled(samples, 1 / (peak(samples) or 1))


def curve(shape, count):
    """`count` values along a number, a tuple of evenly spread values, or {second: value}."""
    if isinstance(shape, dict):
        points = [(frames(second), value) for second, value in shape.items()]
    elif isinstance(shape, tuple):
        points = [(count * i // (len(shape) - 1), value) for i, value in enumerate(shape)]
    else:
        return [shape] * count
    values = [points[0][1]] * points[0][0]
    for (start, first), (end, last) in pairwise(points):
        slope = (last - first) / max(end - start, 1)
        values += [first + slope * i for i in range(end - start)]
    return (values + [points[-1][1]] * (count - len(values)))[:count]


def phases(frequency, count):
    """The number of cycles done at each sample."""
    return accumulate(hertz / RATE for hertz in curve(frequency, count))


def add_into(target, samples, start):
    end = start + len(samples)
    target += [0.0] * (end - len(target))
    target[start:end] = [a + b for a, b in zip(target[start:end], samples)]


def filtered(samples, cutoff, resonance, low=0.0, band=0.0, high=0.0):
    """A blend of the outputs of a state-variable filter, which stays stable while its cutoff sweeps."""
    tangent, pi, limit = math.tan, math.pi, RATE * 0.47
    damping = 1 / resonance
    band_state = low_state = 0.0
    tuned_to = None
    result = []
    for sample, hertz in zip(samples, curve(cutoff, len(samples))):
        if hertz != tuned_to:
            tuned_to = hertz
            g = tangent(pi * min(hertz, limit) / RATE)
            scale = 1 / (1 + g * (g + damping))
        high_out = (sample - (g + damping) * band_state - low_state) * scale
        band_out = g * high_out + band_state
        low_out = g * band_out + low_state
        band_state = 2 * band_out - band_state
        low_state = 2 * low_out - low_state
        result.append(low * low_out + band * band_out + high * high_out)
    return result


def comb(samples, delay, feedback):
    """The samples with their echoes. Worked a whole delay at a time, which is many times faster."""
    result = samples[:delay]
    for start in range(delay, len(samples), delay):
        result += [a + feedback * b for a, b in zip(samples[start : start + delay], result[start - delay :])]
    return result


def allpass(samples, delay, feedback=0.6):
    echoes = comb(samples, delay, feedback)
    return [late - feedback * now for now, late in zip(echoes, [0.0] * delay + echoes)]


def resampled(samples, speed):
    last = len(samples) - 1
    positions = accumulate(curve(speed, int(last / min(curve(speed, 64)))), initial=0.0)
    return [samples[i] + (samples[i + 1] - samples[i]) * (at - i) for at in positions if (i := int(at)) < last]
