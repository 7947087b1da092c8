#pragma once

#include "room/fish/ZQ_FishBase.h"

// The goblin on his bomb. He lights it when he is killed, and it takes all around him along.
class ZQ_ForestGlobinBomb : public ZQ_FishBase {
 public:
  Ref<GameObject> m_boomEff;
  Ref<GameObject> m_body;
  int m_iRadius = 3000;  // pixels of a screen that is 1200 wide
  // Steps
  int DEAD_ANI_TIME = 40;     // until the killer's banner
  int TRIGGER_EFF_TIME = 40;  // from then on until the blast
  int BOMB_EFF_TIME = 20;     // and until its end

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void DeadUpdate() override;
  void Explosion();
};
