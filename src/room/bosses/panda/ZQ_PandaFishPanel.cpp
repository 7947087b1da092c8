/*
 * Presents a prize as a product of two whole numbers, played as a chain of delayed calls.
 * `GetAward` picks the factors and `DisposeData` cuts both into steps; `PlayFlyEff` and `AddValue`
 * then alternate until the planned steps are used up. After that the product is merged, shown and
 * flown to the seat, and `ShowZhuanPan` pays. `unpaid_` is true from `GetAward` until the payment
 * or until the killer leaves, which keeps an award from being paid twice or lost when another one
 * cuts its show short.
 */
#include "room/bosses/panda/ZQ_PandaFishPanel.h"

#include <numeric>

#include "app/sound/PlaySound.h"
#include "app/util/GlobalMethod.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Random.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIRect.h"
#include "room/bonus/BonusEndings.h"
#include "room/bosses/PhaseEffects.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/shows/ClearOfShows.h"
#include "ui/widgets/UILabelNumberAni.h"

namespace {

using Panel = ZQ_PandaFishPanel;

constexpr float kPanelHeight = 180;
constexpr int kLeastMultiplier = 3;
constexpr int kGoldStep = 5;
constexpr int kBetStep = 1;
constexpr int kOneInSoManyIsDouble = 5;

// Seconds
constexpr double kBeforeShowing = 1.5;
constexpr double kBeforeFirstStep = 1.5;
constexpr double kBeforeValue = 2.8;
constexpr double kAfterValue = 1.5;
constexpr double kMerging = 3.5;
constexpr double kProductShown = 2.5;
constexpr float kCounting = 1;
constexpr float kMoving = 1.5f;
constexpr double kHiding = 0.75;

constexpr int kGrades = 10;
constexpr float kNeighbourSize = 0.42f;
constexpr float kNeighbourHeight = 155;

// Rounds up: 501 in parts of 500 gives (501 + 499) / 500 = 2. `part` must be positive.
int DividedUp(int total, int part) { return (total + part - 1) / part; }

// `RandomSplit` leaves out what is no multiple of the step; the last part takes it.
std::vector<int> SplitWhole(int total, int parts, int least, int most, int step) {
  std::vector<int> split = GlobalMethod::RandomSplit(total, parts, least, most, step);
  // If a split of 24 in steps of 5 adds up to 20, the last part gets the other 4. An empty split
  // has no last part, hence the check.
  if (!split.empty()) split.back() += total - std::reduce(split.begin(), split.end());
  return split;
}

// The template has a clip for each grade of what grows.
void Grow(GameObject& part, int steps, int planned) {
  // Whole division rounds down: 3 of 7 steps is grade 30 / 7 = 4, and the last step reaches grade
  // 10 exactly. `planned` must not be 0.
  part.Get<ClipPlayer>()->CrossFade(std::to_string(kGrades * steps / planned));
}

}  // namespace

void ZQ_PandaFishPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanelNew::Start();
  pos = ZQ_GlobalData::GetPanelPos(kPanelHeight);
  const Ref<GameObject> centre = center_lab->gameObject->Parent();
  m_aniPanelAni = gameObject->Get<ClipPlayer>();
  m_aniCenterLabAni = centre->Get<ClipPlayer>();
  m_tweenTweenPosLab = centre->Get<PositionTween>();
  // Read once, before any flight has moved the label. `Init` and `PlayMove` go back to this place.
  m_v3LabStartPos = centre->LocalPosition();
  m_objLeftEff = left_lab->gameObject->Find("Eff_baodian");
  m_objRightEff = right_lab->gameObject->Find("Eff_baodian");
  m_objLong = gameObject->Find("root/long");
  Hide();
}

