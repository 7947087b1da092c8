"""Sounds from sox recipes. A score is {"notes": [[start, recipe, gain]], "length", "loop", "effects"}."""

import functools
import operator
import tempfile
from array import array

from store import ContentError, run

RATE = 44100
RAW = ["-t", "f32", "-r", str(RATE), "-c", "1"]
LONGEST_SECONDS = 600
LOUDEST = 0.95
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
    with tempfile.NamedTemporaryFile() as file:  # sox finishes a header only in a real file
        run(["sox", "-R", *RAW, "-", *FORMATS[ending], file.name, *score.get("effects", "").split()], samples.tobytes())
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
    peak = max(map(abs, mixed), default=0)
    return array("f", (sample * LOUDEST / peak for sample in mixed)) if peak > LOUDEST else mixed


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
