"""Arithmetic on arrays of samples."""
import functools

import numpy as np

RATE = 32000
# Longer than any filter rings on.
RING_OUT = 0.25


def frames(seconds):
    return round(seconds * RATE)


def peak(samples):
    return np.abs(samples).max()


def full_scale(samples):
    return samples / (peak(samples) or 1)


def padded(samples, before=0, after=0):
    return np.concatenate([np.zeros(before), samples, np.zeros(after)])


def curve(shape, count):
    """`count` values along a number, a tuple of evenly spread values, or {second: value}."""
    if isinstance(shape, dict):
        return np.interp(np.arange(count), [frames(second) for second in shape], list(shape.values()))
    if isinstance(shape, tuple):
        return np.interp(np.arange(count), count * np.arange(len(shape)) // (len(shape) - 1), shape)
    return np.full(count, float(shape))


def phases(frequency, count):
    """The number of cycles done at each sample."""
    return np.cumsum(curve(frequency, count) / RATE)


def mixed(parts):
    """The sum of (samples, first frame) pairs."""
    result = np.zeros(max(start + len(samples) for samples, start in parts))
    for samples, start in parts:
        result[start : start + len(samples)] += samples
    return result


@functools.lru_cache(maxsize=4)
def unit_delay(size):
    """What the delay of one sample does to each pitch of a spectrum."""
    return np.exp(-2j * np.pi * np.fft.rfftfreq(size))


def filtered(samples, cutoff, resonance, low=0.0, band=0.0, high=0.0):
    """A blend of the outputs of a state-variable filter, which stays stable while its cutoff sweeps."""
    is_swept = isinstance(cutoff, (dict, tuple))
    tuning = np.tan(np.pi * np.minimum(curve(cutoff, len(samples)) if is_swept else cutoff, RATE * 0.47) / RATE)
    return (swept_filter if is_swept else steady_filter)(samples, tuning, 1 / resonance, low, band, high)


def steady_filter(samples, g, damping, low, band, high):
    """With a fixed tuning, the filter is one product of spectra."""
    size = 1 << (len(samples) + frames(RING_OUT)).bit_length()
    delay = unit_delay(size)
    slow, fast = g * (1 + delay), 1 - delay
    response = (low * slow**2 + band * slow * fast + high * fast**2) / (
        slow**2 + damping * slow * fast + fast**2
    )
    return np.fft.irfft(np.fft.rfft(samples, size) * response, size)[: len(samples)]


def swept_filter(samples, tunings, damping, low, band, high):
    """Each sample depends on the last, so this one has to be a loop."""
    scales = 1 / (1 + tunings * (tunings + damping))
    band_state = low_state = 0.0
    result = []
    for sample, g, scale in zip(samples.tolist(), tunings.tolist(), scales.tolist()):
        high_out = (sample - (g + damping) * band_state - low_state) * scale
        band_out = g * high_out + band_state
        low_out = g * band_out + low_state
        band_state = 2 * band_out - band_state
        low_state = 2 * low_out - low_state
        result.append(low * low_out + band * band_out + high * high_out)
    return np.array(result)


def comb(samples, delay, feedback):
    """The samples with their echoes, worked a whole delay at a time."""
    result = samples.copy()
    for start in range(delay, len(result), delay):
        stretch = result[start : start + delay]
        stretch += feedback * result[start - delay : start - delay + len(stretch)]
    return result


def allpass(samples, delay, feedback=0.6):
    echoes = comb(samples, delay, feedback)
    return padded(echoes, before=delay)[: len(echoes)] - feedback * echoes


def resampled(samples, speed):
    last = len(samples) - 1
    positions = padded(np.cumsum(curve(speed, int(last / curve(speed, 64).min()))), before=1)
    return np.interp(positions[positions < last], np.arange(len(samples)), samples)
