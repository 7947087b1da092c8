#pragma once

#include <array>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/scene/Routine.h"
#include "room/fish/IFishEntity.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/schedule/FishGeneralInfo.h"

class ZQ_FishAnimManage;
class ZQ_GameGlobalParam;
class ZQ_GamePlayerNode;
struct LogicFishDeadInfo;
enum FishSpeStatus : int;

using FishList = std::vector<Ref<IFishEntity>>;

// The fish of a room. It makes them from the driver's records, steps them, and keeps those that have finished for the
// next fish of their type. Every search gives its matches in the order of `m_lisFishs`.
class ZQ_FishContain : public Object {
 public:
  struct FishInfo {
    int m_iFishType = 0;
    int m_iMainId = 0;
    int m_iSubId = 0;

    bool operator==(const FishInfo&) const = default;
  };

  static constexpr float kLastAnswerAfter = 40;  // seconds that the answer to a blast may take

  static inline const std::string MAKE_UP_FISH_GOLD = "makeUpFishGold";
  static inline const std::string SPE_FISH_COMING = "speFishComing";
  static inline Ref<ZQ_FishContain> m_instance;
  static inline Ref<ZQ_FishAnimManage> m_animManage;

  FishList m_lisFishs;                        // the topmost first; in 3D rooms the oldest
  std::map<int, FishList> m_dicIdleFishBase;  // by type
  FishList m_lisFishShouldOut;                // live fish that hurry off the screen
  Ref<GameObject> m_fishContainObj;
  std::vector<Ref<GameObject>> m_lisFishContains;  // its layers
  bool m_bIsPauseUpdate = false;
  bool m_bShieldFish = false;  // only the types of the next list are made
  std::vector<int> m_listUnShieldFishType;
  bool m_bNeedStopFishCreate = false;  // whoever drags the fish clears it after the show
  Ref<GameObject> m_fishEffContainObj;
  std::map<int, Quat> defaultRotationDict;
  FishList m_listWaitDropFishInfo;
  std::array<int, 6> _newFish{1604, 1594, 1596, 1595, 1587, 1586};  // the types that are components
  std::vector<FishInfo> deadFish;                                   // kills that came before their fish
  std::map<std::pair<int, int>, int> betsToCome;  // of rising fish that aren't there yet, by main and sub id
  std::map<int, std::shared_ptr<SpecialFishInfo>> mSpecialFishInfoDict;  // by main id
  std::map<int, std::shared_ptr<PerformFishInfo>> mPerformFishInfoDict;  // by main id
  std::string fishCreateStr;
  Ref<ZQ_GameGlobalParam> globalParam;

  ZQ_FishContain();
  void Init();
  void PreInitResource();
  void AdjustPosition();
  void Dispose();

  void Update();
  void FastUpdate();
  bool FishUpdateIsPause() const;

  // Creation
  void PrepareCreateFish();
  // Gives the record back to the driver.
  void CreateLocalFish(std::shared_ptr<FishGeneralInfo> record);
  // A new fish that isn't set up yet. The scene owns one that is a component, and this container any other.
  Ref<IFishEntity> GetFishClass(int fishType);
  static bool IsOldShowFish(int fishType);
  bool IsShieldFish(int fishType) const;
  static bool TestHideFish(const FishGeneralInfo& record, const std::vector<int>& types, bool bShowMode);
  static void CheckNeedShowFishComingPanel(const FishGeneralInfo& record);
  Quat GetDefaultRotationOfFishType(int fishType) const;
  // The first for a type stays.
  void SetDefaultRotationOfFishType(int fishType, Quat rotation);

  // Kills and mass exits
  void FishDead(int iMainID, int iSubID, int iFishType, int iExtraMoney, bool bDoubleMatchScore, int iDeadDelay);
  void TollGateEnd();
  void ClearAllFish();
  void ForceClearAllFish();
  void OutAllFish();
  void OnSpecialBossCome();
  void DragAllFishToPos(Vec3 targetPos, const FishList& exceptFish);

  // Searches
  Ref<IFishEntity> FindFish(int iMainId, int iSubId) const;
  Ref<IFishEntity> GetFish(int mainID, int subID) const;
  FishList GetFishByType(int iFishType) const;
  FishList GetAllFishByType(int fishType) const;
  Ref<IFishEntity> GetFishByTypeOne(int iFishType) const;
  // Any type will do when it is below 1.
  Ref<IFishEntity> GetFishByMainIDAndType(int iMainID, int iFishType) const;
  FishList GetFishInScreenPointCircle(Vec3 screenPoint) const;
  FishList GetAwardFishInScreenNoBoss() const;
  static bool bDontSelectFish(int iFishType);

