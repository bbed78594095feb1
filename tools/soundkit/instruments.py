"""The sampled instruments, by their General MIDI numbers."""

PROGRAMS = {
    "piano": 0, "bright-piano": 1, "honky-tonk": 3, "electric-piano": 4, "fm-piano": 5, "harpsichord": 6,
    "clavinet": 7, "celesta": 8, "glockenspiel": 9, "music-box": 10, "vibraphone": 11, "marimba": 12, "xylophone": 13,
    "tubular-bells": 14, "dulcimer": 15, "organ": 16, "jazz-organ": 17, "rock-organ": 18, "church-organ": 19,
    "harmonica": 22, "nylon-guitar": 24, "steel-guitar": 25, "jazz-guitar": 26, "clean-guitar": 27, "muted-guitar": 28,
    "overdriven-guitar": 29, "distorted-guitar": 30, "upright-bass": 32, "finger-bass": 33, "picked-bass": 34,
    "fretless-bass": 35, "slap-bass": 36, "synth-bass": 38, "deep-bass": 39, "violin": 40, "cello": 42,
    "contrabass": 43, "tremolo-strings": 44, "pizzicato": 45, "harp": 46, "timpani": 47, "strings": 48,
    "slow-strings": 49, "synth-strings": 50, "choir": 52, "voices": 53, "orchestra-hit": 55, "trumpet": 56,
    "trombone": 57, "muted-trumpet": 59, "horns": 60, "brass": 61, "synth-brass": 62, "alto-sax": 65, "tenor-sax": 66,
    "baritone-sax": 67, "oboe": 68, "clarinet": 71, "flute": 73, "shakuhachi": 77, "whistle": 78, "square-lead": 80,
    "saw-lead": 81, "warm-pad": 89, "polysynth": 90, "glass-pad": 92, "halo-pad": 94, "sweep-pad": 95, "crystal": 98,
    "banjo": 105, "koto": 107, "kalimba": 108, "fiddle": 110, "taiko": 116,
}

KITS = {"studio-kit": 0, "room-kit": 8, "power-kit": 16, "electronic-kit": 24, "machine-kit": 25, "jazz-kit": 32,
        "brush-kit": 40}

DRUMS = {
    "kick": 36, "rim": 37, "snare": 38, "clap": 39, "floor-tom": 41, "hat": 42, "pedal": 44, "low-tom": 45,
    "open-hat": 46, "high-tom": 48, "crash": 49, "ride": 51, "bell": 53, "tambourine": 54, "cowbell": 56, "bongo": 60,
    "conga": 63, "low-conga": 64, "shaker": 70, "claves": 75, "woodblock": 76,
}
