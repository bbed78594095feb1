"""Plays the real game in an X server of its own, going by nothing but what the screen shows."""

import os
import re
import subprocess
import time
from dataclasses import dataclass, replace

import numpy as np
from PIL import Image

WIDTH, HEIGHT = 640, 360
SIZE = f"{WIDTH}x{HEIGHT}"
PIXELS_PER_SCRIPT_UNIT = WIDTH / 1920
# In seconds. Nothing waits this long unless the test is about to fail.
PATIENCE = 240
SECONDS_BETWEEN_TRIES = 10
SECONDS_BETWEEN_LOOKS = 0.1
# The mean difference, out of 255, up to which two pictures show the same thing.
LIKENESS = 6


@dataclass
class Move:
    """Waiting until a part of the screen looks so, and then perhaps clicking there and typing."""

    name: str
    area: tuple
    looks: np.ndarray
    clicks: bool
    text: str = ""
    # It goes by itself, so a slow machine may miss it.
    is_fleeting: bool = False

    def is_on(self, screen):
        return np.abs(screen[self.area].astype(int) - self.looks).mean() <= LIKENESS


class Rehearsal:
    """A play-through that returns each of its steps as a `Move`."""

    def __init__(self, playtest, folder):
        self.shot = folder / "rehearsal.png"
        pipes = dict(stdin=subprocess.PIPE, stdout=subprocess.PIPE, text=True)
        self.process = subprocess.Popen([playtest, "--size", SIZE, "-"], **pipes)

    def __enter__(self):
        return self

    def __exit__(self, *_):
        self.process.communicate()

    def run(self, step):
        print(step, file=self.process.stdin, flush=True)
        printed = []
        for line in self.process.stdout:
            if line.startswith("ok "):
                return printed
            printed.append(line)
            if line.startswith("failed "):
                break
        raise AssertionError(f"the rehearsal failed at '{step}': {''.join(printed)}")

    def read(self, words):
        return self._note(words, rf'text .*"{words}.*', clicks=False)

    def skip(self, words):
        move = replace(self.read(words), clicks=True, is_fleeting=True)
        self.run("tap 960 540")
        return move

    def tap(self, path):
        move = self._note(path, "tap .*[ /]" + path.replace("/", "/(.*/)?"), clicks=True)
        self.run(f"tap {path}")
        return move

    def type(self, path, text):
        move = replace(self.tap(path), text=text)
        self.run(f"type {text}")
        return move

    def _find(self, pattern):
        for _ in range(PATIENCE):
            self.run("wait 1")
            for line in self.run("list"):
                if re.fullmatch(pattern, line.strip()):
                    return line
        raise AssertionError(f"the rehearsal never showed {pattern}")

    def _note(self, name, pattern, clicks):
        # The second look comes after it has slid or faded in.
        self._find(pattern)
        line = self._find(pattern)
        self.run(f"shot {self.shot}")
        left, top, width, height = (round(int(n) * PIXELS_PER_SCRIPT_UNIT) for n in re.findall(r"-?\d+", line)[:4])
        area = np.s_[top : top + height, left : left + width]
        with Image.open(self.shot) as screen:
            return Move(name, area, np.asarray(screen.convert("RGB"))[area], clicks)


class Desktop:
    """An X server as large as the game's window. After a failure, `evidence` is a picture of its screen."""

    def __init__(self, folder, evidence):
        self.evidence = evidence
        self.framebuffer = folder / "Xvfb_screen0"
        command = ["Xvfb", "-displayfd", "1", "-screen", "0", f"{SIZE}x24", "-fbdir", folder, "-noreset", "-nocursor"]
        self.server = subprocess.Popen(command, stdout=subprocess.PIPE, text=True)
        # Neither the user's speakers nor their keyring. Graphics drivers keep memory that is not the game's to free.
        self.environment = os.environ | {
            "DISPLAY": ":" + self.server.stdout.readline().strip(),
            "LC_ALL": "en_US.UTF-8",
            "LANGUAGE": "en_US",
            "ALSOFT_DRIVERS": "null",
            "DBUS_SESSION_BUS_ADDRESS": "disabled:",
            "LSAN_OPTIONS": "detect_leaks=0",
        }

    def __enter__(self):
        return self

    def __exit__(self, *_):
        self.server.terminate()
        self.server.communicate()

    def play(self, moves, game):
        for previous, move, following in zip([None, *moves], moves, [*moves[1:], None]):
            if self._await([move, following] if move.is_fleeting else [move], previous, game) is move:
                self._make(move)

    def _await(self, moves, previous, game):
        """Returns the first of them to show. A click that came while its button was still inert is made again."""
        began = tried = time.monotonic()
        while True:
            screen = self._look()
            if shown := [move for move in moves if move.is_on(screen)]:
                return shown[0]
            now = time.monotonic()
            if now > began + PATIENCE or game.poll() is not None:
                self.evidence.parent.mkdir(exist_ok=True)
                Image.fromarray(screen).save(self.evidence)
                raise AssertionError(f"{moves[0].name} never showed: see {self.evidence}; exit status {game.poll()}")
            if previous and now > tried + SECONDS_BETWEEN_TRIES and previous.is_on(screen):
                self._make(previous)
                tried = now
            time.sleep(SECONDS_BETWEEN_LOOKS)

    def _make(self, move):
        rows, columns = move.area
        if move.clicks:
            self._xdotool("mousemove", (columns.start + columns.stop) // 2, (rows.start + rows.stop) // 2, "click", 1)
        if move.text:
            self._xdotool("type", move.text)

    def _xdotool(self, *words):
        subprocess.run(["xdotool", *map(str, words)], env=self.environment, check=True)

    def _look(self):
        # The file ends with the pixels, as blue, green, red and a spare byte.
        pixels = self.framebuffer.read_bytes()[-WIDTH * HEIGHT * 4 :]
        return np.frombuffer(pixels, np.uint8).reshape(HEIGHT, WIDTH, 4)[..., 2::-1]
