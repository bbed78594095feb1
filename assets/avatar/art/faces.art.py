"""The faces: front and profile of each look in one set, and the front view's pupils, which can turn, in another."""
from anatomy import *
from features import FACES, features, pupils
from looks import *

FACE_BOX = (-96, -150, 176, 156)


def drawing(face, view):
    return upright(FACE_BOX, features(face, view), pivot=FACE_PIVOT)


def sweat(x, y, size=1):
    drop = path("M0,-17 Q13,3 9,9 Q0,18 -9,9 Q-13,3 0,-17Z", "#aee6ff", ink=3)
    return at(x, y, drop, ellipse(-3, 5, 2, 4, WHITE), scale=size)


def dazed():
    stars = ((-78, -196, 19), (-14, -232, 24), (58, -214, 17))
    return [star(x, y, size, size * 0.48, REWARD, ink=3.5) for x, y, size in stars]


# What shows around any face that has the look. A clip chooses among these frames, and the face follows.
SIGNS = {AFRAID: [sweat(-2, -128), sweat(-92, -150, 0.8)], OUT_COLD: dazed()}

declare("LookSigns", [upright((-112, -264, 200, 170), SIGNS[look]) if look in SIGNS else nothing() for look in LOOKS])

for build in BUILDS:
    with sheet():
        for key in (key for key, each in FACES.items() if each.build is build):
            faces = [FACES[key].with_look(look) for look in LOOKS]
            declare(key, [drawing(face, view) for face in faces for view in VIEWS])
            declare(
                key + "Pupils", [upright((-70, -122, 116, 46), pupils(face, FRONT), pivot=FACE_PIVOT) for face in faces]
            )
