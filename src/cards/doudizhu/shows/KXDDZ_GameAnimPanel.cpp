/*
 * Runs the shows at the end of a game as a state machine, and separately the banner of a finished
 * task and the rains of coins and rubies. Once Anim_State is set to START, Update moves it on each
 * frame: spring, big win, surprise bonus, result. Each show starts on entering its playing state
 * and later raises a flag that NextState waits for. AnimStruct decides which shows are skipped,
 * and the flags must be cleared before the next game. The rains are handed to KXDDZ_DropCtrl, and
 * their arrivals refresh the counters.
 */
#include "cards/doudizhu/shows/KXDDZ_GameAnimPanel.h"

#include "app/GlobalData.h"
#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "app/sound/SoundManager.h"
#include "assets/AssetsUtil.h"
#include "cards/doudizhu/KXDDZ_GameAssetPath.h"
#include "cards/doudizhu/KXDDZ_Tools.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/net/KXDDZ_Msg.h"
#include "cards/doudizhu/panels/KXDDZ_GameResultPanel.h"
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"
#include "cards/doudizhu/shows/KXDDZAnimManage.h"
#include "cards/doudizhu/shows/KXDDZ_DropCtrl.h"
#include "cards/doudizhu/start/KXDDZ_GameStartPanel.h"
#include "engine/motion/TweenGroup.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/widgets/UITexture.h"
#include "net/InsideMsgUtil.h"

using namespace KXDDZ;

namespace {

using Sounds = KXDDZ_GameAssetPath;
using Times = KXDDZAnimManage;

constexpr float kSpringSeconds = 3;
constexpr float kBigWinSeconds = 2.5f;
constexpr float kSecondsBeforeTheResult = 1;
// Longer than one rain needs: the last wave starts about 0.4 seconds in and its drops take 2.1.
constexpr float kRainSeconds = Times::ANIM_RUBY_TIME + 1;
// The banner comes in for 0.38 seconds and stays 1.5, so it leaves at 1.88 and is gone at 2.26.
constexpr float kBestAwardLeavesAt = Times::ANIM_BESTAWARD_TIME + Times::BESTAWARD_STAY_TIME;
constexpr float kBestAwardGoneAt = kBestAwardLeavesAt + Times::ANIM_BESTAWARD_TIME;
constexpr float kTaskLeavesAt = Times::ANIM_TASKPANEL_TIME + Times::TASKPANEL_STAY_TIME;
constexpr float kTaskGoneAt = kTaskLeavesAt + 0.4f;

// From the bottom left corner.
constexpr Vec3 kGoldCounter{28, 32, 0}, kRubyCounter{369, 29, 0};

void ShowRubies(UISprite& kind, UILabel& amount, float num) {
  kind.SetSpriteName("zvddz_jiangli_wenzi01");
  amount.SetText(AmountText(num));
}

}  // namespace

void AnimPlayStruct::ResetPlay() {
  REPLACEABLE(this);
  *this = {};
}

void AnimPlayStruct::UpdatePlayCount() {
  REPLACEABLE(this);
  // Only ever switches the spring on. ResetPlay has to run between games, or the last game's
  // spring would play again.
  if (Table().iSpringCount > 0 || Table().iAniSpringCount > 0) springPlay = 1;
}

void KXDDZ_GameAnimPanel::InitBase() {
  REPLACEABLE(this);
  SingletonPanel::InitBase();
  finishTask = gameObject->FindDeep("finishTask");
  xicongtianjiang = gameObject->FindDeep("xicongtianjiang");
  bigWin = gameObject->FindDeep("bigWin");
  // The components are fetched before the banners are switched off below.
  task_PlayTween = finishTask->Get<TweenGroup>();
  bestAward_PlayTween = xicongtianjiang->Get<TweenGroup>();
  bigWin_PlayTween = bigWin->Get<TweenGroup>();
  chuntianAnimation = gameObject->FindDeep("chuntian_spin")->Get<SkeletonPlayer>();
  for (const Ref<GameObject>& banner : {finishTask, xicongtianjiang, bigWin}) banner->SetActive(false);
  chuntianAnimation->SetVisible(false);
  zhezhaoSpr->SetVisible(false);
}

