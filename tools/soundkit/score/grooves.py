"""Drum patterns, a character to a sixteenth: X is an accent, x a hit, o a ghost note. A short pattern repeats."""

GROOVES = {
    "boom-bap": "kick=X......x..X.....|X.x....x..X..x.. snare=....X.......X...|....X.......X..o hat=x.o.x.o.x.o.x.oo",
    "lazy": "kick=X.....x...x.....|X.........x..x.. rim=....X... hat=x.o. shaker=..oo",
    "west-coast": "kick=X..x....X.x.....|X..x...x..X...x. clap=....X... snare=....x... hat=x.xo",
    "trap": "kick=X.....x...x.....|X..x......x...x. clap=........X....... snare=........X.......|........X......o "
    "hat=x.x.x.x.x.x.xoxo|x.x.x.xox.x.oooo",
    "funk": "kick=X..x..x...x..x.. snare=....X..o.o..X..o hat=xoxoxoxoxoxoxo.. open-hat=..............x.",
    "breakbeat": "kick=X.x.......X.....|X.x.......Xx.... snare=....X..o.o..X..o|....X..o.o....X. hat=x.x.",
    "two-step": "kick=X.........X..... snare=....X..o....X...|....X....o..X..o hat=x.xo shaker=.o",
    "rock": "kick=X.......X.x.....|X.....x.X.x..... snare=....X... hat=X.x.",
    "rock-ride": "kick=X.....x.X.....x. snare=....X... ride=X.x.",
    "punk": "kick=X.....x.X.x..... snare=....X... open-hat=x.o.",
    "metal": "kick=X.xx snare=....X... ride=X...",
    "half-time": "kick=X.....x.........|X.....x....x..x. snare=........X....... hat=X.o.",
    "shuffle": "kick=X.....x.X....... snare=....X.o.....X.o. ride=X.o.",
    "train": "kick=X....... snare=o.o.X.o.o.o.X.oo pedal=....x...",
    "house": "kick=X... clap=....X... open-hat=..x. hat=oo.o",
    "electro": "kick=X.....x...x..... snare=....X... hat=xoxo",
    "synthwave": "kick=X... snare=....X... hat=o.xo",
    "swing": "ride=x...X.o. pedal=....x... kick=o....... snare=..........o.....|......o.......o.",
    "bossa": "kick=x.....o. rim=x.....x.....x...|....x.....x..... shaker=x.o.",
    "heartbeat": "kick=X..x............",
    "ticking": "hat=x.o.o.o. rim=............o...",
    "war-drums": "floor-tom=X..x..x.X....... low-tom=............x.x.|..........x.x.xx kick=X.......",
    "march": "snare=X..ox.o.X.ooxoo. kick=X.......",
    "congas": "conga=...x..x....x..o. low-conga=.......o......xx bongo=o.......o.o.....",
}

# A fill takes the place of the end of a part's last bar.
FILLS = {
    "snare-fill": "snare=x.oxxoXX kick=X...x...",
    "tom-fill": "snare=Xx...... high-tom=..Xx.... low-tom=....Xx.. floor-tom=......XX kick=x...x...",
    "roll": "snare=o.o.o.o.ooxxxxXX kick=X...X...X.......",
    "pickup": "snare=X.ox kick=.x..",
    "stop": "snare=X...",
}
