"""The two buttons of a request's row. They bring their own colour, since the game only dims them."""
from artkit import *


def button(color, sign):
    return [
        rect(2, 8, 116, 78, shade(color, 0.4), r=16),
        rect(2, 2, 116, 76, linear(tint(color, 0.15), color), r=16),
        line(sign, WHITE, 10),
    ]


with sheet():
    sprite("AnswerAccept", (120, 88), button("#2fae4c", "M40 42 54 56 82 25"), resolution=1.5)
    sprite("AnswerDeny", (120, 88), button("#d8303c", "M45 25 75 55M75 25 45 55"), resolution=1.5)
