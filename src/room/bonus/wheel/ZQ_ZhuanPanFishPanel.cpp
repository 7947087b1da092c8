/*
 * Plays one kill of the wheel fish from its notice, which stays in mSpecialFishInfo throughout.
 * ShowPanel checks the notice against the configured lists and starts the spin; when the tween
 * ends, OnWheelStopped starts the base score and the ring side by side. The ring's last step
 * awaits ShowFinalScore, which leads to ShowAward and the closing clip. The money comes from the
 * totals in the notice, so the wheel and the ring only illustrate it. HidePanel ends whatever
 * still runs, so that the panel can be used for the next kill.
 */
#include "room/bonus/wheel/ZQ_ZhuanPanFishPanel.h"

#include "app/sound/PlaySound.h"
#include "app/sound/SoundManager.h"
#include "data/config/ZQ_GameExtraConfig.h"
#include "engine/core/Clock.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "room/bonus/BonusEndings.h"
#include "room/bonus/wheel/LightGameCtrl.h"
#include "room/bosses/PhaseEffects.h"
#include "room/fish/SpecialFishInfo.h"

namespace {

// Sixteen slots make a full turn.
constexpr float kDegreesOfASlot = 22.5f;
// Five whole turns before the slot's own angle, so they don't change where the wheel stops.
constexpr float kDegreesOfTheSpin = -5 * 360;
constexpr int kHundredths = 100;
constexpr const char* kHum = "zhuanpanfish_eff_electric_loop";
constexpr const char* kClosingClip = "eff_ZQ_ZhuanPanFishPanel_XS";

// Seconds
constexpr double kBeforeTicking = 1.5;
constexpr double kTicking = 6.5;
constexpr double kBeforeBaseScore = 1.2;
constexpr double kBeforeFinalScore = 0.5;
constexpr double kBeforePaying = 2;

}  // namespace

ZQ_ZhuanPanFishPanel::ZQ_ZhuanPanFishPanel()
    : mBetList(ZQ_GameExtraConfig::Instance()->ZhuanPanFishConfig.baseScore),
      mMultiplierList(ZQ_GameExtraConfig::Instance()->ZhuanPanFishConfig.multiplier) {
  REPLACEABLE(this);
}

void ZQ_ZhuanPanFishPanel::Start() {
  REPLACEABLE(this);
  // Only the first call sets things up. Another one would hide a running game and replace the
  // controller that its routines work with.
  if (std::exchange(mHaveStarted, true)) return;
  BasePanel::Start();
  Hide();
  panelAnim = gameObject->Get<ClipPlayer>();
  GameObject& disk = *gameObject->Find("big_zhaunpan/zp_ypdk/zp_zhizhen/zp_dp");
  mWheelTweenAnim = disk.Get<RotationTween>();
  for (size_t slot = 0; slot < mBetList.size(); ++slot) {
    // A slot without a label in the scene is passed over.
    if (const auto label = disk.Find<UILabel>(fmt::format("score_{0}", slot))) label->SetText(mBetList[slot]);
  }
  FindEffects();
  GameObject& ring = *gameObject->Find("small_zhuanpan/zp_frame_di");
  mLightGameCtrl = std::make_shared<LightGameCtrl>(*this, ring, mMultiplierList);
}

void ZQ_ZhuanPanFishPanel::FindEffects() {
  wheel_eff = gameObject->Find("big_zhaunpan/zp_ypdk/zp_zhizhen/eff_tx_zp_cx");
  eff_baobi = gameObject->Find("big_zhaunpan/zp_ypdk/Eff_baobi");
  baodian = gameObject->Find("big_zhaunpan/zp_ypdk/zp_zx/baodian");
  eff_kuang = gameObject->Find("eff_kuang");
  eff_ui_glow = gameObject->Find("big_zhaunpan/zp_ypdk/eff_ui_glow");
}

