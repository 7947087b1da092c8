#pragma once

#include <algorithm>
#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

#include "Store.h"
#include "engine/core/OrderedMap.h"

// "X.asset.lua" is the name "X" and the kind "asset.lua".
struct NameAndKind {
  explicit NameAndKind(const std::string& fileName)
      : name(fileName.substr(0, fileName.find('.'))),
        kind(fileName.substr(std::min(name.size() + 1, fileName.size()))) {}
  std::string name, kind;
};

// X.kit.lua is the module "X" of one feature, and makes no asset.
inline bool IsPrivate(std::string_view kind) { return kind == "kit.lua"; }
// X.fish.lua is a source, and also the module "X.fish", which others may gather.
inline bool IsGathered(std::string_view kind) { return kind == "fish.lua" || kind == "room.lua"; }
// Like X.lua, scripts of the running game, but ones that the lobby or a room loads by itself.
inline bool RegistersItself(std::string_view kind) { return kind == "lobby.lua" || kind == "seat.lua"; }
inline bool IsScript(std::string_view kind) { return kind == "lua" || RegistersItself(kind); }

// Runs the content's Lua, and knows the modules that it may require.
class Modules {
 public:
  Modules(const std::filesystem::path& content, const std::filesystem::path& kit);

  struct Result {
    Json value;
    std::vector<std::string> needs;  // the modules that it has required, and "*.fish" if it has gathered all of those
  };
  Result Run(const std::filesystem::path& source) const;

  // Changes whenever one of these does.
  Json StateOf(const std::vector<std::string>& needs) const;

 private:
  struct Module {
    std::string owner;  // the content module that it lies in
    std::filesystem::path file;
    std::string hash;
  };

  void Add(const std::string& name, Module module);

  OrderedMap<std::string, Module> modules_;
};
