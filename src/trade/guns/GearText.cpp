/*
 * Copies one configuration row, of a gun or of wings, into the common GearText, so that the
 * filters and other callers can read both kinds through the same fields. The lists are taken over
 * as they stand, with no check that they are equally long.
 */
#include "trade/guns/GearText.h"

#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/ZQ_WingProfiles.h"

std::optional<GearText> GearText::OfGun(int id) {
  const auto gun = ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(id);
  // An id without a row gives an empty optional, which HasEffect and HasSwitch count as gear
  // without a skill.
  if (!gun) return std::nullopt;
  return GearText{.detail = gun->m_szGunDetail,
                  .getWay = gun->m_szGetWay,
                  .skill = gun->m_iGunSkill,
                  .skillDetail = gun->m_szGunSkillDetail,
                  .skillTitles = gun->m_listGunSkillTitles,
                  .skillTexts = gun->m_listGunSkillDescribes,
                  .skillGrows = gun->m_listGunSkillUpgrades,
                  .starTexts = gun->m_listGunSkillUpgradeDescribes,
                  .canRenew = gun->m_bCanRenew};
}

std::optional<GearText> GearText::OfWing(int id) {
  const auto wing = ZQ_WingProfiles::GetWingAttri(id);
  if (!wing) return std::nullopt;
  return GearText{.detail = wing->m_szWingDetail,
                  .getWay = wing->m_szGetWay,
                  .skill = wing->m_iWingSkill,
                  .skillDetail = wing->m_szWingSkillDetail,
                  .skillTitles = wing->m_listWingSkillTitles,
                  .skillTexts = wing->m_listWingSkillDescribes,
                  .skillGrows = wing->m_listWingSkillUpgrades,
                  .starTexts = wing->m_listWingSkillUpgradeDescribes,
                  .canRenew = wing->m_bCanRenew};
}
