"""Turns the sources under assets/ into what the game loads.

Each module in cookers/ handles one kind of source. It has a function `jobs()` that yields a `Job` for each piece of
work, and a job returns the `Entry` of every asset that it made.
"""
