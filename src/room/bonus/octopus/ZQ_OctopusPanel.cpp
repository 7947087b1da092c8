/*
 * Runs the octopus bonus game of the own seat, from the queued notice to the payment.
 * CheckShowPanel takes a notice, ShowPanel resets the board, and DelayStart turns the results into
 * a queue of stops with the special one last. For each stop the light runs round the ring until
 * Land; an ordinary hit flies to its score item and fetches the next stop, while the special one
 * plays its own routine and ends in ShowBetAward. HidePanel then closes and pays. The total on the
 * board is only for show: what is paid comes from the notice.
 */
#include "room/bonus/octopus/ZQ_OctopusPanel.h"

#include <algorithm>
#include <numeric>

#include "app/sound/PlaySound.h"
#include "engine/core/Random.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIWindow.h"
#include "models/room/Me.h"
#include "room/bonus/BonusEndings.h"
#include "room/bosses/PhaseEffects.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"
#include "script/LuaManager.h"
#include "ui/framework/WidgetManager.h"

namespace {

using Panel = ZQ_OctopusPanel;

// The ring holds the same multiples twice, so an index plus kHalfRing is the twin lamp.
constexpr int kHalfRing = Panel::kItems / 2;
constexpr int kRunLength = 4;
constexpr const char* kClosingClip = "eff_ZQRPG_UIOctopusPanel_xs_1";

// The light
constexpr int kFirstSteps = 5;
// A minimum: the fast part goes on until the light is kLastSteps before its goal.
constexpr int kFastSteps = 19;
constexpr int kLastSteps = 4;
constexpr double kFirstPace = 0.2;
constexpr double kFastPace = 0.1;
constexpr double kLastPace = 0.3;

// Seconds
constexpr double kOpening = 2.5;
constexpr double kBeforeFlight = 1;
constexpr double kBeforeTotalGrows = 1.6;
constexpr double kTotalGlows = 0.8;
constexpr double kBeforeNextStop = 0.5;
constexpr double kBetweenSlamFlies = 0.15;
constexpr double kAfterSlamFlies = 1.25;
constexpr double kBeforeSlamCounts = 0.4;
constexpr double kSlamShown = 2;
constexpr double kBeforeRun = 1.5;
constexpr double kBetweenRunHits = 0.7;
constexpr double kAfterRun = 3;
constexpr double kRunShown = 1.5;
constexpr double kBeforeBomb = 0.5;
constexpr double kBombFalls = 0.35;
constexpr double kAfterBomb = 1;
// Shorter than kClosing, so the payment is due before the panel hides.
constexpr double kBeforePaying = 0.6;
constexpr double kClosing = 0.7;

void PlayOctopusSound(const char* name) { PlaySound(std::string("sound_ui_octopus_") + name); }

// Copies every slot of the notice's fixed array. Values that are not in betsCount drop out later,
// in DelayStart.
template <class Number, size_t kSize>
std::vector<int> ListOf(const std::array<Number, kSize>& values) {
  return {values.begin(), values.end()};
}

}  // namespace

// The order counts: BuildItems searches below effects that FindEffects has found, and ResetEffect
// walks the lists that BuildItems fills.
void ZQ_OctopusPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanelNew::Start();
  FindEffects();
  BuildItems();
  ResetEffect();
  Hide();
}

void ZQ_OctopusPanel::FindEffects() {
  GameObject& board = *gameObject->Find("root/Mb");
  GameObject& total = *board.Find("ResultPart/ScorePart/score_bg_txt");
  totalBetTxt = total.Find<UILabel>("txtScore/txtScore1");
  scoreLabelScaleAnim = total.Get<ClipPlayer>();
  effect_scoreGold = total.Find("eff_baodian_1");
  winPart = board.Find("ResultPart/WinPart");
  GameObject& slam = *board.Find("MarqueePart/eff_tx");
  effect_damanguanshanguang = slam.Find("eff_da_maguang_shanguang");
  effect_damanguanbk = slam.Find("eff_da_maguang_bk");
  effect_flyGlow = slam.Find("eff_tx_da_fiy_glow");
  effect_bomb = gameObject->Find<ClipPlayer>("root/eff_zhadan (1)");
  effect_bombParticle = effect_bomb->gameObject->Find("lizi");
}

