#pragma once

#include "room/bosses/PacedClips.h"
#include "room/bosses/scripted/ZQ_DeathEffectFish.h"

// The gold dragon. Its swimming clip takes it across the whole screen, so it crosses in passes, each the mirror image
// of the one before. All gold dragons share one overlay, where the head of a dead one performs.
class ZQ_GoldDragonPlus : public PacedClips<ZQ_DeathEffectFish> {
 public:
  Vec3 pos{0};
  Ref<GameObject> UIEff;  // the overlay
  Ref<GameObject> longtou;
  float loopTime = 14.334f;  // seconds of a pass
  float loopFrame = 0;       // its steps
  int loopCount = 0;         // passes that are over
  Ref<ClipPlayer> longtou_ani;
  Ref<GameObject> eff_jinlong_kong;  // the overlay's frame, for as long as the dragon lives
  Ref<GameObject> SecondEff;
  Ref<GameObject> eff_final_extra;
  Ref<GameObject> eff_appear;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void InitUIEff();
  void SetTime(float time);
  void SetSide();
  void NormalUpdate() override;
  void SetFishTransform() override;
  bool NeedRound() override;
  void InitAutoFire() override;
  bool SetAutoPosAsParent() override;
  void InitCollsion3dPoint() override;
  void GenDeadPos() override;
  void Destory() override;

  void SetTimeFrame() override;
  void ToCenter() override;
  void PlayFirstEff() override;
  void PlayLoopEff(int i) override;
  void PlayFinalEff() override;
  void HideFishPanel() override;
  void FinishEff() override;
  bool ShowSpecialUI() override;

  void PlayEff1();
  void PlayEff2();
  void PlayEff3();
  void PlayBiaoYan1();
  void PlayBiaoYan2();
  void HideJinLongKuang();
  void PlayAni(GameObject& obj, bool isplay);

 protected:
  int LeastBombs() const override { return 2; }

 private:
  int passesOfEarlierRounds_ = 0;  // of a track that cycles

  void FindOverlay();
  Ref<GameObject> Part(const std::string& path) const;
  // What its track has left doesn't hold another pass.
  bool IsOnLastPass() const;
  void FlyHeadAway();
  void ReturnHead();
};
