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

// How an effect keeps to a bone of a moving body.
class BoneFollower : public Component {
 public:
  bool bMove = false;         // it hangs under the bone; else it stays where it is and copies an anchor there
  bool bKeepPosSame = false;  // it sits on the bone, instead of keeping its offset
  bool bResRotation = false;  // it takes the bone's rotation

 protected:
  // Gives what now hangs under the bone.
  Ref<GameObject> Attach(GameObject* effect, GameObject* bone) const;
  void CopyPose(GameObject* effect, const GameObject* anchor) const;
};

// Stands on the effect.
class Z1_EffectFollow : public BoneFollower {
 public:
  Ref<GameObject> FollowTarget;
  Ref<GameObject> temp;

  void Start() override { temp = Attach(gameObject, FollowTarget); }

 private:
  void Update() override { CopyPose(gameObject, temp); }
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
