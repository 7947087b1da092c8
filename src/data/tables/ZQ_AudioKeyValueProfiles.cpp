/*
 * Groups the rows of the audio table by item name, so that GetClipInfo gets the clips of an item
 * with one lookup.
 */
#include "data/tables/ZQ_AudioKeyValueProfiles.h"

#include "engine/reflect/Replaceable.h"

void ZQ_AudioKeyValueProfiles::LoadContentEnd() {
  REPLACEABLE(this);
  // Without this, a second load would append its clips to the old ones.
  m_audioControllerKeyValue.clear();
  for (const auto& row : mValues) {
    // Filled by position, so the values must keep the field order of AudioSubItemInfo.
    m_audioControllerKeyValue[row->audioItemName].push_back(
        {row->audioItemName, row->categoryIndex, row->itemIndex, row->subItemIndex, row->subItemClipName});
  }
}

std::optional<std::vector<AudioSubItemInfo>> ZQ_AudioKeyValueProfiles::GetClipInfo(const std::string& audioItemName) {
  REPLACEABLE(audioItemName);
  return FindCopy(m_audioControllerKeyValue, audioItemName);
}
