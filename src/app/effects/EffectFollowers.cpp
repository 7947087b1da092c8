#include "app/effects/EffectFollowers.h"

#include "engine/scene/GameObject.h"
#include "engine/widgets/UILabel.h"

void EffRotationFollow::LateUpdate() {
  if (enable && root) gameObject->SetLocalRotation(root->LocalRotation());
}

void Z1_EffectFollow::Start() {
  if (!FollowTarget) return;
  if (!bMove) temp = GameObject::Create(Name() + "_temp", gameObject);
  GameObject& moved = bMove ? *gameObject : *temp;
  moved.SetParent(FollowTarget, Keep::World);
  if (bKeepPosSame) moved.SetLocalPosition(Vec3(0));
  if (bResRotation) moved.SetLocalEuler(Vec3(0));
}

void Z1_EffectFollow::Update() {
  if (!temp) return;
  gameObject->SetPosition(temp->Position());
  gameObject->SetRotation(temp->Rotation());
}

void Z1_TextAnimation::Start() { text = gameObject->Get<UILabel>(); }

void Z1_TextAnimation::Update() {
  if (text) text->SetText(num);
}
