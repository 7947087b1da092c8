"""What the steps of the content build share: files, programs, and a cache of results by the hash of their inputs."""

import hashlib
import json
import os
import threading
from pathlib import Path

LONGEST_RUN_SECONDS = 300


class ContentError(Exception):
    """A fault in the content, for its author to read."""


def digest(data):
    return hashlib.sha256(data.encode() if isinstance(data, str) else data).hexdigest()


def files_below(folder):
    """In a fixed order, without hidden files and what editors and Python leave behind."""
    return sorted((Path(parent, name) for parent, _, names in os.walk(folder) for name in names
                   if not name.startswith(".") and not name.endswith(("~", ".pyc"))), key=str)


def write(file, data):
    """Nobody ever sees the file half written, though builds run side by side."""
    file.parent.mkdir(parents=True, exist_ok=True)
    beside = file.with_name(f".{file.name}.{os.getpid()}.{threading.get_ident()}")
    beside.write_bytes(data)
    beside.replace(file)


def run(command, given=b""):
    import subprocess

    try:
        done = subprocess.run(command, input=given, capture_output=True, timeout=LONGEST_RUN_SECONDS)
    except subprocess.TimeoutExpired:
        raise ContentError(f"{command[0]} doesn't come to an end") from None
    if done.returncode != 0:
        raise ContentError(done.stderr.decode(errors="replace").strip() or f"{command[0]} failed")
    return done.stdout


class Store:
    """Bytes are kept as blobs, each named by its hash."""

    def __init__(self, folder):
        self._folder = folder

    def put(self, data):
        blob = digest(data)
        if not self.path(blob).exists():
            write(self.path(blob), data)
        return blob

    def get(self, blob):
        return self.path(blob).read_bytes()

    def path(self, blob):
        return self._folder / "blobs" / blob[:2] / blob

    def remember(self, inputs, make):
        """What `make` gave when it last ran for these inputs. Both are plain data."""
        result = self.recall(inputs)
        if result is None:
            result = make()
            self.note(inputs, result)
        return result

    def recall(self, inputs):
        try:
            return json.loads(self._note_file(inputs).read_bytes())
        except (FileNotFoundError, ValueError):
            return None

    def note(self, inputs, result):
        write(self._note_file(inputs), json.dumps(result).encode())

    def _note_file(self, inputs):
        name = digest(json.dumps(inputs))
        return self._folder / "results" / name[:2] / name
