/*
 * Swaps a special fish between its swim clip and its standby clips, and stages its death.
 * SetFishInfo lists the clips once and finds the effects; NormalUpdate then counts steps and lets
 * StandByAnimationCheck change the clip. For a fish with a show, Dead starts a shake, the end of
 * the shake calls PlayGoldEff, and a timer then calls EndGoldBurst, which hands over the kill's
 * record. Meanwhile a hold on its life keeps the object from being reused, and its drops wait in
 * the container until LateHandleDrop.
 */
#include "room/bosses/special/ZQ_SpecialAnimatedFish.h"

#include <cmath>

#include "app/motion/ShakeTransform.h"
#include "app/sound/PlaySound.h"
#include "engine/draw/Camera.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/RoomClock.h"
#include "room/ZQ_GameContain.h"
#include "room/bosses/special/IHandleKillSpecialFish.h"
#include "room/camera/CameraService.h"
#include "room/drops/ZQ_DropPanel.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/ZQ_FishEffControl.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/schedule/FishGeneralInfo.h"

namespace {

constexpr float kGoldBurstSeconds = 2;

}  // namespace

// The base must come first, since the clip list needs the animation components of the body. A body
// that has neither component is refused.
bool ZQ_SpecialAnimatedFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_FishBase::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  SetChangeAnimTime();
  if (!SaveStandByAnim()) return Refuse();
  ResetState();
  FindEffect();
  return true;
}

// A step that has begun counts whole: a clip that lasts 30.2 steps gives 31, so its end is not cut
// off.
int ZQ_SpecialAnimatedFish::StepsBegunBy(const std::string& clip) {
  return ToInt(std::ceil(Animations().GetAnimTime(*this, clip) * kRoomStepsASecond));
}

void ZQ_SpecialAnimatedFish::SetChangeAnimTime() {
  REPLACEABLE(this);
  const auto row = TbFishBaseConfig::Instance->GetOrDefault(m_iFishType);
  // Without a row, or with a ConvertAnimTime of 0, the length of swim0 is used.
  m_iChangeTime = row && row->ConvertAnimTime != 0 ? row->ConvertAnimTime : StepsBegunBy("swim0");
}

// Some models spell their clips "standy".
bool ZQ_SpecialAnimatedFish::SaveStandByAnim() {
  REPLACEABLE(this);
  // The list outlives one life of the object. Without this check a reused fish would add its clips
  // a second time.
  if (_hasSave) return true;
  if (!m_pAnimation && !m_pAnimator) {
    Log::Error("检查鱼的动画组件 Animation以及Animator都为null FishType:{0}", m_iFishType);
    return false;
  }
  // Set only after the test above, so a fish that was refused there is looked at afresh next time.
  _hasSave = true;
  // The first listing only settles the spelling. The second skips gaps, so a clip behind a missing
  // number still gets in.
  const bool spelledRight = !NumberedClips(*this, "standby", Gaps::EndTheList).empty();
  for (const auto& clip : NumberedClips(*this, spelledRight ? "standby" : "standy", Gaps::AreSkipped)) {
    AddAnimation(clip);
  }
  return true;
}

void ZQ_SpecialAnimatedFish::AddAnimation(const std::string& name) {
  REPLACEABLE(this, name);
  AddStandbyClip(name, StepsBegunBy(name));
}

void ZQ_SpecialAnimatedFish::ResetState() {
  REPLACEABLE(this);
  m_iCurAnimTimer = 0;
  m_bSwim = true;
}

void ZQ_SpecialAnimatedFish::FindEffect() {
  REPLACEABLE(this);
  FindEffectsOf(*m_pFishBodyInfo);
}

void ZQ_SpecialAnimatedFish::NormalUpdate() {
  REPLACEABLE(this);
  ZQ_FishBase::NormalUpdate();
  StandByAnimationCheck();
}

void ZQ_SpecialAnimatedFish::StandByAnimationCheck() {
  REPLACEABLE(this);
  if (m_lisStandByAniName.empty()) return;
  // While a standby clip runs, m_iCurAnimIndex already points to the one after it, so the clip to
  // ask about is the last one taken.
  const bool clipPlays = Animations().isPlay(*this, m_bSwim ? "swim0" : GetLastAniName());
  const Turn turn = CountStandby(m_iCurAnimTimer, m_bSwim, clipPlays);
  if (turn == Turn::None) return;
  const bool swims = turn == Turn::ToSwimming;
  Animations().Play(*this, swims ? "swim0" : TakeStandbyClip(m_iCurAnimIndex));
  swims ? OnPlaySwimAnim() : OnPlayStandbyAnim();
  // The hooks above run before this changes, so an override still reads the old phase in m_bSwim.
  m_bSwim = swims;
}

