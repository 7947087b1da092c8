/*
 * Builds, reads, writes and destroys values whose type is known only as a `TypeInfo`, by switching
 * on its kind and leaving records and containers to the functions that their descriptions carry.
 * `SizeOf`, `Construct` and `Destroy` are the base, and recurse through arrays. `Scratch` uses
 * them to own what views, spans and call results point into. The conversions of numbers, text,
 * targets and elements build on both; a value that doesn't fit makes them throw, except that
 * `PointAt` returns false.
 */
#include "engine/reflect/Storage.h"

#include <cxxabi.h>

#include <cstring>
#include <stdexcept>

#include "engine/reflect/Table.h"

namespace {

// All references are alike in memory too, though the pointer in each is of its own class.
struct ErasedRef {
  void* target = nullptr;
  LifeWatch watch;
};
// `ReadTarget` and `PointAt` treat a `Ref` of whatever class as these bytes, so a change of its
// size must stop the build.
static_assert(sizeof(ErasedRef) == sizeof(Ref<Object>));

using ErasedSpan = std::span<char>;

// Reaches the inner fields of `CallbackBase`. It adds no fields of its own, so `MakeCallback`
// loses nothing when it returns one as its base.
struct CallbackMaker : CallbackBase {
  CallbackMaker(void (*invoker)(), std::shared_ptr<Closure> closure) {
    invoke_ = invoker;
    closure_ = std::move(closure);
  }
};

// Copying the bytes instead of dereferencing lets `address` be unaligned, as the number in an
// `Unaligned` field may be.
template <class T>
T Load(const void* address) {
  T value;
  std::memcpy(&value, address, sizeof value);
  return value;
}

template <class T>
void Store(void* address, T value) {
  std::memcpy(address, &value, sizeof value);
}

[[noreturn]] void ThrowCannot(const char* verb, const char* name) {
  throw std::runtime_error(fmt::format("can't {} a {}", verb, name));
}

// Views, C strings and spans own nothing, so without a `backing` there is no place for their
// content and writing one throws.
Scratch& Backing(const TypeInfo& type, Scratch* backing) {
  if (!backing) ThrowCannot("keep the content of", type.name);
  return *backing;
}

// Cuts the text and fills the rest with zeros. With a size of 4, "abcdef" becomes "abc" and a
// zero, or "abcd" without one when the type `mayBeFull`.
void WriteFixedText(const TypeInfo& type, char* bytes, std::string_view text) {
  const size_t length = text.copy(bytes, type.mayBeFull ? type.size : type.size - 1);
  std::fill(bytes + length, bytes + type.size, 0);
}

// Turns all eight bytes and shifts the wanted ones back down: for size 2, 0x0102 becomes 0x0201
// followed by six zero bytes, and the shift by 48 leaves 0x0201.
int64_t Swapped(int64_t value, size_t size) { return __builtin_bswap64(value) >> (64 - 8 * size); }

void FillRow(const TypeInfo& element, void* first, size_t count, FillElement fill, void* context) {
  const size_t stride = SizeOf(element);
  for (size_t i = 0; i < count; ++i) fill(context, i, nullptr, static_cast<char*>(first) + i * stride);
}

// Sets all keys and elements in temporaries first and touches the container only afterwards, so a
// throwing `fill` leaves it as it was.
void FillContainer(const TypeInfo& type, void* address, size_t count, FillElement fill, void* context) {
  const ContainerInfo& container = *type.container;
  if (!container.add) ThrowCannot("fill", type.name);
  Scratch scratch;
  char* const keys = type.key ? static_cast<char*>(scratch.Make(*type.key, count)) : nullptr;
  char* const elements = static_cast<char*>(scratch.Make(*type.element, count));
  // Without a key type `keys` is null, and the stride of 0 keeps every key address null.
  const size_t keyStride = keys ? SizeOf(*type.key) : 0;
  const size_t stride = SizeOf(*type.element);
  for (size_t i = 0; i < count; ++i) fill(context, i, keys + i * keyStride, elements + i * stride);
  // The old content goes here, so no `fill` may run after this. `add` then moves from the
  // temporaries, which `scratch` still destroys.
  container.destroy(address);
  container.construct(address);
  for (size_t i = 0; i < count; ++i) container.add(address, keys + i * keyStride, elements + i * stride);
}

}  // namespace

