"""How garments are cut to fit a build, and the collars, pockets and trims that they share.

A detail is a function of the `Trunk` and the cloth's colour, so one description serves the front and the profile.
"""
from dataclasses import dataclass

from anatomy import *

CLOTH = "#f4f4f6"  # What the player may dye is drawn in this.
HIPS_BOX = (-116, -70, 232, 150)
KNEE, ANKLE = 180, 350
SHORT_SLEEVE, LONG_SLEEVE, ROLLED_SLEEVE = 72, 242, 166
FULL_LENGTH = 338


def _tubes(upper, lower, color, length, ease, stripe, flare=0, capped=False):
    """A sleeve or trouser leg of any length, as its parts above and below the joint."""

    def tube(rows, until, **options):
        band = until is not None and crease(f"M-60,{until - 13} Q0,{until - 6} 60,{until - 13}", 3, 0.3)
        piping = stripe and rect(-4, -60, 9, 300, stripe)
        return limb(rows, color, piping, band, ease=ease, until=until, flare=flare, **options)

    joint = upper[-1][0]
    if length <= joint:
        return length and tube(upper, length, capped=capped), None
    return tube(upper, None, capped=capped), [tube(lower, length - joint), crease("M-12,16 q10,7 22,2", 3, 0.22)]


def _limb_frames(upper, lower, tubes_in):
    """Near upper, near lower, far upper, far lower."""
    return [
        along_bone(rows, shape) if shape else nothing()
        for is_far in (False, True)
        for rows, shape in zip((upper, lower), tubes_in(is_far))
    ]


@dataclass
class Top:
    """`details` take the dye with the cloth; `trim` lies over it and keeps its own colours."""

    sleeve: float = SHORT_SLEEVE
    neckline: float = 22
    hem: float = 12
    ease: float = 4
    details: tuple = ()
    trim: tuple = ()
    over: tuple = ()
    stripe: str = None
    straps: bool = False

    def body(self, build, view, color):
        trunk = Trunk(build, view, self.ease, self.hem)
        bust = build is FEMALE and crease(
            "M-48,-138 Q-34,-122 -16,-132 M2,-132 Q22,-122 38,-138"
            if view == FRONT
            else "M-48,-128 Q-34,-122 -22,-130",
            3,
            0.2,
        )
        folds = crease(
            f"M{trunk.edges(-40)[1] - 6},-46 q-14,10 -30,10 M{trunk.edges(-22)[0] + 6},-26 q10,7 22,7", 3, 0.16
        )
        cloth = inked(
            trunk.outline(self.neckline),
            color,
            bust,
            folds,
            [detail(trunk, color) for detail in self.details],
            depth=(20, 0),
        )
        return [_strapped(trunk, cloth) if self.straps else cloth, [piece(trunk, color) for piece in self.over]]

    def trimming(self, build, view, color):
        trunk = Trunk(build, view, self.ease, self.hem)
        return clip(path(trunk.outline(self.neckline), BLACK), [piece(trunk, color) for piece in self.trim])

    def sleeves(self, build, color):
        return _tubes(build.arm, build.forearm, color, self.sleeve, self.ease, self.stripe, capped=True)

    def frames(self, build, color):
        return [
            *(upright(TORSO_BOX, self.body(build, view, color)) for view in VIEWS),
            *_limb_frames(
                build.arm, build.forearm, lambda is_far: self.sleeves(build, far(color) if is_far else color)
            ),
        ]


def _strapped(trunk, cloth):
    """The cloth with deep armholes, so that only straps cross the shoulders."""
    if not trunk.is_front:
        return cloth
    strap, (left, right) = trunk.neck + 22, trunk.edges(-160)
    holes = [
        f"M{side * strap},-262 Q{side * (strap - 4)},-180 {edge},-160"
        for side, edge in ((-1, left - 2), (1, right + 2))
    ]
    inside = path(trunk.outline(), BLACK)
    return [
        cut([path(f"{hole} H{side * 120} V-262Z", BLACK) for hole, side in zip(holes, (-1, 1))], cloth),
        clip(inside, [line(hole, INK, LINE) for hole in holes]),
    ]


