/*
 * Plays the bomb game as a chain of delayed calls. ShowPanel draws the outcome beforehand; then
 * each round goes from Cut, by a press or by AutoCut, through CutSuccess to EnableButtons, which
 * opens the next round. A failed cut or the fifth success ends the chain with HidePanel, which
 * pays, and RealHideThePanel, which resets the views. The delayed steps share the prize, the count
 * of defused bombs and the index of the current one, so nothing may clear these before the game
 * has ended.
 */
#include "room/bonus/robot/ZQ_BombDisposalPanelNew.h"

#include "app/sound/MusicManage.h"
#include "engine/content/Template.h"
#include "engine/core/Random.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "models/room/FishTypes.h"
#include "room/bonus/BonusEndings.h"
#include "room/bosses/PhaseEffects.h"
#include "ui/widgets/UILabelNumberAni.h"

namespace {

using Panel = ZQ_BombDisposalPanelNew;

constexpr int kCells = 4;
// The clock's text while it is hidden. CountDown takes one off before showing it, so the first
// number seen is 5.
constexpr const char* kFullClock = "6";
constexpr const char* kTicking = "BombTimerSound";
constexpr const char* kWires = "changtai_bom/changtai_xian";
constexpr const char* kDial = "changtai_bom/changtai_xian/zhuanpan";

// Seconds
constexpr double kUntilTicking = 1.2;
constexpr double kFirstCutByItself = 6;
constexpr double kLaterCutByItself = 5;
constexpr double kUntilWireFalls = 0.8;
constexpr double kUntilOutcome = 1.5;
constexpr float kFinalRoll = 3;
constexpr float kRoll = 2;
constexpr double kUntilAllExplode = 0.6;
constexpr double kShownShorterAfterFailure = 2;

constexpr int kLevels[] = {3000, 6000, 10000};

}  // namespace

void ZQ_BombDisposalPanelNew::Start() {
  REPLACEABLE(this);
  if (std::exchange(m_bHaveStarted, true)) return;
  BasePanel::Start();
  redButton = Effect("root/Buttons/btn_red");
  blueButton = Effect("root/Buttons/btn_blue");
  AddClick({redButton, blueButton});
  for (const Ref<GameObject>& wire : {redButton, blueButton}) {
    UIButton& button = *wire->Get<UIButton>();
    button.hoverColor = button.pressedColor = Color();
  }
  titleNumLab = gameObject->Find<UILabel>("root/lab_title_num");
  tipText = gameObject->Find<UILabel>("root/Buttons/Label");
  countDownLab = gameObject->Find<UILabel>("root/Buttons/CountDown");
  panelAnim = gameObject->Get<ClipPlayer>();
  // CleanUp resets each bomb through `m_arrAllBombs`, so they have to exist first.
  MakeBombs();
  CleanUp();
  Hide();
}

void ZQ_BombDisposalPanelNew::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(redButton)) ClickRedButton();
  if (pressed.Is(blueButton)) ClickBlueButton();
}

// Bombs 1 to 3 are copies of bomb 0, set at their places in `bombPos`; bomb 0 and the great one
// stay where the scene has them.
void ZQ_BombDisposalPanelNew::MakeBombs() {
  m_arrAllBombs[0] = Effect("root/Bombs/Bomb_1");
  for (int i = 1; i < kFinalBomb; ++i) {
    m_arrAllBombs[i] = Clone(*m_arrAllBombs[0], Effect("root/Bombs"));
    m_arrAllBombs[i]->SetLocalScale(Vec3(1));
    m_arrAllBombs[i]->SetLocalPosition(bombPos[i]);
  }
  m_arrAllBombs[kFinalBomb] = Effect("root/Bombs/Bomb_zj");
}

void ZQ_BombDisposalPanelNew::AddNotice(const RobotFishNoticeDef& notice) {
  REPLACEABLE(this, notice);
  mShowPanelList.push_back(notice);
}

