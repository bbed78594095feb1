"""Reads `*.texts` files. docs/texts.md describes their format."""
import re
from dataclasses import dataclass, field
from pathlib import Path
from typing import Optional

from .model import CookError

LANGUAGES = ("en", "uk", "fr", "pt", "es", "tr", "it")
EVERY_LANGUAGE = "all"
ACTION = "{action}"

HEADING = re.compile(r"pattern (?P<pattern>\w+)|(?P<action>action:)|(?P<keys>[\w-]+(?:, [\w-]+)*)(?: = (?P<uses>\w+))?")
PLACEHOLDER = re.compile(r"\{(?:\d+(?::[\w.]+)?|action)\}")


@dataclass
class Block:
    """A heading and the lines under it: a text with its keys, a pattern, or an action."""

    source: Path
    line: int
    keys: list = field(default_factory=list)
    pattern: Optional[str] = None  # The pattern that this block defines.
    uses: Optional[str] = None  # The pattern that its keys take their text from...
    action: Optional["Block"] = None  # ...and the action that fills it in.
    wordings: dict = field(default_factory=dict)

    def error(self, message):
        return CookError(self.source, self.line, message)

    def wording(self, language):
        """British English is American English unless it is given."""
        candidates = [language, "en", EVERY_LANGUAGE] if language == "uk" else [language, EVERY_LANGUAGE]
        for candidate in candidates:
            if candidate in self.wordings:
                return self.wordings[candidate]
        raise self.error(f"the '{language}' line is missing")


def placeholders(text):
    return set(PLACEHOLDER.findall(text.replace("{{", "")))


def add_wording(block, number, line):
    def refuse(message):
        raise CookError(block.source, number, message)

    language, _, text = line.strip().partition(" ")
    text = text.strip()
    if len(text) >= 2 and text[0] == text[-1] == '"':
        text = text[1:-1]
    elif not text:
        refuse("the text is empty")

    if block.uses:
        refuse("a key that uses a pattern has no lines of its own")
    if language not in (*LANGUAGES, EVERY_LANGUAGE):
        refuse(f"'{language}' is not one of {', '.join(LANGUAGES)} or {EVERY_LANGUAGE}")
    if language in block.wordings:
        refuse(f"'{language}' is given twice")
    if '"' in text:
        refuse("a text cannot hold a straight double quote; use “ and ”")
    if re.search("[{}]", PLACEHOLDER.sub("", text.replace("{{", "")).replace("}}", "")):
        refuse("a brace that is not part of a placeholder must be doubled")
    if ACTION in text and not block.pattern:
        refuse(f"only a pattern can hold {ACTION}")
    if any(placeholders(text) != placeholders(other) for other in block.wordings.values()):
        refuse("the placeholders differ from those of the lines above")
    block.wordings[language] = text


def read(source):
    """The blocks of a file, each complete in every language."""
    blocks = []
    action = None
    for number, line in enumerate(source.read_text(encoding="utf-8").split("\n"), 1):
        if not line.strip() or line.lstrip().startswith("#"):
            continue
        if line[0].isspace() and blocks:
            add_wording(blocks[-1], number, line)
            continue
        heading = HEADING.fullmatch(line.rstrip())
        if not heading:
            raise CookError(source, number, "expected a key, 'key = pattern', 'pattern name' or 'action:'")
        keys = heading["keys"].split(", ") if heading["keys"] else []
        blocks.append(Block(source, number, keys, heading["pattern"], heading["uses"], action))
        if heading["action"]:
            action = blocks[-1]

    for block in blocks:
        if not block.uses:
            for language in LANGUAGES:
                block.wording(language)
    return blocks
