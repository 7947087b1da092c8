/*
 * Deals the own hand, lays it out, selects from it and moves played cards to the table. The hand
 * exists twice, as numbers in Player().iCardsList and as sprites in m_listSpriteCard, and the two
 * have to change together. OpenCard spreads the deck and starts DealCards, which makes one sprite
 * after another through CreatCard; ResetAllCardPosition then sorts them and gives them their final
 * places. A play goes through RemoveCardsFromPlayer, which hands each sprite to AddCardsToDesk,
 * drops it from both lists and closes the gaps.
 */
#include "cards/doudizhu/hand/CardSpriteManage.h"

#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "cards/doudizhu/KXDDZ_GameAssetPath.h"
#include "cards/doudizhu/KXDDZ_Tools.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/hand/KXDDZ_CardClickCtrl.h"
#include "cards/doudizhu/hand/KXDDZ_CardSprite.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"
#include "cards/doudizhu/play/KXDDZ_TimerCtrl.h"
#include "cards/doudizhu/rules/KXDDZ_Define.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/motion/Tweens.h"
#include "engine/motion/WidgetTween.h"

using namespace KXDDZ;

namespace {

constexpr int kCardsDepth = 100;
constexpr int kPlainCardDepth = 50;
constexpr float kSlideSeconds = 0.15f;

// The deck.
constexpr int kBacks = 27;
// The 27 backs reach from 0 to 26 * 20 = 520, so the deck is gathered at their middle, 260.
constexpr float kBackSpacing = 20, kBackScale = 0.6f;
constexpr Vec3 kDeckMiddle{260, 0, 0};

// The hand. Each card's hit area is nearer than that of the one below it, so that a ray finds the one that is seen.
constexpr int kFirstDealDepth = 10;
constexpr float kFanStep = 29;
constexpr float kHitAreaStep = -50;
constexpr int kDepthsOfACard = 20;
// `whole` is the distance between neighbours, and the row starts `half` further left for each card
// after the first. Five cards at the wide spacing stand at -120, -60, 0, 60 and 120. Twenty at the
// landlord's run from -486.4 to 496.09.
struct Spacing {
  float whole, half;
};
constexpr Spacing kWideSpacing{60, 30}, kLandlordsSpacing{51.71f, 25.6f};

// The table.
constexpr float kDeskScale = 0.5f;
constexpr int kOwnSpacing = 30, kOthersSpacing = 25;
constexpr float kOwnRow = -20, kFirstRow = 135, kSecondRow = 90;
constexpr int kCardsInARow = 10;

Ref<KXDDZ_CardSprite> NewCard(GameObject& parent) {
  const Ref<GameObject> object = AssetsUtil::Instantiate("Card_prefab", &parent);
  object->SetActive(true);
  const Ref<KXDDZ_CardSprite> card = object->Add<KXDDZ_CardSprite>();
  card->Assignment();
  return card;
}

void MoveOwnCardToDesk(KXDDZ_CardSprite& card, GameObject& anchor, int place, int xPos) {
  // A card on the table can no longer be selected. It keeps its world position under the new
  // parent, so that it slides from where it lay in the hand.
  if (const auto touch = card.bBack->gameObject->Get<KXDDZ_CardClickCtrl>()) touch->DestroyComponent();
  card.gameObject->SetParent(&anchor, Keep::World);
  card.gameObject->SetLocalScale(Vec3(kDeskScale));
  card.ResetDepth();
  card.SetDepth(2 * place + kCardsDepth);
  PositionTween::Begin(*card.gameObject, kSlideSeconds, Vec3(kOwnSpacing * place + xPos, kOwnRow, 0));
}

// The rows grow toward the middle of the table, and the card further right is always on top.
void PlaceOthersCard(KXDDZ_CardSprite& card, int pos, int place) {
  // Places count from 1, so place 11 is column 1 of the second row.
  const bool secondRow = place > kCardsInARow;
  const int column = secondRow ? place - kCardsInARow : place;
  const int inward = pos == kLeftPos ? 1 : -1;
  card.gameObject->SetLocalPosition(Vec3(inward * kOthersSpacing * column, secondRow ? kSecondRow : kFirstRow, 0));
  card.SetDepth(kCardsDepth + inward * 2 * place);
  // On the right the depth falls as the places go left, from 98 at place 1 to 80 at place 10, and
  // the second row would end up beneath the first. Here place 11 gets 195 and place 20 gets 150.
  if (secondRow && pos == kRightPos) card.SetDepth(2 * kCardsDepth - 5 * column);
}

}  // namespace

