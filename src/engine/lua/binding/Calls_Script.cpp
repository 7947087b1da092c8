/*
 * Lets a Lua function stand in for native code, as the closure behind a callback or as the
 * replacement of a method. Both hold an anchor to the function and describe the call as a
 * `ScriptCall`; `CallScript` then pushes the arguments, runs the function and reads its results
 * into native memory. That reading has to happen inside `Enter`, because the Lua stack is cut back
 * before it returns.
 */
#include <stdexcept>

#include "engine/lua/binding/Calls.h"
#include "engine/lua/binding/Convert.h"
#include "engine/lua/binding/Members.h"
#include "engine/reflect/Replacements.h"

namespace {

// With parameters `int&`, `Record&` and `float&` and a `bool` result, the script returns three
// values: the bool, the int and the float.
bool ComesBack(const ScriptCall::Argument& argument) {
  return argument.parameter.passing == Passing::Reference && argument.parameter.type->kind != TypeKind::Record;
}

// Calls the function, and hands `takeResult` the stack index of its first result. What native code passes by reference
// is lent for the call: a record is changed in place, anything else by the further results.
template <class TakeResult>
void CallScript(const LuaAnchor& function, const ScriptCall& call, TakeResult takeResult) {
  function.core->Enter([&](lua_State* L) {
    // Proxies pushed under this tenure watch `loan`, which ends with the call, so one that a
    // script has kept can be told from a live one.
    const Object loan;
    const Tenure lent{loan.Watch()};
    luaL_checkstack(L, call.arguments.size() + LUA_MINSTACK, nullptr);
    function.Push(L);
    if (call.self) Proxy::Push(L, call.self, lent);
    for (const auto& [parameter, address] : call.arguments) {
      PushToLua(L, *parameter.type, address, parameter.passing == Passing::Reference ? Giving::InPlace : Giving::Copy,
                lent);
    }
    const int hasResult = call.result.type->kind != TypeKind::Void;
    // Lua pads or cuts the results to this number, so the indices read below exist even if the
    // script returns fewer. `self` counts as the first argument.
    lua_call(L, lua_gettop(L) - 1, hasResult + std::count_if(call.arguments.begin(), call.arguments.end(), ComesBack));
    if (hasResult) takeResult(L, 1);
    // `index` moves on only for an argument that comes back: with a result at 1, the first of them
    // is at 2. Nil leaves the native value as it was.
    for (int index = hasResult; const ScriptCall::Argument& argument : call.arguments) {
      if (!ComesBack(argument) || lua_isnil(L, ++index)) continue;
      ReadFromLua(L, index, *argument.parameter.type, argument.address, nullptr);
    }
  });
}

template <class Base>
class ScriptClosure : public Base {
 public:
  explicit ScriptClosure(std::shared_ptr<LuaAnchor> function) : function(std::move(function)) {}

  bool Alive() const override { return function->core->alive; }
  const void* Identity() const override { return function->identity; }

  const std::shared_ptr<LuaAnchor> function;
};

class ScriptCallback : public ScriptClosure<ErasedClosure> {
 public:
  using ScriptClosure::ScriptClosure;

  void Run(const MethodInfo& signature, void** arguments, void* result) override {
    ScriptCall call{.result = signature.result};
    for (const ParameterInfo& parameter : signature.parameters) call.arguments.push_back({parameter, *arguments++});
    CallScript(*function, call, [&](lua_State* L, int index) {
      // Nil keeps what `result` already holds.
      if (!lua_isnil(L, index)) ReadFromLua(L, index, *signature.result.type, result, nullptr);
    });
  }
};

class ScriptReplacement : public ScriptClosure<Replacement> {
 public:
  using ScriptClosure::ScriptClosure;

  void* Run(const ScriptCall& call, Scratch& scratch) override {
    // Stays null for a void method, since `takeResult` isn't called then.
    void* result = nullptr;
    CallScript(*function, call, [&](lua_State* L, int index) { result = ReadResult(L, index, call.result, scratch); });
    return result;
  }

 private:
  static void* ReadResult(lua_State* L, int index, ParameterInfo wanted, Scratch& scratch) {
    const Proxy* const proxy = Proxy::At(L, index);
    // The script's last reference to the record may go with the stack, so `scratch` shares the
    // ownership until the caller is done.
    if (proxy) scratch.KeepAlive(proxy->tenure.owner);
    if (proxy && wanted.passing != Passing::Copy) return BorrowFromLua(L, index, *wanted.type, scratch);
    void* const result = scratch.Make(*wanted.type);
    if (!lua_isnil(L, index)) ReadFromLua(L, index, *wanted.type, result, &scratch);
    return result;
  }
};

}  // namespace

void PushCallback(lua_State* L, const TypeInfo& type, const CallbackBase& callback) {
  if (!callback) return lua_pushnil(L);
  // A script function that returns to its own state is pushed as itself, not wrapped once more.
  // One from another state goes the way of native callbacks.
  const auto* const script = dynamic_cast<const ScriptCallback*>(callback.GetClosure().get());
  script && script->function->IsOf(L) ? script->function->Push(L) : PushNativeCallback(L, type, callback);
}

CallbackBase CallbackAt(lua_State* L, int index, const TypeInfo& type) {
  return MakeCallback(type, std::make_shared<ScriptCallback>(LuaAnchor::To(L, index)));
}

int ReplaceMethod(lua_State* L) {
  const char* const method = luaL_checkstring(L, 2);
  // Nil or no third argument sets a null replacement; anything else that isn't a function is an
  // error before the class is looked up.
  const bool givesBack = lua_isnoneornil(L, 3);
  if (!givesBack) luaL_checktype(L, 3, LUA_TFUNCTION);
  return Raising(L, "ReplaceMethod", [&] {
    Replacements::Set(NamedClass(L, 1), method,
                      givesBack ? nullptr : std::make_shared<ScriptReplacement>(LuaAnchor::To(L, 3)));
    return 0;
  });
}
