/*
 * Takes the server's replies about reliefs, sign-in, shared draws, tasks, new-player activities
 * and the piggy bank, and turns them into changes of the player's data and of Global. The table of
 * routes pairs a reply type with its handler; a handler decodes the record, leaves on a refusal,
 * then credits what was won and stores the new state. The new daily and weekly tasks share
 * templates that keep the head, the task list and the parsed configs in Global, which the award
 * handlers later update in place. A relief whose answer got lost is counted by watching the gold,
 * and a late reply takes that count back first.
 */
#include <nlohmann/json.hpp>

#include "app/CenterServerManage.h"
#include "data/global/GlobalRecords.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "engine/reflect/Json.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/command/CommandHelpers.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/welfare/MsgUtil.h"
#include "lobby/welfare/SignInRewards.h"
#include "lobby/wheels/ZQ_LbShareLottPanel.h"
#include "net/records/lobby/InventoryKinds.h"
#include "net/records/lobby/PropRecords.h"
#include "net/records/lobby/ShareWheel.h"
#include "net/records/lobby/TaskRecords.h"
#include "platform/PlatformAPI.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/lobby/LobbyScripts.h"
#include "trade/shop/HeartwarmingGift.h"

using global_data::FindBy;
using namespace lobby_command;

namespace {

using Type = ZQ_LbMsgType;

// Clamps instead of cutting off the high bits: 3,000,000,000 becomes 2,147,483,647, where a plain
// conversion would give a negative number.
int Narrow(int64_t count) { return std::clamp<int64_t>(count, INT32_MIN, INT32_MAX); }

// Here a gun is no prop: what it brings is told with the inventory.
void GrantTaskAward(int id, int64_t count) {
  // Gold is tested first and goes on with its full 64-bit count; props are narrowed to int. An id
  // that is neither gold, red gem, prop nor gun falls through and credits nothing.
  if (id == ZQ_PropManage::g_iVoskPoint) return Player().AddMoney(count);
  if (id == ZQ_PropManage::g_iRedGemID || ZQ_PropManage::GetPropDes(id)) return Player().Grant(id, Narrow(count));
  // The count isn't used for a gun: the weapons are asked for anew, and that answer brings the gun
  // in.
  if (ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(id)) ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kWeapons);
}

// Each award record is unpacked by position, so its two members must stay in the order id, count.
template <class Award>
void GrantAll(const std::vector<Award>& awards) {
  for (const auto& [id, count] : awards) Player().Grant(id, count);
}

// The tasks of the day and of the week differ only in their types.
template <class Text, class Info, class Task, class Config>
void TakeTasks(const Bytes& reply, std::shared_ptr<Info>& info, std::vector<Task>& tasks,
               OrderedMap<int, Config>& configs, std::optional<Config> (*parse)(const std::string&)) {
  // Tasks of this type get no entry in configs, though they stay in the task list. Code that looks
  // up a task's config by its id must be ready to find none.
  constexpr int kShareTask = 9;
  int offset = 0;
  // On a refusal the function leaves before anything is touched, so the former info, tasks and
  // configs stay together as one consistent set.
  const auto head = SuccessOf<Info>(reply, offset);
  if (!head) return;
  info = std::make_shared<Info>(*head);
  BlockReader reader(reply, offset);
  // The same reader goes on through the block, so the tasks have to be read before the configs
  // that lie behind them, and both sizes come from the head.
  tasks = reader.ReadList<Task>(head->iTaskSize);
  configs.clear();
  for (const Text& text : reader.ReadList<Text>(head->iConfigSize)) {
    const auto config = parse(text.szConfig);
    // A text that can't be parsed is left out without stopping the rest. Of two configs with the
    // same iTaskId the later one stays.
    if (config && config->iTaskType != kShareTask) configs[config->iTaskId] = *config;
  }
}

