#pragma once

#include <vector>

#include "engine/scene/Component.h"

// How an effect keeps to a bone of a moving body.
class BoneFollower : public Component {
 public:
  bool bMove = false;         // it hangs under the bone; else it stays where it is and copies an anchor there
  bool bKeepPosSame = false;  // it sits on the bone, instead of keeping its offset
  bool bResRotation = false;  // it takes the bone's rotation

 protected:
  // Gives what now hangs under the bone.
  Ref<GameObject> Attach(GameObject& effect, GameObject& bone) const;
  void CopyPose(GameObject* effect, const GameObject* anchor) const;
};

// Stands on the effect.
class ZQ_FishEffFollow : public BoneFollower {
 public:
  Ref<GameObject> FollowRoot;
  Ref<GameObject> temp;

  void Start() override;

 private:
  void Update() override;
};

// The same for several effects, which it can also hide together.
class ZQ_FishEffFollowManager : public BoneFollower {
 public:
  std::vector<Ref<GameObject>> FollowRoots;  // the bones,
  std::vector<Ref<GameObject>> FollowTrans;  // and the effect of each
  std::vector<Ref<GameObject>> FollowTemp;
  int FollowCount = 0;

  void Hide() { SetShown(false); }
  void Show() { SetShown(true); }

  void Start() override;

 private:
  void Update() override;
  void SetShown(bool shown);
};
