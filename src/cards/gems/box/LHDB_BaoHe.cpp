/*
 * Runs the prize show as a chain of one-shot timers: ShowBaoHe stores the prizes, and each step
 * called from OnTimer sets the timer for the next. The chain pauses at StartChoice until a press
 * or the countdown in Update calls OnBtnCard, which moves the award under the picked card and sets
 * the last timer. RevealTheOthers then opens the way for OnBtnContinue, which hands the prize to
 * the game view. The prize arrays and m_listBtnCard are indexed by the same slot, so a prize
 * changes place in both arrays at once.
 */
#include "cards/gems/box/LHDB_BaoHe.h"

#include "cards/gems/LHDB_Define.h"
#include "cards/gems/LHDB_Sound.h"
#include "cards/gems/box/LHDB_BaoHeCard.h"
#include "cards/gems/view/LHDB_GameView.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"

namespace {

using lhdb::kBoxCards;

constexpr Vec3 kAside{800, 0, 0};
constexpr int kShuffles = 20;

// Seconds
constexpr float kStepAside = 0.5f;
constexpr float kUntilCardsAppear = 1.5f;
constexpr float kUntilDeal = 3;
constexpr float kBetweenCards = 0.5f;
// Counted from the start of the deal. With five cards the last opens after 4 * 0.5 = 2 seconds,
// which leaves 1.5 seconds to read it.
constexpr float kCardsShown = 3.5f;
constexpr float kShuffling = 2;
// A whole number, since Update takes one off per second and writes the rest on the clock.
constexpr int kToChoose = 15;
constexpr float kUntilReveal = 1.5f;
constexpr int kToContinue = 5;

int AnySlot() { return Random::Range(0, kBoxCards); }

}  // namespace

void LHDB_BaoHe::Start() {
  // ShowBaoHe calls this too, so a second run must not add another timer or list the cards twice.
  if (m_gcTimer) return;
  m_bg03Animation = bg_03->Get<ClipPlayer>();
  m_gcTimer = gameObject->Add<GCTimer>();
  m_gcTimer->AddListen(*this);
  m_btnContine->onClick.Set({this, &LHDB_BaoHe::OnBtnContinue});
  // The click handlers take no argument, so each card gets a method of its own that knows its
  // slot: card 1 gets kPicks[0], which picks slot 0.
  constexpr std::array kPicks{&LHDB_BaoHe::OnBtnCard1, &LHDB_BaoHe::OnBtnCard2, &LHDB_BaoHe::OnBtnCard3,
                              &LHDB_BaoHe::OnBtnCard4, &LHDB_BaoHe::OnBtnCard5};
  for (int number = 1; number <= kBoxCards; ++number) {
    const Ref<LHDB_BaoHeCard> card = gameObject->Find<LHDB_BaoHeCard>(fmt::format("bg_03/bg_04/baohe_card{}", number));
    if (!card) continue;
    card->m_iCardIndex = number;
    m_listBtnCard.push_back(card);
    UIButton& button = *card->gameObject->Get<UIButton>();
    button.SetDefaultColor({});
    button.onClick.Set({this, kPicks[number - 1]});
  }
}

void LHDB_BaoHe::ShowBaoHe(int iAwardIndex, const Prizes& iPropID, const Prizes& iPropNum) {
  if (iAwardIndex < 0 || iAwardIndex >= kBoxCards) return Log::Error("ShowBaoHe: there is no prize {}", iAwardIndex);
  Start();  // the reply may come in the frame that made the background
  // The slots hold the prizes in reverse order, and the award's index is mirrored to match: with
  // five cards, award 3 lies in slot 5 - 1 - 3 = 1.
  std::ranges::reverse_copy(iPropID, m_iPropID.begin());
  std::ranges::reverse_copy(iPropNum, m_iPropNum.begin());
  m_iAwardIndex = kBoxCards - 1 - iAwardIndex;
  for (int i = 0; i < kBoxCards; ++i) Log::Info("ShowBaoHe:PropID[{0}],PropNum[{1}]", m_iPropID[i], m_iPropNum[i]);

  bg_03_normal->SetActive(false);
  bg_03->SetActive(true);
  if (LHDB_GameView::s_ist) LHDB_GameView::s_ist->HideUIAnim(true);
  PositionTween::Begin(*m_objPerson, kStepAside, m_objPerson->LocalPosition() + kAside);
  // While the clock is hidden OnBtnCard refuses picks, so the cards can't be chosen before
  // StartChoice.
  m_objClock->SetActive(false);
  m_iSelectClock = m_iContinueClock = 0;
  m_gcTimer->SetTimer(TM_SHOW_CARDS, kUntilDeal, 1);
  LHDB_Sound::PlayEffect(LHDB_Sound::EFT_BAOHE_MOVE);
  LHDB_Sound::PlayEffect(LHDB_Sound::EFT_BAOHE_SHOW_CARD, kUntilCardsAppear);
}

void LHDB_BaoHe::OnTimer(int iTimerID) {
  switch (iTimerID) {
    case TM_SHOW_CARDS:
      return Deal();
    case TM_FLUSH_CARD:
      return TurnDown();
    case TM_SELECT_REQ:
      return StartChoice();
    case TM_SHOW_CARDS2:
      return RevealTheOthers();
  }
}

