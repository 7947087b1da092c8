/*
 * Lets scripts call native methods, constructors and callbacks. `PushMethod` and `PushConstructor`
 * gather the overloads of a name and push a closure that holds their address. When a script calls
 * it, `Choose` picks an overload by score, and a `Call` reads the arguments into scratch memory,
 * invokes the method and pushes its results. `CallCallback` goes the same way with a single
 * signature and no choice. Failures are thrown as exceptions within `Raising`, which gets the
 * title for the message.
 */
#include <stdexcept>

#include "engine/lua/binding/Calls.h"
#include "engine/lua/binding/Convert.h"
#include "engine/lua/binding/Members.h"

namespace {

// `owner` is the class that declares the method, perhaps a base of the one asked; `self` has to be
// converted to it before the call.
struct Overload {
  const ClassInfo* owner;
  const MethodInfo* method;
};

// What one name of one class stands for. These are shared by all states and never freed.
struct Overloads {
  std::string title;
  const ClassInfo* type;
  std::vector<Overload> all;
};

// Closures keep the address of an entry, which holds because a map never moves its nodes. A new
// entry has an empty `all`, to be filled by the caller. Titles keep constructors ("Dealer") apart
// from methods ("Dealer.Score").
Overloads& OverloadsCalled(const ClassInfo& type, std::string title) {
  static auto& known = *new std::map<std::pair<const ClassInfo*, std::string>, Overloads>;
  return known.try_emplace({&type, title}, Overloads{title, &type}).first->second;
}

// A script's arguments for one overload, from stack index `first` to the top.
class Call {
 public:
  // Trailing nils beyond the required arguments count as not given: (5, nil, nil) for a method
  // that needs one is a single argument. A method called with an empty stack has `first` at 2 and
  // would count -1, hence the `max`.
  Call(lua_State* L, const MethodInfo& method, int first)
      : L(L), method_(method), first_(first), given_(std::max(0, lua_gettop(L) - first + 1)) {
    while (given_ > method.fewestArguments && lua_isnil(L, first + given_ - 1)) --given_;
  }

  // 0 when the arguments don't fit; the higher, the better they do.
  int Score() const {
    if (given_ > method_.mostArguments) return 0;
    constexpr int kStep = 100;  // outweighs any number of poor fits
    // Enough arguments start at 200, too few at 100. Each exact fit adds 200 and each poor one
    // takes 1 off, so one required argument scores 400 when exact, 200 when loose and 199 when
    // poor. A required argument that is missing is allowed only where `IsLeftOut` accepts it.
    int score = kStep * (1 + (given_ >= method_.fewestArguments));
    for (int i = 0; i < Count(); ++i) {
      const Fit fit = IsLeftOut(i) ? Fit::Loose : i < given_ ? FitOf(L, first_ + i, TypeAt(i)) : Fit::None;
      if (fit == Fit::None) return 0;
      score += 2 * kStep * (fit == Fit::Exact) - (fit == Fit::Poor);
    }
    return score;
  }

  // Gives the number of results.
  int Run(void* self, const Proxy* holder) {
    ReadArguments();
    const auto [type, passing] = method_.result;
    // A record returned by value is built straight into storage that the script's proxy will own.
    if (type->kind == TypeKind::Record && passing == Passing::Copy && !IsHandle(type->Class())) {
      // The call sits in the initialiser so that a void method runs too; the condition only
      // decides whether there is a result to push.
      PushMade(ClassOf(*type), self);
    } else if (const void* result = Invoke(method_, self, arguments_, Count(), scratch_);
               type->kind != TypeKind::Void) {
      PushResult(result, holder);
    }
    // The result proper comes first, then the reference arguments in the order of the parameters.
    return (type->kind != TypeKind::Void) + PushReferenceArguments();
  }

  int Construct(const ClassInfo& type) {
    ReadArguments();
    PushMade(type, nullptr);
    return 1;
  }

