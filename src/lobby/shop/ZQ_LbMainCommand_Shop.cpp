/*
 * Takes the shop's replies from the server. Two message types go through kRoutes to the panels
 * that show them, which get the raw bytes; the goods list is decoded here and kept in the player's
 * data.
 */
#include "engine/reflect/Replaceable.h"
#include "lobby/command/CommandHelpers.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "net/records/lobby/ShopRecords.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"
#include "trade/shop/ZQ_FirstChargePanel.h"

namespace {

using Type = ZQ_LbMsgType;

void ShowWeekCard(ZQ_LbMainCommand&, const Bytes& reply) {
  ZQ_AristocraticGiftPanel::GetInstance()->DisplaySilver(reply);
}

void ShowFirstCharge(ZQ_LbMainCommand&, const Bytes& reply) {
  ZQ_FirstChargePanel::GetInstance()->HandleServerData(reply);
}

const LobbyCommandRoutes kRoutes = {
    {Type::HANDLE_INFULL_WEEK_PACKAGE, ShowWeekCard},
    {Type::HANDLE_FIRST_PAY_INFO, ShowFirstCharge},
};

}  // namespace

void ZQ_LbMainCommand::HandleGetShopInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  RecordReader reader(pMsg);
  // The head comes first in the message and tells how many goods follow. The list read then
  // replaces the former one.
  const auto head = reader.Read<GetShopInfoResDef>();
  lobby_command::Player().m_listGoodsInfo = reader.ReadList<GoodsInfoDef>(head.iSysSellGoodsNum);
}
