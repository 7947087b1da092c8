/*
 * Answers questions about described classes and enums, and looks at live objects through those
 * descriptions. The tables link themselves into a list as they are constructed, and the first
 * question turns that list into one registry, with indexes by name, type and scope and the
 * lineages of the classes. `Instance` pairs a class with an address and uses the lineage to reach
 * fields. A table constructed after the first question isn't taken in.
 */
#include "engine/reflect/ClassInfo.h"

#include <cxxabi.h>

#include <stdexcept>
#include <typeindex>
#include <unordered_set>

#include "engine/reflect/Storage.h"
#include "engine/reflect/Table.h"

namespace {

// The search for the last `::` ends at the first `<`, so scopes inside template arguments don't
// count: `a::Ref<b::C>` gives `Ref<b::C>`. The result is a view into `name`.
std::string_view WithoutScope(std::string_view name) {
  const size_t colons = name.substr(0, name.find('<')).rfind("::");
  return colons == name.npos ? name : name.substr(colons + 2);
}

template <class Info>
class NameIndex {
 public:
  // False when another table has described it already.
  bool Add(const Info& info) {
    if (!qualified_.emplace(info.name, &info).second) return false;
    const Info*& owner = short_[WithoutScope(info.name)];
    if (!owner || Rank(info) < Rank(*owner)) owner = &info;
    return true;
  }

  const Info* Find(std::string_view name) const {
    if (const auto found = qualified_.find(name); found != qualified_.end()) return found->second;
    const auto found = short_.find(name);
    return found == short_.end() ? nullptr : found->second;
  }

 private:
  // A short name goes to the least nested of its owners, whatever the order of the tables.
  static auto Rank(const Info& info) {
    // Fewer colons win, then the earlier name in the alphabet: `a::X` has 2 and beats `a::b::X`
    // with 4, and `a::X` beats `b::X`.
    const std::string_view name = info.name;
    return std::pair(std::count(name.begin(), name.end(), ':'), name);
  }

  std::unordered_map<std::string_view, const Info*> qualified_;
  std::unordered_map<std::string_view, const Info*> short_;
};

// Built at the first question, and constant from then on.
struct Registry {
  static const Registry& Get() {
    static const Registry& registry = *new Registry;  // outlives every other static
    return registry;
  }

  Registry() {
    for (const Table* table = Table::newest; table; table = table->older) {
      for (const ClassInfo& info : table->classes) {
        if (classes.Add(info)) byId.emplace(*info.id, &info);
        AddScopes(info.name);
      }
      for (const EnumInfo& info : table->enums) {
        enums.Add(info);
        AddScopes(info.name);
      }
    }
    // A base may be described in another table than its derived class, so this waits until all
    // names are in.
    for (const auto& [id, info] : byId) TraceLineage(*info);
  }

  // `a::b::C` adds `a` and `a::b`. An outer class counts as a scope for its nested types too.
  void AddScopes(std::string_view name) {
    name = name.substr(0, name.find('<'));
    for (size_t end = name.find("::"); end != name.npos; end = name.find("::", end + 2)) {
      scopes.insert(name.substr(0, end));
    }
  }

  void TraceLineage(const ClassInfo& info) {
    auto& lineage = lineages[&info] = {&info};
    // The list grows while it is walked, hence the index instead of iterators. The order is
    // breadth first: if D has bases B and C, and B has base A, the result is D, B, C, A. A base
    // that no table describes is left out, with whatever only it leads to.
    for (size_t i = 0; i < lineage.size(); ++i) {
      for (const char* name : lineage[i]->baseNames) {
        // `ClassInfo::Find` would ask for the registry while it is still being constructed, so the
        // member is used.
        const ClassInfo* const base = classes.Find(name);
        if (base && std::find(lineage.begin(), lineage.end(), base) == lineage.end()) lineage.push_back(base);
      }
    }
  }

