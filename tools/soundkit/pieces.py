"""The small noises that recipes are put together from. Pitches are in hertz, lengths in seconds."""
import random

from .sources import noise, sparks, struck, tone
from .waveform import layers

# The partials of things that ring.
WOOD = (1, 1.58, 2.41, 3.7)
STEEL = (1, 1.47, 2.09, 2.56, 3.39, 4.21, 5.43)
GLASS = (1, 2.32, 4.25)
BELL = (1, 2.01, 2.76, 4.07, 5.4)
COIN = (1, 1.73, 2.33, 2.91)


def burst(pitch, seconds, resonance=1.0, attack=0.001):
    """A puff of noise around a pitch."""
    return noise(seconds, pitch).band(pitch, resonance).decaying(attack)


def click(pitch):
    return burst(pitch, 0.018, 2.5, 0.0002)


def thump(pitch, seconds):
    """The weight of a blow."""
    body = tone({0: pitch * 2.2, seconds * 0.15: pitch, seconds: pitch * 0.7}, seconds).decaying(0.002)
    # A small speaker gives only the slap.
    slap = noise(seconds * 0.5, pitch).band(pitch * 2 + 400, 0.5).decaying()
    return (body + slap * 0.9).driven(1.6)


def knock(pitch, seconds=0.1):
    return struck(pitch, seconds, WOOD) * 0.8 + burst(pitch * 3, 0.03) * 0.5


def clank(pitch, seconds=0.3):
    return struck(pitch, seconds, STEEL) * 0.7 + burst(pitch * 2.5, 0.04) * 0.6


def ding(pitch, seconds=0.7):
    return struck(pitch, seconds, BELL)


def blip(pitch, seconds=0.09, wave="sine"):
    return tone(pitch, seconds, wave).decaying(0.003)


def beep(pitch, seconds=0.09, wave="square"):
    return tone(pitch, seconds, wave).lowpass(4000).shaped({0: 0, 0.004: 1, seconds - 0.01: 1, seconds: 0})


def latch(pitch):
    """A catch that lifts and drops."""
    return click(pitch * 2.2) * 0.6 + (clank(pitch, 0.07) + knock(pitch * 0.35, 0.05) * 0.5).at(0.012)


def whoosh(sweep, seconds, resonance=1.4):
    return noise(seconds, sweep).band(sweep, resonance).shaped((0, 0.7, 1, 0.55, 0.25, 0.08, 0))


def scrape(sweep, seconds, grain=900):
    """One surface dragged over another. A low `grain` is rough."""
    rubbing = sparks(grain, seconds, sweep).band(sweep, 3) + noise(seconds, sweep).band(sweep, 1.5) * 0.4
    return rubbing.shaped((0.5, 1, 0.8, 1, 0.7, 0))


def rustle(pitch, seconds, seed=0):
    """Cloth when low, paper when high."""
    draw = random.Random(f"{pitch}/{seed}").uniform
    folds = (0.6, *(draw(0.15, 1) for _ in range(2 + int(seconds * 22))), 0)
    return (sparks(1500, seconds, seed).band(pitch * 1.4) + noise(seconds, seed).band(pitch, 0.8) * 0.5).shaped(folds)


def scattered(piece, count, seconds, pitches, seed=0):
    """`piece(pitch)` many times over, thinning out and fading, as things do that fall."""
    draw = random.Random(seed).uniform
    shares = ((i + draw(0, 0.8) if i else 0) / count for i in range(count))
    return layers(
        (piece(draw(*pitches)) * (draw(0.5, 1) * (1 - 0.75 * share))).at(seconds * share**1.4) for share in shares
    )


def bouncing(piece, gap, count, restitution=0.65):
    """Something dropped, whose first bounce takes `gap` seconds."""
    return layers((piece * restitution**i).at(gap * (1 - restitution**i) / (1 - restitution)) for i in range(count))


def coins(count, seconds, seed=0):
    return scattered(lambda pitch: struck(pitch, 0.2, COIN), count, seconds, (2700, 4800), seed)


def shards(count, seconds, seed=0):
    tinkle = scattered(lambda pitch: struck(pitch, 0.12, GLASS), count, seconds, (2200, 6500), seed)
    return tinkle * 0.6 + noise(0.3, seed).highpass(2800).decaying()


def ratchet(pitch, count, gap):
    return (click(pitch) + struck(pitch * 0.6, 0.03, STEEL) * 0.5).repeated([i * gap for i in range(count)])


def creak(sweep, seconds):
    hinge = tone(sweep, seconds, "saw").fluttering((19, 31, 23), 0.6)
    return (hinge.band(950, 5) + hinge.band(2100, 6) * 0.6).shaped((0, 1, 0.7, 1, 0))


def squeal(pitch, seconds):
    """Tyres losing their grip."""
    rubber = noise(seconds, pitch).band((pitch, pitch * 1.12, pitch * 1.04, pitch * 0.9), 45).driven(3)
    return (rubber + noise(seconds).band(pitch * 0.6) * 0.25).shaped((0, 1, 0.9, 0.7, 0))
