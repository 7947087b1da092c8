#pragma once

#include <filesystem>
#include <string>

#include "engine/core/Callback.h"
#include "engine/lua/LuaState.h"

namespace localserver {
class LocalServer;
}

// A Lua file that plays the game from outside, in a state of its own. The script is in charge: frames run while it
// waits, so it may wait anywhere, also inside `pcall` or `require`. docs/drive.md describes its global `drive`.
class DriveScript {
 public:
  explicit DriveScript(Action runFrame);

  // Gives the script the global `server`.
  void Control(localserver::LocalServer& server);

  // Throws a `LuaError` with the traceback when the script fails, or when the game quits under it. An error in
  // the game's log fails it too, at its end, unless the script has taken it, and so does a stream of chance that it has
  // forced and that nobody uses.
  void Play(const std::filesystem::path& file);

 private:
  void DefineQuestions(const LuaTable& drive);
  void DefineActions(const LuaTable& drive);
  void Define(const LuaTable& drive, const std::string& name, LuaState::NativeFunction function);
  void FindModulesIn(const std::filesystem::path& folder);

  void RunFrame();
  void Wait(double seconds);
  Value Await(const LuaFunction& condition, double seconds);
  void DeliverInput();

  Action runFrame_;
  LuaState lua_;
  localserver::LocalServer* server_ = nullptr;
  bool inFrame_ = false;
  int takenErrors_ = 0;
};
