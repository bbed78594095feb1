"""What is in a face: eyes, nose, mouth and marks, and the faces that players choose from."""
from dataclasses import dataclass, replace

from anatomy import *
from heads import EYE_HEIGHT, EYE_LEVEL, EYE_WIDTH, EYES, skull_outline
from looks import *

BROW = "#2e1c1a"
THROAT, TONGUE, TEETH = "#4a1424", "#e0606c", "#fbf7f2"
MOUTH_LEVEL = -37


@dataclass
class Face:
    """`frown` lowers the inner ends of the brows, `droop` the upper lids; `smile` lifts the mouth's corner."""

    build: Build
    iris: str
    frown: float = 0
    droop: float = 0
    smile: float = 3
    brow: float = 8
    lips: str = None
    shadow: str = None
    marks: tuple = ()
    look: Look = CALM

    def with_look(self, look):
        changes = {name: getattr(look, name) for name in ("frown", "droop") if getattr(look, name) is not None}
        return replace(self, look=look, **changes)


def eye_outline(face):
    top = -EYE_HEIGHT * 1.9 + face.droop * 2
    return f"M{-EYE_WIDTH},3 Q-4,{top} {EYE_WIDTH},0", f"Q4,{EYE_HEIGHT * 1.45} {-EYE_WIDTH},3Z"


def each_eye(view, *shapes):
    """The shapes at each eye, drawn with the nose on their left."""
    return [at(x, EYE_LEVEL, shapes, scale=(wide, 1), flip=view == FRONT and x < 0) for x, wide in EYES[view]]


def pupils(face, view):
    if face.look.shut:
        return each_eye(view, line(face.look.shut, INK, 5.5))
    shapes = []
    for x, wide in EYES[view]:
        opening = path(
            "".join(eye_outline(face)),
            BLACK,
            transform=f"translate({x} {EYE_LEVEL}) scale({-wide if view == FRONT and x < 0 else wide} 1)",
        )
        gaze = x - (3 if view == FRONT else 6)
        shapes.append(
            clip(
                opening,
                at(
                    gaze,
                    EYE_LEVEL - 1,
                    circle(0, 0, 9.5, face.iris),
                    circle(0, 0, 5.2, INK),
                    circle(-3.2, -3, 2.5, WHITE),
                    scale=face.look.pupil,
                ),
            )
        )
    return [shapes, each_eye(view, line(eye_outline(face)[0], INK, 5 if face.lips else 4.2))]


def eyes(face, view):
    lid, lower = eye_outline(face)
    lashes = face.lips and path(f"M10,-7 L{EYE_WIDTH + 9},-9 L{EYE_WIDTH},3Z", INK)
    shadow = ellipse(2, -7, 21, 12, face.shadow or "#5a2440", opacity=0.55 if face.shadow else 0.13)
    inner, thick = -22 + face.frown, face.brow
    # Beyond what a calm face does, the brow straightens and its outer end goes the other way.
    strain = face.frown - max(-2, min(face.frown, 7))
    arch, outer = -29 + face.frown / 3 + abs(strain) * 0.75, -20 - strain * 0.6
    brow = path(
        f"M-19,{inner} Q2,{arch} 23,{outer} Q8,{arch - 2 - thick} -18,{inner - thick}Z",
        BROW,
        stroke=BROW,
        stroke_width=2,
        stroke_linejoin="round",
    )
    eyeball = not face.look.shut and [path(lid + lower, TEETH, stroke=INK, stroke_width=1.6), lashes]
    return each_eye(view, shadow, eyeball, at(0, -face.look.lift, brow))


def nose(face, view):
    if view == SIDE:
        return crease("M-70,-62 Q-62,-60 -61,-67", 3, 0.45)
    size = 1 if face.build is MALE else 0.72
    return at(
        -16,
        -58,
        path("M2,-30 Q8,-10 12,-3 Q4,5 -6,2Z", "#5a2440", opacity=0.16),
        crease("M-4,-22 Q-14,-6 -11,-2 Q-6,3 4,1", 3.6, 0.7),
        scale=size,
    )


def open_mouth(face, view):
    front, side, teeth, tongue = OPEN_MOUTHS[face.look.mouth]
    outline = front if view == FRONT else side
    inside = [
        tongue and ellipse(6, tongue, 15, 10, TONGUE),
        rect(-40, -30, 90, 30 + teeth, TEETH),
        not tongue and crease("M-30,3 Q0,1 40,2 M-11,-9 v24 M2,-9 v24 M15,-9 v24", 2.2, 0.6),
    ]
    return [
        face.lips and line(outline, face.lips, 11),
        path(outline, THROAT),
        clip(path(outline, BLACK), inside),
        line(outline, shade(face.lips, 0.65) if face.lips else INK, 3.4),
        face.look is OUT_COLD and path("M3,7 Q2,27 12,26 Q21,24 17,5Z", TONGUE, ink=3),
    ]


