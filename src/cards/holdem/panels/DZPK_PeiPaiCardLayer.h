#pragma once

#include <vector>

#include "ui/framework/BasePanel.h"

class DZPK_CardSpritePanel;
class DZPK_PeiPaiPanel;
class UISprite;

struct PeiPaiCardInfoDef {
  Ref<UISprite> pSpriCard;
  int iCardIndex = 0;
};

// A group of cards in the arrangement panel: the pile, a hand, or the community's.
class DZPK_PeiPaiCardLayer : public BasePanel {
 public:
  enum Kind : int8_t { kPile, kTarget };

  int8_t m_cType = kPile;
  std::vector<PeiPaiCardInfoDef> m_lstAllCard;
  std::vector<Ref<DZPK_CardSpritePanel>> m_lstAllCardPanel;  // the same cards, from the back to the front
  Ref<DZPK_PeiPaiPanel> m_pDlgPeiPai;
  Ref<UISprite> m_pSpirSel;
  int m_iCardSpace = 0;
  int m_iWidth = 0;

  void InitData(int8_t cType, DZPK_PeiPaiPanel* owner, int iCardSpace, int iWidth);
  void AddCard(int iCardIndex, bool bResetPos);
  void RemoveCard(int iCardIndex, bool bResetPos);
  // Sorts the cards, and lays them out in rows.
  void ResetCardPos();
  // With `bResort` each card covers its left neighbour; else the newest is in front.
  void SetDepth(int depth, bool bResort);

  int8_t GetType() const { return m_cType; }
  void SetSel(bool bSel);
  bool IsSel() const;
  int GetCardCnt() const { return m_lstAllCard.size(); }
  // As bytes.
  void GetCards(std::vector<int8_t>& lstCards) const;

 private:
  void Update() override;
};
