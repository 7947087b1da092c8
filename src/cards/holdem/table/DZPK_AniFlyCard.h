#pragma once

#include <vector>

#include "app/MonoSingleton.h"
#include "cards/holdem/DZPK_IAniEvent.h"

class DZPK_CardSpritePanel;

// The cards in the air: dealt from the banker's deck, or thrown back to the banker.
class DZPK_AniFlyCard : public MonoSingleton<DZPK_AniFlyCard> {
 public:
  enum THROW_TYPE { THROWCARD_RESULT, THROWCARD_GIVEUP };

  // Both keep their cards, which are invisible once they have arrived, until the table is cleaned.
  std::vector<Ref<DZPK_CardSpritePanel>> m_lstThrowCard;
  std::vector<Ref<DZPK_CardSpritePanel>> m_lstFlyCard;
  Ref<DZPK_IAniEvent> m_animEventListener;

  void AddAniEventListener(DZPK_IAniEvent* animEventListener) { m_animEventListener = animEventListener; }

  // To the slot `iCardPos` of a hand or of `dzpk::kCommunityPos`.
  void PlayDearCard(int iTablePos, int iCardPos, int iCardIndex);
  void CallDearCardFlyEnd(Ref<DZPK_CardSpritePanel> pSender);
  void PlayThrowCard(int iTablePos, int iCardCnt, int thType);

  void CleanThrowCard();
  void CleanFlyCard();
  void CleanAllCard();
};
