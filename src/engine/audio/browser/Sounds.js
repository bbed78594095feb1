addToLibrary({
    $Sounds: {
        // Decoded samples, those heard last at the end. The browser decodes and mixes on threads of its own.
        BUFFER_LIMIT: 24e6,
        // Of all our files. The speakers' own would take half as much room again.
        SAMPLE_RATE: 32000,
        // In seconds. Of music, two pieces are in memory at a time. The longer one is, the more it holds up the frame it comes in.
        PIECE: 2,
        count: 0,

        open: () => {
            const context = Sounds.context = new AudioContext({latencyHint: "interactive"});
            Sounds.decoder = new OfflineAudioContext({length: 1, sampleRate: Sounds.SAMPLE_RATE});
            Sounds.volume = new GainNode(context);
            // Keeps a crowded mix from clipping.
            const limiter = new DynamicsCompressorNode(context, {threshold: -2, knee: 0, ratio: 20, attack: 0.002, release: 0.2});
            Sounds.volume.connect(limiter).connect(context.destination);
            // A browser is silent until it is touched. A call that comes in interrupts the sound, or hides the page.
            const wake = () => {
                if (document.hidden) return;
                if (context.state !== "running") context.resume();
            };
            for (const event of ["pointerup", "touchend", "keydown"]) addEventListener(event, wake, {capture: true});
            document.addEventListener("visibilitychange", () => {
                if (document.hidden) context.suspend();
                else wake();
            });
        },

        fetch: async (path) => {
            Sounds.buffers.set(path, null);
            try {
                const data = await (await Site.fetch(path)).arrayBuffer();
                const sound = Sounds.read(data);
                // It would take up to 20 MB in memory, and is decoded while it plays.
                if (sound.isMusic) {
                    Sounds.music.set(path, sound);
                    Sounds.buffers.delete(path);
                    return;
                }
                const buffer = await Sounds.decoder.decodeAudioData(data);
                Sounds.buffers.delete(path);
                Sounds.buffers.set(path, buffer);
            } catch (error) {
                err(`${path}: ${error}`);
            }
            Sounds.sweep();
        },

        play: (buffer, from) => {
            const source = new AudioBufferSourceNode(Sounds.context, {buffer});
            source.start(0, from % buffer.duration);
            const apply = (pitch, loops) => {
                source.playbackRate.value = pitch;
                source.loop = loops;
            };
            return {source, player: source, apply, stop: () => source.stop()};
        },

        // The pages of an Ogg file: where each lies, and which sample it ends before. The music begins with the page `start`,
        // and those before it tell how to decode. What is in stereo and longer than a piece is music: it is given no place
        // and no pitch of its own.
        read: data => {
            const view = new DataView(data);
            const pages = [];
            for (let begin = 0; begin < data.byteLength;) {
                const sizes = new Uint8Array(data, begin + 27, view.getUint8(begin + 26));
                const end = sizes.reduce((sum, size) => sum + size, begin + 27 + sizes.length);
                pages.push({begin, end, sample: view.getUint32(begin + 6, true)});
                begin = end;
            }
            const isMusic = view.getUint8(39) === 2 && pages.at(-1).sample > Sounds.PIECE * Sounds.SAMPLE_RATE;
            return {data, pages, isMusic, start: pages.findIndex(({sample}) => sample > 0)};
        },

        // The piece that begins with that page. The decoder has to begin with the one before, so it is at the buffer's end.
        decode: async ({data, pages, start}, first) => {
            const {sample} = pages[first - 1];
            const isEnough = page => page.sample - sample >= Sounds.PIECE * Sounds.SAMPLE_RATE;
            const last = pages.findIndex((page, i) => i >= first && (isEnough(page) || i === pages.length - 1));
            const from = pages[Math.max(first - 1, start)].begin;
            const file = new Blob([data.slice(0, pages[start].begin), data.slice(from, pages[last].end)]);
            const buffer = await Sounds.decoder.decodeAudioData(await file.arrayBuffer());
            const length = (pages[last].sample - sample) / Sounds.SAMPLE_RATE;
            return {buffer, offset: buffer.duration - length, next: last + 1 < pages.length ? last + 1 : start};
        },

        // An <audio> element would leave a gap where the music starts over, and some phones want a touch for each.
        stream: (music, from) => {
            const {context} = Sounds;
            const source = new GainNode(context);
            const player = {};
            const nodes = [];
            let isStopped = false;
            let doesLoop = false;
            const play = async () => {
                const begin = from * Sounds.SAMPLE_RATE % music.pages.at(-1).sample;
                let page = music.pages.findIndex(({sample}) => sample > begin);
                let skipped = (begin - music.pages[page - 1].sample) / Sounds.SAMPLE_RATE;
                let time = 0;
                let ending = null;
                do {
                    const {buffer, offset, next} = await Sounds.decode(music, page);
                    if (isStopped) return;
                    const node = new AudioBufferSourceNode(context, {buffer});
                    node.connect(source);
                    time = Math.max(time, context.currentTime);
                    node.start(time, offset + skipped);
                    time += buffer.duration - offset - skipped;
                    skipped = 0;
                    page = next;
                    nodes.push(node);
                    const before = ending;
                    ending = new Promise(resolve => node.onended = resolve);
                    await before;
                    if (before) nodes.shift();
                } while (!isStopped && (doesLoop || page !== music.start));
                await ending;
                if (!isStopped) player.onended();
            };
            play().catch(err);
            const apply = (pitch, loops) => {
                doesLoop = loops;
            };
            const stop = () => {
                isStopped = true;
                for (const node of nodes) node.stop();
            };
            return {source, player, apply, stop};
        },

        stop: id => {
            Sounds.playing.get(id)?.stop();
            Sounds.playing.delete(id);
        },

        size: buffer => buffer ? 4 * buffer.length * buffer.numberOfChannels : 0,

        sweep: () => {
            let total = 0;
            for (const [path, buffer] of [...Sounds.buffers].reverse()) {
                total += Sounds.size(buffer);
                if (total > Sounds.BUFFER_LIMIT && buffer) Sounds.buffers.delete(path);
            }
        },

        // Noise that dies away, as in a sewer pipe.
        echo: () => {
            const {context} = Sounds;
            const seconds = 2.8;
            const noise = new AudioBuffer({length: seconds * context.sampleRate, numberOfChannels: 2, sampleRate: context.sampleRate});
            for (const channel of [0, 1]) {
                const samples = noise.getChannelData(channel);
                for (let i = 0; i < samples.length; ++i) samples[i] = (2 * Math.random() - 1) * 10 ** (-3 * i / samples.length);
            }
            const echo = new ConvolverNode(context, {buffer: noise});
            echo.connect(Sounds.volume);
            return echo;
        },
    },
    $Sounds__postset: "Sounds.buffers = new Map(); Sounds.music = new Map(); Sounds.playing = new Map();",
    $Sounds__deps: ["$Site"],

    SoundOpen: () => {
        if (!globalThis.AudioContext) return false;
        Sounds.open();
        return true;
    },
    SoundOpen__deps: ["$Sounds"],

    // 0 when it cannot be heard yet. The game asks again, from where the sound would have got to.
    SoundStart: (name, from) => {
        const path = UTF8ToString(name);
        const music = Sounds.music.get(path);
        const buffer = Sounds.buffers.get(path);
        if (!music && buffer === undefined) Sounds.fetch(path);
        if (!(music || buffer) || Sounds.context.state !== "running") return 0;
        Sounds.music.delete(path);
        Sounds.buffers.delete(path);
        if (buffer) Sounds.buffers.set(path, buffer);

        const sound = music ? Sounds.stream(music, from) : Sounds.play(buffer, from);
        const gain = sound.gain = new GainNode(Sounds.context, {gain: 0});
        sound.source.connect(gain);
        if (buffer?.numberOfChannels === 1) {
            sound.pan = new StereoPannerNode(Sounds.context);
            gain.connect(sound.pan).connect(Sounds.volume);
            if (Sounds.activeEcho) sound.pan.connect(Sounds.activeEcho);
        } else {
            gain.connect(Sounds.volume);
        }
        const id = ++Sounds.count;
        Sounds.playing.set(id, sound);
        sound.player.onended = () => Sounds.stop(id);
        return id;
    },
    SoundStart__deps: ["$Sounds"],

    SoundApply: (id, gain, pitch, pan, loops) => {
        const sound = Sounds.playing.get(id);
        if (!sound) return;
        // A mono sound in the middle is shared between the speakers, each of which gets it at less than its level.
        sound.gain.gain.value = sound.pan ? gain * Math.SQRT2 : gain;
        sound.apply(pitch, loops);
        if (sound.pan) sound.pan.pan.value = pan;
    },
    SoundApply__deps: ["$Sounds"],

    SoundStop: id => Sounds.stop(id),
    SoundStop__deps: ["$Sounds"],

    SoundIsPlaying: id => Sounds.playing.has(id),
    SoundIsPlaying__deps: ["$Sounds"],

    SoundSetVolume: volume => {
        Sounds.volume.gain.value = volume;
    },
    SoundSetVolume__deps: ["$Sounds"],

    SoundSetEcho: isOn => {
        Sounds.activeEcho = isOn ? (Sounds.echoNode ??= Sounds.echo()) : null;
    },
    SoundSetEcho__deps: ["$Sounds"],
});
