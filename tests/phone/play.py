"""What players do on a phone, for the tests and the measurements."""

import time

NAME = "Marlowe"
PASSWORD = "opensesame"
GRABS = 12
# In km/h.
CRAWLING = 20
# In seconds.
TAP = 0.1


def read(phone):
    """Taps through what the tutorial says."""
    phone.until_shown("TutorialBar")
    while phone.shows("TutorialBar"):
        if point := phone.reaches("TutorialBar"):
            phone.tap_at(point)


def skip_intro(phone):
    phone.until_read("Tap to skip")
    phone.tap_at(phone.middle())


def reach_the_menu(phone):
    skip_intro(phone)
    phone.tap("Privacy/Accept")
    phone.until(lambda: phone.reaches("Main/Start"), "the menu")


def create_a_character(phone, name=NAME):
    phone.tap("Main/Start", "QuickStart")
    phone.type("Creation/Name", name)
    phone.tap("Create", "OK", "LoggedIn/Play")


def log_in(phone):
    phone.tap("Main/Start", "UseAccount")
    phone.type("LoginAccount/Name", NAME)
    phone.type("Password", PASSWORD)
    # The press closes the keyboard, and the picture moves back under the finger. One tap has to do all the same.
    phone.touch(phone.until(lambda: phone.reaches("LogIn"), "a way to log in"))
    time.sleep(TAP)
    phone.touch()
    phone.tapped = None
    phone.until_shown("LoggedIn/Play")
    phone.tap("LoggedIn/Play")


def rob_the_first_store(phone):
    """From the opening to the reward."""
    read(phone)
    phone.tap("Exit")
    read(phone)
    phone.tap("City/GasStation", "Rob")
    read(phone)
    phone.tap("Punch", *["Register"] * GRABS)
    # On a slow machine time may run out first, and the button with it.
    phone.tapped = "RunAway"
    phone.until_read("Clean getaway")
    phone.tap("Card2", "CardSelectionUI/Continue")
    read(phone)


def steal_a_car(phone, steering):
    """From the dealership to pulling away. The finger stays on the pedal."""
    phone.tap("Theft", "Continue", steering)
    phone.until(phone.drive, "the start")
    phone.tapped = None
    phone.touch(phone.reaches("Throttle"))
    phone.until(lambda: phone.drive()[1] > CRAWLING, "the car to pull away")