void KXDDZ_GameAnimPanel::SetBestAward(float num) {
  REPLACEABLE(this, num);
  ShowRubies(*xctj_rewardType, *xctj_rewardNumLab, num);
}

void KXDDZ_GameAnimPanel::SetFinishTaskInfo(int type, float num) {
  REPLACEABLE(this, type, num);
  // For another kind of prize the banner keeps what it showed before.
  if (type == KXDDZ_PROP_RUBY) ShowRubies(*f_rewardType, *f_rewardNumLab, num);
}

// As far as it can go within this frame.
void KXDDZ_GameAnimPanel::Update() {
  REPLACEABLE(this);
  // Stops when a state returns itself. With no show earned, START runs through to
  // RESULT_PANEL_PLAYING in one frame. Each state is stored before the next call, so a show is
  // started just once.
  for (AnimState next = NextState(); next != Anim_State; next = NextState()) Anim_State = next;
}

AnimState KXDDZ_GameAnimPanel::NextState() {
  using enum AnimState;
  switch (Anim_State) {
    case START:
      if (!AnimStruct.springPlay) return SPRING_FINISH;
      PlaySpringAnim();
      return SPRING_PLAYING;
    case SPRING_PLAYING:
      // Returning the current state means wait: Update leaves its loop and asks again in the next
      // frame.
      return m_springFinal ? SPRING_FINISH : Anim_State;
    case SPRING_FINISH:
      if (!AnimStruct.bigWinPlay) return BIG_WIN_FINISH;
      PlayBigWinAnim();
      return BIG_WIN_PLAYING;
    case BIG_WIN_PLAYING:
      return m_bigWinAnimFinal ? BIG_WIN_FINISH : Anim_State;
    case BIG_WIN_FINISH:
      if (!AnimStruct.bestAwardPlay) return BEST_AWARD_FINISH;
      PlayBestAwardAnim();
      return BEST_AWARD_PLAYING;
    case BEST_AWARD_PLAYING:
      return m_bestAwardAnimFinal ? BEST_AWARD_FINISH : Anim_State;
    case BEST_AWARD_FINISH:
      // The state moves on at once, though the panel opens a second later. The wait is then for
      // the panel's own flag.
      Later(&KXDDZ_GameAnimPanel::ShowResultPanel, kSecondsBeforeTheResult);
      return RESULT_PANEL_PLAYING;
    case RESULT_PANEL_PLAYING:
      return ResultPanel().m_PanlTweenFinsh ? RESULT_PANEL_FINISH : Anim_State;
    case RESULT_PANEL_FINISH:
      InsideMsgUtil::SendInsideMsg(KXDDZ_Msg::KXDDZ_GAME_END);
      // Without this the next game would find the flags still raised and end each show in the
      // frame it began.
      ResetAnimStatus();
      return ALL_FINISH;
    // NONE and ALL_FINISH rest here until Anim_State is set to START again.
    default:
      return Anim_State;
  }
}

void KXDDZ_GameAnimPanel::PlaySpringAnim() {
  REPLACEABLE(this);
  chuntianAnimation->SetVisible(true);
  // If both counts are set, spring goes before anti-spring, and only one of them plays.
  if (Table().iSpringCount >= 1) {
    chuntianAnimation->SetAnimation(0, "chuntian", false);
    PlaySound(Sounds::s_music_spring);
  } else if (Table().iAniSpringCount >= 1) {
    chuntianAnimation->SetAnimation(0, "fanchun", false);
    PlaySound(Sounds::s_music_AnSpring);
  }
  const auto end = [this] {
    m_springFinal = true;
    chuntianAnimation->SetVisible(false);
  };
  Later(end, kSpringSeconds);
}

