#pragma once

#include <array>

#include "room/shows/MaskShare.h"
#include "ui/framework/BasePanelNew.h"

class AddScreenMask;
class ClipPlayer;
class PositionTween;
class UILabel;

// Shows a panda's prize as a product. A gold number and a multiplier grow step by step, one of them or both at a time,
// until their product is the prize, which then flies to the killer's seat.
class ZQ_PandaFishPanel : public BasePanelNew {
 public:
  enum AddValueType { kGold, kBet, kBoth };

  Ref<UILabel> right_lab;   // the multiplier
  Ref<UILabel> left_lab;    // the gold number
  Ref<UILabel> center_lab;  // the product
  Ref<ClipPlayer> m_aniPanelAni;
  Ref<ClipPlayer> m_aniCenterLabAni;
  std::array<Vec3, 4> pos{};  // by seat

  // The award
  int m_iShowBet = 0;
  int m_iGold = 0;        // in bets
  int m_iDisplayPos = 0;  // the killer's seat
  int m_iFishType = 0;

  // How the two may grow
  int m_iBetLimitMax = 10;
  int m_iGoldLimitMax = 3000;
  int m_iMinAddGold = 20;
  int m_iMinAddBet = 1;
  int m_iMaxAddGold = 500;
  int m_iMaxAddBet = 3;
  int m_iStartBetValue = 1;
  int m_iStartGoldValue = 0;
  int m_iAddTimesLimitMax = 10;
  int m_iAddTimesLimitMin = 3;

  // The plan, and how far it is
  int m_iTotalAddGoldTimes = 0;
  int m_iTotalAddBetTimes = 0;
  int m_iAddValueType = kGold;
  std::vector<int> m_listGoldList;
  std::vector<int> m_listBetList;
  int m_iShowGoldValue = 0;
  int m_iShowBetValue = 0;
  int m_iAddGoldTimes = 0;
  int m_iAddBetTimes = 0;

  Ref<GameObject> m_objLeftEff;
  Ref<GameObject> m_objRightEff;
  Ref<GameObject> m_objLong;  // the dragon of each step
  Ref<AddScreenMask> m_mask;
  Ref<PositionTween> m_tweenTweenPosLab;
  Vec3 m_v3LabStartPos{0};

  void Start() override;
  void GetAward(int gold, int shotBet, int displayPos, int fishType);
  void RemovePlayer(int seat);

  void DisposeData(int gold, int bet);
  void ShowPanel();
  void Init();
  void Show() override;
  int CheckAddGold() const;
  void PlayFlyEff();
  void AddValue();
  void PlayFinallyEff();
  void ShowAward();
  void PlayMove();
  void MoveOver();
  void PlayHide();
  void ShowZhuanPan();
  void ResetAndHide();
  void ShowBgMask();
  void HideBgMask();

 private:
  std::vector<int> MultipliersOf(int gold) const;
  void TakePlace();
  void Play(const char* step, const char* sound) const;
  void AddGold();
  void AddBet();

  bool unpaid_ = false;  // an award is on its way to the seat
  MaskShare darkened_;
};
