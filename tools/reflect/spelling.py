"""Takes the compiler's canonical spelling of a type apart.

Types are handled as text, because libclang doesn't show the members of an instantiated template: they are made by
putting the arguments into the spellings of the template's own members.
"""

import functools
import re
from typing import NamedTuple

UNSPELLABLE = re.compile(r"\((anonymous|unnamed|lambda)|type-parameter|\b(volatile|typename|decltype|auto)\b")


class Type(NamedTuple):
    shape: str  # name, template, pointer, reference, rvalue, array, function or other
    text: str  # without its own const
    const: bool = False
    name: str = ""  # of a template; the length of an array
    args: tuple = ()  # what it is made of; a function's result comes first


def outer_marks(text, marks):
    """The places of those characters outside all brackets."""
    places, depth = [], 0
    for place, character in enumerate(text):
        if depth == 0 and character in marks:
            places.append(place)
        depth += (character in "<([") - (character in ">)]")
    return places


def parse_list(text):
    cuts = [-1, *outer_marks(text, ","), len(text)]
    return tuple(parse(text[a + 1:b].strip()) for a, b in zip(cuts, cuts[1:])) if text.strip() else ()


@functools.cache
def parse(text):
    if UNSPELLABLE.search(text):
        return Type("other", text)
    if parentheses := outer_marks(text, "("):
        if len(parentheses) > 1 or not text.endswith(")"):
            return Type("other", text)
        result, parameters = text[:parentheses[0]].strip(), text[parentheses[0] + 1:-1]
        return Type("function", text, args=(parse(result), *parse_list(parameters)))
    if text.endswith("]"):
        start = outer_marks(text, "[")[0]
        end = text.index("]", start)
        element = parse((text[:start] + text[end + 1:]).strip())
        return Type("array", text, element.const, text[start + 1:end], (element,))
    if text.endswith("*const"):
        return parse(text.removesuffix("const"))._replace(const=True)
    for ending, shape in ("&&", "rvalue"), ("&", "reference"), ("*", "pointer"):
        if text.endswith(ending):
            return Type(shape, text, args=(parse(text.removesuffix(ending).strip()),))
    if text.startswith("const "):
        return parse(text.removeprefix("const "))._replace(const=True)
    brackets = outer_marks(text, "<")
    if len(brackets) == 1 and text.endswith(">"):
        return Type("template", text, name=text[:brackets[0]], args=parse_list(text[brackets[0] + 1:-1]))
    return Type("name", text)
