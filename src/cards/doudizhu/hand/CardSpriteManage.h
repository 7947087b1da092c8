#pragma once

#include <memory>

#include "cards/doudizhu/rules/KXDDZ_CardManage.h"
#include "engine/scene/Routine.h"

class GameObject;
class KXDDZ_CardSprite;

// The cards on the screen: it deals the own hand, lays it out and selects from it, and puts played cards on the table.
class CardSpriteManage : public Object {
 public:
  using Cards = KXDDZ::Cards;
  using Sprites = std::vector<Ref<KXDDZ_CardSprite>>;

  static inline Sprites m_listSpriteCard;  // the own hand, the highest card first
  static inline std::shared_ptr<CardSpriteManage> m_instance;
  static inline RoutineHandle deal;
  Ref<GameObject> flyCardEff;

  // Makes it if there is none.
  static CardSpriteManage& Instance();
  // `m_listSpriteCard`, rid of the cards that went with a cleared table.
  static Sprites& Hand();
  // The first card of the hand that shows that number, if any.
  static Ref<KXDDZ_CardSprite> Showing(int card);

  // A card of the hand. From depth 10 on, they fan out to the right and the left in turn.
  static Ref<KXDDZ_CardSprite> CreatCard(int cardIndex, int depth, GameObject& parent, bool bSmall, bool bSelect);
  // Any other card, face down.
  static Ref<KXDDZ_CardSprite> CreatCard(GameObject& parent, float scale);

  // The deck is spread under `parent` and gathered, and then the hand is dealt. Its end releases the messages.
  void OpenCardAnim(GameObject& parent, GameObject& playerHand);
  Routine OpenCard(Ref<GameObject> parent, Ref<GameObject> playerHand);
  void StartDealCard(const Cards& cardslist, GameObject& tf);
  Routine DealCards(Cards cardslist, Ref<GameObject> tf);
  // Also while the deck is still being spread.
  static void StopDeal();
  void AgainLoginCreatCard(GameObject& playerHand);

  static void ResetAllCardPosition(bool bTween);
  static void SortCardsSprite();
  void SetCardsCanClick(bool bCanClick);

  static Cards GetSelectCards();
  // These alone are raised afterwards.
  static void SelectCards(const Cards& list);
  static void ReverseSelectCards(const Cards& list);
  static void ResetAllSelectCard();
  static void CloseAllCardsShadow();

  // One of the `num` cards of a play: the own `sprite`, or a new one that shows `cardIndex`. `bAgain` is for a game
  // that is rebuilt, where the clock isn't at that seat.
  static void AddCardsToDesk(int pos, int num, Ref<KXDDZ_CardSprite> sprite, int xPos, int cardIndex, bool bAgain);
  // A whole play of the left or the right player, given with the highest card first.
  static void LayOthersCards(int pos, Cards cards, bool again);
  static void RemoveCardsFromPlayer(const Cards& deleteCards);
  // Forgets the hand. The objects go when the play panel clears the table.
  static void RemoveAllCard();

 private:
  static inline RoutineHandle spreading_;
};
