/*
 * Shows the replies about sign-in, piggy bank, activities and tasks on the lobby's panels, and
 * keeps those panels true when a request fails or the day changes. Its handlers decode the reply
 * again and pass on ids, counts or a plain call to redraw, while crediting is left to the
 * command's handlers for the same types. Callbacks on refused, unanswered and late requests ask
 * for fresh state or close a page that has nothing to show. At the start of a day the sign-in, red
 * dots, reliefs and piggy bank are renewed in turn.
 */
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/rules/Limits.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/NewDay.h"
#include "lobby/welfare/WelfareHelpers.h"
#include "lobby/welfare/ZQ_LbMonthDailyNewSignPanel.h"
#include "lobby/welfare/ZQ_LbNewPlayerActivityPanel.h"
#include "lobby/welfare/ZQ_LbPiggyYinhPanel.h"
#include "lobby/welfare/ZQ_LbTaskPanel.h"
#include "lobby/welfare/lb_fuliCenterPanel.h"
#include "models/lobby/BlockReader.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/PropRecords.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/lobby/LobbyScripts.h"

namespace {

using Type = ZQ_LbMsgType;

constexpr int kTaskAward = 0;
constexpr int kBoxAward = 1;

// GET_PIGGY_YINH_INFO_REQ has no row in the command's table, so its handler here must store the
// values as well as show them.
const LobbyMediatorRoutes kRoutes = {
    {Type::GET_DAILY_SIGN_INFO, &ZQ_LbMainMediator::HandleGetDailySignInfo},
    {Type::GET_PIGGY_YINH_INFO_REQ, &ZQ_LbMainMediator::HandleGetPiggyYinhInfoRes},
    {Type::OPEN_PIGGY_YINH_REQ, &ZQ_LbMainMediator::HandleOpenPiggyYinhRes},
    {Type::GET_NEW_PLAYER_ACTIVTY_INFO_REQ, &ZQ_LbMainMediator::HandleNewPlayerActivityInfoRes},
    {Type::GET_NEW_PLAYER_ACTIVTY_AWARD_REQ, &ZQ_LbMainMediator::HandleGetNewPlayerActivityAwardRes},
    {Type::GET_NEW_DAILY_TASK_INFO_REQ, &ZQ_LbMainMediator::HandleGetNewDailyInfoRes},
    {Type::GET_NEW_DAILY_TASK_AWARD_REQ, &ZQ_LbMainMediator::HandleGetNewDailyTaskAwardRes},
    {Type::GET_NEW_DAILY_TASK_BOX_AWARD_REQ, &ZQ_LbMainMediator::HandleGetNewDailyTaskBoxAwardRes},
    {Type::GET_NEW_WEEK_TASK_INFO_REQ, &ZQ_LbMainMediator::HandleGetNewWeekInfoRes},
    {Type::GET_NEW_WEEK_TASK_AWARD_REQ, &ZQ_LbMainMediator::HandleGetNewWeekTaskAwardRes},
    {Type::GET_NEW_WEEK_TASK_BOX_AWARD_REQ, &ZQ_LbMainMediator::HandleGetNewWeekTaskBoxAwardRes},
};

// The awards behind the head of a reply, as ids and counts for a panel.
struct Awards {
  // Parallel lists: the count of ids[i] is counts[i], so both must grow together.
  std::vector<int> ids;
  std::vector<int> counts;
};

// Nothing for a refusal.
template <class Head, class Award>
std::optional<Awards> AwardsOf(const Bytes& reply, int32_t Head::*size) {
  int offset = 0;
  const auto head = SuccessOf<Head>(reply, offset);
  if (!head) return std::nullopt;
  Awards awards;
  // The size comes through a pointer to member because the heads name that field differently,
  // awardSize in one and iAwardSize in others. A success without awards gives two empty lists,
  // which callers can tell from the nullopt of a refusal.
  for (const auto& [id, count] : BlockReader(reply, offset).ReadList<Award>((*head).*size)) {
    awards.ids.push_back(id);
    awards.counts.push_back(count);
  }
  return awards;
}

void ShowTaskAwards(ZQ_LbMainMediator& lobby, const std::optional<Awards>& awards, int kind) {
  if (awards) lobby.TaskPanel()->ReceiveTaskAward(awards->ids, awards->counts, kind);
}

// Another day may have begun, and the list on the screen be yesterday's; or the award has been paid all the same.
void RenewTasks(int type) {
  if (!ZQ_GlobalData::IsInLobby()) return;
  // Only claims are answered with a new request for the list. The requests for the lists
  // themselves match no branch; if they did, a refused one would send itself again and again.
  if (global_data::IsOneOf(type, {Type::GET_NEW_DAILY_TASK_AWARD_REQ, Type::GET_NEW_DAILY_TASK_BOX_AWARD_REQ})) {
    ZQ_LbHttpMsgReq::SendGetNewDailyTaskInfoReq();
  } else if (global_data::IsOneOf(type, {Type::GET_NEW_WEEK_TASK_AWARD_REQ, Type::GET_NEW_WEEK_TASK_BOX_AWARD_REQ})) {
    ZQ_LbHttpMsgReq::SendGetNewWeekTaskInfoReq();
  } else if (type == Type::GET_NEW_PLAYER_ACTIVTY_AWARD_REQ) {
    ZQ_LbHttpMsgReq::SendGetNewPlayerActivityInfoReq();
  }
}
// One callback serves all three events, since in each of them the list on the screen may no longer
// agree with the server.
const bool kRenewsTasks = (ZQ_LbHttpMsgReq::OnRefused.Add(RenewTasks), ZQ_LbHttpMsgReq::OnUnanswered.Add(RenewTasks),
                           ZQ_LbHttpMsgReq::OnLateReply.Add(RenewTasks), true);

// The page may have asked for the day's state meanwhile, which holds already what the late reply brings.
void RenewSignIn(int type) {
  const Ref<ZQ_LbMainMediator> lobby = ZQ_LbMainMediator::Instance();
  // The lobby can be gone by the time a late reply arrives, hence the test before the panel is
  // reached.
  if (type == Type::GET_DAILY_SIGN_INFO && lobby) lobby->MonthDailyNewSignPanel()->Renew();
}
const bool kRenewsSignIn = (ZQ_LbHttpMsgReq::OnLateReply.Add(RenewSignIn), true);

// The page of the sign-in has nothing to show without the day's state.
void CloseEmptySignIn(int type) {
  const Ref<ZQ_LbMainMediator> lobby = ZQ_LbMainMediator::Instance();
  if (type != Type::GET_DAILY_SIGN_INFO || !lobby) return;
  const auto& page = lobby->m_pLbMonthDailyNewSignPanel;
  // The same message type also carries spins and sign-ins, so a failure alone is no reason to
  // close. A page that isn't waiting already has its state and stays open.
  if (page && page->IsWaiting()) lobby->fuliCenterPanel()->HidePanel();
}
const bool kClosesEmptySignIn =
    (ZQ_LbHttpMsgReq::OnRefused.Add(CloseEmptySignIn), ZQ_LbHttpMsgReq::OnUnanswered.Add(CloseEmptySignIn), true);

// The bank can be broken again, and a full one has a day less. A show of its pigs goes on undisturbed.
void RenewPiggyBank(ZQ_LbMainMediator& lobby) {
  const auto& breaking = lobby.m_pLbPiggyYinhPanel;
  const bool isOpen = breaking && breaking->gameObject->ActiveInHierarchy();
  // Stands before the changes to the player's fields, so a running show doesn't have its series
  // and gold reset under it.
  if (isOpen && !breaking->broken_btn->gameObject->ActiveSelf()) return;
  ZQ_LbPlayerNode& player = *GDUtil::LobbyPlayerNode();
  // Opens the bank again in any case, but starts the series anew only if the last one was
  // finished, which left a 0 here. A series broken off halfway keeps its place.
  if (std::exchange(player.m_iIsCanOpenPig, 1) == 0) player.m_iOpenPigTime = 0;
  int& daysLeft = player.m_iClearPigLeftDay;
  // A negative value means that no countdown runs, and the first test keeps it from sinking
  // further. From 2 the day leads to 1 and the gold stays; from 1 it leads to 0, so the gold is
  // cleared and the countdown switched off with -1.
  if (daysLeft >= 0 && --daysLeft < 1) {
    daysLeft = -1;
    player.m_iPigGold = 0;
  }
  // Both views are drawn last, when the fields already hold the new day's values, and only if they
  // are on the screen.
  if (isOpen) breaking->ShowPanel();
  const auto centre = lobby.fuliCenterPanel();
  if (centre->pig_layer->gameObject->ActiveInHierarchy()) centre->ShowPigLayer();
}

// Runs when NewDay announces a new day, and works from local data where it can: the reliefs are
// reset by rule and VIP level without waiting for a login.
void BeginDay() {
  ZQ_LbMainMediator& lobby = *ZQ_LbMainMediator::Instance();
  if (const auto& page = lobby.m_pLbMonthDailyNewSignPanel) page->Renew();
  welfare::BeginRedDots();
  lobby.fuliCenterPanel()->DelayRefresh();
  ZQ_LbPlayerNode& player = *GDUtil::LobbyPlayerNode();
  // Must come before Relief() below, so that it works with the new day's number and not with
  // yesterday's remainder.
  player.m_iRemainReceiveTimes = rules::ReliefsADay(player.getVipLevel());
  lobby.fuliCenterPanel()->Relief();
  RenewPiggyBank(lobby);
}
const bool kBeginsDay = (NewDay::Begins.Add(BeginDay), true);

}  // namespace

