#pragma once

#include "engine/motion/Tween.h"
#include "engine/scene/Component.h"

class UILabel;

// Rolls the number on a label. The table has one, so a new roll brings the last one to its end.
class KXDDZ_NumScrollEffCtrl : public Component {
 public:
  static inline Ref<KXDDZ_NumScrollEffCtrl> m_instace;
  int64_t startNum = 0;
  int64_t overNum = 0;
  bool isOpen = false;  // a roll begins with the next frame
  Ref<UILabel> lab;
  float time = 0;

  void Awake() override;
  void Start() override;
  void StartNumScroll(int64_t from, int64_t endNum, float seconds, Ref<UILabel> label);
  void UpdateLabel(int64_t value);

 private:
  void Update() override;

  Tween roll_;
};
