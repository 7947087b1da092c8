/*
 * Reads merge recipes from config text and indexes them both by the item made and by the items
 * needed. `parseMergeInfo` collects them in `ZQ_ConfGameData`, and the first `ParseConf` builds
 * the two maps from there. Lookups read only these maps, so they find nothing before that.
 */
#include "data/profiles/collecting/ZQ_MergeProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kMostRecipes = 1000;

void ReadRecipe(const ConfSection& section, MergeAttribute& recipe) {
  section.Read({
      {"target_item", recipe.targetItemId},
      {"need_item", recipe.needItemId},
      {"need_gold", recipe.needGold},
      {"need_gem", recipe.needGem},
  });
}

}  // namespace

void Stringutil::parseMergeInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  ReadRecords("merge_info_{0}", {1, kMostRecipes}, StopAt("target_item", 0), data.m_lisMergeAttri, ReadRecipe);
}

bool ZQ_MergeProfiles::ParseConf(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_dicMergeAttri = IndexBy(data.m_lisMergeAttri, &MergeAttribute::targetItemId, "mergeInfo");
  // Built from the first map, not from the raw list, so that both maps hold the same recipes.
  m_dicNeedBookAttri = GroupBy(RecordsOf(m_dicMergeAttri), &MergeAttribute::needItemId);
  // A recipe that needs {5, 5, 7} is filed under 5 twice, one right after the other, and `unique`
  // leaves one. It compares pointers, so different recipes with equal contents both stay.
  for (auto& [item, recipes] : m_dicNeedBookAttri)
    recipes.erase(std::unique(recipes.begin(), recipes.end()), recipes.end());
  return true;
}

std::shared_ptr<MergeAttribute> ZQ_MergeProfiles::getMergeAttriByTargetId(int itemId) {
  REPLACEABLE(itemId);
  return FindRecord(m_dicMergeAttri, itemId);
}

std::optional<Records<MergeAttribute>> ZQ_MergeProfiles::getListByBookId(int itemId) {
  REPLACEABLE(itemId);
  return FindCopy(m_dicNeedBookAttri, itemId);
}
