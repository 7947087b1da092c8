/*
 * Builds the gun records from the config text and answers questions about them by id or by kind of
 * skill. While the text is parsed, each gun is appended to the config data and its id is entered
 * in the asset sets of ZQ_GunRes that its flags call for. The first ParseConfig then derives an
 * index by id, a list and groups by skill, and later calls do nothing. After that, UpdateConfig
 * can still swap single records in the index, which is what the lookups by id read.
 */
#include "data/profiles/ZQ_SpecialGunProfiles.h"

#include "assets/ZQ_GunRes.h"
#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "data/profiles/GearSkills.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "data/rules/Guns.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kMostGuns = 200;
constexpr int kFirstStatus = 2;
constexpr int kLastStatus = 42;

void ReadSkills(const ConfSection& section, SpecialGunAttribute& gun) {
  section.Read({
      {"GUN_ACTIVE_SKILL", gun.m_listActiveSkill},
      {"GUN_ACTIVE_SKILL_LEVEL", gun.m_listActiveSkillLevel},
      {"GUN_PASSIVE_SKILL", gun.m_listPassiveSkill},
      {"GUN_PASSIVE_SKILL_LEVEL", gun.m_listPassiveSkillLevel},
      {"GUN_SKILL", gun.m_iGunSkill},
      {"GUN_SKILL_DETAIL", gun.m_szGunSkillDetail},
  });
  gear_skills::Read(section, "GUN_SKILL_",
                    {gun.m_listGunSkillTitles, gun.m_listGunSkillDescribes, gun.m_listGunSkillUpgrades,
                     gun.m_listGunSkillTypes, gun.m_listGunSkillValues, gun.m_listGunSkillUpgradeDescribes});
}

void ReadLooks(const ConfSection& section, SpecialGunAttribute& gun) {
  section.Read({
      {"SPECIAL_ZHUANPAN", gun.m_iIsHasSpecialZhuanPan},
      {"SPECIAL_GUNBASE", gun.m_iIsHasSpecialGunBase},
      {"SPECIAL_KUANGBAO", gun.m_iIsHasSpecialKuangbao},
      {"SPECIAL_SOUND", gun.m_iIsHasSound},
      {"NORMAL_TEXTURE", gun.m_iIsBPUseGunTex, 1},
      {"SHOP_TEXTURE", gun.m_iIsShopUseGunTex, 1},
      {"CHANGE_GUN_TEX", gun.m_iIsChangeGunTex, 1},
      {"NORMAL_BG_TEX", gun.m_iIsHasGunBg, 1},
      {"LUA_GUN", gun.m_iIsLuaGun},
      {"USE_ZQ_GUN_RESOURCE", gun.m_iIsOldAssetBundleGun},
      {"KUANGBAO_NET", gun.m_iHasKuangBaoNet},
      {"SKELETON_GUN", gun.m_iIsSkeletonGun},
      {"GUN_SHOW_TYPE", gun.m_iGunShowState, 2},
      {"SKELETON_GUN_MEG", gun.m_listSkeletonGunMessage},
  });
  // Only statuses that the section names get into the map, under their full key: GUN_STATUS_5=0 is
  // stored as 0. A value of -1 counts as not given.
  for (int status = kFirstStatus; status <= kLastStatus; ++status) {
    const std::string key = "GUN_STATUS_" + std::to_string(status);
    if (const int value = section.Int(key, -1); value != -1) gun.m_dicSpeGunStatus.Add(key, value);
  }
}

// AnnounceGunAssets only ever inserts, so without this step ids from an earlier text would stay in
// these two sets.
void ForgetGunAssets() {
  ZQ_GunRes::m_setAllLuaGunId.clear();
  ZQ_GunRes::m_setAllOldAbGunId.clear();
}

// Each flag counts only when it is exactly 1; any other value leaves the id out of that set.
void AnnounceGunAssets(const SpecialGunAttribute& gun) {
  if (gun.m_iIsLuaGun == 1) ZQ_GunRes::m_setAllLuaGunId.insert(gun.m_iGunType);
  if (gun.m_iIsOldAssetBundleGun == 1) ZQ_GunRes::m_setAllOldAbGunId.insert(gun.m_iGunType);
  if (gun.m_iHasKuangBaoNet == 1) ZQ_GunRes::m_setAllKuangBaoNetGunId.insert(gun.m_iGunType);
}

}  // namespace

