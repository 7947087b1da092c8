#pragma once

#include "engine/scene/Component.h"

class UILabel;

// The one clock of the table, which moves to the seat whose turn it is. When it runs out at the own seat, it has the
// mediator move for the player.
class KXDDZ_TimerCtrl : public Component {
 public:
  static constexpr float TIME_START = 24;
  static constexpr float SELF_TIME_START = 24;
  static constexpr float kTurnSeconds = 25;  // the count, and a second on 0
  static constexpr float kNever = 9999;

  static inline Ref<KXDDZ_TimerCtrl> m_instace;  // from when the play panel is first shown
  Ref<UILabel> numLab;
  float secondNum = TIME_START;
  float endTime = kNever;
  bool bOpen = false;  // it counts; only then do the bid and play buttons act
  float t = 0;         // since the last step
  bool bSelfShow = false;

  // These two also do without a clock.
  static bool IsOpen() { return m_instace && m_instace->bOpen; }
  static void Close();

  void Awake() override;
  // It starts from 24 whatever the time is.
  void OpenTimer(GameObject& parent, float time);
  void CloseTimer();
  void AutoSendCard();

 private:
  void Update() override;
  void ShowSeconds();
};
