"""Each gun as the player aims it, with its muzzle on the pivot; and the three that the guards point back."""
from gunsmith import *

GLOVE = "#5a5470"


def arm(hand, wrist, elbow):
    """A hand and its forearm in one piece, with the sleeve that may cover the latter."""
    return [flesh(hand, [wrist, elbow]), Sleeve(wrist, elbow)]


def digit(*joints):
    """A finger or a thumb, with an outline of its own."""
    return flesh(*zip(joints, joints[1:]))


def grip_hand():
    """The right hand, seen from behind and to its left: fingertips round the grip, and the thumb along the frame."""
    return [
        [digit((-6, y, 24, 7.5), (-16, y - 1, 18, 7.5), (-17, y - 2, 8, 7)) for y in (-29, -16, -3)],
        arm([(6, 2, -26, 19), (8, -20, -28, 20), (14, -22, -54, 16)], (14, -22, -54, 16), (50, -76, -140, 24)),
        digit((-6, 2, -28, 12), (-16, 16, -4, 8), (-16, 19, 20, 6.5)),
    ]


def cupping_hand():
    return [
        [digit((-8, y, 36, 7), (-21, y - 1, 24, 7.5), (-22, y - 3, 6, 8)) for y in (-36, -23, -10)],
        arm([(-22, -12, -4, 13), (-20, -32, -6, 15), (-26, -38, -34, 15)], (-26, -38, -34, 15), (-70, -100, -120, 22)),
        digit((-24, -14, -14, 11), (-22, 2, 14, 7.5), (-18, 7, 38, 6.5)),
    ]


def forward_hand(z):
    return [
        arm([(-10, 16, z + 16, 15), (-18, 8, z - 18, 15)], (-20, 4, z - 20, 14), (-70, -120, z - 170, 24)),
        [
            digit((-16, 18, z + along, 8), (-21, 32, z + along + 4, 7), (-17, 46, z + along + 7, 6))
            for along in (28, 13, -2, -17)
        ],
    ]


def sights(front, rear, y):
    return [
        bar((front - 8, front), (y, y + 7), 4, INK),
        [bar((rear, rear + 6), (y, y + 7), 6, DARK, x) for x in (6, -6)],
    ]


def pistol(length, slide, handle, can=0, bore=13):
    front, rear = sights(length - 4, -18, 56)
    parts = [
        tube((length, length + can), BORE, bore, METAL) if can else None,
        bar((-14, 18), (-34, 28), 22, handle, rake=-10),
        bar((-18, length - 8), (18, 32), 22, handle),
        bar((-22, length), (30, 56), 26, slide, ribs=(-14, -8, -2, 4, 10)),
        front,
        rear,
        bar((-27, -22), (28, 44), 7, DARK),
    ]
    return length + can, [parts, grip_hand()], [cupping_hand()]


def revolver():
    parts = [
        tube((50, 140), BORE, 9, CHROME),
        bar((128, 138), (52, 62), 4, INK),
        bar((-16, 12), (-34, 28), 22, STOCK, rake=-12),
        tube((12, 50), 38, 19, METAL),
        bar((-12, 56), (52, 59), 12, CHROME),
        bar((-14, 12), (18, 56), 20, CHROME),
        bar((-26, -14), (46, 64), 6, DARK, rake=8),
    ]
    return 140, [parts, grip_hand()], [cupping_hand()]


def machine_pistol(length, body):
    front, rear = sights(length - 36, -28, 58)
    parts = [
        tube((80, length), BORE, 7, DARK),
        bar((-14, 18), (-60, 28), 22, DARK, rake=-6),
        bar((-34, length - 30), (22, 58), 30, body, ribs=(46, 54, 62, 70)),
        front,
        bar((24, 34), (58, 66), 10, CHROME),
        rear,
    ]
    return length, [parts, grip_hand()], []


def scope():
    return [
        bar((20, 60), (58, 70), 10, DARK),
        tube((64, 96), 80, 15, DARK),
        tube((6, 64), 80, 10, DARK),
        tube((-14, 6), 80, 14, DARK, mouth="#4a88b8"),
    ]


def long_gun(length, body, furniture, magazine=DARK, optics=False):
    guard = (90, min(length - 40, 180))
    parts = [
        tube((guard[1], length), BORE, 6.5, DARK),
        bar((length - 26, length - 18), (48, 70), 5, DARK),
        bar(guard, (26, 58), 28, furniture, ribs=range(104, guard[1] - 6, 14)),
        forward_hand(guard[0] + 34),
        bar((52, 82), (-44, 26), 20, magazine, rake=16, ribs=(62, 72)) if magazine else None,
        bar((-14, 16), (-34, 26), 20, furniture, rake=-10),
        bar((-22, 92), (24, 60), 30, body, ribs=(30, 60)),
        scope() if optics else sights(0, -8, 60)[1],
        grip_hand(),
        bar((-190, -22), (8, 50), 24, furniture),
    ]
    return length, parts, []


