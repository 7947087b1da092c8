/*
 * Keeps the lobby player's totals, props, skills and tasks. `Grant` leads a reward to the total or
 * collection that its id belongs to. `SaveLobbyData` stores the prop counts on the device and
 * `JudgeNewGoods` compares against them later, so judging has to come before the next save, or
 * nothing looks new. The task methods change only entries that are already listed.
 */
#include "models/lobby/ZQ_LbPlayerNode.h"

#include "data/global/GlobalHelpers.h"
#include "data/global/GlobalHooks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "data/rules/Money.h"
#include "engine/host/Preferences.h"
#include "engine/reflect/Replaceable.h"

using global_data::FindBy;

namespace {

// The user id is part of each key, so that accounts on one device don't mix; it has to be set
// before anything is read or stored.
std::string StoredKey(std::string_view word) { return fmt::format("ZQ_{}{}", ZQ_GlobalData::m_iUserId, word); }
std::string StoredKey(std::string_view word, int64_t id) { return StoredKey(word) + std::to_string(id); }

std::vector<QueryFishSkillSingleResDef> Select(std::vector<QueryFishSkillSingleResDef> skills, bool equipped) {
  // Only the value 1 counts as equipped. The list is a copy, so filtering and sorting leave the
  // player's own order alone.
  std::erase_if(skills, [&](const auto& skill) { return (skill.iEquiment == 1) != equipped; });
  std::ranges::sort(skills, std::greater(), &QueryFishSkillSingleResDef::iSkillType);
  return skills;
}

}  // namespace

int ZQ_LbPlayerNode::m_iVipLevel() const {
  REPLACEABLE(this);
  // Reckoned from the yuan, not from the cents that `getTotalInfullMoney` returns.
  return ZQ_VipProfiles::GetVipLevel(m_iTotalInfullNumYuan);
}

int ZQ_LbPlayerNode::getVipLevel() const {
  REPLACEABLE(this);
  return m_iVipLevel();
}

int ZQ_LbPlayerNode::getTotalInfullMoney() const {
  REPLACEABLE(this);
  return m_iTotalInfullNum;
}

int ZQ_LbPlayerNode::getMaxBet() const {
  REPLACEABLE(this);
  return m_iGunBetValue;
}

int ZQ_LbPlayerNode::getMaxServerBet() const {
  REPLACEABLE(this);
  return m_iGunBetValue;
}

int ZQ_LbPlayerNode::GetMyTopVipGun() const {
  REPLACEABLE(this);
  return ZQ_VipProfiles::GetVipGunID(m_iVipLevel());
}

int64_t ZQ_LbPlayerNode::CurEnergy() const {
  REPLACEABLE(this);
  return m_energyValue;
}

void ZQ_LbPlayerNode::CurEnergy(int64_t energy) {
  REPLACEABLE(this, energy);
  m_energyValue = energy;
}

void ZQ_LbPlayerNode::SetMaxBlood() {
  REPLACEABLE(this);
  m_iMaxBlood = m_iBaseMaxBlood;
  // Blood is only cut, never filled up: with a base of 100, 120 becomes 100 and 80 stays 80.
  m_iBlood = std::min(m_iBlood, m_iMaxBlood);
}

void ZQ_LbPlayerNode::SetTotalRecharge(int cents) {
  m_iTotalInfullNum = cents;
  // Both totals are set together, because the VIP level reads this one. The division drops the
  // rest: 1,999 cents count as 19 yuan.
  m_iTotalInfullNumYuan = cents / rules::kHundredths;
}

void ZQ_LbPlayerNode::AddMoney(int64_t iAddMoney) {
  REPLACEABLE(this, iAddMoney);
  m_iMoney = m_iMoney + iAddMoney;
  // Whoever has gold left loses the claim to relief, even when the call took some away: 5 with -3
  // added still leaves 2. At 0 or below the claim stays as it was.
  if (m_iMoney <= 0) return;
  m_bCanReceiveRelief = false;
  ZQ_GlobalData::ClearReliefTimestamp(ZQ_GlobalData::m_iUserId);
}

