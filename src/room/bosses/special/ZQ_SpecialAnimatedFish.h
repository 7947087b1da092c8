#pragma once

#include "room/bosses/PhaseEffects.h"
#include "room/fish/StandbyCycle.h"
#include "room/fish/ZQ_FishBase.h"

class SpecialFishInfo;

// The base of most special fish (docs/bosses.md): a standby cycle that counts logic steps, and effects for each phase.
// One that the fish table marks as a UI or performance fish dies by shaking and bursting into gold, and its drops wait
// until the container hears that its show has ended.
class ZQ_SpecialAnimatedFish : public ZQ_FishBase, public StandbyCycle, public PhaseEffects {
 public:
  int m_iCurAnimTimer = 0;
  int m_iCurAnimIndex = 0;              // the next standby clip
  std::vector<Vec3> m_lisDeadPosition;  // where the gold bursts, in the world
  std::vector<Ref<GameObject>> m_lisEffGoldBurst;
  Vec3 m_vecDropPosition{0};      // where it died
  int64_t iExtraMoney = 0;        // of the drops that wait
  bool bNeedHideAimIcon = false;  // while it is dead; a subclass sets it
  bool _hasSave = false;          // the standby clips are listed

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void SetChangeAnimTime();
  bool SaveStandByAnim();
  void AddAnimation(const std::string& name);
  void ResetState();
  void FindEffect();

  void NormalUpdate() override;
  void StandByAnimationCheck();
  std::string GetLastAniName() const;
  virtual void OnPlaySwimAnim();
  virtual void OnPlayStandbyAnim();
  // Of a list it switches only one: that of the next clip.
  void SetStandbyEffShow(bool bShow) override;

  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  virtual void GenDeadPos();
  // Makes the death of its type last as long as "dead0" does at speed 1.
  void GetAccurateDeadAnimeTime();
  bool GetIfNeedDeadScaleEff() override;
  void PlayShakeGoldBurstEff();
  void PlayGoldEff();
  virtual void OnGoldEffOver();
  void HandleRealDead() override;
  void Destory() override;

  void HandleDrop(int64_t iExtraMoney) override;
  void LateHandleDrop() override;
  Vec3 GetDropPosition() override;

 protected:
  bool HasShow() const;
  // Takes the record of its kill out of the container; logs it when there is none.
  std::shared_ptr<SpecialFishInfo> TakeKillRecord() const;

 private:
  int StepsBegunBy(const std::string& clip);
  void ShowGoldBurst(Vec3 worldPosition);
  void EndGoldBurst();
  void HoldUntilGoldHasBurst();

  bool awaitsGoldBurst_ = false;
};
