#include "room/net/ZQ_GameUdpGunCommand.h"

#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/EnergyRecords.h"
#include "net/records/room/HitRecords.h"
#include "net/records/room/LotteryRecords.h"
#include "net/records/room/MatchRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/ShotRecords.h"
#include "net/session/RoomSession.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/net/HitResult.h"
#include "room/net/RoomHandling.h"
#include "room/net/ZQ_GameUdpTollGateCommand.h"

using namespace room_net;

namespace {

constexpr int kMostUnconfirmedShots = 90;

bool IsShot(int type) {
  return IsOneOf(type,
                 {Udp::UDP_NEW_SHOT_REQ_MSG, Udp::UDP_SHOT_RES_MSG, Udp::UDP_PET_SHOT_MSG, Udp::UDP_FREEZE_REQ_MSG});
}

template <WireRecord Notice>
void Collect(const Bytes& message, std::vector<Notice>& notices) {
  if (const auto notice = RecordReader(message).ReadWhole<Notice>()) notices.push_back(*notice);
}

}  // namespace

void ZQ_GameUdpGunCommand::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen,
                                        const std::string& strSocketDispatcherKey) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, strSocketDispatcherKey);
  using Self = ZQ_GameUdpGunCommand;
  ZQ_GameTableItem& table = *tableItem();
  if (IsShot(iMsgType)) table.m_lastBaseShot.iPos = kNoSeat;
  switch (iMsgType) {
    case Udp::UDP_LOGIN_RES_MSG:
      return HandleLoginRes(pMsg);

    case Udp::UDP_NEW_SHOT_REQ_MSG:
      return Decode(pMsg, this, &Self::HandleNewShot);
    case Udp::UDP_SHOT_RES_MSG:
    case Udp::UDP_PET_SHOT_MSG:
      return Decode(pMsg, this, &Self::HandleShotRes);
    case Udp::UDP_SHOT_FALI_NOTICE_MSG:
      return Decode(pMsg, this, &Self::HandleShotFail);
    case Udp::UDP_FREEZE_REQ_MSG:
      return Decode(pMsg, this, &Self::HandleFreezeShot);
    case Udp::UDP_VIRTUAL_NET_REQ_RES:
      return Decode(pMsg, this, &Self::HandleVirtualNet);
    case Udp::UDP_CONTINUED_SHOT_STATUS:
      return Decode(pMsg, this, &Self::HandleContinuedShot);

    case Udp::UDP_SHOT_NET_REQ_MSG:
    case Udp::UDP_PET_SHOT_NET_MSG:
    case Udp::UDP_BOMB_FISH_REQ:
    case Main::UDP_ZQ_PERFORM_BOMB_REQ:
    case Main::UDP_ZQ_WEAPON_FUNC_BOMB_FISH_REQ:
      return HitResult(*this, iMsgType, pMsg).Settle();

    case Udp::UDP_PLAYER_EXTRA_INFO_NOTICE:
      return Decode(pMsg, this, &Self::HandlePlayerExtraInfo);
    case Udp::UDP_MYSELF_EXTRA_RES:
      return Decode(pMsg, this, &Self::HandleMyselfExtra);
    case Udp::UDP_NEXT_UNLOCK_BET_NOTICE:
      return Decode(pMsg, this, &Self::HandleUnlockBet);
    case Udp::UDP_CHANGE_BET_REQ:
      return Decode(pMsg, this, &Self::HandleChangeBet);
    case Udp::UDP_USE_EQUIPMENT_REQ:
      return Decode(pMsg, this, &Self::HandleChangeGun);
    case Udp::UDP_SELECT_SEAT_REQ:
      return Decode(pMsg, this, &Self::HandleSelectSeat);
    case Udp::UDP_USE_EQUIPMENT_NOTICE:
      return HandleEquipmentNotice(pMsg);

    case Udp::UDP_GUN_STATUS_APPEAR_NOTICE:
      return Decode(pMsg, this, &Self::HandleGunStatusAppear);
    case Udp::UDP_GUN_STATUS_DISAPPEAR_NOTICE:
      return Decode(pMsg, this, &Self::HandleGunStatusDisappear);
    case Udp::UDP_USE_SKILL_NOTICE:
      return Decode(pMsg, this, &Self::HandleUseSkill);
    case Udp::UDP_SPECIAL_GUN_POWER:
      return Decode(pMsg, this, &Self::HandleSpecialGunPower);
    case Udp::UDP_PET_ENERGY_INFO_NOTICE:
      return Decode(pMsg, this, &Self::HandlePetEnergy);
    case Udp::UDP_CHANGE_PET_BET_REQ:
      return Decode(pMsg, this, &Self::HandleChangePetBet);
    case Udp::UDP_PET_ENERGY_CRGE_REQ:
      return Decode(pMsg, this, &Self::HandlePetEnergyCharge);

    case Udp::UDP_LOTT_CHOOSE_REQ:
      return Decode(pMsg, this, &Self::HandleLottChoose);
    case Udp::UDP_MATCH_SIGN_UP:
      return Decode(pMsg, this, &Self::HandleMatchSignUp);
    case Udp::UDP_RELIEF_RES:
      return Decode(pMsg, this, &Self::HandleRelief);
    case Udp::UDP_FREE_MATCH_INFO_NOTICE:
      return Decode(pMsg, this, &Self::HandleFreeMatchInfo);
    case Udp::UDP_FREE_MATCH_SIGN_UP:
      return Decode(pMsg, this, &Self::HandleFreeMatchSignUp);
    case Udp::UDP_REALSE_FISH_REQ:
      return Decode(pMsg, this, &Self::HandleReleaseFish);
    case Udp::UDP_BUY_PROP_REQ:
      return Decode(pMsg, this, &Self::HandleBuyProp);

    case Udp::UDP_MECH_WARRIOR_NOTICE:
      return Collect(pMsg, table.m_lisMechWarriorNotices);
    case Udp::UDP_FLY_SNAKE_NOTICE:
      return Collect(pMsg, table.m_lisFlySnakeNotices);
    case Udp::UDP_KILL_KING_KONG_NOTICE:
      return Collect(pMsg, table.m_lisKingKongNotices);
    case Udp::UDP_KILL_KUN_OPREA_NOTICE:
      return Collect(pMsg, table.m_lisKunOperaNotices);
    case Udp::UDP_REFINING_FURNACE_NOTICE:
      return Decode(pMsg, this, &Self::HandleRefiningFurnace);
    case Udp::UDP_ROBOT_FISH_NOTICE:
      return Decode(pMsg, this, &Self::HandleRobotFish);

    case Main::UDP_ZQ_UNION_MSG:
      return HandleByUnionMsg(pMsg);
  }
}

