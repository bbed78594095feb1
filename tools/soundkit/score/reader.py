"""Turns the text of a lead sheet into a `Score`, refusing whatever does not add up."""
import re
from dataclasses import dataclass, field
from fractions import Fraction

from ..instruments import DRUMS, KITS, PROGRAMS
from . import melody
from .grooves import FILLS, GROOVES
from .harmony import Chord, key_signature

STEPS_PER_BAR = 16
FIGURE_STEPS = "xXpPm012345678>abcdef-."
DRUM_STEPS = "Xxo."


class ScoreError(Exception):
    """Its arguments are the line and the message."""


@dataclass
class Voice:
    sound: str
    level: float = 0  # In decibels against the other voices, which are all first brought to one loudness.
    pan: float = 0
    octave: int = 0
    echo: float = 0
    reverb: float = 0.3
    cutoff: float = 0  # In hertz, to darken it.


@dataclass
class Tune:
    notes: list
    bars: int


@dataclass
class Beat:
    patterns: dict = field(default_factory=dict)
    fill: dict = field(default_factory=dict)
    crash: bool = False


@dataclass
class Part:
    bars: list = field(default_factory=list)  # The chords of each bar.
    plays: dict = field(default_factory=dict)  # For each voice a Tune, a Beat or the steps of a figure.


@dataclass
class Score:
    title: str = ""
    tempo: int = 120
    signature: dict = field(default_factory=lambda: key_signature("C"))
    swing: tuple = (0.5, 0.5)  # The length in beats of a pair of notes, and the share of it that the first takes.
    loops: bool = True
    order: str = ""
    voices: dict = field(default_factory=dict)
    parts: dict = field(default_factory=dict)


def known(name, table, kind):
    if name not in table:
        raise ValueError(f"there is no {kind} '{name}'")
    return name


def steps(pattern, alphabet):
    bars = pattern.split("|")
    if set(pattern) - set(alphabet + "|"):
        raise ValueError(f"'{pattern}' may hold only {alphabet}")
    if any(not bar or STEPS_PER_BAR % len(bar) for bar in bars):
        raise ValueError(f"'{pattern}' does not fill its bars")
    return "".join(bar * (STEPS_PER_BAR // len(bar)) for bar in bars)


def drum_patterns(text):
    return {known(drum, DRUMS, "drum"): pattern for drum, pattern in (word.split("=") for word in text.split())}


def beat(words):
    result = Beat()
    for word in words:
        if word == "crash":
            result.crash = True
        elif word in FILLS:
            result.fill = drum_patterns(FILLS[word])
        else:
            patterns = drum_patterns(word if "=" in word else GROOVES[known(word, GROOVES, "groove")])
            result.patterns |= {drum: steps(pattern, DRUM_STEPS) for drum, pattern in patterns.items()}
    return result


class Reader:
    """Builds one score a line at a time. `on_X` reads the field X:, and `on_name` the directive %%name."""

    def __init__(self):
        self.score = Score()
        self.unit = Fraction(1, 2)
        self.in_header = True
        self.current = None
        self.last_tune = None

    @property
    def part(self):
        if self.current is None:
            raise ValueError("this belongs in a part")
        return self.current

    def voice(self, name):
        return known(name, self.score.voices, "voice")

    def read(self, line):
        if notes := re.fullmatch(r"\[V:(\w+)\](.*)", line):
            return self.add_tune(self.voice(notes[1]), notes[2])
        match = re.fullmatch(r"([A-Z]):(.*)", line) or re.fullmatch(r"%%(\w+)(.*)", line)
        if not match or not hasattr(self, f"on_{match[1]}"):
            raise ValueError(f"cannot read '{line}'")
        return getattr(self, f"on_{match[1]}")(match[2].strip())

    def add_tune(self, voice, text):
        """A second line for the same voice goes on where the first ended."""
        notes, bars = melody.read(text, self.score.signature, self.unit)
        if self.last_tune is None or self.part.plays.get(voice) is not self.last_tune:
            self.last_tune = self.part.plays[voice] = Tune([], 0)
        offset = self.last_tune.bars * melody.BEATS_PER_BAR
        self.last_tune.notes += [note._replace(start=note.start + offset) for note in notes]
        self.last_tune.bars += bars

    def on_T(self, text):
        self.score.title = text

    def on_Q(self, text):
        self.score.tempo = int(text.removeprefix("1/4="))

    def on_L(self, text):
        self.unit = Fraction(text) * melody.BEATS_PER_BAR

    def on_K(self, text):
        self.score.signature = key_signature(text)
        self.in_header = False

    def on_V(self, text):
        name, sound, *words = text.split()
        options = {option: float(value) for option, value in (word.split("=") for word in words)}
        self.score.voices[name] = Voice(known(sound, PROGRAMS | KITS, "instrument"), **options)

    def on_P(self, text):
        if self.in_header:
            self.score.order = text
        else:
            self.current = self.score.parts[text] = Part()
            self.last_tune = None

    def on_once(self, _):
        self.score.loops = False

    def on_swing(self, text):
        note, share = text.split()
        self.score.swing = (2 * melody.BEATS_PER_BAR / int(note), float(share))

    def on_chords(self, text):
        self.part.bars = [[Chord.named(name) for name in bar.split()] for bar in text.split("|")]
        if any(len(bar) not in (1, 2, 4) for bar in self.part.bars):
            raise ValueError("a bar has one, two or four chords")

    def on_play(self, text):
        voice, *words = text.split()
        is_kit = self.score.voices[self.voice(voice)].sound in KITS
        self.part.plays[voice] = beat(words) if is_kit else steps("".join(words), FIGURE_STEPS)

    def on_like(self, text):
        model = self.score.parts[known(text, self.score.parts, "part")]
        self.part.bars, self.part.plays = model.bars, dict(model.plays)

    def on_double(self, text):
        leader, follower = text.split()
        self.part.plays[self.voice(follower)] = self.part.plays[known(leader, self.part.plays, "playing voice")]

    def on_rest(self, text):
        for voice in text.split():
            del self.part.plays[known(voice, self.part.plays, "playing voice")]

    def finish(self):
        if not self.score.title or not self.score.order:
            raise ValueError("a score needs a title (T:) and an order of parts (P:)")
        for name in self.score.order:
            part = self.score.parts[known(name, self.score.parts, "part")]
            if not part.bars:
                raise ValueError(f"part {name} has no chords")
            for voice, play in part.plays.items():
                if isinstance(play, Tune) and (not play.bars or len(part.bars) % play.bars):
                    raise ValueError(f"part {name} has {len(part.bars)} bars, but its {voice} has {play.bars}")
        return self.score


def at_line(number, action, *arguments):
    try:
        return action(*arguments)
    except (ValueError, TypeError, ZeroDivisionError) as error:
        raise ScoreError(number, str(error)) from None


def read(text):
    """The scores of a file. Each begins with an X: field."""
    readers = {}
    for number, line in enumerate(map(str.strip, text.splitlines()), 1):
        if line.startswith("X:"):
            reader = readers[number] = Reader()
        elif line and not re.match("%(?!%)", line):
            if not readers:
                raise ScoreError(number, "a score begins with X:")
            at_line(number, reader.read, line)
    return [at_line(number, reader.finish) for number, reader in readers.items()]