  NameIndex<ClassInfo> classes;
  NameIndex<EnumInfo> enums;
  std::unordered_map<std::type_index, const ClassInfo*> byId;
  std::unordered_map<const ClassInfo*, std::vector<const ClassInfo*>> lineages;
  std::unordered_set<std::string_view> scopes;
};

// Stands for any class with virtual functions: where the run-time type is found is the same for all.
struct Polymorphic {
  virtual ~Polymorphic() = default;
};

// Goes up the compiler's own type information until a class is described: along a single base, or
// depth first through several in their declared order. A class with no bases matches neither cast
// and ends the search with null.
const ClassInfo* NearestDescribed(const std::type_info& type) {
  if (const ClassInfo* info = ClassInfo::Find(type)) return info;
  if (const auto* single = dynamic_cast<const abi::__si_class_type_info*>(&type)) {
    return NearestDescribed(*single->__base_type);
  }
  if (const auto* several = dynamic_cast<const abi::__vmi_class_type_info*>(&type)) {
    for (const auto& base : std::span(several->__base_info, several->__base_count)) {
      if (const ClassInfo* info = NearestDescribed(*base.__base_type)) return info;
    }
  }
  return nullptr;
}

void* New(const ClassInfo& info) {
  if (!info.construct) throw std::runtime_error(fmt::format("can't make a {}", info.name));
  // The guard frees the memory if the constructor throws.
  std::unique_ptr<void, void (*)(void*)> storage(::operator new(info.size), ::operator delete);
  info.construct(storage.get());
  return storage.release();
}

}  // namespace

Table::Table(std::span<const ClassInfo> classes, std::span<const EnumInfo> enums)
    : classes(classes), enums(enums), older(std::exchange(newest, this)) {}

const ClassInfo* TypeInfo::FindClass() const {
  const ClassInfo* const found = target && kind != TypeKind::Enum ? ClassInfo::Find(target) : nullptr;
  // `ClassInfo::Find` also accepts short names, so the full name is compared: a target `X` must
  // not get the class `a::X`. A miss isn't remembered and is looked up again next time.
  if (found && std::string_view(found->name) == target) foundClass = found;
  return foundClass;
}

const EnumInfo* TypeInfo::Enum() const { return kind == TypeKind::Enum ? EnumInfo::Find(target) : nullptr; }

const EnumInfo* EnumInfo::Find(std::string_view name) { return Registry::Get().enums.Find(name); }

const EnumInfo::Item* EnumInfo::FindItem(std::string_view itemName) const {
  const auto found = std::find_if(items.begin(), items.end(), [&](const Item& item) { return item.name == itemName; });
  return found == items.end() ? nullptr : &*found;
}

const EnumInfo::Item* EnumInfo::FindItem(int64_t value) const {
  const auto found = std::find_if(items.begin(), items.end(), [&](const Item& item) { return item.value == value; });
  return found == items.end() ? nullptr : &*found;
}

const ClassInfo* ClassInfo::Find(std::string_view name) { return Registry::Get().classes.Find(name); }

const ClassInfo* ClassInfo::Find(const std::type_info& id) {
  const auto& byId = Registry::Get().byId;
  const auto found = byId.find(id);
  return found == byId.end() ? nullptr : found->second;
}

std::vector<const ClassInfo*> ClassInfo::All() {
  std::vector<const ClassInfo*> all;
  for (const auto& [id, info] : Registry::Get().byId) all.push_back(info);
  std::ranges::sort(all, {}, [](const ClassInfo* info) { return std::string_view(info->name); });
  return all;
}

bool ClassInfo::IsScope(std::string_view name) { return Registry::Get().scopes.contains(name); }

std::string_view ClassInfo::ShortName() const { return WithoutScope(name); }

std::string ShortNameOf(const std::type_info& type) { return std::string(WithoutScope(TypeName(type))); }

// `at` throws for a `ClassInfo` that the registry hasn't taken in.
const std::vector<const ClassInfo*>& ClassInfo::Lineage() const { return Registry::Get().lineages.at(this); }