def sawn_off():
    def barrels(*zs):
        return [tube(zs, BORE, 13, CHROME, x) for x in (13, -13)]

    parts = [
        bar((100, 172), (12, 34), 34, STOCK),
        barrels(100, 198),
        forward_hand(136),
        bar((86, 100), (29, 59), 56, CREAM),
        barrels(20, 86),
        bar((-30, 14), (-44, 34), 24, STOCK, rake=-26),
        bar((-8, 34), (20, 58), 48, METAL),
        [bar((-14, -4), (52, 68), 7, DARK, x, rake=8) for x in (13, -13)],
        grip_hand(),
    ]
    return 198, parts, []


GUNS = {
    "03_005": pistol(86, METAL, DARK),
    "03_009": pistol(100, CHROME, STOCK),
    "03_011": revolver(),
    "03_013": pistol(84, DARK, SAND, can=84),
    "03_015": pistol(122, BRASS, DARK),
    "03_022": machine_pistol(116, METAL),
    "03_024": machine_pistol(162, DARK),
    "03_029": sawn_off(),
    "03_030": long_gun(268, METAL, STOCK, magazine=None),
    "03_032": long_gun(232, DARK, METAL, magazine=METAL),
    "03_035": long_gun(188, METAL, DARK),
    "03_040": long_gun(260, METAL, STOCK, magazine="#8a4a30"),
    "03_041": long_gun(260, DARK, SAND, magazine=METAL, optics=True),
    "03_043": long_gun(206, OLIVE, OLIVE, magazine=None, optics=True),
    "03_054": long_gun(198, METAL, DARK),
    "03_056": long_gun(322, METAL, OLIVE, magazine=None, optics=True),
    "03_058": long_gun(284, DARK, METAL, magazine=OLIVE),
}


def aimed(guns, view):
    """A frame for each, and then one for the sleeves of each."""
    return [draw(parts, view(length)) for draw in (drawn, sleeves) for length, parts in guns]


# The first frame is for one gun, and the second for one of a pair.
for key, (length, gun, spare_hand) in GUNS.items():
    guns = [(length, [gun, spare_hand])] + [(length, gun)] * (length < 180)
    frames = aimed(guns, lambda length: View((-250, 150, -340), 900, length, ink=5))
    sprite_set(f"{key}-aimed", (-120, -110, 1300, 620), frames, pivot=(0, 0), ppu=270)

# The range's pistols are held out in front in one hand, and seen more nearly from behind.
RANGE_PISTOLS = (
    pistol(104, DARK, "#7a3a30"),
    pistol(90, METAL, SAND),
    pistol(108, DARK, STOCK),
    pistol(122, CHROME, DARK),
    pistol(50, METAL, "#c88848", can=70, bore=6),
)
sprite_set(
    "RangePistolsAimed",
    (-400, -60, 1000, 760),
    aimed(
        [(length, gun) for length, gun, _ in RANGE_PISTOLS], lambda length: View((-160, 170, -340), 900, length, ink=5)
    ),
    pivot=(0, 0),
    ppu=300,
    resolution=0.8,
)


def gloved(z, y=-4):
    return [
        flesh([(0, y, z - 16, 30), (0, y - 22, z - 18, 27)], color=GLOVE),
        [
            flesh([(-19, y + 12 - 14 * i, z + 12, 8.5), (19, y + 10 - 14 * i, z + 14, 8.5)], color=GLOVE)
            for i in range(4)
        ],
    ]


def guard_gun(length, body, furniture, magazine=0):
    return [
        bar((-22, min(length, 92)), (26, 60), 30, body),
        gloved(10),
        bar((52, 78), (26 - magazine, 26), 18, furniture, rake=18) if magazine else None,
        [bar((92, length - 50), (28, 58), 28, furniture), gloved(length - 80, 2)[1][:2]] if length > 200 else None,
        bar((length - 22, length - 14), (52, 70), 6, DARK),
        tube((min(length - 4, 92) if length < 200 else length - 50, length), BORE, 11, DARK, mouth=BLACK),
    ]


with sheet():
    for key, length, *make in (
        ("03_009", 100, CHROME, STOCK),
        ("03_024", 162, METAL, DARK, 86),
        ("03_040", 260, METAL, STOCK, 80),
    ):
        ahead = View((90, 110, 640), 760, length, ink=5, ahead=True)
        sprite(
            f"{key}-pointed",
            (-150, -130, 300, 320),
            drawn(guard_gun(length, *make), ahead),
            pivot=(0, 0),
            resolution=1.2,
        )
