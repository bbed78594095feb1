"""The art cooker: what it writes down about sprites, and how it reports a broken picture."""
import itertools
import tempfile
import unittest
from pathlib import Path
from unittest import mock

from artkit import sprites
from cook import cache, coverage
from cook.cookers import art
from cook.model import CookError


def frames_of(entry):
    return [[float(number) for number in frame.split(",")] for frame in entry.properties["frames"].split(";")]


class ArtTest(unittest.TestCase):
    def cook(self, run, name, text):
        folder = Path(self.enterContext(tempfile.TemporaryDirectory()))
        (folder / name).write_text(text, encoding="utf-8")
        with mock.patch("cook.scripts.ASSETS", folder):
            return run(folder / name)

    def cook_script(self, text):
        return self.cook(art.cook_script, "test.art.py", "from artkit import *\n" + text)

    def test_a_fault_in_a_script_names_its_line(self):
        for fault in (
            'sprite("A", (9, 9), rect(0, 0, 9, 9, "#12"))',
            'sprite("A", (9, 9), "<g>")',
            'sprite("A", (0, 9))',
            'sprite("A", (5000, 9))',
            'sprite_set("A", (9, 9), [])',
            "sprite(,)",
        ):
            with self.subTest(fault), self.assertRaises(CookError) as caught:
                self.cook_script("\n" + fault)
            self.assertEqual(caught.exception.args[1], 3, fault)

    def test_malformed_svg_names_its_line(self):
        with self.assertRaises(CookError) as caught:
            self.cook(art.cook_svg, "test.svg", "<svg>\n<g>\n</svg>")
        self.assertEqual(caught.exception.args[1], 3)

    def test_frames_on_one_sheet_keep_apart_and_keep_their_pivots(self):
        single, frames = self.cook_script(
            "fill = rect(-99, -99, 999, 999, INK)\n"
            "with sheet():\n"
            '    sprite("Single", (-10, -40, 40, 40), fill, pivot=(0, 0), resolution=2)\n'
            '    sprite_set("Set", None, [frame((10 + 37 * i % 90, 160 - 5 * i), fill) for i in range(25)])\n'
        )
        self.assertEqual(single.file, frames.file)
        self.assertEqual(frames_of(single)[0][2:8], [80, 80, 40, 40, 0.25, 0])

        places = [frame[:4] for entry in (single, frames) for frame in frames_of(entry)]
        for (x, y, w, h), (x2, y2, w2, h2) in itertools.combinations(places, 2):
            self.assertGreaterEqual(max(x2 - x - w, x - x2 - w2, y2 - y - h, y - y2 - h2), sprites.GAP)

    def test_clear_margins_are_left_out_and_only_a_picture_without_holes_is_opaque(self):
        cases = {  # The pixels on the sheet, the corners of what is kept, and whether it is opaque.
            "rect(0, 0, 200, 100, INK)": [200, 100, 0, 0, 1, 1, 1],
            "rect(0, 0, 100, 100, INK), rect(101, 0, 99, 100, INK)": [200, 100, 0, 0, 1, 1, 0],
            "rect(0, 0, 200, 100, linear(INK, (INK, 0.5)))": [200, 100, 0, 0, 1, 1, 0],
            "rect(104, 0, 40, 16, INK)": [48, 20, 0.5, 0.8, 0.74, 1, 0],
            "rect(104, 0, 40, 16, INK), border=8": [200, 100, 0, 0, 1, 1, 0],
        }
        for drawing, expected in cases.items():
            with self.subTest(drawing):
                (frame,) = frames_of(*self.cook_script(f'sprite("A", (200, 100), {drawing})'))
                self.assertEqual(frame[2:4] + frame[8:], expected)

    def test_what_is_kept_has_the_pixels_that_it_had_in_the_whole_picture(self):
        drawing = "circle(120, 60, 25, radial(INK, (INK, 0.1))), line([(30, 20), (60, 35)], INK, 1)"
        trimmed, whole = self.cook_script(
            f'sprite("A", (200, 100), {drawing})\nsprite("B", (200, 100), {drawing}, border=1)'
        )
        kept, all_rows = (coverage.read_alpha(cache.path(entry.file)).tolist() for entry in (trimmed, whole))
        (frame,) = frames_of(trimmed)
        left, top = round(frame[8] * 200), round((1 - frame[11]) * 100)
        self.assertLess(len(kept[0]), 140)
        self.assertEqual(kept, [row[left : left + len(kept[0])] for row in all_rows[top : top + len(kept)]])
        self.assertEqual(sum(map(sum, kept)), sum(map(sum, all_rows)))
