/*
 * Builds the table's outgoing records and sends each as bytes through one local function, Send.
 * That function checks the network before it touches anything, then raises the wait panel and ends
 * the turn as the kind demands, and passes the bytes on last. Each public method only fills its
 * record and picks the type and the kind.
 */
#include "cards/doudizhu/net/KXDDZMsg.h"

#include "cards/doudizhu/hand/CardSpriteManage.h"
#include "cards/doudizhu/net/KXDDZ_Msg.h"
#include "cards/doudizhu/net/Records.h"
#include "cards/doudizhu/panels/KXDDZ_GameMsgWaitPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameTipsPanel.h"
#include "cards/doudizhu/play/KXDDZ_TimerCtrl.h"
#include "cards/doudizhu/rules/KXDDZ_JudgeCard.h"
#include "engine/reflect/Replaceable.h"
#include "net/DispatcherUtil.h"

using namespace KXDDZ;

namespace {

enum class Kind { Unanswered, Answered, EndsTheTurn };

// Without a network it returns before the timer or the panels change, so the player's turn goes on
// and can be tried again. A message that ends the turn raises the wait panel too, since only
// Unanswered skips it.
void Send(int type, const Bytes& request, Kind kind = Kind::Answered) {
  if (!KXDDZ_GameTipsPanel::RequireNetwork()) return;
  if (kind != Kind::Unanswered) KXDDZ_GameMsgWaitPanel::GetInstance()->SetVisible(true);
  if (kind == Kind::EndsTheTurn) {
    KXDDZ_TimerCtrl::Close();
    CardSpriteManage::CloseAllCardsShadow();
  }
  DispatcherUtil::SendMsg(type, request);
}

}  // namespace

void KXDDZMsg::SendGameStartReq(int iBet) {
  REPLACEABLE(iBet);
  Send(KXDDZ_Msg::KXDDZ_GAMESTART_MSG, XConvert::ToByte(KXDDZGameStartReq{.iBetNum = iBet}));
}

void KXDDZMsg::SendReadyReq() { REPLACEABLE(); }

void KXDDZMsg::SendForcePVEReq() {
  REPLACEABLE();
  Send(KXDDZ_Msg::FORCE_PVE_REQ_MSG, XConvert::ToByte(ForcePVEReq{}), Kind::Unanswered);
}

void KXDDZMsg::SendPointMsg(int8_t point) {
  REPLACEABLE(point);
  Send(KXDDZ_Msg::KXDDZ_POINTROB_MSG, XConvert::ToByte(KXDDZPointRobReq{.bPointRob = point}), Kind::EndsTheTurn);
}

void KXDDZMsg::SendSendCardMsg(Cards selectCards) {
  REPLACEABLE(selectCards);
  // An empty choice must stop here: its record would have a bCardNum of 0, which means a pass.
  if (selectCards.empty()) return;
  KXDDZSendCardsClientReq request;
  const int type = KXDDZ_JudgeCard::GetCardsType(selectCards);
  request.bCardNum = selectCards.size();
  request.bCardType = type;
  request.bCardValue = KXDDZ_JudgeCard::GetPokersWeight(selectCards);
  WriteCards(selectCards, request.bCards);
  Log::Info("playing type {:08X} of weight {}", static_cast<uint32_t>(type), request.bCardValue);
  Send(KXDDZ_Msg::KXDDZ_SENDCARDS_MSG, XConvert::ToByte(request), Kind::EndsTheTurn);
}

void KXDDZMsg::SendPassMsg() {
  REPLACEABLE();
  // A pass goes out under the same type as a play. The untouched record says it with its bCardNum
  // of 0.
  Send(KXDDZ_Msg::KXDDZ_SENDCARDS_MSG, XConvert::ToByte(KXDDZSendCardsClientReq{}), Kind::EndsTheTurn);
}

void KXDDZMsg::SendUsePropReq(int iPropId) {
  REPLACEABLE(iPropId);
  Send(KXDDZ_Msg::KXDDZ_USE_PROP_MSG, XConvert::ToByte(KXDDZUsePropReq{.iPropId = iPropId}));
}

void KXDDZMsg::SendUpBasepointReq() {
  REPLACEABLE();
  Send(KXDDZ_Msg::KXDDZ_UP_BASEPOINT_MSG, XConvert::ToByte(KXDDZUpBasepointReq{}));
}

void KXDDZMsg::SendLottAllInfoReq() {
  REPLACEABLE();
  Send(KXDDZ_Msg::KXDDZ_LOTT_ALLINFO_MSG, XConvert::ToByte(KXDDZLottAllInfoReq{}));
}

void KXDDZMsg::SendAwardReq(int lv) {
  REPLACEABLE(lv);
  Send(KXDDZ_Msg::KXDDZ_AWARD_REQ, XConvert::ToByte(KXDDZAwardReq{.bLottLv = static_cast<uint8_t>(lv)}));
}

void KXDDZMsg::SendInfullReq(int type) {
  REPLACEABLE(type);
  Send(KXDDZ_Msg::KXDDZ_REFRESH_USER_MSG, XConvert::ToByte(KXDDZRefreshUserReq{.iInfullType = type}), Kind::Unanswered);
}
