#pragma once

#include <cstddef>
#include <memory>
#include <optional>
#include <string_view>
#include <vector>

#include "engine/core/ListenerList.h"
#include "engine/reflect/ClassInfo.h"

// Handling memory of which only the description is known: the ground on which JSON, values and scripts are converted.

// All callbacks are alike in memory, and so are all events.
using ErasedEvent = ListenerList<CallbackBase>;

// A closure that can stand in a callback of any signature.
class ErasedClosure : public Closure {
 public:
  // `result` is constructed already, or null.
  virtual void Run(const MethodInfo& signature, void** arguments, void* result) = 0;
};
CallbackBase MakeCallback(const TypeInfo& type, std::shared_ptr<ErasedClosure> closure);

// Throws "<type> expected, got <found>".
[[noreturn]] void ThrowExpected(const TypeInfo& type, std::string_view found);
// Throws for a class that no table describes.
const ClassInfo& ClassOf(const TypeInfo& type);
// `address` of a whole object of `exactType` as one of its bases; null when that is none.
void* Upcast(const std::type_info& exactType, void* address, const std::type_info& base);

size_t SizeOf(const TypeInfo& type);
void Construct(const TypeInfo& type, void* storage);
void Destroy(const TypeInfo& type, void* address);

// Owns the temporaries of one conversion or call.
class Scratch {
 public:
  Scratch() {}
  Scratch(const Scratch&) = delete;
  ~Scratch();

  // `count` default-constructed ones in a row.
  void* Make(const TypeInfo& type, size_t count = 1);
  // Room for one that somebody else constructs, and that `Own` is then told of.
  void* Allocate(size_t size);
  void Own(const TypeInfo& type, void* address);
  // A copy that a view may point into; a zero follows it.
  std::string_view Keep(std::string_view text);
  void KeepAlive(std::shared_ptr<void> owner);

 private:
  struct Owned {
    const TypeInfo* type;
    void* address;
    Owned* older;
  };
  static constexpr size_t kAlignment = alignof(std::max_align_t);

  alignas(kAlignment) std::byte near_[256];
  size_t used_ = 0;
  std::vector<std::unique_ptr<std::byte[]>> far_;
  Owned* newest_ = nullptr;
};

// Of a bool, an integer or an enum. Writing wraps.
int64_t ReadInteger(const TypeInfo& type, const void* address);
void WriteInteger(const TypeInfo& type, void* address, int64_t value);
double ReadFloat(const TypeInfo& type, const void* address);
void WriteFloat(const TypeInfo& type, void* address, double value);
// The number of an enum's item; throws for an unknown name.
int64_t EnumValue(const TypeInfo& type, std::string_view itemName);

// Of the four kinds of text. A fixed one is cut to fit. A view needs a `backing` to point into.
std::string_view ReadText(const TypeInfo& type, const void* address);
void WriteText(const TypeInfo& type, void* address, std::string_view text, Scratch* backing);

// Points a `Ref`, a pointer or a `shared_ptr` at `target`, which may be empty. False when it can't hold that target.
bool PointAt(const TypeInfo& type, void* address, Instance target, const std::shared_ptr<void>& owner);
// The owner of a `shared_ptr`'s target.
inline const std::shared_ptr<void>& SharedOwner(const void* address) {
  return *static_cast<const std::shared_ptr<void>*>(address);
}

// Whether it is a list, an array or a span of bytes.
bool IsBytes(const TypeInfo& type);
std::string ReadBytes(const TypeInfo& type, const void* address);
void WriteBytes(const TypeInfo& type, void* address, std::string_view bytes, Scratch* backing);

// Calls `visit(key, element)` for each element of an optional, a list, an array, a span or a map.
void VisitElements(const TypeInfo& type, const void* address, ContainerInfo::Visit visit, void* context);
template <class Visit>
void ForEachElement(const TypeInfo& type, const void* address, Visit visit) {
  const auto call = [](void* context, const void* key, const void* element) {
    (*static_cast<Visit*>(context))(key, element);
  };
  VisitElements(type, address, call, &visit);
}

// Replaces the elements of one of those by `count` new ones, each set by `fill(index, key, element)`. An array keeps
// those beyond `count`. When `fill` throws, an optional, a list or a map stays as it was.
using FillElement = void (*)(void* context, size_t index, void* key, void* element);
void FillElements(const TypeInfo& type, void* address, size_t count, Scratch* backing, FillElement fill, void* context);
template <class Fill>
void Refill(const TypeInfo& type, void* address, size_t count, Scratch* backing, Fill fill) {
  const auto call = [](void* context, size_t index, void* key, void* element) {
    (*static_cast<Fill*>(context))(index, key, element);
  };
  FillElements(type, address, count, backing, call, &fill);
}

// Owns a record that `construct` builds in the storage that it is given.
std::shared_ptr<void> MakeRecord(const ClassInfo& type, const Callback<void(void* storage)>& construct);
// Copies a whole record; throws when its class doesn't allow that.
void AssignRecord(const ClassInfo& type, void* to, const void* from);

// Calls it, and gives the address of its result, which `scratch` owns unless it is a reference.
void* Invoke(const MethodInfo& method, void* self, void** arguments, int count, Scratch& scratch);
