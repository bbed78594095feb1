"""The character menu, which sounds like a phone."""
from soundkit import instrument, sound
from soundkit.pieces import blip, click, coins, latch, whoosh

sound("CharacterMenuSelectSFX", click(3400) * 0.4 + blip(988, 0.1, "triangle") + blip(1976, 0.06) * 0.3)
sound("CharacterMenuButtonSFX", click(2400) * 0.6 + blip(659, 0.05).repeated((0, 0.055)))
sound("CharacterMenuOpenCloseSFX", latch(1500) + whoosh((600, 2200, 900), 0.24) * 0.6)
sound("OnSFX", click(3000) * 0.7 + blip(659, 0.06) * 0.7 + blip(988, 0.13).at(0.06))
sound("OffSFX", click(2100) * 0.7 + blip(659, 0.06) * 0.7 + blip(440, 0.13).at(0.06))
sound("InfoSFX", instrument("kalimba", "E5 A5", 0.09, 0.45))
sound("ShakeAndWinSFX", coins(18, 0.9, 3).at(0.2) * 0.5 + instrument("glockenspiel", "C6 E6 G6 C7 G6 C7+E7", 0.08, 0.8))
