/*
 * Holds two separate tables in static members, which the add methods fill. Collection groups are
 * found by their own id, munition tasks by their position in the list. The getters of single
 * fields first fetch the record through `GetCollectAttri` or `GetMunitionAttri` and then take one
 * member from it, so a missing record is dealt with in the same way throughout.
 */
#include "data/profiles/collecting/ZQ_CollectProfiles.h"

#include "engine/reflect/Replaceable.h"

void ZQ_CollectProfiles::AddCollectAttri(std::shared_ptr<CollectAttribute> collectAttri) {
  REPLACEABLE(collectAttri);
  // The null check has to come first, because the key is read from the record itself.
  if (collectAttri) AddUnique(m_dicCollectAttri, collectAttri->m_iCollectGroupID, collectAttri, "the collection");
}

int ZQ_CollectProfiles::GetCollectGroupNum() {
  REPLACEABLE();
  // This is no upper bound for the ids: groups 3 and 7 alone give 2.
  return m_dicCollectAttri.size();
}

std::shared_ptr<CollectAttribute> ZQ_CollectProfiles::GetCollectAttri(int iCollectGroupID) {
  REPLACEABLE(iCollectGroupID);
  return FindRecord(m_dicCollectAttri, iCollectGroupID);
}

std::vector<int> ZQ_CollectProfiles::GetPropID(int iCollectGroupID) {
  REPLACEABLE(iCollectGroupID);
  // Returned by value, so a caller that changes the list leaves the record as it is.
  return FieldOr(GetCollectAttri(iCollectGroupID), &CollectAttribute::m_listPropID);
}

std::vector<int> ZQ_CollectProfiles::GetPropNum(int iCollectGroupID) {
  REPLACEABLE(iCollectGroupID);
  return FieldOr(GetCollectAttri(iCollectGroupID), &CollectAttribute::m_listPropNum);
}

int ZQ_CollectProfiles::GetRewardType(int iCollectGroupID) {
  REPLACEABLE(iCollectGroupID);
  // -1 tells a missing group from a record whose type was left at its default of 0.
  return FieldOr(GetCollectAttri(iCollectGroupID), &CollectAttribute::m_iRewardType, -1);
}

int ZQ_CollectProfiles::GetRewardValue(int iCollectGroupID) {
  REPLACEABLE(iCollectGroupID);
  return FieldOr(GetCollectAttri(iCollectGroupID), &CollectAttribute::m_iRewardValue, -1);
}

void ZQ_CollectProfiles::AddMunitionAttri(std::shared_ptr<MunitionAttribute> munitionAttri) {
  REPLACEABLE(munitionAttri);
  // The new task's position is the count before the call, so the first one gets 0. Unlike in
  // `AddCollectAttri`, a null is stored too and takes up a position.
  m_listMunitionAttri.push_back(std::move(munitionAttri));
}

void ZQ_CollectProfiles::ClearMunitionAttri() {
  REPLACEABLE();
  // Positions start from 0 again after this, so one remembered from before may name another task.
  // Records that callers still hold stay alive through their shared pointers.
  m_listMunitionAttri.clear();
}

int ZQ_CollectProfiles::GetMunitionGroupNum() {
  REPLACEABLE();
  return m_listMunitionAttri.size();
}

std::shared_ptr<MunitionAttribute> ZQ_CollectProfiles::GetMunitionAttri(int iCollectGroupID) {
  REPLACEABLE(iCollectGroupID);
  return ItemAt(m_listMunitionAttri, iCollectGroupID);
}

std::vector<int> ZQ_CollectProfiles::GetMunitionPropID(int iCollectGroupID) {
  REPLACEABLE(iCollectGroupID);
  return FieldOr(GetMunitionAttri(iCollectGroupID), &MunitionAttribute::m_listPropID);
}

std::vector<int> ZQ_CollectProfiles::GetMunitionPropNum(int iCollectGroupID) {
  REPLACEABLE(iCollectGroupID);
  return FieldOr(GetMunitionAttri(iCollectGroupID), &MunitionAttribute::m_listPropNum);
}

int ZQ_CollectProfiles::GetMunitionRewardType(int iCollectGroupID) {
  REPLACEABLE(iCollectGroupID);
  return FieldOr(GetMunitionAttri(iCollectGroupID), &MunitionAttribute::m_iRewardType, -1);
}

int ZQ_CollectProfiles::GetMunitionRewardValue(int iCollectGroupID) {
  REPLACEABLE(iCollectGroupID);
  return FieldOr(GetMunitionAttri(iCollectGroupID), &MunitionAttribute::m_iRewardValue, -1);
}

int ZQ_CollectProfiles::CompareMunition(const MunitionAttribute& x, const MunitionAttribute& y) {
  REPLACEABLE(x, y);
  // Only the lengths of the prop lists count: 2 props against 3 give -1, 3 against 2 give 1.
  return x.m_listPropID.size() < y.m_listPropID.size() ? -1 : 1;
}