def mouth(face, view):
    x, left, right = (-13, -20, 22) if view == FRONT else (-62, -4, 24)
    if face.look.mouth in OPEN_MOUTHS:
        opened = at(x, MOUTH_LEVEL, open_mouth(face, view), scale=0.82 if face.lips else 1)
        return clip(path(skull_outline(face.build, view), BLACK), opened)
    if face.look.mouth:
        face = replace(face, smile=-8)
    if face.lips:
        left, right = left * 0.85, right * 0.8
    parting = f"M{left},0 Q{(left + right) / 2},{2 + face.smile} {right},{-face.smile}"
    if not face.lips:
        return at(x, MOUTH_LEVEL, line(parting, INK, 4), crease(f"M{left / 2},12 q8,3 {right * 0.7},0", 3, 0.22))
    bow = f"M{left},0 Q-8,-9 0,-5 Q7,-10" if view == FRONT else f"M{left},0 Q-6,-8 2,-7 Q8,-5"
    lips = f"{bow} {right},{-face.smile} Q{right / 2},13 {left / 4},11 Q{left * 0.8},9 {left},0Z"
    return at(
        x,
        MOUTH_LEVEL,
        path(lips, face.lips),
        line(parting, shade(face.lips, 0.65), 2.6),
        ellipse(left / 5 + 2, 6.5, 4.5, 1.6, WHITE, opacity=0.45),
    )


def stubble(view, opacity=0.2):
    return path(
        "M-80,-70 Q-56,-50 -40,-52 Q-14,-58 14,-52 Q44,-48 58,-78 L80,-70 V10 H-80Z"
        if view == FRONT
        else "M-72,-54 Q-46,-56 -32,-48 Q-10,-50 -4,-82 H6 Q8,-52 22,-34 V10 H-72Z",
        BROW,
        opacity=opacity,
    )


def beard(view):
    return [stubble(view, 0.88), ellipse(-13 if view == FRONT else -58, MOUTH_LEVEL + 2, 24, 8, "#b9776a")]


def goatee(view):
    return path(
        "M-42,-34 Q-38,-54 -14,-50 Q12,-54 16,-34 Q4,-44 -14,-43 Q-32,-44 -42,-34Z "
        "M-28,-20 Q-13,-25 2,-20 L0,0 H-26Z"
        if view == FRONT
        else "M-70,-53 Q-42,-54 -34,-34 Q-48,-44 -70,-43Z M-68,-24 L-46,-20 L-40,0 H-68Z",
        BROW,
    )


def scar(view):
    return at(
        26 if view == FRONT else -30, -62, line("M6,-66 L-4,14 M-8,0 l11,2 M-7,-9 l11,2", "#a8484e", 3.2), opacity=0.75
    )


def freckles(view):
    spots = ((-9, 0), (0, 4), (8, -1), (-3, 10), (11, 7))
    return [circle(x + dx, -70 + dy, 1.8, "#8a4a30", opacity=0.55) for x, _ in EYES[view] for dx, dy in spots]


def beauty_spot(view):
    return circle(18 if view == FRONT else -32, -50, 2.8, BROW)


FACES = {
    "MaleEyeslips01": Face(MALE, "#6b4226", frown=4, droop=2, smile=1.5, marks=(stubble,)),
    "MaleEyeslips02": Face(MALE, "#4f86b8", frown=0, smile=6, brow=6),
    "MaleEyeslips03": Face(MALE, "#4f7d4a", frown=7, droop=3.5, smile=-2, brow=9, marks=(goatee, scar)),
    "MaleEyeslips04": Face(MALE, "#3d2a20", frown=4, droop=2, smile=1, brow=10, marks=(beard,)),
    "FemaleEyeslips01": Face(FEMALE, "#4f8a5c", frown=1, smile=3, brow=3.5, lips="#c8323e"),
    "FemaleEyeslips02": Face(FEMALE, "#4f86b8", frown=-2, smile=5, brow=3, lips="#e07a80", marks=(freckles,)),
    "FemaleEyeslips03": Face(FEMALE, "#5a3422", frown=5, droop=2.5, smile=0, brow=4, lips="#6e1f44", shadow="#3a2450"),
    "FemaleEyeslips04": Face(
        FEMALE, "#a8742c", frown=2, droop=1.5, smile=4, brow=5, lips="#b8583e", shadow="#2f9a94", marks=(beauty_spot,)
    ),
}


def features(face, view):
    marks = clip(path(skull_outline(face.build, view), BLACK), (mark(view) for mark in face.marks))
    return [marks, eyes(face, view), view == SIDE and pupils(face, view), nose(face, view), mouth(face, view)]
