#pragma once

#include <string>

#include "data/Records.h"

struct ZQ_ConfGameData;

// The aquarium's levels, and the four small tables that go with them.

struct AquariumInfo {
  int iLevel = 0;
  int iNeedExp = 0;
  int iCapacity = 0;  // pets
  int iExpandPrice = 0;
  int iStoreCapacity = 0;
};

class ZQ_AquariumInfoProfiles {
 public:
  static inline Records<AquariumInfo> m_lisAquariumInfoAttri;

  static bool ParseConfig(ZQ_ConfGameData& data);

  static std::shared_ptr<AquariumInfo> GetAquariumInfoAttriByLevel(int iLevel);
  static int GetNextUnlockLevelByCapacity(int iCapacity);  // 0 when no level holds more

 private:
  static inline bool _loaded = false;
};

// An offer of the exchange counter.
struct AquariumExchangeInfo {
  int iExchangeId = 0;
  int iGainPropId = 0;
  int iGainPropNum = 0;
  std::vector<int> listCostPropId;
  std::vector<int> listCostPropNum;
  int iExchangeLevel = 0;
};

class ZQ_AquariumExchangeProfiles {
 public:
  static inline Records<AquariumExchangeInfo> m_listAquariumExchangeInfos;

  static bool ParseConfig(ZQ_ConfGameData& data);

  static Records<AquariumExchangeInfo> getExchangeInfosByLevel(int iExchangeLevel);
  static std::shared_ptr<AquariumExchangeInfo> getExchangeInfoByGainId(int iGainId);

 private:
  static inline bool _loaded = false;
};

// The friendship gift of one day of the week.
struct AquariumFriendlyLottAttri {
  std::vector<int> listPropID;
  std::vector<int> listPropNum;
};

class ZQ_AquariumFriendProfiles {
 public:
  static inline Records<AquariumFriendlyLottAttri> m_listAquariumFriendlyLottAttri;
  static inline int m_iMaxFriendlyDegree = 50;
  static inline int m_iMaxHelpTimes = 10;  // for each friend

  static bool ParseConfig(ZQ_ConfGameData& data);

 private:
  static inline bool _loaded = false;
};

// What keeping certain pets grants.
struct AquariumBuffAttri {
  int m_iBuffId = 0;
  std::string m_szName;
  std::vector<int> m_listPetId;
  int m_iEffect = 0;
  int m_iPercent = 0;
};

class ZQ_AquariumBuffProfiles {
 public:
  static inline RecordMap<int, AquariumBuffAttri> m_dicAquariumBuffAttri;

  static bool ParseConfig(ZQ_ConfGameData& data);

  static std::shared_ptr<AquariumBuffAttri> GetAquariumBuff(int iPetId);

 private:
  static inline bool _loaded = false;
};

// What crowding costs, from a number of pets on.
struct AquariumDebuffAttri {
  int m_iLevel = 0;
  int m_iPetNum = 0;
  int m_iCoinDebuffPercent = 0;
  int m_iExpDebuffPercent = 0;
};

class ZQ_AquariumDebuffProfiles {
 public:
  static inline Records<AquariumDebuffAttri> m_listAquariumDebuffAttri;  // by rising numbers of pets

  static bool ParseConfig(ZQ_ConfGameData& data);

  static int GetMinPetNum();
  static std::shared_ptr<AquariumDebuffAttri> GetAquariumDebuffAttri(int iPetNum);  // null below the first step

 private:
  static inline bool _loaded = false;
};
