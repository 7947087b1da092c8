/*
 * Builds and sends the requests that a seat makes of the game server, from bets, guns and skills
 * to purchases and syncs. Most pass through the two Send helpers, which fill in the message type
 * and, where needed, the seat; two go out over the socket named by m_strKey instead. Several
 * requests set a flag such as m_bAlreadyChangeBetReq or m_bSpendingRedGem, which holds back
 * further ones of the kind until it is cleared, so whoever takes the answer must reset it.
 */
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/profiles/ZQ_ShopProfiles.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "engine/host/Preferences.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/DispatcherUtil.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/LotteryRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "net/session/GDUtil.h"
#include "room/guns/ZQ_GunMediator.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/net/ZQ_GameUdpGunCommand.h"

namespace {

using enum ZQ_SkillProfiles::ActiveSkill;
using global_data::IsOneOf;
using Seat = ZQ_GamePlayerNode;
using Type = ZQ_GameUdpMsgType;

constexpr int kUnion = ZQ_GameMsgType::UDP_ZQ_UNION_MSG;  // its records know their sub-types

// These two keep only the low bits: 300 becomes 44 as a byte, and 40000 becomes -25536 as a short.
// Their return types also let the values stand in braces, where a plain int would be refused as
// narrowing.
uint8_t Byte(int value) { return value; }
int16_t Short(int value) { return value; }

// The record is taken by value, so writing the type doesn't touch the caller's copy.
template <class Record>
void Send(int type, Record record) {
  record.cMsgType = type;
  room::Send(type, record);
}

template <class Record>
void SendFromSeat(const Seat& seat, int type, Record record) {
  record.cPos = seat.m_iTableNumExtra;
  Send(type, record);
}

void RememberFirstPropUse(int userId) {
  // The key holds the user's id, so each account on the device has its own first time.
  const std::string key = fmt::format("FirstUseProp_{}", userId);
  if (Preferences::HasKey(key)) return;
  Preferences::SetInt(key, 1);
  Preferences::Save();
}

bool IsUntouched(const ZQ_GamePlayerNode& seat) {
  // Every condition must hold; a single shot, a raised bet or any change of gold is enough to
  // fail.
  return seat.GetRealGold() == ZQ_GlobalData::m_iNewerCurMoney && seat.m_iCurExpLevel == 1 &&
         seat.m_iCurExpValue == 0 && seat.m_iCurMaxBetValue() == 1 && seat.iTotalShotNum == 0 &&
         seat.iTotalErrorNum == 0;
}

// These two tell whether they have sent the request.
bool SendPowerBet(const Seat& seat, int bet) {
  if (GDUtil::GameTableItem()->m_iSpecialSceneStatus > 0) return false;
  // Power rooms send the bet's index, not its value, and the seat shares one byte with a result.
  Send(Type::UDP_CHANGE_PET_BET_REQ,
       ChangePetBetReqDef{.cPosAndErr = ChangePetBetReqDef::PackSeatAndResult(seat.m_iTableNumExtra),
                          .cChangeBet = Byte(seat.GetPetBetIndex(bet))});
  return true;
}

bool SendGoldBet(const Seat& seat, int bet) {
  const int limit = ZQ_RoomProfiles::GetMaxGunBet(ZQ_GlobalData::m_serverRoomType);
  // A limit of 0 or less means none. With a limit of 1000 and a wish for 2000, a seat at 500 sends
  // 1000, while a seat already at 1000 gets the tip and sends nothing.
  if (limit > 0 && bet > limit) {
    if (seat.m_iCurBetValue >= limit) {
      ShowRoomTip("您的炮倍已经切换到该房间最大限制");
      return false;
    }
    bet = limit;
  }
  SendFromSeat(seat, Type::UDP_CHANGE_BET_REQ, ChangeBetReq{.cBetValue = static_cast<uint32_t>(bet)});
  return true;
}

}  // namespace

void ZQ_GamePlayerNode::UseSkillReq(int iSkillType, int iSkillExtra) {
  REPLACEABLE(this, iSkillType, iSkillExtra);
  if (m_bAlreadyUseSkillReq) return;
  SendFromSeat(*this, Type::UDP_USE_SKILL_REQ,
               UseSkillReqDef{.cSkillId = Byte(iSkillType), .cSkillExtra = Byte(iSkillExtra)});
  // Set only after sending, and tested at the top, so one skill request is under way at a time.
  m_bAlreadyUseSkillReq = true;
  // The flags are raised with the request and don't wait for the server's answer.
  if (IsOneOf(iSkillType, {SKILL_TWO_SHOT, SKILL_THREE_SHOT, SKILL_FREE_TWO_SHOT})) m_iAvatarFlag = 1;
  if (IsOneOf(iSkillType, {SKILL_VIOLENT_ONE, SKILL_VIOLENT_TWO, SKILL_FREE_VIOLENT_ONE})) m_iViolentFlag = 1;
}

