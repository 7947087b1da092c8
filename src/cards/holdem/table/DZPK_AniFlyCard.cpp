/*
 * Animates cards on their way to a hand or the middle of the table, and cards that are thrown in.
 * A dealt card carries its position, slot and index, and hands them to the listener when it lands.
 * Both kinds stay in a list of their own after the flight, until the matching clean method is
 * called. The main panel must exist before a card is played, since its layers and depth are used
 * unchecked.
 */
#include "cards/holdem/table/DZPK_AniFlyCard.h"

#include "cards/holdem/DZPK_GameUIMediator.h"
#include "cards/holdem/model/DZPK_ComDef.h"
#include "cards/holdem/table/DZPK_CardSpritePanel.h"
#include "cards/holdem/table/DZPK_MainGamePanel.h"
#include "cards/holdem/table/DZPK_PoolManager.h"
#include "cards/holdem/table/Motions.h"
#include "engine/widgets/UIWidget.h"

namespace {

using Def = DZPK_ComDef;

constexpr float kFlightStretch = 4;  // a flight takes so many times what the tables say
constexpr float kThrowSeconds = 0.2f;
constexpr float kThrowZ = -100;

// Indexed by hand position, then by card slot. The community cards have no row here.
constexpr dzpk::PerHand<Def::Points<2>> kStops = {Def::g_ptDealCardFlyCardStop0, Def::g_ptDealCardFlyCardStop1,
                                                  Def::g_ptDealCardFlyCardStop2, Def::g_ptDealCardFlyCardStop3,
                                                  Def::g_ptDealCardFlyCardStop4, Def::g_ptDealCardFlyCardStop5};

struct Flight {
  Vec2 from;
  Vec2 to;
  float time;
  float degrees;
};

Flight FlightTo(int pos, int slot) {
  // Must be tested first, because the community position has tables of its own. There the start
  // and the time depend on the slot, and the card isn't tilted; a hand's cards share start, time
  // and tilt, and differ in where they stop.
  if (pos == dzpk::kCommunityPos) {
    return {Def::g_ptDealCardFlyCardBegin100.at(slot), Def::g_ptDealCardFlyCardStop100[slot],
            Def::g_iDealFlyTime100[slot], 0};
  }
  return {Def::g_ptDealCardFlyCardBegin.at(pos), kStops[pos].at(slot), Def::g_fDealFlyTime[pos],
          Def::g_fHandCardsRot1[pos]};
}

DZPK_MainGamePanel& MainPanel() { return *dzpk::Mediator().m_mainPanel; }
int FlightDepth() { return MainPanel().m_flyCardLayer->Get<UIWidget>()->Depth(); }

}  // namespace

void DZPK_AniFlyCard::PlayDearCard(int iTablePos, int iCardPos, int iCardIndex) {
  const Flight flight = FlightTo(iTablePos, iCardPos);
  const auto card = DZPK_CardSpritePanel::Take("flycard", *MainPanel().m_flyCardLayer, Def::g_fDealCardIniScale);
  card->SetCard(iTablePos, iCardPos, iCardIndex);
  card->SetDepths(FlightDepth());
  card->gameObject->SetLocalEuler({0, 0, flight.degrees});
  m_lstFlyCard.push_back(card);

  const auto land = [this, card] {
    CallDearCardFlyEnd(card);
    // Tested again after the callback, because the listener may have cleaned the flying cards away
    // by then.
    if (card) card->SetVisible(false);
  };
  dzpk::Slide(*card->gameObject, {flight.from, 0}, {flight.to, 0}, kFlightStretch * flight.time, 0,
              TweenMethod::EaseInOut)
      ->finished.Set({this, land});
}

void DZPK_AniFlyCard::CallDearCardFlyEnd(Ref<DZPK_CardSpritePanel> pSender) {
  // The card may be gone by the time its flight ends, and then there is no position left to
  // report.
  if (!pSender) return Log::Info("error KXDZ_FlyCardIterm::CallDearCardFlyEnd  pCardIterm == NULL");
  if (m_animEventListener)
    m_animEventListener->CallBackDearFlyCardEnd(pSender->m_iTablePos, pSender->m_iCardPos, pSender->m_iCardIndex);
}

void DZPK_AniFlyCard::PlayThrowCard(int iTablePos, int iCardCnt, int thType) {
  // The count is capped at the size of a hand, as the slot indexes the stops below. A count of 0
  // or less throws nothing.
  for (int slot = 0; slot < std::min(iCardCnt, Def::MAX_SELF_CARD); ++slot) {
    const auto card = DZPK_CardSpritePanel::Take("throwcard", *MainPanel().m_handCardLayer, Def::g_fDealCardIniScale);
    card->Draw(dzpk::kFaceDown);
    // The cards hang in the hand layer but take their depth from the flying one. The second starts
    // a whole card's depths further on, so the parts of the two don't mix.
    card->SetDepths(FlightDepth() + slot * DZPK_CardSpritePanel::kDepthsPerCard);
    card->gameObject->SetLocalEuler({0, 0, Def::g_fHandCardsRot1.at(iTablePos)});
    m_lstThrowCard.push_back(card);

    // For a result the cards end at the banker's stops and keep their z of -100. Otherwise they go
    // to the drop points, and z moves from -100 to 0.
    const Vec3 to =
        thType == THROWCARD_RESULT ? Vec3(kStops[dzpk::kBanker][slot], kThrowZ) : Vec3(Def::g_ptDropCards[slot], 0);
    dzpk::Slide(*card->gameObject, {kStops[iTablePos][slot], kThrowZ}, to, kThrowSeconds, 0, TweenMethod::EaseInOut);
    dzpk::FadeOut(*card->gameObject, 0, kThrowSeconds / 2);
  }
}

// The lists are emptied in different ways: thrown cards are restored to the pool manager, dealt
// ones are destroyed through it.
void DZPK_AniFlyCard::CleanThrowCard() { DZPK_PoolManager::GetInstance().RestoreAll(m_lstThrowCard); }

void DZPK_AniFlyCard::CleanFlyCard() { DZPK_PoolManager::GetInstance().DestroyAll(m_lstFlyCard); }

void DZPK_AniFlyCard::CleanAllCard() {
  CleanThrowCard();
  CleanFlyCard();
}
