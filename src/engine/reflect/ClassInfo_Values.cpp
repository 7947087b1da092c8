/*
 * Converts between `Value` and memory of a described type, and calls methods with arguments given
 * as values. Reading and writing both switch on the type's kind and go down into elements and
 * keys. A call prepares its arguments with the help of a `Scratch`, runs the first overload that
 * they fit, and reads the result back into a `Value`.
 */
#include "engine/reflect/ClassInfo.h"
#include "engine/reflect/Storage.h"

namespace {

Value ReadRecord(Instance record) {
  // An `Object` is handed on as itself. Any other record is copied, so assigning to the result's
  // fields doesn't change the original.
  if (Object* object = record.As<Object>()) return object;
  const std::shared_ptr<void> copy = record.type->MakeShared();
  AssignRecord(*record.type, copy.get(), record.address);
  return Value::Box{copy, record.type->id};
}

Value ReadPointed(const TypeInfo& type, const void* address) {
  const Instance target = ReadTarget(type, address);
  if (!target) return {};
  if (type.kind != TypeKind::Shared) return ReadRecord(target);
  // Shares ownership with the stored pointer, but points at the target as its run-time class,
  // which may have another address.
  return Value::Box{std::shared_ptr<void>(SharedOwner(address), target.address), target.type->id};
}

// A map is a list of pairs.
Value ReadElements(const TypeInfo& type, const void* address) {
  Value::List items;
  ForEachElement(type, address, [&](const void* key, const void* element) {
    const Value item = ReadValue(*type.element, element);
    items.push_back(key ? Value::ListOf(ReadValue(*type.key, key), item) : item);
  });
  if (type.kind != TypeKind::Optional) return items;
  return items.empty() ? Value() : items[0];
}

void* RecordIn(const TypeInfo& type, const Value& value) {
  void* const record = Instance::Of(value).As(*ClassOf(type).id);
  if (!record) ThrowExpected(type, "another kind of value");
  return record;
}

// A case returns when it has written; `break` leads to the throw at the end. `backing` is null for
// `WriteValue` and the call's scratch for arguments.
void Write(const TypeInfo& type, void* address, const Value& value, Scratch* backing) {
  using enum TypeKind;
  // `using enum` makes `Value` an enumerator here, hence `::Value` for the class.
  const bool isText = value.GetKind() == ::Value::Kind::Text;
  switch (type.kind) {
    case Bool:
      return WriteInteger(type, address, value.As<bool>());
    case Signed:
    case Unsigned:
      return WriteInteger(type, address, value.As<int64_t>());
    case Enum:
      return WriteInteger(type, address, isText ? EnumValue(type, value.As<std::string>()) : value.As<int64_t>());
    case Float:
      return WriteFloat(type, address, value.As<double>());
    case String:
    case StringView:
    case CString:
    case FixedText:
      return WriteText(type, address, value.As<std::string>(), backing);
    case Value:
      *static_cast<::Value*>(address) = value;
      return;
    case Record:
      return AssignRecord(ClassOf(type), address, RecordIn(type, value));
    case Ref:
    case Shared:
    case Pointer: {
      const Instance target = Instance::Of(value);
      // An empty value clears the pointer, but a number or a text must not: it has no target and
      // isn't nothing, so it is refused.
      if (!target && !value.IsNothing()) break;
      if (PointAt(type, address, target, value.GetBox() ? value.GetBox()->data : nullptr)) return;
      break;
    }
    case Optional:
      return Refill(type, address, !value.IsNothing(), backing,
                    [&](size_t, void*, void* element) { Write(*type.element, element, value, backing); });
    case List:
    case Array:
    case Span:
    case Map:
      if (isText && IsBytes(type)) return WriteBytes(type, address, value.As<std::string>(), backing);
      // Each item of a map is a pair, as `ReadElements` makes it: `[["a", 1]]` puts 1 under the
      // key `a`.
      return Refill(type, address, value.Items().size(), backing, [&](size_t index, void* key, void* element) {
        if (key) Write(*type.key, key, value[index][0], backing);
        Write(*type.element, element, key ? value[index][1] : value[index], backing);
      });
    default:
      break;
  }
  ThrowExpected(type, "another kind of value");
}

// False when the values don't fit its parameters.
bool Prepare(const MethodInfo& method, std::span<const Value> values, std::vector<void*>& arguments, Scratch& scratch) {
  if (!method.thunk || values.size() < method.fewestArguments || values.size() > method.mostArguments) return false;
  try {
    for (const Value& value : values) {
      const TypeInfo& type = *method.parameters[arguments.size()].type;
      const bool isRecord = type.kind == TypeKind::Record;
      // A record argument points at the value's own object, without a copy here. The rest is built
      // in `scratch`, which must outlive the call.
      arguments.push_back(isRecord ? RecordIn(type, value) : scratch.Make(type));
      if (!isRecord) Write(type, arguments.back(), value, &scratch);
    }
    return true;
  } catch (const std::exception&) {
    // A failed conversion means only that this overload doesn't fit, so the caller can try the
    // next.
    return false;
  }
}

}  // namespace

