"""Reads classes and enums from headers with libclang."""

import dataclasses
import functools
import os
import re
import sys

from clang import cindex
from clang.cindex import AccessSpecifier, AvailabilityKind, CursorKind

from spelling import Type, parse

FLAGS = ["-std=c++20", "-w"]
CLASSES = CursorKind.CLASS_DECL, CursorKind.STRUCT_DECL, CursorKind.UNION_DECL
SCOPED = *CLASSES, CursorKind.ENUM_DECL, CursorKind.CLASS_TEMPLATE
TEMPLATE_PARAMETERS = CursorKind.TEMPLATE_TYPE_PARAMETER, CursorKind.TEMPLATE_NON_TYPE_PARAMETER


@dataclasses.dataclass
class Field:
    name: str
    type: Type
    public: bool = True
    static: bool = False
    addressable: bool = True
    only_declared: bool = False  # a static constant that has a value but no storage


@dataclasses.dataclass
class Method:
    name: str
    result: Type
    parameters: list
    required: int
    public: bool
    static: bool
    const: bool
    deleted: bool
    defaulted: bool
    callable: bool


@dataclasses.dataclass
class Record:
    name: str
    spelling: str
    bases: list = dataclasses.field(default_factory=list)  # (type, is public)
    fields: list = dataclasses.field(default_factory=list)
    methods: list = dataclasses.field(default_factory=list)
    constructors: list = dataclasses.field(default_factory=list)
    destructor: Method = None
    abstract: bool = False
    overlapping: bool = False  # a union with members that need constructing, or a class with an unnamed one

    def data(self):
        return [field for field in self.fields if not field.static]


@dataclasses.dataclass
class Enum:
    name: str
    integer: Type
    items: list


def parse_source(text, flags, keep_to_own_declarations=False):
    index = cindex.Index.create(excludeDecls=keep_to_own_declarations)
    options = cindex.TranslationUnit.PARSE_SKIP_FUNCTION_BODIES
    unit = index.parse("umbrella.cpp", FLAGS + flags, [("umbrella.cpp", text)], options)
    return unit, [d.format() for d in unit.diagnostics if d.severity >= cindex.Diagnostic.Error]


def precompile(header, output, flags):
    options = cindex.TranslationUnit.PARSE_INCOMPLETE | cindex.TranslationUnit.PARSE_SKIP_FUNCTION_BODIES
    unit = cindex.Index.create().parse(header, [*FLAGS, *flags, "-xc++-header"], None, options)
    unit.save(output)


def parse_headers(headers, flags, precompiled):
    """Stops at a parse error, after which the reader would take unknown types for `int`."""
    text = "".join(f'#include "{header}"\n' for header in headers)
    try:
        unit, errors = parse_source(text, [*flags, "-include-pch", str(precompiled)], True)
        if not errors:
            return unit
    except cindex.TranslationUnitLoadError:
        pass
    unit, errors = parse_source(text, flags)
    if errors:
        sys.exit("\n".join(errors[:10]))
    precompiled.unlink(missing_ok=True)  # it was the cause: the system's headers have changed
    return unit


@functools.cache
def file_bytes(name):
    with open(name, "rb") as file:
        return file.read()


def source_of(cursor):
    extent = cursor.extent
    start = extent.start
    return file_bytes(start.file.name)[start.offset:extent.end.offset] if start.file else b""


def is_public(cursor):
    return cursor.access_specifier == AccessSpecifier.PUBLIC


def is_named(cursor):
    return cursor.spelling.isidentifier() and not cursor.is_anonymous()