void ZQ_BombDisposalPanelNew::StartGame(const RobotFishNoticeDef& notice) {
  // A copy, as the bets and the id are still read much later, when HidePanel pays.
  kill = notice;
  ShowPanel();
}

void ZQ_BombDisposalPanelNew::ShowPanel() {
  REPLACEABLE(this);
  m_iTotalBet = kill.iBet;
  // A kill without a prize ends here: nothing is shown or paid.
  mIsPanelRunning = m_iTotalBet > 0;
  if (!mIsPanelRunning) return;
  prize = BombPrize::Of(m_iTotalBet);
  // No bomb is cut yet. Bomb() indexes the array with this, so it may be called only after Cut has
  // set it.
  m_iCurrentBombIndex = -1;
  m_iBombCounter = 0;
  Show();
  RestartEffect(Effect("eff_start"));
  panelAnim->Replay("ZQ_BombDisposalPanelNew_cx");
  MusicManage::Play2DEffMusic("panel_pop_up");
  HighlightNextBomb();
  // The clock below shows 5 after one second and reaches 0 after six, just when this is due.
  Reschedule(&Panel::AutoCut, kFirstCutByItself);
  StartClock(1, kUntilTicking);
}

void ZQ_BombDisposalPanelNew::HighlightNextBomb() {
  const int next = prize.m_arrOrder.at(m_iBombCounter);
  if (next == kFinalBomb) return;
  const Ref<GameObject> ring = Effect("root/Bombs/eff_xuan");
  // The bomb at (255.5, 7.3), for one, puts the ring at (0, 0).
  ring->SetLocalPosition(m_arrAllBombs[next]->LocalPosition() + highLightOffset);
  ring->SetActive(true);
}

// Cutting

void ZQ_BombDisposalPanelNew::StartClock(double firstSecond, double firstTick) {
  CancelLater(&Panel::CountDown);
  Repeat(&Panel::CountDown, firstSecond, 1);
  Reschedule(&Panel::StartTicking, firstTick);
}

void ZQ_BombDisposalPanelNew::StartTicking() {
  MusicManage::PlayWithAudioSource(kTicking, "di", MusicManage::Get2DEffMusicVolum(), true);
}

void ZQ_BombDisposalPanelNew::StopClock() {
  CancelLater(&Panel::CountDown);
  CancelLater(&Panel::StartTicking);
  countDownLab->SetVisible(false);
  countDownLab->SetText(kFullClock);
  MusicManage::StopAudioSource(kTicking);
}

void ZQ_BombDisposalPanelNew::CountDown() {
  REPLACEABLE(this);
  // The label's text is the counter itself; the seconds left are stored nowhere else.
  countDownLab->SetText(std::max(std::atoi(countDownLab->Text().c_str()) - 1, 0));
  countDownLab->SetVisible(true);
}

// The buttons are off from a cut until its number has rolled, so that no second cut can fall into
// the outcome of the first.
void ZQ_BombDisposalPanelNew::SetButtonsEnabled(bool enabled) {
  for (const Ref<GameObject>& button : {redButton, blueButton}) button->Get<UIButton>()->SetInteractable(enabled);
  tipText->SetVisible(enabled);
}

void ZQ_BombDisposalPanelNew::ClickRedButton() {
  REPLACEABLE(this);
  Cut(true);
}

void ZQ_BombDisposalPanelNew::ClickBlueButton() {
  REPLACEABLE(this);
  Cut(false);
}

void ZQ_BombDisposalPanelNew::AutoCut() {
  REPLACEABLE(this);
  Cut(Random::Range(0, 2) == 0);
}

