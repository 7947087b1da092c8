#pragma once

#include <array>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "data/tables/TbFishBaseConfig.h"
#include "engine/core/ListenerList.h"
#include "engine/core/Maths.h"
#include "net/records/room/LogicRecords.h"
#include "room/fish/FishLife.h"
#include "room/fish/IFishEntity.h"
#include "room/fish/IPerformDataHandler.h"
#include "room/fish/hits/ZQ_IBump.h"

class Camera;
class ClipPlayer;
class FishRenderer;
class ITrackUpdate;
class MeshFilter;
class Renderer;
class StateAnimator;
class ZQ_FishAnimManage;
class ZQ_FishTrack;
class ZQ_GameGlobalParam;
class ZQ_GamePlayerNode;
struct KillSpecialFishDetailhNoticeDef;
struct TrackUpdaterInitInfo;
struct ZQ_FishAnimInfo;
enum class TrackInterpolationType : int;

// The plain fish, and the base of most others (docs/fish.md). It keeps one body through all of its lives; each runs
// from `SetFishInfo` to `Destory`. Times are logic steps of 50 ms, and drops are placed on a centred canvas of 1200 x
// 720.
class ZQ_FishBase : public Object, public IFishEntity, public ZQ_IBumped, public IPerformDataHandler {
 public:
  using FishStatus = ::FishStatus;
  using FishLayer = TbFishBaseConfig::FishLayer;

  static inline const std::string SPE_FISH_DEAD = "speFishDead";
  static constexpr int HIT_TIME = 2;

  // By fish type
  static inline std::map<int, int> m_iTotalDeadTimes;  // entered by the first that dies, unless a subclass has before
  static inline std::map<int, int> m_iTotalHitTimes;
  static inline std::map<int, int> resMap;  // 1 once a body has been taken

  static inline std::vector<int> speFishWithoutBombScorePanel{1595};                 // their victims drop no gold
  static inline std::vector<int> smallFishs{21, 8, 10, 24, 48, 22, 12, 25, 63, 45};  // glide in shorter pieces
  static inline std::array<Vec3, 4> m_vecExtraDropPos{{{50, -100, 0}, {-100, 0, 0}, {-50, 100, 0}, {-50, -100, 0}}};

  Ref<ZQ_GamePlayerNode> myPlay;
  Ref<ZQ_GameTableItem> tableItem;
  Ref<ZQ_GameGlobalParam> globalParam;
  FishLife life;

  // Who it is
  int m_iFishType = -1;
  int m_iMainID = 0;
  int m_iSubID = 0;
  int m_iGold = 0;  // its score after tax
  int m_iLockGold = 0;
  bool bIsLocalFish = false;
  FishEntityData _entityData;

  // Its track
  int m_iTrackID = 0;
  int m_iExistFrames = 0;
  float m_fNormalUpdateCountNum = 0;  // how far along it is
  bool m_bCycle = false;
  std::shared_ptr<ZQ_FishTrack> m_trackFish;
  std::shared_ptr<ITrackUpdate> _trackUpdate;
  Vec3 mTrackOffset{0};
  bool mRotationWithModelAxis = false;
  bool mKeepRotationAngle = false;
  bool IsSpecialLayerFish = false;
  int depthOffset = 0;
  int DepthOffsetMin = 100;
  Vec3 DepthDir{0};

  // Or straight legs, which a subclass fills in and steps with `UpdateLocalTrack`
  std::vector<Vec3> arrStartPos{Vec3(0)};
  std::vector<Vec3> arrEndPos{Vec3(0)};
  std::vector<Vec3> arrRot{Vec3(0)};
  int m_iChangeCount = 0;  // legs taken so far
  Vec3 m_StartPos{0};
  Vec3 m_EndPos{0};
  Vec3 m_Rot{0};
  float m_fCutUpdate = 0;  // the frame at which this leg began
  float m_fSpeed = 0.02f;  // along x, in a step
  float m_fMoveAngle = 0;  // the slope: z for each unit of x
  float m_fMoveX = 0;
  float m_fMoveZ = 0;
  float m_fOneTrackFrame = 1000;  // frames that must be left for another leg

