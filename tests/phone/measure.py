"""Measures the page on a phone. The last line printed is a JSON object of figures.

Here the processor plays the graphics card, and others may be at work. So a frame's time is what the page's own thread computes
in it, without its waits, times what a phone's processor is slower.
"""

import json
import re
import subprocess
import tempfile
from bisect import bisect
from pathlib import Path

from phone import Phone
from play import create_a_character, log_in, reach_the_menu, read, rob_the_first_store, steal_a_car
from test_play import BUILD, HERE, PROGRAMS

SLOWER = 4
FILES = BUILD / "page/site/files"
MEGABYTE = 1e6
TASK = "ThreadControllerImpl::RunTask"
BYTES_PER_TEXEL = 4
# What the smaller copies of a picture add to it.
MIPMAPS = 1 / 3
PLACES = """GasStation ConvenienceStore JewelryStore Museum Heist CarDealership MotorcycleDealership GunStore ClothingStore
    Casino StreetRace ShootingRange Hospital Bank WeddingHall Port Warehouse Business Safehouse""".split()

# Notes which frames are black, and what is on the graphics card.
WATCH = """
    const next = requestAnimationFrame;
    requestAnimationFrame = callback => next(time => {
        callback(time);
        const isBlack = !document.body.classList.contains("playing") || Boolean(_SeeBlack());
        performance.mark(isBlack ? "black" : "shown");
        // The trace has it now. Here they would pile up.
        performance.clearMarks();
    });
    const textures = new Set();
    const before = (name, note) => {
        const call = WebGL2RenderingContext.prototype[name];
        WebGL2RenderingContext.prototype[name] = function (...values) {
            note(this.getParameter(this.TEXTURE_BINDING_2D), ...values);
            call.apply(this, values);
        };
    };
    const hold = (texture, target, levels, format, width, height) =>
        textures.add(Object.assign(texture, {texels: width * height, hasMipmaps: levels > 1}));
    before("texImage2D", hold);
    before("texStorage2D", hold);
    before("generateMipmap", texture => { texture.hasMipmaps = true; });
    before("deleteTexture", (_, texture) => textures.delete(texture));
"""


def memory(phone):
    """The megabytes that the page has to itself, and those of its pictures on the graphics card, which a phone shares."""
    rollups = [Path(f"/proc/{process}/smaps_rollup").read_text() for process in phone.page_processes()]
    # The browser's own are far smaller.
    private = max(sum(int(size) for size in re.findall(r"Private_\w+: +(\d+)", rollup)) for rollup in rollups) * 1024
    texels = phone.run(
        f"[...textures].reduce((sum, {{texels, hasMipmaps}}) => sum + texels * (hasMipmaps ? {1 + MIPMAPS} : 1), 0)"
    )
    return private / MEGABYTE, texels * BYTES_PER_TEXEL / MEGABYTE


def loaded(phone):
    """The megabytes of files that have come so far, as compressed as phones get them."""
    names = phone.run(
        "caches.open('files').then(kept => kept.keys()).then(all => all.map(({url}) => url.split('/').pop()))"
    )
    return sum(min(path.stat().st_size for path in FILES.glob(name + "*")) for name in names) / MEGABYTE


def worst_frame(phone):
    """In milliseconds, while there is something to see."""
    events = phone.traced()
    marks = sorted(
        (event["ts"], event["name"], event["tid"]) for event in events if event["name"] in ("black", "shown")
    )
    times = [time for time, *_ in marks]

    def is_seen(task):
        """What stands still meanwhile is the frame before. The page's loading sign never does: the browser moves it."""
        return marks[bisect(times, task["ts"]) - 1][1] == "shown"

    thread = marks[0][2]
    # The last may not have ended.
    tasks = [event for event in events if event["name"] == TASK and event["tid"] == thread and "dur" in event]
    start = sum(task["tdur"] for task in tasks if task["ts"] < next(time for time, name, _ in marks if name == "shown"))
    print(f"  {start / 1e6 * SLOWER:.1f} s of work until the game shows itself")
    worst = sorted((task for task in tasks if task["ts"] > times[0] and is_seen(task)), key=lambda task: -task["tdur"])[
        :8
    ]
    for task in worst:
        print(f"  {task['tdur'] / 1000 * SLOWER:5.0f} ms at {(task['ts'] - times[0]) / 1e6:.1f} s")
    return worst[0]["tdur"] / 1000 * SLOWER


def take_phone(folder, name, **options):
    phone = Phone(folder / name, HERE.parents[1] / f"build/shots/{name}.png", **options)
    phone.call("Page.addScriptToEvaluateOnNewDocument", source=WATCH)
    phone.trace("toplevel", "blink.user_timing")
    return phone


def tour(phone):
    """To every place in the city, by way of the map. Returns the most memory that was in use at one."""
    most = 0
    for place in PLACES:
        phone.tap("Exit", "City/" + place)
        phone.until(lambda: not phone.shows("City") and phone.reaches("Exit"), place)
        page, pictures = memory(phone)
        print(f"{place}: {page:.0f} MB and {pictures:.0f} MB of pictures", flush=True)
        most = max(most, page + pictures)
    return most


def main():
    figures = {}
    with tempfile.TemporaryDirectory(ignore_cleanup_errors=True) as name:
        folder = Path(name)
        subprocess.run([PROGRAMS / "brackenfold-playtest", "--data-dir", folder, HERE / "city.play"], check=True)
        options = ["--listen", "127.0.0.1:0", "--data-dir", folder, "--trust", "127.0.0.1"]
        server = subprocess.Popen([PROGRAMS / "brackenfold-server", *options], stdout=subprocess.PIPE, text=True)
        address = server.stdout.readline().split()[-1]

        with take_phone(folder, "new-player") as phone:
            # Nothing is fetched ahead, so what comes is what is needed.
            phone.call("Emulation.setDataSaverOverride", dataSaverEnabled=True)
            phone.open(address)
            reach_the_menu(phone)
            figures["menu_mb"] = loaded(phone)
            create_a_character(phone, "Newcomer")
            phone.until_shown("TutorialBar")
            figures["first_street_mb"] = loaded(phone)
            rob_the_first_store(phone)
            phone.tap("Exit", "City/CarDealership")
            read(phone)
            steal_a_car(phone, "Buttons")
            figures["drive_memory_mb"] = sum(memory(phone))
            figures["new_player_worst_frame_ms"] = worst_frame(phone)

        with take_phone(folder, "veteran") as phone:
            phone.open(address)
            reach_the_menu(phone)
            log_in(phone)
            figures["most_memory_mb"] = tour(phone)
            figures["tour_worst_frame_ms"] = worst_frame(phone)
        server.terminate()
    print(json.dumps({name: round(figure, 1) for name, figure in figures.items()}))


if __name__ == "__main__":
    main()