 private:
  // How many arguments are passed on. It may be less than the number of parameters, but never less
  // than the required ones.
  int Count() const { return std::max<int>(given_, method_.fewestArguments); }
  const TypeInfo& TypeAt(int i) const { return *method_.parameters[i].type; }
  // Lua's numbers and strings can't be changed in place, so what the method writes to such a
  // reference is handed back as an extra result.
  bool ComesBack(int i) const {
    return method_.parameters[i].passing == Passing::Reference && TypeAt(i).kind != TypeKind::Record;
  }
  bool IsLeftOut(int i) const {
    // For these kinds nil or nothing stands for a default-made value, which `ReadArgument`
    // supplies. The comparison relies on the order of `TypeKind`.
    return (ComesBack(i) || TypeAt(i).kind >= TypeKind::Callback || TypeAt(i).kind == TypeKind::Value ||
            TypeAt(i).kind == TypeKind::Optional) &&
           (i >= given_ || lua_isnil(L, first_ + i));
  }

  void ReadArguments() {
    // `Score` rejects this as well, but a method with a single overload is never scored.
    if (given_ > method_.mostArguments) throw std::runtime_error("too many arguments");
    arguments_ = static_cast<void**>(scratch_.Allocate(Count() * sizeof(void*)));
    for (int i = 0; i < Count(); ++i) {
      try {
        arguments_[i] = ReadArgument(i);
      } catch (const std::exception& failure) {
        // Counted from the first real argument, so the object before a colon isn't included.
        throw std::runtime_error(fmt::format("argument {}: {}", i + 1, failure.what()));
      }
    }
  }

  void* ReadArgument(int i) {
    const TypeInfo& type = TypeAt(i);
    if (IsLeftOut(i)) return scratch_.Make(type);
    if (i >= given_) ThrowExpected(type, "nothing");
    // Kinds from `String` on are borrowed, with the scratch memory for what needs storage; the
    // simpler ones before it are read into a slot of their own.
    if (type.kind >= TypeKind::String) return BorrowFromLua(L, first_ + i, type, scratch_);
    void* const number = scratch_.Allocate(type.size);
    ReadFromLua(L, first_ + i, type, number, nullptr);
    return number;
  }

  void PushMade(const ClassInfo& type, void* self) {
    // The arguments must have been read before this, since the thunk uses them while it fills the
    // storage.
    const std::shared_ptr<void> made =
        MakeRecord(type, [&](void* storage) { method_.thunk(self, arguments_, Count(), storage); });
    Proxy::Push(L, {&type, made.get()}, {.owner = made});
  }

  // A script may keep a record that lies inside the object, or that a static method hands out, as singletons do.
  // Any other might move or go, so it gets a copy.
  void PushResult(const void* result, const Proxy* holder) {
    // Without a holder, as for a static method, nothing limits how long the result may be used.
    static const Tenure kForever;
    const auto [type, passing] = method_.result;
    const Tenure& tenure = holder ? holder->tenure : kForever;
    const bool isPointer = type->kind == TypeKind::Pointer;
    if (!isPointer && passing != Passing::Reference) return PushToLua(L, *type, result, Giving::Copy, tenure);

    const Instance pointed = isPointer ? ReadTarget(*type, result) : Instance();
    // Unsigned, so one comparison checks both ends. For an object at 1000 with a size of 64, 1016
    // gives 16 and lies inside, 1064 gives 64 and doesn't, and 992 wraps around to a huge number.
    const auto offset = reinterpret_cast<uintptr_t>(isPointer ? pointed.address : result) -
                        reinterpret_cast<uintptr_t>(holder ? holder->target.address : nullptr);
    const bool stays = !holder || offset < holder->target.type->size;
    // A pointer to const doesn't become a proxy here but takes the path below.
    if (isPointer && stays && !std::string_view(type->name).starts_with("const "))
      return Proxy::Push(L, pointed, tenure);
    PushToLua(L, *type, result, stays ? Giving::InPlace : Giving::Copy, tenure);
  }

