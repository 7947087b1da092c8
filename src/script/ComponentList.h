#pragma once

#include <string>
#include <vector>

#include "engine/lua/LuaTable.h"

// The child components that a script asks for in its `m_compsDes`, and its table `m_comps`, which is to get them.
struct ComponentList {
  struct Item {
    std::string child;
    std::string type;
  };

  LuaTable comps;
  std::vector<Item> items;

  // Without items unless the script has both fields. A malformed item is logged and left out.
  static ComponentList Of(const LuaTable& script);
};