bool ClassInfo::IsA(const std::type_info& base) const {
  const auto& lineage = Lineage();
  return std::any_of(lineage.begin(), lineage.end(), [&](const ClassInfo* info) { return *info->id == base; });
}

std::shared_ptr<void> ClassInfo::MakeShared() const { return MakeRecord(*this, construct); }

// `address` must be that of a whole object of `exactType`. It is moved to the base that was found,
// so that class and address belong together.
Instance Instance::Of(const std::type_info& exactType, void* address) {
  const ClassInfo* const info = NearestDescribed(exactType);
  return info ? Instance{info, Upcast(exactType, address, *info->id)} : Instance();
}

Instance Instance::Of(const Value& value) {
  if (const Value::Box* box = value.GetBox()) return Of(*box->type, box->data.get());
  Object* const object = value.Peek<Object>();
  return object ? Of(*object) : Instance();
}

Instance Instance::MostDerived() const {
  if (!*this) return {};
  // Only a class with virtual functions carries its run-time type, so this test must come before
  // the cast.
  if (!type->isPolymorphic) return *this;
  Polymorphic& object = *static_cast<Polymorphic*>(address);
  const Instance derived = &typeid(object) == type->id ? *this : Of(object);
  // The nearest described class can be an unrelated base without virtual functions, from which the
  // present class can't be reached. The present view is then kept.
  return derived.As(*type->id) ? derived : *this;
}

// A class without virtual functions can only be followed up to its bases. Otherwise the search
// starts from the whole object, so a `Component` view of a `VideoPlayer` can also be taken down to
// `VideoPlayer`.
void* Instance::As(const std::type_info& wanted) const {
  if (!*this) return nullptr;
  if (type->id == &wanted) return address;
  if (!type->isPolymorphic) return Upcast(*type->id, address, wanted);
  Polymorphic& object = *static_cast<Polymorphic*>(address);
  return Upcast(typeid(object), dynamic_cast<void*>(&object), wanted);
}

std::vector<BoundField> Instance::Fields() const {
  std::vector<BoundField> fields;
  if (!*this) return fields;
  const auto& lineage = type->Lineage();
  size_t count = 0;
  for (const ClassInfo* owner : lineage) count += owner->fields.size();
  fields.reserve(count);
  for (auto owner = lineage.rbegin(); owner != lineage.rend(); ++owner) {
    void* const base = As(*(*owner)->id);
    for (const FieldInfo& field : (*owner)->fields) {
      if (base && !field.IsStatic()) fields.push_back({&field, field.Address(base)});
    }
  }
  return fields;
}

BoundField Instance::FindField(std::string_view name) const {
  if (!*this) return {};
  // The nearest class comes first, so its field hides a base's field of the same name.
  for (const ClassInfo* owner : type->Lineage()) {
    for (const FieldInfo& field : owner->fields) {
      const std::string_view own = field.name;
      if (field.IsStatic() || !own.starts_with(name)) continue;
      // What follows `name` must be nothing or one underscore: `time` accepts `time_` but not
      // `timeline`.
      if (own.size() != name.size() && own.substr(name.size()) != "_") continue;
      if (void* const base = As(*owner->id)) return {&field, field.Address(base)};
    }
  }
  return {};
}

std::unique_ptr<Component> CreateComponent(std::string_view className) {
  const ClassInfo* const info = ClassInfo::Find(className);
  if (!info || !info->IsA(typeid(Component))) {
    throw std::runtime_error(fmt::format("no component class is called {}", className));
  }
  // `New` gives the address of the whole object, while the pointer needs that of its `Component`
  // part, which may lie elsewhere in it.
  return std::unique_ptr<Component>(Instance{info, New(*info)}.As<Component>());
}

void* Value::PeekBox(const std::type_info& type) const {
  const Box* const box = GetBox();
  if (!box) return nullptr;
  return *box->type == type ? box->data.get() : Upcast(*box->type, box->data.get(), type);
}
