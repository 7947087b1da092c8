/*
 * Moves data between JSON and memory that class information describes, and from one such object to
 * another. Reader walks the JSON and the TypeInfo side by side and writes at the address it is
 * given, Write and ToJson call each other to go the opposite way, and CopyData does a similar walk
 * with two addresses. HoldsData decides which fields are written out or copied. Failures are
 * exceptions, and what was filled before one stays filled.
 */
#include "engine/reflect/Json.h"

#include <charconv>
#include <cstring>
#include <nlohmann/json.hpp>

#include "engine/content/Asset.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Storage.h"

using nlohmann::json;

namespace {

constexpr char kClassMember[] = "type";

template <class Integer>
bool ParseWhole(std::string_view text, Integer& value, int base = 10) {
  // from_chars stops at the first character it can't use, so 12a parses as 12 but fails the
  // comparison with the end. Empty text and numbers too big for the type fail through the error.
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value, base);
  return error == std::errc() && end == text.data() + text.size();
}

bool HoldsData(const TypeInfo& type) {
  using enum TypeKind;
  switch (type.kind) {
    case Opaque:
    case StringView:
    case CString:
    case Unique:
    case Pointer:
    case Span:
    case Callback:
    case Event:
      return false;
    case Record:
      return type.Class();
    default:
      // A container counts only if elements can be added to it and are data themselves, so a list
      // of callbacks is left out as a whole.
      return (!type.container || type.container->add) && (!type.element || HoldsData(*type.element));
  }
}

class Reader {
 public:
  explicit Reader(const JsonRules& rules) : rules_(rules) {}

  void Read(const json& source, const TypeInfo& type, void* address) const {
    using enum TypeKind;
    if (source.is_null()) return;
    switch (type.kind) {
      case Bool:
      case Signed:
      case Unsigned:
      case Enum:
        return WriteInteger(type, address, IntegerIn(source, type));
      case Float:
        if (!source.is_number()) break;
        return WriteFloat(type, address, source.get<double>());
      case String:
      case FixedText:
        if (source.is_structured()) break;
        // Numbers and booleans become their JSON text, so 5 fills a string with "5"; only objects
        // and arrays are refused.
        return WriteText(type, address, source.is_string() ? source.get<std::string>() : source.dump(), nullptr);
      case Value:
        *static_cast<::Value*>(address) = ValueIn(source, type);
        return;
      case Record:
        return ReadRecord(source, {&ClassOf(type), address});
      case Ref:
        return ReadRef(source, type, address);
      case Shared:
        return ReadShared(source, type, address);
      case Optional:
        return Refill(type, address, 1, nullptr, [&](size_t, void*, void* item) { Read(source, *type.element, item); });
      case List:
      case Array:
      case Map:
        return ReadElements(source, type, address);
      default:
        break;
    }
    ThrowExpected(type, source.type_name());
  }

  void ReadRecord(const json& source, Instance record) const {
    if (!record) throw std::runtime_error("no header describes the record");
    if (source.is_object()) return ReadMembers(source, record);
    if (source.is_array()) return ReadInOrder(source, record);
    if (source.is_string() && record.As<Color>()) return ReadColor(source.get<std::string>(), *record.As<Color>());
    throw std::runtime_error(fmt::format("{} expected, got {}", record.type->name, source.type_name()));
  }

 private:
  static int64_t IntegerIn(const json& source, const TypeInfo& type) {
    if (source.is_boolean() && type.kind == TypeKind::Bool) return source.get<bool>();
    if (source.is_number_integer()) return source.get<int64_t>();
    if (source.is_number()) return ToInt64(source.get<double>());
    if (!source.is_string()) ThrowExpected(type, source.type_name());
    const auto& text = source.get_ref<const std::string&>();
    // Digits come before names: "4" is the number 4, and only text that isn't wholly a number is
    // looked up as a name of the enum.
    if (int64_t number; ParseWhole(text, number)) return number;
    return EnumValue(type, text);
  }

  static Value ValueIn(const json& source, const TypeInfo& type) {
    if (source.is_null()) return {};
    if (source.is_boolean()) return source.get<bool>();
    // is_number is true of integers as well, so this test has to come first to keep 1 from
    // becoming 1.0.
    if (source.is_number_integer()) return source.get<int64_t>();
    if (source.is_number()) return source.get<double>();
    if (source.is_string()) return source.get<std::string>();
    if (!source.is_array()) ThrowExpected(type, source.type_name());
    Value::List items;
    for (const json& item : source) items.push_back(ValueIn(item, type));
    return items;
  }

  static void ReadColor(std::string_view text, Color& color) {
    // sizeof counts the terminating zero of a literal, hence the - 1: the accepted lengths are 9
    // and 7.
    const bool hasAlpha = text.size() == sizeof "#rrggbbaa" - 1;
    const bool isShaped = text.starts_with('#') && (hasAlpha || text.size() == sizeof "#rrggbb" - 1);
    uint32_t digits = 0;
    if (!isShaped || !ParseWhole(text.substr(1), digits, 16)) {
      throw std::runtime_error(fmt::format("\"{}\" is no colour", text));
    }
    color = hasAlpha ? Color::Rgb(digits >> 8, (digits & 255) / 255.f) : Color::Rgb(digits);
  }

