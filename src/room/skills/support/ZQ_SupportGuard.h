#pragma once

#include "room/skills/support/ZQ_SupportBase.h"

class ParticleSystem;

// The lamp that flies from a seat's gun to where its fish is released, and bursts there. It is only a show.
class ZQ_SupportGuard : public ZQ_SupportBase {
 public:
  Ref<GameObject> m_bombEff;
  Ref<ParticleSystem> particleSystem;  // its trail
  std::string resPath = "shendeng_prop3D_prefab";

  ZQ_SupportGuard() = default;
  explicit ZQ_SupportGuard(int propId);

  void SetSupportInfo(const SupportGeneralInfo& supportGeneralInfo, GameObject& parent) override;
  void Update() override;

 private:
  // Nothing, after logging why, when the thrower has no gun to start from.
  std::optional<int> DisplayPosOfThrower() const;
  void Fly(int displayPos);
  void Burst();
  void End();
};
