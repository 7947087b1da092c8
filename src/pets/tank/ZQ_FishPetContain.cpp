/*
 * Keeps the pets in the water by unique id and passes updates, pauses and bond marks on to them.
 * The constructor makes the object under which pets place their bodies and sets the instance
 * through which they reach it, so it must run before AddPet. A pet enters the map after its Init
 * succeeds, and its scene objects are destroyed before its entry goes.
 */
#include "pets/tank/ZQ_FishPetContain.h"

#include "data/Records.h"
#include "pets/model/FishPetInfoDef.h"
#include "pets/protocol/VisitRecords.h"
#include "pets/tank/TankFrame.h"
#include "pets/tank/ZQ_PetBase.h"

FishPetGeneralInfo::FishPetGeneralInfo(const FishPetInfoDef& pet, bool bDrop, int iUserId)
    : m_iFishType(pet.iFishId), m_iSeqId(pet.iUId), m_bDrop(bDrop), m_iUserId(iUserId) {}

FishPetGeneralInfo::FishPetGeneralInfo(const FriendFishPetInfoDef& pet, bool bDrop, int iUserId)
    : FishPetGeneralInfo(FishPetInfoDef(pet), bDrop, iUserId) {}

ZQ_FishPetContain::ZQ_FishPetContain(GameObject& parent) : m_containObj(pets::CreateTankFrame("petContain", parent)) {
  m_instance = this;
}

Ref<ZQ_FishPetContain> ZQ_FishPetContain::Instance() {
  if (!m_instance) Log::Error("ZQ_FishPetContain Instance Error! ZQ_FishPetContain is null");
  return m_instance;
}

void ZQ_FishPetContain::AddPet(const FishPetGeneralInfo& generalInfo) {
  // A second pet with the same id is refused, so the one in the water keeps its objects.
  if (m_dicCurPet.contains(generalInfo.m_iSeqId)) return Log::Error("pet {} swims already", generalInfo.m_iSeqId);
  const auto pet = std::make_shared<ZQ_PetBase>();
  if (pet->Init(generalInfo)) m_dicCurPet.Add(generalInfo.m_iSeqId, pet);
}

void ZQ_FishPetContain::RemovePet(const FishPetGeneralInfo& generalInfo) {
  // Destroy comes before the erase, because the map owns the pet and this reference doesn't keep
  // it alive.
  if (const Ref<ZQ_PetBase> pet = GetPetBySeqId(generalInfo.m_iSeqId)) pet->Destroy();
  m_dicCurPet.erase(generalInfo.m_iSeqId);
}

void ZQ_FishPetContain::ClearPet() {
  for (const auto& [id, pet] : m_dicCurPet) pet->Destroy();
  m_dicCurPet.clear();
}

void ZQ_FishPetContain::Update() {
  for (const auto& [id, pet] : m_dicCurPet) pet->Update();
}

void ZQ_FishPetContain::SetPetPause(int iIsPause) {
  for (const auto& [id, pet] : m_dicCurPet) pet->SetPause(iIsPause);
}

Ref<ZQ_PetBase> ZQ_FishPetContain::GetPetBySeqId(int iSeqId) const { return FindRecord(m_dicCurPet, iSeqId).get(); }

void ZQ_FishPetContain::MarkBond(const std::vector<int>& memberIds) {
  for (const auto& [id, pet] : m_dicCurPet) pet->ShowEffBuff(Holds(memberIds, id));
  for (size_t i = 0; i < memberIds.size(); ++i) {
    const Ref<ZQ_PetBase> member = GetPetBySeqId(memberIds[i]);
    // The remainder closes the ring: ids 4, 7 and 9 join 4 to 7, 7 to 9 and 9 to 4. If 7 isn't in
    // the water, just 9 to 4 is joined.
    const Ref<ZQ_PetBase> next = GetPetBySeqId(memberIds[(i + 1) % memberIds.size()]);
    if (member && next) member->ShowEffLine(next->m_petBody);
  }
}

void ZQ_FishPetContain::ClearSpeak() {
  for (const auto& [id, pet] : m_dicCurPet) pet->SetCurSpeakType(FishPetSpeakType::NONE);
}
