"""A phone on which the page is played by touch: Chromium at that size, worked through its DevTools."""

import base64
import contextlib
import json
import os
import subprocess
import time

# In CSS pixels, and how many of its own pixels the screen has for each.
SIZE = (844, 390)
DENSITY = 1
# In seconds. Nothing waits this long unless the test is about to fail.
PATIENCE = 240
SECONDS_BETWEEN_LOOKS = 0.05
SECONDS_BETWEEN_TRIES = 5
# A panel is let slide to its place, but a button that never stands still is tapped after so many looks.
MOST_LOOKS = 40
# In heights. Beside it the screen stays black.
WIDTH_OF_PICTURE = 16 / 9
# In CSS pixels.
STILL = 1
LONGEST_SWIPE = 200
SWIPE_MOVES = 8
# In metres a second, a second.
EARTH = 9.8

CHROMIUM = """chromium --headless=new --remote-debugging-pipe --no-sandbox --no-first-run --mute-audio
    --disable-quic --disable-sync --disable-background-networking --disable-component-update
    --use-gl=angle --use-angle=swiftshader --enable-unsafe-swiftshader --ignore-gpu-blocklist""".split()


class Phone:
    """After a wait in vain, `evidence` is a picture of its screen."""

    def __init__(self, profile, evidence, size=SIZE, density=DENSITY):
        self.size = size
        self.evidence = evidence
        self.events = []
        self.fingers = []
        self.tapped = None
        self.count = 0
        self.unread = b""
        orders, self.orders = os.pipe()
        self.answers, answers = os.pipe()
        # It reads from descriptor 3 and writes to 4.
        redirect = ["bash", "-c", f'exec "$@" 3<&{orders} 4>&{answers}', "phone"]
        self.process = subprocess.Popen(
            [*redirect, *CHROMIUM, f"--user-data-dir={profile}", "about:blank"],
            pass_fds=(orders, answers),
            stderr=subprocess.DEVNULL,
        )
        os.close(orders)
        os.close(answers)

        self.session = None
        page = self._until(self._find_page, "a page")
        self.session = self.call("Target.attachToTarget", targetId=page, flatten=True)["sessionId"]
        for domain in ("Page", "Runtime"):
            self.call(domain + ".enable")
        self.call("Network.enable", maxTotalBufferSize=0)
        screen = dict(width=size[0], height=size[1], deviceScaleFactor=density, mobile=True)
        self.call("Emulation.setDeviceMetricsOverride", **screen)
        self.call("Emulation.setTouchEmulationEnabled", enabled=True, maxTouchPoints=5)

    def __enter__(self):
        return self

    def __exit__(self, *_):
        with contextlib.suppress(RuntimeError):
            self.call("Browser.close")
        self.process.terminate()
        self.process.wait()
        os.close(self.orders)
        os.close(self.answers)

    def call(self, method, **parameters):
        self.count += 1
        order = {"id": self.count, "method": method, "params": parameters}
        if self.session:
            order["sessionId"] = self.session
        os.write(self.orders, json.dumps(order).encode() + b"\0")
        while (answer := self._read()).get("id") != self.count:
            self.events.append(answer)
        if "error" in answer:
            raise RuntimeError(f"{method}: {answer['error']['message']}")
        return answer["result"]

    def call_browser(self, method, **parameters):
        session, self.session = self.session, None
        answer = self.call(method, **parameters)
        self.session = session
        return answer

    def page_processes(self):
        """The numbers of the processes that run pages, some of which are the browser's own."""
        processes = self.call_browser("SystemInfo.getProcessInfo")["processInfo"]
        return [process["id"] for process in processes if process["type"] == "renderer"]

    def trace(self, *categories):
        """Notes what the browser does from now on."""
        config = {"includedCategories": categories, "excludedCategories": ["*"], "traceBufferSizeInKb": 1 << 20}
        self.call_browser("Tracing.start", traceConfig=config)

    def traced(self):
        """Ends the trace and returns its events."""
        self.call_browser("Tracing.end")
        while all(event["method"] != "Tracing.tracingComplete" for event in self.events):
            self.events.append(self._read())
        parts = [event["params"]["value"] for event in self.events if event["method"] == "Tracing.dataCollected"]
        self.events = [event for event in self.events if not event["method"].startswith("Tracing.")]
        return [event for part in parts for event in part]

    def run(self, script):
        """The value of some JavaScript."""
        answer = self.call("Runtime.evaluate", expression=script, awaitPromise=True, returnByValue=True)
        if "exceptionDetails" in answer:
            raise RuntimeError(f"{script}: {answer['result']['description']}")
        return answer["result"].get("value")

    def shoot(self, file):
        file.parent.mkdir(parents=True, exist_ok=True)
        file.write_bytes(base64.b64decode(self.call("Page.captureScreenshot")["data"]))

    def open(self, address):
        self._load("Page.navigate", url=address)

    def reload(self):
        self._load("Page.reload")

    def complaints(self):
        """What the page has written to the browser's console as an error or a warning."""
        found = []
        for event in self.events:
            if event["method"] == "Runtime.exceptionThrown":
                found.append(event["params"]["exceptionDetails"]["exception"]["description"])
            if event["method"] == "Runtime.consoleAPICalled" and event["params"]["type"] in ("error", "warning"):
                found += [str(argument.get("value")) for argument in event["params"]["args"]]
        return found

    # What the player sees.

    def shows(self, path):
        return bool(self._see("Object", path))

    def reads(self, words, times=1):
        return self._see("Texts").count(words) >= times

    def reaches(self, path):
        """Where a finger would reach it just now, if one would."""
        x, y, is_reached = self._find(path)
        return is_reached and (x, y)

    def drive(self):
        """How far to the left the player drives, and how fast."""
        return [float(number) for number in self._see("Drive").split()]

    def until(self, condition, what):
        """Returns the first answer that is true. A touch that came while its button was still inert is made again."""
        due = time.monotonic() + SECONDS_BETWEEN_TRIES

        def look():
            nonlocal due
            answer = condition()
            if not answer and self.tapped and time.monotonic() > due:
                if point := self.reaches(self.tapped):
                    self.tap_at(point)
                due = time.monotonic() + SECONDS_BETWEEN_TRIES
            return answer

        try:
            return self._until(look, what)
        except AssertionError as fault:
            self.shoot(self.evidence)
            raise AssertionError(f"{fault}; {self._see('Texts')}; {self.complaints()}; see {self.evidence}") from None

    def until_shown(self, path):
        self.until(lambda: self.shows(path), path)

    def until_read(self, words, times=1):
        self.until(lambda: self.reads(words, times), f'"{words}"')

    # What the player does.

    def touch(self, *points):
        """The fingers that are now on the screen. The last to have come are the first to go."""
        fingers = [{"x": x, "y": y, "id": finger} for finger, (x, y) in enumerate(points)]
        lifted = self.fingers[len(fingers) :]
        kind = "touchEnd" if lifted else "touchMove" if len(fingers) == len(self.fingers) else "touchStart"
        self.fingers = fingers
        self.call("Input.dispatchTouchEvent", type=kind, touchPoints=lifted or fingers)

    def middle(self):
        return self.size[0] / 2, self.size[1] / 2

    def tap_at(self, point):
        self.touch(point)
        self.touch()

    def tap(self, *paths):
        """One after the other, as soon as a finger can reach it and it stands still."""
        for path in paths:
            self.tap_at(self.until(self._watch(path), f"a way to tap {path}"))
            self.tapped = path

    def swipe(self, right, down):
        x, y = (min(max(way, -LONGEST_SWIPE), LONGEST_SWIPE) for way in (right, down))
        middle = self.middle()
        start = (middle[0] - x / 2, middle[1] - y / 2)
        for move in range(SWIPE_MOVES + 1):
            self.touch((start[0] + x * move / SWIPE_MOVES, start[1] + y * move / SWIPE_MOVES))
        self.touch()

    def type(self, path, text):
        self.tap(path)
        self.until(lambda: self.run("document.activeElement.matches('input')"), "the keyboard")
        self.call("Input.insertText", text=text)

    def put_away(self, is_away=True):
        """By another page in front of it, which also ends the full screen."""
        if is_away:
            self.front = self.call_browser("Target.createTarget", url="about:blank")["targetId"]
        else:
            self.call_browser("Target.closeTarget", targetId=self.front)
            self.call("Page.bringToFront")

    def tilt(self, x):
        """Turns it like a wheel, to the left by a positive x. It then stays so."""
        self.run(
            f"""dispatchEvent(new DeviceMotionEvent("devicemotion",
            {{accelerationIncludingGravity: {{x: {x}, y: {EARTH}, z: 0}}}}))"""
        )

    def _watch(self, path):
        """For `until`: gives the point once it has settled. What lies beyond the edge of the map or a list is drawn in."""
        last, looks = None, 0

        def look():
            nonlocal last, looks
            x, y, is_reached = self._find(path)
            if not is_reached:
                looks = 0
                right, down = (self.size[0] / 2 - x, self.size[1] / 2 - y)
                if abs(right) > self.size[1] * WIDTH_OF_PICTURE / 2 or abs(down) > self.size[1] / 2:
                    self.swipe(right, down)
                return None
            before, last = last, (x, y)
            looks += 1
            is_still = looks > 1 and max(abs(x - before[0]), abs(y - before[1])) < STILL
            return last if is_still or looks > MOST_LOOKS else None

        return look

    def _find(self, path):
        """In CSS pixels, and whether a finger would reach it there."""
        answer, (left, top, width, height) = self._ask("Target", path)
        x, y, is_reached = (float(number) for number in answer.split() or (0.5, 0.5, 0))
        return left + x * width, top + y * height, bool(is_reached)

    def _see(self, what, path=""):
        return self._ask(what, path)[0]

    def _ask(self, what, path):
        """The game's answer as of a new frame, if it has begun, and where its picture is: the keyboard pushes that up."""
        return self.run(
            f"""(async () => {{
            await new Promise(requestAnimationFrame);
            if (!document.body.classList.contains("playing")) return ["", [0, 0, 0, 0]];
            const path = stringToNewUTF8({json.dumps(path)});
            const answer = {"Boolean" if what == "Object" else "UTF8ToString"}(_See{what}(path));
            _free(path);
            const {{left, top, width, height}} = Module.canvas.getBoundingClientRect();
            return [answer, [left, top, width, height]];
        }})()"""
        )

    def _until(self, condition, what):
        deadline = time.monotonic() + PATIENCE
        while not (answer := condition()):
            if time.monotonic() > deadline:
                raise AssertionError(f"waited in vain for {what}")
            time.sleep(SECONDS_BETWEEN_LOOKS)
        return answer

    def _load(self, method, **parameters):
        self.tapped = None
        past = len(self.events)
        self.call(method, **parameters)
        while all(event["method"] != "Page.loadEventFired" for event in self.events[past:]):
            self.events.append(self._read())

    def _find_page(self):
        targets = self.call("Target.getTargets")["targetInfos"]
        return next((target["targetId"] for target in targets if target["type"] == "page"), None)

    def _read(self):
        while b"\0" not in self.unread:
            piece = os.read(self.answers, 1 << 20)
            if not piece:
                raise RuntimeError("the browser has crashed")
            self.unread += piece
        message, _, self.unread = self.unread.partition(b"\0")
        return json.loads(message)
