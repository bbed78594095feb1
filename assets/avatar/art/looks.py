"""The looks that a face can take, in the order of the poses in animations/looks.anim."""
from dataclasses import dataclass


@dataclass(frozen=True)
class Look:
    """What a feeling does to any face. `frown` and `droop` replace the face's own; `lift` raises the brows."""

    mouth: str = None
    frown: float = None
    droop: float = None
    lift: float = 0
    pupil: float = 1
    shut: str = None  # The line of a closed eye, with the nose on its left.


CALM = Look()
AFRAID = Look("gasp", frown=-11, droop=-4.5, lift=6, pupil=0.58)
HURT = Look("howl", frown=-9, lift=-3, shut="M16,-10 L-13,1 L17,7")
ANGRY = Look("snarl", frown=15, droop=4, lift=-3, pupil=0.85)
PLEASED = Look("grin", frown=0, droop=2.5, lift=4)
OUT_COLD = Look("slack", frown=-6, lift=3, shut="M-11,-11 L11,9 M11,-11 L-11,9")
GLUM = Look("pout", frown=-9, droop=5.5, lift=-1)

LOOKS = (CALM, AFRAID, HURT, ANGRY, PLEASED, OUT_COLD, GLUM)

# Each open mouth from the front and in profile, where it runs out over the edge of the face: its outline, how far down
# the upper teeth reach, and where the tongue lies.
OPEN_MOUTHS = {
    "gasp": (
        "M-17,14 Q-19,-10 0,-10 Q20,-10 19,14 Q17,22 1,17 Q-14,22 -17,14Z",
        "M-12,-9 Q22,-12 27,14 Q24,21 -12,15Z",
        -3,
        20,
    ),
    "howl": (
        "M-25,12 Q-24,-11 0,-9 Q26,-12 28,10 Q26,24 2,19 Q-22,25 -25,12Z",
        "M-12,-11 Q30,-12 35,13 Q30,23 -12,20Z",
        -2,
        20,
    ),
    "snarl": (
        "M-23,9 Q-24,-7 0,-5 Q26,-11 27,8 Q26,15 2,11 Q-20,15 -23,9Z",
        "M-12,-6 Q28,-11 33,8 Q30,14 -12,10Z",
        30,
        None,
    ),
    "grin": ("M-25,-6 Q0,0 29,-10 Q24,18 1,18 Q-19,17 -25,-6Z", "M-12,-4 Q14,-1 35,-12 Q28,16 -12,14Z", 6, 22),
    "slack": ("M-15,2 Q0,-5 18,1 Q18,14 2,13 Q-13,14 -15,2Z", "M-12,-3 Q16,-4 23,6 Q18,14 -12,12Z", -9, 13),
}
