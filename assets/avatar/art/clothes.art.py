"""A set for each garment, laid out as clothes.xml expects, a set of its trim, and the icons of the catalog."""
import dataclasses

from wardrobe import *

GLASSES_BOX = (-86, -126, 166, 62)
ICON = 160
ALL = CATALOG | UNLISTED
# What people in the streets wear. On a sheet for each, a crowd would take a hundred calls to draw.
STREETWEAR = [*(f"08_0{number:02}" for number in (4, 5, 7, *range(22, 29))), "MalePlainTop", "FemalePlainTop"]


def declare_item(key):
    item = ALL[key]
    if isinstance(item, Glasses):
        declare(key, [upright(GLASSES_BOX, glasses(item, view), pivot=FACE_PIVOT) for view in VIEWS])
    else:
        declare_garment(key, item)


def declare_garment(key, garment):
    color = CLOTH if garment.dyed else garment.color
    parts = [part for part in (garment.top, garment.bottom) if part]
    declare(key, [picture for part in parts for picture in part.frames(garment.build, color)])
    if garment.top:
        trims = [upright(TORSO_BOX, garment.top.trimming(garment.build, view, color)) for view in VIEWS]
        declare(key + "Trim", trims if garment.top.trim else [nothing(), nothing()])


def pair_of(upper, lower, joint, x, y, spread):
    return [at(side * x, y, upper, at(0, joint, lower), rotate=-side * spread) for side in (-1, 1)]


def laid_out(garment):
    """The garment as if on a hanger, and how far it reaches up and down."""
    build, color, top, bottom = garment.build, garment.color, garment.top, garment.bottom
    shapes = []
    if bottom:
        shapes += [
            bottom.skirt is None and pair_of(*bottom.legs(build, color), 180, 33, 10, 4),
            bottom.seat(build, FRONT, color),
        ]
    if top:
        shapes += [
            pair_of(*top.sleeves(build, color), 130, build.trunk[FRONT][0][2] + 6, -205, 20),
            top.body(build, FRONT, color),
            top.trimming(build, FRONT, color),
        ]
    return shapes, -270 if top else -60, bottom.length + 34 if bottom else 44


def icon(item):
    if isinstance(item, Glasses):
        return at(ICON / 2 + 4, ICON / 2 + 94, glasses(item, FRONT))
    shapes, top, bottom = laid_out(item)
    scale = (ICON - 12) / max(
        bottom - top, 370 if item.top and item.top.sleeve > SHORT_SLEEVE else 280 if item.top else 220
    )
    return at(ICON / 2, ICON / 2 - scale * (top + bottom) / 2, shapes, scale=scale)


def undyed(item):
    return dataclasses.replace(item, color=CLOTH) if isinstance(item, Garment) and item.dyed else item


with sheet():
    for name in STREETWEAR:
        declare_item(name)
for name in (name for name in ALL if name not in STREETWEAR):
    with sheet():
        declare_item(name)

sprite_set("ClothesIcons", (ICON, ICON), map(icon, CATALOG.values()))
# As they are sold. The armory tints these with the owner's dye.
sprite_set("UndyedClothesIcons", (ICON, ICON), (icon(undyed(item)) for item in CATALOG.values()), resolution=2.25)
