#pragma once

#include "ui/framework/BasePanel.h"

// The launches of warheads from the seats' guns, shown over the sea.
class ZQ_SupportBulletPanel : public BasePanel {
 public:
  bool mStart = false;

  void Start() override;

  // It is placed and its sound has begun, but it isn't shown yet. Empty for a prop that has none.
  Ref<GameObject> GetShowEff(int propId, int cPos);
  void HideEff(int propId, int cPos, Ref<GameObject> go);

  // Of a launch in a room whose seats stand in a row.
  static Vec3 GetPos(int cPos);
  static bool IsBottom(int cPos);
};
