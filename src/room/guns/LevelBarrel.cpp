/*
 * Sets this object's world rotation from its parent and grandparent on each late update, and
 * leaves it alone when either is absent.
 */
#include "room/guns/LevelBarrel.h"

#include "engine/scene/GameObject.h"

void LevelBarrel::Level() {
  const Ref<GameObject> barrel = gameObject->Parent();
  const Ref<GameObject> mount = barrel ? barrel->Parent() : nullptr;
  if (!mount) return;
  // Multiplied on the right, the opposite x angle acts in the mount's own frame, before the
  // barrel's local turn is added.
  const Quat untilt = FromEuler({-mount->LocalEuler().x, 0, 0});
  gameObject->SetRotation(mount->Rotation() * untilt * barrel->LocalRotation());
}
