#pragma once

#include <array>

#include "room/fish/entity/FishGameplayCtrl.h"

class FishScorePanel;

// The thunder strategist's win: a section for each multiple of the kill notice, and a piece of that multiple for each
// of the section's bolts.
class LeiZhuGeGameplay : public TimelineFishGameplayCtrl {
 public:
  std::vector<int> _showScoreList;  // the pieces, in order
  int _bombCount = 0;               // how many have been shown

  void StartGameplayProcess(std::shared_ptr<SpecialFishInfo> info) override;

 protected:
  void AddEventListener() override;
  void OnTimeLineEnd(const EventTypes::TimeLineFishPerformEndEvent& data) override;

 private:
  void SetJumpHandler();
  void AddSection(int clipIndex, int playIndex);
  void CalculateBombValue(int clipIndex, int playIndex);
  void ShowBgMaskPanel(bool shown);
  void OnCustomEvent(const EventTypes::TimeLineFishCustomEvent& data);
  void ShowNextPiece();
  void RecycleTimeLineObj();
  void PayWithoutPanel() const;
  void Retire();

  Ref<ZQ_GamePlayerNode> killer_;
  int _shotBet = 0;
  int _showClipTime = 0;  // the number of multiples
  std::vector<int> _getFishBetArr;
  std::array<int, 3> _clipBombNumArr{2, 3, 2};  // the bolts of "dead1", "dead2" and "dead3"
  Ref<FishScorePanel> _fishScorePanel;
  std::string _bgmName;
};
