#pragma once

#include <memory>
#include <vector>

#include "engine/core/Callback.h"
#include "models/room/RoomClock.h"
#include "net/records/room/FishRecords.h"
#include "room/schedule/ZQ_FishGroup.h"

struct LogicSpeFishCreateInfo;

// A fish that the server has announced, until it is created.
struct SpeCreateInfo {
  int iFishType = 0;  // 100 is a formation
  int iMainID = 0;
  int iCreateFrame = 0;
  int iTrackOrScript = 0;
  uint32_t iMultiFlag = 0;  // a formation's living members
  bool bCycle = false;
  int iCurDelayTime = 0;  // steps to wait
};

// The schedule of a table. The server and every client run it on the same data, and agree only on where they are in
// it; so it knows nothing of scenes, and hands each fish that falls due to `addFish`. A frame is a step of 50 ms.
class ZQ_FishTollGate : public Object {
 public:
  using generalType = FishSource;
  static constexpr int g_iMaxSwatchFishID = FishLineupUtil::g_iMaxSwatchFishID;
  static constexpr int g_iVardFishGroupID = 300'050;
  static constexpr const char* IN_MSG_STOP_TOLLGATEGLOBAL_STATUS = "IN_MSG_STOP_TOLLGATEGLOBAL_STATUS";

  Callback<void(const FishGeneralInfo&, FishSource)> addFish;
  Callback<bool()> fishAreLeaving;  // meanwhile only the frames are counted

  int m_iNowTollGateID = 0;
  int m_iNowTollGateFrameIndex = 0;
  int m_iNowTollGateMaxFrame = 0;  // it counts on beyond, until it is told of the next tollgate
  int m_iNowFishRandSwatchID = 0;
  int m_iNowFishFixedLineupID = 0;
  int m_iPauseFrameIndex = 0;
  bool m_bPauseTollgate = false;
  ZQ_FishRandSwatch m_fishRandSwatch;
  ZQ_FishLineup m_fishLineUp;
  std::vector<RestorionFishFrameInfoDef> m_vcRestorionFishFrame;
  std::vector<SpeCreateInfo> m_vcSpeCreateInfo;

  // The one of the room that the player is in. Taking it away empties it.
  static Ref<ZQ_FishTollGate> m_instance() { return instance_; }
  static void m_instance(Ref<ZQ_FishTollGate> runner);

  explicit ZQ_FishTollGate(int roomType = ScheduledRoomType());

  virtual void Reset();
  virtual void Update();
  virtual int GetNowTollGateFrameIndex() const;
  virtual void SetNowTollGateFrameIndex(int iNowTollGameFrameIndex);

  // Goes to that place, forgets what was about to appear, and brings back the listed fish of the swatch.
  void SetNowTollGateInfo(int iNowTollGateID, int iNowRandSwatchID, int iNowFishLineupID, int iNowFrameIndex,
                          const std::vector<int>& vcMainID = {}, const std::vector<int>& vcMultiFishFlag = {});
  // 0 pauses; anything else goes on from where it was paused.
  void HandleSpecialSceneStatus(int iCurStatus);

  void AddSpeFishCreateInfo(const LogicSpeFishCreateInfo& lgs);
  bool BHasSpeFish(int iFishType, int mainId) const;
  void CreateSpeFish(int iFishType, int iMainID, int iCreateFrame, int iTrackOrScript, uint32_t iMultiFlag,
                     bool bCycle);
  // Starts a formation that is `iFrameIndex` frames old already.
  std::shared_ptr<ZQ_FishGroup> CreatFishGroup(int iScriptID, int iTrackID, int iMainID, int iFrameIndex,
                                               int iMultiFishFlag, generalType type, bool bCycle);
  void JudgeIfNeedCreateLineupFish(bool& bInLineupFrame, std::vector<FishInLineupDef>& vcNeedCreateFish);
  void JudgeIfNeedCreatSwatchFish(bool bNeedCreate, std::vector<FishInSwatchDef>& vcNeedCreateFish);
  void ClearGroup();

  int GetNowTollGateID() const { return m_iNowTollGateID; }
  int GetNowTollGateRandSwatchID() const { return m_iNowFishRandSwatchID; }
  int GetNowTollGateFixedLineupID() const { return m_iNowFishFixedLineupID; }
  // In whole seconds.
  int GetTollGateLeftTime() const { return (m_iNowTollGateMaxFrame - m_iNowTollGateFrameIndex) / kRoomStepsASecond; }
  int GetTollGateNowTime() const { return m_iNowTollGateFrameIndex / kRoomStepsASecond; }

 private:
  void CreateAnnouncedFish();
  void CreateScheduledFish();
  void CreateSwatchEntry(const FishInSwatchDef& entry, int age, int multiFlag, generalType type);
  void AdvanceGroups();

  static inline Ref<ZQ_FishTollGate> instance_;

  int roomType_;
  std::vector<std::shared_ptr<ZQ_FishGroup>> m_vcFishGroup;
  std::vector<std::shared_ptr<ZQ_FishGroup>> m_vcFreeFishGroup;
  std::vector<FishInLineupDef> m_vcCreateLineupFish;
  std::vector<FishInSwatchDef> m_vcTempCrateFishInfo;
};
