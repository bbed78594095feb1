"""The pieces that places are drawn from. See docs/art.md.

What covers an area takes (x, y, width, height). What stands takes the middle of its foot, and what hangs takes the
point that it hangs from. Sizes suit a figure about 340 tall; `standing(x, y, piece(0, 0))` fits them to another depth.
"""
from .buildings import *
from .furniture import *
from .light import *
from .nature import *
from .signs import *
from .sky import *
from .stage import *
from .street import *
from .surfaces import *
from .wares import *
