#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/ListenerList.h"
#include "engine/scene/GameObject.h"
#include "room/RingQueue.h"

class Camera;
class GameObjectPool;
class IFishEntity;
class ZQ_CollisionOperator;
class ZQ_FishContain;
class ZQ_FishTollGate;
class ZQ_GunBase;
class ZQ_GunContain;
class ZQ_NetContain;
class ZQ_PropContain;
class ZQ_ShotContain;
class ZQ_SingleBomb;
class ZQ_SingleGold;
class ZQ_SupportContain;
struct FishGeneralInfo;
struct NetGeneralInfo;
struct PropGeneralInfo;
struct ShotGeneralInfo;
struct SupportGeneralInfo;
enum class FishSource;
enum class SingleBombType;
enum class SingleGoldType;

// The driver of a room: it advances the containers in steps of 50 ms, as the server counts them, and keeps
// the pools that they share. The mediators own the containers.
class ZQ_GameContain : public Component {
 public:
  static inline Vec3 s_vecOutScreen{100'000};  // where hidden things are parked

  Ref<Camera> m_gunCamera;
  Ref<Camera> m_uiCamera;
  Ref<Camera> m_fishCamera;
  Ref<Camera> m_mainCamera;
  bool m_IsNeedFastUpdate = true;  // whether leaving fish are hurried

  Ref<ZQ_FishContain> m_fishContain;
  Ref<ZQ_GunContain> m_gunContain;
  Ref<ZQ_ShotContain> m_shotContain;
  Ref<ZQ_NetContain> m_netContain;
  Ref<ZQ_FishTollGate> m_fishTollGate;
  Ref<ZQ_PropContain> m_propContain;
  Ref<ZQ_SupportContain> m_supportContain;
  std::shared_ptr<ZQ_CollisionOperator> m_collisionOperator;

  int64_t m_iLastTime = 0;  // when the last step was due, on the scale of `RoomNowMs`
  bool m_bStart = false;
  Event<> OnUpdate;  // every frame, after the step if one was due

  static Ref<ZQ_GameContain> Instance() { return m_instance; }
  static void SetInstance(Ref<ZQ_GameContain> driver) { m_instance = driver; }
  // The one on the main camera, which is added and made the instance when there is none.
  static ZQ_GameContain& OfMainCamera();

  void InitFishSystem(Ref<ZQ_FishContain> fishContain, Ref<ZQ_FishTollGate> fishTollGate,
                      Ref<ZQ_SupportContain> supportContain);
  void InitGunSystem(Ref<ZQ_GunContain> gunContain, Ref<ZQ_ShotContain> shotContain, Ref<ZQ_NetContain> netContain,
                     Ref<ZQ_PropContain> propContain);

  // False until all seven containers are there. It and `SkipFrame` count the next step from now.
  bool GameStart();
  void SkipFrame(int iSkipFrame);
  void Next();

  const std::vector<Ref<IFishEntity>>& GetFishs() const;
  // Empty for a number that is no seat.
  Ref<ZQ_GunBase> GetGun(int iPos) const;
  // The seat's own gun, also while a split gun stands in for it.
  Ref<ZQ_GunBase> GetMainGun(int iPos) const;
  void GetGunFirePointInfo(int iPos, float& fAngle, Vec3& position) const;
  void printFish() const;

  // Creation records. Take an idle one, which comes reset, fill it and add it; the container gets it in its next step
  // (null when none waits) and returns it.
  std::shared_ptr<FishGeneralInfo> GetIdleFishGeneral();
  void AddFishGeneral(std::shared_ptr<FishGeneralInfo> info, FishSource generalType);
  std::shared_ptr<FishGeneralInfo> GetFishGeneral();
  void ReturnFishGeneral(std::shared_ptr<FishGeneralInfo> info);
  void ClearFishGeneral();

  std::shared_ptr<ShotGeneralInfo> GetIdleShotGeneral();
  void AddShotGeneral(std::shared_ptr<ShotGeneralInfo> info);
  std::shared_ptr<ShotGeneralInfo> GetShotGeneral();
  void ReturnShotGeneral(std::shared_ptr<ShotGeneralInfo> info);
  void ClearShotGeneral();

  std::shared_ptr<NetGeneralInfo> GetIdleNetGeneral();
  void AddNetGeneral(std::shared_ptr<NetGeneralInfo> info);
  std::shared_ptr<NetGeneralInfo> GetNetGeneral();
  void ReturnNetGeneral(std::shared_ptr<NetGeneralInfo> info);
  void ClearNetGeneral();

  std::shared_ptr<PropGeneralInfo> GetIdlePropGeneral();
  void AddPropGeneralInfo(std::shared_ptr<PropGeneralInfo> info);
  std::shared_ptr<PropGeneralInfo> GetPropGeneralInfo();
  void ReturnPropGeneral(std::shared_ptr<PropGeneralInfo> info);
  // A drop that flies from there to the own seat.
  void AddReward(int propId, int propNum, float x, float y, float z);

  void AddSupportGeneralInfo(std::shared_ptr<SupportGeneralInfo> info);
  std::shared_ptr<SupportGeneralInfo> GetSupportGeneralInfo();
  void ClearSupportGeneralInfo();

  // A returned object as it was left, else a new one; empty when there is no such template.
  Ref<GameObject> GetGameObject(const std::string& key);
  Ref<GameObject> GetGameObject(const std::string& key, const std::string& backup);
  void ReturnGameObject(const std::string& key, Ref<GameObject> object, bool bActive = false);
  std::shared_ptr<ZQ_SingleGold> GetSingleGold(SingleGoldType type);
  void ReturnSingleGold(std::shared_ptr<ZQ_SingleGold> gold);
  std::shared_ptr<ZQ_SingleBomb> GetSingleBomb(SingleBombType type);
  void ReturnSingleBomb(std::shared_ptr<ZQ_SingleBomb> bomb);
  void ClearObjectPool();
  Ref<::GameObjectPool> GameObjectPool() const { return objectPool_; }

  void Awake() override;
  void OnDestroy() override;

 private:
  template <class T>
  using Queue = RingQueue<std::shared_ptr<T>>;

  void Update() override;
  bool HasAllContainers() const;

  static inline Ref<ZQ_GameContain> m_instance;

  Ref<::GameObjectPool> objectPool_;
  std::map<std::string, RingQueue<Ref<GameObject>>> m_dicGOPool;
  std::map<SingleGoldType, Queue<ZQ_SingleGold>> m_dicSingleGoldPool;
  std::map<SingleBombType, Queue<ZQ_SingleBomb>> m_dicSingleBombPool;
  Queue<FishGeneralInfo> m_queFishGenerals;
  Queue<FishGeneralInfo> m_queIdleFishGenerals;
  Queue<ShotGeneralInfo> m_queShotGenerals;
  Queue<ShotGeneralInfo> m_queIdleShotGenerals;
  Queue<NetGeneralInfo> m_queNetGenerals;
  Queue<NetGeneralInfo> m_queIdleNetGenerals;
  Queue<PropGeneralInfo> m_quePropGenerals;
  Queue<PropGeneralInfo> m_queIdlePropGenerals;
  Queue<SupportGeneralInfo> m_queSupportGenerals;
};
