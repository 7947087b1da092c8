/*
 * Shows one row of the table of multiples. `Reset` gives it a fixed card and an unknown multiple,
 * `RandomBet` has a timer change the card and the count at a quick pace, and `SetBetResult` stops
 * the timer and puts in the real values.
 */
#include "room/bonus/ghostking/ZQ_GhostKing_RightBetItem.h"

#include "app/TimerManager.h"
#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "room/bonus/ghostking/ZQ_GhostKingPanel.h"

namespace {

constexpr int kFirstCardOfFirstRow = 2;
constexpr int kUsualLine = 10;
constexpr float kBeforeRolling = 0.1f;
constexpr float kPace = 0.08f;
constexpr int kMostSteps = 100;

}  // namespace

void ZQ_GhostKing_RightBetItem::Init(GameObject& obj, int row, int cards, const std::vector<int>& lines) {
  REPLACEABLE(this, obj, row, cards, lines);
  labNum = obj.Find<UILabel>("num");
  labBet = obj.Find<UILabel>("bet");
  sprCard = obj.Find<UISprite>("icon");
  goMask = obj.Find("guiw_jlbs_zz");
  index = row;
  maxCardNum = cards;
  lineData = lines;
}

void ZQ_GhostKing_RightBetItem::Reset() {
  REPLACEABLE(this);
  goMask->SetActive(false);
  labBet->SetText("???倍");
  ShowCard(index + kFirstCardOfFirstRow, kUsualLine);
}

void ZQ_GhostKing_RightBetItem::ShowMask() {
  REPLACEABLE(this);
  goMask->SetActive(true);
}

void ZQ_GhostKing_RightBetItem::RandomBet() {
  REPLACEABLE(this);
  TimerManager& timers = TimerManager::GetInstance();
  // An earlier roll must not run beside the new one.
  timers.CancelEvent(randomEventId);
  rolling_ = index + kFirstCardOfFirstRow;
  // Left alone, the roll ends after 100 steps, about 8 seconds.
  randomEventId =
      timers.AddEvent({this, &ZQ_GhostKing_RightBetItem::ShowNextCard}, kBeforeRolling, kPace, kMostSteps, false);
}

void ZQ_GhostKing_RightBetItem::ShowNextCard() {
  // `Range` leaves out its upper end, so the index stays valid; `lineData` must not be empty.
  ShowCard(rolling_, lineData.at(Random::Range(0, static_cast<int>(lineData.size()))));
  // After card `maxCardNum` - 1 the roll starts again at 0.
  rolling_ = (rolling_ + 1) % maxCardNum;
}

void ZQ_GhostKing_RightBetItem::ShowCard(int cardId, int cardNum) {
  labNum->SetText(fmt::format("x{}", cardNum));
  sprCard->SetSpriteName(ZQ_GhostKingPanel::PictureOf(cardId));
}

void ZQ_GhostKing_RightBetItem::SetBetResult(int cardId, int bet, int cardNum) {
  REPLACEABLE(this, cardId, bet, cardNum);
  // First, or the next step would overwrite the result.
  TimerManager::GetInstance().CancelEvent(randomEventId);
  labBet->SetText(fmt::format("{}倍", bet));
  ShowCard(cardId, cardNum);
}
