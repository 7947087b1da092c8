/*
 * Each flow turns a number of bursts into the order in which a timeline plays its sections.
 * SetBoomCount has to come before GetJumpFlow, since the stored count starts at -1. One flow edits
 * the authored list that it is given; the others ignore it and build a new one, mostly with
 * InTurn, and close it with their last section.
 */
#include "room/shows/JumpFlows.h"

#include <algorithm>

#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kBurstsForFinale = 14;

// A count of zero or less gives an empty list, so a flow with one burst or none goes straight to
// its closing section.
std::vector<JumpData> InTurn(int count, const char* first, const char* second) {
  std::vector<JumpData> order;
  for (int i = 0; i < count; ++i) order.push_back(JumpData::Counted(i % 2 == 0 ? first : second));
  return order;
}

}  // namespace

void CountedJumpFlow::SetBoomCount(int boomCount) {
  REPLACEABLE(this, boomCount);
  _loopCount = boomCount;
}

std::vector<JumpData> UsualJumpFlow::GetJumpFlow(std::vector<JumpData> jumpDataList) {
  REPLACEABLE(this, jumpDataList);
  std::vector<JumpData> order = InTurn(_loopCount - 1, "Loop", "Loop");
  order.insert(order.begin(), JumpData::Counted("Appear"));
  order.push_back(JumpData::Counted("end"));
  return order;
}

std::vector<JumpData> JumpFlow_DarkLeopard::GetJumpFlow(std::vector<JumpData> jumpDataList) {
  REPLACEABLE(this, jumpDataList);
  std::vector<JumpData> order = InTurn(_loopCount - 1, "Loop1", "Loop2");
  order.push_back(JumpData::Counted("end"));
  return order;
}

std::vector<JumpData> JumpFlow_FireZhuGeLiang::GetJumpFlow(std::vector<JumpData> jumpDataList) {
  REPLACEABLE(this, jumpDataList);
  // An odd count is logged but still played: the division below drops the odd burst, so 3 bursts
  // give one section and "end".
  if (_loopCount % 2 != 0) Log::Error("1588 表演数值拆分出错");
  const bool hasFinale = _loopCount >= kBurstsForFinale;
  // A section shows two bursts, and the finale takes one section's place. 6 bursts give 3 - 0 = 3
  // sections; 14 give 7 - 1 = 6, then the transition and "dead3".
  std::vector<JumpData> order = InTurn(_loopCount / 2 - hasFinale, "dead1", "dead2");
  if (hasFinale) order.push_back(JumpData::Counted(specialTransitionName));
  order.push_back(JumpData::Counted(hasFinale ? "dead3" : "end"));
  return order;
}

std::vector<JumpData> JumpFlow_LinLongBaoTa::GetJumpFlow(std::vector<JumpData> jumpDataList) {
  REPLACEABLE(this, jumpDataList);
  // The second argument counts the repeats after the first play, so 3 bursts pass 2. An authored
  // order without "Loop" gets it at its end.
  const auto loop = std::ranges::find(jumpDataList, _loopClipName, &JumpData::JumpName);
  (loop == jumpDataList.end() ? jumpDataList.emplace_back() : *loop) = JumpData::Counted(_loopClipName, _loopCount - 1);
  return jumpDataList;
}

void ZQ_JumpFlowCommonStyle::SetFinalPerformGoldBombCount(int count) {
  REPLACEABLE(this, count);
  _finalPerformGoldBombCount = count;
}

std::vector<JumpData> ZQ_JumpFlowCommonStyle::GetJumpFlow(std::vector<JumpData> jumpDataList) {
  REPLACEABLE(this, jumpDataList);
  using enum CommonJumpFlowStyle::JUMPFLOWSTYLE;
  if (Jumpflowstyle != OneLoop && Jumpflowstyle != OneLoopWithOneFixedAppearClip) return {};
  const bool appears = Jumpflowstyle == OneLoopWithOneFixedAppearClip;
  // With "Appear", 3 bursts of which the final clip shows 2 leave one loop. A negative result is
  // logged and gives no loops, but the final clip still plays.
  const int loops = _loopCount - (appears ? _finalPerformGoldBombCount : 1);
  if (appears && loops < 0) Log::Error("总暴币波数小于最后一波需要的表演暴币波数");
  std::vector<JumpData> order = InTurn(loops, "loopPerformClip", "loopPerformClip");
  if (appears) order.insert(order.begin(), JumpData::Counted("Appear"));
  order.push_back(JumpData::Counted("finalPerformClip"));
  return order;
}
