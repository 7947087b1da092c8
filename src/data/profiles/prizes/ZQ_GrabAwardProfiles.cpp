/*
 * Loads the gold ranges of the grab-award game and finds the range that an amount falls into. The
 * list keeps the order of the text, and the lookups for the lowest and highest score rely on it
 * rising.
 */
#include "data/profiles/prizes/ZQ_GrabAwardProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kMostRanges = 100;

void ReadRange(const ConfSection& section, GrabAwardAttribute& range) {
  section.Read({
      {"award_id", range.awardId},
      {"min_gold", range.iMinGold},
      {"max_gold", range.iMaxGold},
      {"type", range.type},
      {"speed", range.speed},
  });
}

}  // namespace

void Stringutil::parseGrabAwardInfo(const std::string& str) {
  // The sections are named by their bare number, from 1 on, and the first award_id below 1 ends
  // the list.
  ReadRecords("{0}", {1, kMostRanges}, StopBelow("award_id", 1), BeginConfigText(str).m_listGrapAwardAttribute,
              ReadRange);
}

bool ZQ_GrabAwardProfiles::ParseConf(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_listGrabAwardAttribute = data.m_listGrapAwardAttribute;
  return true;
}

int ZQ_GrabAwardProfiles::GetMinScore() {
  REPLACEABLE();
  return FieldOr(ItemAt(m_listGrabAwardAttribute, 0), &GrabAwardAttribute::iMinGold);
}

int ZQ_GrabAwardProfiles::GetMaxScore() {
  REPLACEABLE();
  return FieldOr(LastItem(m_listGrabAwardAttribute), &GrabAwardAttribute::iMaxGold);
}

// Returns a position in the list, not an awardId. With ranges 1 to 100 and 101 to 500, 100 gives 0
// and 101 gives 1, but 600 gives 0 too.
int ZQ_GrabAwardProfiles::GetAwardIndex(int gold) {
  REPLACEABLE(gold);
  const auto found = std::ranges::find_if(
      m_listGrabAwardAttribute, [=](const auto& range) { return range->iMinGold <= gold && gold <= range->iMaxGold; });
  return found == m_listGrabAwardAttribute.end() ? 0 : found - m_listGrabAwardAttribute.begin();
}
