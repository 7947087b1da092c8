#pragma once

#include "room/skills/support/ZQ_SupportBase.h"

// A warhead on its way to one chosen fish. It tests nothing: when its time of flight is over, an own one reports that
// fish, and the server decides. Its moments are those of `RoomNowMs`.
class ZQ_SupportBullet : public ZQ_SupportBase {
 public:
  enum BulletStatus : int { READY_THROW, THROW, EXPLOSION, COLLISIONED };

  BulletStatus mineStatus = READY_THROW;
  int64_t m_throwTime = 0;
  int64_t m_explosionTime = 0;
  int m_throwLastTime = 1000;  // the flight of a prop that has no time of its own
  int m_explosionLastTime = 4000;
  int m_iAimFishType = 0;  // these three are 0 for another seat's
  int m_iAimFishMainID = 0;
  int m_iAimFishSubID = 0;
  Ref<GameObject> m_mineEffect;  // at the target, from the throw on

  void SetSupportInfo(const SupportGeneralInfo& supportGeneralInfo, GameObject& parent) override;
  bool CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) override;
  void SetBodyLayer(int layer) override;
  void Update() override;
  int GetThrowLastTime() const;
  void PlayCenterMusic();
  void PlayAddMusic();
  void DestoryRes();

 private:
  std::string AttackKey() const;
  void ScheduleSounds();
  void ReportHit() const;
};
