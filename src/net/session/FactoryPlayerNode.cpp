/*
 * Keeps count of what a player holds: props, yinh amounts and achievement values. Props lie in two
 * tables, and the id decides which one AddProp and RefreshProp write to. GetPropIDInfo looks in
 * the real table first and then in the virtual one.
 */
#include "net/session/FactoryPlayerNode.h"

#include "engine/core/Log.h"

bool FactoryPlayerNode::AddProp(int iPropID, int iPropNum, int iPropUsed, int iPropTime) {
  if (iPropNum < 0) {
    Log::Info("AddProp error iPropID[{0}] iPropNum[{1}]", iPropID, iPropNum);
    return false;
  }
  // Runs before the table changes, so a listener that asks GetPropNum still gets the old count.
  m_actAddProp(iPropID, iPropNum, iPropTime);
  Props& table = TableFor(iPropID);
  // The entry goes in without a count, which the next line adds, so new and held props take the
  // same path: 3 held plus 2 gives 5.
  table.Add(iPropID, {.iPropID = iPropID, .iLastTime = iPropTime, .iPropUsed = iPropUsed});
  table.at(iPropID).iPropNum += iPropNum;
  return true;
}

void FactoryPlayerNode::RefreshProp(int iPropID, int iPropNum, int iPropUsed, int iPropTime) {
  TableFor(iPropID)[iPropID] = {
      .iPropID = iPropID, .iPropNum = iPropNum, .iLastTime = iPropTime, .iPropUsed = iPropUsed};
}

void FactoryPlayerNode::UseProp(int iPropID, int iPropNum) {
  PropInfoDef* prop = m_dicUserProp.Find(iPropID);
  if (iPropNum < 0 || !prop) return;
  // Using up all that is held, or more, removes the entry: of 3, using 3 or 5 erases it and using
  // 2 leaves 1.
  if (iPropNum >= prop->iPropNum) {
    m_dicUserProp.erase(iPropID);
  } else {
    prop->iPropNum -= iPropNum;
  }
}

PropInfoDef* FactoryPlayerNode::GetPropIDInfo(int iPropID) {
  PropInfoDef* real = m_dicUserProp.Find(iPropID);
  return real ? real : m_dicUserVirtualProp.Find(iPropID);
}

int FactoryPlayerNode::GetPropNum(int iPropID) const {
  const PropInfoDef* prop = const_cast<FactoryPlayerNode*>(this)->GetPropIDInfo(iPropID);
  return prop ? prop->iPropNum : 0;
}

void FactoryPlayerNode::AddYinhProp(int iPropId, int64_t iYinhNum) {
  UpdateYinhProp(iPropId, GetYinhProp(iPropId) + iYinhNum);
}

void FactoryPlayerNode::UpdateYinhProp(int iPropId, int64_t iYinhNum) {
  m_dicUserYinhProp[iPropId] = {iPropId, iYinhNum};
}

int64_t FactoryPlayerNode::GetYinhProp(int iPropId) const {
  const PropYinhDef* prop = m_dicUserYinhProp.Find(iPropId);
  return prop ? prop->iYinhNum : 0;
}

void FactoryPlayerNode::UpdateAchData(int iGroupId, int iIndex, int iValue) {
  SetAchievement(m_dicUserAchInfo, iGroupId, iIndex, iValue);
}

void FactoryPlayerNode::UpdateAchStepData(int iGroupId, int iIndex, int iValue) {
  SetAchievement(m_dicUserAchStepInfo, iGroupId, iIndex, iValue);
}

void FactoryPlayerNode::SetAchievement(Achievements& groups, int group, int index, int value) {
  if (!m_bAchEnable) return;
  // A group that is named for the first time starts as 20 zeros. Indexes run from 0 to 19; another
  // one is logged and its value dropped.
  auto& values = groups[group];
  if (index < 0 || index >= std::ssize(values)) return Log::Error("成就数据异常{}", index);
  values[index] = value;
}
