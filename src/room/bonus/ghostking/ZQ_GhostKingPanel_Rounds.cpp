/*
 * Plays one round as a chain of coroutines. HandleOneRound takes the dealt data, lays the cards
 * out by a random pattern and flips them; HandleFlipResult outlines the line and sends it through
 * HandleGrandSlam or HandleNormal to PlayTrail. There the winning cards fly while the light runs
 * down the multiples, and after both EndRound starts another round, offers one or ends the game.
 * The callbacks of the flights use curRoundIndex, so it must not be raised before the cards have
 * landed.
 */
#include "app/sound/PlaySound.h"
#include "app/sound/SoundManager.h"
#include "engine/core/Random.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "room/bonus/ghostking/GhostCardItem.h"
#include "room/bonus/ghostking/GhostCards.h"
#include "room/bonus/ghostking/ZQ_GhostKingPanel.h"
#include "room/bonus/ghostking/ZQ_GhostKing_LeftResultItem.h"
#include "room/bonus/ghostking/ZQ_GhostKing_RightBetItem.h"
#include "room/bosses/PhaseEffects.h"

namespace {

using Panel = ZQ_GhostKingPanel;
using Pattern = std::array<int, Panel::CARD_ITEM_COUNT>;

// Where the winning cards lie: 1 for each of them. The panel's template has an outline for each pattern.
const std::vector<Pattern> arrLineType8{{1, 1, 1, 1, 1, 1, 1, 1, 0, 0, 0, 0, 0, 0, 0, 0},
                                        {1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0},
                                        {1, 1, 1, 0, 1, 1, 1, 0, 1, 1, 0, 0, 0, 0, 0, 0}};
// Each pattern needs as many ones as its entry in `lineData` says, here ten: the flights follow
// the ones, but the frame's name and the light's timing follow `lineData`.
const std::vector<Pattern> arrLineType10{{1, 1, 1, 1, 1, 1, 1, 1, 0, 1, 1, 0, 0, 0, 0, 0},
                                         {0, 1, 1, 0, 1, 1, 1, 1, 1, 1, 1, 1, 0, 0, 0, 0},
                                         {1, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 1}};
const std::vector<Pattern> arrLineType12{{1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 0, 0, 0, 0},
                                         {0, 1, 1, 0, 1, 1, 1, 1, 1, 1, 1, 1, 0, 1, 1, 0},
                                         {1, 1, 1, 0, 1, 1, 1, 0, 1, 1, 1, 0, 1, 1, 1, 0}};
const std::vector<Pattern> arrLineType14{{1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 0, 0},
                                         {0, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 0}};
const std::vector<Pattern> kGrandSlam{{1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1}};

// By the index in `lineData`.
const std::vector<Pattern>* const kPatterns[] = {&kGrandSlam, &arrLineType14, &arrLineType12, &arrLineType10,
                                                 &arrLineType8};

// The mask over the effects of the result column: beside the first slot, and beside all others.
struct MaskPlace {
  Vec3 position;
  Vec3 scale;
};
constexpr MaskPlace kMaskOfFirstRound{{-45, -139, 0}, {522, 896, 0}};
constexpr MaskPlace kMaskOfOtherRounds{{-45, 23, 0}, {522, 572, 0}};

// The light on the multiples
constexpr float kRowHeight = 70;
constexpr float kSmall = 0.8f;
constexpr int kFullRuns = 4;

// Seconds
constexpr double kBetweenFlips = 0.05;
constexpr double kAfterFlips = 0.15;
constexpr double kBeforeSlamSound = 1.5;
constexpr double kSlamShown = 3.3;
constexpr double kBetweenLights = 0.1;
constexpr double kAfterLights = 0.2;
constexpr float kBetweenFlights = 0.2f;
constexpr float kFlight = 0.4f;
constexpr double kBeforeSelection = 0.01;
constexpr double kBeforeSelectionBursts = 0.25;
constexpr double kAfterSelection = 0.8;
constexpr float kBeforeTotal = 0.122f;
constexpr float kBeforeFrameOfTotal = 1.622f;

void PlaySlamSound() { PlaySound("1604_grandSlam"); }

// Must not return the winning card, as IsWinning knows the line by equality alone. If the first
// draw hits it, the second is from the half that it isn't in: 6 to 11 for winner 4, 0 to 5 for
// winner 9. The upper bound of a range is excluded.
int DrawOtherCard(int winning) {
  constexpr int kHalf = Panel::MAX_CARD_NUM / 2;
  const int card = Random::Range(0, Panel::MAX_CARD_NUM);
  if (card != winning) return card;
  return winning < kHalf ? Random::Range(kHalf, Panel::MAX_CARD_NUM) : Random::Range(0, kHalf);
}

}  // namespace

