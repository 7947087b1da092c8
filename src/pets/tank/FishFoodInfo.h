#pragma once

#include "engine/scene/GameObject.h"

class PositionTween;
namespace PokerUtil {
class AutoDisappear;
}

// One pellet. It sinks until a pet eats it, or until it is out of reach and flies back to the food button.
class FishFoodInfo {
 public:
  Ref<GameObject> m_obj;
  Ref<PositionTween> m_posTween;
  Ref<PokerUtil::AutoDisappear> m_autoDisappear;  // hides it at the end of its flight back
  int m_iIndex = 0;
  int m_iFoodId = 0;
  bool bReturn = false;
  // Where it drifts to while it sinks.
  float m_fTargetX = 0;
  float m_fTargetZ = 0;
  float m_fRotateSpeed = 0;  // degrees a step

  void Init(GameObject& obj, int iFoodId);
  void SetFoodInfo(int index, Vec3 showPos);
  // One step of sinking. False when that sends it back.
  bool OnDrop();
  void FlyAway();
  void Destroy() { m_obj->SetActive(false); }  // it is kept for another feeding

  Vec3 GetCurPos() const { return m_obj->LocalPosition(); }
  Ref<GameObject> GetFoodObj() const { return m_obj; }
};
