/*
 * Runs the per-frame side of the followers: one copies a rotation, one a bone's pose, one a number
 * into a label. For bones, the object that `Attach` returns is the one to hand to `CopyPose` in
 * later frames.
 */
#include "app/effects/EffectFollowers.h"

#include "engine/scene/GameObject.h"
#include "engine/widgets/UILabel.h"

void EffRotationFollow::LateUpdate() {
  if (enable && root) gameObject->SetLocalRotation(root->LocalRotation());
}

Ref<GameObject> BoneFollower::Attach(GameObject* effect, GameObject* bone) const {
  if (!effect || !bone) return nullptr;
  const Ref<GameObject> attached = bMove ? Ref(effect) : GameObject::Create(effect->name + "_temp", effect);
  // Parenting comes before the resets, since local values count from the new parent.
  attached->SetParent(bone, Keep::World);
  if (bKeepPosSame) attached->SetLocalPosition(Vec3(0));
  if (bResRotation) attached->SetLocalEuler(Vec3(0));
  return attached;
}

void BoneFollower::CopyPose(GameObject* effect, const GameObject* anchor) const {
  if (bMove || !effect || !anchor) return;
  effect->SetPosition(anchor->Position());
  effect->SetRotation(anchor->Rotation());
}

void Z1_TextAnimation::Start() { text = gameObject->Get<UILabel>(); }

void Z1_TextAnimation::Update() {
  if (text) text->SetText(num);
}