void ZQ_LbPlayerNode::Grant(int id, int count) {
  // The first match decides, and what is neither gold, gem, gun nor wing becomes a prop. For a gun
  // `count` is a number of days, not of pieces.
  if (id == ZQ_PropManage::g_iVoskPoint) return AddMoney(count);
  if (id == ZQ_PropManage::g_iRedGemID) return m_iIntegral(m_iIntegral() + count);
  if (ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(id)) return AddGun(id, count);
  if (ZQ_WingProfiles::GetWingAttri(id)) return AddGunBase(id, count);
  AddProp(id, count, 0, 0);
  const auto entry = ZQ_PropManage::GetPropDes(id);
  // For a prop that runs out, the props are also asked for, after the local count has been raised.
  if (entry && entry->RunsOut()) global_hooks::askForProps();
}

int ZQ_LbPlayerNode::GetPropTotal() const {
  REPLACEABLE(this);
  // Counts the kinds, not the pieces: five of one prop and three of another make 2.
  return m_dicUserProp.size();
}

void ZQ_LbPlayerNode::ClearUserProp() {
  REPLACEABLE(this);
  FactoryPlayerNode::ClearUserProp();
}

void ZQ_LbPlayerNode::CheckEquipGunSeat() {
  REPLACEABLE(this);
  // The seat is given up once the last piece of its prop is gone; 0 stands for no seat.
  if (GetPropNum(m_iEquipGunSeatPropId) < 1) m_iEquipGunSeatPropId = 0;
}

void ZQ_LbPlayerNode::SetNewPackMark(int iPropID) {
  REPLACEABLE(this, iPropID);
  if (ZQ_PropManage::CheckPropIfInPack(iPropID)) m_bNewPack = true;
}

void ZQ_LbPlayerNode::JudgeNewGoods() {
  REPLACEABLE(this);
  for (const auto& [id, prop] : m_dicUserProp) {
    // Only a growth counts: 6 against a stored 5 is new, 5 or 4 isn't.
    if (Preferences::GetInt(StoredKey("prop", id)) < prop.iPropNum) SetNewPackMark(id);
  }
}

void ZQ_LbPlayerNode::SaveLobbyData() const {
  REPLACEABLE(this);
  for (const auto& [id, prop] : m_dicUserProp) Preferences::SetInt(StoredKey("prop", id), prop.iPropNum);
  for (const auto& [uuid, entry] : m_dicEquipment) Preferences::SetInt(StoredKey("equipment", uuid), entry.iPropID);
  Preferences::SetInt(StoredKey("newPack"), m_bNewPack);
  Preferences::Save();
}

QueryFishSkillSingleResDef* ZQ_LbPlayerNode::getFishSkillByType(int skillType) {
  REPLACEABLE(this, skillType);
  // Points into the player's own list, so a change through it lasts, but it must not be kept once
  // the list is refilled. Null when no skill has the type.
  return FindBy(m_listSkillsInfo, &QueryFishSkillSingleResDef::iSkillType, skillType);
}

std::vector<QueryFishSkillSingleResDef> ZQ_LbPlayerNode::getUnequimentSkills() const {
  REPLACEABLE(this);
  return Select(m_listSkillsInfo, false);
}

std::vector<QueryFishSkillSingleResDef> ZQ_LbPlayerNode::getEquimentSkills() const {
  REPLACEABLE(this);
  return Select(m_listSkillsInfo, true);
}

void ZQ_LbPlayerNode::UpdateNewerTaskInfo(int taskType, const NewerTaskInfoDef& info) {
  REPLACEABLE(this, taskType, info);
  // Replaces the whole record; a type that isn't listed is passed over, not added.
  if (auto* task = FindBy(m_listNewerTaskInfo, &NewerTaskInfoDef::iTaskType, taskType)) *task = info;
}

void ZQ_LbPlayerNode::FinishNewerTask(int taskType) {
  REPLACEABLE(this, taskType);
  if (auto* task = FindBy(m_listNewerTaskInfo, &NewerTaskInfoDef::iTaskType, taskType)) task->iFinish = 1;
}

void ZQ_LbPlayerNode::UpdateDailyTaskInfo(int iTaskId, const DailyTaskInfoDef& info) {
  REPLACEABLE(this, iTaskId, info);
  if (auto* task = FindBy(m_listDailyTaskInfo, &DailyTaskInfoDef::iTaskId, iTaskId)) *task = info;
}

void ZQ_LbPlayerNode::FinishDailyTask(int iTaskId) {
  REPLACEABLE(this, iTaskId);
  // Daily tasks are found by their id, newer tasks by their type. Only the finish mark changes;
  // the progress stays as it was.
  if (auto* task = FindBy(m_listDailyTaskInfo, &DailyTaskInfoDef::iTaskId, iTaskId)) task->iFinish = 1;
}