std::string ZQ_SpecialAnimatedFish::GetLastAniName() const {
  REPLACEABLE(this);
  if (m_lisStandByAniName.empty()) return "";
  // Index 0 wraps round to the end: of three clips, 0 gives the third and 2 gives the second.
  return m_iCurAnimIndex == 0 ? m_lisStandByAniName.back() : m_lisStandByAniName.at(m_iCurAnimIndex - 1);
}

void ZQ_SpecialAnimatedFish::OnPlaySwimAnim() {
  REPLACEABLE(this);
  SetStandbyEffShow(false);
}

void ZQ_SpecialAnimatedFish::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  SetStandbyEffShow(true);
}

void ZQ_SpecialAnimatedFish::SetStandbyEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  if (!m_effControl) return ShowEffect(m_effStandby, bShow);
  const auto& effects = m_effControl->lisStandbyEff;
  // The index stays put from the start of a standby clip to the return to swimming, so the effect
  // that was shown is also the one that gets hidden. If there are fewer effects than clips, the
  // later clips have none.
  if (m_iCurAnimIndex < std::ssize(effects)) ShowEffect(effects.at(m_iCurAnimIndex), bShow);
}

bool ZQ_SpecialAnimatedFish::HasShow() const {
  return TbFishBaseConfig::Instance->IsUIFish(m_iFishType) || TbFishBaseConfig::Instance->IsPerformFish(m_iFishType);
}

void ZQ_SpecialAnimatedFish::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  ZQ_FishBase::Dead(bMan, iExtraMoney, iDeadDelay);
  // Both places are read before the shake starts and before PlayGoldEff hides the body.
  GenDeadPos();
  m_vecDropPosition = m_pFishBodyInfo->Position();
  if (HasShow()) {
    PlayShakeGoldBurstEff();
    if (m_pAnimation) {
      m_pAnimation->Stop();
    } else if (m_pAnimator) {
      m_pAnimator->speed = 0;
    }
  }
  if (bNeedHideAimIcon) life.HideAimIcon();
}

void ZQ_SpecialAnimatedFish::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ZQ_FishBase::HandleDead(bMan, iExtraMoney);
  SetStandbyEffShow(false);
  SetSwimEffShow(false);
}

// Prefers the auto-fire point and falls back on the body. An override may list several places, and
// PlayGoldEff then shows a burst at each.
void ZQ_SpecialAnimatedFish::GenDeadPos() {
  REPLACEABLE(this);
  const auto points = mPrefabInfo ? mPrefabInfo->GetInfo<IFishAutoFireInfo>() : nullptr;
  const Ref<GameObject> aim = points ? points->GetAutoFireTrans() : nullptr;
  m_lisDeadPosition = {(aim ? aim : m_pFishBodyInfo)->Position()};
}

void ZQ_SpecialAnimatedFish::GetAccurateDeadAnimeTime() {
  REPLACEABLE(this);
  m_iTotalDeadTimes[m_iFishType] = StepsOf("dead0");
}

bool ZQ_SpecialAnimatedFish::GetIfNeedDeadScaleEff() {
  REPLACEABLE(this);
  return false;
}

// The burst and the kill's record outlast the death, and the next fish of the type must not get this object meanwhile.
void ZQ_SpecialAnimatedFish::HoldUntilGoldHasBurst() {
  // The shake and PlayGoldEff both ask for the hold, but the flag lets one Hold through, which
  // EndGoldBurst matches with one Release.
  if (!std::exchange(awaitsGoldBurst_, true)) life.Hold();
}

void ZQ_SpecialAnimatedFish::PlayShakeGoldBurstEff() {
  REPLACEABLE(this);
  HoldUntilGoldHasBurst();
  Ref<ShakeTransform> shake = m_pFishBodyInfo->Get<ShakeTransform>();
  if (!shake) shake = m_pFishBodyInfo->Add<ShakeTransform>();
  shake->Begin({this, &ZQ_SpecialAnimatedFish::PlayGoldEff});
  // Stored by type, in the same entry that GetAccurateDeadAnimeTime writes, so the later of the
  // two calls wins.
  m_iTotalDeadTimes[m_iFishType] = ToInt(shake->_time * kRoomStepsASecond);
}

