addToLibrary({
    $Requests: {
        // For one answer, as long as a desktop's game waits.
        PATIENCE: 15000,
        // For a server that the phone should reach and does not. The time without any network does not count.
        HOPE: 20000,
        // A phone may also have slept in between, and the server forgets what it has answered soon after.
        HORIZON: 600000,
        PAUSE: 1000,
        // A page that is being closed may still send so much.
        FAREWELL_BYTES: 30000,
        answers: [],

        // A lost network is waited out. Under its key, a call that the server has heard already does not run again.
        carry: async (path, ticket, body) => {
            const key = Array.from(crypto.getRandomValues(new Uint32Array(4))).join("-");
            const headers = {"Content-Type": "application/json", "Idempotency-Key": key};
            if (ticket) headers.Authorization = `Bearer ${ticket}`;
            const end = Date.now() + Requests.HORIZON;
            for (let hope = Requests.HOPE; ;) {
                const start = Date.now();
                try {
                    const keepalive = body.length < Requests.FAREWELL_BYTES;
                    const signal = AbortSignal.timeout(Requests.PATIENCE);
                    const response = await fetch(path, {method: "POST", headers, body, keepalive, signal});
                    return void Requests.answers.push([response.status, await response.text()]);
                } catch (error) {
                    if (navigator.onLine) hope -= Math.min(Date.now() - start, Requests.PATIENCE) + Requests.PAUSE;
                    if (hope <= 0 || Date.now() > end) return void Requests.answers.push([0, String(error)]);
                }
                await new Promise(resolve => setTimeout(resolve, Requests.PAUSE));
            }
        },
    },
    $Requests__postset: "Requests.last = Promise.resolve();",

    // One after the other, so that the server sees them in the order in which the game made them.
    RequestSend: (path, ticket, body) => {
        const request = [path, ticket, body].map(text => UTF8ToString(text));
        Requests.last = Requests.last.then(() => Requests.carry(...request));
    },
    RequestSend__deps: ["$Requests"],

    RequestTakeAnswer: status => {
        if (Requests.answers.length === 0) return 0;
        const [code, body] = Requests.answers.shift();
        HEAP32[status >> 2] = code;
        return stringToNewUTF8(body);
    },
    RequestTakeAnswer__deps: ["$Requests", "$stringToNewUTF8"],

    $Sockets: {
        PING_INTERVAL: 5000,
        SILENCE_LIMIT: 20000,
        // In the order of `ENDINGS`.
        UNREACHABLE: 0,
        TIMED_OUT: 1,
        LOST: 2,

        count: 0,

        // A browser says no more of a failure than that there was one, and can send no ping, so an empty frame is one.
        open: (path, ticket) => {
            const address = new URL(path, location.href);
            address.protocol = address.protocol.replace("http", "ws");
            const socket = {arrived: [], unsent: [], lastWord: Date.now(), ending: null};
            const wire = socket.wire = new WebSocket(address, ["brackenfold", ticket]);
            const end = socket.end = ending => {
                socket.ending ??= ending;
                clearInterval(socket.pings);
                wire.close();
            };
            wire.onopen = () => {
                for (const frame of socket.unsent.splice(0)) wire.send(frame);
                socket.isOpen = true;
            };
            wire.onmessage = ({data}) => {
                socket.lastWord = Date.now();
                if (data) socket.arrived.push(data);
            };
            wire.onclose = () => end(socket.isOpen ? Sockets.LOST : Sockets.UNREACHABLE);
            socket.pings = setInterval(() => {
                if (Date.now() - socket.lastWord > Sockets.SILENCE_LIMIT) end(Sockets.TIMED_OUT);
                else if (socket.isOpen) wire.send("");
            }, Sockets.PING_INTERVAL);
            return socket;
        },

        // A phone that is put away soon falls silent. This way the others learn of it at once, and the game connects again
        // when it is taken out.
        rest: () => {
            for (const {isOpen, end} of Sockets.all.values()) if (document.hidden && isOpen) end(Sockets.LOST);
        },
    },
    $Sockets__postset: "Sockets.all = new Map(); document.addEventListener('visibilitychange', Sockets.rest);",

    SocketOpen: (path, ticket) => {
        Sockets.all.set(++Sockets.count, Sockets.open(UTF8ToString(path), UTF8ToString(ticket)));
        return Sockets.count;
    },
    SocketOpen__deps: ["$Sockets"],

    SocketSend: (id, frame) => {
        const socket = Sockets.all.get(id);
        if (socket.isOpen) socket.wire.send(UTF8ToString(frame));
        else socket.unsent.push(UTF8ToString(frame));
    },
    SocketSend__deps: ["$Sockets"],

    SocketTake: id => {
        const {arrived} = Sockets.all.get(id);
        return arrived.length ? stringToNewUTF8(arrived.shift()) : 0;
    },
    SocketTake__deps: ["$Sockets", "$stringToNewUTF8"],

    // -1 while it lives.
    SocketEnding: id => Sockets.all.get(id).ending ?? -1,
    SocketEnding__deps: ["$Sockets"],

    SocketClose: id => {
        const {wire, pings} = Sockets.all.get(id);
        clearInterval(pings);
        wire.close();
        Sockets.all.delete(id);
    },
    SocketClose__deps: ["$Sockets"],
});
