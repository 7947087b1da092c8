"""Sorts types into the kinds of `TypeKind`, and knows what generated code may do with each.

The compiler's own traits can't be asked: a class that holds a vector of unique pointers claims to be copyable, and
fails only when it is copied. So whatever isn't known to work counts as not working.
"""

import functools

from declarations import Field, Record
from spelling import parse

SIGNED = {"char", "signed char", "short", "int", "long", "long long"}
UNSIGNED = {"unsigned char", "unsigned short", "unsigned int", "unsigned long", "unsigned long long", "char8_t",
            "char16_t", "char32_t", "std::byte"}
NAMED = {"void": "Void", "bool": "Bool", "float": "Float", "double": "Float", "Value": "Value",
         **dict.fromkeys(SIGNED, "Signed"), **dict.fromkeys(UNSIGNED, "Unsigned")}
TEXTS = {"std::basic_string": "String", "std::basic_string_view": "StringView"}
POINTERS = {"Ref": "Ref", "std::shared_ptr": "Shared", "std::unique_ptr": "Unique"}
SEQUENCES = {"std::vector", "std::deque", "std::list"}
SETS = {"std::set", "std::unordered_set"}
MAPS = {"std::map", "std::unordered_map", "OrderedMap"}
WIRE_INTEGERS = {"BigEndian", "Unaligned"}
GEOMETRY = {"glm::vec<2, float": ("Vec2", "xy"), "glm::vec<3, float": ("Vec3", "xyz"),
            "glm::vec<4, float": ("Vec4", "xyzw"), "glm::qua<float": ("Quat", "xyzw")}
# These neither copy nor destroy what their arguments name.
NOT_OWNING = {"Ref", "std::shared_ptr", "std::weak_ptr", "Callback", "ListenerList", "std::function", "std::span",
              "std::basic_string", "std::basic_string_view", "std::bitset", "std::chrono::duration",
              "std::chrono::time_point", "glm::mat", "glm::vec", "glm::qua", "Text", *WIRE_INTEGERS}
# These can be copied if their arguments can.
COPYING = {*SEQUENCES, *SETS, *MAPS, "std::array", "std::optional", "std::pair", "std::tuple", "std::variant",
           "std::queue", "std::stack", "std::allocator", "std::less", "std::greater", "std::hash", "std::equal_to"}
KEYS = {"Bool", "Signed", "Unsigned", "Enum", "Float", "String"}
CONTAINERS = {"Optional", "List", "Map"}


def assuming_true_while_asked(question):
    """Caches a question about a type that may contain itself."""
    answers = {}

    def ask(self, subject):
        if subject not in answers:
            answers[subject] = True
            answers[subject] = bool(question(self, subject))
        return answers[subject]

    return ask


def referent(parameter):
    return parameter.args[0] if parameter.shape in ("reference", "rvalue") else parameter


