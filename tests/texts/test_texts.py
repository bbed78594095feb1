"""The text cooker, and the numbered keys that the game builds at run time and the cook therefore cannot see."""
import re
import tempfile
import unittest
from pathlib import Path

from cook.cookers import texts
from cook.model import ROOT, CookError, sources

SIX = "  en  a\n  fr  b\n  pt  c\n  es  d\n  tr  e\n  it  f\n"


class CookerTest(unittest.TestCase):
    def setUp(self):
        # Errors name their file relative to the project, so it has to lie inside.
        (ROOT / "build").mkdir(exist_ok=True)
        self.folder = Path(self.enterContext(tempfile.TemporaryDirectory(dir=ROOT / "build")))

    def write(self, name, content):
        (self.folder / name).write_text(content, encoding="utf-8")
        return self.folder / name

    def cook(self, *contents):
        return texts.tables([self.write(f"{i}.texts", content) for i, content in enumerate(contents)])

    def test_languages_fall_back(self):
        tables = self.cook('one, two\n  en  color\n  all  " x, y"\n# Comment\nthree\n  uk  colour\n  all  Ready ?\n')
        self.assertEqual(tables["uk"], {"one": "color", "two": "color", "three": "colour"})
        self.assertEqual(tables["tr"], {"one": " x, y", "two": " x, y", "three": "Ready ?"})
        self.assertEqual(tables["fr"]["three"], "Ready\u00a0?")

    def test_a_pattern_takes_the_latest_action(self):
        tables = self.cook(
            f"action:\n{SIX}first = failed\naction:\n  all  again\nsecond = failed\n",
            "pattern failed\n  all  No {action}, {{0}}.\n",
        )
        self.assertEqual(tables["es"], {"first": "No d, {{0}}.", "second": "No again, {{0}}."})

    def test_faults_name_their_line(self):
        cases = [
            ("key\n" + SIX.replace("  tr  e\n", ""), "1: .*'tr' line is missing"),
            (f"key\n{SIX}key\n{SIX}", "8: .*already at .*:1"),
            ("key\n  en  {0} {1}\n  all  {0}\n", "3: .*placeholders differ"),
            ("key\n  all  {0\n", "2: .*brace"),
            ('key\n  all  say "hi" now\n', "2: .*double quote"),
            ("key\n  de  a\n", "2: .*not one of"),
            ("key\n  en  a\n  en  b\n", "3: .*twice"),
            ("\nkey,value\n", "2: .*expected a key"),
            ("key = nothing\n", "1: .*no pattern"),
            ("pattern p\n  all  {action}\nkey = p\n", "3: .*needs an 'action:'"),
        ]
        for content, error in cases:
            with self.subTest(content), self.assertRaisesRegex(CookError, r"0\.texts:" + error):
                self.cook(content)

    def test_every_message_key_needs_a_text(self):
        header = self.write(
            "Keys.h",
            'inline constexpr std::string_view Sprite = "sprite";\n'
            'inline constexpr MessageKey One = "one";\n'
            'inline constexpr auto List =\n    std::to_array<MessageKey>({"two", "three"});\n',
        )
        texts.require_texts(header, {"one", "two", "three"})
        with self.assertRaisesRegex(CookError, r"Keys\.h:3: .*'three'"):
            texts.require_texts(header, {"one", "two"})


def tuned_numbers(file, key):
    """The integers in the list or object under the key."""
    tuning = (ROOT / "data" / file).read_text(encoding="utf-8")
    return [int(number) for number in re.findall(r"\d+", re.search(rf'"{key}": [\[{{]([^\]}}]*)', tuning)[1])]


class ShippedTextsTest(unittest.TestCase):
    def test_numbered_series_are_complete(self):
        levels = range(1, len(tuned_numbers("account/title.json", "ExperienceLimits")))
        first_sender, last_sender = tuned_numbers("computer/offers.json", "Senders")
        series = {
            "level_{}": levels,
            "level_{}_desc": levels,
            "random_name{}": range(first_sender, last_sender + 1),
            "condition_{}_desc": range(1, 8),
            "tips{}": range(1, 22),
            "fps_{}_info": (30, 45, 60),
            "heist_result_lose_{}": range(4),
            "heist_result_neutral_{}": range(6),
            **{"heist_result_win_{}" + loss: range(9) for loss in ("", "_ammo", "_health", "_armor")},
        }
        keys = {pattern.format(number) for pattern, numbers in series.items() for number in numbers}
        self.assertEqual(keys - texts.tables(sources("*.texts"))["en"].keys(), set())
