#pragma once

#include <vector>

#include "app/effects/EffectFollowers.h"

// Stands on the effect.
class ZQ_FishEffFollow : public BoneFollower {
 public:
  Ref<GameObject> FollowRoot;
  Ref<GameObject> temp;

  void Start() override { temp = Attach(gameObject, FollowRoot); }

 private:
  void Update() override { CopyPose(gameObject, temp); }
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
