#pragma once

#include "engine/scene/Component.h"

class UISprite;

// The frame around a head, which drains and turns from green to red while that player thinks.
class DZPK_AniClock : public Component {
 public:
  using EndCallback = Callback<void(DZPK_AniClock*)>;

  static constexpr int START_RED = 90;
  static constexpr int START_GREEN = 255;
  static constexpr int START_BLUE = 25;

  EndCallback m_selector;
  int m_countdownTime = 0;
  float m_addPercentage = 0;
  float m_percentage = 0;  // what is left, from 100
  uint8_t m_red = 0;
  uint8_t m_green = 0;
  uint8_t m_blue = 0;
  bool m_vabirate = false;
  float m_vabirateTime = 0;
  float m_updateTime = 0;  // between two ticks
  Ref<UISprite> m_fillImg;
  RoutineHandle c;

  virtual bool Init(int countdownTime, EndCallback selector, bool needVabirator);
  void InitData(int countdownTime, EndCallback selector);
  void startCount();
  // Calls back also when the clock is stopped early; `m_percentage` is 0 only when it has run out.
  void endCount();

  void SetClockFrameVisible(bool bVisible);
  void setPercentage(float percent);
  float GetPercentage() const { return m_percentage; }
  // The three parts of the colour are worked out one by one, and stored.
  void updateColor();
  void getRed();
  void getGreen();
  void getBlue() {}

 private:
  Routine CountDown();
};
