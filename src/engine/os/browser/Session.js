addToLibrary({
    // Secrets are kept encrypted, with a key that the browser never gives away. They are read before the game starts,
    // since it wants them at once. Without a secure connection there is no such key, and they are not remembered.
    $Secrets: {

        request: (request) => {
            return new Promise((resolve, reject) => {
                request.onsuccess = () => resolve(request.result);
                request.onerror = () => reject(request.error);
            });
        },

        open: async () => {
            const opening = indexedDB.open("brackenfold", 1);
            opening.onupgradeneeded = () => {
                opening.result.createObjectStore("keys");
                opening.result.createObjectStore("secrets");
            };
            Secrets.database = await Secrets.request(opening);
            Secrets.key = await Secrets.request(Secrets.table("keys").get("key"));
            if (!Secrets.key) {
                Secrets.key = await crypto.subtle.generateKey({name: "AES-GCM", length: 256}, false, ["encrypt", "decrypt"]);
                await Secrets.request(Secrets.table("keys").put(Secrets.key, "key"));
            }
            for (const name of await Secrets.request(Secrets.table("secrets").getAllKeys())) {
                const {iv, data} = await Secrets.request(Secrets.table("secrets").get(name));
                const secret = await crypto.subtle.decrypt({name: "AES-GCM", iv}, Secrets.key, data);
                Secrets.known.set(name, new TextDecoder().decode(secret));
            }
        },

        table: (name) => {
            return Secrets.database.transaction(name, "readwrite").objectStore(name);
        },

        store: async (name, secret) => {
            const iv = crypto.getRandomValues(new Uint8Array(12));
            const data = await crypto.subtle.encrypt({name: "AES-GCM", iv}, Secrets.key, new TextEncoder().encode(secret));
            await Secrets.request(Secrets.table("secrets").put({iv, data}, name));
        },
    },
    $Secrets__postset: `
        Secrets.known = new Map();
        if (globalThis.crypto?.subtle && globalThis.indexedDB) {
            addRunDependency("secrets");
            Secrets.open().catch(error => err("No secrets are kept: " + error)).finally(() => removeRunDependency("secrets"));
        }`,

    SecretStore: (name, secret) => {
        const [key, value] = [UTF8ToString(name), UTF8ToString(secret)];
        Secrets.known.set(key, value);
        if (Secrets.key) Secrets.store(key, value).catch(error => err("A secret was not kept: " + error));
    },
    SecretStore__deps: ["$Secrets"],

    SecretFind: name => {
        const secret = Secrets.known.get(UTF8ToString(name));
        return secret === undefined ? 0 : stringToNewUTF8(secret);
    },
    SecretFind__deps: ["$Secrets", "$stringToNewUTF8"],

    SecretRemove: name => {
        Secrets.known.delete(UTF8ToString(name));
        if (Secrets.key) Secrets.table("secrets").delete(UTF8ToString(name));
    },
    SecretRemove__deps: ["$Secrets"],

    $Reminders: {
        show: async (title, body) => {
            const options = {body, icon: "icon.png"};
            // On a phone only a worker may show one. It is refused to a server whose certificate nobody knows.
            const worker = await navigator.serviceWorker?.register("worker.js").then(
                () => navigator.serviceWorker.ready, () => null);
            worker ? await worker.showNotification(title, options) : new Notification(title, options);
        },
    },

    SessionNotify: (title, text) => {
        if (globalThis.Notification?.permission !== "granted") return;
        Reminders.show(UTF8ToString(title), UTF8ToString(text)).catch(error => err(`No reminder: ${error}`));
    },
    SessionNotify__deps: ["$Reminders"],

    // A browser puts the question to the player only during a touch. Once is enough: a later one could fall into a chase.
    SessionKeepReminding: () => {
        if (Reminders.isAsked || globalThis.Notification?.permission !== "default") return;
        Reminders.isAsked = true;
        for (const event of ["touchend", "click"]) {
            addEventListener(event, () => Notification.requestPermission(), {capture: true, once: true});
        }
    },
    SessionKeepReminding__deps: ["$Reminders"],

    SessionBrowse: address => {
        window.open(UTF8ToString(address), "_blank", "noopener");
    },
});
