#pragma once

#include <array>
#include <deque>
#include <memory>
#include <vector>

#include "engine/lua/LuaTable.h"
#include "room/bonus/octopus/MarqueePieces.h"
#include "room/hud/ZQ_SpeFishPanel.h"
#include "ui/framework/BasePanelNew.h"

class ClipPlayer;
class SpecialFishInfo;

enum class OctopusAwardType { None, Normal, BigBrand, HalfBrand, SmallBrand, Over };

// The game of whoever kills the lantern octopus: a light runs round a ring of multiples and stops on each that was won,
// and at last on a question mark, which hides a star or a bomb. It needs no press, and only shows what the kill's
// notice says. A multiple stands on the ring twice, at an index and half the ring further on.
class ZQ_OctopusPanel : public BasePanelNew, public ZQ_SpeFishPanel {
 public:
  static constexpr int kItems = 18;

  // One stop of the light. A run of four names its multiples by their indices in `betsCount`.
  struct Stop {
    int multiple = 0;
    OctopusAwardType type = OctopusAwardType::None;
    std::vector<int> scoreIndices;
  };

  std::vector<int> betsCount{20, 40, 60, 100, 300, 500, 1000, 5000};
  int allGetBet = 14040;  // the special award of every lamp
  int halfGetBet = 7020;  // and of one of each multiple
  float m_fDelayTimeBeforeBigEffect = 2;
  int specialEventIndex = 5;  // the first question mark

  std::vector<std::shared_ptr<MarqueeItem>> marqueeItemList;  // in running order
  std::vector<std::shared_ptr<ScoreItem>> scoreItemList;
  Ref<UILabel> totalBetTxt;
  int totalBet = 0;           // as shown so far
  int haloIndex = 0;          // where the light is, also between games
  int currentAwardIndex = 0;  // where it will stop
  OctopusAwardType currentAwardType = OctopusAwardType::None;
  bool drawEnd = true;
  bool drawWinning = false;  // the light has slowed down for its stop
  std::deque<Stop> eventQueue;
  std::vector<int> currentSmallScoreIndex;

  int m_iShotBet = 0;
  int m_iTotalBet = 0;
  int m_iFishType = 0;
  int m_iMainId = 0;
  std::vector<int> resultArray1;  // the multiples won; a 0 is none
  std::vector<int> resultArray2;  // first the special award
  bool isRunning = false;
  std::vector<std::shared_ptr<SpecialFishInfo>> m_lisNotice;

  // Of a slam: from the question mark a multiple flies to each lamp, which then glows.
  std::vector<Ref<PositionTween>> tweenList;
  std::vector<Ref<GameObject>> effect_dmgGlows;
  Ref<GameObject> effect_flyGlow;
  Ref<GameObject> effect_damanguanshanguang;
  Ref<GameObject> effect_damanguanbk;
  Ref<GameObject> effect_scoreGold;
  Ref<ClipPlayer> scoreLabelScaleAnim;
  Ref<GameObject> winPart;
  Ref<ClipPlayer> effect_bomb;
  Ref<GameObject> effect_bombParticle;

  void Start() override;
  void AddNotice(std::shared_ptr<SpecialFishInfo> notice);
  bool CheckShowPanel() override;
  void ShowPanel(int totalBet, int shotBet, int fishType, const std::vector<int>& result1,
                 const std::vector<int>& result2, int mainId);
  void DelayStart();
  void ParseEventQueue();
  void GetGold(int gold, int index);
  void HidePanel();

  // The ring indices of a run of four, for a light that has stopped at `stoppedAt`.
  std::vector<int> RunOfFour(const std::vector<int>& scoreIndices, int stoppedAt) const;

 private:
  void FindEffects();
  void BuildItems();
  void ResetEffect();
  int RingIndexOf(int scoreIndex) const { return scoreIndex + (scoreIndex >= specialEventIndex ? 1 : 0); }
  Stop SpecialStop(int award) const;
  MarqueeItem& Stopped() const { return *marqueeItemList.at(currentAwardIndex); }

  Routine StartDrawAni();
  void RotateItem();
  void SetHaloSelectBorder(int index);
  void Land();

  void AwardFlyToSocre(int index);
  void FlyToScore(int index);
  void CountHit(int index);
  void AddToTotal(int multiple);
  void HideScoreGold();

  void RevealStar();
  void LaunchSlamFlies(int count);
  void LandSlamFly(int index);
  Routine AwardBigBrand();
  Routine AwardHalfBrand();
  Routine AwardSmallBrand();
  Routine AwardOver();
  void ShowWin(const char* clip);

  void ShowBetAward();
  void Pay(int total, int bet, int fishType, int mainId);

  LuaTable betAward_;
};
