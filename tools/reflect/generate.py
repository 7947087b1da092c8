#!/usr/bin/python3
"""Writes the class table of some headers: generate.py COMPILER SOURCE_ROOT OUTPUT [-DNAME | -IDIR | HEADER]...

Headers are counted from the root, and read by the library that came with the compiler. A table is remembered in the
user's cache under the hash of all that it was made from, and the output is left untouched when it wouldn't change.
"""

import hashlib
import os
import pathlib
import re
import sys
import time

TOOL = sorted(pathlib.Path(__file__).parent.glob("*.py"))
CACHE = pathlib.Path(os.environ.get("XDG_CACHE_HOME") or pathlib.Path.home() / ".cache") / "fishing" / "tables"
KEPT_SECONDS = 7 * 24 * 3600
INCLUDE = re.compile(r'^\s*#\s*include\s*"([^"]+)"', re.MULTILINE)
LIBRARY_HEADERS = """algorithm array atomic chrono cmath coroutine deque filesystem functional map memory mutex optional
    set span string thread unordered_map unordered_set variant vector fmt/core.h glm/geometric.hpp
    glm/gtc/quaternion.hpp glm/mat4x4.hpp""".split()


def included_files(root, headers):
    """The text of those headers, and of all headers of the project that they include."""
    texts, waiting = {}, [root / header for header in headers]
    while waiting:
        path = waiting.pop()
        if path not in texts and path.is_file():
            texts[path] = path.read_text(errors="replace")
            waiting += [base / name for name in INCLUDE.findall(texts[path]) for base in (root, path.parent)]
    return texts


def digest(*parts):
    return hashlib.sha256("\0".join(parts).encode()).hexdigest()[:32]


def write_whole(path, write):
    """Other builds may be reading or writing the same file."""
    partial = path.with_name(f"{path.name}.{os.getpid()}")
    write(partial)
    partial.replace(path)


def forget_old_tables():
    for path in CACHE.glob("*.cpp"):
        try:
            if path.stat().st_mtime < time.time() - KEPT_SECONDS:
                path.unlink()
        except FileNotFoundError:
            pass


def read_headers(llvm, root, headers, flags):
    import declarations  # loading libclang takes longer than all that a remembered table needs
    import table

    declarations.cindex.Config.set_library_path(llvm / "lib")
    prelude = CACHE / f"{digest(*LIBRARY_HEADERS, *flags)}.h"
    precompiled = prelude.with_suffix(".pch")
    if not prelude.exists():
        write_whole(prelude, lambda path: path.write_text("".join(f"#include <{h}>\n" for h in LIBRARY_HEADERS)))
    if not precompiled.exists():
        write_whole(precompiled, lambda path: declarations.precompile(str(prelude), str(path), flags))
    unit = declarations.parse_headers(headers, [*flags, f"-I{root}"], precompiled)
    return table.Table(declarations.Declarations(unit, f"{root}/")).write(headers)


def main(compiler, root, output, *arguments):
    root, output = pathlib.Path(root).absolute(), pathlib.Path(output)
    llvm = pathlib.Path(compiler).resolve().parents[1]
    flags = [f"-resource-dir={next(llvm.glob('lib/clang/*'))}"] + [a for a in arguments if a.startswith("-")]
    headers = [argument for argument in arguments if not argument.startswith("-")]
    texts = included_files(root, headers)
    remembered = CACHE / (digest(*flags, *headers, *texts.values(), *(path.read_text() for path in TOOL)) + ".cpp")
    if not remembered.exists():
        CACHE.mkdir(parents=True, exist_ok=True)
        forget_old_tables()
        fresh = read_headers(llvm, root, headers, flags)
        write_whole(remembered, lambda path: path.write_text(fresh))

    text = remembered.read_text()
    output.parent.mkdir(parents=True, exist_ok=True)
    if not output.exists() or output.read_text() != text:
        output.write_text(text)
    escaped = [str(path).replace(" ", "\\ ") for path in [output, *texts, *TOOL]]
    output.with_suffix(".d").write_text(f"{escaped[0]}: {' '.join(escaped[1:])}\n")


if __name__ == "__main__":
    main(*sys.argv[1:])
