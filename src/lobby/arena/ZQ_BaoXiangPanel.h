#pragma once

#include <cstdint>

#include "ui/framework/BasePanel.h"

class ClipPlayer;

// A treasure chest that opens, and throws its gold up in as many bursts as the amount is worth. Scripts show it.
class ZQ_BaoXiangPanel : public BasePanel {
 public:
  static inline Ref<ZQ_BaoXiangPanel> m_instance;

  Ref<ClipPlayer> m_animCoin;  // a clip for each amount
  bool m_bStart = false;

  static Ref<ZQ_BaoXiangPanel> GetInstance();
  void Start() override;
  // For that many seconds, or by the amount when they aren't above 0.
  void Display(int64_t iMoney, float fTime);
  void PlayMusic(int iJumpTimes);
  void AnimEnd();
};