void ZQ_OctopusPanel::BuildItems() {
  GameObject& board = *gameObject->Find("root/Mb");
  // The score items come first, since the lamps below share them.
  for (size_t i = 0; i < betsCount.size(); ++i) {
    GameObject& item = *board.Find(fmt::format("ResultPart/ScorePart/Grid/ScoreItem{}", i + 1));
    scoreItemList.push_back(std::make_shared<ScoreItem>(item, betsCount[i]));
  }
  for (int index = 0; index < kItems; ++index) {
    const int place = index % kHalfRing;
    // The question mark takes a place but no score item, so the places after it move down by one.
    // Were it at place 3, place 2 would get item 2 and place 4 item 3.
    const std::shared_ptr<ScoreItem> score =
        place == specialEventIndex ? nullptr : scoreItemList.at(place - (place > specialEventIndex ? 1 : 0));
    GameObject& item = *board.Find(fmt::format("MarqueePart/MarqueeItem{}", index + 1));
    marqueeItemList.push_back(std::make_shared<MarqueeItem>(item, score));

    effect_dmgGlows.push_back(effect_flyGlow->Find(fmt::format("imgSelect/eff_{}", index + 1)));
    tweenList.push_back(effect_damanguanshanguang->Find<PositionTween>(fmt::format("ItemInfo{}", index + 1)));
    // Set once for good, unlike the callbacks of the lamps' own flights, which each reset clears.
    tweenList.back()->finished.Set({this, [this, index] { LandSlamFly(index); }});
  }
}

// Only stores the notice, and only for the own seat; CheckShowPanel starts the game.
void ZQ_OctopusPanel::AddNotice(std::shared_ptr<SpecialFishInfo> notice) {
  REPLACEABLE(this, notice);
  if (!notice || notice->notice.cPos != room::OwnSeat()) return;
  m_lisNotice.push_back(notice);
}

// True means that a game is running or has just begun, false that none waits.
bool ZQ_OctopusPanel::CheckShowPanel() {
  REPLACEABLE(this);
  if (isRunning) return true;
  if (m_lisNotice.empty()) return false;
  // Holds the notice after the erase, so the reference to it below stays valid.
  const std::shared_ptr<SpecialFishInfo> next = m_lisNotice.front();
  m_lisNotice.erase(m_lisNotice.begin());
  const KillSpecialFishDetailhNoticeDef& kill = next->notice;
  ShowPanel(kill.iTotalBet, kill.iShotBet, next->fishType, ListOf(kill.iFishValues1), ListOf(kill.iFishValues2),
            kill.iMainID);
  return true;
}

// The parameter totalBet is the prize. It hides the member of the same name, the sum of the
// multiples on the board, which ResetEffect sets to 0.
void ZQ_OctopusPanel::ShowPanel(int totalBet, int shotBet, int fishType, const std::vector<int>& result1,
                                const std::vector<int>& result2, int mainId) {
  REPLACEABLE(this, totalBet, shotBet, fishType, result1, result2, mainId);
  isRunning = true;
  ResetEffect();
  for (const auto& item : marqueeItemList) item->ResetState();
  UIGivesWay::CloseAll();
  Show();
  PlayOctopusSound("appear");
  m_iTotalBet = totalBet;
  m_iShotBet = shotBet;
  m_iFishType = fishType;
  m_iMainId = mainId;
  resultArray1 = result1;
  resultArray2 = result2;
  Reschedule(&Panel::DelayStart, kOpening);
}

void ZQ_OctopusPanel::ResetEffect() {
  ShowEffects({effect_damanguanshanguang, effect_damanguanbk, effect_scoreGold, effect_bombParticle, winPart}, false);
  ShowEffects(effect_dmgGlows, false);
  for (const auto& fly : tweenList) fly->SetVisible(false);
  for (const auto& item : scoreItemList) item->ResetState();
  for (const int index : {specialEventIndex, specialEventIndex + kHalfRing}) {
    marqueeItemList.at(index)->ShowSign("imgQuestionMark");
  }
  // Also ends a light routine that is still in its slow part.
  drawEnd = true;
  drawWinning = false;
  eventQueue.clear();
  totalBet = 0;
  totalBetTxt->SetText(totalBet);
}

void ZQ_OctopusPanel::DelayStart() {
  REPLACEABLE(this);
  for (const int multiple : betsCount) {
    // Hits are grouped in the order of betsCount, not of the results: two hits on its first
    // multiple and one on its third give three stops in that order.
    const auto hits = std::ranges::count(resultArray1, multiple);
    eventQueue.insert(eventQueue.end(), hits, {multiple, OctopusAwardType::Normal, {}});
  }
  // Without a second result the award counts as 0. This stop goes in last, so the game ends on a
  // question mark.
  eventQueue.push_back(SpecialStop(resultArray2.empty() ? 0 : resultArray2[0]));
  ParseEventQueue();
}