CardSpriteManage& CardSpriteManage::Instance() {
  if (!m_instance) m_instance = std::make_shared<CardSpriteManage>();
  return *m_instance;
}

CardSpriteManage::Sprites& CardSpriteManage::Hand() {
  // The erasure happens in place, so calling this inside a loop over the hand can shift the
  // elements under that loop.
  std::erase(m_listSpriteCard, nullptr);
  return m_listSpriteCard;
}

Ref<KXDDZ_CardSprite> CardSpriteManage::Showing(int card) {
  for (const Ref<KXDDZ_CardSprite>& sprite : Hand()) {
    if (sprite->iCardNum == card) return sprite;
  }
  return nullptr;
}

Ref<KXDDZ_CardSprite> CardSpriteManage::CreatCard(int cardIndex, int depth, GameObject& parent, bool bSmall,
                                                  bool bSelect) {
  REPLACEABLE(cardIndex, depth, parent, bSmall, bSelect);
  const Ref<KXDDZ_CardSprite> card = NewCard(parent);
  card->iCardNum = cardIndex;
  card->SetCardInfo(bSmall, false);
  card->bBack->gameObject->SetLocalPosition({0, 0, kHitAreaStep * depth});
  const bool toTheRight = depth % 2 == 0;
  const int steps = depth - kFirstDealDepth;
  // Depths 10 to 14 give x = 0, -58, 58, -116 and 116, with drawing depths 120, 78, 124, 74 and
  // 128, so each card covers its left neighbour.
  card->gameObject->SetLocalPosition({kFanStep * (toTheRight ? steps : -steps - 1), 0, 0});
  card->SetDepth(kCardsDepth + (toTheRight ? 2 : -2) * depth);
  card->BSelected(bSelect);
  m_listSpriteCard.push_back(card);
  return card;
}

Ref<KXDDZ_CardSprite> CardSpriteManage::CreatCard(GameObject& parent, float scale) {
  REPLACEABLE(parent, scale);
  const Ref<KXDDZ_CardSprite> card = NewCard(parent);
  card->SetDepth(kPlainCardDepth);
  card->gameObject->SetLocalScale(Vec3(scale));
  return card;
}

void CardSpriteManage::OpenCardAnim(GameObject& parent, GameObject& playerHand) {
  REPLACEABLE(this, parent, playerHand);
  spreading_ = PlayPanel().StartRoutine(OpenCard(&parent, &playerHand));
}

Routine CardSpriteManage::OpenCard(Ref<GameObject> parent, Ref<GameObject> playerHand) {
  for (int i = 0; i < kBacks; ++i) {
    const Ref<GameObject> back = AssetsUtil::Instantiate("CardBack_prefab", parent);
    back->SetLocalScale(Vec3(kBackScale));
    back->SetLocalPosition({kBackSpacing * i, 0, 0});
    co_await Wait::Seconds(KXDDZ_Define::OPEN_CARDS_SPEED);
  }
  for (const Ref<GameObject>& back : parent->Children()) {
    Tweens::LocalMove(*back, kDeckMiddle, KXDDZ_Define::CLOSE_CARDS_SPEED).SetEase(Ease::OutCubic);
  }
  // Made after the loop, which would otherwise move it along with the backs.
  flyCardEff = AssetsUtil::Instantiate("eff_flycard_prefab", parent);
  flyCardEff->SetLocalPosition(kDeckMiddle + Vec3(0, 0, -5));
  StartDealCard(Player().iCardsList, *playerHand);
}

void CardSpriteManage::StartDealCard(const Cards& cardslist, GameObject& tf) {
  REPLACEABLE(this, cardslist, tf);
  deal = PlayPanel().StartRoutine(DealCards(cardslist, &tf));
}

