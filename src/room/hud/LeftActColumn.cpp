/*
 * Looks up the script panel for the kind of room and keeps its add and remove functions, which get
 * the panel's table as their first argument. Activities are switched off in the scripts' own
 * configuration.
 */
#include "room/hud/LeftActColumn.h"

#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/lua/LuaState.h"
#include "engine/scene/GameObject.h"
#include "script/LuaManager.h"

namespace {

LuaFunction Compile(std::string_view source) { return LuaManager::GetInstance().LuaEnv()->Compile(source); }

void SwitchOff(int activity) {
  if (LuaManager::HasEnv()) Compile("if ServerActivity then ServerActivity.Config[...] = false end")(activity);
}

}  // namespace

void LeftActColumn::Bind() {
  // The flag is set before any test, so a binding that was skipped isn't tried again, not even
  // after Release.
  if (std::exchange(_haveInitLua, true) || ZQ_GlobalData::IsMatchRoom()) return;
  const std::string module = ZQ_GlobalData::IsDoubleSideRoom() ? "ZQ_GameLeftActPanel" : "ZQ_GameSuperRoomLeftActPanel";
  if (!LuaManager::HasEnv() || !AssetsUtil::ContainsKey(module + "_bytes")) return;

  _luaTable = LuaTable::From(Compile("local name = ...; require(name); return WidgetManager.GetPanel(name)")(module));
  _luaAddBtn = _luaTable.GetFunction("AddBtnObj");
  _luaRemoveBtn = _luaTable.GetFunction("RemoveActBtn");
  _luaTable.GetFunction("Show")(_luaTable);
}

void LeftActColumn::Add(int activity, GameObject& button) const { _luaAddBtn(_luaTable, activity, button); }

void LeftActColumn::Remove(int activity) const {
  // This is empty if nothing was bound, and after Release. The scripts' configuration then stays
  // untouched too.
  if (!_luaRemoveBtn) return;
  SwitchOff(activity);
  _luaRemoveBtn(_luaTable, activity);
}

void LeftActColumn::Release(int activity) {
  SwitchOff(activity);
  _luaTable = {};
  _luaAddBtn = {};
  _luaRemoveBtn = {};
}
