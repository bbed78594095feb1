"""What the drawing scripts (`assets/<feature>/art/*.art.py`) draw with. See docs/art.md.

    from artkit import *

    sprite("Crate", (120, 100), rect(0, 0, 120, 100, WOOD, r=6), rect(90, 0, 30, 100, shade(WOOD)), pivot=(60, 100))

A shape is a piece of SVG, so x runs right and y runs down. Wherever shapes are taken, lists and generators of shapes
are taken too. One hundred drawing units make one world unit; on a screen, one drawing unit is one layout unit.
"""
from .paint import *
from .palette import *
from .shapes import *
from .sprites import frame, sheet, sprite, sprite_set
