/*
 * Plays the opera game for one kill at a time. ShowPanel resets the board, plans all the runs at
 * once and starts the routine that plays them. In each run the frame steps round the ring to its
 * cell, whose multiple is raised, flies to the total and is counted there. The plan and the moving
 * frame must start from the same cell, since a run holds a number of steps and not a goal. The
 * prize is paid at the very end, from the notice and not from the total on show.
 */
#include "room/bonus/kun/ZQ_KunOperaPanel.h"

#include <algorithm>

#include "app/sound/PlaySound.h"
#include "app/sound/Volumes.h"
#include "engine/content/TextAsset.h"
#include "engine/core/Random.h"
#include "engine/motion/Moves.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/layout/UIGrid.h"
#include "models/room/FishTypes.h"
#include "room/bonus/BonusEndings.h"
#include "room/bosses/PhaseEffects.h"

namespace {

using Panel = ZQ_KunOperaPanel;

constexpr const char* kFlash = "eff_KunOpera_Alpha";
constexpr const char* kStayLit = "eff_KunOpera_Alpha_Reset";
constexpr int kLabelsInLegend = 8;
constexpr int kCellsWithoutRun = 4;  // after so many runs fewer than there are cells, the game ends by itself
constexpr int kFewestLaps = 3;
constexpr int kMostLaps = 4;
constexpr int kSlowSteps = 4;  // at either end of a run
constexpr float kRise = 10;
constexpr float kRaisedScale = 1.2f;
constexpr int kTotalsOfFires[] = {0, 1500, 2500, 5000};

// Seconds
constexpr double kOpening = 2;
constexpr double kSlowStep = 0.2;
constexpr double kFastStep = 0.03;
constexpr double kBeforeRaising = 0.6;
constexpr float kRaising = 0.3f;
constexpr double kBeforeFlight = 0.7;
constexpr float kFlight = 0.15f;
constexpr double kBeforeCounting = 0.3;
constexpr float kCounting = 1;
constexpr double kBeforeNextRun = 0.1;
constexpr double kClosing = 1;
constexpr float kBeforePopUp = 0.1f;

// No wait follows the last step, so a run of 54 steps has 53 waits: slow after steps 1 to 3 and 50
// to 53, fast after 4 to 49. That makes 7 * 0.2 + 46 * 0.03 = 2.78 seconds.
double SecondsAfter(int step, int steps) {
  return step < kSlowSteps || step >= steps - kSlowSteps ? kSlowStep : kFastStep;
}

}  // namespace

void ZQ_KunOperaPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  kunOperaData.LoadData(LoadAsset<TextAsset>("kun_opera_bytes")->text);
  totalBet = gameObject->Find<UILabel>("panel/totalBet");
  FindCells();
  FindLegend();
  FindEffects();
  Hide();
}

void ZQ_KunOperaPanel::FindCells() {
  for (int cell = 0; cell < kCells; ++cell) {
    listKuang[cell] = gameObject->Find<ClipPlayer>(fmt::format("panel/kuang/{}", cell));
    const Ref<GameObject> item = gameObject->Find(fmt::format("panel/bets/bet_{}", cell));
    // The home position has to be read here, before any tween moves the item, because Land puts it
    // back there after each flight.
    betItems[cell] = {item, item->LocalPosition(), item->Get<ScaleTween>(), item->Find("Sprite")};
  }
  tranKuangMove = gameObject->Find("panel/kuang/move");
}

void ZQ_KunOperaPanel::FindLegend() {
  const UIGrid& legend = *gameObject->Find<UIGrid>("panel/sbets");
  for (int i = 0; i < kLabelsInLegend; ++i) {
    const UILabel& label = *legend.gameObject->Find<UILabel>(std::to_string(i));
    // The label's text is the key, so it must be a plain number. The point lies half a cell to the
    // right of the label, and is kept in world space because the effect placed there hangs under
    // another parent.
    const Vec3 middle = label.gameObject->LocalPosition() + Vec3(legend.cellWidth / 2, 0, 0);
    listBombPoints[std::stoi(label.Text())] = legend.gameObject->PointToWorld(middle);
  }
}

void ZQ_KunOperaPanel::FindEffects() {
  const GameObject& centre = *gameObject->Find("panel/eff_jiesuna_center");
  effTotalBet1 = centre.Find("eff_beishubiankuang01");
  effTotalBet2 = centre.Find("eff_beishubiankuang02");
  // This effect stays lit through all games, so no member keeps it.
  ShowEffect(centre.Find("eff_beishubiankuang03"), true);
  effBomb = gameObject->Find("panel/eff_jiesuna_small");
  for (size_t i = 0; i < listEffFire.size(); ++i) {
    listEffFire[i] = gameObject->Find(fmt::format("panel/bg/betBg/eff_fire00{}", i + 1));
  }
}

void ZQ_KunOperaPanel::AddNotice(const KillKunOperaNoticeDef& notice, int iShotBet) {
  REPLACEABLE(this, notice, iShotBet);
  mShowPanelList.push_back({notice, iShotBet});
}

