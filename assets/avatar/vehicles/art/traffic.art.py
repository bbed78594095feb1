"""The everyday cars as traffic: pale enough to be seen on the asphalt, and never in the paint that a player's has."""
from dataclasses import replace

from artkit import sheet, sprite_set
from coachwork.views import road_view
from fleet import EVERYDAY

MODELS = ("00_001", "00_006", "00_008", "00_010", "00_013", "00_014", "00_026")
PAINTS = ("#dcdde6", "#93b4d6", "#a9c9a0", "#d9a58f", "#b5a0d0")

with sheet():
    for key in MODELS:
        sprite_set(f"{key}-traffic", None, [road_view(replace(EVERYDAY[key], color=paint)) for paint in PAINTS])
