addToLibrary({
    // The element that the browser types into, since it opens a phone's keyboard for no other. Nobody sees it: the field
    // shows what it holds.
    $TextElement: {
        // In the order of `EInputKind`.
        MODES: ["text", "email", "text", "numeric", "numeric", "numeric"],
        HIDDEN: [2, 3],
        // A phone held sideways has but so much of its screen left over the keyboard, in case the browser does not say.
        ROOM: 0.45,
        // In CSS pixels.
        MARGIN: 12,
        // In milliseconds.
        CHANGE: 300,

        // The field that it stands for, as the game names it.
        field: 0,

        make: () => {
            const element = TextElement.element = document.createElement("input");
            const help = {autocomplete: "off", autocapitalize: "off", autocorrect: "off", spellcheck: "false"};
            for (const [kind, value] of Object.entries(help)) element.setAttribute(kind, value);
            Object.assign(element, {id: "typing", enterKeyHint: "done"});
            document.body.append(element);
            element.addEventListener("input", TextElement.tell);
            document.addEventListener("selectionchange", TextElement.tell);
            // The phone has closed its keyboard, or the player has. Another window on top does not count.
            element.addEventListener("blur", () => document.activeElement !== element && TextElement.finish());
            visualViewport.addEventListener("resize", TextElement.watchKeyboard);
        },

        // The browser counts in halves of characters, and the game in whole ones.
        count: units => [...TextElement.element.value.slice(0, units)].length,

        state: () => {
            const {value, selectionStart, selectionEnd} = TextElement.element;
            const isAllSelected = value !== "" && selectionStart === 0 && selectionEnd === value.length;
            return {text: value, caret: TextElement.count(selectionEnd), isAllSelected};
        },

        isKnown: state => Object.entries(state).every(([key, value]) => TextElement.known[key] === value),

        tell: () => {
            if (!TextElement.field) return;
            const state = TextElement.state();
            if (TextElement.isKnown(state)) return;
            TextElement.known = state;
            Keys.say(_OnEdit, state.text, state.caret, state.isAllSelected);
        },

        show: state => {
            if (TextElement.isKnown(state)) return;
            TextElement.known = state;
            const {element} = TextElement;
            if (element.value !== state.text) element.value = state.text;
            const caret = [...state.text].slice(0, state.caret).join("").length;
            element.setSelectionRange(state.isAllSelected ? 0 : caret, caret);
        },

        focus: (field, kind) => {
            const {element} = TextElement;
            TextElement.field = 0;
            element.blur();
            element.type = TextElement.HIDDEN.includes(kind) ? "password" : "text";
            element.inputMode = TextElement.MODES[kind];
            element.focus({preventScroll: true});
            Object.assign(TextElement, {field, known: {}});
        },

        // When the game opened the field by itself, only the next touch on it brings the keyboard.
        refocus: field => {
            if (!field || TextElement.field !== field || Keys.areHere || TextElement.isKeyboardUp) return;
            TextElement.field = 0;
            TextElement.element.blur();
            TextElement.element.focus({preventScroll: true});
            TextElement.field = field;
        },

        finish: () => {
            if (!TextElement.field) return;
            for (const isDown of [true, false]) Keys.say(_OnKey, "Escape", isDown);
        },

        // Between two fields it may go and come again.
        watchKeyboard: () => {
            const {field, isKeyboardUp: wasUp} = TextElement;
            TextElement.isKeyboardUp = visualViewport.height < 0.8 * innerHeight;
            const isOver = () => !TextElement.isKeyboardUp && TextElement.field === field;
            if (wasUp) setTimeout(() => isOver() && TextElement.finish(), TextElement.CHANGE);
        },

        // Moves the picture so that the field, given in fractions of its height, is not behind the keyboard.
        lift: (top, bottom) => {
            const {canvas} = Module;
            const {offsetTop, height} = visualViewport;
            const room = Math.min(height, TextElement.ROOM * innerHeight) - TextElement.MARGIN;
            const [from, to] = [top, bottom].map(edge => canvas.offsetTop + edge * canvas.clientHeight - offsetTop);
            const shift = Math.max(Math.min(to - room, from - TextElement.MARGIN), 0);
            canvas.style.transform = shift > 0 ? `translateY(${-Math.round(shift)}px)` : "";
        },
    },
    $TextElement__deps: ["$Keys"],

    TextElementShow: (field, kind, text, caret, isAllSelected, top, bottom) => {
        if (!TextElement.element) TextElement.make();
        if (TextElement.field !== field) TextElement.focus(field, kind);
        TextElement.show({text: UTF8ToString(text), caret, isAllSelected: Boolean(isAllSelected)});
        if (!Keys.areHere) TextElement.lift(top, bottom);
    },
    TextElementShow__deps: ["$TextElement"],

    TextElementHide: () => {
        if (!TextElement.field) return;
        TextElement.field = 0;
        TextElement.element.blur();
        // It may have been a password.
        TextElement.element.value = "";
        Module["canvas"].style.transform = "";
    },
    TextElementHide__deps: ["$TextElement"],
});
