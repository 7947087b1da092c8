/*
 * Gives special fish the model type of FloatingType during set-up and a death effect at the end,
 * and lets some of them cry out. Cries are held back by a random draw and, in standby, by a pause
 * counted in steps.
 */
#include "room/bosses/floating/ZQ_HealthFloatFish.h"

#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"

namespace {

const FishMetaInfo kFloating(std::type_identity<ZQ_HealthFloatFish>(), {1550, 1551, 1553, 1554, 1585});
const FishMetaInfo kCrying(std::type_identity<ZQ_HealthFloatFishWithAudio>(), {1591, 1592, 1593});

constexpr int kCriesInDeath = 1593;
constexpr int kDraws = 10;

}  // namespace

void ZQ_HealthFloatFish::ChangeFishType() {
  REPLACEABLE(this);
  // A type outside 2000 to 2999, such as 1550, is lowered by 0 and stays as it is.
  type_.TakeTypeOfModel(m_iFishType);
}

void ZQ_HealthFloatFish::RevertFishType() {
  REPLACEABLE(this);
  type_.TakeOwnType(m_iFishType);
}

std::string ZQ_HealthFloatFish::GetKey() {
  REPLACEABLE(this);
  return FloatingType::KeyOf(m_iFishType);
}

void ZQ_HealthFloatFish::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ZQ_SpecialAnimatedFish::HandleDead(bMan, iExtraMoney);
  SetDeadEffShow(true);
}

bool ZQ_HealthFloatFishWithAudio::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  // A new life may cry at once, whatever the last one left behind.
  nextCanPlayAudioFrame = 0;
  return ZQ_HealthFloatFish::SetFishInfo(fishGeneralInfo, parentObj);
}

// The draw runs from 0 to 9 and the comparison includes the rate, so a rate of 1 succeeds for 0
// and 1, two times in ten.
bool ZQ_HealthFloatFishWithAudio::FeelsLikeCrying() const { return Random::Range(0, kDraws) <= playAudioRate; }

void ZQ_HealthFloatFishWithAudio::SetStandbyEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  ZQ_HealthFloatFish::SetStandbyEffShow(bShow);
  // A failed draw leaves the pause unset, so the next standby effect draws again.
  if (!bShow || m_fNormalUpdateCountNum < nextCanPlayAudioFrame || !FeelsLikeCrying()) return;
  PlaySound("fishattack_" + std::to_string(m_iFishType));
  // With a delay of 1200, a cry at step 300 keeps him silent until step 1500.
  nextCanPlayAudioFrame = m_fNormalUpdateCountNum + static_cast<float>(playAudioDelay);
}

void ZQ_HealthFloatFishWithAudio::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ZQ_HealthFloatFish::HandleDead(bMan, iExtraMoney);
  // The death cry ignores the pause and depends on the draw alone.
  if (m_iFishType == kCriesInDeath && FeelsLikeCrying()) PlaySound("fishdead_1593");
}