void ZQ_GamePlayerNode::UseWeaponsFuncReq(int iWeaponFuncID) {
  REPLACEABLE(this, iWeaponFuncID);
  SendFromSeat(*this, kUnion, WeaponFuncBombReq{.cWeaponFuncID = Byte(iWeaponFuncID)});
}

void ZQ_GamePlayerNode::UsePropReq(int iPropId, int num) {
  REPLACEABLE(this, iPropId, num);
  const uint16_t prop = iPropId;
  // The gourd releases a fish and has a request of its own, which carries no number.
  if (iPropId == ZQ_PropManage::m_sc_iGourdID) {
    Send(Type::UDP_REALSE_FISH_REQ, RealseFishReq{.cPos = room::OwnSeat(), .usUseID = prop});
  } else {
    // The scope operator is needed because inside the class the plain name means this method, not
    // the record.
    Send(Type::UDP_USE_PROP_REQ,
         ::UsePropReq{
             .cPosResult = ::UsePropReq::PackSeatAndResult(room::OwnSeat()), .iPropID = prop, .iExtraDataC = num});
  }
  m_bAlreadyUsePropReq = true;
  RememberFirstPropUse(m_iUserID);
  if (iPropId == ZQ_PropManage::m_sc_iLockFishCardID) m_iLockFlag = 1;
}

void ZQ_GamePlayerNode::BuyProp(int iPropId) {
  REPLACEABLE(this, iPropId);
  // The flag is shared with BuyUnlockBet, so a purchase of either kind blocks the other and the
  // same gems aren't spent twice.
  if (m_bSpendingRedGem) return;
  const auto goods = ZQ_ShopProfiles::GetSysBuyAttri(iPropId);
  if (!goods) return;
  SendFromSeat(*this, Type::UDP_BUY_PROP_REQ,
               BuyPropReq{.usBuyPropNum = Byte(goods->m_iBuyGroupNum), .usBuyPropID = static_cast<uint16_t>(iPropId)});
  m_bSpendingRedGem = true;
}

void ZQ_GamePlayerNode::BuyUnlockBet() {
  REPLACEABLE(this);
  // Goes on if there is a next bet to unlock, or if the seat already plays its highest bet. With
  // no next bet and a lower bet in use there is nothing to buy.
  if (m_bSpendingRedGem || (m_iNextBetValue == 0 && m_iCurBetValue < getMaxBet())) return;
  // The comparison is by value even if one side is unsigned and the other signed.
  if (std::cmp_less(m_iIntegral(), m_iNextBetRedGemValue)) return ShowRoomTip("钻石不足,无法解锁");
  // From this bet on gems buy nothing more, so the seat is switched to the highest bet it has.
  if (getMaxServerBet() >= ZQ_GlobalData::m_maxBetValueCanBuy) {
    ShowRoomTip("请通过锻造或使用不朽战神炮台解锁更高级炮倍");
    return ChangeBetReq(getMaxBet());
  }
  Send(Type::UDP_NEXT_UNLOCK_BET_REQ, NextUnlockBetReq{});
  m_bSpendingRedGem = true;
}

void ZQ_GamePlayerNode::ChangeBetReq(int iBetValue) {
  REPLACEABLE(this, iBetValue);
  if (m_bAlreadyChangeBetReq || m_bSupport) return;
  if (ZQ_GlobalData::IsCaiShenRoom() && ZQ_GlobalData::g_iHBRState != 0)
    return ShowRoomTip("当前处于特殊状态中，暂无法切换炮倍");
  // The flag takes the sender's answer: a bet that was refused on the spot leaves the way open for
  // the next try.
  m_bAlreadyChangeBetReq = globalParams->IsPowerRoom() ? SendPowerBet(*this, iBetValue) : SendGoldBet(*this, iBetValue);
}

void ZQ_GamePlayerNode::ChangeMinBet() {
  REPLACEABLE(this);
  // Goes through ChangeBetReq, so a pending change or a special state stops it as well.
  ChangeBetReq(ZQ_RoomProfiles::GetMinGunBet(globalParams->m_iRoomType));
}