void ZQ_SpecialAnimatedFish::PlayGoldEff() {
  REPLACEABLE(this);
  if (!m_pFishBodyInfo) return;  // the room has ended
  HoldUntilGoldHasBurst();
  m_pFishBodyInfo->SetActive(false);
  for (const Vec3& position : m_lisDeadPosition) ShowGoldBurst(position);
  PlaySound("jinbi_baochu_boss");
  life.AfterUnscaled(kGoldBurstSeconds, {this, &ZQ_SpecialAnimatedFish::EndGoldBurst});
}

void ZQ_SpecialAnimatedFish::ShowGoldBurst(Vec3 worldPosition) {
  const Ref<ZQ_UIMediator> ui = ZQ_UIMediator::Instance();
  const Ref<ZQ_DropPanel> panel = ui ? ui->DropPanel() : nullptr;
  const Ref<Camera> uiCamera = panel ? panel->gameObject->GetAbove<Camera>() : nullptr;
  const Ref<GameObject> burst = uiCamera ? life.Borrow("eff_jinbi_baochu_dead_prefab") : nullptr;
  if (!burst) return;
  // Fish and panel are seen by different cameras, so the point goes through the screen: the fish
  // camera turns it into a pixel, and the UI camera turns that into a place in its own world.
  const Vec3 pixel = ZQ_GameContain::Instance()->m_fishCamera->WorldToScreenPoint(worldPosition);
  const Vec3 place = uiCamera->ScreenToWorldPoint(pixel);
  burst->SetParent(panel->gameObject, Keep::Local);
  burst->SetPosition({place.x, place.y, 0});
  burst->SetActive(true);
  m_lisEffGoldBurst.push_back(burst);
}

void ZQ_SpecialAnimatedFish::EndGoldBurst() {
  for (const Ref<GameObject>& burst : std::exchange(m_lisEffGoldBurst, {})) life.Free(burst);
  // An error in an override of OnGoldEffOver must not skip the Release below, or the object would
  // stay held.
  Guarded("the end of a gold burst", [this] { OnGoldEffOver(); });
  if (std::exchange(awaitsGoldBurst_, false)) life.Release();
}

void ZQ_SpecialAnimatedFish::OnGoldEffOver() {
  REPLACEABLE(this);
  // A fish that does not present its own kill leaves the record in the container.
  auto* presenter = dynamic_cast<IHandleKillSpecialFish*>(this);
  if (!presenter) return;
  if (const auto kill = TakeKillRecord()) presenter->HandleKillNotice(kill);
}

std::shared_ptr<SpecialFishInfo> ZQ_SpecialAnimatedFish::TakeKillRecord() const {
  const auto kill = ZQ_FishContain::m_instance->PopSpecialFishInfo(m_iMainID);
  if (!kill) Log::Error("Error Empty SpecialFishInfo For FishType {0} ...", m_iFishType);
  return kill;
}

void ZQ_SpecialAnimatedFish::HandleRealDead() {
  REPLACEABLE(this);
  ZQ_FishBase::HandleRealDead();
  SetDeadEffShow(false);
}

void ZQ_SpecialAnimatedFish::Destory() {
  REPLACEABLE(this);
  ZQ_FishBase::Destory();
  // Takes back the request that Dead may have made, so the aim icon does not stay hidden on
  // account of a fish that is gone.
  life.Withdraw(FishLife::Request::HiddenAimIcon);
}

void ZQ_SpecialAnimatedFish::HandleDrop(int64_t iExtraMoney) {
  REPLACEABLE(this, iExtraMoney);
  if (!HasShow()) return ZQ_FishBase::HandleDrop(iExtraMoney);
  // Kept for LateHandleDrop, which gets no amount of its own. The parameter hides the member,
  // hence the explicit this.
  this->iExtraMoney = iExtraMoney;
  ZQ_FishContain::m_instance->AddWaitDropFishInfo(*this);
}

void ZQ_SpecialAnimatedFish::LateHandleDrop() {
  REPLACEABLE(this);
  ZQ_FishBase::LateHandleDrop();
  // Names the base on purpose: the override in this class would put the fish back on the waiting
  // list.
  ZQ_FishBase::HandleDrop(iExtraMoney);
}

Vec3 ZQ_SpecialAnimatedFish::GetDropPosition() {
  REPLACEABLE(this);
  // By the time waiting drops fall the body may be hidden, so the place saved in Dead serves
  // instead.
  return HasShow() ? CameraService::MainCamera()->WorldToScreenPoint(m_vecDropPosition)
                   : ZQ_FishBase::GetDropPosition();
}
