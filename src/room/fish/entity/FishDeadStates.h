#pragma once

#include "room/fish/entity/FishKill.h"
#include "room/fish/entity/FishStates.h"

class IFishEntity;
class IFishGameplayCtrl;

// The death of a component fish. A plain one drops its gold and is gone. One with a show trembles and bursts into
// coins, and holds its life until they have settled, so that nothing that befalls the fish meanwhile costs the show.
class FishStateDead : public FishStateNode, public FishKill {
 public:
  void OnEnter() override;
  void OnMonoUpdate() override;
  void OnExit() override;

 protected:
  virtual void PrepareShow() {}
  virtual void PlayGoldEff(IFishEntity& fish);
  virtual void OnGoldEffOver(IFishEntity& fish);

  bool _isDead = false;  // all has been shown
  int _gold = 0;
  int _fishID = 0;

 private:
  bool HasShow() const;
  void RecordDeadInfo(IFishEntity& fish);
  void HandleDrop(IFishEntity& fish);
  void PlayShakeGoldBurstEff(IFishEntity& fish);
  void HandleRealDead(IFishEntity& fish);
  bool IfShowSpeFishZhunpan() const;
};

// After the coins it starts the controller of "<type>_GamePlay_prefab".
class DefaultFishStateDead : public FishStateDead {
 protected:
  void PrepareShow() override;
  void OnGoldEffOver(IFishEntity& fish) override;

 private:
  void PayWithoutShow();

  Ref<IFishGameplayCtrl> _gameplayCtrl;
};

// The fish stages its show itself, and is gone as soon as the coins burst.
class TimeLineFishStateDead : public FishStateDead {
 protected:
  void PlayGoldEff(IFishEntity& fish) override;
};