  // Its phases
  FishStatus m_fishStatus = NORMAL_FISH_STATUS;
  bool mHaveEnterAnim = false;  // "appear0" and "leave0"; a subclass sets these two before the set-up
  bool mHaveOutBoardAnim = false;
  int m_iAppearTimes = 0;
  int m_iCurAppearTime = 0;
  bool m_bSwim = false;
  int m_iCurHitTime = 0;
  int m_iLastHitTime = 0;  // since the last flash
  int m_iHitEffTime = 5;   // the least between two flashes
  int m_iRateHitMusicRand = 30;
  bool mIsFishPause = false;
  bool m_bFreeze = false;
  bool m_bFaceOut = false;
  int m_iFaceOutTime = 0;
  int mOutBoardDalay = 0;
  int mOutBoardFrameCounter = 0;
  Event<> m_eventFishStartLeave;  // emptied by every set-up

  // Its death
  bool m_havedead = false;
  bool m_bStoneDead = false;
  bool m_bMan = true;  // by a player's hit, so that it drops something
  bool m_bGoldFountain = false;
  int m_iDeadDelay = 0;
  int m_iCurDeadTime = 0;
  int m_iDeadPos = -1;  // the killer's seat, in this life
  int m_iLastPos = -1;  // the same, until the next death
  int64_t m_iLastBetValue = -1;
  int64_t m_iExtraMoney = 0;
  int m_iShotID = 0;
  bool m_bLastMatchShot = false;
  LogicFishDeadInfo m_deadInfo;
  std::vector<LogicFishExtraDropInfo> m_lisExtraDropInfo;

  // Its performance
  uint32_t m_iTotalBet = 0;
  int m_ShotBet = 0;
  int m_iPerformGold = 1200;
  int performBombCount = 3;
  std::vector<int> performPerTimeValues{300, 400, 500};

  // Its body
  bool _hasInitialized = false;
  bool m_bUseDefault = false;
  std::string m_key;
  Ref<GameObject> m_pFishBodyInfo;
  Ref<Renderer> m_fishRender;
  Ref<MeshFilter> m_mesh;
  Ref<IFishPrefabInfo> mPrefabInfo;
  Ref<::FishRenderer> FishRenderer;
  Ref<GameObject> m_effFish;
  Ref<GameObject> eff_jiansu;   // shown while it is slowed
  Ref<GameObject> eff_xuanyun;  // while it is dizzy; only a subclass or a script sets one
  Ref<GameObject> fishFreezenEff;
  Ref<GameObject> freezeObj;
  CollisionOutline m_lisCollisionPoint;
  CollisionOutline m_lisHeadCollisionPoint;
  std::vector<Ref<GameObject>> m_lisHeadCollsion3dPoint;

  // Its clips
  Ref<ClipPlayer> m_pAnimation;
  Ref<StateAnimator> m_pAnimator;
  Ref<ClipPlayer> m_pAnimationeff;
  Ref<ZQ_FishAnimInfo> m_pAnimationInfo;
  float m_fAniSpeed = 0.5f;
  int m_iGlobalUpdateInteral = -1;  // the last whole divisor of the speed; 0 after a fractional one
  std::string m_freezeBeforeAnimName;

  ZQ_FishBase();