std::vector<Ref<GameObject>> ZQ_ZhuanPanFishPanel::WheelEffects() const {
  return {wheel_eff, eff_kuang, eff_ui_glow, eff_baobi, baodian};
}

void ZQ_ZhuanPanFishPanel::OnDestroy() {
  REPLACEABLE(this);
  mLightGameCtrl = nullptr;
  BasePanel::OnDestroy();
}

void ZQ_ZhuanPanFishPanel::AddNotice(std::shared_ptr<SpecialFishInfo> specialFishInfo) {
  REPLACEABLE(this, specialFishInfo);
  // A null notice is dropped here, since the later steps read the prize through this pointer.
  if (specialFishInfo) mShowPanelList.push_back(specialFishInfo);
}

void ZQ_ZhuanPanFishPanel::StartGame(const std::shared_ptr<SpecialFishInfo>& notice) {
  mSpecialFishInfo = notice;
  ShowPanel();
}

std::vector<int> ZQ_ZhuanPanFishPanel::Multipliers() const {
  const auto& values = mSpecialFishInfo->notice.iFishValues3;
  return {values.begin(), values.end()};
}

void ZQ_ZhuanPanFishPanel::ShowPanel() {
  REPLACEABLE(this);
  if (!mSpecialFishInfo) return;
  const int base = mSpecialFishInfo->notice.iFishValues2[0];
  // A notice that can't be shown is still paid: ShowAward runs at once and the wheel stays away.
  mIsPanelRunning = !InvalidParam(base, Multipliers());
  if (!mIsPanelRunning) return ShowAward();

  baseScoreLab->SetText(base);
  PlayWheelAnim(GetFinalRotation(base));
  mLightGameCtrl->Reset(base);
  // Puts away what the last game left lit. The effects come back in OnWheelStopped, the labels one
  // by one as their scores are due.
  ShowEffects(WheelEffects(), false);
  for (const Ref<UILabel>& label : {baseScoreLab, multiplierLab, finalScoreLab}) label->SetVisible(false);
  Show();
  panelAnim->Replay("eff_ZQ_ZhuanPanFishPanel_CX");
  StartRoutine(PlayWheelSound());
}

bool ZQ_ZhuanPanFishPanel::InvalidParam(int baseScore, const std::vector<int>& multipliers) const {
  REPLACEABLE(this, baseScore, multipliers);
  if (std::ranges::count(mBetList, baseScore) == 0) {
    Log::Error("invalid base bet -> {0}", baseScore);
    return true;
  }
  for (const int multiplier : multipliers) {
    // A 0 only marks the end of the prizes and needs no cell on the ring.
    if (multiplier == 0 || std::ranges::count(mMultiplierList, multiplier) > 0) continue;
    Log::Error("invalid multiplier bet -> {0}", multiplier);
    return true;
  }
  return false;
}

// A score that is on the wheel twice stops on the later slot.
Vec3 ZQ_ZhuanPanFishPanel::GetFinalRotation(int baseScore) const {
  REPLACEABLE(this, baseScore);
  // A score that isn't on the wheel would end up at slot 0, so InvalidParam has to be asked first.
  int slot = 0;
  for (int i = 0; i < std::ssize(mBetList); ++i) {
    if (mBetList[i] == baseScore) slot = i;
  }
  // Slot 3 gives 3 * 22.5 - 1800 = -1732.5 degrees.
  return {0, 0, slot * kDegreesOfASlot + kDegreesOfTheSpin};
}

void ZQ_ZhuanPanFishPanel::PlayWheelAnim(Vec3 finalRotation) {
  REPLACEABLE(this, finalRotation);
  mWheelTweenAnim->from = Vec3(0);
  mWheelTweenAnim->to = finalRotation;
  mWheelTweenAnim->finished.Set({this, &ZQ_ZhuanPanFishPanel::OnWheelStopped});
  mWheelTweenAnim->Replay();
  PlaySound("com_wheel_star_M");
}

