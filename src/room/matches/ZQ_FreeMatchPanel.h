#pragma once

#include "room/matches/MatchSignUp.h"

struct UdpFreeMatchRankInfoDef;

// Where one signs up for the free match, and sees the day's ranking.
class ZQ_FreeMatchPanel : public MatchSignUpPanel {
 public:
  enum Status { kUnknown = -1, kNotBegun, kMaySignUp, kPlaying, kMaySignUpAgain, kOver, kNoChance };

  Ref<UILabel> resign_addition_lab;
  Ref<GameObject> awardItem;  // the pattern of a prize
  int m_iStatus = kUnknown;
  bool m_bAlreadySendSignUp = false;  // and its answer is to come
  int m_iShowIndex = 0;               // the page of prizes
  int m_iMaxPage = 3;

  void Start() override;
  void Init();
  void ShowPanel(bool bShow);

  void RefreshStatus(int iStatus);
  void RefreshData(const UdpFreeMatchRankInfoDef& rankInfo);
  void RefreshUserData();
  void OnStatusChange();
  int GetCurMatchStatus() const;

  void SignUp();
  bool CheckSignUp();
  void OnSignUpSuccess();
  void OnSignUpFailed();
  void OnGetMatchResult();
  void SendRankInfoReq();
  void ShowCrgeGemPanel();
  void showItemDrop(const std::vector<int>& propIds, const std::vector<int>& propNums);
  void delayReadyGo();

  void OnClick(GameObject& go) override;
  void InitAwardPanel();
  void OnClickLeftArrow();
  void OnClickRightArrow();
  void MoveAwardPanelByIndex();

  // For scripts.
  static std::string GetJdCardName(int iValue);
  static std::string GetJdCardSpriteNameByIndex(int rank);

 private:
  void ShowToday();
  void ShowOwnRank(const UdpFreeMatchRankInfoDef& ranks);
  void ShowArrows();
  void PrizesMovedTo(int x) override;
  bool IsSigningUp() const override { return m_bAlreadySendSignUp; }
};