void ZQ_GamePlayerNode::ChangeSelfBetShow(int iShowBetValue) {
  REPLACEABLE(this, iShowBetValue);
  // Nothing is sent from here, yet the flag is set so that ChangeBetReq stays blocked while the
  // shown bet changes.
  m_bAlreadyChangeBetReq = true;
  room::Raise(ZQ_GameUdpGunCommand::CHANGE_BET_SELF, iShowBetValue);
}

void ZQ_GamePlayerNode::ChangeSelfBetShow() {
  REPLACEABLE(this);
  ChangeSelfBetShow(getMaxBet());
}

bool ZQ_GamePlayerNode::ChangeGunReq(int iGunID) {
  REPLACEABLE(this, iGunID);
  // True means that a change is under way, even if it is for another gun and this call has sent
  // nothing.
  if (m_bAlreadyUseEquipmentReq) return true;
  const auto wanted = std::ranges::find(m_packWeapons, iGunID, &UserWeapon::sPropID);
  // A gun that isn't in the pack can't be chosen, which includes the one in use. The request is a
  // swap, so there must also be an equipped gun to put away.
  if (wanted == m_packWeapons.end() || m_equipmentWeapons.empty()) return false;
  const UserWeapon& equipped = m_equipmentWeapons.front();
  UseEquipmentReq request;
  // Both guns are named twice, by iUWID for the single item and by the prop's id for its kind.
  request.iWillUseEquipUWID = wanted->iUWID;
  request.iUnUseEquipUWID = equipped.iUWID;
  request.iWillUseEquipmentID = iGunID;
  request.iUnUseEquipmentID = equipped.sPropID;
  SendFromSeat(*this, Type::UDP_USE_EQUIPMENT_REQ, request);
  m_bAlreadyUseEquipmentReq = true;
  return true;
}

void ZQ_GamePlayerNode::ChangeGunSeatReq(int gunSeatId) {
  REPLACEABLE(this, gunSeatId);
  SendFromSeat(*this, kUnion, EquipGunBaseReq{.usGunBaseID = Short(gunSeatId)});
}

void ZQ_GamePlayerNode::LottReq(int iLottLevl) {
  REPLACEABLE(this, iLottLevl);
  Send(Type::UDP_LOTT_REQ, ::LottReq{.cAwardLvl = Byte(iLottLevl)});
}

void ZQ_GamePlayerNode::ChooseLottAward(int iChooice) {
  REPLACEABLE(this, iChooice);
  // The choice travels in cPosResult; no seat is packed with it.
  Send(Type::UDP_LOTT_CHOOSE_REQ, LottChooseReq{.cPosResult = Byte(iChooice)});
}

void ZQ_GamePlayerNode::FroceAccountReq() {
  REPLACEABLE(this);
  SendFromSeat(*this, Type::UDP_FORCEACCOUNT_REQ, ForceAccountReq{});
}

void ZQ_GamePlayerNode::InfullCancelNotice() {
  REPLACEABLE(this);
  SendFromSeat(*this, Type::UDP_INFULL_CANCEL_NOTICE, ::InfullCancelNotice{});
}

int ZQ_GamePlayerNode::CheckBroke() {
  REPLACEABLE(this);
  const int verdict = JudgeLeaveGame(false);
  if (verdict != FIRE_BROKE) return verdict;
  // In an ordinary room with 500 in m_iYinhMoney the player is led there by the event. With 0, or
  // in any power room, the server is told that the seat is broke.
  if (m_iYinhMoney < 1 || globalParams->IsPowerRoom()) {
    SendFromSeat(*this, Type::UDP_BROKE_REQ, BrokeReq{});
  } else {
    room::Raise(ZQ_UIMediator::GO_YINH);
  }
  // The caller gets the verdict in both cases and can't tell from it which way was taken.
  return verdict;
}

void ZQ_GamePlayerNode::SendNewChatReq(int chatId) {
  REPLACEABLE(this, chatId);
  SendFromSeat(*this, Type::UDP_NEW_CHAT_REQ, NewChatInfo{.cChatId = Byte(chatId)});
}

void ZQ_GamePlayerNode::SendMechWarriorShowPanelReq(const MechWarriorNoticeDef& notice) {
  REPLACEABLE(this, notice);
  // The notice itself goes back as the request, with only its type replaced.
  Send(Type::UDP_MECH_WARRIOR_SHOW_PANEL_REQ, notice);
}

