"""Protective gear: a frame for men, one for women and one for the shop. The icons are numbered in this order."""
from anatomy import *

ICON = 160
KEVLAR, DYEABLE, STRAP = "#626282", "#e6e6ec", "#2c2a3c"


def rivets(*points):
    return [circle(x, y, 3.2, "#d8dae8", ink=1.6) for x, y in points]


def vest(color, pouches=0, heavy=False):
    def draw(build):
        trunk = Trunk(build, FRONT, 10)
        chest, waist, strap = trunk.edges(-160)[1], trunk.edges(-40)[1] + 2, trunk.neck + 30
        right = [
            (trunk.neck + 2, -250, 0),
            (strap, -242, 0),
            (strap + 2, -196),
            (chest, -160, 0),
            (trunk.edges(-90)[1] + 3, -90),
            (waist, -28, 0),
        ]
        outline = curve([*right, (0, -18), *((-x, *rest) for x, *rest in reversed(right)), (-4, -216)])
        plate = rect(-strap + 2, -196, 2 * strap - 14, 82, tint(color, 0.14), r=12, ink=2.5)
        webbing = [crease(f"M{-strap + 10},{y} h{2 * strap - 30}", 4) for y in (-172, -154, -136)] if pouches else []
        belts = [rect(-120, y, 240, 13, shade(color, 0.45)) for y in (-96, -62)]
        width = (2 * waist - 26) / max(pouches, 1)
        bags = [
            [rect(x, -102, width - 5, 62, shade(color, 0.12), r=6, ink=3), crease(f"M{x},-82 h{width - 5}", 3, 0.6)]
            for x in (-waist + 11 + i * width for i in range(pouches))
        ]
        apron = heavy and inked("M-42,-30 H32 L24,44 Q-5,62 -34,44Z", color, rivets((-26, 2), (16, 2)), width=4)
        gorget = heavy and inked("M-44,-258 Q-4,-226 42,-258 L48,-230 Q-4,-188 -50,-230Z", tint(color, 0.12), width=4)
        body = inked(outline, color, belts, plate, webbing, depth=(20, 0))
        return upright((-112, -270, 224, 336 if heavy else 262), apron, body, bags, gorget)

    return draw


def guard(bone, color, start, end, cap=None):
    """A plate strapped along a limb, with a dome over the joint at `cap`."""

    def draw(build):
        rows = getattr(build, bone)
        top, bottom = (between(rows, y)[1] + 5 for y in (start, end))
        straps = [
            rect(-(half := between(rows, y)[1] + 9), y - 6, 2 * half, 12, STRAP, r=3, ink=3)
            for y in (start + 16, end - 16)
        ]
        outline = curve(
            [
                (-top, start + 5, 0),
                (0, start - 4),
                (top, start + 5, 0),
                (bottom, end - 5, 0),
                (0, end + 5),
                (-bottom, end - 5, 0),
            ]
        )
        plate = inked(
            outline,
            color,
            line(f"M-6,{start + 12} V{end - 12}", tint(color, 0.35), 5),
            crease(f"M-50,{(start + end) / 2} q50,12 100,0"),
            depth=(12, 0),
            width=4,
        )
        radius = rows[0][1] + 9
        dome = cap is not None and at(
            0,
            cap,
            inked(
                curve([(0, -radius), (radius, 0), (0, radius + 4), (-radius, 0)]),
                tint(color, 0.1),
                rivets((-2, 0)),
                depth=(9, 6),
                width=4,
            ),
        )
        return along_bone(rows, straps, plate, dome)

    return draw


def half_mask(_):
    teeth = [
        rect(-44, -46, 60, 22, CREAM, r=7),
        line("M-44,-35 h60" + "".join(f"M{x},-46 v22" for x in range(-33, 10, 10)), INK, 2.5),
    ]
    return upright(
        HEAD_BOX, inked("M-76,-76 Q-46,-68 -16,-82 Q24,-66 70,-78 Q66,-22 16,4 H-34 Q-72,-22 -76,-76Z", KEVLAR, teeth)
    )


