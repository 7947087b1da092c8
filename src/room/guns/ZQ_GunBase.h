#pragma once

#include <array>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "data/rules/Guns.h"
#include "engine/core/OrderedMap.h"
#include "engine/scene/GameObject.h"
#include "room/net/RoomModels.h"

class ClipPlayer;
class IFishLock;
class IInputControl;
class SkeletonPlayer;
class StateAnimator;
class ZQ_SpriteAnim;
struct LogicShotInfo;
struct WeaponFuncBombRes;
namespace PokerUtil {
class AutoDisappear;
}

// The gun of one seat: its barrel and base, its statuses, the pointer that aims it, and the step that turns a shot into
// a record for the shot container. Angles are degrees about the vertical, and times 50 ms steps.
class ZQ_GunBase : public Component, public RoomModels {
 public:
  enum GunStatus : int { ENTER, NORMAL, CHANGE_GUN, ATTACK, SPLIT, DESTROY };

  // What `CheckAttack` answers besides a `FireVerdict`.
  static constexpr int kDisabledByStatus = 10;
  static constexpr int kTooManyShots = 11;
  static constexpr int kMainGun = 1;

  // Of a gun that is a jointed figure.
  struct GunInfo {
    bool m_bIsAttPlay = false;
    int64_t m_lastPlayShot = 0;  // milliseconds
    Ref<SkeletonPlayer> m_skeleton_main;
    Ref<GameObject> m_gunInfo_main;
    Ref<GameObject> m_gunInfo_clone;
    std::string m_attackName;
    std::string m_idleName;
    std::string m_skeletonTransPath;
  };

  static inline const std::string ENTER_FINALY = "enterFinaly";
  static inline int m_iEnterTime = 0;
  static inline int m_iChangeGunTime = 4;
  static inline int m_iAttackTime = 0;  // the first barrel's clip sets it for all

  // Whose it is
  std::shared_ptr<IInputControl> m_inputControl;
  int m_iVirtualPos = kMainGun;  // 0 and 2 are the sides of a split gun
  bool m_bSelf = false;
  int m_iPos = 0;
  int m_iDisplayPos = 0;

  // Its objects
  Ref<GameObject> m_parentObj;
  Ref<GameObject> m_poolOjb;
  Ref<GameObject> m_selfGunContain;
  std::string m_gunBaseBodyKey;
  Ref<GameObject> m_gunBody;  // the barrel
  Ref<GameObject> m_gunBaseBody;
  Ref<GameObject> m_gunInfo;
  Ref<GameObject> fire;  // the muzzle
  Ref<GameObject> fire2;
  Vec3 m_gunPos{0};  // the origin of every aim angle
  Vec3 m_gunBaseOffset{0, -5, 0};
  int m_iLastGunType = 0;  // of the barrel that shows
  Ref<GameObject> m_aim;   // the lock marker
  Ref<GameObject> m_pressBtn;
  Ref<GameObject> SelectPanel;

  // Statuses
  GunStatus m_status = ENTER;
  int m_iCurEnterTime = 0;
  int m_iCurChangeGunTime = 0;
  int m_iCurAttackTime = 0;
  OrderedMap<int, Ref<GameObject>> m_dicStatus;  // the server's statuses, each with its effect if it has one
  Ref<GameObject> waitToDestroy;                 // the bursting shield

  // Animations
  Ref<ClipPlayer> m_pAniInfo;
  Ref<ClipPlayer> m_pAniInfo1;  // these two in place of the first, when `m_bUseNewGun`
  Ref<ClipPlayer> m_pAniInfo2;
  bool m_bUseNewGun = false;
  Ref<StateAnimator> m_pSpecialGunAni;
  bool canPlayFireAni = true;
  Ref<StateAnimator> m_pAnimator;  // of the 3D gun
  bool m_bIf3dGunAttack = false;
  bool m_b3DGunInAuotFire = false;
  std::array<int64_t, 4> m_arrLast3DGunShot{};  // milliseconds, by seat; 0 while it doesn't attack
  std::map<int, GunInfo> m_gunsDic;             // by gun id

