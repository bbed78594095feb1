addToLibrary({
    // The canvas, and what is done to it.
    $Screen: {
        // The art is drawn for 1080 lines. More would cost time and show nothing, as would more than 720 in a hand.
        MOST_LINES: 1080,
        MOST_LINES_IN_HAND: 720,
        // In CSS pixels. A hand that clicks is never quite still.
        MOUSE_JITTER: 6,
        // In the order of `ETouchPhase`.
        BEGAN: 0,
        MOVED: 1,
        ENDED: 3,

        // The browser's names for the fingers that are down, by our numbers for them.
        fingers: [],
        // Where the picture was at the last press. To press a button beside a field closes the keyboard, and the picture
        // moves back under the finger.
        area: null,

        size: () => {
            const {clientWidth, clientHeight} = Module["canvas"];
            const mostLines = isHandheld ? Screen.MOST_LINES_IN_HAND : Screen.MOST_LINES;
            const scale = Math.min(devicePixelRatio, mostLines / clientHeight);
            return [clientWidth, clientHeight].map(side => Math.max(Math.round(side * scale), 1));
        },

        report: (finger, phase, event) => {
            const {left, top, width, height} = Screen.area;
            _OnFinger(finger, phase, (event.clientX - left) / width, (event.clientY - top) / height);
        },

        press: (event) => {
            if (event.button !== 0) return;
            const free = Screen.fingers.indexOf(undefined);
            const finger = free < 0 ? Screen.fingers.length : free;
            Screen.fingers[finger] = event.pointerId;
            Screen.anchor = event.pointerType === "mouse" ? event : null;
            Screen.area = Module["canvas"].getBoundingClientRect();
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

        // Only here does a browser open a phone's keyboard, another page or the full screen, or ask for a permission. So the
        // game answers the touch at once.
        answer: (event) => {
            // Or the browser would click as well, and take the keyboard away.
            if (event.type === "touchend") event.preventDefault();
            const {field} = TextElement;
            _OnTouched();
            TextElement.refocus(field);
        },
    },
    $Screen__deps: ["$TextElement"],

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
        canvas.addEventListener("touchend", Screen.answer);
        canvas.addEventListener("click", Screen.answer);
        // The field that is typed into keeps the keyboard.
        canvas.addEventListener("mousedown", event => event.preventDefault());
        canvas.addEventListener("contextmenu", event => event.preventDefault());
        canvas.addEventListener("wheel", event => _OnWheel(-event.deltaY / 100), {passive: true});
        canvas.addEventListener("webglcontextlost", event => {
            // Which asks for it back.
            event.preventDefault();
            Pictures.forgetAll();
            _OnGraphics(false);
        });
        canvas.addEventListener("webglcontextrestored", () => _OnGraphics(true));
        document.addEventListener("visibilitychange", () => _OnSeen(!document.hidden));
        Keys.listen();
        Motion.listen();
        Phone.listen();
    },
    ScreenListen__deps: ["$Screen", "$Keys", "$Motion", "$Phone", "$Pictures"],

    ScreenShow: () => document.body.classList.add("playing"),

    // A page may not always close itself. It then waits to be touched, and starts anew.
    ScreenClose: () => {
        close();
        document.body.classList.remove("playing");
        addEventListener("pointerup", () => location.reload());
    },
});
