/*
 * Carries out what the handles to a script's tables and functions offer. Each operation goes
 * through `With`, which enters the owning state, puts the object at stack index 1 and runs the
 * given step. If the handle is empty or dead the step is skipped, and the caller returns the empty
 * `Value` or list it started with. Arguments and results cross over as `Value`s.
 */
#include "engine/lua/LuaTable.h"

#include "engine/lua/binding/Convert.h"

namespace {

// Runs `work` with the handle's table or function at index 1, unless the handle is empty or dead.
template <class Work>
void With(const LuaHandle& handle, Work work) {
  if (!handle) return;
  const std::shared_ptr<LuaAnchor> anchor = handle.Anchor();  // the script may overwrite the handle
  anchor->core->Enter([&](lua_State* L) {
    anchor->Push(L);
    work(L);
  });
}

void Push(lua_State* L, const Value& argument) { PushValue(L, argument); }
void Push(lua_State* L, const LuaArgument& argument) { argument.Push(L); }

template <class Argument>
void CallWithAll(lua_State* L, std::span<const Argument> arguments, int resultCount) {
  luaL_checkstack(L, arguments.size() + LUA_MINSTACK, nullptr);
  for (const Argument& argument : arguments) Push(L, argument);
  lua_call(L, arguments.size(), resultCount);
  // All results of a call may fill the stack to its brim, so room is asked for again before they
  // are converted.
  luaL_checkstack(L, LUA_MINSTACK, nullptr);
}

template <class Argument>
Value FirstResult(const LuaFunction& function, std::span<const Argument> arguments) {
  Value result;
  With(function, [&](lua_State* L) {
    CallWithAll(L, arguments, 1);
    // `lua_call` removes the function and its arguments, so the results start at index 1.
    result = ValueAt(L, 1);
  });
  return result;
}

template <class Handle>
Handle HandleIn(const Value& value) {
  const Handle* const handle = value.Peek<Handle>();
  return handle ? *handle : Handle();
}

}  // namespace

LuaHandle::operator bool() const { return anchor_ && anchor_->core->alive; }

bool LuaHandle::operator==(const LuaHandle& other) const {
  // Empty and dead handles equal each other, whatever they once held, and never a live one.
  return *this && other ? anchor_->identity == other.anchor_->identity : !*this && !other;
}

// The `::` picks the binding's function; without it this would call itself forever.
bool LuaArgument::PushHandle(lua_State* L, const LuaHandle& handle) { return ::PushHandle(L, handle); }

void LuaArgument::PushText(lua_State* L, std::string_view text) { ::PushText(L, text); }

void LuaArgument::PushValue(lua_State* L, const Value& value) { ::PushValue(L, value); }

LuaFunction LuaFunction::From(const Value& value) { return HandleIn<LuaFunction>(value); }

Value LuaFunction::Call(std::span<const Value> arguments) const { return FirstResult(*this, arguments); }

Value LuaFunction::CallWith(std::span<const LuaArgument> arguments) const { return FirstResult(*this, arguments); }

Value::List LuaFunction::CallForAll(std::span<const Value> arguments) const {
  Value::List results;
  With(*this, [&](lua_State* L) {
    CallWithAll(L, arguments, LUA_MULTRET);
    for (int index = 1; index <= lua_gettop(L); ++index) results.push_back(ValueAt(L, index));
  });
  return results;
}

LuaTable LuaTable::From(const Value& value) { return HandleIn<LuaTable>(value); }

Value LuaTable::Get(const Value& key) const {
  Value found;
  With(*this, [&](lua_State* L) {
    PushValue(L, key);
    lua_gettable(L, 1);
    // The value has taken the key's place at index 2.
    found = ValueAt(L, 2);
  });
  return found;
}

void LuaTable::Set(const Value& key, const Value& value) const {
  With(*this, [&](lua_State* L) {
    PushValue(L, key);
    PushValue(L, value);
    lua_settable(L, 1);
  });
}

Value::List LuaTable::Items() const {
  Value::List items;
  With(*this, [&](lua_State* L) {
    // The length honours `__len` and is read once, so items appended by a metamethod during the
    // walk are left out.
    for (lua_Integer index = 1, length = luaL_len(L, 1); index <= length; ++index) {
      lua_geti(L, 1, index);
      items.push_back(ValueAt(L, 2));
      lua_pop(L, 1);
    }
  });
  return items;
}

Value::List LuaTable::Keys() const {
  Value::List keys;
  With(*this, [&](lua_State* L) {
    // `lua_next` needs the previous key, so only the value is popped after each turn.
    for (lua_pushnil(L); lua_next(L, 1); lua_pop(L, 1)) keys.push_back(ValueAt(L, 2));
  });
  return keys;
}
