#pragma once

#include <optional>
#include <string>

#include "data/Records.h"

struct ZQ_ConfGameData;

struct SpecialGunAttribute {
  int m_iGunType = 0;  // its prop id
  std::string m_szName;
  int m_iGunStar = 0;
  std::vector<int> m_listActiveSkill;  // the first is the gun's skill in the room
  std::vector<int> m_listActiveSkillLevel;
  std::vector<int> m_listPassiveSkill;
  std::vector<int> m_listPassiveSkillLevel;
  int m_iUnknownNum = 0;
  std::string m_szGunDes;
  std::string m_szGunDetail;
  std::string m_szGunSkillDetail;
  std::string m_szGetWay;

  // The gun's own skills, as lists side by side
  int m_iGunSkillCount = 0;
  std::vector<std::string> m_listGunSkillTitles;
  std::vector<std::string> m_listGunSkillDescribes;
  std::vector<int> m_listGunSkillUpgrades;  // above 0: can be upgraded
  std::vector<int> m_listGunSkillTypes;
  std::vector<std::vector<int>> m_listGunSkillValues;  // each by level, from 0
  std::vector<std::vector<std::string>> m_listGunSkillUpgradeDescribes;

  bool m_bCanRenew = false;
  int m_iGunSkill = 0;  // 1: has a special effect; 2: which the player can switch off

  // Its looks; 1 is yes
  int m_iIsHasSpecialZhuanPan = 0;
  int m_iIsHasSpecialGunBase = 0;
  int m_iIsHasSpecialKuangbao = 0;
  int m_iIsHasSound = 0;
  int m_iIsBPUseGunTex = 1;
  int m_iIsShopUseGunTex = 1;
  int m_iIsChangeGunTex = 1;
  int m_iIsHasGunBg = 1;
  OrderedMap<std::string, int> m_dicSpeGunStatus;  // by keys such as "GUN_STATUS_5"
  int m_iIsLuaGun = 0;
  int m_iIsOldAssetBundleGun = 0;
  int m_iHasKuangBaoNet = 0;
  int m_iIsSkeletonGun = 0;
  std::vector<std::string> m_listSkeletonGunMessage;  // the animations for firing and for resting
  int m_iGunShowState = 2;                            // in the collection: 0 only when owned, 2 with a firing display
};

// The guns that can be collected.
class ZQ_SpecialGunProfiles {
 public:
  static inline Records<SpecialGunAttribute> m_listSpecialGunAttri;
  static inline RecordMap<int, SpecialGunAttribute> m_dicSpecialGunAttri;
  static inline OrderedMap<int, Records<SpecialGunAttribute>> m_dicGunSkillAttri;  // by the kind of skill

  static bool ParseConfig(ZQ_ConfGameData& data);
  static void UpdateConfig(const Records<SpecialGunAttribute>& listUpdate);  // changes only the map by id

  static std::shared_ptr<SpecialGunAttribute> GetEquipmentBaseAtt(int iEquipmentID);
  static std::string GetEquipmentName(int iEquipmentID);
  static std::optional<Records<SpecialGunAttribute>> GetListBySkillType(int skillType);
  static int GetGunSkillValue(const SpecialGunAttribute& attr, int gunSkillType, int level);
  static int GetEquipmentActiveSkill(int iEquipmentID);
  static bool GetGunCanUpgrad(int iGunId);
  static bool GetWingCanUpgrad(int iWingId);

 private:
  static inline bool _loaded = false;
};
