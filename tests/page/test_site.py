"""The layout of the web page's folder."""
import gzip
import json
import tempfile
import unittest
from pathlib import Path

from PIL import Image

from page.__main__ import Site, add_content


class SiteTest(unittest.TestCase):
    def setUp(self):
        self.folder = Path(self.enterContext(tempfile.TemporaryDirectory()))

    def test_names_follow_the_content_and_what_is_no_longer_wanted_goes(self):
        before = Site(self.folder)
        old = before.add_lasting("a.css", b"old")
        before.sweep()
        after = Site(self.folder)
        new = after.add_lasting("a.css", b"new")
        after.sweep()
        self.assertNotEqual(old, new)
        self.assertEqual({path.suffix for path in (self.folder / "files").iterdir()}, {".css", ".br", ".gz"})
        self.assertEqual(gzip.decompress((self.folder / f"{new}.gz").read_bytes()), b"new")

    def test_pictures_come_later_and_the_rest_at_the_start(self):
        content = self.folder / "content"
        content.mkdir()
        Image.new("RGBA", (6, 4), (255, 0, 0, 128)).save(content / "1.png")
        (content / "2.xml").write_text("<Template/>")
        (content / "index.tsv").write_text(
            "sprite\tRed\t1.png\tassets/ui/art/a.art.py\tppu=100\ntemplate\tBox\t2.xml\tassets/ui/templates/b.xml\n"
        )
        sizes, _, rest = add_content(Site(self.folder / "site"), content).partition(b"\n")
        files = {}
        for name, size in json.loads(sizes):
            files[name], rest = rest[:size], rest[size:]

        self.assertEqual(files["2.xml"], b"<Template/>")
        (picture,) = (self.folder / "site/files").iterdir()
        self.assertIn(f"sprite\tRed\t{picture.name}\t".encode(), files["index.tsv"])
        with Image.open(picture) as image:
            self.assertEqual((image.format, image.size, image.getpixel((0, 0))[3]), ("WEBP", (6, 4), 128))

    def test_a_large_picture_is_there_for_phones_too(self):
        (self.folder / "index.tsv").write_text("sprite\tSky\tsky.png\tassets/ui/art/a.art.py\n")
        Image.new("RGB", (1500, 900)).save(self.folder / "sky.png")
        add_content(Site(self.folder / "site"), self.folder)
        large, small = sorted((self.folder / "site/files").iterdir())
        self.assertEqual(small.name, large.name.replace("-large.", "-small."))
        with Image.open(large) as whole, Image.open(small) as reduced:
            self.assertEqual((whole.size, reduced.size), ((1500, 900), (1000, 600)))


if __name__ == "__main__":
    unittest.main()
