#pragma once

#include "room/fish/ZQ_FishBase.h"

// A fish without a death clip: it swells, then shrinks, spins and fades.
class ZQ_ModelFish : public ZQ_FishBase {
 public:
  int DEAD_TIME = 40;
  Ref<GameObject> m_fishAnimTrans;  // the parent of its picture, which shrinks and spins
  Vec3 m_fishScale{1};              // of that node while the fish lives
  Quat m_fishRotation{1, 0, 0, 0};
  Ref<ClipPlayer> m_fishAnimation;
  std::vector<Ref<GameObject>> m_effObjs;  // hidden while it dies

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void InitAnim() override;
  void HandleOutBoard() override;
  void PlayDeadAni() override;
  void FadingIn() override;
  void DeadUpdate() override;
  void Destory() override;

 private:
  void ShowEffects(bool shown) const;
  void ShrinkAndSpin(GameObject& model) const;
};

// The same, with a somewhat quicker stroke.
class ZQ_SmallFish : public ZQ_ModelFish {
 public:
  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
};