void ZQ_GamePlayerNode::SendFlySnakeOpenPanelReq(const FlySnakeNoticeDef& notice) {
  REPLACEABLE(this, notice);
  Send(Type::UDP_FLY_SNAKE_SHOW_PANEL_REQ, notice);
}

void ZQ_GamePlayerNode::GetNewerTaskInfoReq() {
  REPLACEABLE(this);
  SendFromSeat(*this, kUnion, NewerTaskAskReqDef{});
}

void ZQ_GamePlayerNode::GetNewerTaskAwardReq() {
  REPLACEABLE(this);
  SendFromSeat(*this, kUnion, NewerTaskCompReqDef{});
}

void ZQ_GamePlayerNode::SendBetPlayReq(const FishExtraPlayNotice& notice) {
  REPLACEABLE(this, notice);
  // The seat comes from the notice, not from this node, so the request repeats what the notice
  // announced.
  Send(kUnion, FishExtraPlayReq{.cPos = notice.cPos,
                                .ucPlayType = notice.ucPlayType,
                                .cSubID = notice.cSubID,
                                .cTmp = notice.cTmp,
                                .iMainID = notice.iMainID,
                                .iShotBet = notice.iShotBet,
                                .iPlayBet = notice.iPlayBet});
}

void ZQ_GamePlayerNode::SendBuyReq(int index) {
  REPLACEABLE(this, index);
  SendFromSeat(*this, kUnion, MermaidGameBuyReq{.cBuyIndex = Byte(index)});
}

void ZQ_GamePlayerNode::SyncGunBet() {
  REPLACEABLE(this);
  SendFromSeat(*this, kUnion, SyncGunBetReq{.cType = 1});
}

void ZQ_GamePlayerNode::SyncRedisProp() {
  REPLACEABLE(this);
  // The three syncs share one record and differ only in cType.
  SendFromSeat(*this, kUnion, SyncRedisReq{.cType = SyncRedisReq::kProps});
}

void ZQ_GamePlayerNode::SyncRedisWeaponLevel() {
  REPLACEABLE(this);
  SendFromSeat(*this, kUnion, SyncRedisReq{.cType = SyncRedisReq::kWeaponLevels});
}

void ZQ_GamePlayerNode::SyncRedisWeaponUnLock() {
  REPLACEABLE(this);
  SendFromSeat(*this, kUnion, SyncRedisReq{.cType = SyncRedisReq::kWeaponUnlocks});
}

void ZQ_GamePlayerNode::EnergyExchangeProp(int propId) {
  REPLACEABLE(this, propId);
  // One prop is exchanged with each call.
  SendFromSeat(*this, kUnion, EnergyPropExchangeReq{.usPropID = Short(propId), .usPropNum = 1});
}

void ZQ_GamePlayerNode::SyncProp(const std::vector<int>& propId) {
  REPLACEABLE(this, propId);
  SyncPropReq request;
  // Ids beyond the record's fixed size are dropped without a word; with fewer ids the remaining
  // places keep the record's defaults.
  std::copy_n(propId.begin(), std::min(propId.size(), request.iPropID.size()), request.iPropID.begin());
  SendFromSeat(*this, kUnion, request);
}

void ZQ_GamePlayerNode::SendUpdateWeaponSwitch(int propId, int state) {
  REPLACEABLE(this, propId, state);
  SendFromSeat(*this, kUnion, WeaponFuncFlagReq{.cFlag = Byte(state), .usWeaponID = Short(propId)});
}

void ZQ_GamePlayerNode::SyncActTask(int ucType) {
  REPLACEABLE(this, ucType);
  // This request and SaveProp need m_strKey to find their socket and don't use room::Send.
  DispatcherUtil::SendMsg(ZQ_GameMsgType::SYN_ACTIVITY_TASK_REQ, SyncActivityTaskReq{.ucType = Byte(ucType)},
                          globalParams->m_strKey);
}

void ZQ_GamePlayerNode::SaveProp() {
  REPLACEABLE(this);
  DispatcherUtil::SendMsg(ZQ_GameMsgType::SAVE_PROP_DB_REQ, SavePropDBReq{}, globalParams->m_strKey);
}

void ZQ_GamePlayerNode::CheckNewerLeaveDirct() {
  REPLACEABLE(this);
  // Only a newcomer who leaves everything as it was at the start triggers the event; after the
  // first shot it stays silent.
  if (ZQ_GlobalData::s_bIsNewer && IsUntouched(*this)) room::Raise(ZQ_GunMediator::NEWER_FIRE);
}
