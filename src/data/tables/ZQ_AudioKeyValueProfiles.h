#pragma once

#include "data/tables/TConfigList.h"

// The clip that fills one slot of a named audio item.
struct AudioSubItemInfo {
  std::string audioItemName;
  int categoryIndex = 0;
  int itemIndex = 0;
  int subItemIndex = 0;
  std::string subItemClipName;  // an asset key
};

struct ZQ_ConfigAudioKeyValueItem : ConfigRowAutoParse {
  std::string audioItemName;
  int categoryIndex = 0;
  int itemIndex = 0;
  int subItemIndex = 0;
  std::string subItemClipName;
};

// The clips that an audio item loads when it is first played.
class ZQ_AudioKeyValueProfiles : public TConfigList<ZQ_ConfigAudioKeyValueItem> {
 public:
  static inline OrderedMap<std::string, std::vector<AudioSubItemInfo>> m_audioControllerKeyValue;

  static std::optional<std::vector<AudioSubItemInfo>> GetClipInfo(const std::string& audioItemName);

 protected:
  void LoadContentEnd() override;
};
