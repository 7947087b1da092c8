"""Writes what a content server offers: bundles by module, their signed manifest, and the version."""

import itertools
import json
import os
import re
import tempfile

from catalogue import RESOURCES
from store import digest, files_below, run, write

PACKAGE = "DefaultPackage"
BUNDLE_SIZE = 4 << 20  # a bundle is closed once it has reached this
PUBLIC_KEY_SIZE = 32


class SigningKey:
    def __init__(self, file):
        self._file = file
        if not file.exists():
            file.parent.mkdir(parents=True, exist_ok=True)
            key = run(["openssl", "genpkey", "-algorithm", "ed25519"])
            with os.fdopen(os.open(file, os.O_WRONLY | os.O_CREAT, 0o600), "wb") as only_mine:
                only_mine.write(key)

    def public(self):
        return run(["openssl", "pkey", "-in", self._file, "-pubout", "-outform", "DER"])[-PUBLIC_KEY_SIZE:]

    def sign(self, message):
        with tempfile.NamedTemporaryFile() as file:  # this kind of key doesn't sign a stream
            file.write(message)
            file.flush()
            return run(["openssl", "pkeyutl", "-sign", "-rawin", "-inkey", self._file, "-in", file.name])


class Scrambling:
    """The two ways in which a bundle is kept from casual eyes. The game's decryption service undoes them."""

    def __init__(self, settings):
        self.key, self.offset = (int(re.search(rf"^{name}\s*=\s*(\d+)", settings, re.MULTILINE)[1])
                                 for name in ("bundle_key", "bundle_offset"))

    def apply(self, reading, data):
        if reading == "stream":
            return data.translate(bytes(byte ^ self.key for byte in range(256)))
        return bytes(self.offset) + data


def publish(assets, store, key, scrambling, folder):
    manifest = {"package": PACKAGE, "bundles": [], "assets": {}}
    for (module, reading), members in _bundles(assets, store):
        start = 0
        for asset, size in members:
            manifest["assets"][asset.key] = {"path": str(asset.path), "hash": asset.blob, "needs": asset.needs,
                                             "bundle": len(manifest["bundles"]), "start": start, "size": size}
            start += size
        bundle = _write_bundle([asset.blob for asset, _ in members], reading, scrambling, store, folder)
        manifest["bundles"].append(bundle | {"module": module, "reading": reading})

    version = digest(json.dumps(manifest))[:16]
    text = json.dumps(manifest | {"version": version}, separators=(",", ":")).encode()
    heads = {f"{PACKAGE}_{version}.manifest": key.sign(text).hex().encode() + b"\n" + text,
             f"{PACKAGE}.version": version.encode()}
    for name, data in heads.items():
        write(folder / name, data)

    current = heads.keys() | {f"{bundle['hash']}.bundle" for bundle in manifest["bundles"]}
    for file in files_below(folder):
        if file.name not in current:
            file.unlink()


def _bundles(assets, store):
    def group(asset):
        return asset.module, "stream" if asset.path.suffix == ".bytes" else "offset"

    packed = sorted((asset for asset in assets.values() if asset.module != RESOURCES), key=group)
    for kind, of_kind in itertools.groupby(packed, group):
        members, total = [], 0
        for asset in of_kind:
            if total >= BUNDLE_SIZE:
                yield kind, members
                members, total = [], 0
            size = store.path(asset.blob).stat().st_size
            members.append((asset, size))
            total += size
        yield kind, members


def _write_bundle(blobs, reading, scrambling, store, folder):
    def write_it():
        data = scrambling.apply(reading, b"".join(map(store.get, blobs)))
        write(folder / f"{digest(data)}.bundle", data)
        return {"hash": digest(data), "size": len(data)}

    bundle = store.remember([blobs, reading, scrambling.key, scrambling.offset], write_it)
    return bundle if (folder / f"{bundle['hash']}.bundle").exists() else write_it()