void ZQ_KunOperaPanel::StartGame(const KunOperaKill& next) {
  kill = next;
  ShowPanel();
}

void ZQ_KunOperaPanel::ShowPanel() {
  REPLACEABLE(this);
  // The reset puts curSelectIndex on BEGIN_INDEX, where PlanRuns also starts its count. If the two
  // differed, every run would stop on the wrong cell.
  ResetViews();
  PlanRuns();
  Show();
  PlaySound("kun_openpanel");
  StartRoutine(PlayGame());
}

void ZQ_KunOperaPanel::ResetViews() {
  m_iShowTotalBet = 0;
  totalBet->SetText(m_iShowTotalBet);
  listSelected.clear();
  curSelectIndex = BEGIN_INDEX;
  HideFrames();
  tranKuangMove->SetLocalPosition(listKuang[BEGIN_INDEX]->gameObject->LocalPosition());
  tranKuangMove->SetActive(true);
  for (const BetItem& bet : betItems) {
    // Also stops a flight left over from the game before. The scale is set apart, since Land
    // doesn't touch it.
    Land(bet);
    bet.item->SetLocalScale(Vec3(1));
  }
  ShowEffects({effTotalBet1, effTotalBet2, effBomb}, false);
  for (const auto& fire : listEffFire) ShowEffect(fire, false);
}

// The runs

void ZQ_KunOperaPanel::PlanRuns() {
  // A 0 marks the end of the multiples won, and one that no cell shows ends the list too: 30, 31,
  // 100 gives a run to 30 and then the closing run, if the ring has no 31.
  runs.clear();
  int cell = BEGIN_INDEX;
  for (const int bet : kill.notice.usFishBets) {
    if (bet == 0 || !PlanRunTo(bet, cell)) break;
  }
  // With 18 cells, 13 runs still get a closing one, as 13 + 4 < 18. After 14 runs the sum is 18,
  // so none is added and PlayGame ends when the queue is empty.
  if (runs.size() + kCellsWithoutRun < kunOperaData.m_dicBets.size()) PlanRunTo(0, cell);
}

// False when no cell shows that multiple.
bool ZQ_KunOperaPanel::PlanRunTo(int bet, int& cell) {
  std::vector<int> goals;
  for (const auto& [index, multiple] : kunOperaData.m_dicBets) {
    if (multiple == bet) goals.push_back(index);
  }
  if (goals.empty()) return false;
  const int goal = goals[Random::Range(0, static_cast<int>(goals.size()))];
  const int laps = Random::Range(kFewestLaps, kMostLaps + 1);
  // Adding kCells keeps the remainder from going negative. From cell 17 to cell 3 it is (3 - 17 +
  // 18) % 18 = 4 steps, and with 3 laps 58; 17 + 58 = 75, and 75 % 18 is 3 again. A goal on the
  // same cell takes whole laps only.
  runs.push_back({(goal - cell + kCells) % kCells + laps * kCells, bet});
  // The next run starts where this one stops.
  cell = goal;
  return true;
}

Routine ZQ_KunOperaPanel::PlayGame() {
  co_await Wait::Seconds(kOpening);
  while (!runs.empty()) {
    const Run run = runs.front();
    // Taken off before it is played, so that an empty queue further down means that this run is
    // the last.
    runs.pop_front();
    BeginRoller(run);
    for (int step = 1; step <= run.steps; ++step) {
      StepFrame();
      if (step < run.steps) co_await Wait::Seconds(SecondsAfter(step, run.steps));
    }
    StopFrame();
    co_await Wait::Seconds(kBeforeRaising);

    const BetItem& hit = betItems[CurrentCell()];
    // A cell without a scale tween isn't raised, and then there is no wait for it either.
    if (hit.growth) {
      Raise(hit);
      co_await Wait::Seconds(kRaising);
    }
    // The closing cell has nothing to fly or count. The moving frame stays on it until the panel
    // hides.
    if (run.bet == 0) co_return Close();
    ShowInLegend(run.bet);
    co_await Wait::Seconds(kBeforeFlight);
    FlyToTotal(hit);
    co_await Wait::Seconds(kFlight);
    PlaySound("kun_fly_2");
    ShowEffect(effTotalBet1, false);
    Land(hit);
    ShowEffect(effTotalBet2, true);
    co_await Wait::Seconds(kBeforeCounting);
    CountUp(run.bet);
    // The last count may run to its end before the panel closes. Otherwise the next run starts
    // while the total is still counting, which is fine because its own count comes more than a
    // second later.
    co_await Wait::Seconds(runs.empty() ? kCounting : kBeforeNextRun);
  }
  tranKuangMove->SetActive(false);
  Close();
}

void ZQ_KunOperaPanel::BeginRoller(const Run& run) {
  REPLACEABLE(this, run);
  targetIndex = curSelectIndex + run.steps;
  ShowEffects({effTotalBet2, effBomb}, false);
  HideFrames();
}

