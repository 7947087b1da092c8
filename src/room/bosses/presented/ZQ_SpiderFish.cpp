/*
 * Runs the spider from a hidden wait to her leaving. SetFishInfo registers her type for a banner;
 * the banner's event sets canShow, the next EnterScreenUpdate starts "appear0", and once that clip
 * is nearly over she changes to the normal status. Meanwhile m_iAppearEndTime tells the stages
 * apart: it is -1 while she waits, and afterwards the step at which the clip is expected to end.
 */
#include "room/bosses/presented/ZQ_SpiderFish.h"

#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "events/EventTypes.h"
#include "room/ZQ_GameMain.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/ZQ_FishEffControl.h"
#include "room/fish/coming/FishComingManager.h"

using EventTypes::OnFishComingPanelShow;

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_SpiderFish>(), {1556});

constexpr int kLingersWhenLeaving = 10;  // steps after "leave0"
constexpr float kNearTheEnd = 0.97f;

// With either kind of animation she counts as arrived at 97% of "appear0", or as soon as that clip
// no longer plays, so a clip that was replaced can't hold her in the entering status.
bool HasAppeared(const ZQ_FishBase& fish) {
  if (fish.m_pAnimator) {
    const AnimatorStateInfo state = fish.m_pAnimator->Current();
    return state.name != "appear0" || state.normalizedTime >= kNearTheEnd;
  }
  return !fish.m_pAnimation->IsPlaying("appear0") ||
         fish.m_pAnimation->State("appear0")->NormalizedTime() >= kNearTheEnd;
}

}  // namespace

bool ZQ_SpiderFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  mHaveEnterAnim = mHaveOutBoardAnim = true;
  if (!ScriptPresentedFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  mOutBoardDalay += kLingersWhenLeaving;
  // She needs enough steps left for her appearance: with 1000 steps of stay and 100 for appearing,
  // a count of 900 is accepted and 901 is refused.
  if (m_fNormalUpdateCountNum > m_iExistFrames - m_iAppearTimes) return Refuse();
  canShow = waitShowSwim = false;
  m_iAppearEndTime = -1;
  life.Listen<OnFishComingPanelShow>({this, &ZQ_SpiderFish::CheckComePanelShow});
  const auto room = ZQ_GameMain::GetInstance();
  if (room && room->FishComingManager()) room->FishComingManager()->AddShowData(m_iFishType);
  m_pFishBodyInfo->SetActive(true);
  m_eventFishStartLeave.Add({this, &ZQ_SpiderFish::StartLeaving});
  return true;
}

void ZQ_SpiderFish::CheckComePanelShow(const OnFishComingPanelShow& banner) {
  REPLACEABLE(this, banner);
  // The event is matched by type, not by fish, so a banner for another of her type can come later;
  // it must not start her appearance anew.
  if (banner.FishID == m_iFishType && m_iAppearEndTime < 0) canShow = true;
}

void ZQ_SpiderFish::EnterScreenUpdate() {
  REPLACEABLE(this);
  if (std::exchange(canShow, false)) {
    ShowFishBody();
    // Begun at step 40 and taking 100, the appearance is first checked at step 140; if the clip
    // lags behind, waitShowSwim repeats the check at each step.
    m_iAppearEndTime = m_iCurAppearTime + m_iAppearTimes;
    Animations().Play(*this, "appear0");
    PlaySound("spider_appear");
  } else if (m_iCurAppearTime == m_iAppearEndTime || waitShowSwim) {
    waitShowSwim = !HasAppeared(*this);
    if (!waitShowSwim) {
      m_fishStatus = NORMAL_FISH_STATUS;
      m_bSwim = false;
      m_fNormalUpdateCountNum += m_iCurAppearTime;  // to where she would be, had she come at once
    }
  }
  ++m_iCurAppearTime;
}

// Until she appears, she stays out of sight, where the set-up has put her.
void ZQ_SpiderFish::UpdateTransform() {
  REPLACEABLE(this);
  if (m_fishStatus != ENTER_SCREEN_STATUS || m_iAppearEndTime >= 0) ScriptPresentedFish::UpdateTransform();
}

void ZQ_SpiderFish::ShowFishBody() {
  REPLACEABLE(this);
  SetAppearEffShow(true);
}

void ZQ_SpiderFish::SetStandbyEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  ScriptPresentedFish::SetStandbyEffShow(bShow);
  lastStandByAudioName = !bShow ? "" : m_iCurAnimIndex != 0 ? "spider_show2" : "spider_show1";
  if (bShow) PlaySound(lastStandByAudioName);
}

bool ZQ_SpiderFish::GetIfNeedDeadScaleEff() {
  REPLACEABLE(this);
  return false;
}

void ZQ_SpiderFish::StartLeaving() {
  life.AtEnd([effect = LeaveEffect()] { ShowEffect(effect, false); });
  if (!lastStandByAudioName.empty()) StopSound(lastStandByAudioName);
  ShowOnlyLeaveEffect();
  PlaySound("spider_leave");
}
