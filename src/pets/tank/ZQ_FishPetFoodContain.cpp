/*
 * Manages food pellets from their drop until a pet eats them or they return to the stock. AddFood
 * takes a pellet from the idle list, or clones a hidden original, and puts it in the water under
 * the next index. Update then moves it, while FindFood locates it by distance and TryEatFood
 * claims it by index. A pellet leaves the water through Retire, which makes it idle again; where
 * it wasn't eaten, it is given back first.
 */
#include "pets/tank/ZQ_FishPetFoodContain.h"

#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Template.h"
#include "engine/core/Random.h"
#include "engine/draw/Camera.h"
#include "net/InsideMsgUtil.h"
#include "pets/hud/ZQ_FPFishInfoPanel.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "pets/tank/FishFoodInfo.h"
#include "pets/tank/TankFrame.h"

using pets::Me;

namespace {

constexpr Vec3 kBelowTheBag{0, -20, 0};  // pixels
constexpr float kScatter = 0.5f;
constexpr float kFarthestSmell = 999;

void GiveBack(const FishFoodInfo& pellet) { Me().AddFishPetProp({pellet.m_iFoodId, 1}); }

void ReportFeedingAFriendsPet(int petId, int foodId) {
  const AquariumFriendOperationReqDef help{.iFriendUserId = Me().m_iCurVisitUserId,
                                           .iFishSeqId = petId,
                                           .iOperationType = pets::kHelpFeed,
                                           .iFoodId = foodId,
                                           .iFoodNum = 1,
                                           .szNickName = ZQ_GlobalData::m_szNickName};
  InsideMsgUtil::SendInsideMsg(ZQ_FPSendingMsgPanel::SEND_AQUARIUM_FRIEND_OPERATION, help);
}

}  // namespace

ZQ_FishPetFoodContain::ZQ_FishPetFoodContain(GameObject& parent)
    : m_containObj(pets::CreateTankFrame("foodContain", parent)) {
  m_instance = this;
}

Ref<ZQ_FishPetFoodContain> ZQ_FishPetFoodContain::Instance() {
  if (!m_instance) Log::Error("ZQ_FishPetFoodContain Instance Error! ZQ_FishPetFoodContain is null");
  return m_instance;
}

int ZQ_FishPetFoodContain::GetFoodIndex() {
  // Returns the current index and moves on: the first call gives 100 and leaves 101, and after
  // 9999 comes 100 again.
  return std::exchange(m_iCurFoodIndex, m_iCurFoodIndex == kLastIndex ? kFirstIndex : m_iCurFoodIndex + 1);
}

void ZQ_FishPetFoodContain::AddFood(const FishFoodGeneralInfo& generalInfo) {
  const int index = GetFoodIndex();
  const Vec3 place = Camera::Main()->ScreenToWorldPoint(generalInfo.m_vPos + kBelowTheBag);
  const Pellet pellet = GetIdleFood(generalInfo.m_iFoodId);
  if (!pellet) return Log::Error("foodInfo null");
  pellet->SetFoodInfo(index, place + Vec3{Random::Range(-kScatter, kScatter), 0, Random::Range(-kScatter, kScatter)});
  m_dicFood.Add(index, pellet);
}

ZQ_FishPetFoodContain::Pellet ZQ_FishPetFoodContain::GetIdleFood(int iFoodId) {
  // The idle pellet must be of the same food, since its object was cloned for that food. It leaves
  // the list at once, so that two drops can't share it.
  if (const Pellet idle = FindRecord(m_listIdleFood, &FishFoodInfo::m_iFoodId, iFoodId)) {
    std::erase(m_listIdleFood, idle);
    return idle;
  }
  const Ref<GameObject> original = OriginalOf(iFoodId);
  if (!original) return nullptr;
  const auto pellet = std::make_shared<FishFoodInfo>();
  pellet->Init(*Clone(*original, m_containObj), iFoodId);
  return pellet;
}

Ref<GameObject> ZQ_FishPetFoodContain::OriginalOf(int foodId) {
  const bool plain = foodId == pets::kPlainFood;
  // A reference to the field, so that the object loaded below is kept for later calls. A failed
  // load leaves it empty, and the next call tries again.
  Ref<GameObject>& original = plain ? m_foodObj_386 : m_foodObj_387;
  if (original) return original;
  const std::string key = plain ? "pet_food_386_prefab" : "pet_food_387_prefab";
  if (!AssetsUtil::ContainsKey(key)) {
    Log::Error("FishPet/Engineer/prefab/fish/pet_food");
    return nullptr;
  }
  original = AssetsUtil::Instantiate(key, m_containObj);
  original ? original->SetActive(false) : Log::Error("GetFoodObject fail:{}", key);
  return original;
}

void ZQ_FishPetFoodContain::Update() {
  for (const auto& [index, pellet] : m_dicFood) {
    if (!pellet->bReturn) {
      pellet->OnDrop();
    } else if (!pellet->m_obj->ActiveSelf()) {
      // Retire erases from the map, so the indices are collected here and dealt with after the
      // loop.
      m_listRemoveFood.push_back(index);
      GiveBack(*pellet);
    }
  }
  OnFoodDisappear();
}

void ZQ_FishPetFoodContain::OnFoodDisappear() {
  for (const int index : m_listRemoveFood) Retire(index);
  m_listRemoveFood.clear();
}

void ZQ_FishPetFoodContain::Retire(int index) {
  const Pellet pellet = FindRecord(m_dicFood, index);
  if (!pellet) return;
  pellet->Destroy();
  // The list gets a copy, so that reuse under a new index leaves the object a pet may hold
  // unchanged.
  m_listIdleFood.push_back(std::make_shared<FishFoodInfo>(*pellet));  // a pet may still be after this one
  m_dicFood.erase(index);
}

ZQ_FishPetFoodContain::Pellet ZQ_FishPetFoodContain::FindFood(Vec3 vFishPos) const {
  Pellet nearest;
  // Pellets 999 or more away aren't found, and of two at the same distance the earlier in the map
  // wins. Without a match the result is empty.
  float least = kFarthestSmell;
  for (const auto& [index, pellet] : m_dicFood) {
    const float distance = glm::distance(pellet->GetCurPos(), vFishPos);
    if (distance >= least) continue;
    least = distance;
    nearest = pellet;
  }
  return nearest;
}

bool ZQ_FishPetFoodContain::TryEatFood(int iFishSeqId, int iIndex) {
  const Pellet pellet = FindRecord(m_dicFood, iIndex);
  if (!pellet) return false;
  if (!Me().IsVisiting()) {
    Me().AddFeedRecord(iFishSeqId, pellet->m_iFoodId, 1);
  } else if (!Me().IsHelpUsedUp()) {
    ReportFeedingAFriendsPet(iFishSeqId, pellet->m_iFoodId);
  } else {
    InsideMsgUtil::SendInsideMsg(ZQ_FPFishInfoPanel::TIPS_SHOW, pets::kHelpUsedUpTip);
    // The pellet stays in the map and isn't given back here; Update does that once it is marked as
    // returned and its object is hidden.
    FlyAwayFood();
    return false;
  }
  Retire(iIndex);
  return true;
}

void ZQ_FishPetFoodContain::FlyAwayFood() {
  for (const auto& [index, pellet] : m_dicFood) pellet->FlyAway();
}

void ZQ_FishPetFoodContain::ClearFood() {
  // The keys are listed first because Retire erases entries during the loop. Update retires what
  // it gives back within the same call, so nothing is returned twice.
  for (const int index : KeysOf(m_dicFood)) {
    GiveBack(*m_dicFood.at(index));
    Retire(index);
  }
}
