#pragma once

#include "room/fish/ZQ_FishBase.h"

// Blows up at the end of its death clip. Its killer's client names the fish in reach, and the server kills them.
class ZQ_AllScreenBomb : public ZQ_FishBase {
 public:
  int m_iRadius = 1000;          // pixels of a screen that is 1200 wide
  int m_iExplosionEffTime = 50;  // steps from the blast to its end
  Ref<GameObject> m_explsionObj;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void DeadUpdate() override;
  void Destory() override;
  void Explosion();

 private:
  void ShowBlast();
};
