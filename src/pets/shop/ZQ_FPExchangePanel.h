#pragma once

#include <array>
#include <vector>

#include "data/Records.h"
#include "pets/shop/ExchangeItem.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;
class UITexture;

// The counter at which materials are traded. It has a tab for each level of offers, and each keeps its page.
class ZQ_FPExchangePanel : public PopUpPanel {
 public:
  static constexpr int SHOW_ITEM_NUM = 3;
  static constexpr int kLevels = 3;

  Ref<UIButton> left_btn;
  Ref<UIButton> right_btn;
  Ref<UIButton> close_btn;
  Ref<UITexture> bg_tex;  // the blurred water
  Ref<UILabel> fish_tip_lab;
  Ref<UISprite> tips_bg_spr;
  std::vector<Ref<UIButton>> m_lisExchangeTabBtn;
  std::vector<Ref<UISprite>> m_lisExchangeCommonSpr;
  std::vector<Ref<UISprite>> m_lisExchangeLightSpr;
  std::vector<Ref<UIButton>> m_lisExchangeBtn;
  std::array<ExchangeItem, SHOW_ITEM_NUM> m_lisExchangeItem;

  int m_iCurTab = 0;
  std::array<int, kLevels> m_lisPageCount{};
  std::array<int, kLevels> m_lisCurPage{};
  Records<AquariumExchangeInfo> m_lisExchagneLev0, m_lisExchagneLev1, m_lisExchagneLev2;

  void Start() override;
  void Init();
  void ShowPanel();
  // At the offer that gives this pet or prop, if there is one.
  void ShowPanelByGainId(int iGainId);
  void HidePanel();
  void ShowTab(int iTab);
  void ShowItem();
  // Shows how many the player has now.
  void CountMaterials();
  void OnExchangeSuccess() { ShowItem(); }

  // The guide shows the offer of gold, and then takes it.
  void ShowExchangeGuide();
  void OnExchangeGuide();

  void OnClick(GameObject& pressed) override;
  void OnHover(GameObject& object, bool over) override;
  void OnPress(GameObject& object, bool down) override;

 private:
  Records<AquariumExchangeInfo>& OffersOf(int level);
  void Open(int tab);
  void Exchange(int slot);
};