CallbackBase MakeCallback(const TypeInfo& type, std::shared_ptr<ErasedClosure> closure) {
  return CallbackMaker(type.scriptInvoker, std::move(closure));
}

void RunErasedClosure(const CallbackBase& callback, const MethodInfo& signature, void** arguments, void* result) {
  const auto keep = callback.GetClosure();  // the call may overwrite the callback that it runs from
  // The cast is unchecked: the callback must hold an `ErasedClosure`, as those from `MakeCallback`
  // do.
  static_cast<ErasedClosure&>(*keep).Run(signature, arguments, result);
}

// The range test needs the kinds of text to stay next to each other in `TypeKind`, from `String`
// to `FixedText`.
void ThrowExpected(const TypeInfo& type, std::string_view found) {
  const bool isText = type.kind >= TypeKind::String && type.kind <= TypeKind::FixedText;
  const char* const wanted = isText ? "text" : type.target ? type.target : type.name;
  throw std::runtime_error(fmt::format("{} expected, got {}", wanted, found));
}

const ClassInfo& ClassOf(const TypeInfo& type) {
  if (!type.Class()) throw std::runtime_error(fmt::format("no header describes {}", type.name));
  return *type.Class();
}

// The run-time library does this for every `catch`, and knows classes that no table does.
void* Upcast(const std::type_info& exactType, void* address, const std::type_info& base) {
  if (&exactType == &base) return address;
  // Only classes have this kind of type information, so a `base` such as `int` gives null.
  // `__do_upcast` moves `address` itself to the base's part of the object.
  const auto* baseClass = dynamic_cast<const abi::__class_type_info*>(&base);
  return address && baseClass && exactType.__do_upcast(baseClass, &address) ? address : nullptr;
}

size_t SizeOf(const TypeInfo& type) {
  using enum TypeKind;
  switch (type.kind) {
    case String:
      return sizeof(std::string);
    case StringView:
      return sizeof(std::string_view);
    case Value:
      return sizeof(::Value);
    case Record:
      return ClassOf(type).size;
    case Ref:
      return sizeof(ErasedRef);
    case Shared:
      return sizeof(std::shared_ptr<void>);
    case CString:
    case Unique:
    case Pointer:
      return sizeof(void*);
    case Array:
      // For an array `size` counts elements, not bytes: an `int[2][2]` is 2 rows of 2 ints, so
      // with ints of 4 bytes it takes 2 * (2 * 4) = 16.
      return type.size * SizeOf(*type.element);
    case Span:
      return sizeof(ErasedSpan);
    case Callback:
      return sizeof(CallbackBase);
    case Event:
      return sizeof(ErasedEvent);
    default:
      return type.container ? type.container->size : type.size;
  }
}

void Construct(const TypeInfo& type, void* storage) {
  using enum TypeKind;
  void (*construct)(void*) = nullptr;
  switch (type.kind) {
    case Opaque:
      break;
    case String:
      construct = ConstructAs<std::string>;
      break;
    case Value:
      construct = ConstructAs<::Value>;
      break;
    case Record:
      // A record that couldn't be destroyed again isn't made either, since `Scratch` calls
      // `destroy` without a test.
      construct = ClassOf(type).destroy ? ClassOf(type).construct : nullptr;
      break;
    case Callback:
      construct = ConstructAs<CallbackBase>;
      break;
    case Event:
      construct = ConstructAs<ErasedEvent>;
      break;
    case Optional:
    case List:
    case Map:
      construct = type.container->construct;
      break;
    case Array:
      for (size_t i = 0, stride = SizeOf(*type.element); i < type.size; ++i) {
        Construct(*type.element, static_cast<char*>(storage) + i * stride);
      }
      return;
    default:
      // Numbers become 0, and pointers, references, views and spans become empty, as zero bytes
      // mean that for each of them.
      std::memset(storage, 0, SizeOf(type));
      return;
  }
  if (!construct) ThrowCannot("make", type.name);
  construct(storage);
}

