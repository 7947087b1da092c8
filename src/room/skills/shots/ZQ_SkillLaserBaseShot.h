#pragma once

#include <array>

#include "engine/scene/GameObject.h"
#include "room/fish/hits/ZQ_IBump.h"
#include "room/net/RoomModels.h"

class LineRenderer;
struct ShotGeneralInfo;

// A flash where the beam enters a fish.
struct LaserNet {
  int iShowTime = 0;  // logic steps
  Ref<GameObject> netObj;
};

// The laser beam of one seat, which follows its gun for as long as laser shots come. It reports nothing: the shots take
// its outline and do that. The own beam makes the fish flash that it crosses.
class ZQ_SkillLaserBaseShot : public Object, public RoomModels {
 public:
  enum Status : int { kSetUp, kShown, kFading, kHidden };
  static constexpr int MAX_SHOW_TIME = 20;  // logic steps that the own beam outlasts its last shot

  Status m_iStatus = kSetUp;
  int m_iShowTime = 0;
  int m_iPos = -1;
  bool m_bSelf = false;
  Ref<GameObject> m_shotObj;
  Ref<GameObject> m_netObj;  // the template of the flashes
  float m_lineWidth = 0;
  std::vector<Ref<GameObject>> m_lisCollsion3dPoint;
  CollisionOutline m_lisCollisionPoint;
  std::array<Ref<LineRenderer>, 2> m_shotLine;
  std::array<CollisionPoint, 2> m_centerCollisionPoint;  // the ends of its centre line; the second is at the muzzle
  std::vector<LaserNet> m_listNet;
  std::vector<LaserNet> m_listNetIdle;

  void Init(const ShotGeneralInfo& shotGeneral, GameObject& parentObj);
  void OnShot(const ShotGeneralInfo& shotGeneral);
  void ShowLaser();

  void UpdateShot();
  void ComputeCollisionPoint();
  void CheckShowTime();
  void CheckPos();
  void Disappear();
  void UpdateDisappear();

  // Empty while it fades or is hidden.
  const CollisionOutline& GetCollision() const;
  void CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs);
  void AddNet(const CollisionOutline& fishPoint);

 private:
  void Place(float angle, Vec3 position);
  void SetWidth(float width);
  bool HasCentreLine() const;
  void TellTableOfEnd();
  std::optional<Vec2> EntryInto(const CollisionOutline& fish) const;
  LaserNet TakeFlash();
  void AgeFlashes(int steps);
};
