#pragma once

#include "engine/scene/GameObject.h"
#include "pets/protocol/PetRecords.h"

class AlphaTween;
class BoxCollider;
class PositionTween;
class ScaleTween;
class UILabel;
class UISprite;

// One prop that a pet has dropped. It waits, sinks, lies until it is touched or its time is up, and flies to its
// counter; only there does the player model get it. Times are passes of `Refresh`, which come every 10 ms.
class HarvestItem {
 public:
  enum State : int { kIdle, kWaiting, kSinking, kLying, kFlying };

  Ref<GameObject> m_obj;
  Ref<GameObject> m_posObj;  // the part that moves; its z runs along the panel's x
  Ref<UISprite> harvest_spr;
  Ref<UILabel> harvest_lab;
  Ref<PositionTween> m_sprPosTween;
  Ref<ScaleTween> m_sprScaleTween;
  Ref<PositionTween> m_labPosTween;
  Ref<AlphaTween> m_labAlphaTween;
  Ref<GameObject> m_effPaoFly;
  FishPetPropInfoDef m_propInfo;
  int m_iState = kIdle;
  int m_iDelayDropTime = 0;  // counts the passes of the present state, up or down
  int m_iDropPosY = 0;       // where it comes to lie

  void Init(GameObject& obj);
  // It appears at `vShowPos` from the pet.
  void SetPropInfo(const FishPetPropInfoDef& propInfo, Vec3 vPetPos, Vec3 vShowPos, int iState);
  Ref<GameObject> GetColliderObj() const;
  // Whether that was its own picture.
  bool OnHover(GameObject& go);
  void Refresh();
  void FlyAway();
  void OnArrive();

 private:
  void BeginSinking();
  void Sink();
  void ShowCount();

  Ref<BoxCollider> touchArea_;  // off while a touch does nothing, so that what lies behind can be pressed
};
