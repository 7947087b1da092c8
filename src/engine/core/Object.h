#pragma once

#include <cstdint>
#include <string>
#include <type_traits>
#include <typeinfo>

// The mark by which references tell whether their target still lives. Marks are reused but never freed.
struct LifeMark {
  uint64_t serial = 0;
};

// Watches one life of one object.
class LifeWatch {
 public:
  LifeWatch() = default;
  explicit LifeWatch(const LifeMark& mark) : mark_(&mark), serial_(mark.serial) {}

  bool Watching() const { return mark_ != nullptr; }
  bool Alive() const { return mark_ && serial_ != 0 && mark_->serial == serial_; }

 private:
  const LifeMark* mark_ = nullptr;
  uint64_t serial_ = 0;
};

// The base of all that a `Ref`, a callback or a script may outlive. Interfaces don't derive from it; the classes that
// implement them do.
class Object {
 public:
  Object();
  Object(const Object&) : Object() {}
  Object& operator=(const Object&) { return *this; }
  virtual ~Object();

  bool IsGone() const { return mark_->serial == 0; }
  LifeWatch Watch() const { return LifeWatch(*mark_); }

 protected:
  // While an object is gone, every reference to it reads as empty, though its memory is still there.
  void SetGone(bool gone) { mark_->serial = gone ? 0 : serial_; }

 private:
  LifeMark* mark_;
  uint64_t serial_;
};

// The name of a type as it is written, namespaces included.
std::string TypeName(const std::type_info& type);

[[noreturn]] void ThrowEmptyRef(const std::type_info& pointerType);

// Watches `target` if it is an `Object`, be it behind an interface.
template <class T>
LifeWatch WatchOf(const T* target) {
  if constexpr (std::is_base_of_v<Object, T>) {
    return target ? static_cast<const Object*>(target)->Watch() : LifeWatch();
  } else if constexpr (std::is_polymorphic_v<T>) {
    const auto* object = dynamic_cast<const Object*>(target);
    return object ? object->Watch() : LifeWatch();
  } else {
    return {};
  }
}

// A reference that reads as null from the moment its target is destroyed. Using an empty one throws. `T` is an
// `Object` or an interface of one, and may be incomplete where the reference is only held.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* target) : target_(target), watch_(WatchOf(target)) {
    static_assert(std::is_polymorphic_v<T>, "a Ref needs an Object to watch");
  }
  template <class U>
    requires std::is_convertible_v<U*, T*>
  Ref(const Ref<U>& other) : Ref(other.Get()) {}

  T* Get() const { return watch_.Alive() ? target_ : nullptr; }
  operator T*() const { return Get(); }
  T* operator->() const { return &**this; }
  T& operator*() const {
    if (!watch_.Alive()) ThrowEmptyRef(typeid(T*));
    return *target_;
  }

  // The target as a `U`; empty when it is none.
  template <class U>
  Ref<U> As() const {
    return dynamic_cast<U*>(Get());
  }

 private:
  T* target_ = nullptr;
  LifeWatch watch_;
};
