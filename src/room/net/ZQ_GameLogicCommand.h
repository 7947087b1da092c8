#pragma once

#include <memory>

#include "net/session/BaseGameLogic.h"
#include "room/net/RoomModels.h"

class SimpleMsgDispatchCenter;
class ZQ_GameLuaMediator;
class ZQ_GameUdpGunCommand;
class ZQ_GameUdpTollGateCommand;
class ZQ_GunMediator;
class ZQ_MusicMediator;
class ZQ_TollGateMediator;
struct RadiusAskAccountInfoCommonRes;

// What the last account refresh of a script changed.
struct RechargeInfo {
  int iQuibPointDiff = 0;  // premium points before minus after
  int iAddGunNum = 0;
  int cPos = 0;
  bool bIsVipLeveUp = false;
  int iAddGem = 0;
  int iAddMoney = 0;
};

// The command of a room's main socket. It authenticates, takes the account's data, sits down, and then opens the
// table's fish socket with all its receivers.
class ZQ_GameLogicCommand : public BaseGameLogic, public RoomModels {
 public:
  // [gold gained, gems gained, new VIP level or 0, seat, activity, guns gained, points fell, points unchanged]
  static inline const std::string GET_ACCOUNT_RES = "getAccountRes";
  static inline const std::string ON_SIT_DOWN = "onSitDown";  // a script asks for a seat of the fast match

  bool m_bAuthenSucess = false;
  int64_t m_lastKeepTime = 0;       // these two in `RoomNowSeconds`
  int64_t m_SendAuthenReqTime = 0;  // since when the way to the seat waits for an answer; 0: it doesn't
  RechargeInfo rechargeInfo;

  // The fish socket's receivers, in the order in which they hear a message.
  std::shared_ptr<ZQ_GameUdpTollGateCommand> tollGateCommand;
  std::shared_ptr<ZQ_GameUdpGunCommand> gunCommand;
  std::shared_ptr<ZQ_TollGateMediator> tollGateMediator;
  std::shared_ptr<ZQ_GunMediator> gunMediator;
  std::shared_ptr<ZQ_MusicMediator> musicMediator;
  std::shared_ptr<ZQ_GameLuaMediator> gameLuaMediator;
  Ref<SimpleMsgDispatchCenter> childSimpleMsgCenter;

  static std::shared_ptr<ZQ_GameLogicCommand> GetInstance();
  static void ReleaseInstance();
  Ref<ZQ_MusicMediator> MusicMediator() const;

  // Makes the fish socket's receivers, once the room's assets are ready.
  void InitOtherCommand();
  // Starts the beginner guide's room, which has no server.
  void AddNewer();

  void HandleNetMsg(int bMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void UpdateFiftyMs() override;

  // For scripts, which have read the head themselves.
  void HandleAskAcountInfo(const RadiusAskAccountInfoCommonRes& msgRes, const Bytes& pMsg, int iOffset);
  void HandleAskAcountEquipmentInfo(const RadiusAskAccountInfoCommonRes& msgRes, const Bytes& pMsg, int iOffset);

  void SitDown();  // asks for a place at the chosen table, once the account's data is there

 private:
  void Authenticate();
  void OnSeated();
  void GiveUp(const std::string& text);
  void BuildFishCenter();
  void HandleFailure(const std::string& name, const Value& content);

  static std::shared_ptr<ZQ_GameLogicCommand>& g_ist;  // not destroyed at the program's end, like the centres' lists
};
