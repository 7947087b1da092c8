/*
 * Runs one pet in the water: its body, path, clips, shadow and the line that joins it to a bonded
 * pet. Init looks up the pet's data, builds the scene objects and starts the first path. Update
 * then picks its steps by behavior and by the state in that data, and places the shadow and line
 * last. Destroy removes the objects, and Update mustn't follow it, since it still uses them.
 */
#include "pets/tank/ZQ_PetBase.h"

#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/draw/LineRenderer.h"
#include "engine/draw/Material.h"
#include "engine/motion/ControlPath.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/tank/ZQ_FishPetContain.h"
#include "pets/tank/ZQ_FishPetPathAnimator.h"
#include "pets/tank/ZQ_FishPetPathContain.h"
#include "pets/tank/ZQ_PetAIBase.h"

using pets::Me;

namespace {

constexpr float kFryScale = 1.4f;
constexpr float kGrownScale = 2;
constexpr float kFirstClipSpeed = 0.5f;

// Heights in the world. The shadow lies on the sand, and fades as the pet rises.
constexpr float kSand = -9;
constexpr float kDarkestShadow = -8;
constexpr float kHighestShadow = -3;
constexpr float kShadowAlpha = 1 / 3.f;

}  // namespace

bool ZQ_PetBase::Init(const FishPetGeneralInfo& generalInfo) {
  m_iPetType = generalInfo.m_iFishType;
  m_iPetSeqID = generalInfo.m_iSeqId;
  const bool own = generalInfo.m_iUserId == ZQ_GlobalData::m_iUserId && !Me().IsVisiting();
  m_petInfo = own ? Me().GetFishInfoInBowl(m_iPetSeqID) : Me().GetFriendFishInfo(generalInfo.m_iUserId, m_iPetSeqID);
  kind_ = ZQ_FishPetProfiles::GetFishPetAttri(m_iPetType);
  // GetFishBody comes last because it sizes the body from the pet's data. It fails before making
  // anything, so a false result leaves no objects in the water.
  if (!m_petInfo || !kind_ || !GetFishBody()) return false;

  m_pathAnimator = m_petBody->GetOrAdd<ZQ_FishPetPathAnimator>();
  m_petPath = ZQ_FishPetPathContain::Instance()->GetFishPetPath();
  m_pathAnimator->Init(*m_petBody, *m_petPath->Get<ControlPath>(),
                       {this, &ZQ_PetBase::OnAnimationPointReachedWithNumber});
  m_petAI = std::make_shared<ZQ_PetAIBase>();
  PlayRamdomPath(true);
  m_behavior = FishPetBehavior::SWIMMING;
  // GetFishBody hid the body; it is shown once its path has been set up.
  m_petBody->SetActive(true);
  return true;
}

bool ZQ_PetBase::GetFishBody() {
  const std::string key = fmt::format("pet_{}_prefab", m_iPetType);
  if (!AssetsUtil::ContainsKey(key)) {
    Log::Warning("pet_{}", m_iPetType);
    return false;
  }
  GameObject* const water = ZQ_FishPetContain::Instance()->GetContain();
  m_petBody = AssetsUtil::Instantiate(key, water);
  m_petBody->SetActive(false);
  RefreshPetScale();
  m_petCenterPoint = m_petBody->Find("center_point");
  m_petAni = m_petBody->Find<ClipPlayer>(std::to_string(m_iPetType));
  ControlSpeed(kFirstClipSpeed);
  // For type 12 this is 12/12_1. A prefab may lack it, so its uses test for it first.
  m_matFreeze = m_petBody->Find(fmt::format("{0}/{0}_1", m_iPetType));
  if (m_matFreeze) m_matFreeze->SetActive(false);

  shadowTrans = AssetsUtil::Instantiate("fp_shadow_prefab", water);
  shadowRender = shadowTrans->Find<Renderer>("fish_quan");
  m_effBuffLine = AssetsUtil::Instantiate("eff_FP_jb_line_prefab", water);
  m_effBuffLine->SetActive(false);
  m_buffLineRenderer = m_effBuffLine->Find<LineRenderer>("szx_line/line");
  return true;
}

