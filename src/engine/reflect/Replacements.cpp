/*
 * Stores the scripts' replacements of methods and runs them from the REPLACEABLE lines. Set files
 * a replacement in a slot named after the class that declares the method; a site finds the same
 * slot from its own signature on first use and keeps a reference to it. A call then goes through
 * IsReplaced, Run and Result in this order, because the first makes the state that the others use.
 * DropDead keeps the flag that sites test before anything else up to date.
 */
#include "engine/reflect/Replacements.h"

#include <cstring>
#include <stdexcept>

#include "engine/reflect/Replaceable.h"

// The linker marks the two ends of the section.
extern const ReplaceableSite kFirstSite[] asm("__start_replaceable_sites");
extern const ReplaceableSite kEndOfSites[] asm("__stop_replaceable_sites");

namespace {

// The replacements of one method, by the class that they were set for.
struct Slot {
  struct Entry {
    const ClassInfo* type;
    std::shared_ptr<Replacement> replacement;
  };

  const ClassInfo* owner = nullptr;
  std::vector<const MethodInfo*> overloads;
  std::vector<Entry> entries;

  // That of the most derived class.
  std::shared_ptr<Replacement> For(Instance self) const {
    const Entry* best = nullptr;
    for (const Entry& entry : entries) {
      // A static method has no self, so nothing is filtered then. With entries for Scorer and
      // Dealer, a Dealer passes for both and gets its own, as Dealer derives from Scorer.
      if (self && !self.As(*entry.type->id)) continue;
      if (!best || entry.type->IsA(*best->type->id)) best = &entry;
    }
    return best && best->replacement->Alive() ? best->replacement : nullptr;
  }
};

// By "Class::Method". Sites point into it, so nothing is ever erased.
std::map<std::string, Slot>& Slots() {
  // Made with new and not deleted, so the references held by sites stay good even while the
  // program shuts down. Insertion doesn't move the elements of a map either.
  static auto& slots = *new std::map<std::string, Slot>;
  return slots;
}

// "virtual Callback<void ()> *Fish::Swim(int) const" gives "Fish::Swim".
std::string QualifiedName(std::string_view signature) {
  size_t start = 0;
  int depth = 0;
  for (size_t i = 0; i < signature.size(); ++i) {
    const char letter = signature[i];
    depth += (letter == '<') - (letter == '>');
    // Spaces and parentheses inside template arguments are passed over. In the example start moves
    // behind "virtual", then behind the space after the template, then behind the star, and the
    // next parenthesis ends the name.
    if (depth > 0) continue;
    if (letter == '(') return std::string(signature.substr(start, i - start));
    if (letter == ' ' || letter == '*' || letter == '&') start = i + 1;
  }
  return {};
}

bool HasSite(const std::string& qualifiedName) {
  return std::any_of(kFirstSite, kEndOfSites,
                     [&](const ReplaceableSite& site) { return QualifiedName(site.Signature()) == qualifiedName; });
}

bool IsOfType(const std::type_info& pointerId, const TypeInfo& type) {
  return type.pointerId && std::strcmp(type.pointerId->name(), pointerId.name()) == 0;
}

using Arguments = std::span<const ReplaceableArgument>;

Arguments WithoutThis(const MethodInfo& method, Arguments given) {
  constexpr std::string_view kPointerToPointer = "PP";  // how the names of such types begin
  // A pointerId is that of a pointer to the argument, so this, being a pointer itself, shows as a
  // pointer to a pointer.
  const bool hasThis =
      !method.isStatic && !given.empty() && std::string_view(given[0].pointerId->name()).starts_with(kPointerToPointer);
  return given.subspan(hasThis);
}

const MethodInfo& BestOverload(const Slot& slot, Arguments given) {
  const auto likeness = [&](const MethodInfo* method) {
    const Arguments own = WithoutThis(*method, given);
    int points = own.size() == method->parameters.size();
    for (size_t i = 0; i < std::min(own.size(), method->parameters.size()); ++i) {
      // A type that fits gives 2 points and the right count gives 1. For a given int, an overload
      // taking an int gets 3, one taking a string 1 and one without parameters 0; the first wins a
      // tie.
      points += 2 * IsOfType(*own[i].pointerId, *method->parameters[i].type);
    }
    return points;
  };
  return **std::max_element(slot.overloads.begin(), slot.overloads.end(),
                            [&](auto* left, auto* right) { return likeness(left) < likeness(right); });
}

ParameterInfo ParameterFor(const MethodInfo& method, size_t index, const ReplaceableArgument& argument) {
  static constinit const TypeInfo kUnknown{TypeKind::Opaque, "unknown"};
  const auto fits = [&](const ParameterInfo& parameter) { return IsOfType(*argument.pointerId, *parameter.type); };
  if (index < method.parameters.size() && fits(method.parameters[index])) return method.parameters[index];
  const auto other = std::find_if(method.parameters.begin(), method.parameters.end(), fits);
  return {other == method.parameters.end() ? &kUnknown : other->type, Passing::Copy};
}

std::vector<const MethodInfo*> OverloadsIn(const ClassInfo& type, std::string_view name) {
  std::vector<const MethodInfo*> overloads;
  for (const auto methods : {type.methods, type.constructors}) {
    for (const MethodInfo& method : methods) {
      if (method.name == name) overloads.push_back(&method);
    }
  }
  return overloads;
}

}  // namespace

