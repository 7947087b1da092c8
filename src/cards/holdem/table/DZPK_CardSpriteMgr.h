#pragma once

#include <span>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/core/Object.h"

class DZPK_CardSpritePanel;
class DZPK_GameController;
class UISprite;

// Holds the cards of one hand, or those of the community, and lays them out anew after each change. A selected card
// stands a little higher than the others.
class DZPK_CardSpriteMgr : public Object {
 public:
  std::vector<Ref<DZPK_CardSpritePanel>> m_lstSpriteCard;  // by slot
  bool m_bNeedShadow = false;
  bool m_bResetPosAnim = false;  // the running layout slides the cards to their places
  int m_iCardsStatus = 0;        // `dzpk::kCardsShown` once the hand is turned over
  float m_fScale = 1;
  float m_fRote = 0;
  int m_iCardGap = 0;
  Ref<DZPK_GameController> m_gameCtrl;

  explicit DZPK_CardSpriteMgr(DZPK_GameController& gameCtrl);

  Ref<DZPK_CardSpritePanel> AddCard(int iCardIndex, bool bBack, bool bSelected, bool bReorder);
  // With `bHideSmall` the suit stays as it was.
  static Ref<UISprite> CreateCardSprite(DZPK_CardSpritePanel& card, int iCardIndex, bool bBack, bool bHideSmall);
  // Replaces the cards by those of these bytes.
  void ShowAllCards(std::span<const int8_t> szCards);
  void ReorderCard();
  void RemoveAllCard();

  bool CheckHasCard(int iCardIndex) const;
  int GetCardCount() const { return m_lstSpriteCard.size(); }
  bool GetCardVisible(int index) const;
  bool GetAllCardVisible() const;

  void ShowBackAllCard(bool bBack);
  void ShowBackSingleCard(Ref<DZPK_CardSpritePanel> card, bool bBack);
  void SetAllCardsShadow(bool bVisible);
  void SetAllCardVisible(bool bVisible);

  // Raises these cards, and lets all drop back after 1.2 s for each whole `fTimes`.
  void SelectCardsAnim(const std::vector<int>& lstCardIndex, float fTimes);
  void SelectSingerCard(int iCardIndex, bool bSelect);
  void SelectAllCard(bool bSelect);
  // Selects the cards of the first five bytes.
  void ShowBaseCards(std::span<const int8_t> szCards);

  void SetNeedShadow(bool bNeedShadow) { m_bNeedShadow = bNeedShadow; }
  void SetHandCardScale(float fScale) { m_fScale = fScale; }
  void SetCardsGap(int iGap) { m_iCardGap = iGap; }
  void SetCardsRote(float fRote) { m_fRote = fRote; }
  void SetCardsStatus(int iStatus) { m_iCardsStatus = iStatus; }

  virtual void OnTimer(uint32_t iTimerID);
  virtual void ResetAllCardPosition() = 0;

 protected:
  // Where a card lies, and how it gets there while `m_bResetPosAnim` is set.
  struct Pose {
    Vec2 place{0};
    Vec2 rise{0};  // of a selected card
    float z = 0;
    float scale = 1;
    float degrees = 0;
    float seconds = 0;
    float delay = 0;
  };

  void Put(DZPK_CardSpritePanel& card, const Pose& pose) const;
  // Sorts the list from left to right, and has each card cover those before it.
  static void Overlap(std::vector<Ref<DZPK_CardSpritePanel>>& cards);
  static int LayerDepth();

 private:
  std::vector<Ref<DZPK_CardSpritePanel>> LivingCards() const;
  bool SelectFirst(int cardIndex, bool select);
  void SlideToPlaces();
};

// The five community cards.
class DZPK_BaseCard : public DZPK_CardSpriteMgr {
 public:
  using DZPK_CardSpriteMgr::DZPK_CardSpriteMgr;

  void ResetAllCardPosition() override;
};

// The own hand.
class DZPK_SelfHandCard : public DZPK_CardSpriteMgr {
 public:
  explicit DZPK_SelfHandCard(DZPK_GameController& gameCtrl) : DZPK_CardSpriteMgr(gameCtrl) { m_bNeedShadow = true; }

  void ShowHandCards(bool bVisible) { ShowBackAllCard(!bVisible); }
  void OnShowHandCardTimer(float ft) { ShowHandCards(true); }
  void ResetAllCardPosition() override;
};

// Another player's hand, or the banker's.
class DZPK_OtherHandCard : public DZPK_CardSpriteMgr {
 public:
  int m_iTablePos = 0;

  DZPK_OtherHandCard(int iTablePos, DZPK_GameController& gameCtrl)
      : DZPK_CardSpriteMgr(gameCtrl), m_iTablePos(iTablePos) {}

  void ResetAllCardPosition() override;

 private:
  Pose PoseOf(int slot) const;
};
