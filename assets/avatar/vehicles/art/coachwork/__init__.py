"""Builds vehicles as simple solids and draws them from any side, so that all the views of one vehicle agree.

Lengths are metres. A vehicle stands on z = 0 with its nose at x = 0, its tail towards +x and its middle at y = 0.
"""
