/*
 * Holds a list of cards and keeps their faces, selection, places and depths in step. The shared
 * methods change the state of the cards and then call `ResetAllCardPosition`, which the community
 * cards, the own hand and the other hands each define with their own layout. Each layout fills a
 * `Pose` per slot and passes it to `Put`, which jumps or slides depending on `m_bResetPosAnim`. A
 * card's index in the list is its slot, so reordering the list moves cards on the table.
 */
#include "cards/holdem/table/DZPK_CardSpriteMgr.h"

#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/model/DZPK_ComDef.h"
#include "cards/holdem/rules/DZPK_JudgeCardController.h"
#include "cards/holdem/support/DZPK_TimerSys.h"
#include "cards/holdem/table/DZPK_CardSpritePanel.h"
#include "cards/holdem/table/DZPK_MainGamePanel.h"
#include "cards/holdem/table/DZPK_PoolManager.h"
#include "cards/holdem/table/Motions.h"
#include "engine/core/MergeSort.h"
#include "engine/widgets/UISprite.h"

namespace {

using Card = Ref<DZPK_CardSpritePanel>;
using Judge = DZPK_JudgeCardController;
using Def = DZPK_ComDef;

constexpr float kNewCardScale = 0.6f;
constexpr int kDropTimer = 1;
constexpr int kRaisedMs = 1200;

constexpr Vec2 kCommunityRise = {0, 15};
constexpr int kCommunityDepth = 8;
constexpr Vec2 kFanNarrowing = {8, 30};  // of the gap in a player's hidden hand
constexpr float kOtherHandZ = -100;

constexpr float kSlideSeconds = 0.2f;
constexpr float kOwnSlideSeconds = 0.3f;
constexpr float kSlideDelay = 0.1f;

GameObject& Layer() { return *dzpk::Mediator().m_mainPanel->m_handCardLayer; }

}  // namespace

DZPK_CardSpriteMgr::DZPK_CardSpriteMgr(DZPK_GameController& gameCtrl) : m_gameCtrl(&gameCtrl) {}

Card DZPK_CardSpriteMgr::AddCard(int iCardIndex, bool bBack, bool bSelected, bool bReorder) {
  const Card card = DZPK_CardSpritePanel::Take("handcard", Layer(), kNewCardScale);
  // The true index is kept even when the back is drawn, so that `ShowBackSingleCard` can turn the
  // card over later.
  card->cardIndex = iCardIndex;
  card->scale = 1;
  card->isBack = bBack;
  card->isSelected = bSelected;
  CreateCardSprite(*card, iCardIndex, bBack, false);
  if (card->selectSprite) {
    card->selectSprite->SetSpriteName("kxdz_reportcard");
    card->selectSprite->SetVisible(false);
  }
  if (m_bNeedShadow) {
    card->shadowSprite->SetSpriteName("kxdz_cardshaw");
    card->shadowSprite->SetVisible(false);
  }
  m_lstSpriteCard.push_back(card);
  // Ordering comes before placing, because the place follows from the slot that the card ends up
  // in.
  if (bReorder) ReorderCard();
  ResetAllCardPosition();
  return card;
}

Ref<UISprite> DZPK_CardSpriteMgr::CreateCardSprite(DZPK_CardSpritePanel& card, int iCardIndex, bool bBack,
                                                   bool bHideSmall) {
  card.Draw(bBack ? dzpk::kFaceDown : iCardIndex, bHideSmall);
  return card.cardSprite;
}

void DZPK_CardSpriteMgr::ShowAllCards(std::span<const int8_t> szCards) {
  RemoveAllCard();
  for (const int8_t byte : szCards) {
    const int index = Judge::MakeCharToCardNum(byte);
    // Bytes that decode to no face are left out, so the slots close up and there can be fewer
    // cards than bytes.
    if (index != dzpk::kFaceDown) AddCard(index, false, false, true);
  }
}

// The values only decide among cards that lie at the same place.
void DZPK_CardSpriteMgr::ReorderCard() {
  const auto value = [](const Card& card) { return Judge::CheckCardValue(card->cardIndex); };
  for (auto first = m_lstSpriteCard.begin(); first != m_lstSpriteCard.end(); ++first) {
    for (auto later = first + 1; later != m_lstSpriteCard.end(); ++later) {
      // Puts the highest value first: 5, 14, 9 becomes 14, 5, 9 and then 14, 9, 5. `Overlap` then
      // sorts the same list by position.
      if (value(*first) < value(*later)) std::iter_swap(first, later);
    }
  }
  Overlap(m_lstSpriteCard);
}

void DZPK_CardSpriteMgr::RemoveAllCard() {
  if (!m_lstSpriteCard.empty()) DZPK_PoolManager::GetInstance().DestroyAll(m_lstSpriteCard);
}

bool DZPK_CardSpriteMgr::CheckHasCard(int iCardIndex) const {
  return std::ranges::any_of(LivingCards(), [&](const Card& card) { return card->cardIndex == iCardIndex; });
}

bool DZPK_CardSpriteMgr::GetCardVisible(int index) const { return m_lstSpriteCard.at(index)->gameObject->ActiveSelf(); }

