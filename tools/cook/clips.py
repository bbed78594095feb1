"""Poses and clips: the keys of an animation source, and the curves that they become. See docs/animation.md."""
from dataclasses import dataclass, field

# What a key may set, and the channels of the game's `EAnimatedProperty` that it stands for.
PROPERTIES = {
    "at": (0, 1),
    "x": (0,),
    "y": (1,),
    "turn": (2,),
    "size": (3, 4),
    "alpha": (5,),
    "bend": (6,),
    "frame": (7,),
}
NEUTRAL = (0, 0, 0, 1, 1, 1, 1, 0)
FRAME = 7
# The slopes at the two ends of the stretch that leads to a key, as multiples of its average slope.
EASINGS = {"linear": (1, 1), "in": (0, 2.6), "out": (2.6, 0)}


def assignments(word):
    """`Head.turn=5` as {(object, property): value}. An empty object name is the animator's own."""
    target, _, text = word.partition("=")
    name, _, what = target.rpartition(".")
    if what not in PROPERTIES:
        raise ValueError(f"'{word}' is no pose, easing or key; a key sets one of {', '.join(PROPERTIES)}")
    values = [float(value) for value in text.split(",")]
    if what == "size" and len(values) == 1:
        values *= 2
    if len(values) != len(PROPERTIES[what]):
        raise ValueError(f"'{word}' needs {len(PROPERTIES[what])} values")
    return {(name or ".", channel): value for channel, value in zip(PROPERTIES[what], values)}


@dataclass
class Clip:
    """`keys` maps a channel to {time: (value, easing)}. `loop` is the time to which it goes back, if it does."""

    name: str
    length: float
    loop: float = None
    speed: str = None
    keys: dict = field(default_factory=dict)
    events: list = field(default_factory=list)

    def read(self, time, words, poses):
        if not 0 <= time <= self.length:
            raise ValueError(f"{time} lies outside the clip")
        if words[:1] == ["event"]:
            self.events.append((time, words[1], [int(word) for word in words[2:3]]))
            return
        easing = None
        for word in words:
            if word in EASINGS:
                easing = word
            elif word == "hold":
                self.set(time, {channel: self.value_before(channel, time) for channel in self.keys})
            elif ".." in word:
                self.flip_through(time, word)
            else:
                self.set(time, poses[word] if word in poses else assignments(word), easing)

    def set(self, time, values, easing=None):
        for channel, value in values.items():
            self.keys.setdefault(channel, {0: (NEUTRAL[channel[1]], None)})[time] = (value, easing)

    def value_before(self, channel, time):
        return self.keys[channel][max(key for key in self.keys[channel] if key <= time)][0]

    def flip_through(self, start, word):
        """`.frame=0..7` shows those frames evenly until the clip's end."""
        first, last = word.split("..")
        ((channel, first),) = assignments(first).items()
        if channel[1] != FRAME:
            raise ValueError("only frames can be given as a range")
        frames = range(int(first), int(last) + 1)
        for i, number in enumerate(frames):
            self.set(start + (self.length - start) * i / len(frames), {channel: number})

    def curve(self, channel):
        """Rows of time, value, arriving slope and leaving slope."""
        keys = dict(self.keys[channel])
        if self.loop is not None:
            keys.setdefault(self.loop, (self.value_before(channel, self.loop), None))
            keys.setdefault(self.length, keys[self.loop])
        times = sorted(keys)
        slopes = [(keys[b][0] - keys[a][0]) / (b - a) for a, b in zip(times, times[1:])]
        wraps = self.loop == 0
        smooth = [
            _through(a, b) for a, b in zip([slopes[-1] if wraps else 0, *slopes], [*slopes, slopes[0] if wraps else 0])
        ]
        rows = [[time, keys[time][0], slope, slope] for time, slope in zip(times, smooth)]
        for i, slope in enumerate(slopes):
            if easing := keys[times[i + 1]][1]:
                rows[i][3], rows[i + 1][2] = (slope * factor for factor in EASINGS[easing])
        return rows


def _through(before, after):
    """A slope that carries the motion through a key without overshooting: flat wherever it turns or rests."""
    return 2 * before * after / (before + after) if before * after > 0 else 0