// A full reset also empties the slots, the total and the round index; a partial one, between
// rounds, keeps them and clears what the last round has shown.
void ZQ_GhostKingPanel::Reset(bool all) {
  REPLACEABLE(this, all);
  ShowEffects({m_goEffGrandSlam, m_lineFrame, m_goSelectedEffLight, m_goSelectedEffBomb, m_goTotalBetEffBomb,
               m_cardSelectedEffRoot, selected_, m_nextRoundTips},
              false);
  selected_->Get<ScaleTween>()->SetEnabled(false);
  for (const auto& card : m_lisCardItem) card->ResetCard();
  ShowEffects(m_lisCardSelectedEff, false);
  for (const auto& bet : m_lisRightBetItem) bet->Reset();

  const auto placeMask = [this](const MaskPlace& place) {
    m_transEffPanelMask->SetLocalPosition(place.position);
    m_transEffPanelMask->SetLocalScale(place.scale);
  };
  if (!all) {
    // The mask moves once, before the second round, and stays there until a full reset.
    if (curRoundIndex == 1) placeMask(kMaskOfOtherRounds);
    return;
  }
  placeMask(kMaskOfFirstRound);
  m_goLeftItemNode->SetLocalPosition(Vec3(0));
  m_goLeftItemNode->Get<PositionTween>()->SetEnabled(false);
  m_goTotalBetEffCircle->SetActive(false);
  curRoundIndex = totalBet = 0;
  m_labTotalBet->SetText("");
  for (const auto& slot : m_lisLeftResultItem) slot->Reset();
}

void ZQ_GhostKingPanel::ShowTotal() const { m_labTotalBet->SetText(totalBet); }

// The cards

void ZQ_GhostKingPanel::BeginRound() { StartRoutine(HandleOneRound()); }

Routine ZQ_GhostKingPanel::HandleOneRound() {
  // Has to hide the old frame before HandleFlipResult points m_lineFrame at another.
  Reset(curRoundIndex == 0);
  ParseCurRoundData();
  GetCardShowLineTypeData();
  for (const auto& bet : m_lisRightBetItem) bet->RandomBet();
  PlaySound("1604_flip");
  for (int card = 0; card < CARD_ITEM_COUNT; ++card) {
    m_lisCardItem[card]->FlipCard(arrShowCardId[card], IsWinning(card));
    co_await Wait::Seconds(kBetweenFlips);
  }
  co_await Wait::Seconds(kAfterFlips);
  HandleFlipResult();
}

void ZQ_GhostKingPanel::ParseCurRoundData() {
  REPLACEABLE(this);
  // A bought round takes precedence, because curRoundIndex is then past the end of m_levelDatas
  // and at() would throw.
  const bool isBought = m_extraBetPlayLevelData.finalBet != -1;
  m_curLevelData = isBought ? m_extraBetPlayLevelData : m_levelDatas.at(curRoundIndex);
  curRoundBet = m_curLevelData.finalBet;
  curRoundCardId = m_curLevelData.fishIconIndex;
  curRoundLineType = m_curLevelData.lineConnectIndex;
  // Counted as the round begins, though the label follows only when the light stops or the first
  // card is in its slot.
  totalBet += curRoundBet;
}

void ZQ_GhostKingPanel::GetCardShowLineTypeData() {
  REPLACEABLE(this);
  lineCardCount = ghost_cards::lineData.at(curRoundLineType);
  const std::vector<Pattern>& patterns = *kPatterns[curRoundLineType];
  // The lists differ in length, two patterns for fourteen cards and three for twelve. The index is
  // kept because it names the frame: pattern 2 of twelve cards has ghostFrame12_2.
  lineTypeIndex = Random::Range(0, static_cast<int>(patterns.size()));
  const Pattern& pattern = patterns[lineTypeIndex];
  for (int card = 0; card < CARD_ITEM_COUNT; ++card) {
    arrShowCardId[card] = pattern[card] ? curRoundCardId : DrawOtherCard(curRoundCardId);
  }
}

