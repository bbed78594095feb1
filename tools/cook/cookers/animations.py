"""Animation controllers with their clips: `*.anim` files. See docs/animation.md.

The cooked file is a row of words that the game's `AnimationController` reads in order.
"""
import copy
import re
from dataclasses import dataclass, field
from pathlib import Path

from .. import cache, clips
from ..model import CookError, Entry, Job, sources

DEFAULT_FADE = 0.2
ANY = NONE = -1
ELAPSED, PROGRESS = -1, -2  # What a condition may test besides a parameter.
COMPARISONS = ("=", "!=", "<", ">=")
CONDITION = re.compile(r"(\w+)(=|!=|<|>=)(-?[\d.]+)")


@dataclass
class Layer:
    start: str
    rules: list = field(default_factory=list)  # (from, to, fade, conditions)
    own_rules: int = 0  # They come before those that were inherited.


@dataclass
class Controller:
    parameters: dict = field(default_factory=dict)
    layers: dict = field(default_factory=dict)


def options(words, *names):
    """The words after each of the names, as in `loop 0.5 from Stand`."""
    found, current = {}, None
    for word in words:
        if word in names:
            current = found[word] = []
        elif current is None:
            raise ValueError(f"expected {' or '.join(names)}, not '{word}'")
        else:
            current.append(word)
    return found


def known(table, name, kind):
    if name not in table:
        raise ValueError(f"there is no {kind} '{name}' above this line")
    return table[name]


class Source:
    """What a file and its includes declare. A line that is not indented begins a block, which reads those that are."""

    def __init__(self):
        self.poses, self.controllers = {}, {}
        self.clips = {"None": clips.Clip("None", 1)}

    def read(self, path):
        block = None
        for number, line in enumerate(path.read_text(encoding="utf-8").splitlines(), 1):
            words = line.partition("#")[0].split()
            try:
                if words and line[0].isspace() and block:
                    block(words)
                elif words:
                    openers = {
                        "include": lambda name: self.read(path.parent / name),
                        "pose": self.pose,
                        "clip": self.clip,
                        "controller": self.controller,
                    }
                    block = known(openers, words[0], "kind of block")(*words[1:])
            except (ValueError, OSError) as error:
                raise CookError(path, number, str(error)) from None
            except (IndexError, TypeError):
                raise CookError(path, number, "the line is incomplete") from None

    def pose(self, name, *first_words):
        values = self.poses[name] = {}

        def read(words):
            for word in words:
                values.update(self.poses[word] if word in self.poses else clips.assignments(word))

        read(first_words)
        return read

    def clip(self, name, length, *words):
        given = options(words, "from", "loop", "speed")
        loop = float((given["loop"] or [0])[0]) if "loop" in given else None
        if float(length) <= (loop or 0):
            raise ValueError("the clip or its loop has no length")
        clip = self.clips[name] = clips.Clip(name, float(length), loop, given.get("speed", [None])[0])
        clip.read(0, given.get("from", []), self.poses)
        return lambda line: clip.read(float(line[0]), line[1:], self.poses)

    def controller(self, name, *words):
        base = options(words, "from").get("from")
        controller = copy.deepcopy(known(self.controllers, base[0], "controller")) if base else Controller()
        self.controllers[name] = controller
        layer = None

        def read(line):
            nonlocal layer
            if line[0] in ("int", "float", "bool"):
                controller.parameters[line[1]] = float(line[2]) if line[2:] else 0
            elif line[0] == "layer":
                layer = controller.layers.setdefault(line[1], Layer("None"))
                layer.start = self.state(line[2], controller) if line[2:] else layer.start
                layer.own_rules = 0
            elif layer and line[1] == "->":
                layer.rules.insert(layer.own_rules, self.rule(line, controller))
                layer.own_rules += 1
            else:
                raise ValueError("expected a parameter, a layer, or a transition in a layer")

        return read

    def state(self, name, controller):
        if speed := known(self.clips, name, "clip").speed:
            known(controller.parameters, speed, "parameter")
        return name

    def rule(self, words, controller):
        given = options(words[3:], "if", "fade")
        return (
            words[0] if words[0] == "any" else self.state(words[0], controller),
            self.state(words[2], controller),
            float(given.get("fade", [DEFAULT_FADE])[0]),
            [condition(word, controller) for word in given.get("if", [])],
        )


def condition(word, controller):
    if word == "done":
        return PROGRESS, COMPARISONS.index(">="), 1
    match = CONDITION.fullmatch(word)
    name, comparison, value = match.groups() if match else (word.lstrip("!"), "=" if word[0] == "!" else "!=", 0)
    subjects = {"time": ELAPSED} | {parameter: i for i, parameter in enumerate(controller.parameters)}
    return known(subjects, name, "parameter"), COMPARISONS.index(comparison), float(value)


def words_of(value):
    """A tuple is its members; a list is its length and then its members."""
    if isinstance(value, (tuple, list)):
        return " ".join(map(words_of, (len(value), *value) if isinstance(value, list) else value))
    return value if isinstance(value, str) else f"{value:.7g}"


def compiled(controller, library):
    layers = controller.layers.values()
    named = (name for layer in layers for name in (layer.start, *(name for rule in layer.rules for name in rule[:2])))
    used = [library[name] for name in dict.fromkeys(named) if name != "any"]
    state = {clip.name: i for i, clip in enumerate(used)} | {"any": ANY}
    channels = list(dict.fromkeys(channel for clip in used for channel in clip.keys))

    def packed(clip):
        tracks = [(channels.index(channel), [tuple(key) for key in clip.curve(channel)]) for channel in clip.keys]
        return (
            clip.name,
            clip.length,
            NONE if clip.loop is None else clip.loop,
            list(controller.parameters).index(clip.speed) if clip.speed else NONE,
            tracks,
            sorted(clip.events, key=lambda event: event[0]),
        )

    return words_of(
        (
            list(controller.parameters.items()),
            channels,
            [packed(clip) for clip in used],
            [(state[layer.start], [(state[a], state[b], *rest) for a, b, *rest in layer.rules]) for layer in layers],
        )
    )


def cook_controllers(path):
    """A file without controllers is read only where it is included."""
    own = re.findall(r"^controller\s+(\S+)", path.read_text(encoding="utf-8"), re.MULTILINE)
    source = Source()
    if own:
        source.read(path)
    return [
        Entry("controller", key, cache.text(compiled(source.controllers[key], source.clips), ".controller"))
        for key in own
    ]


def jobs():
    files = sources("*.anim")
    return (Job(source, cook_controllers, [Path(clips.__file__), *files]) for source in files)
