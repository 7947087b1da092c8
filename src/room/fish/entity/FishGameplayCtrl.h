#pragma once

#include <memory>

#include "room/fish/IFishEntity.h"
#include "room/shows/TimelineShow.h"
#include "script/LuaMonoBehaviour.h"

class AssetHandle;
class SpecialFishInfo;
class TimeLineEventHandler;
class TimeLineJumpHandler;
class TimelinePlayer;

// Runs the play that follows the kill of a component fish. It stands on the root of "<type>_GamePlay_prefab".
class IFishGameplayCtrl {
 public:
  virtual ~IFishGameplayCtrl() = default;

  // At the kill, some seconds before the start.
  virtual void Prepare(FishEntityData data) = 0;
  virtual void StartGameplayProcess(std::shared_ptr<SpecialFishInfo> info) = 0;
  virtual void GameplayOver() = 0;
};

// Where the next kill of its type finds it.
void ReturnGameplayToPool(GameObject& controller);

// The play is the script class of its `code`.
class LuaFishGameplayCtrl : public LuaMonoBehaviour, public IFishGameplayCtrl {
 public:
  void Prepare(FishEntityData data) override;
  void StartGameplayProcess(std::shared_ptr<SpecialFishInfo> info) override;
  void GameplayOver() override;

  void BindingLuaFunc() override;
  void UnbindingLua() override;
  void OnDestroy() override;

 private:
  LuaFunction _luaStartGameplayProcess;
  LuaFunction _luaPrepare;
  LuaFunction _luaGameplayOver;
};

// Hands the kill to the interface, which has a panel for it.
class OldFishGameplayCtrl : public Component, public IFishGameplayCtrl {
 public:
  void Prepare(FishEntityData data) override;
  void StartGameplayProcess(std::shared_ptr<SpecialFishInfo> info) override;
  void GameplayOver() override;
};

// Plays "<type>_Timeline_prefab", which it keeps as its child for later plays. Without one the play ends at once.
class TimelineFishGameplayCtrl : public Component, public IFishGameplayCtrl {
 public:
  Ref<TimeLineJumpHandler> mTimeLineJumpHandler;
  Ref<TimeLineEventHandler> mTimeLineEventHandler;
  Ref<GameObject> mTimeLineObj;
  Ref<TimelinePlayer> mTimeLinePlayable;
  // These three are for scripts.
  std::string mTimeLineName;
  float mHideModelDelay = 2;
  float mPlayTimeLineDelay = 4;

  TimelineFishGameplayCtrl();

  void Prepare(FishEntityData data) override;
  void StartGameplayProcess(std::shared_ptr<SpecialFishInfo> info) override;
  void GameplayOver() override;

  void OnDestroy() override { show.End(); }

 protected:
  virtual void AddEventListener();
  virtual void RemoveEventListener();
  virtual void OnTimeLineEnd(const EventTypes::TimeLineFishPerformEndEvent& data);
  virtual void LoadTimeLine();
  virtual void SetSendEvent();
  bool CheckData(const std::string& fishType, const std::string& mainId, const std::string& subId) const;

  TimelineShow show;
  FishEntityData _entityData;

 private:
  void FindComponent();

  std::shared_ptr<AssetHandle> _operationHandle;
};