Value ReadValue(const TypeInfo& type, const void* address) {
  using enum TypeKind;
  switch (type.kind) {
    case Bool:
      return ReadInteger(type, address) != 0;
    case Signed:
    case Unsigned:
    case Enum:
      return ReadInteger(type, address);
    case Float:
      return ReadFloat(type, address);
    case String:
    case StringView:
    case CString:
    case FixedText:
      return ReadText(type, address);
    case Value:
      return *static_cast<const ::Value*>(address);
    case Record:
      return ReadRecord({&ClassOf(type), const_cast<void*>(address)});
    case Ref:
    case Shared:
    case Unique:
    case Pointer:
      return ReadPointed(type, address);
    case Optional:
    case List:
    case Array:
    case Span:
    case Map:
      return ReadElements(type, address);
    // Void comes here too, so a method without a result reads as an empty value.
    default:
      return {};
  }
}

void WriteValue(const TypeInfo& type, void* address, const Value& value) { Write(type, address, value, nullptr); }

bool CallMethod(Instance object, std::string_view name, std::span<const Value> values, Value* result) {
  if (!object) return false;
  // The nearest class is tried first, and in it the first overload that fits wins, not the best
  // one. The call itself stands outside the `try` of `Prepare`, so its failures reach the caller.
  for (const ClassInfo* owner : object.type->Lineage()) {
    for (const MethodInfo& method : owner->methods) {
      if (method.name != name) continue;
      Scratch scratch;
      std::vector<void*> arguments;
      if (!Prepare(method, values, arguments, scratch)) continue;
      const void* const given = Invoke(method, object.As(*owner->id), arguments.data(), arguments.size(), scratch);
      if (result) *result = ReadValue(*method.result.type, given);
      return true;
    }
  }
  return false;
}

void CallOnComponents(const GameObject& object, const std::string& method, const std::string& text) {
  const Value argument = text;
  for (const Ref<Component>& component : object.GetAll<Component>()) {
    const Instance receiver = component ? Instance::Of(*component) : Instance();
    // The form without arguments is tried only when no overload takes the text. Each component is
    // guarded on its own, so a failure in one doesn't cost the others their turn.
    Guarded(method, [&] { return CallMethod(receiver, method, {&argument, 1}) || CallMethod(receiver, method); });
  }
}

bool HasMethod(Instance object, std::string_view name) {
  if (!object) return false;
  for (const ClassInfo* owner : object.type->Lineage()) {
    for (const MethodInfo& method : owner->methods) {
      // Parameters aren't looked at, so `CallMethod` may still find no overload that fits.
      if (method.thunk && method.name == name) return true;
    }
  }
  return false;
}