  // What the server says of single fish
  void AddSpeStatus(int iMainID, int iSubID, FishSpeStatus status);
  void RemoveSpeStatus(int iMainID, int iSubID, FishSpeStatus status);
  void AddFishDrop(int iMainID, int iSubID, const LogicFishExtraDropInfo& dropInfo);
  void OnFlySnakeStep(int curStep, int Param);
  void OnForestMedusaElectric(uint32_t fishMainId);

  // Kills that have a show, by main id. The notice of one is kept for its show: for a performance until that has paid,
  // for any other until the show takes it.
  void HandleKillSpecialFishDetailhNoticeData(const KillSpecialFishDetailhNoticeDef& notice);
  std::shared_ptr<SpecialFishInfo> PopSpecialFishInfo(int mainId);
  std::shared_ptr<PerformFishInfo> GetPerformFishInfo(int mainId) const;
  void RemovePerformFishInfo(int mainId);
  // At the end of its show. It stays known for as long as the answer to its last blast may be under way.
  void ForgetPerformance(int mainId);
  // A performance pays in bursts if it has been split into them, or if it is worth what it kills. Each blast that the
  // server reports takes the next one.
  void SplitPerformance(int mainId, const std::vector<int>& multiples, int bet);
  bool PaysInBursts(int mainId) const;
  int64_t TakeBurst(int mainId);
  // What a performance pays at its end: the gold of its notice or, where that names none, of the fish it has killed.
  int64_t PrizeOf(int mainId) const;
  // Who gets the gold of a show: the killer, or nobody once he has left, as somebody else may have his seat by then. Of
  // a kill without a notice, whoever sits there.
  Ref<ZQ_GamePlayerNode> KillerOf(int mainId, int seat) const;
  // Whether that fish was killed before it was made here, which is told once. The hit result raised its killer's
  // counter then, so the message that closes the killer's show must not raise it again.
  bool TakeAbsentKill(int mainId) { return absentKills_.erase(mainId) > 0; }
  // The victims of some fish have no gold of their own, since the show of their killer pays the whole win.
  static bool PaysForItsVictims(int fishType);
  bool IsPaidByItsKillersShow(const LogicFishDeadInfo& kill) const;
  // True of what a special fish still kills when its own killer has left that seat.
  bool IsKilledForNobody(const LogicFishDeadInfo& kill, int seat) const;
  // Of a performance: the gold of its steps up to `index`, and that of its present step.
  int GetNowSpecialFishGold(int iMainID, int index) const;
  int GetSpecialFishGold(int iMainID) const;
  void AddWaitDropFishInfo(IFishEntity& fish);
  void HandleSpecialFishShowEnd(int fishType, int mainId);

 private:
  using Maker = void (ZQ_FishContain::*)(FishGeneralInfo&);

  static std::optional<FishGeneralInfo> TakeQueuedRecord();
  void CreateQueuedFish();
  // False when nothing has come of it, nor will.
  bool CreateWhenDue(FishGeneralInfo& record, Maker make);
  static void Announce(const FishGeneralInfo& record);
  void Create(FishGeneralInfo& record);
  bool MayEnter(const FishGeneralInfo& record) const;
  void AddFishBase(FishGeneralInfo& record);
  void AddLocalFishBase(FishGeneralInfo& record);
  void Launch(const FishGeneralInfo& record, bool local);
  Ref<IFishEntity> TakeIdleOrNew(int fishType);
  std::shared_ptr<IFishEntity> MakeByFamily(int fishType) const;
  bool IsComponentFish(int fishType) const;
  GameObject& LayerFor(int fishType) const;
  static int GetFishOldLayer(int fishType);
  static int FishLayerCompKeySelect(IFishEntity& fish);
  void SortByLayer();
  bool IsAnnouncedByRoom(int fishType) const;
  void PreloadRobot();

  void StepLeavingFish();
  void StepLiveFish(bool fast);
  void Recycle(Ref<IFishEntity> fish, int fishType);
  void SettleAbsentKill(const FishInfo& kill, int iExtraMoney) const;
  void HandleSpeBossLeave();
  void StopDragging(const IFishEntity& fish);
  static bool CountsAsAwardFish(const IFishEntity& fish, int fishType);
  static void TellIfItHasAShow(int fishType, bool appears);

  void FilePerformance(const KillSpecialFishDetailhNoticeDef& notice);
  void FileSpecialKill(const KillSpecialFishDetailhNoticeDef& notice);

  std::vector<std::shared_ptr<IFishEntity>> owned_;
  std::map<const IFishEntity*, RoutineHandle> drags_;
  std::map<int, Ref<ZQ_GamePlayerNode>> killers_;  // by main id; the ids come again in later tollgates
  std::set<int> absentKills_;                      // main ids
};
