#pragma once

#include "engine/scene/GameObject.h"

// The drops of the lobby and the aquarium. The room has its own of the same names.
namespace Drops {

// A reward on its way to a counter or a button. Its layer steps it every 50 ms, and sets it up again once it has
// finished.
class ZQ_PropBase : public Object {
 public:
  enum PROP_STATUS : int {
    PROP_NORMAL,
    PROP_WAIT_CLICK,
    PROP_MOVE_TARGET,
    DESTROY,
    DELAY_ADD,  // not shown yet
    PROP_OTHER_WAIT,
    SOON_DESTROY,  // fading
  };

  int m_iPropId = 0;
  int64_t m_iPropNum = 0;
  Ref<GameObject> m_parent;
  Ref<GameObject> m_dropPropObj;
  Vec3 m_vAppearPos{0};  // these two under the parent
  Vec3 m_vAimPos{0};
  PROP_STATUS m_iDropPropStatus = PROP_NORMAL;
  int m_propFlayType = 0;  // the kind under which its layer keeps it for the next flight

  // The first form flies to the kind's own place.
  virtual void SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent);
  virtual void SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent, Vec3 aimPos);
  virtual void Destroy();
  virtual void Update() {}
  virtual void AddWaitClickTime(int) {}
  Ref<GameObject> GetBody() const { return m_dropPropObj; }

 protected:
  // A place in the layer's units, whatever its scale.
  void AimAt(Vec2 place);
};

}  // namespace Drops
