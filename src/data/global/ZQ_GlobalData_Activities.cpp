/*
 * Turns activity texts, split by bars and then by underscores, into the shared static state of
 * ZQ_GlobalData, and answers questions about tasks, lucky items and time windows from that state.
 * Numeric fields go through Numbers, which gives a full set or nothing, so a half-read record is
 * not stored. The sign-in and spending updates find their task by the type in its config entry,
 * change its progress in place and then refresh the task panel.
 */
#include "app/util/TimeUtil.h"
#include "data/config/Stringutil.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/GlobalHooks.h"
#include "data/global/GlobalRecords.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/text/DateText.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "net/records/lobby/TaskKind.h"

using global_data::FindBy;

namespace {

// Counts the leading part with the current task too, so an accepted text has at least four parts
// for AddSuperTaskPart.
constexpr size_t kLeastSuperTaskParts = 5;
constexpr size_t kLuckyItemCount = 6;

template <class Definition>
bool IsOfType(const OrderedMap<int, Definition>& definitions, int taskId, int type) {
  // An id without a definition matches no type, so its task is passed over.
  const Definition* definition = definitions.Find(taskId);
  return definition && definition->iTaskType == type;
}

// The pointer leads into the vector itself, so callers change the stored task through it. It must
// not be kept once the vector grows or is refilled.
template <class Task, class Definition>
Task* FirstSignInTask(std::vector<Task>& tasks, const OrderedMap<int, Definition>& definitions) {
  const auto found = std::ranges::find_if(
      tasks, [&](const Task& task) { return IsOfType(definitions, task.iTaskId, TaskKind::SIGN); });
  return found == tasks.end() ? nullptr : &*found;
}

// The `Count` items from `first` on; nothing when one is missing or no number.
template <size_t Count>
std::optional<std::array<int, Count>> Numbers(const std::vector<std::string>& items, size_t first = 0) {
  // Items beyond the wanted range are accepted, so callers that need an exact count, such as
  // LuckyItemsOf, check it themselves.
  if (items.size() < first + Count) return std::nullopt;
  std::array<int, Count> numbers{};
  for (size_t i = 0; i < Count; ++i) {
    const std::optional<int> number = str::TryParse<int>(items[first + i]);
    if (!number) return std::nullopt;
    numbers[i] = *number;
  }
  return numbers;
}

// "label_id_count" is an award; anything else defines a task.
void AddSuperTaskPart(const std::string& part) {
  const std::vector<std::string> items = str::Split(part, '_');
  // The item count alone picks the branch: "x_12_5" stores the award {12, 5} and its label is not
  // parsed. A part that fits neither form is dropped without a message.
  if (items.size() == 3) {
    if (const auto award = Numbers<2>(items, 1))
      ZQ_GlobalData::superTaskLottConfig.push_back({(*award)[0], (*award)[1]});
  } else if (const auto task = Numbers<6>(items)) {
    const auto [id, type, detail0, detail1, awardId, awardNum] = *task;
    ZQ_GlobalData::superTaskConfig.push_back({id, type, detail0, detail1, awardId, awardNum});
  }
}

// Gives no items at all when one is malformed: the panel shows them by their place, so none can be left out.
std::vector<LuckyItemInfoDetail> LuckyItemsOf(const std::vector<std::string>& items) {
  std::vector<LuckyItemInfoDetail> lucky;
  for (const std::string& item : items) {
    const std::vector<std::string> halves = str::Split(item, '*');
    const auto numbers = Numbers<2>(halves);
    // The count is checked as well because Numbers<2> would accept "7*2*9"; only a form like "7*2"
    // passes, as {7, 2}.
    if (halves.size() != 2 || !numbers) return {};
    lucky.push_back({(*numbers)[0], (*numbers)[1]});
  }
  return lucky;
}

// From one day up, minutes are dropped: 90000 seconds are 25 hours and give "1天01小时". Shorter
// times are left to secondToStr.
std::string TimeLeftText(int64_t seconds) {
  const int64_t hours = seconds / 3600;
  if (hours >= 24) return fmt::format("{}天{:02}小时", hours / 24, hours % 24);
  return Stringutil::secondToStr(seconds);
}

}  // namespace

NewDailyTaskMsgRender* ZQ_GlobalData::getNewDailyTaskById(int taskId) {
  REPLACEABLE(taskId);
  return FindBy(newDailyTasks, &NewDailyTaskMsgRender::iTaskId, taskId);
}

NewWeekTaskMsgRender* ZQ_GlobalData::getNewWeekTaskById(int taskId) {
  REPLACEABLE(taskId);
  return FindBy(newWeekTasks, &NewWeekTaskMsgRender::iTaskId, taskId);
}

void ZQ_GlobalData::UpdateInfullSign() {
  REPLACEABLE();
  if (!newDailyTaskInfo) return;
  const auto task = std::ranges::find_if(newDailyTasks, [](const NewDailyTaskMsgRender& task) {
    return task.iTaskId > 0 && IsOfType(g_dicNewDailyTaskConfig, task.iTaskId, TaskKind::SPEND_POINTS);
  });
  // Progress serves as a flag here: a second call finds it at 1 and returns without another panel
  // refresh.
  if (task == newDailyTasks.end() || task->iTaskProgress == 1) return;
  task->iTaskProgress = 1;
  global_hooks::refreshTaskPanel();
}