// Marks the claimed task, stores the new points and credits the awards that follow the head. The
// new state comes from the reply itself, so the list needn't be requested again after a successful
// claim.
template <class Reply, class Award, class Info, class Task>
void TakeTaskAward(const Bytes& reply, const std::shared_ptr<Info>& info, std::vector<Task>& tasks) {
  constexpr int kClaimed = 1;
  int offset = 0;
  const auto head = SuccessOf<Reply>(reply, offset);
  if (!head) return;
  const int index = head->iTaskIndex;
  // The index is a position in the list as TakeTasks stored it, counted from 0. With 5 tasks, 4
  // marks the last, while 5 or -1 marks none; std::ssize is signed, so -1 isn't turned into a huge
  // number. The points and awards are still taken then.
  if (index >= 0 && index < std::ssize(tasks)) tasks[index].iTaskState = kClaimed;
  // This is the new total and replaces the old one; adding it would count earlier points twice.
  // The pointer is null until a task list has been received.
  if (info) info->iActivityPoint = head->iActivityNum;
  GrantAll(BlockReader(reply, offset).template ReadList<Award>(head->iAwardSize));
}

// Same course as TakeTaskAward, but a box belongs to no single task: only the box index in the
// info moves, and it is overwritten with the server's value.
template <class Reply, class Award, class Info>
void TakeBoxAward(const Bytes& reply, const std::shared_ptr<Info>& info) {
  int offset = 0;
  const auto head = SuccessOf<Reply>(reply, offset);
  if (!head) return;
  if (info) info->iBoxIndex = head->iBoxIndex;
  GrantAll(BlockReader(reply, offset).template ReadList<Award>(head->iAwardSize));
}

// Shared by the normal reply and by CountReliefIfPaid. The count stops at 0, so it doesn't go
// negative when the server pays one more than is known here.
void CountRelief() {
  Global::g_bReceiveRelief = true;
  if (Player().m_iRemainReceiveTimes > 0) --Player().m_iRemainReceiveTimes;
}

// Only the login tells how many reliefs are left. But they go to the broke alone, so the gold that the lobby asks for
// after a lost answer shows whether one was paid.
int64_t goldBeforeRelief = 0;
// Remembers that a relief was counted without its reply, so that UncountRelief knows whether there
// is something to take back. With 3 left, a lost but paid relief makes it 2; its late reply first
// restores 3, and HandleDailyGet then counts down to 2 again.
bool isCountedUnheard = false;

void CountReliefIfPaid() {
  // Takes itself off before judging, so one lost answer is settled by one refresh. Gold that rises
  // at a later refresh, say from a task, must not pass for a relief.
  ZQ_LbMainMediator::Instance()->RefreshPropAndEquipmentResp.Remove(&CountReliefIfPaid);
  isCountedUnheard = Player().m_iMoney > goldBeforeRelief;
  if (isCountedUnheard) CountRelief();
}

// Notes the gold at the moment the answer is given up and waits for the inventory refresh. It
// sends no request itself, and outside the lobby it does nothing.
void FollowLostRelief(int type) {
  if (type != Type::DAILY_GET || !Global::IsInLobby()) return;
  goldBeforeRelief = Player().m_iMoney.gold;
  ZQ_LbMainMediator::Instance()->RefreshPropAndEquipmentResp.AddOnce(&CountReliefIfPaid);
}
// The comma expression registers the callback while the program's globals are initialised; the
// constant itself only gives that call a place to stand.
const bool kFollowsLostReliefs = (ZQ_LbHttpMsgReq::OnUnanswered.Add(FollowLostRelief), true);

// The late reply counts it.
void UncountRelief(int type) {
  if (type != Type::DAILY_GET || !Global::IsInLobby()) return;
  // If the late reply comes before the refresh, the waiting check has to go: HandleDailyGet counts
  // this relief, and the check would count it a second time.
  ZQ_LbMainMediator::Instance()->RefreshPropAndEquipmentResp.Remove(&CountReliefIfPaid);
  // The exchange clears the mark as it reads it, so the count is given back once at most.
  if (std::exchange(isCountedUnheard, false)) ++Player().m_iRemainReceiveTimes;
}
const bool kCountsLateReliefsOnce = (ZQ_LbHttpMsgReq::OnLateReply.Add(UncountRelief), true);

