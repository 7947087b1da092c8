#pragma once

#include <array>
#include <vector>

#include "ui/framework/BasePanelNew.h"

class ClipPlayer;
class PlayableAssetList;
class PositionTween;
class ScaleTween;
class TimelinePlayer;
class UILabel;
class UISprite;
class ZQ_ZhuBaJieTimeLine;

// Lets the killer of the bridegroom pick one of four brides, or picks for him, and counts up what the ending throws.
// All amounts are multiples of the bet.
class ZQ_ZhuBaJiePanel : public BasePanelNew {
 public:
  Ref<ZQ_ZhuBaJieTimeLine> mZhuBaJieFish;  // while it performs
  Ref<UILabel> labCd;
  Ref<UISprite> zbj_btn_xt_1;
  Ref<UISprite> zbj_btn_xt_2;
  Ref<UISprite> zbj_btn_xt_3;
  Ref<UISprite> zbj_btn_xt_4;
  Ref<UILabel> labGold;
  Ref<ClipPlayer> m_aniGold;
  Ref<ScaleTween> tweenScale;
  Ref<PositionTween> tweenPosition;
  Vec3 startPos{0};
  Ref<GameObject> goldTrans;
  Ref<GameObject> effHuaBan;
  Ref<GameObject> effGold;
  Ref<GameObject> effDianJi;
  Ref<ClipPlayer> m_aniGoldTrans;
  int totalTime = 18;  // seconds for the pick
  int nowTime = 10;
  int mTotalBet = 0;
  int mShotBet = 0;
  int m_iDisplayPos = 0;
  int m_iFishType = 0;
  int m_iMianId = 0;
  int mComboNum = 0;  // counted so far
  int mSmallNum = 5;
  int mBigNum = 5;
  int mMiddleNum = 5;
  std::vector<int> mBigList;
  std::vector<int> mSmallList;
  std::vector<int> mMiddleList;
  int mBigIndex = 0;  // the next one, as are the others
  int mSmallIndex = 0;
  int mMiddleIndex = 0;
  bool m_bIsSelect = false;
  Ref<PlayableAssetList> mPlayAbleList;
  Ref<TimelinePlayer> mTimeLinePlayable;

  void Start() override;
  void OnClick(GameObject& pressed) override;

  // Covers the screen with petals before the pick. A win that is still being counted is paid at once.
  void ShowHuaBan();
  // `goldNums` counts the big, middle and small parts.
  void ShowPanel(ZQ_ZhuBaJieTimeLine& fish, const std::array<int, 3>& goldNums, int totalBet, int shotBet,
                 int displayPos, int fishType, int mainId);
  void ShowHuaBanEff();
  void ShowSelect(int index);
  void PlayTimeLine(int index);
  // Each counts its next part, which bursts at that place.
  void AddSmall(float x, float y, float z, bool showEff);
  void AddMiddle(float x, float y, float z, bool showEff);
  void AddBig(float x, float y, float z, bool showEff);
  void RefreshCombonum();
  void ShowGoldEff(float x, float y, float z);
  void Finish();

  void ShowTime();
  void StopSelectMusic();
  void StopAni();
  void HidePanel();
  void ShowZhuanPan();

 private:
  std::array<Ref<UISprite>, 4> Choices() const { return {zbj_btn_xt_1, zbj_btn_xt_2, zbj_btn_xt_3, zbj_btn_xt_4}; }
  void SplitIntoParts();
  void ShowSecondsLeft();
  void Add(const std::vector<int>& parts, int& index, Vec3 place, int size, float seconds);
  void CoverRoom(bool covered);
  void PayNow();

  bool unpaid_ = false;
};
