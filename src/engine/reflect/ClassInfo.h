#pragma once

#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "engine/core/Value.h"

// What the build has read from the headers (tools/reflect). The descriptions are constant and last for the process.

class Asset;
class Component;
class GameObject;
struct ClassInfo;
struct EnumInfo;
struct MethodInfo;
struct TypeInfo;

enum class TypeKind : uint8_t {
  Opaque,  // nothing is known but its name
  Void,
  Bool,
  Signed,  // these three may stand at any address
  Unsigned,
  Enum,
  Float,
  String,
  StringView,
  CString,
  FixedText,  // `size` bytes, ended by a zero
  Value,
  Record,  // a class, held by value
  Ref,     // these four point at a class; a `unique_ptr` is a `Unique`
  Shared,
  Unique,
  Pointer,
  Optional,
  List,   // vector, deque, list or set
  Array,  // of `size` elements
  Span,
  Map,
  Callback,
  Event,
};

// Calls one function. `arguments` point at the first `count` arguments. The result is constructed at `result`; for a
// reference, its address is stored there. A constructor builds its object at `result`.
using Thunk = void (*)(void* self, void** arguments, int count, void* result);

// The operations of an optional, a list or a map. `key` is null but in a map.
struct ContainerInfo {
  using Visit = void (*)(void* context, const void* key, const void* element);

  size_t size;
  void (*forEach)(const void* container, Visit visit, void* context);
  // These are null where the elements can't be made and moved.
  void (*construct)(void* storage);
  void (*destroy)(void* container);
  void (*add)(void* container, void* key, void* element);  // moves from both
};

struct TypeInfo {
  TypeKind kind;
  const char* name;                   // as the compiler spells it: "Ref<UILabel>"
  const std::type_info* pointerId;    // of a pointer to it, which incomplete types have too; may be null
  size_t size = 0;                    // of a number or a fixed text in bytes, of an array in elements
  bool isBigEndian = false;           // of an integer
  bool mayBeFull = false;             // of a fixed text: it needs no zero at its end
  const char* target = nullptr;       // the qualified name of the class or enum that it is or points at: "UILabel"
  const TypeInfo* element = nullptr;  // of a container; the callback of an event; the integer of an enum
  const TypeInfo* key = nullptr;      // of a map
  const ContainerInfo* container = nullptr;
  const MethodInfo* signature = nullptr;  // of a callback; its thunk calls the callback
  void (*scriptInvoker)() = nullptr;      // of a callback: hands the arguments to an `ErasedClosure`
  mutable const ClassInfo* foundClass = nullptr;

  // What `target` names; null when no table describes it.
  const ClassInfo* Class() const { return foundClass ? foundClass : FindClass(); }
  const EnumInfo* Enum() const;

 private:
  const ClassInfo* FindClass() const;
};

struct FieldInfo {
  const char* name;
  const TypeInfo* type;
  bool isPublic;
  bool isConst;
  size_t offset;
  const void* staticAddress = nullptr;

  bool IsStatic() const { return staticAddress != nullptr; }
  // `owner` is the address of the class that declares the field.
  void* Address(void* owner) const {
    return IsStatic() ? const_cast<void*>(staticAddress) : static_cast<char*>(owner) + offset;
  }
};

enum class Passing : uint8_t { Copy, ConstReference, Reference };

struct ParameterInfo {
  const TypeInfo* type;
  Passing passing;
};

// One overload.
struct MethodInfo {
  const char* name;
  ParameterInfo result;
  std::span<const ParameterInfo> parameters;
  uint8_t fewestArguments;
  uint8_t mostArguments;  // fewer than the parameters where an opaque one has a default
  bool isPublic;
  bool isStatic;
  Thunk thunk;  // null when it can't be called through the table
};

struct EnumInfo {
  struct Item {
    const char* name;
    int64_t value;
  };

  const char* name;  // qualified
  std::span<const Item> items;

  // By qualified name, else by short name.
  static const EnumInfo* Find(std::string_view name);
  const Item* FindItem(std::string_view itemName) const;
  const Item* FindItem(int64_t value) const;
};

