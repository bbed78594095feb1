"""The programs as a player gets them: installed, in a real window, under a real mouse and keyboard."""

import contextlib
import os
import signal
import sqlite3
import subprocess
import tempfile
import time
import unittest
import urllib.request
from pathlib import Path

from desktop import PATIENCE, SIZE, Desktop, Rehearsal
from session import Session

BUILD = Path(os.environ["BUILD"])
NAME = "Marlowe"
WELCOME = "Welcome to Brackenfold"


def rehearse(folder):
    """Both visits, played without a window, to learn where each button is and what it looks like."""
    with Rehearsal(BUILD / "bin/brackenfold-playtest", folder) as game:
        game.run("start new")
        first = [game.skip("Tap to skip"), game.tap("Privacy/Accept"), game.tap("Main/Start"), game.tap("QuickStart")]
        first += [game.type("NameSection/Name", NAME), game.tap("Create"), game.tap("OK"), game.tap("LoggedIn/Play")]
        first += [game.read(WELCOME)]
        game.run("restart")
        second = [game.skip("Tap to skip"), game.tap("Main/Start"), game.tap("QuickStart"), game.read(NAME)]
        second += [game.tap("LoggedIn/Play"), game.read(WELCOME)]
    return first, second


class InstalledTest(unittest.TestCase):
    @classmethod
    def setUpClass(cls):
        cls.prefix = Path(cls.enterClassContext(tempfile.TemporaryDirectory()))
        install = [os.environ["CMAKE"], "--install", BUILD, "--prefix", cls.prefix]
        subprocess.run(install, check=True, stdout=subprocess.DEVNULL)

    def setUp(self):
        self.folder = Path(self.enterContext(tempfile.TemporaryDirectory()))

    def start(self, program, *arguments, **options):
        command = [self.prefix / "bin" / program, "--data-dir", self.folder / "data", *arguments]
        process = self.enterContext(subprocess.Popen(command, cwd=self.folder, text=True, **options))
        self.addCleanup(process.kill)
        return process

    def stop(self, process):
        # To the game, this is the same event as its window being closed.
        process.send_signal(signal.SIGTERM)
        self.assertEqual(process.wait(PATIENCE), 0)

    def players(self):
        with contextlib.closing(sqlite3.connect(self.folder / "data/server/brackenfold.db")) as database:
            return database.execute("SELECT id, display_name FROM accounts WHERE device_hash IS NOT NULL").fetchall()

    def test_the_server_answers(self):
        server = self.start("brackenfold-server", "--listen", "127.0.0.1:0", stdout=subprocess.PIPE)
        url = server.stdout.readline().split()[-1]
        direct = urllib.request.build_opener(urllib.request.ProxyHandler({}))
        with direct.open(url + "/health", timeout=PATIENCE) as answer:
            self.assertEqual(answer.status, 200)
        self.stop(server)

    def test_a_reminder_reaches_a_player_who_has_closed_the_game(self):
        session = self.enterContext(Session(self.folder))
        desktop = self.enterContext(Desktop(self.folder, evidence=BUILD / "shots/reminder.png"))
        schedule = self.folder / "data/notifications"
        schedule.parent.mkdir()

        def plan(seconds):
            due = round((time.time() + seconds) * 1000)
            schedule.write_text(f"11\tBF_High\tJail\tYou are <free>\t{due}\t\tf\thigh\t\nend")

        plan(seconds=3600)
        game = self.start("brackenfold", "--size", SIZE, env=desktop.environment | session.environment)
        session.await_that(session.starts_at_login)
        plan(seconds=3)
        self.stop(game)
        session.await_that(lambda: session.shown)
        self.assertEqual(session.shown, [("Jail", "You are &lt;free&gt;")])
        session.await_that(lambda: not session.starts_at_login())

    def test_a_new_player_gets_home_and_is_there_again_after_a_restart(self):
        visits = rehearse(self.folder)
        desktop = self.enterContext(Desktop(self.folder, evidence=BUILD / "shots/window.png"))
        players = []
        for moves in visits:
            game = self.start("brackenfold", "--size", SIZE, env=desktop.environment)
            desktop.play(moves, game)
            self.stop(game)
            players.append(self.players())

        self.assertEqual([name for _, name in players[0]], [NAME])
        self.assertEqual(players[1], players[0])
