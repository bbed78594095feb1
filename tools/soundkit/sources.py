"""What sounds are made from."""
import math
import random

from . import dsp, sampler
from .waveform import recipe

WAVES = {
    "sine": lambda at: math.sin(math.tau * at),
    "triangle": lambda at: abs((at + 0.75) % 1 * 4 - 2) - 1,
    "square": lambda at: math.tanh(5 * math.sin(math.tau * at)),
    "saw": lambda at: (at + 0.5) % 1 * 2 - 1,
}


@recipe
def tone(pitch, seconds, wave="sine"):
    return list(map(WAVES[wave], dsp.phases(pitch, dsp.frames(seconds))))


@recipe
def noise(seconds, seed=0):
    draw = random.Random(f"{seconds}/{seed}").random
    return [2 * draw() - 1 for _ in range(dsp.frames(seconds))]


@recipe
def sparks(rate, seconds, seed=0):
    """Impulses at random, about `rate` a second. Filtered, they are gravel, paper, debris or fire."""
    draw = random.Random(f"{seconds}/{seed}").random
    return [2 * draw() - 1 if draw() * dsp.RATE < now else 0.0 for now in dsp.curve(rate, dsp.frames(seconds))]


@recipe
def struck(pitch, seconds, partials):
    """An object ringing at these multiples of its pitch. The higher ones are weaker and die sooner."""
    result = []
    for rank, ratio in enumerate(partials):
        if pitch * ratio < dsp.RATE * 0.45:
            count = dsp.frames(seconds / (1 + rank * 0.35))
            turn, fall, gain = math.tau * pitch * ratio / dsp.RATE, -7 / count, 1 / (1 + rank * 0.5)
            dsp.add_into(result, [gain * math.sin(turn * i) * math.exp(fall * i) for i in range(count)], 0)
    return dsp.full_scale(result)


@recipe
def firing(cycles, seconds, strokes, rasp, seed=0):
    """The pressure in an exhaust. `strokes` holds (moment in the cycle, strength) for each cylinder."""
    draw = random.Random(seed).random
    result = []
    fired, pressure = 0, 0.0
    for at in dsp.phases(cycles, dsp.frames(seconds)):
        moment, strength = strokes[fired % len(strokes)]
        if at >= fired // len(strokes) + moment:
            fired += 1
            pressure += strength * (0.85 + 0.3 * draw())
        pressure *= 0.988
        result.append(pressure * (1 + rasp * (2 * draw() - 1)))
    return dsp.full_scale(dsp.filtered(result, 35, 0.7, high=1))


@recipe
def instrument(name, notes, step=0.1, ring=0.6):
    """Sampled notes, `step` seconds apart, such as "C5 E5 . C5+G5": a dot rests and a plus makes a chord."""
    return dsp.full_scale(sampler.phrase(name, notes, step, ring))
