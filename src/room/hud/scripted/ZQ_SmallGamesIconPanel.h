#pragma once

#include "ui/framework/BasePanel.h"

class UIButton;

// A button that unfolds the small games on offer, each of which leads from the room straight into its game. Only
// scripts make it.
class ZQ_SmallGamesIconPanel : public BasePanel {
 public:
  Ref<UIButton> btnExtend;
  Ref<UIButton> btnKXDDZ;
  Ref<UIButton> btnDZPK;
  Ref<UIButton> btnLHDB;
  Ref<UIButton> btnYZZJ;
  Ref<UIButton> btnZZMJ;
  Ref<GameObject> btns;  // the parent of those five
  bool bExtended = false;
  bool bStarted = false;
  std::vector<Ref<UIButton>> showBtnList;

  void Start() override;
  void Init();
  void RefreshBtn(bool bShow);
  void OnClick(GameObject& go) override;
  void EnterSmallGame(const std::string& code);
  void Show() override;
  void Hide() override;

 private:
  void HearPress(GameObject* pressed, bool down);
  void OfferGames();
  void Fold();
};