void ZQ_KunOperaPanel::StepFrame() {
  PlaySound("kun_result_ding");
  // The index grows without wrapping, and CurrentCell takes the remainder.
  ++curSelectIndex;
  ClipPlayer& frame = *listKuang[CurrentCell()];
  tranKuangMove->SetLocalPosition(frame.gameObject->LocalPosition());
  // BeginRoller has hidden the frames of earlier hits too. Such a cell shows just the moving frame
  // as it passes, and its own frame returns only if the run stops there again.
  if (std::ranges::count(listSelected, CurrentCell()) > 0) return;
  frame.gameObject->SetActive(true);
  frame.Replay(kFlash);
}

void ZQ_KunOperaPanel::StopFrame() {
  ClipPlayer& frame = *listKuang[CurrentCell()];
  frame.gameObject->SetActive(true);
  frame.Replay(kStayLit);
  listSelected.push_back(CurrentCell());
  PlaySound("kun_pitchon");
}

void ZQ_KunOperaPanel::HideFrames() const {
  for (const auto& frame : listKuang) frame->gameObject->SetActive(false);
}

// What was hit

void ZQ_KunOperaPanel::Raise(const BetItem& hit) const {
  constexpr float kShadow = 0.2f;
  constexpr float kFarShadow = 0.1f;
  PositionTween::Begin(*hit.item, kRaising, hit.home + Vec3(0, kRise, 0))->method = TweenMethod::EaseInOut;
  ScaleTween::Begin(*hit.item, kRaising, Vec3(kRaisedScale));
  if (!hit.shadow) return;
  const Ref<AlphaTween> fading = AlphaTween::Begin(*hit.shadow, kRaising, kFarShadow);
  fading->from = kShadow;
}

void ZQ_KunOperaPanel::ShowInLegend(int bet) const {
  const auto place = listBombPoints.find(bet);
  // A multiple missing from the legend just goes without the effect, and the game carries on.
  if (place == listBombPoints.end()) return;
  effBomb->SetPosition(place->second);
  ShowEffect(effBomb, true);
}

void ZQ_KunOperaPanel::FlyToTotal(const BetItem& hit) const {
  PlaySound("kun_fly_1");
  // The tween and the home position are local to the item's parent, while the total hangs
  // elsewhere, so its world position is converted first.
  const Vec3 total = hit.item->Parent()->PointToLocal(totalBet->gameObject->Position());
  PositionTween::Begin(*hit.item, kFlight, total)->method = TweenMethod::EaseInOut;
  // Shrinking takes twice as long as the flight, so it finishes after Land has put the item back
  // home.
  ScaleTween::Begin(*hit.item, kRaising, Vec3(1));
}

// Back where it belongs.
void ZQ_KunOperaPanel::Land(const BetItem& hit) const {
  // A tween left enabled could move the item away from home again.
  if (const Ref<PositionTween> flight = hit.item->Get<PositionTween>()) flight->SetEnabled(false);
  hit.item->SetLocalPosition(hit.home);
  hit.item->SetActive(true);
}

void ZQ_KunOperaPanel::CountUp(int bet) {
  if (!totalBet) return Log::Error("Label is Null!");
  RestartEffect(effTotalBet1);
  // ShowCount writes each value back to m_iShowTotalBet, which is where the next count begins.
  // Wins of 30 and 1000 run from 0 to 30 and then from 30 to 1030, so one count must be over
  // before another starts.
  Moves::ValueTo(*gameObject, m_iShowTotalBet, m_iShowTotalBet + bet, {this, &Panel::ShowCount},
                 {.time = kCounting, .onComplete = {this, &Panel::EndCount}});
}

void ZQ_KunOperaPanel::ShowCount(float value) {
  m_iShowTotalBet = static_cast<int>(value);
  totalBet->SetText(m_iShowTotalBet);
}

void ZQ_KunOperaPanel::EndCount() {
  ShowEffect(effTotalBet1, false);
  for (size_t i = 0; i < listEffFire.size(); ++i) {
    // The fires add up: a total of 1030 lights the first, and 2600 the first three. The thresholds
    // must be as many as the effects.
    if (m_iShowTotalBet >= kTotalsOfFires[i]) ShowEffect(listEffFire[i], true);
  }
}

// The end

void ZQ_KunOperaPanel::Close() {
  HideFrames();
  Later(&Panel::HidePanel, kClosing);
}

void ZQ_KunOperaPanel::HidePanel() {
  REPLACEABLE(this);
  RestoreMusicVolume();
  Hide();
  bonus_endings::PayInCoins(kill.notice.iTotalBet, kill.iShotBet, kBeforePopUp);
  bonus_endings::TellNews(kill.notice.iTotalBet, kill.iShotBet, FishTypes::m_sc_iHDKunOpera);
  // Cleared last, once kill has been used for the payment, because the next StartGame overwrites
  // it.
  mIsPanelRunning = false;
}