class Declarations:
    """The classes and enums that the project's headers declare, by qualified name."""

    def __init__(self, unit, root):
        self.unit = unit
        self.root = root
        self.cursors = {}
        self.specialized = set()
        self.opened = set()
        self.gather(unit.cursor, "")

    def gather(self, scope, prefix):
        for cursor in scope.get_children():
            kind_id = cursor._kind_id
            if kind_id == CursorKind.CLASS_TEMPLATE_PARTIAL_SPECIALIZATION.value:
                self.specialized.add(prefix + cursor.spelling)
            elif kind_id == CursorKind.NAMESPACE.value:
                if cursor.spelling and self.file_of(cursor):
                    self.gather(cursor, f"{prefix}{cursor.spelling}::")
            elif any(kind_id == kind.value for kind in SCOPED) and self.file_of(cursor) and is_named(cursor):
                self.add(cursor, prefix)

    def add(self, cursor, prefix):
        if cursor.semantic_parent != cursor.lexical_parent:
            return  # defined outside its class, which has declared it
        if cursor.kind in CLASSES and cursor.displayname.endswith(">"):
            self.specialized.add(prefix + cursor.spelling)
        else:
            self.cursors[prefix + cursor.spelling] = cursor.get_definition() or cursor

    def file_of(self, cursor):
        """Its header, counted from the root of the sources; None for a library's."""
        file = cursor.location.file
        path = os.path.abspath(file.name) if file else ""
        return path.removeprefix(self.root) if path.startswith(self.root) else None

    def open(self, name):
        cursor = self.cursors.get(name)
        if name not in self.opened and cursor is not None and cursor.kind in CLASSES:
            self.opened.add(name)
            self.gather(cursor, name + "::")

    def find(self, name):
        outer = name.rpartition("::")[0]
        if outer and name not in self.cursors and self.find(outer) is not None:
            self.open(outer)
        return self.cursors.get(name)

    def defined_in(self, headers):
        """The names of all that those headers define, nested ones too."""
        names, seen = [], set()
        while fresh := [name for name in self.cursors if name not in seen]:
            seen.update(fresh)
            for name in fresh:
                cursor = self.cursors[name]
                if cursor.is_definition() and self.file_of(cursor) in headers:
                    names.append(name)
                    self.open(name)
        return names

    def is_class(self, name):
        cursor = self.find(name)
        return cursor is not None and cursor.kind in CLASSES

    @functools.cache
    def enum(self, name):
        cursor = self.find(name)
        if cursor is None or cursor.kind != CursorKind.ENUM_DECL:
            return None
        items = [c.spelling for c in cursor.get_children() if c._kind_id == CursorKind.ENUM_CONSTANT_DECL.value]
        return Enum(name, parse(cursor.enum_type.get_canonical().spelling), items)

    @functools.cache
    def record(self, name):
        """None unless it is a complete class, or an instance of a simple template."""
        wanted = parse(name)
        if wanted.shape == "template":
            return self.instantiate(wanted)
        if not self.is_class(name) or not self.cursors[name].is_definition():
            return None
        cursor = self.cursors[name]
        record = RecordReader(name, {}).read(cursor)
        unions = [c for c in [cursor, *cursor.get_children()] if c._kind_id == CursorKind.UNION_DECL.value]
        record.overlapping = not all(union.type.is_pod() for union in unions)
        record.abstract = cursor.is_abstract_record()
        return record

    def instantiate(self, instance):
        cursor = self.find(instance.name)
        if cursor is None or not cursor.is_definition() or instance.name in self.specialized:
            return None
        parameters = [c for c in cursor.get_children() if any(c._kind_id == k.value for k in TEMPLATE_PARAMETERS)]
        if len(parameters) != len(instance.args) or any(b"..." in source_of(c) for c in parameters):
            return None
        if any(argument.const or argument.shape not in ("name", "template") for argument in instance.args):
            return None
        words = {}
        for number, (parameter, argument) in enumerate(zip(parameters, instance.args)):
            words[f"type-parameter-0-{number}"] = words[parameter.spelling or "_"] = argument.text
        return RecordReader(instance.text, words).read(cursor)


class RecordReader:
    def __init__(self, name, words):
        self.record = Record(name, name)
        self.words = words
        self.pattern = re.compile(r"(?<![:\w])(" + "|".join(map(re.escape, words)) + r")\b") if words else None

    def type_of(self, clang_type):
        text = clang_type.get_canonical().spelling
        if self.pattern:  # libclang drops the namespace of a template whose arguments are still open
            text = re.sub(r"(?<![:\w])(?=(vector|allocator|shared_ptr)<)", "std::", text)
        return parse(self.pattern.sub(lambda match: self.words[match[1]], text) if self.pattern else text)

    def read(self, cursor):
        record = self.record
        for member in cursor.get_children():
            kind_id = member._kind_id
            if kind_id == CursorKind.CXX_BASE_SPECIFIER.value:
                record.bases.append((self.type_of(member.type), is_public(member)))
            elif kind_id == CursorKind.FIELD_DECL.value:
                record.fields.append(Field(member.spelling, self.type_of(member.type), is_public(member),
                                           addressable=not member.is_bitfield()))
            elif kind_id == CursorKind.VAR_DECL.value:
                record.fields.append(self.static_field(member))
            elif kind_id == CursorKind.CXX_METHOD.value:
                record.methods.append(self.method(member))
            elif kind_id == CursorKind.CONSTRUCTOR.value:
                record.constructors.append(self.method(member))
            elif kind_id == CursorKind.DESTRUCTOR.value:
                record.destructor = self.method(member)
        return record

    def static_field(self, cursor):
        source = source_of(cursor)
        return Field(cursor.spelling, self.type_of(cursor.type), is_public(cursor), static=True,
                     addressable=b"thread_local" not in source,
                     only_declared=not cursor.is_definition() and (b"=" in source or b"{" in source))

    def method(self, cursor):
        arguments = list(cursor.get_arguments())
        source = source_of(cursor)
        required = len(arguments)
        while required and b"=" in source and b"=" in source_of(arguments[required - 1]):
            required -= 1
        signature = cursor.type
        deleted = cursor.availability == AvailabilityKind.NOT_AVAILABLE
        restricted = re.search(rb"\b(consteval|requires)\b|\.\.\.\s*\)", source) or signature.spelling.endswith("&&")
        return Method(cursor.spelling, self.type_of(cursor.result_type),
                      [self.type_of(parameter) for parameter in signature.get_canonical().argument_types()],
                      required, is_public(cursor), cursor.is_static_method(), cursor.is_const_method(), deleted,
                      cursor.is_default_method(), not deleted and not restricted)