void ZQ_PetBase::Destroy() {
  for (const Ref<GameObject>& part : {m_petBody, m_petPath, shadowTrans, m_effBuffLine}) {
    if (part) part->Destroy();
  }
  m_behavior = FishPetBehavior::DESTROY;
  SetCurSpeakType(FishPetSpeakType::NONE);
  m_iSpeakTime = m_iSpeakTimeCount = 0;
}

void ZQ_PetBase::Update() {
  // A pause holds back swimming and eating, while the steps for hunger, produce, speech, shadow
  // and line go on.
  if (!m_bPause && m_behavior == FishPetBehavior::SWIMMING) {
    SwimmingUpdate();
  } else if (!m_bPause && m_behavior == FishPetBehavior::EATING) {
    EatingUpdate();
  }
  if (GetCurPetStatus() == HUNGRY_STATUS) {
    HungryUpdate();
  } else if (GetCurPetStatus() == PRODUCE_STATUS) {
    ProduceUpdate();
  }
  SpeakUpdate();
  PlayingUpdate();
  ShadowUpdate();
  BuffUpdate();
}

int ZQ_PetBase::GetCurPetStatus() const { return m_petInfo->iFishState; }

std::string ZQ_PetBase::GetMatureLeftTime() const { return m_petInfo->GetMatureLeftTimeString(); }

void ZQ_PetBase::RefreshPetScale() {
  m_petBody->SetLocalScale(Vec3(m_petInfo->iFishGrowPeriod == 0 ? kFryScale : kGrownScale));
}

void ZQ_PetBase::ControlSpeed(float speed) {
  if (const Ref<ClipState> clip = m_petAni->State(m_petAni->DefaultClipName())) clip->speed = speed;
}

void ZQ_PetBase::PlayClip(const std::string& name) {
  m_petAni->defaultClip = name;
  m_petAni->Play();
}

// True while the clip of a bite or a trick goes on; afterwards the pet swims again.
bool ZQ_PetBase::CountDownClip() {
  // A count of 4 gives true at 3 and at 2, and the call that reaches 1 goes back to the swimming
  // clip. A clip that stops earlier ends it too.
  if (--m_iAniPlayLeftTime >= 2 && m_petAni->IsPlaying()) return true;
  PlayClip(kSwimClip);
  return false;
}

void ZQ_PetBase::ShadowUpdate() {
  const Vec3 place = m_petBody->Position();
  shadowTrans->SetActive(place.y <= kHighestShadow);
  if (place.y > kHighestShadow) return;
  shadowTrans->SetPosition({place.x, kSand, place.z});
  shadowTrans->SetLocalScale(Vec3(kind_->m_iSize / 2));
  // Halfway between the two heights, at -5.5, this is 0.5 and the alpha a sixth; at -8 and below
  // the shadow is at its darkest.
  const float darkness = Clamp01((kHighestShadow - place.y) / (kHighestShadow - kDarkestShadow));
  shadowRender->OwnMaterial()->SetColor("_TintColor", {0, 0, 0, kShadowAlpha * darkness});
}

void ZQ_PetBase::BuffUpdate() {
  if (!m_effBuffLine->ActiveSelf()) return;
  m_buffLineRenderer->SetPosition(0, m_petBody->LocalPosition());
  // Without a partner both ends lie on this pet, so the line has no length. Local positions agree
  // because the bodies share one parent.
  m_buffLineRenderer->SetPosition(1, (m_buffLineTrans ? m_buffLineTrans : m_petBody)->LocalPosition());
}

void ZQ_PetBase::ShowEffBuff(bool bShow) {
  // The line is switched first: BuffUpdate skips a hidden line, and OnNotChosen reads whether it
  // is shown.
  m_effBuffLine->SetActive(bShow);
  BuffUpdate();
  bShow ? OnChosen() : OnNotChosen();
}

void ZQ_PetBase::OnChosen() {
  if (m_matFreeze) m_matFreeze->SetActive(true);
}

void ZQ_PetBase::OnNotChosen() {
  // While the bond line is shown, the mark stays lit even when the pet is no longer chosen.
  if (m_matFreeze && !m_effBuffLine->ActiveSelf()) m_matFreeze->SetActive(false);
}
