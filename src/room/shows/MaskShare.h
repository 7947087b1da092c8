#pragma once

#include "engine/core/Object.h"

class AddScreenMask;

// One show's share in the mask that darkens a camera's picture. The mask stays for as long as any show has a share in
// it.
class MaskShare {
 public:
  // The mask of the camera that films the sea, if there is one.
  static Ref<AddScreenMask> OfSea();

  void Take(Ref<AddScreenMask> mask);
  void GiveBack();
  bool IsTaken() const { return mask_ != nullptr; }

 private:
  Ref<AddScreenMask> mask_;
};