  void ReadField(const json& source, BoundField field) const {
    try {
      // Thrown inside the try, so that the message gets the field's name like the failures from
      // deeper levels, where each level adds one name in front.
      if (field.info->isConst) throw std::runtime_error("it is constant");
      Read(source, *field.info->type, field.address);
    } catch (const std::exception& failure) {
      throw std::runtime_error(fmt::format("{}: {}", field.info->name, failure.what()));
    }
  }

  // Other servers write the names in upper or lower case as they like.
  BoundField FieldOf(Instance record, const std::string& member) const {
    const BoundField exact = record.FindField(member);
    // The exact name wins before case is ignored, so names that differ only in case stay distinct
    // when spelt exactly. Below, the first field that fits is taken.
    if (exact || rules_.strict) return exact;
    const std::string name = str::Lower(member);
    for (const BoundField& field : record.Fields()) {
      if (str::Lower(field.info->name) == name) return field;
    }
    return {};
  }

  void ReadMembers(const json& source, Instance record) const {
    for (auto member = source.begin(); member != source.end(); ++member) {
      if (const BoundField field = FieldOf(record, member.key())) {
        ReadField(*member, field);
      } else if (rules_.strict && !(record.type->isPolymorphic && member.key() == kClassMember)) {
        // ReadShared passes on the whole object together with its class name, so strict mode must
        // let that member through for polymorphic records.
        throw std::runtime_error(fmt::format("{} has no field {}", record.type->name, member.key()));
      }
    }
  }

  void ReadInOrder(const json& source, Instance record) const {
    const std::vector<BoundField> fields = record.Fields();
    if (source.size() > fields.size())
      throw std::runtime_error(fmt::format("too many values for {}", record.type->name));
    // Fewer values than fields are fine: [1, 2] fills x and y of a Vec3 and leaves z as it was.
    for (size_t i = 0; i < source.size(); ++i) ReadField(source[i], fields[i]);
  }

  void ReadRef(const json& source, const TypeInfo& type, void* address) const {
    if (!source.is_string() || !rules_.findObject) ThrowExpected(type, source.type_name());
    const auto& path = source.get_ref<const std::string&>();
    if (!WriteTarget(type, address, rules_.findObject(path, ClassOf(type)))) ThrowExpected(type, path);
  }

  void ReadShared(const json& source, const TypeInfo& type, void* address) const {
    const ClassInfo& info = ClassOf(type);
    if (source.is_string() && info.decode) {
      const auto& key = source.get_ref<const std::string&>();
      // An empty key doesn't reach LoadAsset; it clears the pointer, whereas a null would have
      // left it.
      const std::shared_ptr<Asset> asset = key.empty() ? nullptr : LoadAsset(key, *info.id, info.decode);
      PointAt(type, address, asset ? Instance::Of(*asset) : Instance(), asset);
      return;
    }
    const ClassInfo& exact = ExactClass(source, info);
    const std::shared_ptr<void> record = exact.MakeShared();
    // The new record is filled before the field points at it, so a failure in between leaves the
    // old pointer in place.
    ReadRecord(source, {&exact, record.get()});
    PointAt(type, address, {&exact, record.get()}, record);
  }

  static const ClassInfo& ExactClass(const json& source, const ClassInfo& base) {
    if (!source.contains(kClassMember) || !base.isPolymorphic) return base;
    const auto name = source[kClassMember].get<std::string>();
    const ClassInfo* const derived = ClassInfo::Find(name);
    // The pointer is stored in a field of the base class, so a class that isn't derived from it
    // must be refused here. For a base without virtual functions the member is an ordinary field.
    if (!derived || !derived->IsA(*base.id)) throw std::runtime_error(fmt::format("{} is no {}", name, base.name));
    return *derived;
  }

  // A table of a script doesn't say which of the two it is when it is empty, nor when its keys are 1, 2, 3.
  void ReadElements(const json& source, const TypeInfo& type, void* address) const {
    if (!source.is_structured() || (!type.key && source.is_object() && !source.empty())) {
      ThrowExpected(type, source.type_name());
    }
    // The iterator moves on by itself, so Refill has to visit the elements from first to last, and
    // the key is read before the increment. For a map given as the array ["a", "b"], the keys are
    // 1 and 2.
    auto item = source.begin();
    Refill(type, address, source.size(), nullptr, [&](size_t index, void* key, void* element) {
      if (key) Read(source.is_object() ? json(item.key()) : json(index + 1), *type.key, key);
      Read(*item++, *type.element, element);
    });
  }

  const JsonRules& rules_;
};

