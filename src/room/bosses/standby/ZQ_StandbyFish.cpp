/*
 * Alternates a fish between its "swim0" clip and its numbered standby clips. SetFishInfo turns
 * clip lengths into counts and hands the standby clips to StandbyCycle. After that, NormalUpdate
 * runs the base's step and then animationUpdate, which asks CountStandby whether a turn is due and
 * starts the matching clip. m_bSwim records which of the two phases is on, so it changes together
 * with the clip.
 */
#include "room/bosses/standby/ZQ_StandbyFish.h"

#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/FishTypes.h"
#include "room/fish/ZQ_FishAnimManage.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_StandbyFish>(), {1005, 653, 660, 669, 671, 654});

constexpr int kSwimPasses = 3;  // between two draws
constexpr int kWithAudioItem = FishTypes::g_iForestWitch;
constexpr int kWithOwnSound[] = {FishTypes::g_iDeathKnight, FishTypes::g_iPitLord};

}  // namespace

bool ZQ_StandbyFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_FishBase::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  const auto countsOf = [&](const std::string& clip) {
    return Animations().GetAnimTime(*this, clip) * kCountsPerSecond;
  };
  const auto row = TbFishBaseConfig::Instance->GetOrDefault(m_iFishType);
  // A non-zero time in the fish's table row wins. Otherwise the swim lasts three passes of
  // "swim0": a clip of 1.2 seconds gives 1.2 * 50 * 3 = 180 counts.
  m_iChangeTime = row && row->ConvertAnimTime != 0 ? row->ConvertAnimTime : ToInt(countsOf("swim0") * kSwimPasses);

  ForgetStandbyClips();
  // Clips may carry either prefix, so both are searched. Without an animation player no standby
  // clip is added.
  for (const char* prefix : {"standby", "standy"}) {
    if (!m_pAnimation) break;
    for (const auto& clip : NumberedClips(*this, prefix, Gaps::EndTheList)) AddStandbyClip(clip, ToInt(countsOf(clip)));
  }
  m_iCurAnimTime = 0;
  m_bSwim = true;
  return true;
}

void ZQ_StandbyFish::NormalUpdate() {
  REPLACEABLE(this);
  ZQ_FishBase::NormalUpdate();
  animationUpdate();
}

void ZQ_StandbyFish::HandleHit() {
  REPLACEABLE(this);
  ZQ_FishBase::HandleHit();
}

void ZQ_StandbyFish::animationUpdate() {
  REPLACEABLE(this);
  const Turn turn = CountStandby(Odds::ByRate);
  if (turn == Turn::ToSwimming) StartSwimming();
  if (turn == Turn::ToStandby) StartStandingBy();
}

StandbyCycle::Turn ZQ_StandbyFish::CountStandby(Odds odds) {
  return StandbyCycle::CountStandby(m_iCurAnimTime, m_bSwim, m_pAnimation && m_pAnimation->IsPlaying(), odds);
}

void ZQ_StandbyFish::StartSwimming() {
  Animations().Play(*this, "swim0");
  OnPlaySwimAnim();
  m_bSwim = true;
}

void ZQ_StandbyFish::StartStandingBy() {
  Animations().Play(*this, TakeStandbyClip(m_iCurAnimNum));
  OnPlayStandbyAnim();
  m_bSwim = false;
}

void ZQ_StandbyFish::OnPlaySwimAnim() { REPLACEABLE(this); }

void ZQ_StandbyFish::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  // The name follows from the type, so a type 12 would ask for "fishstandby_12". Types outside the
  // two constants above stay silent.
  const std::string sound = fmt::format("fishstandby_{}", m_iFishType);
  if (m_iFishType == kWithAudioItem) {
    PlaySound(sound);
  } else if (std::ranges::count(kWithOwnSound, m_iFishType) > 0) {
    MusicManage::Play2DEffMusic(sound);
  }
}

void ZQ_StandbyFish::PlayAttackMusic() { REPLACEABLE(this); }
