#pragma once

#include "engine/scene/Component.h"

class UIButton;

// Says that all three levels are passed, and offers the treasure box.
class LHDB_PassAll : public Component {
 public:
  static inline Ref<LHDB_PassAll> g_dlgBig;

  Ref<UIButton> openButton;
  Action m_callBackOk;
  float m_fAutoPlayTime = 0;  // until it confirms itself; 0 is never

  // One that is shown already keeps its callback.
  static Ref<LHDB_PassAll> Show(GameObject* parent, Action callBackOk);
  void Start() override;
  void OnBtnPassAll();

 private:
  void Update() override;
};