struct ClassInfo {
  const char* name;  // qualified
  const std::type_info* id;
  size_t size;
  bool isPolymorphic;
  std::span<const char* const> baseNames;  // the public ones
  std::span<const FieldInfo> fields;       // its own, static ones too
  std::span<const MethodInfo> methods;     // its own
  std::span<const MethodInfo> constructors;
  // Each is null where the class doesn't allow it.
  void (*construct)(void* storage) = nullptr;
  void (*destroy)(void* object) = nullptr;
  void (*assign)(void* to, const void* from) = nullptr;
  std::shared_ptr<void> (*own)(void* object) = nullptr;  // of a class with `shared_from_this`; `object` is from `new`
  std::shared_ptr<Asset> (*decode)(std::string_view bytes) = nullptr;  // of a kind of asset
  const char* folder = "";                                             // of its table, below src/: "lobby/command"

  // By qualified name, else by short name. Each gives null for a class that no table describes.
  static const ClassInfo* Find(std::string_view name);
  static const ClassInfo* Find(const std::type_info& id);
  // Every described class, by name.
  static std::vector<const ClassInfo*> All();
  // Whether some class or enum stands in that namespace.
  static bool IsScope(std::string_view name);

  std::string_view ShortName() const;
  // Itself, then all its described bases, the nearer first.
  const std::vector<const ClassInfo*>& Lineage() const;
  bool IsA(const std::type_info& base) const;
  // A default-constructed one; throws when it can't be made.
  std::shared_ptr<void> MakeShared() const;
};

// A field of one object.
struct BoundField {
  const FieldInfo* info = nullptr;
  void* address = nullptr;

  explicit operator bool() const { return info != nullptr; }
};

// An object or a record together with its class. It keeps nothing alive.
struct Instance {
  const ClassInfo* type = nullptr;
  void* address = nullptr;

  // As its run-time class, or as the nearest described base of that. Empty when there is none.
  template <class T>
  static Instance Of(T& object) {
    if constexpr (std::is_polymorphic_v<T>) {
      return Of(typeid(object), const_cast<void*>(dynamic_cast<const void*>(&object)));
    } else {
      return Of(typeid(T), const_cast<std::remove_const_t<T>*>(&object));
    }
  }
  static Instance Of(const std::type_info& exactType, void* address);
  static Instance Of(const Value& value);

  explicit operator bool() const { return type && address; }
  // The same object as its run-time class.
  Instance MostDerived() const;
  // Its address as that class; null when it is none.
  void* As(const std::type_info& wanted) const;
  template <class T>
  T* As() const {
    return static_cast<T*>(As(typeid(T)));
  }

  // The instance fields of all its classes, private ones too: the bases' first, each class's in declared order.
  std::vector<BoundField> Fields() const;
  // The field called `name`, or `name` with a trailing underscore.
  BoundField FindField(std::string_view name) const;
};

// The name of a class without its scopes, be it described or not.
std::string ShortNameOf(const std::type_info& type);

// A new component of the class of that name, for `GameObject::Attach`. Throws when there is no such component class.
std::unique_ptr<Component> CreateComponent(std::string_view className);

// Calls the method of that name, public or not, that takes these arguments, and tells whether there is one. Failures of
// the method pass through.
bool CallMethod(Instance object, std::string_view method, std::span<const Value> arguments = {},
                Value* result = nullptr);
bool HasMethod(Instance object, std::string_view method);
// Calls that method of every component of `object` that has it, with the text if it takes one. Failures are logged.
void CallOnComponents(const GameObject& object, const std::string& method, const std::string& text);

// Reading and writing something of a described type. A mismatch throws.
Value ReadValue(const TypeInfo& type, const void* address);
void WriteValue(const TypeInfo& type, void* address, const Value& value);
// The target of a `Ref`, a `shared_ptr`, a `unique_ptr` or a pointer, as its run-time class; empty when there is none.
Instance ReadTarget(const TypeInfo& type, const void* address);
// Points a `Ref` or a pointer at `target`, which may be null. False, and no change, when it is of another class.
bool WriteTarget(const TypeInfo& type, void* address, Object* target);