  int PushReferenceArguments() {
    int pushed = 0;
    for (int i = 0; i < Count(); ++i) {
      if (!ComesBack(i)) continue;
      luaL_checkstack(L, LUA_MINSTACK, nullptr);
      // Copied, because the argument lies in scratch memory that ends with this `Call`.
      PushToLua(L, TypeAt(i), arguments_[i], Giving::Copy, {});
      ++pushed;
    }
    return pushed;
  }

  lua_State* const L;
  const MethodInfo& method_;
  const int first_;
  int given_;
  void** arguments_ = nullptr;
  Scratch scratch_;
};

// A static method may be called on its class with a colon.
int FirstArgument(lua_State* L, const MethodInfo& method) {
  // In `Dealer:Sum({}, 5)` the class's table is at index 1 and the arguments start at 2. In
  // `Dealer.Sum{1, 2}` the table at index 1 is no class, so it is the first argument itself.
  return !method.isStatic || (lua_istable(L, 1) && ClassAt(L, 1)) ? 2 : 1;
}

const Overload& Choose(lua_State* L, const Overloads& overloads, bool hasObject) {
  // A lone overload is taken unscored, so that reading its arguments can name the one that is
  // wrong instead of a general "no overload".
  if (overloads.all.size() == 1) return overloads.all[0];
  const Overload* best = nullptr;
  int bestScore = 0;
  for (const Overload& overload : overloads.all) {
    if (!overload.method->isStatic && !hasObject) continue;
    const int score = Call(L, *overload.method, FirstArgument(L, *overload.method)).Score();
    // On a tie the earlier overload stays, so the order in which they were gathered counts.
    if (score > bestScore) std::tie(best, bestScore) = std::pair(&overload, score);
  }
  if (!best) throw std::runtime_error("no overload takes these arguments");
  return *best;
}

int CallOverloads(lua_State* L) {
  const auto& overloads = Upvalue<Overloads>(L, 1);
  return Raising(L, overloads.title.c_str(), [&] {
    const Proxy* const holder = Proxy::At(L, 1);
    const auto [owner, method] = Choose(L, overloads, holder);
    if (method->isStatic) return Call(L, *method, FirstArgument(L, *method)).Run(nullptr, nullptr);
    // The short way for a live object of exactly the declaring class. Otherwise `Target` and `As`
    // find the part of it that belongs to `owner`, and a null means that the object is of another
    // kind.
    const bool isPlain = holder && holder->target.type == owner && holder->IsAlive();
    void* const self = isPlain ? holder->target.address : holder ? holder->Target().As(*owner->id) : nullptr;
    if (!self) throw std::runtime_error(fmt::format("must be called on a {}, with a colon", owner->ShortName()));
    return Call(L, *method, 2).Run(self, holder);
  });
}

// A record without constructors takes its fields in order, or a table of them.
int ConstructFromFields(lua_State* L, const ClassInfo& type) {
  const std::shared_ptr<void> made = type.MakeShared();
  const Instance record{&type, made.get()};
  // The class's table at index 1 isn't counted.
  const int given = lua_gettop(L) - 1;
  // A single table is read as named fields, as in `Color{g = 0.5}`, even if the first field could
  // take a table itself.
  if (given == 1 && lua_istable(L, 2)) {
    ReadFromLua(L, 2, {.kind = TypeKind::Record, .name = type.name, .foundClass = &type}, record.address, nullptr);
  } else {
    std::vector<BoundField> fields = record.Fields();
    // Private and const fields take no position. Fields beyond the given values keep what
    // `MakeShared` put there.
    std::erase_if(fields, [](BoundField field) { return !field.info->isPublic || field.info->isConst; });
    if (given > std::ssize(fields)) throw std::runtime_error("too many arguments");
    for (int i = 0; i < given; ++i) ReadFromLua(L, 2 + i, *fields[i].info->type, fields[i].address, nullptr);
  }
  Proxy::Push(L, record, {.owner = made});
  return 1;
}

int CallConstructors(lua_State* L) {
  const auto& overloads = Upvalue<Overloads>(L, 1);
  return Raising(L, overloads.title.c_str(), [&] {
    const ClassInfo& type = *overloads.type;
    if (type.IsA(typeid(Component))) throw std::runtime_error("a component is made with AddComponent");
    // Only the class's table on the stack means a call without arguments, which needs no overload
    // if the type can be constructed by default.
    if (overloads.all.empty() || (lua_gettop(L) == 1 && type.construct)) return ConstructFromFields(L, type);
    // `true` keeps `Choose` from skipping constructors for want of an object.
    return Call(L, *Choose(L, overloads, true).method, 2).Construct(type);
  });
}

int CallCallback(lua_State* L) {
  return Raising(L, "callback", [&] {
    const Proxy& proxy = *Proxy::At(L, lua_upvalueindex(1));
    // Calling an empty callback does nothing and gives no results.
    if (!*static_cast<const CallbackBase*>(proxy.Target().address)) return 0;
    // A callback has no object before its arguments, so they start at index 1.
    return Call(L, *proxy.other->signature, 1).Run(proxy.target.address, nullptr);
  });
}

void PushOverloads(lua_State* L, const Overloads& overloads, lua_CFunction function) {
  PushAddress(L, &overloads);
  lua_pushcclosure(L, function, 1);
}

// Of those with the same parameters, such as an override and what it overrides, the first serves.
void AddCallable(std::vector<Overload>& all, const ClassInfo& owner, const MethodInfo& method) {
  const auto hides = [&](const Overload& earlier) {
    // Types are compared by name, and result types play no part.
    const auto typeName = [](const ParameterInfo& parameter) { return std::string_view(parameter.type->name); };
    return std::ranges::equal(earlier.method->parameters, method.parameters, {}, typeName, typeName);
  };
  if (method.isPublic && method.thunk && std::none_of(all.begin(), all.end(), hides)) all.push_back({&owner, &method});
}

}  // namespace

