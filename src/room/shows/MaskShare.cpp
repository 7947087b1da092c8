/*
 * Counts, on the object that carries a mask, how many shares are held in it, and enables the mask
 * while there is at least one.
 */
#include "room/shows/MaskShare.h"

#include "engine/scene/Scene.h"
#include "ui/effects/AddScreenMask.h"

namespace {

class MaskShares : public Component {
 public:
  int taken = 0;
};

void ChangeShares(AddScreenMask& mask, int change) {
  int& taken = mask.gameObject->GetOrAdd<MaskShares>()->taken;
  taken += change;
  mask.SetEnabled(taken > 0);
}

}  // namespace

Ref<AddScreenMask> MaskShare::OfSea() {
  const Ref<GameObject> camera = Scene::Find("FishMainCamera");
  return camera ? camera->Get<AddScreenMask>() : nullptr;
}

void MaskShare::Take(Ref<AddScreenMask> mask) {
  // Whoever takes twice without giving back would otherwise leave a share behind, and the mask
  // would stay on.
  GiveBack();
  mask_ = mask;
  if (mask_) ChangeShares(*mask_, 1);
}

void MaskShare::GiveBack() {
  if (const Ref<AddScreenMask> mask = std::exchange(mask_, nullptr)) ChangeShares(*mask, -1);
}
