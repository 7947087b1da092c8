#pragma once

#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/scene/Component.h"
#include "room/fish/FishLife.h"
#include "room/fish/IFishEntity.h"
#include "room/fish/entity/FishKill.h"
#include "room/fish/entity/FishStateMachine.h"
#include "room/fish/hits/ZQ_IBump.h"

class FishRenderer;
class IFishComponent;

using FishComponents = std::vector<std::shared_ptr<IFishComponent>>;

// The node for each phase of a life. An empty slot gets the usual one.
struct DefaultFishStateDefine {
  using StatusNames = std::vector<std::pair<FishStatus, std::string>>;

  std::shared_ptr<IFishStateNode> LoadingState;
  std::shared_ptr<IFishStateNode> EnterScreenState;
  std::shared_ptr<IFishStateNode> NormalState;
  std::shared_ptr<IFishStateNode> LeaveScreenState;
  std::shared_ptr<IFishStateNode> DeadState;
  std::shared_ptr<IFishStateNode> RecycleState;

  void CheckState();
  void AddState(FishStateMachine& machine);
  StatusNames GetStatusNameMap();
};

// A fish that is a component on an object of its own, with its template as a child for all its lives. What it does is
// up to its parts and to the nodes of its state machine; see `DefaultFishEntity` and `TimelineFishEntity`.
class ComponentFish : public Component, public IFishEntity, public ZQ_IBumped, public FishKill {
 public:
  FishLife life;  // ends when the fish is recycled, unless a show holds it

  uint32_t TotalBet() const override;
  void TotalBet(uint32_t bet) override;
  int ShotBet() const override;
  void ShotBet(int bet) override;
  bool IsLocalFish() const override;
  void IsLocalFish(bool local) override;
  int64_t LastBetValue() const override;
  void LastBetValue(int64_t bet) override;
  Ref<ZQ_GameTableItem> TableItem() const override;
  void TableItem(Ref<ZQ_GameTableItem> table) override;
  int DeadPos() const override;
  void DeadPos(int seat) override;
  FishStatus Status() const override;
  // Throws for a status that has no node. A fish that is dead or finished can't be sent away.
  void Status(FishStatus status) override;
  FishRendererStates RendererState() const override;
  void RendererState(FishRendererStates state) override;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void BindFishGo(GameObject& fishGo) override;
  Ref<GameObject> GetRootNode() const override;
  Ref<GameObject> GetPrefabNode() const override;
  Ref<IFishPrefabInfo> GetFishPrefabInfo() override;
  FishEntityData GetFishEntityData() const override;

  int64_t GetExtraMoney() const override;
  void AddExtraDrop(const LogicFishExtraDropInfo& drop) override;
  std::vector<LogicFishExtraDropInfo>& GetExtraDropList() override;
  void HandleDropByLocal(int64_t iExtraMoney, int numbFishMainId) override;
  // The items of a kill that has waited for the end of its show.
  void LateHandleDrop();

  bool CanBeLocked() override;
  float GetSpeed() override;
  void LogicUpdate() override;
  void Hit() override;
  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  void KillEntity() override;

  const CollisionOutline& GetCollision() override;
  bool NeedRound() override;
  bool CanBeExplosion() override;

  void Awake() override;

 protected:
  // The same list at every call. Its order is the one in which they are told of everything.
  virtual const FishComponents& GetFishComponents() = 0;
  virtual DefaultFishStateDefine GetStateDefine();
  // At the end of `SetFishInfo`.
  virtual void OnPlayFishStateMachine();
  virtual DefaultFishStateDefine ChooseStates() { return GetStateDefine(); }
  virtual void ResetComponents(const FishGeneralInfo& fishGeneralInfo);
  Object* FishComponentAt(int index) override;

 private:
  void Update() override;
  void SetFishStatus(FishStatus targetState);
  void RecordDeadInfo();
  void ProjectOutline();

  bool isLocal_ = false;
  FishRendererStates rendererState_{};
  uint32_t m_iTotalBet = 0;
  int m_ShotBet = 0;
  FishStatus _status = NORMAL_FISH_STATUS;
  Ref<ZQ_GameTableItem> _tableItem;
  Ref<FishRenderer> _fishRenderer;
  Ref<IFishPrefabInfo> _prefabInfo;
  int64_t _extraMoney = 0;
  Ref<GameObject> _prefabNode;
  FishEntityData _entityData;
  FishStateMachine _stateMachine;
  DefaultFishStateDefine::StatusNames _stateNameMap;
  std::vector<LogicFishExtraDropInfo> _extraDropInfo;
  CollisionOutline _lisCollisionPoint;
};

// The base of the component fish whose death is followed by the play of a gameplay controller.
class DefaultFishEntity : public ComponentFish {};

// A base for components that only tell something about a fish's template.
class AbsFishInfo : public Component {};
