/*
 * Passes the kill of a special fish on to a script object, which it creates from the class named
 * by Presenter() and gives up again in KillEntity.
 */
#include "room/bosses/presented/ScriptPresentedFish.h"

#include "data/FishMetaInfo.h"
#include "engine/reflect/Replaceable.h"
#include "room/fish/SpecialFishInfo.h"
#include "script/LuaManager.h"

namespace {

const FishMetaInfo kMussel(std::type_identity<ZQ_MusselFish>(), {1601});
const FishMetaInfo kGhostCaptain(std::type_identity<ZQ_GhostCaptainFish>(), {1603});
const FishMetaInfo kPurpleStar(std::type_identity<ZQ_ZWXJFish>(), {1583});

}  // namespace

void ScriptPresentedFish::HandleKillNotice(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  if (!_panelTable) _panelTable = LuaManager::GetInstance().NewLuaTable(Presenter());
  // If the object or its StartUIProcess is missing, the kill goes without a presentation.
  const LuaFunction start = _panelTable ? _panelTable.GetFunction("StartUIProcess") : LuaFunction();
  if (start) start(_panelTable, info);
}

void ScriptPresentedFish::KillEntity() {
  REPLACEABLE(this);
  _panelTable = {};
  ZQ_SpecialAnimatedFish::KillEntity();
}