void Destroy(const TypeInfo& type, void* address) {
  using enum TypeKind;
  switch (type.kind) {
    case String:
      return DestroyAs<std::string>(address);
    case Value:
      return DestroyAs<::Value>(address);
    case Record:
      return ClassOf(type).destroy(address);
    case Shared:
      return DestroyAs<std::shared_ptr<void>>(address);
    case Callback:
      return DestroyAs<CallbackBase>(address);
    case Event:
      return DestroyAs<ErasedEvent>(address);
    case Optional:
    case List:
    case Map:
      return type.container->destroy(address);
    case Array:
      // Visitors get const addresses, but the elements belong to the array being destroyed, so the
      // const is cast away.
      return ForEachElement(
          type, address, [&](const void*, const void* element) { Destroy(*type.element, const_cast<void*>(element)); });
    default:
      return;
  }
}

// Goes from newest to oldest, so a temporary dies before the older ones that it may point into.
// The list itself lies in `near_` and `far_`, which are freed only after this body.
Scratch::~Scratch() {
  for (const Owned* owned = newest_; owned; owned = owned->older) Destroy(*owned->type, owned->address);
}

// Takes the whole row at once, because `Own` puts its list entries into the same memory and would
// otherwise break the row up. Each element is owned as soon as it exists, so when a later one
// throws, the earlier ones are still destroyed.
void* Scratch::Make(const TypeInfo& type, size_t count) {
  const size_t stride = SizeOf(type);
  char* const first = static_cast<char*>(Allocate(stride * count));
  for (size_t i = 0; i < count; ++i) {
    Construct(type, first + i * stride);
    Own(type, first + i * stride);
  }
  return first;
}

// Rounds up so that the next piece is aligned too: with an alignment of 16, 20 bytes take 32. What
// doesn't fit in the rest of `near_` gets its own heap block and leaves `used_` alone, so a
// smaller piece may still fit later. No piece ever moves.
void* Scratch::Allocate(size_t size) {
  size = (size + kAlignment - 1) / kAlignment * kAlignment;
  if (size > sizeof near_ - used_) return far_.emplace_back(new std::byte[size]).get();
  return near_ + std::exchange(used_, used_ + size);
}

void Scratch::Own(const TypeInfo& type, void* address) {
  // Relies on the order of `TypeKind`: the kinds before `String` need no destructor and get no
  // entry.
  if (type.kind >= TypeKind::String) newest_ = new (Allocate(sizeof(Owned))) Owned{&type, address, newest_};
}

std::string_view Scratch::Keep(std::string_view text) {
  char* const copy = static_cast<char*>(Allocate(text.size() + 1));
  *std::copy(text.begin(), text.end(), copy) = 0;
  return {copy, text.size()};
}

void Scratch::KeepAlive(std::shared_ptr<void> owner) {
  // Static because the list of owned objects keeps a pointer to the type until the scratch dies.
  static constinit const TypeInfo kOwner{TypeKind::Shared, "owner"};
  *static_cast<std::shared_ptr<void>*>(Make(kOwner)) = std::move(owner);
}

// Widens to 64 bits by the sign of the type, or for an enum by that of its underlying type. A
// big-endian number is turned first: the bytes FF FE of a signed one become FE FF and read as -2.
// An unsigned one of 8 bytes comes out negative from 2^63 on.
int64_t ReadInteger(const TypeInfo& type, const void* address) {
  char turned[sizeof(int64_t)];
  if (type.isBigEndian) {
    std::reverse_copy(static_cast<const char*>(address), static_cast<const char*>(address) + type.size, turned);
    address = turned;
  }
  const bool isSigned = (type.kind == TypeKind::Enum ? type.element->kind : type.kind) == TypeKind::Signed;
  switch (type.size) {
    case 1:
      return isSigned ? int64_t{Load<int8_t>(address)} : Load<uint8_t>(address);
    case 2:
      return isSigned ? int64_t{Load<int16_t>(address)} : Load<uint16_t>(address);
    case 4:
      return isSigned ? int64_t{Load<int32_t>(address)} : Load<uint32_t>(address);
    default:
      return Load<int64_t>(address);
  }
}