  // Muzzle effects; "KB" is the violent one
  Ref<GameObject> m_fireEff;
  Ref<GameObject> m_fireEffKB;
  Ref<GameObject> m_gunInfoSkillEff;
  Ref<ZQ_SpriteAnim> m_fireEffAnim;
  std::array<Ref<GameObject>, 2> m_gunfire;  // normal, violent
  Ref<PokerUtil::AutoDisappear> m_autofireDisappear;
  Ref<PokerUtil::AutoDisappear> m_autofireKBDisappear;
  std::vector<Ref<GameObject>> myShotEff;  // pooled ones, oldest first

  // Firing
  bool m_bDown = false;  // manual fire is held
  bool m_bPauseFire = false;
  bool m_bDisableClick = false;
  bool m_bFirstNoMoney = true;
  int m_iWaitShotTime = 0;
  Ref<IFishLock> fishLockHandler;

  ZQ_GunBase();

  static int EnergyRoomGunId() { return rules::kPowerRoomGun; }
  // For scripts: the own player, whichever seat the gun stands on.
  Ref<ZQ_GamePlayerNode> player() const { return playerNode(); }
  GunStatus CurGunStatus() const { return m_status; }
  void CurGunStatus(GunStatus status) { m_status = status; }
  Ref<GameObject> changeGunBody() const { return m_gunBody; }
  void changeGunBody(Ref<GameObject> body) { m_gunBody = body; }
  float m_aimRocketAngle() const;
  bool Is3DGun() const { return m_iLastGunType == EnergyRoomGunId(); }
  const OrderedMap<int, Ref<GameObject>>& GetGunStatus() const { return m_dicStatus; }
  void SetFishLockHandler(Ref<IFishLock> handler) { fishLockHandler = handler; }
  Ref<IFishLock> GetFishLockHandler() const { return fishLockHandler; }

  // Life
  virtual void SetAssetGunPool(Ref<GameObject> pool);
  virtual void Init(int iBetValue, bool bSelf, int iPos, int iDisplayPos, GameObject& parentObj);
  void GunInit();
  virtual void Destroy();
  virtual void UpdateGun();
  void UpdateChangeGunStatus();
  virtual void ChangeBet();
  virtual void Hide();  // until the next `Init`
  virtual void Show();
  void ShowGun();

  // Barrel and base
  void InitGunRes();
  virtual void InitGunExtraRes();
  virtual void InitAniComponent();
  void AppointExtraView();
  virtual void DestroyGunRes();
  virtual void ReInitGunBody(bool bRocketShot);
  void ReInitGunBase();
  std::string GetGunPath(int iGunId) const;
  std::string GetGunBaseKey();
  virtual void DesplaySeatPos(int iDisplayPos);
  virtual void ChangeSeat(int iDisplayPos);

  // Aiming
  bool IsNeedChangeRotation() const;  // it hangs from the top of the screen
  virtual int GetLimitAngle(int angle);
  void ChangeAimAngle(Vec3 screenPoint);
  void ReRotation();
  virtual void GunRotation(bool bLeft, int iDegrees) {}
  virtual void UpdateAim();
  Vec3 GetFirePoint() const;
  void GetGunFirePointInfo(float& fAngle, Vec3& position) const;

  // Asking for a shot. Points are on the screen.
  virtual bool JudgeAutoAttack() { return false; }
  virtual bool JudgeCancelAttack();  // whether manual fire goes on
  virtual void JudgeAttack();
  void ManClick(Vec3 point);
  virtual int CheckAttack();  // 0 allows the shot; it shows its refusals itself, but for too many shots
  virtual void AttackWitoutClick(Vec3 target);
  virtual void NewerGuideFire(Vec3 target);
  virtual void FireSendMsg(Vec3 point, bool bAuto, bool bDirectly) {}
  virtual void SetPauseFire(bool bPause) {}
  virtual void CancelAutoFire();
  void CancelArtificalFire();  // whatever is held
  bool HoldsPress() const { return m_bDown || pressWaits_; }
  void RestartPress(bool held);  // it fires as soon as the gun can take it

