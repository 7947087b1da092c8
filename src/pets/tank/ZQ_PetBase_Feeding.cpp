/*
 * Takes a pet from hunger through the chase and the meal to ripeness and the harvest. HungryUpdate
 * sniffs for a pellet and starts the chase, each path point reached then searches and aims anew,
 * and EatingUpdate ends the meal in another chase or in swimming. FindFood leaves its pellet in
 * m_targetFoodInfo, which aiming and eating read untested, so a search must have succeeded before
 * them.
 */
#include "app/sound/PlaySound.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "data/profiles/pets/ZQ_PetPropProfiles.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/tank/FishFoodInfo.h"
#include "pets/tank/ZQ_FishPetFoodContain.h"
#include "pets/tank/ZQ_FishPetPathAnimator.h"
#include "pets/tank/ZQ_PetBase.h"

using pets::Me;

namespace {

constexpr int kStepsBetweenSniffs = 2;
constexpr int kTargetPoint = 2;  // of a path to a pellet
constexpr float kShortestChase = 20;
constexpr const char* kEatClip = "eat0";

ZQ_FishPetFoodContain& Food() { return *ZQ_FishPetFoodContain::Instance(); }

bool IsFound(ZQ_PetBase::FoodSearch search) {
  return search == ZQ_PetBase::kSamePellet || search == ZQ_PetBase::kNewPellet;
}

}  // namespace

void ZQ_PetBase::HungryUpdate() {
  const bool busy = m_behavior != FishPetBehavior::SWIMMING && m_behavior != FishPetBehavior::PATH_FINDING;
  // The count comes last in the test, so it stands still while the pet plays, chases or eats.
  if (m_bPlaying || busy || ++m_iHungryCountTime < kStepsBetweenSniffs) return;
  m_iHungryCountTime = 0;
  if (IsFound(FindFood())) ChangeToForaging();
}

ZQ_PetBase::FoodSearch ZQ_PetBase::FindFood() {
  if (Me().IsVisiting() && !Me().MayHelp()) {
    Food().FlyAwayFood();
    return kNoHelpLeft;
  }
  const auto nearest = Food().FindFood(m_petBody->LocalPosition());
  if (!nearest) return kNoPellet;
  // The exchange stores the new pellet and compares the old one in a single step.
  const bool same = std::exchange(m_targetFoodInfo, nearest) == nearest;
  SetTargetPos();
  return same ? kSamePellet : kNewPellet;
}

bool ZQ_PetBase::CheckIfNeedChangeFood() const {
  const auto nearest = Food().FindFood(m_petBody->LocalPosition());
  return nearest && nearest != m_targetFoodInfo;
}

// It aims below the pellet, by about as far as that will have sunk.
void ZQ_PetBase::SetTargetPos() {
  m_vecTargetPos = m_targetFoodInfo->GetCurPos();
  // The distance is taken before the aim is lowered, because the chase measures its reach to the
  // pellet itself.
  m_fTargetDistance = glm::distance(m_petBody->LocalPosition(), m_vecTargetPos);
  const float pace = m_pathAnimator->Speed() * 3.5f / std::pow(kind_->m_iSize, 0.3f);
  // With speed 7 and size 1 the pace is 24.5, so a pellet 49 away is aimed at 2 lower. One only 5
  // away counts as 20, and gets about 0.8.
  if (pace > 0) m_vecTargetPos.y -= std::max(m_fTargetDistance, kShortestChase) / pace;
}

void ZQ_PetBase::ChangeToForaging() {
  m_behavior = FishPetBehavior::FORAGING;
  m_pathAnimator->Play();
  ChangeToForagingSpeed();
  // The point is handled at once, or the pet would follow its old path until the next one.
  ForagingPointReachedUpdate(m_iCurPointNum);
}

void ZQ_PetBase::ForagingPointReachedUpdate(int pointNumber) {
  const FoodSearch search = FindFood();
  if (!IsFound(search)) return ChangeToSwimming();
  if (m_fTargetDistance < std::sqrt(kind_->m_iSize / 2)) {
    m_pathAnimator->Pause();
    return ChangeToEating();
  }
  // HungryUpdate has already stored the pellet, so this search usually calls it the same. A first
  // chase therefore starts by the RANDOM test.
  if (search == kNewPellet || m_pathType == PathType::RANDOM || pointNumber >= kTargetPoint) PlayTargetPath();
}

void ZQ_PetBase::ChangeToEating() {
  PlayClip(kEatClip);
  ControlSpeed(1);
  // A clip of 1.5 s gives 30 steps, and one more second makes 50.
  m_iAniPlayLeftTime = ToInt(m_petAni->Length(kEatClip) * kStepsASecond) + kStepsASecond;
  m_behavior = FishPetBehavior::EATING;
}

void ZQ_PetBase::EatingUpdate() {
  if (CountDownClip()) return;
  if (Food().TryEatFood(m_iPetSeqID, m_targetFoodInfo->m_iIndex)) {
    PlaySound("fish_eat");
    OnEatFood();
  }
  GetCurPetStatus() == HUNGRY_STATUS ? ChangeToForaging() : ChangeToSwimming();
}

void ZQ_PetBase::OnEatFood() {
  if (Me().IsVisiting()) {
    m_petInfo->iFishState = NORMAL_STATUS;
    return;
  }
  const int foodId = m_targetFoodInfo->m_iFoodId;
  const auto food = ZQ_PetPropProfiles::GetFishFoodAttri(foodId);
  if (!food) return Log::Error("error! no attri! pet id: {}, food id: {}", m_iPetType, foodId);
  pets::Feed(*m_petInfo, *kind_, *food);
  HandleSpeak();
}

// The status isn't tested here: any pet whose time is up becomes ripe, so this is for growing pets
// only.
void ZQ_PetBase::ProduceUpdate() {
  if (++m_iProduceTimeCount >= kStepsASecond) {
    m_iProduceTimeCount = 0;
    --m_petInfo->iMatureLeftTime;
  }
  if (m_petInfo->iMatureLeftTime > 0) return;
  m_petInfo->iFishState = HARVEST_STATUS;
  HandleSpeak();
}

void ZQ_PetBase::OnHarvest() {
  pets::Reap(*m_petInfo, *kind_);
  m_petInfo->SetExtraDrops({});
  RefreshPetScale();
  HandleSpeak();
}

void ZQ_PetBase::OnFriendHarvest() { m_petInfo->iFishState = NORMAL_STATUS; }