@dataclass
class Bottom:
    """Trousers of any length, or with `skirt` a skirt that widens by so much towards its hem."""

    length: float = FULL_LENGTH
    ease: float = 4
    flare: float = 5
    skirt: float = None
    belt: str = None
    stripe: str = None
    pockets: bool = False

    def seat(self, build, view, color):
        waist = build.hips[view][0][0]
        belt = self.belt and [
            rect(-90, waist, 180, 17, self.belt),
            view == FRONT and rect(-19, waist + 1, 22, 15, "#d8c27a", r=3, ink=2.5),
        ]
        if self.skirt is not None:
            return self._skirt(build, color, belt) if view == FRONT else hips(build, view, color, belt, ease=7)
        seams = crease(
            f"M-8,{waist + 16} V40 M-62,12 Q-42,10 -38,-14 M56,12 Q34,10 30,-14"
            if view == FRONT
            else "M-30,-16 Q-24,10 -4,10 M12,-2 h22 v20 l-11,6 l-11,-6Z",
            3,
            0.3,
        )
        return hips(build, view, color, seams, belt, ease=self.ease)

    def _skirt(self, build, color, belt):
        (waist, waist_left, waist_right), (hip, hip_left, hip_right), (_, left, right) = build.hips[FRONT]
        left, right, hem = left - self.ease - self.skirt, right + self.ease + self.skirt, self.length + 18
        outline = curve(
            [
                (waist_left - 3, waist, 0),
                (hip_left - 7, hip + 6),
                (left, hem, 0),
                (0, hem + 10),
                (right, hem, 0),
                (hip_right + 7, hip + 6),
                (waist_right + 3, waist, 0),
            ]
        )
        pleats = crease(
            "".join(f"M{x * right * 0.6},{hem * 0.3} L{x * right},{hem + 8}" for x in (-0.55, -0.1, 0.4)), 3, 0.18
        )
        return inked(outline, color, pleats, belt, depth=(22, 0))

    def legs(self, build, color):
        if self.skirt is not None:
            return _tubes(*self._rows(build), color, self.length + 12, 0, None, capped=True)
        thigh, shin = _tubes(
            build.thigh, build.shin, color, self.length, self.ease, self.stripe, self.flare, capped=True
        )
        pocket = self.pockets and [
            rect(-20, 74, 40, 50, shade(color, 0.12), r=5),
            crease("M-20,74 h40 v50 h-40Z M-20,88 h40"),
        ]
        return [thigh, pocket], shin

    def _rows(self, build):
        """In profile a skirt hangs from the legs, so that its wearer can sit and run."""
        if self.skirt is None:
            return build.thigh, build.shin
        top, knee, ankle = ((y, 39 + 0.5 * self.skirt * y / self.length) for y in (0, KNEE, ANKLE))
        return (top, knee), ((0, knee[1]), (ANKLE - KNEE, ankle[1]))

    def frames(self, build, color):
        box = HIPS_BOX if self.skirt is None else (*HIPS_BOX[:3], self.length + 110)
        is_slit = self.skirt is not None and self.length > KNEE

        def legs(is_far):
            return (None, None) if is_far and is_slit else self.legs(build, far(color) if is_far else color)

        return [
            *(upright(box, self.seat(build, view, color)) for view in VIEWS),
            *_limb_frames(*self._rows(build), legs),
        ]


def _down_the_chest(trunk, offset=0, start=-236):
    return [(trunk.middle(y) + offset, y) for y in (*range(start, trunk.hem, 26), trunk.hem + 10)]


def zipper(trunk, _):
    return crease(curve(_down_the_chest(trunk), closed=False), 4, 0.55)


def buttons(trunk, _):
    return [
        crease(curve(_down_the_chest(trunk, 8), closed=False), 2.5, 0.3),
        [circle(trunk.middle(y), y, 3.6, INK, opacity=0.55) for y in range(-196, trunk.hem - 8, 42)],
    ]


