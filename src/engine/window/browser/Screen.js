addToLibrary({
    // The canvas, and what is done to it.
    $Screen: {
        // The art is drawn for 1080 lines. Phones have more, which would cost time and show nothing.
        MOST_LINES: 1080,
        // In CSS pixels. A hand that clicks is never quite still.
        MOUSE_JITTER: 6,
        KEY_NAMES: {" ": "Space", Enter: "Return", ArrowLeft: "Left", ArrowRight: "Right", ArrowUp: "Up", ArrowDown: "Down"},
        // In the order of `ETouchPhase`.
        BEGAN: 0,
        MOVED: 1,
        ENDED: 3,

        // The browser's names for the fingers that are down, by our numbers for them.
        fingers: [],

        size: () => {
            const {clientWidth, clientHeight} = Module["canvas"];
            const scale = Math.min(devicePixelRatio, Screen.MOST_LINES / clientHeight);
            return [clientWidth, clientHeight].map(side => Math.max(Math.round(side * scale), 1));
        },

        report: (finger, phase, event) => {
            const {clientWidth, clientHeight} = Module["canvas"];
            _OnFinger(finger, phase, event.clientX / clientWidth, event.clientY / clientHeight);
        },

        press: (event) => {
            if (event.button !== 0) return;
            const free = Screen.fingers.indexOf(undefined);
            const finger = free < 0 ? Screen.fingers.length : free;
            Screen.fingers[finger] = event.pointerId;
            Screen.anchor = event.pointerType === "mouse" ? event : null;
            Module["canvas"].setPointerCapture(event.pointerId);
            Screen.report(finger, Screen.BEGAN, event);
        },

        move: (event) => {
            const finger = Screen.fingers.indexOf(event.pointerId);
            if (finger < 0) return;
            const {anchor} = Screen;
            if (anchor?.pointerId === event.pointerId) {
                if (Math.hypot(event.clientX - anchor.clientX, event.clientY - anchor.clientY) <= Screen.MOUSE_JITTER) return;
                Screen.anchor = null;
            }
            Screen.report(finger, Screen.MOVED, event);
        },

        release: (event) => {
            const finger = Screen.fingers.indexOf(event.pointerId);
            if (finger < 0) return;
            Screen.fingers[finger] = undefined;
            Screen.report(finger, Screen.ENDED, Screen.anchor?.pointerId === event.pointerId ? Screen.anchor : event);
        },

        say: (listener, text, ...more) => {
            const copy = stringToNewUTF8(text);
            listener(copy, ...more);
            _free(copy);
        },

        key: (event) => {
            const {key} = event;
            const isDown = event.type === "keydown";
            if (event.ctrlKey || event.metaKey || event.altKey) return;
            // The browser would leave the canvas, scroll or go back.
            if (["Tab", " ", "Backspace"].includes(key)) event.preventDefault();
            Screen.say(_OnKey, Screen.KEY_NAMES[key] ?? (key.length === 1 ? key.toUpperCase() : key), isDown);
            if (isDown && key.length === 1) Screen.say(_OnText, key);
        },
    },
    $Screen__deps: ["$stringToNewUTF8", "free"],

    ScreenWidth: () => {
        const {canvas} = Module;
        const [width, height] = Screen.size();
        if (canvas.width !== width || canvas.height !== height) [canvas.width, canvas.height] = [width, height];
        return width;
    },
    ScreenWidth__deps: ["$Screen"],
    ScreenHeight: () => Screen.size()[1],
    ScreenHeight__deps: ["$Screen"],

    ScreenListen: () => {
        const {canvas} = Module;
        canvas.addEventListener("pointerdown", Screen.press);
        canvas.addEventListener("pointermove", Screen.move);
        canvas.addEventListener("pointerup", Screen.release);
        canvas.addEventListener("pointercancel", Screen.release);
        canvas.addEventListener("contextmenu", event => event.preventDefault());
        canvas.addEventListener("wheel", event => _OnWheel(-event.deltaY / 100), {passive: true});
        addEventListener("keydown", Screen.key);
        addEventListener("keyup", Screen.key);
        addEventListener("paste", event => Screen.say(_OnText, event.clipboardData.getData("text")));
        document.addEventListener("visibilitychange", () => _OnSeen(!document.hidden));
        document.body.classList.add("playing");
    },
    ScreenListen__deps: ["$Screen"],

    // A page may not always close itself. It then waits to be touched, and starts anew.
    ScreenClose: () => {
        close();
        document.body.classList.remove("playing");
        addEventListener("pointerup", () => location.reload());
    },
});
