"""The computer at home."""
import random

from soundkit import instrument, layers, noise, sound, tone
from soundkit.pieces import beep, click, knock

TYPING_SECONDS = 2.0


def key(pitch):
    return click(pitch * 4) + knock(pitch, 0.035) * 0.7 + click(pitch * 5).at(0.055) * 0.35


vary = random.Random("typing").uniform
typing = layers((key(vary(520, 900)) * vary(0.5, 1)).at(i * 0.104 + vary(0, 0.05)) for i in range(18))
sound("KeyboardSFX", typing.lasting(TYPING_SECONDS, 0.01), loop=True)
sound("KeyboardEnterSFX", key(340) + knock(170, 0.07) * 0.7)
sound("MouseClickSFX", click(3300) + knock(1300, 0.02) * 0.5 + click(4100).at(0.07) * 0.6)
sound("NewMessageSFX", instrument("marimba", "A5 E6", 0.08, 0.35))

static = noise(0.22).band((1500, 6000), 2).fluttering(60, 0.7).decaying(0.01)
sound("ComputerScreenSFX", static * 0.5 + tone((120, 900), 0.14).shaped((0, 0.5, 0)) + beep(1319, 0.05).at(0.15) * 0.4)