void ZQ_GameUdpGunCommand::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  if (strMsgType == ADVANCE_MYSELF_SHOT) {
    BookOwnShot(msgContent.As<UdpNewShotReqDef>());
  } else if (strMsgType == RoomSession::ESCAPE_NOTICE_MSG) {
    Raise(REMOVE_AIRCRAFT, msgContent);
  } else if (strMsgType == CHANGE_BET_SELF) {
    myPlay()->m_iCurBetValue = msgContent.As<int>();
    myPlay()->m_bAlreadyChangeBetReq = false;
  } else if (strMsgType == REFRESH_SELF_MATCH_SHOT) {
    myPlay()->m_iMatchLeftShotNum = myPlay()->m_iMatchLeftShotNumFromServer;
  } else if (strMsgType == MAKE_UP_MONEY) {
    HandleMakeUpMoney(msgContent.As<std::vector<int>>());
  }
}

void ZQ_GameUdpGunCommand::UpdateFiftyMs() {
  REPLACEABLE(this);
  for (int seat = 0; seat < ZQ_GameTableItem::kSeats; ++seat) {
    if (const auto player = PlayerAt(seat); player && player->m_iUserID != 0) CountDownGunStatuses(*player);
  }
  if (myPlay()->m_iShotReqConfirCount > kMostUnconfirmedShots) ShowRoomTip("您的网络不给力,请稍后再发射子弹");
}

void ZQ_GameUdpGunCommand::HandleLoginRes(const Bytes& reply) {
  if (!ZQ_GameUdpTollGateCommand::AcceptsLogin(reply)) return;
  Report(Milestone::FishLogin);
  myPlay()->m_activeTime = RoomNowMs();
  EventUtils::Dispatch(EventTypes::S2C_UserLoginSuccess{});
}