// Has to run again whenever prizes have changed slots, as the cards keep copies of what they show.
void LHDB_BaoHe::LabelCards() {
  for (size_t slot = 0; slot < m_listBtnCard.size(); ++slot) {
    m_listBtnCard[slot]->SetPropInfo(m_iPropID[slot], m_iPropNum[slot]);
  }
}

void LHDB_BaoHe::Deal() {
  LabelCards();
  for (size_t slot = 0; slot < m_listBtnCard.size(); ++slot) {
    m_listBtnCard[slot]->OpenCard(slot * kBetweenCards, true);
    LHDB_Sound::PlayEffect(LHDB_Sound::EFT_BAOHE_FAN, slot * kBetweenCards);
  }
  m_gcTimer->SetTimer(TM_FLUSH_CARD, kCardsShown, 1);
}

void LHDB_BaoHe::TurnDown() {
  for (const Ref<LHDB_BaoHeCard>& card : m_listBtnCard) {
    card->CloseCard();
    card->SetCardGlowActive(true);
  }
  // Only the picture is shuffled here. The prizes stay in their slots until a card is picked.
  m_bg03Animation->Play("eff_bg_03_2");
  LHDB_Sound::PlayEffect(LHDB_Sound::EFT_BAOHE_SHOW_CUO);
  m_gcTimer->SetTimer(TM_SELECT_REQ, kShuffling, 1);
}

void LHDB_BaoHe::StartChoice() {
  m_iSelectClock = kToChoose;
  // Update adds up time even when no clock runs, so without this the first second of the choice
  // could be cut short.
  m_fTime = 0;
  m_lbClock->SetText(m_iSelectClock);
  m_objClock->SetActive(true);
}

void LHDB_BaoHe::Update() {
  if ((m_fTime += Clock::Delta()) < 1) return;
  // Keeps the remainder, so that the clocks don't drift: 1.25 seconds count as one and leave 0.25
  // for the next. A longer frame still counts one second at a time.
  m_fTime -= 1;
  if (m_iSelectClock > 0) {
    m_lbClock->SetText(--m_iSelectClock);
    if (m_iSelectClock == 0) OnSelectClockEnd();
  }
  // By this time the button may have been pressed already; OnBtnContinue then does nothing.
  if (m_iContinueClock > 0 && --m_iContinueClock == 0) OnBtnContinue();
}

void LHDB_BaoHe::OnSelectClockEnd() { OnBtnCard(AnySlot()); }

void LHDB_BaoHe::OnBtnCard(int iIndex) {
  Log::Info("OnBtnCard iIndex:{}", iIndex);
  // The visible clock is what permits a pick. It is hidden at once below, so a second press, or
  // one after the time has run out, changes nothing.
  if (!m_objClock->ActiveSelf() || iIndex < 0 || iIndex >= std::ssize(m_listBtnCard)) return;
  m_objClock->SetActive(false);
  m_iSelectIndex = iIndex;
  m_iSelectClock = 0;
  // The award must be in place and the cards labelled anew before this one opens, or it would show
  // the prize it was dealt with.
  PutAwardInto(iIndex);
  LabelCards();
  LHDB_Sound::PlayEffect(LHDB_Sound::EFT_BAOHE_SHOW_OPEN);
  m_listBtnCard[iIndex]->OpenCard(0, true);
  m_gcTimer->SetTimer(TM_SHOW_CARDS2, kUntilReveal, 1);
}

// And shuffles the other prizes.
void LHDB_BaoHe::PutAwardInto(int slot) {
  // Stores the new slot and swaps with the old one. If the award lies in slot 1 and slot 3 is
  // picked, 3 and 1 trade prizes and m_iAwardIndex becomes 3.
  SwapSlots(slot, std::exchange(m_iAwardIndex, slot));
  for (int i = 0; i < kShuffles; ++i) {
    const int a = AnySlot();
    const int b = AnySlot();
    // A draw that touches the award's slot is skipped, so the award stays under the picked card
    // and there may be fewer than kShuffles swaps.
    if (a != slot && b != slot) SwapSlots(a, b);
  }
}

void LHDB_BaoHe::SwapSlots(int a, int b) {
  LHDB_Define::SwapTwo(m_iPropID[a], m_iPropID[b]);
  LHDB_Define::SwapTwo(m_iPropNum[a], m_iPropNum[b]);
}

void LHDB_BaoHe::RevealTheOthers() {
  for (const Ref<LHDB_BaoHeCard>& card : m_listBtnCard) {
    // The picked card has been opened by OnBtnCard; the others open without animation, on a dark
    // ground.
    if (card == m_listBtnCard[m_iSelectIndex]) continue;
    card->ShowBlackBg(true);
    card->OpenCard(0, false);
  }
  m_btnContine->SetVisible(true);
  m_iContinueClock = kToContinue;
  m_bContinueEnable = true;
}

void LHDB_BaoHe::OnBtnContinue() {
  // Both the button and the countdown lead here, and the flag lets the first of them through, so
  // the view is called once per show.
  if (!std::exchange(m_bContinueEnable, false)) return;
  Log::Info("OnBtnContinue----");
  if (const Ref<LHDB_GameView> view = LHDB_GameView::s_ist) {
    view->CallBackBaoHeGameEnd(m_iPropID[m_iAwardIndex], m_iPropNum[m_iAwardIndex]);
  }
}
