// Runs before the program. The page names the files, whose names change with their content.
const {program, start} = document.getElementById("canvas").dataset;
Module["canvas"] = document.getElementById("canvas");
Module["locateFile"] = () => program;

// What the game must have from its first frame on comes as one file: a line of names and sizes, and then the contents.
const content = fetch(start).then(response => response.arrayBuffer());
Module["preRun"] = async () => {
    addRunDependency("start");
    const bytes = new Uint8Array(await content);
    let from = bytes.indexOf(10) + 1;
    FS.mkdir("/files");
    for (const [name, size] of JSON.parse(new TextDecoder().decode(bytes.subarray(0, from)))) {
        FS.writeFile(`/files/${name}`, bytes.subarray(from, from += size));
    }
    removeRunDependency("start");
};