// Every handler of this file has its row here. RefreshPlayerTaskData has none, because it sends a
// request and takes no reply.
const LobbyCommandRoutes kRoutes = {
    {Type::DAILY_GET, &ZQ_LbMainCommand::HandleDailyGet},
    {Type::GET_DAILY_SIGN_INFO, &ZQ_LbMainCommand::HandleGetDailySign},
    {Type::GET_WELFARE_CENTER, &ZQ_LbMainCommand::HandleFuliCenterAwardRes},
    {Type::LUMIO_SHARE_LOTTERY, &ZQ_LbMainCommand::HandleLumioShare},
    {Type::GET_PLAYER_TASK_DATA, &ZQ_LbMainCommand::HandleGetPlayerTaskData},
    {Type::OPEN_PIGGY_YINH_REQ, &ZQ_LbMainCommand::HandleOpenPiggyYinhRes},
    {Type::HANDLE_GET_NEWER_TASK_INFO, &ZQ_LbMainCommand::HandleGetNewerTaskInfoRes},
    {Type::HANDLE_RECEIVE_NEWER_TASK_AWARD, &ZQ_LbMainCommand::HandleReceiveNewerTaskAwardRes},
    {Type::HANDLE_GET_DAILY_TASK_INFO, &ZQ_LbMainCommand::HandleGetDailyTaskInfoRes},
    {Type::HANDLE_RECEIVE_DAILY_TASK_AWARD, &ZQ_LbMainCommand::HandleReceiveDailyTaskAwardRes},
    {Type::GET_NEW_PLAYER_ACTIVTY_INFO_REQ, &ZQ_LbMainCommand::HandleNewPlayerActivityInfoRes},
    {Type::GET_NEW_PLAYER_ACTIVTY_AWARD_REQ, &ZQ_LbMainCommand::HandleGetNewPlayerActivityAwardRes},
    {Type::GET_NEW_DAILY_TASK_INFO_REQ, &ZQ_LbMainCommand::HandleGetNewDailyInfoRes},
    {Type::GET_NEW_DAILY_TASK_AWARD_REQ, &ZQ_LbMainCommand::HandleGetNewDailyTaskAwardRes},
    {Type::GET_NEW_DAILY_TASK_BOX_AWARD_REQ, &ZQ_LbMainCommand::HandleGetNewDailyTaskBoxAwardRes},
    {Type::GET_NEW_WEEK_TASK_INFO_REQ, &ZQ_LbMainCommand::HandleGetNewWeekInfoRes},
    {Type::GET_NEW_WEEK_TASK_AWARD_REQ, &ZQ_LbMainCommand::HandleGetNewWeekTaskAwardRes},
    {Type::GET_NEW_WEEK_TASK_BOX_AWARD_REQ, &ZQ_LbMainCommand::HandleGetNewWeekTaskBoxAwardRes},
};

}  // namespace

void ZQ_LbMainCommand::HandleDailyGet(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto relief = SuccessOf<DailyGetResDef>(pMsg);
  if (!relief) return;
  CountRelief();
  Player().AddMoney(relief->iReceiveGoldMoney);
}

// One record type serves several requests, and iResType tells how to read its json. A spin brings
// a prop, a sign-in brings gold and also updates the month's record; other kinds credit nothing
// here.
void ZQ_LbMainCommand::HandleGetDailySign(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = SuccessOf<GetDailySignInfoRes>(pMsg);
  if (!reply) return Log::Error("获取签到信息失败！！！");
  Guarded("the sign-in's reply", [&] {
    if (reply->iResType == SignInRequest::kSpin) {
      const auto draw = ParseJson<NewSignLottData>(reply->json.Get());
      Player().Grant(draw.propId, draw.propNum);
    } else if (reply->iResType == SignInRequest::kSignIn) {
      Player().AddMoney(ParseJson<SignedInGotRewardData>(reply->json.Get()).awardNum);
      Global::updateMonthSign();
    }
  });
}

