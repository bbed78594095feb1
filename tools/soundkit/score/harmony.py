"""Keys and chords. Pitches are MIDI numbers; a pitch class counts semitones up from C."""
import re
from dataclasses import dataclass

from ..sampler import ACCIDENTALS, SEMITONES

NOTE_NAME = r"([A-G])([#b]?)"
FIFTHS = "FCGDAEB"
# How many sharps a mode has more than the major key on the same note.
MODES = {"": 0, "m": -3, "dor": -2, "phr": -4, "mix": -1}
QUALITIES = {
    "": (0, 4, 7),
    "m": (0, 3, 7),
    "dim": (0, 3, 6),
    "sus2": (0, 2, 7),
    "sus4": (0, 5, 7),
    "6": (0, 4, 7, 9),
    "m6": (0, 3, 7, 9),
    "7": (0, 4, 7, 10),
    "m7": (0, 3, 7, 10),
    "maj7": (0, 4, 7, 11),
    "m7b5": (0, 3, 6, 10),
    "dim7": (0, 3, 6, 9),
    "7sus4": (0, 5, 7, 10),
    "add9": (0, 4, 7, 14),
    "madd9": (0, 3, 7, 14),
    "9": (0, 4, 7, 10, 14),
    "m9": (0, 3, 7, 10, 14),
    "maj9": (0, 4, 7, 11, 14),
    "7b9": (0, 4, 7, 10, 13),
    "7#9": (0, 4, 7, 10, 15),
    "13": (0, 4, 7, 10, 21),
}
LARGEST_VOICING = 4


def pitch_class(letter, accidental):
    return (SEMITONES[letter] + ACCIDENTALS[accidental]) % 12


def key_signature(name):
    """For each letter, the semitones by which the key raises it."""
    match = re.fullmatch(NOTE_NAME + f"({'|'.join(MODES)})", name)
    if not match:
        raise ValueError(f"'{name}' is not a key")
    sharps = FIFTHS.index(match[1]) - 1 + 7 * ACCIDENTALS[match[2]] + MODES[match[3]]
    return {letter: (i < sharps) - (7 - i <= -sharps) for i, letter in enumerate(FIFTHS)}


def at_or_above(floor, pitch):
    return floor + (pitch - floor) % 12


@dataclass(frozen=True)
class Chord:
    root: int
    intervals: tuple
    bass: int

    @classmethod
    def named(cls, name):
        match = re.fullmatch(f"{NOTE_NAME}([^/]*)(?:/{NOTE_NAME})?", name)
        if not match or match[3] not in QUALITIES:
            raise ValueError(f"'{name}' is not a chord")
        root = pitch_class(match[1], match[2])
        return cls(root, QUALITIES[match[3]], pitch_class(match[4], match[5]) if match[4] else root)

    def voicing(self, centre):
        """The close position nearest `centre`, so that from chord to chord the voices move little."""
        # The bass has the root of a rich chord.
        tones = [self.root + interval for interval in self.intervals[-LARGEST_VOICING:]]
        inversions = (sorted(at_or_above(floor, tone) for tone in tones) for floor in range(centre - 11, centre + 1))

        def awkwardness(pitches):
            grinds = 1 in (pitches[1] - pitches[0], pitches[-1] - pitches[-2])
            return abs(sum(pitches) / len(pitches) - centre) + 6 * grinds

        return min(inversions, key=awkwardness)

    def degree(self, number, signature):
        """Semitones from the root up to a degree from 2 to 7: the chord's own if it has one, else the key's."""
        choices = {2: (2, 1), 3: (4, 3, 5, 2), 4: (5, 6), 5: (7, 6), 6: (9, 8), 7: (10, 11)}[number]
        scale = [SEMITONES[letter] + shift - self.root for letter, shift in signature.items()]
        for source in (self.intervals, scale):
            for choice in choices:
                if any((tone - choice) % 12 == 0 for tone in source):
                    return choice
        return choices[0]
