/*
 * Passes the VIP wheel's replies on to its panel and sees to it that the number of turns shown is
 * the server's. Whenever a draw is refused, unanswered or answered late, and when a new day
 * begins, the count is marked unknown and asked for again if the wheel is open. The listeners for
 * this are registered while the program's static objects are initialised.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/NewDay.h"
#include "lobby/wheels/ZQ_LbVipLottPanel.h"
#include "models/lobby/BlockReader.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/PlayerListRecords.h"
#include "net/records/lobby/ShareWheel.h"
#include "net/records/lobby/ShopRecords.h"
#include "net/session/GDUtil.h"
#include "platform/PlatformAPI.h"
#include "requests/ZQ_LbHttpMsgReq.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyMediatorRoutes kRoutes = {
    {Type::HANDLE_GET_VIP_LOTTERY_INFO, &ZQ_LbMainMediator::HandleGetVipLottInfoRes},
    {Type::HANDLE_VIP_LOTTERY, &ZQ_LbMainMediator::HandleVipLottRes},
    {Type::HANDLE_GET_LOTTERY_AWARD_INFO, &ZQ_LbMainMediator::HandleGetLottAwardInfoRes},
};

// A closed wheel asks when it is opened.
void AskForTurns() {
  // Marked unknown before the check for a closed wheel, so that a stale count doesn't survive
  // there either.
  GDUtil::LobbyPlayerNode()->m_iVipLottTimes = -1;
  const Ref<ZQ_LbVipLottPanel> wheel = ZQ_LbMainMediator::Instance()->VipLottPanel();
  if (!wheel->gameObject->ActiveSelf()) return;
  wheel->remain_times_lab->SetText("");
  ZQ_LbHttpMsgReq::SendGetVipLottInfoReq();
}

// The wheel may have been turned all the same, and only the server knows how many turns are left.
void AskForTurnsAgain(int type) {
  if (type == Type::HANDLE_VIP_LOTTERY && ZQ_GlobalData::IsInLobby()) AskForTurns();
}
// The comma expression exists for its side effects, and the constant only gives them a place to
// run at start-up.
const bool kAsksForTurnsAgain =
    (ZQ_LbHttpMsgReq::OnRefused.Add(AskForTurnsAgain), ZQ_LbHttpMsgReq::OnUnanswered.Add(AskForTurnsAgain),
     ZQ_LbHttpMsgReq::OnLateReply.Add(AskForTurnsAgain), true);

// Sharing starts afresh with the day as well, so the share wheel asks for a new share before it
// lets the player draw.
void BeginDay() {
  AskForTurns();
  ZQ_GlobalData::g_lumioLott = share_wheel::kNotShared;
}
const bool kBeginsDay = (NewDay::Begins.Add(BeginDay), true);

}  // namespace

void ZQ_LbMainMediator::HandleGetVipLottInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (!SuccessOf<GetVipLottInfoResDef>(pMsg)) return;
  VipLottPanel()->ReplaceRandomProp();
  // An open wheel just gets its new count. A closed one is opened by the reply, unless that comes
  // late, when the player has moved on and shouldn't have the wheel pop up.
  if (VipLottPanel()->gameObject->ActiveSelf()) {
    VipLottPanel()->RefreshTimes();
  } else if (!ZQ_LbHttpMsgReq::IsReplyLate()) {
    VipLottPanel()->ShowPanel();
  }
}

void ZQ_LbMainMediator::HandleVipLottRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto draw = SuccessOf<VipLottResDef>(pMsg);
  if (!draw) return;
  PlayMainPanel()->ReductionMoney(ZQ_GlobalData::m_iVipLottCostMoney);
  VipLottPanel()->OnLottSucess(draw->iPropID, draw->iPropNum);
  PlatformAPI::ReportGameData();
}

void ZQ_LbMainMediator::HandleGetLottAwardInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  RecordReader reader(pMsg);
  const auto head = reader.Read<GetLottAwardInfoResDef>();
  // The list still has to be read, because the VIP list follows it in the same bytes and would
  // otherwise start at the wrong record.
  reader.ReadList<LottAwardInfo>(head.iLoginLottConfigNum);  // nothing shows the login lottery
  ZQ_LbVipLottPanel::GetLottAwardList(reader.ReadList<LottAwardInfo>(head.iVipLottConfigNum));
}