void ZQ_LbMainMediator::HandleGetDailySignInfo(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // Without the SuccessOf of the other handlers: the page receives the record whatever its result,
  // so ParseReceiveData has to deal with refusals too.
  MonthDailyNewSignPanel()->ParseReceiveData(RecordReader::Quiet(pMsg).Read<GetDailySignInfoRes>());
}

void ZQ_LbMainMediator::HandleGetPiggyYinhInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto info = SuccessOf<GetPiggyYinhInfoResDef>(pMsg);
  if (!info) return;
  // Both fields are set before the panel and the left menu are told, so neither works with the old
  // amount.
  GDUtil::LobbyPlayerNode()->m_iPigGold = info->iPigGold;
  GDUtil::LobbyPlayerNode()->m_iIsCanOpenPig = info->iIsCanOpenPig;
  PiggyYinhPanel()->Refresh();
  LeftMenuPanel()->OnGetPigYinhInfo();
}

void ZQ_LbMainMediator::HandleOpenPiggyYinhRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto opened = SuccessOf<OpenPiggyYinhResDef>(pMsg);
  if (opened) PiggyYinhPanel()->OnOpenPig(opened->iGetGold, opened->iShowIndex, opened->iShowSmallPig);
}

void ZQ_LbMainMediator::HandleNewPlayerActivityInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // Nothing from the reply is handed over; the command's handler for this type puts the info and
  // the ladders in Global.
  if (SuccessOf<NewPlayerActivityInfoResDef>(pMsg)) NewPlayerActivityPanel()->reflash(1);
}

