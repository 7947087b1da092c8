/*
 * Puts up the banners for a boss's arrival and for its kill, and hides them when their time is
 * over. Start hides a panel and finds the parts that the other methods then use without a check,
 * so it has to run before them. Two of the panels share ArrivalAndKillBanner with its single
 * hiding timer; the robot's goes through two clips with a timer for each, and the pot of gold's
 * waits in a routine. The tide effects are replayed apart from the banners.
 */
#include "room/hud/banners/BossBanners.h"

#include <algorithm>

#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "room/fish/shoal/ZQ_FishContain.h"

namespace {

constexpr double kArrivalSeconds = 6.2;
constexpr double kKillSeconds = 2;
constexpr double kRobotSeconds = 2.3;
constexpr double kRobotLeavingSeconds = 0.4;
constexpr double kCornucopiaSeconds = 2;
constexpr double kCornucopiaLeavingSeconds = 1.5;

// Whoever joins while the boss is there has none.
bool HasFishThatWillGo() {
  // One fish in normal status is enough, but special bosses don't count: with only such a boss in
  // the room the answer is false.
  return std::ranges::any_of(ZQ_FishContain::m_instance->m_lisFishs, [](const Ref<IFishEntity>& fish) {
    return fish->Status() == NORMAL_FISH_STATUS && !ZQ_GameGlobalParam::IsSpecialBoss(fish->GetFishEntityData().FishID);
  });
}

// It stands beside the banner, so that it can show while the banner is hidden.
Ref<GameObject> MakeTideEffect(const std::string& key, const GameObject& banner) {
  const Ref<GameObject> effect = AssetsUtil::Instantiate(key, banner.Parent());
  if (!effect) return nullptr;
  effect->SetLocalScale(Vec3(1));
  effect->SetActive(false);
  return effect;
}

void ReplayTideEffect(GameObject* effect) {
  // Without the effect, its sound isn't played either.
  if (!effect) return;
  effect->Restart();
  PlaySound("game_map_switch_a_ST");
}

}  // namespace

void ArrivalAndKillBanner::Start() {
  BasePanel::Start();
  SetVisible(false);
  boss = gameObject->Find("boss");
  bossKill = gameObject->Find("bossKill");
}

void ArrivalAndKillBanner::BossComing() {
  REPLACEABLE(this);
  boss->Find("cover")->SetActive(HasFishThatWillGo());
  Announce(true, "boss_come_alert", kArrivalSeconds);
}

void ArrivalAndKillBanner::BossKill() {
  REPLACEABLE(this);
  Announce(false, "kingkong_zmyj", kKillSeconds);
}

void ArrivalAndKillBanner::Announce(bool arrival, const std::string& sound, double seconds) {
  PlaySound(sound);
  SetVisible(true);
  boss->SetActive(arrival);
  bossKill->SetActive(!arrival);
  // Arrival and kill share this timer. For a kill five seconds after the arrival, the old timer
  // would hide the banner at 6.2 seconds; set anew, it does so at 7.
  Reschedule(&ArrivalAndKillBanner::NoView, seconds);
}

void ArrivalAndKillBanner::NoView() {
  REPLACEABLE(this);
  SetVisible(false);
}

void ZQ_BossComingPanel::Start() {
  REPLACEABLE(this);
  // The flag is set as it is read, so only the first call goes on.
  if (!std::exchange(m_bStart, true)) ArrivalAndKillBanner::Start();
}

void ZQ_FireLordBossComingPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  ArrivalAndKillBanner::Start();
  if (!fishTideEff) fishTideEff = MakeTideEffect("eff_bg_19_0_yuchao_prefab", *gameObject);
}

void ZQ_FireLordBossComingPanel::ShowFishTideEffect() {
  REPLACEABLE(this);
  ReplayTideEffect(fishTideEff);
}

void ZQ_BossMachineComingPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(m_bIsStart, true)) return;
  BasePanel::Start();
  SetVisible(false);
  bossComing = gameObject->Find("BossComing");
  bossKill = gameObject->Find("BossKill");
  panelAnime = bossComing->Get<ClipPlayer>();
  if (!fishTideEff) fishTideEff = MakeTideEffect("eff_bg_17_0_yuchao_prefab", *gameObject);
}

void ZQ_BossMachineComingPanel::BossComing() {
  REPLACEABLE(this);
  CancelAllLater();
  SetVisible(true);
  bossKill->SetActive(false);
  bossComing->SetActive(true);
  // The clip player sits on bossComing, hence that is made active before the clip starts.
  panelAnime->Replay("eff_ZQ_BossMachineComingPanel_cx");
  PlaySound("game_bosscoming_b_ST");
  // The second clip follows after 2.3 seconds and the panel hides 0.4 later, 2.7 seconds after the
  // arrival.
  Later(&ZQ_BossMachineComingPanel::BossComingEffectComplete, kRobotSeconds);
}

void ZQ_BossMachineComingPanel::BossComingEffectComplete() {
  REPLACEABLE(this);
  panelAnime->Replay("eff_ZQ_BossMachineComingPanel_xs");
  Later(&ZQ_BossMachineComingPanel::HidePanel, kRobotLeavingSeconds);
}

void ZQ_BossMachineComingPanel::BossKill() {
  REPLACEABLE(this);
  // Whichever step of the arrival is pending must not run on. For a kill at one second, the
  // arrival's HidePanel at 2.7 would take the kill banner down after 1.7 of its two seconds.
  CancelAllLater();
  SetVisible(true);
  bossKill->SetActive(true);
  bossComing->SetActive(false);
  Later(&ZQ_BossMachineComingPanel::HidePanel, kKillSeconds);
}

void ZQ_BossMachineComingPanel::HidePanel() {
  REPLACEABLE(this);
  SetVisible(false);
  bossComing->SetActive(false);
  bossKill->SetActive(false);
}

void ZQ_BossMachineComingPanel::ShowFishTideEffect() {
  REPLACEABLE(this);
  ReplayTideEffect(fishTideEff);
}

void ZQ_BossCornucopiaComingPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  SetVisible(false);
}

void ZQ_BossCornucopiaComingPanel::ShowAnim() {
  REPLACEABLE(this);
  SetVisible(true);
  StartRoutine(Leave());
}

Routine ZQ_BossCornucopiaComingPanel::Leave() {
  co_await Wait::RealSeconds(kCornucopiaSeconds);
  gameObject->GetBelow<ClipPlayer>()->Play("ZQ_BossCornucopiaComingPanel_xs");
  // The panel stays visible while the leaving clip plays, which makes 3.5 seconds in all.
  co_await Wait::RealSeconds(kCornucopiaLeavingSeconds);
  SetVisible(false);
}
