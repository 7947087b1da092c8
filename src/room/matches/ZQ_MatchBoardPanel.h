#pragma once

#include "room/matches/MatchBoards.h"

class UISprite;

// The boards of the prize match. The own one also counts its shots, or says that the bet is too low for them.
class ZQ_MatchBoardPanel : public MatchBoards {
 public:
  Ref<UILabel> shot_num_lab;
  Ref<UISprite> warning_spr;
  Ref<UISprite> min_bet_spr;
  Ref<UILabel> min_bet_lab;
  Ref<GameObject> shot_part;
  int m_iLeftShotNum = 0;  // as shown

  void Start() override;
  void MatchAdjust();
  void CheckIsMatchBet();

  void OnSignUpSuccess();
  void ShowMatchStart();
  void OnMatchOver(bool bIsSelfMatchOver);
  void GoToMatchRoom();

  void AddPlayer(int iPos) override;
  void RefreshMatchShotNum(int iCurMatchShotNum);
  void RefreshMatchPoint(int iCurMatchPoint, int iDisPlayPos);
  void OnMatchShot(int iCurMatchPoint, int iDisPlayPos);

 private:
  const char* EffectKey() const override { return "eff_add_jifen_di_prefab"; }
  void RefreshPoints(int points, int position) override { RefreshMatchPoint(points, position); }
  void OwnPointsChanged() override;
};
