/*
 * Writes the server's answers about the present password, the safe box and the exchange ticket
 * into the player node. The route table pairs a message type with its handler, and a handler gives
 * up without changes when its record cannot be read or, where success is required, was refused.
 * Deposits and withdrawals end in the same helper because their answers carry totals, not amounts
 * moved.
 */
#include "data/global/Ticks.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/UsedProps.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/command/CommandHelpers.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/PropRecords.h"
#include "net/records/lobby/ShopRecords.h"

using namespace lobby_command;

namespace {

using Type = ZQ_LbMsgType;

const LobbyCommandRoutes kRoutes = {
    {Type::BIND_CODE, &ZQ_LbMainCommand::HandleBindCodeRes},
    {Type::VERIFY_PRESENT_PWD, &ZQ_LbMainCommand::HandleVerifyPresentPwdRes},
    {Type::GET_YINH_INFO, &ZQ_LbMainCommand::HandleGetYinhInfo},
    {Type::SAVE_YINH_PROP, &ZQ_LbMainCommand::HandleSaveYinhProp},
    {Type::GET_YINH_PROP, &ZQ_LbMainCommand::HandleGetYinhProp},
    {Type::EXCHANGE_VB_REQ, &ZQ_LbMainCommand::HandleExchangeVBAwardRes},
};

// A deposit and a withdrawal are both answered with what the bag and the safe box hold now.
void TakeSafeBoxTotals(int propId, int64_t inBag, int64_t inSafe) {
  ZQ_LbPlayerNode& player = Player();
  // The two currencies are simply overwritten with the new totals, on the main panel as well as on
  // the player node.
  if (propId == ZQ_PropManage::g_iRedGemID) {
    ZQ_LbMainMediator::Instance()->PlayMainPanel()->SetGem(inBag);
    player.m_iIntegral(inBag);
    player.m_iYinhIntegral = inSafe;
  } else if (propId == ZQ_PropManage::g_iVoskPoint) {
    ZQ_LbMainMediator::Instance()->PlayMainPanel()->SetMoney(inBag);
    player.m_iMoney = Gold(inBag);
    player.m_iYinhMoney = Global::yinhMoney = inSafe;
  } else {
    const int gained = static_cast<int>(inBag) - player.GetPropNum(propId);  // the prop keeps its place in the bag
    // The bag is changed by the difference. With 10 held, a total of 7 uses up 3 and a total of 12
    // adds 2; an equal total adds 0.
    if (gained < 0) {
      player.UseProp(propId, -gained);
    } else {
      player.AddProp(propId, gained, 0, 0);
    }
    player.UpdateYinhProp(propId, inSafe);
  }
}

}  // namespace

void ZQ_LbMainCommand::HandleBindCodeRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // A refusal still tells the code.
  const auto reply = RecordReader(pMsg).ReadWhole<BindCodeResDef>();
  if (!reply) return;
  Player().m_szBindCode = reply->szBindCode.Get();
  Player().m_iBindCodeLeftTime = reply->iBindCodeLeftTime;
  // The arrival time is kept in seconds beside the time left, so the remainder can be worked out
  // later: 60 left at second 1000 means 40 left at second 1020.
  Player().m_iBindCodeCurTimeStamp = ticks::LocalNow() / ticks::kPerSecond;
}

void ZQ_LbMainCommand::HandleVerifyPresentPwdRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // A refused password leaves the flag up, so the next present asks again.
  if (SuccessOf<VerifyPresentPwdResDef>(pMsg)) Player().m_bNeedPresentPwd = false;
}

void ZQ_LbMainCommand::HandleGetYinhInfo(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  RecordReader reader(pMsg);
  const auto head = reader.ReadWhole<GetYinhInfoRes>();
  if (!head) return;
  // Cleared only once the head has been read, so an unreadable answer keeps the old contents. The
  // list that follows replaces them and is not added to them.
  Player().ClearYinhProp();
  for (const YinhPropInfo& prop : reader.ReadList<YinhPropInfo>(head->iPropSize)) {
    Player().AddYinhProp(prop.iPropId, prop.iPropNum);
    // The safe's money is also held outside the prop list, in two places that have to stay equal.
    if (prop.iPropId == ZQ_PropManage::g_iVoskPoint) Player().m_iYinhMoney = Global::yinhMoney = prop.iPropNum;
  }
}

void ZQ_LbMainCommand::HandleSaveYinhProp(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (const auto reply = SuccessOf<SaveYinhPropRes>(pMsg))
    TakeSafeBoxTotals(reply->iPropId, reply->iPlayerNum, reply->iYinhNum);
}

void ZQ_LbMainCommand::HandleGetYinhProp(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (const auto reply = SuccessOf<GetYinhPropRes>(pMsg))
    TakeSafeBoxTotals(reply->iPropId, reply->iPlayerNum, reply->iYinhNum);
}

void ZQ_LbMainCommand::HandleExchangeVBAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = SuccessOf<ExchangeVBResMsg>(pMsg);
  if (!reply) return;
  // Only the two currencies are credited here. For any other award the player's holdings gain
  // nothing in this handler, yet one ticket is used up either way.
  const bool isCurrency = reply->awardId == ZQ_PropManage::g_iVoskPoint || reply->awardId == ZQ_PropManage::g_iRedGemID;
  if (isCurrency) Player().Grant(reply->awardId, reply->awardNum);
  Player().UseProp(rules::kExchangeTicket, 1);
}
