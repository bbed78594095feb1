"""The bare bodies. They are drawn white, and each figure tints them with its skin colour."""
from anatomy import *
from heads import EYE_HEIGHT, EYE_LEVEL, EYE_WIDTH, EYES, head, scalp

WRIST = 120
LID_STRETCH = 5  # A blink closes the lids to a fifth of their drawn height.
SHOE = "#f6f2ea"
DRESS_SHOES = {"Male": "#2b2738", "Female": "#dcb45c"}

HANDS = (  # Outline and creases of: relaxed, fist, open, pointing. The thumb is on the left.
    (
        "M-14,0 Q-20,10 -25,24 Q-31,40 -25,43 Q-19,44 -15,31 Q-17,50 -13,60 Q-8,68 2,66 Q16,63 20,48 Q24,22 14,0Z",
        "M-3,44 Q-3,56 -5,64 M8,43 Q9,54 6,63",
    ),
    (
        "M-14,0 Q-24,10 -26,26 Q-27,36 -22,40 Q-23,56 -10,57 L12,57 Q24,55 24,40 Q24,18 14,0Z",
        "M-22,39 Q-10,40 -8,26 M-8,44 V56 M3,42 V56 M13,42 V55",
    ),
    (
        "M-14,0 Q-22,8 -34,22 Q-40,32 -33,34 Q-27,33 -19,26 L-21,62 Q-16,72 -11,63 Q-7,78 1,68 Q9,76 12,63 "
        "Q21,68 22,56 Q24,20 14,0Z",
        "M-11,62 L-9,40 M1,67 V41 M12,62 L11,40",
    ),
    (
        "M-14,0 Q-24,10 -26,26 Q-26,34 -20,37 L-20,72 Q-14,80 -9,72 L-8,54 L12,55 Q24,53 24,39 Q24,18 14,0Z",
        "M-20,36 Q-10,38 -8,26 M-8,42 V54 M3,42 V54 M13,42 V53",
    ),
)


def hand(build, outline, creases, color):
    shape = inked(
        outline,
        color,
        crease(creases, 3, 0.55),
        depth=(9, 0),
        inked_within=(-100, 5, 200, 200),
        width=LINE * 0.9 / build.hand,
    )
    return frame(
        (WRIST - 8, -38, 98, 86),
        at(0, 0, at(0, WRIST - 3, shape, scale=(build.hand * 0.95, build.hand)), rotate=-90),
        pivot=(0, 0),
    )


def torso(build, view):
    trunk = Trunk(build, view, hem=-20)
    half, flare, inked_to = (build.neck, 12, -244) if view == FRONT else (build.neck + 1, 0, -232)
    outline = curve(
        [
            (-half, -292, 0),
            (-half, -250),
            (-half - flare, -215, 0),
            (half + flare, -215, 0),
            (half, -250),
            (half, -292, 0),
        ]
    )
    neck = inked(
        outline,
        SKIN,
        ellipse(-10, -272, 52, 28, shadow_of(SKIN)),
        depth=(9, 0),
        inked_within=(-99, -300, 198, 300 + inked_to),
    )
    collarbones = view == FRONT and crease("M-44,-222 Q-26,-222 -14,-214 M34,-222 Q16,-222 4,-214", 3, 0.22)
    return upright(TORSO_BOX, inked(trunk.outline(), SKIN, depth=(18, 0)), neck, collarbones)


def shoe(build, view, color, laced=True):
    """The ankle is at the origin, 38 above the ground."""
    if view == SIDE:
        upper = "M-19,-12 Q-26,4 -48,10 Q-76,15 -76,33 H26 Q30,12 20,-14 Q0,-4 -19,-12Z"
        details = [
            crease("M-27,2 l7,7 M-37,7 l6,7 M-58,13 Q-50,20 -51,27", 3, 0.5),
            path("M8,-10 Q12,10 28,12 V-20Z", shade(color, 0.45)),
        ]
    else:
        upper = "M-19,-12 Q-24,2 -38,10 Q-54,18 -53,33 H24 Q28,12 19,-12 Q0,-2 -19,-12Z"
        details = [crease("M-22,3 l16,3 M-28,10 l17,3 M-44,16 Q-24,14 -14,27", 3, 0.5)]
    if not laced:
        details = [line("M-62,20 Q-46,15 -34,13" if view == SIDE else "M-42,21 Q-34,16 -24,15", tint(color, 0.5), 4)]
    sole = [rect(-90, 25, 130, 10, shade(color, 0.3)), crease("M-90,25 H40", 2.5, 0.7)]
    if not laced and build is FEMALE and view == SIDE:
        wedge = "M-90,28 Q-26,28 -2,8 Q8,0 40,0"
        sole = [path(wedge + "V40 H-90Z", "#74503c"), crease(wedge, 2.5, 0.7)]
    return upright(
        (-86, -24, 126, 68),
        at(0, 0, inked(upper, color, details, sole, depth=(8, 0)), scale=(1 if build is MALE else 0.8, 1)),
    )


def eyelids(view):
    top = EYE_LEVEL - EYE_HEIGHT  # They come out from behind the upper lashes.
    lids = [
        at(
            x,
            EYE_LEVEL - top,
            ellipse(0, -1, EYE_WIDTH + 6, EYE_HEIGHT + 5, SKIN),
            line(f"M{-EYE_WIDTH},3 Q0,13 {EYE_WIDTH},3", INK, 4.5),
            scale=(wide, 1),
        )
        for x, wide in EYES[view]
    ]
    return upright((-70, -8 * LID_STRETCH, 116, 46 * LID_STRETCH), at(0, 0, lids, scale=(1, LID_STRETCH)))


def body(build):
    def limb_frames(name, rows, **options):
        declare(build.name + name, [along_bone(rows, limb(rows, color, **options)) for color in (SKIN, far(SKIN))])

    limb_frames("Arm", build.arm, capped=True)
    limb_frames("Forearm", build.forearm)
    limb_frames("Thigh", build.thigh)
    limb_frames("Shin", build.shin)
    for i, color in enumerate((SKIN, far(SKIN))):
        declare(f"{build.name}Hand{i}", [hand(build, *shape, color) for shape in HANDS])
    declare(build.name + "Torso", [torso(build, view) for view in VIEWS])
    declare(build.name + "Hips", [upright((-90, -64, 180, 80), hips(build, view, SKIN)) for view in VIEWS])
    declare(build.name + "Head", [upright(HEAD_BOX, head(build, view)) for view in VIEWS])
    declare(build.name + "Scalp", [upright(HEAD_BOX, scalp(build, view)) for view in VIEWS])
    declare(build.name + "Shoe", [shoe(build, FRONT, SHOE), shoe(build, SIDE, SHOE), shoe(build, SIDE, far(SHOE))])
    polished = DRESS_SHOES[build.name]
    pairs = ((FRONT, polished), (SIDE, polished), (SIDE, far(polished)))
    declare(build.name + "DressShoe", [shoe(build, view, color, laced=False) for view, color in pairs])
    declare(build.name + "Eyelids", [eyelids(view) for view in VIEWS])
    sprite(build.name + "Shadow", (320, 64), ellipse(160, 32, 158, 30, radial((0.55, PANEL, 0.45), (1, PANEL, 0))))


with sheet():
    for each in BUILDS:
        body(each)
