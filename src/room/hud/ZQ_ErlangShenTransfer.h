#pragma once

#include "ui/framework/BasePanel.h"

// The overlay of the way to ErLangShen's event. Scripts show it, and it goes by itself.
class ZQ_ErlangShenTransfer : public BasePanel {
 public:
  static inline Ref<ZQ_ErlangShenTransfer> m_instance;
  bool bStarted = false;

  static Ref<ZQ_ErlangShenTransfer> GetInstance();
  void Start() override;
  void Display();
  void Hide() override;
};

// Covers the room while that event's reels turn.
class ZQ_ErLangShenLapaMask : public BasePanel {};
