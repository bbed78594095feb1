"""Records each voice by itself, balances the voices by measured loudness, and masters the track."""
import tempfile
from pathlib import Path

from .. import dsp, sampler
from ..instruments import KITS
from ..mastering import CEILING, MUSIC_LOUDNESS, gain, sox, statistic
from . import band

RAW = ("-tf32", "-r", dsp.RATE, "-c2")
# Roughly what the ear makes of a sound: less of the deep bass, more of the presence.
AS_HEARD = ("highpass", 50, "treble", 4, 1500)
VOICE_LOUDNESS = -32
TAIL_SECONDS = 2.5
JINGLE_TAIL_SECONDS = 0.8
JINGLE_LIFT = 4  # Decibels. What plays once plays alone.
ECHO_BEATS = 0.75
DRUM_REVERB = 0.35
HALL = ("highpass", 250, "reverb", "--wet-only", 62, 55, 90, 100, 18)
LIMITER = ("compand", "0.001,0.08", f"3:-60,-60,{CEILING - 5},{CEILING - 5},0,{CEILING - 3}", 0, -60, 0.003)


def loudness(path, measure):
    return statistic(sox(*RAW, path, "-n", *AS_HEARD, "stats", "-w", 1.5), measure)


def is_bass(voice):
    return voice.sound.endswith("bass")


def treatment(voice, tempo):
    effects = ["remix", f"1v{min(1 - voice.pan, 1)}", f"2v{min(1 + voice.pan, 1)}"]
    effects += ["highpass", 35 if is_bass(voice) or voice.sound in KITS else 100]
    if voice.cutoff:
        effects += ["lowpass", voice.cutoff]
    if voice.echo:
        delay = ECHO_BEATS * 60_000 / tempo
        effects += ["echo", 1, 0.5, delay, voice.echo, 2 * delay, voice.echo**2]
    return effects


def record(score, names, seconds, folder):
    """The recording of each voice, with the gains at which it goes into the mix and into the hall."""
    played = folder / "played.f32"
    voices = [(score.voices[name].sound, band.perform(score, name)) for name in names]
    sampler.play(voices, seconds, dsp.RATE, played)
    return [treated(score, name, played, i * seconds, seconds) for i, name in enumerate(names)]


def treated(score, name, played, start, seconds):
    voice, stem = score.voices[name], played.with_name(f"voice-{name}.f32")
    sox(*RAW, played, *RAW, stem, "trim", start, seconds, *treatment(voice, score.tempo), "trim", 0, seconds)
    # Its loudest stretch counts, so that a voice is not turned up for resting.
    dry = gain(VOICE_LOUDNESS + voice.level - loudness(stem, "RMS Pk dB"))
    send = 0 if is_bass(voice) else voice.reverb * (DRUM_REVERB if voice.sound in KITS else 1)
    return stem, dry, dry * send


def mix(inputs, target, *effects):
    arguments = [argument for path, level in inputs for argument in ("-v", level, *RAW, path)]
    sox(*["-m"] * (len(inputs) > 1), *arguments, *RAW, target, *effects)
    return target


def write_track(score, target):
    length = band.duration(score)
    tail = TAIL_SECONDS if score.loops else JINGLE_TAIL_SECONDS
    playing = [name for name in score.voices if any(name in score.parts[part].plays for part in score.order)]
    with tempfile.TemporaryDirectory() as name:
        folder = Path(name)
        stems = record(score, playing, length + tail, folder)
        hall = mix([(stem, send) for stem, _, send in stems], folder / "hall.f32", *HALL)
        track = mix(
            [(hall, 1), *((stem, dry) for stem, dry, _ in stems)],
            folder / "track.f32",
            "fade",
            "t",
            0,
            length + tail,
            tail,
        )
        if score.loops:
            # What still rings at the end is heard over the beginning, as it would be if the band played on.
            end = f"{dsp.frames(length)}s"
            ringing = mix([(track, 1)], folder / "ringing.f32", "trim", end)
            track = mix([(track, 1), (ringing, 1)], folder / "loop.f32", "trim", 0, end)
        lift = MUSIC_LOUDNESS + JINGLE_LIFT * (not score.loops) - loudness(track, "RMS lev dB")
        sox(*RAW, track, "-C", 4, target, "gain", lift, *LIMITER)