  // Plain answers (ZQ_FishBase.cpp)
  uint32_t TotalBet() const override;
  void TotalBet(uint32_t bet) override;
  int ShotBet() const override;
  void ShotBet(int bet) override;
  bool IsLocalFish() const override;
  void IsLocalFish(bool local) override;
  int64_t LastBetValue() const override;
  void LastBetValue(int64_t bet) override;
  Ref<ZQ_GameTableItem> TableItem() const override;
  void TableItem(Ref<ZQ_GameTableItem> table) override;
  int DeadPos() const override;
  void DeadPos(int seat) override;
  FishStatus Status() const override;
  void Status(FishStatus status) override;
  FishRendererStates RendererState() const override;  // only stored
  void RendererState(FishRendererStates state) override;
  void BindFishGo(GameObject& body) override;
  Ref<GameObject> GetRootNode() const override;
  Ref<GameObject> GetPrefabNode() const override;
  Ref<IFishPrefabInfo> GetFishPrefabInfo() override;
  FishEntityData GetFishEntityData() const override;
  int64_t GetExtraMoney() const override;
  std::vector<LogicFishExtraDropInfo>& GetExtraDropList() override;  // always empty: it makes its drops itself
  void HandleDropByLocal(int64_t iExtraMoney, int iKillerMainID) override;
  FishStatus GetFishStatus() const;
  std::shared_ptr<ITrackUpdate> GetTrackUpdateItem() const;
  Ref<::FishRenderer> GetFishRenderer() const;
  float GetCurrentFrame() const;
  int GetLockScore() const;
  int GetHP() const;
  bool IsMagicLampFish() const;
  bool CheckIsLockedFish(int iMainId, int iSubId) const;
  bool CheckData(const std::string& fishType, const std::string& mainId, const std::string& subId) const;

  // The start and end of a life (ZQ_FishBase_Life.cpp)
  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void BasicSetting(const FishGeneralInfo& fishGeneralInfo);
  virtual void ChangeFishType();
  virtual void RevertFishType();
  void ResetModelTransform(GameObject& parentObj);
  void SetFishTrackFrame(const FishGeneralInfo& fishGeneralInfo);
  void SetEnterAndOutAnim();
  virtual void RegisterUpdateEvent();
  virtual void FadingIn();
  virtual void AddEventListener();
  virtual void RemoveEventListener();
  // Takes back whatever a refused `SetFishInfo` has done, and destroys the body: the next one starts anew.
  void UndoSetUp();
  // The one exit of every life. Its caller has set the status.
  virtual void Destory();
  // False while a show of its last life still needs it.
  virtual bool IsReusable() const;
  void KillEntity() override;

  // The body, which is prepared once (ZQ_FishBase_Body.cpp)
  static std::string GetFishPath(int iFishType);
  static Ref<GameObject> PreloadFishBody(int fishType);
  virtual std::string GetKey();
  virtual Ref<GameObject> GetFishBody();
  virtual bool GenerateFishModel();
  virtual void InitAutoFire();
  virtual bool SetAutoPosAsParent();
  void SetFishNode();
  virtual void InitCollsion3dPoint();
  void InitFishTrackUpdater();
  static TrackInterpolationType InterpolationOf(int fishType);
  Ref<GameObject> FindModelRotationTrans();
  virtual void InitFishRenderer();

  // Clips
  virtual void InitAnim();
  void ResetAnimSpeed();
  // Both divide the base speed by `iNum`. A fractional divisor is ignored while another is in force.
  virtual void ChangeSpeed(int iNum);
  virtual void ChangeSpeed(float iNum);
  virtual void FastAni(int speedRate);
  virtual void PauseAnim();
  virtual void ContinueAni();

  // Layers and depth (ZQ_FishBase_Layers.cpp). It swims on one layer, and may die on another.
  virtual FishLayer GetSwimLayer();
  FishLayer GetPerformLayer();
  virtual int GetSwimSceneLayer();
  int GetPerformSceneLayer();
  virtual void SetFishSceneLayer(int layer);
  virtual bool CheckSpecialLayer();
  // Counts it in or out on its layer's camera.
  virtual void CameraEvent(bool flag, bool isSwim);
  int GetFishOrderLayer() const;
  virtual void SetFishDepth(int depth);
  virtual Vec3 ApplyDepthOffset(Camera& camera, GameObject& fishTrans);

  // The step (ZQ_FishBase_Steps.cpp)
  void LogicUpdate() final;
  void HandleUpdate();
  virtual void EnterScreenUpdate();
  virtual void NormalUpdate();
  virtual void HitUpdate();
  virtual void SpasticityUpdate();
  virtual void DeadUpdate();
  virtual void FishOutBoardUpdate();
  virtual void IdleUpdate();
  virtual void FaceOutUpdate();
  virtual void HandlePauseUpdate();
  virtual bool GetIfNeedDeadScaleEff();
  // Only a swimming fish can be hit.
  virtual bool ChangeFishStatus(FishStatus changeStatus);
  // A fish that is dead or gone already doesn't start to leave.
  void SetFishStatus(FishStatus target);
  void SetFishIdleStatus();
  // Called at the end of its track; not when all fish are sent away.
  virtual void HandleOutBoard();
  // It leaves two seconds from now.
  virtual void HandleFaceOut();
  virtual void FadingOut();