json ValueToJson(const Value& value) {
  switch (value.GetKind()) {
    case Value::Kind::Bool:
      return value.As<bool>();
    case Value::Kind::Integer:
      return value.As<int64_t>();
    case Value::Kind::Number:
      return value.As<double>();
    case Value::Kind::Text:
      return value.As<std::string>();
    case Value::Kind::Box:
      return ToJson(Instance::Of(value));
    case Value::Kind::List: {
      json items = json::array();
      for (const Value& item : value.Items()) items.push_back(ValueToJson(item));
      return items;
    }
    default:
      return nullptr;
  }
}

json Write(const TypeInfo& type, const void* address) {
  if (type.kind == TypeKind::Record) return ToJson({type.Class(), const_cast<void*>(address)});
  // No path is made from an object here. The null that stands for it leaves the field alone when
  // read back.
  if (type.kind == TypeKind::Ref) return nullptr;
  if (!type.container && type.kind != TypeKind::Array) return ValueToJson(ReadValue(type, address));
  json items = type.key ? json::object() : json::array();
  ForEachElement(type, address, [&](const void* key, const void* element) {
    json& place = key ? items[ReadValue(*type.key, key).ToString()] : items.emplace_back();
    place = Write(*type.element, element);
  });
  if (type.kind != TypeKind::Optional) return items;
  // An optional was gathered as a list of no or one element; now it becomes null or the bare
  // element.
  return items.empty() ? json() : items[0];
}

}  // namespace

void FromJson(const json& source, Instance record, const JsonRules& rules) { Reader(rules).ReadRecord(source, record); }

void FromJson(const json& source, const TypeInfo& type, void* address, const JsonRules& rules) {
  Reader(rules).Read(source, type, address);
}

void FromJsonText(std::string_view text, Instance record) {
  const json source = json::parse(text);
  // A list would pass for the fields in their order.
  if (!source.is_object()) throw std::runtime_error(fmt::format("an object expected, got {}", source.type_name()));
  FromJson(source, record);
}

json ToJson(Instance record) {
  if (!record) return nullptr;
  json members = json::object();
  for (const auto& [field, address] : record.Fields()) {
    if (field->isPublic && HoldsData(*field->type)) members[field->name] = Write(*field->type, address);
  }
  return members;
}

// The replace handler puts a substitute character for invalid UTF-8, where the default would
// throw.
std::string ToJsonText(Instance record) { return ToJson(record).dump(-1, ' ', false, json::error_handler_t::replace); }

void CopyFields(const ClassInfo& owner, Instance from, Instance to, const Callback<Object*(Object*)>& remap) {
  // Field addresses count from the part of the object that owner describes, so both instances are
  // first turned into that class and must be of it or derive from it.
  void* const original = from.As(*owner.id);
  void* const copy = to.As(*owner.id);
  for (const FieldInfo& field : owner.fields) {
    if (!field.IsStatic() && !field.isConst) CopyData(*field.type, field.Address(original), field.Address(copy), remap);
  }
}

void CopyData(const TypeInfo& type, const void* from, void* to, const Callback<Object*(Object*)>& remap) {
  using enum TypeKind;
  if (!HoldsData(type)) return;
  switch (type.kind) {
    case String:
      return WriteText(type, to, ReadText(type, from), nullptr);
    case Value:
      *static_cast<::Value*>(to) = *static_cast<const ::Value*>(from);
      return;
    // Both sides then own the same object, and a later change to it shows through both.
    case Shared:
      *static_cast<std::shared_ptr<void>*>(to) = SharedOwner(from);
      return;
    case Ref: {
      Object* const target = ReadTarget(type, from).As<Object>();
      WriteTarget(type, to, target ? remap(target) : nullptr);
      return;
    }
    case Record: {
      const Instance original{type.Class(), const_cast<void*>(from)};
      const Instance copy{type.Class(), to};
      for (const ClassInfo* owner : type.Class()->Lineage()) CopyFields(*owner, original, copy, remap);
      return;
    }
    case Optional:
    case List:
    case Array:
    case Map: {
      // Refill must know the count beforehand and asks by index, so the addresses are gathered
      // first. They point into from, which mustn't change until Refill is done.
      std::vector<std::pair<const void*, const void*>> sources;
      Scratch numbers;  // the elements of a list of bools exist only while they are visited
      ForEachElement(type, from, [&](const void* key, const void* element) {
        if (type.element->kind == Bool) element = std::memcpy(numbers.Allocate(1), element, 1);
        sources.emplace_back(key, element);
      });
      return Refill(type, to, sources.size(), nullptr, [&](size_t index, void* key, void* element) {
        if (key) CopyData(*type.key, sources[index].first, key, remap);
        CopyData(*type.element, sources[index].second, element, remap);
      });
    }
    default:
      // Only plain values such as numbers and enums get here, since HoldsData has turned raw
      // pointers and callbacks away.
      std::memcpy(to, from, type.size);
  }
}