// The daily task is set to 1 while the weekly one counts up, so two calls leave the daily at 1 but
// add 2 to the weekly. Call it once for each sign-in.
void ZQ_GlobalData::updateMonthSign() {
  REPLACEABLE();
  if (auto* task = FirstSignInTask(newDailyTasks, g_dicNewDailyTaskConfig); task && newDailyTaskInfo)
    task->iTaskProgress = 1;
  if (auto* task = FirstSignInTask(newWeekTasks, g_dicNewWeekTaskConfig); task && newWeekTaskInfo)
    ++task->iTaskProgress;
  global_hooks::refreshTaskPanel();
}

void ZQ_GlobalData::ParseSuperTaskInfo(const std::string& szText) {
  REPLACEABLE(szText);
  const std::vector<std::string> parts = str::Split(szText, '|');
  // Checked before the lists are cleared, so a text that is too short leaves the former
  // configuration in place.
  if (parts.size() < kLeastSuperTaskParts) return;
  // AddSuperTaskPart only appends, so without clearing, a second text would double the entries.
  superTaskLottConfig.clear();
  superTaskConfig.clear();
  // The first item is skipped: "x_3_1_0" gives id 3, progress 1 and isToday 0. If this part is
  // malformed, the former superTaskInfo stays although both lists are rebuilt.
  if (const auto current = Numbers<3>(str::Split(parts[0], '_'), 1)) {
    const auto [id, progress, isToday] = *current;
    superTaskInfo = {id, progress, isToday};
  }
  std::for_each(parts.begin() + 1, parts.end(), AddSuperTaskPart);
}

std::shared_ptr<LottAwardInfo> ZQ_GlobalData::ParseSuperTaskGetAward(const std::string& szText) {
  REPLACEABLE(szText);
  const std::vector<std::string> items = str::Split(szText, '_');
  const auto numbers = Numbers<3>(items, 1);
  // A null result means that the text was malformed and superTaskInfo was left alone. "x_4_12_5"
  // makes 4 the next task and returns award 12 with count 5.
  if (items.size() != 4 || !numbers) return nullptr;
  const auto [nextTask, awardId, awardNum] = *numbers;
  // Replaces the whole record, so the progress of the finished task does not carry over to the
  // next.
  superTaskInfo = {.iTaskId = nextTask};
  return std::make_shared<LottAwardInfo>(LottAwardInfo{awardId, awardNum});
}

void ZQ_GlobalData::ParseLuckyInfo(const std::string& szText) {
  REPLACEABLE(szText);
  const std::vector<std::string> parts = str::Split(szText, '|');
  const std::optional<int> end = str::TryParse<int>(parts[0]);
  if (parts.size() != 2 || !end) return;
  luckyEndTime = TimeUtil::TimeStampToDateTime(*end);
  const std::vector<std::string> items = str::Split(parts[1], '_');
  // The end time is already stored at this point, so a wrong item count still moves it while the
  // former items stay. Six items with a malformed one among them empty the list.
  if (items.size() == kLuckyItemCount) m_lisLuckyItems = LuckyItemsOf(items);
}

bool ZQ_GlobalData::checkHasLucky() {
  REPLACEABLE();
  return showLwLuckyStar != 0;
}

// The result tells whether the item is known, not whether it was still unbought, so buying it
// again also gives true.
bool ZQ_GlobalData::BuyItem(int itemId) {
  REPLACEABLE(itemId);
  LuckyStarItem* item = FindBy(luckyItems, &LuckyStarItem::itemId, itemId);
  if (item) item->hasBuy = 1;
  return item != nullptr;
}

bool ZQ_GlobalData::HasNewBuyItems() {
  REPLACEABLE();
  // True as soon as one id lies outside the three listed; an empty list gives false.
  return std::ranges::any_of(shopBuyItems, [](int id) {
    return !global_data::IsOneOf(
        id, {ZQ_PropManage::m_sc_iLockScreenCardID, ZQ_PropManage::m_sc_iLockFishCardID, ZQ_PropManage::m_sc_iGourdID});
  });
}

bool ZQ_GlobalData::HasGunActivityGunId() {
  REPLACEABLE();
  // Milliseconds become seconds to match the two timestamps. The start second belongs to the
  // window, the end second does not.
  const int64_t now = global_data::ServerTimeMs() / 1000;
  return now >= gunActivityStartTimeStamp && now < gunActivityEndTimeStamp && !gunActivityGunIds.empty();
}

std::string ZQ_GlobalData::GetShopDiscountLeftTime() {
  REPLACEABLE();
  const std::vector<std::string> window = str::Split(shopDiscount, '$');
  if (window.size() < 2) return {};
  const std::optional<DateTime> start = ParseDate(window[0]);
  const std::optional<DateTime> end = ParseDate(window[1]);
  const int64_t now = ticks::LocalNow();
  // Both ends count as inside the window, and the time comes from ticks::LocalNow, not from the
  // server time used for the gun activity. The tests for missing dates come first because the
  // later ones dereference them.
  if (!start || !end || now < ticks::Of(*start) || now > ticks::Of(*end)) return {};
  return TimeLeftText((ticks::Of(*end) - now) / ticks::kPerSecond);
}

bool ZQ_GlobalData::ShowFirstCrgePack() {
  REPLACEABLE();
  return IsShowFirstPayPanel;
}
