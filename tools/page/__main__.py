"""Writes the folder that the server shows to browsers.

The page itself and a few files that others know by name lie at its top. All else is in `files/`, under names that change
with their content, so that a browser may keep it for good. Beside what gets smaller by it lie compressed copies.
"""
import argparse
import gzip
import json
import math
import shutil
import subprocess
from concurrent.futures import ThreadPoolExecutor
from pathlib import Path

from PIL import Image

from cook import cache

SHELL = Path(__file__).parents[2] / "src" / "apps" / "browser"
# Of a hundred. Flat drawings show no difference from here up.
PICTURE_QUALITY = 85
# Larger ones also come reduced, for phones. The game expects the same of both on a screen of up to 720 lines.
LARGE_PICTURE_PIXELS = 512 * 512
REDUCED = 2 / 3
# What is fetched when it is first needed. The rest comes with the start.
FETCHED_LATER = ("sprite", "sound", "texts")
FEATURES = ("launch", "account", "ui", "avatar", "homes", "map", "crime", "driving", "charmenu", "shops", "computer")
FIRST_TEXTS = "Localization/en-uk"


def convert(source, target, share):
    with Image.open(source) as image:
        image = image.convert("RGBA" if "A" in image.getbands() or "transparency" in image.info else "RGB")
        if share < 1:
            image = image.resize([math.ceil(side * share) for side in image.size], Image.Resampling.BOX)
        image.save(target, "webp", quality=PICTURE_QUALITY, method=4)


def picture(source):
    """A picture as browsers like it, which takes a sixth of the room, and the same for phones if it is a large one."""
    with Image.open(source) as image:
        shares = (1, REDUCED) if image.width * image.height > LARGE_PICTURE_PIXELS else (1,)
    recipe = f"webp {PICTURE_QUALITY} {source.name}"
    return [
        cache.path(cache.file(recipe + f" {share}" * (share < 1), ".webp", lambda path: convert(source, path, share)))
        for share in shares
    ]


def brotli(data, target):
    target.write_bytes(subprocess.run(["brotli", "--best", "--stdout"], input=data, stdout=-1, check=True).stdout)


def compressed(data):
    """The data's compressed copies, by suffix. Browsers take brotli only over a secure connection."""
    recipe = cache.digest(data)
    return {
        ".br": cache.path(cache.file(f"brotli {recipe}", ".br", lambda target: brotli(data, target))),
        ".gz": cache.path(
            cache.file(f"gzip {recipe}", ".gz", lambda target: target.write_bytes(gzip.compress(data, mtime=0)))
        ),
    }


class Site:
    """The folder as it should be. What is there already and still wanted is left alone."""

    def __init__(self, folder):
        self.folder = folder
        self.wanted = set()
        (folder / "files").mkdir(parents=True, exist_ok=True)

    def add(self, name, data, compress=True):
        self.put(name, lambda target: target.write_bytes(data))
        for suffix, path in (compressed(data) if compress else {}).items():
            self.put(name + suffix, lambda target, path=path: shutil.copyfile(path, target))

    def add_lasting(self, name, data, compress=True):
        """Returns the name that it gets."""
        stem, suffix = Path(name).stem, Path(name).suffix
        lasting = f"files/{stem}.{cache.digest(data)[:12]}{suffix}"
        self.add(lasting, data, compress)
        return lasting

    def put(self, name, write):
        self.wanted.add(name)
        target = self.folder / name
        if name.startswith("files/") and target.exists():
            return
        # Under another name at first: a browser may ask at any time.
        unfinished = target.with_name("unfinished")
        write(unfinished)
        unfinished.replace(target)

    def sweep(self):
        for path in self.folder.rglob("*"):
            if path.is_file() and str(path.relative_to(self.folder)) not in self.wanted:
                path.unlink()


def fetched_ahead(lines):
    """What to fetch while there is nothing else to do, in the order in which a new player comes to it."""

    def turn(line):
        feature = line[3].split("/")[1]
        return FEATURES.index(feature) if feature in FEATURES else len(FEATURES)

    wanted = [line for line in lines if line[0] == "sprite" or (line[0] == "sound" and line[3].endswith(".sound.py"))]
    return dict.fromkeys(line[2] for line in sorted(wanted, key=turn))


def add_content(site, content):
    """Returns the file with which the game starts: a line of names and sizes, and then the contents."""
    lines = [line.split("\t") for line in (content / "index.tsv").read_text(encoding="utf-8").splitlines()]
    pictures = sorted({content / file for kind, _, file, *_ in lines if kind == "sprite"})
    with ThreadPoolExecutor() as pool:
        converted = dict(zip(pictures, pool.map(picture, pictures)))

    start, names = {}, {}
    for line in lines:
        kind, key, file = line[:3]
        path, *reduced = converted.get(content / file, [content / file])
        if file not in names:
            data = path.read_bytes()
            if kind in FETCHED_LATER and key != FIRST_TEXTS:
                stem = file.split(".")[0][:8] + ("-large" if reduced else "")
                names[file] = site.add_lasting(stem + path.suffix, data, kind == "texts")
                for small in reduced:
                    site.add(names[file].replace("-large.", "-small."), small.read_bytes(), compress=False)
            else:
                names[file] = "files/" + file
                start[file] = data
        line[2] = names[file].removeprefix("files/")
    start["ahead"] = "\n".join(fetched_ahead(lines)).encode()
    start["index.tsv"] = "".join("\t".join(line) + "\n" for line in lines).encode()
    sizes = json.dumps([(name, len(data)) for name, data in start.items()], separators=(",", ":"))
    return sizes.encode() + b"\n" + b"".join(start.values())


def main():
    parser = argparse.ArgumentParser(prog="page", description=__doc__)
    parser.add_argument("--content", type=Path, required=True, help="the cooked content")
    parser.add_argument("--program", type=Path, required=True, help="the folder with brackenfold.js and .wasm")
    parser.add_argument("--icons", type=Path, nargs="+", required=True)
    parser.add_argument("--out", type=Path, required=True)
    options = parser.parse_args()

    site = Site(options.out)
    names = {"start.pack": site.add_lasting("start.pack", add_content(site, options.content))}
    program = [options.program / name for name in ("brackenfold.js", "brackenfold.wasm")]
    for path in (*program, SHELL / "page.css", SHELL / "fetcher.js"):
        names[path.name] = site.add_lasting(path.name, path.read_bytes())

    page = (SHELL / "index.html").read_text(encoding="utf-8")
    for name, lasting in names.items():
        page = page.replace("{" + name + "}", lasting)
    site.add("index.html", page.encode())
    for name in ("app.webmanifest", "worker.js"):
        site.add(name, (SHELL / name).read_bytes())
    for icon in options.icons:
        site.add(icon.name, icon.read_bytes(), compress=False)
    site.sweep()


if __name__ == "__main__":
    main()