bool DZPK_CardSpriteMgr::GetAllCardVisible() const {
  // True for an empty hand as well. It looks at the card's object, whereas `SetAllCardVisible`
  // switches the sprites.
  return std::ranges::all_of(LivingCards(), [](const Card& card) { return card->gameObject->ActiveSelf(); });
}

void DZPK_CardSpriteMgr::ShowBackAllCard(bool bBack) {
  for (const Card& card : m_lstSpriteCard) ShowBackSingleCard(card, bBack);
}

void DZPK_CardSpriteMgr::ShowBackSingleCard(Card card, bool bBack) {
  if (!card) return;
  card->isBack = bBack;
  // A card without a known face would be drawn as a back either way, so only its flag changes.
  if (card->cardIndex == dzpk::kFaceDown) return;
  CreateCardSprite(*card, card->cardIndex, bBack, false)->gameObject->SetLocalScale(Vec3(card->scale));
}

void DZPK_CardSpriteMgr::SetAllCardsShadow(bool bVisible) {
  for (const Card& card : LivingCards()) {
    card->isShadow = bVisible;
    card->shadowSprite->SetVisible(bVisible);
  }
}

void DZPK_CardSpriteMgr::SetAllCardVisible(bool bVisible) {
  for (const Card& card : LivingCards()) {
    card->cardSprite->SetVisible(bVisible);
    // The shadow follows only where `SetAllCardsShadow` has turned it on, so showing the cards
    // does not bring up unwanted shadows.
    if (card->isShadow && card->shadowSprite) card->shadowSprite->SetVisible(bVisible);
  }
}

void DZPK_CardSpriteMgr::SelectCardsAnim(const std::vector<int>& lstCardIndex, float fTimes) {
  bool raised = false;
  // Each entry raises one card that is not yet raised, so an index listed twice can raise two
  // equal cards.
  for (const int index : lstCardIndex) raised |= SelectFirst(index, true);
  if (raised) SlideToPlaces();
  // The time is a whole multiple of 1200 ms, so `fTimes` 2 gives 2400 ms. The timer is set even if
  // nothing was raised.
  dzpk::Timers().CreateTimer(kDropTimer, ToInt(fTimes) * kRaisedMs, {this, &DZPK_CardSpriteMgr::OnTimer});
}

void DZPK_CardSpriteMgr::OnTimer(uint32_t iTimerID) {
  if (iTimerID != kDropTimer) return;
  dzpk::Timers().DestroyTimer(kDropTimer, {this, &DZPK_CardSpriteMgr::OnTimer});
  // Lowers all the cards, also those that were selected by other means than `SelectCardsAnim`.
  for (const Card& card : LivingCards()) card->isSelected = false;
  SlideToPlaces();
}

void DZPK_CardSpriteMgr::SelectSingerCard(int iCardIndex, bool bSelect) {
  if (SelectFirst(iCardIndex, bSelect)) ResetAllCardPosition();
}

void DZPK_CardSpriteMgr::SelectAllCard(bool bSelect) {
  for (const Card& card : LivingCards()) card->isSelected = bSelect;
  ResetAllCardPosition();
}

void DZPK_CardSpriteMgr::ShowBaseCards(std::span<const int8_t> szCards) {
  // The length is capped by the span itself, since `first` must not be asked for more than there
  // is.
  for (const int8_t byte : szCards.first(std::min<size_t>(szCards.size(), Def::MAX_PUBLIC_CARD))) {
    for (const Card& card : LivingCards())
      card->isSelected |= byte && card->cardIndex == Judge::MakeCharToCardNum(byte);
  }
  ResetAllCardPosition();
}

std::vector<Card> DZPK_CardSpriteMgr::LivingCards() const {
  // Works on a copy, so empty slots stay in the member list and the others keep their numbers. The
  // copy refers to the same cards, so changes made through it count.
  std::vector<Card> cards = m_lstSpriteCard;
  std::erase_if(cards, [](const Card& card) { return !card; });
  return cards;
}

bool DZPK_CardSpriteMgr::SelectFirst(int cardIndex, bool select) {
  for (const Card& card : LivingCards()) {
    // A card already in the wanted state is passed over, so a second equal card can be found.
    // False means that nothing changed and no new layout is needed.
    if (card->cardIndex != cardIndex || card->isSelected == select) continue;
    card->isSelected = select;
    return true;
  }
  return false;
}

void DZPK_CardSpriteMgr::SlideToPlaces() {
  // The flag holds for this one layout only; a later plain reset jumps again.
  m_bResetPosAnim = true;
  ResetAllCardPosition();
  m_bResetPosAnim = false;
}

void DZPK_CardSpriteMgr::Put(DZPK_CardSpritePanel& card, const Pose& pose) const {
  GameObject& object = *card.gameObject;
  const Vec2 place = card.isSelected ? pose.place + pose.rise : pose.place;
  // The card records its target at once, even if it still has to slide there. Scale and tilt are
  // also set at once, and only the position glides.
  card.x = place.x;
  card.y = place.y;
  if (card.selectSprite) card.selectSprite->SetVisible(card.isSelected);
  object.SetLocalScale(Vec3(pose.scale));
  object.SetLocalEuler({0, 0, pose.degrees});
  if (m_bResetPosAnim) {
    dzpk::Slide(object, object.LocalPosition(), {place, pose.z}, pose.seconds, pose.delay);
  } else {
    object.SetLocalPosition({place, pose.z});
  }
}

