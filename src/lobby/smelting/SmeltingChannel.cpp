/*
 * Gives the smelter's panels a small set of functions over the lobby's mediator, its requests and
 * the player's data. A panel listens, sends a numbered request, and picks its reply out of the
 * lobby's messages with `ReplyOf`. The functions look the mediator up on each call and keep no
 * state.
 */
#include "lobby/smelting/SmeltingChannel.h"

#include "data/profiles/ZQ_PropManage.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/smelting/ZQ_RongZhu_AlertPanel.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/RecordReader.h"
#include "net/records/lobby/InventoryKinds.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/awards/ZQ_GetAwardPanel.h"

namespace smelting {

bool IsOpen() { return static_cast<bool>(ZQ_LbMainMediator::Instance()); }

void Listen(const ReplyListener& listener) {
  if (const auto lobby = ZQ_LbMainMediator::Instance()) lobby->HandleNetMsgEvent.AddOnce(listener);
}

void StopListening(const ReplyListener& listener) {
  if (const auto lobby = ZQ_LbMainMediator::Instance()) lobby->HandleNetMsgEvent.Remove(listener);
}

bool Send(int requestType, int number, const std::string& text) {
  // Without a lobby the request isn't even built, and the caller sees the same false as for one
  // that didn't go out.
  return IsOpen() &&
         ZQ_LbHttpMsgReq::HttpSendMsg(ZQ_LbMsgType::GET_RONGZHU_INFO,
                                      RongZhuInfoReqDef{.iReqType = requestType, .param_1 = number, .param_2 = text});
}

std::optional<RongZhuInfoRespDef> ReplyOf(int msgType, const Bytes& data) {
  if (msgType != ZQ_LbMsgType::GET_RONGZHU_INFO) return std::nullopt;
  return RecordReader(data).ReadWhole<RongZhuInfoRespDef>();
}

int CountOf(int propId) {
  const auto player = GDUtil::myPlay();
  if (!player) return 0;
  // Red gems aren't counted among the props but have a counter of their own.
  return propId == ZQ_PropManage::g_iRedGemID ? player->m_iIntegral() : player->GetPropNum(propId);
}

void AskForBelongings() { ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kAll); }

void ShowAward(int propId, int count) {
  // The lobby must exist here: unlike the functions above, this one doesn't check.
  ZQ_LbMainMediator::Instance()->GetAwardPanel()->Display({.awardId = {propId}, .awardNum = {count}});
}

void Tell(const std::string& text, Action after) {
  ZQ_RongZhu_AlertPanel::GetInstance()->ShowAlertPanel(text,
                                                       [after](GameObject&) {
                                                         // The panel closes first, so that a message which
                                                         // `after` opens on it stays open.
                                                         ZQ_RongZhu_AlertPanel::GetInstance()->CloseAlertPanel();
                                                         after();
                                                       },
                                                       {});
}

}  // namespace smelting