struct ReplaceableState {
  const Slot& slot;
  const TypeInfo* resultType = nullptr;
  void* result = nullptr;
  std::unique_ptr<Scratch> resultStorage;
};

[[gnu::noinline]] static ReplaceableState* NewState(const char* signature) {
  // The brackets create an empty slot when nothing is set yet, and a later Set fills that same
  // one.
  return new ReplaceableState{Slots()[QualifiedName(signature)]};
}

bool ReplaceableSite::IsReplaced() {
  if (!state_) [[unlikely]]
    state_ = NewState(signature_);
  return !state_->slot.entries.empty();
}

bool ReplaceableSite::Run(std::initializer_list<ReplaceableArgument> given) {
  const MethodInfo& method = BestOverload(state_->slot, given);
  const Arguments arguments = WithoutThis(method, given);
  ScriptCall call{.result = method.result};
  if (arguments.size() < given.size()) {
    // The argument's address is where the this pointer is kept, hence the extra dereference. The
    // pointer is of the declaring class; MostDerived lets For see the real one.
    call.self = Instance{state_->slot.owner, *static_cast<void* const*>(given.begin()->address)}.MostDerived();
  }
  // This shared_ptr keeps the replacement alive even if its script replaces or removes it while
  // running.
  const std::shared_ptr<Replacement> replacement = state_->slot.For(call.self);
  if (!replacement) return false;

  for (const ReplaceableArgument& argument : arguments) {
    call.arguments.push_back(
        {ParameterFor(method, call.arguments.size(), argument), const_cast<void*>(argument.address)});
  }
  // The storage is local at first, since the script may call the same method again and that inner
  // run leaves its own result in state_.
  auto storage = std::make_unique<Scratch>();
  state_->result = replacement->Run(call, *storage);
  state_->resultType = method.result.type;
  state_->resultStorage = std::move(storage);
  return true;
}

void* ReplaceableSite::Result(const std::type_info& pointerId) const {
  // The caller casts the address to the type it asks for, so a different type must be refused.
  if (!state_->result || !IsOfType(pointerId, *state_->resultType)) {
    throw std::runtime_error(fmt::format("a script can't give the result of {}", signature_));
  }
  return state_->result;
}

void Replacements::Set(const ClassInfo& type, std::string_view method, std::shared_ptr<Replacement> replacement) {
  for (const ClassInfo* owner : type.Lineage()) {
    auto overloads = OverloadsIn(*owner, method);
    if (overloads.empty()) continue;
    const std::string name = fmt::format("{}::{}", owner->name, method);
    if (replacement && !HasSite(name)) Log::Error("{} isn't REPLACEABLE, so its replacement will never run", name);
    Slot& slot = Slots()[name];
    slot.owner = owner;
    slot.overloads = std::move(overloads);
    // The old entry goes first, so a class has at most one, and a null replacement just removes
    // it.
    std::erase_if(slot.entries, [&](const Slot::Entry& entry) { return entry.type == &type; });
    if (replacement) slot.entries.push_back({&type, std::move(replacement)});
    return DropDead();
  }
  throw std::runtime_error(fmt::format("{} has no method {}", type.name, method));
}

void Replacements::DropDead() {
  ReplaceableSite::anyReplaced = false;
  for (auto& [name, slot] : Slots()) {
    std::erase_if(slot.entries, [](const Slot::Entry& entry) { return !entry.replacement->Alive(); });
    // The flag starts from false above and one slot with entries sets it, so removing the last
    // replacement lets the sites skip their check again.
    ReplaceableSite::anyReplaced |= !slot.entries.empty();
  }
}
