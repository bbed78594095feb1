// A browser may forbid a site to keep anything, in which case it throws.
addToLibrary({
    StorageRead: name => {
        try {
            const text = localStorage.getItem(UTF8ToString(name));
            return text === null ? 0 : stringToNewUTF8(text);
        } catch {
            return 0;
        }
    },
    StorageRead__deps: ["$stringToNewUTF8"],

    StorageWrite: (name, text) => {
        try {
            localStorage.setItem(UTF8ToString(name), UTF8ToString(text));
            return true;
        } catch {
            return false;
        }
    },
});