// What is neither a slam nor the sum of four neighbours ends the game with the bomb.
ZQ_OctopusPanel::Stop ZQ_OctopusPanel::SpecialStop(int award) const {
  if (award == allGetBet) return {award, OctopusAwardType::BigBrand, {}};
  if (award == halfGetBet) return {award, OctopusAwardType::HalfBrand, {}};
  // Tries each four neighbours from the left, and the first run with the right sum wins. With
  // seven multiples, first would go from 0 to 3.
  for (int first = 0; first + kRunLength <= std::ssize(betsCount); ++first) {
    const auto run = betsCount.begin() + first;
    if (std::reduce(run, run + kRunLength) != award) continue;
    return {award, OctopusAwardType::SmallBrand, {first, first + 1, first + 2, first + 3}};
  }
  return {0, OctopusAwardType::Over, {}};
}

void ZQ_OctopusPanel::ParseEventQueue() {
  REPLACEABLE(this);
  // The hits of a run of four also come here through CountHit, when the special stop has already
  // emptied the queue.
  if (eventQueue.empty()) return;
  const Stop next = eventQueue.front();
  eventQueue.pop_front();
  currentAwardType = next.type;
  currentSmallScoreIndex = next.scoreIndices;
  // Means something for a normal stop only; a special award need not be in betsCount.
  const int score = std::ranges::find(betsCount, next.multiple) - betsCount.begin();
  const int index = next.type == OctopusAwardType::Normal ? RingIndexOf(score) : specialEventIndex;
  // The random half changes where the light stops, not what the stop brings.
  GetGold(100, index + kHalfRing * Random::Range(0, 2));
}

// Starts a run of the light; the gold is not looked at.
void ZQ_OctopusPanel::GetGold(int gold, int index) {
  REPLACEABLE(this, gold, index);
  drawEnd = drawWinning = false;
  // Darkens the lamps of the last stop. haloIndex stays, so the light goes on from where it stood.
  for (const auto& item : marqueeItemList) item->ResetState();
  currentAwardIndex = index;
  StartRoutine(StartDrawAni());
}

// Five slow steps, at least 19 fast ones, then slow ones until Land sets drawEnd.
Routine ZQ_OctopusPanel::StartDrawAni() {
  for (int step = 0; step < kFirstSteps; ++step) {
    RotateItem();
    co_await Wait::Seconds(kFirstPace);
  }
  // Adding kItems keeps the value from going negative. For goal 2 it is kItems - 2, and the four
  // slow steps go to kItems - 1, 0, 1 and 2.
  const int slowsDownAt = (currentAwardIndex + kItems - kLastSteps) % kItems;
  for (int step = 0; step < kFastSteps || haloIndex != slowsDownAt; ++step) {
    RotateItem();
    co_await Wait::Seconds(kFastPace);
  }
  // Only from here on may the light land; before, it can pass its goal without stopping.
  drawWinning = true;
  while (!drawEnd) {
    RotateItem();
    co_await Wait::Seconds(kLastPace);
  }
}

void ZQ_OctopusPanel::RotateItem() {
  haloIndex = (haloIndex + 1) % kItems;
  SetHaloSelectBorder(haloIndex);
}

void ZQ_OctopusPanel::SetHaloSelectBorder(int index) {
  marqueeItemList.at(index)->LightUp();
  // The lamp before the first is the last of the ring.
  marqueeItemList.at((index + kItems - 1) % kItems)->FadeOut();
  PlayOctopusSound("rotate");
  if (drawWinning && index == currentAwardIndex) Land();
}

void ZQ_OctopusPanel::Land() {
  drawEnd = true;
  PlayOctopusSound("rotatestop");
  // A lamp with a score item is an ordinary hit. The question marks have none and go by the type
  // of the award.
  if (Stopped().scoreItem) return AwardFlyToSocre(currentAwardIndex);
  if (currentAwardType == OctopusAwardType::BigBrand) StartRoutine(AwardBigBrand());
  if (currentAwardType == OctopusAwardType::HalfBrand) StartRoutine(AwardHalfBrand());
  if (currentAwardType == OctopusAwardType::SmallBrand) StartRoutine(AwardSmallBrand());
  if (currentAwardType == OctopusAwardType::Over) StartRoutine(AwardOver());
}

