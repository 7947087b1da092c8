"""The Lua files that a source may require, and the evaluation of a source, which is repeated only when it or one of
the files that it did require has changed."""

import json
from pathlib import Path

from store import ContentError, digest, files_below, run

EVALUATOR = Path(__file__).resolve().parent / "evaluate.lua"
PRIVATE_KIND = "kit"  # X.kit.lua is the module "X" of one feature, and makes no asset
GATHERED_KINDS = ("fish", "room")  # X.fish.lua is a source, and also the module "X.fish"


def kind_of(file):
    return file.stem.partition(".")[2] if file.suffix == ".lua" else None


class Modules:
    def __init__(self, store, content, kit):
        self._store = store
        self._version = digest(EVALUATOR.read_bytes())
        self._listing = ""  # a line for each: its name, its content module, its file
        self._states = {}  # by a module's name, or by "*.fish" for the list of those: what changes when it does
        for file in files_below(kit):
            self._add(file.stem, "kit", file)
        for file in files_below(content):
            if kind_of(file) in (PRIVATE_KIND, *GATHERED_KINDS) and not file.is_relative_to(kit):
                self._add(file.stem.removesuffix(f".{PRIVATE_KIND}"), file.relative_to(content).parts[0], file)

    def _add(self, name, owner, file):
        if name in self._states:
            raise ContentError(f'{file}: there is another Lua module "{name}"')
        self._listing += f"{name}\t{owner}\t{file}\n"
        self._states[name] = digest(file.read_bytes())
        if (kind := kind_of(file)) in GATHERED_KINDS:
            self._states[f"*.{kind}"] = digest(self._states.get(f"*.{kind}", "") + f"{name} {owner}")

    def evaluate(self, source):
        """What the source returns."""
        itself = [self._version, source.name, digest(source.read_bytes())]
        blob = self._store.recall(self._inputs(itself, self._store.recall(itself) or []))
        if blob is None:
            needs, _, value = run(["lua5.4", EVALUATOR, source], self._listing.encode()).partition(b"\n")
            blob = self._store.put(value)
            self._store.note(self._inputs(itself, json.loads(needs)), blob)
            self._store.note(itself, json.loads(needs))
        return json.loads(self._store.get(blob))

    def _inputs(self, itself, needs):
        return [itself, [(name, self._states.get(name)) for name in needs]]
