/*
 * Makes the pet talk and play. HandleSpeak chooses a speech by the pet's status, and
 * SetCurSpeakType keeps the water's count of speakers, which lets an unforced speech begin only in
 * silence. PlayingUpdate waits while the pet is idle and fed, draws whether it plays, and then
 * runs the dash or the trick until m_bPlaying falls. The two are told apart by the clip: a dash
 * keeps the swimming clip, a trick replaces it.
 */
#include "app/sound/PlaySound.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/tank/ZQ_FishPetContain.h"
#include "pets/tank/ZQ_PetBase.h"

namespace {

// Steps
constexpr int kBetweenSpeeches = 50;
// Six seconds, at 20 steps a second.
constexpr int kSpeechLength = 120;
constexpr int kBetweenPlays = 21;
constexpr int kRestAfterPlay = 200;
constexpr int kBeforeSecondDash = 5;

constexpr int kCertain = 10'000;
constexpr float kTrickClipSpeed = 0.5f;
constexpr const char* kFirstTrick = "standby0";
constexpr const char* kSecondTrick = "standby1";

ZQ_FishPetContain& Water() { return *ZQ_FishPetContain::Instance(); }

// Out of 99.
bool Happens(int chances) { return Random::Range(1, 100) <= chances; }

FishPetSpeakType SpeechFor(int status) {
  if (status == HUNGRY_STATUS) return FishPetSpeakType::HUNGRY;
  if (status == PRODUCE_STATUS) return FishPetSpeakType::NORMAL;
  return status == HARVEST_STATUS ? FishPetSpeakType::HARVEST : FishPetSpeakType::NONE;
}

// NONE would get the harvest texts, so HandleSpeak leaves before it asks for them.
const std::vector<std::string>& TextsOf(const FishPetAttri& kind, FishPetSpeakType type) {
  if (type == FishPetSpeakType::HUNGRY) return kind.m_listHungrySpeak;
  return type == FishPetSpeakType::NORMAL ? kind.m_listNormalSpeak : kind.m_listHarvestSpeak;
}

bool ComesUpToTheGlass(const GameObject& body) {
  const Vec3 place = body.LocalPosition();
  return place.z < -14 && std::abs(place.x) < 3 && body.Forward().z < 0;
}

}  // namespace

void ZQ_PetBase::HandleSpeak(bool bForce) {
  const FishPetSpeakType type = SpeechFor(GetCurPetStatus());
  // An unchanged type lets the running speech go on, even when a new one is forced.
  if (type == m_curSpeakType) return;
  // Its own old speech must leave the count first, or it would keep the new one from starting.
  SetCurSpeakType(FishPetSpeakType::NONE);
  if (type == FishPetSpeakType::NONE || (!bForce && Water().GetTotalSpeakNum() > 0)) return;
  const std::vector<std::string>& texts = TextsOf(*kind_, type);
  if (texts.empty()) return;
  const int index = RandomSpeakIndex(texts.size(), bForce ? m_sc_iForceSpeakPercent : m_sc_iSpeakPercent);
  if (index < 0) return;

  // The others are silenced before this pet counts as a speaker, so that the count ends at one.
  if (bForce) Water().ClearSpeak();
  SetCurSpeakType(type);
  m_iSpeakTime = kSpeechLength;
  m_szSpeakContent = texts[index];
  PlaySound("fish_speak_sound");
}

// The upper end of the range is left out: a count of 3 gives 0, 1 or 2.
int ZQ_PetBase::RandomSpeakIndex(int count, int percent) { return Happens(percent) ? Random::Range(0, count) : -1; }

void ZQ_PetBase::SetCurSpeakType(FishPetSpeakType type) {
  const bool spoke = std::exchange(m_curSpeakType, type) != FishPetSpeakType::NONE;
  const bool speaks = type != FishPetSpeakType::NONE;
  // Only a change between silence and speech moves the count, so each speaker is counted once.
  if (speaks && !spoke) Water().AddSpeakNum();
  if (spoke && !speaks) Water().RemoveSpeakNum();
}

void ZQ_PetBase::SpeakUpdate() {
  if (++m_iSpeakTimeCount >= kBetweenSpeeches) {
    m_iSpeakTimeCount = 0;
    HandleSpeak();
  }
  if (m_curSpeakType != FishPetSpeakType::NONE && --m_iSpeakTime <= 0) SetCurSpeakType(FishPetSpeakType::NONE);
}

