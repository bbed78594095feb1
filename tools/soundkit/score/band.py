"""Performs a score: spells figures out over the chords, plays the drums, and adds swing and a human touch."""
import random

from ..instruments import DRUMS
from ..sampler import Note
from .harmony import at_or_above
from .melody import BEATS_PER_BAR
from .reader import STEPS_PER_BAR, Beat, Tune

STEP = BEATS_PER_BAR / STEPS_PER_BAR
LOWEST_BASS_ROOT = 31
LOWEST_POWER_ROOT = 40
CHORD_CENTRE = 62
ARPEGGIO = "abcdef"
VELOCITIES = {"X": 108, "P": 108, "m": 112, "o": 52}
PLAIN_VELOCITY = 86
# Cymbals and shakers are sampled as loud as the drums, and would tire the ear.
DRUM_WEIGHTS = {"crash": 0.8, "open-hat": 0.78, "ride": 0.9, "tambourine": 0.75, "cowbell": 0.7, "claves": 0.7}
# In seconds: the breath before the next note, and the most that a note comes late.
BREATH = 0.02
LOOSENESS = 0.005


def chord_at(part, step):
    bar = part.bars[step // STEPS_PER_BAR % len(part.bars)]
    return bar[step % STEPS_PER_BAR * len(bar) // STEPS_PER_BAR]


def figure_pitches(symbol, part, step, signature):
    chord = chord_at(part, step)
    if symbol in "xX":
        return chord.voicing(CHORD_CENTRE)
    if symbol in ARPEGGIO:
        voicing = chord.voicing(CHORD_CENTRE)
        octave, index = divmod(ARPEGGIO.index(symbol), len(voicing))
        return [voicing[index] + 12 * octave]
    if symbol in "pPm":
        root = at_or_above(LOWEST_POWER_ROOT, chord.root)
        return [root, root + chord.degree(5, signature), root + 12][: 2 if symbol == "m" else 3]
    if symbol == ">":
        half_bar = STEPS_PER_BAR // 2
        return [at_or_above(LOWEST_BASS_ROOT, chord_at(part, (step // half_bar + 1) * half_bar).bass) - 1]
    if symbol in "18":
        return [at_or_above(LOWEST_BASS_ROOT, chord.bass) + 12 * (symbol == "8")]
    root = at_or_above(LOWEST_BASS_ROOT, chord.root)
    return [root + (chord.degree(5, signature) - 12 if symbol == "0" else chord.degree(int(symbol), signature))]


def figure_notes(figure, part, signature):
    notes, held, symbol = [], 0, "."
    for step in range(len(part.bars) * STEPS_PER_BAR):
        mark = figure[step % len(figure)]
        # What is held through a change of chord is struck again on the new one.
        if mark == "-" and held and chord_at(part, step) == chord_at(part, step - 1):
            notes[-held:] = [note._replace(length=note.length + STEP) for note in notes[-held:]]
            continue
        symbol = symbol if mark == "-" else mark
        pitches = [] if symbol == "." else figure_pitches(symbol, part, step, signature)
        length = STEP * (0.9 if symbol == "m" else 1)
        notes += [Note(step * STEP, length, pitch, VELOCITIES.get(symbol, PLAIN_VELOCITY)) for pitch in pitches]
        held = len(pitches)
    return notes


def drum_notes(beat, part):
    count = len(part.bars) * STEPS_PER_BAR
    fill_start = count - max(map(len, beat.fill.values()), default=0)
    hits = [
        (step, drum, marks[step % len(marks)]) for drum, marks in beat.patterns.items() for step in range(fill_start)
    ]
    hits += [(step, drum, mark) for drum, marks in beat.fill.items() for step, mark in enumerate(marks, fill_start)]
    hits += [(0, "crash", "X")] * beat.crash
    return [
        Note(step * STEP, STEP, DRUMS[drum], VELOCITIES.get(mark, PLAIN_VELOCITY) * DRUM_WEIGHTS.get(drum, 1))
        for step, drum, mark in hits
        if mark != "."
    ]


def tune_notes(tune, part):
    """A player leans on the long notes and on the high ones."""
    middle = sum(note.pitch for note in tune.notes) / max(len(tune.notes), 1)
    return [
        note._replace(
            start=note.start + bar * BEATS_PER_BAR,
            velocity=note.velocity + 5 * min(note.length, 2) + 0.7 * (note.pitch - middle),
        )
        for bar in range(0, len(part.bars), tune.bars)
        for note in tune.notes
    ]


def part_notes(play, part, signature):
    if isinstance(play, Tune):
        return tune_notes(play, part)
    return drum_notes(play, part) if isinstance(play, Beat) else figure_notes(play, part, signature)


def seconds_at(score, beat):
    pair, share = score.swing
    pairs, within = divmod(beat / pair, 1)
    swung = 2 * within * share if within < 0.5 else 1 - 2 * (1 - within) * (1 - share)
    return (pairs + swung) * pair * 60 / score.tempo


def duration(score):
    return seconds_at(score, BEATS_PER_BAR * sum(len(score.parts[name].bars) for name in score.order))


def perform(score, voice):
    """All the notes of one voice, timed in seconds."""
    vary = random.Random(score.title + voice).uniform
    shift = 12 * int(score.voices[voice].octave)
    notes, first_beat = [], 0
    for part in map(score.parts.get, score.order):
        for note in part_notes(part.plays[voice], part, score.signature) if voice in part.plays else []:
            start, end = (seconds_at(score, first_beat + note.start + beats) for beats in (0, note.length))
            late = vary(0, LOOSENESS)
            velocity = round(note.velocity + 5 * (note.start % 1 == 0) + vary(-5, 5))
            notes.append(Note(start + late, end - start - late - BREATH, note.pitch + shift, min(velocity, 127)))
        first_beat += BEATS_PER_BAR * len(part.bars)
    return notes
