/*
 * Keeps the player's pets in two maps by unique id, one for the bowl and one for the warehouse,
 * and works out capacity, charm, hunger and bonuses from them. A move between the maps also
 * rewrites the pet's position, so the two have to change together. RefreshFetters derives bonds,
 * crowds and percentages from the bowl; YieldOf and GetBuffAttri read that result, so they answer
 * for the bowl as it was at its last call. A visit is a type, an index and a user id, from which
 * VisitOthers builds its request.
 */
#include "pets/model/ZQ_FPPlayerNode.h"

#include "data/global/GlobalRecords.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "net/InsideMsgUtil.h"
#include "net/session/GDUtil.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPGlobalParam.h"
#include "pets/protocol/ZQ_FPMainCommand.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"

namespace {

using Pet = ZQ_FPPlayerNode::Pet;
using Pets = ZQ_FPPlayerNode::Pets;

// The field is a pointer to member, so one search serves for states and for kinds. An empty place
// gives false.
bool HoldsAny(const Pets& place, int32_t FishPetSimpleInfoDef::*field, int wanted) {
  return std::ranges::any_of(place, [=](const auto& entry) { return (*entry.second).*field == wanted; });
}

void Transfer(int uid, Pets& from, Pets& to, pets::Place place) {
  // This pointer shares ownership, so the pet outlives its removal from the old map. An id that
  // isn't there changes neither map.
  const Pet pet = FindRecord(from, uid);
  if (!pet) return Log::Info("not find iUID[{0}]", uid);
  pet->iPosStatus = place;
  to.Add(uid, pet);
  from.erase(uid);
}

std::shared_ptr<FriendInfoDetail> FriendAt(int index) {
  return ItemAt(ZQ_GlobalData::m_listFriendAquariumInfoDetail, index);
}

}  // namespace

ZQ_FPPlayerNode& pets::Me() { return *GDUtil::myPlay().As<ZQ_FPPlayerNode>(); }

void ZQ_FPPlayerNode::BeginScene() {
  m_bSendingMessage = m_bRefreshPet = m_bShowRank = m_bNoTipAgainForStore = false;
  EndVisit();
  m_iChosenBuffIndex = -1;
  m_dicPetOperationRecords.clear();
  // A reply without props or without pets leaves the old ones.
  m_lisFishPetProp.clear();
  m_dicFishPetInBowl.clear();
  m_dicFishPetInWarehouse.clear();
}

void ZQ_FPPlayerNode::AddFishPet(const Pet& info) {
  const auto kind = ZQ_FishPetProfiles::GetFishPetAttri(info->iFishId);
  // An unknown kind is refused before either map or the collection has changed.
  if (!kind) return Log::Error("error! no fish attri, id: {}", info->iFishId);
  // A hungry pet isn't ripening yet, so it gets the full time of its kind, whatever the record
  // said.
  if (info->iFishState == HUNGRY_STATUS) info->iMatureLeftTime = pets::SecondsToRipen(*kind);
  info->iPosStatus == pets::kInBowl ? AddFishPetInBowl(info) : AddFishPetInWarehouse(info);
  // A kind below the first collectable one wraps round to a huge number here, so the upper bound
  // alone rejects it. The second bound guards against a progress text that is shorter than the
  // list of kinds.
  const size_t place = info->iFishId - pets::kFirstCollectable;
  if (place < pets::kCollectableKinds && place < m_cCollectProgress.size()) m_cCollectProgress[place] = '1';
}

void ZQ_FPPlayerNode::StoreFishPet(int iUID) {
  Transfer(iUID, m_dicFishPetInWarehouse, m_dicFishPetInBowl, pets::kInBowl);
}

void ZQ_FPPlayerNode::TakeOutFishPet(int iUID) {
  Transfer(iUID, m_dicFishPetInBowl, m_dicFishPetInWarehouse, pets::kInWarehouse);
}

