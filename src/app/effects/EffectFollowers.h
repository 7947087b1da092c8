#pragma once

#include "engine/scene/Component.h"

class UILabel;

// Components with which a part of a template follows something else.

// Copies the local rotation of `root`, after each frame's updates.
class EffRotationFollow : public Component {
 public:
  Ref<GameObject> root;
  bool enable = false;

  void OnEnable() override { enable = true; }
  void OnDisable() override { enable = false; }

 private:
  void LateUpdate() override;
};

// Ties its object to `FollowTarget` when it starts.
class Z1_EffectFollow : public Component {
 public:
  Ref<GameObject> FollowTarget;
  bool bMove = false;         // the object becomes the target's child; else it follows a companion that is one
  bool bKeepPosSame = false;  // it stands at the target's origin
  bool bResRotation = false;  // it is turned as the target is
  Ref<GameObject> temp;       // the companion

  void Start() override;

 private:
  void Update() override;
};

namespace Z1_ArtToolKit {
class Z1_EffectFollow : public ::Z1_EffectFollow {};
}  // namespace Z1_ArtToolKit

// Shows `num` on the label of its object, so that whatever animates the number counts on the screen.
class Z1_TextAnimation : public Component {
 public:
  Ref<UILabel> text;
  int num = 0;

  void Start() override;

 private:
  void Update() override;
};
