#pragma once

#include "room/matches/MatchBoards.h"

// The boards of the free match, whose shots are counted in place of the gold.
class ZQ_FreeMatchBoardPanel : public MatchBoards {
 public:
  void Start() override;
  void FreeMatchAdjust();

  void AddPlayer(int iPos) override;
  void RefreshFreeMatchPoint(int iCurMatchPoint, int iDisPlayPos);
  void OnGetMatchResult(int iPos);

 private:
  const char* EffectKey() const override { return "eff_add_jifen_di_freematch_prefab"; }
  void RefreshPoints(int points, int position) override { RefreshFreeMatchPoint(points, position); }
};
