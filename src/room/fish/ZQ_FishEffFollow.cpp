#include "room/fish/ZQ_FishEffFollow.h"

#include "engine/core/Log.h"
#include "engine/scene/GameObject.h"

Ref<GameObject> BoneFollower::Attach(GameObject& effect, GameObject& bone) const {
  const Ref<GameObject> attached = bMove ? Ref(&effect) : GameObject::Create(effect.name + "_temp", &effect);
  attached->SetParent(&bone, Keep::World);
  if (bKeepPosSame) attached->SetLocalPosition(Vec3(0));
  if (bResRotation) attached->SetLocalEuler(Vec3(0));
  return attached;
}

void BoneFollower::CopyPose(GameObject* effect, const GameObject* anchor) const {
  if (bMove || !effect || !anchor) return;
  effect->SetPosition(anchor->Position());
  effect->SetRotation(anchor->Rotation());
}

void ZQ_FishEffFollow::Start() {
  if (!FollowRoot) return;
  const Ref<GameObject> attached = Attach(*gameObject, *FollowRoot);
  if (!bMove) temp = attached;
}

void ZQ_FishEffFollow::Update() {
  if (FollowRoot) CopyPose(gameObject, temp);
}

void ZQ_FishEffFollowManager::Start() {
  if (FollowRoots.size() != FollowTrans.size()) Log::Info("no match");
  FollowCount = std::min(FollowRoots.size(), FollowTrans.size());
  for (int i = 0; i < FollowCount; ++i) {
    FollowTemp.push_back(FollowTrans[i] && FollowRoots[i] ? Attach(*FollowTrans[i], *FollowRoots[i]) : nullptr);
  }
}

void ZQ_FishEffFollowManager::Update() {
  for (int i = 0; i < FollowCount; ++i) CopyPose(FollowTrans.at(i), FollowTemp.at(i));
}

void ZQ_FishEffFollowManager::SetShown(bool shown) {
  for (const Ref<GameObject>& effect : FollowTrans) {
    if (effect) effect->SetActive(shown);
  }
}
