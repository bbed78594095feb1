"""Checks the cooked sounds against the keys that the game uses. COOKED names the folder that the cook wrote."""
import os
import re
import subprocess
import unittest
from array import array
from collections import defaultdict
from concurrent.futures import ThreadPoolExecutor
from fnmatch import fnmatchcase
from itertools import pairwise
from pathlib import Path
from types import SimpleNamespace

from cook.model import ROOT
from soundkit import levels, meter

COOKED = Path(os.environ["COOKED"])
# These stand among the sound keys, but are words on the jukebox.
NOT_SOUNDS = {"random", "mute", "unmute"}
# What answers a finger, in seconds and by key, and what a phone must not lose, in decibels.
LATEST_ANSWER = 0.015
ANSWERS = (
    "Browse*",
    "Stats*",
    "ChangeCategory*",
    "Select*",
    "Tap*",
    "CharacterMenu*",
    "EquipSFX",
    "PunchSFX",
    "CoverInSFX",
)
MOST_LOST = 4.5
BLOWS = "BodyFall*", "Punch*", "ArmorHit*", "BulletHitFlesh*", "*Footstep*", "0*EngineSFX", "03_*ShootSFX"


def read_index():
    for line in (COOKED / "index.tsv").read_text(encoding="utf-8").splitlines():
        kind, key, file, source, *properties = line.split("\t")
        if kind == "sound":
            figures = {name: float(value) for name, value in (each.split("=") for each in properties)}
            yield key, SimpleNamespace(file=COOKED / file, is_music=source.endswith(".abc"), **figures)


def decoded(path):
    return array("f", subprocess.run(["sox", path, "-tf32", "-", "remix", "1"], check=True, capture_output=True).stdout)


class CookedSounds(unittest.TestCase):
    clips = dict(read_index())

    def assert_all(self, holds, among=lambda clip: True):
        self.assertEqual([key for key, clip in self.clips.items() if among(clip) and not holds(clip)], [])

    def test_every_key_of_the_game_has_a_clip(self):
        header = (ROOT / "src/strings/Sounds.h").read_text(encoding="utf-8")
        keys = set(re.findall(r'"(.+?)"', re.sub(r"(?m)^(#|//).*", "", header))) - NOT_SOUNDS
        self.assertGreater(len(keys), 200)
        self.assertEqual(keys - self.clips.keys(), set())

    def test_no_clip_is_silent_or_clipped(self):
        self.assert_all(lambda clip: -45 < clip.level < -10 and -20 < clip.peak < -0.5)

    def test_effects_are_as_loud_as_the_table_says_come_at_once_and_survive_a_small_speaker(self):
        effects = {key: clip for key, clip in self.clips.items() if not clip.is_music}
        with ThreadPoolExecutor() as pool:
            readings = dict(zip(effects, pool.map(lambda clip: meter.read(clip.file), effects.values())))

        def exceptions(holds, patterns=("*",)):
            return {
                key: reading
                for key, reading in readings.items()
                if any(fnmatchcase(key, pattern) for pattern in patterns) and not holds(key, reading)
            }

        self.assertEqual(exceptions(lambda key, reading: abs(reading.loudness - levels.level(key)) < 1), {})
        self.assertEqual(exceptions(lambda _, reading: reading.delay <= LATEST_ANSWER, ANSWERS), {})
        self.assertEqual(exceptions(lambda _, reading: reading.loss < MOST_LOST, BLOWS), {})

    def test_every_level_is_used(self):
        unused = [pattern for pattern, _ in levels.table() if not any(fnmatchcase(key, pattern) for key in self.clips)]
        self.assertEqual(unused, [])

    def test_no_two_keys_share_a_clip(self):
        keys = defaultdict(list)
        for key, clip in self.clips.items():
            keys[clip.file.read_bytes()].append(key)
        self.assertEqual([sharing for sharing in keys.values() if len(sharing) > 1], [])

    def test_tracks_are_long_and_equally_loud(self):
        self.assert_all(
            lambda clip: clip.length >= 45 and -25 < clip.level < -22, among=lambda clip: clip.is_music and clip.loop
        )

    def test_loops_join_without_a_click(self):
        def joins(clip):
            samples = decoded(clip.file)
            steps = [abs(a - b) for edge in (samples[:1000], samples[-1000:]) for a, b in pairwise(edge)]
            return abs(samples[0] - samples[-1]) <= max(steps)

        self.assert_all(joins, among=lambda clip: clip.loop)

    def test_what_the_player_waits_for_has_its_length(self):
        # The screen darkens after ten seconds, and is revealed once the music has ended.
        self.assertAlmostEqual(self.clips["OpeningMusic"].length, 10.8, delta=0.3)
        for key, clip in self.clips.items():
            if key.endswith(("PassBySFX", "NoVehicleSFX")):
                self.assertAlmostEqual(clip.length, 1.5, delta=0.1, msg=key)

    def test_all_of_it_stays_small(self):
        self.assertLess(sum(clip.file.stat().st_size for clip in self.clips.values()), 60_000_000)