  // Firing the table's last shot
  virtual void Fire(bool bSpe, int iVirtualPos);
  void AddShotInfoToGameContain(const LogicShotInfo& shot, float angle);
  void UseWeaponsSkill(const WeaponFuncBombRes& bombRes);
  Ref<GameObject> getFreeFireEff();
  void HideGunFire();

  // The server's statuses
  virtual void AddStatus(int iStatus);
  virtual void RemoveStatus(int iStatus, int isTimeOut);
  bool IsInViolent() const;
  bool IsInFenShen() const;
  bool IsInLocked() const;
  void DestroyShieldShotStatus();

  // Animations
  virtual void PlayGunActionTake();
  virtual void PlayShotFireAnim() {}
  virtual void PlaySpareEff(int iSpareNum) {}
  void CanPlayNextFireAni();
  void PlayRocketGunAction(int iActionIndex);
  void DelayLaunchRocket();
  void CheckSelf3dGunWhenChangeStatus(int iStatus, bool bAdd);
  void Begin3dGunAttack(bool bForce);
  void Cancel3dGunAttack();
  bool IsOther3DGunInAttack() const;
  void JudgeCancelOther3DGunAttack();
  void PlayOxGunAttSkeleton();
  void CancelAttSkeleton();
  void CancelOxGunAttSkeleton();
  void JudgeCancelOtherSkeletonGunAtt();
  virtual void Auto3DGunFire(bool bOn);
  virtual void SelfMoneyBroken();

 protected:
  static constexpr const char* kRecoilClip = "eff_pao_1";
  static constexpr const char* kNewRecoilClip = "eff_gunfire_001";

  static int StepsOf(float seconds);
  // The local player's time between two shots, in milliseconds.
  int FireInterval();
  // Toward where the gun camera sees that point; nothing when the ray misses.
  std::optional<float> AimAngleTo(Vec3 screenPoint) const;
  // The nearest angle that faces the fish.
  float LimitedAim(float angle) const;
  float BarrelAngle() const;
  void TurnTo(float angle);
  // Where the main camera shows a point of the world.
  static Vec3 ScreenPointOf(Vec3 world);
  bool IsAtShotLimit() const;
  void StopAttackAnimations();
  // What is moved to move the barrel.
  GameObject& BarrelMount() const;
  // Null unless the gun is a jointed figure.
  GunInfo* CurrentGunInfo();

 private:
  void Update() override;

  std::optional<int> EquippedGun() const;
  void TakeBarrel(GameObject& parent);
  void ReturnBarrel(const std::string& key);
  void TakeBase();
  void ReturnToPool(const std::string& key, Ref<GameObject>& object);
  void BindBarrel();
  void BindSkillGlow();
  GameObject& TiltedPart();
  void MirrorBaseOnTopRow();
  void UpdateAttackStatus();
  void ShowRocketParts(bool shown);

  bool TakesPress(bool waited);
  bool MustPressWaitOn() const;
  bool FiresByItself() const;
  void TryPressAgain() { pressWaits_ = true; }
  void ShowRefusal(int verdict);
  void WaitForBullets();
  void LowerTheBet();
  void GoBroke();
  void ExplainMatchRefusal();
  void DropBombAim();

  float AngleOfShot(LogicShotInfo& shot);
  void ShowShot();
  void ShowMuzzleFire();
  void ShowPooledMuzzleFire();
  void ReturnOldestFireEff();
  std::string FireEffKey() const;
  Routine FireStorm(WeaponFuncBombRes bombRes);
  Vec3 StormLaunchPoint(const ZQ_GamePlayerNode& shooter) const;

  Ref<GameObject> MakeStatusEffect(int status);
  void BurstShield(GameObject& shield);
  void ShowOneStatusEffect();
  void StartAttackAnimations(bool force);
  void EnableRecoil(bool enabled);
  bool HasStoppedFiring(int64_t lastShotMs);

  bool pressWaits_ = false;  // until the gun can take it, or the button is released
};

// Nothing in the room uses it; scripts may.
class ZQ_GunBaseNew : public Component {
 public:
  enum GunStatus : int { ENTER, NORMAL, CHANGE_GUN, ATTACK, SPLIT, DESTROY };
};
