/*
 * Declares the timeline show that splits a win into pieces and passes them to a score panel as the
 * timeline's events arrive.
 */
#pragma once

#include "room/bosses/strategists/ThunderBolts.h"
#include "room/fish/entity/FishGameplayCtrl.h"

class FishScorePanel;

// The thunder strategist's win, bolt by bolt.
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
  void CalculateBombValue(int clipIndex, int playIndex);
  void ShowBgMaskPanel(bool shown);
  void OnCustomEvent(const EventTypes::TimeLineFishCustomEvent& data);
  void ShowNextPiece();
  void RecycleTimeLineObj();
  void PayWithoutPanel() const;
  void Retire();

  int killerSeat_ = -1;
  int _shotBet = 0;
  int _showClipTime = 0;  // the number of multiples
  // One value for each multiple, never empty once StartGameplayProcess has filled it.
  std::vector<int> _getFishBetArr;
  // Pieces for each section, indexed by the section counted from 0.
  std::array<int, 3> _clipBombNumArr = thunder_bolts::kBoltsOfSections;
  Ref<FishScorePanel> _fishScorePanel;
  // Empty while this show has no music left to finish.
  std::string _bgmName;
};