void WriteInteger(const TypeInfo& type, void* address, int64_t value) {
  if (type.isBigEndian) value = Swapped(value, type.size);
  switch (type.size) {
    case 1:
      // A number wraps, so 300 is stored as 44, but a bool must not: 256 would wrap to false, and
      // has to become true.
      return Store<int8_t>(address, type.kind == TypeKind::Bool ? value != 0 : value);
    case 2:
      return Store<int16_t>(address, value);
    case 4:
      return Store<int32_t>(address, value);
    default:
      return Store(address, value);
  }
}

double ReadFloat(const TypeInfo& type, const void* address) {
  return type.size == sizeof(float) ? Load<float>(address) : Load<double>(address);
}

void WriteFloat(const TypeInfo& type, void* address, double value) {
  type.size == sizeof(float) ? Store<float>(address, value) : Store(address, value);
}

// An enum without a description fails in the same way as an unknown name.
int64_t EnumValue(const TypeInfo& type, std::string_view itemName) {
  const EnumInfo* const info = type.Enum();
  const EnumInfo::Item* const item = info ? info->FindItem(itemName) : nullptr;
  if (!item) ThrowExpected(type, fmt::format("\"{}\"", itemName));
  return item->value;
}

// The view points into the value, or at what the value points to, and holds only while that stays
// unchanged. A null C string reads as empty text, and a fixed text without a zero ends at its
// size.
std::string_view ReadText(const TypeInfo& type, const void* address) {
  switch (type.kind) {
    case TypeKind::String:
      return *static_cast<const std::string*>(address);
    case TypeKind::StringView:
      return Load<std::string_view>(address);
    case TypeKind::CString:
      return Load<const char*>(address) ? Load<const char*>(address) : "";
    default:
      return {static_cast<const char*>(address), strnlen(static_cast<const char*>(address), type.size)};
  }
}

void WriteText(const TypeInfo& type, void* address, std::string_view text, Scratch* backing) {
  switch (type.kind) {
    case TypeKind::String:
      static_cast<std::string*>(address)->assign(text);
      return;
    case TypeKind::StringView:
      return Store(address, Backing(type, backing).Keep(text));
    case TypeKind::CString:
      return Store(address, Backing(type, backing).Keep(text).data());
    default:
      return WriteFixedText(type, static_cast<char*>(address), text);
  }
}

Instance ReadTarget(const TypeInfo& type, const void* address) {
  // The watch has to be asked before the pointer is used, as a dead target's pointer may still be
  // set.
  if (type.kind == TypeKind::Ref && !Load<ErasedRef>(address).watch.Alive()) return {};
  return Instance{type.Class(), Load<void*>(address)}.MostDerived();
}

// Converts the target's address to the class that the pointer was declared with, since a base may
// lie at another address. Each refusal comes before a write, so false means that the old value is
// still there. An empty target clears it.
bool PointAt(const TypeInfo& type, void* address, Instance target, const std::shared_ptr<void>& owner) {
  void* const pointer = target && type.Class() ? target.As(*type.Class()->id) : nullptr;
  if (target && !pointer) return false;
  switch (type.kind) {
    case TypeKind::Pointer:
      Store(address, pointer);
      return true;
    case TypeKind::Ref: {
      const Object* const object = target.As<Object>();
      if (target && !object) return false;
      Store(address, ErasedRef{pointer, WatchOf(object)});
      return true;
    }
    case TypeKind::Shared:
      if (target && !owner) return false;
      *static_cast<std::shared_ptr<void>*>(address) = target ? std::shared_ptr<void>(owner, pointer) : nullptr;
      return true;
    default:
      return false;
  }
}

