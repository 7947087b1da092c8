#pragma once

#include <vector>

#include "engine/scene/GameObject.h"

class UISprite;
class WidgetTween;

// The icon above one pet: it is hungry, ripe, or suffers from crowding.
class StatusInfo {
 public:
  static constexpr int kCrowded = 4;  // a status beyond those of `FishPetStatus`

  Ref<GameObject> m_obj;
  Ref<UISprite> status_spr;
  Ref<UISprite> buff_spr;
  int m_iPetSeqId = 0;
  std::vector<Ref<WidgetTween>> m_tweens;

  void Init(GameObject& obj, int iSeqId);
  // `position` is the pet's, in the world. A hidden icon follows it too.
  void SetStatus(Vec3 position, int status);
  void Hide() { m_obj->SetActive(false); }
  void Destroy() { m_obj->Destroy(); }
};