  // Movement
  float GetSpeed() override;
  virtual void UpdateTransform();  // every frame
  virtual void SetFishTransform();
  virtual void GetIndexTrackPoint(int fNormalUpdateCountNum, float& fX, float& fY, float& fZ, float& fAngle);
  virtual void SetLocalTrackInfo(float fCutUpdate, float fSpeed);
  virtual void UpdateLocalTrack();

  // Hits and the server's statuses (ZQ_FishBase_Hits.cpp)
  virtual void ComputeCollisionPoint();
  const CollisionOutline& GetCollision() override;
  const CollisionOutline& GetHeadCollision() const;
  bool IfHasHeadTarget();
  bool NeedRound() override;
  bool CanBeLocked() override;
  bool CanBeExplosion() override;
  void Hit() override;
  virtual void HandleHit();
  virtual void HandleSpecialHit();
  virtual void Shoted();
  virtual void AddSpeStatus(FishSpeStatus status);
  virtual void RemoveSpeStatus(FishSpeStatus status);
  virtual bool IsCantJianSuFish();
  virtual void HandleAddIceStatus();
  virtual void HandleAddElectricStatus();
  virtual void HandleAddDefenseStatus();
  virtual void HandleAddDizziness();
  virtual void HandleAddFreezeStatus();
  virtual void HandleRemoveIceStatus();
  virtual void HandleRemoveElectricStatus();
  virtual void HandleRemoveDefenseStatus();
  virtual void HandleRemoveDizziness();
  virtual void HandleRemoveFreezeStatus();

  // Death and drops (ZQ_FishBase_Death.cpp)
  void InitPerformData(const KillSpecialFishDetailhNoticeDef& msg) override;
  void ShowStoneDead();
  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  virtual void RecordDeadInfo(bool bMan, int64_t iExtraMoney);
  virtual void HandleDead(bool bMan, int64_t iExtraMoney);
  virtual void PlayDeadAni();
  // When the death has run its time.
  virtual void HandleRealDead();
  virtual bool IfShowSpeFishZhunpan();
  void AddExtraDrop(const LogicFishExtraDropInfo& drop) override;
  virtual Vec3 GetDropPosition();  // in screen pixels
  virtual void HandleDrop(int64_t iExtraMoney);
  // For a fish that holds its drops back.
  virtual void LateHandleDrop();
  virtual int GetExtraDealyTime();

 protected:
  static ZQ_FishAnimManage& Animations();
  // The length of one of its clips at speed 1.
  int StepsOf(const std::string& clip);
  void ShowState(FishRendererStates state) const;
  // The body stays where it is.
  void StopFollowingTrack();
  // 0 until the first of its type has died.
  int DeathSteps() const;
  void DropBeforeLeaving();
  void ShrinkWhileDying();
  void FinishDeath();
  bool IsDeadOrLeaving() const;
  bool IsKilledByMe() const;
  // For an override of `SetFishInfo`: `if (…) return Refuse();`
  bool Refuse();
  Object* FishComponentAt(int index) override;

 private:
  int TypeOfModel() const;
  bool PrepareBody();
  void ForgetBody();
  TrackUpdaterInitInfo TrackSettings() const;
  void LeaveRoom();
  bool ShowsState(FishRendererStates state) const;
  void FadeAway();
  void PlayLeaveClip();
  bool IsTarget() const;
  void Flash(int steps);
  void PlaceFreezeEffect();
  void HideStatusEffects() const;
  Ref<GameObject> StoneNode() const;
  void ShowAnimatedNode(bool shown) const;
  void TurnToStone();
  void UndoStone();
  bool IsGoldShownByKiller() const;
  void DropItems(Vec3 at);

  FishRendererStates rendererState_{};
  Ref<GameObject> modelRotation_;
  bool inRoom_ = false;  // counted by its layer's camera
};
