"""What is built, opened and celebrated at home."""
from soundkit import instrument, noise, sound, sparks, tone
from soundkit.foley import hammering
from soundkit.pieces import latch, ratchet, thump

sound(
    "UpgradeSFX",
    ratchet(2000, 6, 0.045) * 0.6
    + (latch(480) + thump(80, 0.2)).at(0.3)
    + instrument("vibraphone", "C5 G5 C6+E6", 0.09, 0.7).at(0.42) * 0.8,
)

bells = instrument("tubular-bells", "G4 E4 F4 C5", 0.24, 1.3)
sound("MarriageSFX", bells + instrument("harp", "C4 E4 G4 C5 E5 G5 C6", 0.06, 0.9).at(0.5) * 0.5)

whistle = tone((900, 2400, 3000), 0.8).fluttering(28, 0.4)
rocket = (whistle * 0.4 + noise(0.8).band((2000, 5000), 2)).shaped((0, 1, 0.5, 0.1))
bang = (thump(65, 0.5) + noise(0.5).lowpass((4000, 300)).decaying()).driven(3).room(1.2, 0.3)
crackle = sparks((30, 160, 60, 5), 1.2).band(3500, 0.8).shaped((1, 0.8, 0))
sound("FireworksSFX", rocket * 0.25 + bang.at(0.85) + crackle.at(1.05) * 0.6)

sound(
    "UpgradeHQSFX",
    hammering(880, (0, 0.18, 0.36)) * 0.7
    + instrument("brass", "G3+D4+G4 G3+D4+G4 C4+G4+C5+E5", 0.12, 0.8).at(0.55).room(0.7),
)
