#pragma once

#include <string>

#include "data/Records.h"

struct ZQ_ConfGameData;

struct IllustratedCardAttribute {
  int cardId = 0;  // its prop id
  std::string fishName;
  std::string fishType;  // a number, by which the pictures are named
  int iCardColor = 0;
  int iGoldNum = 0;
  std::string sCardInfo;
  std::vector<int> artifactTypes;
  std::vector<int> appearRooms;
};

// The fish cards that artifacts are made of.
class ZQ_ArtifactProfiles {
 public:
  static inline Records<IllustratedCardAttribute> m_listIllustratedCardAttribute;  // in the order of `Compare`
  static inline RecordMap<int, IllustratedCardAttribute> IllustratedAttrDic;
  static inline OrderedMap<int, Records<IllustratedCardAttribute>> AllTypeIllustratedAttrDic;  // by artifact
  static inline std::vector<int> m_lisArtafictGold;

  static bool ParseConf(ZQ_ConfGameData& data);

  static bool IsIllustrated(int propId);
  static std::shared_ptr<IllustratedCardAttribute> GetIllustratedAttribute(int cardId);
  static int GetActiveGold(int level);                                                       // from 1
  static int Compare(const IllustratedCardAttribute& a, const IllustratedCardAttribute& b);  // by colour, then id

 private:
  static inline bool _loaded = false;
};
