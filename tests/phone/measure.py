"""Measures the page on a phone whose processor is four times slower. The last line printed is a JSON object of figures."""

import json
import re
import subprocess
import tempfile
from pathlib import Path

from phone import Phone
from play import create_a_character, log_in, reach_the_menu, read, rob_the_first_store, steal_a_car
from test_play import HERE, PROGRAMS

SLOWER = 4
MEGABYTE = 1e6
# With its smaller copies.
BYTES_PER_TEXEL = 4 * 4 / 3
PLACES = """GasStation ConvenienceStore JewelryStore Museum Heist CarDealership MotorcycleDealership GunStore ClothingStore
    Casino StreetRace ShootingRange Hospital Bank WeddingHall Port Warehouse Business Safehouse""".split()

# Notes how long the page is busy with each frame, and with anything between two that takes longer than a frame may.
WATCH = """
    globalThis.watched = {frames: [], tasks: []};
    const next = requestAnimationFrame;
    requestAnimationFrame = callback => next(time => {
        const start = performance.now();
        callback(time);
        const isBlack = !document.body.classList.contains("playing") || Boolean(_SeeBlack());
        watched.frames.push([start, performance.now() - start, isBlack]);
    });
    new PerformanceObserver(list => watched.tasks.push(...list.getEntries().map(task => [task.startTime, task.duration])))
        .observe({type: "longtask"});
"""


def memory(phone):
    """The megabytes that the page has to itself, and those of its pictures on the graphics card, which a phone shares."""
    private = 0
    for process in phone.page_processes():
        rollup = Path(f"/proc/{process}/smaps_rollup").read_text()
        private += sum(int(size) for size in re.findall(r"Private_\w+: +(\d+)", rollup)) * 1024
    texels = phone.run(
        "[...Pictures.all.values()].reduce((sum, {texture, width, height}) => texture ? sum + width * height : sum, 0)"
    )
    return private / MEGABYTE, texels * BYTES_PER_TEXEL / MEGABYTE


def loaded(phone):
    """The megabytes that have come over the network so far."""
    sizes = [
        event["params"]["encodedDataLength"] for event in phone.events if event["method"] == "Network.loadingFinished"
    ]
    return sum(sizes) / MEGABYTE


def worst_frame(phone):
    """In milliseconds, while there is something to see."""
    watched = phone.run("watched")
    black = [start for start, _, is_black in watched["frames"] if is_black]
    shown = [(length, start) for start, length, is_black in watched["frames"] if not is_black]
    # A task between two black frames is as unseen as they are.
    tasks = [
        (length, start) for start, length in watched["tasks"] if not any(abs(start - time) < length for time in black)
    ]
    for length, start in sorted(shown + tasks, reverse=True)[:8]:
        print(f"  {length:5.0f} ms at {start / 1000:.1f} s")
    return max(shown + tasks)[0]


def take_phone(folder, name, **options):
    phone = Phone(folder / name, HERE.parents[1] / f"build/shots/{name}.png", **options)
    phone.call("Page.addScriptToEvaluateOnNewDocument", source=WATCH)
    phone.call("Emulation.setCPUThrottlingRate", rate=SLOWER)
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
    with tempfile.TemporaryDirectory() as name:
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
            create_a_character(phone)
            phone.until_shown("TutorialBar")
            figures["first_street_mb"] = loaded(phone)
            rob_the_first_store(phone)
            phone.tap("Exit", "City/CarDealership")
            read(phone)
            steal_a_car(phone, "Buttons")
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
