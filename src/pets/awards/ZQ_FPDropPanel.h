#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "pets/hud/GoldDrop.h"
#include "ui/framework/BasePanel.h"

// The layer on which coins burst and fly. It steps them every 50 ms, and once a frame at most.
class ZQ_FPDropPanel : public BasePanel {
 public:
  static inline Ref<ZQ_FPDropPanel> m_instance;

  std::vector<std::shared_ptr<FishPet::ZQ_PropBase>> m_lisPropBases;
  int64_t m_iLastTime = 0;  // of the last step; 0 before the first

  // To the money counter, unless it is given another aim.
  void AddProp(Vec3 vAppearPos, int iPropId, int iPropNum);
  void AddProp(Vec3 vAppearPos, int iPropId, int iPropNum, Vec3 vAimPos);

 private:
  void Update() override;
  FishPet::ZQ_PropBase& NewDrop();
};
