#pragma once

#include <array>
#include <memory>

#include "engine/scene/GameObject.h"

class ClipPlayer;
class LightGameCtrl;
class UILabel;
class ZQ_ZhuanPanFishPanel;

// One cell of the wheel game's ring.
class LightItem : public Object {
 public:
  Ref<LightGameCtrl> controller;
  int bet = 0;                    // its multiplier, in hundredths
  Ref<GameObject> eff_xuanzhong;  // shows that it is chosen
  Ref<ClipPlayer> scoreAnim;      // flies its number to the sum
  Ref<UILabel> displayNumLab;
  Ref<UILabel> animNumLab;

  LightItem(LightGameCtrl& controller, GameObject& cell, int bet);
  Routine PlayScoreAnim();
};

// The second stage of the wheel game: a light runs round a ring of six multipliers and stops on each of those that were
// won, and they add up. Multipliers are in hundredths. Its routines run on the panel, and end with the game.
class LightGameCtrl : public Object {
 public:
  static constexpr int kCells = 6;

  Ref<ZQ_ZhuanPanFishPanel> mPanel;
  std::array<std::shared_ptr<LightItem>, kCells> allLightArr;
  Ref<ClipPlayer> lightAnim;
  Ref<ClipPlayer> betScoreAnim;  // flies the sum to the result
  Ref<UILabel> betScoreLab;
  Ref<UILabel> effBetScoreLab;  // the one that flies
  Ref<GameObject> baodian;      // the flash when the sum grows
  Ref<GameObject> eff_ui_glow;
  int mCurBetSum = 0;
  int mBaseScore = 0;

  LightGameCtrl(ZQ_ZhuanPanFishPanel& panel, GameObject& ring, const std::vector<int>& multipliers);

  // With one decimal: 150 is "1.5".
  static std::string NumberOf(int hundredths);

  void Reset(int baseScore);
  // A 0 ends the list.
  Routine PlayEffWithGivenBetArr(std::vector<int> multipliers);
  void SetShowBetScoreLab(bool show, int bet);
  Routine PlayFinalEff();
};