// Read yields the items or nothing. The crediting is handed to Present as a callback, so showing
// and granting go through one call.
void ZQ_LbMainCommand::HandleFuliCenterAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (const auto items = heartwarming_gift::Read(pMsg)) {
    heartwarming_gift::Present(*items, [](int id, int count) { Player().Grant(id, count); });
  }
}

// The meaning of iPropId depends on shareType: after a draw it is the prop that was won, after a
// share it is the new state of the draw and is stored in g_lumioLott.
void ZQ_LbMainCommand::HandleLumioShare(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  using namespace share_wheel;
  const auto reply = SuccessOf<LumioShareLottRes>(pMsg);
  if (!reply) return;
  if (reply->shareType == kDraw) {
    Global::g_lumioLott = kHasDrawn;
    Player().Grant(reply->iPropId, reply->iPropNum);
    ZQ_LbMainMediator::Instance()->ShareLottPanel()->OnLottSucess(reply->iPropId, reply->iPropNum);
  } else if (reply->shareType == kShared) {
    Global::g_lumioLott = reply->iPropId;
    // A late reply still updates the state, but doesn't open the wheel over whatever the player is
    // doing by now.
    const bool opens = Global::g_lumioLott == kMayDraw && !ZQ_LbHttpMsgReq::IsReplyLate();
    if (opens) ZQ_LbMainMediator::Instance()->ShareLottPanel()->ShowPanel();
  }
}

void ZQ_LbMainCommand::HandleGetPlayerTaskData(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // Only 0 blocks the report here, whereas RefreshPlayerTaskData sends its request only at 1.
  if (CenterServerManage::m_iIfRefreshPlayerTask == 0) return;
  const auto data = RecordReader(pMsg).ReadWhole<GetPlayerTaskDataRes>();
  if (!data) return;
  // The ordered variant of json keeps the keys in the order written here; the default one would
  // sort them by name.
  const std::string text = nlohmann::ordered_json{
      {"totalWinMoney", data->totalWinMoney.Get()},
      {"dayWinMoney", data->dayWinMoney.Get()},
      {"gunValue", data->gunValue},
      {"totalWinGem", data->totalWinGem.Get()},
      {"dayWinGem",
       data->dayWinGem.Get()}}.dump();
  Log::Info("get player task data: {}", text);
  PlatformAPI::ReportPlayerTaskData(text);
}

void ZQ_LbMainCommand::HandleOpenPiggyYinhRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  constexpr int kFirstPig = 1;
  const auto opened = SuccessOf<OpenPiggyYinhResDef>(pMsg);
  if (!opened) return;
  ZQ_LbPlayerNode& player = Player();
  // The hammer parts are paid with the first pig of a series alone. A reply with iShowIndex 1 uses
  // up g_OpenPigNeed of them, one with 2 uses none.
  if (opened->iShowIndex == kFirstPig) player.UseProp(ZQ_PropManage::g_iHammerPart, Global::g_OpenPigNeed);
  player.AddMoney(opened->iGetGold);
  // No small pig follows, so the series is over and the bank is emptied and locked. The zero in
  // m_iIsCanOpenPig is also what the mediator looks for at the start of a day to begin a new
  // series.
  if (opened->iShowSmallPig == 0) player.m_iPigGold = player.m_iIsCanOpenPig = Global::g_iOrginPiggyGold = 0;
  player.m_iOpenPigTime = opened->iShowIndex;
  player.openPigLog.push_back(opened->iGetGold);
}

