#pragma once

#include "room/fish/ZQ_FishBase.h"

// Several fish that swim, are hit and die as one. Each child of its body that is named with a fish type carries one.
class ZQ_GroupFish : public ZQ_FishBase {
 public:
  std::vector<Ref<IFishEntity>> m_lisFish;          // the members of this life
  std::vector<Ref<GameObject>> m_lisReadyDeleteGo;  // what carries each
  int m_iLeaderFish = -1;                           // the one that shows the gold

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void SetFishDepth(int depth) override;
  void InitAnim() override;
  void HandleSpecialHit() override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void HandleDrop(int64_t iExtraMoney) override;
  void HandleHit() override;
  void HandleAddFreezeStatus() override;
  void HandleRemoveFreezeStatus() override;
  void DeadUpdate() override;
  void FishOutBoardUpdate() override;
  void HitUpdate() override;
  void HandlePauseUpdate() override;
  void Destory() override;
  void KillEntity() override;

 private:
  void AddMember(int fishType, GameObject& carrier);
  int ChooseLeader() const;
  void TellMembers(void (ZQ_FishBase::*operation)()) const;
  void DropGoldOf(const GameObject* body, bool leads, int64_t extraMoney) const;
  void DismissMembers();

  std::map<const GameObject*, Ref<IFishEntity>> crew_;  // by carrier, kept from life to life
};
