#pragma once

#include "engine/scene/Component.h"

// The party room's stage, with a camera of its own and a crystal that the room's boss lights up.
class ZQ_Party3DScene : public Component {
 public:
  bool bStarted = false;
  Ref<GameObject> transAction;
  Ref<GameObject> transShuiJing;  // the crystal
  Ref<GameObject> effShuiLiang;   // its light

  void Start() override;
  void Init();
  // The light of a hidden stage stays off.
  void ShowShuiJingEff(bool bVisible);
  void SetVisible(bool bVisible);

 private:
  void StackCamera();
};
