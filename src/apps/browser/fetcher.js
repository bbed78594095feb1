// Fetches the page's files on a thread of its own, so that what comes in holds up no frame. Their names change with their
// content. So each is kept for good, and kept here: Chromium's own cache takes nothing from a server whose certificate it
// does not know.
const shelf = globalThis.caches?.open("files").catch(() => null);

const FILES_BETWEEN_CLEANINGS = 25;
const MUCH = 32e6;

const READERS = {
    blob: response => response.blob(),
    bytes: response => response.arrayBuffer(),
    program: response => WebAssembly.compileStreaming(response),
    // It is only to be kept. Unread, each would hold on to its memory.
    nothing: response => response.body.cancel().then(() => true),
};

async function fetchForGood(address) {
    const files = await shelf;
    const kept = await files?.match(address);
    if (kept) return kept;
    const get = () => fetch(address, {cache: files ? "no-store" : "default"});
    const response = await get();
    if (!files || !response.ok) return response;
    // To read it while it is kept would hold all that is fetched ahead in memory for half a minute.
    const isKept = await files.put(address, response).then(() => true, () => false);
    // A full disk is no reason not to play.
    return isKept && await files.match(address) || get();
}

async function forgetAllBut(names) {
    const files = await shelf;
    for (const request of await files?.keys() ?? []) {
        if (!names.includes(request.url.split("/").pop())) files.delete(request);
    }
}

onmessage = async ({data: {number, address, kind, names}}) => {
    if (names) return forgetAllBut(names);
    try {
        const response = await fetchForGood(address);
        const content = response.ok ? await READERS[kind](response) : null;
        postMessage({number, status: response.status, content}, kind === "bytes" && content ? [content] : []);
    } catch {
        postMessage({number, status: 0, content: null});
    }
    // A browser clears away what each file leaves behind, some 30 KB, only when much seems to be in use. So much does, and
    // takes no room itself, since nobody touches it.
    if (number % FILES_BETWEEN_CLEANINGS === 0) new ArrayBuffer(MUCH);
};
