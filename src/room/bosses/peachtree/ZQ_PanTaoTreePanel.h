#pragma once

#include "room/shows/TimelineShow.h"
#include "ui/framework/BasePanelNew.h"

class ClipPlayer;
class PositionTween;
class ScaleTween;
class TimeLineEventHandler;
class TimelinePlayer;
class UILabel;

// Shows the prize of a peach tree: while the panel's timeline plays, its markers raise the gold and the multiple in
// three bursts. Then the gold flies to the killer's seat.
class ZQ_PanTaoTreePanel : public BasePanelNew {
 public:
  Ref<TimeLineEventHandler> mTimeLineEventHandler;
  Ref<TimelinePlayer> mTimeLinePlayable;
  Ref<UILabel> GoldLabel;
  Ref<UILabel> BetLabel;
  Ref<ScaleTween> tweenScale;  // of the gold's label
  Ref<PositionTween> tweenPosition;
  Ref<GameObject> goldTrans;  // what flies to the seat
  Ref<ClipPlayer> m_aniGold;
  Vec3 startPos{0};
  int m_iFishType = 0;
  int m_iMainID = 0;
  int m_iSubID = 0;
  std::vector<int> mGoldList;  // what each burst adds, as a multiple of the bet
  int splitNum = 3;
  int mTotalBet = 0;
  int mShotBet = 0;
  int mComboNum = 0;  // the multiple shown so far
  int m_iDisplayPos = 0;
  int mNumIndex = 0;

  void Start() override;
  void OnDestroy() override;

  // A prize that is still being shown is paid at once.
  void ShowPanel(int totalBet, int shotBet, int displayPos, int fishType, int mainId, int subId);
  virtual void SetSendEvent();
  void AddEventListener();
  void RemoveEventListener();
  void OnCustomEvent(const std::string& content);
  void RefreshCombonum(float seconds);
  void StopMusic();
  void FinishPanel();
  void OnMoveFinished();
  void HidePanel();
  void ShowZhuanPan();
  void RemovePlayer(int seat);

 private:
  bool CheckData(const std::string& fishType, const std::string& mainId, const std::string& subId) const;
  void OnReceiveCustomEvent(const EventTypes::TimeLineFishCustomEvent& event);
  void Reset();
  void QuickenMusic();
  int64_t ShownGold() const;
  void ScaleGold(float size);
  void EndNow();

  TimelineShow show_;
  bool unpaid_ = false;
};
