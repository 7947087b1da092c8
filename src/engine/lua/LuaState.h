#pragma once

#include <memory>
#include <optional>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/lua/LuaTable.h"

struct lua_State;

// A failure inside a script, with its traceback.
class LuaError : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// One Lua state, in which every described class is a global and `ReplaceMethod` is defined. Its tables, functions,
// callbacks and replacements are dead once it is destroyed. Main thread only.
class LuaState : public Object {
 public:
  using NativeFunction = Callback<Value(const Value::List& arguments)>;
  // The source text of the module of that name, if it has one.
  using Loader = Callback<std::optional<std::string>(const std::string& module)>;

  LuaState();
  LuaState(const LuaState&) = delete;
  ~LuaState() override;

  LuaTable Globals() const;
  LuaTable NewTable() const;
  // What it throws is a Lua error to its caller.
  LuaFunction NewFunction(NativeFunction function) const;
  // `require` asks it after the preloaded modules. Files on the disk are never looked for.
  void AddLoader(Loader loader);

  // These throw a `LuaError`.
  LuaFunction Compile(std::string_view source, const std::string& chunkName = "chunk") const;
  Value::List DoString(std::string_view source, const std::string& chunkName = "chunk") const;
  Value Require(const std::string& module) const;

  // The maintenance step of a frame: gives back the references that native code has dropped.
  void Tick();
  // A full collection, after which scripts hold only what they can still reach.
  void CollectGarbage();

  lua_State* Raw() const;

 private:
  std::shared_ptr<LuaCore> core_;
};
