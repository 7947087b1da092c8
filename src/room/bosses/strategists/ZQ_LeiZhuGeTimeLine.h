#pragma once

#include <array>

#include "room/bosses/strategists/ThunderBolts.h"
#include "room/bosses/timelines/ScoredTimeLineFish.h"

// The strategist of thunder as an older fish, which only scripts make. The one that swims is `LeiZhuGe`.
class ZQ_LeiZhuGeTimeLine : public ScoredTimeLineFish {
 public:
  int mTotalBet = 0;
  int showClipTime = 0;            // the number of multiples
  std::vector<int> showScoreList;  // the pieces, in order
  std::vector<int> getFishBetArr;  // the multiples
  std::array<int, 3> clipBombNumArr = thunder_bolts::kBoltsOfSections;
  Vec3 appearPos{0, -86.4f, 10.7f};
  Vec3 appearAngles{0, 180, 0};

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void HandleAddFreezeStatus() override;
  void NormalUpdate() override;
  void SetAppearEffShow(bool bShow) override;
  void SetStandbyEffShow(bool bShow) override;

  void SetJumpHandler() override;
  void CalculateBombValue(int clipIndex, int playIndex);
  void OnCustomEvent(const EventTypes::TimeLineFishCustomEvent& data) override;

 private:
  const std::vector<int>& SplitWin(const SpecialFishInfo& kill) override;
  void OnStartLeave();
};
