// Runs before the program. The page names the files, whose names change with their content.
const {program, start} = document.getElementById("canvas").dataset;
Module["canvas"] = document.getElementById("canvas");

// So each is kept for good, and kept here: Chromium's own cache takes nothing from a server whose certificate it does not know.
const shelf = globalThis.caches?.open("files").catch(() => null);

// In CSS pixels. Lying on its side, no phone is this high.
const isHandheld = Math.min(screen.width, screen.height) < 500;

async function fetchForGood(path) {
    const files = await shelf;
    const kept = await files?.match(path);
    if (kept) return kept;
    const response = await fetch(path, {cache: files ? "no-store" : "default"});
    // A full disk is no reason not to play.
    if (response.ok) files?.put(path, response.clone()).catch(() => {});
    return response;
}

async function forgetAllBut(names) {
    const files = await shelf;
    for (const request of await files?.keys() ?? []) {
        if (!names.includes(request.url.split("/").pop())) files.delete(request);
    }
}

Module["instantiateWasm"] = (imports, receive) => {
    WebAssembly.instantiateStreaming(fetchForGood(program), imports).then(({instance, module}) => receive(instance, module));
    return {};
};

// What the game must have from its first frame on comes as one file: a line of names and sizes, and then the contents.
let content = fetchForGood(start).then(response => response.arrayBuffer());
Module["preRun"] = async () => {
    addRunDependency("start");
    const bytes = new Uint8Array(await content);
    content = null;
    let from = bytes.indexOf(10) + 1;
    FS.mkdir("/files");
    for (const [name, size] of JSON.parse(new TextDecoder().decode(bytes.subarray(0, from)))) {
        FS.writeFile(`/files/${name}`, bytes.subarray(from, from += size));
    }
    if (isHandheld) {
        for (const list of ["/files/index.tsv", "/files/ahead"]) {
            FS.writeFile(list, FS.readFile(list, {encoding: "utf8"}).replaceAll("-large.", "-small."));
        }
    }
    forgetAllBut(program + start + FS.readFile("/files/index.tsv", {encoding: "utf8"}));
    removeRunDependency("start");
};
