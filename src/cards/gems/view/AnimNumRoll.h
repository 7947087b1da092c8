#pragma once

#include "engine/scene/Component.h"

class UILabel;

// Rolls the amount of gold on a label from one value to another, for templates and scripts that start it.
class AnimNumRoll : public Component {
 public:
  enum State : uint8_t { kIdle, kRolling };

  Ref<UILabel> m_lbNum;  // its object's own, unless it is given one
  int64_t m_fBeginNum = 0;
  int64_t m_fEndNum = 0;
  float m_fDuration = 0;
  State m_iState = kIdle;
  float m_fTime = 0;
  std::string m_strFormat = "{0:D0}";  // only kept: the label always shows a whole number
  Action m_callChangeNum;              // the value has moved by more than 1
  float m_fCurNum = 0;                 // at the last such call

  void Start() override;
  void StartRoll(int64_t fBeginNum, int64_t fEndNum, float fDuration, Action callChangeNum);
  void StopRoll() { m_iState = kIdle; }
  void SetFormat(const std::string& strFormat) { m_strFormat = strFormat; }

 private:
  void Update() override;
  void ShowAt(float rate);
  void Write(int64_t amount);
};
