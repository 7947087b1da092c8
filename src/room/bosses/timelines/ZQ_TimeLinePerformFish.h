#pragma once

#include "room/bosses/special/ZQ_SpecialAnimatedFish.h"
#include "room/shows/JumpFlows.h"
#include "room/shows/TimelinePerformance.h"

// A boss whose death is a timeline that pays in blasts: `TimelinePerformance` for a fish of the older model. Its body
// is hidden after its death clip, and its score panel counts the blasts up and pays. A performing fish that needs
// nothing more has this class without asking for it.
class ZQ_TimeLinePerformFish : public ZQ_SpecialAnimatedFish, public TimelinePerformance {
 public:
  ZQ_TimeLinePerformFish();

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void OnPlaySwimAnim() override;
  void OnPlayStandbyAnim() override;
  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  void DeadUpdate() override;
  void Destory() override;

  void AddEventListener() override;
  void RemoveEventListener() override;

  // Scatters the coins of that many ordinary fish, and shows a tenth of a burst before it is paid.
  void AddFakeGold(int mainId, int curBombIndex, int goldBombNum);

 protected:
  int BombCount() const override { return performBombCount; }
  Ref<GameObject> Model() const override { return m_pFishBodyInfo; }
  Ref<ITimeLinePerformJumpFlow> TimeLinePerformJumpFlow() override;

  float SetDelayShowPanel() override;
  void HideFishObj() override;
  void ShowUIEff() override;
  void ShowFishPanel() override;
  void OnLastPerform(const EventTypes::TimeLineFishLastPerformEvent& data) override;
  void OnHidePanel() override;
  void HideFishPanel() override;

  // Real seconds from now.
  void HideBodyAfter(float seconds);
  void PlayOpeningMusicAfter(float seconds);
  // For the `HitUpdate` of a boss that now and then cries out when it is hit.
  bool CriesOut();

 private:
  float DeathClipSeconds();

  UsualJumpFlow usualFlow_;
  int m_iHitCounter = 0;  // steps of being hit since the last draw
};
