#pragma once

#include "engine/content/Content.h"
#include "script/LuaManager.h"
#include "testing/UiTest.h"

// A fixture with an empty interface and the game's Lua environment, in which `note(...)` keeps a line for `TakeNotes`.
class ScriptTest : public UiTest {
 protected:
  ScriptTest() {
    LuaManager::GetInstance().InitLuaEnv();
    Run(R"(notes = {}
           function note(...)
             local words = table.pack(...)
             for i = 1, words.n do words[i] = tostring(words[i]) end
             notes[#notes + 1] = table.concat(words, " ")
           end)");
  }

  // Gives the chunk's first result.
  static Value Run(std::string_view source) { return LuaManager::GetInstance().LuaEnv()->Compile(source)(); }
  static void AddModule(const std::string& name, const std::string& source) { Content::Add(name + "_bytes", source); }
  static std::vector<std::string> TakeNotes() {
    return Value(LuaTable::From(Run("local taken = notes notes = {} return taken")).Items())
        .As<std::vector<std::string>>();
  }
};