bool ZQ_PetBase::IsIdleAndFed() const {
  return m_behavior == FishPetBehavior::SWIMMING && GetCurPetStatus() != HUNGRY_STATUS && !m_bPlaying;
}

void ZQ_PetBase::ChangeToPlaying() {
  // The halves add up to certainty. For a pet that can dash, draws below 2,500 give the second
  // trick, those up to 5,000 the first, and the rest a dash.
  if (IsIdleAndFed()) Playing(kCertain / 2, kCertain / 2);
}

void ZQ_PetBase::Playing(int fastSwimPercentage, int actPercentage) {
  const int drawn = Random::Range(1, kCertain);
  const int anyPlay = actPercentage + fastSwimPercentage;
  // One draw settles everything. With five pets the chances are 20 and 10: up to 10 is a trick, 11
  // to 30 a dash, and more is nothing. A kind that can't dash does a trick for all 30.
  const int trick = ZQ_FishPetProfiles::CanFastSwim(m_iPetType) ? actPercentage : anyPlay;
  if (drawn > anyPlay) return;
  if (drawn <= trick) return BeginTrick(drawn < trick / 2);
  m_iConstantSpeedLeftTime = m_iFastMoveStep = 0;
  m_fTargetSpeed = kDashSpeed;
  m_bPlaying = true;
}

void ZQ_PetBase::BeginTrick(bool second) {
  // Without the clip m_bPlaying stays false, and no play has begun.
  if (!m_petAni->Has(kFirstTrick)) return;
  const char* const clip = second && m_petAni->Has(kSecondTrick) ? kSecondTrick : kFirstTrick;
  PlayClip(clip);
  ControlSpeed(kTrickClipSpeed);
  // At half speed a clip of 2 s, with a second added, takes 6 s or 120 steps.
  m_iAniPlayLeftTime = ToInt((m_petAni->Length(clip) + 1) / kTrickClipSpeed * kStepsASecond);
  m_bPlaying = true;
}

void ZQ_PetBase::PlayingUpdate() {
  if (!m_bPlaying) {
    if (IsIdleAndFed() && ++m_iPlayCountTime >= kBetweenPlays) ConsiderPlaying();
  } else if (m_petAni->DefaultClipName() == kSwimClip) {
    DashUpdate();
  } else {
    m_bPlaying = CountDownClip();
  }
}

// The fuller the bowl, the rarer each pet plays.
void ZQ_PetBase::ConsiderPlaying() {
  const int company = pets::Me().GetFishPetNumInBowl();
  if (ComesUpToTheGlass(*m_petBody)) {
    Playing(0, kCertain);
  } else if (company > 0) {
    Playing(100 / company, 50 / company);
  }
  // After a play the count starts at -200, so the next draw comes 221 idle steps later.
  m_iPlayCountTime = m_bPlaying ? -kRestAfterPlay : 0;
}

// One or two bursts, each followed by a rest. Small pets speed up and slow down faster.
void ZQ_PetBase::DashUpdate() {
  const int size = std::max(kind_->m_iSize, 1);
  const bool bursting = m_fTargetSpeed > 1;
  if (m_iConstantSpeedLeftTime > 0) {
    --m_iConstantSpeedLeftTime;
  } else if (!IsAtTargetSpeed()) {
    // Dividing by the gap makes the change even instead of ever slower. At size 30 and 0.05 s a
    // frame, the speed rises by 0.2 and falls by 0.05 each time.
    EaseSpeed(Clock::Delta() * ((bursting ? 120.f : 30.f) / size) / std::abs(m_fTargetSpeed - m_fPathSpeed));
  } else if (bursting) {
    m_fTargetSpeed = Random::Range(0.5f, 1.f);
    // The hold is counted before any easing, so the pet keeps its top speed this long before it
    // slows down.
    m_iConstantSpeedLeftTime = size * 3;
    ++m_iFastMoveStep;
  } else if (m_iFastMoveStep <= 2 && Happens(50)) {
    m_fTargetSpeed = kDashSpeed;
    m_iConstantSpeedLeftTime = kBeforeSecondDash;
    ++m_iFastMoveStep;
  } else {
    m_bPlaying = false;
  }
}