void ZQ_FPPlayerNode::RemoveFishPet(int iFishPetSeqId) {
  // A pet from the warehouse goes without a message; only one that leaves the bowl is announced.
  if (m_dicFishPetInWarehouse.erase(iFishPetSeqId)) return;
  const Pet pet = GetFishInfoInBowl(iFishPetSeqId);
  if (!pet) return;
  // The bowl still holds the pet at this point, while MoveFish sends the same message after the
  // transfer. A handler can't take either for granted.
  InsideMsgUtil::SendInsideMsg(ZQ_FPMainCommand::ON_REMOVE_PET, pet);
  m_dicFishPetInBowl.erase(iFishPetSeqId);
}

void ZQ_FPPlayerNode::MoveFish(int iFishSeqId, int iMoveType) {
  // Only a move to the warehouse starts from the bowl. A sale starts from the warehouse, so a pet
  // in the bowl has to be taken out before it can be sold.
  const Pet pet =
      FindRecord(iMoveType == pets::kToWarehouse ? m_dicFishPetInBowl : m_dicFishPetInWarehouse, iFishSeqId);
  // Null for a pet that isn't in that place as well as for a kind without a table entry, so
  // neither gets past the next line.
  const auto kind = pet ? ZQ_FishPetProfiles::GetFishPetAttri(pet->iFishId) : nullptr;
  if (!kind) return;
  if (iMoveType == pets::kToBowl) {
    StoreFishPet(iFishSeqId);
    InsideMsgUtil::SendInsideMsg(ZQ_FPMainCommand::ON_ADD_NEW_PET, pet);
  } else if (iMoveType == pets::kToWarehouse) {
    pets::MakeHungry(*pet, *kind);
    // An empty record has kNoDrop in its drop fields, so the pet takes no extra drops along.
    pet->SetExtraDrops({});
    TakeOutFishPet(iFishSeqId);
    InsideMsgUtil::SendInsideMsg(ZQ_FPMainCommand::ON_REMOVE_PET, pet);
  } else {
    // The local pointer keeps the pet alive after it has left the map, for the price below still
    // needs its growth period.
    SellFishPet(*pet);
    m_iFishMoney += pets::SellPrice(*kind, pet->iFishGrowPeriod);
  }
}

void ZQ_FPPlayerNode::AddPetExtraDrop(const AquariumPetExtraDrop& extraDrop) {
  Pet pet = GetFishInfoInBowl(extraDrop.iPetSeqId);
  if (!pet) pet = FindRecord(m_dicFishPetInWarehouse, extraDrop.iPetSeqId);
  if (pet) pet->SetExtraDrops(extraDrop);
}

Pet ZQ_FPPlayerNode::GetFishPetInWarehouse(int iPetId) const {
  Pet soonest;
  Pet hungry;
  for (const auto& [uid, pet] : m_dicFishPetInWarehouse) {
    if (pet->iFishId != iPetId) continue;
    if (pet->iFishState == PRODUCE_STATUS) return pet;
    if (pet->iFishState == HUNGRY_STATUS) {
      if (!hungry) hungry = pet;
    } else if (!soonest || pet->iMatureLeftTime < soonest->iMatureLeftTime) {
      soonest = pet;
    }
  }
  // A hungry pet is given only when all of that kind in the warehouse are hungry, and null when
  // there are none.
  return soonest ? soonest : hungry;
}

int ZQ_FPPlayerNode::GetTotalCapacity() const {
  // The level's share is looked up at each call and not stored, so a rise in level counts at once.
  const auto level = ZQ_AquariumInfoProfiles::GetAquariumInfoAttriByLevel(m_iAquariumLevel);
  return FieldOr(level, &AquariumInfo::iStoreCapacity) + m_iAquariumCapacity;
}

// Grown means past the fry stage, whose period is 0. It doesn't say that a harvest is due.
int ZQ_FPPlayerNode::GetMaturePetNum(int iPetID) const {
  const auto counts = [=](const auto& entry) {
    return entry.second->iFishId == iPetID && entry.second->iFishGrowPeriod > 0;
  };
  return std::ranges::count_if(m_dicFishPetInBowl, counts) + std::ranges::count_if(m_dicFishPetInWarehouse, counts);
}

