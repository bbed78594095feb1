addToLibrary({
    // What makes a page at home on a phone: it fills the screen, sideways, keeps it lit, and knows the gesture for "back".
    $Phone: {
        // In milliseconds.
        SECOND_THOUGHTS: 300,

        listen: () => {
            for (const event of ["touchend", "click"]) addEventListener(event, Phone.settle);
            addEventListener("popstate", Phone.goBack);
            // The first "back" only leaves the full screen, and is not told otherwise. So does putting the phone away, of
            // which a browser may tell only once the page is back in sight.
            document.addEventListener("visibilitychange", () => Phone.wasPutAway = true);
            document.addEventListener("fullscreenchange", () => setTimeout(() => {
                if (!document.fullscreenElement && !Phone.wasPutAway) Phone.close();
            }, Phone.SECOND_THOUGHTS));
        },

        // While a touch is being handled. Each browser refuses some of it.
        settle: () => {
            if (Keys.areHere) return;
            Phone.wasPutAway = false;
            Phone.guard();
            Phone.fill().catch(() => {});
            Phone.stayAwake().catch(() => {});
        },

        fill: async () => {
            if (document.fullscreenElement || matchMedia("(display-mode: fullscreen)").matches) return;
            await document.documentElement.requestFullscreen({navigationUI: "hide"});
            await screen.orientation.lock("landscape");
        },

        // The browser lets go of it whenever the page is out of sight.
        stayAwake: async () => {
            if (!Phone.wakeLock || Phone.wakeLock.released) Phone.wakeLock = await navigator.wakeLock.request("screen");
        },

        // A page to come back from, in place of the one before the game.
        guard: () => {
            if (history.state !== "playing") history.pushState("playing", "");
        },

        goBack: () => {
            Phone.guard();
            Phone.close();
        },

        close: () => {
            for (const isDown of [true, false]) Keys.say(_OnKey, "Escape", isDown);
        },
    },
    $Phone__deps: ["$Keys"],
});
