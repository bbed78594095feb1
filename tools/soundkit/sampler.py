"""Plays notes on the sampled instruments, through FluidSynth."""
import re
import struct
import subprocess
import tempfile
from pathlib import Path
from typing import NamedTuple

import numpy as np

from . import dsp
from .instruments import KITS, PROGRAMS

SOUND_FONT = "/usr/share/sounds/sf3/FluidR3Mono_GM.sf3"
SEMITONES = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}
ACCIDENTALS = {"": 0, "#": 1, "b": -1}

TICKS_PER_BEAT = 960
TICKS_PER_SECOND = 2 * TICKS_PER_BEAT  # A MIDI file that names no tempo runs at 120 beats a minute.
DRUM_CHANNEL = 9
NOTE_OFF, NOTE_ON, CONTROL, PROGRAM_CHANGE = 0x80, 0x90, 0xB0, 0xC0
ALL_SOUND_OFF = 120
END_OF_TRACK = bytes([0xFF, 0x2F, 0])


class Note(NamedTuple):
    start: float
    length: float
    pitch: int
    velocity: int


def variable_length(number):
    groups = [number & 0x7F]
    while number := number >> 7:
        groups.insert(0, number & 0x7F | 0x80)
    return bytes(groups)


def midi_file(voices, seconds):
    events = []
    for number, (instrument, notes) in enumerate(voices):
        begin = number * seconds
        channel, program = (DRUM_CHANNEL, KITS[instrument]) if instrument in KITS else (0, PROGRAMS[instrument])
        events.append((begin, bytes([PROGRAM_CHANGE | channel, program])))
        events.append(((number + 1) * seconds, bytes([CONTROL | channel, ALL_SOUND_OFF, 0])))
        for note in notes:
            events.append((begin + note.start, bytes([NOTE_ON | channel, note.pitch, note.velocity])))
            events.append((begin + note.start + note.length, bytes([NOTE_OFF | channel, note.pitch, 0])))
    track, now = bytearray(), 0
    # What readies a channel comes before the notes of its moment.
    events.sort(key=lambda event: (event[0], event[1][0] < CONTROL, event[1]))
    for second, message in [*events, (len(voices) * seconds, END_OF_TRACK)]:
        tick = max(round(second * TICKS_PER_SECOND), now)
        track += variable_length(tick - now) + message
        now = tick
    return b"MThd" + struct.pack(">IHHH", 6, 0, 1, TICKS_PER_BEAT) + b"MTrk" + struct.pack(">I", len(track)) + track


def play(voices, seconds, rate, target):
    """Writes dry stereo, as raw floats: `seconds` for each voice, one after the other. A voice is an instrument and its
    notes, which are timed in seconds. To load the sound font takes longer than to play a minute of it."""
    midi = target.with_suffix(".mid")
    midi.write_bytes(midi_file(voices, seconds))
    dry = ["-niq", "-R0", "-C0", "-g0.5", "-o", "synth.dynamic-sample-loading=1", "-o", "synth.lock-memory=0"]
    output = [f"-r{rate}", "-Traw", "-Ofloat", "-F", target]
    subprocess.run(["fluidsynth", *dry, *output, SOUND_FONT, midi], check=True, capture_output=True)


def pitch_named(name):
    letter, accidental, octave = re.fullmatch(r"([A-G])([#b]?)(\d)", name).groups()
    return SEMITONES[letter] + ACCIDENTALS[accidental] + 12 * (int(octave) + 1)


def phrase(instrument, text, step, ring):
    """The mono samples of a few notes, of which the last rings for `ring` seconds."""
    steps = text.split()
    seconds = step * (len(steps) - 1) + ring
    notes = [
        Note(i * step, ring * 0.7 if i == len(steps) - 1 else step * 0.95, pitch_named(name), 105)
        for i, names in enumerate(steps)
        if names != "."
        for name in names.split("+")
    ]
    with tempfile.TemporaryDirectory() as folder:
        raw = Path(folder) / "phrase.f32"
        play([(instrument, notes)], seconds, dsp.RATE, raw)
        mono = np.fromfile(raw, np.float32).reshape(-1, 2).sum(axis=1)[: dsp.frames(seconds)]
    return mono * dsp.curve({seconds - ring / 2: 1, seconds: 0}, len(mono))
