#pragma once

#include <map>

#include "net/IGameLogic.h"
#include "room/net/RoomModels.h"

struct KillSpecialFishDetailhNoticeDef;
struct SyncRedisRes;
struct UdpNewShotReqDef;
namespace EventTypes {
struct S2C_PlayerLeave;
}

// The fish socket's command for all that the seats do: it writes shots, hits, bets, statuses and props into the models
// and keeps the seats' gold. The mediators hear each message after it, and show what it has written. Each feature takes
// its messages in a file of its own folder (RoomRoutes.h).
class ZQ_GameUdpGunCommand : public Object, public IGameLogicCommand, public RoomModels {
 public:
  // Raised here. A seat is the server's.
  static inline const std::string APPEAR_GUN_STATUS = "appearGunStatus";  // [seat, status, frames]
  static inline const std::string REMOVE_GUN_STATUS = "removeGunStatus";  // [seat, status], and 1 if the server ends it
  static inline const std::string ADD_AIRCRAFT = "addAircraft";           // the seat
  static inline const std::string REMOVE_AIRCRAFT = "removeAircraft";     // the seat
  static inline const std::string CHANGE_SEAT = "changeSeat";             // [seat, earlier display position, cost]
  static inline const std::string AWARD_FISH = "awardFish";
  static inline const std::string MATCH_SHOT = "matchPoint";          // [points, shots left, display position]
  static inline const std::string FREE_MATCH_SHOT = "freeMatchShot";  // the same

  // Accepted here.
  static inline const std::string ADVANCE_MYSELF_SHOT = "advanceMyselfShot";  // the `UdpNewShotReqDef` just sent
  static inline const std::string CHANGE_BET_SELF = "changeBetSelf";          // the bet
  static inline const std::string REFRESH_SELF_MATCH_SHOT = "refreshSlefMatchShot";
  static inline const std::string MAKE_UP_MONEY = "makeUpMoney";  // what each seat owes

  // Between others.
  static inline const std::string SET_PAUSE_FIRE = "setPauseFire";
  static inline const std::string CLEAR_SELF_SHOT = "clearSelfShot";
  static inline const std::string FAST_MATCH_SHOT = "fastMatchPoint";
  static inline const std::string PROP_MATCH_SHOT = "propMatchShot";
  static inline const std::string SYNCHRO_USER_INFO_RES = "synchro_userinfo_res";

  ZQ_GameUdpGunCommand();

  // After a shot or a hit result that it had to ignore, the table's last shot or last hit is that of seat -1.
  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void UpdateFiftyMs() override;

  void HandleByUnionMsg(const Bytes& pMsg);
  void HandleKillSpecialFish(const KillSpecialFishDetailhNoticeDef& notice);
  void HandleSyncRedisRes(const SyncRedisRes& reply);
  void HandleMakeUpMoney(const std::vector<int>& data);
  uint32_t GetDefaultGunBet(int roomMaxBet, int roomMinBet, int expectedShotNum);

  // For scripts.
  void HandleSeahorseLaserBaoFu(const ZQ_GamePlayerNode& player, int64_t iTotalGoldNum, int64_t iTotalExtraGoldNum);
  void HandleKillMysticalTraderNotice(const Bytes& pMsg);
  void UnlockBetSuggest();

  // For the handlers of the routes.
  bool firstShotConfirmed = false;  // spares every later shot the look into the preferences
  bool HasJustLeft(int userId) const;

 private:
  void BookOwnShot(const UdpNewShotReqDef& shot);
  void NoteLeaver(const EventTypes::S2C_PlayerLeave& leave);
  void CountDownGunStatuses(ZQ_GamePlayerNode& player);

  std::map<int, double> leftAt_;  // when whom has left, by user id
  // What ends in the present tick; kept for their room.
  std::vector<int> lisReadyRemoveStatus;
  std::vector<int> lisReadyRemoveSleepStatus;
};

// The fish socket's records are those of `net/records/room`.
struct ZQ_GameUdpMsgStruct {};
