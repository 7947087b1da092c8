"""What each kind of source becomes. A maker gives {file name of the asset: blob}."""

import json
import os
from concurrent.futures import ThreadPoolExecutor
from pathlib import Path

import pictures
import sounds
from modules import GATHERED_KINDS, PRIVATE_KIND, Modules, kind_of
from store import ContentError, digest, files_below, run

TEMPLATE_KINDS = ("prefab", "scene")
DATA_KINDS = ("asset", "json", "mat", "mixer", "shader")
TEXT_KINDS = ("txt", "xml", "csv", "bytes")


def hash_of(files):
    return digest("".join(file.name + digest(file.read_bytes()) for file in files))


class Makers:
    def __init__(self, store, content, kit, encoder):
        self.store = store
        self.kit = kit
        self._encoder = encoder
        self._workers = ThreadPoolExecutor(os.cpu_count())
        self._sprite_workers = ThreadPoolExecutor(os.cpu_count())  # apart, since a worker may wait for these
        self._evaluate = Modules(store, content, kit).evaluate
        self._encoder_version = hash_of([encoder] if encoder else [])
        self._tool_versions = {tool: hash_of([Path(tool.__file__)]) for tool in (pictures, sounds)}

    def make(self, source):
        if source.is_dir():
            return self._atlas(source.stem, self._drawings_below(source))
        if kind_of(source) == PRIVATE_KIND:
            return {}
        name, _, kind = source.name.partition(".")
        if kind == "svg":
            return {f"{name}.png": self._picture(source.read_text())}
        if kind.endswith("sox"):
            return self._sound(name, kind, sounds.score_of_recipes(source.read_text()))
        if kind == "lua":
            return {f"{name}.bytes": self._script(source)}
        if kind.endswith(".lua"):
            return self._from_lua(source)
        return {f"{source.stem}{source.suffix.lower()}": self.store.put(source.read_bytes())}

    def _from_lua(self, source):
        name, _, kind = source.stem.partition(".")
        value = self._evaluate(source)
        if kind == "pictures":
            members = {f"{picture}.svg": svg for picture, svg in as_table(value).items()}
        else:
            members = as_table(value) if kind in ("family", *GATHERED_KINDS) else {source.stem: value}
        made = {}
        for files in self._workers.map(self._from_value, members, members.values()):
            if twice := made.keys() & files.keys():
                raise ContentError(f"{min(twice)} is made twice")
            made |= files
        return made

    def _from_value(self, file_name, value):
        name, _, kind = file_name.partition(".")
        if not kind or "/" in name:
            raise ContentError(f'"{file_name}" is no file name such as "fish_1.prefab"')
        if kind == "svg":
            return {f"{name}.png": self._picture(as_text(value))}
        if kind == "jpg.svg":  # only the key says JPEG: the game tells a picture's format by its bytes
            return {f"{name}.jpg": self._picture(as_text(value))}
        if kind == "atlas":
            return self._atlas(name, {sprite: as_text(svg) for sprite, svg in as_table(value).items()})
        if kind.endswith("sound"):
            return self._sound(name, kind, as_table(value))
        if kind in TEMPLATE_KINDS:
            return {file_name: self._data(as_table(value) | {"name": name})}
        if kind in DATA_KINDS:
            return {file_name: self._data(value)}
        if kind in TEXT_KINDS:
            return {file_name: self.store.put(as_text(value).encode())}
        ending, _, form = kind.rpartition(".")
        return {f"{name}.{ending or 'bytes'}": self._encoded(form, value)}

    def _cached(self, inputs, make):
        return self.store.remember(inputs, lambda: self.store.put(make()))

    def _script(self, source):
        def checked():
            run(["luac5.4", "-p", source])
            return source.read_bytes()

        return self._cached(["script", hash_of([source])], checked)

    def _data(self, value):
        return self.store.put(to_json(value))

    def _encoded(self, form, value):
        if not self._encoder:
            raise ContentError(f'"{form}" is no known kind of source')
        return self._cached([self._encoder_version, form, value], lambda: run([self._encoder, form], to_json(value)))

    def _picture(self, svg):
        return self._cached([self._tool_versions[pictures], svg], lambda: pictures.render(svg))

    def _sound(self, name, kind, score):
        ending = kind.rpartition(".")[0] or "wav"
        inputs = [self._tool_versions[sounds], ending, score]
        return {f"{name}.{ending}": self._cached(inputs, lambda: sounds.render(score, ending))}

    def _atlas(self, name, drawings):
        def sprite(entry):
            try:
                return self._picture(entry[1]), pictures.border_of(entry[1])
            except ContentError as error:
                raise ContentError(f"{entry[0]}: {error}") from None

        sprites = dict(zip(drawings, self._sprite_workers.map(sprite, drawings.items())))

        def pack():
            sheet, places = pictures.pack({sprite: self.store.get(png) for sprite, (png, _) in sprites.items()})
            listed = {sprite: places[sprite] | {"border": border} for sprite, (_, border) in sprites.items()}
            return {f"{name}.png": self.store.put(sheet),
                    f"{name}.atlas": self._data({"texture": f"{name}_png", "sprites": listed})}

        return self.store.remember([self._tool_versions[pictures], f"{name}.atlas", sprites], pack)

    def _drawings_below(self, folder):
        drawings = {}
        for file in files_below(folder):
            try:
                more = self._drawings(file)
                if twice := drawings.keys() & more.keys():
                    raise ContentError(f'the sprite "{min(twice)}" is there twice')
            except ContentError as error:
                raise ContentError(f"{file.name}: {error}") from None
            drawings |= more
        return drawings

    def _drawings(self, file):
        if file.suffix == ".svg":
            return {file.stem: file.read_text()}
        if file.name.endswith(".pictures.lua"):
            return {name: as_text(svg) for name, svg in as_table(self._evaluate(file)).items()}
        raise ContentError("an atlas takes only .svg and .pictures.lua files")


def to_json(value):
    return json.dumps(value, ensure_ascii=False, separators=(",", ":"), sort_keys=True).encode()


def as_table(value):
    if value != [] and not isinstance(value, dict):
        raise ContentError("a table with named members is wanted")
    return value or {}


def as_text(value):
    if not isinstance(value, str):
        raise ContentError("a text is wanted")
    return value
