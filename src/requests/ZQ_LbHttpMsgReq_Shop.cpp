/*
 * Sends the requests for purchases, first payment, week card, investments and VIP rewards. Prices
 * and balances are neither checked nor changed here; the methods pass on an identifier or an empty
 * record. Almost all of them send regardless of where the player is, the first-payment panel being
 * the exception.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "net/records/lobby/ShopRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"

using Type = ZQ_LbMsgType;

void ZQ_LbHttpMsgReq::SendBuyItem(int buyItemId) {
  REPLACEABLE(buyItemId);
  HttpSendMsg(Type::BUY_ITEM, BuyItemReqDef{.buyItemId = buyItemId});
}

void ZQ_LbHttpMsgReq::SendBuyGunReq(int iBuyGunID) {
  REPLACEABLE(iBuyGunID);
  HttpSendMsg(Type::HANDLE_BUY_GUN, BuyGunReqDef{.iBuyGunID = iBuyGunID});
}

// Uses the same record as SendBuyGunReq, so the message type alone marks the purchase as
// discounted. A field added to BuyGunReqDef affects both.
void ZQ_LbHttpMsgReq::SendBuyGunDiscountReq(int iBuyGunID) {
  REPLACEABLE(iBuyGunID);
  HttpSendMsg(Type::HANDLE_BUY_GUN_DISCOUNT, BuyGunReqDef{.iBuyGunID = iBuyGunID});
}

void ZQ_LbHttpMsgReq::SendCheckQuibPointInfullReq(int iQuibPointNum) {
  REPLACEABLE(iQuibPointNum);
  HttpSendMsg(Type::CHECK_QUIB_POINT_INFULL, CheckQuibPointInfullReqDef{.iQuibPointNum = iQuibPointNum});
}

void ZQ_LbHttpMsgReq::SendExchangeVBReq() {
  REPLACEABLE();
  HttpSendMsg(Type::EXCHANGE_VB_REQ, ExchangeVBReqMsg{});
}

void ZQ_LbHttpMsgReq::SendReceiveFisrtCrgeReq() {
  REPLACEABLE();
  HttpSendMsg(Type::RECEIVE_FIRST_CRGE, ReceiveFisrtCrgeReqDef{});
}

void ZQ_LbHttpMsgReq::SendFirstPayPanelInfoReq() {
  REPLACEABLE();
  // Outside the lobby this does nothing, and the caller is not told, so it should not wait for a
  // reply there.
  if (ZQ_GlobalData::IsInLobby()) HttpSendMsg(Type::HANDLE_FIRST_PAY_INFO, SendReqDef{});
}

void ZQ_LbHttpMsgReq::SendWeekCardInfoReq() {
  REPLACEABLE();
  SendFromLobbyOrRoom(Type::HANDLE_INFULL_WEEK_PACKAGE, WeekCardInfoReqDef{});
}

void ZQ_LbHttpMsgReq::SendInvestReq(int iInvestType) {
  REPLACEABLE(iInvestType);
  HttpSendMsg(Type::INVEST, InvestReqDef{.iInvestType = iInvestType});
}

// iInvestType picks the investment just as in SendInvestReq, so both calls must use the same value
// for one investment.
void ZQ_LbHttpMsgReq::SendReceiveYieldReq(int iInvestType) {
  REPLACEABLE(iInvestType);
  HttpSendMsg(Type::RECEIVE_YIELD, ReceiveYieldReqDef{.iInvestType = iInvestType});
}

void ZQ_LbHttpMsgReq::SendInvestInfoReq() {
  REPLACEABLE();
  HttpSendMsg(Type::INVEST_INFO, InvestInfoReqDef{});
}

void ZQ_LbHttpMsgReq::SendVipLottReq() {
  REPLACEABLE();
  HttpSendMsg(Type::HANDLE_VIP_LOTTERY, VipLottReqDef{});
}

void ZQ_LbHttpMsgReq::SendGetVipLottInfoReq() {
  REPLACEABLE();
  HttpSendMsg(Type::HANDLE_GET_VIP_LOTTERY_INFO, GetVipLottInfoReqDef{});
}

// vipLevel is sent unchecked, including levels the player has not reached.
void ZQ_LbHttpMsgReq::SendGetVipAwardReq(int vipLevel) {
  REPLACEABLE(vipLevel);
  HttpSendMsg(Type::HANDLE_GET_VIP_AWARD, GetVipAwardReqDef{.iVipLevel = vipLevel});
}
