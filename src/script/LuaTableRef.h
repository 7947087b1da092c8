#pragma once

#include "engine/core/Log.h"
#include "engine/lua/LuaTable.h"
#include "engine/scene/Component.h"

// Keeps one script table alive for as long as its scene object is.
class LuaTableRef : public Component {
 public:
  const ::LuaTable& LuaTable() const { return table_; }

  void SetLuaTableRef(const ::LuaTable& luaTable) {
    if (table_) return Log::Error("LuaTableRef 已有引用!");
    table_ = luaTable;
  }

  void OnDestroy() override { table_ = {}; }

 private:
  ::LuaTable table_;
};