void ZQ_LbMainMediator::HandleGetNewPlayerActivityAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto awards = AwardsOf<GetNewPlayerActivityAwardResDef, NewPlayerActivityAwardMsgRender>(
      pMsg, &GetNewPlayerActivityAwardResDef::awardSize);
  if (awards) NewPlayerActivityPanel()->dropAward(awards->ids, awards->counts);
}

void ZQ_LbMainMediator::HandleGetNewDailyInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // InitData takes 0 for the day's tasks and 1 for the week's, as in the handler below.
  if (SuccessOf<GetNewDailyTaskInfoResDef>(pMsg)) TaskPanel()->InitData(0);
}

void ZQ_LbMainMediator::HandleGetNewWeekInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (SuccessOf<GetNewWeekTaskInfoResDef>(pMsg)) TaskPanel()->InitData(1);
}

void ZQ_LbMainMediator::HandleGetNewDailyTaskAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  using Head = GetNewDailyTaskAwardResMsg;
  ShowTaskAwards(*this, AwardsOf<Head, NewDailyTaskAwardRender>(pMsg, &Head::iAwardSize), kTaskAward);
}

void ZQ_LbMainMediator::HandleGetNewWeekTaskAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  using Head = GetNewWeekTaskAwardResMsg;
  ShowTaskAwards(*this, AwardsOf<Head, NewWeekTaskAwardRender>(pMsg, &Head::iAwardSize), kTaskAward);
}

void ZQ_LbMainMediator::HandleGetNewDailyTaskBoxAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  using Head = GetNewDailyTaskBoxAwardResMsg;
  const auto awards = AwardsOf<Head, GetNewDailyTaskBoxAwardRender>(pMsg, &Head::iAwardSize);
  ShowTaskAwards(*this, awards, kBoxAward);
  // Tells the scripts about the season supply's red dot, and only after a box was really paid. The
  // week's box sends no such event.
  if (awards) RunLobbyScript("EventSystem.SendEvent('RefreshSeasonSupplyRedDotMsg')");
}

void ZQ_LbMainMediator::HandleGetNewWeekTaskBoxAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  using Head = GetNewWeekTaskBoxAwardResMsg;
  ShowTaskAwards(*this, AwardsOf<Head, GetNewWeekTaskBoxAwardRender>(pMsg, &Head::iAwardSize), kBoxAward);
}