void ZQ_PandaFishPanel::GetAward(int gold, int shotBet, int displayPos, int fishType) {
  REPLACEABLE(this, gold, shotBet, displayPos, fishType);
  // The order matters: first the old show is stopped so that its pending calls can't pay, then its
  // award is paid from the fields, and only then are the fields overwritten.
  ResetAndHide();
  if (unpaid_) ShowZhuanPan();
  unpaid_ = true;
  m_iShowBet = shotBet;
  m_iGold = gold;
  m_iDisplayPos = displayPos;
  m_iFishType = fishType;
  const std::vector<int> multipliers = MultipliersOf(gold);
  if (multipliers.empty()) return ShowZhuanPan();  // no product shows it
  // `Random::Range` leaves out its upper bound, so the size is a fitting limit for an index.
  const int bet = multipliers[Random::Range(0, static_cast<int>(multipliers.size()))];
  DisposeData(gold / bet, bet);
  Later(&Panel::ShowPanel, kBeforeShowing);
}

// Tries each multiplier from 3 to the limit and keeps those that divide the prize into a large
// enough gold number. A prize of 120 gives 3, 4 and 5 (40, 30 and 24); 6 would give 20, which is
// not above the smallest gold step. The result may be empty.
std::vector<int> ZQ_PandaFishPanel::MultipliersOf(int gold) const {
  std::vector<int> multipliers;
  for (int bet = kLeastMultiplier; bet <= m_iBetLimitMax; ++bet) {
    const int quotient = gold / bet;
    const bool fits = quotient > m_iMinAddGold + m_iStartGoldValue && quotient <= m_iGoldLimitMax;
    if (gold % bet == 0 && fits) multipliers.push_back(bet);
  }
  return multipliers;
}

// Plans how many steps each number takes and how large they are. For 600 x 4 the gold needs 2 to
// 30 steps and the multiplier, which starts at 1, needs 1 to 3 for its remaining 3. Together that
// is 3 to 10 steps, so `extra` is 0 to 7.
void ZQ_PandaFishPanel::DisposeData(int gold, int bet) {
  REPLACEABLE(this, gold, bet);
  const int moreGold = gold - m_iStartGoldValue;
  const int moreBet = bet - m_iStartBetValue;
  // The fewest steps are rounded up and the most rounded down, so that steps within the least and
  // greatest size can cover the amount.
  const int fewestGold = DividedUp(moreGold, m_iMaxAddGold), mostGold = moreGold / m_iMinAddGold;
  const int fewestBet = DividedUp(moreBet, m_iMaxAddBet), mostBet = moreBet / m_iMinAddBet;
  const int fewest = std::max(m_iAddTimesLimitMin, fewestGold + fewestBet);
  const int most = std::min(m_iAddTimesLimitMax, mostGold + mostBet);

  const int extra = fewest < most ? Random::Range(0, most - fewest + 1) : 0;
  // Shares the extra steps out without giving either number more than its most. With 4 extra for
  // 600 x 4 the multiplier can take only 2, so the gold takes 2 to 4; if it takes 3, the plan is 5
  // gold steps and 2 multiplier steps.
  const int extraGold = extra == 0 ? 0
                                   : Random::Range(std::max(0, extra - (mostBet - fewestBet)),
                                                   std::min(extra, mostGold - fewestGold) + 1);
  m_iTotalAddGoldTimes = fewestGold + extraGold;
  m_iTotalAddBetTimes = fewestBet + extra - extraGold;
  m_listGoldList = SplitWhole(moreGold, m_iTotalAddGoldTimes, m_iMinAddGold, m_iMaxAddGold, kGoldStep);
  m_listBetList = SplitWhole(moreBet, m_iTotalAddBetTimes, m_iMinAddBet, m_iMaxAddBet, kBetStep);
}

// The steps

void ZQ_PandaFishPanel::ShowPanel() {
  REPLACEABLE(this);
  // `Init` comes before `Show`, which writes the starting values to the labels.
  Init();
  TakePlace();
  Show();
  PlaySound("panda_fish_panel_show");
  Later(&Panel::PlayFlyEff, kBeforeFirstStep);
}

