/*
 * Turns what a C++ type can do into plain functions on `void*`, whose pointers descriptions can
 * hold as constants. The variable templates are null where a type lacks an ability and point to
 * the matching `...As` function otherwise, so whoever uses them has to test for null.
 * `VisitElements` and `AddElement` do the same work for containers, telling them apart by their
 * member types.
 */
#pragma once

#include <new>
#include <optional>

#include "engine/core/Callback.h"
#include "engine/reflect/ClassInfo.h"

// What the generated tables are written with. Nothing else needs it.

// Makes one folder's descriptions known.
struct Table {
  // Keeps views of the descriptions, not copies, so the arrays behind them must outlive the table.
  Table(std::span<const ClassInfo> classes, std::span<const EnumInfo> enums);

  static inline const Table* newest = nullptr;

  std::span<const ClassInfo> classes;
  std::span<const EnumInfo> enums;
  const Table* older;
};

void RunErasedClosure(const CallbackBase& callback, const MethodInfo& signature, void** arguments, void* result);

template <class T>
void ConstructAs(void* storage) {
  ::new (storage) T();
}
template <class T>
void DestroyAs(void* object) {
  static_cast<T*>(object)->~T();
}
template <class T>
void AssignAs(void* to, const void* from) {
  *static_cast<T*>(to) = *static_cast<const T*>(from);
}
template <class T>
std::shared_ptr<Asset> DecodeAs(std::string_view bytes) {
  return T::Decode(bytes);
}

// Null for a type without a default constructor, such as one whose only constructor takes a
// number.
template <class T, bool = __is_constructible(T)>
constexpr void (*kConstruct)(void*) = nullptr;
template <class T>
constexpr auto kConstruct<T, true> = ConstructAs<T>;

template <class T, bool = __is_destructible(T)>
constexpr void (*kDestroy)(void*) = nullptr;
template <class T>
constexpr auto kDestroy<T, true> = DestroyAs<T>;

// Only an owner that knows the class makes its `shared_from_this` work.
template <class T>
std::shared_ptr<void> OwnAs(void* object) {
  return std::shared_ptr<T>(static_cast<T*>(object));
}
template <class T>
constexpr std::shared_ptr<void> (*kOwn)(void*) = nullptr;
template <class T>
  requires requires(T& object) { object.weak_from_this(); }
// Chosen for classes that have `weak_from_this`; for others `MakeRecord` supplies its own deleter.
constexpr auto kOwn<T> = OwnAs<T>;

// A reference or const field makes this null, and `AssignRecord` then throws.
template <class T, bool = __is_assignable(T&, const T&)>
constexpr void (*kAssign)(void*, const void*) = nullptr;
template <class T>
constexpr auto kAssign<T, true> = AssignAs<T>;

template <class C>
void VisitElements(const void* address, ContainerInfo::Visit visit, void* context) {
  const C& container = *static_cast<const C*>(address);
  if constexpr (type_is::a<C, std::optional>) {
    if (container) visit(context, nullptr, &*container);
  } else if constexpr (requires { typename C::mapped_type; }) {
    for (const auto& entry : container) visit(context, &entry.first, &entry.second);
  } else {
    // A `vector<bool>` hands out a temporary here, so a visitor must not keep the address.
    for (const auto& element : container) visit(context, nullptr, &element);
  }
}

// Moves the element but copies the key. With equal keys the last entry of a map wins, while a set
// keeps the first.
template <class C>
void AddElement(void* address, void* key, void* element) {
  C& container = *static_cast<C*>(address);
  if constexpr (requires { typename C::mapped_type; }) {
    container[*static_cast<typename C::key_type*>(key)] = std::move(*static_cast<typename C::mapped_type*>(element));
  } else {
    auto&& value = std::move(*static_cast<typename C::value_type*>(element));
    if constexpr (type_is::a<C, std::optional>) {
      container.emplace(std::move(value));
    } else if constexpr (requires { typename C::key_type; }) {
      container.insert(std::move(value));
    } else {
      container.push_back(std::move(value));
    }
  }
}

// Has no `add`, so `FillContainer` refuses it before it touches anything.
template <class C>
constexpr ContainerInfo kReadOnlyContainer{sizeof(C), VisitElements<C>};
template <class C>
constexpr ContainerInfo kContainer{sizeof(C), VisitElements<C>, ConstructAs<C>, DestroyAs<C>, AddElement<C>};