def ribbing(trunk, color):
    return [rect(-120, trunk.hem - 16, 240, 30, shade(color, 0.22)), crease(f"M-120,{trunk.hem - 16} h240")]


def chest_pockets(trunk, _):
    return [crease(f"M{trunk.middle(-170) + x},-182 h30 v30 l-15,6 l-15,-6Z m0,10 h30", 3, 0.36) for x in (-52, 22)]


def pouch(trunk, _):
    return crease(f"M{trunk.middle(-40) - 30},-78 h60 l18,48 h-96Z", 3, 0.36)


def hoops(trunk, color):
    return [rect(-120, y, 240, 15, shade(color, 0.4)) for y in range(-186, trunk.hem - 20, 36)]


def collar(trunk, color):
    n = trunk.neck
    wings = (
        [
            f"M{-n - 3},-258 L-6,-226 L{-n - 4},-208 L{-n - 16},-240Z",
            f"M{n + 3},-258 L-6,-226 L{n - 4},-208 L{n + 16},-240Z",
        ]
        if trunk.is_front
        else [f"M{n + 6},-264 L{-n - 4},-244 L{-n - 8},-212 L{n + 12},-242Z"]
    )
    return [path(wing, color, ink=4) for wing in wings]


def hood(trunk, color):
    outline = (
        "M-30,-262 Q-62,-264 -58,-238 Q-40,-212 -6,-208 Q40,-210 60,-238 Q64,-266 30,-264 Q24,-232 -6,-226 "
        "Q-26,-234 -30,-262Z"
        if trunk.is_front
        else "M-32,-236 Q10,-242 30,-272 Q76,-272 78,-226 Q70,-192 40,-204 Q0,-208 -36,-220Z"
    )
    strings = [
        line(f"M{trunk.middle(-200) + x},-212 v46", shade(color, 0.5), 4)
        for x in ((-14, 16) if trunk.is_front else (4,))
    ]
    return [strings, inked(outline, color, depth=(8, 8), width=4)]


def open_over(shirt, width=22, closes_at=None):
    """The shirt that shows where a jacket hangs open, or down to where it is buttoned."""

    def draw(trunk, _):
        reach = width if trunk.is_front else width * 0.55
        end = closes_at or trunk.hem + 12
        rows = [(y, reach * (min(1, (end - y) / 110) if closes_at else 1)) for y in (*range(-262, end - 12, 24), end)]
        near = [(trunk.middle(y) + half, y) for y, half in rows]
        beyond = [(trunk.middle(y) - (half if trunk.is_front else 40), y) for y, half in reversed(rows)]
        return [poly(near + beyond, shirt, ink=3.5), line([(x - 5, y) for x, y in near], shade(shirt, 0.2), 6)]

    return draw


def lapels(trunk, color):
    def lapel(side):
        x = trunk.middle(-200)
        return poly(
            [
                (x + side * 20, -250),
                (x + side * 46, -222),
                (x + side * 36, -208),
                (x + side * 46, -198),
                (trunk.middle(-110) + side * 8, -100),
            ],
            shade(color, 0.16),
            ink=2.5,
        )

    return [lapel(1), trunk.is_front and lapel(-1)]


def necktie(color):
    def draw(trunk, _):
        x, low = trunk.middle(-220) + (2 if trunk.is_front else -2), trunk.middle(-140) - (0 if trunk.is_front else 3)
        return poly(
            [(x - 8, -228), (x + 8, -228), (x + 4, -212), (low + 9, -140), (low, -122), (low - 9, -140), (x - 4, -212)],
            color,
            ink=2.5,
        )

    return draw


def emblem(*shapes, x=0, y=-150):
    return lambda trunk, _: at(trunk.middle(y) + x, y, shapes)


def band(y, height, color):
    return lambda trunk, _: rect(-120, y, 240, height, color, ink=2.5)
