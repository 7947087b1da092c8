/*
 * Shows a fish tide's screen effect in two halves, coming in and going out, and the tips for a
 * scene's beginning and end. Display is the entry and picks the part by type. A tide then runs on
 * timers: 3 seconds of coming in, 2 of rest, the way out, and Hide 1.2 seconds later. The
 * announced end of a tide can cut the rest short, or poll until the coming animation is over.
 */
#include "room/hud/tips/ZQ_ScreenEffPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UITexture.h"

namespace {

constexpr double kSecondsOfComing = 3;
constexpr double kSecondsAfterComing = 2;
constexpr double kSecondsOfGoing = 1.2;
constexpr double kSecondsBetweenPolls = 0.1;
constexpr int kMostPolls = 30;
constexpr double kSecondsOfSceneTip = 2.3;
constexpr double kSecondsUntilResult = 3;
constexpr float kSecondsOfEntering = 0.3f;

std::string EffectName(int roomType) { return fmt::format("eff_camera_bg_{}_ui", roomType); }

}  // namespace

void ZQ_ScreenEffPanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{kSecondsOfEntering}, Fade{kSecondsOfEntering, kLinear})) return;
  mask = gameObject->Find("mask");
  // This binds the members for any room; a listed room then binds them again to its own effect, so
  // server type 14 ends with eff_camera_bg_14_ui.
  InitFishComing(ROOM_FOREST);
  for (const int type : m_arrFishComingType) {
    if (type == ZQ_GlobalData::m_serverRoomType) InitFishComing(type);
  }
  m_sceneTipPart = gameObject->Find("sceneTip_part");
  m_sceneTipPart->SetActive(false);
}

void ZQ_ScreenEffPanel::InitFishComing(int type) {
  REPLACEABLE(this, type);
  for (const int listed : m_arrFishComingType) gameObject->Find(EffectName(listed))->SetActive(false);
  eff_camera_bg = gameObject->Find(EffectName(type));
  greenscreen_rc = eff_camera_bg->Find("layer_0/greenscreen_rc");
  greenscreen_tc = eff_camera_bg->Find("layer_0/greenscreen_tc");
  layer_2 = eff_camera_bg->Find("layer_2");
  layer_3 = eff_camera_bg->Find("layer_3");
  m_leafAnim = eff_camera_bg->Find<SkeletonPlayer>("layer_1/leaf_pass");
  m_leafAnim->ClearTracks();
  m_leafAnim->SetToSetupPose();
}

void ZQ_ScreenEffPanel::Display(int type, int param) {
  REPLACEABLE(this, type, param);
  // Layer 2 is on from the start of the coming in to the start of the going out, so an end that
  // arrives during the way out is dropped as well. This is read before anything below changes the
  // layers.
  const bool isTideShown = eff_camera_bg->ActiveSelf() && layer_2->ActiveSelf();
  if (type == FISH_COMING_OVER && !isTideShown) return;  // it has ended by itself
  mask->SetActive(type != FISH_COMING_OVER);
  EnterScene();
  // A Hide still waiting from an earlier announcement would close this one too early.
  CancelLater(&ZQ_ScreenEffPanel::Hide);
  // A type outside the enum gets the panel and its mask, and leaves the other parts as they were.
  if (type < FISH_COMING || type > SCENE_END) return;

  m_sceneTipPart->SetActive(false);
  if (type == FISH_COMING) return SetFishComeEffVisible(true);
  if (type == FISH_COMING_OVER) return ShowFishComeOverAni();
  eff_camera_bg->SetActive(false);
  if (type == MASK_FOR_SEAT) {
    m_iStatus = 0;
    m_iUsePos = param;
  }
  if (type == SCENE_BEGIN || type == SCENE_END) ShowSceneTipEff(type);
}

void ZQ_ScreenEffPanel::ShowSceneTipEff(int iType) {
  REPLACEABLE(this, iType);
  m_sceneTipPart->SetActive(true);
  begin_tex->SetVisible(iType == SCENE_BEGIN);
  end_tex->SetVisible(iType == SCENE_END);
  // The result is due 0.7 seconds after the tip has begun to fade, since Hide is set for 2.3
  // seconds.
  if (iType == SCENE_END) Later(&ZQ_ScreenEffPanel::ShowResultPanel, kSecondsUntilResult);
  Later(&ZQ_ScreenEffPanel::Hide, kSecondsOfSceneTip);
}

void ZQ_ScreenEffPanel::ShowResultPanel() { REPLACEABLE(this); }

void ZQ_ScreenEffPanel::SetFishComeEffVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  m_leafAnim->SetAnimation(0, bVisible ? "jungle_game_zc_rc" : "jungle_game_zc_tc", false);
  for (const Ref<GameObject>& layer : {greenscreen_rc, layer_2, layer_3}) layer->SetActive(bVisible);
  greenscreen_tc->SetActive(!bVisible);
  if (!bVisible) return Later(&ZQ_ScreenEffPanel::Hide, kSecondsOfGoing);

  eff_camera_bg->SetActive(true);
  // Cleared so that a poll waits for this animation and doesn't take an earlier one's end for it.
  m_bAniOver = false;
  Reschedule(&ZQ_ScreenEffPanel::FishComeEffAniOver, kSecondsOfComing);
}

void ZQ_ScreenEffPanel::FishComeEffAniOver() {
  REPLACEABLE(this);
  m_bAniOver = true;
  if (IsPending(&ZQ_ScreenEffPanel::ShowFishComeOverAni)) return;  // the end was announced, and is polling for this
  Later(&ZQ_ScreenEffPanel::ShowFishComeOverAni, kSecondsAfterComing);
}

// Runs when the rest is over, or straight from Display when the end is announced. Cancelling first
// keeps a single call pending. If the animation is over, the way out starts at once; otherwise
// this calls itself every 0.1 seconds, and the thirtieth counted poll stops waiting.
void ZQ_ScreenEffPanel::ShowFishComeOverAni() {
  REPLACEABLE(this);
  CancelLater(&ZQ_ScreenEffPanel::ShowFishComeOverAni);
  ++m_iDelayOverTime;
  if (std::exchange(m_bAniOver, false)) {
    m_iDelayOverTime = 0;
  } else if (m_iDelayOverTime < kMostPolls) {
    return Later(&ZQ_ScreenEffPanel::ShowFishComeOverAni, kSecondsBetweenPolls);
  }
  SetFishComeEffVisible(false);
}

void ZQ_ScreenEffPanel::Hide() {
  REPLACEABLE(this);
  LeaveScene();
}
