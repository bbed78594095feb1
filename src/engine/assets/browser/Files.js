addToLibrary({
    // Fetches files of the site. The browser keeps them, on its disk.
    $Site: {
        // A browser opens six connections to a server. Two are left to the game's calls.
        LIMIT: 4,
        busy: 0,
        waiting: [],

        fetch: path => {
            if (!Site.coming.has(path)) {
                Site.known.add(path);
                const file = new Promise((resolve, reject) => Site.waiting.push({path, resolve, reject}));
                Site.coming.set(path, file.finally(() => Site.coming.delete(path)));
                Site.next();
            }
            return Site.coming.get(path);
        },

        next: () => {
            if (Site.busy === Site.LIMIT) return;
            if (Site.waiting.length === 0) return Site.fetchAhead();
            const {path, resolve, reject} = Site.waiting.shift();
            Site.attend(Site.load(path, "blob").then(resolve, reject));
        },

        attend: (fetching) => {
            ++Site.busy;
            fetching.finally(() => {
                --Site.busy;
                Site.next();
            });
        },

        // With nothing else to do, the browser is given what the player is about to meet, one file at a time.
        fetchAhead: () => {
            if (Site.busy > 0 || navigator.connection?.saveData) return;
            Site.ahead ??= FS.readFile("/files/ahead", {encoding: "utf8"}).split("\n");
            while (Site.ahead.length > 0) {
                const path = `/files/${Site.ahead.shift()}`;
                if (!Site.known.has(path)) return Site.attend(Site.load(path, "nothing").catch(() => {}));
            }
        },

        // A lost network is waited out.
        load: async (path, kind) => {
            for (let seconds = 1; ; seconds = Math.min(2 * seconds, 15)) {
                const {status, content} = await fetchFile(path.slice(1), kind);
                if (content) return content;
                if (status >= 400 && status < 500) throw new Error(`${path}: ${status}`);
                await new Promise(resolve => setTimeout(resolve, 1000 * seconds));
            }
        },
    },

    $Site__postset: "Site.coming = new Map(); Site.known = new Set();",
    $Site__deps: ["$FS"],

    $Files: {

        fetch: async (path) => {
            Files.coming.add(path);
            try {
                const content = await Site.fetch(path);
                FS.writeFile(path, new Uint8Array(await content.arrayBuffer()));
            } catch (error) {
                err(error);
                FS.writeFile(path, "");
            }
            Files.coming.delete(path);
        },
    },
    $Files__postset: "Files.coming = new Set();",
    $Files__deps: ["$FS", "$Site"],

    FileIsHere: name => {
        const path = UTF8ToString(name);
        if (path.endsWith(".webp")) return Pictures.isHere(path);
        // A sound is usable at once, and may begin late.
        if (path.endsWith(".ogg")) return true;
        if (FS.analyzePath(path).exists) return true;
        if (!Files.coming.has(path)) Files.fetch(path);
        return false;
    },
    FileIsHere__deps: ["$Files", "$Pictures"],
});
