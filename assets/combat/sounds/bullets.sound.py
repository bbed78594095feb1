"""Where bullets land, and the cases that they leave."""
from soundkit import noise, sound, sparks, struck, tone
from soundkit.pieces import COIN, bouncing, burst, clank, click, knock, scattered, thump, whoosh


def ricochet(pitch, seconds):
    return tone((pitch, pitch * 0.55, pitch * 0.4), seconds).fluttering((70, 35), 0.6).decaying(0.015)


for number, (pitch, seconds) in enumerate(((620, 0.3), (840, 0.22), (1080, 0.36), (470, 0.2), (1350, 0.26)), 1):
    sound(f"BulletHitSFX{number}", (clank(pitch, seconds) + thump(pitch / 4, 0.07) * 0.6).driven(1.8))

for number, (dust, whine, seconds) in enumerate(
    ((900, 3400, 0.4), (1400, 2500, 0.25), (700, 4300, 0.5), (1900, 5200, 0.2), (1100, 1900, 0.33)), 1
):
    chips = sparks((900, 40), 0.25, number).band(dust * 2.5).decaying()
    sound(f"BulletMissSFX{number}", burst(dust, 0.09) + chips * 0.4 + ricochet(whine, seconds).at(0.015) * 0.3)

for number, (weight, wet) in enumerate(((105, (1500, 400)), (135, (800, 2000, 600)), (84, (2400, 900))), 1):
    sound(
        f"BulletHitFlesh{number}SFX",
        thump(weight, 0.16) * 0.6 + noise(0.1 + 0.03 * number).band(wet, 2).decaying(0.001),
    )

for number, pitch in enumerate((230, 340, 175), 1):
    splinters = scattered(click, 3 + 2 * number, 0.18, (1500, 4200), number)
    sound(f"BulletHitWood{number}SFX", knock(pitch, 0.15).driven(2.5) + splinters.at(0.015) * 0.5)

for number, (plate, weight) in enumerate(((410, 110), (540, 140), (330, 95), (690, 125)), 1):
    sound(
        f"ArmorHit{number}SFX",
        thump(weight, 0.14) * 0.6
        + clank(plate * 1.5, 0.06 + 0.02 * number).lowpass(3000)
        + burst(plate * 4, 0.05) * 0.7,
    )

for number, (pitch, gap, count) in enumerate(((3900, 0.12, 5), (4500, 0.09, 4), (3400, 0.15, 6)), 1):
    sound(f"ShellDropSFX{number}", bouncing(struck(pitch, 0.13, COIN), gap, count))

for number, (pitch, gap) in enumerate(((760, 0.14), (980, 0.1)), 1):
    hull = knock(pitch, 0.06) + struck(pitch * 3.6, 0.05, COIN) * 0.3
    sound(f"ShotgunShellDrop{number}SFX", bouncing(hull, gap, 3 + number, 0.55))

sound("BulletWhiz1SFX", whoosh((5200, 3800, 1300), 0.22, 7))
sound("BulletWhiz2SFX", whoosh((3400, 2800, 800), 0.32, 9).fluttering(90, 0.5) + click(4000).at(0.11) * 0.5)
