"""Measures sounds as the ear hears them, after ITU-R BS.1770. `samples` is mono, or has a row for each channel."""
import functools
import subprocess
from dataclasses import dataclass

import numpy as np

from . import dsp

MOMENT = 0.4
# What the standard adds, so that a tone of 1 kHz reads as it is.
LUFS = -0.691
# Blocks this far under full scale, or under the mean of the others, do not count towards the loudness of a whole.
SILENCE, QUIET = -70, -10
# The speaker of a phone gives next to nothing below this pitch.
SMALL_SPEAKER = 300
# The attack is the first moment that comes within so many decibels of the loudest one.
ATTACK, ATTACK_MARGIN = 0.005, 8
# The filter that finds the peaks between the samples.
OVERSAMPLING, TAPS = 4, 12
# A multiple of this transforms quickly.
FFT_STEP = 1 << 14


@dataclass
class Reading:
    loudness: float  # In LUFS: of the loudest 0.4 s, or of a piece of music as a whole.
    peak: float  # In decibels below full scale, between the samples too.
    delay: float  # Seconds until the attack.
    loss: float  # The decibels that a small speaker takes off its loudness.


def decibels(power):
    return 10 * np.log10(np.maximum(power, 1e-12))


@functools.lru_cache(maxsize=4)
def weighting(size, above):
    """The ear's response to each pitch: it hears the presence well and the deepest bass hardly at all."""
    delay = dsp.unit_delay(size)

    def biquad(pitch, quality, low, band, high):
        slow, fast = np.tan(np.pi * pitch / dsp.RATE) * (1 + delay), 1 - delay
        return (low * slow**2 + band * slow * fast / quality + high * fast**2) / (
            slow**2 + slow * fast / quality + fast**2
        )

    response = biquad(1682, 0.7072, 1, 1.2587, 1.5849) * biquad(38, 0.5, 0, 0, 1)
    return response * biquad(above, 0.54, 0, 0, 1) * biquad(above, 1.31, 0, 0, 1) if above else response


def heard(samples, above=0):
    """The power that reaches the ear at each moment, through a speaker that gives what lies `above` a pitch."""
    channels = np.atleast_2d(samples)
    count = channels.shape[1]
    size = -(-(count + dsp.frames(dsp.RING_OUT)) // FFT_STEP) * FFT_STEP
    signal = np.fft.irfft(np.fft.rfft(channels, size) * weighting(size, above), size)[:, :count]
    # A mono sound comes from both speakers.
    return (signal**2).mean(axis=0) * 2


def levels(power, window, step):
    """In decibels, of each window. A sound that is shorter than one is followed by silence."""
    window = dsp.frames(window)
    total = np.cumsum(dsp.padded(power, 1, max(window - len(power), 0)))
    return decibels((total[window:] - total[:-window])[:: dsp.frames(step)] / window)


def loudest_moment(power):
    return levels(power, MOMENT, 0.01).max() + LUFS


def whole(power):
    blocks = levels(power, MOMENT, MOMENT / 4)
    blocks = blocks[blocks > SILENCE]
    return mean(blocks[blocks > mean(blocks) + QUIET]) + LUFS


def mean(levels):
    return decibels((10 ** (levels / 10)).mean())


def peak(samples):
    at = np.arange(-TAPS, TAPS)
    shifts = [part / OVERSAMPLING for part in range(OVERSAMPLING)]
    kernels = [np.sinc(at + shift) * np.cos(np.pi * (at + shift) / (2 * TAPS + 1)) ** 2 for shift in shifts]
    return 2 * decibels(max(dsp.peak(np.convolve(row, kernel)) for row in np.atleast_2d(samples) for kernel in kernels))


def delay(power):
    envelope = levels(power, ATTACK, 0.001)
    return np.argmax(envelope > envelope.max() - ATTACK_MARGIN) * 0.001


def read(path, is_music=False):
    """The reading of a cooked file."""
    raw = subprocess.run(["sox", path, "-tf32", "-c2", "-"], check=True, capture_output=True).stdout
    samples = np.frombuffer(raw, np.float32).reshape(-1, 2).T
    power = heard(samples)
    loudest = loudest_moment(power)
    return Reading(
        whole(power) if is_music else loudest,
        peak(samples),
        delay(power),
        loudest - loudest_moment(heard(samples, SMALL_SPEAKER)),
    )