// Serves an ordinary stop and each hit of a run of four. The flight and the growth of the total
// have separate timers, at 1 and 1.6 seconds.
void ZQ_OctopusPanel::AwardFlyToSocre(int index) {
  const MarqueeItem& item = *marqueeItemList.at(index);
  RestartEffect(item.effBKObj);
  PlayOctopusSound("iconeff");
  if (item.scoreItem) Later({this, [this, index] { FlyToScore(index); }}, kBeforeFlight);
  const auto grow = [this, multiple = item.currentBets] {
    AddToTotal(multiple);
    PlayOctopusSound("goldeff");
  };
  Later({this, grow}, kBeforeTotalGrows);
}

void ZQ_OctopusPanel::FlyToScore(int index) {
  PositionTween& flight = *marqueeItemList.at(index)->tween;
  PlayOctopusSound("fly");
  // After the first stop, the queue moves on only through this callback, so it has to be set anew
  // for each flight: GetGold clears it with the lamps.
  flight.finished.Set({this, [this, index] { CountHit(index); }});
  flight.Replay();
}

void ZQ_OctopusPanel::CountHit(int index) {
  const MarqueeItem& item = *marqueeItemList.at(index);
  item.tween->SetFactor(0);
  item.scoreItem->ShowSelect();
  Later(&Panel::ParseEventQueue, kBeforeNextStop);
}

void ZQ_OctopusPanel::AddToTotal(int multiple) {
  totalBet += multiple;
  totalBetTxt->SetText(totalBet);
  scoreLabelScaleAnim->Replay(scoreLabelScaleAnim->DefaultClipName());
  RestartEffect(effect_scoreGold);
  // Rescheduled, because a slam adds multiples faster than the 0.8 seconds that the glow lasts.
  Reschedule(&Panel::HideScoreGold, kTotalGlows);
}

void ZQ_OctopusPanel::HideScoreGold() { ShowEffect(effect_scoreGold, false); }

void ZQ_OctopusPanel::RevealStar() {
  PlayOctopusSound("speevent");
  Stopped().ShowSign("imgStar");
}

// One after the other along the ring, from the question mark on. They lie below the slam's flash, and wait for it.
void ZQ_OctopusPanel::LaunchSlamFlies(int count) {
  for (int turn = 0; turn < count; ++turn) {
    // Wraps round the end of the ring, as the light may have stopped in its second half.
    PositionTween& fly = *tweenList.at((currentAwardIndex + turn) % kItems);
    fly.from = Stopped().marqueeObj->LocalPosition();
    // Spreads the starts: the fifth fly, turn 4, leaves after 0.6 seconds.
    fly.delay = turn * kBetweenSlamFlies;
    fly.SetVisible(true);
    fly.Replay();
  }
}

void ZQ_OctopusPanel::LandSlamFly(int index) {
  PlayOctopusSound("fly");
  tweenList.at(index)->SetVisible(false);
  ShowEffect(effect_flyGlow, true);
  RestartEffect(effect_dmgGlows.at(index));
  const int multiple = marqueeItemList.at(index)->currentBets;
  // The question marks are hit as well, but have the multiple 0 and leave the total alone.
  if (multiple > 0) Later({this, [this, multiple] { AddToTotal(multiple); }}, kBeforeSlamCounts);
}

// The flies cover the whole ring, so each multiple counts once for each of its two lamps. The
// first wait lasts until the last fly has left, and 1.25 seconds more.
Routine ZQ_OctopusPanel::AwardBigBrand() {
  RevealStar();
  ShowEffect(effect_damanguanshanguang, true);
  LaunchSlamFlies(kItems);
  co_await Wait::Seconds((kItems - 1) * kBetweenSlamFlies + kAfterSlamFlies);
  ShowEffect(effect_damanguanbk, true);
  PlayOctopusSound("iconeff");
  co_await Wait::Seconds(m_fDelayTimeBeforeBigEffect + 1);
  ShowWin("eff_WinPart_mg");
  co_await Wait::Seconds(kSlamShown);
  ShowBetAward();
}

// Half a ring from the question mark on meets each multiple once. The flash, which holds the
// flies, is shown after the first wait here, not before it as in the full slam.
Routine ZQ_OctopusPanel::AwardHalfBrand() {
  RevealStar();
  LaunchSlamFlies(kHalfRing);
  co_await Wait::Seconds((kHalfRing - 1) * kBetweenSlamFlies + kAfterSlamFlies);
  ShowEffect(effect_damanguanshanguang, true);
  PlayOctopusSound("iconeff");
  co_await Wait::Seconds(m_fDelayTimeBeforeBigEffect + 1);
  ShowWin("eff_WinPart_mg");
  co_await Wait::Seconds(kSlamShown);
  ShowBetAward();
}