void Stringutil::parseGunInfo(const std::string& str) {
  // The returned data isn't needed here, since the overload for a single gun appends through
  // ConfigBeingLoaded. This call must still come first.
  BeginConfigText(str);
  ForgetGunAssets();
  // Both families of sections feed the same list, the plain ones before the SPE ones.
  for (const char* pattern : {"GUN_TYPE_{0}", "GUN_TYPE_SPE_{0}"}) {
    // Skipping passes over a section without a usable id instead of ending the run there, so a gap
    // in the numbers doesn't cut off the guns behind it.
    ForSections(pattern, {1, kMostGuns}, Skipping(StopBelow("GUN_TYPE_ID", 1)), [](const ConfSection& section) {
      const int id = section.Int("GUN_TYPE_ID");
      // The withdrawn gun is left out before anything is built, so it gets neither a record nor an
      // entry in the asset sets.
      if (id != rules::kWithdrawnGun) parseGunInfo(id, section.name);
    });
  }
}

void Stringutil::parseGunInfo(int iGunType, const std::string& szSection) {
  const ConfSection section{szSection};
  const auto gun = std::make_shared<SpecialGunAttribute>();
  gun->m_iGunType = iGunType;
  section.Read({
      {"GUN_NAME", gun->m_szName},
      {"GUN_STAR", gun->m_iGunStar},
      {"CAN_RENEW", gun->m_bCanRenew, true},
      {"GET_WAY", gun->m_szGetWay},
      {"UNKNOWN_NUM", gun->m_iUnknownNum},
      {"GUN_DES", gun->m_szGunDes},
  });
  gun->m_szGunDetail = WithLineBreaks(section.Text("GUN_DETAIL"));
  ReadSkills(section, *gun);
  ReadLooks(section, *gun);
  // Goes by the flags that ReadLooks has just filled, so it can't move above that call.
  AnnounceGunAssets(*gun);
  // The gun is appended last, so a read that throws leaves no half-filled record in the list.
  ConfigBeingLoaded().m_listSpecialGunAttri.push_back(gun);
}

bool ZQ_SpecialGunProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_dicSpecialGunAttri = IndexBy(data.m_listSpecialGunAttri, &SpecialGunAttribute::m_iGunType, "specialGunInfo");
  // Taken from the index rather than from the config data, so that the list and the groups built
  // from it hold the same records as the index. The three steps depend on each other in this
  // order.
  m_listSpecialGunAttri = RecordsOf(m_dicSpecialGunAttri);
  m_dicGunSkillAttri = GroupBy(m_listSpecialGunAttri, &SpecialGunAttribute::m_listGunSkillTypes);
  return true;
}

// Replaces the pointer and not the contents, so a caller who already holds the old record keeps it
// unchanged. GetListBySkillType goes on returning the records grouped at loading. If the update
// names an id twice, the later record stays; null entries are passed over.
void ZQ_SpecialGunProfiles::UpdateConfig(const Records<SpecialGunAttribute>& listUpdate) {
  REPLACEABLE(listUpdate);
  for (const auto& gun : listUpdate) {
    if (gun) m_dicSpecialGunAttri[gun->m_iGunType] = gun;
  }
}

std::shared_ptr<SpecialGunAttribute> ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(int iEquipmentID) {
  REPLACEABLE(iEquipmentID);
  return FindRecord(m_dicSpecialGunAttri, iEquipmentID);
}

std::string ZQ_SpecialGunProfiles::GetEquipmentName(int iEquipmentID) {
  REPLACEABLE(iEquipmentID);
  return FieldOr(GetEquipmentBaseAtt(iEquipmentID), &SpecialGunAttribute::m_szName);
}

// The optional tells a kind that no gun has from a list. The list is a copy, but its records are
// the shared ones, so a change to a record shows everywhere.
std::optional<Records<SpecialGunAttribute>> ZQ_SpecialGunProfiles::GetListBySkillType(int skillType) {
  REPLACEABLE(skillType);
  return FindCopy(m_dicGunSkillAttri, skillType);
}

int ZQ_SpecialGunProfiles::GetGunSkillValue(const SpecialGunAttribute& attr, int gunSkillType, int level) {
  REPLACEABLE(attr, gunSkillType, level);
  return gear_skills::ValueAt(attr.m_iGunType, attr.m_listGunSkillTypes, attr.m_listGunSkillValues, gunSkillType,
                              level);
}

int ZQ_SpecialGunProfiles::GetEquipmentActiveSkill(int iEquipmentID) {
  REPLACEABLE(iEquipmentID);
  const auto gun = GetEquipmentBaseAtt(iEquipmentID);
  return gun ? ItemAt(gun->m_listActiveSkill, 0) : 0;
}

bool ZQ_SpecialGunProfiles::GetGunCanUpgrad(int iGunId) {
  REPLACEABLE(iGunId);
  const auto gun = GetEquipmentBaseAtt(iGunId);
  // An unknown gun answers false, and the check on the pointer must stay in front of the access.
  return gun && gear_skills::CanUpgrade(gun->m_listGunSkillUpgrades);
}

bool ZQ_SpecialGunProfiles::GetWingCanUpgrad(int iWingId) {
  REPLACEABLE(iWingId);
  return ZQ_WingProfiles::GetWingCanUpgrad(iWingId);
}
