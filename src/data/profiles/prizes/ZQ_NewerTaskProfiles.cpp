/*
 * Reads the task's steps from config text into the shared config data, then publishes them as a
 * static list for lookup by step. The text must be parsed before the first ParseConfig call,
 * because later calls copy nothing.
 */
#include "data/profiles/prizes/ZQ_NewerTaskProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "engine/reflect/Replaceable.h"

namespace {

struct StepKeys {
  const char* amount;
  const char* prizeIds;
  const char* prizeCounts;
};
// Row order is the step number, so step 1 uses the NEW_TASK2 keys.
constexpr StepKeys kSteps[] = {
    {"NEW_TASK1_SHOT_NUM", "NEW_TASK1_AWARD_PROP_ID", "NEW_TASK1_AWARD_NUM"},
    {"NEW_TASK2_UNLOCK_GUN_NUM", "NEW_TASK2_AWARD_PROP_ID", "NEW_TASK2_AWARD_NUM"},
    {"NEW_TASK3_UNLOCK_GUN_NUM", "NEW_TASK3_AWARD_PROP_ID", "NEW_TASK3_AWARD_NUM"},
};

}  // namespace

void Stringutil::parseNewerTaskInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  for (const StepKeys& keys : kSteps) {
    // Steps go by position, so one with a bad prize list keeps its place.
    NewerTaskAttribute& step = *data.m_lisNewerTaskAttribute.emplace_back(std::make_shared<NewerTaskAttribute>());
    // Each step has its own guard, so a failure in the second still lets the third be read.
    Guarded(std::string("the newcomer task ") + keys.amount, [&] {
      ConfSection{"NEW_PLAYER_TASK"}.Read({
          {keys.amount, step.m_iTaskNeedNum, -1},
          {keys.prizeIds, step.m_lisPropId},
          {keys.prizeCounts, step.m_lisPropNum},
      });
    });
  }
}

bool ZQ_NewerTaskProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  // Only the pointers are copied, so both lists share the step objects.
  m_lisNewerTaskAttribute = data.m_lisNewerTaskAttribute;
  return true;
}

std::shared_ptr<NewerTaskAttribute> ZQ_NewerTaskProfiles::GetNewerTaskAttribute(int iTaskStep) {
  REPLACEABLE(iTaskStep);
  return ItemAt(m_lisNewerTaskAttribute, iTaskStep);
}