void ZQ_BombDisposalPanelNew::Cut(bool red) {
  // Without this a press would leave the automatic cut pending, and it would go off during the
  // outcome or on a later bomb.
  CancelLater(&Panel::AutoCut);
  m_bCutRedLine = red;
  m_iCurrentBombIndex = prize.m_arrOrder.at(m_iBombCounter);
  SetButtonsEnabled(false);
  StopClock();
  ShowEffect(Effect("root/Bombs/eff_xuan"), false);
  RestartEffect(Bomb().Find(red ? "eff_jian_red" : "eff_jian_blue"));
  Reschedule(&Panel::HideOriginalLine, kUntilWireFalls);
  MusicManage::Play2DEffMusic("cut_line", 0.5f);
  // The count is compared before it is raised: with two pieces the cuts at 0 and 1 succeed and the
  // one at 2 fails. It goes up here, ahead of the outcome, so CutSuccess finds its piece at the
  // count less one.
  if (m_iBombCounter < std::ssize(prize.m_arrBet)) {
    MusicManage::Play2DEffMusic(++m_iBombCounter == kBombs ? "final_success" : "success", 0.6f);
    Reschedule(&Panel::CutSuccess, kUntilOutcome);
  } else {
    MusicManage::Play2DEffMusic("failure", 0.5f);
    Reschedule(&Panel::CutFailed, kUntilOutcome);
  }
}

void ZQ_BombDisposalPanelNew::HideOriginalLine() {
  REPLACEABLE(this);
  const std::string colour = m_bCutRedLine ? "red" : "blue";
  // For red these are `red1` and `red2` below the wires; the other colour stays until the outcome
  // hides the whole group.
  for (const char* piece : {"1", "2"}) ShowEffect(Bomb().Find(fmt::format("{}/{}{}", kWires, colour, piece)), false);
  ShowEffect(Bomb().Find(kDial), false);
}

void ZQ_BombDisposalPanelNew::ShowWires(GameObject& bomb, bool shown) { ShowEffect(bomb.Find(kWires), shown); }

// A bomb that has been defused

void ZQ_BombDisposalPanelNew::CutSuccess() {
  REPLACEABLE(this);
  const int piece = prize.m_arrBet.at(m_iBombCounter - 1);
  RestartEffect(Bomb().Find("eff_ying"));
  ShowWires(Bomb(), false);
  m_iBombCounter == kBombs ? ShowPieceOfFinalBomb(piece) : ShowPieceOfBomb(piece);
}

void ZQ_BombDisposalPanelNew::ShowPieceOfFinalBomb(int piece) {
  const Ref<UILabel> number = Bomb().Find<UILabel>("changtai_bom/lab_num");
  number->SetText(piece);
  number->SetVisible(true);
  RestartEffect(Effect("eff_win/eff_all_win"));
  MusicManage::Play2DEffMusic("big_prize_bgm");
  // The five pieces add up to the prize, so the last roll goes straight to the total.
  RollTo(m_iTotalBet, kFinalRoll);
  Later(&Panel::ShowFinalScoreEff, kFinalRoll);
  Later(&Panel::HidePanel, m_iTimeToHidePanel);
}

void ZQ_BombDisposalPanelNew::ShowPieceOfBomb(int piece) {
  const Ref<UILabel> number = Bomb().Find<UILabel>("changtai_bom/bomb/lab_num");
  number->SetText(piece);
  number->SetVisible(true);
  Reschedule(&Panel::EnableButtons, kRoll);
  // The title shows the running sum: with pieces of 300 and 800 it is 300 after the first bomb and
  // 1100 after the second.
  int shown = piece;
  for (int i = 0; i < m_iBombCounter - 1; ++i) shown += prize.m_arrBet[i];
  RollTo(shown, kRoll);
  MusicManage::Play2DEffMusic("score_counting");
  MusicManage::Play2DEffMusic("score_stop", kRoll);
  HighlightNextBomb();
  Reschedule(&Panel::ShowBatteryEffect, 0.2);
}

void ZQ_BombDisposalPanelNew::RollTo(int number, float seconds) {
  Common::UITool::UILabelNumberAni::Add(*titleNumLab, number, seconds);
  Reschedule(&Panel::ChangeScoreScale, seconds);
  ShowLevelOf(number);
}

