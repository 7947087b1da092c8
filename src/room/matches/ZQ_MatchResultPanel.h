#pragma once

#include "room/matches/MatchResultShow.h"

struct MatchResult;

// The player's result in the prize match.
class ZQ_MatchResultPanel : public MatchResultShow {
 public:
  Ref<UILabel> vip_add_coeff_lab;
  Ref<UISprite> vip_add_coeff_spr;
  Ref<UILabel> bet_add_coeff_lab;
  Ref<UISprite> bet_add_coeff_spr;
  Ref<UILabel> matchNoChance_spr;
  Ref<UILabel> m_addCoeffLab;  // the next attempt's bonus
  Ref<GameObject> cur_rank;
  Ref<GameObject> rank_award;
  Ref<GameObject> eff_RedGem_Award;
  int m_iLeaveReason = 0;
  int m_iFinalPoint = 0;
  int m_iFinalShowPoint = 0;
  int m_iAddShowPointOnce = 0;
  // The gems are credited when their effect plays, or when the player leaves before it.
  bool m_bIsGetRedGem = false;
  int addGemNum = 0;

  void Start() override;
  void ShowPanel(const MatchResult& matchResult);
  void ShowNextAttempt();
  void PlayAni();
  void AddShowPoint();
  void AddRedGemAwardEff();
  void CreditGems();
  void OnClick(GameObject& go) override;
  void Hide() override;

 private:
  void ShowBonuses(const MatchResult& result);
  void ShowFirstAward(const MatchResult& result);
  void ShowPrize(int rank);
  double PlayStep(int step);
  void Leave(int reason);
};