void ZQ_LbMainCommand::HandleGetNewerTaskInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  constexpr int kNoNewerTasks = 1;
  // SuccessOf won't do here, since result 1 isn't a mere refusal: it says that the newer tasks are
  // over. Other results apart from 0 change neither the flag nor the list.
  RecordReader reader(pMsg);
  const auto head = reader.Read<GetNewerTaskInfoResDef>();
  if (head.iResult == kNoNewerTasks) Player().m_bHaveNewerTask = false;
  if (head.iResult == 0) Player().m_listNewerTaskInfo = reader.ReadList<NewerTaskInfoDef>(head.iNewerTaskNum);
}

// The reply describes the next step of the task, not what was just earned. The award is therefore
// taken from the entry held locally, and a reply for a task that isn't in the list credits
// nothing.
void ZQ_LbMainCommand::HandleReceiveNewerTaskAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto next = SuccessOf<ReceiveNewerTaskAwardResDef>(pMsg);
  const auto* task =
      next ? FindBy(Player().m_listNewerTaskInfo, &NewerTaskInfoDef::iTaskType, next->iTaskType) : nullptr;
  if (!task) return;
  GrantTaskAward(task->iAwardId, task->iAwardNum);
  // Has to be noted before the calls below, which finish the task or put the next step in place of
  // this entry.
  Player().m_iNewerTaskAwardId = task->iAwardId;
  Player().m_iNewerTaskAwardNum = task->iAwardNum;
  // A next step that needs nothing means that there is none, so the task is closed instead of
  // updated.
  if (next->iNeedNum == 0) return Player().FinishNewerTask(next->iTaskType);
  Player().UpdateNewerTaskInfo(next->iTaskType, {next->iTaskType, next->iTaskStep, next->iNeedNum, next->iTaskProgress,
                                                 next->iAwardId, next->iAwardNum});
}

void ZQ_LbMainCommand::HandleGetDailyTaskInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  int offset = 0;
  const auto head = SuccessOf<GetDailyTaskInfoResDef>(pMsg, offset);
  if (head) Player().m_listDailyTaskInfo = BlockReader(pMsg, offset).ReadList<DailyTaskInfoDef>(head->iNewerTaskNum);
}

void ZQ_LbMainCommand::HandleReceiveDailyTaskAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  constexpr int kPaysByBet = 1;
  const auto next = SuccessOf<ReceiveDailyTaskAwardResDef>(pMsg);
  const auto* task = next ? FindBy(Player().m_listDailyTaskInfo, &DailyTaskInfoDef::iTaskId, next->iTaskId) : nullptr;
  if (!task) return;
  // Widened before multiplying: an award of 300,000 at a bet of 10,000 makes 3,000,000,000, too
  // much for an int. Gold is passed on in full, while m_iDailyTaskAwardNum below holds the clamped
  // 2,147,483,647.
  const int64_t count = int64_t{task->iAwardNum} * (task->iTaskType == kPaysByBet ? Player().m_iGunBetValue : 1);
  GrantTaskAward(task->iAwardId, count);
  Player().m_iDailyTaskAwardId = task->iAwardId;
  Player().m_iDailyTaskAwardNum = Narrow(count);
  if (next->iNeedNum == 0) return Player().FinishDailyTask(next->iTaskId);
  Player().UpdateDailyTaskInfo(next->iTaskId, {next->iTaskId, next->iTaskType, next->iTaskStep, next->iSubtaskType,
                                               next->iNeedNum, next->iTaskProgress, next->iAwardId, next->iAwardNum});
}

