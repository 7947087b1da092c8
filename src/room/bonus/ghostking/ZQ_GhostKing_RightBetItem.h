#pragma once

#include <vector>

#include "engine/core/Object.h"

class GameObject;
class UILabel;
class UISprite;

// One of the multiples that a round of the ghost king's game (`ZQ_GhostKingPanel`) may be worth. It shows changing
// cards while those on the table are flipped.
class ZQ_GhostKing_RightBetItem : public Object {
 public:
  Ref<UILabel> labNum;
  Ref<UILabel> labBet;
  Ref<UISprite> sprCard;
  Ref<GameObject> goMask;
  std::vector<int> lineData;  // how many cards a line may have
  int index = 0;
  int maxCardNum = 0;
  int randomEventId = 0;

  void Init(GameObject& obj, int row, int cards, const std::vector<int>& lines);
  void Reset();
  void ShowMask();
  void RandomBet();
  void SetBetResult(int cardId, int bet, int cardNum);

 private:
  void ShowNextCard();
  void ShowCard(int cardId, int cardNum);

  int rolling_ = 0;
};
