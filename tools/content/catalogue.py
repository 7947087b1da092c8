"""Finds the sources, has them made into assets, and lays those out as the built content."""

import json
import os
import re
from concurrent.futures import ThreadPoolExecutor
from dataclasses import dataclass, field
from pathlib import Path

from makers import DATA_KINDS, TEMPLATE_KINDS
from store import ContentError, files_below, write

RESOURCES = "resources"  # ships with the program, outside every package
KINDS_THAT_NAME_KEYS = (*TEMPLATE_KINDS, *DATA_KINDS, "atlas")


@dataclass
class Asset:
    path: Path  # below content/
    source: Path
    blob: str
    needs: list = field(default_factory=list)  # the keys that it names

    @property
    def key(self):
        return f"{self.path.stem}_{self.path.suffix[1:]}"

    @property
    def module(self):
        return self.path.parts[0]


def make_assets(content, makers):
    """{key: asset}. Every fault is reported, not only the first."""
    def attempt(source):
        try:
            if source.parent == content:
                raise ContentError("it lies in no module")
            return makers.make(source)
        except (ContentError, UnicodeError) as error:
            faults.append(f"{source}: {error}")
            return {}

    assets, faults = {}, []
    sources = _find_sources(content, makers.kit)
    with ThreadPoolExecutor(os.cpu_count()) as workers:
        for source, made in zip(sources, workers.map(attempt, sources)):
            for name, blob in made.items():
                asset = Asset(source.parent.relative_to(content) / name, source, blob)
                first = assets.setdefault(asset.key, asset)
                if first is not asset:
                    faults.append(f"{source}: the key {asset.key} is taken by {first.source}")
    if faults:
        raise ContentError("\n".join(sorted(faults)))

    for asset in assets.values():
        if asset.path.suffix[1:] in KINDS_THAT_NAME_KEYS:
            texts = re.findall(r'"([^"]*_[a-z0-9]+)"', makers.store.get(asset.blob).decode(errors="replace"))
            asset.needs = sorted(assets.keys() & texts)
    return assets


def _find_sources(content, kit):
    """A folder X.atlas is one source."""
    files = (file for file in files_below(content) if not file.is_relative_to(kit))
    return list(dict.fromkeys(next((up for up in file.parents if up.suffix == ".atlas"), file) for file in files))


def install(assets, store, folder):
    """A file for each key, and index.json."""
    index_file = folder / "index.json"
    installed = json.loads(index_file.read_bytes())["assets"] if index_file.exists() else {}
    for old in files_below(folder / "assets"):
        if old.name not in assets:
            old.unlink()
    for key, asset in assets.items():
        file = folder / "assets" / key
        if installed.get(key, {}).get("hash") != asset.blob or not file.exists():
            write(file, store.get(asset.blob))

    resident = _with_all_they_need(assets, [key for key, asset in assets.items() if asset.module == RESOURCES])
    listed = {key: {"path": str(asset.path), "hash": asset.blob, "resident": key in resident}
              for key, asset in assets.items()}
    write(index_file, json.dumps({"assets": listed}).encode())


def _with_all_they_need(assets, keys):
    found = set()
    while keys:
        if (key := keys.pop()) not in found:
            found.add(key)
            keys += assets[key].needs
    return found