class Kinds:
    def __init__(self, declarations):
        self.declarations = declarations

    @functools.cache
    def record(self, type):
        for start, (name, fields) in GEOMETRY.items():
            if type.shape == "template" and type.text.startswith(start):
                return Record(name, type.text, fields=[Field(field, parse("float")) for field in fields])
        if type.name == "std::pair":
            return Record(type.text, type.text, fields=[Field("first", type.args[0]), Field("second", type.args[1])])
        return self.declarations.record(type.text) if type.shape in ("name", "template") else None

    def is_library_record(self, type):
        return type.name.startswith(("glm::", "std::")) and self.record(type) is not None

    def is_class(self, type):
        return type.text != "Value" and type.shape == "name" and self.declarations.is_class(type.text)

    @functools.cache
    def kind(self, type):
        if type.shape == "name":
            return self.kind_of_name(type)
        if type.shape == "pointer":
            target = type.args[0]
            if target.text == "char" and target.const:
                return "CString"
            return "Pointer" if self.is_class(target) else "Opaque"
        if type.shape == "array" or type.name == "std::array":
            if type.args[0].text == "char":
                return "FixedText"
            return "Array" if self.is_element(type.args[0]) and self.length(type).isdigit() else "Opaque"
        return self.kind_of_template(type) if type.shape == "template" else "Opaque"

    def kind_of_name(self, type):
        if type.text in NAMED:
            return NAMED[type.text]
        if self.declarations.enum(type.text):
            return "Enum"
        return "Record" if self.is_class(type) else "Opaque"

    def kind_of_template(self, type):
        name, first = type.name, type.args[0] if type.args else parse("void")
        if name in TEXTS and first.text == "char":
            return TEXTS[name]
        if name == "Text":
            return "FixedText"
        if name in POINTERS and self.is_class(first) and len(type.args) == 1:
            return POINTERS[name]
        if name == "Callback" and first.shape == "function" and self.is_signature(first):
            return "Callback"
        if name == "ListenerList" and self.kind(first) == "Callback":
            return "Event"
        if name == "std::span" and self.is_element(first) and all(len(a.text) > 18 for a in type.args[1:]):
            return "Span"  # a second argument is the longest number when the length is free
        if name in MAPS and self.is_element(first) and self.is_element(type.args[1]):
            return "Map"
        if name in SEQUENCES | SETS | {"std::optional"} and self.is_element(first):
            return "Optional" if name == "std::optional" else "List"
        if self.is_library_record(type):
            return "Record" if all(self.is_element(field.type) for field in self.record(type).fields) else "Opaque"
        return NAMED.get(first.text, "Opaque") if name in WIRE_INTEGERS else "Opaque"

    @staticmethod
    def length(array):
        return array.name if array.shape == "array" else array.args[1].text.rstrip("UL")

    def is_element(self, type):
        kind = self.kind(type)
        return kind not in ("Opaque", "Void") and (kind != "Record" or self.record(type) is not None)

    def is_signature(self, function):
        result, *parameters = function.args
        return all(map(self.can_pass, parameters)) and (result.text == "void" or self.can_make(result))

    def can_pass(self, parameter):
        """Whether generated code can hand such a parameter on."""
        type = referent(parameter)
        if self.kind(type) in ("Opaque", "Void", "Unique") or parameter.shape == "array":
            return False
        if parameter.shape == "reference":
            return True
        return self.can_copy(type) or self.only_moves(type)

    def can_return(self, result):
        kind = self.kind(referent(result))
        if kind in ("Opaque", "Unique") or result.shape == "rvalue":
            return False
        if result.shape == "reference" or kind == "Void":
            return True
        if kind == "Record":
            return self.record(result) is not None and self.can_destroy(result)
        return self.can_make(result)

    def can_instantiate(self, type):
        """The methods of a base such as `Singleton<T>` make a `T`."""
        classes = [(argument, self.record(argument)) for argument in type.args if self.is_class(argument)]
        return all(record and not record.abstract and self.has_default(argument, True) and self.can_destroy(argument)
                   and (not record.constructors or any(c.required == 0 and c.callable for c in record.constructors))
                   for argument, record in classes)

    def only_moves(self, type):
        record = self.record(type) if self.kind(type) == "Record" else None
        return bool(record) and self.can_destroy(type) and any(
            self.copies(record, c, "rvalue") and c.callable and not c.defaulted for c in record.constructors)

    @staticmethod
    def copies(record, method, shape):
        return len(method.parameters) == 1 and method.parameters[0].shape == shape and \
            method.parameters[0].args[0].text == record.spelling

    def derives_from(self, record, name):
        bases = [self.record(base) for base, _ in record.bases]
        return record.name == name or any(base and self.derives_from(base, name) for base in bases)

    def parts(self, record):
        return [base for base, _ in record.bases] + [field.type for field in record.data()]

    def is_simple(self, type):
        return type.shape == "pointer" or type.text in NAMED or type.text.rstrip("UL").isdigit() or \
            type.name in NOT_OWNING or type.text == "std::filesystem::path" or self.declarations.enum(type.text)

    @assuming_true_while_asked
    def can_copy(self, type):
        if self.is_simple(type):
            return True
        if type.shape == "array" or type.name in COPYING:
            return all(self.can_copy(part) and not part.const for part in type.args)
        record = self.record(type)
        if not record or record.name == "Object" or record.overlapping:
            return False
        special = record.constructors + [method for method in record.methods if method.name == "operator="]
        copies = [method for method in special if self.copies(record, method, "reference")]
        if any(method.deleted or not method.public for method in copies):
            return False
        if len(copies) < 2 and any(self.copies(record, method, "rvalue") for method in special):
            return False
        return all(self.can_copy(part) and not part.const for part in self.parts(record))

    @assuming_true_while_asked
    def can_destroy(self, type):
        if self.is_simple(type) or type.shape in ("reference", "other"):
            return True
        if type.name == "std::unique_ptr" and len(type.args) == 1:
            owned = type.args[0]
            return bool(self.is_simple(owned) or self.record(owned)) and self.can_destroy(owned)
        record = self.record(type)
        if not record:
            return not self.is_class(type) and all(map(self.can_destroy, type.args))
        if record.destructor and not record.destructor.defaulted:
            return record.destructor.callable
        return all(map(self.can_destroy, self.parts(record)))

    def can_define_constructor(self, record):
        """Whether a constructor that the compiler writes would compile here."""
        return all(self.can_destroy(part) and (not self.record(part) or self.has_default(part, True))
                   for part in self.parts(record))

    def has_default(self, type, as_part=False):
        record = self.record(type)
        defaults = [c for c in record.constructors if c.required == 0 and c.callable and (c.public or as_part)]
        if record.constructors and not defaults:
            return as_part  # its owner has a start value for it, or the compiler's own trait says no
        return (defaults and not defaults[0].defaulted) or self.can_define_constructor(record)

    def surely_has_default(self, type):
        record = self.record(type)
        if not record:
            return self.surely_has_default(type.args[0]) if self.kind(type) == "Array" else True
        written = any(c.required == 0 and c.callable and not c.defaulted for c in record.constructors)
        return self.has_default(type) and (written or all(map(self.surely_has_default, self.parts(record))))

    @assuming_true_while_asked
    def can_make(self, type):
        """Whether generated code can construct, fill, move and destroy one."""
        kind = self.kind(type)
        if kind in ("Opaque", "Void", "Unique"):
            return False
        if kind == "Record":
            return self.can_copy(type) and not self.record(type).abstract and self.surely_has_default(type)
        if (kind == "Map" or type.name in SETS) and self.kind(type.args[0]) not in KEYS:
            return False
        if kind in CONTAINERS and not all(extra.name in COPYING for extra in type.args[1 + (kind == "Map"):]):
            return False
        if kind in CONTAINERS or kind == "Array":
            element = type.args[kind == "Map"]
            return self.can_make(element) and not element.const and (kind == "Array" or element.shape != "array")
        return True