def ballistic_mask(_):
    holes = [
        at(x, -94, path("M-18,5 Q-6,-16 20,-8 Q14,16 -18,5Z", INK), circle(2, -2, 3.5, CREAM), flip=x < 0)
        for x in (-42, 16)
    ]
    vents = [circle(-13 + dx, y, 3.6, INK) for y, row in ((-50, (-24, -8, 8, 24)), (-32, (-16, 0, 16))) for dx in row]
    paint = [rect(-6, -180, 46, 190, "#8d93b0"), crease("M-13,-174 V-64", 3, 0.5)]
    hood = inked("M0,-186 Q80,-184 84,-100 Q84,-40 34,-4 L30,16 H-30 Q-88,-30 -88,-100 Q-80,-184 0,-186Z", STRAP)
    return upright(
        HEAD_BOX,
        hood,
        inked(
            "M-14,-174 Q58,-170 58,-96 Q54,-22 -12,2 Q-76,-20 -80,-96 Q-76,-170 -14,-174Z", CREAM, paint, holes, vents
        ),
    )


def helmet(_):
    visor = inked(
        "M-86,-128 Q-14,-142 62,-128 L54,-74 Q-14,-58 -82,-74Z",
        "#2b5a74",
        line("M-58,-66 L-34,-140 M-36,-66 L-22,-110", NEON, 8, opacity=0.55),
        depth=(0, 14),
        width=3,
    )
    shell = "M0,-200 Q92,-196 92,-100 Q92,-36 56,-8 Q-10,20 -62,-6 Q-92,-40 -92,-100 Q-88,-196 0,-200Z"
    return upright(
        HEAD_BOX,
        inked(
            shell, DYEABLE, rect(-28, -210, 26, 70, shade(DYEABLE, 0.4)), grille(), rivets((72, -102)), depth=(18, 8)
        ),
        visor,
    )


def grille():
    return line("".join(f"M{x},-42 v24" for x in range(-40, 16, 13)), INK, 5)


GEAR = {
    "05_001": vest("#4a5c94"),
    "05_002": vest(KEVLAR, pouches=3),
    "05_003": guard("arm", KEVLAR, 26, 100),
    "05_004": guard("forearm", KEVLAR, 28, 104),
    "05_005": guard("thigh", KEVLAR, 60, 150),
    "05_006": guard("shin", KEVLAR, 30, 140),
    "05_007": half_mask,
    "05_008": ballistic_mask,
    "05_009": guard("arm", DYEABLE, 22, 108, cap=6),
    "05_010": guard("forearm", DYEABLE, 18, 108, cap=0),
    "05_011": guard("thigh", DYEABLE, 44, 156),
    "05_012": guard("shin", DYEABLE, 20, 150, cap=0),
    "05_013": vest(DYEABLE, pouches=2, heavy=True),
    "05_014": helmet,
}


def on_display(picture):
    """The piece upright and centred on the origin, at the size of an icon. A limb's guard is shown as a pair."""
    x, y, width, height = picture.box
    if width > height * 1.4:
        return at(
            0,
            0,
            [at(side * (height / 2 - 8), -x - width * 0.45, picture.body, rotate=90) for side in (-1, 1)],
            scale=ICON / max(2 * height - 20, width * 0.85),
        )
    return at(0, 0, at(-x - width / 2, -y - height / 2, picture.body), scale=ICON / height)


for key, draw in GEAR.items():
    declare(key, [*map(draw, BUILDS), frame((-160, -160, 320, 320), at(0, 0, on_display(draw(MALE)), scale=2))])

icons = [on_display(draw(MALE)) for draw in GEAR.values()]
sprite_set("GearIcons", (-ICON / 2, -ICON / 2, ICON, ICON), icons, resolution=1.6)