void ZQ_LbMainCommand::HandleNewPlayerActivityInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  int offset = 0;
  const auto info = SuccessOf<NewPlayerActivityInfoResDef>(pMsg, offset);
  if (!info) return;
  Global::newPlayerActivityInfoRes = std::make_shared<NewPlayerActivityInfoResDef>(*info);
  // Cleared only after a success, so a refusal keeps the former ladders. They are then stored by
  // iActivityId, and a text that can't be parsed is skipped.
  Global::g_dicNewPlayerActivityConfog.clear();
  for (const auto& text : BlockReader(pMsg, offset).ReadList<NewPlayerActivityConfigStr>(info->iConfigLength)) {
    const auto ladder = MsgUtil::parseNewPlayerActivity(text.szConfig);
    if (ladder) Global::g_dicNewPlayerActivityConfog[ladder->iActivityId] = *ladder;
  }
}

void ZQ_LbMainCommand::HandleGetNewPlayerActivityAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  int offset = 0;
  const auto claim = SuccessOf<GetNewPlayerActivityAwardResDef>(pMsg, offset);
  if (!claim) return;
  if (const auto& info = Global::newPlayerActivityInfoRes) {
    // The order of these pointers is the server's numbering of changeType, which starts at 1: type
    // 3 gives index 2, iBetStep. They point into the shared record, so the write is seen by
    // everyone who holds it. An unknown type moves no step, but its awards are still credited.
    int32_t* const steps[] = {&info->iLoginStep, &info->iKillFishStep, &info->iBetStep, &info->iMatchStep};
    const int ladder = claim->changeType - 1;
    if (ladder >= 0 && ladder < std::ssize(steps)) *steps[ladder] = claim->changeStep;
  }
  GrantAll(BlockReader(pMsg, offset).ReadList<NewPlayerActivityAwardMsgRender>(claim->awardSize));
}

void ZQ_LbMainCommand::HandleGetNewDailyInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // Only the text type has to be named; the head, task and config types follow from the globals
  // passed in. Info, tasks and configs must therefore all be the day's, or all the week's.
  TakeTasks<NewDailyTaskConfigStr>(pMsg, Global::newDailyTaskInfo, Global::newDailyTasks,
                                   Global::g_dicNewDailyTaskConfig, MsgUtil::parseNewDailyConfig);
}

void ZQ_LbMainCommand::HandleGetNewDailyTaskAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  TakeTaskAward<GetNewDailyTaskAwardResMsg, NewDailyTaskAwardRender>(pMsg, Global::newDailyTaskInfo,
                                                                     Global::newDailyTasks);
}

void ZQ_LbMainCommand::HandleGetNewDailyTaskBoxAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  TakeBoxAward<GetNewDailyTaskBoxAwardResMsg, GetNewDailyTaskBoxAwardRender>(pMsg, Global::newDailyTaskInfo);
}

void ZQ_LbMainCommand::HandleGetNewWeekInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  TakeTasks<NewWeekTaskConfigStr>(pMsg, Global::newWeekTaskInfo, Global::newWeekTasks, Global::g_dicNewWeekTaskConfig,
                                  MsgUtil::parseNewWeekConfig);
}

void ZQ_LbMainCommand::HandleGetNewWeekTaskAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  TakeTaskAward<GetNewWeekTaskAwardResMsg, NewWeekTaskAwardRender>(pMsg, Global::newWeekTaskInfo, Global::newWeekTasks);
}

void ZQ_LbMainCommand::HandleGetNewWeekTaskBoxAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  TakeBoxAward<GetNewWeekTaskBoxAwardResMsg, GetNewWeekTaskBoxAwardRender>(pMsg, Global::newWeekTaskInfo);
}

// Asks for the data only after a successful agent login and with the refresh switched on. The
// answer goes to HandleGetPlayerTaskData, which reports it to the platform.
void ZQ_LbMainCommand::RefreshPlayerTaskData() {
  REPLACEABLE(this);
  if (Global::CheckIsUseAgentLogin() && Global::ifAgentLoginSuccess &&
      CenterServerManage::m_iIfRefreshPlayerTask == 1) {
    ZQ_LbHttpMsgReq::SendGetPlayerTaskDataReq();
  }
}
