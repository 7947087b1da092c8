#include "room/fish/kinds/ZQ_Egg.h"

#include "app/sound/SoundManager.h"
#include "data/FishMetaInfo.h"
#include "engine/core/Random.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "room/fish/ZQ_FishAnimManage.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_Egg>(), {525, 526, 545, 548, 568, 569, 571, 572});

constexpr float kUnitsPerSecond = 50;
constexpr int kSwimPasses = 3;

constexpr int kRedDragon = 55;
constexpr int kDragonRoars = 3;
constexpr std::pair<int, const char*> kStandbySounds[] = {
    {35, "zhugeliang_eff"}, {57, "guanyu_play"}, {82, "caishen_play"}, {91, "tower_play"}};

}  // namespace

bool ZQ_Egg::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_FishBase::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  m_fishStatus = ENTER_SCREEN_STATUS;
  m_iChangeTime = ToInt(Animations().GetAnimTime(*this, "swim0") * kUnitsPerSecond * kSwimPasses);
  CollectStandbyClips();
  m_iCurAnimTime = 0;
  m_bSwim = true;
  return true;
}

void ZQ_Egg::CollectStandbyClips() {
  m_lisStandByAniName.clear();
  m_lisStandByAniTime.clear();
  for (int i = 0; m_pAnimation; ++i) {
    const std::string clip = "standby" + std::to_string(i);
    if (!m_pAnimation->Has(clip)) break;
    m_lisStandByAniName.push_back(clip);
    m_lisStandByAniTime.push_back(ToInt(m_pAnimation->Length(clip) * kUnitsPerSecond));
  }
}

void ZQ_Egg::NormalUpdate() {
  REPLACEABLE(this);
  ZQ_FishBase::NormalUpdate();
  AdjustRotation();
  if (m_lisStandByAniName.empty()) return;
  ++m_iCurAnimTime;
  if (!IsClipOver(m_bSwim ? m_iChangeTime : m_iChangeNormalTime)) return;
  m_bSwim ? StandBy() : Swim();
}

bool ZQ_Egg::IsClipOver(int length) const {
  return !m_pAnimation || !m_pAnimation->IsPlaying() || (length > 0 && m_iCurAnimTime % length == 0);
}

void ZQ_Egg::StandBy() {
  const int count = m_lisStandByAniName.size();
  const int clip = m_iCurAnimNum % count;
  Animations().Play(*this, m_lisStandByAniName.at(clip));
  m_iChangeNormalTime = m_lisStandByAniTime.at(clip);
  m_iCurAnimNum = (clip + 1) % count;
  OnPlayStandbyAnim();
  m_iCurAnimTime = 0;
  m_bSwim = false;
}

void ZQ_Egg::Swim() {
  Animations().Play(*this, "swim0");
  OnPlaySwimAnim();
  m_iCurAnimTime = 0;
  m_bSwim = true;
}

void ZQ_Egg::OnPlaySwimAnim() { REPLACEABLE(this); }

void ZQ_Egg::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  SoundManager& sound = SoundManager::GetInstance();
  if (m_iFishType == kRedDragon)
    sound.PlayAudioItem("red_dragen_fire_0" + std::to_string(1 + Random::Range(0, kDragonRoars)));
  for (const auto& [type, key] : kStandbySounds) {
    if (type == m_iFishType) sound.PlayAudioItem(key);
  }
}

void ZQ_Egg::AdjustRotation() { REPLACEABLE(this); }

bool ZQ_Egg::IsNeedFaceToPlayer() const {
  REPLACEABLE(this);
  return m_iFishType == 80 || m_iFishType == 81;
}