void ZQ_BombDisposalPanelNew::ShowLevelOf(int number) {
  // The number lights only the highest level it has reached: 6500 passes two, so effect `02_2` is
  // shown alone, and below 3000 there is none.
  const auto reached = std::ranges::count_if(kLevels, [=](int level) { return number >= level; });
  for (int level = 1; level <= std::ssize(kLevels); ++level) {
    ShowEffect(Effect(fmt::format("eff_shengji/02_{}", level)), level == reached);
  }
}

void ZQ_BombDisposalPanelNew::EnableButtons() {
  REPLACEABLE(this);
  SetButtonsEnabled(true);
  // One second is taken off at once, so 5 shows at the start and 0 comes with the automatic cut,
  // five seconds on.
  StartClock(0, 0);
  Reschedule(&Panel::AutoCut, kLaterCutByItself);
}

void ZQ_BombDisposalPanelNew::ShowBatteryEffect() {
  REPLACEABLE(this);
  ++m_iChargeCounter;
  if (m_iCurrentBombIndex == kFinalBomb) return;
  // This effect goes by the bomb's index, but the cells fill in order of success: if bomb 2 is the
  // first to be defused, effect `03` plays and then cell `dl_1` lights up.
  RestartEffect(Effect(fmt::format("eff_win/eff_dan_win/0{}", m_iCurrentBombIndex + 1)));
  MusicManage::Play2DEffMusic("charge");
  Reschedule(&Panel::CounterEffect, 1.3);
}

void ZQ_BombDisposalPanelNew::CounterEffect() {
  REPLACEABLE(this);
  // The loop pauses while a cell lights up and resumes half a second later; CleanUp ends it.
  CancelLater(&Panel::PlayChargeLoopSound);
  if (m_iChargeCounter > kCells) return;
  RestartEffect(Effect(fmt::format("eff_win/eff_dan_win/dianliang/dl_{}", m_iChargeCounter)));
  MusicManage::Play2DEffMusic("battery");
  // With the fourth cell all small bombs are defused and only the great one is left.
  if (m_iChargeCounter == kCells) {
    RestartEffect(Effect("eff_win/eff_all_win"));
    MusicManage::Play2DEffMusic("charge_final_bomb");
  }
  Repeat(&Panel::PlayChargeLoopSound, 0.5, 2);
}

void ZQ_BombDisposalPanelNew::PlayChargeLoopSound() {
  REPLACEABLE(this);
  MusicManage::Play2DEffMusic("charge_loop");
}

// A bomb that goes off

void ZQ_BombDisposalPanelNew::Explode(GameObject& bomb) {
  RestartEffect(bomb.Find("eff_shu"));
  ShowWires(bomb, false);
}

// A failure takes nothing from the prize: the title still rolls to the whole of it, even where no
// cut succeeded, as with 299 or less. The panel leaves after 4 seconds instead of 6, which still
// leaves room for the great bomb's roll of 3.
void ZQ_BombDisposalPanelNew::CutFailed() {
  REPLACEABLE(this);
  const bool final = m_iCurrentBombIndex == kFinalBomb;
  Explode(Bomb());
  // The hidden body also marks a small bomb for ExplodeAll, which passes over it.
  ShowEffect(Bomb().Find(final ? kDial : "changtai_bom/bomb"), false);
  Reschedule(&Panel::ExplodeAll, kUntilAllExplode);
  const float seconds = final ? kFinalRoll : kRoll;
  RollTo(m_iTotalBet, seconds);
  Later(&Panel::ShowFinalScoreEff, seconds);
  Later(&Panel::HidePanel, m_iTimeToHidePanel - kShownShorterAfterFailure);
}

void ZQ_BombDisposalPanelNew::ExplodeAll() {
  REPLACEABLE(this);
  RestartEffect(Effect("eff_all_shu"));
  for (int i = 0; i < kFinalBomb; ++i) {
    const Ref<GameObject> body = m_arrAllBombs[i]->Find("changtai_bom/bomb");
    if (!body->ActiveSelf()) continue;
    body->SetActive(false);
    ShowEffect(m_arrAllBombs[i]->Find("eff_ying"), false);
    Explode(*m_arrAllBombs[i]);
  }
  Explode(*m_arrAllBombs[kFinalBomb]);
  for (int i = 1; i <= kCells; ++i) ShowEffect(Effect(fmt::format("eff_win/eff_dan_win/0{}", i)), false);
  MusicManage::Play2DEffMusic("all_explode");
}

