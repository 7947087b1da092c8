#include "engine/reflect/Replaceable.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/model/LobbyRoutes.h"

namespace {

using Type = ZQ_LbMsgType;

void ShowWeekCard(ZQ_LbMainCommand&, const Bytes& reply) { PENDING(ZQ_AristocraticGiftPanel, "DisplaySilver(reply)"); }

void ShowFirstCharge(ZQ_LbMainCommand&, const Bytes& reply) { PENDING(ZQ_FirstChargePanel, "HandleServerData(reply)"); }

const LobbyCommandRoutes kRoutes = {
    {Type::HANDLE_INFULL_WEEK_PACKAGE, ShowWeekCard},
    {Type::HANDLE_FIRST_PAY_INFO, ShowFirstCharge},
};

}  // namespace

void ZQ_LbMainCommand::HandleGetShopInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetShopInfoRes");
}
