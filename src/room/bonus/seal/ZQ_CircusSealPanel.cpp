/*
 * Runs the seal's show as a chain of timed steps: draw the balls, play the act, roll the coins up,
 * fly to the seat, vanish, settle. The amounts come from the kill's notice; the drawn ball only
 * divides the prize for display and changes nothing that is paid. StartGame sets the notice before
 * ShowPanel, and it is read until End, which credits the seat, frees the panel and runs the
 * waiting callbacks.
 */
#include "room/bonus/seal/ZQ_CircusSealPanel.h"

#include <numeric>

#include "app/sound/PlaySound.h"
#include "app/sound/SoundManager.h"
#include "app/util/GlobalMethod.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Random.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "room/bonus/BonusEndings.h"
#include "room/bonus/seal/SealPrize.h"
#include "room/bosses/PhaseEffects.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"
#include "room/net/ZQ_MusicMediator.h"
#include "ui/kit/RollSounds.h"
#include "ui/widgets/UILabelNumberAni.h"

using namespace seal_prize;

namespace {

using Panel = ZQ_CircusSealPanel;

constexpr int kBalls = 5;

constexpr const char* kMusic = "sound_game_bgm_175";
constexpr const char* kActs[] = {"appear", "show", "idle"};

constexpr float kPanelScale = 0.83f;
constexpr Vec3 kBesideWheel{-60, -50, 0};

// Seconds
constexpr double kBeforeShow = 0.1;
constexpr double kBeforeTrick = 2.5;
constexpr double kBeforeCoinsRise = 7.7;
constexpr float kCoinsRise = 2.4f;
constexpr double kShow = 11;
constexpr double kAtSeat = 0.5;
constexpr double kVanishing = 0.6;

void PlayTrickSound() { PlaySound("sound_perform_monster_175_1"); }

// The greater a ball, the likelier it is. A prize that no ball divides is shown by a ball of 1.
int DrawFinalBall(int total) {
  std::vector<int> candidates;
  for (int ball = kLeastBall; ball <= kGreatestBall; ++ball) {
    // For a prize of 1200 the hundreds are 12, and the candidates 2, 3, 4 and 6.
    if (total >= kHundred && total / kHundred % ball == 0) candidates.push_back(ball);
  }
  int ticket = Random::Range(0, std::reduce(candidates.begin(), candidates.end()));
  // Each ball owns as many tickets as its number: of the 15 for 2, 3, 4 and 6, the first two go to
  // 2 and the last six to 6. With no candidate the loop is skipped.
  for (const int ball : candidates) {
    if ((ticket -= ball) < 0) return ball;
  }
  return 1;
}

}  // namespace

void ZQ_CircusSealPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  root_ = gameObject->Find<UIWidget>("root");
  // Leave moves the root away, and ResetViews needs this to bring it back.
  mOriginPos = root_->gameObject->LocalPosition();
  seal_ = gameObject->Find<ClipPlayer>("root/eff_175_show/root/175");
  clips_ = gameObject->Get<ClipPlayer>();
  coins_ = gameObject->Find<UILabel>("root/num");
  for (const char* part : {"eff_tx", "num", "sp_mxhb_kuang"}) stage_.push_back(root_->gameObject->Find(part));
  for (int ball = 1; ball <= kBalls; ++ball)
    stage_.push_back(root_->gameObject->Find(fmt::format("bool/bool_{}", ball)));
  // For each final ball, the choices for the four others. No row holds its own key, so the winning
  // number stands on just one of the five balls.
  numberCacheDict = {
      {2, {{{3, 4, 5, 9}, {3, 5, 8, 9}, {3, 5, 6, 7}, {4, 5, 8, 9}}}},
      {3, {{{2, 4, 5, 9}, {2, 5, 8, 9}, {2, 5, 6, 7}, {4, 5, 8, 9}}}},
      {4, {{{2, 5, 7, 9}, {3, 5, 8, 9}, {3, 5, 6, 7}, {2, 6, 8, 9}}}},
      {5, {{{3, 4, 6, 9}, {3, 6, 8, 9}, {3, 4, 6, 7}, {4, 6, 8, 9}}}},
      {6, {{{3, 4, 5, 9}, {3, 5, 8, 9}, {3, 4, 5, 7}, {4, 5, 8, 9}}}},
      {7, {{{3, 4, 5, 9}, {3, 5, 8, 9}, {3, 5, 6, 8}, {4, 5, 8, 9}}}},
      {8, {{{3, 4, 5, 9}, {2, 3, 5, 9}, {3, 5, 6, 7}, {4, 5, 6, 9}}}},
      {9, {{{3, 4, 5, 8}, {2, 3, 5, 8}, {3, 5, 6, 7}, {4, 5, 6, 7}}}},
  };
  ResetViews();
}

void ZQ_CircusSealPanel::AddNotice(std::shared_ptr<SpecialFishInfo> specialFishInfo) {
  REPLACEABLE(this, specialFishInfo);
  // StartGame reads through the pointer, so a null must not be queued.
  if (specialFishInfo) mShowPanelList.push_back(specialFishInfo);
}

void ZQ_CircusSealPanel::AddCallBack(Action dd) {
  REPLACEABLE(this, dd);
  CallBack.push_back(dd);
}

// A running show keeps those of its own kill.
void ZQ_CircusSealPanel::DeathCallBack(int playerPos, int fishType) {
  REPLACEABLE(this, playerPos, fishType);
  if (mIsPanelRunning) return;
  m_iDisPlayPos = playerPos;
  m_iFishType = fishType;
}

