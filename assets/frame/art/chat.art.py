"""The bubbles of a chat. They are white, and stretch; the sharp corner points at whoever spoke."""
from artkit import *

BUBBLE = "M30 0h20a30 30 0 0 1 30 30v10a30 30 0 0 1-30 30H4q-4 0-4-4V30A30 30 0 0 1 30 0z"

with sheet():
    sprite("BubbleLeft", (80, 70), path(BUBBLE, WHITE), border=32, resolution=2)
    sprite("BubbleRight", (80, 70), at(80, 0, path(BUBBLE, WHITE), flip=True), border=32, resolution=2)