int ZQ_FPPlayerNode::GetMinMatureLeftTime() const {
  // Stays empty until a fed pet is seen, which keeps "none" apart from a real 0. With one hungry
  // pet and two that need 600 and 240 seconds, the result is 240.
  std::optional<int> least;
  for (const auto& [uid, pet] : m_dicFishPetInBowl) {
    if (pet->iFishState == HUNGRY_STATUS) continue;
    if (pet->iFishState == HARVEST_STATUS) return 0;
    if (!least || pet->iMatureLeftTime < *least) least = pet->iMatureLeftTime;
  }
  return least.value_or(-1);
}

// Pets in the warehouse add nothing.
int ZQ_FPPlayerNode::GetTotalCharm() const {
  int charm = 0;
  for (const auto& [uid, pet] : m_dicFishPetInBowl) {
    charm += FieldOr(ZQ_FishPetProfiles::GetFishPetAttri(pet->iFishId), &FishPetAttri::m_iCharm);
  }
  return charm;
}

bool ZQ_FPPlayerNode::IsPetInBowlHungry() const {
  return HoldsAny(m_dicFishPetInBowl, &FishPetInfoDef::iFishState, HUNGRY_STATUS);
}

bool ZQ_FPPlayerNode::CheckFishPetInBowl(int iPetId) const {
  return HoldsAny(m_dicFishPetInBowl, &FishPetInfoDef::iFishId, iPetId);
}

bool ZQ_FPPlayerNode::CheckFishPetInWarehouse(int iPetId) const {
  return HoldsAny(m_dicFishPetInWarehouse, &FishPetInfoDef::iFishId, iPetId);
}

bool ZQ_FPPlayerNode::CheckLightFish(int iFishId) const {
  return ZQ_FishPetProfiles::CheckLightFish(iFishId, m_cCollectProgress);
}

std::string ZQ_FPPlayerNode::GetLeaveFPTip() const {
  return IsPetInBowlHungry() ? "[ffff00]您还有鱼儿处于饥饿状态[-]\n是否要返回大厅？" : "是否要返回大厅？";
}

void ZQ_FPPlayerNode::OnExpandSuccess(int iNewCapacity) {
  // The price hangs on the old capacity, so it has to be paid before the new one is stored.
  // Afterwards the lookup would start from the wrong step.
  const int level = ZQ_AquariumInfoProfiles::GetNextUnlockLevelByCapacity(m_iAquariumCapacity);
  m_iFishMoney -= FieldOr(ZQ_AquariumInfoProfiles::GetAquariumInfoAttriByLevel(level), &AquariumInfo::iExpandPrice);
  m_iAquariumCapacity = iNewCapacity;
}

void ZQ_FPPlayerNode::RefreshFetters() {
  m_petBuff.clear();
  m_petDebuff.clear();
  // For now this map groups every pet in the bowl by kind. Only the last loop cuts it down to the
  // crowded kinds.
  for (const auto& [uid, pet] : m_dicFishPetInBowl) m_petDebuff[pet->iFishId].push_back(uid);

  const std::vector<int> kinds = KeysOf(m_petDebuff);
  const Records<AquariumBuffAttri> bonds = pets::BondsAmong(kinds);
  for (const auto& bond : bonds) {
    std::vector<int>& members = m_petBuff[bond->m_iBuffId];
    // The lookup can't fail, because a bond is listed only when all its members are in the bowl.
    // The lowest id stands for its kind: of pets 12 and 5 it is 5, whatever their order.
    for (const int kind : bond->m_listPetId) members.push_back(std::ranges::min(m_petDebuff.at(kind)));
  }
  const pets::Bonus bonus = pets::BonusOf(bonds);
  m_iCoinBuffPercent = bonus.coins;
  m_iExpBuffPercent = bonus.experience;

  // The loop runs over a copy of the keys, because it erases from the map.
  for (const int kind : kinds) {
    if (!pets::Crowding(m_petDebuff.at(kind).size())) m_petDebuff.erase(kind);
  }
  // Sent last, so that listeners find bonds, crowds and percentages already in agreement.
  InsideMsgUtil::SendInsideMsg(REFRESH_BUFF);
}