// Passes no owner, so a `shared_ptr` takes nothing but null from it.
bool WriteTarget(const TypeInfo& type, void* address, Object* target) {
  return PointAt(type, address, target ? Instance::Of(*target) : Instance(), nullptr);
}

bool IsBytes(const TypeInfo& type) {
  const bool isRow = type.kind == TypeKind::List || type.kind == TypeKind::Array || type.kind == TypeKind::Span;
  return isRow && type.element->kind == TypeKind::Unsigned && type.element->size == 1;
}

std::string ReadBytes(const TypeInfo& type, const void* address) {
  std::string bytes;
  ForEachElement(type, address, [&](const void*, const void* byte) { bytes += Load<char>(byte); });
  return bytes;
}

void WriteBytes(const TypeInfo& type, void* address, std::string_view bytes, Scratch* backing) {
  Refill(type, address, bytes.size(), backing, [&](size_t index, void*, void* byte) { Store(byte, bytes[index]); });
}

// Elements outside a container have no key and get null. An erased span still counts elements, not
// bytes, so its size needs no division, but its steps need the real stride.
void VisitElements(const TypeInfo& type, const void* address, ContainerInfo::Visit visit, void* context) {
  if (type.container) return type.container->forEach(address, visit, context);
  const bool isSpan = type.kind == TypeKind::Span;
  const char* const first = isSpan ? Load<ErasedSpan>(address).data() : static_cast<const char*>(address);
  const size_t count = isSpan ? Load<ErasedSpan>(address).size() : type.size;
  for (size_t i = 0, stride = SizeOf(*type.element); i < count; ++i) visit(context, nullptr, first + i * stride);
}

// An array is filled in place, so a throwing `fill` leaves the elements already set; too many are
// refused before the first. A span is pointed at its new elements in `backing` only once they are
// all set, and must not outlive that.
void FillElements(const TypeInfo& type, void* address, size_t count, Scratch* backing, FillElement fill,
                  void* context) {
  if (type.container) return FillContainer(type, address, count, fill, context);
  if (type.kind == TypeKind::Array) {
    if (count > type.size) ThrowExpected(type, fmt::format("{} elements", count));
    return FillRow(*type.element, address, count, fill, context);
  }
  void* const first = Backing(type, backing).Make(*type.element, count);
  FillRow(*type.element, first, count, fill, context);
  Store(address, ErasedSpan(static_cast<char*>(first), count));
}

std::shared_ptr<void> MakeRecord(const ClassInfo& type, const Callback<void(void*)>& construct) {
  if (!type.destroy || !construct) ThrowCannot("make", type.name);
  // Frees the memory when `construct` throws, without calling a destructor on a record that never
  // came to be.
  std::unique_ptr<void, void (*)(void*)> storage(::operator new(type.size), ::operator delete);
  construct(storage.get());
  if (type.own) return type.own(storage.release());
  // Undoes both steps, the construction and the allocation. It refers to `type`, which must
  // outlive the record.
  return {storage.release(), [&type](void* record) {
            type.destroy(record);
            ::operator delete(record);
          }};
}

void AssignRecord(const ClassInfo& type, void* to, const void* from) {
  if (!type.assign) ThrowCannot("copy", type.name);
  type.assign(to, from);
}

// A thunk writes either the address of a referent or a new object into raw memory. The object is
// owned only after the thunk returns, so a throwing call leaves nothing unbuilt to destroy.
void* Invoke(const MethodInfo& method, void* self, void** arguments, int count, Scratch& scratch) {
  if (method.result.passing != Passing::Copy) {
    void* referent = nullptr;
    method.thunk(self, arguments, count, &referent);
    return referent;
  }
  void* const result = scratch.Allocate(SizeOf(*method.result.type));
  method.thunk(self, arguments, count, result);
  scratch.Own(*method.result.type, result);
  return result;
}
