#pragma once

#include "ui/framework/BasePanel.h"

class ClipPlayer;

// The banners of the rooms' own bosses.

// One banner for the boss's arrival, and one for the player who has killed it.
class ArrivalAndKillBanner : public BasePanel {
 public:
  Ref<GameObject> boss;
  Ref<GameObject> bossKill;

  void Start() override;
  void BossComing();
  void BossKill();
  void NoView();

 private:
  void Announce(bool arrival, const std::string& sound, double seconds);
};

// The king kong's.
class ZQ_BossComingPanel : public ArrivalAndKillBanner {
 public:
  bool m_bStart = false;

  void Start() override;
};

class ZQ_FireLordBossComingPanel : public ArrivalAndKillBanner {
 public:
  Ref<GameObject> fishTideEff;

  void Start() override;
  void ShowFishTideEffect();
};

// The robot's.
class ZQ_BossMachineComingPanel : public BasePanel {
 public:
  Ref<GameObject> bossComing;
  Ref<GameObject> bossKill;
  Ref<ClipPlayer> panelAnime;
  bool m_bIsStart = false;
  Ref<GameObject> fishTideEff;

  void Start() override;
  void BossComing();
  void BossComingEffectComplete();
  void BossKill();
  void HidePanel();
  void ShowFishTideEffect();
};

// The pot of gold's. Only scripts show it.
class ZQ_BossCornucopiaComingPanel : public BasePanel {
 public:
  void Start() override;
  void ShowAnim();

 private:
  Routine Leave();
};
