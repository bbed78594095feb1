addToLibrary({
    // How the device is held, and how it is shaken.
    $Motion: {
        GRAVITY: 9.81,
        isHere: false,
        pull: [0, -1, 0],

        listen: () => {
            // Only Apple's phones ask the player for it, and only they tell the way that gravity pulls, where others tell the
            // force that holds the device up.
            Motion.isApples = navigator.vendor.startsWith("Apple");
            Motion.isLocked = Motion.isApples && Boolean(globalThis.DeviceMotionEvent?.requestPermission);
            addEventListener("devicemotion", Motion.read);
        },

        read: ({accelerationIncludingGravity: force}) => {
            if (force?.x == null) return;
            Motion.isHere = true;
            Motion.isLocked = false;
            const unit = (Motion.isApples ? 1 : -1) / Motion.GRAVITY;
            const turn = (screen.orientation?.angle ?? window.orientation) * Math.PI / 180;
            const [sine, cosine] = [Math.sin(turn), Math.cos(turn)];
            const {x, y, z} = force;
            Motion.pull = [x * cosine - y * sine, x * sine + y * cosine, z].map(part => part * unit);
        },

        // Only while a touch is being handled.
        ask: async () => {
            if (!Motion.isLocked) return;
            // A wish that the browser does not even put to the player is made again at the next touch.
            Motion.isHere = await DeviceMotionEvent.requestPermission().then(answer => answer === "granted", () => null);
            Motion.isLocked = Motion.isHere === null;
        },
    },

    MotionListen: () => Motion.listen(),
    MotionListen__deps: ["$Motion"],
    MotionIsHere: () => Motion.isHere || Motion.isLocked,
    MotionIsHere__deps: ["$Motion"],
    MotionIsLocked: () => Motion.isLocked,
    MotionIsLocked__deps: ["$Motion"],
    MotionAsk: () => void Motion.ask(),
    MotionAsk__deps: ["$Motion"],
    MotionRead: pull => HEAPF32.set(Motion.pull, pull >> 2),
    MotionRead__deps: ["$Motion"],
});
