#pragma once

#include "room/matches/MatchSignUp.h"

struct MatchRankInfo;

// Where one signs up for the prize match, and sees the day's ranking and the weekly champion. It opens only once the
// server has said how the match stands.
class ZQ_MatchPanel : public MatchSignUpPanel {
 public:
  enum Status { kUnknown = -1, kNotBegun, kMaySignUp, kPlaying, kPlayed, kOver };
  static constexpr int AWARD_LEVEL_COUNT = 8;
  static constexpr int SINGLE_LEVEL_COUNT = 3;  // that are for one rank each

  Ref<UILabel> week_rank_name_lab;
  Ref<UILabel> week_rank_point_lab;
  Ref<UILabel> no_week_rank_lab;
  Ref<UILabel> player_week_point_lab;
  Ref<UILabel> dtLab;          // how many prizes the champion gets
  Ref<UILabel> m_AddCoeffLab;  // the next attempt's bonus
  Ref<UILabel> gun100_Label;   // the bet that is still to be unlocked
  Ref<UILabel> continue_match_spr;
  Ref<UILabel> ruby100_lab;
  Ref<UISprite> ruby100_spr;
  Ref<GameObject> award;  // the pattern of a prize
  int m_iCurStatus = kUnknown;
  int m_iCurAwardIndex = 0;  // the page of prizes

  void Start() override;
  void Init();
  // True when it has opened, or was to be closed.
  bool ShowPanel(bool bIsShow);
  void RefreshUserData(int iMatchStatus);
  void RefreshRankData(const MatchRankInfo& matchRankInfo);

  void SignUp();
  void HandleClickSignUp();
  void ShowCrgeGemPanel();
  void ShowCrgePanel();
  void OnClick(GameObject& go) override;

  void SetStatusWaitBegin();
  void SetStatusWaitSign();
  void SetStatusChallaging();
  void SetStatusChallageOver();
  void SetStatusMatchOver();
  void SetSignUpSpriDisabled(bool bAbled);

  void MoveAwardShow(bool bIsRight);
  void MoveToAwardShow();

 private:
  void AskForRanking();
  void ShowToday();
  void ShowOwnPoints();
  void ShowChampion(const MatchRankInfo& ranks);
  void ShowArrows(bool left, bool right);
  void PrizesMovedTo(int x) override;
  bool IsSigningUp() const override;
  bool MaySignUp();
};
