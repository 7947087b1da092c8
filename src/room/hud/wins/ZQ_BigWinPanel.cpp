/*
 * Plays a timed show for one win at a time. showBigWin stores the stake and the multiple, opens
 * the panel and schedules the heap of coins, the darkening and the automatic close. The timer and
 * a tap both end in autoClick, which plays the exit and schedules DelayHide. The money travels by
 * OnClose: getGold puts the payment there and autoClick raises it last, so the seat is paid as the
 * closing begins, not when the panel is gone.
 */
#include "room/hud/wins/ZQ_BigWinPanel.h"

#include "app/sound/PlaySound.h"
#include "app/sound/Volumes.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/audio/AudioSource.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/Me.h"
#include "models/room/ShownMoney.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "ui/widgets/UILabelNumberAni.h"

namespace {

using Global = ZQ_GlobalData;

// The times of the show, in seconds from its opening.
constexpr double kHeapRises = 1.3;
constexpr double kDarkeningBegins = 2;
constexpr float kRollEnds = 7;
// The roll ends at 7, so the full sum stands for 3 seconds unless a tap comes first.
constexpr double kClosingBegins = 10;

constexpr double kClosingSeconds = 1.5;
constexpr double kDarkeningInterval = 0.05;
constexpr float kDarkeningStep = 0.06f;
constexpr float kLightest = 0.01f;
constexpr float kDarkEnough = 0.4f;
constexpr int kHeapSinks = 2;  // the animator's "jb_type"

void Pay(int64_t gold) {
  ZQ_UIMediator& mediator = *ZQ_UIMediator::Instance();
  mediator.PlayMainPanel()->AddMoney(gold, room::Me().m_iDisplayPos);
}

}  // namespace

void ZQ_BigWinPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  SetVisible(false);
  panelAni = gameObject->Get<ClipPlayer>();
  audio = gameObject->Find<AudioSource>("root");
  effCoinGold = gameObject->Find("eff_bigwin/eff_jinbi");
  effCoinMagic = gameObject->Find("eff_bigwin/eff_nengliangbi");

  const bool energy = Global::IsEnergyRoom();
  for (const char* path : {"root/bigwin_effect_jb", "root/ef_jinbi_up/jinbi"})
    gameObject->Find(path)->SetActive(!energy);
  for (const char* path : {"root/bigwin_effect_power", "root/ef_jinbi_up/nlb"})
    gameObject->Find(path)->SetActive(energy);
  effCoinGold->SetActive(!energy);
  effCoinMagic->SetActive(energy);
  // Energy rooms have a heap of their own. The right one is bound once here, so the later steps
  // needn't ask for the kind of room.
  bigwinAni = (energy ? effCoinMagic : effCoinGold)->Find<StateAnimator>("jinbi_di");
  btn_spr->SetVisible(false);
}

void ZQ_BigWinPanel::Show() {
  REPLACEABLE(this);
  audio->volume = Global::g_f2DEffVolum;
  BasePanel::Show();
  panelAni->Play("eff_UI_bigwin_cx");
}

void ZQ_BigWinPanel::showBigWin(int64_t gunBetValue, int64_t fishBetValue) {
  REPLACEABLE(this, gunBetValue, fishBetValue);
  OnClose.Clear();
  // The panel is still active during the 1.5 seconds of closing, so a win that comes then takes
  // this way too.
  if (gameObject->ActiveSelf()) {
    Log::Info("ZQ_BigWinPanel showBigWin: {}, {}", gunBetValue, fishBetValue);
    return Pay(gunBetValue * fishBetValue);
  }
  gunBet = gunBetValue;
  fishBet = fishBetValue;
  showMoney = gunBet * fishBet;
  // This uses what Start has bound, so Start must have run before the first show.
  bigwinAni->SetVisible(false);
  Show();
  btn_spr->SetVisible(true);
  money_lab->SetText("0");
  Common::UITool::UILabelNumberAni::Add(*money_lab, AsShown(showMoney), kRollEnds, true);
  mask_spr->SetAlpha(kLightest);

  Later(&ZQ_BigWinPanel::ShowBigWinAni, kHeapRises);
  Repeat(&ZQ_BigWinPanel::beginAlphaBg, kDarkeningBegins, kDarkeningInterval);
  Later(&ZQ_BigWinPanel::autoClick, kClosingBegins);
  PlaySound("game_big_win_M");
}

void ZQ_BigWinPanel::ShowBigWinAni() {
  REPLACEABLE(this);
  bigwinAni->SetVisible(true);
}

void ZQ_BigWinPanel::beginAlphaBg() {
  REPLACEABLE(this);
  // From 0.01 in steps of 0.06 the mask reaches 0.37 after six calls and 0.43 after the seventh.
  // The eighth finds it dark enough and ends the repetition.
  if (mask_spr->Alpha() >= kDarkEnough) return CancelLater(&ZQ_BigWinPanel::beginAlphaBg);
  mask_spr->SetAlpha(mask_spr->Alpha() + kDarkeningStep);
}

void ZQ_BigWinPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(btn_spr)) autoClick();
}

void ZQ_BigWinPanel::autoClick() {
  REPLACEABLE(this);
  if (IsPending(&ZQ_BigWinPanel::DelayHide)) return;  // a press that began before the closing ends in a click too
  // After an early tap, the autoClick set for second 10 is still waiting and must go, or it could
  // close and pay again. This has to come before DelayHide is scheduled, which it would cancel as
  // well.
  CancelAllLater();
  Common::UITool::UILabelNumberAni::Stop(*money_lab);  // who collects early reads the whole sum, too
  bigwinAni->SetInteger("jb_type", kHeapSinks);
  bigwinAni->SetTrigger("begin");
  panelAni->Play("eff_UI_bigwin_xs");
  Later(&ZQ_BigWinPanel::DelayHide, kClosingSeconds);
  btn_spr->SetVisible(false);  // the gun fires again while the last coins sink

  // Nothing is paid yet: this only fills OnClose, so it must come before OnClose is raised below.
  getGold(fishBet, gunBet);
  RestoreMusicVolume();
  if (Global::GetGameEffMusicOnOff()) ApplyEffectVolume(Global::g_f2DEffVolum);
  audio->Stop();
  ZQ_UIMediator::Instance()->HandleCheckWaitPanelTime(1);
  OnClose();
}

void ZQ_BigWinPanel::getGold(int64_t fishBetValue, int64_t gunBetValue) {
  REPLACEABLE(this, fishBetValue, gunBetValue);
  // The product is captured by value, so the payment doesn't depend on gunBet and fishBet
  // afterwards.
  OnClose.Set([gold = fishBetValue * gunBetValue] { Pay(gold); });
}

void ZQ_BigWinPanel::DelayHide() {
  REPLACEABLE(this);
  Hide();
}
