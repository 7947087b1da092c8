#pragma once

#include "room/matches/MatchResultShow.h"

struct UdpFreeMatchResultDef;

// The player's result in the free match.
class ZQ_FreeMatchResultPanel : public MatchResultShow {
 public:
  static constexpr const char* MATCH_SOURCE = "match";

  Ref<UILabel> resign_coeff_lab;
  // The button's two faces.
  Ref<UILabel> confirm_spr;
  Ref<UILabel> resign_up_spr;
  Ref<GameObject> m_rank_obj;
  Ref<GameObject> m_rank_award_obj;
  int m_selfFreeMatchPoint = 0;
  int m_showPoint = 0;
  int m_showAddPoint = 1;
  int m_iAddGemNum = 0;  // that are to fly to the seat
  int m_iClickBtn = 0;

  void Start() override;
  void Init();
  void ShowPanel(const UdpFreeMatchResultDef& result);
  void ShowNextAttempt();
  void ShowAni();
  void ShowSelfPoint();
  void AddShowPoint();
  void AddRedGemShow();
  void OnClick(GameObject& go) override;
  void Hide() override;

 private:
  void ShowPrize(int rank);
  void ShowFirstAward(const UdpFreeMatchResultDef& result);
  double PlayStep(int step);
};
