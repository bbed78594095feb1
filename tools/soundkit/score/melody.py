"""Reads a line of ABC notes."""
import re
from fractions import Fraction

from ..sampler import SEMITONES, Note

BEATS_PER_BAR = 4
MIDDLE_C = 60
SHIFTS = {"^": 1, "=": 0, "_": -1}
PITCH = r"([\^=_]?)([A-Ga-g])([,']*)"
TOKEN = re.compile(
    rf"\s*(?P<triplet>\(3)?(?P<staccato>\.)?(?P<pitches>z|\[(?:{PITCH})+\]|{PITCH})"
    r"(?P<times>\d*)(?P<divided>/\d*)?(?P<tie>-)?(?P<dotted>>)?\s*"
)
VELOCITY = 88


def tokens(bar):
    position = 0
    while position < len(bar):
        if not (token := TOKEN.match(bar, position)):
            raise ValueError(f"cannot read '{bar[position:].strip()}'")
        yield token
        position = token.end()


def pitches(text, signature, accidentals):
    """An accidental holds for its note to the end of the bar, so it is entered in `accidentals`."""
    for accidental, letter, marks in re.findall(PITCH, text):
        octave = letter.islower() + marks.count("'") - marks.count(",")
        natural = MIDDLE_C + SEMITONES[letter.upper()] + 12 * octave
        if accidental:
            accidentals[natural] = SHIFTS[accidental]
        yield natural + accidentals.get(natural, signature[letter.upper()])


def timed(bar, unit):
    """Each token of a bar, with its length in beats."""
    triplets_left, shortened = 0, False
    for token in tokens(bar):
        beats = unit * int(token["times"] or 1) / (int(token["divided"][1:] or 2) if token["divided"] else 1)
        beats *= Fraction(3 if token["dotted"] else 1 if shortened else 2, 2)
        shortened = bool(token["dotted"])
        triplets_left = 3 if token["triplet"] else triplets_left - 1
        yield token, beats * Fraction(2, 3) if triplets_left > 0 else beats


def read(text, signature, unit):
    """The notes, timed in beats, and the number of bars. `unit` is the length in beats of a plain note."""
    bars = [bar for bar in text.split("|") if bar.strip()]
    notes, tied, now = [], [], 0
    for number, bar in enumerate(bars, 1):
        accidentals = {}
        for token, beats in timed(bar, unit):
            if tied:
                notes[-len(tied) :] = [note._replace(length=note.length + beats) for note in notes[-len(tied) :]]
            else:
                length = beats / 2 if token["staccato"] else beats
                sounded = pitches(token["pitches"], signature, accidentals)
                tied = [Note(now, length, pitch, VELOCITY) for pitch in sounded]
                notes += tied
            tied = tied if token["tie"] else []
            now += beats
        if now != number * BEATS_PER_BAR:
            raise ValueError(f"bar {number} has {float(now - (number - 1) * BEATS_PER_BAR):g} beats: {bar.strip()}")
    return notes, len(bars)
