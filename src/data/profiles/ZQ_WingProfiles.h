#pragma once

#include <optional>
#include <string>

#include "data/Records.h"

struct ZQ_ConfGameData;

// A wing, also called a gun base. Its skills are described like a gun's.
struct WingAttribute {
  bool m_bShow = false;  // in the collection
  bool m_bIsLuaAsset = false;
  std::string m_szName;
  bool m_bCanRenew = false;
  int m_iWingSkill = 0;
  std::string m_szWingDetail;
  std::string m_szWingSkillDetail;
  std::string m_szGetWay;
  int m_iWingType = 0;  // its prop id
  std::vector<std::string> m_listWingSkillTitles;
  std::vector<std::string> m_listWingSkillDescribes;
  std::vector<int> m_listWingSkillUpgrades;
  std::vector<int> m_listWingSkillTypes;
  std::vector<std::vector<int>> m_listWingSkillValues;
  std::vector<std::vector<std::string>> m_listWingSkillUpgradeDescribes;
};

// The wings that can be collected.
class ZQ_WingProfiles {
 public:
  static inline Records<WingAttribute> m_listWingAttri;
  static inline RecordMap<int, WingAttribute> m_dicWingAttri;
  static inline OrderedMap<int, Records<WingAttribute>> m_dicWingSkillAttri;  // by the kind of skill

  static bool ParseConfig(ZQ_ConfGameData& data);

  static std::shared_ptr<WingAttribute> GetWingAttri(int iWingID);
  static std::optional<Records<WingAttribute>> GetListBySkillType(int skillType);
  static int GetWingSkillValue(const WingAttribute& attr, int wingSkillType, int level);
  static int GetWingActiveSkill(int iWingID);
  static int GetWingActiveSkillEngergyBet(int iWingID);
  static bool GetWingCanUpgrad(int iWingID);

 private:
  static inline bool _loaded = false;
};
