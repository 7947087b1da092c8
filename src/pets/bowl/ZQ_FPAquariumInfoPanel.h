#pragma once

#include "pets/bowl/ExpandManage.h"
#include "pets/bowl/FettersManage.h"
#include "pets/bowl/PetListManage.h"
#include "ui/framework/PopUpPanel.h"

// Where the player manages the aquarium: the bowl, the warehouse, a larger bowl, and the bonds.
class ZQ_FPAquariumInfoPanel : public PopUpPanel {
 public:
  enum Tab : int { kBowlTab, kStoreTab, kExpandTab, kFettersTab };

  // Carries a kind of pet.
  static constexpr const char* FP_CALL_EXCHANGE_PANEL_BY_GAIN_ID = "fpCallExchangePanelByGainId";

  Ref<UIButton> aquarium_tab_btn;
  Ref<UIButton> store_tab_btn;
  Ref<UIButton> expand_tab_btn;
  Ref<UIButton> fetters_tab_btn;
  Ref<UIButton> closed_btn;
  std::vector<Ref<UISprite>> btnCommonSpr;
  std::vector<Ref<UISprite>> btnChooseSpr;

  AquariumManage m_aquariumManage;
  StoreManage m_storeManage;
  ExpandManage m_expandManage;
  FettersManage m_fettersManage;
  int m_iShowTab = kBowlTab;

  void Start() override;
  void Init();
  void ShowPanel(int iTableIndex);
  void ShowFetters(int iPetId);
  // Not while the lock is opening.
  void HidePanel();
  void ShowTab(int iIndex);
  void RefreshData();
  void RefreshFetters() { m_fettersManage.RefreshData(); }

  void TryExpand() { m_expandManage.TryExpand(); }
  // Plays one step of the lock's opening, and calls itself for the next.
  void OnExpandSuccess();

  void OnClick(GameObject& pressed) override;

 private:
  // Both in the order of `Tab`.
  std::vector<Ref<UIButton>> Tabs() const;
  std::array<PanelPiece*, 4> Parts();
  void RefreshShowTime() { m_aquariumManage.RefreshShowTime(); }
};
