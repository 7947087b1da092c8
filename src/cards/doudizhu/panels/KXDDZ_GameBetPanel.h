#pragma once

#include "cards/SingletonPanel.h"

class UIButton;
class UILabel;
class UISprite;

// Between games: the choice of a base point, and the start. While none is on offer, its buttons do nothing.
class KXDDZ_GameBetPanel : public SingletonPanel<KXDDZ_GameBetPanel> {
 public:
  Ref<UILabel> betPointLab;
  Ref<UIButton> increaseBtn;  // in truth the one that steps down
  Ref<UIButton> addBtn;
  Ref<UIButton> startBtn;
  Ref<UISprite> wildcardRule;

  void OnClick(GameObject& go) override;
  void SetVisible(bool b);
  void RefreshScreenPoint();
  // Keeps the chosen point if it is still on offer, and else takes the first. Tells of the wildcard if there is one.
  void RefreshBet();
  void TurnToCanSelectMinPoint();
  bool IsMoneyEnoughToStart();
  void IncreaseBtnEvent();
  void AddBtnEvent();
  void StartBtnEvent();

 private:
  void Step(int by);
};
