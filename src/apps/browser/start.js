// Runs before the program. The page names the files, whose names change with their content.
const {program, start, fetcher: fetcherName} = document.getElementById("canvas").dataset;
Module["canvas"] = document.getElementById("canvas");

// In CSS pixels. Lying on its side, no phone is this high.
const isHandheld = Math.min(screen.width, screen.height) < 500;

const fetcher = new Worker(fetcherName);
// By number: a file may be fetched ahead while the game asks for it.
const asked = new Map();
let lastNumber = 0;
fetcher.onmessage = ({data}) => {
    asked.get(data.number)(data);
    asked.delete(data.number);
};

// Answers with the server's status, which is 0 when it was not reached, and the content as that one of the fetcher's `READERS`
// gives it.
function fetchFile(path, kind) {
    const {href: address} = new URL(path, document.baseURI);
    return new Promise(resolve => {
        asked.set(++lastNumber, resolve);
        fetcher.postMessage({number: lastNumber, address, kind});
    });
}

Module["instantiateWasm"] = (imports, receive) => {
    fetchFile(program, "program").then(async ({content}) => receive(await WebAssembly.instantiate(content, imports), content));
    return {};
};

// What the game must have from its first frame on comes as one file: a line of names and sizes, and then the contents.
let pack = fetchFile(start, "bytes");
Module["preRun"] = async () => {
    addRunDependency("start");
    const bytes = new Uint8Array((await pack).content);
    pack = null;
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
    fetcher.postMessage({names: program + start + FS.readFile("/files/index.tsv", {encoding: "utf8"})});
    removeRunDependency("start");
};
