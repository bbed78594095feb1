"""Music from lead sheets in ABC notation, in four-four time. docs/sound.md describes how one is written.

`reader` turns the text into a `Score`, `band` performs that as notes, and `mixing` records them.
"""