// The end

void ZQ_BombDisposalPanelNew::ChangeScoreScale() {
  REPLACEABLE(this);
  const Ref<ScaleTween> pulse = titleNumLab->gameObject->Get<ScaleTween>();
  if (!pulse) return;
  pulse->Replay();
  RestartEffect(Effect("eff_dingjiang_ruo"));
}

void ZQ_BombDisposalPanelNew::ShowFinalScoreEff() {
  REPLACEABLE(this);
  ShowEffect(Effect("eff_dingjiang"), true);
  MusicManage::Play2DEffMusic("final_score");
}

// Pays once the numbers have been shown. `mIsPanelRunning` stays set for another half second,
// until the closing clip is over and the views are reset.
void ZQ_BombDisposalPanelNew::HidePanel() {
  REPLACEABLE(this);
  Reschedule(&Panel::PlayDisapearEffect, 0.1);
  bonus_endings::PayInCoins(m_iTotalBet, kill.iShotBet, 0);
  bonus_endings::TellNews(m_iTotalBet, kill.iShotBet, FishTypes::g_iMachineRobotFish);
  bonus_endings::TellOfRobotGame(m_iTotalBet, kill.iShotBet, kill.iMainId);
}

void ZQ_BombDisposalPanelNew::PlayDisapearEffect() {
  REPLACEABLE(this);
  panelAnim->Replay("ZQ_BombDisposalPanelNew_xs");
  Reschedule(&Panel::RealHideThePanel, 0.4);
}

void ZQ_BombDisposalPanelNew::RealHideThePanel() {
  REPLACEABLE(this);
  Hide();
  CleanUp();
  mIsPanelRunning = false;
}

void ZQ_BombDisposalPanelNew::CleanUp() {
  m_iTotalBet = m_iChargeCounter = m_iCurrentBombIndex = m_iBombCounter = 0;
  prize = {};
  for (int i = 0; i < kBombs; ++i) ResetBomb(i);
  titleNumLab->SetText("0");
  // The next game's first round relies on this, as only later rounds pass through EnableButtons.
  SetButtonsEnabled(true);
  StopClock();
  for (int i = 1; i <= kCells; ++i) {
    ShowEffect(Effect(fmt::format("eff_win/eff_dan_win/0{}", i)), false);
    ShowEffect(Effect(fmt::format("eff_win/eff_dan_win/dianliang/dl_{}", i)), false);
  }
  for (const char* effect : {"eff_win/eff_all_win", "eff_dingjiang", "eff_dingjiang_ruo", "eff_all_shu", "eff_start",
                             "root/Bombs/eff_xuan"}) {
    ShowEffect(Effect(effect), false);
  }
  ShowLevelOf(0);
  MusicManage::Stop2DEffMusicLoop();
  CancelLater(&Panel::PlayChargeLoopSound);
}

void ZQ_BombDisposalPanelNew::ResetBomb(int index) {
  GameObject& bomb = *m_arrAllBombs[index];
  for (const char* effect : {"eff_ying", "eff_shu", "eff_jian_red", "eff_jian_blue"}) {
    ShowEffect(bomb.Find(effect), false);
  }
  ShowWires(bomb, true);
  // Showing the group isn't enough, since HideOriginalLine switches off its wires and dial one by
  // one.
  for (const Ref<GameObject>& part : bomb.Find(kWires)->Children()) part->SetActive(true);
  const bool final = index == kFinalBomb;
  if (!final) ShowEffect(bomb.Find("changtai_bom/bomb"), true);
  ShowEffect(bomb.Find(final ? "changtai_bom/lab_num" : "changtai_bom/bomb/lab_num"), false);
}