// The winner's show fills the screen; a neighbour's is small, at his seat, and in sight only while the player has none.
void ZQ_PandaFishPanel::TakePlace() {
  const bool own = ZQ_UIMediator::Instance()->IsOwnSeat(m_iDisplayPos);
  // One panel serves both kinds of show, so scene, size, place and `ClearOfShows` are set each
  // time, or they would stay as the last show left them.
  gameObject->Find("root/scene")->SetActive(own);
  gameObject->SetLocalScale(Vec3(own ? 1 : kNeighbourSize));
  gameObject->SetLocalPosition(own ? Vec3(0) : ZQ_GlobalData::GetPanelPos(kNeighbourHeight).at(m_iDisplayPos));
  gameObject->Get<ClearOfShows>()->SetEnabled(!own);
  if (!own) return;
  gameObject->Get<UIRect>()->SetAlpha(1);
  ShowBgMask();
}

void ZQ_PandaFishPanel::Init() {
  REPLACEABLE(this);
  m_iShowGoldValue = m_iStartGoldValue;
  m_iShowBetValue = m_iStartBetValue;
  m_iAddGoldTimes = m_iAddBetTimes = 0;
  m_tweenTweenPosLab->gameObject->SetLocalPosition(m_v3LabStartPos);
  ShowEffects({m_objLeftEff, m_objRightEff, m_objLong}, false);
}

void ZQ_PandaFishPanel::Show() {
  REPLACEABLE(this);
  BasePanelNew::Show();
  m_aniPanelAni->Replay("eff_UI_ZQ_PandaFishPanel_chuxian");
  left_lab->SetText(m_iShowGoldValue);
  right_lab->SetText(m_iShowBetValue);
}

// Draws the next step in proportion to what is left: with 5 gold and 2 multiplier steps it is both
// in one case of five, otherwise gold in five of seven. A number with no steps left is never
// drawn. At least one step must be left, which `AddValue` checks before it goes on.
int ZQ_PandaFishPanel::CheckAddGold() const {
  REPLACEABLE(this);
  const int gold = m_iTotalAddGoldTimes - m_iAddGoldTimes;
  const int bet = m_iTotalAddBetTimes - m_iAddBetTimes;
  if (gold >= 1 && bet >= 1 && Random::Range(0, kOneInSoManyIsDouble) == 0) return kBoth;
  return Random::Range(0, gold + bet) < gold ? kGold : kBet;
}

void ZQ_PandaFishPanel::Play(const char* step, const char* sound) const {
  m_aniPanelAni->Replay(std::string("eff_UI_ZQ_PandaFishPanel_") + step);
  PlaySound(std::string("panda_fish_panel_") + sound);
}

void ZQ_PandaFishPanel::PlayFlyEff() {
  REPLACEABLE(this);
  // Kept in a field because `AddValue` reads it when the effect has played. In both methods "not
  // `kBet`" stands for gold or both.
  m_iAddValueType = CheckAddGold();
  if (m_iAddValueType != kBet) ShowEffect(m_objLeftEff, false);
  if (m_iAddValueType != kGold) ShowEffect(m_objRightEff, false);
  if (m_iAddValueType == kGold) Play("shifang_bai", "left");
  if (m_iAddValueType == kBet) Play("shifang_hei", "right");
  if (m_iAddValueType == kBoth) Play("shifang_shuang", "double");
  if (ZQ_UIMediator::Instance()->IsOwnSeat(m_iDisplayPos)) RestartEffect(m_objLong);
  Later(&Panel::AddValue, kBeforeValue);
}

void ZQ_PandaFishPanel::AddValue() {
  REPLACEABLE(this);
  if (m_iAddValueType != kBet) AddGold();
  if (m_iAddValueType != kGold) AddBet();
  // A double step counts as two, as it uses one from each plan, so the sum ends exactly at the
  // planned number.
  const int steps = m_iAddGoldTimes + m_iAddBetTimes, planned = m_iTotalAddGoldTimes + m_iTotalAddBetTimes;
  Grow(*gameObject->Find("root"), steps, planned);
  Later(steps < planned ? &Panel::PlayFlyEff : &Panel::PlayFinallyEff, kAfterValue);
}

