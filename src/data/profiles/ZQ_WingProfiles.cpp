/*
 * Reads the wings from the config text and serves them by id and by kind of skill, much as is done
 * for guns. Parsing fills the config data, and the first ParseConfig builds the index, the list
 * and the skill groups from it; later calls change nothing. The questions about a single wing go
 * through GetWingAttri and answer 0 or false when it finds none.
 */
#include "data/profiles/ZQ_WingProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "data/profiles/GearSkills.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kMostWings = 100;

void ReadWing(const ConfSection& section, WingAttribute& wing) {
  section.Read({
      {"WING_ID", wing.m_iWingType},
      {"IS_SHOW", wing.m_bShow, true},
      {"WING_NAME", wing.m_szName},
      {"IS_LUA", wing.m_bIsLuaAsset},
      {"CAN_RENEW", wing.m_bCanRenew, true},
      {"WING_SKILL", wing.m_iWingSkill},
      {"WING_DETAIL", wing.m_szWingDetail},
      {"WING_SKILL_DETAIL", wing.m_szWingSkillDetail},
      {"GET_WAY", wing.m_szGetWay},
  });
  gear_skills::Read(section, "WING_SKILL_",
                    {wing.m_listWingSkillTitles, wing.m_listWingSkillDescribes, wing.m_listWingSkillUpgrades,
                     wing.m_listWingSkillTypes, wing.m_listWingSkillValues, wing.m_listWingSkillUpgradeDescribes});
}

}  // namespace

void Stringutil::parseWingInfo(const std::string& str) {
  ReadRecords("WING_{0}", {1, kMostWings}, StopBelow("WING_ID", 1), BeginConfigText(str).m_listWingAttri, ReadWing);
}

bool ZQ_WingProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_dicWingAttri = IndexBy(data.m_listWingAttri, &WingAttribute::m_iWingType, "WingInfo");
  // The list comes from the index and the groups come from the list, so all three share the same
  // records and must be built in this order.
  m_listWingAttri = RecordsOf(m_dicWingAttri);
  m_dicWingSkillAttri = GroupBy(m_listWingAttri, &WingAttribute::m_listWingSkillTypes);
  return true;
}

std::shared_ptr<WingAttribute> ZQ_WingProfiles::GetWingAttri(int iWingID) {
  REPLACEABLE(iWingID);
  return FindRecord(m_dicWingAttri, iWingID);
}

std::optional<Records<WingAttribute>> ZQ_WingProfiles::GetListBySkillType(int skillType) {
  REPLACEABLE(skillType);
  // Hands out a copy of the list, so a caller may sort or trim it without touching the group; the
  // records in it are still shared.
  return FindCopy(m_dicWingSkillAttri, skillType);
}

int ZQ_WingProfiles::GetWingSkillValue(const WingAttribute& attr, int wingSkillType, int level) {
  REPLACEABLE(attr, wingSkillType, level);
  return gear_skills::ValueAt(attr.m_iWingType, attr.m_listWingSkillTypes, attr.m_listWingSkillValues, wingSkillType,
                              level);
}

int ZQ_WingProfiles::GetWingActiveSkill(int iWingID) {
  REPLACEABLE(iWingID);
  const auto wing = GetWingAttri(iWingID);
  // The wing's active skill is the first of its described skills. Guns differ here: they keep
  // active skills in a list of their own.
  return wing ? ItemAt(wing->m_listWingSkillTypes, 0) : 0;
}

int ZQ_WingProfiles::GetWingActiveSkillEngergyBet(int iWingID) {
  REPLACEABLE(iWingID);
  const auto wing = GetWingAttri(iWingID);
  // The inner call picks the values of the first skill, the one that GetWingActiveSkill names, and
  // the outer call picks their first entry. With the values {{50, 60}, {7}} the answer is 50.
  return wing ? ItemAt(ItemAt(wing->m_listWingSkillValues, 0), 0) : 0;
}

bool ZQ_WingProfiles::GetWingCanUpgrad(int iWingID) {
  REPLACEABLE(iWingID);
  const auto wing = GetWingAttri(iWingID);
  // This also decides the answer of ZQ_SpecialGunProfiles::GetWingCanUpgrad, which only forwards
  // to it.
  return wing && gear_skills::CanUpgrade(wing->m_listWingSkillUpgrades);
}
