"""The page as a player on a phone gets it: from a real server, in a real browser, under real touches."""

import subprocess
import tempfile
import time
import unittest
from pathlib import Path

from phone import Phone
from play import NAME, create_a_character, log_in, reach_the_menu, read, rob_the_first_store, skip_intro, steal_a_car

HERE = Path(__file__).parent
BUILD = HERE.parents[1] / "build"
PROGRAMS = BUILD / "release/bin"
# In seconds. The driver has to see it meanwhile.
IN_THE_POCKET = 10
# In metres: a lane's width or so.
A_LANE = 1.5
# In metres a second, a second.
TILT = 4


class PlayTest(unittest.TestCase):
    def setUp(self):
        # Some of the browser's processes write there for a moment after it has closed.
        self.folder = Path(self.enterContext(tempfile.TemporaryDirectory(ignore_cleanup_errors=True)))
        self.phone = self.enterContext(Phone(self.folder / "phone", BUILD / f"shots/{self._testMethodName}.png"))

    def start(self, program, *arguments, **options):
        process = self.enterContext(subprocess.Popen([PROGRAMS / program, *arguments], text=True, **options))
        self.addCleanup(process.kill)
        return process

    def open_city(self):
        options = ["--listen", "127.0.0.1:0", "--data-dir", self.folder, "--trust", "127.0.0.1"]
        server = self.start("brackenfold-server", *options, stdout=subprocess.PIPE)
        address = server.stdout.readline().split()[-1]
        self.phone.open(address)
        return address

    def assert_turns(self, way, turn):
        before = self.phone.drive()[0]
        turn()
        self.phone.until(lambda: way * (self.phone.drive()[0] - before) > A_LANE, "the car to turn")

    def test_a_new_player_robs_a_store_and_steals_a_car(self):
        phone = self.phone
        self.open_city()
        reach_the_menu(phone)
        create_a_character(phone)
        rob_the_first_store(phone)

        phone.tap("Exit", "City/CarDealership")
        read(phone)
        steal_a_car(phone, "Buttons")
        gas, left, right = (phone.reaches(name) for name in ("Throttle", "SteerLeft", "SteerRight"))
        self.assert_turns(1, lambda: phone.touch(gas, left))
        self.assert_turns(-1, lambda: phone.touch(gas, right))

        phone.reload()
        skip_intro(phone)
        phone.tap("Main/Start", "QuickStart")
        phone.until_read(NAME)
        phone.tap("LoggedIn/Play")
        phone.tap("Exit", "City/CarDealership")
        # A phone tells how it is held all the time.
        phone.tilt(0)
        steal_a_car(phone, "Tilt")
        self.assert_turns(1, lambda: phone.tilt(TILT))
        self.assert_turns(-1, lambda: phone.tilt(-TILT))

    def test_a_heist_with_a_player_at_a_desk(self):
        phone = self.phone
        subprocess.run([PROGRAMS / "brackenfold-playtest", "--data-dir", self.folder, HERE / "city.play"], check=True)
        address = self.open_city()
        reach_the_menu(phone)
        log_in(phone)
        phone.tap("Exit", "City/Heist", "Door", "Connect", "Create")

        driver = self.start("brackenfold-playtest", "--server", address, HERE / "driver.play")
        phone.until_shown("DriverFarHUD")
        phone.put_away()
        time.sleep(IN_THE_POCKET)
        phone.put_away(False)
        phone.tap("Equip", "Category/Weapons", "WeaponsPanel/Secondary", "WeaponsPanel/Slot0", "WeaponsPanel/Equip")
        phone.tap("WeaponsPanel/Back", "Yes", "Category/Close")
        # Both of them: the driver is only after picking an area.
        phone.until_read("Ready", times=2)
        phone.tap("Go", "Result/Continue")
        self.assertEqual(driver.wait(), 0)


if __name__ == "__main__":
    unittest.main()
