#pragma once

#include <array>
#include <string>
#include <vector>

#include "engine/scene/GameObject.h"
#include "room/fish/hits/ZQ_IBump.h"
#include "room/shots/GeneralInfos.h"

class Camera;
class IFishEntity;
class TrailRenderer;
class ZQ_GamePlayerNode;
class ZQ_GameTableItem;
struct FishEntityData;

// One bullet. It flies straight and bounces off the screen's edges, or steers at a locked fish; where it ends, it
// queues a net. Only own bullets test the fish's outlines: the others explode on the server's word.
class ZQ_ShotBase : public Object, public ZQ_IBump, public ZQ_IBumped {
 public:
  using ShotClassType = ZQ_GameGlobalParam::ShotClassType;
  enum ShotStatus : int { NORMAL, SOON_DESTROY, DESTROY };

  static constexpr float coefficient = 0.68f;  // of every move
  static inline const std::array<std::string, 10> s_collsionStrs{"Collsion0", "Collsion1", "Collsion2", "Collsion3",
                                                                 "Collsion4", "Collsion5", "Collsion6", "Collsion7",
                                                                 "Collsion8", "Collsion9"};

  // What stays when it is used again
  bool m_bInit = false;
  ShotClassType m_iShotClassType = ZQ_GameGlobalParam::SHOT_NORMAL;
  int m_iShotType = 0;
  int m_iGunID = 0;
  int m_iShotLevel = 1;
  int m_destroyTime = 1;           // steps from its explosion to its end
  bool m_bChangeRotation = false;  // the view is turned round
  std::string m_key;
  Ref<GameObject> m_shotObj;
  Ref<GameObject> m_shotHead;  // where its net opens
  std::vector<Ref<TrailRenderer>> m_trails;
  std::vector<Ref<GameObject>> m_lisCollsion3dPoint;
  Ref<Camera> m_fishCamera;
  Ref<Camera> m_gunCamera;
  Ref<ZQ_GameGlobalParam> globalParam;
  Ref<ZQ_GameTableItem> tableItem;
  Ref<ZQ_GamePlayerNode> myPlay;

  // One flight
  ShotStatus m_iShotStatus = NORMAL;
  int m_iShotID = 0;
  int m_iPos = 0;
  int m_iVirtualPos = -1;
  bool m_bSelf = false;
  Ref<ZQ_GamePlayerNode> playerNode;  // the shooter
  uint32_t m_iBetValue = 0;
  float m_fCurSpeed = 0;
  float m_fSelfAngle = 0;
  bool m_bIsLeftDir = false;  // these two on the screen
  bool m_bIsUpDir = false;
  CollisionOutline m_lisCollisionPoint;
  int m_curDestroyTime = 0;
  int m_insuranceTime = 0;  // steps until it ends by itself

  // Steering
  bool m_bLockShot = false;
  bool m_bHitFish = false;  // it has reached its aim
  bool m_bDestoryInServer = false;
  Ref<IFishEntity> lockedFishBase;
  int m_iInitFishMainId = 0;
  int m_iInitFishSubId = 0;
  Vec3 m_aimPos{};  // these two on the screen
  Vec3 m_selfPos{};

  virtual void SetShotInfo(const ShotGeneralInfo& shotGeneral, GameObject& parentObj, ShotClassType shotClassType);
  virtual void InitShotRes(GameObject& parentObj);
  virtual void InitShotDirction();
  virtual std::string GetAssetKey() const;

  void UpdateShot();                 // a logic step
  void UpdateShot(float deltaTime);  // a frame
  virtual void Move(float deltaTime);
  virtual void ComputeCollisionPoint();
  void HandleInsurance();

  bool CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) override;
  // Bounces it off the screen's edges.
  virtual void Antimissile();
  virtual bool JudgeOutBounds(const CollisionOutline& points) const;

  virtual void Explosion(Ref<IFishEntity> fishBase, int cutTime);
  virtual void SoonDestroy();
  virtual void Destroy();
  void MoveOutScreen();
  void ShowTrails(bool bShow);

  void FindLockedFish(int iMainId, int iSubId);
  bool CheckIsLockedFish(const IFishEntity& fish, int lockedMainID, int lockedSubID) const;

  const CollisionOutline& GetCollision() override { return m_lisCollisionPoint; }
  bool NeedRound() override { return true; }
  bool CanBeExplosion() override { return true; }
  ShotStatus GetShotStatus() const { return m_iShotStatus; }
  ShotClassType GetShotClassType() const { return m_iShotClassType; }
  int GetGunID() const { return m_iGunID; }
  int GetShotID() const { return m_iShotID; }
  int GetShotLevel() const { return m_iShotLevel; }
  int GetPlayPos() const { return m_iPos; }
  int64_t GetShotValue() const { return int64_t{m_iBetValue} * m_iShotLevel; }
  bool IsLockedShot() const { return m_bLockShot; }
  void SetShotDestroyedInServer(bool destroyed) { m_bDestoryInServer = destroyed; }

 protected:
  void KeepModels();
  // Its id, seat, status and lifetime.
  void BeginLife(const ShotGeneralInfo& record);
  // What the shooter has locked with this bullet's gun; all 0 for nothing.
  struct Lock {
    int mainId = 0;
    int subId = 0;
    int target = 0;  // which of its aim points
  };
  Lock ShootersLock() const;
  // Whether that is still the fish which the bullet set out for.
  bool KeepsFirstLock() const;
  void ShareLock(const ShotGeneralInfo& record);
  Ref<GameObject> AimOn(IFishEntity& fish) const;
  void ComeBackAtAim();
  void ProjectOutline();
  // The fish behind `bumped` if the two touch, else null.
  IFishEntity* TouchedFish(ZQ_IBumped& bumped) const;
  // An idle record, filled for a plain net of this bullet.
  std::shared_ptr<NetGeneralInfo> NewNet(Vec3 position) const;
  static void AddFish(NetGeneralInfo& net, const FishEntityData& fish);

 private:
  void SetUpOnce(const ShotGeneralInfo& record, GameObject& parent, ShotClassType shotClass);
  void Launch(const ShotGeneralInfo& record);
  void Refund(int shotId);
  void Turn(float heading);
  void FlyStraight(float seconds);
  void RenewTarget();
  void Steer(const GameObject& aim, float seconds);
  bool BounceSideways(int x);
  bool BounceUpOrDown(int y);
  void ShortenLife();
  Ref<IFishEntity> FindHit(const std::vector<ZQ_IBumped*>& bumpedObjs);
  Vec3 ExplosionPoint(Ref<IFishEntity> fish) const;
};
