#pragma once

#include <map>

#include "net/IGameLogic.h"
#include "room/net/RoomModels.h"

struct BuyPropReq;
struct ChangeBetReq;
struct ChangePetBetReqDef;
struct ContinueShotNoticeDef;
struct EnergyPropExchangeRes;
struct EquipGunBaseRes;
struct FishExtraPlayNotice;
struct FishExtraPlayRes;
struct FishRiseSyncNotice;
struct GunStatusAppearNoticeDef;
struct GunStatusDisappearNoticeDef;
struct HBRStatusEndBroadcast;
struct KillSpecialFishBroadCast;
struct KillSpecialFishDetailhNoticeDef;
struct LottChooseReq;
struct MatchSignUp;
struct MermaidGameBeginNotice;
struct MermaidGameEndBroadcast;
struct MermaidGameOpenNotice;
struct MermaidGameResultNotice;
struct MyselfExtraRes;
struct NewerTaskAskResDef;
struct NewerTaskCompResDef;
struct NewerTaskUpdateNoticeDef;
struct NextUnlockBetRes;
struct PetEnergyCrgeResDef;
struct PetEnergyInfoNoticeDef;
struct PlayerExtraInfoNoticeDef;
struct RealseFishReq;
struct RefiningFurnaceNotice;
struct ReliefRes;
struct RobotFishNoticeDef;
struct SelectSeatReq;
struct SpecialGunPowerNotice;
struct SyncGunBetRes;
struct SyncPropRes;
struct SyncRedisRes;
struct UdpFreeMatchExtraInfoDef;
struct UdpFreeMatchSignUpDef;
struct UdpFreezeReqDef;
struct UdpNewShotReqDef;
struct UdpShotFailNoticeDef;
struct UdpShotResDef;
struct UseEquipmentReq;
struct UseSkillNoticeDef;
struct VirtualNet;
struct WeaponFuncBombRes;
struct WeaponFuncEnergyNotice;
struct WeaponFuncFlagRes;
namespace EventTypes {
struct S2C_PlayerLeave;
}

// The fish socket's command for all that the seats do: it writes shots, hits, bets, statuses and props into the models
// and keeps the seats' gold. The mediators hear each message after it, and show what it has written.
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

 private:
  void HandleLoginRes(const Bytes& reply);

  // Shots
  void BookOwnShot(const UdpNewShotReqDef& shot);
  void ChargeOwnShot(int bet, int charge);
  void ConfirmShot(ZQ_GamePlayerNode& shooter, int gun, int charge);
  void HandleNewShot(const UdpNewShotReqDef& shot);
  void HandleShotRes(const UdpShotResDef& shot);
  void HandleShotFail(const UdpShotFailNoticeDef& refusal);
  void AdoptServerGold(int64_t gold);
  void RefundShot(const UdpShotFailNoticeDef& refusal);
  void HandleFreezeShot(const UdpFreezeReqDef& shot);
  void HandleVirtualNet(const VirtualNet& net);
  void HandleContinuedShot(const ContinueShotNoticeDef& notice);

  // Seats, bets and equipment
  void NoteLeaver(const EventTypes::S2C_PlayerLeave& leave);
  void HandlePlayerExtraInfo(const PlayerExtraInfoNoticeDef& info);
  ZQ_GamePlayerNode& Occupy(int seat, int userId);
  void HandleMyselfExtra(const MyselfExtraRes& info);
  void HandleUnlockBet(const NextUnlockBetRes& unlock);
  void FollowOwnUnlock(const NextUnlockBetRes& unlock);
  void HandleChangeBet(const ChangeBetReq& reply);
  void HandleChangeGun(const UseEquipmentReq& reply);
  void HandleSelectSeat(const SelectSeatReq& reply);
  void HandleEquipmentNotice(const Bytes& message);
  void SitDown(ZQ_GamePlayerNode& player);
  int ChooseStartingBet();

  // Gun statuses, skills and energy
  void HandleGunStatusAppear(const GunStatusAppearNoticeDef& notice);
  void HandleGunStatusDisappear(const GunStatusDisappearNoticeDef& notice);
  void EndGunStatus(ZQ_GamePlayerNode& player, int status);
  void CountDownGunStatuses(ZQ_GamePlayerNode& player);
  void HandleUseSkill(const UseSkillNoticeDef& notice);
  void HandleSpecialGunPower(const SpecialGunPowerNotice& notice);
  void HandlePetEnergy(const PetEnergyInfoNoticeDef& notice);
  void TakePetEnergy(const PetEnergyInfoNoticeDef& notice, int seat);
  void HandleChangePetBet(const ChangePetBetReqDef& reply);
  void HandlePetEnergyCharge(const PetEnergyCrgeResDef& reply);

  // Props, matches and bosses
  void HandleLottChoose(const LottChooseReq& reply);
  void HandleMatchSignUp(const MatchSignUp& reply);
  void HandleRelief(const ReliefRes& relief);
  void HandleFreeMatchInfo(const UdpFreeMatchExtraInfoDef& info);
  void HandleFreeMatchSignUp(const UdpFreeMatchSignUpDef& reply);
  void HandleReleaseFish(const RealseFishReq& reply);
  void HandleBuyProp(const BuyPropReq& reply);
  void HandleRefiningFurnace(const RefiningFurnaceNotice& notice);
  void HandleRobotFish(const RobotFishNoticeDef& notice);

  // The sub-types of the union message
  void HandleExtraPlayNotice(const FishExtraPlayNotice& notice);
  void HandleExtraPlayRes(const FishExtraPlayRes& reply);
  void HandleMermaidOpen(const MermaidGameOpenNotice& notice);
  void HandleMermaidResult(const MermaidGameResultNotice& result);
  void HandleMermaidBegin(const MermaidGameBeginNotice& notice);
  void HandleMermaidEnd(const MermaidGameEndBroadcast& notice);
  void HandleEquipGunBase(const EquipGunBaseRes& reply);
  void HandleSyncGunBet(const SyncGunBetRes& reply);
  void HandleEnergyExchange(const EnergyPropExchangeRes& reply);
  void HandleSyncProp(const SyncPropRes& reply);
  void HandleNewerTask(const NewerTaskAskResDef& task);
  void HandleNewerTaskComplete(const NewerTaskCompResDef& reply);
  void HandleNewerTaskUpdate(const NewerTaskUpdateNoticeDef& notice);
  void HandleWeaponFuncEnergy(const WeaponFuncEnergyNotice& notice);
  void HandleWeaponFuncBomb(const WeaponFuncBombRes& reply);
  void HandleWeaponFuncFlag(const WeaponFuncFlagRes& reply);
  void HandleFishRise(const FishRiseSyncNotice& notice);
  void HandleKillBroadcast(const KillSpecialFishBroadCast& broadcast);
  void HandleHBRStatusEnd(const HBRStatusEndBroadcast& broadcast);

  std::map<int, double> leftAt_;     // when whom has left, by user id
  bool firstShotConfirmed_ = false;  // spares every later shot the look into the preferences
  // What ends in the present tick; kept for their room.
  std::vector<int> lisReadyRemoveStatus;
  std::vector<int> lisReadyRemoveSleepStatus;
};

// The fish socket's records are those of `net/records/room`.
struct ZQ_GameUdpMsgStruct {};