// Of each multiple, the lamp that the light would reach next.
std::vector<int> ZQ_OctopusPanel::RunOfFour(const std::vector<int>& scoreIndices, int stoppedAt) const {
  std::vector<int> ring;
  for (const int score : scoreIndices) {
    // From the first question mark, the lamp of a smaller index lies behind the light, so its twin
    // in the second half is taken.
    const bool liesBehind = stoppedAt == specialEventIndex && score < specialEventIndex;
    ring.push_back(RingIndexOf(score) + (liesBehind ? kHalfRing : 0));
  }
  // Puts the hits in the order of the ring and makes run.back() the last of them, which the caller
  // relies on.
  std::ranges::sort(ring);
  return ring;
}

Routine ZQ_OctopusPanel::AwardSmallBrand() {
  RevealStar();
  RestartEffect(Stopped().effBKObj);
  PlayOctopusSound("iconeff");
  co_await Wait::Seconds(kBeforeRun);
  const std::vector<int> run = RunOfFour(currentSmallScoreIndex, currentAwardIndex);
  for (const int index : run) {
    AwardFlyToSocre(index);
    // The hits overlap, as one starts every 0.7 seconds and its total grows after 1.6. After the
    // last, 3 seconds leave room for that growth and for the glow, which ends at 2.4.
    co_await Wait::Seconds(index == run.back() ? kAfterRun : kBetweenRunHits);
  }
  ShowWin("eff_WinPart_smg");
  co_await Wait::Seconds(kRunShown);
  ShowBetAward();
}

// The bomb ends the run of stops, not the prize: the total of the notice is shown and paid here
// too.
Routine ZQ_OctopusPanel::AwardOver() {
  Stopped().ShowSign("imgBomb");
  co_await Wait::Seconds(kBeforeBomb);
  effect_bomb->Replay(effect_bomb->DefaultClipName());
  co_await Wait::Seconds(kBombFalls);
  PlayOctopusSound("bomb");
  RestartEffect(effect_bombParticle);
  co_await Wait::Seconds(kAfterBomb);
  ShowBetAward();
}

void ZQ_OctopusPanel::ShowWin(const char* clip) {
  winPart->SetActive(true);
  winPart->Get<ClipPlayer>()->Replay(clip);
  PlayOctopusSound("speres");
}

// A display that fails costs the picture, but not the prize.
void ZQ_OctopusPanel::ShowBetAward() {
  REPLACEABLE(this);
  // Loaded once and kept. A failed load leaves it empty, so the next game tries again.
  if (!betAward_) betAward_ = WidgetManager::GetInstance().LoadLuaPanel("ZQ_FishBetAwardPanel");
  const bool shown = betAward_ && Guarded("ShowBetAward", [this] {
                       // The Lua side calls this when its display has ended, and that closes the
                       // panel. If the display fails, HidePanel is called directly below.
                       const Action hide{this, &Panel::HidePanel};
                       const LuaFunction ended =
                           LuaManager::GetInstance().LuaEnv()->NewFunction([hide](const Value::List&) {
                             hide();
                             return Value();
                           });
                       // The Lua functions are fetched by name, so the table goes in as their
                       // first argument, the self of a method.
                       betAward_.GetFunction("Show")(betAward_);
                       betAward_.GetFunction("ShowBetAward")(betAward_, m_iTotalBet, ended);
                     });
  if (!shown) HidePanel();
}

// The next game may begin before this one has paid.
void ZQ_OctopusPanel::HidePanel() {
  REPLACEABLE(this);
  // Lets one call through for each game, so a failed display whose callback still arrives does not
  // pay twice.
  if (!std::exchange(isRunning, false)) return;
  gameObject->Get<ClipPlayer>()->Replay(kClosingClip);
  HideAfter(kClosing);
  // Captures the values, not the members: isRunning is false already, and a new ShowPanel could
  // overwrite them within the 0.6 seconds.
  const auto pay = [this, total = m_iTotalBet, bet = m_iShotBet, type = m_iFishType, mainId = m_iMainId] {
    Pay(total, bet, type, mainId);
  };
  Later({this, pay}, kBeforePaying);
}

void ZQ_OctopusPanel::Pay(int total, int bet, int fishType, int mainId) {
  bonus_endings::PayAndBroadcast(total, bet, fishType, mainId);
  bonus_endings::TellNews(total, bet, fishType);
}
