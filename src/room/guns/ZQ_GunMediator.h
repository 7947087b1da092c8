#pragma once

#include <array>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Maths.h"
#include "net/IGameLogic.h"
#include "room/net/RoomModels.h"

class ZQ_GameContain;
class ZQ_GunContain;
class ZQ_NetContain;
class ZQ_PropContain;
class ZQ_ShotContain;
struct KickOutFishServerDef;
struct RealseFishReq;
struct SupportGeneralInfo;
struct UdpFreezeReqDef;
struct UdpNewShotReqDef;
struct UdpShotResDef;
struct UseEquipmentReq;
struct UsePropReq;

// Owns the containers of guns, bullets, nets and drops, and turns the fish socket's messages into calls on them. The
// commands have written each message into the models before it gets here.
class ZQ_GunMediator : public Object, public IGameLogicMediator, public RoomModels {
 public:
  using ThrowPoints = std::array<Vec3, 5>;

  static constexpr int DELAY_GENERAL_SUPPORT_TIME = 1;  // ticks
  static inline const std::string ATUO_FIRE = "autoFire";
  static inline const std::string NEWER_FIRE = "newerFire";
  static inline const std::string USE_SUPPORT_BULLET = "useSupportBullet";
  static inline const std::string USE_SUPPORT_NUCLEAR = "useSupportNuclear";
  static inline const std::string STOP_MOUSE_DOWN = "stop_mouse_down";
  static inline const std::string SHOT_DIZZ_BULLET = "shotDizzBullet";
  static inline const std::string PAUSE_SHOT = "pauseShot";
  static inline const std::string MONEY_BROKE = "moneyBroke";
  static inline const std::string CANCEL_3D_FIRE = "cancel3DFire";
  static inline const std::string MAKE_UP_MONEY = "makeUpMoney";

  bool m_bAutoFire = false;
  ThrowPoints m_throwPoints;        // where released fish appear
  ThrowPoints m_throwPoints_extra;  // in the lava room and the ruined palace
  Ref<ZQ_GameContain> m_gameContain;
  std::shared_ptr<ZQ_GunContain> m_gunContain;
  std::shared_ptr<ZQ_ShotContain> m_shotContain;
  std::shared_ptr<ZQ_NetContain> m_netContain;
  std::shared_ptr<ZQ_PropContain> m_propContain;
  // Support weapons that wait, and their ticks, side by side
  std::vector<std::shared_ptr<SupportGeneralInfo>> m_delaySupport;
  std::vector<int> m_delaySupportTime;
  int m_iDelayPveRemoteShot = -1;  // ticks until all bullets are cleared; only scripts set it

  ZQ_GunMediator();

  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& key) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& content) override;
  void UpdateFiftyMs() override;

  // The tutorial's gun.
  void AddNewer();
  // Counted from 1; outside the list, its nearest end.
  Vec3 GetTrowPoint(int index) const;
  void HandleUseSupportReq(const Bytes& pMsg);
  void HandleSpecialShotHitFish(const Bytes& pMsg);
  void HandlePetEnergyInfoNotice(const Bytes& pMsg);

 private:
  void FireLastShot();
  void FireOthersShot(int seat);
  void OnShot(const UdpShotResDef& shot);
  void OnRelayedShot(const UdpNewShotReqDef& shot);
  void OnFreezeShot(const UdpFreezeReqDef& shot);
  void OnGunChanged(const UseEquipmentReq& reply);
  void OnHit();
  void OnPropUsed(const UsePropReq& reply);
  void OnKickedOut(const KickOutFishServerDef& notice);
  void OnFishReleased(const RealseFishReq& reply);
  void AddGun(int seat);
  void RemoveGun(const Value& whose);
  void MoveGun(const Value& change);  // the seat, and more
  void ShowOwnBet();
  void AddGunStatus(int seat, int status);
  void RemoveGunStatus(const Value& ended);  // [seat, status], and perhaps whether the server ends it
  void Fire();
  void SetAutoFire(bool on);
  void ThrowNuke(int x, int z);
  void ThrowWarhead(int propId, int fishType, int mainId, int subId, int x, int z);
  void UseOwnSupport(const SupportGeneralInfo& support);
  void DelaySupport(const SupportGeneralInfo& support);
  void ReleaseDueSupport();
  void ClearShotsWhenDue();
};