bool PushMethod(lua_State* L, const ClassInfo& type, std::string_view name) {
  // Gathered apart first, so that a name without methods leaves no entry in the shared map.
  std::vector<Overload> all;
  for (const ClassInfo* owner : type.Lineage()) {
    for (const MethodInfo& method : owner->methods) {
      if (method.name == name) AddCallable(all, *owner, method);
    }
  }
  if (all.empty()) return false;
  Overloads& overloads = OverloadsCalled(type, fmt::format("{}.{}", type.ShortName(), name));
  // Filled once only; closures pushed earlier point to this entry, so a later list is dropped.
  if (overloads.all.empty()) overloads.all = std::move(all);
  PushOverloads(L, overloads, CallOverloads);
  return true;
}

void PushConstructor(lua_State* L, const ClassInfo& type) {
  Overloads& overloads = OverloadsCalled(type, std::string(type.ShortName()));
  // A type without usable constructors stays empty, which `CallConstructors` takes as the sign to
  // fill the fields instead.
  if (overloads.all.empty()) {
    for (const MethodInfo& constructor : type.constructors) AddCallable(overloads.all, type, constructor);
  }
  PushOverloads(L, overloads, CallConstructors);
}

void PushNativeCallback(lua_State* L, const TypeInfo& type, const CallbackBase& callback) {
  // The function may outlive the callback it was made from, so it works on a copy. The proxy owns
  // that copy and becomes upvalue 1, where `CallCallback` looks for it.
  const auto copy = std::make_shared<CallbackBase>(callback);
  Proxy::Push(L, type, copy.get(), {.owner = copy});
  lua_pushcclosure(L, CallCallback, 1);
}
