/*
 * Runs fish that swim for a while, play a standby clip and swim again. SetFishInfo measures the
 * clips and fills the standby list, and NormalUpdate then asks the standby cycle on each step
 * whether to turn. A turn starts the new clip, calls the matching hook for sounds and subclasses,
 * and records the new state.
 */
#include "room/fish/kinds/ZQ_Egg.h"

#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "engine/core/Random.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/FishTypes.h"
#include "room/fish/ZQ_FishAnimManage.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_Egg>(), {525, 526, 545, 548, 568, 569, 571, 572});

constexpr int kSwimPasses = 3;

constexpr int kDragonRoars = 3;
constexpr std::pair<int, const char*> kStandbySounds[] = {{FishTypes::g_iZhuGeLiang, "zhugeliang_eff"},
                                                          {FishTypes::g_iGuanYu, "guanyu_play"},
                                                          {FishTypes::g_iWealthGod, "caishen_play"},
                                                          {FishTypes::g_iCornucopia, "tower_play"}};

}  // namespace

bool ZQ_Egg::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_FishBase::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  m_fishStatus = ENTER_SCREEN_STATUS;
  // Three passes of the swimming clip, so a clip of 2 seconds gives 2 * 50 * 3 = 300 units.
  m_iChangeTime = ToInt(Animations().GetAnimTime(*this, "swim0") * kUnitsPerSecond * kSwimPasses);
  // Setting up again must not add to the clips of the previous set-up.
  ForgetStandbyClips();
  for (const std::string& clip : NumberedClips(*this, "standby", Gaps::EndTheList)) {
    // Without a clip player the list stays empty.
    if (m_pAnimation) AddStandbyClip(clip, ToInt(m_pAnimation->Length(clip) * kUnitsPerSecond));
  }
  m_iCurAnimTime = 0;
  m_bSwim = true;
  return true;
}

void ZQ_Egg::NormalUpdate() {
  REPLACEABLE(this);
  ZQ_FishBase::NormalUpdate();
  // Runs on every normal step, before the turn is decided, so a lean doesn't depend on a change of
  // clip.
  AdjustRotation();
  const Turn turn = CountStandby(m_iCurAnimTime, m_bSwim, m_pAnimation && m_pAnimation->IsPlaying(), Odds::Always);
  if (turn == Turn::None) return;
  const bool swims = turn == Turn::ToSwimming;
  Animations().Play(*this, swims ? "swim0" : TakeStandbyClip(m_iCurAnimNum));
  swims ? OnPlaySwimAnim() : OnPlayStandbyAnim();
  // Set after the hooks, so an override of either one still sees the state that is being left.
  m_bSwim = swims;
}

void ZQ_Egg::OnPlaySwimAnim() { REPLACEABLE(this); }

void ZQ_Egg::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  // The names count from 1, so a draw of 0 plays "red_dragen_fire_01".
  if (m_iFishType == FishTypes::g_iRedDrgon)
    PlaySound("red_dragen_fire_0" + std::to_string(1 + Random::Range(0, kDragonRoars)));
  // A type that isn't in the table makes no standby sound here.
  for (const auto& [type, key] : kStandbySounds) {
    if (type == m_iFishType) PlaySound(key);
  }
}

void ZQ_Egg::AdjustRotation() { REPLACEABLE(this); }

bool ZQ_Egg::IsNeedFaceToPlayer() const {
  REPLACEABLE(this);
  return m_iFishType == FishTypes::g_iChristmasCandy || m_iFishType == FishTypes::g_iSanta;
}
