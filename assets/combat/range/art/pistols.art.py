"""The five pistols that the range lends, from the side. combat/art/sights.art.py has them as they are aimed."""
from artkit import *

METAL, DARK, CHROME = "#8a8da8", "#54536e", "#d8dbea"
STOCK, SAND, BRASS = "#b06c3c", "#c2a574", "#e8bc4c"


def part(outline, color):
    return path(
        outline, linear((0.2, tint(color, 0.3)), (0.2, color), (0.72, color), (0.72, shade(color, 0.22))), ink=1.8
    )


def grooves(x, top, bottom, count=6, lean=0):
    return line("".join(f"M{x + 3.6 * i} {top}l{-lean} {bottom - top}" for i in range(count)), INK, 1.2, opacity=0.55)


def panel(outline, color, *screws):
    weave = pattern(4, 4, line("M0 0l4 4M4 0l-4 4", INK, 0.5, opacity=0.4))
    return [
        path(outline, color, ink=1.2),
        path(outline, weave),
        [circle(*screw, 2.2, CHROME, ink=0.8) for screw in screws],
    ]


def pistol(guard, *parts):
    trigger = path("M30-24q-3 10 4 18-11-4-10-18z", METAL, ink=1)
    return [trigger, line(guard, INK, 6), line(guard, METAL, 3), parts]


ROUND_GUARD, SQUARE_GUARD = "M14-6q8 8 22 7 16-2 14-26", "M14-2h36l3-24"

PISTOLS = {
    "t-pistol": pistol(
        ROUND_GUARD,
        circle(-23, -44, 6, DARK, ink=1.2),
        part("M100-45h12v10h-12z", CHROME),
        part("M-20-32H80v8H20L14 34H-20L-12-16z", DARK),
        part("M-20-32v-12q2-7 10-7H98l2-4 4 0v27H78v-4z", DARK),
        grooves(-12, -47, -35, 7),
        panel("M-7-18H14L10 29H-14z", "#7a3a30"),
        star(1, 5, 7, 3, CHROME),
    ),
    "regar-r9": pistol(
        SQUARE_GUARD,
        part("M-24-32H88v11H22L8 36H-26L-10-14q-2-8-14-10z", SAND),
        part("M-28 34H11v6H-28z", DARK),
        part("M-22-32v-22h3v-4h8v4H80v-4h5v4h5l3 6v16z", METAL),
        grooves(-14, -50, -36, 6, 3),
        grooves(66, -50, -36, 4, 3),
        grooves(60, -27, -22),
        rect(22, -53, 24, 9, DARK, r=1, ink=1),
        panel("M-5-10H13L4 28H-18z", shade(SAND, 0.25)),
    ),
    "b92ffs": pistol(
        SQUARE_GUARD,
        part("M-20-44l-9-8 3-3 10 6z", DARK),
        part("M30-52h86v11H30z", CHROME),
        part("M-26-32H92v9H22L12 36H-24Q-20 4-10-14q-2-10-16-12z", DARK),
        part("M-20-32l3-21h3v-4h7v4H32l5 9H92l3-9h4v-4h5v4h3v21z", "#44435c"),
        grooves(-8, -48, -35, 7, 2),
        part("M-15-47h15v4h-15z", METAL),
        panel("M-5-22H16L8 31H-18Q-12 0-5-22z", STOCK, (5, -14), (-4, 23)),
    ),
    "cross-pistol": pistol(
        SQUARE_GUARD,
        part("M-22-46l-9-6 2-4 11 4z", DARK),
        part("M-30-32H112v10H24L14 38H-24L-12-16q-2-9-18-11z", METAL),
        part("M-22-32l4-26h3v-4h8v4H106l3-5h6v5h7v20l-8 6z", CHROME),
        line("M40-57v12h80", INK, 1.2),
        grooves(-12, -53, -37, 7, 4),
        [rect(x, -55, 4, 7, INK, r=2) for x in (96, 104, 112)],
        panel("M-6-18H18L10 33H-18z", "#2e2c40"),
        path("M-1-4h5v7h7v5h-7v13h-5v-13h-7v-5h7z", BRASS, ink=0.8),
    ),
    "lager-pistol": pistol(
        "M14-14a15 14 0 1 0 26-12",
        part("M44-47L122-45v-7h4l2 7v8L44-35z", DARK),
        part("M-26-36v-12H50v20L20-22-4 36H-36Q-30 10-12-18q-2-12-14-18z", DARK),
        part("M-22-48l4-5H30v6z", METAL),
        circle(-6, -52, 7, METAL, ink=1.3),
        circle(-6, -52, 3, BRASS),
        part("M16-43h22v13H16z", METAL),
        panel("M-6-22H15L-7 31H-30Q-22 4-6-22z", "#c88848", (-16, 24)),
        circle(-24, 38, 5, BRASS, ink=1.2),
    ),
}

with sheet():
    for key, drawing in PISTOLS.items():
        sprite(key, (-50, -68, 190, 116), drawing, resolution=2.8)