void DZPK_CardSpriteMgr::Overlap(std::vector<Card>& cards) {
  // Changes the list it is given: empty slots go and the rest are sorted from left to right.
  // Depths then rise by a fixed step per card, which keeps the layers of neighbouring cards apart.
  std::erase_if(cards, [](const Card& card) { return !card; });
  MergeSort(cards, [](const Card& a, const Card& b) {
    return a->gameObject->LocalPosition().x - ToInt(b->gameObject->LocalPosition().x);
  });
  for (size_t i = 0; i < cards.size(); ++i)
    cards[i]->SetDepths(LayerDepth() + i * DZPK_CardSpritePanel::kDepthsPerCard);
}

int DZPK_CardSpriteMgr::LayerDepth() { return Layer().Get<UIWidget>()->Depth(); }

void DZPK_BaseCard::ResetAllCardPosition() {
  // Cards beyond `MAX_PUBLIC_CARD` have no place in the table and are left where they are.
  for (int slot = 0; slot < std::min(GetCardCount(), Def::MAX_PUBLIC_CARD); ++slot) {
    const Card card = m_lstSpriteCard[slot];
    if (!card) continue;
    Put(*card, {.place = Def::g_ptBaseCards[slot],
                .rise = kCommunityRise,
                .scale = Def::g_fBaseCardScale,
                .seconds = kSlideSeconds,
                .delay = kSlideDelay});
    // Depths are left alone during a slide. Community cards all get the same depth, unlike those
    // of a hand.
    if (!m_bResetPosAnim) card->SetDepths(LayerDepth() + kCommunityDepth);
  }
}

void DZPK_SelfHandCard::ResetAllCardPosition() {
  for (int slot = 0; slot < GetCardCount(); ++slot) {
    const Card card = m_lstSpriteCard[slot];
    if (!card) continue;
    // Slot 0 lies at the hand's place and each further slot one gap to its left, at a higher
    // depth.
    Put(*card, {.place = Def::g_ptHandCard[dzpk::kOwnPos] - Vec2(slot * Def::g_iSelfHandCardGap, 0),
                .rise = Def::g_ptBaseCardExcursion[dzpk::kOwnPos],
                .scale = Def::g_fSelfHandScale,
                .degrees = (slot == 0 ? Def::g_fHandCardsRot1 : Def::g_fHandCardsRot2)[dzpk::kOwnPos],
                .seconds = kOwnSlideSeconds,
                .delay = kSlideDelay});
    if (!m_bResetPosAnim) card->SetDepths(LayerDepth() + slot * DZPK_CardSpritePanel::kDepthsPerCard);
  }
}

void DZPK_OtherHandCard::ResetAllCardPosition() {
  // The own seat is laid out by `DZPK_SelfHandCard`.
  if (m_iTablePos == dzpk::kOwnPos) return;
  for (int slot = 0; slot < GetCardCount(); ++slot) {
    if (m_lstSpriteCard[slot]) Put(*m_lstSpriteCard[slot], PoseOf(slot));
  }
  // A copy is sorted, because sorting the member list would renumber the slots and swap the places
  // on the next layout.
  std::vector<Card> fromLeft = m_lstSpriteCard;
  Overlap(fromLeft);
}

// A hidden hand is a fan beside its player; a shown one lies flat on the head.
DZPK_CardSpriteMgr::Pose DZPK_OtherHandCard::PoseOf(int slot) const {
  const bool banker = m_iTablePos == dzpk::kBanker;
  const Vec2 gap = Def::g_ptOtherHandCardGap.at(m_iTablePos);
  Pose pose{.rise = Def::g_ptBaseCardExcursion[m_iTablePos],
            .z = kOtherHandZ,
            .scale = Def::g_fOtherHandScale,
            .seconds = kSlideSeconds};
  if (m_iCardsStatus == dzpk::kCardsShown) {
    // Slot 0 takes the base place and slot 1 lies one gap before it. The banker uses the table's
    // own gap and keeps the smaller-hand scale set above.
    pose.place = Def::g_ptBaseHandCard[m_iTablePos] - (banker ? gap : Vec2(Def::g_iSelfHandCardGap, 0)) * float(slot);
    if (!banker) pose.scale = Def::g_fSelfHandScale;
  } else {
    // Counted the other way round from a shown hand: slot 1 takes the place itself and slot 0 is
    // offset by the gap. For a player, a gap of (20, 30) would narrow to (12, 0).
    pose.place = Def::g_ptHandCard[m_iTablePos] - (banker ? gap : gap - kFanNarrowing) * float(1 - slot);
    pose.degrees = (slot == 0 ? Def::g_fHandCardsRot2 : Def::g_fHandCardsRot1)[m_iTablePos];
  }
  return pose;
}
