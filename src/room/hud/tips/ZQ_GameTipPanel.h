#pragma once

#include <array>

#include "ui/framework/BasePanel.h"

class UILabel;

// Bubbles that point at a feature when the player could use it. Most are shown once a day.
class ZQ_GameTipPanel : public BasePanel {
 public:
  enum Hint {
    kNoHint = -1,
    kMatch,
    kFuryInMatch,
    kLockCard,
    kMatchGems,
    kFirstStep,
    kSecondStep,
    kNextBet,
    kFreeMatchGems,
    kFourthBet,
    kFreeMatchSkill,
  };
  // What the player has done.
  enum Operation { kUsedLock, kUsedFury, kUsedClone, kOpenedMatch, kUnlockedBet, kSawFourthBet };

  // Whether the free fury and the free clone have been pointed at, in any room.
  static inline bool m_bAtiplab10 = false;
  static inline bool m_bAtiplab11 = false;

  std::array<Ref<UILabel>, 10> tip_labs;
  std::array<Ref<UILabel>, 6> tip_changePosLabs;  // those that keep their distance from the right edge
  std::array<Ref<AlphaTween>, 10> tip_tweens;
  bool m_bAlreadyTipLock = false;
  bool m_bAlreadyTipMatch = false;
  bool m_bAlreadyTipViolent = false;
  bool m_bAlreadyTipMatchGemAward = false;
  int m_iCurTipStatus = kNoHint;
  bool m_bCanshowLock = false;
  bool m_bAlreadyTipFreeMatchGemAward = false;
  bool m_bAlreadyTipFreeMatchSkill = false;
  bool bStarted = false;
  Ref<UILabel> tip_lab_10;  // the free fury
  Ref<UILabel> tip_lab_11;  // the free clone
  Ref<UILabel> tip_lab_12;  // holding a prop's button
  Ref<AlphaTween> m_autoUsePropTween;

  void Start() override;
  void ResetTipPos();
  void Init();

  void CheckTip();
  void CheckGunBetTip();
  void CheckViolentAndAvatarTip();
  void TipsAniEnd();

  void ShowTip(int iIndex);
  void HideTip();
  void OnTipHide();
  void StopTip(int iIndex);
  void OnTipOperation(int iOperateType);
  void canShowLock();

  void ShowAutoUseTip();
  void HideAutoUseTip();

  // For scripts.
  void NewerGuide();
  void showFourBetTip();
  void hideFourBet();

 private:
  bool ShowsAutoUseTip() { return IsPending(&ZQ_GameTipPanel::HideAutoUseTip); }
  int ChooseHint() const;
  int HintOfMatch() const;
  int HintOfFreeMatch() const;
  bool ShouldJoinMatch() const;
  void WriteText(int hint);
  void MarkShownToday(int hint);
  void ShowStep(int hint, double secondsUntilNext);
  void Restart(void (ZQ_GameTipPanel::*check)(), double interval);
};
