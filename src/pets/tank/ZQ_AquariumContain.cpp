/*
 * Drives the aquarium by fixed steps, whatever the frame rate. InitFishPetSystem must create the
 * containers before GameStart lets Update run, because Next uses them unchecked. Update first
 * applies changes of the clock, then takes at most one step if it is due, while SkipFrame takes
 * many at once. Calls about pets and food are passed on to their containers, and idle objects wait
 * in a pool by key.
 */
#include "pets/tank/ZQ_AquariumContain.h"

#include "assets/AssetsUtil.h"
#include "engine/core/Clock.h"
#include "pets/model/ZQ_FPGlobalParam.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/tank/ZQ_FishPetContain.h"
#include "pets/tank/ZQ_FishPetFoodContain.h"
#include "pets/tank/ZQ_FishPetPathContain.h"
#include "pets/tank/ZQ_PetBase.h"

Ref<ZQ_AquariumContain> ZQ_AquariumContain::Instance() {
  if (!m_instance) Log::Error("GameContain Instance Error! GameContain is null");
  return m_instance;
}

void ZQ_AquariumContain::InitFishPetSystem() {
  m_fishPetContain = std::make_shared<ZQ_FishPetContain>(*gameObject);
  m_fishPetPathContain = std::make_shared<ZQ_FishPetPathContain>(*gameObject);
  m_fishPetFoodContain = std::make_shared<ZQ_FishPetFoodContain>(*gameObject);
}

bool ZQ_AquariumContain::GameStart() {
  ResetClocks();
  return m_bStart = true;
}

void ZQ_AquariumContain::ResetClocks() { m_iLastTime = m_iFastLastTime = Clock::SteadyMs(); }

// After a stall it catches up by one step a frame.
void ZQ_AquariumContain::Update() {
  if (!m_bStart) return;
  FollowClock();
  const int64_t now = Clock::SteadyMs();
  if (now - m_iFastLastTime >= ZQ_FPGlobalParam::FAST_FRAME_TIME) m_iFastLastTime += ZQ_FPGlobalParam::FAST_FRAME_TIME;
  if (now - m_iLastTime < ZQ_FPGlobalParam::FRAME_TIME) return;
  // Adding the step instead of storing `now` keeps the remainder: with steps of 50, one due at
  // 1050 but taken at 1070 leaves the next due at 1100, not 1120.
  m_iLastTime += ZQ_FPGlobalParam::FRAME_TIME;
  Next();
}

void ZQ_AquariumContain::Next() {
  m_fishPetContain->Update();
  m_fishPetFoodContain->Update();
  if (pets::Me().IsVisiting()) RipenPetsAtHome();
}

// A pet counts its own time only while it swims, and on a visit the player's are out of the water.
void ZQ_AquariumContain::RipenPetsAtHome() {
  if (++stepsAway_ < ZQ_PetBase::kStepsASecond) return;
  stepsAway_ = 0;
  for (const auto& [id, pet] : pets::Me().m_dicFishPetInBowl) {
    // The decrement comes after the state check, so only a producing pet is counted down; one with
    // 1 second left reaches 0 and is ready.
    if (pet->iFishState == PRODUCE_STATUS && --pet->iMatureLeftTime <= 0) pet->iFishState = HARVEST_STATUS;
  }
}

// The server counts from when it hears of a meal.
void ZQ_AquariumContain::FollowClock() {
  const int seconds = clockChange_.TakeSeconds();
  if (seconds == 0) return;
  for (const auto& [id, pet] : pets::Me().m_dicFishPetInBowl) {
    // A pet that still has an operation record counts as not yet reported, and its time is left
    // alone. The subtraction may go below 0 without changing the state, which is why
    // RipenPetsAtHome tests for `<= 0`.
    const bool isReported = !pets::Me().m_dicPetOperationRecords.contains(id);
    if (isReported && pet->iFishState == PRODUCE_STATUS) pet->iMatureLeftTime -= seconds;
  }
}

void ZQ_AquariumContain::SkipFrame(int iSkipFrame) {
  for (int i = 0; i < iSkipFrame; ++i) Next();
  // Otherwise Update would also catch up on the time that passed before and during the skip.
  ResetClocks();
}

void ZQ_AquariumContain::AddFish(const FishPetGeneralInfo& info) { m_fishPetContain->AddPet(info); }

void ZQ_AquariumContain::RemoveFish(const FishPetGeneralInfo& info) { m_fishPetContain->RemovePet(info); }

void ZQ_AquariumContain::ClearFish() { m_fishPetContain->ClearPet(); }

void ZQ_AquariumContain::AddFood(int iFoodId, int iNum, Vec3 vecFoodPos) {
  for (int i = 0; i < iNum; ++i) m_fishPetFoodContain->AddFood({iFoodId, vecFoodPos});
}

void ZQ_AquariumContain::SetPetPause(int iIsPause) { m_fishPetContain->SetPetPause(iIsPause); }

Ref<GameObject> ZQ_AquariumContain::GetGameObject(const std::string& key, const std::string& poolKey) {
  std::vector<Ref<GameObject>>& idle = m_dicGOPool[poolKey];
  // Objects may be destroyed while they wait here, and a borrower must not get an empty reference.
  std::erase_if(idle, [](const Ref<GameObject>& object) { return !object; });
  if (!idle.empty()) {
    const Ref<GameObject> first = idle.front();
    idle.erase(idle.begin());
    return first;
  }
  if (!AssetsUtil::ContainsKey(key)) {
    Log::Warning("{}", key);
    return nullptr;
  }
  const Ref<GameObject> copy = AssetsUtil::Instantiate(key);
  if (!copy) Log::Error("GetGameObject:{}", key);
  return copy;
}

void ZQ_AquariumContain::ReturnGameObject(const std::string& poolKey, GameObject& go) {
  go.SetActive(false);
  // An object must be given back only once, or two borrowers would share it.
  m_dicGOPool[poolKey].push_back(&go);
}