// Ticks by the angle the disk really has, so the sound slows down with the wheel. A tick is due
// when the disk has turned by more than a slot since the last one. The loop ends by the clock, 8
// seconds after the start, whether or not the tween has finished.
Routine ZQ_ZhuanPanFishPanel::PlayWheelSound() {
  co_await Wait::Seconds(kBeforeTicking);
  const Ref<GameObject> disk = mWheelTweenAnim->gameObject;
  float lastTick = disk->LocalEuler().z;
  for (const double end = Clock::Now() + kTicking; Clock::Now() < end;) {
    const float angle = disk->LocalEuler().z;
    if (std::abs(angle - lastTick) > kDegreesOfASlot) {
      PlaySound("com_wheel_roll_M");
      lastTick = angle;
    }
    co_await Wait::NextFrame();
  }
}

void ZQ_ZhuanPanFishPanel::OnWheelStopped() {
  PlaySound("com_wheel_stop_ST");
  // Loops until HidePanel stops it.
  SoundManager::GetInstance().PlayLoopEffectMusic(kHum);
  RestartEffects(WheelEffects());
  // Both routines run at the same time. The base score appears after 1.2 seconds, before the
  // ring's first chase at 2.2.
  StartRoutine(ShowBaseScore());
  PlayMultiplierAnim();
}

Routine ZQ_ZhuanPanFishPanel::ShowBaseScore() {
  co_await Wait::Seconds(kBeforeBaseScore);
  baseScoreLab->SetVisible(true);
  PlaySound("zhuanpanfish_base_bet_appear");
}

void ZQ_ZhuanPanFishPanel::PlayMultiplierAnim() {
  REPLACEABLE(this);
  StartRoutine(mLightGameCtrl->PlayEffWithGivenBetArr(Multipliers()));
}

Routine ZQ_ZhuanPanFishPanel::ShowFinalScore(int multiplierSum, int baseScore) {
  multiplierLab->SetText(LightGameCtrl::NumberOf(multiplierSum));
  // Multipliers are in hundredths, so 350 * 80 / 100 shows 280. The product is formed in 64 bits,
  // as a large base score could overflow an int.
  finalScoreLab->SetText(int64_t{multiplierSum} * baseScore / kHundredths);
  multiplierLab->SetVisible(true);
  co_await Wait::Seconds(kBeforeFinalScore);
  finalScoreLab->SetVisible(true);
  PlaySound("zhuanpanfish_final_result");
  co_await Wait::Seconds(kBeforePaying);
  ShowAward();
}

void ZQ_ZhuanPanFishPanel::ShowAward() {
  REPLACEABLE(this);
  const KillSpecialFishDetailhNoticeDef& kill = mSpecialFishInfo->notice;
  // Pays before the closing clip, so the prize doesn't depend on the clip being played to its end.
  bonus_endings::PayAndBroadcast(kill.iTotalBet, kill.iShotBet, mSpecialFishInfo->fishType, kill.iMainID);
  // After an invalid notice the panel may never have been shown; then there is nothing to fade out
  // and it is reset directly.
  if (gameObject->ActiveInHierarchy()) {
    StartRoutine(Close());
  } else {
    HidePanel();
  }
}

Routine ZQ_ZhuanPanFishPanel::Close() {
  panelAnim->Replay(kClosingClip);
  co_await Wait::Seconds(panelAnim->Length(kClosingClip));
  HidePanel();
}

void ZQ_ZhuanPanFishPanel::HidePanel() {
  REPLACEABLE(this);
  StopSound(kHum);
  mIsPanelRunning = false;
  // A spin that is cut short must not start the ring on a hidden panel.
  mWheelTweenAnim->finished.Clear();
  // This also ends the cells' routines, which run on the panel, and Close, if the call came from
  // there. Close has nothing left to do after it.
  StopAllRoutines();
  Hide();
}
