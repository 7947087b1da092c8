/*
 * Takes a present or mail from the recipient's nickname to the server's final answer, and shows
 * what an exchange ticket brought. The nickname reply raises a question, its confirmation sends
 * the present, and the answer ends in a success tip or goes to the password gate. The prop, count,
 * recipient and kind are read from the player node at every step, so they must be set beforehand
 * and stay unchanged while the question is open.
 */
#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/UsedProps.h"
#include "engine/reflect/Json.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/backpack/ZQ_LbBackPackPanel.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/panels/ZQ_LbTipsPanel.h"
#include "lobby/safe/SecondPasswordGate.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/BlockReader.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/InventoryKinds.h"
#include "net/records/lobby/PresentRecords.h"
#include "net/records/lobby/PropRecords.h"
#include "net/records/lobby/ShopRecords.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace lobby;

namespace {

using Type = ZQ_LbMsgType;

// Mail has one wording, while a present is also called mail when bMailOrPresentSend is set. An
// unknown type gives an empty word, which leaves a gap in the sentence but does not fail.
const char* PresentVerb() {
  const int type = Player().m_iPresentType;
  if (type == SendPresentReqDef::kAsMail) return "邮寄";
  if (type != SendPresentReqDef::kAsPresent) return "";
  return ZQ_GlobalData::bMailOrPresentSend ? "邮寄" : "赠送";
}

// Reads the fields when the player confirms, together with the password held in the global data.
void SendPresent() {
  const ZQ_LbPlayerNode& player = Player();
  ZQ_LbHttpMsgReq::HttpSendMsg(kSendPresentMsg, SendPresentReqDef{.iUserID = player.m_iPresentUserID,
                                                                  .iPropId = player.m_iPresentPropID,
                                                                  .iPropNum = player.m_iPresentPropNum,
                                                                  .iPresentType = player.m_iPresentType,
                                                                  .presentPwd = ZQ_GlobalData::g_szPresentPwd});
}

void PresentSent(ZQ_LbMainMediator& lobby, const Bytes& message) {
  const auto reply = RecordReader(message).ReadWhole<SendPresentResDef>();
  if (!reply) return;
  // The whole record is read even for a refusal, because the gate needs both the result code and
  // the protection time left. Nothing is announced or reloaded then.
  if (reply->iResult != 0) return SecondPasswordGate::Refused(reply->iResult, reply->iProtectLeftTime);
  lobby.TipsPanel()->DisplayMainTips(fmt::format("{}成功", PresentVerb()));
  PlaySound("present_success");
  // The bag is not reduced here; the props are requested again so that the counts come from the
  // server.
  ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kProps);
}

const LobbyMediatorRoutes kRoutes = {
    {Type::GET_NICKNAME, &ZQ_LbMainMediator::HandleGetNickNameRes},
    {Type::EXCHANGE_VB_REQ, &ZQ_LbMainMediator::HandleExchangeVBAwardRes},
    {kSendPresentMsg, PresentSent},
};

}  // namespace

void ZQ_LbMainMediator::HandleGetNickNameRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = SuccessOf<GetNickNameResDef>(pMsg);
  if (!reply) return;
  const ZQ_LbPlayerNode& player = Player();
  const auto prop = ZQ_PropManage::GetPropDes(player.m_iPresentPropID);
  const std::string nickname = reply->szNickName.Get();
  // The user id is always part of the question, and the nickname follows in brackets only if there
  // is one. A prop without a description leaves its name blank.
  const std::string question = fmt::format("是否{}{}个{}给\n{}", PresentVerb(), player.m_iPresentPropNum,
                                           prop ? prop->GetPropName() : "", player.m_iPresentUserID) +
                               (nickname.empty() ? "？" : fmt::format("（{}）？", nickname));
  ShowAlert(question, {.confirmed = SendPresent, .closable = true, .seconds = 0});
}

void ZQ_LbMainMediator::HandleExchangeVBAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = SuccessOf<ExchangeVBResMsg>(pMsg);
  if (!reply) return;
  // Relies on the ticket having been taken off already by the command's handler for the same
  // message. When the last one goes, from 1 to 0, the list must be rebuilt to drop its cell;
  // passing false marks this as a refresh, not an opening.
  if (Player().GetPropNum(rules::kExchangeTicket) < 1) BackPackPanel()->RefrushPropInfo(false);
  GetExchangeAward(reply->awardId, reply->awardNum);
}
