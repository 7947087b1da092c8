"""Joins neighbouring sources, since four compile as one file in the time that two take alone: neighbours.py FOLDER SOURCE...

Writes files into the folder that include up to four sources each, and their names into its list.txt. What one source says
for itself alone must not mean anything in another, so those that share such a word are kept apart.
"""

import functools
import itertools
import os
import pathlib
import re
import sys

MOST = 4
UNNAMED = re.compile(r"^namespace \{$(.*?)^\}  // namespace$", re.M | re.S)
TYPE = re.compile(r"^(?:struct|union|(?:enum )?class|enum(?! class)) (\w+)", re.M)
FUNCTION_OR_VALUE = re.compile(r"^(?:[^\s/#}(=]+ )+[*&]?(\w+)(?=[ ({\[=;]([^;]*;))", re.M)  # with all up to its end
FURTHER_VALUE = re.compile(r",\s+[*&]?(\w+)(?= = |[;{\[])")
SHORTHAND = re.compile(r"^(?:using|namespace) (\w+) = .*|^#define (\w+).*", re.M)
DIRECTIVE = re.compile(r"^using namespace .*", re.M)
HEADER = re.compile(r'^#include "(.*)"', re.M)


def declared(text):
    names = set(TYPE.findall(text))
    for name, rest in FUNCTION_OR_VALUE.findall(text):
        names.update([name, *FURTHER_VALUE.findall(rest)])
    return names


@functools.cache
def declared_by(header):
    return declared(pathlib.Path(header).read_text())


class Source:
    def __init__(self, path):
        text = pathlib.Path(path).read_text()
        self.path = path
        self.headers = list(filter(os.path.exists, (f"src/{name}" for name in HEADER.findall(text))))
        self.words = set(re.findall(r"\w+", text)).union(*map(declared_by, self.headers))
        self.own = declared("".join(UNNAMED.findall(text)))
        self.shorthands = {found[1] or found[2]: found[0] for found in SHORTHAND.finditer(text)}
        self.directives = set(DIRECTIVE.findall(text))

    def disturbs(self, other):
        return (self.own & other.words or self.directives != other.directives or
                any(name in other.words and other.shorthands.get(name) != text for name, text in self.shorthands.items()))


# The second folder below src, with all in it: "src/room/bosses". Within it, a new source may change the groups behind it.
def district(path):
    return "/".join(os.path.dirname(path).split("/")[:3])


# Each joins the nearest that has room and bears it.
def join(sources):
    groups = []
    for source in map(Source, sources):
        for group in reversed(groups):
            if len(group) < MOST and not any(source.disturbs(other) or other.disturbs(source) for other in group):
                group.append(source)
                break
        else:
            groups.append([source])
    return groups


def write(path, text):
    if not path.exists() or path.read_text() != text:
        path.parent.mkdir(parents=True, exist_ok=True)
        path.write_text(text)


if __name__ == "__main__":
    folder = pathlib.Path(sys.argv[1])
    joined = []
    read = set()
    present = [path for path in sys.argv[2:] if os.path.exists(path)]
    for _, sources in itertools.groupby(present, district):
        for group in join(sources):
            joined.append(folder / group[0].path)
            write(joined[-1], "".join(f'#include "{source.path.removeprefix("src/")}"\n' for source in group))
            read.update(*([source.path, *source.headers] for source in group))
    write(folder / "list.txt", "".join(f"{path}\n" for path in joined))
    escaped = [os.path.abspath(path).replace(" ", "\\ ") for path in sorted(read)]
    write(folder / "list.d", f"joined/list.txt: {' '.join(escaped)}\n")