void ZQ_CircusSealPanel::StartGame(const std::shared_ptr<SpecialFishInfo>& notice) {
  mSpecialFishInfo = notice;
  m_iDisPlayPos = notice->notice.cPos;
  m_iFishType = notice->fishType;
  Later(&Panel::ShowPanel, kBeforeShow);
}

void ZQ_CircusSealPanel::ChooseBalls() {
  const int total = mSpecialFishInfo->notice.iTotalBet;
  m_finalBallNum = DrawFinalBall(total);
  // The prize before the ball multiplies it: 1200 with a 6 gives 200.
  m_curBasicBet = total / m_finalBallNum;
  // A final ball of 1 has no entry and borrows that of 2, whose rows hold no 1.
  const auto& rows = numberCacheDict.at(std::max(m_finalBallNum, kLeastBall));
  m_numList = rows[Random::Range(0, static_cast<int>(rows.size()))];
}

void ZQ_CircusSealPanel::LabelBalls() {
  const auto write = [this](int ball, int number) {
    gameObject->Find<UILabel>(fmt::format("root/bool/bool_{}/num", ball))->SetText(number);
  };
  const int place = Random::Range(1, kBalls + 1);
  auto other = m_numList.begin();
  // With a 6 at place 3 and the row 3, 4, 5, 9, the balls read 3, 4, 6, 5, 9.
  for (int ball = 1; ball <= kBalls; ++ball) write(ball, ball == place ? m_finalBallNum : *other++);
  // The sixth ball, outside the mixed five, repeats the result.
  write(kBalls + 1, m_finalBallNum);
  // The coins start at the amount before the ball multiplies it; the first factor is widened so
  // that the whole product is computed in 64 bits.
  const int64_t base = int64_t{ZQ_GlobalData::CLIENT_BET} * m_curBasicBet * mSpecialFishInfo->notice.iShotBet;
  coins_->SetText(GlobalMethod::GetGoldNumString(base, "，"));
}

void ZQ_CircusSealPanel::ShowPanel() {
  ChooseBalls();
  LabelBalls();
  Show();
  ShowEffects(stage_, true);
  clips_->Replay("eff_ClownSealsPanel_cx");
  StartRoutine(PlayAct());
  SoundManager::GetInstance().PlayAudioItem(kMusic, true);
  PlaySound("sound_monster_dead_175");
  PlaySound("sound_game_monster_175");
  Later(&PlayTrickSound, kBeforeTrick);
  // The roll lasts from 7.7 to 10.1 seconds and so ends before the panel leaves at 11.
  Later(&Panel::RaiseCoins, kBeforeCoinsRise);
  Later(&Panel::Leave, kShow);
}

Routine ZQ_CircusSealPanel::PlayAct() {
  for (const char* act : kActs) {
    seal_->CrossFade(act);
    // Each clip gets its full length before the next one fades in.
    co_await Wait::Seconds(seal_->Length(act));
  }
}

void ZQ_CircusSealPanel::RaiseCoins() {
  const int64_t gold = int64_t{mSpecialFishInfo->notice.iFishGold} * ZQ_GlobalData::CLIENT_BET;
  Common::UITool::UILabelNumberAni::Add(*coins_, gold, kCoinsRise, true);
  BeginRollSound();
  Later(&StopRollSound, kCoinsRise);
}

void ZQ_CircusSealPanel::Leave() {
  ZQ_UIMediator& ui = *ZQ_UIMediator::Instance();
  StopSound(kMusic);
  ui.Raise(ZQ_MusicMediator::PLAY_BGM, 1);
  PositionTween& way = *root_->gameObject->Get<PositionTween>();
  way.from = root_->gameObject->LocalPosition();
  // The root lies inside the panel, which is scaled by 0.83, so the target is divided by that: an
  // offset of -60 becomes about -72.
  way.to = (ui.ZhuanpanPanel()->getPostion(m_iDisPlayPos) + kBesideWheel) / kPanelScale;
  way.finished.Set({this, [this] { Later(&Panel::Vanish, kAtSeat); }});
  way.Replay();
  root_->gameObject->Get<ScaleTween>()->Replay();
}

void ZQ_CircusSealPanel::Vanish() {
  clips_->Replay("eff_ClownSealsPanel_xs");
  Later(&Panel::End, kVanishing);
}

void ZQ_CircusSealPanel::End() {
  ResetViews();
  const KillSpecialFishDetailhNoticeDef& kill = mSpecialFishInfo->notice;
  ZQ_UIMediator& ui = *ZQ_UIMediator::Instance();
  bonus_endings::TellNews(kill.iTotalBet, kill.iShotBet, m_iFishType);
  ui.AddMoneyOfSeat(m_iDisPlayPos, kill.iFishGold);
  ui.ZhuanpanPanel()->ShowZhuanPan(kill.iTotalBet, kill.iShotBet, m_iDisPlayPos, 0, m_iFishType, false, false);
  ui.SendKillSpecialFishResultBroadcast(kill.iTotalBet, kill.iShotBet, m_iFishType, kill.iMainID);
  // Cleared before the callbacks, so that one which looks at the panel finds it free.
  mIsPanelRunning = false;
  // The list is emptied first: each callback runs once, and one added meanwhile waits for the next
  // show instead of upsetting the loop.
  for (const Action& ended : std::exchange(CallBack, {})) ended();
}

void ZQ_CircusSealPanel::ResetViews() {
  clips_->Stop();
  seal_->Stop();
  Hide();
  gameObject->SetLocalPosition(Vec3(0));
  gameObject->SetLocalScale(Vec3(kPanelScale));
  root_->gameObject->SetLocalPosition(mOriginPos);
  root_->gameObject->SetLocalScale(Vec3(1));
  root_->SetAlpha(0);
  ShowEffects(stage_, false);
}
