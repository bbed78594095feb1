"""Texts: all `*.texts` files together make one table of `key,text` lines for each language."""
import re
from pathlib import Path

from .. import cache, textfile
from ..model import ROOT, CookError, Entry, Job, relative, sources

RESOURCES = {"en": "en-us", "uk": "en-uk", "fr": "fr", "pt": "pt", "es": "es", "tr": "tr", "it": "it"}
MESSAGE_KEYS = re.compile(r"inline constexpr [^;]*?\bMessageKey\b([^;]*);")
NO_BREAK_SPACE = "\u00a0"


def by_name(blocks, names, what):
    """Maps each of `names(block)` to its block. No name may occur twice."""
    result = {}
    for block in blocks:
        for name in names(block):
            if name in result:
                first = result[name]
                raise block.error(f"the {what} '{name}' is already at {relative(first.source)}:{first.line}")
            result[name] = block
    return result


def resolve(block, patterns, language):
    if not block.uses:
        return block.wording(language)
    if block.uses not in patterns:
        raise block.error(f"there is no pattern '{block.uses}'")
    text = patterns[block.uses].wording(language)
    if textfile.ACTION not in text:
        return text
    if not block.action:
        raise block.error(f"the pattern '{block.uses}' needs an 'action:' above this line")
    return text.replace(textfile.ACTION, block.action.wording(language))


def typeset(text, language):
    """French sets a space before some punctuation, and a line must not break there."""
    if language != "fr":
        return text
    return re.sub(r" (?=[?!:;»%])|(?<=«) ", NO_BREAK_SPACE, text)


def tables(files):
    """For each language, the text of every key."""
    blocks = [block for file in files for block in textfile.read(file)]
    patterns = by_name(blocks, lambda block: [block.pattern] if block.pattern else [], "pattern")
    texts = by_name(blocks, lambda block: block.keys, "key")
    return {
        language: {key: typeset(resolve(block, patterns, language), language) for key, block in texts.items()}
        for language in textfile.LANGUAGES
    }


def require_texts(header, table):
    """A popup without its text is dropped along with its action, so no MessageKey may lack one."""
    code = header.read_text(encoding="utf-8")
    for constant in MESSAGE_KEYS.finditer(code):
        for key in re.findall(r'"([^"]*)"', constant[1]):
            if key not in table:
                raise CookError(header, code.count("\n", 0, constant.start()) + 1, f"the key '{key}' has no text")


def headers():
    return sorted((ROOT / "src" / "strings").rglob("*.h"))


def cook_texts(_):
    cooked = tables(sources("*.texts"))
    for header in headers():
        require_texts(header, cooked["en"])
    entries = []
    for language, table in cooked.items():
        lines = "".join(f"{key},{text}\n" for key, text in table.items())
        entries.append(Entry("texts", f"Localization/{RESOURCES[language]}", cache.text(lines, ".txt")))
    # Each key is in the index too, so that templates can be checked against it.
    return entries + [Entry("message", key, entries[0].file) for key in cooked["en"]]


def jobs():
    files = sources("*.texts")
    if files:
        yield Job(files[0], cook_texts, [*files, *headers(), Path(textfile.__file__)])
