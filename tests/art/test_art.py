"""The art cooker: what it writes down about sprites, and how it reports a broken picture."""
import itertools
import tempfile
import unittest
from pathlib import Path
from unittest import mock

from cook.cookers import art
from cook.model import CookError


class ArtTest(unittest.TestCase):
    def cook(self, run, name, text):
        folder = Path(self.enterContext(tempfile.TemporaryDirectory()))
        (folder / name).write_text(text, encoding="utf-8")
        with mock.patch("cook.scripts.ASSETS", folder):
            return run(folder / name)

    def cook_script(self, text):
        return self.cook(art.cook_script, "test.art.py", "from artkit import *\n" + text)

    def test_a_fault_in_a_script_names_its_line(self):
        for fault in ('sprite("A", (9, 9), rect(0, 0, 9, 9, "#12"))', 'sprite("A", (9, 9), "<g>")',
                      'sprite("A", (0, 9))', 'sprite("A", (5000, 9))', 'sprite_set("A", (9, 9), [])', "sprite(,)"):
            with self.subTest(fault), self.assertRaises(CookError) as caught:
                self.cook_script("\n" + fault)
            self.assertEqual(caught.exception.args[1], 3, fault)

    def test_malformed_svg_names_its_line(self):
        with self.assertRaises(CookError) as caught:
            self.cook(art.cook_svg, "test.svg", "<svg>\n<g>\n</svg>")
        self.assertEqual(caught.exception.args[1], 3)

    def test_frames_on_one_sheet_keep_apart_and_keep_their_pivots(self):
        single, frames = self.cook_script(
            "with sheet():\n"
            '    sprite("Single", (-10, -40, 40, 40), pivot=(0, 0), resolution=2)\n'
            '    sprite_set("Set", None, [frame((10 + 7 * i, 60 - 5 * i)) for i in range(9)])\n')
        self.assertEqual(single.file, frames.file)
        self.assertTrue(single.properties["frames"].endswith(",80,80,40,40,0.25,0"))

        places = [[float(n) for n in frame.split(",")[:4]]
                  for entry in (single, frames) for frame in entry.properties["frames"].split(";")]
        for (x, y, w, h), (x2, y2, w2, h2) in itertools.combinations(places, 2):
            self.assertTrue(x + w < x2 or x2 + w2 < x or y + h < y2 or y2 + h2 < y)
