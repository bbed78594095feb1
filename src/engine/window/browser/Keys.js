addToLibrary({
    $Keys: {
        NAMES: {" ": "Space", Enter: "Return", ArrowLeft: "Left", ArrowRight: "Right", ArrowUp: "Up", ArrowDown: "Down"},
        // What the field that is typed into wants to know. The rest is for the browser's text element.
        WHILE_TYPING: ["Return", "Escape", "Tab"],

        listen: () => {
            addEventListener("keydown", Keys.press);
            addEventListener("keyup", Keys.press);
            navigator.keyboard?.getLayoutMap().then(layout => {
                for (const [code, key] of layout) Keys.learn(code, key);
            }, () => {});
        },

        // A letter is named by its place.
        letter: code => /^Key([A-Z])$/.exec(code)?.[1],

        learn: (code, key) => {
            const letter = Keys.letter(code);
            if (letter && key.length === 1) Keys.printed.set(letter, key.toUpperCase());
        },

        say: (listener, text, ...more) => {
            const copy = stringToNewUTF8(text);
            listener(copy, ...more);
            _free(copy);
        },

        press: event => {
            const {key, code, isComposing} = event;
            if (event.ctrlKey || event.metaKey || event.altKey || isComposing || key === "Unidentified") return;
            const isTyping = event.target === TextElement.element;
            const name = Keys.letter(code) ?? Keys.NAMES[key] ?? (key.length === 1 ? key.toUpperCase() : key);
            if (isTyping && !Keys.WHILE_TYPING.includes(name)) return;
            if (!isTyping) {
                // Phones have keys for their volume, too, and a keyboard on the screen knows no places.
                Keys.areHere ||= code !== "" && (key.length === 1 || key.startsWith("Arrow"));
                Keys.learn(code, key);
            }
            // The browser would leave the canvas, scroll or go back.
            if (["Tab", "Space", "Backspace"].includes(name)) event.preventDefault();
            Keys.say(_OnKey, name, event.type === "keydown");
        },
    },
    // A device whose pointer is a finger has no keys until one is pressed.
    $Keys__postset: 'Keys.printed = new Map(); Keys.areHere = matchMedia("(pointer: fine)").matches;',
    $Keys__deps: ["$TextElement", "$stringToNewUTF8", "free"],

    KeysAreHere: () => Keys.areHere,
    KeysAreHere__deps: ["$Keys"],

    KeyPrinted: name => {
        const letter = UTF8ToString(name);
        return stringToNewUTF8(Keys.printed.get(letter) ?? letter);
    },
    KeyPrinted__deps: ["$Keys"],
});
