"""Sounds from sox recipes. A score is {"notes": [[start, recipe, gain]], "length", "loop", "effects"}."""

import functools
import math
import operator
import tempfile
from array import array

from store import ContentError, run

RATE = 44100
RAW = ["-t", "f32", "-r", str(RATE), "-c", "1"]
LONGEST_SECONDS = 600
HIGHEST_PEAK = 0.9
QUIETEST, LOUDEST = 0.05, 0.35  # of the loudest tenth of a second, as a root mean square
HEADROOM = 0.25  # a reverberation is louder than what it answers, and sox cuts off what is above 1
# Debian's sox can't write MP3; the player tells the format from the bytes, not from the key.
FORMATS = {"wav": ["-t", "wav", "-b", "16", "-e", "signed"], "ogg": ["-t", "ogg"], "mp3": ["-t", "ogg"]}


def score_of_recipes(text):
    """The lines of a .sox file sound together."""
    lines = (line.strip() for line in text.splitlines())
    return {"notes": [[0, line] for line in lines if line and not line.startswith("#")]}


def render(score, ending):
    if ending not in FORMATS:
        raise ContentError(f'"{ending}" is no sound format')
    try:
        samples = _mix(score)
    except (KeyError, TypeError, ValueError):
        raise ContentError("a score is {notes = {{start, recipe, gain}, ...}, length, loop, effects}") from None
    if not samples:
        raise ContentError("the sound is empty")
    samples = _level(_with_effects(samples, score.get("effects", "").split()))
    with tempfile.NamedTemporaryFile() as file:  # sox finishes a header only in a real file
        run(["sox", "-R", *RAW, "-", *FORMATS[ending], file.name], samples.tobytes())
        return file.read()


def _mix(score):
    @functools.cache
    def voice(recipe, gain=1):
        if gain != 1:
            return array("f", (sample * gain for sample in voice(recipe)))
        return array("f", run(["sox", "-R", "-r", str(RATE), "-n", *RAW, "-", *recipe.split(),
                               "trim", "0", str(LONGEST_SECONDS)]))

    mixed = array("f")
    for start, *note in score["notes"]:
        _add(mixed, round(max(start, 0) * RATE), voice(*note))
    if "length" in score:
        mixed = _fit(mixed, round(score["length"] * RATE), score.get("loop", False))
    return _amplify(mixed, min(HIGHEST_PEAK / _peak(mixed), 1))


def _with_effects(samples, effects):
    if not effects:
        return samples
    quiet = _amplify(samples, HEADROOM)
    return _amplify(array("f", run(["sox", "-R", *RAW, "-", *RAW, "-", *effects], quiet.tobytes())), 1 / HEADROOM)


def _level(samples):
    """No sound drowns the others or is lost among them."""
    tenths = (samples[start:start + RATE // 10] for start in range(0, len(samples), RATE // 10))
    loudness = max(math.sqrt(sum(map(operator.mul, tenth, tenth)) / len(tenth)) for tenth in tenths)
    if loudness == 0:
        return samples
    wanted = min(max(loudness, QUIETEST), LOUDEST)
    return _amplify(samples, min(wanted / loudness, HIGHEST_PEAK / _peak(samples)))


def _peak(samples):
    return max(max(samples, default=0), -min(samples, default=0)) or 1


def _amplify(samples, gain):
    return samples if gain == 1 else array("f", (sample * gain for sample in samples))


def _add(mixed, start, samples):
    end = start + len(samples)
    mixed.frombytes(bytes(mixed.itemsize * max(end - len(mixed), 0)))
    mixed[start:end] = array("f", map(operator.add, mixed[start:end], samples))


def _fit(mixed, length, loop):
    """What rings on past the end of a loop is heard at its start."""
    fitted = array("f", bytes(mixed.itemsize * length))
    for start in range(0, len(mixed) if loop else 1, length):
        _add(fitted, 0, mixed[start:start + length])
    return fitted