void KXDDZ_GameAnimPanel::PlayBigWinAnim() {
  REPLACEABLE(this);
  PlaySound(Sounds::s_music_bigWin);
  Replay(*bigWin_PlayTween);
  const auto end = [this] {
    m_bigWinAnimFinal = true;
    bigWin->SetActive(false);
  };
  Later(end, kBigWinSeconds);
}

void KXDDZ_GameAnimPanel::PlayBestAwardAnim() {
  REPLACEABLE(this);
  PlaySound(Sounds::s_music_xctj);
  ShowBanner(*bestAward_PlayTween, kBestAwardLeavesAt, kBestAwardGoneAt, {});
  // The flag waits for the rain as well as the banner, 2.26 + 2.85 = 5.11 seconds, so that the
  // result doesn't cover the rubies.
  Later([this] { m_bestAwardAnimFinal = true; }, kBestAwardGoneAt + kRainSeconds);
}

void KXDDZ_GameAnimPanel::ShowResultPanel() {
  REPLACEABLE(this);
  PlayPanel().JudgeAndSetAnimOnEnd();
  StartPanel().SetNeedHideBtnVisible(true);
  ResultPanel().PlayAnim();
}

void KXDDZ_GameAnimPanel::ResetAnimStatus() {
  REPLACEABLE(this);
  m_springFinal = m_bigWinAnimFinal = m_bestAwardAnimFinal = false;
  ResultPanel().m_PanlTweenFinsh = false;
}

// Only the first ruby releases: by the time of the second, the result may have taken the hold.
void KXDDZ_GameAnimPanel::TaskFinshAnim() {
  REPLACEABLE(this);
  // The hold taken here is given back in the callback below, when a ruby lands about 4.6 seconds
  // later: 2.48 for the banner and 2.1 for the drop.
  Tools().LockMainMsg();
  SoundManager::GetInstance().StopMusic();
  PlaySound(Sounds::s_music_finishTask);
  zhezhaoSpr->SetVisible(true);
  ShowBanner(*task_PlayTween, kTaskLeavesAt, kTaskGoneAt, [this] {
    zhezhaoSpr->SetVisible(false);
    Tools().UnLockMsg();
  });
  // The music waits until the whole rain is over, at 5.33 seconds, later than the messages do.
  Later(&MusicManage::ResumeBackMusic, kTaskGoneAt + kRainSeconds);
}

// It comes, goes, and leaves a rain of rubies.
void KXDDZ_GameAnimPanel::ShowBanner(TweenGroup& banner, float leavesAt, float goneAt, Action firstRubyArrived) {
  // The exchange takes the callback out as it is called and leaves an empty one, which is why the
  // lambda is mutable. The surprise bonus passes an empty one from the start, since it holds no
  // messages.
  const Action arrived = [firstRubyArrived]() mutable {
    StartPanel().RefreshUserRuby();
    std::exchange(firstRubyArrived, {})();
  };
  // The banner is captured by reference and used seconds later, so it has to live as long as the
  // panel.
  const auto rain = [this, &banner, arrived] {
    banner.SetVisible(false);
    Rain("dropRuby_prefab", {0, 50, 0}, kRubyCounter, arrived);
  };
  Replay(banner);
  Later([&banner] { Replay(banner, false); }, leavesAt);
  Later(rain, goneAt);
}

void KXDDZ_GameAnimPanel::PlayDropCoin() {
  REPLACEABLE(this);
  Rain("dropCoin_prefab", PlaceOf(*left) + Vec3(200, 40, 0), kGoldCounter, [] { StartPanel().RefreshUserInfo(true); });
}

void KXDDZ_GameAnimPanel::Rain(const std::string& key, Vec3 start, Vec3 counter, Action arrived) {
  // The end point is worked out when the rain begins, from the corner widget, so it follows the
  // screen's size.
  const Vec3 end = PlaceOf(*left_bottom) + counter + Vec3(GlobalData::IsNotch() ? f_iphoneXMove : 0, 0, 0);
  KXDDZ_DropCtrl::AddPropDrop(AssetsUtil::GetAsset<Template>(key), *gameObject, start, end, arrived);
}
