"""Reading and performing lead sheets."""
import unittest

from soundkit.score import band, reader

HEADER = """X:1
T:Study
Q:1/4=60
P:A
K:D
V:lead flute
V:bass finger-bass
V:drums studio-kit
P:A
%%chords D | Em7
"""
FIRST_FREE_LINE = HEADER.count("\n") + 1


def played(lines, voice):
    """The beat and the pitch of each note."""
    (score,) = reader.read(HEADER + lines)
    return [(round(note.start, 1), note.pitch) for note in band.perform(score, voice)]


class Scores(unittest.TestCase):
    def test_a_tune_follows_the_key_its_accidentals_and_its_rhythm(self):
        self.assertEqual(
            played("[V:lead] F2 =F2 F2 c2- | c2 (3F2A2d'2 z2", "lead"),
            [(0, 66), (1, 65), (2, 65), (3, 73), (5, 66), (5.7, 69), (6.3, 86)],
        )

    def test_a_figure_follows_the_chords_and_is_struck_again_when_they_change(self):
        self.assertEqual(
            played("%%play bass 1-------3-------|--------7-------", "bass"), [(0, 38), (2, 42), (4, 43), (6, 50)]
        )

    def test_a_fault_is_reported_with_its_line(self):
        faults = {
            "[V:lead] A8 | A7": "bar 2 has 3.5 beats",
            "[V:lead] A4 H4": "cannot read 'H4'",
            "[V:tuba] A8": "no voice 'tuba'",
            "%%chords D | Emin": "'Emin' is not a chord",
            "%%play bass 1-5": "does not fill its bars",
            "%%play drums polka": "no groove 'polka'",
            "V:horn kazoo": "no instrument 'kazoo'",
            "%%tempo 90": "cannot read",
        }
        for line, message in faults.items():
            with self.subTest(line), self.assertRaisesRegex(reader.ScoreError, message) as caught:
                reader.read(HEADER + line)
            self.assertEqual(caught.exception.args[0], FIRST_FREE_LINE)

    def test_a_tune_must_fit_its_part(self):
        with self.assertRaisesRegex(reader.ScoreError, "part A has 2 bars, but its lead has 3"):
            reader.read(HEADER + "[V:lead] A8 | A8 | A8")
