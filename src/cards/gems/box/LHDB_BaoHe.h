#pragma once

#include "app/util/GCTimer.h"
#include "cards/gems/LHDB_Msg.h"

class ClipPlayer;
class LHDB_BaoHeCard;
class UIButton;
class UILabel;

// The treasure box in the background of the last level: five prizes are shown and shuffled, and the player picks one.
// The server has chosen already, so whichever card is picked turns out to hold that prize. Left alone, it plays itself.
class LHDB_BaoHe : public Component, public IGCTimerEvent {
 public:
  enum TM_ID { TM_SHOW_CARDS, TM_FLUSH_CARD, TM_SELECT_REQ, TM_SHOW_CARDS2 };
  using Prizes = std::array<int32_t, lhdb::kBoxCards>;

  Ref<GameObject> bg_03_normal;
  Ref<GameObject> bg_03;  // the stage of the show
  Ref<ClipPlayer> m_bg03Animation;
  Ref<UILabel> m_lbClock;
  Ref<GameObject> m_objClock;  // shown only while a card may be picked
  Ref<UIButton> m_btnContine;
  Ref<GameObject> m_objPerson;  // the guardian, who makes way
  std::vector<Ref<LHDB_BaoHeCard>> m_listBtnCard;
  int m_iSelectClock = 0;  // seconds left; 0 while it doesn't run
  int m_iContinueClock = 0;
  float m_fTime = 0;
  int m_iSelectIndex = 0;
  bool m_bContinueEnable = false;
  Prizes m_iPropID{};  // by slot
  std::array<int64_t, lhdb::kBoxCards> m_iPropNum{};
  int m_iAwardIndex = 0;
  Ref<GCTimer> m_gcTimer;

  void Start() override;
  // An award that is none of the five starts nothing.
  void ShowBaoHe(int iAwardIndex, const Prizes& iPropID, const Prizes& iPropNum);
  void OnTimer(int iTimerID) override;
  void OnBtnCard1() { OnBtnCard(0); }
  void OnBtnCard2() { OnBtnCard(1); }
  void OnBtnCard3() { OnBtnCard(2); }
  void OnBtnCard4() { OnBtnCard(3); }
  void OnBtnCard5() { OnBtnCard(4); }
  void OnBtnCard(int iIndex);
  void OnSelectClockEnd();
  void OnBtnContinue();

 private:
  void Update() override;
  void Deal();
  void TurnDown();
  void StartChoice();
  void RevealTheOthers();
  void PutAwardInto(int slot);
  void SwapSlots(int a, int b);
  void LabelCards();
};
