#!/usr/bin/python3
"""Turns content/ into assets and signed packages, and puts them with the settings beside the programs.

docs/content.md says what each kind of source becomes.
"""

import argparse
import json
import os
import sys
from pathlib import Path

from store import ContentError, digest, files_below, write

TOOLS = Path(__file__).resolve().parent


def parse_arguments():
    cache = Path(os.environ.get("XDG_CACHE_HOME") or Path.home() / ".cache") / "fishing" / "content"
    parser = argparse.ArgumentParser(description=__doc__)
    parser.add_argument("--out", type=Path, required=True, help="the folder of the programs")
    parser.add_argument("--key", type=Path, required=True, help="the signing key; made when it is missing")
    parser.add_argument("--content", type=Path, default=TOOLS.parents[1] / "content")
    parser.add_argument("--kit", type=Path, default=TOOLS.parents[1] / "content" / "kit")
    parser.add_argument("--settings", type=Path, default=TOOLS.parents[1] / "settings")
    parser.add_argument("--encoder", type=Path, help="the program that writes the game's binary formats")
    parser.add_argument("--cache", type=Path, default=cache)
    return parser.parse_args()


def fingerprint(options):
    """Changes whenever an input does, without reading any of them."""
    inputs = [file for folder in (options.content, options.kit, options.settings, TOOLS) for file in files_below(folder)]
    inputs += [file for file in (options.encoder, options.key) if file and file.exists()]
    return digest(json.dumps([(str(file), (stat := file.stat()).st_size, stat.st_mtime_ns) for file in inputs]))


def build(options):
    # Imported here, since most runs find nothing to do.
    import catalogue
    import packages
    from makers import Makers
    from store import Store

    store = Store(options.cache)
    assets = catalogue.make_assets(options.content, Makers(store, options.content, options.kit, options.encoder))
    catalogue.install(assets, store, options.out / "content")

    key = packages.SigningKey(options.key)
    settings = {file.name: file.read_bytes() for file in files_below(options.settings)}
    settings["content_key.cfg"] = f"content_public_key = {key.public().hex()}\n".encode()
    for old in files_below(options.out / "settings"):
        if old.name not in settings:
            old.unlink()
    for name, text in settings.items():
        write(options.out / "settings" / name, text)

    packages.publish(assets, store, key, packages.Scrambling(settings["content.cfg"].decode()), options.out / "packages")


def main():
    options = parse_arguments()
    stamp = options.out / "content" / "stamp"
    inputs = fingerprint(options)
    if stamp.exists() and stamp.read_text() == inputs:
        return
    stamp.unlink(missing_ok=True)
    try:
        build(options)
    except ContentError as error:
        sys.exit(str(error))
    write(stamp, inputs.encode())


if __name__ == "__main__":
    main()