std::shared_ptr<AquariumBuffAttri> ZQ_FPPlayerNode::GetBuffAttri(int iPetUId) const {
  const Pet pet = GetFishInfoInBowl(iPetUId);
  const auto bond = pet ? ZQ_AquariumBuffProfiles::GetAquariumBuff(pet->iFishId) : nullptr;
  // The table only says which bond the kind belongs to. It counts when RefreshFetters has found it
  // complete.
  return bond && m_petBuff.contains(bond->m_iBuffId) ? bond : nullptr;
}

std::vector<FishPetPropInfoDef> ZQ_FPPlayerNode::YieldOf(const FishPetAttri& kind) const {
  const std::vector<int>* crowd = m_petDebuff.Find(kind.m_iFishId);
  const pets::Bonus bonds{m_iCoinBuffPercent, m_iExpBuffPercent};
  // A crowd replaces the bonds and isn't added to them: if the bonds give 20 percent and the crowd
  // costs 10, this kind changes by -10 and the others by 20.
  return pets::Yield(kind, pets::Crowding(crowd ? crowd->size() : 0).value_or(bonds));
}

void ZQ_FPPlayerNode::BeginVisit(pets::Visit type, int index, int userId) {
  m_iVisitType = type;
  m_iCurVisitIndex = index;
  // Has to be set before the request, since VisitOthers falls back on it when the list has no
  // entry at the index.
  m_iCurVisitUserId = userId;
  VisitOthers();
}

void ZQ_FPPlayerNode::EndVisit() {
  m_iVisitType = pets::kAtHome;
  m_iCurVisitIndex = -1;
  m_iCurVisitUserId = 0;
}

bool ZQ_FPPlayerNode::VisitOthers() {
  if (m_iVisitType == pets::kVisitRanked) {
    const AquariumRank rank = ItemAt(pets::Params().m_listAquariumRank, m_iCurVisitIndex);
    // User 0 stands for no entry, as when the ranking hasn't been fetched, and then the known id
    // stays.
    if (rank.iUserId != 0) m_iCurVisitUserId = rank.iUserId;
  } else if (m_iVisitType == pets::kVisitFriend) {
    m_iCurVisitUserId = FieldOr(FriendAt(m_iCurVisitIndex), &FriendInfoDetail::iUserId, m_iCurVisitUserId);
  }
  InsideMsgUtil::SendInsideMsg(ZQ_FPSendingMsgPanel::SEND_GET_AQUARIUM_FRIEND_FISH_INFO,
                               GetAquariumFriendFishReqDef{.iFriendUserId = m_iCurVisitUserId, .iType = m_iVisitType});
  return true;
}

Pet ZQ_FPPlayerNode::GetFriendFishInfo(int iFriendUserId, int iFishSeqId) const {
  const Pets* theirs = m_dicOtherFishPet.Find(iFriendUserId);
  return theirs ? FindRecord(*theirs, iFishSeqId) : nullptr;
}

bool ZQ_FPPlayerNode::IsVisitedPetHungry() const {
  const Pets* theirs = m_dicOtherFishPet.Find(m_iCurVisitUserId);
  // False as long as no pets are held for the visited user.
  return theirs && HoldsAny(*theirs, &FishPetInfoDef::iFishState, HUNGRY_STATUS);
}

bool ZQ_FPPlayerNode::IsHelpUsedUp() const {
  const auto visited = FriendAt(m_iCurVisitIndex);
  // Without a friend at that index help counts as used up, so MayHelp refuses it.
  return !visited || visited->iOperationTimes >= ZQ_AquariumFriendProfiles::m_iMaxHelpTimes;
}