void ZQ_GhostKingPanel::HandleFlipResult() {
  REPLACEABLE(this);
  m_lineFrame = gameObject->Find(fmt::format("root/lineFrame/ghostFrame{0}_{1}", lineCardCount, lineTypeIndex));
  ShowEffect(m_lineFrame, true);
  for (int bet = 0; bet < BET_ITEM_COUNT; ++bet) {
    m_lisRightBetItem[bet]->SetBetResult(curRoundCardId, m_curLevelData.betGroup[bet], lineCardCount);
  }
  StartRoutine(lineCardCount == CARD_ITEM_COUNT ? HandleGrandSlam() : HandleNormal());
}

Routine ZQ_GhostKingPanel::HandleGrandSlam() {
  ShowEffects(m_lisCardSelectedEff, true);
  m_cardSelectedEffRoot->Get<ClipPlayer>()->SetEnabled(true);
  m_sprGrandSlamCard->SetSpriteName(PictureOf(curRoundCardId));
  ShowEffects({m_cardSelectedEffRoot, m_goEffGrandSlam}, true);
  Later(&PlaySlamSound, kBeforeSlamSound);
  co_await Wait::Seconds(kSlamShown);
  m_goEffGrandSlam->SetActive(false);
  StartRoutine(PlayTrail());
}

Routine ZQ_GhostKingPanel::HandleNormal() {
  // An earlier grand slam may have left the clip enabled; here the cards are lit one after another
  // instead.
  m_cardSelectedEffRoot->Get<ClipPlayer>()->SetEnabled(false);
  m_cardSelectedEffRoot->SetActive(true);
  PlaySound("1604_line");
  for (int card = 0; card < CARD_ITEM_COUNT; ++card) {
    if (!IsWinning(card)) continue;
    m_lisCardItem[card]->DrawLine();
    m_lisCardSelectedEff[card]->SetActive(true);
    co_await Wait::Seconds(kBetweenLights);
  }
  co_await Wait::Seconds(kAfterLights);
  StartRoutine(PlayTrail());
}

// The flights

Routine ZQ_GhostKingPanel::PlayTrail() {
  LaunchCards();
  // Awaited, so that the pause begins after the light's run. The flights go on meanwhile and are
  // waited for separately.
  co_await StartSelectBet();
  co_await Wait::Seconds(kAfterSelection);
  co_await Wait::Until({this, &Panel::HaveCardsLanded});
  EndRound();
}

void ZQ_GhostKingPanel::LaunchCards() {
  const auto takeOff = [this](int card, int) { m_lisCardSelectedEff[card]->SetActive(false); };
  mICardFlyAniNum = 0;
  for (int card = 0; card < CARD_ITEM_COUNT; ++card) {
    if (!IsWinning(card)) continue;
    // Numbers the flights from 0 and counts them at the same time. With eight cards the last one
    // takes off after 7 * 0.2 = 1.4 s and, flying for 0.4 s, arrives at 1.8 s.
    const int place = mICardFlyAniNum++;
    m_lisCardItem[card]->PlayTrailEff(card, place, m_lisLeftResultItem[curRoundIndex]->go, place * kBetweenFlights,
                                      kFlight, {this, takeOff}, {this, &Panel::LandCard});
  }
}

void ZQ_GhostKingPanel::LandCard(int card, int place) {
  ZQ_GhostKing_LeftResultItem& slot = *m_lisLeftResultItem[curRoundIndex];
  m_aniShake->Replay(m_aniShake->DefaultClipName());
  // The flights are equally long and start in order of place, so place + 1 is the number of cards
  // that have arrived. The first one opens the slot instead.
  if (place > 0) return slot.RefreshCardShowUI(place + 1);
  slot.ShowCardNode();
  slot.FirstShowCard(curRoundCardId, lineCardCount, curRoundBet);
}

// A negative t takes cards off the count that LaunchCards has built up; LandCard leaves it alone.
// PlayTrail goes on once it is below one.
void ZQ_GhostKingPanel::UpdateCardFlyAniNum(int t) {
  REPLACEABLE(this, t);
  mICardFlyAniNum += t;
}