// Works on its own copy of the cards, since the player's list could change during the waits. An
// empty list ends it before any of the closing steps.
Routine CardSpriteManage::DealCards(Cards cardslist, Ref<GameObject> tf) {
  if (cardslist.empty()) co_return;
  for (int i = 0; i < std::min<int>(cardslist.size(), KXDDZ_Define::PLAYER_CARD_NUM); ++i) {
    CreatCard(cardslist[i], i + kFirstDealDepth, *tf, false, false);
    PlayPanel().RefreshPCRemainNum(kLeftPos, i + 1);
    PlayPanel().RefreshPCRemainNum(kRightPos, i + 1);
    PlaySound(KXDDZ_GameAssetPath::s_music_cuoPai);
    co_await Wait::Seconds(KXDDZ_Define::CREAT_HANDCARD_SPEED);
  }
  if (flyCardEff) {
    for (const Ref<ParticleSystem>& particles : flyCardEff->GetAllBelow<ParticleSystem>()) particles->Stop();
  }
  // The order matters: the cards become clickable once all are there, and the messages are
  // released last, when the hand is laid out and the state is KXDDZ_WAIT_LAND.
  SetCardsCanClick(true);
  ResetAllCardPosition(false);
  PlayPanel().CreatBaseCards();
  Table().iGameState = KXDDZ_WAIT_LAND;
  Tools().UnLockMsg();
}

// A deal that is stopped doesn't reach its closing steps, so it neither makes the cards clickable
// nor calls UnLockMsg.
void CardSpriteManage::StopDeal() {
  REPLACEABLE();
  spreading_.Stop();
  deal.Stop();
}

void CardSpriteManage::AgainLoginCreatCard(GameObject& playerHand) {
  REPLACEABLE(this, playerHand);
  int depth = kFirstDealDepth;
  // Unlike the deal, this has no upper limit, so a landlord's larger hand is rebuilt whole.
  for (const int card : Player().iCardsList) CreatCard(card, depth++, playerHand, false, false);
  SetCardsCanClick(true);
  ResetAllCardPosition(false);
}

void CardSpriteManage::ResetAllCardPosition(bool bTween) {
  REPLACEABLE(bTween);
  KXDDZ_CardManage::SortCard(false);
  KXDDZ_CardClickCtrl::down = false;
  CloseAllCardsShadow();
  SortCardsSprite();
  const Sprites& hand = Hand();
  const int count = hand.size();
  const Spacing spacing = count > KXDDZ_Define::PLAYER_CARD_NUM ? kLandlordsSpacing : kWideSpacing;
  for (int i = 0; i < count; ++i) {
    KXDDZ_CardSprite& card = *hand[i];
    const Vec3 place(spacing.whole * i - spacing.half * (count - 1), 0, 10 * i);
    if (bTween) {
      PositionTween::Begin(*card.gameObject, kSlideSeconds, place);
    } else {
      card.gameObject->SetLocalPosition(place);
    }
    // Each card lies 10 further back than the one before, but its hit area is moved 50 nearer,
    // which leaves it 40 in front of its neighbour's.
    card.bBack->gameObject->SetLocalPosition({0, 0, kHitAreaStep * i});
    card.ResetDepth();
    card.SetDepth(kDepthsOfACard * i + kCardsDepth);
  }
  if (Table().iLandlordPos == kOwnPos && count > 0) hand.back()->landflag->SetVisible(true);
}

void CardSpriteManage::SortCardsSprite() {
  REPLACEABLE();
  // The type decides only between equal values. The order is descending, so the highest card takes
  // the left end.
  std::ranges::stable_sort(Hand(), std::greater(), [](const Ref<KXDDZ_CardSprite>& card) {
    return std::pair(KXDDZ_CardManage::CheckCardValue(card->iCardNum), KXDDZ_CardManage::CheckCardType(card->iCardNum));
  });
}

void CardSpriteManage::SetCardsCanClick(bool bCanClick) {
  REPLACEABLE(this, bCanClick);
  for (const Ref<KXDDZ_CardSprite>& card : Hand()) {
    card->bBack->gameObject->GetOrAdd<KXDDZ_CardClickCtrl>()->SetEnabled(bCanClick);
  }
}

Cards CardSpriteManage::GetSelectCards() {
  REPLACEABLE();
  Cards raised;
  for (const Ref<KXDDZ_CardSprite>& card : Hand()) {
    if (card->BSelected()) raised.push_back(card->iCardNum);
  }
  return raised;
}

