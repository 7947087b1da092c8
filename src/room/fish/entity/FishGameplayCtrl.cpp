/*
 * Runs the play after a kill in one of three ways: by a Lua script, by the interface or by a
 * timeline. Prepare comes at the kill and StartGameplayProcess after the coins, and the timeline
 * uses the time between for loading. Its play lasts until the end event arrives, while the
 * interface takes the kill over at once and its controller goes straight back to the pool.
 */
#include "room/fish/entity/FishGameplayCtrl.h"

#include "assets/GameObjectPool.h"
#include "assets/PrefabAssetRef.h"
#include "engine/motion/clips/TimelinePlayer.h"
#include "engine/reflect/Replaceable.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/shows/timeline/TimeLineEventHandler.h"
#include "room/shows/timeline/TimeLineJumpHandler.h"

using EventTypes::TimeLineFishPerformEndEvent;

// A controller named "12_GamePlay" goes back as "12_GamePlay_prefab", the key under which
// DefaultFishStateDead::PrepareShow looks for it, so the object must keep its name.
void ReturnGameplayToPool(GameObject& controller) {
  ZQ_GameContain::Instance()->GameObjectPool()->ReturnToPool(controller.name + "_prefab", &controller);
}

void LuaFishGameplayCtrl::BindingLuaFunc() {
  REPLACEABLE(this);
  LuaMonoBehaviour::BindingLuaFunc();
  const auto find = [this](const char* name) {
    const LuaFunction function = LuaTable().GetFunction(name);
    // A missing function is only logged, and the binding goes on with the others.
    if (!function) Log::Error("Lua{} is null", name);
    return function;
  };
  _luaStartGameplayProcess = find("StartGameplayProcess");
  _luaPrepare = find("Prepare");
  _luaGameplayOver = find("GameplayOver");
}

void LuaFishGameplayCtrl::UnbindingLua() {
  REPLACEABLE(this);
  LuaMonoBehaviour::UnbindingLua();
  _luaStartGameplayProcess = {};
}

void LuaFishGameplayCtrl::OnDestroy() {
  REPLACEABLE(this);
  _luaStartGameplayProcess = _luaPrepare = _luaGameplayOver = {};
  LuaMonoBehaviour::OnDestroy();
}

void LuaFishGameplayCtrl::Prepare(FishEntityData data) {
  REPLACEABLE(this, data);
  // The script's own table goes first, as the self of a Lua method.
  _luaPrepare(LuaTable(), data);
}

void LuaFishGameplayCtrl::StartGameplayProcess(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  _luaStartGameplayProcess(LuaTable(), info);
}

void LuaFishGameplayCtrl::GameplayOver() {
  REPLACEABLE(this);
  _luaGameplayOver(LuaTable());
}

void OldFishGameplayCtrl::Prepare(FishEntityData data) { REPLACEABLE(this, data); }

void OldFishGameplayCtrl::StartGameplayProcess(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  ZQ_UIMediator::Instance()->HandleSpecialFishInfo(info);
  GameplayOver();
}

void OldFishGameplayCtrl::GameplayOver() {
  REPLACEABLE(this);
  ReturnGameplayToPool(*gameObject);
}

TimelineFishGameplayCtrl::TimelineFishGameplayCtrl() { show.checkData = {this, &TimelineFishGameplayCtrl::CheckData}; }

void TimelineFishGameplayCtrl::Prepare(FishEntityData data) {
  REPLACEABLE(this, data);
  _entityData = data;
  show.Begin(data);
  LoadTimeLine();
}

void TimelineFishGameplayCtrl::LoadTimeLine() {
  REPLACEABLE(this);
  // The timeline of an earlier play is still there as a child and is used again without a load.
  if (mTimeLineObj) return;
  const std::string key = fmt::format("{}_Timeline_prefab", _entityData.FishID);
  _operationHandle = AssetHandle::LoadAsync(key, AssetKind::Of<Template>());
}

void TimelineFishGameplayCtrl::StartGameplayProcess(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  if (!mTimeLineObj) FindComponent();
  if (mTimeLineObj) {
    mTimeLineObj->SetActive(true);
    SetSendEvent();
  }
  // Listens before the timeline plays, so that an end event sent right at its start is heard.
  AddEventListener();
  // Without a player no timeline would send the end event, so the end is called here with one that
  // show makes.
  if (!mTimeLinePlayable) {
    show.After(0, {this, [this] { OnTimeLineEnd(show.EndEvent()); }});  // once a derived class has started too
    return;
  }
  // The same timeline object serves several plays, so its graph is built anew for each.
  mTimeLinePlayable->RebuildGraph();
  mTimeLinePlayable->Play();
  // Lifted again in OnTimeLineEnd; an override that doesn't call the base has to lift it itself.
  show.BlockPopUps(true);
}

void TimelineFishGameplayCtrl::FindComponent() {
  REPLACEABLE(this);
  // Takes the handle out of the field, so one load is used for one attempt; a later attempt needs
  // a new LoadTimeLine.
  if (const std::shared_ptr<AssetHandle> handle = std::exchange(_operationHandle, nullptr)) {
    // The load may still be under way, and GetAsset needs it finished.
    handle->Complete();
    if (const auto source = std::dynamic_pointer_cast<Template>(handle->GetAsset())) {
      mTimeLineObj = source->Instantiate(gameObject);
      // The instance carries the handle from here on, as the field has already let go of it.
      mTimeLineObj->Add<PrefabAssetRef>()->SetPrefabAssetRef(handle);
    }
  }
  // Not fatal: if there is no player either, StartGameplayProcess goes on to end the play by its
  // timer.
  if (!mTimeLineObj) return Log::Error("mTimeLineObj is null  没有找到timeline物体");
  mTimeLineObj->SetActive(false);
  // A player or handler that is already set is kept, and only the missing ones are looked up in
  // the timeline.
  if (!mTimeLinePlayable) mTimeLinePlayable = mTimeLineObj->GetBelow<TimelinePlayer>();
  if (!mTimeLineJumpHandler) mTimeLineJumpHandler = mTimeLineObj->GetBelow<TimeLineJumpHandler>();
  if (mTimeLineEventHandler) return;
  mTimeLineEventHandler = mTimeLineObj->GetBelow<TimeLineEventHandler>();
  if (mTimeLineEventHandler) mTimeLineEventHandler->SetAllSentEvent(true);
}

void TimelineFishGameplayCtrl::SetSendEvent() {
  REPLACEABLE(this);
  show.Stamp(mTimeLineEventHandler);
}

void TimelineFishGameplayCtrl::AddEventListener() {
  REPLACEABLE(this);
  show.Listen<TimeLineFishPerformEndEvent>({this, &TimelineFishGameplayCtrl::OnTimeLineEnd});
}

void TimelineFishGameplayCtrl::RemoveEventListener() {
  REPLACEABLE(this);
  show.StopListening();
}

bool TimelineFishGameplayCtrl::CheckData(const std::string& fishType, const std::string& mainId,
                                         const std::string& subId) const {
  REPLACEABLE(this, fishType, mainId, subId);
  return show.IsOf(fishType, mainId, subId);
}

void TimelineFishGameplayCtrl::OnTimeLineEnd(const TimeLineFishPerformEndEvent& data) {
  REPLACEABLE(this, data);
  // Stops listening first, so a second end event doesn't end the play again.
  RemoveEventListener();
  show.BlockPopUps(false);
}

void TimelineFishGameplayCtrl::GameplayOver() { REPLACEABLE(this); }
