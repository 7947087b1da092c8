#pragma once

#include <array>
#include <memory>
#include <span>
#include <string_view>
#include <type_traits>

#include "engine/core/Callback.h"
#include "engine/core/Value.h"

struct lua_State;
struct LuaCore;
struct LuaAnchor;

// Keeps something of a Lua state from being collected. It reads as empty once that state is gone. Copies are equal.
class LuaHandle {
 public:
  LuaHandle() = default;
  explicit LuaHandle(std::shared_ptr<LuaAnchor> anchor) : anchor_(std::move(anchor)) {}

  explicit operator bool() const;
  bool operator==(const LuaHandle& other) const;
  const std::shared_ptr<LuaAnchor>& Anchor() const { return anchor_; }

 private:
  std::shared_ptr<LuaAnchor> anchor_;
};

// What a call hands to a script. It is only looked at, since some calls come many times a frame.
class LuaArgument {
 public:
  template <class T>
  explicit LuaArgument(const T& value) : address_(&value), push_(&PushAs<T>) {}

  void Push(lua_State* L) const { push_(L, address_); }

 private:
  template <class T>
  static void PushAs(lua_State* L, const void* address) {
    const T& value = *static_cast<const T*>(address);
    if constexpr (std::is_base_of_v<LuaHandle, T>) {
      if (!PushHandle(L, value)) PushValue(L, value);
    } else if constexpr (std::is_convertible_v<const T&, std::string_view> && !std::is_null_pointer_v<T>) {
      PushText(L, value);
    } else {
      PushValue(L, value);
    }
  }
  // False for a handle of another state.
  static bool PushHandle(lua_State* L, const LuaHandle& handle);
  static void PushText(lua_State* L, std::string_view text);
  static void PushValue(lua_State* L, const Value& value);

  const void* address_;
  void (*push_)(lua_State* L, const void* address);
};

// A script's function. Calling an empty or dead one does nothing; a failure of the script throws a `LuaError`.
// Arguments and results are `Value`s: a list arrives as a new table, and a table or a function comes back boxed.
class LuaFunction : public LuaHandle {
 public:
  using LuaHandle::LuaHandle;
  // Empty unless the value holds a function.
  static LuaFunction From(const Value& value);

  // Gives its first result.
  template <class... Args>
  Value operator()(const Args&... arguments) const {
    const std::array<LuaArgument, sizeof...(Args)> passed{LuaArgument(arguments)...};
    return CallWith(passed);
  }
  Value Call(std::span<const Value> arguments) const;
  Value::List CallForAll(std::span<const Value> arguments) const;

 private:
  Value CallWith(std::span<const LuaArgument> arguments) const;
};

// A script's table. Reads and writes honour its metatable. An empty or dead one reads as nothing, and ignores writes.
class LuaTable : public LuaHandle {
 public:
  using LuaHandle::LuaHandle;
  // Empty unless the value holds a table.
  static LuaTable From(const Value& value);

  Value Get(const Value& key) const;
  LuaFunction GetFunction(const Value& key) const { return LuaFunction::From(Get(key)); }
  LuaTable GetTable(const Value& key) const { return From(Get(key)); }
  void Set(const Value& key, const Value& value) const;
  // The values at 1, 2, 3 and so on.
  Value::List Items() const;
  // Its own keys, in no particular order.
  Value::List Keys() const;
};
