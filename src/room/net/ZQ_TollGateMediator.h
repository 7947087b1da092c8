/*
 * Declares the link between the server's messages and a room's shoal. The two message overrides
 * pick a private handler by type, and most of these take one decoded record. The public methods
 * beside them can be called directly, without a message. All of them work on the objects made in
 * the constructor and end with Dispose.
 */
#pragma once

#include "net/IGameLogic.h"
#include "room/net/RoomModels.h"

class ZQ_FishContain;
class ZQ_FishTollGate;
class ZQ_GameContain;
class ZQ_SupportContain;
struct FishGeneralInfo;
struct LogicFishDeadInfo;
struct SelectSeatReq;
struct SpeFishCreateNoticeDef;
struct UdpFishExtraDropPropNoticeDef;
struct UdpHeartBeatNoticeDef;
struct UdpShotNetReqDef;
struct UdpTollGateNoticeDef;
enum class FishSource;

// Owns a room's fish, its schedule and its support weapons, and makes them follow the server: it starts the schedule,
// catches up, changes tollgates, and kills the fish that are reported dead.
class ZQ_TollGateMediator : public Object, public IGameLogicMediator, public RoomModels {
 public:
  // This and the next two are created in the constructor and released by Dispose; after that they
  // are null.
  std::shared_ptr<ZQ_FishContain> m_fishContain;
  std::shared_ptr<ZQ_FishTollGate> m_fishTollGate;
  std::shared_ptr<ZQ_SupportContain> m_supportContain;
  // Fetched from the main camera and not created here, so it is not disposed of here either.
  Ref<ZQ_GameContain> m_gameContain;

  ZQ_TollGateMediator();

  // Starts the beginner guide's room.
  void AddNewer();

  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void Dispose() override;

  void HandleCameraMove(int status);
  void HandleCameraMoveMachine(int status);
  void HandleFireLordComing(int status);

  // For scripts.
  void HandleSpecialSceneStatus(int curStatus);
  void HandleNewNumbFishEff(const UdpShotNetReqDef& req, const std::vector<LogicFishDeadInfo>& dead);

 private:
  // The schedule's pointer doubles as the sign of life: it is set in the constructor and cleared
  // in Dispose, so no separate flag has to be kept in step.
  bool IsDisposed() const { return !m_fishTollGate; }
  void QueueFish(const FishGeneralInfo& fish, FishSource source);
  bool FishAreLeaving();
  void StartSchedule();
  void GoToTollGateOfTable();
  void FaceOwnSeat();
  // The delay is counted in steps, not in seconds.
  void KillDeadFish(int delay);
  void ReadyChangeTollGate();
  void EndTollGate();

  void HandleHeartBeat(const UdpHeartBeatNoticeDef& beat);
  void HandleTollGate(const UdpTollGateNoticeDef& notice);
  void HandleSpeFishCreate(const SpeFishCreateNoticeDef& notice);
  void HandleExtraDrop(const UdpFishExtraDropPropNoticeDef& notice);
  void HandleBombKills(const UdpShotNetReqDef& result);
  void HandleFlySnakeStep(int step, int parameter);
  void HandleSelectSeat(const SelectSeatReq& reply);

  // Belongs to the timer that calls EndTollGate. A notice that starts a tollgate at once cancels
  // it, because it would otherwise end the new one.
  int tollGateEndTimer_ = 0;
};
