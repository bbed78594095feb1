"""Each hairstyle as a set: over the head in front and in profile, then behind the body in front and in profile."""
from anatomy import *
from hairstyles import STYLES

HAIR_BOX = (-122, -248, 266, 346)

with sheet():
    for key, views in STYLES.items():
        over = [upright(HAIR_BOX, views[view][0]) for view in VIEWS]
        behind = [upright(HAIR_BOX, views[view][1]) if views[view][1:] else nothing() for view in VIEWS]
        declare(key, over + behind)
