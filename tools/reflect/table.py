"""Writes the descriptions of classes and enums as C++ constants, in the terms of engine/reflect/Table.h."""

import functools

from kinds import CONTAINERS, COPYING, NOT_OWNING, Kinds, referent
from spelling import parse

# Vectors of these are alike whatever they point at, so one instance of the operations serves all.
ERASED = {"Ref": "Ref<Object>", "Shared": "std::shared_ptr<void>", "Pointer": "void*", "Callback": "CallbackBase"}


def flag(value):
    return "true" if value else "false"


def spell(type):
    return type.text if not type.const or type.shape == "array" else f"{type.text} const"


class Table:
    def __init__(self, declarations):
        self.declarations = declarations
        self.kinds = Kinds(declarations)
        self.folder = ""
        self.lines = []
        self.classes = {}
        self.enums = []
        self.waiting = []  # instances of templates, which no header's table has as its own

    def write(self, headers):
        self.folder = headers[0].rpartition("/")[0]
        for name in self.declarations.defined_in(set(headers)):
            if enum := self.declarations.enum(name):
                self.add_enum(enum)
            elif self.kinds.is_class(parse(name)):
                self.add_class(parse(name))
        while self.waiting:
            self.add_class(self.waiting.pop())
        classes = self.array("ClassInfo", list(self.classes.values()))
        enums = self.array("EnumInfo", self.enums)
        includes = [f'#include "{header}"' for header in ["engine/reflect/Table.h", *headers]]
        # Several tables are compiled as one file, so each has a namespace of its own.
        return "\n".join(["// Written by tools/reflect.", *includes, f"namespace {self.folder.replace('/', '_')}_table {{",
                          "namespace {", *self.lines, f"const Table table_({classes}, {enums});", "}", "}", ""])

    def define(self, prefix, pattern):
        name = f"{prefix}{len(self.lines)}_"
        self.lines.append(pattern.replace("@", name))
        return name

    def array(self, type, items):
        if not items:
            return "{}"
        name = self.define("a", f"constinit const {type} @[] = {{\n  " + ",\n  ".join(items) + "};")
        return f"{{{name}, {len(items)}}}"

    @functools.cache
    def alias(self, text):
        return self.define("u", f"using @ = {text};")

    def add_enum(self, enum):
        items = self.array("EnumInfo::Item", [f'{{"{i}", int64_t({enum.name}::{i})}}' for i in enum.items])
        self.enums.append(f'{{"{enum.name}", {items}}}')

    def add_class(self, type):
        record = self.kinds.record(type)
        if record.name in self.classes:
            return
        own = self.alias(record.spelling)
        bases = [base for base, public in record.bases if public and self.kinds.record(base) and
                 base.name not in NOT_OWNING | COPYING]
        self.waiting += [base for base in bases if base.shape == "template"]
        parts = [
            f'"{record.name}", &typeid({own}), sizeof({own}), __is_polymorphic({own})',
            self.array("char* const", [f'"{self.kinds.record(base).name}"' for base in bases]),
            self.array("FieldInfo", [self.field(own, field) for field in record.fields
                                     if field.addressable and field.name and referent(field.type) is field.type]),
            self.array("MethodInfo", [self.method(own, record, method) for method in record.methods
                                      if method.name.isidentifier() and not method.deleted]),
            *self.lifetime(own, type, record),
            f'"{self.folder}"',
        ]
        self.classes[record.name] = "{" + ", ".join(parts) + "}"

    def lifetime(self, own, type, record):
        kinds = self.kinds
        is_base_template = type.shape == "template" and not kinds.is_library_record(type)
        mortal = not is_base_template and kinds.can_destroy(type)
        makes = mortal and not record.abstract
        constructors = [self.constructor(own, record, c, makes) for c in record.constructors if not c.deleted and not (
            c.defaulted or kinds.copies(record, c, "reference") or kinds.copies(record, c, "rvalue"))]
        decodes = kinds.derives_from(record, "Asset") and any(
            m.name == "Decode" and m.static and m.result.name == "std::shared_ptr" and m.required == 1 and
            m.parameters[0].name == "std::basic_string_view" for m in record.methods)
        return [self.array("MethodInfo", constructors),
                f"kConstruct<{own}>" if makes and kinds.has_default(type) else "nullptr",
                f"kDestroy<{own}>" if mortal else "nullptr",
                f"kAssign<{own}>" if makes and kinds.can_copy(type) else "nullptr",
                f"kOwn<{own}>" if makes else "nullptr",
                f"DecodeAs<{own}>" if decodes else "nullptr"]

    def field(self, own, field):
        place = f"0, __builtin_addressof({own}::{field.name})"
        if not field.static:
            place = f"__builtin_offsetof({own}, {field.name})"
        elif field.only_declared:
            place = "0, &" + self.define("k", f"constexpr auto @ = {own}::{field.name};")
        return f'{{"{field.name}", {self.type(field.type)}, {flag(field.public)}, {flag(field.type.const)}, {place}}}'

    def method(self, own, record, method):
        const = "const " if method.const else ""
        callee = f"{own}::{method.name}" if method.static else f"(({const}{own}*)self)->{method.name}"
        counts = self.argument_counts(method, [m for m in record.methods if m.name == method.name])
        thunk = "nullptr"
        if counts and self.kinds.can_return(method.result) and self.kinds.can_instantiate(parse(record.spelling)):
            thunk = self.thunk(method.parameters, counts,
                               lambda arguments: self.store(method.result, f"{callee}({', '.join(arguments)})"))
        return self.signature(method.name, method.result, method.parameters, counts, method.public, method.static, thunk)

    def constructor(self, own, record, method, makes):
        counts = self.argument_counts(method, record.constructors) if makes and method.public else []
        thunk = "nullptr"
        if counts:
            thunk = self.thunk(method.parameters, counts, lambda arguments: f"::new (r) {own}({', '.join(arguments)})")
        return self.signature(method.name, parse("void"), method.parameters, counts, method.public, False, thunk)

    def argument_counts(self, method, overloads):
        """The numbers of arguments with which it can be called, and without doubt which overload is meant."""
        def alike(mine, theirs):
            told_apart = mine != theirs and mine is not referent(mine) and theirs is not referent(theirs)
            return referent(mine).text == referent(theirs).text and not told_apart

        def rivals(count):
            return any(other is not method and (other.const == method.const or other.static or method.static) and
                       other.required <= count <= len(other.parameters) and
                       all(map(alike, method.parameters[:count], other.parameters)) for other in overloads)

        counts = []
        for count in range(method.required, len(method.parameters) + 1 if method.callable else 0):
            if not all(map(self.kinds.can_pass, method.parameters[:count])):
                break
            counts = [] if rivals(count) else [*counts, count]
        return counts

    def signature(self, name, result, parameters, counts, public, static, thunk):
        fewest, most = (counts[0], counts[-1]) if counts else (0, 0)
        return (f'{{"{name}", {self.parameter(result)}, {self.parameters(tuple(parameters))}, {fewest}, {most}, '
                f"{flag(public)}, {flag(static)}, {thunk}}}")

    @functools.cache
    def parameters(self, types):
        return self.array("ParameterInfo", [self.parameter(type) for type in types])

    def parameter(self, type):
        passing = "Copy" if type.shape != "reference" else "ConstReference" if type.args[0].const else "Reference"
        return f"{{{self.type(referent(type))}, Passing::{passing}}}"

    def thunk(self, parameters, counts, statement):
        arguments = [self.argument(type, f"a[{i}]") for i, type in enumerate(parameters[:counts[-1]])]
        body = "".join(f"if (n == {count}) {statement(arguments[:count])}; else " for count in counts[:-1])
        return self.define("f", f"void @(void* self, void** a, int n, void* r) {{ {body}{statement(arguments)}; }}")

    def argument(self, parameter, address):
        type = referent(parameter)
        own = self.alias(type.text)
        if parameter.shape == "reference":
            return f"*({'const ' if type.const else ''}{own}*){address}"
        if self.kinds.kind(type) == "Record" and self.kinds.can_copy(type):
            return f"{own}(*(const {own}*){address})"  # the caller keeps its record
        return f"({own}&&)*({own}*){address}"

    def store(self, result, call):
        if result.text == "void":
            return call
        if result.shape == "reference":
            return f"*(const void**)r = __builtin_addressof({call})"
        return f"::new (r) {self.alias(result.text)}({call})"

    def type(self, type):
        return "&" + self.describe(type._replace(const=False))

    @functools.cache
    def describe(self, type):
        kind = self.kinds.kind(type)
        pointer_id = "nullptr" if kind == "Opaque" else f"&typeid({self.alias(type.text)}*)"
        name = type.text.replace('"', "'").replace("@", "")
        members = {"kind": f"TypeKind::{kind}", "name": f'"{name}"', "pointerId": pointer_id, **self.details(type, kind)}
        return self.define("t", "const TypeInfo @{" + ", ".join(f".{k} = {v}" for k, v in members.items()) + "};")

    def details(self, type, kind):
        if kind in ("Bool", "Signed", "Unsigned", "Float", "FixedText"):
            return {"size": f"sizeof({self.alias(type.text)})", "isBigEndian": flag(type.name == "BigEndian"),
                    "mayBeFull": flag(type.name == "Text")}
        if kind == "Enum":
            integer = self.declarations.enum(type.text).integer
            return {"size": f"sizeof({integer.text})", "target": f'"{type.text}"', "element": self.type(integer)}
        if kind == "Record" and type.shape == "template":
            self.waiting.append(type)
            return {"target": f'"{self.kinds.record(type).name}"'}
        if kind in ("Record", "Ref", "Shared", "Unique", "Pointer"):
            return {"target": f'"{type.text if kind == "Record" else type.args[0].text}"'}
        if kind == "Array":
            return {"size": self.kinds.length(type), "element": self.type(type.args[0])}
        if kind in ("Span", "Event"):
            return {"element": self.type(type.args[0])}
        if kind in CONTAINERS:
            return self.container(type, kind)
        return self.callback(type.args[0]) if kind == "Callback" else {}

    def container(self, type, kind):
        details = {"element": self.type(type.args[kind == "Map"])}
        if kind == "Map":
            details["key"] = self.type(type.args[0])
        erased = ERASED.get(self.kinds.kind(type.args[0])) if type.name == "std::vector" else None
        own = self.alias(f"std::vector<{erased}>" if erased else type.text)
        return {**details, "container": f"&{'kContainer' if self.kinds.can_make(type) else 'kReadOnlyContainer'}<{own}>"}

    def callback(self, function):
        result, *parameters = function.args
        returned = self.alias(result.text)
        declared = "".join(f", {self.alias(spell(type))} p{i}" for i, type in enumerate(parameters))
        pointer = self.alias(f"{returned} (*)(const CallbackBase&{declared})")
        callee = f"(({pointer})((CallbackBase*)self)->invoke_)"
        counts = [len(parameters)]
        thunk = self.thunk(parameters, counts, lambda arguments: self.store(
            result, f"{callee}({', '.join(['*(CallbackBase*)self', *arguments])})"))
        description = self.signature("callback", result, parameters, counts, True, False, thunk)
        signature = self.define("s", f"constinit const MethodInfo @{description};")
        addresses = "".join(f"(void*)__builtin_addressof(p{i}), " for i in range(len(parameters)))
        run = f"void* a[] = {{{addresses}nullptr}}; RunErasedClosure(self, {signature}, a"
        body = f"{run}, nullptr);" if result.text == "void" else f"{returned} r{{}}; {run}, &r); return r;"
        invoker = self.define("i", f"{returned} @(const CallbackBase& self{declared}) {{ {body} }}")
        return {"signature": f"&{signature}", "scriptInvoker": f"(void (*)()){invoker}"}