void ZQ_PandaFishPanel::AddGold() {
  // The parts add up to the factor less its start, so the last one leaves the exact factor on the
  // label.
  m_iShowGoldValue += m_listGoldList.at(m_iAddGoldTimes++);
  left_lab->SetText(m_iShowGoldValue);
  Grow(*left_lab->gameObject->Parent(), m_iAddGoldTimes, m_iTotalAddGoldTimes);
}

void ZQ_PandaFishPanel::AddBet() {
  m_iShowBetValue += m_listBetList.at(m_iAddBetTimes++);
  right_lab->SetText(m_iShowBetValue);
  Grow(*right_lab->gameObject->Parent(), m_iAddBetTimes, m_iTotalAddBetTimes);
}

// The product

void ZQ_PandaFishPanel::PlayFinallyEff() {
  REPLACEABLE(this);
  Play("shifang", "blank");
  Later(&Panel::ShowAward, kMerging);
}

void ZQ_PandaFishPanel::ShowAward() {
  REPLACEABLE(this);
  center_lab->SetText(m_iGold);
  Play("xiaoshi", "hide");
  Later(&Panel::PlayMove, kProductShown);
}

void ZQ_PandaFishPanel::PlayMove() {
  REPLACEABLE(this);
  // The label showed the prize in bets until now. It starts again at 0 and counts up to the money.
  center_lab->SetText("0");
  // Widened before multiplying, as the product may not fit an `int`.
  const int64_t gold = int64_t{m_iShowBet} * m_iGold * ZQ_GlobalData::CLIENT_BET;
  Common::UITool::UILabelNumberAni::Add(*center_lab, gold, kCounting);
  m_tweenTweenPosLab->from = m_v3LabStartPos;
  // The tween works in the panel's own space, so the seat's offset is divided by the panel's
  // scale: 84 at a scale of 0.42 becomes 200.
  m_tweenTweenPosLab->to = (pos.at(m_iDisplayPos) - gameObject->LocalPosition()) / gameObject->LocalScale();
  m_tweenTweenPosLab->duration = kMoving;
  m_tweenTweenPosLab->finished.Set({this, &Panel::MoveOver});
  m_tweenTweenPosLab->Replay();
  HideBgMask();
}

void ZQ_PandaFishPanel::MoveOver() {
  REPLACEABLE(this);
  PlayHide();
  Later(&Panel::ShowZhuanPan, kHiding);
}

void ZQ_PandaFishPanel::PlayHide() {
  REPLACEABLE(this);
  m_aniCenterLabAni->Replay("eff_ui_js_xs");
  HideAfter(kHiding);
}

void ZQ_PandaFishPanel::ShowZhuanPan() {
  REPLACEABLE(this);
  // Cleared with the payment, so that a later award or a leaving player finds nothing open.
  unpaid_ = false;
  bonus_endings::PayWithWheel(m_iGold, m_iShowBet, m_iDisplayPos, m_iFishType);
}

void ZQ_PandaFishPanel::ResetAndHide() {
  REPLACEABLE(this);
  // The tween's callback is no delayed call and has to be cleared on its own, or a flight that was
  // cut short could still lead to `MoveOver` and a second payment.
  m_tweenTweenPosLab->finished.Clear();
  m_tweenTweenPosLab->SetEnabled(false);
  CancelAllLater();
  HideBgMask();
  Hide();
}

// A player who leaves before the payment takes the award with him: the show stops and nothing is
// paid. Other seats, and awards already paid, are left alone.
void ZQ_PandaFishPanel::RemovePlayer(int seat) {
  REPLACEABLE(this, seat);
  if (seat != m_iDisplayPos || !unpaid_) return;
  unpaid_ = false;
  ResetAndHide();
}

void ZQ_PandaFishPanel::ShowBgMask() {
  REPLACEABLE(this);
  darkened_.Take(m_mask = MaskShare::OfSea());
}

void ZQ_PandaFishPanel::HideBgMask() {
  REPLACEABLE(this);
  // `ResetAndHide` comes here even when a neighbour's show took no share of the mask.
  darkened_.GiveBack();
}