void CardSpriteManage::SelectCards(const Cards& list) {
  REPLACEABLE(list);
  ResetAllSelectCard();
  for (const int number : list) {
    if (const Ref<KXDDZ_CardSprite> card = Showing(number)) card->BSelected(true);
  }
}

void CardSpriteManage::ReverseSelectCards(const Cards& list) {
  REPLACEABLE(list);
  for (const int number : list) {
    // A number that is listed twice finds the same sprite both times, which then ends as it was.
    if (const Ref<KXDDZ_CardSprite> card = Showing(number)) card->BSelected(!card->BSelected());
  }
}

void CardSpriteManage::ResetAllSelectCard() {
  REPLACEABLE();
  for (const Ref<KXDDZ_CardSprite>& card : Hand()) card->BSelected(false);
  CloseAllCardsShadow();
}

void CardSpriteManage::CloseAllCardsShadow() {
  REPLACEABLE();
  for (const Ref<KXDDZ_CardSprite>& card : Hand()) card->bShadow->SetAlpha(0);
}

// A card's place is counted from the anchor's children. The own cards count from 0. The others' count from 1, since the
// clock still hangs at the seat that has just played.
void CardSpriteManage::AddCardsToDesk(int pos, int num, Ref<KXDDZ_CardSprite> sprite, int xPos, int cardIndex,
                                      bool bAgain) {
  REPLACEABLE(pos, num, sprite, xPos, cardIndex, bAgain);
  if (pos == kOwnPos ? !sprite : cardIndex == kNoCard) return;
  GameObject& anchor = *PlayPanel().GetTransformByPos(pos);
  // The places come out right if an empty anchor has one child besides the clock. The first own
  // card then gets 2 - 1 - 1 = 0, or 1 - 1 = 0 when the clock is elsewhere. Another player's first
  // card gets 2 - 1 = 1, or 1 - 0 = 1 in a rebuilt game. The count is taken before the new card
  // joins the anchor, and any further child there would shift the row.
  int place = anchor.ChildCount() - (bAgain ? 0 : 1);
  if (pos == kOwnPos) {
    if (PlayPanel().clock->Parent() == &anchor) --place;
    MoveOwnCardToDesk(*sprite, anchor, place, xPos);
  } else {
    sprite = CreatCard(anchor, kDeskScale);
    sprite->iCardNum = cardIndex;
    sprite->SetCardInfo(false, false);
    PlaceOthersCard(*sprite, pos, place);
  }
  // The own row runs from 0 to num - 1 and the left player's from 1 to num, both toward the right.
  // The right player's begins at its right end.
  const int rightmost = pos == kOwnPos ? num - 1 : pos == kRightPos ? 1 : num;
  sprite->landflag->SetVisible(pos == Table().iLandlordPos && place == rightmost);
}

void CardSpriteManage::LayOthersCards(int pos, Cards cards, bool again) {
  // The right player's row is filled from right to left, so its cards are put in order again
  // first. The list is a copy, and the caller's stays as it was.
  if (pos == kRightPos) KXDDZ_CardManage::SortCards(cards, true);
  for (const int card : cards) AddCardsToDesk(pos, cards.size(), nullptr, 0, card, again);
}

void CardSpriteManage::RemoveCardsFromPlayer(const Cards& deleteCards) {
  REPLACEABLE(deleteCards);
  const int count = deleteCards.size();
  for (const int number : deleteCards) {
    const Ref<KXDDZ_CardSprite> card = Showing(number);
    if (!card) continue;
    // A wildcard that was given a face carries a number of its own on its sprite, but the player's
    // list holds it as kWildcard.
    const bool isWildcard = number >= kFirstFacedWildcard;
    if (isWildcard) card->SetCardInfo(false, false);
    // The offset centres the play: for three cards it is 15 * -2 = -30, and they lie at -30, 0 and
    // 30.
    AddCardsToDesk(kOwnPos, count, card, kOwnSpacing / 2 * (1 - count), kNoCard, false);
    std::erase(Player().iCardsList, isWildcard ? kWildcard : number);
    std::erase(m_listSpriteCard, card);
  }
  ResetAllCardPosition(true);
}

void CardSpriteManage::RemoveAllCard() {
  REPLACEABLE();
  Player().iCardsList.clear();
  m_listSpriteCard.clear();
}
