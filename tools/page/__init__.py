"""Lays out the game as the files of a web page."""