// The game's own rounds, those that are bought, and the end
void ZQ_GhostKingPanel::EndRound() {
  // Now the number of rounds played, and the index of the next slot. In a game of three rounds, 1
  // and 2 lead to the next round, while 3 stores the total that EndGame subtracts.
  ++curRoundIndex;
  // Otherwise the first round of the next game would be taken for a bought one.
  ClearExtraBetPlayLevelData();
  if (curRoundIndex == m_curGameRoundTimes) m_iTotalBetBeforeBet = totalBet;
  if (curRoundIndex < m_curGameRoundTimes) return Later(&Panel::BeginRound, Round_Gap_Time);
  // MAX_ROUND equals the number of slots, so a round on offer has one to go to. The total must
  // cover the price, which ContinueGame takes out of it.
  const bool canGoOn = curRoundIndex < MAX_ROUND && mIsCanActiveExtraBet && totalBet >= mCurPlayExtraRoundNeedBet;
  canGoOn ? OfferRound() : GameOver();
}

// The multiples

std::array<float, 2> ZQ_GhostKingPanel::CalculateBetSelectTimes(int selectedIndex) const {
  REPLACEABLE(this, selectedIndex);
  // Four full runs, then on to the chosen row. Row 2 takes 4 * 5 + 2 + 1 = 23 steps; the last has
  // index 22, and 22 % 5 is 2.
  const int steps = kFullRuns * BET_ITEM_COUNT + selectedIndex + 1;
  // The flights' time plus 0.3 s, so the light stops shortly after the last card arrives. Eight
  // cards give 1.4 + 0.4 + 0.5 - 0.2 = 2.1 s, about 0.09 s for each of 23 steps.
  const float seconds = (lineCardCount - 1) * kBetweenFlights + kFlight + BaoDianDelay - 0.2f;
  return {static_cast<float>(steps), seconds / steps};
}

Routine ZQ_GhostKingPanel::StartSelectBet() {
  m_labSelectedNum->SetText(fmt::format("x{}", lineCardCount));
  m_sprSelectedCard->SetSpriteName(PictureOf(curRoundCardId));
  selected_->SetLocalPosition(Vec3(0));
  selected_->SetLocalScale(Vec3(kSmall));
  selected_->SetActive(true);
  const auto& bets = m_curLevelData.betGroup;
  const auto found = std::ranges::find(bets, m_curLevelData.finalBet);
  // A multiple that isn't among the five puts the light on the first row.
  const int selected = found == bets.end() ? 0 : found - bets.begin();
  const auto [steps, pace] = CalculateBetSelectTimes(selected);

  co_await Wait::Seconds(kBeforeSelection);
  SoundManager::GetInstance().PlayLoopEffectMusic("1604_rightChoose");
  for (int step = 0; step < steps; ++step) {
    const int row = step % BET_ITEM_COUNT;
    selected_->SetLocalPosition({0, -kRowHeight * (row + 1), 0});
    m_labSelectedBet->SetText(fmt::format("{}倍", bets[row]));
    co_await Wait::Seconds(pace);
  }
  for (int row = 0; row < BET_ITEM_COUNT; ++row) {
    if (row != selected) m_lisRightBetItem[row]->ShowMask();
  }
  m_goSelectedEffLight->SetActive(true);
  selected_->Get<ScaleTween>()->Replay();
  StopSound("1604_rightChoose");
  if (curRoundIndex > 0) ShowTotal();
  co_await Wait::Seconds(kBeforeSelectionBursts);
  m_goSelectedEffBomb->SetActive(true);
}

// The first round reveals the total only now, and frames it for the rest of the game.
void ZQ_GhostKingPanel::FirstBetShowUpEff() {
  REPLACEABLE(this);
  After(kBeforeTotal, &Panel::ShowBurstOfTotal);
  // The index is tested now and not when the frame appears, as EndRound may have raised it by
  // then.
  if (curRoundIndex == 0) After(kBeforeFrameOfTotal, &Panel::ShowFrameOfTotal);
}

void ZQ_GhostKingPanel::ShowBurstOfTotal() {
  ShowTotal();
  m_goTotalBetEffBomb->SetActive(true);
}

// Comes 1.5 s after the burst, since both delays start together. A partial Reset leaves it on.
void ZQ_GhostKingPanel::ShowFrameOfTotal() { m_goTotalBetEffCircle->SetActive(true); }
